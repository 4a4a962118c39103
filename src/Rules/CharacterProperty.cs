/*
 * Gives the statistics that the damage rules read for a player, a bot or a monster. Each getter
 * first chooses by CharType: a monster's numbers come from its NPCData row, the others' from the
 * level row and the group of their class in it. The plain properties give these base values, and
 * most Get methods combine them with the totals in the AbilityMgr, which callers reach through
 * GetAbilityMgr. DamageCalculator asks the attacker for power, bonuses and critical values, and
 * the victim for armour and resistances. Changes to the level or the totals therefore show in the
 * next call.
 */
using Brightmere.GameData;

namespace Brightmere.Rules;

/// <summary>Which side a fighter is on.</summary>
public enum RELATION_TYPE
{
    Ally, Enemy
}

/// <summary>
/// A character's statistics: its row, its level and its ability totals. Nothing is kept: every getter computes from
/// what holds now. A bot is a player's character that the game plays; its creator sets <see cref="CharType"/>.
/// </summary>
public sealed class CharacterProperty
{
    /// <summary>
    /// May change between the types that rest on a PCData row. NPC is only for characters built
    /// from NPCData, because the getters then read that row without a null check.
    /// </summary>
    public CHARACTERTYPE CharType;
    /// <summary>The share of the player's other characters, added after the multipliers.</summary>
    public float SubChar_AttackPower, SubChar_ArmorPower, SubChar_LifePower;
    /// <summary>The full life of the world boss while its stage runs, else null.</summary>
    public static Func<long?> WorldBossFullHP = () => null;

    readonly DataMgr data;
    readonly PCData? _pcData;
    readonly NPCData? _npcData;
    readonly AbilityMgr _abilityMgr;
    /// <summary>
    /// Stays null for a monster unless UpdateCharLevel is called; its statistics don't read it.
    /// </summary>
    EXPData? _expData;

    public CharacterProperty(PCData data, int level, DataMgr? source = null)
    {
        this.data = source ?? DataMgr.Inst;
        CharType = CHARACTERTYPE.PC;
        _pcData = data;
        _expData = LevelRow(level);
        _abilityMgr = new AbilityMgr(this.data);
    }

    public CharacterProperty(NPCData data, DataMgr? source = null)
    {
        this.data = source ?? DataMgr.Inst;
        (CharType, _npcData, _abilityMgr) = (CHARACTERTYPE.NPC, data, new AbilityMgr(this.data));
    }

    /// <summary>
    /// Not worked out from Faction or anything else here: it is Ally, the enum's zero value, until
    /// someone sets it.
    /// </summary>
    public RELATION_TYPE Relation { get; set; }
    public PCData? GetPCData() => _pcData;
    /// <summary>
    /// Null for players and bots, so check CharType before using it, as DamageCalculator does for
    /// the monster type.
    /// </summary>
    public NPCData? GetNPCData() => _npcData;
    public AbilityMgr GetAbilityMgr() => _abilityMgr;

    /// <summary>
    /// Looks the row up only when the level differs. On a monster this changes no statistic, since
    /// its level comes from its own row.
    /// </summary>
    public void UpdateCharLevel(int level) { if (level != Level) _expData = LevelRow(level); }

    /// <summary>
    /// Levels below 1 are read as 1, and a level without a row takes the last row. If the table
    /// ended at 60, level 75 would give the statistics of 60, and Level would say 60.
    /// </summary>
    EXPData LevelRow(int level) => data.GetExpData(Math.Max(level, 1)) ?? data.GetExpDataLast()
        ?? throw new InvalidOperationException("The level table is empty.");

    bool IsNpc => CharType == CHARACTERTYPE.NPC;
    NPCData Npc => _npcData!;
    AbilityMgr A => _abilityMgr;
    /// <summary>
    /// The groups must stand in the order of CHARACTERCLASS, starting with LAMBAST at 0. A class
    /// outside that range fails on the index.
    /// </summary>
    ref readonly EXPData.CLASSSTATGROUP Class =>
        ref _expData!.StructCLASSSTATGROUP[_pcData!.CharacterClass - CHARACTERCLASS.LAMBAST];

    public int ID => IsNpc ? Npc.Index : _pcData!.Index;
    public CHARACTERCLASS CharClass => IsNpc ? CHARACTERCLASS.NPC : _pcData!.CharacterClass;
    /// <summary>
    /// A player's level is the index of the row in use, not the number that was asked for.
    /// </summary>
    public int Level => IsNpc ? Npc.Level : _expData!.Index;
    public int Exp => IsNpc ? 0 : _expData!.Accumulate_EXP;
    public CHARACTERGRADE Grade => IsNpc ? Npc.CharacterGrade : _pcData!.CharacterGrade;
    /// <summary>The first or the last boss of a region.</summary>
    public bool IsBoss => Grade is CHARACTERGRADE.ACE or CHARACTERGRADE.BOSS;
    /// <summary>
    /// Players and bots count as FRIEND whatever their Relation. For a monster, FRIEND also keeps
    /// GetLife from using the world boss's life.
    /// </summary>
    public FACTIONTYPE Faction => IsNpc ? Npc.Faction : FACTIONTYPE.FRIEND;
    public MOVETYPE MoveType => IsNpc ? Npc.MoveType : MOVETYPE.GROUND;
    public float Life => IsNpc ? Npc.Life : Class.Life;
    /// <summary>A bot's varies with every look.</summary>
    public float Attack =>
        IsNpc ? 0 : CharType == CHARACTERTYPE.BOT ? Class.Attack * RandomNumber.Inst.NextFloat(0.9f, 1f) : Class.Attack;
    /// <summary>
    /// Only monsters have a range. Players have one Attack value instead, and a monster's Attack is
    /// 0.
    /// </summary>
    public float AttackMin => IsNpc ? Npc.AttackMin : 0;
    public float AttackMax => IsNpc ? Npc.AttackMax : 0;
    public float Armor => IsNpc ? Npc.Armor : Class.Armor;
    /// <summary>
    /// Players have no elemental base values, so what they have of these comes from abilities
    /// alone.
    /// </summary>
    public float ElementAttack_Fire => IsNpc ? Npc.ElementAttack_Fire : 0;
    public float ElementAttack_Ice => IsNpc ? Npc.ElementAttack_Ice : 0;
    public float ElementAttack_Poison => IsNpc ? Npc.ElementAttack_Poison : 0;
    public float ElementAttack_Electricity => IsNpc ? Npc.ElementAttack_Electricity : 0;
    public float ElementAttack_Dark => IsNpc ? Npc.ElementAttack_Dark : 0;
    public float ElementAttack_Light => IsNpc ? Npc.ElementAttack_Light : 0;
    public float ElementResistance_Fire => IsNpc ? Npc.ElementResistance_Fire : 0;
    public float ElementResistance_Ice => IsNpc ? Npc.ElementResistance_Ice : 0;
    public float ElementResistance_Poison => IsNpc ? Npc.ElementResistance_Poison : 0;
    public float ElementResistance_Electricity => IsNpc ? Npc.ElementResistance_Electricity : 0;
    public float ElementResistance_Dark => IsNpc ? Npc.ElementResistance_Dark : 0;
    public float ElementResistance_Light => IsNpc ? Npc.ElementResistance_Light : 0;
    public float ChanceToBlock => IsNpc ? Npc.ChanceToBlock : Class.ChanceToBlock;
    public float CriticalHitChance => IsNpc ? Npc.CriticalHitChance : Class.CriticalHitChance;
    public float CriticalDamage => IsNpc ? Npc.CiriticalDamage : Class.CriticalDamage;
    /// <summary>
    /// A monster's row gives no resistance to critical hits; only its ability totals can add some.
    /// </summary>
    public float Resist_CriticalHitChance => IsNpc ? 0 : Class.Resist_CriticalHitChance;
    public float Resist_CriticalDamage => IsNpc ? 0 : Class.Resist_CriticalDamage;
    public float MoveSpeed => IsNpc ? Npc.MoveSpeed : Class.MoveSpeed;
    public float AttackSpeed => IsNpc ? Npc.AttackSpeed : Class.AttackSpeed;
    public float LifePerSec => IsNpc ? Npc.LifePerSecond : Class.LifePerSec;

    /// <summary>
    /// The flat bonus is added before the multiplier, so it is multiplied too: speed 4 with INC 1
    /// and MULTIPLY 0.1 gives 5.5. Attack speed and life per second follow the same order.
    /// </summary>
    public float GetMoveSpeed() => (MoveSpeed + A.INC_MOVESPEED) * (1 + A.MULTIPLY_MOVESPEED);
    public float GetAttackSpeed() => (AttackSpeed + A.INC_ATTACKSPEED) * (1 + A.MULTIPLY_ATTACKSPEED);
    public float GetChanceToBlock() => ChanceToBlock + A.INC_CHANCETOBLOCK;
    public float GetLifePerSec() => (LifePerSec + A.INC_LIFEPERSEC) * (1 + A.MULTIPLY_LIFEPERSEC);

    /// <summary>The maximum of life. Abilities don't change a monster's.</summary>
    public float GetLife() => IsNpc ? (Faction == FACTIONTYPE.FRIEND ? null : WorldBossFullHP()) ?? Life
        : SubChar_LifePower + (Life + A.INC_LIFE) * (1 + A.MULTIPLY_LIFE);

    /// <summary>
    /// Only one bonus counts, in the order PvP, corps battle, boss: a boss met in a corps battle
    /// brings the corps bonus alone.
    /// </summary>
    static float ModeBonus(bool isPvP, bool isCorpsBattle, bool isBoss, float pvp, float corps, float boss) =>
        isPvP ? pvp : isCorpsBattle ? corps : isBoss ? boss : 0;

    /// <summary>A monster's is drawn anew for each hit.</summary>
    public float GetAttackPower(bool isPvP, bool isCorpsBattle, bool isBoss)
    {
        // For a monster the flat and mode bonuses are left out; only the multiplier applies.
        if (IsNpc) return RandomNumber.Inst.NextFloat(AttackMin, AttackMax) * (1 + A.MULTIPLY_ATTACK);
        float attack = Attack + A.INC_ATTACK + ModeBonus(isPvP, isCorpsBattle, isBoss, A.INC_PVPATTACK,
            A.INC_CORPSATTACK, A.INC_BOSSATTACK);
        // The other characters' share stays outside the multiplier. Attack 100 with INC 20, a mode
        // bonus of 30, MULTIPLY 0.5 and a share of 10 gives 150 * 1.5 + 10 = 235.
        return SubChar_AttackPower + attack * (1 + A.MULTIPLY_ATTACK);
    }

    /// <summary>
    /// Gives armour in points; GetArmorPower turns it into a share of the hit. The isBoss flag
    /// speaks of the opponent, not of this character.
    /// </summary>
    public float GetBaseArmorPower(bool isPvP, bool isCorpsBattle, bool isBoss)
    {
        float armor = Armor + A.INC_ARMOR + ModeBonus(isPvP, isCorpsBattle, isBoss, A.INC_PVPARMOR,
            A.INC_CORPSARMOR, A.INC_BOSSARMOR);
        return SubChar_ArmorPower + armor * (1 + A.MULTIPLY_ARMOR);
    }

    /// <summary>The part of a hit that armour holds back.</summary>
    public float GetArmorPower(bool isPvP, bool isCorpsBattle, bool isBoss, int attackerLevel)
    {
        // A monster's armour leaves out the mode bonuses and the other characters' share.
        float armor = IsNpc ? (Armor + A.INC_ARMOR) * (1 + A.MULTIPLY_ARMOR)
            : GetBaseArmorPower(isPvP, isCorpsBattle, isBoss);
        // The share grows ever more slowly with armour and falls with the attacker's level. Armour
        // 300 against a factor of 10 and level 30 gives 300 / 600, so half the hit is held back.
        // The sum below the line must not be 0.
        if (IsNpc || !isPvP) return armor / (armor + data.Factor_Armor * attackerLevel);
        // Between players a constant takes the place of the attacker's level, and the share is
        // capped by a limit for the victim's own level.
        return Math.Min(armor / (armor + data.Factor_Armor_PvP),
            (float)data.GetFormulaValueByLevel(FORMULA.LIMIT_DEFRATE, Level));
    }

    /// <summary>
    /// DamageCalculator adds this after armour is taken off, and it is all that remains of a
    /// blocked hit before the multipliers.
    /// </summary>
    public float GetPenetrateDmg() => A.INC_PENETRATEDMG;
    public float GetMeleeDamageRate() => A.INC_MELEEDAMAGERATE;
    public float GetRangeDamageRate() => A.INC_RANGEDAMAGERATE;
    public float GetResistMeleeRate() => A.INC_RESISTMELEERATE;
    public float GetResistRangeRate() => A.INC_RESISTRANGERATE;
    /// <summary>
    /// Added to the bonuses for skill, skill type and range before multiplying: 0.2 and 0.1 make
    /// 1.3 times the damage, not 1.32.
    /// </summary>
    public float GetSkillDmgRate() => A.INC_SKILLDMGRATE;

    /// <summary>Fire stands in for light and for no element.</summary>
    public float GetElementAttackPower(ELEMENTTYPE elementType) => A.INC_ALLELEMENTDAMAGE + elementType switch
    {
        ELEMENTTYPE.ICE => ElementAttack_Ice + A.INC_ICEDAMAGE,
        ELEMENTTYPE.POISON => ElementAttack_Poison + A.INC_POISONDAMAGE,
        ELEMENTTYPE.ELECTRICITY => ElementAttack_Electricity + A.INC_ELECDAMAGE,
        ELEMENTTYPE.DARK => ElementAttack_Dark + A.INC_DARKDAMAGE,
        _ => ElementAttack_Fire + A.INC_FIREDAMAGE
    };

    public float GetElementArmorPower(ELEMENTTYPE elementType, int attackerLevel)
    {
        float resistance = A.INC_RESISTALLELEMENT + elementType switch
        {
            ELEMENTTYPE.ICE => ElementResistance_Ice + A.INC_RESISTICE,
            ELEMENTTYPE.POISON => ElementResistance_Poison + A.INC_RESISTPOISON,
            ELEMENTTYPE.ELECTRICITY => ElementResistance_Electricity + A.INC_RESISTELEC,
            ELEMENTTYPE.DARK => ElementResistance_Dark + A.INC_RESISTDARK,
            _ => ElementResistance_Fire + A.INC_RESISTFIRE
        };
        // The extra part shrinks as the attacker's level rises: 0.2 at level 10 with a factor of
        // 0.5 gives 0.2 + 0.2 / 5 = 0.24. A negative total counts as 0. The level divides, so it
        // must be above 0.
        return Math.Max(0, resistance + resistance / (attackerLevel * data.Factor_Element));
    }

    /// <summary>
    /// The type is the victim's, and DamageCalculator passes HUMAN for players and bots. The sum is
    /// not limited here; the calculator subtracts the victim's resistance and then applies the
    /// lowest and highest chance.
    /// </summary>
    public float GetCriticalHitChance(MONSTERTYPE mobType) =>
        CriticalHitChance + A.INC_CRITICALHITCHANCE + mobType switch
        {
            MONSTERTYPE.GIANT => A.INC_CRITICALHITCHANCETOGIANT,
            MONSTERTYPE.HUMAN => A.INC_CRITICALHITCHANCETOHUMAN,
            MONSTERTYPE.CORPS => A.INC_CRITICALHITCHANCETOCORPS,
            _ => 0
        };

    /// <summary>
    /// Read from the victim, whose DEC abilities lower the attacker's chance by being subtracted
    /// from it.
    /// </summary>
    public float GetResistCriticalHitChance() => Resist_CriticalHitChance + A.DEC_CRITICALHITCHANCE;
    /// <summary>
    /// A multiplier for the whole blow, not an addition to it: a final value of 1.5 makes a
    /// critical hit half as strong again.
    /// </summary>
    public float GetCriticalDamage() => CriticalDamage + A.INC_CRITICALDAMAGE;
    public float GetResistCriticalDamage() => Resist_CriticalDamage + A.DEC_CRITICALDAMAGE;

    /// <summary>
    /// Other skill types have no bonus of their own and get 0.
    /// </summary>
    public float GetSkillDmgRate(SKILLTYPE skillType) => skillType switch
    {
        SKILLTYPE.BASE => A.INC_BASESKILLDMGRATE,
        SKILLTYPE.MOUNT => A.INC_MOUNTDMGRATE,
        SKILLTYPE.SWIPEUP => A.INC_SWIPEUPDMGRATE,
        SKILLTYPE.SWIPEDOWN => A.INC_SWIPEDOWNDMGRATE,
        _ => 0
    };

    // the bonus of one special skill, by the ability that its row names
    public float GetSkillDmgRate(ABILITY abil) => A.SkillSlot(ABILITY.INC_SKILLDMGRATE1, abil);
    /// <summary>
    /// Added to the chance by monster type, so both fall under the same limits.
    /// </summary>
    public float GetCriticalHitChance(ABILITY abil) => A.SkillSlot(ABILITY.INC_SKILLCRITICALHITCHANCE1, abil);
    public float GetCriticalDamage(ABILITY abil) => A.SkillSlot(ABILITY.INC_SKILLCRITICALDAMAGE1, abil);

    /// <summary>
    /// Unlike the critical chance, the remaining monster types have a total of their own.
    /// DamageCalculator uses this rate only when the attacker is not a monster.
    /// </summary>
    public float GetDmgRateByMobType(MONSTERTYPE mobType) => mobType switch
    {
        MONSTERTYPE.GIANT => A.INC_DMGRATETOGIANT,
        MONSTERTYPE.HUMAN => A.INC_DMGRATETOHUMAN,
        MONSTERTYPE.CORPS => A.INC_DMGRATETOCORPS,
        _ => A.INC_DMGRATETONORMAL
    };

    /// <summary>Crowd control lands when a draw from 0 to 1 is below this minus the victim's resistance.</summary>
    public float GetActivateCCRate() => Math.Max(0, 1 + (IsNpc ? Npc.Activate_CC : A.INC_ACTIVATECC));

    /// <summary>
    /// Adds the resistance to one effect to the general one, which for a monster comes from its
    /// row. A sum below 0 counts as 0, so it can't make an effect likelier. With 0.3 and 0.2
    /// against an activation rate of 1, the effect lands on draws below 0.5.
    /// </summary>
    float ResistCC(float ability) => Math.Max(0, ability + (IsNpc ? Npc.Resist_CC : A.INC_RESISTCC));
    public float GetResistancePushed() => ResistCC(A.RESISTANCEPUSHED);
    public float GetResistancePulled() => ResistCC(A.RESISTANCEPULLED);
    public float GetResistanceAirborne() => ResistCC(A.RESISTANCEAIRBORNE);
    public float GetResistanceDown() => ResistCC(A.RESISTANCEDOWN);
    public float GetResistanceFalled() => ResistCC(A.RESISTANCEFALLED);
    public float GetResistanceRolled() => ResistCC(A.RESISTANCEROLLED);
    public float GetResistanceThrown() => ResistCC(A.RESISTANCETHROWN);
    public float GetResistanceDamaged() => ResistCC(A.RESISTANCEDAMAGED);
    public float GetResistanceStunphysical() => ResistCC(A.RESISTANCESTUNPHYSICAL);
    public float GetResistanceStunfrozen() => ResistCC(A.RESISTANCESTUNFROZEN);
}
