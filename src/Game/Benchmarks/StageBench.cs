using System.Diagnostics;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Server;
using Brightmere.Server.Rules;

namespace Brightmere.Game;

/// <summary>
/// Lets heroes of every class fight through all stages by themselves, without a picture and in several processes. They
/// come as the average player does when he first stands there (see BalanceBench). It tells where one gets stuck or a
/// fault is reported, and how many win how fast in each kind of battle. In duels equals of all classes meet at several
/// levels, and the finest that there can be; dreams meet heroes of several levels. "stages/bosses" and
/// "stages/bosses lava" fight the bosses of the road alone, several times; "stages/needs" and "stages/needs lava-4" try
/// what the start window asks for, and tell what it should be. With "--level 50" heroes of that level go everywhere
/// and also meet weaker rivals, with 51 the finest do: these victories are the nearest to what the server doubts.
/// </summary>
public static class StageBench
{
    public enum Outcome { Victory, Defeat, TimeUp, Stuck, Fault }
    /// <summary>What the start window's colours say of a battle: green, yellow, red.</summary>
    public enum Advice { None, Good, Even, RatherNot }

    /// <summary>How a battle went. Power is the hero's attack as a share of what the stage suggests;
    /// 0 without such advice.</summary>
    public readonly record struct Result(string Stage, Outcome Outcome, float Seconds, float Power, string Report)
    {
        public CHARACTERCLASS Hero { get; init; }
        /// <summary>What the hero's armour is worth, as a share of what the stage suggests.</summary>
        public float Armour { get; init; }
        public Advice Advice { get; init; }
        /// <summary>The share of his life that the battle cost him.</summary>
        public float Cost { get; init; }
        /// <summary>The chance to win that the odds had given him.</summary>
        public float Chance { get; init; }
        /// <summary>Whom he met in a duel.</summary>
        public CHARACTERCLASS Rival { get; init; }
        /// <summary>The longest time for which a fighter of a duel had no control of himself, and the share of the duel
        /// that the player's hero and his rival spent so.</summary>
        public float Helpless { get; init; }
        public float Idle { get; init; }
        public float RivalIdle { get; init; }
        /// <summary>How near he came to what the server holds to be impossible; above 1 it refuses his victory.
        /// </summary>
        public double Haste { get; init; }

        /// <summary>Whether he was as strong as one can be.</summary>
        public bool IsFinest { get; init; }

        /// <summary>Battles of a kind are counted together: region, hour and who waits, or the mode.</summary>
        [JsonIgnore]
        public string Kind
        {
            get
            {
                string[] words = Stage.Split('-');
                return IsDream(Stage) ? Stage : IsFinest ? $"{words[0]} of the finest"
                    : Place is { } place ? $"{words[0]} {place}" : words[^1] == "boss" ? words[0] + " boss" : words[0];
            }
        }

        /// <summary>The hour and who waits, for the battles of all regions.</summary>
        [JsonIgnore]
        public string? Place
        {
            get
            {
                string stage = Stage;
                return DataMgr.Inst._spotDataTable.Find(spot =>
                    DataMgr.Inst.GetStageData(spot.MainStageIndex)?.Template_Name == stage) is not { } spot ? null
                    : stage[(stage.LastIndexOf('-') + 1)..] + spot.SpotType switch
                    {
                        SPOTTYPE.BOSS => " last boss",
                        SPOTTYPE.ELITE => " boss",
                        _ => " road"
                    };
            }
        }
    }

    const string Folder = "StageRoom/", Part = "part ", Bosses = "bosses", Needs = "needs";
    const int Classes = 3;
    /// <summary>How often each class tries a region's last boss, and others.</summary>
    const int LastTries = 8, Tries = 2;
    /// <summary>So many battles tell what a place asks for.</summary>
    const int NeedsTries = 20;
    const float Step = 1 / 30f, Longest = 900, Farewell = 20;

    /// <summary>The stages whose names begin so; a last boss's lair follows the stage before it,
    /// and the lessons at the beach wait for a player.</summary>
    public static List<string> Stages(string prefix) =>
        [.. Resources.List(Folder + prefix).Select(path => path[Folder.Length..])
            .Where(name => !name.EndsWith("-lair") && name != "tutorial")];

    /// <summary>The bosses' stages, as often as each class tries them.</summary>
    static IEnumerable<string> BossFights(string region) =>
        DataMgr.Inst._spotDataTable.Where(spot => spot.SpotType is SPOTTYPE.BOSS or SPOTTYPE.ELITE)
            .SelectMany(spot => Enumerable.Repeat(DataMgr.Inst.GetStageData(spot.MainStageIndex)!.Template_Name,
                spot.SpotType == SPOTTYPE.BOSS ? LastTries : Tries))
            .Where(stage => stage.StartsWith(region));

    /// <summary>How often two classes meet at each level, on either side.</summary>
    const int Rounds = 4;
    static readonly int[] duelLevels = [5, 8, 12, 16, 20, 24, 28, 32, 36, 40, 45, 50, Recruit.Finest];

    /// <summary>The levels of those whom each dream meets.</summary>
    static readonly int[] dreamLevels = [15, 22, 30, 40, 50];

    static bool IsDream(string stage) =>
        DataMgr.Inst._worldBossDataTable.Exists(dream => dream.Template_Name == stage);

    static bool IsDuel(string stage) => DataMgr.Inst._arenaDataTable
        .Exists(arena => DataMgr.Inst.GetStageData(arena.StageIndex)?.Template_Name == stage);

    /// <summary>The hero who plays, by his level unless that is 0, and his rival in a duel.</summary>
    static void Cast(string stage, int number, int level, Dictionary<(CHARACTERCLASS, string), Champion> arrivals)
    {
        var hero = CHARACTERCLASS.LAMBAST + number % Classes;
        bool duel = IsDuel(stage);
        StageShow.Champion = duel ? null : arrivals.GetValueOrDefault((hero, stage));
        StageShow.Rival = CHARACTERCLASS.LAMBAST + number / Classes % Classes;
        StageShow.RivalLevel = duelLevels[number / Classes / Classes % duelLevels.Length];
        StageShow.Level = level > 0 ? level : duel ? StageShow.RivalLevel
            : IsDream(stage) ? dreamLevels[number / Classes % dreamLevels.Length] : 0;
    }

    /// <summary>Shares the battles among processes of this program, which are called with "part 2/8 forest".</summary>
    public static bool Run(string prefix, string content)
    {
        DataMgr.Inst.DataLoad();
        if (prefix.StartsWith(Part)) return RunPart(prefix[Part.Length..].Split('/', ' '), content);
        int processes = Environment.ProcessorCount;
        var watch = Stopwatch.StartNew();
        var results = new List<Result>();
        var parts = Enumerable.Range(0, processes)
            .Select(i => Task.Run(() => Start($"stages/{Part}{i}/{processes} {prefix}", results))).ToArray();
        bool whole = Task.WhenAll(parts).Result.All(code => code == 0);
        if (results.Count == 0)
        {
            Console.Error.WriteLine($"No battle has been fought for \"stages/{prefix}\".");
            return false;
        }
        foreach (var bad in results.Where(result => result.Outcome >= Outcome.Stuck).OrderBy(result => result.Stage))
            Console.WriteLine(bad.Report);
        bool single = prefix.StartsWith(Bosses) || prefix.StartsWith(Needs);
        foreach (var kind in results.GroupBy(result => single ? result.Stage : result.Kind)
            .OrderBy(kind => kind.Key))
        {
            var won = kind.Where(result => result.Outcome == Outcome.Victory).ToList();
            var seconds = kind.Where(
                result => result.Outcome == Outcome.Victory || result.Outcome == Outcome.Defeat && IsDuel(result.Stage))
                .Select(result => result.Seconds).Order().ToList();
            string pace = seconds.Count == 0 ? "" : string.Create(CultureInfo.InvariantCulture,
                $" in {seconds[seconds.Count / 10]:0} to {seconds[seconds.Count * 9 / 10]:0} s, "
                + $"mostly {seconds[seconds.Count / 2]:0} s");
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{kind.Key}: {won.Count} of {kind.Count()} won (odds {kind.Sum(result => result.Chance):0}){pace}, "
                + $"power {kind.Average(result => result.Power):0.00}, "
                + $"a battle costs {100 * kind.Average(result => result.Cost):0}% of a life, "
                + $"{100 * kind.Max(result => result.Cost):0}% at most"));
            if (!single) continue;
            if (prefix.StartsWith(Needs))
                Console.WriteLine($"  should ask for attack {(int)Asked(kind)}");
            foreach (var advice in kind.GroupBy(result => result.Advice).OrderBy(advice => advice.Key))
                Console.WriteLine($"  {advice.Key}: {won.Count(result => result.Advice == advice.Key)} of "
                    + $"{advice.Count()} won");
        }
        PrintHeroes(results);
        if (prefix.StartsWith(Bosses)) PrintPairs(results);
        PrintDuels(results.FindAll(result => IsDuel(result.Stage) && !result.IsFinest
            && result.Outcome < Outcome.TimeUp));
        foreach (var advice in results.Where(result => result.Advice != Advice.None)
            .GroupBy(result => result.Advice).OrderBy(advice => advice.Key))
            Console.WriteLine($"the start window says {advice.Key}: "
                + $"{advice.Count(result => result.Outcome == Outcome.Victory)} of {advice.Count()} won");
        var hasty = results.MaxBy(result => result.Haste);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"nearest to what the server doubts: {hasty.Haste:0.00} in {hasty.Report}"));
        foreach (var outcome in Enum.GetValues<Outcome>())
            Benchmarks.Print(outcome.ToString(), results.Count(result => result.Outcome == outcome), "battles");
        Benchmarks.Print("time for a battle", watch.Elapsed.TotalSeconds * processes / Math.Max(1, results.Count), "s");
        return whole && results.TrueForAll(result => result.Outcome < Outcome.Stuck);
    }

    /// <summary>How each hero fares on the roads and against bosses, by the hour, and how many of his victories earn
    /// three stars.</summary>
    static void PrintHeroes(List<Result> results)
    {
        foreach (var group in results.Where(result => result.Place is not null)
            .GroupBy(result => (result.Hero, result.Place)).OrderBy(group => group.Key))
        {
            var won = group.Where(result => result.Outcome == Outcome.Victory).ToList();
            int quick = won.Count(result => result.Seconds <= DataMgr.Inst._stageDataTable
                .Find(stage => stage.Template_Name == result.Stage)!.ClearTime_3Star);
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{group.Key.Hero}, {group.Key.Place}: "
                + $"{100f * won.Count / group.Count():0}% of {group.Count()} won, "
                + $"{100f * quick / won.Count:0}% of these with three stars"));
        }
    }

    /// <summary>How each class fares against each last boss.</summary>
    static void PrintPairs(List<Result> results)
    {
        foreach (var stage in results.Where(result => result.Place?.EndsWith("last boss") == true)
            .GroupBy(result => result.Stage).OrderBy(stage => stage.Key))
            Console.WriteLine($"{stage.Key}: " + string.Join(", ", stage.GroupBy(result => result.Hero)
                .OrderBy(tries => tries.Key).Select(tries => $"{tries.Key} won "
                    + $"{tries.Count(result => result.Outcome == Outcome.Victory)} of {tries.Count()}")));
    }

    /// <summary>Who wins duels between equals, whichever side he is on, and how long one has no control of himself.
    /// </summary>
    static void PrintDuels(List<Result> duels)
    {
        if (duels.Count == 0) return;
        for (var one = CHARACTERCLASS.LAMBAST; one <= CHARACTERCLASS.REAPER; one++)
        {
            for (var other = one + 1; other <= CHARACTERCLASS.REAPER; other++)
            {
                PrintWins($"{one} against {other}", one, duel => duel.Hero == other || duel.Rival == other);
                PrintIdle(one, other);
                PrintIdle(other, one);
            }
            PrintWins($"{one} against others", one, duel => duel.Hero != duel.Rival);
        }
        int won = duels.Count(duel => duel.Outcome == Outcome.Victory);
        Console.WriteLine($"the player's hero: {won} of {duels.Count}");
        var idle = duels.SelectMany(duel => (float[])[duel.Idle, duel.RivalIdle]).Order().ToList();
        Benchmarks.Print("time without control, mean", 100 * idle.Average(), "%");
        Benchmarks.Print("time without control, 95%", 100 * idle[idle.Count * 95 / 100], "%");
        Benchmarks.Print("longest time without control", duels.Max(duel => duel.Helpless), "s");

        void PrintIdle(CHARACTERCLASS who, CHARACTERCLASS against)
        {
            var shares = duels.Where(duel => duel.Hero == who && duel.Rival == against).Select(duel => duel.Idle)
                .Concat(duels.Where(duel => duel.Hero == against && duel.Rival == who).Select(duel => duel.RivalIdle))
                .Order().ToList();
            Console.WriteLine($"  {who} without control {100 * shares.Average():0}% of the time, "
                + $"95% below {100 * shares[shares.Count * 95 / 100]:0}%");
        }

        void PrintWins(string what, CHARACTERCLASS who, Predicate<Result> counts)
        {
            var fought = duels.FindAll(duel => (duel.Hero == who || duel.Rival == who) && counts(duel));
            int won = fought.Count(duel => duel.Outcome == Outcome.Victory == (duel.Hero == who));
            Console.WriteLine($"{what}: {won} of {fought.Count} won");
        }
    }

    static int Start(string bench, List<Result> results)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        foreach (string argument in Environment.GetCommandLineArgs())
            start.ArgumentList.Add(argument.StartsWith("stages") ? bench : argument);
        using var process = Process.Start(start)!;
        while (process.StandardOutput.ReadLine() is { } line)
            if (line.StartsWith('{')) lock (results) results.Add(JsonSerializer.Deserialize<Result>(line));
        process.WaitForExit();
        return process.ExitCode;
    }

    static bool RunPart(string[] part, string content)
    {
        Log.Printed = LogLevel.Error + 1;
        int first = int.Parse(part[0]), step = int.Parse(part[1]), level = StageShow.Level;
        if (part[2] == Needs)
        {
            Measure(first, step, part.ElementAtOrDefault(3) ?? "", content);
            return true;
        }
        var names = part[2] == Bosses ? [.. BossFights(part.ElementAtOrDefault(3) ?? "")] : Stages(part[2])
            .SelectMany(stage => Enumerable.Repeat(stage, IsDuel(stage) ? Rounds * Classes * duelLevels.Length
                : IsDream(stage) ? dreamLevels.Length : 1))
            .ToList();
        var arrivals = level > 0 || names.TrueForAll(name => IsDuel(name) || IsDream(name)) ? []
            : AveragePlayer.Arrivals(DataMgr.Inst, content, luck: first);
        var odds = new BattleOdds(DataMgr.Inst, content);
        for (int i = first; i < names.Count * Classes; i += step)
        {
            Cast(names[i / Classes], i, level, arrivals);
            string stage = names[i / Classes];
            var result = Play(stage, i);
            // nobody wins against a dream or knows his odds in a duel
            if (!IsDuel(stage) && !IsDream(stage) && GameMgr.Inst.UserInfo.ActiveCharacterSlot?.CharProp is { } self)
                result = result with { Chance = BattleOdds.Chance(odds.Of(self, stage).Cost) };
            Console.WriteLine(JsonSerializer.Serialize(result));
        }
        return true;
    }

    /// <summary>Sends heroes to each place of the road who are about as strong as the start window asks, half of them
    /// in green, with the switch for special skills off, as it is at first.</summary>
    static void Measure(int first, int step, string prefix, string content)
    {
        const float weakest = 0.85f, strongest = 1.45f;
        var road = Stages(prefix).Select(name => DataMgr.Inst._stageDataTable.Find(row => row.Template_Name == name))
            .OfType<StageData>().Where(row => row.StageType is STAGETYPE.MAIN or STAGETYPE.SUB).ToList();
        var heroes = AveragePlayer.Company(DataMgr.Inst, content, luck: first);
        for (int i = first; i < road.Count * NeedsTries; i += step)
        {
            int place = i % road.Count, number = i / road.Count, who = (place + number) % Classes;
            float share = weakest + (strongest - weakest) * number / (NeedsTries - 1);
            Console.WriteLine(JsonSerializer.Serialize(
                Try(road[place], share, heroes[CHARACTERCLASS.LAMBAST + who], Classes * i + who)));
        }
    }

    /// <summary>A battle of the hero whose attack and armour are nearest to a share of what the start window asks,
    /// without special skills.</summary>
    internal static Result Try(StageData stage, float share, IEnumerable<(Champion Hero, float Might)> heroes, int seed)
    {
        float asked = share * share * stage.RecommendedAttack_Min * stage.RecommendedArmor_Min;
        StageShow.Champion = heroes.MinBy(hero => MathF.Abs(MathF.Log(hero.Might / asked))).Hero;
        return Play(stage.Template_Name, seed, skills: false);
    }

    /// <summary>The attack that a place should ask for, by the battles that were won there: a little less than wins
    /// every other one, since who lacks armour often has attack to spare.</summary>
    static float Asked(IEnumerable<Result> battles)
    {
        const float less = 0.93f;
        // a tenth more attack and armour turns five victories of ten into nine
        const float steep = 20;
        var fought = battles.ToList();
        int won = fought.Count(result => result.Outcome == Outcome.Victory);
        float low = 0.1f, high = 10;
        while (high / low > 1.001f)
        {
            float even = MathF.Sqrt(low * high);
            float expected = fought.Sum(result =>
                1 / (1 + MathF.Pow(even / MathF.Sqrt(result.Power * result.Armour), steep)));
            if (expected > won) low = even; else high = even;
        }
        return less * low * DataMgr.Inst._stageDataTable.Find(row => row.Template_Name == fought[0].Stage)!
            .RecommendedAttack_Max;
    }

    /// <summary>Plays one stage to its end. The seed also chooses the hero.</summary>
    public static Result Play(string stage, int seed, bool skills = true)
    {
        string? fault = null;
        void Listen(LogLevel level, string text) { if (level == LogLevel.Error) fault ??= text; }
        RandomNumber.Inst.Seed(seed + 1);
        StageShow.Class = CHARACTERCLASS.LAMBAST + seed % Classes;
        Log.Written += Listen;
        try
        {
            Showcase.Open("stage/" + stage);
            GameUIMgr.Inst.FinishAllLessons();
            var strain = new Strain();
            var (outcome, seconds) = Fight(() => fault is not null, strain, skills);
            string report = $"{stage} ({StageShow.Class}, {seed}): {outcome} after {seconds:0} s, "
                + $"{StageMgr.Inst.TotalMonsterKillCount} beaten, {Where()}{(fault is null ? "" : ": " + fault)}";
            ItemMgr.ApplyEquippedItemsToCharProp(); // without what the battle did to him
            var result = new Result(stage, outcome, seconds, 0, report)
            {
                Hero = StageShow.Class, Cost = strain.LifeLost, Rival = StageShow.Rival,
                Helpless = MathF.Max(strain.Hero.Longest, strain.Rival.Longest),
                Idle = strain.Hero.Share, RivalIdle = strain.Rival.Share,
                Haste = HasteOf(stage, outcome, seconds), IsFinest = StageShow.Level >= Recruit.Finest
            };
            return GameMgr.Inst.UserInfo.ActiveCharacterSlot?.CharProp is { } self
                && DataMgr.Inst._stageDataTable.Find(row => row.Template_Name == stage) is
                { StageType: STAGETYPE.MAIN or STAGETYPE.SUB } row ? Compare(result, self, row) : result;
        }
        finally
        {
            Log.Written -= Listen;
            StageMgr.Inst.ForceDestroy();
        }
    }

    static double HasteOf(string stage, Outcome outcome, float seconds)
    {
        if (GameMgr.Inst.UserInfo.ActiveCharacterSlot?.CharProp is not { } self) return 0;
        var (data, battle, mode) = (DataMgr.Inst, StageMgr.Inst, GameMgr.Inst.Mode);
        if (data._worldBossDataTable.Find(dream => dream.Template_Name == stage) is { } dream)
            return battle.TotalDamageToWorldBoss / seconds / FairFight.DamageASecond(data, self,
                new(data.GetNPCData(dream.NPCIndex)!), FairFight.Dream);
        if (mode.Type == STAGE_TYPE.CorpsBattle)
            return (double)battle.TotalMonsterKillCount / FairFight.MostBeaten(self,
                data._stageDataTable.Find(row => row.Template_Name == stage)!, seconds);
        if (outcome != Outcome.Victory) return 0;
        if (mode.HasWinner)
            return FairFight.Quickest(data, self, StageShow.Opponent!.Fighter, FairFight.Duel) / seconds;
        if (mode.Boss is > 0 and var boss)
            return FairFight.Quickest(data, self, new(data.GetNPCData(boss)!), FairFight.Warband) / seconds;
        if (data._stageDataTable.Find(row => row.Template_Name == stage) is { } road)
            return FairFight.Quickest(self, road) / seconds;
        var (rooms, attack) = data._infiniteTowerDataTable.Find(row => row.Template_Name == stage) is { } floor
            ? (floor.HowManyRoom, floor.RecommendedAttack_Min)
            : data._dungeonDataTable.Find(row => row.Template_Name == stage) is { } cave
            ? (cave.HowManyRoom, cave.RecommendedAttack_Min) : default;
        return FairFight.Quickest(self, rooms, attack) / seconds;
    }

    static Result Compare(Result result, CharacterProperty self, StageData stage)
    {
        float attack = MathF.Round(self.GetAttackPower(false, false, false)), armour = MathF.Round(Power.Guard(self));
        return result with
        {
            Power = attack / stage.RecommendedAttack_Max,
            Armour = armour / stage.RecommendedArmor_Max,
            Advice = attack < stage.RecommendedAttack_Min || armour < stage.RecommendedArmor_Min ? Advice.RatherNot
                : attack > stage.RecommendedAttack_Max && armour > stage.RecommendedArmor_Max ? Advice.Good
                : Advice.Even
        };
    }

    /// <summary>Lets a hero fight and use his skills by himself.</summary>
    internal static void FightAlone(PC hero, bool skills = true)
    {
        InGameUIHandler.Inst.OnAutoBattle(true);
        InGameUIHandler.Inst.OnAutoSkill(skills);
        hero.AIRun(true, false);
    }

    /// <summary>What a battle does to its heroes: the share of his life that the player's loses, and what both fighters
    /// of a duel go through.</summary>
    sealed class Strain
    {
        public float LifeLost;
        public readonly Plight Hero = new(), Rival = new();
    }

    /// <summary>How long one fighter has had no control of himself.</summary>
    sealed class Plight
    {
        public float Longest;
        float _fought, _helpless, _now;

        public float Share => _helpless / MathF.Max(Step, _fought);

        public void Watch(PC hero)
        {
            _fought += Clock.Delta;
            if (!IsHelpless(hero)) { _now = 0; return; }
            (_now, _helpless) = (_now + Clock.Delta, _helpless + Clock.Delta);
            Longest = MathF.Max(Longest, _now);
        }
    }

    /// <summary>He lies, flies, is pushed, stunned or frozen.</summary>
    internal static bool IsHelpless(PC hero)
    {
        bool Is(STATUS status) => GlobalFunction.IsStatus(hero.CurStatus, status);
        return !hero.IsDead() && (Is(STATUS.STUN) || Is(STATUS.FROZEN)
            || GlobalFunction.IsInCCStatus(hero.CurStatus) && !Is(STATUS.RUSH));
    }

    /// <summary>The outcome and the seconds.</summary>
    static (Outcome, float) Fight(Func<bool> failed, Strain strain, bool skills)
    {
        bool on = false;
        float ended = 0;
        // a duel turns on single frames
        float step = GameMgr.Inst.Mode.HasWinner ? Step / 2 : Step;
        for (float time = 0; time < Longest; time += step)
        {
            GameLoop.Step(step);
            if (failed()) return (Outcome.Fault, time);
            if (StageMgr.Inst.IsResult)
                return (InGameMain.Inst.GamePlayer is not { } last || last.IsDead() ? Outcome.Defeat : Outcome.Victory,
                    StageMgr.Inst.TotalClearTimeOfStage);
            // the next scene builds a new one
            if (InGameMain.Inst.GamePlayer is not { } hero) { (on, ended) = (false, 0); continue; }
            bool runs = InGameMain.Inst.IsGameStart;
            if (runs && !on)
            {
                FightAlone(hero, skills);
                hero.OnDamage += (_, damage) => strain.LifeLost += damage / hero.CharProp.GetLife();
            }
            if (runs && StageMgr.Inst.EnemyPCList is [var rival, ..])
            {
                strain.Hero.Watch(hero);
                strain.Rival.Watch(rival);
            }
            on |= runs;
            ended = on && !runs ? ended + step : 0;
            if (ended > Farewell)
                return (GameMgr.Inst.Mode.TimeLimit > 0 ? Outcome.TimeUp : Outcome.Stuck,
                    StageMgr.Inst.TotalClearTimeOfStage);
        }
        return (Outcome.Stuck, Longest);
    }

    static string Where()
    {
        if (InGameMain.Inst.GamePlayer is not { } hero) return "without a hero";
        var monsters = StageMgr.Inst.MonsterMgr.MonsterList.Select(
            m => $"{m.MobIndex} at {m.Node.Position.X:0.0} {m.CurStatus} {m.CurLife:0}");
        return $"at {hero.Node.Position.X:0.0} in room {StageMgr.Inst.CurrRoomIndex}, {hero.CurStatus}, "
            + $"life {hero.CurLife:0}, monsters: {string.Join(", ", monsters)}";
    }
}
