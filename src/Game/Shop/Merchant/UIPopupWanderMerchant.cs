using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// The cart of the wandering merchant, who leaves after a while. An advertisement makes him unload once more.
/// </summary>
public sealed class UIPopupWanderMerchant : BasePopup
{
    const int AskRefreshText = 112308, Watched = 2;

    UIDraggableRecyclePanel _dragPanelItems = null!;
    Label RemainTime = null!, NoRefreshLable = null!;
    Button RefreshBtn = null!;
    Node RefreshContent = null!;

    float _remainTime;
    byte _refreshCount;
    List<ShopItem> _listShopItem = [];
    /// <summary>One price for each time that the goods can be renewed. An advertisement pays it.</summary>
    int[] _consumeRubyCount = [];
    bool _isBuyingProcess;

    public override bool Init(object[] paramList)
    {
        _isFakePage = _isBuyingProcess = false;
        var cart = NetModule.WanderShop_ViewStatusInfo();
        if (!NetModule.CheckResult(cart)) return false;
        _consumeRubyCount = [(int)DataMgr.Inst.GetFormulaValue(FORMULA.MERCHANT_REFRESHRUBY_1ST)];
        refreshRefreshCount(cart!.mRefreshCount);
        Unload(cart.mListShopItem, cart.mRemainTime);
        return true;
    }

    void Unload(List<ShopItem> offers, int seconds)
    {
        (_listShopItem, _remainTime) = (offers, seconds);
        _dragPanelItems.Init(offers.Count, delegate_Items, null);
        ShowTime();
    }

    void delegate_Items(UIListItem cell, int index)
    {
        if (cell.Target!.GetComponent<UIScrollWanderMerchantItem>() is not { } offer) return;
        cell.Target.SetActive((uint)index < _listShopItem.Count && offer.Init(Node, _listShopItem[index]));
    }

    void refreshUI() => _dragPanelItems.Refresh();

    void refreshRefreshCount(byte count)
    {
        _refreshCount = count;
        bool left = count < _consumeRubyCount.Length;
        NoRefreshLable.Show(!left);
        RefreshContent.SetActive(left);
        RefreshBtn.Interactive = left;
    }

    void ShowTime() => RemainTime.Text = GameUIMgr.Inst.GetStringRemainTime(_remainTime);

    protected override void OnUpdate()
    {
        if (_remainTime <= 0) return;
        int shown = (int)_remainTime;
        _remainTime = MathF.Max(0, _remainTime - Clock.RealDelta);
        if ((int)_remainTime != shown) ShowTime();
    }

    void OnClick_Refresh()
    {
        if (!_isBuyingProcess) GameUIMgr.Inst.ShowMsgBoxAds(AskRefreshText, onConfirmRefresh);
    }

    void onConfirmRefresh(MSGBOX_RESULT answer)
    {
        if (answer == MSGBOX_RESULT.YES && !VideoAds.Inst.ShowRewardedAd(showResultRewardedAd))
            Log.Warning("##[Warning] No rewarded ad can be shown.");
    }

    void showResultRewardedAd(short result)
    {
        Log.Info($"WanderMerchange - showResultRewardedAd : {result}");
        if (result != Watched || _isBuyingProcess) return;
        _isBuyingProcess = true;
        try
        {
            var cart = NetModule.WanderShop_RefreshItemList();
            if (!NetModule.CheckResult(cart)) return;
            GameMgr.Inst.UserInfo.Ruby = cart!.mRemainRuby;
            Unload(cart.mListShopItem, cart.mRemainTime);
            refreshRefreshCount((byte)(_refreshCount + 1));
        }
        finally { _isBuyingProcess = false; }
    }

    void OnClick_Close() => OnClick_Exit();

    public override void OnClick_Exit()
    {
        base.OnClick_Exit();
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityTopMenu), "onRefreshUI");
        GameUIMgr.Inst.CheckAutoEquipPopup();
    }
}
