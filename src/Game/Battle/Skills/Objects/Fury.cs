using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Puts its target into a rage, in which other skills take the place of its own.</summary>
public sealed class Fury : BaseSkillObject
{
    /// <summary>The body that is shown meanwhile; empty for the usual one.</summary>
    public string FuryBodyName = "";

    public override void Fire() => StartRoutine(process(_targetChar!, _skillObjectData.SkillObject_Arg[0]));

    IEnumerator<Wait> process(CommonChar target, float durationTime)
    {
        OnStartEvent();
        target.SetStatusSpecialNonDuration(STATUS.FURY);
        target.SetStatusSpecialNonDuration(STATUS.SUPERARMOR);
        if (FuryBodyName != "") target.MakeUPInDuration(FuryBodyName, durationTime);
        CountTime(target, true, durationTime);
        PlayOn(target, _fxData.FirstFX, durationTime);
        ApplyTargetStatus(TARGETTYPE.SELF, target, 0);
        for (; durationTime > 0 && target != null && !target.IsDead(); durationTime -= Clock.Delta)
            yield return Wait.Frame;
        CountTime(target, false, 1);
        if (target != null)
        {
            target.RemoveStatusSpecialNonDuration(STATUS.FURY);
            target.RemoveStatusSpecialNonDuration(STATUS.SUPERARMOR);
            CreateNextSkillObject(target, target.Node.Position);
        }
        Finish();
    }
}
