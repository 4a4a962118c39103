using Brightmere.Engine;
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Asks the server for new chat lines while the player is in the game,
/// counts the unread ones and passes them on.</summary>
public sealed partial class GameUIMgr
{
    const float ShortestChatPeriod = 1;
    /// <summary>What is kept of lines that nobody has read yet; the oldest go first, but no whisper.</summary>
    const int ChatLinesKept = 300;

    static readonly List<ChatInfo> _listChatInfo = [];
    static UIChat? _uiChat;

    /// <summary>The server sends a whisper more than once, in case an answer got lost.</summary>
    readonly HashSet<long> _chatLinesHeard = [];
    int _guildChatBadgeCount, _whisperChatBadgeCount;
    Routine? _processRepeatRequestChat;
    float _chatRefreshTime = 2;

    /// <summary>The chat window, which also knows which languages the player reads.</summary>
    UIChat? Chat()
    {
        if (_uiChat != null) return _uiChat;
        if (Shared(ref _uiChat, Controls, "UI/UIChat") is not { } made) return null;
        made.SetMainChatLanguage();
        made.deviceLoadMultiLanguage();
        DataMgr.Inst.BannedWords.ReadsKorean = () => IsContainChatLanguage(nameof(DeviceLanguage.Korean));
        return made;
    }

    public void CheckStartRequestChat()
    {
        if (Player.MySpace is not (MYSPACE.Lobby or MYSPACE.FieldMap or MYSPACE.InGame)) return;
        Chat();
        _chatRefreshTime = MathF.Max(ShortestChatPeriod,
            (float)DataMgr.Inst.GetFormulaValue(FORMULA.CHAT_REFRESH_TIME));
        StopRepeatRequestChat();
        _processRepeatRequestChat = StartRoutine(processRepeatRequestChat());
    }

    public void StopRepeatRequestChat()
    {
        StopRoutine(_processRepeatRequestChat);
        _processRepeatRequestChat = null;
    }

    IEnumerator<Wait> processRepeatRequestChat()
    {
        while (true)
        {
            yield return Wait.Seconds(_chatRefreshTime);
            if (Chat() is not { } chat) continue;
            yield return StartRoutine(NetModule.GetMessageByChat(chat.GetReq_Chat_GetMessage()));
            var answer = NetModule.NET().mChatGetMessage_Routine;
            if (answer.mResult != 0) continue;
            addChatList(answer.mChatList);
            answer.mChatList.Clear();
            if (_listChatInfo.Count > 0 && IsChatOpen()) _uiChat!.GetMessageByNetModule(_listChatInfo);
        }
    }

    /// <summary>Somebody else plays from now on.</summary>
    internal void ForgetChat()
    {
        foreach (var lines in (List<ChatInfo>[])[_listChatInfo, NetModule.NET().mChatGetMessage_Routine.mChatList])
            lines.Clear();
        _chatLinesHeard.Clear();
        (_guildChatBadgeCount, _whisperChatBadgeCount) = (0, 0);
        if (_uiChat != null) DestroyNow(_uiChat.Node);
    }

    static bool IsChatOpen() => _uiChat != null && _uiChat.Node.ActiveInHierarchy;

    void addChatList(List<ChatInfo> lines)
    {
        // they come until the city has asked, so they can wait: no list changes under a finger, or under a question
        if (lines.RemoveAll(line => (CHATTYPE)line.mChatType == CHATTYPE.NEWS) > 0
            && Player.IsLobby() && !IsLoading && !IsTutorialing() && !IsAsking && Input.Touches.IsEmpty)
            LobbyMgr.Inst.LookAgain();
        if (lines.Count == 0) return;
        foreach (var line in lines)
        {
            if (!_chatLinesHeard.Add(line.mChatSeqID)) continue;
            if (_uiChat != null && _uiChat.IsBlocked(line.mUserIdx)) continue;
            var type = (CHATTYPE)line.mChatType;
            _listChatInfo.Add(line);
            if (type == CHATTYPE.GUILD) _guildChatBadgeCount++;
            if (type == CHATTYPE.WHISPER_RECV) _whisperChatBadgeCount++;
            if (type is not (CHATTYPE.NORMAL or CHATTYPE.GUILD or CHATTYPE.WHISPER_RECV or CHATTYPE.EQUIP)
                || !Player.IsLobby())
                continue;
            LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "OnRefreshChatNotice", line);
            LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "OnRefreshChatNotice", line);
        }
        int tooMany = _listChatInfo.Count - ChatLinesKept;
        if (tooMany > 0)
            _listChatInfo.RemoveAll(line => (CHATTYPE)line.mChatType != CHATTYPE.WHISPER_RECV && tooMany-- > 0);
        if (IsChatOpen())
        {
            if (_uiChat!.CurTabType == UIChat.TabType.TAB_GUILD) _guildChatBadgeCount = 0;
            if (_uiChat.CurTabType == UIChat.TabType.TAB_WHISPER) _whisperChatBadgeCount = 0;
        }
        UpdateBadgeChat();
    }

    /// <summary>How many lines of the guild and how many whispers the player hasn't read.</summary>
    public (int Guild, int Whisper) UnreadChat => (_guildChatBadgeCount, _whisperChatBadgeCount);

    /// <summary>Shows the number of unread lines where the player can open the chat.</summary>
    public void UpdateBadgeChat()
    {
        int unread = _guildChatBadgeCount + _whisperChatBadgeCount;
        if (Player.IsLobby()) LobbyMgr.Inst.ShowBadgeChat(unread);
        else if (Player.MySpace == MYSPACE.InGame) InGameUIHandler.Inst.ShowBadgeChat(unread);
        if (_uiChat == null) return;
        _uiChat.SetGuildChatBadge(_guildChatBadgeCount);
        _uiChat.SetWhisperChatBadge(_whisperChatBadgeCount);
    }

    public void ClearBadgeGuildChat() { _guildChatBadgeCount = 0; UpdateBadgeChat(); }
    public void ClearBadgeWhisperChat() { _whisperChatBadgeCount = 0; UpdateBadgeChat(); }

    public void ShowChat(DelegateBool? deleFinish)
    {
        if (Chat() is not { } chat) return;
        chat.Node.SetActive(true);
        chat.ShowChat(deleFinish);
        // whoever taps on a notice finds it there
        chat.GetMessageByNetModule(_listChatInfo);
    }

    /// <summary>Whether the player reads a language in the chat.</summary>
    public bool IsContainChatLanguage(string language) =>
        _uiChat != null && _uiChat.GetReq_Chat_GetMessage().mLanguage.Contains(language);
}
