using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Sells a number of a stack.</summary>
public sealed class UIPopupItemSell : BasePopup
{
    UIGameItemIconInfo _itemIconInfo = null!;
    TextInput _inputCount = null!;
    List<SellItem> _sellItemlist = [];
    BaseItem_Client _baseItemClient = null!;
    short _curCount;
    /// <summary>The gold that the chosen number brings.</summary>
    Label? price;

    /// <summary>Takes the stack.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        _baseItemClient = (BaseItem_Client)paramList[0];
        showItem();
        return true;
    }

    protected override bool Refresh()
    {
        var bag = GameMgr.Inst.UserInfo.GetItemMgr();
        if (bag.GetBaseItemClientByItemIdx(_baseItemClient.ItemIdx) is null) return false;
        Write(Math.Min(_curCount, _baseItemClient.ItemCnt));
        return true;
    }

    void showItem()
    {
        _itemIconInfo.InitByIID(_baseItemClient.ItemIdx, false, true);
        Write(1);
    }

    void Write(int count)
    {
        _inputCount.Value = Words.Amount(count);
        Choose(count);
    }

    void Choose(int count)
    {
        _curCount = (short)count;
        price.Write(Words.Amount(count * _baseItemClient.SellingPrice));
    }

    public void OnClick_AddCount() => Write(Math.Min(_curCount + 1, _baseItemClient.ItemCnt));
    public void OnClick_SubCount() => Write(_curCount > 1 ? _curCount - 1 : _baseItemClient.ItemCnt);

    /// <summary>More than the stack holds means all of it.</summary>
    int Typed => Math.Min(Words.Number(_inputCount.Value) ?? 0, short.MaxValue);

    public void OnChangeInputCount()
    {
        if (_inputCount.Value == "") return;
        if (Typed > _baseItemClient.ItemCnt) Write(_baseItemClient.ItemCnt); else Choose(Typed);
    }

    public void OnClick_Sell()
    {
        // an empty field or a zero would be refused
        if (_inputCount.Value == "" || Typed < 1) { Write(1); return; }
        _sellItemlist = [new() { mItemIdx = _baseItemClient.ItemIdx, mCount = (short)Typed }];
        ItemSale.Begin(AskAboutAll);
    }

    /// <summary>"−" leads from one to the whole stack, so that asks first.</summary>
    void AskAboutAll()
    {
        int count = _sellItemlist[0].mCount;
        if (count == 1 || count < _baseItemClient.ItemCnt) onRequestSell();
        else
            GameUIMgr.Inst.ShowMessageBox(Losses.AskToSell([(_baseItemClient, count)]), MODAL_TYPE.YESNO,
                GameUIMgr.OnYes(onRequestSell), false);
    }

    void onRequestSell()
    {
        if (ItemSale.Request(_sellItemlist) is not { } gold) return;
        bool masks = _baseItemClient.ItemType == ITEMTYPE.MASKPIECE;
        if (!masks) LobbyMgr.Inst.SendMessageToPopup(nameof(UIPopupInventory), "CloseChildPopupAll");
        ItemSale.Finish(this, masks, gold);
    }
}
