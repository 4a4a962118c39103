using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

// New items, masks, skills and parts of the game.
public sealed partial class UIBadgeMgr
{
    List<long> Items => _listNewItemIdx.Entries!;

    public void AddNewItemIdx(long itemIdx) => _listNewItemIdx.Add(itemIdx);
    public void AddNewItemIdx(List<ItemInfo_Equip>? equipList, List<ItemInfo>? etcList)
    {
        foreach (var item in equipList ?? []) if (Bag.IsAddInvenList(item.mID)) AddNewItemIdx(item.mIdx);
        foreach (var item in etcList ?? []) if (Bag.IsAddInvenList(item.mID)) AddNewItemIdx(item.mIdx);
    }

    public bool CheckNewItemIdx(long itemIdx) => Items.Contains(itemIdx);
    public bool RemoveNewItemIdx(long itemIdx) => Items.Remove(itemIdx);
    public void RemoveNewItem(long itemIdx) => Items.Remove(itemIdx);

    /// <summary>The new items but mask shards.</summary>
    public int GetNewItemCount() => CountItems(shards: false);
    public int GetNewItemCountByMaskPiece() => CountItems(shards: true);

    int CountItems(bool shards)
    {
        Items.RemoveAll(idx => Bag.GetBaseItemClientByItemIdx(idx) is null);
        return Items.Count(idx => IsShard(idx) == shards);
    }

    static bool IsShard(long idx) => Bag.GetBaseItemClientByItemIdx(idx) is { ItemType: ITEMTYPE.MASKPIECE };

    public void ClearNewEquipItemByMajorParts(MAJORPARTS parts) =>
        Items.RemoveAll(idx => Bag.GetEquipItemByItemIdx(idx) is not { } piece || piece.ItemData.MajorParts == parts);
    public void ClearNewItemByConsumable() =>
        Items.RemoveAll(idx => Bag.GetBaseItemClientByItemIdx(idx) is not null && !IsShard(idx));
    public void ClearNewItemByMaskPiece() => Items.RemoveAll(IsShard);
    public void ClearNewItemAll()
    {
        for (var parts = MAJORPARTS.WEAPON; parts <= MAJORPARTS.ACCESSORY; parts++)
            ClearNewEquipItemByMajorParts(parts);
        ClearNewItemByConsumable();
    }

    List<int> Masks => _listNewMaskId.Entries!;

    public void AddNewMaskId(int maskId) => _listNewMaskId.Add(maskId);
    public void AddNewMaskId(List<int>? maskList) { foreach (int mask in maskList ?? []) AddNewMaskId(mask); }
    public bool CheckNewMaskId(int maskId) => Masks.Contains(maskId);
    public bool RemoveNewMaskIdx(int maskId) => Masks.Remove(maskId);
    public void ClearNewMaskAll() => Masks.Clear();
    public int GetNewMaskCount()
    {
        Masks.RemoveAll(mask => Bag.GetMaskItemByID(mask) is null);
        return Masks.Count;
    }

    List<int> Skills => _listNewSkillId.Entries!;

    static bool IsActiveSkill(int id) =>
        DataMgr.Inst.GetActiveSkillData(id) is { } skill && skill.CharacterClass == Class;
    static bool IsPassiveSkill(int id) =>
        DataMgr.Inst.GetPassiveSkillData(id) is { } skill
            && (skill.CharacterClass == CHARACTERCLASS.COMMON || skill.CharacterClass == Class);

    /// <summary>Only skills of the present character count.</summary>
    public void AddNewSkillID(int skillID)
    {
        if (IsActiveSkill(skillID) || IsPassiveSkill(skillID)) _listNewSkillId.Add(skillID);
    }
    public bool CheckNewSkillId(int skillID) => Skills.Contains(skillID);
    /// <summary>The opposite of CheckNewSkillId.</summary>
    public bool IsNewSkillId(int skillID) => !CheckNewSkillId(skillID);
    public int GetNewSkilllCount() => Skills.Count;
    public int GetActiveSkilllCount() => Skills.Count(IsActiveSkill);
    public int GetPassiveSkilllCount() => Skills.Count(IsPassiveSkill);
    public void ClearNewSkilll() => Skills.Clear();

    /// <summary>Max marks the field map itself.</summary>
    public void AddNewOpenContentID(FORMULA formula)
    {
        if (formula is FORMULA.OPEN_SEARCH or FORMULA.OPEN_DUNGEON or FORMULA.OPEN_TOWER
            or FORMULA.OPEN_ARENA or FORMULA.Max)
            _listNewOpenContentId.Add(formula);
    }
    public bool CheckNewOpenContentID(FORMULA formula) => _listNewOpenContentId.Entries!.Contains(formula);
    public void RemoveOpenContent(FORMULA formula)
    {
        if (_listNewOpenContentId.Entries!.Remove(formula)) SaveOpenContentList();
    }
}
