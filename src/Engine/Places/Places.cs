namespace Brightmere.Engine;

/// <summary>Stages and cities by name, as the content has them.</summary>
public static class Places
{
    const string Folder = "Places/";

    /// <summary>A painted ground or sky that several stages share.</summary>
    internal sealed record Painting(byte[] Pixels);

    public static IEnumerable<string> Names => Resources.List(Folder).Where(Resources.Has<StageData>).Select(p => p[Folder.Length..]);

    /// <summary>Reads a place, in any letter case; a thread in the background may do it. Null when there is none.</summary>
    public static StageData? Load(string name) => Resources.Load<StageData>(Folder + name);

    internal static StageData Read(ResourceFile file)
    {
        using var stream = file.Open();
        return StageFile.Read(stream, name => (Resources.Load<Painting>(Folder + name) ?? throw new InvalidDataException($"its picture {name} is missing")).Pixels);
    }

    internal static Painting ReadPainting(ResourceFile file) => new(Picture.Decode(file.ReadAllBytes()));
}
