using Brightmere.GameData;
using Brightmere.Rules;
using quorvane_netmodule;

namespace Brightmere.Game;

// New items, masks, skills and parts of the game.
public sealed partial class UIBadgeMgr
{
    static IEnumerable<BaseItem_Client> Items => Bag.AllItems.Where(item => Bag.IsAddInvenList(item.ItemID));
    static IEnumerable<int> Masks => Bag.GetMaskItemList().Select(mask => mask.MaskID).Where(mask => mask != 0);
    static IEnumerable<int> Skills => Player.GetActiveSkillList().Select(skill => skill.Data.Index)
        .Concat(Player.GetSupportSkill().Select(skill => skill.Data.Index));

    /// <summary>All that the player has of what can be news. Where the road begins he is still to be shown.</summary>
    static IEnumerable<(NEWS, long)> All()
    {
        foreach (var item in Items) yield return (NEWS.ITEM, item.ItemIdx);
        foreach (int mask in Masks) yield return (NEWS.MASK, mask);
        foreach (int skill in Skills) yield return (NEWS.SKILL, Ids.Family(skill));
        foreach (var (kind, id) in OpenContentDetailInfo.All) yield return (kind, id);
        var road = Player.FindSpotAllByMainSpot().FindAll(spot => spot.Info is not null);
        if (road.Count > 1) foreach (var spot in road) yield return (NEWS.SPOT, spot.Data.Index);
        // a road, and an hour, on which he hasn't won anything is still to be announced
        foreach (var spot in road)
            if (Ids.SpotNumber(spot.Data.Index) == 1 && spot.Info!.mClearLevel > 0)
            {
                yield return (NEWS.ROAD, spot.Data.Index);
                if (spot.Data.Theme == THEME.EASTERNLERAD) yield return (NEWS.LEVEL, Ids.Hour(spot.Data.Index));
            }
        foreach (int level in Announcing(FORMULA.GROWTHPACK_ALARM).Concat(Announcing(FORMULA.GROWTHPACK_2_ALARM)))
            yield return (NEWS.PACK, level);
    }

    /// <summary>The levels reached so far that announce a pack.</summary>
    static IEnumerable<int> Announcing(FORMULA alarm) => Enumerable.Range(1, Player.GetLevel())
        .Where(level => DataMgr.Inst.GetFormulaValueByLevel(alarm, level) != 0);

    /// <summary>A level has announced a pack that the player hasn't been shown.</summary>
    public bool HasNewPack(FORMULA alarm) => Announcing(alarm).Any(level => IsUnseen(NEWS.PACK, level));
    public void SeePack(FORMULA alarm) { foreach (int level in Announcing(alarm)) See(NEWS.PACK, level); }

    /// <summary>Marks what came in while nobody was told: by a victory that was counted at the login, or elsewhere.
    /// </summary>
    void TakeIn()
    {
        _listSeen.RemoveAll(news => news.Kind == NEWS.ITEM && Bag.GetBaseItemClientByItemIdx(news.Id) is null);
        foreach (var item in Items.Where(item => IsUnseen(NEWS.ITEM, item.ItemIdx)).ToList())
        {
            AddNewItemIdx(item.ItemIdx);
            if (item is EquipItem_Client) AddUnofferedItemIdx(item.ItemIdx);
        }
        foreach (int mask in Masks.Where(mask => IsUnseen(NEWS.MASK, mask)).ToList()) AddNewMaskId(mask);
        foreach (int skill in Skills.Where(skill => IsUnseen(NEWS.SKILL, Ids.Family(skill))).ToList())
        {
            AddNewSkillID(skill);
            Player.WearNewSkill(skill, Player.GetLevel());
        }
    }

    public void AddNewItemIdx(long itemIdx)
    {
        See(NEWS.ITEM, itemIdx);
        _listNewItemIdx.Add(itemIdx);
    }
    public void AddNewItemIdx(List<ItemInfo_Equip>? equipList, List<ItemInfo>? etcList)
    {
        foreach (var item in equipList ?? []) if (Bag.IsAddInvenList(item.mID)) AddNewItemIdx(item.mIdx);
        foreach (var item in etcList ?? []) if (Bag.IsAddInvenList(item.mID)) AddNewItemIdx(item.mIdx);
    }

    public bool CheckNewItemIdx(long itemIdx) => _listNewItemIdx.Contains(itemIdx);
    public bool RemoveNewItemIdx(long itemIdx) => _listNewItemIdx.Remove(itemIdx);
    public void RemoveNewItem(long itemIdx) => _listNewItemIdx.Remove(itemIdx);

    /// <summary>Equipment that came in since the player was last offered to wear it.</summary>
    public IReadOnlyList<long> UnofferedItemIdx => _listUnofferedItemIdx.Entries;
    public void AddUnofferedItemIdx(long itemIdx) => _listUnofferedItemIdx.Add(itemIdx);
    public void ClearUnofferedItemIdx() => _listUnofferedItemIdx.Clear();

    /// <summary>The new items but mask shards.</summary>
    public int GetNewItemCount() => CountItems(shards: false);
    public int GetNewItemCountByMaskPiece() => CountItems(shards: true);

    int CountItems(bool shards)
    {
        _listNewItemIdx.RemoveAll(idx => Bag.GetBaseItemClientByItemIdx(idx) is null);
        return _listNewItemIdx.Entries.Count(idx => IsShard(idx) == shards);
    }

    static bool IsShard(long idx) => Bag.GetBaseItemClientByItemIdx(idx) is { ItemType: ITEMTYPE.MASKPIECE };

    public void ClearNewEquipItemByMajorParts(MAJORPARTS parts) => _listNewItemIdx.RemoveAll(
        idx => Bag.GetEquipItemByItemIdx(idx) is not { } piece || piece.ItemData.MajorParts == parts);
    public void ClearNewItemByConsumable() =>
        _listNewItemIdx.RemoveAll(idx => Bag.GetBaseItemClientByItemIdx(idx) is not null && !IsShard(idx));
    public void ClearNewItemByMaskPiece() => _listNewItemIdx.RemoveAll(IsShard);
    public void ClearNewItemAll()
    {
        for (var parts = MAJORPARTS.WEAPON; parts <= MAJORPARTS.ACCESSORY; parts++)
            ClearNewEquipItemByMajorParts(parts);
        ClearNewItemByConsumable();
    }

    public void AddNewMaskId(int maskId)
    {
        See(NEWS.MASK, maskId);
        _listNewMaskId.Add(maskId);
    }
    public void AddNewMaskId(List<int>? maskList) { foreach (int mask in maskList ?? []) AddNewMaskId(mask); }
    public bool CheckNewMaskId(int maskId) => _listNewMaskId.Contains(maskId);
    public bool RemoveNewMaskIdx(int maskId) => _listNewMaskId.Remove(maskId);
    public void ClearNewMaskAll() => _listNewMaskId.Clear();
    public int GetNewMaskCount()
    {
        _listNewMaskId.RemoveAll(mask => Bag.GetMaskItemByID(mask) is null);
        return _listNewMaskId.Entries.Count;
    }

    static bool IsActiveSkill(int id) =>
        DataMgr.Inst.GetActiveSkillData(id) is { } skill && skill.CharacterClass == Class;
    static bool IsPassiveSkill(int id) =>
        DataMgr.Inst.GetPassiveSkillData(id) is { } skill
            && (skill.CharacterClass == CHARACTERCLASS.COMMON || skill.CharacterClass == Class);

    /// <summary>Only skills of the present character count.</summary>
    public void AddNewSkillID(int skillID)
    {
        See(NEWS.SKILL, Ids.Family(skillID));
        if (IsActiveSkill(skillID) || IsPassiveSkill(skillID)) _listNewSkillId.Add(skillID);
    }
    public bool CheckNewSkillId(int skillID) => _listNewSkillId.Contains(skillID);
    /// <summary>The opposite of CheckNewSkillId.</summary>
    public bool IsNewSkillId(int skillID) => !CheckNewSkillId(skillID);
    public int GetNewSkilllCount() => _listNewSkillId.Entries.Count;
    public int GetActiveSkilllCount() => _listNewSkillId.Entries.Count(IsActiveSkill);
    public int GetPassiveSkilllCount() => _listNewSkillId.Entries.Count(IsPassiveSkill);
    public void ClearNewSkilll() => _listNewSkillId.Clear();

    /// <summary>Max marks the field map itself.</summary>
    public void AddNewOpenContentID(FORMULA formula)
    {
        if (formula is FORMULA.OPEN_SEARCH or FORMULA.OPEN_DUNGEON or FORMULA.OPEN_TOWER
            or FORMULA.OPEN_ARENA or FORMULA.Max)
            _listNewOpenContentId.Add(formula);
    }
    public bool CheckNewOpenContentID(FORMULA formula) => _listNewOpenContentId.Contains(formula);
    public void RemoveOpenContent(FORMULA formula) => _listNewOpenContentId.Remove(formula);
}
