using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>A component that shows a text of the game's table.</summary>
interface ITranslated { void FindText(); }

/// <summary>Where widgets get the texts that templates name by number. The game sets it to its table in the
/// player's language.</summary>
public static class Texts
{
    static Func<int, string?> source = static _ => null;

    /// <summary>Setting it, or calling Refresh after the language has changed,
    /// renews all texts on the screen.</summary>
    public static Func<int, string?> Source { get => source; set { source = value; Refresh(); } }

    public static void Refresh()
    {
        foreach (var root in Scenes.Roots)
            foreach (var shown in root.GetComponentsInChildren<ITranslated>(includeInactive: true)) shown.FindText();
    }

    /// <summary>The text of a number, with "\n" as line breaks; null when the table has none.</summary>
    public static string? Find(int id) =>
        id != 0 && source(id) is { Length: > 0 } text ? text.Replace("\\n", "\n") : null;
}
