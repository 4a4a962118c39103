/*
 * Turns marked-up text into placed letters. Take reads the characters, Split groups them into
 * pieces, Fit chooses Scale, and Place breaks the lines a last time and fills Letters. Break does
 * the measuring for Fit, Even and Place; each run refills Lines from the pieces for the current
 * Scale, so only its last run counts. The pieces and characters are static and shared by all
 * layouts, so these steps must run in this order within one hold of Fonts.Gate.
 */
using System.Runtime.InteropServices;

namespace Brightmere.Engine;

public sealed partial class TextLayout
{
    /// <summary>
    /// Text that doesn't fit even at this scale keeps it and sticks out, or loses lines to
    /// MaxLines.
    /// </summary>
    const float LeastShrink = 0.3f;

    /// <summary>A word, a blank or a line's end; Width is a share of the letter size and MayEnd allows a line to
    /// break after it.</summary>
    readonly record struct Piece(Word? Word, int Start, int End, float Width, bool MayEnd, bool Blank, bool NewLine);

    // Reused for each text, under the lock of the fonts.
    static readonly List<Markup.Character> characters = [];
    static readonly List<Piece> pieces = [];
    /// <summary>
    /// Holds the characters' bare values for breaking and shaping. It only grows, so beyond the
    /// present text it may hold letters of an earlier one, and readers must slice it to the text's
    /// length.
    /// </summary>
    static char[] plain = new char[256];

    /// <param name="codes">False shows colour codes as they are written.</param>
    public static TextLayout Create(ReadOnlySpan<char> text, TextStyle style, in TextRoom room = default,
        bool codes = true)
    {
        var layout = new TextLayout();
        layout.Take(text, style, room, codes);
        return layout;
    }

    /// <summary>Lays out another text in place of the one before.</summary>
    public void Take(ReadOnlySpan<char> text, TextStyle style, in TextRoom room, bool codes = true)
    {
        // Resetting placedFor makes PlacedFor find the pictures anew; at an unchanged size it
        // would otherwise return those of the text before.
        lock (Fonts.Gate)
        {
            Fonts.FollowLanguage();
            (Style, placedFor) = (style, default);
            Colors.Clear();
            Markup.Read(text, codes, characters, Colors);
            Split(style.Bold);
            Fit(room);
            Place(room, text.Length);
        }
    }

    /// <summary>
    /// Cuts at blanks, line ends, changes of colour or underline, and wherever TextBreaks allows,
    /// so that a piece has one look and lines break only between pieces.
    /// </summary>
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
                // A pair of \r and \n makes one line end, not two.
                if (c == '\r' && end < all.Length && plain[end] == '\n') end++;
                pieces.Add(new(null, start, end, 0, false, false, true));
            }
            else if (c is ' ' or '\t' or '\u3000' or TextBreaks.WordEnd)
            {
                // Widths are shares of the letter size, so a change of Scale needs no new shaping:
                // a tab counts four blanks, an ideographic blank one full letter size.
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
                // The loop also stops where the look changes, before it has asked about a break
                // there. Without this, a word coloured in its middle and a break allowed at that
                // place could not be told apart.
                if (!mayEnd && end < all.Length) mayEnd = TextBreaks.Before(plain.AsSpan(0, all.Length), end);
                var span = plain.AsSpan(start, end - start);
                // A piece of figures keeps a null Word; Add then sets it character by character
                // with the same advances that FigureWidth sums up.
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

    /// <summary>
    /// Halves the span between 0.3 and 1 eight times, first trying 0.65, which leaves a step of
    /// about 0.003. The result is the lower bound, a scale that was seen to fit, or 0.3 when none
    /// did. Lines may still be those of a failed try, so Place must break again.
    /// </summary>
    void Fit(in TextRoom room)
    {
        Scale = 1;
        if (!room.Shrink || Fits(room)) return;
        float low = LeastShrink, high = 1;
        for (int i = 0; i < 8; i++)
        {
            Scale = (low + high) / 2;
            if (Fits(room)) low = Scale; else high = Scale;
        }
        Scale = low;
    }

    /// <summary>
    /// Breaks the text at the present Scale and leaves the result in Lines. The extra 0.01 forgives
    /// rounding.
    /// </summary>
    bool Fits(in TextRoom room)
    {
        Break(room);
        if (room.MaxLines > 0 && Lines.Count > room.MaxLines
            || room.Height > 0 && Lines.Count * LineHeight > room.Height + 0.01f)
            return false;
        foreach (var line in Lines) if (room.Width > 0 && line.Width > room.Width + 0.01f) return false;
        return true;
    }

    /// <summary>Fills the list of lines; here First and Count number pieces.</summary>
    void Break(in TextRoom room)
    {
        // Width runs to the latest piece, inked only to the latest one that is no blank, so blanks
        // at a line's end neither widen it nor push it over. GoodEnd is the piece after the last
        // allowed break, -1 for none. With room for 100 and pieces of 50, a blank of 5 and 60, the
        // third reaches 115: the line takes two pieces with width 50, and the third starts the
        // next.
        Lines.Clear();
        float size = Style.Size * Scale * Style.Wide, spacing = Style.Heavy * Style.Size * Scale;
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
                // Only a word with no break before it in its line is split. With Shrink it stays
                // whole and too wide, so that Fits fails and the letters get smaller. A single
                // letter must be left out, or it would be split forever.
                if (width > most && goodEnd <= first && !room.Shrink && !IsOneLetter(piece))
                {
                    // A word longer than a line breaks anywhere.
                    width -= piece.Width * size + (piece.End - piece.Start) * spacing;
                    // Stepping back makes the loop read the first of the new pieces, which stands
                    // at the same index.
                    SplitWord(i--, Style.Bold);
                    continue;
                }
                if (width > most && goodEnd > first)
                {
                    Add(first, goodEnd, goodInked);
                    // Pieces after the break were measured for the old line and are read again for
                    // the new one.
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
        // Added even when nothing is left, so an empty text has one line, and a text ending in a
        // line end has an empty last one. Row relies on there being at least one.
        Add(first, pieces.Count, inked);

        void Add(int first, int end, float width) => Lines.Add(new(first, end - first, 0, width, 0, 0));
    }

    /// <summary>Breaks centred lines as narrowly as their number allows, so that no short word stands alone below.
    /// </summary>
    void Even(in TextRoom room)
    {
        int count = Lines.Count;
        // no word is split for it
        TextRoom narrow = room with { Shrink = true }, good = narrow;
        // Looks for the least width that keeps the number of lines, to a quarter of a letter size:
        // 200 units at size 20 take six tries.
        for (float low = 0, high = room.Width; high - low > Style.Size * Scale / 4;)
        {
            narrow = narrow with { Width = (low + high) / 2 };
            Break(narrow);
            bool fits = Lines.Count == count;
            // An unsplit word can stick out without adding a line, so the count alone proves
            // nothing.
            foreach (var line in Lines) fits &= line.Width <= narrow.Width + 0.01f;
            if (fits) (high, good) = (narrow.Width, narrow); else low = narrow.Width;
        }
        Break(good);
    }

    /// <summary>A letter may carry any number of marks and is never split, however wide it is.</summary>
    static bool IsOneLetter(in Piece piece) => LetterLength(piece.Start, piece.End) == piece.End - piece.Start;

    /// <summary>
    /// Counts the chars of one text element, so surrogate pairs and letters with their marks stay
    /// together.
    /// </summary>
    static int LetterLength(int start, int end) =>
        System.Globalization.StringInfo.GetNextTextElementLength(plain.AsSpan(start, end - start));

    /// <summary>
    /// Replaces the piece by one for each letter. A line may break after each of them, but after
    /// the last only if it could after the whole word.
    /// </summary>
    static void SplitWord(int index, bool bold)
    {
        var piece = pieces[index];
        pieces.RemoveAt(index);
        for (int start = piece.Start; start < piece.End; index++)
        {
            int end = start + LetterLength(start, piece.End);
            var word = Fonts.Shape(plain.AsSpan(start, end - start), bold);
            pieces.Insert(index, new(word, start, end, word.Width, end < piece.End || piece.MayEnd, false, false));
            start = end;
        }
    }

    /// <summary>
    /// Turns each line's range of pieces into a range of letters. Size leaves out Style.Wide, since
    /// Add applies it across only.
    /// </summary>
    void Place(in TextRoom room, int length)
    {
        Break(room);
        if (room.MaxLines > 0 && Lines.Count > room.MaxLines)
        {
            Lines.RemoveRange(room.MaxLines, Lines.Count - room.MaxLines);
            Trail(room);
        }
        else if (room.Align == TextAlign.Center && Lines.Count > 1) Even(room);
        Letters.Clear();
        Letters.EnsureCapacity(characters.Count);
        Width = 0;
        foreach (var line in Lines) Width = MathF.Max(Width, line.Width);
        float across = room.Width > 0 ? room.Width : Width, size = Style.Size * Scale;
        float spacing = Style.Heavy * Style.Size * Scale;
        for (int i = 0; i < Lines.Count; i++)
        {
            var line = Lines[i];
            float x = room.Align switch
            {
                TextAlign.Center => (across - line.Width) / 2,
                TextAlign.Right => across - line.Width,
                _ => 0
            }, left = x;
            int first = Letters.Count, last = line.First + line.Count;
            for (int p = line.First; p < last; p++)
            {
                if (pieces[p].Word is not { Leftward: true }) { Add(pieces[p], size, spacing, ref x); continue; }
                // Words written leftwards stand in turn from the right.
                int end = p + 1;
                // A blank joins the run only between two such words. Pieces A, blank, B are set as
                // B, blank, A, while a blank after the run keeps its place.
                while (end < last && (pieces[end].Word is { Leftward: true }
                    || pieces[end].Blank && end + 1 < last && pieces[end + 1].Word is { Leftward: true })) end++;
                for (int q = end - 1; q >= p; q--) Add(pieces[q], size, spacing, ref x);
                p = end - 1;
            }
            // The first line starts at 0 to include codes before its first letter. In "ab\ncd" the
            // lines are 0..2 and 3..5: the line end belongs to neither.
            int rawStart = i == 0 ? 0 : line.First < pieces.Count
                ? characters[pieces[line.First].Start].Raw : length;
            int rawEnd = last < pieces.Count ? characters[pieces[last].Start].Raw : length;
            Lines[i] = new(first, Letters.Count - first, left, line.Width, rawStart, rawEnd);
        }
    }

    /// <summary>The last line that shows ends in dots, in place of the words that they need the room of.</summary>
    void Trail(in TextRoom room)
    {
        var dots = Fonts.Shape("…", Style.Bold);
        var line = Lines[^1];
        float size = Style.Size * Scale * Style.Wide, spacing = Style.Heavy * Style.Size * Scale,
            width = dots.Width * size + spacing;
        int end = line.First;
        for (float next = width; end < line.First + line.Count; end++)
        {
            var piece = pieces[end];
            next += piece.Width * size + (piece.Width > 0 ? (piece.End - piece.Start) * spacing : 0);
            if (room.Width > 0 && next > room.Width + 0.01f) break;
            width = next;
        }
        // Blanks before the dots are dropped. If no word is left beside them, the line stays as it
        // was, without dots.
        for (; end > line.First && pieces[end - 1].Blank; end--) width -= pieces[end - 1].Width * size + spacing;
        if (end == line.First) return;
        var last = pieces[end - 1];
        // The dots borrow the range of the last word shown, and with it colour and index.
        // Inserting shifts later pieces only, which is harmless as this is the last line.
        pieces.Insert(end, new(dots, last.Start, last.End, dots.Width, false, false, false));
        Lines[^1] = line with { Count = end + 1 - line.First, Width = width };
    }

    void Add(in Piece piece, float size, float spacing, ref float x)
    {
        if (piece is { Blank: true, Width: 0 }) return;
        var first = characters[piece.Start];
        float wide = size * Style.Wide;
        if (piece.Word is { } word)
        {
            foreach (var g in word.Glyphs)
            {
                Letters.Add(new(g.Face, g.Glyph, x + g.X * wide, g.Y * size,
                    g.Advance * wide + spacing, characters[piece.Start + g.Offset].Raw,
                    first.Color, first.Underline));
                // Marks without an advance get no extra spacing.
                if (g.Advance > 0) x += spacing;
            }
            x += word.Width * wide;
            return;
        }
        var face = Fonts.Main(Style.Bold);
        for (int i = piece.Start; i < piece.End; i++)
        {
            var (glyph, advance) = face.Plain(piece.Blank ? ' ' : characters[i].Value);
            // A tab or wide blank borrows the plain blank's glyph but keeps its own measured
            // width.
            if (piece.Blank) advance = piece.Width;
            Letters.Add(new(face, glyph, x, 0, advance * wide + spacing, characters[i].Raw,
                first.Color, first.Underline));
            x += advance * wide + spacing;
        }
    }
}
