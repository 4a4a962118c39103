using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// The arena: where the player stands this season, who else fights, what it pays, and the way to the next duel.
/// </summary>
public sealed partial class UIArenaSingle : BasePopup
{
    const int NoTicket = 102183;
    /// <summary>Seconds between two questions for a ticket, or a season, that is due.</summary>
    const float Patience = 10;

    readonly RankingInfo _myRankingInfo = new();
    Label seasonTime = null!, ticketTime = null!, division = null!, tickets = null!, score = null!, place = null!;

    int _arenaTicketMaxCnt, _arenaJoinMaxCnt, _joinCount;
    bool _isSeasonReward, _isJoinReward;
    float _seasonRemainTime, _ticketUpRemainTime;
    double _saveSeasonRemainRealTime, _saveTicketRemainRealTime;
    float _ticketUpCheckDelay;
    ArenaData? _arenaData;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    static LobbyMgr Lobby => LobbyMgr.Inst;
    static int Limit(FORMULA formula) => (int)DataMgr.Inst.GetFormulaValueByLevel(formula, 1);
    float TicketTimeLeft => Util.GetRemainTimeByRealTime(_ticketUpRemainTime, _saveTicketRemainRealTime);

    public override BGM_TYPE Music => BGM_TYPE.PopupArana;
    public override CURRENCY MenuCurrency => CURRENCY.TOPAZ;

    public override bool Init(object[] paramList)
    {
        seasonRewards.SetActive(false);
        (_arenaTicketMaxCnt, _arenaJoinMaxCnt) =
            (Limit(FORMULA.ARENATICKET_MAX), Limit(FORMULA.REWARD_JOINARENACOUNT));
        seasonTime.Text = ticketTime.Text = "";
        ShowTab(RankListType.Season);
        return refreshSeasonInfo() && refreshSeasonRanking();
    }

    protected override bool Refresh() => refreshSeasonInfo()
        && (_rankListType == RankListType.Season ? refreshSeasonRanking() : refreshFriendsRanking());

    bool refreshSeasonInfo()
    {
        Log.Info("##[Info] UIArenaSingle - refreshSeasonInfo");
        var info = NetModule.PVP_GetUserInfo();
        if (!CheckResult(info)) return false;
        Player.PVPUserInfo = info;
        if (info!.mIsFirstPlay == 1) GameUIMgr.Inst.ShowUITooltipArenaNewSeason();
        SetTickets(info.mTicketCount, info.mRemainTicketUpTime);
        (_seasonRemainTime, _saveSeasonRemainRealTime) = (info.mRemainSeasonTime, Clock.RealTime);
        ShowSeasonReward(info.mTakeRewardItem == 1);
        ShowJoinReward(info);
        CancelCalls(nameof(invokeTimeCountDown));
        CallRepeating(nameof(invokeTimeCountDown), 0, 1);
        return true;
    }

    void SetTickets(int count, int secondsToNext)
    {
        Player.PVPUserInfo!.mTicketCount = count;
        tickets.Text = $"{count}/{_arenaTicketMaxCnt}";
        (_ticketUpRemainTime, _saveTicketRemainRealTime) = (secondsToNext, Clock.RealTime);
    }

    void ShowPoints(int points)
    {
        Player.PVPPoint = _myRankingInfo.mPVPPoint = points;
        score.Text = $"{points}";
    }

    void invokeTimeCountDown()
    {
        float season = Util.GetRemainTimeByRealTime(_seasonRemainTime, _saveSeasonRemainRealTime);
        seasonTime.Text = season > 0 ? GameUIMgr.Inst.GetStringRemainTime(season) : "";
        bool full = Player.PVPUserInfo!.mTicketCount >= _arenaTicketMaxCnt;
        float next = full ? 0 : TicketTimeLeft;
        ticketTime.Text = next > 0 ? GameUIMgr.Inst.GetStringRemainTime(next) : "";
        bool over = season <= 0;
        if (!over && (full || next > 0)) { _ticketUpCheckDelay = 0; return; }
        if (_ticketUpCheckDelay <= 0)
        {
            _ticketUpCheckDelay = Patience;
            if (refreshSeasonInfo() && over && refreshSeasonRanking()) ShowTab(RankListType.Season);
        }
        _ticketUpCheckDelay--;
    }

    // ---- the next duel

    void OnClick_Searching()
    {
        if (Player.PVPUserInfo!.mTicketCount < 1)
            GameUIMgr.Inst.Refuse(Words.Format(NoTicket, (TicketTimeLeft / 60).ToString("0")));
        else if (!Lobby.IsShowUIPopupBy(nameof(UIArenaSearching)))
            Lobby.OpenUIPopup(nameof(UIArenaSearching), [PVPTYPE.PERSONAL, false]);
    }

    void onBrowsingDone(Res_PVP_BrowsingUser found)
    {
        SetTickets(found.mTicketCount, found.mRemainTicketUpTime);
        ShowPoints(found.mPVPPoint);
        _myRankingInfo.mRanking = found.mPVPRanking;
        Lobby.OpenUIPopup(nameof(UIArenaSingleReady), [_myRankingInfo, found.mBot == 0 ? found.mPVPUserInfo! : null!,
            found.mPlusEvent_Factor, found.mMultiplyEvent_Factor]);
    }

    void OnClick_Shop() => Lobby.EnterAnew(nameof(UIPopupShop), SHOPCATEGORY.TOPAZSHOP);

    public override void OnClick_Exit()
    {
        if (seasonRewards.ActiveSelf) { OnClick_ExitAreaSeasonReward(); return; }
        Lobby.SendMessageToPopup(nameof(UIPopupChallenge), "onRefreshUI");
        base.OnClick_Exit();
    }

    protected override void OnDisable() => CancelCalls(nameof(invokeTimeCountDown));
}
