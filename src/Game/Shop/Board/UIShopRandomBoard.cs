using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// The wishing board: a hundred doors, and behind one of them the best wish. Everybody has a board of his own,
/// and open doors stay open.
/// </summary>
public sealed partial class UIShopRandomBoard : BasePopup
{
    const int GuideText = 105057, LeftTodayText = 105061, LimitText = 102332, BestGoneText = 102331;
    const int _totalBoxCount = 100;

    /// <summary>The board among the shop's products.</summary>
    int _randomBoardItemID;
    Template _door = null!;
    Node _goRBItems = null!;
    Label _lblProductName = null!, _lblGuide = null!, _lblBestName = null!, _lblProbability = null!;
    Label _lblRemainBox = null!, _lblRemainBuy = null!, _lblResetPrice = null!, _lblPrice = null!;
    UIShopRandomBoardItemIconInfo _bestItem = null!;
    Button _btnBuyOne = null!, _btnBuyOneFree = null!, _btnCancel = null!, _btnReset = null!;

    List<UIShopRandomBoardItemClick> _listRBItems = [];
    Res_Shop_GetPersonGachaInfo _res_Shop_GetPersonGachaInfo = null!;
    ShopData _shopData = null!;
    string _stringGuideMsg = "";
    /// <summary>Seconds until a door costs nothing.</summary>
    float _remainTime;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    bool IsFree => _remainTime <= 0;
    int WishesLeft => _res_Shop_GetPersonGachaInfo.mRemainBuyCount;
    int DoorsLeft => _totalBoxCount - _res_Shop_GetPersonGachaInfo.mPeekItemList.Count;
    bool IsBestGone => _res_Shop_GetPersonGachaInfo.mPeekItemList.Exists(IsBest);

    protected override void OnCreate()
    {
        for (int i = 0; i < _totalBoxCount; i++)
            _door.Instantiate(_goRBItems).GetComponent<UIShopRandomBoardItemClick>()!._target = Node;
    }

    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        _shopData = DataMgr.Inst.GetShopData(_randomBoardItemID)!;
        if (!refreshRandomBoardInfo()) return false;
        _stringGuideMsg = Words.Of(GuideText);
        _remainTime = _res_Shop_GetPersonGachaInfo.mRemainTimeFreeTicket;
        _lblProductName.Text = Words.Of(_shopData.StringIndex);
        ShowBoard();
        playersZoom = _minZoomFactor;
        Zoom(playersZoom);
        return true;
    }

    /// <summary>Nobody else opens doors, and a chosen one stays chosen.</summary>
    protected override bool Refresh()
    {
        if (!refreshRandomBoardInfo()) return false;
        refreshRemainBuyCount();
        return true;
    }

    bool refreshRandomBoardInfo()
    {
        var reply = NetModule.Shop_GetPersonGachaInfo(_shopData.Index);
        if (!NetModule.CheckResult(reply)) return false;
        _res_Shop_GetPersonGachaInfo = reply!;
        _lblPrice.Text = _lblConfirmPrice.Text = $"x{Words.Amount(reply!.mRealPrice)}";
        // nothing while all doors are open
        _lblResetPrice.Text = $"x{Words.Amount(reply.mRefreshNeedRuby)}";
        return true;
    }

    /// <summary>The best wish may be rubies too, only more of them.</summary>
    bool IsBest(PersonGachaInfo prize) => _res_Shop_GetPersonGachaInfo is var board
        && prize.mItemType == board.mFirstItemType && prize.mItemID == board.mFirstItemID
        && prize.mItemCount == board.mFirstItemCount;

    /// <summary>The board as the server has it, with nobody choosing.</summary>
    void ShowBoard()
    {
        refreshRandomBoardItemUI();
        refreshBestOneProduct();
        refreshPeekedItems();
        refreshRemainBoxCount();
        refreshRemainBuyCount();
        Rest();
    }

    void refreshRandomBoardItemUI()
    {
        _listRBItems = _goRBItems.GetComponentsInChildren<UIShopRandomBoardItemClick>(includeInactive: true);
        for (short i = 0; i < _listRBItems.Count; i++) _listRBItems[i].SetSlotIndex(i);
    }

    void refreshBestOneProduct()
    {
        var board = _res_Shop_GetPersonGachaInfo;
        _bestItem.InitData(board.mFirstItemType, board.mFirstItemID, board.mFirstItemCount);
        _lblBestName.Text = _bestItem.GetItemName() + Purchase.NoteOn(board.mFirstItemID);
    }

    void refreshPeekedItems() { foreach (var prize in _res_Shop_GetPersonGachaInfo.mPeekItemList) Turn(prize); }

    UIShopRandomBoardItemClick Turn(PersonGachaInfo prize)
    {
        var door = _listRBItems[prize.mSlotID];
        door.Init(prize.mSlotID, prize.mItemType, prize.mItemID, prize.mItemCount, IsBest(prize));
        return door;
    }

    void refreshRemainBoxCount()
    {
        _lblRemainBox.Text = $"{DoorsLeft}/{_totalBoxCount}";
        _lblProbability.Text = IsBestGone ? Words.Of(BestGoneText) : $"1/{DoorsLeft}";
    }

    void refreshRemainBuyCount()
    {
        _lblRemainBuy.Text = Words.Format(LeftTodayText, WishesLeft);
        foreach (var button in (ReadOnlySpan<Button>)[_btnBuyOne, _btnBuyOneFree, _btnReset])
            button.Interactive = WishesLeft > 0;
    }

    /// <summary>Whoever has used all wishes of the day reads so. The day may have changed since.</summary>
    bool CanWish()
    {
        if (WishesLeft == 0)
        {
            if (!refreshRandomBoardInfo()) return false;
            refreshRemainBuyCount();
        }
        if (WishesLeft > 0) return true;
        SayAllUsed();
        return false;
    }

    void SayAllUsed() => GameUIMgr.Inst.Refuse(Words.Format(LimitText, _lblProductName.Text));

    void refreshRemainTime()
    {
        ShowTime();
        _btnBuyOne.Show(!IsFree);
        _btnBuyOneFree.Show(IsFree);
        _btnCancel.Show(false);
    }

    void ShowTime()
    {
        _lblGuide.Text = Text.Format(_stringGuideMsg, IsFree ? 0 : GameUIMgr.Inst.GetStringRemainTime(_remainTime));
        _lblGuide.Show(!IsFree);
    }

    protected override void OnUpdate()
    {
        CountDown();
        updateZoom();
        _scrollView.RestrictWithinBounds(instant: true);
    }

    void CountDown()
    {
        if (IsFree) return;
        int shown = (int)_remainTime;
        _remainTime = MathF.Max(0, _remainTime - Clock.RealDelta);
        if ((int)_remainTime == shown && !IsFree) return;
        ShowConfirmPrice();
        if (_buyMode == Idle) refreshRemainTime(); else ShowTime();
    }

    void OnClick_ProductList() =>
        LobbyMgr.Inst.OpenUIPopup(nameof(UIShopRandomBoardProductListInfo), [_res_Shop_GetPersonGachaInfo]);

    public override void OnClick_Exit()
    {
        base.OnClick_Exit();
        GameUIMgr.Inst.CheckAutoEquipPopup();
    }
}
