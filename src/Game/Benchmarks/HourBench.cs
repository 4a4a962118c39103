using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>
/// Plays an hour of game time by a scripted finger, round after round: city, map, battle, result, bag; "hour/10" ten
/// rounds. It fails when a round can't be played, when the game reports an error, or when memory goes on growing after
/// the third round.
/// </summary>
static class HourBench
{
    const float Hour = 3600;
    /// <summary>Until then the game loads what it keeps.</summary>
    const int Settled = 3;
    /// <summary>Buffers that come and go make one twentieth.</summary>
    const double MostGrowth = 1.08;

    static readonly string[] beginning =
    [
        "wait UICityMenu 60", "wait 2", "tap UICityMenu.OnClick_Character", "tap UICityMenu.OnClick_Sub_Inventory",
        "tap btnAutoEquip", "tap UIPopupItemAutoChange.OnClick_Confirm", "wait 2", "key Escape", "wait 1"
    ];

    /// <summary>What may come up at any time, and what puts it away.</summary>
    static readonly string[] news =
    [
        "focus", // a lesson lies over everything
        "UITooltipLevelUp.OnClick_Confirm", "UITooltipOpenContent.OnClick_Close", "UIMsgBox.OnButtonNo",
        "UIPopupQuestClear.OnClick_Comfirm", "UIPopupQuestClear.OnClick_Exit", "btnAccept",
        "UIPopupAutoEquip.OnClick_Confirm", "UIPopupItemAutoChange.OnClick_Confirm"
    ];

    public static bool Run(string asked)
    {
        int most = int.TryParse(asked, out int number) ? number : int.MaxValue;
        DataMgr.Inst.DataLoad();
        if (!new ScriptedPlay("beginning", beginning).Run(() => Showcase.Open("lobby/forest"))) return false;
        double settled = 0, now = 0;
        int rounds = 0;
        for (double start = Clock.RealTime; rounds < most && Clock.RealTime - start < Hour;)
        {
            string round = $"round {++rounds}";
            // where a battle is won already: the same one in each round, so that the memory can be compared
            if (!Reach(round, "InGameUINormal.OnPressAutoBattle", "btnFight", "UISpot._onImg", "UISpot._goNext",
                    "UICityMenu.OnClick_FieldMap")
                || !Play(round, "wait 4")
                // the game remembers who let the hero fight by himself
                || !StageMgr.Inst.IsAutoBattleOn && !Play(round, "tap InGameUINormal.OnPressAutoBattle")
                || !Play(round, "wait UIResultNormalStage 400")
                || !Reach(round, "btnArmor", "UIResultNormalStage.OnClick_ToFieldmap",
                    "UIFieldMapMenu.OnClickInventory")
                || !Play(round, "tap btnArmor", "wait 1", "key Escape", "wait 1")
                || !Reach(round, "UICityMenu", "UIFieldMapMenu.OnClick_City"))
                return false;
            now = Memory();
            if (rounds > Settled) continue;
            settled = now;
            Benchmarks.Print($"memory after {round}", settled, "MB");
        }
        Benchmarks.Print($"memory after round {rounds}", now, "MB");
        return now <= settled * MostGrowth;
    }

    /// <summary>Taps on what leads to a thing, and puts away what comes up on the way, until it is there.</summary>
    static bool Reach(string round, string goal, params string[] ways)
    {
        for (int seconds = 0; seconds < 90 && NamedThings.Find(goal).Count == 0; seconds++)
        {
            string? next = news.Concat(ways)
                .FirstOrDefault(way => NamedThings.Reach(NamedThings.Find(way)) is not null);
            if (!Play(round, next is null ? "wait .5" : "tap " + next, "wait .5")) return false;
        }
        return Play(round, "wait " + goal);
    }

    static bool Play(string round, params string[] lines) => new ScriptedPlay(round, lines).Run(() => { });

    /// <summary>In megabytes, without what only waits to be let go.</summary>
    static double Memory()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        return GC.GetTotalMemory(forceFullCollection: true) / 1e6;
    }
}
