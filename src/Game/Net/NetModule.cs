using Brightmere.Engine;
using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// The way of all screens to the game server: one method a message. Each blocks until the reply is there and gives null
/// when none came; the reply's fields count only when its result is 0.
/// </summary>
public static partial class NetModule
{
    /// <summary>Stands for the result where no reply came.</summary>
    public const int NoReply = -1;

    public static string NoticeServerIP = "localhost";
    public static string ServerIP = "localhost";
    public static int ServerPort = 21001;
    static NetSession? _net;

    /// <summary>Shows that the connection is lost.</summary>
    public static Action? ShowAlertDisconnectedMsgbox;
    /// <summary>Shows the text of a refusal.</summary>
    public static Action<int>? ShowServerErrorMessageBox;
    /// <summary>Puts the account's characters into the player model, in place of those it held.</summary>
    public static Action<List<CharacterInfo>>? SetCharacterList;

    /// <summary>The session, made on first use and kept through all scenes.</summary>
    public static NetSession NET()
    {
        if (EngineObject.Exists(_net)) return _net;
        Log.Info($"NetSession setServerInfo   IP : {ServerIP} Port : {ServerPort}");
        var node = new Node("NetSession");
        Scenes.Keep(node);
        _net = node.AddComponent<NetSession>();
        _net.setServerInfo(ServerIP, ServerPort, 3);
        // behind a router or in a container, a server doesn't know the address by which players reach it
        _net.setDirectConnect(true);
        return _net;
    }

    /// <summary>True for a success; anything else is shown to the player.</summary>
    public static bool CheckResult(ResBase? ret) => CheckResult(ret?.mResult ?? NoReply);

    /// <summary>The same for the result alone.</summary>
    public static bool CheckResult(int result)
    {
        if (result == NoReply) ShowAlertDisconnectedMsgbox?.Invoke();
        else if (result != ERR_ID.ERR_OK) ShowServerErrorMessageBox?.Invoke(result);
        return result == ERR_ID.ERR_OK;
    }

    public static long GetUserIdx() => NET().getUserIdx();

    public static bool GetCharacterList()
    {
        var ret = NET().fn_General_GetCharacterlist();
        if (!CheckResult(ret)) return false;
        SetCharacterList?.Invoke(ret!.mCharacterList);
        return true;
    }

    /// <summary>Polls the chat beside the game; the lines gather in the session's collector.</summary>
    public static IEnumerator<Wait> GetMessageByChat(Req_Chat_GetMessage param)
    {
        yield return NET().StartRoutine(NET().fn_Chat_GetMessage(param));
    }
}
