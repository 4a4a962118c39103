/*
 * Sells the boxes of the first event that the server lists, and shows recent winners and the
 * player's tickets. Init loads the box, its row of the shop table and the scrap total; Refresh
 * later renews only the box, the winners and the prices. The three buttons end in buyRandomBox,
 * which pays, redraws the tickets and opens the popup with the result. Tickets aren't stored as
 * such: they are worked out from the scrap total and the scraps that one ticket takes.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// The box of an event: one, eleven for the price of ten, or one for a ticket. Its cards can be traded for scraps,
/// and scraps make tickets.
/// </summary>
public sealed class UIPopupShopRandomBox : BasePopup
{
    const byte PaidByTicket = 5;
    const short _buyOne = 1, _buyMany = 11;
    const float FillSeconds = 0.5f;

    Label _lblBoxName = null!, _lblTicketCount = null!;
    Label _lblPriceOne = null!, _lblPriceMany = null!;
    UIDraggableRecyclePanel _dragPanelWinUser = null!;
    Slider _sliderTicket = null!;
    Button _btnTicket = null!;
    ExUIEffect _effTicket = null!;
    Sprite _sprHalfTicket1 = null!, _sprHalfTicket2 = null!;

    ShopData? _shopData;
    EventGachaItemInfo _eventGachaItemInfo = null!;
    int _scrapOfTicket, _scrapofTicket_Max, _curTicketCount;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    /// <summary>
    /// Eleven boxes cost as much as ten: at a real price of 30 this gives 300.
    /// </summary>
    int PriceOfMany => _eventGachaItemInfo.mRealPrice * (_buyMany - 1);

    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        var reply = NetModule.Shop_GetEventGachaItemInfo();
        // Only the first box of the list is used; an empty list keeps the popup from opening, just
        // as a failed reply does.
        if (!NetModule.CheckResult(reply) || reply!.mGachaList is not [var box, ..]) return false;
        (_eventGachaItemInfo, _shopData) = (box, DataMgr.Inst.GetShopData(box.mGachaID));
        if (_shopData is null) return false;
        // At least 1, because the scrap total is divided by it, and the loop in
        // processTicketEffect would never end if it took away 0.
        _scrapofTicket_Max = Math.Max(1, (int)DataMgr.Inst.GetFormulaValue(FORMULA.SCRAPOFTICKET_MAX));
        _effTicket.Stop();
        _lblBoxName.Text = Words.Of(_shopData.StringIndex);
        _dragPanelWinUser.Init(box.mWinUserList.Count, delegateWinUserInfo, null);
        // An animation still running from before would later overwrite the count set below with
        // its own, so it is stopped first.
        StopRoutine(nameof(processTicketEffect));
        _sliderTicket.Show(false);
        refreshTicketCount(reply.mTicketCount);
        ShowPrices();
        return true;
    }

    void ShowPrices()
    {
        int price = _shopData!.PriceValue;
        _lblPriceOne.Text = GameUIMgr.Price(_shopData.Currency, _buyOne * price);
        _lblPriceMany.Text = GameUIMgr.Price(_shopData.Currency, price * (_buyMany - 1));
    }

    void delegateWinUserInfo(UIListItem cell, int index)
    {
        var winners = _eventGachaItemInfo.mWinUserList;
        // As an unsigned number a negative index becomes huge, so one comparison rules out both
        // ends. The row is also hidden when its Init refuses the winner.
        cell.Target!.SetActive((uint)index < winners.Count
            && cell.Target.GetComponent<UIShopRandomBoxWinnerSimpleInfo>() is { } row && row.Init(winners[index]));
    }

    /// <summary>
    /// Splits the scrap total into whole tickets and a rest. With 10 scraps to a ticket, 25 show x2
    /// and the first half ticket for the 5 left over, and the ticket button can be pressed; 7 show
    /// x0 and leave it locked.
    /// </summary>
    void refreshTicketCount(int tickScrapCount)
    {
        _scrapOfTicket = tickScrapCount;
        ShowTickets(tickScrapCount / _scrapofTicket_Max);
        _sprHalfTicket1.Show(tickScrapCount % _scrapofTicket_Max > 0);
        _sprHalfTicket2.Show(false);
        _btnTicket.Interactive = _curTicketCount > 0;
    }

    void ShowTickets(int count)
    {
        _curTicketCount = count;
        _lblTicketCount.Text = $"x{Words.Amount(count)}";
    }

    void simulateTicketCount(int newTicketScrapCount)
    {
        // Only one animation may run, since two would both raise the ticket count and move the
        // same slider.
        StopRoutine(nameof(processTicketEffect));
        StartRoutine(nameof(processTicketEffect), newTicketScrapCount);
    }

    /// <summary>Scraps come together: the ticket fills up once for each that gets whole.</summary>
    IEnumerator<Wait> processTicketEffect(int newTicketScrapCount)
    {
        yield return Wait.Seconds(0.5f);
        float speed = 0;
        // The scraps gained plus the loose ones from before; whole tickets already counted are
        // left out. With 10 to a ticket, going from 17 to 32 gives 32 - 17 + 7 = 22: two rounds
        // raise the count from 1 to 3, and 2 scraps remain.
        int scraps = newTicketScrapCount - _scrapOfTicket + _scrapOfTicket % _scrapofTicket_Max;
        for (; scraps >= _scrapofTicket_Max; scraps -= _scrapofTicket_Max)
        {
            _sprHalfTicket1.Show(true);
            _sprHalfTicket2.Show(true);
            ShowTickets(_curTicketCount + 1);
            _effTicket.Play(null);
            _sliderTicket.Value = 0;
            _sliderTicket.Show(true);
            // The slider eases towards 1 for as long as the effect lasts. Since 0 still passes the
            // test, an effect without duration gets one frame.
            for (float left = _effTicket.Duration; left >= 0; left -= Clock.Delta)
            {
                _sliderTicket.Value = Geometry.SmoothDamp(_sliderTicket.Value, 1, ref speed, FillSeconds, Clock.Delta);
                yield return Wait.Frame;
            }
            _effTicket.Stop();
            _sliderTicket.Value = 0;
        }
        _sliderTicket.Show(false);
        // Only here is the new total stored. It sets count, half ticket and button afresh, so the
        // display ends on the true numbers whatever the rounds added.
        refreshTicketCount(newTicketScrapCount);
    }

    void OnClick_OpenOneBox() => AskBuy(_buyOne, _eventGachaItemInfo.mRealPrice);
    void OnClick_OpenManyBox() => AskBuy(_buyMany, PriceOfMany);
    /// <summary>
    /// For a ticket the price is counted in scraps: as many as make one ticket.
    /// </summary>
    void OnClick_OpenBoxByTicket() => buyRandomBox(_buyOne, PaidByTicket, _scrapofTicket_Max);

    void AskBuy(short count, int price)
    {
        var currency = _shopData!.Currency;
        // Goes on only when CheckInventoryFull returns false and CheckGoodsInSufficient returns
        // true, which here means that the price can be paid.
        if (Player.GetItemMgr().CheckInventoryFull() || !GlobalFunction.CheckGoodsInSufficient(currency, price)) return;
        GameUIMgr.Inst.ShowMsgBoxBuyItem(currency, Purchase.Named(_lblBoxName.Text, count), price,
            answer => { if (answer != MSGBOX_RESULT.NO) buyRandomBox(count, _eventGachaItemInfo.mMoneyType, price); });
    }

    void buyRandomBox(short mBuyCount, byte mMoneyType, int mPrice)
    {
        var reply = NetModule.Shop_BuyEventGachaItem(_shopData!.Index, mBuyCount, mMoneyType, mPrice);
        if (!NetModule.CheckResult(reply)) return;
        Player.TakeMoney(reply!);
        // Has to follow TakeMoney, so that the tickets are drawn from the player's state after the
        // purchase.
        refreshTicketCount(Player.GachaTicketScrapCount);
        bool byTicket = mMoneyType == PaidByTicket;
        LobbyMgr.Inst.OpenUIPopup(nameof(UIPopupShopGachaItemOpen),
            [null!, false, _shopData, mPrice, reply!, byTicket, _eventGachaItemInfo]);
    }

    /// <summary>The tickets stay, since scraps may just be making one.</summary>
    protected override bool Refresh()
    {
        var reply = NetModule.Shop_GetEventGachaItemInfo();
        if (!NetModule.CheckResult(reply) || reply!.mGachaList is not [var box, ..]) return false;
        _eventGachaItemInfo = box;
        _dragPanelWinUser.Init(box.mWinUserList.Count, delegateWinUserInfo, null);
        ShowPrices();
        return true;
    }
}
