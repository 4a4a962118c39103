using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Rules;

namespace Brightmere.Game;

/// <summary>Two pieces of one kind and star become a new one, usually with a star more.</summary>
public sealed class UIPopupEquipItemCompose : UIPopupInventoryModifyItemBase
{
    const string Clip = "eauip_compose";
    const int NothingChosen = 108125, AskBoth = 108139, TwoBecameOne = 108126;

    UIGameBeforeComposeIconInfo _beforeComposeIconInfo = null!;
    int _costValue;
    EquipItem_Client _resultItemClient = null!;

    static int LowestLevel => (int)DataMgr.Inst.GetFormulaValue(FORMULA.ENABLECOMPOSE_ENHANCELVMIN);

    static int getComposeCost(int starGrade) => GearGrowth.ComposeCost(starGrade, DataMgr.Inst);

    /// <summary>Takes the first piece.</summary>
    public override bool Init(object[] paramList)
    {
        Begin((EquipItem_Client)paramList[0]);
        refreshUI();
        return true;
    }

    void refreshUI()
    {
        var item = _equipItemClient;
        _equipItemIconInfo!.InitByIID(item.ItemIdx, false, false);
        ShowChosen();
        _beforeComposeIconInfo.Show(true);
        _beforeComposeIconInfo.Init(Math.Min(item.StarLevel + 1, item.MaxStarGrade), item.ItemData.MinorParts);
        _resultItemIconInfo.Show(false);
        SetCost(ITEMTYPE.GOLD, _costValue = getComposeCost(item.StarLevel));
        ShowPieces(item, LowestLevel, 0);
    }

    protected override void onDelegateMaterialItemClick(long itemIdx, int itemID)
    {
        if (_isProgressing) return;
        ChoosePiece(itemIdx);
        refreshUI();
    }

    public void OnClick_Compose()
    {
        if (_isProgressing) return;
        if (_materialItemIdx == 0) { GameUIMgr.Inst.Refuse(NothingChosen); return; }
        if (_equipItemClient.EnhanceLevel < LowestLevel) return;
        // both pieces go: what is locked is refused before the question
        if (_equipItemClient.IsLock) { GameUIMgr.Inst.Refuse(ERR_ID.ERR_EQUIP_COMPOSE_LOCK_ITEM); return; }
        if (GameMgr.Inst.UserInfo.Gold < _costValue) { GameUIMgr.Inst.ShowMsgBoxGoldInSufficient(); return; }
        AskFirst(Losses.Ask(Outcome(), [(_equipItemClient, 1), (Bag.GetEquipItemByItemIdx(_materialItemIdx)!, 1)]),
            onConfirmCompose);
    }

    /// <summary>The question, with the least that the new piece has.</summary>
    string Outcome()
    {
        var least = GearGrowth.ComposedFrom(_equipItemClient, DataMgr.Inst).MinBy(row => row.MainAbility_Value_Min)!;
        return Words.Format(AskBoth, least.StarGrade, Words.Of((int)least.MainAbility_Type),
            GlobalFunction.ChangeAbilityToString(least.MainAbility_Type, least.MainAbility_Value_Min));
    }

    void onConfirmCompose()
    {
        var reply = NetModule.Equip_Compose(_equipItemClient.ItemIdx, _materialItemIdx, _costValue);
        if (!IsGranted(reply)) return;
        GameMgr.Inst.UserInfo.Gold = reply!.mRemainGamemoney;
        var made = reply.mEquipInfo;
        _resultItemClient = new() { ItemInfo = made, ItemData = DataMgr.Inst.GetEquipItemData(made.mID)! };
        Bag.AddItem_Equip(_resultItemClient);
        UIBadgeMgr.Inst.AddNewItemIdx(made.mIdx);
        bool worn = _equipItemClient.IsEquipped;
        if (worn) Bag.EquipEquipment(made.mIdx);
        Bag.ConsumeMaterial(reply.mDeleteItemIdx1, 0, true);
        Bag.ConsumeMaterial(reply.mDeleteItemIdx2, 0, true);
        if (worn) ItemMgr.ApplyEquippedItemsToCharProp();
        _resultItemIconInfo.Show(true);
        _resultItemIconInfo!.InitByIID(made.mIdx, false, false);
        ShowGrowth(Clip, null, onResultComposeEffect);
    }

    void onResultComposeEffect()
    {
        OnClick_Exit();
        Present(_resultItemClient, TwoBecameOne);
    }
}
