namespace Brightmere.Engine;

/// <summary>A sound or a piece of music. It may have several takes (files "hit", "hit~2", ...),
/// of which each start plays another one.</summary>
public sealed class AudioClip
{
    const double Blink = .035;
    const int Most = 4;

    readonly AudioTake[] takes;
    int last, crowd;
    double lastStart = double.MinValue;

    public AudioClip(string name, params AudioTake[] takes) => (Name, this.takes) = (name, takes);

    /// <summary>The file's name without folder and extension.</summary>
    public string Name { get; }
    /// <summary>Length of the first take.</summary>
    public float Seconds => (float)takes[0].Seconds;
    public int Takes => takes.Length;
    public override string ToString() => Name;

    /// <summary>Any take but the one that was played last, so that no sound comes twice in a row.</summary>
    internal AudioTake NextTake()
    {
        if (takes.Length > 1) last = (last + 1 + Random.Shared.Next(takes.Length - 1)) % takes.Length;
        return takes[last];
    }

    /// <summary>What strikes many bodies at once sounds once: each further start within a blink is softer, and after
    /// some none is heard, so that the music isn't pushed down.</summary>
    internal float Share()
    {
        crowd = Math.Abs(Clock.RealTime - lastStart) < Blink ? crowd + 1 : 1;
        lastStart = Clock.RealTime;
        return crowd > Most ? 0 : 1f / crowd;
    }

    internal static AudioClip Read(ResourceFile file)
    {
        string start = file.File[..^Path.GetExtension(file.File).Length], extension = Path.GetExtension(file.File);
        var takes = new List<AudioTake> { new(file.File) };
        while ($"{start}~{takes.Count + 1}{extension}" is var next && File.Exists(next)) takes.Add(new(next));
        return new(Path.GetFileName(start), [.. takes]);
    }
}
