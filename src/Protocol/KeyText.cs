using System.Globalization;
using System.Text;
using static Brightmere.Protocol.MSG_ID;

namespace Brightmere.Protocol;

/// <summary>The text from which the cipher of each message takes its key.</summary>
public static class KeyText
{
    /// <summary>Logins, lookups and side connections know no session: they and their replies use the empty text and
    /// move no counter.</summary>
    public static bool IsEmptyFor(int requestId) =>
        requestId is CS_SYSTEM_PING or CS_SYSTEM_ECHO or CS_GET_CONNECT_SERVER_INFO or CS_GET_GAMESERVER_INFO
            or CS_SYSTEM_SYNC_SEQUENCE or CS_GENERAL_CREATE_ACCOUNT or CS_GENERAL_LOGIN or CS_GENERAL_ISVALID_SESSIONKEY
            or CS_GENERAL_LOGIN_PRAVOK or CS_GENERAL_LOGIN_PRAVOK_FAKE or CS_GENERAL_GET_APP_VERSION
            or CS_GENERAL_USER_INGAME_PING or CS_GENERAL_GET_VID_INFO_LIST or CS_GENERAL_COMPLETE_FILE_DOWNLOAD
            or CS_CHAT_GET_MESSAGE;

    public static string Of(int sequence, string sessionKey) =>
        string.Create(CultureInfo.InvariantCulture, $"{sequence}{sessionKey}");

    public static byte[] Bytes(string text)
    {
        byte[] all = Encoding.UTF8.GetBytes(text);
        System.Array.Resize(ref all, 16);
        return all;
    }
}
