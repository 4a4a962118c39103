using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Sells everything of some star grades at once.</summary>
public sealed class UIPopupItemAutoSell : UIBaseItemAutoSelect
{
    const int NothingFits = 108103, SomeAreEnhanced = 108106, Outcome = 5177, NothingYet = 5178;

    /// <summary>Opened from the masks, which then draw themselves anew in place of the bag.</summary>
    public bool IsMask;
    List<SellItem> _sellItemlist = [];
    bool _isEnhancedEquipment;

    /// <summary>How much would go, and for how much.</summary>
    Label? outcome;

    protected override void ShowChoice()
    {
        CollectItems();
        long gold = _sellItemlist.Sum(line => (long)line.mCount * Held(line.mItemIdx)!.SellingPrice);
        int count = _sellItemlist.Sum(line => line.mCount);
        outcome.Write(count == 0 ? Words.Of(NothingYet)
            : Words.Format(Outcome, Words.Amount(count), Words.Amount(gold)));
    }

    static BaseItem_Client? Held(long itemIdx) =>
        GameMgr.Inst.UserInfo.GetItemMgr().GetBaseItemClientByItemIdx(itemIdx);

    void CollectItems()
    {
        (_sellItemlist, _isEnhancedEquipment) = ([], false);
        foreach (long itemIdx in GetSelectedItemIdxList(0))
        {
            // one thing that nobody buys would let the server refuse them all
            if (Held(itemIdx) is not { IsSell: true, SellingPrice: > 0 } item) continue;
            _sellItemlist.Add(new() { mItemIdx = itemIdx, mCount = item.ItemCnt });
            _isEnhancedEquipment |= item is EquipItem_Client piece
                && (piece.EnhanceLevel > 1 || DataMgr.Inst.GetReforgeData(piece.ItemInfo.mReforgeID) is { Level: > 0 });
        }
    }

    public void OnClick_Sell()
    {
        CollectItems();
        if (_sellItemlist.Count == 0)
        {
            GameUIMgr.Inst.Refuse(NothingFits);
            OnClick_Exit();
            return;
        }
        ItemSale.Begin(AskAboutEnhanced);
    }

    void AskAboutEnhanced()
    {
        if (_isEnhancedEquipment) GameUIMgr.Inst.Ask(SomeAreEnhanced, onRequestSell); else onRequestSell();
    }

    void onRequestSell()
    {
        if (ItemSale.Request(_sellItemlist) is { } gold) ItemSale.Finish(this, IsMask, gold);
    }
}
