namespace Brightmere.Widgets;

/// <summary>Where labels get the texts that templates name by number. The game sets it to its table in the player's language.</summary>
public static class Texts
{
    static Func<int, string?> source = static _ => null;

    public static Func<int, string?> Source { get => source; set { source = value; Changed?.Invoke(); } }

    /// <summary>Raised when the language has changed.</summary>
    public static event Action? Changed;
    public static void Refresh() => Changed?.Invoke();

    /// <summary>The text of a number, with "\n" as line breaks; null when the table has none.</summary>
    public static string? Find(int id) => id != 0 && source(id) is { Length: > 0 } text ? text.Replace("\\n", "\n") : null;
}
