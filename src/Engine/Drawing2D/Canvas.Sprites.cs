using System.Numerics;

namespace Brightmere.Engine;

public sealed partial class Canvas
{
    /// <summary>A plain box that fades from one colour to another downwards.</summary>
    public void Fill(in Rect box, in Color top, in Color bottom)
    {
        var p = sheet.White;
        float u = (p.U0 + p.U1) / 2, v = (p.V0 + p.V1) / 2;
        Quad(p.Texture, box.X, box.Y, box.Right, box.Bottom, u, v, u, v, top.Premultiplied(), bottom.Premultiplied());
    }

    public void Fill(in Rect box, in Color color) => Fill(box, color, color);

    /// <summary>A sprite over a box; one with a border keeps it unstretched. Its shadow or glow reaches
    /// beyond the box.</summary>
    /// <param name="glow">Adds the sprite's light to what lies below.</param>
    /// <param name="hollow">Leaves out the middle of a sprite with a border.</param>
    public void Draw(Sprite? sprite, in Rect box, in Color tint, bool glow = false, bool hollow = false)
    {
        if (sprite == null || tint.A <= 0 || box.Width == 0 || box.Height == 0) return;
        uint colour = tint.Premultiplied(glow);
        if (!sprite.Border.IsEmpty) { Nine(sprite, box, colour, hollow); return; }
        var p = sprite.PlaceFor(sheet, box.Height / sprite.Height * scale * PixelsPerUnit, PixelsPerUnit);
        float bx = sprite.Bleed * box.Width / sprite.Width, by = sprite.Bleed * box.Height / sprite.Height;
        Quad(p.Texture, box.X - bx, box.Y - by, box.Right + bx, box.Bottom + by, p.U0,
            p.V0, p.U1, p.V1, colour, colour);
    }

    void Nine(Sprite s, in Rect box, uint colour, bool hollow)
    {
        var b = s.Border;
        float fit = MathF.Min(1,
            MathF.Min(box.Width / MathF.Max(1, b.Left + b.Right), box.Height / MathF.Max(1, b.Top + b.Bottom)));
        var p = s.PlaceFor(sheet, fit * scale * PixelsPerUnit, PixelsPerUnit);
        float bleed = s.Bleed, du = (p.U1 - p.U0) / (s.Width + 2 * bleed), dv = (p.V1 - p.V0) / (s.Height + 2 * bleed);
        Span<float> xs =
            [box.X - bleed * fit, box.X + b.Left * fit, box.Right - b.Right * fit, box.Right + bleed * fit];
        Span<float> ys =
            [box.Y - bleed * fit, box.Y + b.Top * fit, box.Bottom - b.Bottom * fit, box.Bottom + bleed * fit];
        Span<float> us = [p.U0, p.U0 + du * (bleed + b.Left), p.U1 - du * (bleed + b.Right), p.U1],
            vs = [p.V0, p.V0 + dv * (bleed + b.Top), p.V1 - dv * (bleed + b.Bottom), p.V1];
        for (int j = 0; j < 3; j++)
            for (int i = 0; i < 3; i++)
                if (xs[i + 1] - xs[i] > 0.01f && ys[j + 1] - ys[j] > 0.01f && !(hollow && i == 1 && j == 1))
                    Quad(p.Texture, xs[i], ys[j], xs[i + 1], ys[j + 1], us[i], vs[j],
                        us[i + 1], vs[j + 1], colour, colour);
    }

    /// <summary>Fills a box with whole copies of a sprite, the last ones cut.</summary>
    public void Tile(Sprite? sprite, in Rect box, in Color tint)
    {
        if (sprite == null || tint.A <= 0) return;
        var p = sprite.PlaceFor(sheet, scale * PixelsPerUnit, PixelsPerUnit);
        uint colour = tint.Premultiplied();
        float bu = (p.U1 - p.U0) * sprite.Bleed / (sprite.Width + 2 * sprite.Bleed),
            bv = (p.V1 - p.V0) * sprite.Bleed / (sprite.Height + 2 * sprite.Bleed);
        float u0 = p.U0 + bu, v0 = p.V0 + bv, du = p.U1 - bu - u0, dv = p.V1 - bv - v0;
        for (float y = box.Y; y < box.Bottom; y += sprite.Height)
            for (float x = box.X; x < box.Right; x += sprite.Width)
            {
                float w = MathF.Min(sprite.Width, box.Right - x), h = MathF.Min(sprite.Height, box.Bottom - y);
                Quad(p.Texture, x, y, x + w, y + h, u0, v0, u0 + du * w / sprite.Width,
                    v0 + dv * h / sprite.Height, colour, colour);
            }
    }

    /// <summary>The part of a sprite between two shares of its box: gauges that fill from a side.</summary>
    public void DrawPart(Sprite? sprite, in Rect box, in Rect share, in Color tint, bool glow = false)
    {
        if (sprite == null || tint.A <= 0 || share.Width <= 0 || share.Height <= 0) return;
        var p = sprite.PlaceFor(sheet, box.Height / sprite.Height * scale * PixelsPerUnit, PixelsPerUnit);
        uint colour = tint.Premultiplied(glow);
        // At the box's own ends the bleed belongs to the part; where it is cut, it ends sharply.
        float bx = sprite.Bleed / sprite.Width, by = sprite.Bleed / sprite.Height;
        float left = share.X <= 0 ? -bx : share.X, right = share.Right >= 1 ? 1 + bx : share.Right,
            top = share.Y <= 0 ? -by : share.Y,
            bottom = share.Bottom >= 1 ? 1 + by : share.Bottom;
        float du = (p.U1 - p.U0) / (1 + 2 * bx), dv = (p.V1 - p.V0) / (1 + 2 * by);
        Quad(p.Texture, box.X + left * box.Width, box.Y + top * box.Height,
            box.X + right * box.Width, box.Y + bottom * box.Height, p.U0 + (left + bx) * du, p.V0 + (top + by) * dv,
            p.U0 + (right + bx) * du, p.V0 + (bottom + by) * dv, colour, colour);
    }

    /// <summary>
    /// A wedge of a sprite around a point of its box (0.5, 0.5 is the middle), from one angle to another in turns,
    /// clockwise from the top: cool-downs, energy rings, gauges that fill around a corner.
    /// </summary>
    public void DrawWedge(Sprite? sprite, in Rect box, Vector2 around, float from, float to,
        in Color tint, bool glow = false)
    {
        if (sprite == null || tint.A <= 0 || to <= from) return;
        if (to - from >= 1) { Draw(sprite, box, tint, glow); return; }
        var p = sprite.PlaceFor(sheet, box.Height / sprite.Height * scale * PixelsPerUnit, PixelsPerUnit);
        uint colour = tint.Premultiplied(glow);
        float bx = sprite.Bleed / sprite.Width, by = sprite.Bleed / sprite.Height, du = (p.U1 - p.U0) / (1 + 2 * bx),
            dv = (p.V1 - p.V0) / (1 + 2 * by);
        // The wedge's edge runs along the box, so it turns at each corner that lies between both angles.
        Span<float> angles = stackalloc float[10];
        int n = 0;
        angles[n++] = from;
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(-bx, -by), new(1 + bx, -by),
            new(1 + bx, 1 + by), new(-bx, 1 + by)])
        {
            var d = corner - around;
            float turn = MathF.Atan2(d.X, -d.Y) / MathF.Tau;
            for (turn += MathF.Ceiling(from - turn); turn < to; turn++) if (turn > from) angles[n++] = turn;
        }
        angles[n++] = to;
        angles[..n].Sort();
        Span<QuadCorner> quad = stackalloc QuadCorner[4];
        for (int i = 0; i + 1 < n; i++)
        {
            quad[0] = At(around, box);
            quad[1] = At(Edge(angles[i + 1]), box);
            quad[2] = At(Edge((angles[i] + angles[i + 1]) / 2), box);
            quad[3] = At(Edge(angles[i]), box);
            Polygon(p.Texture, quad);
        }

        Vector2 Edge(float turn)
        {
            float x = MathF.Sin(turn * MathF.Tau), y = -MathF.Cos(turn * MathF.Tau);
            float rx = MathF.Abs(x) < 1e-5f ? float.MaxValue
                : (x > 0 ? 1 + bx - around.X : around.X + bx) / MathF.Abs(x);
            float ry = MathF.Abs(y) < 1e-5f ? float.MaxValue
                : (y > 0 ? 1 + by - around.Y : around.Y + by) / MathF.Abs(y);
            return around + new Vector2(x, y) * MathF.Min(rx, ry);
        }

        QuadCorner At(Vector2 share, in Rect b) =>
            new()
            {
                X = b.X + share.X * b.Width, Y = b.Y + share.Y * b.Height, U = p.U0 + (share.X + bx) * du,
                V = p.V0 + (share.Y + by) * dv, Tint = colour
            };
    }

    /// <summary>A picture, or the part of it given in shares from 0 to 1, over a box.</summary>
    public void Draw(Image? picture, in Rect box, in Color tint, Rect? part = null)
    {
        if (picture == null || tint.A <= 0) return;
        if (picture.Load(device)) images.Add(picture);
        if (picture.Texture == 0) return;
        var r = part ?? new Rect(0, 0, 1, 1);
        (float v0, float v1) = picture.UpsideDown ? (1 - r.Y, 1 - r.Bottom) : (r.Y, r.Bottom);
        uint colour = tint.Premultiplied();
        Quad(picture.Texture, box.X, box.Y, box.Right, box.Bottom, r.X, v0, r.Right, v1, colour, colour);
    }
}
