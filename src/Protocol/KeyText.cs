using System.Globalization;
using System.Text;

namespace Brightmere.Protocol;

/// <summary>The text from which the cipher of each message takes its key.</summary>
public static class KeyText
{
    /// <summary>A number that no message has names no session either.</summary>
    public static bool IsEmptyFor(int requestId) => Messages.Find(requestId) is null or { IsOpen: true };

    public static string Of(int sequence, string sessionKey) =>
        string.Create(CultureInfo.InvariantCulture, $"{sequence}{sessionKey}");

    public static byte[] Bytes(string text)
    {
        byte[] all = Encoding.UTF8.GetBytes(text);
        System.Array.Resize(ref all, 16);
        return all;
    }
}
