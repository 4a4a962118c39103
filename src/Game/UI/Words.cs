using System.Globalization;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Texts of the string table for screens; what is missing is empty.</summary>
public static class Words
{
    public static string Of(int id) => Texts.Find(id) ?? "";
    public static string Format(int id, params ReadOnlySpan<object?> values) => Text.Format(Of(id), values);

    const int LevelOf = 102193, Highest = 5134, Stars = 102402;

    /// <summary>How the player's language parts thousands and tenths.</summary>
    public static NumberFormatInfo Numbers =>
        GameLanguage.Of(DataMgr.Inst.LanguageCode)?.Numbers ?? NumberFormatInfo.InvariantInfo;

    /// <summary>An amount with its thousands apart.</summary>
    public static string Amount(long amount) => amount.ToString("#,0", Numbers);
    /// <summary>The number in what a player has typed, whatever stands around and between its digits;
    /// null without any, the highest there is for one too long.</summary>
    public static int? Number(string typed)
    {
        string digits = string.Concat(typed.Where(char.IsAsciiDigit));
        return digits == "" ? null : int.TryParse(digits, NumberFormatInfo.InvariantInfo, out int number) ? number
            : int.MaxValue;
    }
    /// <summary>A part of a whole, with as many decimals as asked for.</summary>
    public static string Percent(float share, int decimals = 0) =>
        (share * 100).ToString("N" + decimals, Numbers) + "%";
    public static string Level(object level) => Format(LevelOf, level);
    /// <summary>Follows the name of a supply that there is with fewer and with more stars, else empty.</summary>
    public static string StarsOf(ItemBaseData? item) => item is MaterialItemData
        { ItemType: ITEMTYPE.OPTIONTICKET or ITEMTYPE.ENHANCESTONE, StarGrade: > 1 and var stars }
            ? $" ({Format(Stars, stars)})" : "";
    /// <summary>Said of what can't grow any further.</summary>
    public static string Max => Of(Highest);
}
