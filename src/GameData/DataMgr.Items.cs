namespace Brightmere.GameData;

public sealed partial class DataMgr
{
    TableIndex<FORMULA, FormulaData>? formulas;
    /// <summary>The rows of each tuning value, in table order.</summary>
    TableIndex<FORMULA, FormulaData> _formulaDic => formulas ??= new(_formulaDataTable, row => row.Name);

    public EquipItemData? GetEquipItemData(int dataID) => _equipItemDataTable.ByIndex(dataID);
    public MaskItemData? GetMaskItemData(int dataID) => _maskDataTable.ByIndex(dataID);
    public SpiritItemData? GetSpiritItemData(int dataID) => _spiritItemDataTable.ByIndex(dataID);
    public MaterialItemData? GetMaterialItemData(int dataID) => _materialItemDataTable.ByIndex(dataID);
    public GoodsItemData? GetGoodsItemData(int dataID) => _goodsItemDataTable.ByIndex(dataID);
    public ChestItemData? GetChestItemData(int Index) => _chestItemDataTable.ByIndex(Index);
    public ItemPocketData? GetItemPocketData(int dataID) => _itemPocketDataTable.ByIndex(dataID);
    public ReforgeData? GetReforgeData(int dataID) => _reforgeDataTable.ByIndex(dataID);
    public SetData? GetSetData(int dataID) => _setDataTable.ByIndex(dataID);
    public CostumeData? GetCostumeData(int CostumeID) => _costumeDataTable.ByIndex(CostumeID);

    /// <summary>The row of an item of any kind; the id's leading digits say which table holds it.</summary>
    public ItemBaseData? GetItemData(int dataID) => GlobalFunction.GetItemType(dataID) switch
    {
        ITEMTYPE.EQUIPMENT => GetEquipItemData(dataID),
        ITEMTYPE.MASK => GetMaskItemData(dataID),
        ITEMTYPE.SPIRIT => GetSpiritItemData(dataID),
        ITEMTYPE.MATERIAL => GetMaterialItemData(dataID),
        ITEMTYPE.GOODS => GetGoodsItemData(dataID),
        ITEMTYPE.CHEST => GetChestItemData(dataID),
        _ => null
    };

    /// <summary>Whether an item takes a place of its own in the bag: what joins a stack that is held doesn't, and
    /// spirits, mask shards and Second Thoughts never do.</summary>
    public bool TakesPlace(int item, bool isHeld = false) => GlobalFunction.GetItemType(item) switch
    {
        ITEMTYPE.EQUIPMENT => true,
        ITEMTYPE.GOODS => !isHeld,
        ITEMTYPE.MATERIAL => !isHeld && GetMaterialItemData(item)?.ItemType is ITEMTYPE.MATERIAL
            or ITEMTYPE.DRILLINGTOOL or ITEMTYPE.ENHANCESTONE or ITEMTYPE.METEORPOWDER,
        _ => false
    };

    /// <summary>Also answers the highest enhancement level of a piece of equipment, 0 for everything else.</summary>
    public ItemBaseData? GetItemData(int dataID, out int upgradeMaxLv)
    {
        var item = GetItemData(dataID);
        upgradeMaxLv = item is EquipItemData equip ? equip.EnhanceLV_Max : 0;
        return item;
    }

    /// <summary>The same item in every star grade and level.</summary>
    public List<EquipItemData> GetEquipItemDataSameSlot(int dataID) =>
        _equipItemDataTable.FindAll(row => Ids.Family(row.Index) == Ids.Family(dataID));

    public List<SetData> GetSetDataList() => _setDataTable;
    public List<MaskItemData> GetMaskItemDataList() => _maskDataTable;
    public List<CostumeData> GetCostumeDataList() => _costumeDataTable;
    public List<SetData> GetAlbumSetDataList() => _setDataTable.FindAll(row => row.ShowAlbum);
    public List<CostumeData> GetCostumeDataListSelectClass(CHARACTERCLASS type) =>
        _costumeDataTable.FindAll(row => row.Limit_CharacterClass == type);
    public string GetCostumResource(int costumeID) => GetCostumeData(costumeID)?.ResourceName ?? "";

    ItemBaseData? FindPlainItem(int itemID) =>
        (ItemBaseData?)GetEquipItemData(itemID) ?? (ItemBaseData?)GetMaterialItemData(itemID)
            ?? (ItemBaseData?)GetGoodsItemData(itemID)
            ?? GetSpiritItemData(itemID);

    /// <summary>The name of a piece of equipment, a material, goods or a spirit; empty for everything else.</summary>
    public string GetItemName(int itemID) =>
        FindPlainItem(itemID) is { } item ? GetStringNameData(item.StringIndex) ?? "" : "";

    public string GetItemNameNImg(int itemID, ref string resourceName)
    {
        if (FindPlainItem(itemID) is not { } item) return "";
        resourceName = item.ResourceName;
        return GetStringNameData(item.StringIndex) ?? "";
    }

    public ITEMTYPE GetItemType(int itemID) => FindPlainItem(itemID)?.ItemType ?? ITEMTYPE.NONE;

    public NPCData? GetNPCData(int dataID) => _npcDataTable.ByIndex(dataID);
    public PCData? GetPCData(int dataID) => _pcDataTable.ByIndex(dataID);
    public PCData? GetPCData(CHARACTERCLASS charClass) => _pcDataTable.Find(row => row.CharacterClass == charClass);
    public ActiveSkillData? GetActiveSkillData(int dataID) => _activeSkillDataTable.ByIndex(dataID);
    public PassiveSkillData? GetPassiveSkillData(int dataID) => _passiveSkillDataTable.ByIndex(dataID);
    public SkillObjectData? GetSkillObjectData(int dataID) => _skillObjectDataTable.ByIndex(dataID);
    public BOTData? GetBOTData(int Index) => _botDataTable.ByIndex(Index);
    public FaceData? GetFaceData(int dataID) => _faceDataTable.ByIndex(dataID);
    public bool IsActiveSkillData(int dataID) => GetActiveSkillData(dataID) != null;
    public bool IsPassiveSkillData(int dataID) => GetPassiveSkillData(dataID) != null;
    public bool IsSkillObjectData(int dataID) => GetSkillObjectData(dataID) != null;
    public AbilityData? GetAbilityData(ABILITY ability) => _abilityDataTable.ByIndex((int)ability);

    static bool IsFirstLevel(int skillID) =>
        GlobalFunction.GetSkillStack(skillID) == 0 && GlobalFunction.GetSkillLevel(skillID) == 1;

    /// <summary>The class's own skills of a kind that the skill screens list; unique leaves one row a skill,
    /// its first level.</summary>
    public List<ActiveSkillData> GetAllActiveSkillData(CHARACTERCLASS charClass, SKILLTYPE skillType, bool unique) =>
        _activeSkillDataTable.FindAll(row =>
            row.CharacterClass == charClass && row.SkillType == skillType && row.DisplayUI
                && (!unique || IsFirstLevel(row.Index)));

    /// <summary>As for active skills, with those that serve every class.</summary>
    public List<PassiveSkillData> GetAllPassiveSkillData(CHARACTERCLASS charClass, SKILLTYPE skillType, bool unique) =>
        _passiveSkillDataTable.FindAll(row =>
            (row.CharacterClass == charClass || row.CharacterClass == CHARACTERCLASS.COMMON)
                && row.SkillType == skillType && row.DisplayUI
                && (!unique || IsFirstLevel(row.Index)));

    /// <summary>The name of the skill that a spirit raises.</summary>
    public string GetSkillNameBySpirit(int spirtIndex)
    {
        int? text = _activeSkillDataTable.Find(row => row.SpiritIndex == spirtIndex)?.StringIndex
            ?? _passiveSkillDataTable.Find(row => row.SpiritIndex == spirtIndex)?.StringIndex;
        return text is { } id ? GetStringNameData(id) ?? "" : "";
    }

    public List<FaceData> GetFaceDataBy(FACECATEGORY category, FACEREWARDTYPE rewardType, CHARACTERCLASS charClass) =>
        _faceDataTable.FindAll(row =>
            row.Category == category && row.Reward_Type == rewardType
                && (row.CharacterClass == charClass || row.CharacterClass == CHARACTERCLASS.COMMON));

    public BOTData? GetRandomBOTData() => Draw(_botDataTable);

    public RandomOptionData? GetRandomOptionData(int dataID) => _randomOptionDataTable.ByIndex(dataID);
    public RandomOptionData? GetRandomOptionDataByType(ABILITY abilType, int starGrade) =>
        _randomOptionDataTable.Find(row => row.Ability_Type == abilType && row.StarGrade == starGrade);
    public RandomOptionData? GetRandomOptionDatatoRandom() => Draw(_randomOptionDataTable);
    /// <summary>An option that the class can roll, each as likely as the others.</summary>
    public RandomOptionData? GetRandomOptionDatatoRandom(CHARACTERCLASS charclass) =>
        Draw(_randomOptionDataTable.FindAll(
            row => row.CharacterClass == charclass || row.CharacterClass == CHARACTERCLASS.COMMON));

    static T? Draw<T>(List<T> rows) where T : class =>
        rows.Count == 0 ? null : rows[RandomNumber.Inst.Next(0, rows.Count - 1)];

    /// <summary>A tuning value; 0 when the data lacks it.</summary>
    public double GetFormulaValue(FORMULA formula) => _formulaDic.First(formula)?.Value ?? 0;

    /// <summary>A tuning value that differs by level.</summary>
    public double GetFormulaValueByLevel(FORMULA formula, int level)
    {
        if (_formulaDic[formula] is { } rows)
            foreach (var row in rows) if (row.MinLv <= level && level <= row.MaxLv) return row.Value;
        return 0;
    }

    public float GetFormulaMinLv(FORMULA formula) => _formulaDic.First(formula)?.MinLv ?? 0;
    public float GetFormulaMaxLv(FORMULA formula) => _formulaDic.First(formula)?.MaxLv ?? 0;
}
