using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Rules;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// Rolls the random abilities of a piece anew. The better the piece or ticket that is used up, the more of them can
/// be locked; a lock holds until the player opens it. A chosen ticket is out of its stack until it is spent or given
/// back.
/// </summary>
public sealed class UIPopupEquipItemSubAbilityChange : UIPopupInventoryModifyItemBase
{
    const string Clip = "eauip_subability";
    const int Locked = 108130, NotEnough = 112612, NothingChosen = 108118;
    const int TooManyLocks = ERR_ID.ERR_EQUIP_RESET_RANDOM_ABILITY_OVER_HOLD_RANDOM_ABILITY;

    Label _lockMaxCountLabel = null!;
    Toggle[] _lockButtons = [];
    UIGameAbilitySimpleInfo[] _abilities = [];
    ExUIEffect[] _abilitySlotEff = [];
    int _maxProtectCount = 2;
    /// <summary>What was chosen when another window opened above this one.</summary>
    long laidAside;
    /// <summary>An answer that the piece and the bag don't know yet.</summary>
    Res_Equip_ResetSubability? _res_Equip_ResetSubability;

    static int getNeedRubyCount(int starGrade) => GearGrowth.RollCost(starGrade, DataMgr.Inst);

    int NeededRubies => getNeedRubyCount(_equipItemClient.StarLevel);
    BaseItem_Client? Chosen => Bag.GetBaseItemClientByItemIdx(_materialItemIdx);

    /// <summary>Takes the piece.</summary>
    public override bool Init(object[] paramList)
    {
        Begin((EquipItem_Client)paramList[0]);
        _activeTab = InventoryTabType.None;
        foreach (var toggle in _lockButtons) toggle.Value = false;
        refreshAll();
        return true;
    }

    void refreshAll()
    {
        var item = _equipItemClient;
        var (kind, own) = (item.ItemData.MajorParts, (InventoryTabType)item.ItemData.MajorParts);
        _equipItemIconInfo!.InitByIID(item.ItemIdx, false, false);
        refreshEquipMaterialList(kind, item.ItemIdx, 1, 99, 4, 6, 0);
        refreshMaterialList(ITEMTYPE.OPTIONTICKET, 1, GlobalConst.MaxStarGrade);
        var tab = _activeTab;
        initActivatedTab([own, InventoryTabType.Consumable]);
        if (tab == InventoryTabType.None)
        {
            changeMaterialItemList(own);
            if (ActiveEquipment is { Count: > 0 } || _materialItemList is not { Count: > 0 }) tab = own;
            else tab = InventoryTabType.Consumable;
        }
        changeMaterialItemList(tab);
        refreshUI();
    }

    void refreshUI()
    {
        ShowChosen();
        for (int i = 0; i < _abilities.Length; i++) ShowAbility(i, _equipItemClient);
        SetCost(ITEMTYPE.RUBY, NeededRubies);
        initProtectCount();
    }

    void ShowAbility(int slot, EquipItem_Client item)
    {
        var type = item.GetRandomSubAbilityType(slot);
        _abilities[slot].Show(type != ABILITY.NONE);
        if (type == ABILITY.NONE) return;
        _abilities[slot].InitRandomSubAbil(type, item.GetRandomSubAbilityValue(slot, 0),
            item.IsGoodRandomSubAbility(slot));
    }

    // ---- locks

    void initProtectCount()
    {
        _maxProtectCount = Chosen is { } material ? GearGrowth.KeptRolls(material.StarLevel, DataMgr.Inst) : 0;
        ShowLocks();
    }

    int LockCount => _lockButtons.Count(toggle => toggle.Value);
    void ShowLocks() => _lockMaxCountLabel.Text = Words.Format(Locked, LockCount, _maxProtectCount);

    public void OnClick_SubAbility1_Lock() => lockAbility(0);
    public void OnClick_SubAbility2_Lock() => lockAbility(1);
    public void OnClick_SubAbility3_Lock() => lockAbility(2);

    void lockAbility(int index)
    {
        var toggle = _lockButtons[index];
        if (_isProgressing) toggle.Value = !toggle.Value;
        else if (LockCount > _maxProtectCount) toggle.Value = false;
        ShowLocks();
    }

    // ---- what is used up

    protected override void onDelegateMaterialItemClick(long itemIdx, int itemID)
    {
        if (_isProgressing || Bag.GetBaseItemClientByItemIdx(itemIdx) is not { IsLock: false } tapped) return;
        bool other = itemIdx != _materialItemIdx;
        GiveBack();
        if (other)
        {
            _materialItemIdx = itemIdx;
            tapped.ItemCnt--; // the count of a piece stays 1
            _insertMaterialEff!.Play(null);
        }
        _dragPanelMaterialItems.Refresh();
        refreshUI();
    }

    /// <summary>Nothing is chosen any more; the ticket lies on its stack again.</summary>
    void GiveBack()
    {
        if (Chosen is { } unspent) unspent.ItemCnt++;
        _materialItemIdx = 0;
    }

    /// <summary>Shop and bag above this window count the whole stack, as the server does.</summary>
    public override void OnBackFromTop()
    {
        laidAside = _materialItemIdx;
        GiveBack();
    }

    public override void OnTop()
    {
        if (Bag.GetBaseItemClientByItemIdx(laidAside) is { IsLock: false, ItemCnt: > 0 } still)
        {
            _materialItemIdx = laidAside;
            still.ItemCnt--;
        }
        else if (laidAside != 0) refreshUI();
        _dragPanelMaterialItems.Refresh();
    }

    protected override bool Refresh()
    {
        if (Bag.GetEquipItemByItemIdx(_equipItemClient.ItemIdx) is null) return false;
        refreshAll();
        return true;
    }

    // ---- rolling

    public void OnClick_Reset()
    {
        if (_isProgressing) return;
        var player = GameMgr.Inst.UserInfo;
        if (_materialItemIdx == 0)
        {
            GameUIMgr.Inst.Refuse(_dragPanelMaterialItems.GetItemCount() > 0 ? NothingChosen : NotEnough);
            return;
        }
        if (LockCount > _maxProtectCount) { GameUIMgr.Inst.Refuse(TooManyLocks); return; }
        if (player.Ruby < NeededRubies) { GlobalFunction.CheckGoodsInSufficient(CURRENCY.RUBY, NeededRubies); return; }
        SpareDear([Chosen], Roll);
    }

    void Roll()
    {
        SetBusy(true);
        var player = GameMgr.Inst.UserInfo;
        var locked = new List<byte>();
        for (byte slot = 0; slot < _lockButtons.Length; slot++) if (_lockButtons[slot].Value) locked.Add(slot);
        var reply = NetModule.Equip_ResetSubability(_equipItemClient.ItemIdx, _materialItemIdx, NeededRubies, locked);
        if (!IsGranted(reply))
        {
            GiveBack();
            _dragPanelMaterialItems.Refresh();
            refreshUI();
            return;
        }
        _res_Equip_ResetSubability = reply;
        player.Ruby = reply!.mRemainRuby;
        _animEffContainer.ExceptEffectList = [.. _abilitySlotEff.Where((_, slot) =>
            slot < _lockButtons.Length && (_lockButtons[slot].Value || !_lockButtons[slot].Node.ActiveInHierarchy))];
        ShowGrowth(Clip, delegateReset, () => { });
    }

    /// <summary>The clip has struck a slot: it shows what was rolled.</summary>
    void onSlot(int slot)
    {
        if (_res_Equip_ResetSubability is { } reply)
            ShowAbility(slot, new() { ItemInfo = reply.mEquipInfo, ItemData = _equipItemClient.ItemData });
    }

    void delegateReset()
    {
        var reply = _res_Equip_ResetSubability!;
        _res_Equip_ResetSubability = null;
        _materialItemIdx = 0;
        Change(_equipItemClient, reply.mEquipInfo, reply.mMaterialInfo);
        if (_activeTab != InventoryTabType.Consumable) _activeTab = InventoryTabType.None;
        refreshAll();
    }

    public override void OnClosePopup()
    {
        TakeOver(); // what is spent doesn't come back
        GiveBack();
        base.OnClosePopup();
    }
}
