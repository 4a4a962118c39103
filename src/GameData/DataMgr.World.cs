/*
 * Answers questions about spots, stages, experience, quests, events, battles and the shop from the
 * tables of DataMgr. Lookups by id go through ByIndex; the other single-row lookups scan in table
 * order and answer the first match, or null when there is none, so row order decides between
 * duplicates. Filtered lists are new lists, but the methods that return a whole table hand out the
 * table itself, and adding, removing or sorting there changes the data for everyone. The
 * experience methods all rest on NextLevel, which needs rows in rising order of experience.
 */
namespace Brightmere.GameData;

public sealed partial class DataMgr
{
    public SpotData? GetSpotData(int dataID) => _spotDataTable.ByIndex(dataID);
    public StageData? GetStageData(int dataID) => _stageDataTable.ByIndex(dataID);
    /// <summary>
    /// This is the live table, not a copy; sorting it would also change what GetNextSpotDataByIndex
    /// answers.
    /// </summary>
    public List<SpotData> GetSpotDataList() => _spotDataTable;
    /// <summary>
    /// Next means next in the table: with ids in the order 10, 30, 20, the spot after 10 is 30.
    /// </summary>
    public SpotData? GetNextSpotDataByIndex(int dataID) => Next(_spotDataTable, dataID);
    public StageData? GetNextStageDataByIndex(int dataID) => Next(_stageDataTable, dataID);

    /// <summary>
    /// Null has two meanings here, an id that isn't in the table and a row that is the last; a
    /// caller that must tell them apart has to look up the id first.
    /// </summary>
    static T? Next<T>(List<T> rows, int dataID) where T : DataRecord
    {
        int at = rows.FindIndex(row => row.Index == dataID);
        // The test for at >= 0 matters, because an unknown id gives -1, and -1 + 1 would wrongly
        // answer the first row.
        return at >= 0 && at + 1 < rows.Count ? rows[at + 1] : null;
    }

    /// <summary>
    /// The theme alone isn't enough, since spots of other types can share it; the type CITY picks
    /// the town among them.
    /// </summary>
    public SpotData? GetCitySpotData(THEME theme) =>
        _spotDataTable.Find(row => row.Theme == theme && row.SpotType == SPOTTYPE.CITY);
    public List<SpotData> GetListSpotDataBySpotType(SPOTTYPE spotType) =>
        _spotDataTable.FindAll(row => row.SpotType == spotType);
    public SpotData? GetSpotDataByStage(int stageIndex) => _spotDataTable.Find(row => row.MainStageIndex == stageIndex);
    /// <summary>The spot whose id carries these two stage numbers.</summary>
    public SpotData? GetSpotDataByStageNo(int stageNo1, int stageNo2) => _spotDataTable.Find(row =>
        Util.GetDigitVaule(row.Index, 1000000, 100) == stageNo1
            && Util.GetDigitVaule(row.Index, 10000, 100) == stageNo2);
    /// <summary>
    /// The number is compared as it stands, so passing 0 finds the first stage whose
    /// Open_SearchRegion_Index is 0.
    /// </summary>
    public StageData? GetStageDataBySearchRegion(int searchIndex) =>
        _stageDataTable.Find(row => row.Open_SearchRegion_Index == searchIndex);
    public List<StageData> GetStageDataByStageType(STAGETYPE type) =>
        _stageDataTable.FindAll(row => row.StageType == type);

    /// <summary>
    /// The level itself is the row's id, which is why GetExpDataLevel can answer Index as the
    /// level.
    /// </summary>
    public EXPData? GetExpData(int level) => _expDataTable.ByIndex(level);
    /// <summary>
    /// Last in table order, which by the rule at NextLevel is the closing level that nobody
    /// reaches, not the highest level a player can have. Null when the table is empty.
    /// </summary>
    public EXPData? GetExpDataLast() => _expDataTable.LastOrDefault();

    /// <summary>The place of the first level that a total of experience doesn't reach.
    /// The table ends with a level that nobody reaches.</summary>
    int NextLevel(int exp) => _expDataTable.FindIndex(row => row.Accumulate_EXP > exp);

    /// <summary>
    /// The level reached is the row before NextLevel's. With totals of 0, 100 and 250, an exp of
    /// 120 gives next = 2 and so the row of 100; exactly 100 gives the same row, because NextLevel
    /// compares strictly. The pattern &gt; 0 shuts out two cases that end in null: -1, when no
    /// total is above exp, and 0, when even the first row is above it.
    /// </summary>
    public EXPData? GetExpDataByExp(int exp) => NextLevel(exp) is > 0 and var next ? _expDataTable[next - 1] : null;
    /// <summary>
    /// An answer of 0 means that no level fits, either because exp lies below the first row or
    /// because it reaches the last.
    /// </summary>
    public int GetExpDataLevel(int exp) => GetExpDataByExp(exp)?.Index ?? 0;
    /// <summary>The experience gained inside the level.</summary>
    public int GetExpDataPureExp(int exp) => GetExpDataByExp(exp) is { } level ? exp - level.Accumulate_EXP : 0;
    /// <summary>The experience that the level takes.</summary>
    public int GetExpDataPureMaxExp(int exp) =>
        NextLevel(exp) is > 0 and var next
            ? _expDataTable[next].Accumulate_EXP - _expDataTable[next - 1].Accumulate_EXP : 0;

    /// <summary>How much of the way to the next level is done; 1 at the highest.</summary>
    public float GetExpShare(int exp) =>
        GetExpDataLevel(exp) < GlobalConst.CharMaxLevel && GetExpDataPureMaxExp(exp) is > 0 and var span
            ? GetExpDataPureExp(exp) / (float)span : 1;

    /// <summary>The level at which a class gains a skill, whatever the skill's own level.</summary>
    public EXPData? GetExpDataByGetSkill(CHARACTERCLASS charClass, int skillid) => _expDataTable.Find(row =>
        row.StructCLASSSTATGROUP.Any(group =>
            group.CharacterClass == charClass && group.GetSkill != 0
                && Ids.Family(group.GetSkill) == Ids.Family(skillid)));

    public QuestData? GetQuestData(int Index) => _questDataTable.ByIndex(Index);
    public QuestRewardData? GetQuestRewardData(int Index) => _questRewardDataTable.ByIndex(Index);
    public MissionData? GetMissionData(int index) => _missionDataTable.ByIndex(index);
    public AchievementData? GetAchievementData(int index) => _achievementDataTable.ByIndex(index);
    public TutorialData? GetTutorialData(int Index) => _tutorialDataTable.ByIndex(Index);
    public EventData? GetEventData(int dataID) => _eventDataTable.ByIndex(dataID);
    public PushData? GetPushData(int dataID) => _pushDataTable.ByIndex(dataID);
    public InviteRewardData? GetInviteRewardData(int index) => _inviteRewardDataTable.ByIndex(index);
    public LoadingTipData? GetLoadingTipByIndex(int index) => _loadingTipDataTable.ByIndex(index);
    /// <summary>
    /// The live table, unlike the lists below that are filtered by a type; the same goes for the
    /// other methods without parameters in this group.
    /// </summary>
    public List<QuestData> GetQuestData() => _questDataTable;
    public List<MissionData> GetMissionDataList() => _missionDataTable;
    public List<AchievementData> GetAchievementDataList() => _achievementDataTable;
    public List<TutorialData> GetTutorialDataList() => _tutorialDataTable;
    public List<PushData> GetPushDataList() => _pushDataTable;
    public List<StageStarRewardData> GetStageStarRewardDataList() => _stageStarRewardDataTable;
    public List<LoadingTipData> GetLoadingTipList() => _loadingTipDataTable;
    /// <summary>
    /// The result is a new list, empty when no mission has the type, so callers may sort or trim it
    /// without touching the table.
    /// </summary>
    public List<MissionData> GetMissionDataList(MISSIONTYPE type) =>
        _missionDataTable.FindAll(row => row.MissionType == type);
    public List<AchievementData> GetAchievementDataList(MISSIONTYPE type) =>
        _achievementDataTable.FindAll(row => row.MissionType == type);
    /// <summary>The step that leads to another.</summary>
    public TutorialData? GetTutorialDataByNextIndex(int nextIndex) =>
        _tutorialDataTable.Find(row => row.Next_Tutorial_Index == nextIndex);
    /// <summary>
    /// Several tutorials may share a start condition, so the caller gets them all in table order
    /// and has to choose.
    /// </summary>
    public List<TutorialData> GetTutorialDataByStartType(TUTORIALSTARTTYPE type) =>
        _tutorialDataTable.FindAll(row => row.Start_Condition_Type == type);
    public List<TutorialData> GetTutorialDataByType(int tutorialType) =>
        _tutorialDataTable.FindAll(row => row.Tutorial_Type == tutorialType);
    /// <summary>
    /// Despite its name it answers one row, the first for the class, or null; rows for COMMON
    /// aren't used as a fallback.
    /// </summary>
    public TutorialPCData? GetTutorialPCDataList(CHARACTERCLASS charClass) =>
        _tutorialPCDataTable.Find(row => row.CharacterClass == charClass);
    /// <summary>
    /// Both values must match exactly; no member of either enumeration acts as a wildcard here,
    /// unlike NONE in GetShopDataBy.
    /// </summary>
    public List<EventData> GetEventDataListBy(EVENTPATTERN eventPattern, USERTYPE userType) =>
        _eventDataTable.FindAll(row => row.EventPattern == eventPattern && row.UserType == userType);
    public List<PushData> GetPushDataByType(PUSHTYPE pushType) =>
        _pushDataTable.FindAll(row => row.PushType == pushType);
    public List<InviteRewardData> GetInviteRewardDataList(SNSTYPE sNSType) =>
        _inviteRewardDataTable.FindAll(row => row.SNSType == sNSType);
    public List<LoadingTipData> GetAllLoadingTipByOperationPoint(OPERATIONPOINT opreationPoint) =>
        _loadingTipDataTable.FindAll(row => row.OperationPoint == opreationPoint);

    public CityNPCData? GetCityNPCData(int Index) => _cityNPCDataTable.ByIndex(Index);
    public MineData? GetMineData(int Index) => _mineDataTable.ByIndex(Index);
    public ChestRewardData? GetChestRewardData(int Index) => _chestRewardDataTable.ByIndex(Index);
    public SearchData? GetSearchData(int Index) => _searchDataTable.ByIndex(Index);
    public CorpsBattleData? GetCorpsBattleData(int Index) => _corpsBattleDataTable.ByIndex(Index);
    /// <summary>
    /// Takes the row's id, whereas the two GetCorpsBattleRankData lookups further down take the
    /// rank and the level; an id passed to the wrong one compiles when it is an int, but answers
    /// another row or null.
    /// </summary>
    public CorpsBattleRankData? GetCropsBattleRankData(int Index) => _corpsBattleRankDataTable.ByIndex(Index);
    public MerchantData? GetMerchantData(int Index) => _merchantDataTable.ByIndex(Index);
    public ArenaData? GetArenaData(int dataID) => _arenaDataTable.ByIndex(dataID);
    public InfiniteTowerData? GetInfiniteTowerData(int Index) => _infiniteTowerDataTable.ByIndex(Index);
    public DungeonData? GetDungeonData(int Index) => _dungeonDataTable.ByIndex(Index);
    public WorldBossData? GetWorldBossData(int index) => _worldBossDataTable.ByIndex(index);
    public List<SearchData> GetListSearchData() => _searchDataTable;
    public List<CorpsBattleRankData> GetListCorpsBattleRankData() => _corpsBattleRankDataTable;
    /// <summary>
    /// A property, yet it too hands out the live table.
    /// </summary>
    public List<InfiniteTowerData> InfiniteTowerDataList => _infiniteTowerDataTable;
    public List<WorldBossRewardData> GetWorldBossRewardDataList() => _worldBossRewardDataTable;
    public SearchData? GetSearchDataByRegion(THEME region) => _searchDataTable.Find(row => row.Region == region);
    public CorpsBattleRankData? GetCorpsBattleRankData(CORPSBATTLERANK rank) =>
        _corpsBattleRankDataTable.Find(row => row.Rank == rank);
    /// <summary>
    /// Only an exact level matches; a level between two rows gives null, not the nearest lower
    /// rank.
    /// </summary>
    public CorpsBattleRankData? GetCorpsBattleRankDataByLevel(int level) =>
        _corpsBattleRankDataTable.Find(row => row.Level == level);
    public ArenaData? GetArenaData(PVPTYPE type) => _arenaDataTable.Find(row => row.PVP_Type == type);
    /// <summary>
    /// Day and level together choose the dungeon, so a level that the day lacks gives null even if
    /// other days have it.
    /// </summary>
    public DungeonData? GetDungeonData(DAYTYPE dayType, int level) =>
        _dungeonDataTable.Find(row => row.Day_Type == dayType && row.Level == level);
    /// <summary>
    /// Finds the reward for one exact place, while GetWorldBossRewardDataByDailyRankRate searches
    /// the same category by range. A place without a row of its own gives null, and the caller can
    /// then turn to the range.
    /// </summary>
    public WorldBossRewardData? GetWorldBossRewardDataByDailyRanking(int rank) =>
        _worldBossRewardDataTable.Find(
            row => row.Reward_category == REWARDCATEGORY.DAILYRANKINGREWARD && row.Reward_ranking == rank);
    /// <summary>
    /// The lower bound belongs to the range and the upper doesn't, so neighbouring ranges can share
    /// a bound: with 10 to 20 and 20 to 30, a rate of 20 takes the second. A rate equal to the
    /// highest ranking_max matches nothing and gives null. Rows for exact places are in the same
    /// category, so their bounds are tested too.
    /// </summary>
    public WorldBossRewardData? GetWorldBossRewardDataByDailyRankRate(int rate) =>
        _worldBossRewardDataTable.Find(
            row => row.Reward_category == REWARDCATEGORY.DAILYRANKINGREWARD && row.ranking_min <= (float)rate
                && (float)rate < row.ranking_max);
    /// <summary>
    /// The category is the only condition, so a second row of it would never be found; the same
    /// holds for the victory reward.
    /// </summary>
    public WorldBossRewardData? GetWorldBossRewardDataByJoinReward() =>
        _worldBossRewardDataTable.Find(row => row.Reward_category == REWARDCATEGORY.DAILYJOINREWARD);
    public WorldBossRewardData? GetWorldBossRewardDataByVictoryReward() =>
        _worldBossRewardDataTable.Find(row => row.Reward_category == REWARDCATEGORY.DAILYVICTORYREWARD);

    public ShopData? GetShopData(int dataID) => _shopDataTable.ByIndex(dataID);
    public ShopPackageData? GetShopPackageData(int dataID) => _shopPackageDataTable.ByIndex(dataID);
    public ShopSubscriptionData? GetShopSubscriptionData(int dataID) => _shopSubscriptionDataTable.ByIndex(dataID);
    public VIPData? GetVIPData(int dataID) => _vipDataTable.ByIndex(dataID);
    /// <summary>
    /// The live table again, in the file's row order, which also decides the first rank that
    /// GetVIPDataByFrameIndex finds.
    /// </summary>
    public List<VIPData> GetVIPDataList() => _vipDataTable;

    /// <summary>The entries of a tab; NONE takes every way of selling, and the hot tab always shows the monthly first
    /// purchases.</summary>
    public List<ShopData> GetShopDataBy(SHOPCATEGORY shopCategory, SELLINGTYPE sellingType) =>
        _shopDataTable.FindAll(row => row.ShopCategory == shopCategory
            && (sellingType == SELLINGTYPE.NONE || row.SellingType == sellingType
                || shopCategory == SHOPCATEGORY.HOTEVENT && row.SellingType == SELLINGTYPE.FIRSTPURCHASEMONTHLY));

    /// <summary>
    /// Takes the first entry sold this way, whatever its tab; null when the shop has none.
    /// </summary>
    public ShopData? GetShopDataByDailyRuby() => _shopDataTable.Find(row => row.SellingType == SELLINGTYPE.DAILYRUBY);
    /// <summary>The board's lesser prizes.</summary>
    public List<ShopRandomBoardData> GetRandomBoardOtherData(CHARACTERCLASS charClass) =>
        _shopRandomBoardDataTable.FindAll(row =>
            row.Importance != 1 && (row.CharacterClass == charClass || row.CharacterClass == CHARACTERCLASS.COMMON));
    /// <summary>
    /// Both ends of the id range count, so min = max asks for a single row, and min above max gives
    /// an empty list.
    /// </summary>
    public List<ShopRandomBoxData> GetRandomBoxDataBy(int min, int max) =>
        _shopRandomBoxDataTable.FindAll(row => min <= row.Index && row.Index <= max);
    /// <summary>
    /// The class must match exactly here: rows for COMMON come back only when COMMON is asked for,
    /// whereas GetRandomBoardOtherData adds them for each class. A caller that wants both has to
    /// ask twice.
    /// </summary>
    public List<ShopRandomBoxData> GetRandomBoxDataBy(int min, int max, int importance,
        CHARACTERCLASS charClass, PRODUCTTYPE productType) =>
        _shopRandomBoxDataTable.FindAll(row => min <= row.Index && row.Index <= max && row.Importance == importance
            && row.CharacterClass == charClass && row.ProductType == productType);
    /// <summary>The first VIP rank that grants a profile frame.</summary>
    public VIPData? GetVIPDataByFrameIndex(int frameIndex) => _vipDataTable.Find(row =>
        row.StructREWARDGROUP.Any(
            group => group.Reward_Type == VIPREWARD.PC_FRAME && group.Reward_Index == frameIndex));
}
