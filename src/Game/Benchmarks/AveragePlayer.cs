using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Server;
using Brightmere.Server.State;
using quorvane_netmodule;
using static Brightmere.Protocol.MSG_ID;

namespace Brightmere.Game;

/// <summary>
/// Somebody with three short sittings a day, who plays under the server's own rules by the requests that the game sends. He goes down the road as far as
/// he dares, visits whatever else has opened, wears the best he has, and spends his money on what makes him stronger.
/// </summary>
sealed partial class AveragePlayer : IDisposable
{
    static readonly int[] sittings = [8, 13, 20];
    /// <summary>What part of his life he expects to pay at most, when he tries something new, and where he wants to win for sure.</summary>
    const float Hopeful = 0.95f, Safe = 0.6f;
    /// <summary>After so many defeats at a place he leaves it for this sitting.</summary>
    const int Patience = 2;
    public const int Month = 30;

    readonly DataMgr data;
    readonly BattleOdds odds;
    readonly Trial trial;
    readonly Player player;
    readonly Dictionary<int, int> defeats = [];
    string doing = "";

    public AveragePlayer(DataMgr data, int hero, string content)
    {
        RandomNumber.Inst.Seed(hero);
        (this.data, odds, trial) = (data, new(data, content), new(data, hero, seed: hero));
        player = trial.Player;
    }

    public void Dispose() => trial.Dispose();

    public Player Player => player;
    public Ledger Ledger { get; } = new();
    public int Battles { get; private set; }
    public int Lost { get; private set; }
    /// <summary>Called before each battle of the road, with its place.</summary>
    public Action<SpotData> Enters { get; set; } = _ => { };

    /// <summary>The heroes of all classes as they first come to each stage of the road, in a month.</summary>
    public static Dictionary<(CHARACTERCLASS, string Stage), Champion> Arrivals(DataMgr data, string content)
    {
        var arrivals = new Dictionary<(CHARACTERCLASS, string), Champion>();
        foreach (var hero in data._pcDataTable)
        {
            using var life = new AveragePlayer(data, hero.Index, content);
            life.Enters = spot =>
            {
                var key = (hero.CharacterClass, data.GetStageData(spot.MainStageIndex)!.Template_Name);
                if (!arrivals.ContainsKey(key)) arrivals[key] = Champion.Of(life.Player);
            };
            for (int day = 1; day <= Month; day++) life.Live(day);
        }
        return arrivals;
    }

    T? Ask<T>(short id, IWire? request = null) where T : ResBase
    {
        var before = Ledger.Look(player.Purse);
        var reply = trial.Ask<T>(id, request);
        if (reply is not null) Ledger.Note(doing, before, Ledger.Look(player.Purse));
        return reply;
    }

    public void Live(int day)
    {
        (Battles, Lost) = (0, 0);
        foreach (int hour in sittings)
        {
            trial.Now = new DateTime(2026, 5, 3, hour, 0, 0, DateTimeKind.Utc).AddDays(day);
            trial.LogIn();
            defeats.Clear();
            // whoever has just begun wants to see the road first, and wears what he finds there
            if (player.Journey.Lessons.Count == 0) Learn();
            else
            {
                Collect();
                Shop();
                Outfit();
                VisitModes();
            }
            while (Fight()) { }
            Collect();
            Outfit();
        }
    }

    /// <summary>The first lesson gives a necklace and has it worn and enhanced.</summary>
    void Learn()
    {
        foreach (var lesson in data._tutorialDataTable.Where(lesson => lesson.Reward_Type != REWARDTYPE.NONE))
            Ask<Res_Tutorial_ClearStep>(CS_TUTORIAL_CLEAR_STEP, new Req_Tutorial_ClearStep { mClearTutorialID = lesson.Index });
        Dress();
        Improve(player.Hero.Worn.mEquipItem[(int)MINORPARTS.NECKLACE]);
    }

    /// <summary>The next new spot that isn't hopeless, then what a quest asks for, then the one that teaches most.</summary>
    bool Fight()
    {
        doing = "battles of the road";
        var self = player.Fighter;
        var open = player.Journey.Spots.Select(spot => (Spot: spot, Stage: data.GetStageData(data.GetSpotData(spot.mSpotID)!.MainStageIndex)))
            .Where(choice => choice.Stage is { StageType: STAGETYPE.MAIN or STAGETYPE.SUB })
            .OrderBy(choice => choice.Stage!.RecommendedAttack_Max).TakeLast(40)
            .Select(choice => (choice.Spot, Stage: choice.Stage!, Odds: odds.Of(self, choice.Stage!.Template_Name))).ToList();
        var wanted = player.Journey.Quests.Where(quest => quest.mStatus == Journey.Accepted)
            .SelectMany(quest => data.GetQuestData(quest.mQuestID)!.StructOBJECTIVE
            .Where(goal => goal.ObjectiveStageIndex != 0 && !quest.mClearStageID.Contains(goal.ObjectiveStageIndex))
                .Select(goal => goal.ObjectiveSpotIndex)).ToHashSet();
        var hopeful = open.Where(choice => choice.Odds.Cost < Hopeful && defeats.GetValueOrDefault(choice.Spot.mSpotID) < Patience).ToList();
        if (hopeful.Count == 0) hopeful = open[..1];
        var next = hopeful.Find(choice => choice.Spot.mClearLevel == 0);
        if (next.Spot is null) next = hopeful.Find(choice => wanted.Contains(choice.Spot.mSpotID));
        if (next.Spot is null) next = hopeful.Where(choice => choice.Odds.Cost < Safe).DefaultIfEmpty().MaxBy(choice => choice.Stage?.AlwaysClearReward_EXP);
        if (next.Spot is null) next = hopeful[0];
        int stage = next.Stage.Index;
        if (Ask<Res_Stage_StartGame>(CS_STAGE_START_GAME,
            new Req_Stage_StartGame { mSpotID = next.Spot.mSpotID, mStageID = stage }) is not { } start) return false;
        Enters(data.GetSpotData(next.Spot.mSpotID)!);
        if (!Wins(next.Odds))
        {
            defeats[next.Spot.mSpotID] = defeats.GetValueOrDefault(next.Spot.mSpotID) + 1;
            Ask<ResBase>(CS_STAGE_GIVEUP_GAME, new Req_Stage_GiveupGame { mStageID = stage });
            return true;
        }
        if (Ask<Res_Stage_EndGame>(CS_STAGE_END_GAME, new Req_Stage_EndGame { mStageID = stage, mClearTime = Milliseconds(next.Odds),
            mListGainItem = [.. start.mlistDropItem], mComboClear = 1, mComboCount = 60, mKillNPCCount = 25 }) is null)
            throw new InvalidOperationException($"the victory at {next.Spot.mSpotID} after {next.Odds.Seconds:0} s was refused");
        StrikeHammer(stage);
        Dress();
        TakeQuests();
        if (player.IsBagFull) Outfit();
        return true;
    }

    static int Milliseconds((float Seconds, float Cost) odds) => (int)(odds.Seconds * 1000);

    /// <summary>Fights a battle that has started: some go better than expected, some worse.</summary>
    bool Wins((float Seconds, float Cost) odds)
    {
        Battles++;
        trial.Now = trial.Now.AddSeconds(odds.Seconds + 10);
        bool won = odds.Cost * (0.4 + 1.2 * trial.World.Dice.NextDouble()) <= 1;
        if (!won) Lost++;
        return won;
    }

    /// <summary>Stakes a piece that he has no use for.</summary>
    void StrikeHammer(int stage)
    {
        if (Ask<Res_GambleHammer_GetInfo>(CS_GAMBLE_HAMMER_GET_INFO)!.mRemainGambleCnt == 0) return;
        if (player.Battle.Loot.Keys.FirstOrDefault(index => player.Gear.Find(index) is not null) is not 0 and var piece)
            Ask<Res_GambleHammer_Use>(CS_GAMBLE_HAMMER_USE,
                new Req_GambleHammer_Use { mStageID = stage, mlistMaterial = [new() { mItemIdx = piece, mItemCnt = 1 }] });
    }

    void TakeQuests()
    {
        doing = "quests";
        foreach (var quest in player.Journey.Quests.Where(quest => quest.mStatus == Journey.Completed).ToList())
            Ask<Res_Quest_Reward>(CS_QUEST_REWARD, new Req_Quest_Reward { mQuestID = quest.mQuestID });
        foreach (var quest in data._questDataTable.Where(quest => quest.QuestGrade != QUESTGRADE.SEARCH && player.Journey.Quest(quest.Index) is null
            && quest.StructPREVQUEST.All(before => before.PrevQuestIndex == 0 || player.Journey.Quest(before.PrevQuestIndex)?.mStatus == Journey.Finished)))
            Ask<Res_Quest_Accept>(CS_QUEST_ACCEPT, new Req_Quest_Accept { mQuestID = quest.Index });
        foreach (var quest in Ask<Res_Quest_GetListSearchMap>(CS_QUEST_GET_LIST_SEARCH_MAP)!.mlistQuest)
            Ask<Res_Quest_Accept>(CS_QUEST_ACCEPT, new Req_Quest_Accept { mQuestID = quest.mQuestID });
    }

    /// <summary>Takes all that waits: the day's gift, missions, gifts for stars, letters, chests, and what scouts and mines bring.</summary>
    void Collect()
    {
        TakeQuests();
        doing = "missions";
        for (byte type = 0; type < 2; type++)
            foreach (var mission in Ask<Res_Mission_GetList>(CS_MISSION_GET_LIST, new Req_Mission_GetList { mType = type })!.mMissionList)
                if (mission.mReward == 1) Ask<Res_Mission_Reward>(CS_MISSION_REWARD, new Req_Mission_Reward { mListMissionID = [mission.mMissionID] });
        doing = "gifts for stars";
        while (Ask<Res_Stage_Reward_TotalClearStar>(CS_STAGE_REWARD_TOTAL_CLEAR_STAR) is not null) { }
        Scout();
        Ask<Res_Event_AttendGame>(CS_EVENT_ATTEND_GAME);
        foreach (int contract in player.Receipts.Subscriptions.Keys.ToList())
            Ask<Res_Shop_RecvMonthlyItem>(CS_SHOP_RECV_MONTHLY_ITEM, new Req_Shop_RecvMonthlyItem { mShopID = contract });
        foreach (var letter in player.Mailbox.Letters.Where(letter => !letter.IsTaken && letter.Gift != GiftKind.None).ToList())
        {
            doing = letter.TitleText switch
            {
                311_001 => "friends", 311_002 => "attendance", 311_003 => "arena", 311_004 or 311_005 or 311_006 => "world boss",
                    311_007 or 311_008 => "contracts",
                _ => "other letters"
            };
            Ask<Res_Post_ReceiveGift>(CS_POST_RECEIVE_GIFT, new Req_Post_ReceiveGift { mPostListIdx = [letter.Index] });
        }
        doing = "chests";
        var coffer = trial.World.Get<Coffer>(player.Account);
        for (byte slot = 0; slot < 2; slot++)
        {
            Ask<Res_Chestbox_Open>(CS_CHESTBOX_OPEN, new Req_Chestbox_Open { mChestboxSlotID = slot });
            if (coffer.Held.FirstOrDefault(held => held.Value > 0).Key is not 0 and var chest)
                Ask<Res_Chestbox_Assign>(CS_CHESTBOX_ASSIGN, new Req_Chestbox_Assign { mChestboxSlotID = slot, mChestboxItemID = chest });
        }
    }
}
