using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The shop: one tab a category, with all that the server sells of it.</summary>
public sealed class UIPopupShop : BasePopup
{
    /// <summary>In the order of the tabs.</summary>
    static readonly SHOPCATEGORY[] tabs =
    [
        SHOPCATEGORY.HOTEVENT, SHOPCATEGORY.EQUIPMENT, SHOPCATEGORY.RUBY, SHOPCATEGORY.GOLD, SHOPCATEGORY.FUNCTIONAL,
        SHOPCATEGORY.TOPAZSHOP
    ];

    Toggle[] _toggleButtons = [];
    /// <summary>Many products, and so few that each can fill the height.</summary>
    UIDraggableRecyclePanel _dragPanelProductList = null!, _fewProducts = null!;
    Label _lblEmptyProductMsg = null!;
    Button _btnLink = null!;

    /// <summary>What was looked up since the server was asked last.</summary>
    readonly Dictionary<SHOPCATEGORY, List<ShopItem_Client>> _dicCommonShopItems = [];
    SHOPCATEGORY _curShopCategory;
    Res_Shop_GetPackageItemInfo? _res_Shop_GetPackageItemInfo;
    Res_Shop_GetGachaItemInfo? _res_Shop_GetGachaItemInfo;

    List<ShopItem_Client> Shown => _dicCommonShopItems.GetValueOrDefault(_curShopCategory) ?? [];

    UIDraggableRecyclePanel Products => _fewProducts.Node.ActiveSelf ? _fewProducts : _dragPanelProductList;

    public override CURRENCY MenuCurrency =>
        _curShopCategory is SHOPCATEGORY.TOPAZSHOP or SHOPCATEGORY.RUBY ? CURRENCY.TOPAZ : CURRENCY.FRIENDSHIPPOINT;

    /// <summary>Takes the category to show; without one, the first.</summary>
    public override bool Init(object[] paramList)
    {
        _lblEmptyProductMsg.Show(false);
        _btnLink.Show(ShopLink.Exists);
        if (!RequestOffers()) return false;
        showShopCategory(paramList is [SHOPCATEGORY category, ..] ? category : SHOPCATEGORY.HOTEVENT);
        // the offer lies over the shop, which isn't open yet
        if (_curShopCategory == SHOPCATEGORY.RUBY) CallLater(nameof(OfferCalendar), 0);
        return true;
    }

    bool RequestOffers()
    {
        var packages = NetModule.Shop_GetPackageItemInfo();
        if (!NetModule.CheckResult(packages)) return false;
        var boxes = NetModule.Shop_GetGachaItemInfo();
        if (!NetModule.CheckResult(boxes)) return false;
        (_res_Shop_GetPackageItemInfo, _res_Shop_GetGachaItemInfo) = (packages, boxes);
        _dicCommonShopItems.Clear();
        return true;
    }

    void showShopCategory(SHOPCATEGORY category)
    {
        _curShopCategory = category;
        if (!tabs.Contains(category)) return;
        SwitchTabs();
        refreshCommonShopItems(category);
    }

    void SwitchTabs()
    {
        for (int i = 0; i < _toggleButtons.Length; i++) _toggleButtons[i].Value = tabs[i] == _curShopCategory;
    }

    protected override void OnEnable() => SwitchTabs();

    void refreshCommonShopItems(SHOPCATEGORY category)
    {
        _curShopCategory = category;
        if (!_dicCommonShopItems.ContainsKey(category)) _dicCommonShopItems[category] = checkShopItems(category);
        bool few = Shown.Count <= _fewProducts.LineCount;
        _fewProducts.Show(few);
        _dragPanelProductList.Show(!few);
        Products.Init(Shown.Count, delegateDetailShopItem, null);
        _lblEmptyProductMsg.Show(Shown.Count == 0);
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityTopMenu), "showEtcCurrency", MenuCurrency);
    }

    List<ShopItem_Client> checkShopItems(SHOPCATEGORY category) =>
        [.. DataMgr.Inst.GetShopDataBy(category, SELLINGTYPE.NONE)
            .Select(row => ShopItem_Client.Of(row, _res_Shop_GetPackageItemInfo!, _res_Shop_GetGachaItemInfo))
            .OfType<ShopItem_Client>()];

    void delegateDetailShopItem(UIListItem cell, int index)
    {
        cell.Target!.SetActive(false);
        if ((uint)index < Shown.Count && cell.Target.GetComponent<UIShopAwesomeItemInfo>() is { } product)
            cell.Target.SetActive(product.Init(Node, Shown[index]));
    }

    /// <summary>Prices and counts of all products on show may have changed.</summary>
    void refreshUI() => Products.Refresh();

    /// <summary>A package was bought: what is left of it, and of others, only the server knows.</summary>
    void onBuyPackageItem() => Refresh();

    protected override bool Refresh()
    {
        if (!RequestOffers()) return false;
        refreshCommonShopItems(_curShopCategory);
        return true;
    }

    void OnClick_HotEvent() => refreshCommonShopItems(SHOPCATEGORY.HOTEVENT);
    void OnClick_Equipment() => refreshCommonShopItems(SHOPCATEGORY.EQUIPMENT);
    void OnClick_Gold() => refreshCommonShopItems(SHOPCATEGORY.GOLD);
    void OnClick_Functional() => refreshCommonShopItems(SHOPCATEGORY.FUNCTIONAL);
    void OnClick_Topaz() => refreshCommonShopItems(SHOPCATEGORY.TOPAZSHOP);

    void OnClick_Ruby()
    {
        refreshCommonShopItems(SHOPCATEGORY.RUBY);
        OfferCalendar();
    }

    void OfferCalendar()
    {
        if (!IsClosed && !GameUIMgr.Inst.IsTutorialing()) LobbyMgr.Inst.OpenUIPopup(nameof(UIPopupShopMasker), []);
    }

    void OnClick_Board() => LobbyMgr.Inst.Enter(nameof(UIShopRandomBoard), []);
    void OnClick_Link() => ShopLink.Open();

    public override void OnClick_Exit()
    {
        base.OnClick_Exit();
        if (LobbyInfo.CurrLobbyPage == nameof(UIFieldMapMenu))
            LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "SetFreeGacha");
        else LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "RefreshFreeGacha");
        GameUIMgr.Inst.CheckAutoEquipPopup();
    }

    public override void OnClosePopup()
    {
        base.OnClosePopup();
        foreach (var toggle in _toggleButtons) toggle.Value = false;
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "onRefreshCharacter");
    }
}
