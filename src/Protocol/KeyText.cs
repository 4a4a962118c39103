using System.Globalization;
using System.Text;

namespace Brightmere.Protocol;

/// <summary>The text from which the cipher of each message takes its key.</summary>
public static class KeyText
{
    /// <summary>Logins, lookups and side connections know no session: they and their replies use the empty text and
    /// move no counter.</summary>
    public static bool IsEmptyFor(int requestId) =>
        requestId is 1 or 3 or 101 or 900 or 903 or 1001 or 1003 or 1007 or 1027 or 1029 or 1031
            or 1035 or 1045 or 1049 or 3105;

    public static string Of(int sequence, string sessionKey) =>
        string.Create(CultureInfo.InvariantCulture, $"{sequence}{sessionKey}");

    public static byte[] Bytes(string text)
    {
        byte[] all = Encoding.UTF8.GetBytes(text);
        System.Array.Resize(ref all, 16);
        return all;
    }
}
