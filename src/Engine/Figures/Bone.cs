namespace Brightmere.Engine;

/// <summary>The slots of a figure's skeleton. Bodies that are not two-legged use them for other limbs.</summary>
public enum Bone
{
    Hips, Spine, Chest, Head, Weapon,
    ArmL, ForeL, HandL, LegL, ShinL, FootL,
    ArmR, ForeR, HandR, LegR, ShinR, FootR,
    Cape0, Cape1, Cape2, Cape3, Tail0, Tail1, Tail2, Tail3,
    Count,
}
