using Brightmere.Engine;
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

// What comes from the server. One line a frame is made into rows, since measuring words takes its time.
public sealed partial class UIChat
{
    const int Said = 111404, SaidToGuild = 111405, News = 111407;

    readonly Queue<ChatInfo> _listChatInfo = [];
    /// <summary>The server forgets a whisper that it has handed out twice: that takes two questions more.</summary>
    const float Periods = 3;

    /// <summary>Takes all lines out of a queue, once those taken before are shown.</summary>
    public void GetMessageByNetModule(List<ChatInfo> mChatList)
    {
        if (_listChatInfo.Count > 0) return;
        foreach (var line in mChatList) _listChatInfo.Enqueue(line);
        mChatList.Clear();
    }

    protected override void OnUpdate() { if (_listChatInfo.TryDequeue(out var line)) Take(line); }

    void Take(ChatInfo line)
    {
        if (IsBlocked(line.mUserIdx)) return;
        switch ((CHATTYPE)line.mChatType)
        {
            case CHATTYPE.NORMAL:
                Add(_listChat[TabType.TAB_NORMAL], Spoken(Said, Colors.ColorTextNormal), Colors.ColorTextNormal);
                break;
            case CHATTYPE.GUILD:
                Add(_listChat[TabType.TAB_GUILD], Spoken(SaidToGuild, Colors.ColorTextGuild), Colors.ColorTextGuild);
                break;
            case CHATTYPE.WHISPER_SEND or CHATTYPE.WHISPER_RECV:
                CancelCalls(nameof(TellSeen));
                CallLater(nameof(TellSeen), Periods * MathF.Max(1, Limit(FORMULA.CHAT_REFRESH_TIME)));
                var whisper = CreateChatDetailInfoForWhisper(line, Colors.ColorTextWhisper);
                Add(_listChat[TabType.TAB_NORMAL], whisper, Colors.ColorTextWhisper);
                Add(_listChat[TabType.TAB_WHISPER], whisper, Colors.ColorTextWhisper);
                break;
            case CHATTYPE.NOTICE:
                insertListChatDetail(_listNotice,
                    CreateChatDetailInfo(line.mChatType, News, Colors.ColorTextNotice, line.mMessage, line.mUserName,
                        line.mUserIdx), Colors.ColorTextNotice, false);
                ShowNotices();
                return;
            case CHATTYPE.ADMIN: GameUIMgr.Inst.SystemMessage($"{line.mUserName} : {line.mMessage}"); return;
            case CHATTYPE.EQUIP:
                if (CreateChatDetailInfoForEquipment(line, Colors.ColorTextEquip) is { } find)
                {
                    Add(_listItemGain, find, Colors.ColorTextEquip);
                    updateDragItemGain();
                }
                return;
        }
        updateDragChat();

        ChatDetailInfo Spoken(int text, Color color) => CreateChatDetailInfo(line.mChatType, text, color,
            DataMgr.Inst.BannedWords.CheckBannedWord(line.mMessage), line.mUserName, line.mUserIdx);
    }

    void Add(List<ChatDetailInfo> list, ChatDetailInfo row, Color color) =>
        insertListChatDetail(list, row, color, true);

    /// <summary>Whoever has scrolled back to older rows is left there.</summary>
    static bool ShowsHead(UIDraggableRecyclePanelExtensions panel) =>
        panel.ListView is not { Count: > 0 } cells || cells[^1].Index <= cells.Count - 1;

    void updateDragChat()
    {
        if (_isDragAreaDetail) UpdateDetail();
        else if (ShowsHead(ChatPanel)) Fill(ChatPanel, CurrentChat);
    }

    void updateDragItemGain()
    {
        if (_isDragAreaDetail) UpdateDetail();
        else if (IsNormal && ShowsHead(_dragPanelNormalItem)) Fill(_dragPanelNormalItem, _listItemGain);
    }

    void UpdateDetail() { if (ShowsHead(_dragPanelDetail)) Fill(_dragPanelDetail, DetailRows); }
}
