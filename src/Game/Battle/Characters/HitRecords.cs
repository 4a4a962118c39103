using System.Numerics;
using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game;

/// <summary>A hit on its way from who deals it to its victim. A skill keeps one for all its hits.</summary>
public sealed class DamageInfo : HitInfo
{
    public CommonChar? Attacker;
    /// <summary>Set by the victim.</summary>
    public CommonChar? Victim;
}

/// <summary>A fighter that a search has found.</summary>
public sealed class TargetInfo
{
    public CommonChar Obj = null!;
    /// <summary>Where it stood.</summary>
    public Vector3 Pos;
    public float Distance;
}

/// <summary>The state that a skill puts its targets in.</summary>
public sealed class TargetStatusGroup
{
    public STATUS TargetStatus;
    /// <summary>The meaning follows from the state; as a rule the first is how long it lasts.</summary>
    public float[] TargetStatus_Arg = [];
    public ATTACKSTARTTYPE TargetStatus_StartType;
}
