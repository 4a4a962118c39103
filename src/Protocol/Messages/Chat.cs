using Brightmere.Protocol;

namespace quorvane_netmodule;

public sealed class Res_Chat_GetChannelID : ResBase
{
    public long mChannelID;

    public override void Wire(PacketStream s) => s.Field(ref mChannelID);
}

public sealed class Req_Chat_EnterChannel : IWire
{
    public long mEnterChannelID;

    public void Wire(PacketStream s) => s.Field(ref mEnterChannelID);
}

public sealed class Res_Chat_EnterChannel : ResBase
{
    public long mEnterChannelID;

    public override void Wire(PacketStream s) => s.Field(ref mEnterChannelID);
}

public sealed class Req_Chat_SendMessage : IWire
{
    /// <summary>2 channel, 4 guild, 8 whisper.</summary>
    public byte mType;
    public string mLanguage = "";
    public string mMessage = "";
    public string mWhisperUserName = "";

    public void Wire(PacketStream s) =>
        s.Field(ref mType).Field(ref mLanguage).Field(ref mMessage).Field(ref mWhisperUserName);
}

public sealed class Res_Chat_SendMessage : ResBase;

public sealed class Req_Chat_GetNoticeMessage : IWire
{
    public string mLanguage = "";

    public void Wire(PacketStream s) => s.Field(ref mLanguage);
}

public sealed class Chat_Notice : IWire
{
    public short mType;
    public string mMessage = "";

    public void Wire(PacketStream s) => s.Field(ref mType).Field(ref mMessage);
}

public sealed class Res_Chat_GetNoticeMessage : ResBase
{
    public List<Chat_Notice> mNotice = [];

    public override void Wire(PacketStream s) => s.List(mNotice);
}

/// <summary>Asks for the lines in these languages that the player has not seen;
/// the server remembers the last one it gave.</summary>
public sealed class Req_Chat_GetMessage : IWire
{
    public List<string> mLanguage = [];

    public void Wire(PacketStream s) => s.List(mLanguage);
}

/// <summary>What a chat line is. NEWS is nothing to read: the city has changed since the player asked about it.
/// </summary>
public enum CHATTYPE : short
{
    NORMAL = 1, GUILD = 101, WHISPER_SEND = 201, WHISPER_RECV = 202, NOTICE = 301, ADMIN = 302, EQUIP = 401, NEWS = 501
}

public sealed class ChatInfo : IWire
{
    /// <summary>A <see cref="CHATTYPE"/>.</summary>
    public short mChatType;
    public long mChatSeqID;
    public long mUserIdx;
    public string mUserName = "";
    public string mMessage = "";

    public void Wire(PacketStream s) =>
        s.Field(ref mChatType).Field(ref mChatSeqID).Field(ref mUserIdx).Field(ref mUserName).Field(ref mMessage);
}

public sealed class Res_Chat_GetMessage : ResBase
{
    public List<ChatInfo> mChatList = [];

    public override void Wire(PacketStream s) => s.List(mChatList);
}
