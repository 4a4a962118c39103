using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Brightmere.Engine;

/// <summary>A system font ready to shape and paint.</summary>
sealed class Face
{
    const int Scale = 1 << 14;
    public readonly SKTypeface Typeface;
    /// <summary>Whether its letters have so many strokes that extra weight would fill them.</summary>
    public readonly bool Dense;
    readonly Font shaper;
    readonly SKFont probe;
    readonly (ushort Glyph, float Advance)[] plain = new (ushort, float)[128];

    public Face(SKTypeface typeface)
    {
        Typeface = typeface;
        probe = new SKFont(typeface);
        Dense = Has('漢') || Has('한');
        using var stream = typeface.OpenStream(out int index);
        using var blob = stream.ToHarfBuzzBlob();
        using var face = new HarfBuzzSharp.Face(blob, index) { UnitsPerEm = typeface.UnitsPerEm };
        shaper = new Font(face);
        shaper.SetScale(Scale, Scale);
        shaper.SetFunctionsOpenType();
        for (char c = ' '; c < 127; c++)
            if (shaper.TryGetGlyph(c, out uint glyph))
                plain[c] = ((ushort)glyph, shaper.GetHorizontalGlyphAdvance(glyph) / (float)Scale);
    }

    public bool Has(int rune) => probe.ContainsGlyph(rune);

    /// <summary>Glyph and advance of a character of the first 128, without shaping.</summary>
    public (ushort Glyph, float Advance) Plain(char c) => plain[c];

    /// <summary>Appends the glyphs of a run; places are shares of the letter size.</summary>
    public void Shape(ReadOnlySpan<char> run, int offset, List<WordGlyph> glyphs, ref float x, out bool leftward)
    {
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(run);
        buffer.GuessSegmentProperties();
        shaper.Shape(buffer);
        leftward = buffer.Direction == Direction.RightToLeft;
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        for (int i = 0; i < infos.Length; i++)
        {
            float advance = places[i].XAdvance / (float)Scale;
            glyphs.Add(new(this, (ushort)infos[i].Codepoint, x + places[i].XOffset / (float)Scale,
                -places[i].YOffset / (float)Scale, advance,
                offset + (int)infos[i].Cluster));
            x += advance;
        }
    }
}

/// <summary>A glyph of a word; places and advance are shares of the letter size.</summary>
readonly record struct WordGlyph(Face Face, ushort Glyph, float X, float Y, float Advance, int Offset);

/// <summary>A shaped word.</summary>
sealed record Word(WordGlyph[] Glyphs, float Width, bool Leftward);

/// <summary>Finds a system font for each character and keeps shaped words.</summary>
public static class Fonts
{
    const int MostWords = 10000;
    static readonly string[] families = ["Noto Sans", "DejaVu Sans"];
    static readonly Lock gate = new();
    static readonly Dictionary<(int Rune, bool Bold), Face> byRune = [];
    static readonly Dictionary<nint, Face> faces = [];
    static readonly Dictionary<string, Word>[] words = [[], []];
    static readonly Face?[] main = new Face?[2];
    static string language = "en";

    /// <summary>
    /// Tells the language shown: "ja", "ko", "zh-CN", "zh-TW" or any other. Chinese, Japanese and Korean write some
    /// characters differently. Texts laid out before a change keep their letters.
    /// </summary>
    public static Func<string> Language { get; set; } = static () => "en";

    /// <summary>Forgets what was found for another language. Called under the gate.</summary>
    internal static void FollowLanguage()
    {
        string now = Language();
        if (now == language) return;
        language = now;
        byRune.Clear();
        foreach (var known in words) known.Clear();
    }

    internal static Lock Gate => gate;

    internal static Face Main(bool bold)
    {
        ref var face = ref main[bold ? 1 : 0];
        if (face != null) return face;
        var style = bold ? SKFontStyle.Bold : SKFontStyle.Normal;
        foreach (string family in families)
            if (SKFontManager.Default.MatchFamily(family, style) is { } found && found.FamilyName == family)
                return face = Known(found);
        return face = Known(SKFontManager.Default.MatchFamily(null, style) ?? SKTypeface.Default);
    }

    internal static Word Shape(ReadOnlySpan<char> text, bool bold)
    {
        var known = words[bold ? 1 : 0];
        var lookup = known.GetAlternateLookup<ReadOnlySpan<char>>();
        if (lookup.TryGetValue(text, out var word)) return word;
        if (known.Count >= MostWords) known.Clear();
        var glyphs = new List<WordGlyph>(text.Length);
        float x = 0;
        bool leftward = false;
        for (int i = 0; i < text.Length;)
        {
            int start = i;
            Face? face = null;
            while (i < text.Length)
            {
                Rune.DecodeFromUtf16(text[i..], out var rune, out int length);
                // Marks stay with the letter they belong to.
                bool mark = Rune.GetUnicodeCategory(rune) is System.Globalization.UnicodeCategory.NonSpacingMark
                    or System.Globalization.UnicodeCategory.SpacingCombiningMark
                    or System.Globalization.UnicodeCategory.EnclosingMark
                    or System.Globalization.UnicodeCategory.Format;
                var next = mark && face != null ? face : For(rune.Value, bold);
                if (face != null && next != face) break;
                face = next;
                i += length;
            }
            face!.Shape(text[start..i], start, glyphs, ref x, out leftward);
        }
        return known[text.ToString()] = new([.. glyphs], x, leftward);
    }

    static Face For(int rune, bool bold)
    {
        var face = Main(bold);
        if (rune < 0x250 || face.Has(rune)) return face;
        if (byRune.TryGetValue((rune, bold), out var found)) return found;
        var match = SKFontManager.Default.MatchCharacter(families[0],
            bold ? SKFontStyle.Bold : SKFontStyle.Normal, [language], rune);
        return byRune[(rune, bold)] = match == null ? face : Known(match);
    }

    static Face Known(SKTypeface typeface)
    {
        if (!faces.TryGetValue(typeface.Handle, out var face))
            faces[typeface.Handle] = face = new Face(typeface);
        return face;
    }
}
