using System.Numerics;
using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game;

/// <summary>One hit on its way from a fighter to another. A skill keeps one record for all its hits.</summary>
public sealed class DamageInfo : HitInfo
{
    public CommonChar Attacker = null!;
    /// <summary>Set by the victim.</summary>
    public CommonChar? Victim;
}

/// <summary>A character that a search has found, and where it stood then.</summary>
public readonly record struct TargetInfo(CommonChar Obj, Vector3 Pos, float Distance);

/// <summary>What a skill does to its targets beside the damage; the numbers' meaning follows from the state.</summary>
public sealed class TargetStatusGroup
{
    public STATUS TargetStatus;
    public float[] TargetStatus_Arg = [];
    public ATTACKSTARTTYPE TargetStatus_StartType;
}

/// <summary>Lets the rules compute the damage of a hit in the running battle.</summary>
public static class BattleDamage
{
    extension(DamageCalculator)
    {
        public static float Calculate(DamageInfo damageInfo, DamageResult damageResult) => DamageCalculator.Calculate(
            damageInfo.Attacker.CharProp, damageInfo.Victim!.CharProp, damageInfo,
            GameMgr.Inst.Mode.DamageRules, damageResult);
    }
}
