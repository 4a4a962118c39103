using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Missions, achievements and the calendars of gifts.</summary>
sealed class GoalPopups : PopupShows
{
    const int Road = 9;

    protected override void Register()
    {
        Add("missions", () => { GuestRoad.Travel(Road); Show(nameof(UIPopupMission)); });
        Add("achievements", () => { GuestRoad.Travel(Road); Show(nameof(UIPopupAchievement)); });
        Add("attendance", () => Show(nameof(UIPopupEventAttend), new Res_Event_GetAttendanceInfo
            { mNextAttendanceID = DataMgr.Inst.GetEventDataListBy(EVENTPATTERN.CHECKIN, USERTYPE.NORMAL)[9].Index }));
        Add("attendance-week", () => Show(nameof(UIPopupEventAttendWeekly), null, USERTYPE.NEWIE));
        Add("attendance-return", () => Show(nameof(UIPopupEventAttendReturn)));
    }

    static void Show(string popup, params object?[] parameters)
    {
        // nobody offers better equipment meanwhile
        GameMgr.Inst.ClearAquiredNewEquipItemList();
        Open(popup, parameters);
    }
}
