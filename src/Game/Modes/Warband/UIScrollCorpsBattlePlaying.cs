/*
 * Fills one row of the list of running warband battles and keeps its clock going. Init stores the
 * battle, the parent node and the clock reading from which the remaining time is measured; Show
 * then sets the widgets and starts a countdown that ticks each second. When the time is up, the
 * countdown sends onTimeEndCorpBattleInfo to the parent. The confirm button opens the start window
 * or the reward window, depending on the battle's status. Countdown and button both read the
 * fields that Init sets, so Init must come first.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

/// <summary>A warband that the player can fight, or whose reward waits.</summary>
public sealed class UIScrollCorpsBattlePlaying : UIScrollListBase
{
    const int Join = 112107, Again = 112140, Reward = 112108, ToTheBoss = 112123, HoursAndMinutes = 101017;
    const int Hour = 3600, Minute = 60;

    Node? parentUI;
    CorpBattleInfo? corpBattleInfo;
    double _saveRealTime;
    Label battleName = null!, rankName = null!, remainTime = null!, progress = null!, _lblDiscoverer = null!,
        buttonText = null!;
    Sprite rankIcon = null!, bossIcon = null!, clearedIcon = null!;
    Node progressGroup = null!, bossMessage = null!, newBadge = null!, clock = null!;
    ProgressBar progressBar = null!;

    public bool Init(Node parentUI, CorpBattleInfo corpBattleInfo, double saveRemainRealTime)
    {
        (this.parentUI, this.corpBattleInfo, _saveRealTime) = (parentUI, corpBattleInfo, saveRemainRealTime);
        return DataMgr.Inst.GetCorpsBattleData(corpBattleInfo.mCorpBattleID) is { } band
            && Guarded(() => Show(corpBattleInfo, band));
    }

    void Show(CorpBattleInfo battle, CorpsBattleData band)
    {
        var status = (CORPSBATTLESTATUS)battle.mStatus;
        // A battle counts as cleared only in the CORPS status with no raider left. In the BOSS and
        // reward statuses the boss icon shows again.
        bool raiders = status == CORPSBATTLESTATUS.CORPS, cleared = raiders && battle.mRemainNPCCnt <= 0,
            rewards = IsReward(status);
        newBadge.SetActive(UIBadgeMgr.Inst.IsNewCorpsBattlePlayingIdx(battle));
        rankName.Text = Warband.RankName(band.Rank);
        Warband.ShowRank(band.Rank, rankIcon);
        battleName.Text = Warband.Title(band);
        GameUIMgr.Inst.SetItemIcon(band.AtlasName, band.ResourceName, bossIcon);
        _lblDiscoverer.Text = battle.mOwnerNickname;
        progressGroup.SetActive(raiders);
        bossMessage.SetActive(status == CORPSBATTLESTATUS.BOSS);
        bossIcon.Show(!cleared);
        clearedIcon.Show(cleared);
        // Bar and text tell how many raiders are left, not how many fell: 30 of 120 gives 0.25 and
        // "30/120". The text stops at 0 if the count falls below it.
        progressBar.Value = (float)battle.mRemainNPCCnt / band.MonsterNumber;
        progress.Text = $"{Math.Max(0, battle.mRemainNPCCnt)}/{band.MonsterNumber}";
        buttonText.Text = Words.Of(rewards ? Reward : raiders ? battle.mFirstJoin != 0 ? Join : Again : ToTheBoss);
        clock.SetActive(!rewards);
        // Init may run again on the same row, so an older countdown is cancelled before a new one
        // starts.
        CancelCalls(nameof(invokeTimeCountDown));
        CallRepeating(nameof(invokeTimeCountDown), 0, 1);
    }

    static bool IsReward(CORPSBATTLESTATUS status) =>
        status is CORPSBATTLESTATUS.CORPS_REWARD or CORPSBATTLESTATUS.BOSS_REWARD;

    protected override void OnDisable() => CancelCalls(nameof(invokeTimeCountDown));

    void invokeTimeCountDown()
    {
        float left = Util.GetRemainTimeByRealTime(corpBattleInfo!.mRemainTime, _saveRealTime);
        if (left > 0)
        {
            // From one hour up, whole hours and minutes are shown: 7500 seconds give 7500 / 3600 =
            // 2 hours and 300 / 60 = 5 minutes.
            remainTime.Text = left < Hour ? GameUIMgr.Inst.GetStringRemainTime(left)
                : Words.Format(HoursAndMinutes, (int)left / Hour, (int)left % Hour / Minute);
            return;
        }
        // Stopping first means that the parent hears of the end once for each Init. The index is
        // -1 when the row has no list item.
        CancelCalls(nameof(invokeTimeCountDown));
        if (parentUI != null) parentUI.Send("onTimeEndCorpBattleInfo", ListItem?.Index ?? -1);
    }

    void OnClick_Confirm()
    {
        if (parentUI == null || corpBattleInfo is not { } battle) return;
        // The battle goes along whole to the start window, but the reward window gets only its two
        // ids, and only if the inventory has room.
        if (!IsReward((CORPSBATTLESTATUS)battle.mStatus)) LobbyMgr.Inst.Enter(nameof(UICorpsBattleStart), [battle]);
        else if (!GameMgr.Inst.UserInfo.GetItemMgr().CheckInventoryFull())
            LobbyMgr.Inst.Enter(nameof(UICorpsBattleReward), [battle.mCorpBattleID, battle.mCorpBattleIdx]);
    }
}
