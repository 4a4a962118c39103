using System.Runtime.InteropServices;

namespace Brightmere.Engine;

public sealed partial class TextLayout
{
    const float LeastShrink = 0.3f;

    /// <summary>A word, a blank or a line's end; Width is a share of the letter size and MayEnd allows a line to
    /// break after it.</summary>
    readonly record struct Piece(Word? Word, int Start, int End, float Width, bool MayEnd, bool Blank, bool NewLine);

    // Reused for each text, under the lock of the fonts.
    static readonly List<Markup.Character> characters = [];
    static readonly List<Color> colors = [];
    static readonly List<Piece> pieces = [];
    static readonly List<Letter> letters = [];
    static readonly List<Line> lines = [];
    static char[] plain = new char[256];

    /// <param name="codes">False shows colour codes as they are written.</param>
    public static TextLayout Create(string? text, TextStyle style, in TextRoom room = default, bool codes = true)
    {
        text ??= "";
        lock (Fonts.Gate)
        {
            Fonts.FollowLanguage();
            colors.Clear();
            Markup.Read(text, codes, characters, colors);
            Split(style.Bold);
            float scale = room.Shrink ? Fit(style, room) : 1;
            return Place(text, style, room, scale);
        }
    }

    static void Split(bool bold)
    {
        pieces.Clear();
        var all = CollectionsMarshal.AsSpan(characters);
        if (plain.Length < all.Length) plain = new char[all.Length * 2];
        for (int i = 0; i < all.Length; i++) plain[i] = all[i].Value;
        for (int start = 0; start < all.Length;)
        {
            char c = plain[start];
            int end = start + 1;
            if (c is '\n' or '\r')
            {
                if (c == '\r' && end < all.Length && plain[end] == '\n') end++;
                pieces.Add(new(null, start, end, 0, false, false, true));
            }
            else if (c is ' ' or '\t' or '\u3000' or TextBreaks.WordEnd)
            {
                float width = c == TextBreaks.WordEnd ? 0
                    : c == '\u3000' ? 1 : Fonts.Main(bold).Plain(' ').Advance * (c == '\t' ? 4 : 1);
                pieces.Add(new(null, start, end, width, true, true, false));
            }
            else
            {
                bool mayEnd = false;
                while (end < all.Length
                    && plain[end] is not ('\n' or '\r' or ' ' or '\t' or '\u3000' or TextBreaks.WordEnd)
                    && all[end].Color == all[start].Color && all[end].Underline == all[start].Underline)
                {
                    if (mayEnd = TextBreaks.Before(plain.AsSpan(0, all.Length), end)) break;
                    end++;
                }
                if (!mayEnd && end < all.Length) mayEnd = TextBreaks.Before(plain.AsSpan(0, all.Length), end);
                var span = plain.AsSpan(start, end - start);
                if (span.IndexOfAnyExcept(figures) < 0)
                    pieces.Add(new(null, start, end, FigureWidth(span, bold), mayEnd, false, false));
                else
                {
                    var word = Fonts.Shape(span, bold);
                    pieces.Add(new(word, start, end, word.Width, mayEnd, false, false));
                }
            }
            start = end;
        }
    }

    /// <summary>Numbers change often and need no shaping.</summary>
    static readonly System.Buffers.SearchValues<char> figures = System.Buffers.SearchValues.Create("0123456789,.:+-%/");

    static float FigureWidth(ReadOnlySpan<char> text, bool bold)
    {
        float width = 0;
        foreach (char c in text) width += Fonts.Main(bold).Plain(c).Advance;
        return width;
    }

    static float Fit(TextStyle style, in TextRoom room)
    {
        if (Fits(style, room, 1)) return 1;
        float low = LeastShrink, high = 1;
        for (int i = 0; i < 8; i++)
        {
            float middle = (low + high) / 2;
            if (Fits(style, room, middle)) low = middle; else high = middle;
        }
        return low;
    }

    static bool Fits(TextStyle style, in TextRoom room, float scale)
    {
        Break(style, room, scale);
        if (room.MaxLines > 0 && lines.Count > room.MaxLines
            || room.Height > 0 && lines.Count * style.LineHeight * scale > room.Height + 0.01f)
            return false;
        foreach (var line in lines) if (room.Width > 0 && line.Width > room.Width + 0.01f) return false;
        return true;
    }

    /// <summary>Fills the list of lines; here First and Count number pieces.</summary>
    static void Break(TextStyle style, in TextRoom room, float scale)
    {
        lines.Clear();
        float size = style.Size * scale * style.Wide, spacing = style.Heavy * style.Size * scale;
        float most = room.Wrap && room.Width > 0 ? room.Width + 0.01f : float.MaxValue;
        int first = 0, goodEnd = -1;
        float width = 0, inked = 0, goodInked = 0;
        for (int i = 0; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            if (piece.NewLine) { Add(first, i, inked); first = i + 1; width = inked = 0; goodEnd = -1; continue; }
            if (piece.Width > 0) width += piece.Width * size + (piece.End - piece.Start) * spacing;
            if (!piece.Blank)
            {
                if (width > most && goodEnd <= first && !room.Shrink && piece.End - piece.Start > 1)
                {
                    // A word longer than a line breaks anywhere.
                    width -= piece.Width * size + (piece.End - piece.Start) * spacing;
                    SplitWord(i--, style.Bold);
                    continue;
                }
                if (width > most && goodEnd > first)
                {
                    Add(first, goodEnd, goodInked);
                    i = goodEnd - 1;
                    first = goodEnd;
                    width = inked = 0;
                    goodEnd = -1;
                    continue;
                }
                inked = width;
            }
            if (piece.MayEnd) (goodEnd, goodInked) = (i + 1, inked);
        }
        Add(first, pieces.Count, inked);

        static void Add(int first, int end, float width) => lines.Add(new(first, end - first, 0, width, 0, 0));
    }

    static void SplitWord(int index, bool bold)
    {
        var piece = pieces[index];
        pieces.RemoveAt(index);
        for (int start = piece.Start; start < piece.End; index++)
        {
            int end = start
                + System.Globalization.StringInfo.GetNextTextElementLength(plain.AsSpan(start, piece.End - start));
            var word = Fonts.Shape(plain.AsSpan(start, end - start), bold);
            pieces.Insert(index, new(word, start, end, word.Width, end < piece.End || piece.MayEnd, false, false));
            start = end;
        }
    }

    static TextLayout Place(string text, TextStyle style, in TextRoom room, float scale)
    {
        Break(style, room, scale);
        if (room.MaxLines > 0 && lines.Count > room.MaxLines)
        {
            lines.RemoveRange(room.MaxLines, lines.Count - room.MaxLines);
            Trail(style, room, scale);
        }
        letters.Clear();
        float widest = 0;
        foreach (var line in lines) widest = MathF.Max(widest, line.Width);
        float across = room.Width > 0 ? room.Width : widest, size = style.Size * scale;
        float spacing = style.Heavy * style.Size * scale;
        for (int i = 0; i < lines.Count; i++)
        {
            var line = lines[i];
            float x = room.Align switch
            {
                TextAlign.Center => (across - line.Width) / 2,
                TextAlign.Right => across - line.Width,
                _ => 0
            }, left = x;
            int first = letters.Count, last = line.First + line.Count;
            for (int p = line.First; p < last; p++)
            {
                if (pieces[p].Word is not { Leftward: true }) { Add(pieces[p], style, size, spacing, ref x); continue; }
                // Words written leftwards stand in turn from the right.
                int end = p + 1;
                while (end < last && (pieces[end].Word is { Leftward: true }
                    || pieces[end].Blank && end + 1 < last && pieces[end + 1].Word is { Leftward: true })) end++;
                for (int q = end - 1; q >= p; q--) Add(pieces[q], style, size, spacing, ref x);
                p = end - 1;
            }
            int rawStart = i == 0 ? 0 : line.First < pieces.Count
                ? characters[pieces[line.First].Start].Raw : text.Length;
            int rawEnd = last < pieces.Count ? characters[pieces[last].Start].Raw : text.Length;
            lines[i] = new(first, letters.Count - first, left, line.Width, rawStart, rawEnd);
        }
        return new(text, style, [.. letters], [.. lines], colors.Count == 0 ? [] : [.. colors], scale, widest);
    }

    /// <summary>The last line that shows ends in dots, in place of the words that they need the room of.</summary>
    static void Trail(TextStyle style, in TextRoom room, float scale)
    {
        var dots = Fonts.Shape("…", style.Bold);
        var line = lines[^1];
        float size = style.Size * scale * style.Wide, spacing = style.Heavy * style.Size * scale,
            width = dots.Width * size + spacing;
        int end = line.First;
        for (float next = width; end < line.First + line.Count; end++)
        {
            var piece = pieces[end];
            next += piece.Width * size + (piece.Width > 0 ? (piece.End - piece.Start) * spacing : 0);
            if (room.Width > 0 && next > room.Width + 0.01f) break;
            width = next;
        }
        for (; end > line.First && pieces[end - 1].Blank; end--) width -= pieces[end - 1].Width * size + spacing;
        if (end == line.First) return;
        var last = pieces[end - 1];
        pieces.Insert(end, new(dots, last.Start, last.End, dots.Width, false, false, false));
        lines[^1] = line with { Count = end + 1 - line.First, Width = width };
    }

    static void Add(in Piece piece, TextStyle style, float size, float spacing, ref float x)
    {
        if (piece is { Blank: true, Width: 0 }) return;
        var first = characters[piece.Start];
        float wide = size * style.Wide;
        if (piece.Word is { } word)
        {
            foreach (var g in word.Glyphs)
            {
                letters.Add(new(g.Face, g.Glyph, x + g.X * wide, g.Y * size,
                    g.Advance * wide + spacing, characters[piece.Start + g.Offset].Raw,
                    first.Color, first.Underline));
                if (g.Advance > 0) x += spacing;
            }
            x += word.Width * wide;
            return;
        }
        var face = Fonts.Main(style.Bold);
        for (int i = piece.Start; i < piece.End; i++)
        {
            var (glyph, advance) = face.Plain(piece.Blank ? ' ' : characters[i].Value);
            if (piece.Blank) advance = piece.Width;
            letters.Add(new(face, glyph, x, 0, advance * wide + spacing, characters[i].Raw,
                first.Color, first.Underline));
            x += advance * wide + spacing;
        }
    }
}
