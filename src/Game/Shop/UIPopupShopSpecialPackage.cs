using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Gold or feathers at a better price, for somebody who has just run out of them.</summary>
public sealed class UIPopupShopSpecialPackage : ShopOffer
{
    int _shopIDGold, _shopIDActionPoint;
    Label _lblNoticeMsg2 = null!, _lblCount1 = null!, _lblCount2 = null!;
    Node _goAP = null!, _goGold = null!;

    /// <summary>Takes 1 for gold, 0 for feathers.</summary>
    public override bool Init(object[] paramList)
    {
        base.Init(paramList);
        int kind = (int)paramList[0];
        bool gold = kind != 0;
        int product = gold ? _shopIDGold : _shopIDActionPoint;
        if (!IsOffered(product) || !PassGate($"{nameof(UIPopupShopSpecialPackage)}-{kind}", TimeSpan.FromHours(1))
            || !ShowProduct(product)
            || _shopPackageData is not { StructPRODUCTGROUP: [var main, var extra, ..] }) return false;
        _lblNoticeMsg2.Text = Notice(_shopData!);
        _goAP.SetActive(!gold);
        _goGold.SetActive(gold);
        int format = gold ? GoldText : FeathersText;
        _lblCount1.Text = Words.Format(format, Words.Amount(main.Amount));
        _lblCount2.Text = Words.Format(format, Words.Amount(extra.Amount));
        return true;
    }
}
