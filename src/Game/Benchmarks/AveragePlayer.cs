using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Rules;
using Brightmere.Server;
using Brightmere.Server.State;
using quorvane_netmodule;
using static Brightmere.Protocol.MSG_ID;

namespace Brightmere.Game;

/// <summary>
/// Somebody with three short sittings a day, who plays under the server's own rules by the requests that the game
/// sends. He goes down the road as far as he dares, visits whatever else has opened, wears the best he has,
/// and spends his money on what makes him stronger.
/// </summary>
sealed partial class AveragePlayer : IDisposable
{
    static readonly int[] sittings = [8, 13, 20], evening = [20];
    /// <summary>How likely a victory must be before he goes to a new place.</summary>
    const float Even = 0.6f;
    /// <summary>After this he begins no more battles in a sitting.</summary>
    static readonly TimeSpan sitting = TimeSpan.FromMinutes(25);
    /// <summary>What part of his life he expects to pay at most in battles that he knows: where he would sooner win
    /// than lose, and where he wants to win for sure.</summary>
    const float Hopeful = 0.86f, Bold = 0.75f, Safe = 0.64f;
    /// <summary>After so many defeats at a place he leaves it for this sitting.</summary>
    const int Patience = 2;
    public const int Month = 30;
    public const string Places = "places", Quests = "quests", Worn = "pieces worn", Rewards = "rewards of modes";

    readonly DataMgr data;
    readonly BattleOdds odds;
    readonly Trial trial;
    readonly Player player;
    readonly Dictionary<int, int> defeats = [];
    string doing = "";
    int today;

    /// <summary>He has a third of the others' time.</summary>
    public bool IsBusy { get; init; }
    /// <summary>He has just begun, takes every place of the road as it comes, wears what he finds as it is, and has no
    /// eye for the forge, the shops and those who ask him for help.</summary>
    public bool IsCareless { get; init; }

    public AveragePlayer(DataMgr data, int hero, string content, int luck = 0, string? folder = null)
    {
        RandomNumber.Inst.Seed(hero + luck);
        (this.data, odds, trial) = (data, new(data, content), new(data, hero, seed: hero + luck, folder));
        player = trial.Player;
    }

    public void Dispose() => trial.Dispose();

    public Player Player => player;
    /// <summary>Writes the account into the folder that was given for it.</summary>
    public void Save() => trial.Save();
    public Ledger Ledger { get; } = new();
    public int Battles { get; private set; }
    public int Lost { get; private set; }
    /// <summary>How long he played today.</summary>
    public double Minutes { get; private set; }
    /// <summary>The tower's highest floor that he has won.</summary>
    public int Floor { get; private set; }
    /// <summary>His place in the arena, and by how many points he is ahead of the best other.</summary>
    public (int Place, int Lead) Ring { get; private set; }
    /// <summary>His last place among those who struck a world boss.</summary>
    public int DreamPlace { get; private set; }
    /// <summary>The weekly and monthly missions, and how many days each took him.</summary>
    public SortedDictionary<int, List<int>> Missions { get; } = [];
    /// <summary>The running week and month, and the days on which he began them.</summary>
    readonly Dictionary<MISSIONTYPE, (int Period, int Day)> periods = [];
    /// <summary>Called before each battle of the road and of quests.</summary>
    public Action<StageData> Enters { get; set; } = _ => { };
    /// <summary>What was new today, by its kind: places, quests, pieces worn, and the rewards of modes.</summary>
    public Dictionary<string, int> News { get; private set; } = [];
    readonly HashSet<(string Kind, long Which)> known = [];

    /// <summary>The highest prizes of seasons and rankings, by their letters and kinds.</summary>
    readonly Dictionary<(int Title, GiftKind Kind), int> prizes = [];

    /// <summary>A prize is new when it is higher than all before.</summary>
    void NotePrize(Letter letter)
    {
        var prize = (letter.TitleText, letter.Gift);
        if (letter.Amount <= prizes.GetValueOrDefault(prize)) return;
        prizes[prize] = letter.Amount;
        Note(Rewards, letter.Index);
    }

    void NoteMission(int mission)
    {
        var row = data.GetMissionData(mission);
        if (row is null or { MissionType: MISSIONTYPE.DAILY or MISSIONTYPE.DAILY_MASTER }) return;
        if (!Missions.TryGetValue(mission, out var days)) Missions[mission] = days = [];
        days.Add(1 + today - periods[row.MissionType].Day);
    }

    void Note(string kind, long which) { if (known.Add((kind, which))) News[kind] = News.GetValueOrDefault(kind) + 1; }

    /// <summary>The heroes of all classes as they first come to each stage of the road; where they don't come in
    /// a month, as they are then.</summary>
    public static Dictionary<(CHARACTERCLASS, string Stage), Champion> Arrivals(DataMgr data, string content,
        int luck = 0, int days = Month)
    {
        var arrivals = new Dictionary<(CHARACTERCLASS, string), Champion>();
        foreach (var hero in data._pcDataTable)
        {
            using var life = new AveragePlayer(data, hero.Index, content, luck);
            void Come(StageData stage)
            {
                var key = (hero.CharacterClass, stage.Template_Name);
                if (!arrivals.ContainsKey(key)) arrivals[key] = Champion.Of(life.Player);
            }
            life.Enters = Come;
            for (int day = 1; day <= days; day++) life.Live(day);
            data._stageDataTable.FindAll(stage => stage.StageType is STAGETYPE.MAIN or STAGETYPE.SUB).ForEach(Come);
        }
        return arrivals;
    }

    /// <summary>Heroes of all classes as they went into their battles, careless ones and others, and what their attack
    /// and armour make together. In two months some grow up to the road's end; only the finest are beyond it.</summary>
    public static Dictionary<CHARACTERCLASS, List<(Champion Hero, float Might)>> Company(DataMgr data, string content,
        int luck)
    {
        const int months = 2, every = 4;
        return data._pcDataTable.ToDictionary(hero => hero.CharacterClass, hero =>
        {
            var finest = Recruit.Make(data, hero.CharacterClass, Recruit.Finest, luck);
            var company = new List<(Champion, float)> { (Champion.Of(finest), MightOf(finest)) };
            foreach (bool careless in (bool[])[true, false])
            {
                using var life = new AveragePlayer(data, hero.Index, content, luck) { IsCareless = careless };
                int battles = 0;
                life.Enters = _ =>
                {
                    if (battles++ % every == 0) company.Add((Champion.Of(life.player), MightOf(life.player)));
                };
                for (int day = 1; day <= (careless ? 1 : months) * Month; day++) life.Live(day);
            }
            return company;
        });
    }

    internal static float MightOf(Player hero) =>
        hero.Fighter.GetAttackPower(false, false, false) * Power.Guard(hero.Fighter);

    T? Ask<T>(short id, IWire? request = null) where T : ResBase
    {
        var before = Ledger.Look(player.Purse);
        var reply = trial.Ask<T>(id, request);
        if (reply is not null) Ledger.Note(doing, before, Ledger.Look(player.Purse));
        return reply;
    }

    public void Live(int day)
    {
        (Battles, Lost, Minutes, News) = (0, 0, 0, []);
        today = day;
        foreach (int hour in IsBusy ? evening : sittings)
        {
            trial.Now = new DateTime(2026, 5, 3, hour, 0, 0, DateTimeKind.Utc).AddDays(day);
            var begun = trial.Now;
            trial.LogIn();
            defeats.Clear();
            foreach (var type in Enum.GetValues<MISSIONTYPE>())
                if (trial.World.Calendar.Period(type) is var period && periods.GetValueOrDefault(type).Period != period)
                    periods[type] = (period, day);
            // whoever has just begun wants to see the road first, and wears what he finds there
            if (player.Journey.Lessons.Count == 0) Learn();
            else if (!IsCareless)
            {
                Collect();
                Shop();
                Outfit();
                VisitModes();
            }
            while (trial.Now < begun + sitting && Fight()) { }
            if (!IsCareless)
            {
                Collect();
                Outfit();
            }
            Minutes += (trial.Now - begun).TotalMinutes;
        }
    }

    /// <summary>The first lesson gives a necklace and has it worn and enhanced. Whoever opens the account later has
    /// a name and had all lessons.</summary>
    void Learn()
    {
        Ask<ResBase>(CS_GENERAL_CHANGE_USERNAME, new Req_General_ChangeUserName { mUserNewName = "Morgana" });
        foreach (var lesson in data._tutorialDataTable)
            Ask<Res_Tutorial_ClearStep>(CS_TUTORIAL_CLEAR_STEP,
                new Req_Tutorial_ClearStep { mClearTutorialID = lesson.Index });
        Dress();
        Improve(player.Hero.Worn.mEquipItem[(int)MINORPARTS.NECKLACE]);
    }

    /// <summary>A battle that the map offers: a place of the road, or what a quest wants there.</summary>
    readonly record struct Choice(SpotInfo Spot, StageData Stage, int Quest, (float Seconds, float Cost) Odds)
    {
        public bool IsNew => Quest != 0 || Spot.mClearLevel == 0;
    }

    /// <summary>The last forty battles of the road. Side places show only while a quest leads there.</summary>
    List<Choice> Open()
    {
        var (self, journey) = (player.Fighter, player.Journey);
        var battles = journey.Spots.Select(spot => (Spot: spot, Row: data.GetSpotData(spot.mSpotID)!))
            .Where(place => place.Row.SpotType != SPOTTYPE.SUB)
            .Select(place => (place.Spot, Stage: data.GetStageData(place.Row.MainStageIndex), Quest: 0)).ToList();
        foreach (var quest in journey.Quests.Where(quest => quest.mStatus == Journey.Accepted))
            foreach (var goal in data.GetQuestData(quest.mQuestID)!.StructOBJECTIVE)
                if (!quest.mClearStageID.Contains(goal.ObjectiveStageIndex)
                    && journey.Spot(goal.ObjectiveSpotIndex) is { } spot)
                    battles.Add((spot, data.GetStageData(goal.ObjectiveStageIndex), quest.mQuestID));
        return [.. battles.Where(battle => battle.Stage is { StageType: STAGETYPE.MAIN or STAGETYPE.SUB })
            .OrderBy(battle => (Ids.Hour(battle.Stage!.Index), battle.Stage.Index)).TakeLast(40)
            .Select(battle => new Choice(battle.Spot, battle.Stage!, battle.Quest,
                odds.Of(self, battle.Stage!.Template_Name)))];
    }

    /// <summary>
    /// What is new and within his strength, and otherwise the battle that teaches most. Who has nothing left to learn
    /// hunts the last bosses for their weapons.
    /// </summary>
    bool Fight()
    {
        doing = "battles of the road";
        var open = Open();
        var next = open.Find(choice => choice.IsNew && (IsCareless || BattleOdds.Chance(choice.Odds.Cost) >= Even)
            && defeats.GetValueOrDefault(choice.Stage.Index) < Patience);
        var hopeful = open.FindAll(choice => !choice.IsNew && choice.Odds.Cost < Hopeful
            && defeats.GetValueOrDefault(choice.Stage.Index) < Patience);
        if (hopeful.Count == 0) hopeful = open[..1];
        var safe = hopeful.FindAll(choice => choice.Odds.Cost < Safe);
        if (next.Spot is null && player.Level == data.GetExpDataLast()!.Index - 1)
            next = hopeful.FindLast(choice => choice.Odds.Cost < Bold
                && data.GetSpotData(choice.Spot.mSpotID)!.SpotType == SPOTTYPE.BOSS);
        if (next.Spot is null && safe.Count > 0) next = safe.MaxBy(choice => choice.Stage.AlwaysClearReward_EXP);
        if (next.Spot is null) next = hopeful[0];
        int stage = next.Stage.Index;
        if (Ask<Res_Stage_StartGame>(CS_STAGE_START_GAME, new Req_Stage_StartGame
        { mSpotID = next.Spot.mSpotID, mStageID = stage, mQuestID = next.Quest }) is not { } start) return false;
        Enters(next.Stage);
        if (!Wins(next.Odds))
        {
            defeats[stage] = defeats.GetValueOrDefault(stage) + 1;
            Ask<ResBase>(CS_STAGE_GIVEUP_GAME, new Req_Stage_GiveupGame { mStageID = stage });
            return true;
        }
        if (Ask<Res_Stage_EndGame>(CS_STAGE_END_GAME,
            new Req_Stage_EndGame
            {
                mStageID = stage, mClearTime = Milliseconds(next.Odds),
                mListGainItem = [.. start.mlistDropItem], mComboClear = 1, mComboCount = 60,
                mKillNPCCount = 25
            }) is null)
            throw new InvalidOperationException(
                $"the victory at {next.Spot.mSpotID} after {next.Odds.Seconds:0} s was refused");
        Note(Places, stage);
        if (!IsCareless) StrikeHammer(stage);
        Dress();
        TakeQuests();
        if (player.IsBagFull && IsCareless) Sell(); else if (player.IsBagFull) Outfit();
        return true;
    }

    static int Milliseconds((float Seconds, float Cost) odds) => (int)(odds.Seconds * 1000);

    /// <summary>Fights a battle that has started.</summary>
    bool Wins((float Seconds, float Cost) odds)
    {
        Battles++;
        trial.Now = trial.Now.AddSeconds(odds.Seconds + 10);
        bool won = BattleOdds.Wins(odds.Cost, trial.World.Dice.NextDouble());
        if (!won) Lost++;
        return won;
    }

    /// <summary>Stakes the loot when there is a piece in it.</summary>
    void StrikeHammer(int stage)
    {
        if (Ask<Res_GambleHammer_GetInfo>(CS_GAMBLE_HAMMER_GET_INFO)!.mRemainGambleCnt == 0) return;
        var loot = player.Battle.Loot;
        if (loot.Keys.Any(index => player.Gear.Find(index) is not null))
            Ask<Res_GambleHammer_Use>(CS_GAMBLE_HAMMER_USE,
                new Req_GambleHammer_Use
                {
                    mStageID = stage,
                    mlistMaterial = [.. loot.Select(find => new GambleMaterial
                    { mItemIdx = find.Key, mItemCnt = (short)find.Value })]
                });
    }

    void TakeQuests()
    {
        doing = "quests";
        foreach (var quest in player.Journey.Quests.Where(quest => quest.mStatus == Journey.Completed).ToList())
            if (Ask<Res_Quest_Reward>(CS_QUEST_REWARD, new Req_Quest_Reward { mQuestID = quest.mQuestID }) is not null)
                Note(Quests, quest.mQuestID);
        foreach (var quest in data._questDataTable.Where(
            quest => quest.QuestGrade != QUESTGRADE.SEARCH && !(IsCareless && quest.QuestGrade == QUESTGRADE.SUB)
                && player.Journey.Quest(quest.Index) is null
                && quest.StructPREVQUEST.All(before => before.PrevQuestIndex == 0
                    || player.Journey.Quest(before.PrevQuestIndex)?.mStatus == Journey.Finished)))
            Ask<Res_Quest_Accept>(CS_QUEST_ACCEPT, new Req_Quest_Accept { mQuestID = quest.Index });
        foreach (var quest in Ask<Res_Quest_GetListSearchMap>(CS_QUEST_GET_LIST_SEARCH_MAP)!.mlistQuest)
            Ask<Res_Quest_Accept>(CS_QUEST_ACCEPT, new Req_Quest_Accept { mQuestID = quest.mQuestID });
    }

    /// <summary>Takes all that waits: the day's gift, missions, gifts for stars, letters, chests,
    /// and what scouts and mines bring.</summary>
    void Collect()
    {
        TakeQuests();
        doing = "missions";
        for (byte type = 0; type < 2; type++)
            foreach (var mission in Ask<Res_Mission_GetList>(CS_MISSION_GET_LIST,
                new Req_Mission_GetList { mType = type })!.mMissionList)
                if (mission.mReward == 1 && Ask<Res_Mission_Reward>(CS_MISSION_REWARD,
                    new Req_Mission_Reward { mListMissionID = [mission.mMissionID] }) is not null)
                    NoteMission(mission.mMissionID);
        doing = "gifts for stars";
        while (Ask<Res_Stage_Reward_TotalClearStar>(CS_STAGE_REWARD_TOTAL_CLEAR_STAR) is not null) { }
        Scout();
        Ask<Res_Event_AttendGame>(CS_EVENT_ATTEND_GAME);
        foreach (int contract in player.Receipts.Subscriptions.Keys.ToList())
            Ask<Res_Shop_RecvMonthlyItem>(CS_SHOP_RECV_MONTHLY_ITEM,
                new Req_Shop_RecvMonthlyItem { mShopID = contract });
        foreach (var letter in player.Mailbox.Letters.Where(letter => !letter.IsTaken && letter.Gift != GiftKind.None)
            .ToList())
        {
            doing = letter.TitleText switch
            {
                311_001 or 311_012 or 311_013 => "friends",
                311_002 => "attendance",
                311_003 => "arena",
                311_004 or 311_005 or 311_006 => "world boss",
                311_007 or 311_008 => "contracts",
                _ => "other letters"
            };
            if (doing is "arena" or "world boss") NotePrize(letter);
            Ask<Res_Post_ReceiveGift>(CS_POST_RECEIVE_GIFT, new Req_Post_ReceiveGift { mPostListIdx = [letter.Index] });
        }
        doing = "chests";
        var coffer = trial.World.Get<Coffer>(player.Account);
        for (byte slot = 0; slot < 2; slot++)
        {
            Ask<Res_Chestbox_Open>(CS_CHESTBOX_OPEN, new Req_Chestbox_Open { mChestboxSlotID = slot });
            if (coffer.Held.FirstOrDefault(held => held.Value > 0).Key is not 0 and var chest)
                Ask<Res_Chestbox_Assign>(CS_CHESTBOX_ASSIGN,
                    new Req_Chestbox_Assign { mChestboxSlotID = slot, mChestboxItemID = chest });
        }
    }
}
