using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>What a mine can yield, and the friends who may guard it while it is dug.</summary>
public sealed class UIPopupMineDefense : BasePopup
{
    const int MineIn = 112406, Gold = 112408, Rubies = 112409, HalfADay = 112410, Points = 112411,
        GuardIt = 112434, DigHours = 12;
    static readonly Color gray = new(.5f, .5f, .5f);

    Label lblMineName = null!, lblDefenseUserInfo = null!, lblGold = null!, lblRuby = null!,
        lblConsumeTime = null!, nothingHere = null!;
    Node grpEmptySlot = null!, grpDefenseUser = null!;
    Sprite sprDefenseUserFrame = null!, sprDefenseUserImg = null!;
    Label lblDefenseUserLv = null!, lblDefenseUserName = null!,
        lblDefenseUserAttack = null!, lblDefenseUserArmor = null!;
    Button buttonOK = null!;
    Label buttonText = null!;
    UIDraggableRecyclePanel dragPanelFriendList = null!;
    List<HunterDetailInfo> listUsers = [];
    MineInfo mineInfo = null!;
    int selectedUserIndex = -1;
    /// <summary>When the rests of the friends were heard.</summary>
    double listedAt;

    /// <summary>Takes a mine that nobody digs yet.</summary>
    public override bool Init(object[] paramList)
    {
        selectedUserIndex = -1;
        mineInfo = (MineInfo)paramList[0];
        if (mineInfo.mMineType != (byte)MINETYPE.EMPTY) return false;
        var (row, area) = (DataMgr.Inst.GetMineData(mineInfo.mMineID)!,
            DataMgr.Inst.GetSearchData(mineInfo.mSearchMapID)!);
        lblMineName.Text = Words.Format(MineIn, Words.Of(area.Index));
        lblDefenseUserInfo.Text = Words.Format(Points,
            (int)DataMgr.Inst.GetFormulaValue(FORMULA.MINE_SEND_FRIENDSHIPPOINT));
        lblGold.Text = Words.Format(Gold, Words.Amount(row.Gold * DigHours));
        lblRuby.Text = Words.Format(Rubies, Words.Amount(row.Ruby));
        lblConsumeTime.Text = Words.Of(HalfADay);
        buttonText.Text = Words.Of(GuardIt);
        ClearSlot();
        return ListFriends();
    }

    protected override bool Refresh()
    {
        long chosen = listUsers.ElementAtOrDefault(selectedUserIndex)?.Info.mUserIdx ?? 0;
        if (!ListFriends()) return false;
        int place = listUsers.FindIndex(one =>
            one.Info.mUserIdx == chosen && one.UserStatus == (byte)HUNTERSTATUS.FREE);
        if (place < 0) OnClick_ClearDefenseUser(); else selectListItem(place);
        return true;
    }

    void ClearSlot()
    {
        grpEmptySlot.SetActive(true);
        grpDefenseUser.SetActive(false);
        (buttonOK.Interactive, buttonText.Color) = (false, gray);
    }

    bool ListFriends()
    {
        listUsers = [];
        var away = NetModule.SearchMap_GetListUnableFriend();
        var friends = NetModule.CheckResult(away) ? NetModule.Friend_GetLinkList() : null;
        if (away is not { mResult: 0 } || !NetModule.CheckResult(friends))
        {
            dragPanelFriendList.RemoveAll();
            return false;
        }
        foreach (var friend in friends!.mListUserInfo)
        {
            if (DataMgr.Inst.GetPCData(friend.mUsingCharacterID) is not { } hero) continue;
            var busy = away.mlistUnableUsingFriend.Find(one => one.mFriendUserIdx == friend.mUserIdx);
            listUsers.Add(new()
            {
                Info = friend, CharClass = hero.CharacterClass, UserStatus = busy?.mStatus ?? (byte)HUNTERSTATUS.FREE,
                mRemainRestTime = busy?.mRemainRestTime ?? 0
            });
        }
        listUsers = [.. listUsers.OrderBy(one => one.UserStatus != (byte)HUNTERSTATUS.FREE)
            .ThenByDescending(one => one.Info.mAttack)];
        listedAt = Clock.RealTime;
        nothingHere.Show(listUsers.Count == 0);
        FillList();
        return true;
    }

    void FillList()
    {
        dragPanelFriendList.RemoveAll();
        dragPanelFriendList.Init(listUsers.Count, (cell, index) =>
        {
            if (cell.Target == null) return;
            cell.Target.SetActive(false);
            if (index >= listUsers.Count) return;
            var (who, chosen) = (listUsers[index], index == selectedUserIndex);
            who.IsSelect = chosen;
            cell.Target.SetActive(cell.Target.GetComponent<UIScrollMineUserInfo>()!
                .InitAsFriend(Node, who.CharClass, who.Info.mBadgeID,
                    who.Info.mNickname, who.Info.mLevel, who.Info.mAttack, who.Info.mArmor, who.UserStatus,
                    chosen, who.mRemainRestTime - (float)(Clock.RealTime - listedAt)));
        }, null);
    }

    void selectListItem(int index)
    {
        if ((uint)index >= listUsers.Count) return;
        var who = listUsers[index].Info;
        grpEmptySlot.SetActive(false);
        grpDefenseUser.SetActive(true);
        GameUIMgr.SetFrameAndFace(who.mBadgeID, sprDefenseUserFrame);
        GameUIMgr.Inst.SetImageByCharacterID(sprDefenseUserImg, who.mUsingCharacterID);
        lblDefenseUserLv.Text = GameUIMgr.Inst.GetStringUserInfoByLevel("Lv.", $"{who.mLevel}", "");
        lblDefenseUserName.Text = who.mNickname;
        (lblDefenseUserAttack.Text, lblDefenseUserArmor.Text) = (Words.Amount(who.mAttack), Words.Amount(who.mArmor));
        (buttonOK.Interactive, buttonText.Color) = (true, Color.White);
        selectedUserIndex = index;
        dragPanelFriendList.Refresh();
    }

    void OnClick_ClearDefenseUser()
    {
        ClearSlot();
        selectedUserIndex = -1;
        dragPanelFriendList.Refresh();
    }

    void viewUserDetailInfo(int index)
    {
        if ((uint)index < listUsers.Count) UIPopupUserDetailInfo.ShowPlayer(listUsers[index].Info.mUserIdx);
    }

    void OnClick_OK()
    {
        if ((uint)selectedUserIndex >= listUsers.Count) return;
        var start = NetModule.Mine_DigStart(mineInfo.mMineIdx, listUsers[selectedUserIndex].Info.mUserIdx);
        if (!NetModule.CheckResult(start)) return;
        OnClick_Exit();
        LobbyMgr.Inst.SendMessageToPopup(nameof(UIPopupMine), "refreshMineList");
        if (LobbyMgr.Inst.IsShowUIPopupBy(nameof(UISearchMap)))
            LobbyMgr.Inst.SendMessageToPopup(nameof(UISearchMap), "refreshHunterList");
    }
}
