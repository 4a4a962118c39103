using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// The forge: the player feeds equipment of the same kind and whetstones to a piece, sees what it will become, and has
/// it hammered. Chosen units of a stack are taken out of the bag's own record until they are spent or given back.
/// </summary>
public sealed class UIPopupEquipItemEnhance : UIPopupInventoryModifyItemBase
{
    const string Clip = "eauip_enhance";
    const int StripFull = 108097, NothingChosen = 108138, NothingFound = 109056;

    UIMaterialList _targetMaterialList = null!;
    Label _textLv = null!;
    ProgressBar _progressExp = null!;
    Sprite _sprProgressExpMax = null!;
    Label _textExp = null!;
    UIGameAbilityContainer _abilityContainer = null!;
    /// <summary>Seconds from the server's answer until the piece has its new level;
    /// the clip must last longer.</summary>
    float _changeEquipInfoDelayTime = 1.5f;
    int _expByMaterial, _cost;
    List<long> _argMaterialItem = [];
    /// <summary>The experience in view, and where the chosen materials lead.</summary>
    int _curExp, _targetExp;
    Routine? _progressingExpChange;
    /// <summary>Another window lies above: until then the bag has the chosen units, too.</summary>
    bool isCovered;
    /// <summary>An answer that the piece and the bag don't know yet.</summary>
    Res_Equip_Reinforce? _res_Equip_Reinforce;

    int ExpPerLevel => GlobalFunction.GetItemEnhanceExpPerStarGrade(_equipItemClient.StarLevel);
    int HighestLevel => _equipItemClient.EnhanceMaxLevel;
    int LevelOf(int exp) => exp / ExpPerLevel + 1;
    static int MostMaterials => (int)DataMgr.Inst.GetFormulaValue(FORMULA.ENHANCEMETERIALMAX);

    /// <summary>Takes the index of the piece.</summary>
    public override bool Init(object[] paramList)
    {
        Begin(Bag.GetEquipItemByItemIdx((long)paramList[0])
            ?? throw new InvalidOperationException($"The piece {paramList[0]} isn't held."));
        isCovered = false;
        DrawTarget();
        FindMaterials();
        _isSortAscendingEquip = false;
        var own = (InventoryTabType)_equipItemClient.ItemData.MajorParts;
        initActivatedTab([own, InventoryTabType.Consumable]);
        changeMaterialItemList(own);
        return true;
    }

    /// <summary>Shows the piece as it is, with nothing chosen.</summary>
    void DrawTarget()
    {
        _equipItemIconInfo!.InitByIID(_equipItemClient.ItemIdx, false, false);
        _targetMaterialList.Init();
        _expByMaterial = 0;
        changeExp();
    }

    void FindMaterials()
    {
        refreshEquipMaterialList(_equipItemClient.ItemData.MajorParts, _equipItemClient.ItemIdx, 1, 99,
            1, GlobalConst.MaxStarGrade, 0);
        refreshMaterialList(ITEMTYPE.ENHANCESTONE, 1, GlobalConst.MaxStarGrade);
    }

    // ---- what it will become

    void changeExp()
    {
        _targetExp = Math.Min(_equipItemClient.ItemInfo.mExp + _expByMaterial, ExpPerLevel * (HighestLevel - 1));
        refreshCurLevelAndExp();
    }

    void refreshCurLevelAndExp()
    {
        ShowExp(_targetExp);
        setAbilityInfo(Math.Min(LevelOf(_equipItemClient.ItemInfo.mExp + _expByMaterial), HighestLevel));
        _cost = _targetMaterialList.MaterialList.Sum(getMaterialCost);
        SetCost(ITEMTYPE.GOLD, _cost);
    }

    void ShowExp(int exp)
    {
        _curExp = exp;
        int level = Math.Min(LevelOf(exp), HighestLevel);
        bool full = level == HighestLevel;
        _textLv.Text = EquipmentView.LevelText(_equipItemClient, level);
        _sprProgressExpMax.Show(full);
        if (!full) _progressExp.Value = exp % ExpPerLevel / (float)ExpPerLevel;
        _textExp.Text = full ? Words.Max : Words.Percent(_progressExp.Value, 1);
    }

    void setAbilityInfo(int level)
    {
        var (item, colors) = (_equipItemClient, GameUIMgr.Colors);
        _abilityContainer.Init();
        float next = item.ItemInfo.mMainAbilityValue + (level >= 2 ? item.ItemData.Enhance_Growth * (level - 1) : 0)
            + (DataMgr.Inst.GetReforgeData(item.ItemInfo.mReforgeID)?.Reforge_Growth ?? 0);
        _abilityContainer.SetMainAbility(0, item.MainAbilityType, item.MainAbilityValue,
            colors.ColorMainAbil, next, colors.ColorNewAbil);
        for (int i = 0; i < item.RandomSubAbilityCount; i++)
            if (item.GetRandomSubAbilityType(i) is not ABILITY.NONE and var type)
                _abilityContainer.SetSubAbility(i, type, item.GetRandomSubAbilityValue(i, 0), colors.ColorRandomSubAbil,
                    item.GetRandomSubAbilityValue(i, level), colors.ColorNewAbil);
        _abilityContainer.Sort();
    }

    // ---- choosing materials

    protected override void onDelegateMaterialItemClick(long itemIdx, int itemID)
    {
        if (_isProgressing || Bag.GetBaseItemClientByItemIdx(itemIdx) is not { IsLock: false } unit) return;
        if (unit is EquipItem_Client && _targetMaterialList.IsAddedMaterial(itemIdx)) TakeOut(unit);
        else if (checkEnableInsertMaterial(unit)) PutIn(unit);
        Redraw();
    }

    protected override void onDelegateSubMaterialItemClick(long itemIdx, int itemID)
    {
        if (_isProgressing || Bag.GetBaseItemClientByItemIdx(itemIdx) is not { } unit) return;
        TakeOut(unit);
        Redraw();
    }

    bool checkEnableInsertMaterial(BaseItem_Client unit)
    {
        if (_targetMaterialList.GetMaterialCount() >= MostMaterials)
        {
            GameUIMgr.Inst.Refuse(StripFull);
            return false;
        }
        return LevelOf(_targetExp) < HighestLevel && unit.ItemCnt > 0;
    }

    static int getMaterialExp(BaseItem_Client unit) => GearGrowth.ExperienceOf(unit, DataMgr.Inst);
    static int getMaterialCost(BaseItem_Client unit) => GearGrowth.CostOf(unit.StarLevel, DataMgr.Inst);

    // counts of equipment don't change
    void PutIn(BaseItem_Client unit)
    {
        _targetMaterialList.AddMaterial(unit);
        unit.ItemCnt--;
        _expByMaterial += getMaterialExp(unit);
    }

    void TakeOut(BaseItem_Client unit)
    {
        if (!_targetMaterialList.RemoveMaterial(unit)) return;
        unit.ItemCnt++;
        _expByMaterial -= getMaterialExp(unit);
    }

    void Redraw()
    {
        _dragPanelMaterialItems.Refresh();
        changeExp();
    }

    protected override void onRefreshEquipItemList(UIListItem item, int slotIndex)
    {
        base.onRefreshEquipItemList(item, slotIndex);
        if (IconOf(item) is { } icon)
            icon.SetItemSelected(_targetMaterialList.IsAddedMaterial(ActiveEquipment![slotIndex].ItemIdx));
    }

    protected override void onRefreshMaterialItemList(UIListItem item, int slotIndex)
    {
        base.onRefreshMaterialItemList(item, slotIndex);
        if (IconOf(item) is not { } icon) return;
        var stack = _materialItemList![slotIndex];
        bool chosen = _targetMaterialList.IsAddedMaterial(stack.ItemIdx);
        icon.SetItemSelected(chosen);
        icon.SetActivateSubButton(chosen);
        icon.SetItemCount(stack.ItemCnt);
    }

    public void OnClick_AutoSelect()
    {
        if (_isProgressing) return;
        var kind = _activeTab == InventoryTabType.Consumable ? ITEMTYPE.ENHANCESTONE : ITEMTYPE.EQUIPMENT;
        LobbyMgr.Inst.Enter(nameof(UIPopupMaterialAutoSelect),
            [_activeTab, kind, _equipItemClient.ItemIdx, (DelegateAutoSelect)delegateAutoSelect]);
    }

    void delegateAutoSelect(List<long> selectedList)
    {
        Uncover();
        if (selectedList is not { Count: > 0 })
        {
            GameUIMgr.Inst.RefuseInPassing(Words.Of(NothingFound));
            return;
        }
        foreach (long itemIdx in selectedList)
        {
            if (Bag.GetBaseItemClientByItemIdx(itemIdx) is not { } unit) continue;
            if (unit is EquipItem_Client)
            {
                if (!_targetMaterialList.IsAddedMaterial(itemIdx) && HasRoom()) PutIn(unit);
            }
            else while (unit.ItemCnt > 0 && HasRoom()) PutIn(unit);
        }
        Redraw();

        bool HasRoom() => LevelOf(_equipItemClient.ItemInfo.mExp + _expByMaterial) < HighestLevel
            && _targetMaterialList.GetMaterialCount() < MostMaterials;
    }

    /// <summary>Shop and bag above this window count the whole stacks, as the server does.</summary>
    public override void OnBackFromTop()
    {
        if (!isCovered) _targetMaterialList.ReturnMaterialToInventory();
        isCovered = true;
    }

    public override void OnTop()
    {
        if (!isCovered) return;
        Uncover();
        Redraw();
    }

    protected override bool Refresh()
    {
        if (Bag.GetEquipItemByItemIdx(_equipItemClient.ItemIdx) is null) return false;
        FindMaterials();
        initActivatedMaterialItemList();
        changeExp();
        return true;
    }

    void Uncover()
    {
        if (!isCovered) return;
        isCovered = false;
        _targetMaterialList.TakeMaterialFromInventory();
        _expByMaterial = _targetMaterialList.MaterialList.Sum(getMaterialExp);
    }

    // ---- forging

    public void OnClick_Enhance()
    {
        if (_isProgressing) return;
        if (GameMgr.Inst.UserInfo.Gold < _cost) { GameUIMgr.Inst.ShowMsgBoxGoldInSufficient(); return; }
        _argMaterialItem = [.. _targetMaterialList.MaterialList.Select(unit => unit.ItemIdx)];
        if (_argMaterialItem.Count == 0)
        {
            GameUIMgr.Inst.Refuse(NothingChosen);
            return;
        }
        SpareDear(_targetMaterialList.MaterialList, Enhance);
    }

    void Enhance()
    {
        SetBusy(true);
        var reply = NetModule.Equip_Reinforce(_equipItemClient.ItemIdx, _cost, _argMaterialItem);
        if (!IsGranted(reply)) { Redraw(); return; }
        _res_Equip_Reinforce = reply;
        GameMgr.Inst.UserInfo.Gold = reply!.mGameMoney;
        ShowExp(_equipItemClient.ItemInfo.mExp);
        ShowGrowth(Clip, onChangeEquipInfo, onResultEnhance, _changeEquipInfoDelayTime);
    }

    /// <summary>The clip's hammer has struck: the experience rises to this share of what was gained.</summary>
    void onHammer(float share)
    {
        if (_res_Equip_Reinforce is not { } reply) return;
        int before = _equipItemClient.ItemInfo.mExp;
        StopRoutine(_progressingExpChange);
        _progressingExpChange = StartRoutine(Climb(before + (int)((reply.mItemExp - before) * share)));
    }

    IEnumerator<Wait> Climb(int exp)
    {
        const float seconds = .25f;
        int from = _curExp;
        for (float time = 0; time < seconds; time += Clock.Delta)
        {
            float left = 1 - time / seconds;
            ShowExp(exp - (int)((exp - from) * left * left));
            yield return Wait.Frame;
        }
        ShowExp(exp);
    }

    /// <summary>The piece and the bag take over what the server has answered.</summary>
    void onChangeEquipInfo()
    {
        var reply = _res_Equip_Reinforce!;
        _res_Equip_Reinforce = null;
        StopRoutine(_progressingExpChange);
        foreach (var material in reply.mListMaterial) Bag.ConsumeMaterial(material.mIdx, material.mCnt, true);
        _equipItemClient.ItemInfo.mExp = reply.mItemExp;
        if (_equipItemClient.IsEquipped) ItemMgr.ApplyEquippedItemsToCharProp();
        DrawTarget();
        FindMaterials();
        initActivatedMaterialItemList();
    }

    void onResultEnhance() { if (_equipItemClient.EnhanceLevel >= HighestLevel) OnClick_Exit(); }

    public override void OnClosePopup()
    {
        TakeOver(); // what is spent doesn't come back
        if (!isCovered) _targetMaterialList.ReturnMaterialToInventory();
        _targetMaterialList.Init();
        base.OnClosePopup();
    }
}
