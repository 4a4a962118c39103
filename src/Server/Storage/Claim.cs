namespace Brightmere.Server.Storage;

/// <summary>Keeps files for one process until it ends, however that happens.</summary>
public static class Claim
{
    const int UnixHeld = 11, MacHeld = 35, WindowsHeld = unchecked((int)0x80070020);

    /// <summary>Null when another one has them. Throws when the folder can't be written.</summary>
    public static FileStream? Take(string path)
    {
        try { return new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException e) when (e.HResult is UnixHeld or MacHeld or WindowsHeld) { return null; }
    }
}
