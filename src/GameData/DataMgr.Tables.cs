/*
 * Holds the game's data as one typed table for each kind of row and gathers the tables in one
 * list. DataFile works through such a list: reading looks up each table name of a file in it,
 * ignoring case, and writing puts out each table's name and then its rows. The query methods of
 * DataMgr use the fields directly, whereas Table and Add find a table by its row type and take the
 * first that fits. Two tables with the same row type, or with names that differ only in case,
 * would therefore hide the later one.
 */
namespace Brightmere.GameData;

public sealed partial class DataMgr
{
    /// <summary>
    /// Other rows refer to their texts by an id in this table, such as StringIndex;
    /// GetStringNameData and GetStringDescData then choose the column for the player's language.
    /// </summary>
    public readonly DataTable<StringData> _stringDataTable = new("String");
    public readonly DataTable<AbilityData> _abilityDataTable = new("Ability");
    /// <summary>
    /// One tuning value may have several rows, each for a range from MinLv to MaxLv, so lookups go
    /// by the row's Name through _formulaDic instead of by id. Where ranges overlap, the first row
    /// in table order wins.
    /// </summary>
    public readonly DataTable<FormulaData> _formulaDataTable = new("Formula") { KeepsRows = true };
    public readonly DataTable<EquipItemData> _equipItemDataTable = new("Equipment");
    public readonly DataTable<MaterialItemData> _materialItemDataTable = new("Material");
    public readonly DataTable<GoodsItemData> _goodsItemDataTable = new("Goods");
    public readonly DataTable<SpiritItemData> _spiritItemDataTable = new("Spirit");
    public readonly DataTable<MaskItemData> _maskDataTable = new("Mask");
    public readonly DataTable<SetData> _setDataTable = new("Set");
    public readonly DataTable<ItemPocketData> _itemPocketDataTable = new("ItemPocket");
    public readonly DataTable<ReforgeData> _reforgeDataTable = new("Reforge");
    public readonly DataTable<NPCData> _npcDataTable = new("NPC");
    public readonly DataTable<PCData> _pcDataTable = new("PC");
    /// <summary>
    /// A skill has a row for each level and stack, and its id carries both; IsFirstLevel reads them
    /// back to list a skill once.
    /// </summary>
    public readonly DataTable<ActiveSkillData> _activeSkillDataTable = new("ActiveSkill");
    public readonly DataTable<SkillObjectData> _skillObjectDataTable = new("SkillObject");
    public readonly DataTable<PassiveSkillData> _passiveSkillDataTable = new("PassiveSkill");
    /// <summary>
    /// Row order matters here: GetNextSpotDataByIndex answers the row that follows in the table,
    /// not the next higher id. The stage table has the same rule.
    /// </summary>
    public readonly DataTable<SpotData> _spotDataTable = new("Spot");
    public readonly DataTable<StageData> _stageDataTable = new("Stage");
    public readonly DataTable<RandomOptionData> _randomOptionDataTable = new("RandomOption");
    /// <summary>
    /// Rows must stand in rising order of Accumulate_EXP, because NextLevel takes the first row
    /// above a total and its callers treat the row before it as the level reached.
    /// </summary>
    public readonly DataTable<EXPData> _expDataTable = new("Exp");
    public readonly DataTable<QuestData> _questDataTable = new("Quest");
    public readonly DataTable<QuestRewardData> _questRewardDataTable = new("QuestReward");
    public readonly DataTable<CityNPCData> _cityNPCDataTable = new("CityNPC");
    public readonly DataTable<MineData> _mineDataTable = new("Mine");
    public readonly DataTable<ChestItemData> _chestItemDataTable = new("ChestItem");
    public readonly DataTable<ChestRewardData> _chestRewardDataTable = new("ChestReward");
    public readonly DataTable<SearchData> _searchDataTable = new("Search");
    public readonly DataTable<CorpsBattleData> _corpsBattleDataTable = new("CorpsBattle");
    public readonly DataTable<CorpsBattleRankData> _corpsBattleRankDataTable = new("CorpsBattleRank");
    public readonly DataTable<MerchantData> _merchantDataTable = new("Merchant");
    public readonly DataTable<ArenaData> _arenaDataTable = new("Arena");
    public readonly DataTable<InfiniteTowerData> _infiniteTowerDataTable = new("InfiniteTower");
    public readonly DataTable<DungeonData> _dungeonDataTable = new("Dungeon");
    public readonly DataTable<VIPData> _vipDataTable = new("VIP");
    public readonly DataTable<FaceData> _faceDataTable = new("Face");
    public readonly DataTable<BOTData> _botDataTable = new("BOT");
    /// <summary>
    /// The lower case does no harm when a file is read, since names are compared without regard to
    /// case.
    /// </summary>
    public readonly DataTable<CashData> _cashDataTable = new("cash");
    public readonly DataTable<ShopData> _shopDataTable = new("shop");
    /// <summary>
    /// The name in the data file differs from the field's here, as it does for the random board,
    /// the random box and the subscriptions; a file that says "ShopPackage" would be refused as an
    /// unknown table.
    /// </summary>
    public readonly DataTable<ShopPackageData> _shopPackageDataTable = new("Package");
    public readonly DataTable<ShopRandomBoardData> _shopRandomBoardDataTable = new("RandomBoard");
    public readonly DataTable<ShopRandomBoxData> _shopRandomBoxDataTable = new("RandomBox");
    public readonly DataTable<ShopSubscriptionData> _shopSubscriptionDataTable = new("subscription");
    public readonly DataTable<TutorialData> _tutorialDataTable = new("Tutorial");
    public readonly DataTable<TutorialPCData> _tutorialPCDataTable = new("TutorialPC");
    public readonly DataTable<EventData> _eventDataTable = new("Event");
    public readonly DataTable<PushData> _pushDataTable = new("Push");
    public readonly DataTable<MissionData> _missionDataTable = new("Mission");
    public readonly DataTable<AchievementData> _achievementDataTable = new("Achievement");
    public readonly DataTable<InviteRewardData> _inviteRewardDataTable = new("InviteReward");
    public readonly DataTable<StageStarRewardData> _stageStarRewardDataTable = new("StageStarReward");
    public readonly DataTable<WorldBossData> _worldBossDataTable = new("worldboss");
    public readonly DataTable<WorldBossRewardData> _worldBossRewardDataTable = new("worldbossreward");
    public readonly DataTable<LoadingTipData> _loadingTipDataTable = new("LoadingTip");
    public readonly DataTable<CostumeData> _costumeDataTable = new("Costume");

    /// <summary>Every table, in the order in which a file's table names are compared.</summary>
    public readonly IReadOnlyList<IDataTable> Tables;

    /// <summary>
    /// Field initialisers run before this body, so the tables exist when the list is built. A new
    /// table needs both its field and an entry here: without the entry, Table and Add throw for its
    /// row type, and a reader or writer that is given this list refuses a file that names the
    /// table, or leaves its rows out. The order isn't tied to the order inside a file, because each
    /// table there is found by name.
    /// </summary>
    public DataMgr() => Tables =
    [
        _stringDataTable, _abilityDataTable, _formulaDataTable, _equipItemDataTable,
        _materialItemDataTable, _goodsItemDataTable, _spiritItemDataTable, _maskDataTable, _setDataTable,
        _itemPocketDataTable, _reforgeDataTable, _npcDataTable, _pcDataTable, _activeSkillDataTable,
        _skillObjectDataTable, _passiveSkillDataTable, _spotDataTable, _stageDataTable,
        _randomOptionDataTable, _expDataTable, _questDataTable, _questRewardDataTable, _cityNPCDataTable,
        _mineDataTable, _chestItemDataTable, _chestRewardDataTable, _searchDataTable, _corpsBattleDataTable,
        _corpsBattleRankDataTable, _merchantDataTable, _arenaDataTable, _infiniteTowerDataTable, _dungeonDataTable,
        _vipDataTable, _faceDataTable, _botDataTable, _cashDataTable, _shopDataTable,
        _shopPackageDataTable, _shopRandomBoardDataTable, _shopRandomBoxDataTable, _shopSubscriptionDataTable,
        _tutorialDataTable, _tutorialPCDataTable, _eventDataTable, _pushDataTable, _missionDataTable,
        _achievementDataTable, _inviteRewardDataTable, _stageStarRewardDataTable,
        _worldBossDataTable, _worldBossRewardDataTable,
        _loadingTipDataTable, _costumeDataTable
    ];

    /// <summary>The table of a kind of row.</summary>
    public DataTable<T> Table<T>() where T : DataRecord, new() => Tables.OfType<DataTable<T>>().First();

    /// <summary>Adds authored rows to their table.</summary>
    public void Add<T>(params IEnumerable<T> rows) where T : DataRecord, new() => Table<T>().AddRange(rows);
}
