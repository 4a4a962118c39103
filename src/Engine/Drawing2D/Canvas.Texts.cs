namespace Brightmere.Engine;

public sealed partial class Canvas
{
    const float LargestLetters = 200;   // pixels; larger ones are stretched
    const float LeastStep = 0.5f;       // of the full size; a text that is smaller is on its way in or out

    /// <summary>A text with the upper left corner of its room at a place.</summary>
    /// <param name="tint">Multiplies the style's colours; letters with a colour code take only its opacity.</param>
    /// <param name="style">Other colours, outline and shadow than the layout's own style, of the same measures.</param>
    public void Draw(TextLayout text, float x, float y, in Color tint, TextStyle? style = null)
    {
        if (text.Letters.Count == 0 || tint.A <= 0) return;
        style ??= text.Style;
        // Letters are painted for the size at which they appear; while a text grows or shrinks,
        // for the next step above.
        float step = MathF.Abs(scale - 1) < 0.01f ? scale
            : MathF.Pow(2, MathF.Ceiling(MathF.Log2(MathF.Max(LeastStep, scale)) * 2) / 2);
        float pixel = PixelsPerUnit * step, size = style.Size * text.Scale * pixel;
        if (size > LargestLetters) { pixel *= LargestLetters / size; size = LargestLetters; }
        var placed = text.PlacedFor(pixel, size, style, glyphs);

        float unit = 1 / pixel, left = x, baseline = y + text.CapTop + text.CapHeight;
        if (upright && m11 == m22 && m11 > 0 && step == scale)
        {
            float perPixel = 1 / PixelsPerUnit;
            left = (MathF.Round((left * m11 + m31) * PixelsPerUnit) * perPixel - m31) / m11;
            baseline = (MathF.Round((baseline * m22 + m32) * PixelsPerUnit) * perPixel - m32) / m22;
        }
        if (style.Shadow != default && style.ShadowColor.A > 0)
        {
            uint shade = style.ShadowColor.Fade(tint.A).Premultiplied();
            foreach (ref readonly var l in placed)
                Glyph(l.Edge ?? l.Fill, l, left + style.Shadow.X, baseline + style.Shadow.Y, unit, shade, shade);
        }
        if (style.Outline > 0)
        {
            uint edge = style.OutlineColor.Fade(tint.A).Premultiplied();
            foreach (ref readonly var l in placed) Glyph(l.Edge!, l, left, baseline, unit, edge, edge);
        }
        Color top = style.Top * tint, bottom = style.Bottom * tint;
        bool even = top == bottom;
        uint plain = top.Premultiplied();
        float cap = text.CapHeight * pixel;
        for (int i = 0; i < placed.Length; i++)
        {
            ref readonly var l = ref placed[i];
            short own = text.Letters[i].Color;
            uint upper = plain, lower = plain;
            if (own >= 0) upper = lower = text.Colors[own].Fade(tint.A).Premultiplied();
            else if (!even)
            {
                // The gradient runs from the top of the capitals to the baseline, whatever the letter's own height.
                glyphs.Prepare(l.Fill);
                float over = l.Fill.Top + l.Y - l.Line + cap;
                upper = Color.Lerp(top, bottom, over / cap).Premultiplied();
                lower = Color.Lerp(top, bottom, (over + l.Fill.Height) / cap).Premultiplied();
            }
            Glyph(l.Fill, l, left, baseline, unit, upper, lower);
            if (text.Letters[i].Underline) Underline(text.Letters[i], l, left, baseline, unit, size, lower);
        }
    }

    void Glyph(GlyphPicture picture, in PlacedLetter letter, float x, float y, float unit, uint top, uint bottom)
    {
        glyphs.Prepare(picture);
        var p = picture.Place;
        if (p.Texture == 0) return;
        x += (letter.X + picture.Left) * unit;
        y += (letter.Y + picture.Top) * unit;
        Quad(p.Texture, x, y, x + picture.Width * unit, y + picture.Height * unit, p.U0, p.V0, p.U1, p.V1, top, bottom);
    }

    void Underline(in TextLayout.Letter letter, in PlacedLetter placed, float x, float baseline,
        float unit, float size, uint colour)
    {
        var p = sheet.White;
        float u = (p.U0 + p.U1) / 2, v = (p.V0 + p.V1) / 2,
            y = baseline + (placed.Line + MathF.Round(size * 0.12f)) * unit;
        Quad(p.Texture, x + letter.X, y, x + letter.X + letter.Advance,
            y + MathF.Max(1, MathF.Round(size / 16)) * unit, u, v, u, v, colour, colour);
    }
}
