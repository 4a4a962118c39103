using System.IO.Compression;

namespace Brightmere.ContentBuilder;

/// <summary>
/// What steps made lately, by their digest, for all copies of the project on this machine:
/// another branch or copy needn't paint it again.
/// </summary>
public sealed class StepCache(string folder)
{
    static readonly TimeSpan kept = TimeSpan.FromDays(1);

    /// <summary>The cache of whoever runs the build.</summary>
    public static StepCache Own => new(Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData,
            Environment.SpecialFolderOption.Create), "brightmere-steps"));

    string PathOf(string digest) => Path.Combine(folder, digest + ".zip");

    /// <summary>Writes the files of a step that was done before; false when it wasn't.</summary>
    public bool Take(string digest, ContentOutput output)
    {
        string made = PathOf(digest);
        if (!File.Exists(made)) return false;
        try
        {
            File.SetLastWriteTimeUtc(made, DateTime.UtcNow);
            // an open file stays whole, whoever deletes it meanwhile
            using var kept = ZipFile.OpenRead(made);
            foreach (var file in kept.Entries)
                output.Write(file.FullName, stream => { using var read = file.Open(); read.CopyTo(stream); });
            return true;
        }
        catch (Exception e) when (e is FileNotFoundException or InvalidDataException) { return false; }
    }

    /// <summary>Keeps what a step has written. A full disk is no fault.</summary>
    public void Keep(string digest, ContentOutput output)
    {
        string made = PathOf(digest), fresh = $"{made}.{Guid.NewGuid():N}";
        try
        {
            Directory.CreateDirectory(folder);
            using (var kept = ZipFile.Open(fresh, ZipArchiveMode.Create))
                foreach (string path in output.Written.Distinct())
                {
                    using var file = kept.CreateEntry(path, CompressionLevel.NoCompression).Open();
                    file.Write(output.Read(path));
                }
            File.Move(fresh, made, overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { File.Delete(fresh); }
    }

    public void ForgetOld()
    {
        if (!Directory.Exists(folder)) return;
        foreach (string made in Directory.EnumerateFiles(folder))
            if (File.GetLastWriteTimeUtc(made) < DateTime.UtcNow - kept) File.Delete(made);
    }
}
