using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

// Choosing a door, opening it, and shuffling the board anew.
public sealed partial class UIShopRandomBoard
{
    const int Idle = 0, Choosing = 1, Confirming = 2;
    const int AskOpenText = 105091, RubyText = 102251, FreeBoard = 30000099, SecondsInHour = 3600;
    const int BestFoundText = 105067, AllOpenText = 105068, AskResetText = 105069, AskResetWithoutBestText = 105077;
    const int NewBoardText = 105070, KeepGoingText = 105071, NextBoardText = 105072, CancelText = 99996;

    Node _goNotify = null!, _goConfirm = null!, _goConfirmCost = null!, _goConfirmFree = null!;
    Label _lblConfirmMsg = null!, _lblConfirmPrice = null!;
    UIShopRandomBoardBuyClick _chosenDoor = null!;

    int _buyMode, _selectedSlotIndex;
    List<short> _listBuyItems = [];

    /// <summary>Nobody chooses; the button that begins it is there.</summary>
    void Rest()
    {
        _buyMode = Idle;
        _goNotify.SetActive(false);
        _goConfirm.SetActive(false);
        refreshRemainTime();
    }

    void OnClick_Buy_One() { if (CanWish()) Choose(); }
    void OnClick_Buy_One_Free() => OnClick_Buy_One();

    void Choose()
    {
        _buyMode = Choosing;
        _goNotify.SetActive(true);
        _goConfirm.SetActive(false);
        _btnBuyOne.Show(false);
        _btnBuyOneFree.Show(false);
        _btnCancel.Show(true);
        Zoom(playersZoom);
    }

    void OnClick_Buy_Cancel() => Rest();

    void OnClick_SelectItem(short slotIndex)
    {
        if (_buyMode != Choosing || (uint)slotIndex >= _listRBItems.Count) return;
        var door = _listRBItems[slotIndex];
        door.Select(true);
        ZoomOnto(door.Node);
        (_buyMode, _selectedSlotIndex, _listBuyItems) = (Confirming, slotIndex, [slotIndex]);
        _goNotify.SetActive(false);
        _btnCancel.Show(false);
        _goConfirm.SetActive(true);
        ShowConfirmPrice();
        _chosenDoor.SetSlot(slotIndex);
        _lblConfirmMsg.Text = Words.Format(AskOpenText, Words.Of(RubyText), slotIndex + 1);
    }

    void ShowConfirmPrice()
    {
        _goConfirmCost.SetActive(!IsFree);
        _goConfirmFree.SetActive(IsFree);
    }

    void OnClick_Buy_Cancel_Real()
    {
        _listRBItems[_selectedSlotIndex].Select(false);
        Choose();
    }

    void OnClick_Buy_Real()
    {
        if (_buyMode != Confirming
            || !IsFree && !GlobalFunction.CheckGoodsInSufficient(_shopData.Currency,
                _res_Shop_GetPersonGachaInfo.mRealPrice)) return;
        var reply = NetModule.Shop_BuyPersonGachaItem(_shopData.Index, _listBuyItems);
        if (reply is { mResult: ERR_ID.ERR_SHOP_BUY_PERSON_GACHA_ITEM_DAILY_LIMIT })
            SayAllUsed();
        else if (NetModule.CheckResult(reply)) Open(reply!);
    }

    void Open(Res_Shop_BuyPersonGachaItem reply)
    {
        foreach (var prize in reply.mGachaInfo) Turn(prize).PlayEffect();
        Player.Take(reply);
        _remainTime = reply.mRemainFreeNextTime;
        _res_Shop_GetPersonGachaInfo.mPeekItemList.AddRange(reply.mGachaInfo);
        bool best = reply.mGachaInfo.Exists(IsBest);
        AudioMgr.Inst.PlayFind(best ? 4 : 2);
        // the day may have changed since the board was opened
        refreshRandomBoardInfo();
        refreshRemainBoxCount();
        refreshRemainBuyCount();
        Rest();
        // a ticket behind the door has opened its box
        UIShopAwesomeItemInfo.Deal(reply.mListAddItem_Equip);
        if (DoorsLeft < 1) GameUIMgr.Inst.ShowMsgBoxRandomBoard(AllOpenText, NextBoardText, _ => Reset());
        else if (best)
            GameUIMgr.Inst.ShowMsgBoxRandomBoard(BestFoundText, KeepGoingText, NewBoardText,
                answer => { if (answer == MSGBOX_RESULT.NO && !GameUIMgr.Inst.GoesBack) OnClick_Buy_Reset(); });
        if (DataMgr.Inst.GetShopData(FreeBoard) is { } free)
            GameMgr.Inst.GameSetting.PushRegister(PUSHTYPE.PURCHASEFREE, free.PurchaseFree_ResetCycle * SecondsInHour);
    }

    void OnClick_Buy_Reset()
    {
        if (!CanWish()) return;
        int price = _res_Shop_GetPersonGachaInfo.mRefreshNeedRuby;
        if (!GlobalFunction.CheckGoodsInSufficient(CURRENCY.RUBY, price)) return;
        int question = IsBestGone ? AskResetWithoutBestText : AskResetText;
        GameUIMgr.Inst.ShowMsgBoxRandomBoard(question, NewBoardText, CancelText, GameUIMgr.OnYes(Reset), price);
    }

    void Reset()
    {
        var reply = NetModule.Shop_RefreshPersonGacha(_shopData.Index);
        if (!NetModule.CheckResult(reply)) return;
        Player.Ruby = reply!.mRemainRuby;
        if (!refreshRandomBoardInfo()) return;
        ShowBoard();
        Zoom(playersZoom);
    }
}
