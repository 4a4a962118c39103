using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Meteor powder strengthens the main ability of a piece of many stars, step by step.</summary>
public sealed class UIPopupEquipItemReforge : UIPopupInventoryModifyItemBase
{
    const string Clip = "eauip_reforge";
    const int FromStar = 6, TooLittlePowder = 108136;

    UIMaterialInfo _materialInfo = null!;
    Label _curReforgeLabel = null!, _nextReforgeLabel = null!;
    UIGameAbilitySimpleInfo _mainAbilityInfo = null!;
    /// <summary>What the next step brings; there is none at the last.</summary>
    Node more = null!;
    Button reforge = null!;
    /// <summary>Seconds from the server's answer until the piece has its new step; the clip must last longer.</summary>
    float _changeEquipInfoDelayTime = 1;
    ReforgeData _reforgeNextData = null!;
    int _cost, _meteorPowderCnt;
    /// <summary>An answer that the piece and the bag don't know yet.</summary>
    Res_Equip_Reforge? _res_Equip_Reforge;

    /// <summary>Where the piece stands; one that was never reforged stands at the beginning.</summary>
    ReforgeData Now
    {
        get
        {
            var (info, row) = (_equipItemClient.ItemInfo, _equipItemClient.ItemData);
            return DataMgr.Inst.GetReforgeData(info.mReforgeID != 0 ? info.mReforgeID : row.ReforgeIndex)
                ?? throw new InvalidOperationException($"The piece {row.Index} can't be reforged.");
        }
    }

    /// <summary>Takes the piece.</summary>
    public override bool Init(object[] paramList)
    {
        Begin((EquipItem_Client)paramList[0]);
        refreshUI();
        return true;
    }

    void refreshUI()
    {
        var (item, now, colors) = (_equipItemClient, Now, GameUIMgr.Colors);
        var next = _reforgeNextData = DataMgr.Inst.GetReforgeData(now.Index + 1) ?? now;
        _equipItemIconInfo!.InitByIID(item.ItemIdx, false, false);
        _curReforgeLabel.Text = $"{now.Level}/{now.Max_Level}";
        _nextReforgeLabel.Text = $"{next.Level}/{next.Max_Level}";
        float value = item.MainAbilityValueWithoutReforge, current = value + now.Reforge_Growth;
        var color = item.IsGoodMainAbility ? colors.ColorGoodMainAbil : colors.ColorMainAbil;
        more.SetActive(reforge.Interactive = next != now);
        if (next == now) _mainAbilityInfo.Init(item.MainAbilityType, current, colors.ColorMainAbil, color);
        else
            _mainAbilityInfo.InitWithComparison(item.MainAbilityType, current, value + next.Reforge_Growth,
                colors.ColorMainAbil, color, GameUIMgr.Gain);
        refreshMaterial();
    }

    void refreshMaterial()
    {
        var next = _reforgeNextData;
        _meteorPowderCnt = ShowPowder(_materialInfo, next.MeteorPowderIndex, next.NeedMeteorPowder);
        SetCost(ITEMTYPE.GOLD, _cost = next.Reforge_Cost);
    }

    public void OnClick_Reforge()
    {
        var (item, next) = (_equipItemClient, _reforgeNextData);
        if (_isProgressing || item.StarLevel < FromStar
            || item.EnhanceLevel < Formula(FORMULA.ENABLEREFORGE_ENHANCELVMIN))
            return;
        if (!CanPay(_cost, next.MeteorPowderIndex, _meteorPowderCnt, next.NeedMeteorPowder, TooLittlePowder)) return;
        SetBusy(true);
        var reply = NetModule.Equip_Reforge(item.ItemIdx, _materialItemIdx, (short)next.NeedMeteorPowder, _cost);
        if (!IsGranted(reply)) return;
        _res_Equip_Reforge = reply;
        GameMgr.Inst.UserInfo.Gold = reply!.mRemainGameMoney;
        ShowGrowth(Clip, onChangeEquipInfo, onResultReforgeEffect, _changeEquipInfoDelayTime);
    }

    void onChangeEquipInfo()
    {
        var reply = _res_Equip_Reforge!;
        _res_Equip_Reforge = null;
        Change(_equipItemClient, reply.mEquipInfo, reply.mMaterialInfo);
        refreshUI();
    }

    void onResultReforgeEffect() { if (Now.Level >= _reforgeNextData.Max_Level) OnClick_Exit(); }
}
