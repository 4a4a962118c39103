using System.Diagnostics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Lets heroes fight through all stages by themselves, without a picture, and tells where one gets stuck or a fault is reported.</summary>
public static class StageBench
{
    const float Step = 1 / 30f, Longest = 900;

    enum Outcome { Victory, Defeat, Stuck, Fault }

    /// <summary>Plays the stages whose names begin so; every class takes its turn.</summary>
    public static int Run(string prefix)
    {
        DataMgr.Inst.DataLoad();
        Log.Printed = LogLevel.Error + 1;
        string? fault = null;
        Log.Written += (level, text) => { if (level == LogLevel.Error) fault ??= text; };
        var counts = new int[4];
        var names = Resources.List("StageRoom/").Where(path => path["StageRoom/".Length..].StartsWith(prefix) && !path.EndsWith("-lair")).ToList();
        var watch = Stopwatch.StartNew();
        for (int i = 0; i < names.Count; i++)
        {
            fault = null;
            RandomNumber.Inst.Seed(i + 1);
            (StageShow.Class, StageShow.Boost) = (CHARACTERCLASS.LAMBAST + i % 3, 12);
            Showcase.Open(names[i].Replace("StageRoom/", "stage/"));
            var (outcome, seconds) = Play(() => fault is not null);
            counts[(int)outcome]++;
            if (outcome >= Outcome.Stuck) Console.WriteLine($"{names[i]} ({StageShow.Class}): {outcome} after {seconds:0} s, {Where()}{(fault is null ? "" : ": " + fault)}");
            StageMgr.Inst.ForceDestroy();
        }
        for (int i = 0; i < counts.Length; i++) Benchmarks.Print(((Outcome)i).ToString(), counts[i], "stages");
        Benchmarks.Print("time for a stage", watch.Elapsed.TotalSeconds / Math.Max(1, names.Count), "s");
        return counts[(int)Outcome.Stuck] + counts[(int)Outcome.Fault] > 0 ? 1 : 0;
    }

    static (Outcome, float) Play(Func<bool> failed)
    {
        bool on = false;
        for (float time = 0; time < Longest; time += Step)
        {
            GameLoop.Step(Step);
            if (failed()) return (Outcome.Fault, time);
            if (InGameMain.Inst.IsGameStart && !on)
            {
                on = true;
                InGameUIHandler.Inst.OnAutoBattle(true);
                InGameUIHandler.Inst.OnAutoSkill(true);
                InGameMain.Inst.GamePlayer!.AIRun(true, false);
            }
            if (StageMgr.Inst.IsResult) return (InGameMain.Inst.GamePlayer!.IsDead() ? Outcome.Defeat : Outcome.Victory, time);
            // the next scene's hero is a new one
            if (on && InGameMain.Inst.GamePlayer is null) on = false;
        }
        return (Outcome.Stuck, Longest);
    }

    static string Where() => InGameMain.Inst.GamePlayer is not { } hero ? "without a hero"
        : $"at {hero.Node.Position.X:0.0} in room {StageMgr.Inst.CurrRoomIndex}, {hero.CurStatus}, life {hero.CurLife:0}, monsters {string.Join(" ", StageMgr.Inst.MonsterMgr.MonsterList.Select(m => $"{m.MobIndex}@{m.Node.Position.X:0.0},{m.Node.Position.Y:0.0}/{m.CurLife:0}/{m.CurStatus}"))}";
}
