using System.Runtime.InteropServices;

namespace Brightmere.Engine;

/// <summary>
/// Takes colour codes out of a text: [RRGGBB] or [RRGGBBAA] starts a colour and [-] returns to the one before;
/// [u] and [/u] underline. Anything else in brackets is text. Codes may stay open at the end.
/// </summary>
public static class Markup
{
    /// <param name="Raw">Its place in the text with codes.</param>
    /// <param name="Color">Number in the list of colours, -1 for the style's own.</param>
    public readonly record struct Character(char Value, int Raw, short Color, bool Underline);

    /// <summary>The interface's own tones for colours that texts name.</summary>
    public static Dictionary<Color, Color> Tones { get; } = [];

    public static bool Has(string text) => text.Contains('[');

    /// <summary>The text as a player reads it.</summary>
    public static string Strip(string text)
    {
        if (!Has(text)) return text;
        List<Character> characters = [];
        Read(text, true, characters, []);
        return string.Create(characters.Count, characters, static (span, from) =>
        {
            for (int i = 0; i < span.Length; i++) span[i] = from[i].Value;
        });
    }

    public static void Read(ReadOnlySpan<char> text, bool codes, List<Character> characters, List<Color> colors)
    {
        CollectionsMarshal.SetCount(characters, 0);
        Span<short> open = stackalloc short[32];
        int depth = 0;
        short current = -1;
        bool underline = false;
        for (int i = 0; i < text.Length; i++)
        {
            if (codes && text[i] == '[')
            {
                var rest = text[(i + 1)..];
                int end = rest[..Math.Min(rest.Length, 9)].IndexOf(']');
                var code = end > 0 ? rest[..end] : default;
                if (code is "-")
                {
                    // Codes nested deeper than the stack only count, so that their ends still match.
                    if (depth > 0) { depth--; if (depth < open.Length) current = open[depth]; }
                }
                else if (code is "u" or "U") underline = true;
                else if (code is "/u" or "/U") underline = false;
                else if (code.Length is 6 or 8 && code[0] != '#' && Color.TryParse(code, out var color))
                {
                    if (depth < open.Length) open[depth] = current;
                    depth++;
                    current = (short)colors.Count;
                    colors.Add(Tones.GetValueOrDefault(color, color));
                }
                else code = default;
                if (code.Length > 0) { i += end + 1; continue; }
            }
            characters.Add(new(text[i], i, current, underline));
        }
    }
}
