namespace Brightmere.Server;

/// <summary>
/// How the made-up players stand in the arena: as their strength says, better on some days than on others, and alike
/// for all who look.
/// </summary>
static class Rivals
{
    /// <summary>What somebody of a level is worth before he has fought.</summary>
    public static int PointsAt(int level) => 800 + 20 * level;

    public static int PointsOf(Player rival, int day)
    {
        // good and bad times come and go in five to eleven days; a day's luck is a number that looks thrown
        int level = rival.Level, reach = 15 + level;
        double form = Math.Sin(2 * Math.PI * day / (5 + rival.Account % 7) + rival.Account);
        uint luck = (uint)(rival.Account * 2_654_435_761 + day * 40_503) >> 7;
        return PointsAt(level) + (int)(reach * form) + (int)(luck % reach) - reach / 2;
    }
}
