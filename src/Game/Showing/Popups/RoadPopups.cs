/*
 * Registers the popups before a battle, the field map and the challenges, some after
 * GuestRoad.Travel has opened part of the road. Enter sets the current spot before it opens the
 * start popup for the same place.
 */
using Brightmere.GameData;
using static Brightmere.Game.GuestRoad;

namespace Brightmere.Game;

/// <summary>Places of the map before their battle, and where else one can fight.</summary>
sealed class RoadPopups : PopupShows
{
    protected override void Register()
    {
        Add("stage", () => Enter(Place()));
        Add("stage-aside", () => { Travel(6); Enter(Player.FindSpotAllBySpotType(SPOTTYPE.SUB)[0]); });
        // Win gives false once a start is refused, as when stamina has run out, and that ends the
        // loop.
        Add("stage-tired", () => { while (Win(Place())) { } Enter(Place()); });
        Add("half-way", () => { Travel(8); LobbyMgr.Inst.ShowFieldMap(); });
        Add("challenge", () => { Travel(6); Open(nameof(UIPopupChallenge)); });
        Add("challenge-early", () => Open(nameof(UIPopupChallenge)));
    }

    static void Enter(SpotInfo_Client place)
    {
        Player.SetCurrSpot(place);
        Open(nameof(UIPopupStartStage), place, null, place.Data.MainStageIndex);
    }
}
