using System.Security.Cryptography;
using System.Text;

namespace Brightmere.Server.Storage;

/// <summary>
/// By its seal a game knows a server again, at whatever address it answers. The seal itself stays with the store: each
/// device is told a name of its own, so that nobody passes for a server that he has merely visited.
/// </summary>
public static class Seal
{
    const string Device = "device_";
    const int Length = 24;

    public static string NewDevice() => Device + New();
    public static bool IsDevice(string id) => id.StartsWith(Device, StringComparison.Ordinal);
    static string New() => RandomNumberGenerator.GetHexString(Length, lowercase: true);

    /// <summary>What a server with a seal is called by a device.</summary>
    public static string Name(string seal, string device) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(seal), Encoding.UTF8.GetBytes(device)))
            [..Length];
    public static bool IsName(string text) => text.Length == Length && text.All(char.IsAsciiHexDigitLower);

    /// <summary>The seal of the store in a folder; null when there is none.</summary>
    public static string? Of(string folder)
    {
        try { return File.ReadAllText(PathIn(folder)) is { Length: Length } seal ? seal : null; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }
    }

    /// <summary>Lays a copy beside the store, for the game that is played with the same folder, and for a store that
    /// has lost its own. Gives the seal that holds.</summary>
    internal static string Keep(string? folder, string seal)
    {
        if (folder is null) return seal != "" ? seal : New();
        string? copy = Of(folder);
        if (seal == "") seal = copy ?? New();
        if (seal != copy)
            try { File.WriteAllText(PathIn(folder), seal); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
        return seal;
    }

    static string PathIn(string folder) => Path.Combine(folder, "server.seal");
}
