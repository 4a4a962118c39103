using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Meteor powder adds a star to a piece.</summary>
public sealed class UIPopupEquipItemUpgrade : UIPopupInventoryModifyItemBase
{
    const string Clip = "eauip_upgrade";
    const int AskStar = 108074, TooLittlePowder = 108090, StarMore = 108121, GoldText = 102347;

    UIMaterialInfo _materialInfo = null!;
    /// <summary>What the star changes.</summary>
    UIGameAbilityContainer gains = null!;
    Label levelBefore = null!, levelAfter = null!;
    int _cost, _meteorPowderCnt;
    /// <summary>An answer that the piece and the bag don't know yet.</summary>
    Res_Equip_UpgradeStar? _res_Item_UpgradeStarEquip;

    static int getUpgradeCost(int starGrade) => GearGrowth.StarCost(starGrade, DataMgr.Inst);

    /// <summary>Takes the piece.</summary>
    public override bool Init(object[] paramList)
    {
        Begin((EquipItem_Client)paramList[0]);
        return refreshUI();
    }

    bool refreshUI()
    {
        var item = _equipItemClient;
        if (DataMgr.Inst.GetEquipItemData(Ids.WithNextStar(item.ItemID)) is not { } next)
        {
            Log.Error("##[Error] EquipItem is null !!");
            return false;
        }
        _equipItemIconInfo!.InitByIID(item.ItemIdx, false, false);
        _resultItemIconInfo!.InitByDataID(next.Index, false, true);
        _meteorPowderCnt = ShowPowder(_materialInfo, item.ItemData.MeteorPowderIndex, item.ItemData.NeedMeteorPowder);
        SetCost(ITEMTYPE.GOLD, _cost = getUpgradeCost(next.StarGrade));
        ShowGains(item, next);
        return true;
    }

    /// <summary>Lets a copy of the piece have its star already.</summary>
    void ShowGains(EquipItem_Client item, EquipItemData next)
    {
        var info = item.ItemInfo;
        var grown = new EquipItem_Client
        {
            ItemData = item.ItemData,
            ItemInfo = new()
            {
                mID = info.mID, mExp = info.mExp, mReforgeID = info.mReforgeID,
                mMainAbilityValue = info.mMainAbilityValue,
                mSubAbilityValue = [.. info.mSubAbilityValue], mRandomAbilityID = [.. info.mRandomAbilityID],
                mRandomAbilityValue = [.. info.mRandomAbilityValue]
            }
        };
        GearGrowth.AddStar(grown, next, DataMgr.Inst);
        EquipmentView.ShowGrowth(item, grown, gains);
        _resultItemIconInfo!.SetEnhanceLevel(grown.EnhanceLevel, false);
        levelBefore.Text = EquipmentView.LevelText(item, item.EnhanceLevel);
        levelAfter.Text = EquipmentView.LevelText(grown, grown.EnhanceLevel);
    }

    public void OnClick_Upgrade()
    {
        var (item, row) = (_equipItemClient, _equipItemClient.ItemData);
        if (_isProgressing || item.EnhanceLevel < Formula(FORMULA.ENABLESTARUP_ENHANCELVMIN)) return;
        if (CanPay(_cost, row.MeteorPowderIndex, _meteorPowderCnt, row.NeedMeteorPowder, TooLittlePowder))
            AskFirst(Question(item), onConfirmUpgrade);
    }

    /// <summary>Names what the star takes, levels and all.</summary>
    string Question(EquipItem_Client item)
    {
        string gold = Words.Format(GoldText, Words.Amount(_cost)),
            powder = DataMgr.Inst.GetItemName(item.ItemData.MeteorPowderIndex);
        return $"{Words.Format(AskStar, item.StarLevel, item.Name)}\n{levelBefore.Text} → {levelAfter.Text}\n"
            + $"{gold}, {Purchase.Named(powder, item.ItemData.NeedMeteorPowder)}";
    }

    void onConfirmUpgrade()
    {
        short need = (short)_equipItemClient.ItemData.NeedMeteorPowder;
        var reply = NetModule.Equip_UpgradeStar(_equipItemClient.ItemIdx, _materialItemIdx, need, _cost);
        if (!IsGranted(reply)) return;
        _res_Item_UpgradeStarEquip = reply;
        GameMgr.Inst.UserInfo.Gold = reply!.mRemainGameMoney;
        ShowGrowth(Clip, TakeStar, onResultUpgradeEffect);
    }

    void TakeStar()
    {
        var reply = _res_Item_UpgradeStarEquip!;
        _res_Item_UpgradeStarEquip = null;
        Change(_equipItemClient, reply.mEquipInfo, reply.mMaterialInfo);
        UIBadgeMgr.Inst.AddNewItemIdx(_equipItemClient.ItemIdx);
    }

    void onResultUpgradeEffect()
    {
        OnClick_Exit();
        Present(_equipItemClient, StarMore);
    }
}
