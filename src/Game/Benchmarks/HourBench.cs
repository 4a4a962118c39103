using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>
/// Plays an hour of game time by a scripted finger, round after round: city, map, battle, result, bag. It fails when a
/// round can't be played, when the game reports an error, or when the memory goes on growing after the first minutes.
/// </summary>
static class HourBench
{
    const float Hour = 3600, Settled = 300;
    const double MostGrowth = 1.1;

    static readonly string[] beginning =
    [
        "wait UICityMenu 60", "wait 2", "tap UICityMenu.OnClick_Character", "tap UICityMenu.OnClick_Sub_Inventory",
        "tap btnAutoEquip", "tap UIPopupItemAutoChange.OnClick_Confirm", "wait 2", "key Escape", "wait 1"
    ];

    static readonly string[] toBattle =
        ["tap btnFight", "wait InGameUINormal.OnPressAutoBattle 60", "wait 4"];

    static readonly string[] news =
    [
        "focus", // a lesson lies over everything
        "UITooltipLevelUp.OnClick_Confirm", "UITooltipOpenContent.OnClick_Close", "UIMsgBox.OnButtonNo",
        "UIPopupQuestClear.OnClick_Comfirm", "UIPopupAutoEquip.OnClick_Confirm", "UIPopupItemAutoChange.OnClick_Confirm"
    ];

    static readonly string[] alone = ["tap InGameUINormal.OnPressAutoBattle"];

    static readonly string[] toMap = ["tap UIResultNormalStage.OnClick_ToFieldmap", "wait UIFieldMapMenu 60"];

    static readonly string[] home =
    [
        "tap UIFieldMapMenu.OnClickInventory", "wait 1", "tap btnArmor", "wait 1", "key Escape", "wait 1",
        "tap UIFieldMapMenu.OnClick_City", "wait UICityMenu 60", "wait 2"
    ];

    public static bool Run()
    {
        DataMgr.Inst.DataLoad();
        if (!new ScriptedPlay("beginning", beginning).Run(() => Showcase.Open("lobby/forest"))) return false;
        double settled = 0, now = 0;
        int rounds = 0;
        for (double start = Clock.RealTime; Clock.RealTime - start < Hour; rounds++)
        {
            string name = $"round {rounds + 1}";
            // the game remembers who let the hero fight by himself
            if (!Play(name, "tap UICityMenu.OnClick_FieldMap", "wait 3")) return false;
            // where all is won, one of the old places does
            string place = NamedThings.Find("UISpot._goNext").Count > 0 ? "UISpot._goNext" : "UISpot._onImg";
            if (!Play(name, "tap " + place) || !Play(name, toBattle)
                || !StageMgr.Inst.IsAutoBattleOn && !Play(name, alone) || !Play(name, "wait UIResultNormalStage 400")
                || !TakeNews(name) || !Play(name, toMap) || !TakeNews(name) || !Play(name, home))
                return false;
            now = GC.GetTotalMemory(forceFullCollection: true) / 1e6;
            if (settled == 0 && Clock.RealTime - start >= Settled)
                Benchmarks.Print("memory after five minutes", settled = now, "MB");
        }
        Benchmarks.Print("memory after an hour", now, "MB");
        Benchmarks.Print("rounds", rounds, "rounds");
        return now <= settled * MostGrowth;
    }

    /// <summary>Waits for what a victory brings up, a level or a finished quest, and puts it away.</summary>
    static bool TakeNews(string name)
    {
        for (int seconds = 0; seconds < 12; seconds++)
        {
            if (!Play(name, "wait 1")) return false;
            if (Array.Find(news, button => NamedThings.Find(button).Count > 0) is { } shown
                && !Play(name, "tap " + shown))
                return false;
        }
        return true;
    }

    static bool Play(string name, params string[] lines) => new ScriptedPlay(name, lines).Run(() => { });
}
