using Brightmere.GameData;

namespace Brightmere.Rules;

/// <summary>What of the battle's mode changes the damage.</summary>
public readonly record struct BattleMode(bool IsPvP, bool IsCorpsBattle, bool IsWorldBoss);

/// <summary>One hit, as the skill that deals it describes it. A skill keeps one record for all its hits.</summary>
public class HitInfo
{
    public ActiveSkillData? ActiveSKillData;
    /// <summary>Set by the victim's roll: only penetrating damage gets through.</summary>
    public bool IsBlock;
    /// <summary>1 is the full attack.</summary>
    public float SkillDmgRate;
    /// <summary>Damage over time: never critical, never blocked.</summary>
    public bool IsDotDamage;
    public float DotRate = 1;
    /// <summary>Extra damage by the victim's <see cref="MONSTERTYPE"/>.</summary>
    public float[] DmgRateToMobType = new float[4];
    /// <summary>The hit neither shakes the victim nor ends its skill.</summary>
    public bool ImpossibleDamaged;
    public bool PlayCommonEventFxForEffect = true, PlayCommonEventFxForSound = true;
}

public sealed class DamageResult
{
    public bool IsCritical;
    public float FinalDamage;
}

/// <summary>The damage of one hit.</summary>
public static class DamageCalculator
{
    /// <summary>The skill row of hits that no skill deals.</summary>
    public const int PlainHit = 1460360001;

    public static float Calculate(CharacterProperty attacker, CharacterProperty victim, HitInfo hit,
        BattleMode mode, DamageResult result,
        DataMgr? source = null)
    {
        var data = source ?? DataMgr.Inst;
        var random = RandomNumber.Inst;
        bool attackerIsNpc = attacker.CharType == CHARACTERTYPE.NPC;
        var skill = hit.ActiveSKillData ??= data.GetActiveSkillData(PlainHit)
            ?? throw new InvalidOperationException($"The skill {PlainHit} is missing.");
        bool melee = skill.RangeType == RANGETYPE.MELEE;
        var mobType = victim.CharType == CHARACTERTYPE.NPC ? victim.GetNPCData()!.MonsterType : MONSTERTYPE.HUMAN;

        float attack = attacker.GetAttackPower(mode.IsPvP, mode.IsCorpsBattle, victim.IsBoss),
            spread = random.NextFloat(0.9f, 1f);
        float damage = attacker.GetPenetrateDmg();
        if (!hit.IsBlock)
        {
            float armor = victim.GetArmorPower(mode.IsPvP, mode.IsCorpsBattle, attacker.IsBoss, attacker.Level);
            float elementArmor = victim.GetElementArmorPower(skill.Element_Type, attacker.Level);
            damage = attacker.GetElementAttackPower(skill.Element_Type) * (1 - elementArmor)
                + attack * spread * (1 - armor) + damage;
        }
        // bonuses are shares of the blow, so they are worth the same to many small ones and to a great one
        float rate = hit.SkillDmgRate * (1 + attacker.GetSkillDmgRate()
            + attacker.GetSkillDmgRate(skill.SkillDmgRateAbility) + attacker.GetSkillDmgRate(skill.SkillType)
            + (melee ? attacker.GetMeleeDamageRate() : attacker.GetRangeDamageRate()));

        float critical = 1;
        if (!hit.IsDotDamage)
        {
            float chance =
                attacker.GetCriticalHitChance(mobType) + attacker.GetCriticalHitChance(skill.CriticalHitChanceAbility)
                    - victim.GetResistCriticalHitChance();
            chance = Math.Max(Math.Min(chance, data.CriticalHitChance_Max), data.CriticalHitChance_Min);
            result.IsCritical = chance >= random.NextFloat();
            if (result.IsCritical)
                critical = Math.Max(
                    attacker.GetCriticalDamage() + attacker.GetCriticalDamage(skill.CriticalDamageAbility)
                        - victim.GetResistCriticalDamage(), data.CriticalDamage_Min);
        }

        // a positive resistance total raises the damage: the tables hold negative ones
        float resistance = 1 + (melee ? victim.GetResistMeleeRate() : victim.GetResistRangeRate());
        float target = attackerIsNpc ? 1
            : 1 + hit.DmgRateToMobType[(int)mobType] + attacker.GetDmgRateByMobType(mobType);
        float final = damage * rate * critical * resistance * target;
        if (mode.IsPvP) final *= data.Factor_PvP;
        if (mode.IsWorldBoss && !attackerIsNpc) final *= data.Factor_WB;
        if (final < 4) final = random.NextFloat(2, 6);
        return result.FinalDamage = final;
    }
}
