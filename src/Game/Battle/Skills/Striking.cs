using System.Numerics;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>What skills and the objects that they send out do alike when they strike.</summary>
static class Striking
{
    /// <summary>Makes a record ready for a blow. Effects that the skill has for its victims take the place of the
    /// common ones.</summary>
    public static void Fill(this DamageInfo hit, CommonChar attacker, ActiveSkillData skill,
        float rate, FXStuff? onVictim)
    {
        hit.Attacker = attacker;
        hit.Victim = null;
        hit.ActiveSKillData = skill;
        hit.SkillDmgRate = rate;
        int kinds = Math.Min(skill.DmgRateToMobType.Length, hit.DmgRateToMobType.Length);
        Array.Copy(skill.DmgRateToMobType, hit.DmgRateToMobType, kinds);
        (hit.ImpossibleDamaged, hit.IsDotDamage) = (skill.TargetImpossibleDamaged, false);
        hit.PlayCommonEventFxForEffect = onVictim is not { Fx.Length: > 0 };
        hit.PlayCommonEventFxForSound = onVictim is not { Snd.Length: > 0 };
    }

    public static void TakeHit(this CommonChar victim, DamageInfo hit) =>
        victim.Node.Send(nameof(CommonChar.OnApplyDamage), hit);

    /// <summary>Left or right, away from the attacker; nothing when both stand in line.</summary>
    public static Vector3 AwayFrom(CommonChar attacker, CommonChar victim) =>
        new(MathF.Sign(victim.Node.Position.X - attacker.Node.Position.X), 0, 0);

    /// <summary>The character fights on the player's side: a hero, or a monster that one has called.</summary>
    public static bool IsOurs(CommonChar character) =>
        character.Node.Layer == InGameMain.Inst.PCLayerNumber || character is NPC monster && monster.IsFriend;

    /// <summary>The layer of those whom something that a character sends out may hit.</summary>
    public static int TargetLayer(CommonChar owner, TARGETTYPE targets)
    {
        var battle = InGameMain.Inst;
        bool ours = IsOurs(owner);
        return targets switch
        {
            TARGETTYPE.ENEMY => ours ? GameMgr.Inst.Mode.OpponentLayer : battle.PCLayerNumber,
            TARGETTYPE.ALL => battle.AllLayerNumber,
            _ => owner.Node.Layer
        };
    }
}
