using Brightmere.GameData;

namespace Brightmere.Rules;

/// <summary>How strong a hero is, in one number: what he deals out and what he stands.</summary>
public static class Power
{
    /// <summary>The share of giants among those whom one fights.</summary>
    const float Giants = 0.3f;
    /// <summary>What a usual monster's armour lets through of the attack. Element and penetration pass it.</summary>
    const float PastArmour = 0.76f;

    public static double Of(CharacterProperty self)
    {
        float armour = self.GetBaseArmorPower(false, false, false), block = Math.Clamp(self.GetChanceToBlock(), 0, .9f);
        return Math.Sqrt(OfBlows(self) * self.GetLife() * (1 + armour / (10.0 * self.Level)) / (1 - block));
    }

    /// <summary>What he deals out alone.</summary>
    public static double OfBlows(CharacterProperty self, bool isPvP = false)
    {
        float blow = self.GetAttackPower(isPvP, false, false) * PastArmour + self.GetPenetrateDmg()
            + self.GetElementAttackPower(ELEMENTTYPE.NONE);
        float critical = Math.Clamp(self.GetCriticalHitChance(MONSTERTYPE.NORMAL), 0, 1)
            * Math.Max(0, self.GetCriticalDamage() - 1);
        return blow * (1 + critical) * (1 + self.GetSkillDmgRate())
            * self.GetAttackSpeed() * (1 + Giants * self.GetDmgRateByMobType(MONSTERTYPE.GIANT));
    }

    /// <summary>The life and the armour that go together at a level.</summary>
    public static float LifeAt(float level) => 600 + 110 * level + 11 * level * level;
    public static float ArmourAt(float level) => 5 + 5.2f * level;

    /// <summary>What a hero's armour is worth to him: no more than goes with his life.</summary>
    public static float Guard(CharacterProperty self)
    {
        float level = (MathF.Sqrt(MathF.Max(0, 110 * 110 - 44 * (600 - self.GetLife()))) - 110) / 22;
        return MathF.Min(self.GetBaseArmorPower(false, false, false), ArmourAt(MathF.Max(0, level)));
    }
}
