using System.Globalization;
using System.Xml.Linq;
using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Rules;
using Brightmere.Server;
using Brightmere.Server.Network;
using Brightmere.Server.Rules;
using Brightmere.Server.State;
using Brightmere.Server.Storage;
using quorvane_netmodule;
using static Brightmere.Protocol.MSG_ID;

namespace Brightmere.Game;

/// <summary>
/// Plays the first thirty days of average players under the server's own rules, without a picture: three sittings a day, until the stamina is used up.
/// Fights are decided by the rules of damage, for a player who dodges two blows of three. Prints a line a day, and counts days that brought nothing.
/// </summary>
static class BalanceBench
{
    const int Days = 30;
    /// <summary>Who sees nothing grow for so many days stops playing.</summary>
    const int Wall = 3;
    static readonly int[] sittings = [8, 13, 20];
    /// <summary>Full blows that the hero lands, beside walking and dodging, and how many foes each reaches.</summary>
    const float BlowsASecond = 1.6f, Reached = 2.5f;
    /// <summary>How many foes attack at once, and how often each hits.</summary>
    const float Attackers = 3, WoundsASecond = 0.12f;
    const int Samples = 6;
    /// <summary>What part of his life a player expects to pay at most, when he tries something new.</summary>
    const float Hopeful = 0.95f;

    public static int Run(Options options)
    {
        var data = new DataMgr();
        if (!data.DataLoad()) return 1;
        int idle = 0, wall = 0;
        foreach (var hero in data._pcDataTable)
        {
            using var diary = new Diary(data, hero.Index, path => File.ReadAllText(Path.Combine(options.Content[0], path)));
            Console.WriteLine($"\n{hero.CharacterClass}\nday  level  attack  armour  spots  stars  battles   lost    gold in   gold out    gold  rubies  pieces");
            for (int day = 1, still = 0; day <= Days; day++)
            {
                still = diary.Live(day) ? 0 : still + 1;
                (idle, wall) = (idle + Math.Min(still, 1), Math.Max(wall, still));
            }
            diary.TellSources();
        }
        Benchmarks.Print($"days without progress of {Days * data._pcDataTable.Count}", idle, "days");
        Benchmarks.Print("longest wait", wall, "days");
        return wall < Wall ? 0 : 1;
    }

    /// <summary>One account and what its player does.</summary>
    sealed class Diary : IDisposable
    {
        readonly DataMgr data;
        readonly RuleBook rules = new();
        readonly Store store = new(null);
        readonly World world;
        readonly Player player;
        readonly Dictionary<string, long> sources = [];
        readonly Dictionary<int, Foe[]> foes = [];
        readonly Func<string, string> read;
        DateTime now = new(2026, 5, 4, 8, 0, 0, DateTimeKind.Utc);
        int battles, lost;
        long earned, spent;

        public Diary(DataMgr data, int hero, Func<string, string> read)
        {
            (this.data, this.read) = (data, read);
            world = new(new() { Data = data, Clock = () => now, Zone = TimeZoneInfo.Utc, Seed = hero }, store);
            player = new(world, world.Create("diary").Account, hero);
            store.Accept();
        }

        public void Dispose() => store.Dispose();

        /// <summary>Carries a request out as the server does, and answers null when it is refused.</summary>
        T? Ask<T>(short id, IWire? request = null) where T : ResBase
        {
            var message = Messages.Find(id)!;
            var reply = (T)message.NewReply();
            int gold = player.Purse.Gold;
            try { reply.mResult = rules.Find(id)!.Value.Carry(new Visit(world, message, new Session(player.Account, "key"), player.Character, 1, () => ""),
                request ?? message.NewRequest(), reply); }
            catch (Refusal refusal) { reply.mResult = refusal.CodeFor(message); }
            if (reply.mResult != 0) { store.Undo(); return null; }
            store.Accept();
            int change = player.Purse.Gold - gold;
            if (change > 0) earned += change; else spent -= change;
            if (change != 0) sources[typeof(T).Name[4..]] = sources.GetValueOrDefault(typeof(T).Name[4..]) + change;
            return reply;
        }

        /// <summary>False when the day brought neither a level nor a star nor strength.</summary>
        public bool Live(int day)
        {
            double before = Strength();
            (battles, lost, earned, spent) = (0, 0, 0, 0);
            foreach (int hour in sittings)
            {
                now = new DateTime(2026, 5, 3, hour, 0, 0, DateTimeKind.Utc).AddDays(day);
                Collect();
                Outfit();
                while (Fight()) { }
                Collect();
                Outfit();
            }
            var self = Self();
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{day,3}  {player.Level,5}  {self.GetAttackPower(false, false, false),6:0}  "
                + $"{self.GetBaseArmorPower(false, false, false),6:0}  {player.Journey.Spots.Count(spot => spot.mClearLevel > 0),5}  {player.Journey.Stars,5}  {battles,7}  "
                + $"{lost,5}  {earned,9}  {spent,9}  {player.Purse.Gold,6}  {player.Purse.Ruby,6}  {player.Gear.Pieces.Count,6}"));
            return Strength() > before;
        }

        /// <summary>All that grows, in one number that only says whether something did.</summary>
        double Strength()
        {
            var self = Self();
            return player.Level + player.Journey.Stars + player.Hero.Skills.Sum(skill => skill % 100)
                + self.GetAttackPower(false, false, false) + self.GetBaseArmorPower(false, false, false) + self.GetLife();
        }

        public void TellSources()
        {
            foreach (var (source, gold) in sources.OrderByDescending(source => source.Value)) Console.WriteLine($"  {source}: {gold:+0;-0} gold");
        }

        CharacterProperty Self()
        {
            var self = new CharacterProperty(data.GetPCData(player.Character)!, player.Level, data);
            foreach (long index in player.Hero.Worn.mEquipItem)
                if (player.Gear.Find(index) is { } worn)
                    foreach (var (type, value) in Abilities(player.Join(worn))) self.GetAbilityMgr().AddAbility(type, value, true);
            return self;
        }

        static IEnumerable<(ABILITY, float)> Abilities(EquipItem_Client piece)
        {
            yield return (piece.MainAbilityType, piece.MainAbilityValue);
            for (int i = 0; i < piece.FixedSubAbilityCount; i++)
                if (piece.GetFixedSubAbilityType(i) != ABILITY.NONE) yield return (piece.GetFixedSubAbilityType(i), piece.GetFixedSubAbilityValue(i));
            for (int i = 0; i < piece.RandomSubAbilityCount; i++)
                if (piece.GetRandomSubAbilityType(i) != ABILITY.NONE) yield return (piece.GetRandomSubAbilityType(i), piece.GetRandomSubAbilityValue(i, 0));
        }

        /// <summary>Monsters of a kind that wait in a stage.</summary>
        sealed record Foe(CharacterProperty Kind, int Count);

        Foe[] FoesOf(StageData stage)
        {
            if (foes.TryGetValue(stage.Index, out var known)) return known;
            var rooms = XDocument.Parse(read($"StageRoom/{stage.Template_Name}.xml"));
            int level = (int)rooms.Root!.Attribute("_commonNPCLevel")!;
            return foes[stage.Index] = [.. rooms.Descendants().Select(node => (string?)node.Attribute("_mobTemplateList")).OfType<string>()
                .SelectMany(list => list.Split(',')).Select(mob => int.Parse(mob.Trim().Split(' ')[0], CultureInfo.InvariantCulture)).CountBy(kind => kind)
                .Select(group => new Foe(new(data.GetNPCData(group.Key + level)!, data), group.Value))];
        }

        float Blow(CharacterProperty attacker, CharacterProperty victim)
        {
            var (hit, result) = (new HitInfo { SkillDmgRate = 1 }, new DamageResult());
            float sum = 0;
            for (int i = 0; i < Samples; i++) sum += DamageCalculator.Calculate(attacker, victim, hit, default, result, data);
            return sum / Samples;
        }

        /// <summary>How long the hero needs for a stage, and what part of his life it costs.</summary>
        (float Seconds, float Cost) Fitness(CharacterProperty self, StageData stage)
        {
            float seconds = 12, wounds = 0;
            foreach (var foe in FoesOf(stage))
            {
                float busy = foe.Count * foe.Kind.GetLife() / (Blow(self, foe.Kind) * BlowsASecond * Math.Min(foe.Count, Reached));
                seconds += busy;
                wounds += busy * Math.Min(foe.Count, Attackers) * Blow(foe.Kind, self) * WoundsASecond;
            }
            return (seconds, wounds / (self.GetLife() + seconds * self.GetLifePerSec()));
        }

        /// <summary>The next new spot that isn't hopeless, then what a quest asks for, then the best that was won already.</summary>
        bool Fight()
        {
            var self = Self();
            var open = player.Journey.Spots.Select(spot => (Spot: spot, Stage: data.GetStageData(data.GetSpotData(spot.mSpotID)!.MainStageIndex)))
                .Where(choice => choice.Stage is { StageType: STAGETYPE.MAIN or STAGETYPE.SUB })
                .OrderBy(choice => choice.Stage!.RecommendedAttack_Max).TakeLast(60).Select(choice => (choice.Spot, Stage: choice.Stage!, Fitness: Fitness(self, choice.Stage!))).ToList();
            var wanted = player.Journey.Quests.Where(quest => quest.mStatus == Journey.Accepted).SelectMany(quest => data.GetQuestData(quest.mQuestID)!.StructOBJECTIVE
                .Where(goal => goal.ObjectiveStageIndex != 0 && !quest.mClearStageID.Contains(goal.ObjectiveStageIndex)).Select(goal => goal.ObjectiveSpotIndex)).ToHashSet();
            var hopeful = open.Where(choice => choice.Fitness.Cost < Hopeful).ToList();
            if (hopeful.Count == 0) hopeful = open[..1];
            var next = hopeful.Find(choice => choice.Spot.mClearLevel == 0);
            if (next.Spot is null) next = hopeful.Find(choice => wanted.Contains(choice.Spot.mSpotID));
            if (next.Spot is null) next = hopeful[^1];
            int stage = next.Stage.Index;
            if (Ask<Res_Stage_StartGame>(CS_STAGE_START_GAME, new Req_Stage_StartGame { mSpotID = next.Spot.mSpotID, mStageID = stage }) is not { } start) return false;
            battles++;
            var (seconds, cost) = next.Fitness;
            now = now.AddSeconds(seconds + 10);
            if (cost * (0.6 + 0.8 * world.Dice.NextDouble()) > 1)
            {
                lost++;
                Ask<ResBase>(CS_STAGE_GIVEUP_GAME, new Req_Stage_GiveupGame { mStageID = stage });
                return true;
            }
            var end = Ask<Res_Stage_EndGame>(CS_STAGE_END_GAME, new Req_Stage_EndGame
                { mStageID = stage, mClearTime = (int)(seconds * 1000), mListGainItem = [.. start.mlistDropItem], mComboClear = 1, mComboCount = 60, mKillNPCCount = 25 });
            if (end is null) throw new InvalidOperationException($"the victory at {next.Spot.mSpotID} after {seconds:0} s was refused");
            Quests();
            if (player.IsBagFull) Outfit();
            return true;
        }

        void Quests()
        {
            foreach (var quest in player.Journey.Quests.Where(quest => quest.mStatus == Journey.Completed).ToList())
                Ask<Res_Quest_Reward>(CS_QUEST_REWARD, new Req_Quest_Reward { mQuestID = quest.mQuestID });
            foreach (var quest in data._questDataTable.Where(quest => quest.QuestGrade != QUESTGRADE.SEARCH && player.Journey.Quest(quest.Index) is null))
                Ask<Res_Quest_Accept>(CS_QUEST_ACCEPT, new Req_Quest_Accept { mQuestID = quest.Index });
        }

        /// <summary>All that waits for the player: the day's gift, letters, missions, stars and chests.</summary>
        void Collect()
        {
            Quests();
            Ask<Res_Event_AttendGame>(CS_EVENT_ATTEND_GAME);
            for (byte type = 0; type < 2; type++)
                foreach (var mission in Ask<Res_Mission_GetList>(CS_MISSION_GET_LIST, new Req_Mission_GetList { mType = type })!.mMissionList)
                    if (mission.mReward == 1) Ask<Res_Mission_Reward>(CS_MISSION_REWARD, new Req_Mission_Reward { mListMissionID = [mission.mMissionID] });
            while (Ask<Res_Stage_Reward_TotalClearStar>(CS_STAGE_REWARD_TOTAL_CLEAR_STAR) is not null) { }
            foreach (var letter in player.Mailbox.Letters.Where(letter => !letter.IsTaken && letter.Gift != GiftKind.None).ToList())
                Ask<Res_Post_ReceiveGift>(CS_POST_RECEIVE_GIFT, new Req_Post_ReceiveGift { mPostListIdx = [letter.Index] });
            var coffer = world.Get<Coffer>(player.Account);
            for (byte slot = 0; slot < 2; slot++)
            {
                Ask<Res_Chestbox_Open>(CS_CHESTBOX_OPEN, new Req_Chestbox_Open { mChestboxSlotID = slot });
                if (coffer.Held.FirstOrDefault(held => held.Value > 0).Key is not 0 and var chest)
                    Ask<Res_Chestbox_Assign>(CS_CHESTBOX_ASSIGN, new Req_Chestbox_Assign { mChestboxSlotID = slot, mChestboxItemID = chest });
            }
        }

        /// <summary>Wears the best, raises skills, adds stars, feeds what is worn with small pieces and sells the rest.</summary>
        void Outfit()
        {
            var gear = player.Gear.Pieces.Select(player.Join).ToList();
            foreach (var part in gear.GroupBy(piece => piece.ItemData.MinorParts))
            {
                var best = part.MaxBy(piece => piece.MainAbilityValue)!;
                if (player.Hero.Worn.mEquipItem[(int)part.Key] != best.ItemIdx)
                    Ask<Res_Preset_InstallEquip>(CS_PRESET_INSTALL_EQUIP, new Req_Preset_InstallEquip { mSlotID = (byte)part.Key, mEquipItemIdx = best.ItemIdx });
            }
            foreach (int skill in player.Hero.Skills.ToList())
            {
                int spirit = data.GetActiveSkillData(skill)?.SpiritIndex ?? data.GetPassiveSkillData(skill)?.SpiritIndex ?? 0;
                if (player.Bag.Stacks.Find(stack => stack.mID == (spirit == 0 ? 421_030_000 : spirit)) is { } spirits)
                    Ask<Res_Skill_Upgrade>(CS_SKILL_UPGRADE, new Req_Skill_Upgrade { mSkillID = skill, mMaterialIdx = spirits.mIdx });
            }
            foreach (long worn in player.Hero.Worn.mEquipItem.Where(worn => worn != 0).ToList())
            {
                var target = player.Join(player.Gear.Find(worn)!);
                var food = player.Gear.Pieces.Where(piece => !player.Hero.Wears(piece.mIdx)).Select(player.Join)
                    .Where(piece => piece.ItemData.MajorParts == target.ItemData.MajorParts && piece.StarLevel <= target.StarLevel).Take(5).ToList();
                int cost = food.Sum(piece => GearGrowth.CostOf(piece.StarLevel, data));
                if (food.Count > 0 && cost < player.Purse.Gold / 2)
                    Ask<Res_Equip_Reinforce>(CS_EQUIP_REINFORCE, new Req_Equip_Reinforce { mItemIdx = worn, mUseGameMoney = cost, mListMaterial = [.. food.Select(piece => piece.ItemIdx)] });
            }
            foreach (long worn in player.Hero.Worn.mEquipItem.Where(worn => worn != 0).ToList())
            {
                var target = player.Join(player.Gear.Find(worn)!);
                if (player.Bag.Stacks.Find(stack => stack.mID == target.ItemData.MeteorPowderIndex) is not { } powder) continue;
                if (target.StarLevel < target.MaxStarGrade)
                {
                    int cost = target.StarLevel == 6 ? (int)data.GetFormulaValue(FORMULA.STARUP_COST_FOREQUIP_7) : GearGrowth.ByStar(data, FORMULA.STARUP_COST_FOREQUIP_2, 2, target.StarLevel + 1);
                    Ask<Res_Equip_UpgradeStar>(CS_EQUIP_UPGRADE_STAR, new Req_Equip_UpgradeStar { mItemIdx = worn, mMaterialItemIdx = powder.mIdx, mUseGameMoney = cost });
                }
                else Ask<Res_Equip_Reforge>(CS_EQUIP_REFORGE, new Req_Equip_Reforge { mItemIdx = worn, mMaterialItemIdx = powder.mIdx });
            }
            var rest = player.Gear.Pieces.Where(piece => !player.Hero.Wears(piece.mIdx)).ToList();
            if (rest.Count > 30) Ask<Res_Item_Sell>(CS_ITEM_SELL, new Req_Item_Sell { mSellItem = [.. rest.Select(piece => new SellItem { mItemIdx = piece.mIdx, mCount = 1 })] });
        }
    }
}
