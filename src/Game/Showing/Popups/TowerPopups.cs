/*
 * Offers the tower and the tide caves to the showcase, each as a window and as the end of a
 * battle. Register only stores the calls. For a battle, ResultShow.Open signs a guest in and then
 * calls Climb or Dive, which travel the road, start the battle at the server, leave its session
 * key and stage type in GameMgr and give back the scene and room to load.
 */
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The endless tower and the tide caves, with the results of their battles.</summary>
sealed class TowerPopups : PopupShows
{
    /// <summary>The road up to the places that open both.</summary>
    const int Road = 10;

    protected override void Register()
    {
        Add("tower", () => Open(nameof(UIPopupInfiniteTower)));
        Add("caves", () => Open(nameof(UIPopupDailyDungeon), 0));
        Showcase.Add("battle/tower-result", show => ResultShow.Open(show, Climb));
        Showcase.Add("battle/cave-result", show => ResultShow.Open(show, Dive));
    }

    static StageData Climb()
    {
        GuestRoad.Travel(Road);
        // The floor is read before the battle starts, and is the key to the table row below.
        Player.InfiniteTowerPositionSpotID = NetModule.InfiniteTop_GetMyInfo()!.mPositionStageID;
        GameMgr.Inst.BattleSesssionKey = NetModule.InfiniteTop_StartStage()!.mPlaySessionKey;
        GameMgr.Inst.StageType = STAGE_TYPE.InfiniteTower;
        var floor = DataMgr.Inst.GetInfiniteTowerData(Player.InfiniteTowerPositionSpotID)!;
        return Stage(floor.BackGroundScene_Name, floor.Template_Name, floor.HowManyRoom);
    }

    static StageData Dive()
    {
        GuestRoad.Travel(Road);
        GameMgr.Inst.BattleSesssionKey = NetModule.WeekDungeon_StartStage(1)!.mPlaySessionKey;
        (GameMgr.Inst.StageType, GameMgr.Inst.DailyDungeonGameStartLevel) = (STAGE_TYPE.DailyDungeon, 1);
        // The row is that of level 1, the same level that was started above.
        var cave = DataMgr.Inst.GetDungeonData(
            UIPopupDailyDungeon.DayOf(NetModule.WeekDungeon_GetMyInfo()!.mOpenDungeonType), 1)!;
        return Stage(cave.BackGroundScene_Name, cave.Template_Name, cave.HowManyRoom);
    }

    static StageData Stage(string scene, string room, int rooms) =>
        new() { BackGroundScene_Name = scene, Template_Name = room, HowManyRoom = rooms };
}
