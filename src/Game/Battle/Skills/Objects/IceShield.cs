using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Adds armour to its target for a while.</summary>
public sealed class IceShield : BaseSkillObject
{
    public override void Fire() =>
        StartRoutine(process(_targetChar!, _skillObjectData.SkillObject_Arg[0], _skillObjectData.SkillObject_Arg[1]));

    IEnumerator<Wait> process(CommonChar target, float durationTime, float addArmor)
    {
        OnStartEvent();
        var effect = SpawnFirst(_fxData.FirstFX, _startPos);
        PlaySounds(_fxData.FirstFX);
        target.CharProp.GetAbilityMgr().AddAbility(ABILITY.INC_ARMOR, addArmor, true);
        ApplyTargetStatus(TARGETTYPE.SELF, _ownerChar, 0);
        for (; durationTime > 0 && target != null && !target.IsDead(); durationTime -= Clock.Delta)
        {
            Place(effect, target.Node.Position);
            yield return Wait.Frame;
        }
        if (target != null) target.CharProp.GetAbilityMgr().AddAbility(ABILITY.INC_ARMOR, -addArmor, true);
        CreateNextSkillObject(_ownerChar, _ownerChar.Node.Position);
        End(effect);
        Finish();
    }
}
