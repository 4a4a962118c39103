/*
 * Follows one mine from digging to collecting. Init and OnUpdate go through Look, which asks the
 * server, stores the reply and redraws the goods, the time and the raiders. Between replies
 * OnUpdate counts remainTime down by itself and calls Look when it runs out or nextLook is
 * reached. Once the mine's type is COMPLETE the polling ends, and OnClick_OK collects the yield
 * and has the mine list refreshed.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>How far a mine is dug, who guards it and who came to plunder. What is finished is collected here.</summary>
public sealed class UIPopupMineProgress : BasePopup
{
    const int MineIn = 112406, SoFar = 112435, Digging = 112436, Full = 112421, GoldOf = 112415, RubiesOf = 112416;
    const int HoursLeft = 112417, MinutesLeft = 112418, DigHours = 12;
    /// <summary>Seconds until the server is asked again; after a failure it takes longer each time.</summary>
    const float Pause = 60, LongestPause = 600;

    Label lblMineName = null!, lblStatus = null!, lblGetGoodsText = null!, lblGold = null!,
        lblRuby = null!, lblConsumeTime = null!;
    Node lblListEmptyMsg = null!, goFinish = null!;
    UIGameItemSimpleIconInfo rewardIcon = null!;
    Sprite sprMine = null!, sprDefenseUserFrame = null!, sprDefenseUserImg = null!;
    Label lblDefenseUserLv = null!, lblDefenseUserName = null!,
        lblDefenseUserAttack = null!, lblDefenseUserArmor = null!;
    UIDraggableRecyclePanel dragPanelFriendList = null!;
    readonly List<HunterDetailInfo> listPlunderer = [];
    MineInfo mineInfo = null!;
    MineData mineData = null!;
    Res_Mine_ViewStatusInfo viewMineStatus = null!;
    float remainTime, pause = Pause;
    /// <summary>
    /// A point on Clock.RealTime, not a span; Look sets it after an answer and after a failure.
    /// </summary>
    double nextLook;

    bool IsComplete => mineInfo.mMineType == (byte)MINETYPE.COMPLETE;

    /// <summary>Takes a mine that is being dug or finished.</summary>
    public override bool Init(object[] paramList)
    {
        // This is the caller's object, not a copy: when Look marks it COMPLETE, the list row that
        // passed it in sees the change too.
        mineInfo = (MineInfo)paramList[0];
        mineData = DataMgr.Inst.GetMineData(mineInfo.mMineID)!;
        pause = Pause;
        // Must come before the lines below, which read viewMineStatus; if this first call fails,
        // Init fails with it.
        if (!Look()) return false;
        lblMineName.Text = Words.Format(MineIn, Words.Of(DataMgr.Inst.GetSearchData(mineInfo.mSearchMapID)!.Index));
        ShowGuard(mineInfo.mineDefenserInfo!);
        lblGetGoodsText.Text = Words.Of(SoFar);
        // An ID without item data means that there is nothing extra to show, and the icon is
        // hidden.
        bool extra = DataMgr.Inst.GetItemData(viewMineStatus.mAddItemID) is not null;
        rewardIcon.Node.SetActive(extra);
        if (!extra) return true;
        rewardIcon.InitByDataID(viewMineStatus.mAddItemID, false, true);
        rewardIcon.SetItemCount(viewMineStatus.mAddItemCount);
        return true;
    }

    void ShowGuard(MineUserInfo guard)
    {
        GameUIMgr.SetFrameAndFace(guard.mBadgeID, sprDefenseUserFrame);
        GameUIMgr.Inst.SetImageByCharacterID(sprDefenseUserImg, guard.mUsingCharacterID);
        lblDefenseUserLv.Text = GameUIMgr.Inst.GetStringUserInfoByLevel("Lv.", $"{guard.mLevel}", "");
        lblDefenseUserName.Text = guard.mNickname;
        GuardStrength.Show(GuardStrength.Of(guard.mUserIdx), lblDefenseUserAttack, lblDefenseUserArmor);
    }

    /// <summary>Asks the server how far the mine is. A failure is told.</summary>
    bool Look()
    {
        var status = NetModule.Mine_ViewStatusInfo(mineInfo.mMineIdx);
        bool answered = NetModule.CheckResult(status);
        // Failures in a row double the wait up to the cap: 120, 240, 480, 600, 600 seconds. An
        // answer brings it back to 60.
        pause = answered ? Pause : Math.Min(LongestPause, pause * 2);
        nextLook = Clock.RealTime + pause;
        if (!answered) return false;
        viewMineStatus = status!;
        remainTime = status!.mRemainTime;
        // Less than one second left counts as finished. This has to come before the widgets are
        // set, since IsComplete reads the type written here.
        if (status.mRemainTime < 1) mineInfo.mMineType = (byte)MINETYPE.COMPLETE;
        goFinish.SetActive(IsComplete);
        sprMine.Art = UIScrollMineInfo.PictureOf((MINETYPE)mineInfo.mMineType);
        lblStatus.Text = Words.Of(IsComplete ? Full : Digging);
        // While digging, the label sets the gold so far against the full yield: with Gold at 100
        // the total is 100 × 12 = 1200. The ruby total below is taken as it is.
        lblGold.Text = IsComplete ? Words.Amount(status.mDiggingGold)
            : Words.Format(GoldOf, Words.Amount(status.mDiggingGold), Words.Amount(mineData.Gold * DigHours));
        lblRuby.Text = IsComplete ? Words.Amount(status.mDiggingRuby)
            : Words.Format(RubiesOf, Words.Amount(status.mDiggingRuby), Words.Amount(mineData.Ruby));
        ShowTime();
        ListRaiders();
        return true;
    }

    /// <summary>
    /// Rounds up: 3601 seconds read as 2 hours, 3599 as 60 minutes and 20 as 1 minute.
    /// </summary>
    void ShowTime() => lblConsumeTime.Text = remainTime <= 0 ? ""
        : remainTime >= 3600 ? Words.Format(HoursLeft, (int)MathF.Ceiling(remainTime / 3600))
        : Words.Format(MinutesLeft, Math.Max(1, (int)MathF.Ceiling(remainTime / 60)));

    void ListRaiders()
    {
        listPlunderer.Clear();
        // A raider whose character has no data is left out, since the row needs his class; the
        // message for an empty list goes by what remains.
        foreach (var raider in viewMineStatus.mlistPlunderMineUser)
            if (DataMgr.Inst.GetPCData(raider.mUsingCharacterID) is { } hero)
                listPlunderer.Add(new()
                {
                    Info = new()
                    {
                        mUserIdx = raider.mUserIdx,
                        mUsingCharacterID = raider.mUsingCharacterID, mLevel = raider.mLevel,
                        mNickname = raider.mNickname, mBadgeID = raider.mBadgeID
                    },
                    CharClass = hero.CharacterClass, BattleResult = raider.mWinLose, PastTime = raider.mPastTime
                });
        lblListEmptyMsg.SetActive(listPlunderer.Count == 0);
        dragPanelFriendList.RemoveAll();
        dragPanelFriendList.Init(listPlunderer.Count, (cell, index) =>
        {
            if (cell.Target == null) return;
            // A cell may still show another raider, so it is hidden first and shown again only if
            // filling it succeeds.
            cell.Target.SetActive(false);
            if (index >= listPlunderer.Count) return;
            var who = listPlunderer[index];
            cell.Target.SetActive(cell.Target.GetComponent<UIScrollMineUserInfo>()!
                .InitAsPlunder(Node, who.CharClass, who.Info.mBadgeID,
                    who.Info.mNickname, who.Info.mLevel, who.BattleResult, who.PastTime));
        }, null);
    }

    protected override void OnUpdate()
    {
        if (IsClosed || IsComplete) return;
        int minute = (int)(remainTime / 60);
        bool ran = remainTime > 0;
        remainTime -= Clock.RealDelta;
        // The text is renewed when a whole minute is passed: from 120.01 to 119.99 seconds the
        // label goes from 3 to 2 minutes.
        if ((int)(remainTime / 60) != minute) ShowTime();
        // The end of the count asks once, in the frame that crosses zero. If that call fails,
        // remainTime stays at or below zero, ran is false from then on, and nextLook alone brings
        // the next try, so the server isn't asked in every frame.
        if (ran && remainTime <= 0 || Clock.RealTime >= nextLook) Look();
    }

    void OnClick_OK()
    {
        var player = GameMgr.Inst.UserInfo;
        if (player.GetItemMgr().CheckInventoryFull()) return;
        if (!IsComplete) { OnClick_Exit(); return; }
        // The yield is added to the player only after the server agrees; on a refusal the popup
        // stays open.
        var yield = NetModule.Mine_DigEnd(mineInfo.mMineIdx);
        if (!NetModule.CheckResult(yield)) return;
        player.Take(yield!);
        OnClick_Exit();
        LobbyMgr.Inst.SendMessageToPopup(nameof(UIPopupMine), "refreshMineList");
    }
}
