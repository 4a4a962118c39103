namespace Brightmere.Engine;

/// <summary>A letter's pictures and its place in pixels from the first baseline.</summary>
/// <param name="Line">How far its line's own baseline lies below the first one.</param>
readonly record struct PlacedLetter(GlyphPicture Fill, GlyphPicture? Edge, float X, float Y, float Line);

public sealed partial class TextLayout
{
    const float CapShare = 0.714f;
    /// <summary>Larger letters stand on whole pixels: nobody sees the difference.</summary>
    const float FinePlaces = 32;
    /// <summary>How much of a heading's extra weight letters of many strokes bear.</summary>
    const float DenseShare = 0.2f;
    PlacedLetter[] placed = [];
    (float Pixel, float Outline, GlyphPictures? From) placedFor;

    internal float CapHeight => Style.Size * Scale * CapShare;
    /// <summary>The capitals stand in the middle of a line.</summary>
    internal float CapTop => (LineHeight - CapHeight) / 2;

    /// <summary>The letters' pictures for a size on the screen; found once and kept while it stays the same.</summary>
    internal ReadOnlySpan<PlacedLetter> PlacedFor(float pixel, float size, TextStyle style, GlyphPictures pictures)
    {
        if (placedFor == (pixel, style.Outline, pictures)) return placed.AsSpan(0, Letters.Count);
        placedFor = (pixel, style.Outline, pictures);
        if (placed.Length < Letters.Count) placed = new PlacedLetter[Letters.Count];
        float slant = style.Italic ? -0.2f : 0, heavy = style.Heavy * size, outline = style.Outline * Scale * pixel;
        for (int row = 0; row < Lines.Count; row++)
        {
            float down = MathF.Round(row * LineHeight * pixel);
            for (int i = Lines[row].First, end = i + Lines[row].Count; i < end; i++)
            {
                var letter = Letters[i];
                float x = letter.X * pixel, whole = size < FinePlaces ? MathF.Floor(x) : x = MathF.Round(x);
                var key = new GlyphKey(letter.Face, letter.Glyph, size, slant,
                    letter.Face.Dense ? heavy * DenseShare : heavy, style.Wide, 0,
                    (byte)((x - whole) * 4));
                placed[i] = new(pictures.Get(key),
                    outline > 0 ? pictures.Get(key with { Outline = outline }) : null, whole,
                    MathF.Round(down + letter.Y * pixel), down);
            }
        }
        return placed.AsSpan(0, Letters.Count);
    }
}
