/*
 * Picks the page of the calendar that the player has reached, using progress handed in as the
 * first parameter.
 */
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The common calendar, a page of four weeks at a time.</summary>
public sealed class UIPopupEventAttend : AttendancePopup
{
    const int Page = 28;

    protected override float Delay => 2;

    public override bool Init(object[] paramList)
    {
        _isShowBackImage = false;
        _res_Event_GetAttendanceInfo = (Res_Event_GetAttendanceInfo)paramList[0];
        var days = DataMgr.Inst.GetEventDataListBy(EVENTPATTERN.CHECKIN, USERTYPE.NORMAL);
        // With indexes 1 to 56 and 30 next, the first 28 go and 29 leads the page.
        while (days.Count >= Page && days[Page - 1].Index < _res_Event_GetAttendanceInfo.mNextAttendanceID)
            days.RemoveRange(0, Page);
        return Open(days);
    }
}
