using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The first week of newcomers, and of those who were away for long.</summary>
public sealed class UIPopupEventAttendWeekly : AttendancePopup
{
    const int Welcome = 102158, GoodToSeeYou = 102160;

    Widgets.Label _lblTitle = null!;

    protected override float Delay => .5f;

    public override bool Init(object[] paramList)
    {
        if (!Ask()) return false;
        var who = (USERTYPE)paramList[1];
        _lblTitle.Text = Words.Of(who == USERTYPE.NEWIE ? Welcome : GoodToSeeYou);
        var days = DataMgr.Inst.GetEventDataListBy(EVENTPATTERN.CONTINUOUSCHECKIN, who);
        return days.Count > 0 && Open(days);
    }
}
