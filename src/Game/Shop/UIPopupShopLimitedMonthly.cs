using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The package that there is only this month.</summary>
public sealed class UIPopupShopLimitedMonthly : ShopOffer
{
    const int October = 10;

    /// <summary>The products of the months follow this one.</summary>
    int _shopIDMonthly;
    int _shopID;
    DateTime monthEnds;
    int secondsLeft;
    /// <summary>How long it is still sold, and what it is.</summary>
    Label _lblNoticeMsg1 = null!, _lblNoticeMsg2 = null!;
    /// <summary>What is in it.</summary>
    Label[] _lblNames = [];
    Sprite _sprMonth = null!;

    public override bool Init(object[] paramList)
    {
        base.Init(paramList);
        var now = Clock.Now;
        int month = now.Month;
        // October already has November's
        _shopID = _shopIDMonthly + (month == October ? month + 1 : month);
        if (!IsOffered(_shopID) || !PassGate(nameof(UIPopupShopLimitedMonthly), Day) || !ShowProduct(_shopID)
            || _shopPackageData is null) return false;
        // the shop shows a shard, the offer the whole face
        _sprMonth.Art = _shopData!.ResourceName.Replace("maskpiece", "moon");
        monthEnds = new DateTime(now.Year, month, 1).AddMonths(1);
        _lblNoticeMsg2.Text = Notice(_shopData);
        for (int i = 0; i < _lblNames.Length; i++)
        {
            var part = _shopPackageData.StructPRODUCTGROUP[i];
            string amount = Words.Amount(part.Amount);
            _lblNames[i].Show(part.ProductType != PRODUCTTYPE.NONE);
            _lblNames[i].Text = part.ProductType switch
            {
                PRODUCTTYPE.ACTIONPOINT => Words.Format(FeathersText, amount),
                PRODUCTTYPE.GOLD => Words.Format(GoldText, amount),
                PRODUCTTYPE.RUBY => Words.Format(RubiesText, amount),
                _ => $"{Words.Of(part.Index)} x{amount}"
            };
        }
        return true;
    }

    protected override void OnUpdate()
    {
        int left = Math.Max(0, (int)(monthEnds - Clock.Now).TotalSeconds);
        if (left == secondsLeft) return;
        secondsLeft = left;
        _lblNoticeMsg1.Text = GameUIMgr.Inst.GetStringRemainTime(left);
    }
}
