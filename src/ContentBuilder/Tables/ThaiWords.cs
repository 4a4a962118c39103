using ICU4N.Globalization;
using ICU4N.Text;

namespace Brightmere.ContentBuilder;

/// <summary>Thai has no blanks between words, so the build marks where a line may end.</summary>
static class ThaiWords
{
    const char WordEnd = '\u200B';
    static readonly BreakIterator lines = BreakIterator.GetLineInstance(new UCultureInfo("th"));

    public static string Mark(string text)
    {
        if (!text.Any(IsThai)) return text;
        lock (lines)
        {
            lines.SetText(text);
            var marked = new System.Text.StringBuilder();
            int from = 0;
            for (int end = lines.Next(); end != BreakIterator.Done; from = end, end = lines.Next())
            {
                marked.Append(text, from, end - from);
                if (end < text.Length && IsThai(text[end - 1]) && IsThai(text[end])) marked.Append(WordEnd);
            }
            return marked.ToString();
        }
    }

    static bool IsThai(char c) => c is >= '\u0E01' and <= '\u0E4E';
}
