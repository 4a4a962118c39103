using Brightmere.GameData;
using Brightmere.Rules;
using quorvane_netmodule;

namespace Brightmere.Game;

// What is worn stands in the loadout in use, and only there; here it is changed and turned into a
// character's abilities.
public sealed partial class ItemMgr
{
    static UserInfo Player => GameMgr.Inst.UserInfo;

    /// <summary>Wears a held piece in its slot. A failure is shown.</summary>
    public void EquipEquipment(long equipItemIdx) => Wear(equipItemIdx, equipItemIdx);
    /// <summary>Empties the slot of a held piece.</summary>
    public void UnequipEquipment(long equipItemIdx) => Wear(equipItemIdx, 0);

    void Wear(long heldIdx, long wornIdx)
    {
        if (GetEquipItemByItemIdx(heldIdx) is not { } item || Player.UsingPresetInfo is not { } preset) return;
        int slot = (int)item.ItemData.MinorParts;
        if (NetModule.CheckResult(NetModule.Preset_InstallEquip((byte)slot, wornIdx, preset.mPresetID)))
            preset.mEquipItem[slot] = wornIdx;
    }

    /// <summary>Locks a held thing against being sold or fed, or unlocks it. A failure is shown.</summary>
    public bool Lock(BaseItem_Client item, bool locked)
    {
        var reply = NetModule.Item_Lock(item.ItemIdx, locked);
        if (!NetModule.CheckResult(reply)) return false;
        (ItemVersion, item.IsLock) = (reply!.mItemVersion, reply.mLock != 0);
        return true;
    }

    /// <summary>Wears a mask without telling the server: for what it has told itself, and for comparisons.
    /// Always answers -1.</summary>
    public int EquipMask(int maskItemID)
    {
        if (GetMaskItemByID(maskItemID) is not null && Player.UsingPresetInfo is { } preset)
            preset.mMaskID = maskItemID;
        return -1;
    }

    public EquipItem_Client? GetEquippedItemClientBy(MINORPARTS parts) =>
        Player.UsingPresetInfo is { } preset ? GetEquipItemByItemIdx(preset.mEquipItem[(int)parts]) : null;

    /// <summary>How many pieces of a set are worn.</summary>
    public int GetSetItemPieceCount(int setIndex) => WornEquipment().Count(item => item.ItemData.SetIndex == setIndex);

    /// <summary>What is worn; or what would be, with another piece in its slot.</summary>
    public List<EquipItem_Client> WornEquipment(EquipItem_Client? instead = null)
    {
        var worn = new List<EquipItem_Client>();
        foreach (long itemIdx in Player.UsingPresetInfo?.mEquipItem ?? [])
            if (GetEquipItemByItemIdx(itemIdx) is { } item && item.ItemData.MinorParts != instead?.ItemData.MinorParts)
                worn.Add(item);
        if (instead is not null) worn.Add(instead);
        return worn;
    }

    /// <summary>The held piece of a slot that belongs to the strongest equipment.</summary>
    public EquipItem_Client? GetBatterEquipItem(MINORPARTS parts) =>
        StrongestEquipment().Find(piece => piece.ItemData.MinorParts == parts);

    /// <summary>All held pieces with which the hero is strongest.</summary>
    public List<EquipItem_Client> StrongestEquipment() => Strongest(_itemInfoEquipTable.Values);

    /// <summary>
    /// What the hero would wear to be strongest if he had these pieces beside his own, with what sets and rolls bring.
    /// What is worn gives way only to what is better by more than a trifle.
    /// </summary>
    public List<EquipItem_Client> Strongest(IEnumerable<EquipItem_Client> pieces)
    {
        var worn = WornEquipment();
        if (Player.ActiveCharacterSlot?.CharProp is not { } now) return worn;
        var hero = new CharacterProperty(now.GetPCData()!, now.Level);
        // what has given way may come back beside other pieces
        List<EquipItem_Client> choice = [.. pieces.Union(worn)];
        double most = PowerIn(worn, hero);
        for (bool better = true; better;)
        {
            better = false;
            foreach (var piece in choice)
            {
                if (worn.Contains(piece)) continue;
                var part = piece.ItemData.MinorParts;
                List<EquipItem_Client> changed = [.. worn.Where(other => other.ItemData.MinorParts != part), piece];
                if (PowerIn(changed, hero) is var power && power > most * Trifle)
                    (worn, most, better) = (changed, power, true);
            }
        }
        return worn;
    }

    /// <summary>Who asks for the best gets it; a gain below the second isn't worth telling him unasked.</summary>
    const double Trifle = 1.001, WorthTelling = 1.02;

    static double PowerIn(List<EquipItem_Client> equipment, CharacterProperty hero)
    {
        ApplyEquippedItemsToCharProp(hero, equipItemList: equipment);
        return Power.Of(hero);
    }

    /// <summary>How strong the hero would be with this piece in its place: 1 for as strong as he is.</summary>
    public double StrengthWith(EquipItem_Client piece) => StrengthIn(WornEquipment(piece));

    double StrengthIn(List<EquipItem_Client> equipment)
    {
        if (Player.ActiveCharacterSlot?.CharProp is not { } now) return 1;
        var hero = new CharacterProperty(now.GetPCData()!, now.Level);
        return PowerIn(equipment, hero) / PowerIn(WornEquipment(), hero);
    }

    public bool IsBetterThanWorn(EquipItem_Client piece) => StrengthWith(piece) >= WorthTelling;

    /// <summary>The new pieces that belong to the strongest equipment, if it is worth changing for.</summary>
    public IEnumerable<EquipItem_Client> WorthWearing(IEnumerable<EquipItem_Client> received) =>
        Strongest(received) is var best && StrengthIn(best) >= WorthTelling ? best.Where(piece => !piece.IsEquipped)
            : [];

    public bool FindBetterEquipItem(MINORPARTS parts, int equipItemID, float value) =>
        _itemInfoEquipTable.Values.Any(
            item => item.ItemData.MinorParts == parts && !item.IsEquipped && item.MainAbilityValue > value);

    /// <summary>
    /// Computes a character's abilities anew. What is left out (null, or -1) is the active character and what it wears;
    /// so all left out restores it after a comparison. An empty list of skills means none.
    /// </summary>
    public static void ApplyEquippedItemsToCharProp(CharacterProperty? charProp = null,
        int maskID = -1, int costumeID = -1,
        List<EquipItem_Client>? equipItemList = null, List<int>? skillIDList = null)
    {
        if (Player.UsingPresetInfo is not { } preset
            || (charProp ?? Player.ActiveCharacterSlot?.CharProp)?.GetAbilityMgr() is not { } abilities)
            return;
        var sets = new List<int>();
        var pairs = new List<ItemSubAbility>();
        foreach (var item in equipItemList ?? Player.GetItemMgr().WornEquipment())
        {
            sets.Add(item.ItemID);
            Add(item.MainAbilityType, item.MainAbilityValue);
            for (int i = 0; i < item.FixedSubAbilityCount; i++)
                if (item.GetFixedSubAbilityType(i) is not 0 and var type) Add(type, item.GetFixedSubAbilityValue(i));
            for (int i = 0; i < item.RandomSubAbilityCount; i++)
                if (item.GetRandomSubAbilityType(i) is not 0 and var type)
                    Add(type, item.GetRandomSubAbilityValue(i, 0));
        }
        abilities.ResetAbilityList();
        abilities.AddMaskAbility(maskID == -1 ? preset.mMaskID : maskID, true, 1);
        abilities.AddCostumeAbility(costumeID == -1 ? preset.mCostumeID : costumeID, true);
        abilities.AddEquipItemAbility(pairs);
        abilities.AddSetAbility(sets);
        abilities.AddPassiveSkillListAbility(skillIDList is null ? preset.mPassiveSkillID
            : [.. skillIDList.Where(id => DataMgr.Inst.IsPassiveSkillData(id))]);

        void Add(ABILITY type, float value) => pairs.Add(new() { subAbilityID = (int)type, ability_value = value });
    }

    /// <summary>Adds the share that owned masks give without being worn.</summary>
    public static void ApplyMaskAbility(CharacterProperty charProp, int curMaskID, List<int> maskList)
    {
        foreach (int id in maskList)
            if (id != curMaskID) charProp.GetAbilityMgr().AddMaskAbility(id, true, GlobalConst.MASK_BUFF);
    }

    public static void ApplyMyMaskAbility()
    {
        if (Player.ActiveCharacterSlot is { CharProp: { } charProp, Info: var info })
            ApplyMaskAbility(charProp, info.mUseMaskID, info.mMaskList);
    }

    /// <summary>Another player's character as he plays it; null, after the player was told,
    /// when the server doesn't say.</summary>
    public static CharacterProperty? GetOtherUserCharProp(long userIdx) =>
        NetModule.General_GetOtherUserInfo(userIdx) is var reply && NetModule.CheckResult(reply)
            ? GetOtherUserCharProp(reply!.mOtherUserInfo) : null;

    public static CharacterProperty? GetOtherUserCharProp(OtherUserPresetInfo otherUserPreset) =>
        MakeCharProp(otherUserPreset.mCharID, otherUserPreset.mLevel,
            otherUserPreset.mMaskID, otherUserPreset.mCostumeID,
            otherUserPreset.mListEquip, otherUserPreset.mListSkill);

    static CharacterProperty? MakeCharProp(int charID, int level, int maskID, int costumeID,
        List<ItemInfo_Equip> equipment, List<int> skills)
    {
        if (DataMgr.Inst.GetPCData(charID) is not { } row) return null;
        var charProp = new CharacterProperty(row, level);
        ApplyEquippedItemsToCharProp(charProp, maskID, costumeID, PiecesOf(equipment), skills);
        return charProp;
    }

    /// <summary>What another player wears, without what the tables don't know.</summary>
    public static List<EquipItem_Client> PiecesOf(List<ItemInfo_Equip> equipment)
    {
        var worn = new List<EquipItem_Client>();
        foreach (var info in equipment)
            if (DataMgr.Inst.GetEquipItemData(info.mID) is { } data)
                worn.Add(new() { ItemInfo = info, ItemData = data });
        return worn;
    }

    /// <summary>The strength that a player's other characters lend to the active one.</summary>
    public static void SubCharPower(Res_Preset_GetSubCharInfo subcharInfo,
        out float subchar_attackPower, out float subchar_armorPower,
        out float subchar_lifepower)
    {
        subchar_attackPower = subchar_armorPower = subchar_lifepower = 0;
        foreach (var other in subcharInfo.mListChar)
        {
            SubCharPower(other, out float attack, out float armor, out float life);
            subchar_attackPower += attack;
            subchar_armorPower += armor;
            subchar_lifepower += life;
        }
    }

    public static void SubCharPower(OtherUserCharInfo otherUserCharInfo,
        out float subchar_attackPower, out float subchar_armorPower,
        out float subchar_lifepower)
    {
        var charProp = MakeCharProp(otherUserCharInfo.mCharID, otherUserCharInfo.mLevel, otherUserCharInfo.mMaskID, 0,
            otherUserCharInfo.mListEquip, []);
        subchar_attackPower = GlobalConst.SUB_CHAR_BUFF * (charProp?.GetAttackPower(false, false, false) ?? 0);
        subchar_armorPower = GlobalConst.SUB_CHAR_BUFF * (charProp?.GetBaseArmorPower(false, false, false) ?? 0);
        subchar_lifepower = GlobalConst.SUB_CHAR_BUFF * (charProp?.GetLife() ?? 0);
    }

    /// <summary>A sample of a piece at its best level, with values drawn as the server would;
    /// null for an unknown id.</summary>
    public static ItemInfo_Equip? MakeEquipItemInRandomValue(int equipID)
    {
        if (DataMgr.Inst.GetEquipItemData(equipID) is not { } row) return null;
        var info = new ItemInfo_Equip();
        Roll(info, row, row.EnhanceLV_Max, DataMgr.Inst.GetRandomOptionDatatoRandom);
        return info;
    }

    /// <summary>Draws the values of a sample anew, with options that suit its class.</summary>
    public static void MakeEquipItemInRandomValue(EquipItem_Client equipclient) =>
        Roll(equipclient.ItemInfo, equipclient.ItemData, equipclient.EnhanceMaxLevel,
            () => DataMgr.Inst.GetRandomOptionDatatoRandom(equipclient.ItemData.CharacterClass));

    static void Roll(ItemInfo_Equip info, EquipItemData row, int level, Func<RandomOptionData?> drawOption)
    {
        var random = RandomNumber.Inst;
        float steps = level / Math.Max(1, (float)DataMgr.Inst.GetFormulaValue(FORMULA.RANDOMOPTION_ENHANCELV));
        for (int i = 0; i < row.NoOfRandomOption && i < info.mRandomAbilityID.Length; i++)
        {
            if (drawOption() is not { } option) break;
            info.mRandomAbilityID[i] = option.Index;
            info.mRandomAbilityValue[i] =
                random.NextFloat(option.Ability_MinValue, option.Ability_MaxValue) + option.Ability_Growth * steps;
        }
        for (int i = 0; i < row.StructSUBABILITY.Length && i < info.mSubAbilityValue.Length
            && row.StructSUBABILITY[i].SubAbility_Type != 0; i++)
            info.mSubAbilityValue[i] = random.NextFloat(row.StructSUBABILITY[i].SubAbility_Value_Min,
                row.StructSUBABILITY[i].SubAbility_Value_Max);
        info.mMainAbilityValue =
            random.NextFloat(row.MainAbility_Value_Min, row.MainAbility_Value_Max) + row.Enhance_Growth * level
                + (DataMgr.Inst.GetReforgeData(info.mReforgeID)?.Reforge_Growth ?? 0);
    }
}
