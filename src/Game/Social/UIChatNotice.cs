using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Shows the latest line of the chat on a page for a while. Notices of the administrators come round again
/// and again.</summary>
public sealed class UIChatNotice : Component
{
    const int News = 111407, Said = 111404, SaidToGuild = 111405;

    Node _goChatNotice = null!;
    TweenAlpha _tweenAlpha = null!;
    Label _lblChatNotice = null!;
    List<ChatDetailInfo>? _adminChatInfoList;
    int _curAdminChatInfoIndex;

    static float Seconds(FORMULA tuning) => (float)DataMgr.Inst.GetFormulaValue(tuning);

    public void Init()
    {
        _lblChatNotice.Text = "";
        _goChatNotice.SetActive(false);
    }

    public void OnRefreshChatNotice(ChatInfo chatInfo)
    {
        var colors = GameUIMgr.Colors;
        if ((CHATTYPE)chatInfo.mChatType == CHATTYPE.ADMIN)
        {
            (_adminChatInfoList ??= []).Add(UIChat.CreateChatDetailInfo(chatInfo.mChatType, News,
                colors.ColorTextNotice, chatInfo.mMessage, chatInfo.mUserName, chatInfo.mUserIdx));
            if (!IsCallPending(nameof(invokeAdminNotice)))
                CallRepeating(nameof(invokeAdminNotice), 0, Seconds(FORMULA.NOTICE_REFRESH_TIME));
            return;
        }
        showChatNotice((CHATTYPE)chatInfo.mChatType switch
        {
            CHATTYPE.NORMAL => Line(Said, colors.ColorTextNormal),
            CHATTYPE.GUILD => Line(SaidToGuild, colors.ColorTextGuild),
            CHATTYPE.WHISPER_RECV => UIChat.CreateChatDetailInfoForWhisper(chatInfo, colors.ColorTextWhisper),
            CHATTYPE.EQUIP => UIChat.CreateChatDetailInfoForEquipment(chatInfo, colors.ColorTextEquip),
            _ => null
        }, Seconds(FORMULA.CHAT_REFRESH_TIME));

        ChatDetailInfo Line(int text, Color color) =>
            UIChat.CreateChatDetailInfo(chatInfo.mChatType, text, color,
                DataMgr.Inst.BannedWords.CheckBannedWord(chatInfo.mMessage), chatInfo.mUserName, chatInfo.mUserIdx);
    }

    void invokeAdminNotice()
    {
        if (_adminChatInfoList is not { Count: > 0 } notices) return;
        _curAdminChatInfoIndex = (_curAdminChatInfoIndex + 1) % notices.Count;
        showChatNotice(notices[_curAdminChatInfoIndex], Seconds(FORMULA.NOTICE_DISPLAY_TIME));
    }

    /// <summary>Without a row the last text shows again.</summary>
    void showChatNotice(ChatDetailInfo? row, float showTime)
    {
        CancelCalls(nameof(hideStartChatNotice));
        CancelCalls(nameof(hideChatNotice));
        _goChatNotice.SetActive(true);
        _tweenAlpha.Enabled = false;
        _tweenAlpha.ResetToBeginning();
        _tweenAlpha.Sample(0);
        if (row is not null) _lblChatNotice.Text = row.Content;
        CallLater(nameof(hideStartChatNotice), showTime);
    }

    void hideStartChatNotice()
    {
        _tweenAlpha.Restart();
        CallLater(nameof(hideChatNotice), _tweenAlpha.Duration);
    }

    void hideChatNotice() => _goChatNotice.SetActive(false);

    void OnClick_ChatNotice() { if (_lblChatNotice.Text != "") GameUIMgr.Inst.ShowChat(null); }
}
