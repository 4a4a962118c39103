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

    /// <summary>A duel's rival evades and heals himself.</summary>
    const double BlowsASecond = 8, BlowsInDuels = 4;
    /// <summary>What a blow does through the thickest armour, as a rule.</summary>
    const float Scratch = 4;
    /// <summary>The seconds of blows that one skill is worth.</summary>
    const double FirstSkill = 2;
    /// <summary>The seconds that a room takes the strongest, and one whose attack is just what is asked for.</summary>
    const double Walk = 0.8, Work = 2;
    /// <summary>How much a client's clock may be ahead of the server's.</summary>
    static readonly TimeSpan tolerance = TimeSpan.FromSeconds(5);

    /// <summary>The most that a hero takes from a foe in a second: nothing but critical blows.</summary>
    public static double DamageASecond(DataMgr data, CharacterProperty hero, CharacterProperty foe, BattleMode mode)
    {
        float blow = hero.GetPenetrateDmg() + Enum.GetValues<ELEMENTTYPE>().Max(hero.GetElementAttackPower)
            + hero.GetAttackPower(mode.IsPvP, mode.IsCorpsBattle, foe.IsBoss)
                * (1 - foe.GetArmorPower(mode.IsPvP, mode.IsCorpsBattle, hero.IsBoss, hero.Level));
        blow *= Math.Max(1, hero.GetCriticalDamage())
            * (mode.IsPvP ? data.Factor_PvP : mode.IsWorldBoss ? data.Factor_WB : 1);
        return Math.Max(Scratch, blow) * (mode.IsPvP ? BlowsInDuels : BlowsASecond);
    }

    /// <summary>The fewest seconds in which a hero fells one foe: a weak one doesn't outlive the first skill.</summary>
    public static double Quickest(DataMgr data, CharacterProperty hero, CharacterProperty foe, BattleMode mode) =>
        Math.Max(0, foe.GetLife() / DamageASecond(data, hero, foe, mode) - FirstSkill);

    /// <summary>The fewest seconds in which a hero wins a battle of several rooms, by the least attack that is
    /// recommended for it.</summary>
    public static double Quickest(CharacterProperty hero, int rooms, int attack) =>
        rooms * (Walk + Work * attack / hero.GetAttackPower(false, false, false));

    /// <summary>Whether a duel can have been won in that time. At its end who has more life left wins.</summary>
    internal static bool CanBeat(Player player, long rival, PVPTYPE kind, TimeSpan since, int milliseconds)
    {
        double quickest = Quickest(player.Data, player.Fighter, player.World.Player(rival).Fighter, Duel);
        if (player.Data.GetArenaData(kind) is { PlayLimitTime: > 0 and var limit })
            quickest = Math.Min(quickest, limit * 0.9);
        return Fits(since, milliseconds, quickest);
    }

    /// <summary>Whether a battle of that many milliseconds can have happened since its start, when it took so many
    /// seconds at least.</summary>
    internal static bool Fits(TimeSpan since, int milliseconds, double quickest) =>
        milliseconds >= quickest * 1000 && since.TotalSeconds >= quickest
            && TimeSpan.FromMilliseconds(milliseconds) <= since + tolerance;
}
