namespace Brightmere.Server;

/// <summary>
/// How the made-up players stand in the arena: as their strength says, better on some days than on others, and alike
/// for all who look.
/// </summary>
static class Rivals
{
    /// <summary>What somebody of a level is worth before he has fought.</summary>
    public static int PointsAt(int level) => 800 + 20 * level;

    /// <summary>What a master of his class wins in a week beyond that.</summary>
    const float Climb = 1000;

    /// <summary>The points on a day of a week, which goes from 0 to 1.</summary>
    public static int PointsOf(Player rival, int day, float week)
    {
        // good and bad times come and go in five to eleven days
        int level = rival.Level, reach = 15 + level;
        double form = Math.Sin(2 * Math.PI * day / (5 + rival.Account % 7) + rival.Account);
        float climbed = Climb * week * (Cast.Find(rival)?.Mastery ?? 0);
        return PointsAt(level) + (int)(climbed + reach * form) + (int)(Luck(rival.Account, day) % reach) - reach / 2;
    }

    /// <summary>A day's luck is a number that looks thrown.</summary>
    public static uint Luck(long account, int day) => (uint)(account * 2_654_435_761 + day * 40_503) >> 7;
}
