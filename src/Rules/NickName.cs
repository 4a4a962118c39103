using System.Globalization;

namespace Brightmere.Rules;

/// <summary>How players may be called.</summary>
public static class NickName
{
    public const int Shortest = 2, Longest = 10;

    /// <summary>Letters of other scripts, and rare ones of our own, with the Latin ones that look like them.</summary>
    const string Foreign = "АВЕЅІЈКМНОРСТУХаеѕіјорсухΑΒΕΖΗΙΚΜΝΟΡΤΥΧαικνορυχ"
            + "ՕՍՏԼօսհոցզյꓐꓑꓓꓔꓖꓗꓙꓚꓜꓝꓟꓠꓡꓢꓣꓦꓧꓪꓫꓬꓮꓰꓲꓳꓴᎠᎡᎢᎪᎫᎬᎳᎷᎻᎽᏀᏃᏒᏔᏚᏙᏞᏟᏢᏦ"
            + "ⲀⲂⲈⲎⲒⲔⲘⲚⲞⲢⲤⲦⲨⲬⲌⳐⲟⲣⲥⲭɡᴢͿϹϲϳѴѵҮһӀӏԁԚԛԜԝ"
            + "Ⴭჿⴭꛉꛟ꧐ꭑ\u212A\u2139ıſЗпԌ",
        Latin = "ABESIJKMHOPCTYXaesijopcyxABEZHIKMNOPTYXaikvopux"
            + "OUSLouhngqjBPDTGKJCZFMNLSRVHWXYAEIOUDRTAJEWMHYGZRWSVLCPK"
            + "ABEHIKMNOPCTYXZLopcxgzJCcjVvYhIldQqWw"
            + "ZozZVomKiif3nG";

    /// <summary>The first and the last letter of each range of a script. Others have half a page each.</summary>
    static readonly string[] scripts =
    [
        "\u0000\u0131\u0134\u013E\u0141\u0148\u014A\u017F\u0300\u036F\u1E00\u1EF9\uFF21\uFF5A", // Latin
        "\u1100\u11FF\u2E80\u9FFF\uA960\uA97F\uAC00\uD7FF\uF900\uFAFF\uFF10\uFF19\uFF66\uFFDC", // East Asian
        // two letters in one, phonetic signs and small capitals: none of the game's languages writes them in names, and
        // hardly anybody can tell them from plain letters
        "\u0132\u02FF\u1D00\u1DBF\u1EFA\u1EFF\u2C60\u2C7F\uA720\uA7FF\uAB30\uAB6F\uFB00\uFB06",
        "\u0370\u03E1\u03F0\u03FF\u1F00\u1FFF", // Greek
        "\u03E2\u03EF\u2C80\u2CFF", // Coptic
        "\u0400\u052F\u1C80\u1C8F\uA640\uA69F", // Cyrillic
        "\u0530\u058F\uFB13\uFB17", // Armenian
        "\u0590\u05FF\uFB1D\uFB4F", // Hebrew
        "\u0600\u06FF\u0750\u077F\u0870\u08FF\uFB50\uFDFF\uFE70\uFEFF", // Arabic
        "\u1000\u109F\uA9E0\uA9FF\uAA60\uAA7F", // Burmese
        "\u10A0\u10FF\u1C90\u1CBF\u2D00\u2D2F", // Georgian
        "\u1200\u139F\u2D80\u2DDF\uAB01\uAB2F", // Ethiopic
        "\u13A0\u13FF\uAB70\uABBF", // Cherokee
        "\u1400\u167F\u18B0\u18FF", // Inuit
        "\uA000\uA4CF", // Yi
        "\uA4D0\uA4FF", // Lisu
    ];
    const int EastAsian = 1, Rare = 2, HalfPage = 128;

    /// <summary>Whether all letters come from one script and none is rare, so that none passes for another. Latin ones
    /// may stand beside Chinese, Japanese and Korean, and accents and our digits anywhere.</summary>
    public static bool HasOneScript(string name)
    {
        int[] found = [.. Accents.Split(name).Where(letter => char.IsLetter(letter)
            || char.IsDigit(letter) && !char.IsAsciiDigit(letter)).Select(ScriptOf).Distinct()];
        return !found.Contains(Rare) && (found.Length < 2 || found.All(script => script <= EastAsian));
    }

    static int ScriptOf(char letter)
    {
        int script = Array.FindIndex(scripts, ranges =>
        {
            for (int i = 0; i < ranges.Length; i += 2) if (letter >= ranges[i] && letter <= ranges[i + 1]) return true;
            return false;
        });
        return script >= 0 ? script : scripts.Length + letter / HalfPage;
    }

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
            : Foreign.IndexOf(letter) is >= 0 and var at ? Latin[at] : letter))
        // a dot that is set on these takes the place of their own
        .Replace("i\u0307", "i").Replace("j\u0307", "j");

    /// <summary>Whether readers take two looks for the same. A capital I, a small L and a one are the same stroke.
    /// </summary>
    public static bool IsAlike(string look, string other)
    {
        return look.Equals(other, StringComparison.OrdinalIgnoreCase)
            || Strokes(look).Equals(Strokes(other), StringComparison.OrdinalIgnoreCase);

        static string Strokes(string look) => look.Replace('I', '|').Replace('l', '|').Replace('1', '|');
    }
}
