using Brightmere.GameData;

namespace Brightmere.Rules;

/// <summary>How many points a duel in the arena moves.</summary>
public static class ArenaScore
{
    /// <summary>How likely a player of some points beats one of others, from 0 to 1.</summary>
    public static float Chance(int mine, int theirs) => 1 / (MathF.Pow(10, (theirs - mine) / 400f) + 1);

    /// <summary>A place as per cent of the division, as the arena shows it and pays for it.</summary>
    public static int Share(int place, int places) => Math.Max(1, (int)((float)place / places * 100));

    /// <summary>What a defeat takes.</summary>
    public static int OfDefeat(int mine, int theirs, DataMgr data) =>
        Math.Min(mine, (int)(Chance(mine, theirs) * data.GetFormulaValue(FORMULA.ARENA_ELO_K_FACTOR) / 2));

    /// <summary>What a victory brings: the more, the less likely it is. An event may add to it.</summary>
    public static int OfVictory(int mine, int theirs, DataMgr data, int plus = 0, float multiply = 0)
    {
        float factor = Formula(FORMULA.ARENA_ELO_K_FACTOR), whole = Formula(FORMULA.ARENA_ELO_S_FACTOR);
        return Math.Max((int)MathF.Ceiling(plus + (multiply + 1) * ((whole - Chance(mine, theirs)) * factor)),
            (int)Formula(FORMULA.PVPSCORE_MIN));

        float Formula(FORMULA formula) => (float)data.GetFormulaValue(formula);
    }
}
