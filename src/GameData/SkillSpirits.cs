namespace Brightmere.GameData;

/// <summary>Which spirit raises a skill.</summary>
public static class SkillSpirits
{
    /// <summary>Raises skills whose row names none.</summary>
    const int Common = 421_030_000;

    extension(ActiveSkillData skill) { public int Spirit => skill.SpiritIndex == 0 ? Common : skill.SpiritIndex; }
    extension(PassiveSkillData skill) { public int Spirit => skill.SpiritIndex == 0 ? Common : skill.SpiritIndex; }
}
