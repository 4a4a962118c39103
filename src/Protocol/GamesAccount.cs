using System.Security.Cryptography;
using System.Text;

namespace Brightmere.Protocol;

/// <summary>Accounts of the games service: the id that everyone may know is the fingerprint of a token that only the
/// owner has.</summary>
public static class GamesAccount
{
    const string Prefix = "games_";

    const int TokenLength = 32;
    public static string NewToken() => RandomNumberGenerator.GetHexString(TokenLength);
    public static bool IsToken(string id) => id.Length == TokenLength && id.All(char.IsAsciiHexDigitUpper);

    /// <summary>A guest's id is all that opens his account, so nobody may guess it.</summary>
    public static string NewGuest() => "guest_" + RandomNumberGenerator.GetHexString(24, lowercase: true);

    public static string IdOf(string token) =>
        Prefix + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)))[..24];

    /// <summary>Names an account to those who help players. It is made from an id that opens the account,
    /// and opens nothing itself.</summary>
    public static string SupportCode(string login) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes("support " + login)))[..12].Insert(8, "-")
            .Insert(4, "-");

    /// <summary>Such an id opens nothing without its token.</summary>
    public static bool NeedsToken(string login) => login.StartsWith(Prefix, StringComparison.Ordinal);
    public static bool Fits(string login, string token) =>
        token.Length > 0 && CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(login),
            Encoding.UTF8.GetBytes(IdOf(token)));
}
