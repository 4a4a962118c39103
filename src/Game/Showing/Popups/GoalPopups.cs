/*
 * Registers popups for missions, achievements and attendance. The first two need progress to show,
 * so GuestRoad.Travel plays nine places before they open; the calendars go through ShowCalendar,
 * which lets 24 hours pass first.
 */
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Missions, achievements and the calendars of gifts.</summary>
sealed class GoalPopups : PopupShows
{
    const int Road = 9, Day = 86_400_000;

    protected override void Register()
    {
        Add("missions", () => { GuestRoad.Travel(Road); Open(nameof(UIPopupMission)); });
        Add("achievements", () => { GuestRoad.Travel(Road); Open(nameof(UIPopupAchievement)); });
        // Index 9 takes the tenth check-in event for normal users, so the table must hold at least
        // ten.
        Add("attendance", () => ShowCalendar(nameof(UIPopupEventAttend), new Res_Event_GetAttendanceInfo
        { mNextAttendanceID = DataMgr.Inst.GetEventDataListBy(EVENTPATTERN.CHECKIN, USERTYPE.NORMAL)[9].Index }));
        Add("attendance-week", () => ShowCalendar(nameof(UIPopupEventAttendWeekly), null, USERTYPE.NEWIE));
        Add("attendance-return", () => ShowCalendar(nameof(UIPopupEventAttendReturn)));
    }

    /// <summary>On the next day, with a gift that waits.</summary>
    static void ShowCalendar(string popup, params object?[] parameters)
    {
        LobbyShow.Pass(Day);
        Open(popup, parameters);
    }
}
