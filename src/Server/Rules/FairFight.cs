using Brightmere.Rules;

namespace Brightmere.Server.Rules;

/// <summary>
/// How far a hero can have fought, by his statistics: only his own game has seen the battle. The measures are three
/// times the best of heroes who fight by themselves (--bench stages), since an honest victory must never be refused.
/// </summary>
public static class FairFight
{
    public static readonly BattleMode Duel = new(true, false, false), Warband = new(false, true, false),
        Dream = new(false, false, true);

    /// <summary>Full blows; a duel's rival evades and heals himself.</summary>
    const double BlowsASecond = 8, BlowsInDuels = 4;
    /// <summary>What a blow does through the thickest armour, as a rule.</summary>
    const float Scratch = 4;
    /// <summary>The blows that two skills at once are worth.</summary>
    const double FirstSkills = 30;
    /// <summary>The seconds that a room takes the strongest, and one whose attack is just what is asked for.</summary>
    const double Walk = 0.8, Work = 2;

    /// <summary>The raiders that the strongest sends home in a second, and one whose attack is just what is asked for.
    /// </summary>
    const double Raiders = 10, Beaten = 4;

    /// <summary>The most that a hero takes from a foe in a second: nothing but critical blows, by the skill that his
    /// equipment raises most.</summary>
    public static double DamageASecond(DataMgr data, CharacterProperty hero, CharacterProperty foe, BattleMode mode)
    {
        float blow = hero.GetPenetrateDmg() + Enum.GetValues<ELEMENTTYPE>().Max(hero.GetElementAttackPower)
            + hero.GetAttackPower(mode.IsPvP, mode.IsCorpsBattle, foe.IsBoss)
                * (1 - foe.GetArmorPower(mode.IsPvP, mode.IsCorpsBattle, hero.IsBoss, hero.Level));
        blow *= Math.Max(1, hero.GetCriticalDamage())
            * (1 + hero.GetSkillDmgRate() + Enum.GetValues<SKILLTYPE>().Max(hero.GetSkillDmgRate)
                + Enum.GetValues<ABILITY>().Max(hero.GetSkillDmgRate)
                + Math.Max(hero.GetMeleeDamageRate(), hero.GetRangeDamageRate()))
            * (1 + hero.GetDmgRateByMobType(foe.GetNPCData()?.MonsterType ?? MONSTERTYPE.HUMAN))
            * (mode.IsPvP ? data.Factor_PvP : mode.IsWorldBoss ? data.Factor_WB : 1);
        return Math.Max(Scratch, blow) * BlowsIn(mode);
    }

    /// <summary>The fewest seconds in which a hero fells one foe: a weak one doesn't outlive the first skills.
    /// </summary>
    public static double Quickest(DataMgr data, CharacterProperty hero, CharacterProperty foe, BattleMode mode) =>
        Math.Max(0, foe.GetLife() / DamageASecond(data, hero, foe, mode) - FirstSkills / BlowsIn(mode));

    static double BlowsIn(BattleMode mode) => mode.IsPvP ? BlowsInDuels : BlowsASecond;

    /// <summary>The fewest seconds in which a hero wins a battle of several rooms, by the least attack that is
    /// recommended for it.</summary>
    public static double Quickest(CharacterProperty hero, int rooms, int attack) =>
        rooms * (Walk + Work * attack / hero.GetAttackPower(false, false, false));

    /// <summary>The road's windows ask for what heroes need who fight by themselves, without special skills. The best
    /// players win with far less: so much of it counts here.</summary>
    const float Least = 0.15f;

    /// <summary>The fewest seconds in which a hero wins a battle of the road.</summary>
    public static double Quickest(CharacterProperty hero, StageData road) =>
        Quickest(hero, road.HowManyRoom, (int)(road.RecommendedAttack_Min * Least));

    /// <summary>The most raiders that a hero sends home in so many seconds.</summary>
    public static int MostBeaten(CharacterProperty hero, StageData raid, double seconds)
    {
        float power = hero.GetAttackPower(false, true, false) / Math.Max(1, raid.RecommendedAttack_Min);
        return (int)Math.Ceiling(seconds * Math.Min(Raiders, Beaten * power));
    }

    /// <summary>The fewest seconds in which a player wins a duel with somebody else's hero as he is now.
    /// When the time is up, who has more life left wins.</summary>
    internal static double QuickestDuel(Player player, long rival, PVPTYPE kind)
    {
        double quickest = Quickest(player.Data, player.Fighter, player.World.Player(rival).Fighter, Duel);
        return player.Data.GetArenaData(kind) is { PlayLimitTime: > 0 and var limit }
            ? Math.Min(quickest, limit * 0.9) : quickest;
    }

    /// <summary>Whether a battle of that many milliseconds can have happened since its start, when it took so many
    /// seconds at least.</summary>
    internal static bool Fits(TimeSpan since, int milliseconds, double quickest) =>
        milliseconds >= quickest * 1000 && since.TotalSeconds >= quickest;
}
