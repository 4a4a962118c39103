using Brightmere.Rules;

namespace Brightmere.ContentBuilder;

/// <summary>
/// The curves that the tables are computed from: what an average hero has at a level, half of it his own and half by
/// equipment. Monsters are measured against him, so a change here moves both sides.
/// </summary>
public static class Growth
{
    public const int TopLevel = 50;
    /// <summary>Monsters go on for a while after heroes have stopped.</summary>
    public const int TopMonsterLevel = 150;

    public static float Attack(int level) => 40 + 8 * level + 0.9f * level * level;
    /// <summary>The level at which a hero has an attack.</summary>
    public static float LevelAt(float attack) => (MathF.Sqrt(64 + 3.6f * MathF.Max(0, attack - 40)) - 8) / 1.8f;
    public static float Life(int level) => Power.LifeAt(level);
    /// <summary>Holds back about a third of a blow from a foe of the same level.</summary>
    public static float Armour(int level) => Power.ArmourAt(level);

    /// <summary>The level at which a hero's attack and armour are equal to monsters. Above the top level
    /// these two needn't keep pace: what he wears makes him strong in other ways too.</summary>
    public static int Equal(int monsterLevel) =>
        monsterLevel <= TopLevel ? monsterLevel : TopLevel + (monsterLevel - TopLevel) * 2 / 3;

    /// <summary>The strength of monsters as a share of what their level asks: the first ones let a
    /// newcomer learn.</summary>
    public static float Mercy(int level) => Math.Clamp(0.35f + 0.045f * level, 0.65f, 1);

    /// <summary>The share of all this that comes from equipment.</summary>
    public const float Worn = 0.55f;

    /// <summary>The stars of the equipment that a hero of a level finds and wears.</summary>
    public static int Stars(int level) => GearGrowth.StarsAt(level);
    /// <summary>The level in the middle of a star's time.</summary>
    public static int LevelOfStar(int star) => Math.Min(7 * star - 3, TopLevel);

    public static int EnhanceMax(int star) => 5 + 5 * star;

    /// <summary>How many battles of his level take a hero to the next: three at first,
    /// a hundred and eighty at last.</summary>
    static double Battles(int level) => 2 + 0.8 * level + 0.0011 * level * level * level;
    public static int Experience(int monsterLevel) => 20 + 4 * monsterLevel;
    public static int ToNextLevel(int level) => (int)(Battles(level) * Experience(level) / 10) * 10;

    public static int Gold(int monsterLevel) => 120 + 30 * monsterLevel;

    /// <summary>A price or an amount as people write it.</summary>
    public static int Round(double value)
    {
        double step = Math.Pow(10, Math.Floor(Math.Log10(Math.Max(value, 1))) - 1);
        return (int)(step < 1 ? Math.Round(value) : Math.Round(value / step) * step);
    }
}
