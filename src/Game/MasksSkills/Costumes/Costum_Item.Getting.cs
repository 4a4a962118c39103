/*
 * Buys a costume and puts it on. Both paths ask the server first and change the player's data only
 * after a good reply, then let the popup reload its lists through onRefreshUI. Buying passes
 * through a message box, while equipping ends when the effect has played.
 */
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

// A costume is bought for up to two kinds of money at once, and put on.
public sealed partial class Costum_Item
{
    public void OnClick_Buy()
    {
        // Masks are not sold here, and a card without a costume does nothing.
        if (_costumeClient is not { data: { Type: not COSTUMETYPE.MASK } row }) return;
        string name = Words.Of(row.StringIndex);
        var (first, second) = (row.StructPRICEGROUP[0], row.StructPRICEGROUP[1]);
        if (second.Currency == CURRENCY.NONE)
            GameUIMgr.Inst.ShowMsgBoxBuyItem(first.Currency, name, first.PriceValue, answer);
        else GameUIMgr.Inst.ShowMsgBoxBuyItemDouble(name, first.Currency, first.PriceValue,
            second.Currency, second.PriceValue, answer);

        void answer(MSGBOX_RESULT result) { if (result == MSGBOX_RESULT.YES) Buy(row); }
    }

    void Buy(CostumeData row)
    {
        // Despite its name, the check must give true for each price for the purchase to go on.
        if (!row.StructPRICEGROUP.All(price => GlobalFunction.CheckGoodsInSufficient(price.Currency, price.PriceValue)))
            return;
        var reply = NetModule.General_Costume_Buy(row.Index,
            [.. row.StructPRICEGROUP.Select(price => new Costume_Buy_MoneyInfo
            {
                mMoneyType = (int)price.Currency, mUseMoney = price.PriceValue
            })]);
        if (!NetModule.CheckResult(reply)) return;
        AudioMgr.Inst.PlayOnScreen("coin");
        // The server sends what is left, and that is taken over instead of subtracting the price
        // here.
        foreach (var left in reply!.mListMoney)
            switch ((CURRENCY)left.mMoneyType)
            {
                case CURRENCY.TOPAZ: Player.Topaz = left.mRemainMoney; break;
                case CURRENCY.GOLD: Player.Gold = left.mRemainMoney; break;
                case CURRENCY.RUBY: Player.Ruby = left.mRemainMoney; break;
            }
        _popupcostume.onRefreshUI(row.Type);
    }

    public void OnClick_Equip()
    {
        if (_isEquip || _costumeClient is not { info: { } owned, data: var row }
            || Player.UsingPresetInfo is not { } preset)
            return;
        var reply = NetModule.General_Costume_Use(owned.mCostumeID, 1);
        if (!NetModule.CheckResult(reply)) return;
        // Blocks a second click until the effect ends or the screen is disabled, and lets
        // RefreshCostumeItem keep the effect running.
        _isEquip = true;
        (preset.mCostumeID, preset.mCostumeVisable) = (reply!.mUseCostumeID, reply.mCostumeVisable);
        // The preset and the active character both hold the costume, so both get the values of the
        // reply.
        if (Player.ActiveCharacterSlot is { Info: var info })
            (info.mCostumeID, info.mCostumeVisable) = (reply.mUseCostumeID, reply.mCostumeVisable);
        ItemMgr.ApplyEquippedItemsToCharProp();
        owned.mUse = 1;
        _costumMannequin.PlayAnimBySelect();
        _effect.Play(() =>
        {
            _isEquip = false;
            // The worn costume is sorted to the front, so the first page shows it.
            _popupcostume.SetSelectPage(0);
            _popupcostume.onRefreshUI(row.Type);
        });
    }

    /// <summary>The effect ends with the screen.</summary>
    protected override void OnDisable() => _isEquip = false;
}
