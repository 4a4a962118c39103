using Brightmere.Engine;
using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// The one session with the game server. Its requests block until the reply is there; the chat poll and the presence
/// ping run beside it on connections of their own. Once the server says that the account plays elsewhere,
/// nothing more is sent until the next login.
/// </summary>
public sealed partial class NetSession : Component
{
    public readonly NetInfo mNetInfo = new();
    public readonly NetInfo mNetInfo_General_UserIngamePing = new();
    public readonly NetInfo mNetInfo_Chat_GetMessage_Routine = new();

    /// <summary>Collects the chat's new lines until the chat takes them.</summary>
    public readonly Res_Chat_GetMessage mChatGetMessage_Routine = new();
    public PacketStream? mReceivePacket_Async;

    public bool mLoginMode;
    public string? mServer_IP;
    public int mServer_port;
    public string? mGameServer_IP;
    public int mGameServer_port;
    public bool mDirectConnect;
    public bool mStressTool;
    public string mLoginID = "";
    public string mSessionKey = "";
    public long mUserIdx;
    public int mPCID;
    public int mSequenceID_Request = 1;
    public int mSequenceID_Response = 1;
    public bool mDualLogin;
    /// <summary>What the server has proved to be called; empty for the one inside the game and for older ones.
    /// </summary>
    string serverName = "";
    Req_General_Login_Pravok? lastLogin;
    /// <summary>The last request may have been carried out without the game's knowing, or, as the server's counters
    /// have told since, it was.</summary>
    bool isReplyLost, wasCarriedOut;
    /// <summary>The player's last request, in plain.</summary>
    PacketStream? lastAsked;
    /// <summary>Something was carried out whose reply never came, and the player went on with something else: what the
    /// game holds of him is out of date.</summary>
    public bool IsBehind;

    /// <summary>Told the number of each request that begins, and when a reply is there or given up.</summary>
    public static Action<int>? StartServerConnect;
    public static Action? EndServerConnect;

    public bool IsExistSessionKey() => mSessionKey != "" && mUserIdx != 0;
    /// <summary>The player is signed in, as far as the server has told.</summary>
    public bool HasSession => IsExistSessionKey() && !mDualLogin;
    public bool isNetwork() => !mDualLogin;
    public bool fn_GetDualLogin() => mDualLogin;
    public long getUserIdx() => mUserIdx;

    public void setServerInfo(string serverIP, int port, int retryConnectCnt)
    {
        mServer_IP = serverIP;
        mServer_port = port;
        mGameServer_IP = null;
        mGameServer_port = 0;
        serverName = "";
    }

    public void setDirectConnect(bool directConnect) => mDirectConnect = directConnect;
    public void setStressTest(bool flag) => mStressTool = flag;

    public void setSession(string session_key)
    {
        mSessionKey = session_key;
        mDualLogin = false;
    }

    public void resetSequence() => mSequenceID_Request = mSequenceID_Response = 1;

    public string GetKey_Request(int id) => KeyText.IsEmptyFor(id) ? "" : KeyText.Of(mSequenceID_Request, mSessionKey);

    /// <summary>Each reply with a key of its own moves the counter, whether or not it can then be read.</summary>
    public string GetKey_Response(int id) =>
        KeyText.IsEmptyFor(id - 1) ? "" : KeyText.Of(mSequenceID_Response++, mSessionKey);

    public void checkResponse(ResBase ret) => checkResponse(ret.mResult);

    public void checkResponse(int err_id)
    {
        if (err_id == ERR_ID.ERR_INVALID_SESSIONKEY) mDualLogin = true;
    }

    protected override void OnDestroy()
    {
        Disconnect();
        mNetInfo_General_UserIngamePing.Close();
        mNetInfo_Chat_GetMessage_Routine.Close();
    }
}
