using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A duplicate passes its strength on: the piece can be enhanced further than others.</summary>
public sealed class UIPopupEquipItemReinforce : UIPopupInventoryModifyItemBase
{
    const string Clip = "eauip_expansion";
    const int NothingChosen = 108118;

    Label _lblCurLevel = null!, _lblNextLevel = null!;
    int _cost;

    /// <summary>Takes the piece.</summary>
    public override bool Init(object[] paramList)
    {
        Begin((EquipItem_Client)paramList[0]);
        refreshUI();
        return true;
    }

    void refreshUI()
    {
        var (item, ui) = (_equipItemClient, GameUIMgr.Inst);
        _equipItemIconInfo!.InitByIID(item.ItemIdx, false, false);
        ShowChosen();
        _lblCurLevel.Text = ui.GetTextReinforceLevel(item.EnhanceMaxLevel);
        _lblNextLevel.Text = ui.GetTextReinforceLevel(item.EnhanceMaxLevel + Formula(FORMULA.EXTENSION_LV));
        SetCost(ITEMTYPE.GOLD, _cost = _materialItemIdx == 0 ? 0 : Formula(FORMULA.EXTENSIONCOST_GOLD));
        ShowPieces(item, 1, item.ItemID);
    }

    protected override void onDelegateMaterialItemClick(long itemIdx, int itemID)
    {
        if (_isProgressing) return;
        ChoosePiece(itemIdx);
        refreshUI();
    }

    public void OnClick_Reinforce()
    {
        if (_isProgressing) return;
        if (Bag.GetEquipItemByItemIdx(_materialItemIdx) is not { } twin) GameUIMgr.Inst.Refuse(NothingChosen);
        else AskToUse([twin], onConfirmReinforce);
    }

    void onConfirmReinforce()
    {
        var (item, player) = (_equipItemClient, GameMgr.Inst.UserInfo);
        bool ready = item.StarLevel == GlobalConst.MaxStarGrade && item.EnhanceLevel == item.EnhanceMaxLevel;
        bool rich = player.Gold >= _cost;
        SetBusy(ready && rich);
        if (ready && !rich) GameUIMgr.Inst.ShowMsgBoxGoldInSufficient();
        if (!_isProgressing) return;
        var reply = NetModule.Equip_TransReinforce(item.ItemIdx, _materialItemIdx, _cost);
        if (!IsGranted(reply)) return;
        (item.ItemIdx, item.ItemInfo.mAddReinforce) = (reply!.mTransItemIdx, reply.mTransReinforceLv);
        player.Gold = reply.mRemainGamemoney;
        Bag.ConsumeMaterial(reply.mDelItemIdx, 0, true);
        ShowGrowth(Clip, null, onResultReinforceEffect);
    }

    void onResultReinforceEffect()
    {
        OnClick_Exit();
        LobbyMgr.Inst.OpenUIPopup(nameof(UIPopupEquipItemSimpleInfo), [_equipItemClient]);
    }
}
