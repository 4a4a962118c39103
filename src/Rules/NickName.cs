using System.Globalization;

namespace Brightmere.Rules;

/// <summary>How players may be called.</summary>
public static class NickName
{
    public const int Shortest = 2, Longest = 10;

    /// <summary>Cyrillic letters, and the Latin ones that look like them.</summary>
    const string Cyrillic = "АВЕЅІЈКМНОРСТУХаеѕіјорсух", Latin = "ABESIJKMHOPCTYXaesijopcyx";

    /// <summary>The letters and digits of a name. The marks that they carry don't count; -1 when there is anything
    /// else, or something that nobody sees.</summary>
    public static int Count(string name)
    {
        int count = 0;
        foreach (char c in name)
            if (IsInvisible(c)) return -1;
            else if (char.IsLetter(c) || char.IsDigit(c))
            {
                // single strokes of Korean letters
                if (c is >= '\u3130' and <= '\u318F') return -1;
                count++;
            }
            else if (char.GetUnicodeCategory(c) != UnicodeCategory.NonSpacingMark) return -1;
        return count;
    }

    /// <summary>Fillers, joiners and the marks that choose a letter's variant.</summary>
    static bool IsInvisible(char c) => c is '\u034F' or '\u115F' or '\u1160' or '\u17B4' or '\u17B5' or '\uFFA0'
        or >= '\u180B' and <= '\u180F' or >= '\uFE00' and <= '\uFE0F';

    /// <summary>The name as its reader sees it: full-width and Cyrillic letters count as the Latin ones that
    /// they look like.</summary>
    public static string Look(string name) => string.Create(name.Length, name, (look, name) =>
    {
        for (int i = 0; i < name.Length; i++)
            look[i] = name[i] is >= '\uFF01' and <= '\uFF5E' and var wide ? (char)(wide - 0xFEE0)
                : Cyrillic.IndexOf(name[i]) is >= 0 and var at ? Latin[at] : name[i];
    });
}
