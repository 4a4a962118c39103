using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;

namespace Brightmere.Server.Storage;

/// <summary>
/// By its seal a game knows a server again, at whatever address it answers. The seal itself stays with the store: the
/// server proves by its certificate that it has it. So nobody passes for a server that he has merely visited, or reads
/// what he hands on to it.
/// </summary>
public static class Seal
{
    const int Length = 24;

    static string New() => RandomNumberGenerator.GetHexString(Length, lowercase: true);

    /// <summary>A certificate whose key comes from the seal. Only the key counts, so it never expires.</summary>
    public static X509Certificate2 Certificate(string seal)
    {
        using var key = ECDsa.Create(new ECParameters
        { Curve = ECCurve.NamedCurves.nistP256, D = SHA256.HashData(Encoding.UTF8.GetBytes(seal)) });
        return new CertificateRequest("CN=Brightmere", key, HashAlgorithmName.SHA256)
            .CreateSelfSigned(DateTimeOffset.UnixEpoch, DateTimeOffset.UnixEpoch.AddYears(1000));
    }

    /// <summary>What games call a server that has shown its certificate.</summary>
    public static string NameOf(X509Certificate2 certificate) =>
        Convert.ToHexStringLower(SHA256.HashData(certificate.PublicKey.ExportSubjectPublicKeyInfo()))[..Length];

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
