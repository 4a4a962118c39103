/*
 * Asks for the progress itself and puts an effect before the stamp; without a reply or any days
 * the popup doesn't open.
 */
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The calendar of somebody who was away for very long. Its last gift stands apart.</summary>
public sealed class UIPopupEventAttendReturn : AttendancePopup
{
    UIEventAttendRewardIconInfo _rewardLast = null!;
    ExUIEffect? _goEffect;

    protected override float Delay => .5f;
    protected override bool ShowsTaken => false;

    public override bool Init(object[] paramList)
    {
        if (!Ask()) return false;
        var days = DataMgr.Inst.GetEventDataListBy(EVENTPATTERN.CHECKIN, USERTYPE.DORMANT);
        if (days.Count == 0) return false;
        if (_goEffect != null) _goEffect.Stop();
        // The -1 leaves the day number blank. The same day also stays in the list given to Open.
        _rewardLast.Init(-1, days[^1], false, false);
        return Open(days);
    }

    protected override void Celebrate()
    {
        // The stamp follows as the effect's callback, or directly without one.
        if (_goEffect != null) _goEffect.Play(onFinishedMainEffect); else onFinishedMainEffect();
    }
}
