using System.Globalization;
using System.Text;

namespace Brightmere.Rules;

/// <summary>What players write for others to read.</summary>
public static class Writing
{
    /// <summary>The most letters of each, as a reader counts them.</summary>
    public const int LongestTitle = 20, LongestMail = 200, LongestChatLine = 100;
    /// <summary>So many line breaks leave a mail large enough to read.</summary>
    const int MostBreaks = 8;
    /// <summary>No letter of any language carries more.</summary>
    const int MostMarks = 2;
    /// <summary>The most characters that make one letter: an emoji of two people with their skins. Few are so long.
    /// </summary>
    const int MostCharacters = 16, UsualBytes = 20;
    /// <summary>Letters that show nothing and are as wide as others.</summary>
    const string Fillers = "\u115F\u1160\u2800\u3164\uFFA0";

    /// <summary>Whether a text has at most so many letters, and no more in them than a text of that length needs.
    /// </summary>
    public static bool Fits(string text, int longest) =>
        Count(text) <= longest && Encoding.UTF8.GetByteCount(text) <= longest * UsualBytes;

    /// <summary>A letter counts once with all that it carries, unless that is more than any letter needs.</summary>
    public static int Count(string text) => Math.Max(new StringInfo(text).LengthInTextElements,
        (text.Length + MostCharacters - 1) / MostCharacters);

    /// <summary>
    /// A text that keeps to its own place: a line break or a run of blanks could begin a line that looks like somebody
    /// else's, and marks that are piled on a letter cover the lines above.
    /// </summary>
    public static string Tidy(string text, bool keepsLines = false)
    {
        var tidy = new StringBuilder(text.Length);
        int marks = 0, breaks = 0;
        bool isBlank = false;
        foreach (var letter in text.EnumerateRunes())
        {
            marks = Rune.GetUnicodeCategory(letter) switch
            {
                UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark => marks + 1,
                UnicodeCategory.Format => marks, // nobody sees these
                _ => 0
            };
            if (marks > (isBlank ? 0 : MostMarks)) continue;
            if (!keepsLines && IsBlank(letter))
            {
                if (!isBlank) tidy.Append(' ');
                isBlank = true;
                continue;
            }
            isBlank &= Rune.GetUnicodeCategory(letter) == UnicodeCategory.Format;
            if (Rune.IsControl(letter) && (letter.Value != '\n' || ++breaks > MostBreaks)) tidy.Append(' ');
            else tidy.Append(letter);
        }
        return tidy.ToString().Trim();

        static bool IsBlank(Rune letter) => Rune.IsWhiteSpace(letter) || Rune.IsControl(letter)
            || letter.IsBmp && Fillers.Contains((char)letter.Value);
    }
}
