/*
 * Shows the world boss with his life, the ranking and the rewards, and starts the fight. Init asks
 * the server for the boss, finds his data, fills the panels, starts the countdown and then tells
 * the news. Refresh calls Init again, as does the countdown when it runs out, so Init has to work
 * on a popup that is already open. The start button leads to Begin, which hands the server's reply
 * to GameMgr and loads the stage. OnClosePopup stops the countdown and hides the ticket display
 * that Init has shown.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The day's great boss, whom all players strike together: his life, who has struck him hardest,
/// and what that pays.</summary>
public sealed class UIPopupWorldBoss : BasePopup
{
    const int Asleep = 160025, BuyTickets = 160008, ThankYou = 160027, SleepsAgain = 160028,
        NextIn = 102132, WakesIn = 102133;
    const int LastPlace = 99;
    /// <summary>
    /// Seconds until the next attempt when the time has run out and the server gives no new time.
    /// </summary>
    const float Patience = 10;
    /// <summary>Who has lost any life never shows it as full.</summary>
    const float AlmostFull = .9999f;

    UIDraggableRecyclePanel _rankingList = null!, _dailyRankingRewardList = null!;
    Label _lblRemainTime = null!, _lblMyRank = null!, _lblMyScore = null!, _lblBossName = null!, _lblBossHP = null!;
    UICharFace _myFace = null!;
    Sprite _sprMyRank = null!, _sprMyFlag = null!;
    ProgressBar _progressBossHP = null!;
    Picture _textureBoss = null!;
    Node _goRewardPanel = null!;
    UIGameItemSimpleIconInfo _joinReward = null!, _victoryReward = null!;
    Label _lblJoinName = null!, _lblJoinCount = null!, _lblVictoryName = null!, _lblVictoryCount = null!;

    /// <summary>
    /// Set early in Init; the methods that fill the boss panel and tell the news read it, so they
    /// can only run after that.
    /// </summary>
    Res_Worldboss_GetInfo _res_Worldboss_GetInfo = null!;
    Res_Worldboss_GetRanking? _res_Worldboss_GetRanking;
    WorldBossData _worldBossData = null!;
    string _worldBossName = "";
    /// <summary>
    /// Seconds left at the moment held in _saveDailyRemainRealTime. The two belong together and
    /// must be set together, or the countdown is wrong.
    /// </summary>
    float _dailyRemainTime;
    double _saveDailyRemainRealTime;
    readonly List<WorldBossRewardData> _listDailyRankingReward = [];

    static UserInfo Player => GameMgr.Inst.UserInfo;
    static LobbyMgr Lobby => LobbyMgr.Inst;
    static int Formula(FORMULA formula) => (int)DataMgr.Inst.GetFormulaValue(formula);

    public override BGM_TYPE Music => BGM_TYPE.PopupArana;
    public override CURRENCY MenuCurrency => CURRENCY.TOPAZ;

    public override bool Init(object[] paramList)
    {
        // Every failure in Init returns before the countdown is touched, so a countdown that is
        // already running goes on and can try again.
        var info = NetModule.Worldboss_GetInfo();
        if (!NetModule.CheckResult(info)) return false;
        _res_Worldboss_GetInfo = info!;
        var city = LobbyInfo.General_CityInfo;
        // The city learns the new status and time even if the boss's data turn out to be missing
        // below.
        if (city is not null) (city.mWorldbossStatus, city.mRemainWorldbossTime) = (info!.mStatus, info.mRemainTime);
        if (DataMgr.Inst.GetWorldBossData(info!.mBossID) is not { } row)
        {
            Log.Warning($"##[Warning] Not found world boss data ({info.mBossID})");
            return false;
        }
        // The name is found before either field is set, so _worldBossData and _worldBossName speak
        // of the same boss.
        if (NameOf(row) is not { } name)
        {
            Log.Warning($"##[Warning] Not found world boss npc data ({row.NPCIndex})");
            return false;
        }
        (_worldBossData, _worldBossName) = (row, name);
        if (city is not null) city.mWorldBossID = info.mBossID;
        GameUIMgr.Inst.IsNewWorldBossForBadge(true);
        Lobby.SendMessageToPage(nameof(UICityTopMenu), "showWorldBossTicket", true);
        // These calls need the info and the boss row set above: the boss panel reads both, and the
        // reward list picks its rows by the boss's reward index.
        refreshRankingList();
        refreshDailyInfo();
        initRewardList();
        _goRewardPanel.SetActive(false);
        (_dailyRemainTime, _saveDailyRemainRealTime) = (Math.Max(1, info.mRemainTime), Clock.RealTime);
        // The time set above is at least 1 second. The first tick comes without delay, and with 0
        // left it would call Init again at once.
        CancelCalls(nameof(invokeTimeCountDown));
        CallRepeating(nameof(invokeTimeCountDown), 0, 1);
        TellNews();
        return true;
    }

    protected override bool Refresh()
    {
        // Init hides the reward panel, so its state is kept here and the panel is opened again
        // with the rebuilt list.
        bool rewards = _goRewardPanel.ActiveSelf;
        if (!Init([])) return false;
        if (rewards) OnClick_RewardList();
        return true;
    }

    static string? NameOf(WorldBossData boss) =>
        DataMgr.Inst.GetNPCData(boss.NPCIndex) is { } npc ? Words.Of(npc.StringIndex) : null;

    // ---- what has happened since

    void TellNews()
    {
        // The gift text names today's boss unless a past boss is told of below; then it names that
        // one.
        var (info, boss) = (_res_Worldboss_GetInfo, _worldBossName);
        if (info.mRewardRank != 0 && DataMgr.Inst.GetWorldBossData(info.mRewardBossID) is { } last
            && NameOf(last) is { } name)
        {
            // WhoStruck makes one more request, for the rewarded place alone. It gives null unless
            // a row has both the player's id and the rewarded damage, so a row from another day's
            // ranking with different damage is not mistaken for it.
            GameUIMgr.Inst.ShowUITooltipWorldBossEnd(last.BossResourceName_tooltip, name,
                info.mRewardTotalDamage, info.mRewardRank, WhoStruck(info));
            Lobby.CountLetters();
            boss = name;
        }
        var (game, gifts) = (GameMgr.Inst, new List<string>());
        if (game.IsWorldBossFirstJoinReward) gifts.Add(Words.Of(ThankYou));
        if (game.IsWorldBossWinGift) gifts.Add(Words.Format(SleepsAgain, boss));
        if (gifts.Count == 0) return;
        // Both gifts share one box, with an empty line between them. The flags are cleared only
        // when the box is answered, and the letters then rise by one for each gift told.
        GameUIMgr.Inst.ShowMessageBox(string.Join("\n\n", gifts), MODAL_TYPE.OK, _ =>
        {
            game.IsWorldBossFirstJoinReward = game.IsWorldBossWinGift = false;
            Lobby.CountLetters(gifts.Count);
        }, false);
    }

    /// <summary>The player's own place of the day before; older servers tell of today's only.</summary>
    static WorldBoss_UserInfo? WhoStruck(Res_Worldboss_GetInfo info) =>
        NetModule.Worldboss_GetRanking(GlobalConst.YesterdaysRanking, info.mRewardRank, info.mRewardRank)?.mUserList
            .Find(row => row.mUserIdx == Player.UserIdx && row.mTotalDamage == info.mRewardTotalDamage);

    // ---- the boss and those who strike him

    void refreshDailyInfo()
    {
        _lblBossName.Text = _worldBossName;
        _textureBoss.Image =
            ContentPackMgr.LoadAssetUI<Image>("UI/texture/npc/" + _worldBossData.BossResourceName_main, ".png");
        ShowLife(_progressBossHP, _lblBossHP, _res_Worldboss_GetInfo.mBossHP, _res_Worldboss_GetInfo.mBossFullHP);
    }

    internal static void ShowLife(ProgressBar bar, Label label, long left, long full)
    {
        // Dividing as double keeps the fraction, which whole numbers would cut to 0 for any life
        // below full.
        float share = (float)((double)left / full);
        // With 99,999 of 100,000 left the share is 0.99999, which is held at 0.9999 and shown as
        // 99.99 percent. Only a share of 1 reads as full, and life below zero shows as 0.
        bar.Value = share is > AlmostFull and < 1 ? AlmostFull : Math.Max(0, share);
        label.Text = Words.Percent(bar.Value, 2);
    }

    void refreshRankingList()
    {
        _res_Worldboss_GetRanking = NetModule.Worldboss_GetRanking(0, 0, LastPlace);
        // After a failed request the list and the player's own row keep what they showed before.
        if (!NetModule.CheckResult(_res_Worldboss_GetRanking)) return;
        var ranking = _res_Worldboss_GetRanking!;
        _rankingList.RemoveAll();
        // The cells hold on to this reply, not to the field, so the count and the rows they read
        // stay in step even when a later reply replaces the field.
        _rankingList.Init(ranking.mUserList.Count, (cell, index) =>
        {
            if (cell.Target == null || index >= ranking.mUserList.Count) return;
            cell.Target.SetActive(true);
            cell.Target.GetComponent<UIScrollWorldBossRanker>()!.Init(Node, index, ranking.mUserList[index]);
        }, null);
        // The player's own row is filled apart from the list, so it shows even for somebody below
        // the places asked for.
        _myFace.Init(Player.ActiveCharacterSlot?.Info.mBadgeID ?? 0, Player.ActiveCharacterClass,
            $"{Words.Level(Player.GetLevel())} {Player.GetName()}", "");
        GameUIMgr.SetRank(ranking.mMyRank, _sprMyRank, _lblMyRank);
        GameUIMgr.SetFlag(Player.BaseInfo?.mCountryCode ?? "", _sprMyFlag);
        _lblMyScore.Text = Words.Amount(Math.Max(0, ranking.mMyTotalDamage));
    }

    void invokeTimeCountDown()
    {
        float left = Util.GetRemainTimeByRealTime(_dailyRemainTime, _saveDailyRemainRealTime);
        bool ashore = LobbyInfo.General_CityInfo is { mWorldbossStatus: not 0 };
        _lblRemainTime.Text = left > 0
            ? Words.Format(ashore ? WakesIn : NextIn, GameUIMgr.Inst.GetStringRemainTime(left)) : "";
        if (left > 0) return;
        // another day, another dream; who hears nothing asks again after a while
        (_dailyRemainTime, _saveDailyRemainRealTime) = (Patience, Clock.RealTime);
        // On success Init replaces the waiting time with the server's. On failure the ten seconds
        // stand, and the countdown, still ticking, comes back here when they are over.
        Init([]);
    }

    // ---- rewards

    void initRewardList()
    {
        // Init runs more than once, and without this the ranking rewards would pile up.
        _listDailyRankingReward.Clear();
        foreach (var reward in DataMgr.Inst.GetWorldBossRewardDataList())
            switch (reward.Reward_category)
            {
                case REWARDCATEGORY.DAILYVICTORYREWARD:
                    Show(reward, _victoryReward, _lblVictoryName, _lblVictoryCount);
                    break;
                case REWARDCATEGORY.DAILYJOINREWARD: Show(reward, _joinReward, _lblJoinName, _lblJoinCount); break;
                // Whole division by 1000 groups the rewards: a boss with reward index 3001 takes
                // rows 3000 to 3999 and leaves out row 4002.
                case REWARDCATEGORY.DAILYRANKINGREWARD when reward.Index / 1000 == _worldBossData.rewardindex / 1000:
                    _listDailyRankingReward.Add(reward);
                    break;
            }
        // The list then runs by index, whatever order the table has.
        _listDailyRankingReward.Sort((a, b) => a.Index.CompareTo(b.Index));

        static void Show(WorldBossRewardData reward, UIGameItemSimpleIconInfo icon, Label name, Label count)
        {
            var pay = reward.StructREWARDGROUP;
            icon.InitByRewardType(pay.reward_type, 1, 0, pay.reward_index, false, true, true);
            name.Text = DataMgr.Inst.GetItemData(pay.reward_index) is { } item ? Words.Of(item.StringIndex) : "";
            count.Text = "X" + Words.Amount(pay.Reward_amount);
        }
    }

    void OnClick_RewardList()
    {
        // Relies on the list that initRewardList built. The old cells are removed because the
        // panel can be opened many times.
        _goRewardPanel.SetActive(true);
        _dailyRankingRewardList.RemoveAll();
        _dailyRankingRewardList.Init(_listDailyRankingReward.Count, (cell, index) =>
        {
            if (cell.Target == null || index >= _listDailyRankingReward.Count) return;
            cell.Target.SetActive(true);
            cell.Target.GetComponent<UIScrollWorldBossReward>()!.Init(_listDailyRankingReward[index]);
        }, null);
    }

    void OnClick_CloseRewardList() => _goRewardPanel.SetActive(false);

    // ---- the fight

    void OnClick_Start()
    {
        // The checks run in order, and the server is asked to start only when the player holds at
        // least one ticket. The var pattern matches null too, so CheckResult sees every reply,
        // even a missing one.
        if (LobbyInfo.General_CityInfo is { mWorldbossStatus: 0 })
            GameUIMgr.Inst.Refuse(Asleep);
        else if (Player.WorldBossTicket < 1)
            GameUIMgr.Inst.ShowMsgBoxCurrency(CURRENCY.RUBY, Words.Format(BuyTickets, Formula(FORMULA.WB_TICKET_MAX)),
                Formula(FORMULA.WB_TICKET_COSTRUBY), onChargeTicket);
        else if (NetModule.Worldboss_StartGame() is var start && NetModule.CheckResult(start)) Begin(start!);
    }

    void Begin(Res_Worldboss_StartGame start)
    {
        // The number of tickets is taken from the server and not counted down here.
        Player.WorldBossTicket = start.mRemainTicket;
        Lobby.SendMessageToPage(nameof(UICityTopMenu), "setRemainTimeForWorldBossTicket", start.mRemainAddTicketTime);
        // The life at the start is kept for the battle: the boss enters with it, and the result
        // window subtracts the damage from it.
        var game = GameMgr.Inst;
        (game.WorldBossID, game.WorldBossHP, game.WorldBossFullHP) = (start.mBossID, start.mBossHP, start.mBossFullHP);
        (game.WorldBossMyRank, game.BattleSesssionKey) =
            (_res_Worldboss_GetRanking?.mMyRank ?? 0, start.mBattleSession);
        game.StageType = STAGE_TYPE.WorldBoss;
        // the day may have changed a moment ago
        var boss = DataMgr.Inst.GetWorldBossData(start.mBossID) ?? _worldBossData;
        // The scene follows the boss named in the reply; the popup's own row serves only when that
        // boss has no data.
        Loading.Inst.LoadStage(boss.BackGroundScene_Name, boss.Template_Name,
            true, OPERATIONPOINT.Max, 0, 0);
    }

    void onChargeTicket(MSGBOX_RESULT result)
    {
        if (result != MSGBOX_RESULT.YES) return;
        int price = Formula(FORMULA.WB_TICKET_COSTRUBY);
        // Checked before the request, so a player with too few rubies gets the message without
        // asking the server.
        if (Player.Ruby < price) { GameUIMgr.Inst.ShowMsgBoxRubyInSufficient(); return; }
        var bought = NetModule.Worldboss_BuyTicket(price);
        // Both balances change only on success. Buying does not start the fight; the player has to
        // press start again.
        if (NetModule.CheckResult(bought))
            (Player.Ruby, Player.WorldBossTicket) = (bought!.mRemainUseRuby, bought.mRemainTicket);
    }

    public override void OnClick_Exit()
    {
        // With the reward panel open, the first exit closes only that panel and the next one
        // leaves the popup.
        if (_goRewardPanel.ActiveSelf) OnClick_CloseRewardList(); else base.OnClick_Exit();
    }

    public override void OnClosePopup()
    {
        // Otherwise the countdown could call Init for a popup that is already closed.
        CancelCalls(nameof(invokeTimeCountDown));
        Lobby.SendMessageToPage(nameof(UICityTopMenu), "showWorldBossTicket", false);
        base.OnClosePopup();
    }
}
