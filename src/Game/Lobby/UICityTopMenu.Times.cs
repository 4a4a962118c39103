/*
 * Keeps the parts of the top bar that change with time: stamina, world boss tickets, the wandering
 * shop, the running buffs and the buttons of whatever visits the city. Each countdown stores the
 * seconds the server gave together with the real time of the answer, and a method called once a
 * second works out the rest from that pair. When stamina or tickets reach zero the server is asked
 * again, and its answer starts the next round. Buttons are shown from CityInfo, from the player's
 * place and from whether a popup is open. OnEnterScene makes the first requests before anything is
 * shown.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;
using quorvane_netmodule;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

// What runs by the clock: stamina and tickets that grow, and visitors that stay for a while.
public sealed partial class UICityTopMenu
{
    // the seconds that were left at a real time
    float _reaminTimeForStamina, _reaminTimeForWorldBossTicket, _saveRemainTime;
    /// <summary>
    /// Each real time belongs to one of the remaining times above, and both must be set together; a
    /// new amount with an old time would count seconds that passed before the answer.
    /// </summary>
    double _saveStaminaRealTime, _saveWorldBossTicketRealTime, _saveRealTime;

    /// <summary>
    /// Worked out anew at each reading, so a late or skipped tick does not make the clock drift.
    /// </summary>
    float StaminaLeft => Util.GetRemainTimeByRealTime(_reaminTimeForStamina, _saveStaminaRealTime);
    float TicketLeft => Util.GetRemainTimeByRealTime(_reaminTimeForWorldBossTicket, _saveWorldBossTicketRealTime);
    float MerchantLeft => Util.GetRemainTimeByRealTime(_saveRemainTime, _saveRealTime);
    static int MostTickets => (int)DataMgr.Inst.GetFormulaValue(FORMULA.WB_TICKET_MAX);

    /// <summary>Minutes and seconds.</summary>
    static string getRemainTime(float seconds) => seconds < 0 ? "" : $"{(int)(seconds / 60)}:{(int)(seconds % 60):00}";

    /// <summary>
    /// Runs on entering and whenever the watched player raises OnStamina. At or above the recovery
    /// limit there is nothing to wait for, so the time is left empty.
    /// </summary>
    void onStamina() => Guarded(() =>
    {
        int most = Player.ActionPoint_AutoRecovery_Max;
        bool full = Player.Stamina >= most;
        (_lblStamina.Text, _lblStaminaRemainTime.Text) =
            (OutOf(Player.Stamina, most, full), full ? "" : getRemainTime(StaminaLeft));
    });

    void onWorldBossTicket() => Guarded(() =>
    {
        int most = MostTickets;
        bool full = Player.WorldBossTicket >= most;
        (_lblWorldBossTicket.Text, _lblWorldBossTicketRemainTime.Text) =
            (OutOf(Player.WorldBossTicket, most, full), full ? "" : getRemainTime(TicketLeft));
    });

    /// <summary>False, with a box for the player, when the server gave no good answer.
    /// The countdown that asked then ends.</summary>
    bool Answered(ResBase? answer, string? countdown)
    {
        // A null answer means no connection and gets its own box; any other result than 0 goes to
        // the server error box.
        if (answer is { mResult: 0 }) return true;
        // Without this a countdown that stands at zero would ask again every second and open a box
        // each time.
        if (countdown is not null) CancelCalls(countdown);
        if (answer is null) GameUIMgr.Inst.ShowDisconnectedMsgbox(false);
        else GameUIMgr.Inst.ShowServerErrorMessageBox(answer.mResult, null, false, false);
        return false;
    }

    bool requestNetModuleStamina()
    {
        // Stamina time comes in thousandths: 90000 becomes 90 seconds and is shown as 1:30. The
        // ticket time below is taken over without scaling.
        var answer = NetModule.Stage_GetStamina();
        if (!Answered(answer, nameof(invokeTimeCountDown))) return false;
        (_reaminTimeForStamina, _saveStaminaRealTime) = (answer!.mRemainTime * .001f, Clock.RealTime);
        // Set after the time, so that a handler which hears of the new amount already reads the
        // new time.
        Player.Stamina = answer.mStamnia;
        return true;
    }

    bool requestNetModuleWorldBossTicket()
    {
        var answer = NetModule.Worldboss_GetMyTicketInfo();
        if (!Answered(answer, nameof(invokeTimeCountDownForWorldBossTicket))) return false;
        (_reaminTimeForWorldBossTicket, _saveWorldBossTicketRealTime) = (answer!.mRemainAddTicketTime, Clock.RealTime);
        Player.WorldBossTicket = answer.mRemainTicket;
        return true;
    }

    /// <summary>
    /// Replaces the waiting time without asking the server and leaves the ticket count alone; the
    /// label follows at the next tick.
    /// </summary>
    void setRemainTimeForWorldBossTicket(int seconds) =>
        (_reaminTimeForWorldBossTicket, _saveWorldBossTicketRealTime) = (seconds, Clock.RealTime);

    /// <summary>Shows the tickets for the great boss in the place of stamina.</summary>
    void showWorldBossTicket(bool show)
    {
        _goStamina.SetActive(!show);
        _goWorldBossTicket.SetActive(show);
        // The first call comes without delay, so the place that has just appeared does not show an
        // old time for a second.
        Repeat(show ? nameof(invokeTimeCountDownForWorldBossTicket) : nameof(invokeTimeCountDown));
    }

    void Repeat(string method)
    {
        // Ends an earlier run first; otherwise each showing would add one more call per second.
        CancelCalls(method);
        CallRepeating(method, 0, 1);
    }

    void invokeTimeCountDown()
    {
        // At the limit the tick does nothing but goes on repeating, so the countdown resumes by
        // itself once stamina is spent.
        if (Player.Stamina >= Player.ActionPoint_AutoRecovery_Max) return;
        _lblStaminaRemainTime.Text = getRemainTime(StaminaLeft);
        // A good answer stores a new time and the next tick counts from there; a bad one cancels
        // this countdown inside Answered.
        if (StaminaLeft <= 0) requestNetModuleStamina();
    }

    void invokeTimeCountDownForWorldBossTicket()
    {
        if (Player.WorldBossTicket >= MostTickets) return;
        _lblWorldBossTicketRemainTime.Text = getRemainTime(TicketLeft);
        if (TicketLeft <= 0) requestNetModuleWorldBossTicket();
    }

    void onRefreshUI()
    {
        CheckCorpsBattle();
        CheckMerchant();
        Log.Info("##[info] UICityTopMenu - checkPostBadge !!!");
        // Without city info the count is 0.
        onSetPostBadge(CityInfo?.mNonReadPostCnt ?? 0);
        checkWorldBossButton(false);
    }

    void onSetPostBadge(int count) => _btnPost.SetBadgeCount(count);
    public void ShowBadgeChat(int count)
    {
        if (count < 1) _btnChat.ShowBadegeNew(false); else _btnChat.SetBadgeCount(count);
    }

    /// <summary>The city lies open; after a battle a popup may be there before it.</summary>
    static bool CityIsFree => InCity && !LobbyMgr.Inst.IsExistOpenPopup();

    void CheckCorpsBattle() => Guarded(() =>
    {
        // Hidden first, so that each early return below leaves it hidden.
        _btnCorpsBattle.Node.SetActive(false);
        if (Player.ActiveCharacterSlot is null || LobbyMgr.Inst.IsExistOpenPopup()
            || CityInfo is not { mCorpsBattleExist: 1 })
            return;
        // A failed or empty answer is passed over without a box, since the player did not ask for
        // anything here.
        if (NetModule.CorpsBattle_GetList() is not { mResult: 0, mListCorpBattleInfo: { Count: > 0 } battles }) return;
        // Kept for showCorpsBattleMenu, which decides about the button later without another
        // request.
        LobbyMgr.Inst.ListCorpsBattle = battles;
        _btnCorpsBattle.Node.SetActive(InCity && UIBadgeMgr.Inst.CheckCorpsBattle(battles));
    });

    void CheckMerchant()
    {
        if (_btnWanderShop == null) return;
        _btnWanderShop.Node.SetActive(false);
        if (CityInfo is not { mExistWanderShop: not 0 } city) return;
        var answer = NetModule.WanderShop_ViewStatusInfo();
        // Tested before Answered, because a merchant who has gone is no error that the player
        // should see. Clearing the flag also spares the next request.
        if (answer is { mResult: ERR_ID.ERR_WANDER_SHOP_VIEW_STATUS_INFO_NOT_EXIST_SHOP })
        {
            // he has left since the city was entered
            city.mExistWanderShop = 0;
            return;
        }
        if (!Answered(answer, null)) return;
        // The old countdown ends before the time is looked at, so a merchant with no time left
        // does not leave it running.
        CancelCalls(nameof(invokeUpdate));
        if (answer!.mRemainTime <= 0) return;
        (_saveRemainTime, _saveRealTime) = (answer.mRemainTime, Clock.RealTime);
        Repeat(nameof(invokeUpdate));
        _btnWanderShop.Node.SetActive(CityIsFree);
    }

    void invokeUpdate()
    {
        if (MerchantLeft > 0)
        {
            _lblWanderShopRemainTime.Text = GameUIMgr.Inst.GetStringRemainTime(MerchantLeft);
            return;
        }
        if (_btnWanderShop != null) _btnWanderShop.Node.SetActive(false);
        CancelCalls(nameof(invokeUpdate));
    }

    /// <summary>
    /// The badge question is asked only while the city is free; with a popup open the call is
    /// skipped, and so is whatever its save argument does.
    /// </summary>
    void checkWorldBossButton(bool save) =>
        _btnWorldBoss.Node.SetActive(CityIsFree && GameUIMgr.Inst.IsNewWorldBossForBadge(save));

    /// <summary>Shows the short ways of the city, while no popup is open.</summary>
    void showCorpsBattleMenu(bool _)
    {
        // Uses the stored battles and times and asks the server nothing about them, so it can run
        // whenever popups open or close. The argument is not used.
        bool free = !LobbyMgr.Inst.IsExistOpenPopup(), city = free && InCity;
        _btnCorpsBattle.Node.SetActive(city && UIBadgeMgr.Inst.CheckCorpsBattle(LobbyMgr.Inst.ListCorpsBattle));
        if (_btnWanderShop != null)
            _btnWanderShop.Node.SetActive(city && CityInfo is { mExistWanderShop: not 0 } && MerchantLeft > 0);
        if (city) checkWorldBossButton(false); else _btnWorldBoss.Node.SetActive(false);
        // Buffs need only that no popup is open; unlike the visitors they do not depend on InCity.
        if (_goBuffEvent != null) _goBuffEvent.SetActive(free && CityInfo is { mListBuff.Count: > 0 });
    }

    void refreshBuffEvent()
    {
        Log.Info("## UICityTopMenu - refreshBuffEvent");
        if (_goBuffEvent == null) return;
        Log.Info("## UICityTopMenu - refreshBuffEvent - 2");
        bool running = CityInfo is { mListBuff.Count: > 0 } && Player.IsLobby();
        // A popup hides the node, but the countdown below starts all the same, so the time stays
        // right behind it.
        _goBuffEvent.SetActive(running && !LobbyMgr.Inst.IsExistOpenPopup());
        if (!running) return;
        // Two routines at once would each take a second off the same events.
        StopRoutine(nameof(checkEventBuffRemainTime));
        StartRoutine(nameof(checkEventBuffRemainTime));
    }

    IEnumerator<Wait> checkEventBuffRemainTime()
    {
        Log.Info("## UICityTopMenu - checkEventBuffRemainTime");
        while (CityInfo is { mListBuff: { Count: > 0 } events })
        {
            yield return Wait.Seconds(1);
            // The test itself counts down: an event with 2 seconds goes to 1 and stays, then to 0
            // and is removed. It changes the list in CityInfo, so the other checks of mListBuff
            // see the event vanish too.
            events.RemoveAll(running => --running.mRemainTime < 1);
        }
        if (_goBuffEvent != null) _goBuffEvent.SetActive(false);
    }
}
