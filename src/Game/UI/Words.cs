using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Texts of the string table for screens; what is missing is empty.</summary>
public static class Words
{
    public static string Of(int id) => Texts.Find(id) ?? "";
    public static string Format(int id, params ReadOnlySpan<object?> values) => Text.Format(Of(id), values);
    /// <summary>An amount with its thousands apart.</summary>
    public static string Amount(long amount) => amount.ToString("#,0", System.Globalization.CultureInfo.InvariantCulture);
}
