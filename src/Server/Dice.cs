namespace Brightmere.Server;

/// <summary>Weighted draws.</summary>
static class Dice
{
    /// <summary>One of the choices, each as likely as its weight says; null when nothing can be drawn.</summary>
    public static T? Pick<T>(this Random dice, IReadOnlyList<T> choices, Func<T, int> weight)
    {
        long total = 0;
        foreach (var choice in choices) total += Math.Max(0, weight(choice));
        if (total == 0) return default;
        long drawn = dice.NextInt64(total);
        foreach (var choice in choices)
            if ((drawn -= Math.Max(0, weight(choice))) < 0) return choice;
        return default;
    }

    /// <summary>A number between two bounds, both included.</summary>
    public static int Between(this Random dice, int low, int high) => low >= high ? low : dice.Next(low, high + 1);
}
