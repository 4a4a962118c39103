using System.Diagnostics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Lets heroes fight through stages by themselves, without a picture, and tells where one gets stuck or a fault is reported.</summary>
public static class StageBench
{
    public enum Outcome { Victory, Defeat, Stuck, Fault }

    const string Folder = "StageRoom/";
    const float Step = 1 / 30f, Longest = 900;

    /// <summary>The stages whose names begin so; a last boss's lair follows the stage before it.</summary>
    public static List<string> Stages(string prefix) => [.. Resources.List(Folder + prefix).Select(path => path[Folder.Length..]).Where(name => !name.EndsWith("-lair"))];

    public static int Run(string prefix)
    {
        DataMgr.Inst.DataLoad();
        Log.Printed = LogLevel.Error + 1;
        var counts = new int[4];
        var names = Stages(prefix);
        var watch = Stopwatch.StartNew();
        for (int i = 0; i < names.Count; i++)
        {
            var (outcome, report) = Play(names[i], i);
            counts[(int)outcome]++;
            if (outcome >= Outcome.Stuck) Console.WriteLine(report);
        }
        for (int i = 0; i < counts.Length; i++) Benchmarks.Print(((Outcome)i).ToString(), counts[i], "stages");
        Benchmarks.Print("time for a stage", watch.Elapsed.TotalSeconds / Math.Max(1, names.Count), "s");
        return counts[(int)Outcome.Stuck] + counts[(int)Outcome.Fault] > 0 ? 1 : 0;
    }

    /// <summary>Plays one stage to its end. The seed also chooses the hero.</summary>
    public static (Outcome Outcome, string Report) Play(string stage, int seed)
    {
        string? fault = null;
        void Listen(LogLevel level, string text) { if (level == LogLevel.Error) fault ??= text; }
        RandomNumber.Inst.Seed(seed + 1);
        (StageShow.Class, StageShow.Boost) = (CHARACTERCLASS.LAMBAST + seed % 3, 12);
        Log.Written += Listen;
        try
        {
            Showcase.Open("stage/" + stage);
            var (outcome, seconds) = Fight(() => fault is not null);
            return (outcome, $"{stage} ({StageShow.Class}): {outcome} after {seconds:0} s, {Where()}{(fault is null ? "" : ": " + fault)}");
        }
        finally
        {
            Log.Written -= Listen;
            StageMgr.Inst.ForceDestroy();
        }
    }

    static (Outcome, float) Fight(Func<bool> failed)
    {
        bool on = false;
        for (float time = 0; time < Longest; time += Step)
        {
            GameLoop.Step(Step);
            if (failed()) return (Outcome.Fault, time);
            if (InGameMain.Inst.GamePlayer is not { } hero) { on = false; continue; } // the next scene builds a new one
            if (InGameMain.Inst.IsGameStart && !on)
            {
                on = true;
                InGameUIHandler.Inst.OnAutoBattle(true);
                InGameUIHandler.Inst.OnAutoSkill(true);
                hero.AIRun(true, false);
            }
            if (StageMgr.Inst.IsResult) return (hero.IsDead() ? Outcome.Defeat : Outcome.Victory, time);
        }
        return (Outcome.Stuck, Longest);
    }

    static string Where()
    {
        if (InGameMain.Inst.GamePlayer is not { } hero) return "without a hero";
        var monsters = StageMgr.Inst.MonsterMgr.MonsterList.Select(m => $"{m.MobIndex} at {m.Node.Position.X:0.0} {m.CurStatus} {m.CurLife:0}");
        return $"at {hero.Node.Position.X:0.0} in room {StageMgr.Inst.CurrRoomIndex}, {hero.CurStatus}, life {hero.CurLife:0}, monsters: {string.Join(", ", monsters)}";
    }
}
