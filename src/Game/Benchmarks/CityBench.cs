/*
 * Opens the city, then the bag, then the map, and measures the processor time of a frame after
 * each step. At the end it starts a stage from its popup and times the wait until play begins. The
 * order matters, because each step goes on from the state that the last one left.
 */
using System.Diagnostics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>What the screens over the city cost, and how long the way from there into a battle takes.</summary>
static class CityBench
{
    const int WarmUp = 60, Measured = 120;

    public static void Run()
    {
        DataMgr.Inst.DataLoad();
        bool there = false;
        LobbyShow.City("Lobby_forest", () => there = true);
        Benchmarks.RunUntil(() => there);
        Measure("city");
        LobbyMgr.Inst.OpenUIPopup(nameof(UIPopupInventory), []);
        Measure("bag");
        LobbyMgr.Inst.ShowFieldMap();
        Measure("map");

        var place = GuestRoad.Place();
        GameMgr.Inst.UserInfo.SetCurrSpot(place);
        LobbyMgr.Inst.OpenUIPopup(nameof(UIPopupStartStage), [place, null!, place.Data.MainStageIndex]);
        // Taken after the popup is open, so only the start of the stage and its loading count.
        long start = Stopwatch.GetTimestamp();
        ((UIPopupStartStage)LobbyMgr.Inst.GetUIPopupBy(nameof(UIPopupStartStage))!).RealGameStart(0);
        Benchmarks.RunUntil(() => LobbyInfo.IsIngamePlay && !GameUIMgr.IsLoading);
        Benchmarks.Print("into a battle", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms");
    }

    static void Measure(string what)
    {
        var before = TimeSpan.Zero;
        for (int i = -WarmUp; i < Measured; i++)
        {
            // The clock is first read after the warm-up frames. It adds up all threads of the
            // process and leaves out waiting: 600 ms over 120 frames print as 5.
            if (i == 0) before = Process.GetCurrentProcess().TotalProcessorTime;
            GameLoop.Step(1 / 60f);
            GameWindow.Draw();
            Gpu.Finish();
        }
        Benchmarks.Print($"{what}, processor time",
            (Process.GetCurrentProcess().TotalProcessorTime - before).TotalMilliseconds / Measured, "ms a frame");
    }
}
