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

    /// <summary>Writes the files of a step that was done before; false when it wasn't.</summary>
    public bool Take(string digest, ContentOutput output)
    {
        string made = Path.Combine(folder, digest);
        if (!Directory.Exists(made)) return false;
        foreach (string file in Directory.EnumerateFiles(made, "*", SearchOption.AllDirectories))
            output.Write(Path.GetRelativePath(made, file), File.ReadAllBytes(file));
        Directory.SetLastWriteTimeUtc(made, DateTime.UtcNow);
        return true;
    }

    /// <summary>Keeps what a step has written. A full disk or another build that was faster is no fault.</summary>
    public void Keep(string digest, ContentOutput output)
    {
        string made = Path.Combine(folder, digest), fresh = $"{made}.{Guid.NewGuid():N}";
        try
        {
            var copy = new ContentOutput("", fresh);
            foreach (string path in output.Written.Distinct()) copy.Write(path, output.Read(path));
            if (Directory.Exists(fresh)) Directory.Move(fresh, made);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (Directory.Exists(fresh)) Directory.Delete(fresh, recursive: true);
        }
    }

    public void ForgetOld()
    {
        if (!Directory.Exists(folder)) return;
        foreach (string made in Directory.EnumerateDirectories(folder))
            if (Directory.GetLastWriteTimeUtc(made) < DateTime.UtcNow - kept) Directory.Delete(made, recursive: true);
    }
}
