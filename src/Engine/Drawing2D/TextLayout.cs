using System.Numerics;
using System.Runtime.InteropServices;

namespace Brightmere.Engine;

/// <summary>
/// A text broken into lines and measured, ready to draw any number of times. It needs no window, and takes another
/// text in the memory that it has.
/// Places are units from the upper left of its room, y downwards; indexes count the text as given, codes included.
/// </summary>
public sealed partial class TextLayout
{
    internal readonly record struct Letter(Face Face, ushort Glyph, float X, float Y, float Advance,
        int Raw, short Color, bool Underline);
    /// <param name="First">Its first letter.</param>
    internal readonly record struct Line(int First, int Count, float X, float Width, int RawStart, int RawEnd);

    internal readonly List<Letter> Letters = [];
    internal readonly List<Line> Lines = new(1);
    internal readonly List<Color> Colors = [];

    public TextStyle Style { get; private set; } = null!;
    /// <summary>Below 1 when the text was made smaller to fit.</summary>
    public float Scale { get; private set; }
    /// <summary>Of the widest line.</summary>
    public float Width { get; private set; }
    public float Height => Lines.Count * LineHeight;
    public int LineCount => Lines.Count;
    public float LineHeight => Style.LineHeight * Scale;

    /// <summary>The part of the text that a line shows, as a range of its characters.</summary>
    public Range LineRange(int line) => Lines[line].RawStart..Lines[line].RawEnd;

    /// <summary>Where a text cursor before that character stands: the upper end of a line as high as the
    /// text line.</summary>
    public Vector2 CaretAt(int index)
    {
        int row = 0;
        while (row + 1 < Lines.Count && index >= Lines[row + 1].RawStart) row++;
        var line = Lines[row];
        foreach (var letter in LettersOf(line))
            if (letter.Raw >= index) return new(letter.X, row * LineHeight);
        return new(EndOf(line), row * LineHeight);
    }

    /// <summary>The character before which a text cursor set at a point stands.</summary>
    public int CaretIndexAt(Vector2 point)
    {
        var line = Lines[Row(point.Y)];
        foreach (var letter in LettersOf(line))
            if (point.X < letter.X + letter.Advance / 2) return letter.Raw;
        return line.RawEnd;
    }

    /// <summary>The character nearest to a point; -1 for a text without any.</summary>
    public int CharacterAt(Vector2 point)
    {
        var line = Lines[Row(point.Y)];
        int nearest = -1;
        float distance = float.MaxValue;
        foreach (var letter in LettersOf(line))
        {
            float d = MathF.Max(0, MathF.Max(letter.X - point.X, point.X - letter.X - letter.Advance));
            if (d < distance) (nearest, distance) = (letter.Raw, d);
        }
        return nearest;
    }

    public float EndOfLine(int line) => EndOf(Lines[line]);
    int Row(float y) => Math.Clamp((int)MathF.Floor(y / LineHeight), 0, Lines.Count - 1);
    ReadOnlySpan<Letter> LettersOf(in Line line) => CollectionsMarshal.AsSpan(Letters).Slice(line.First, line.Count);
    float EndOf(in Line line) =>
        line.Count == 0 ? line.X : Letters[line.First + line.Count - 1] is var last ? last.X + last.Advance : 0;
}
