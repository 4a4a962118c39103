using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The shop with each of its tabs, and its offers.</summary>
sealed class ShopPopups : PopupShows
{
    protected override void Register()
    {
        foreach (var (name, category) in new[]
        {
            ("hot", SHOPCATEGORY.HOTEVENT), ("equipment", SHOPCATEGORY.EQUIPMENT), ("rubies", SHOPCATEGORY.RUBY), ("gold", SHOPCATEGORY.GOLD),
            ("feathers", SHOPCATEGORY.FUNCTIONAL), ("topaz", SHOPCATEGORY.TOPAZSHOP)
        })
            Add("shop-" + name, () => Open(nameof(UIPopupShop), category));
    }
}
