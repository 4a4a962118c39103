/*
 * Shows the merchant's goods with a countdown, and an empty place once his time is up. Init and
 * Renew both pass the server's goods and seconds to Unload, which restarts list and clock;
 * OnUpdate then counts down locally. The rows hold the same offer objects as the list here, so a
 * sale made in a row is seen by this popup too. After a sale the row sends refreshUI to have the
 * list redrawn.
 */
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
    const int AskMerchant = 112308, GoesAway = 112309;

    UIDraggableRecyclePanel _dragPanelItems = null!;
    Label RemainTime = null!, NoRefreshLable = null!;
    Button RefreshBtn = null!;
    /// <summary>His picture; all on the cart; and what is said in their place when he has left.</summary>
    Node RefreshContent = null!, _goPockets = null!, _goCart = null!, _goGone = null!;

    float _remainTime;
    byte _refreshCount;
    List<ShopItem> _listShopItem = [];
    /// <summary>One price for each time that the goods can be renewed. An advertisement pays it.</summary>
    int[] _consumeRubyCount = [];

    bool IsHere => _remainTime > 0;

    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        var cart = NetModule.WanderShop_ViewStatusInfo();
        if (!NetModule.CheckResult(cart)) return false;
        // Must be set before refreshRefreshCount, which compares the count with its length. With
        // one entry, a count of 0 allows a renewal and a count of 1 doesn't.
        _consumeRubyCount = [(int)DataMgr.Inst.GetFormulaValue(FORMULA.MERCHANT_REFRESHRUBY_1ST)];
        refreshRefreshCount(cart!.mRefreshCount);
        Unload(cart.mListShopItem, cart.mRemainTime);
        return true;
    }

    void Unload(List<ShopItem> offers, int seconds)
    {
        (_listShopItem, _remainTime) = (offers, seconds);
        _dragPanelItems.Init(offers.Count, delegate_Items, null);
        // Both are drawn here because OnUpdate returns at once when no time is left: a cart that
        // arrives with 0 seconds would otherwise never show that he is gone.
        ShowTime();
        ShowCart();
    }

    void delegate_Items(UIListItem cell, int index)
    {
        if (cell.Target!.GetComponent<UIScrollWanderMerchantItem>() is not { } offer) return;
        cell.Target.SetActive((uint)index < _listShopItem.Count && offer.Init(Node, _listShopItem[index]));
    }

    /// <summary>
    /// UIScrollWanderMerchantItem calls this by its name as text, so renaming it here alone would
    /// break that call.
    /// </summary>
    void refreshUI() => _dragPanelItems.Refresh();

    void refreshRefreshCount(byte count)
    {
        _refreshCount = count;
        bool left = count < _consumeRubyCount.Length;
        NoRefreshLable.Show(!left);
        RefreshContent.SetActive(left);
        RefreshBtn.Interactive = left;
    }

    void ShowCart()
    {
        _goPockets.SetActive(IsHere);
        _goCart.SetActive(IsHere);
        _goGone.SetActive(!IsHere);
    }

    void ShowTime() => RemainTime.Text = GameUIMgr.Inst.GetStringRemainTime(_remainTime);

    protected override void OnUpdate()
    {
        if (!IsHere) return;
        int shown = (int)_remainTime;
        _remainTime = MathF.Max(0, _remainTime - Clock.RealDelta);
        // The text is rewritten only when the whole second changes: from 61.01 to 60.99 it is,
        // from 60.99 to 60.97 it isn't.
        if ((int)_remainTime != shown) ShowTime();
        if (!IsHere) ShowCart();
    }

    /// <summary>While the question stood there, he may have left.</summary>
    void OnClick_Refresh()
    {
        // The warning that goods will be lost is added only while something on the cart is unsold;
        // bought offers have a count of 0.
        string lost = _listShopItem.Exists(offer => offer.mItemCount > 0) ? "\n" + Words.Of(GoesAway) : "";
        GameUIMgr.Inst.ShowMsgBoxAds(Words.Of(AskMerchant) + lost,
            GameUIMgr.OnYes(() => { if (IsHere) VideoAds.Inst.Watch(Renew); }));
    }

    /// <summary>
    /// Runs once the advertisement is done. If the server refuses, goods, clock and count stay as
    /// they were; otherwise the count is raised here, which locks the button when no renewal is
    /// left.
    /// </summary>
    void Renew()
    {
        var cart = NetModule.WanderShop_RefreshItemList();
        if (!NetModule.CheckResult(cart)) return;
        GameMgr.Inst.UserInfo.Ruby = cart!.mRemainRuby;
        Unload(cart.mListShopItem, cart.mRemainTime);
        refreshRefreshCount((byte)(_refreshCount + 1));
    }

    void OnClick_Close() => OnClick_Exit();

    public override void OnClick_Exit()
    {
        // Closes first, and only then has the city menu redrawn and looks for better equipment to
        // put on.
        base.OnClick_Exit();
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityTopMenu), "onRefreshUI");
        GameUIMgr.Inst.CheckAutoEquipPopup();
    }
}
