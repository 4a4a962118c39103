/*
 * Shows the player's money, stamina and tickets and opens shops, mail, chat and the city's
 * visitors. OnEnterScene asks the server for stamina and tickets, subscribes to the player's
 * change events through Watch and then fills each label once; after that the events keep the
 * labels up to date. The third currency place is shared by four kinds, and _curEtcCurrency decides
 * which of them may write to it. Clicks lead to LobbyMgr or GameUIMgr, most of them only while
 * _enableMenu is true.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

/// <summary>
/// The bar at the top of city and field map, which stays above popups that fill the screen: money, stamina with the
/// time until it grows, and the short ways to shops, mail, chat and whatever visits the city for a while.
/// </summary>
public sealed partial class UICityTopMenu : BasePage
{
    Node? _goBuffEvent;
    Label _lblCash = null!, _lblGold = null!, _lblEtcCurrency = null!;
    Sprite _sprEtcCurrency = null!;
    Node _goStamina = null!, _goWorldBossTicket = null!;
    Label _lblStamina = null!, _lblStaminaRemainTime = null!, _lblWorldBossTicket = null!,
        _lblWorldBossTicketRemainTime = null!;
    ExUIBadgeButton _btnCorpsBattle = null!, _btnPost = null!, _btnChat = null!;
    Button? _btnWanderShop;
    Button _btnWorldBoss = null!;
    Label _lblWanderShopRemainTime = null!;

    /// <summary>
    /// While false, clicks on shops, battle, boss, mail and chat do nothing. Entering a scene sets
    /// it to true again.
    /// </summary>
    bool _enableMenu = true;
    int _CORPSBATTLETICKET_AUTORECOVERY_MAX;
    CURRENCY _curEtcCurrency = CURRENCY.FRIENDSHIPPOINT;
    /// <summary>What visits the city for a while stands side by side.</summary>
    Grid? visitors;
    /// <summary>
    /// The count at the last layout; OnLateUpdate compares it with the grid's present one.
    /// </summary>
    int visitorCount;
    /// <summary>The player whose amounts are on show.</summary>
    UserInfo? watched;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    static Res_General_GetCityInfo? CityInfo => LobbyInfo.General_CityInfo;
    static bool InCity => Player.MySpace == MYSPACE.Lobby;

    protected override void OnLateUpdate()
    {
        // Lays the grid out again only when a visitor came or went, not in each frame.
        if (visitors == null || visitors.Count == visitorCount) return;
        visitorCount = visitors.Count;
        visitors.Reposition();
    }

    public override void OnEnterScene()
    {
        Log.Info("##[info] UICityTopMenu - OnEnterScene");
        _btnCorpsBattle.Node.SetActive(false);
        if (_goBuffEvent != null) _goBuffEvent.SetActive(false);
        // Needed before showEtcDefaultCurrency, because the ticket text prints it after the slash.
        _CORPSBATTLETICKET_AUTORECOVERY_MAX =
            (int)DataMgr.Inst.GetFormulaValue(FORMULA.CORPSBATTLETICKET_AUTORECOVERY_MAX);
        // Both requests come before the labels are filled, so that onStamina and onWorldBossTicket
        // find fresh amounts and times.
        requestNetModuleStamina();
        requestNetModuleWorldBossTicket();
        showWorldBossTicket(false);
        // The events tell only of later changes, hence the direct calls of the same handlers that
        // follow.
        Watch(Player);
        onRuby();
        onGold();
        onStamina();
        showEtcDefaultCurrency();
        onWorldBossTicket();
        onRefreshUI();
        GameUIMgr.Inst.UpdateBadgeChat(); // somebody may have whispered during a battle
        refreshBuffEvent();
        LobbyMgr.Inst.OnFinishedInitScenes();
        Log.Info("##[info] UICityTopMenu - OnEnterScene - finished !!!");
        _enableMenu = true;
    }

    public override void OnExitScene()
    {
        // Both are cancelled, whichever of the two places is on show.
        CancelCalls(nameof(invokeTimeCountDown));
        CancelCalls(nameof(invokeTimeCountDownForWorldBossTicket));
    }

    /// <summary>
    /// Takes the handlers off the player, who would otherwise go on calling a destroyed page.
    /// </summary>
    protected override void OnDestroy() => Watch(null);

    void Watch(UserInfo? player)
    {
        // The old handlers go first, so entering again with the same player leaves one
        // subscription per event, not two. A new event must be added to both halves of this
        // method.
        if (watched is { } old)
        {
            old.OnRuby -= onRuby;
            old.OnGold -= onGold;
            old.OnStamina -= onStamina;
            old.OnWorldBossTicket -= onWorldBossTicket;
            old.OnFriendPoint -= onFriendPoint;
            old.OnTopaz -= onTopaz;
            old.OnCorpsBattleTicket -= onCorpsBattleTicket;
            old.OnEventMoney -= onEventMoney;
        }
        watched = player;
        if (player is null) return;
        player.OnRuby += onRuby;
        player.OnGold += onGold;
        player.OnStamina += onStamina;
        player.OnWorldBossTicket += onWorldBossTicket;
        player.OnFriendPoint += onFriendPoint;
        player.OnTopaz += onTopaz;
        player.OnCorpsBattleTicket += onCorpsBattleTicket;
        player.OnEventMoney += onEventMoney;
    }

    /// <summary>Almost all that the player can hold.</summary>
    static bool IsNear(int amount, int max) => amount >= 0.9f * max;
    /// <summary>
    /// The colour opens the text from nine tenths of the maximum on: of 1000, 950 is coloured and
    /// 800 is plain.
    /// </summary>
    static string Amount(int amount, int max) =>
        (IsNear(amount, max) ? GameUIMgr.Inst.GetTextColorGoodsSufficient() : "") + Words.Amount(amount);
    /// <summary>
    /// Here the mark [-] ends the colour before the slash, so only the amount is coloured. The
    /// amount may exceed the limit, as in 120/100.
    /// </summary>
    static string OutOf(int amount, int max, bool full) =>
        full ? $"{GameUIMgr.Inst.GetTextColorMaxStamina()}{Words.Amount(amount)}[-]/{max}"
            : $"{Words.Amount(amount)}/{max}";

    void onRuby() => Guarded(() => _lblCash.Text = Amount(Player.Ruby, GlobalConst.RUBY_MAX));
    void onGold() => Guarded(() => _lblGold.Text = Amount(Player.Gold, GlobalConst.GOLD_MAX));
    void onFriendPoint() =>
        ShowEtc(CURRENCY.FRIENDSHIPPOINT, () => Amount(Player.FriendPoint, GlobalConst.FRIENDSHIPPOINT_MAX));
    void onTopaz() => ShowEtc(CURRENCY.TOPAZ, () => Amount(Player.Topaz, GlobalConst.TOPAZ_MAX));
    /// <summary>
    /// Shown at no more than the maximum, even if the player holds more.
    /// </summary>
    void onEventMoney() =>
        ShowEtc(CURRENCY.EVENT_MONEY, () => Words.Amount(Math.Min(Player.EventMoney, GlobalConst.EVENT_MONEY_MAX)));
    /// <summary>
    /// Two limits meet here: the colour follows the most tickets one can hold, the number after the
    /// slash the limit of recovery. If 20 can be held, 19 gets the colour for nearly full and 20
    /// the one for full.
    /// </summary>
    void onCorpsBattleTicket() => ShowEtc(CURRENCY.CORPSBATTLETICKET, () =>
    {
        int tickets = Player.TicketCropsBattle, most = GlobalConst.TICKET_CORPSBATTLE_MAX;
        string color = tickets >= most ? GameUIMgr.Inst.GetTextColorMaxStamina() : IsNear(tickets, most)
            ? GameUIMgr.Inst.GetTextColorGoodsSufficient() : "";
        return $"{color}{Words.Amount(tickets)}{(color == "" ? "" : "[-]")}/{_CORPSBATTLETICKET_AUTORECOVERY_MAX}";
    });

    /// <summary>
    /// The text is made only if its kind is on show, so each handler may be called at any time
    /// without overwriting another currency.
    /// </summary>
    void ShowEtc(CURRENCY kind, Func<string> amount) =>
        Guarded(() => { if (_curEtcCurrency == kind) _lblEtcCurrency.Text = amount(); });

    /// <summary>Puts another currency into the third place.</summary>
    void showEtcCurrency(CURRENCY currency)
    {
        // Set before the four handlers run; just the one that matches it then writes the label.
        _curEtcCurrency = currency;
        GameUIMgr.Inst.SetIconByCurrency(currency, _sprEtcCurrency);
        onFriendPoint();
        onTopaz();
        onCorpsBattleTicket();
        onEventMoney();
    }

    /// <summary>
    /// Event money takes the place while CityInfo says that it is on, friendship points otherwise
    /// or without city info.
    /// </summary>
    void showEtcDefaultCurrency() =>
        showEtcCurrency(CityInfo is { mEventMoneyOn: 1 } ? CURRENCY.EVENT_MONEY : CURRENCY.FRIENDSHIPPOINT);

    void enableMenu() => _enableMenu = true;
    void disableMenu() => _enableMenu = false;

    static void Open(string popup, params object[] parameters) => LobbyMgr.Inst.Enter(popup, parameters);

    void OpenShop(SHOPCATEGORY category)
    {
        if (_enableMenu) LobbyMgr.Inst.EnterAnew(nameof(UIPopupShop), category);
    }

    void OnClickShopGoldPlus() => OpenShop(SHOPCATEGORY.GOLD);
    void OnClickShopRubyPlus() => OpenShop(SHOPCATEGORY.RUBY);
    void OnClickShopStaminaPlus() => OpenShop(SHOPCATEGORY.FUNCTIONAL);

    void OnClickCropsBattle()
    {
        if (!_enableMenu) return;
        _btnCorpsBattle.Node.SetActive(false);
        // Without an active character the button only vanishes and nothing opens.
        if (Player.ActiveCharacterSlot is not null) Open(nameof(UICorpsBattle));
    }

    void OnClickWorldBoss()
    {
        if (!_enableMenu) return;
        // Must come before the popup opens, since with a popup the city is no longer free and the
        // call with save would be skipped. The button is then hidden whatever the answer was.
        checkWorldBossButton(true);
        _btnWorldBoss.Node.SetActive(false);
        Open(nameof(UIPopupWorldBoss));
    }

    void OnClickPost()
    {
        // A second tap while the mail is open must not open it again.
        if (_enableMenu && !LobbyMgr.Inst.IsShowUIPopupBy(nameof(UIPopupPost))) Open(nameof(UIPopupPost));
    }
    void OnClickChatting() { if (_enableMenu) GameUIMgr.Inst.ShowChat(null); }
    void OnClickBuffEvent() => GameUIMgr.Inst.ShowUITooltipBuff();

    void OnClick_OpenWanderShop()
    {
        if (_btnWanderShop != null) _btnWanderShop.Node.SetActive(false);
        Open(nameof(UIPopupWanderMerchant));
    }
}
