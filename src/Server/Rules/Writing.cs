using System.Globalization;
using System.Text;

namespace Brightmere.Server.Rules;

/// <summary>What players write for others to read.</summary>
static class Writing
{
    /// <summary>No letter of any language carries more.</summary>
    const int MostMarks = 2;

    /// <summary>
    /// A text that keeps to its own place: a line break could begin a line that looks like somebody else's, and marks
    /// that are piled on a letter cover the lines above.
    /// </summary>
    public static string Tidy(string text, bool keepsLines = false)
    {
        var tidy = new StringBuilder(text.Length);
        int marks = 0;
        foreach (var letter in text.EnumerateRunes())
        {
            marks = Rune.GetUnicodeCategory(letter) switch
            {
                UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark => marks + 1,
                UnicodeCategory.Format => marks, // nobody sees these
                _ => 0
            };
            if (marks > MostMarks) continue;
            if (Rune.IsControl(letter) && !(keepsLines && letter.Value == '\n')) tidy.Append(' ');
            else tidy.Append(letter);
        }
        return tidy.ToString().Trim();
    }
}
