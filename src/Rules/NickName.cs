using System.Globalization;

namespace Brightmere.Rules;

/// <summary>How players may be called.</summary>
public static class NickName
{
    public const int Shortest = 2, Longest = 10;

    /// <summary>Cyrillic, Greek, Armenian, Lisu and Cherokee letters, and the Latin ones that look like them.</summary>
    const string Foreign = "АВЕЅІЈКМНОРСТУХаеѕіјорсухΑΒΕΖΗΙΚΜΝΟΡΤΥΧαικνορυχ"
            + "ՕՍՏԼօսհոցզյꓐꓑꓓꓔꓖꓗꓙꓚꓜꓝꓟꓠꓡꓢꓣꓦꓧꓪꓫꓬꓮꓰꓲꓳꓴᎠᎡᎢᎪᎫᎬᎳᎷᎻᎽᏀᏃᏒᏔᏚᏙᏞᏟᏢᏦ",
        Latin = "ABESIJKMHOPCTYXaesijopcyxABEZHIKMNOPTYXaikvopux"
            + "OUSLouhngqjBPDTGKJCZFMNLSRVHWXYAEIOUDRTAJEWMHYGZRWSVLCPK";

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

    /// <summary>The name as its reader sees it: full-width letters, and those of other scripts, count as the Latin ones
    /// that they look like, and an accent is the same however it was typed.</summary>
    public static string Look(string name) => string.Concat(Accents.Split(name).Select(letter =>
        letter is >= '\uFF01' and <= '\uFF5E' ? (char)(letter - 0xFEE0)
            : Foreign.IndexOf(letter) is >= 0 and var at ? Latin[at] : letter));
}
