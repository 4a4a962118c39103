using Brightmere.Engine;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

// Who speaks: a tap on a name shows him, with what can be done about him.
public sealed partial class UIChat
{
    const int NotInBattle = 111421, HearNothing = 111504, AskToBeFriends = 111505;

    Node _goUserInfo = null!;
    Sprite _sprCharClass = null!, _sprCharClassFrame = null!;
    Label _lblNickName = null!, _lblGuildName = null!;
    Res_General_GetOtherUserInfo? _seveUserInfo;
    /// <summary>Players of whom the player wants to hear nothing until the game ends.</summary>
    readonly HashSet<long> _listBlockUser = [];

    static UserInfo Player => GameMgr.Inst.UserInfo;
    public bool IsBlocked(long userIdx) => _listBlockUser.Contains(userIdx);

    /// <summary>The row's name was tapped, or a row that tells of a find (1).</summary>
    public void OnClickChatItem(ChatDetailInfo row, int itemIndex)
    {
        if (!Player.IsLobby() || row.UserIdx == 0 || row.UserName == Player.GetName()) return;
        if ((CHATTYPE)row.mChatType is not (CHATTYPE.NORMAL or CHATTYPE.WHISPER_SEND or CHATTYPE.WHISPER_RECV
            or CHATTYPE.EQUIP or CHATTYPE.NOTICE))
            return;
        if (showUserInfo(row) && itemIndex != 0) OnClick_UserInfo();
    }

    bool showUserInfo(ChatDetailInfo row)
    {
        _goUserInfo.SetActive(false);
        var reply = NetModule.General_GetOtherUserInfo(row.UserIdx);
        if (!NetModule.CheckResult(reply)) return false;
        var who = reply!.mOtherUserInfo;
        _goUserInfo.SetActive(true);
        _lblNickName.Text = $"{Words.Level(who.mLevel)} {who.mUserName}";
        _lblGuildName.Text = "";
        GameUIMgr.Inst.SetImageByCharacterID(_sprCharClass, who.mCharID);
        GameUIMgr.SetFrameAndFace(who.mBadgeID, _sprCharClassFrame);
        _seveUserInfo = reply;
        return true;
    }

    /// <summary>Shows the piece that a row tells of.</summary>
    public void showItemInfo(int index)
    {
        GameUIMgr.Inst.ShowUITooltipItemSimpleInfo(0, CurrentChat[index].ItemID, 1);
        OnClick_Exit();
    }

    void OnClick_UserInfo()
    {
        if (!Player.IsLobby()) { GameUIMgr.Inst.RefuseInPassing(Words.Of(NotInBattle)); return; }
        _goUserInfo.SetActive(false);
        OnClick_Exit();
        if (_seveUserInfo is not null)
            LobbyMgr.Inst.Enter(nameof(UIPopupUserDetailInfo), [_seveUserInfo.mOtherUserInfo]);
    }

    void OnClick_RequestFriend()
    {
        _goUserInfo.SetActive(false);
        if (_seveUserInfo is not { mOtherUserInfo: var who }) return;
        Ask(AskToBeFriends, who.mUserName, () => NetModule.CheckResult(NetModule.Friend_RequestLink(who.mUserIdx)));
    }

    void OnClick_Whisper()
    {
        _goUserInfo.SetActive(false);
        onClick_TabOnPanel(TabType.TAB_WHISPER);
        _inputWhisperUser.Value = _seveUserInfo?.mOtherUserInfo.mUserName ?? "";
    }

    void OnClick_BlockUser()
    {
        if (_seveUserInfo is { mOtherUserInfo: var who })
            Ask(HearNothing, who.mUserName, () => _listBlockUser.Add(who.mUserIdx));
    }

    void OnClick_ExitUserInfo() => _goUserInfo.SetActive(false);

    static void Ask(int question, string name, Action yes) =>
        GameUIMgr.Inst.ShowMessageBox(Words.Format(question, name), MODAL_TYPE.OKCANCEL, GameUIMgr.OnYes(yes), false);
}
