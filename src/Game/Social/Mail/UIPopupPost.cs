using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The mailbox: gifts of the game and of friends, boxes and letters; and the desk to write some.</summary>
public sealed partial class UIPopupPost : BasePopup
{
    /// <summary>Up to the sent letters, the server knows the lists by these numbers.</summary>
    public enum TabType
    {
        None, TAB_GIFT, TAB_FRIENDPOINT, TAB_GACHA, TAB_MESSAGE_RECV, TAB_MESSAGE_SEND, TAB_MAKE_MESSAGE
    }

    const int Received = 111216, Sent = 111217, ThrowAway = 111236, TakeAll = 111241, Taken = 111210;

    UIDraggableRecyclePanel _dragPostList = null!;
    Node _panelPostList = null!, _goSubTitle = null!, _goMessageRecvSend = null!, _goMessageBox = null!;
    Label _lblSubTitle = null!, _lblPostEmpty = null!, _lblCheckAction = null!, _lblBoxSuits = null!;
    Button _btnAllRecvPost = null!;
    Toggle[] tabs = [], letterKinds = [];
    ExUIBadgeButton _btnTabGift = null!, _btnTabFriendPoint = null!, _btnTabGacha = null!, _btnTabMessage = null!;
    Label _lblMessageBoxTitle = null!, _lblMessageBoxSender = null!, _lblMessageBoxContent = null!;
    TweenAlpha _tweenCheckAction = null!;
    TabType _curTabType = TabType.TAB_GIFT, _saveMessageTabType = TabType.TAB_MESSAGE_RECV;
    readonly Dictionary<TabType, List<PostDetailInfo>> _listPostDetail = [];
    bool _isOnClick_TabOnPanel;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    /// <summary>The letters that the message button shows: those received, or those sent.</summary>
    public TabType SaveMessageTabType
    {
        get => _saveMessageTabType;
        set => _saveMessageTabType = value == TabType.TAB_MESSAGE_SEND ? value : TabType.TAB_MESSAGE_RECV;
    }

    static List<V> ListOf<K, V>(Dictionary<K, List<V>> lists, K key) where K : notnull =>
        lists.TryGetValue(key, out var list) ? list : lists[key] = [];

    List<PostDetailInfo> Rows(TabType tab) => ListOf(_listPostDetail, tab);
    List<PostDetailInfo> Shown => Rows(_curTabType);

    public override bool Init(object[] paramList)
    {
        _isOnClick_TabOnPanel = false;
        hideCheckAction();
        OnClick_ExitMessageBox();
        ResetDesk();
        var shown = _curTabType;
        _curTabType = TabType.None;
        onClick_TabOnPanel(shown);
        for (var tab = TabType.TAB_GIFT; tab <= TabType.TAB_MESSAGE_RECV; tab++)
            if (tab != shown && !refreshPostList(tab)) return false;
        updateMakeMessageSelectCountText();
        return true;
    }

    /// <summary>An open letter stays open, and one that is being written stays on the desk.</summary>
    protected override bool Refresh()
    {
        for (var tab = TabType.TAB_GIFT; tab <= TabType.TAB_MESSAGE_SEND; tab++)
            if (!refreshPostList(tab)) return false;
        if (_curTabType == TabType.TAB_MAKE_MESSAGE) return true;
        _dragPostList.Refresh(Shown.Count);
        ShowRest();
        return true;
    }

    // ---- tabs

    void OnClick_Gift() => onClick_TabOnPanel(TabType.TAB_GIFT);
    void OnClick_FriendPoint() => onClick_TabOnPanel(TabType.TAB_FRIENDPOINT);
    void OnClick_Gacha() => onClick_TabOnPanel(TabType.TAB_GACHA);
    void OnClick_Message() => onClick_TabOnPanel(SaveMessageTabType);
    void OnClick_RecvMessage() => onClick_TabOnPanel(SaveMessageTabType = TabType.TAB_MESSAGE_RECV);
    void OnClick_SendMessage() => onClick_TabOnPanel(SaveMessageTabType = TabType.TAB_MESSAGE_SEND);
    void OnClick_MakeMessage() => onClick_TabOnPanel(TabType.TAB_MAKE_MESSAGE);

    void onClick_TabOnPanel(TabType tab)
    {
        if (_isOnClick_TabOnPanel) return;
        _isOnClick_TabOnPanel = true;
        bool writes = tab == TabType.TAB_MAKE_MESSAGE;
        int place = writes ? tabs.Length - 1 : IsLetters(tab) ? (int)TabType.TAB_MESSAGE_RECV - 1 : (int)tab - 1;
        for (int i = 0; i < tabs.Length; i++) tabs[i].Value = i == place;
        for (int i = 0; i < letterKinds.Length; i++) letterKinds[i].Value = i == tab - TabType.TAB_MESSAGE_RECV;
        _panelPostList.SetActive(!writes);
        _panelMakeMessage.SetActive(writes);
        if (!writes) showPanelPost(tab);
        else if (_curTabType != tab)
        {
            _curTabType = tab;
            showPanelMakeMessage(_curFriendType);
        }
        _isOnClick_TabOnPanel = false;
    }

    internal static bool IsLetters(TabType tab) => tab is TabType.TAB_MESSAGE_RECV or TabType.TAB_MESSAGE_SEND;

    void showPanelPost(TabType tab)
    {
        if (tab == _curTabType) return;
        _curTabType = tab;
        refreshPostList(tab);
        _goSubTitle.SetActive(IsLetters(tab));
        _goMessageRecvSend.SetActive(IsLetters(tab));
        _lblSubTitle.Text = Words.Of(SaveMessageTabType == TabType.TAB_MESSAGE_RECV ? Received : Sent);
        _dragPostList.RemoveAll();
        _dragPostList.Init(Shown.Count, delegate_PostItem, null);
        ShowRest();
    }

    /// <summary>What depends on the letters that are left.</summary>
    void ShowRest()
    {
        _lblPostEmpty.Show(Shown.Count == 0);
        _lblBoxSuits.Text = _curTabType == TabType.TAB_GACHA && Shown.Count > 0 ? GameUIMgr.WhomBoxSuits : "";
        _btnAllRecvPost.Show(_curTabType <= TabType.TAB_FRIENDPOINT && Shown.Exists(row => row.mTakeItem == 0));
        chackPostBadge(_curTabType);
    }

    void delegate_PostItem(UIListItem cell, int index)
    {
        if (cell.Target == null) return;
        cell.Target.SetActive(index < Shown.Count);
        if (index < Shown.Count) cell.Target.GetComponent<UIScrollPostContent>()!.Init(Node, Shown[index]);
    }

    // ---- lists

    /// <summary>Asks the server for a list. What it doesn't give leaves the old one.</summary>
    bool refreshPostList(TabType tab)
    {
        List<PostDetailInfo> rows;
        if (tab <= TabType.TAB_GACHA)
        {
            var reply = NetModule.GetListSystemByPost((byte)tab);
            if (!NetModule.CheckResult(reply)) return false;
            rows = reply!.mListPost.ConvertAll(post => new PostDetailInfo(post));
        }
        else
        {
            var reply = NetModule.GetListUserByPost((byte)tab);
            if (!NetModule.CheckResult(reply)) return false;
            rows = reply!.mListPost.ConvertAll(post => new PostDetailInfo(post));
        }
        _listPostDetail[tab] = rows;
        chackPostBadge(tab);
        return true;
    }

    int NewGifts => Rows(TabType.TAB_GIFT).Count(row => row.IsNew);
    int NewLetters => Rows(TabType.TAB_MESSAGE_RECV).Count(row => row.PostInfo.mReadPost == 0);

    void chackPostBadge(TabType tab)
    {
        switch (tab)
        {
            case TabType.TAB_GIFT: _btnTabGift.SetBadgeCount(NewGifts); break;
            case TabType.TAB_FRIENDPOINT: _btnTabFriendPoint.SetBadgeCount(Rows(tab).Count); break;
            case TabType.TAB_GACHA: _btnTabGacha.SetBadgeCount(Rows(tab).Count); break;
            case TabType.TAB_MESSAGE_RECV or TabType.TAB_MESSAGE_SEND: _btnTabMessage.SetBadgeCount(NewLetters); break;
        }
        TellCity();
    }

    void TellCity()
    {
        int waiting = NewGifts + Rows(TabType.TAB_FRIENDPOINT).Count + Rows(TabType.TAB_GACHA).Count + NewLetters;
        if (LobbyInfo.General_CityInfo is { } city) city.mNonReadPostCnt = waiting;
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityTopMenu), "onSetPostBadge", waiting);
    }

    // ---- letters

    void onClickPostRead(int index)
    {
        if ((uint)index >= Shown.Count) return;
        var row = Shown[index];
        onClickPostReward(index);
        showMessageBox(row);
    }

    void showMessageBox(PostDetailInfo row)
    {
        var post = row.PostInfo;
        if (post.mIsMessage == 0) return;
        if (row.Message == "")
        {
            var reply = NetModule.GetReadByPost(post.mPostIdx);
            if (!NetModule.CheckResult(reply)) return;
            row.Message = reply!.mMessage;
        }
        (_lblMessageBoxTitle.Text, _lblMessageBoxSender.Text) = (post.mTitle, post.mUserName);
        _lblMessageBoxContent.Text = row.Message;
        _goMessageBox.SetActive(true);
        post.mReadPost = 1;
        _dragPostList.Refresh();
        chackPostBadge(_curTabType);
    }

    void OnClick_ExitMessageBox() => _goMessageBox.SetActive(false);

    void onClickBtnDelete(int index)
    {
        if ((uint)index >= Shown.Count) return;
        // others may come before it while the player thinks
        long post = Shown[index].PostInfo.mPostIdx;
        GameUIMgr.Inst.Ask(ThrowAway, () =>
        {
            if (NetModule.CheckResult(NetModule.GetDeleteByPost(post))) deletePostSlot(post);
        });
    }

    /// <summary>A letter's time is over; the server knows by itself.</summary>
    void onClickDeletePostByTimeEnd(int index)
    {
        if ((uint)index < Shown.Count) deletePostSlot(Shown[index].PostInfo.mPostIdx);
    }

    void deletePostSlot(long postIdx)
    {
        Shown.RemoveAll(row => row.PostInfo.mPostIdx == postIdx);
        _dragPostList.Refresh(Shown.Count);
        ShowRest();
    }

    void ShowCheck(int text)
    {
        _lblCheckAction.Text = Words.Of(text);
        _tweenCheckAction.Node.SetActive(true);
        _tweenCheckAction.Enabled = true;
        _tweenCheckAction.Restart();
        _tweenCheckAction.FinishedOnce(hideCheckAction);
    }

    void hideCheckAction() => _tweenCheckAction.Node.SetActive(false);

    /// <summary>The back key closes an open letter first.</summary>
    public override void OnClick_Exit()
    {
        if (_goMessageBox.ActiveSelf) { OnClick_ExitMessageBox(); return; }
        base.OnClick_Exit();
        TellCity();
        GameUIMgr.Inst.CheckAutoEquipPopup();
    }
}
