/*
 * Registers one show for each region, which opens the city and then its field map with made-up
 * progress. The guest has won nothing on the server: Open writes the state of each spot straight
 * into the client's data, then shows the city and the map, which read it. Choosing a moment calls
 * Open again with another hour or number of wins.
 */
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The field map of a region, at which the player has just arrived: all before it is won,
/// some of it too.</summary>
static class MapShow
{
    const int Battles = 10, WonHere = 5;
    static readonly string[] moments = [.. Ids.Hours, "new road", "defeat", "defeat without skills"];

    static UserInfo Player => GameMgr.Inst.UserInfo;

    public static void Register()
    {
        for (int region = 1; region <= Ids.Regions.Length; region++)
        {
            // A copy for the callbacks: they run after the loop, when region itself is already
            // past the last one.
            int no = region;
            Showcase.Add("maps/" + Ids.Regions[no - 1], show =>
            {
                // Turns true once the lobby is complete; a choice made earlier is dropped, as
                // there is no map to open yet.
                bool there = false;
                show.Choices = moments;
                show.Choose = moment =>
                {
                    if (!there) return;
                    GameMgr.Inst.IsShowInspectByStageFailed = moment.StartsWith("defeat");
                    GameMgr.Inst.LostWithoutSkills = moment.EndsWith("without skills");
                    // A moment that is no hour gives -1, which Math.Max turns into the first hour.
                    Open(no, Math.Max(0, Array.IndexOf(Ids.Hours, moment)), moment == "new road" ? Battles : WonHere);
                    if (moment == "new road" && Scenes.FindFirst<UIMap>() is { } map)
                        GameMgr.Inst.GMStartRoutine(map.NewAreaOpen(2, null));
                };
                LobbyShow.City("Lobby_" + Ids.Regions[no - 1], () =>
                {
                    there = true;
                    Open(no, 0, WonHere);
                });
            });
        }
    }

    static void Open(int region, int hour, int won)
    {
        SpotInfo_Client? last = null;
        foreach (var spot in Player.FindSpotAllByMainSpot())
        {
            var row = spot.Data;
            // Distance from the open battle, below 0 when won. In region 2 with 5 won, its battle
            // 6 gives 0 + 6 - 5 - 1 = 0, battle 5 gives -1 and battle 7 gives 1. Another hour lies
            // wholly before or after.
            int level = Ids.Hour(row.Index), ahead = level != hour ? (level - hour) * 100
                : (row.StageNo1 - region) * Battles + row.StageNo2 - won - 1;
            // No Info means not reached, level 0 open but not won; won ones get 1 to 3 stars, as
            // battle 5 gets 1 + 5 % 3 = 3.
            spot.Info = ahead > 0 ? null
                : new() { mSpotID = row.Index, mClearLevel = (byte)(ahead == 0 ? 0 : 1 + row.StageNo2 % 3) };
            // The last match in list order stays; the code below needs at least one.
            if (spot.Info is not null && level == hour && row.StageNo1 == region) last = spot;
        }
        Player.SetCurrSpot(last);
        LobbyInfo.General_CityInfo!.mTotalClearStarPoint = Player.FindSpotAllByMainSpot()
            .Sum(spot => spot.Info?.mClearLevel ?? 0);
        LobbyMgr.Inst.ShowCity();
        LobbyMgr.Inst.ShowFieldMap();
        var aside = DataMgr.Inst.GetQuestData().Where(quest => quest.QuestGrade == QUESTGRADE.SUB
            && (int)quest.Region == (int)last!.Data.Theme && Ids.Hour(quest.WhereisSpotIndex) == hour).Take(2);
        foreach (var quest in aside) Player.AddQuest(quest.Index, 1);
        // a road that opens goes on doing so; else the map greets the player with his quests
        if (won == Battles) LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "onRefreshUI");
        else LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "changeMap", last!.Data);
    }
}
