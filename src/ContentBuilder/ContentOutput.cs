using System.Collections.Concurrent;
using System.Text;

namespace Brightmere.ContentBuilder;

/// <summary>Where a step writes its files, by resource path: "Sound/UI/item_get.ogg".</summary>
public sealed class ContentOutput(string projectRoot, string outputRoot)
{
    readonly ConcurrentBag<string> written = [];

    /// <summary>The project's folder, for steps that read what authors wrote in its content folder.</summary>
    public string ProjectRoot => projectRoot;
    public IEnumerable<string> Written => written;

    /// <summary>What the step has to tell its author that doesn't stop the build, one line each.</summary>
    public List<string> Notes { get; } = [];

    public void Write(string path, ReadOnlySpan<byte> bytes)
    {
        string file = Prepare(path), fresh = file + ".new";
        using (var stream = File.Create(fresh)) stream.Write(bytes);
        File.Move(fresh, file, overwrite: true);
    }

    public void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    public void Write(string path, Action<Stream> write)
    {
        using var memory = new MemoryStream();
        write(memory);
        Write(path, memory.GetBuffer().AsSpan(0, (int)memory.Length));
    }

    /// <summary>Reads what a step named in After has written.</summary>
    public byte[] Read(string path) => File.ReadAllBytes(Path.Combine(outputRoot, path));
    public bool Has(string path) => File.Exists(Path.Combine(outputRoot, path));

    string Prepare(string path)
    {
        string file = Path.Combine(outputRoot, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        written.Add(path);
        return file;
    }
}
