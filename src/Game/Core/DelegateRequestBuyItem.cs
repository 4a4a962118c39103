using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Buys a draw with the game's own money at this price; null when no answer came.</summary>
public delegate Res_Shop_BuyGachaItem? DelegateRequestBuyItem(int dcPrice);
