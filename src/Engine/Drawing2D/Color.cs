using System.Globalization;
using System.Numerics;

namespace Brightmere.Engine;

/// <summary>A colour with its opacity, each part from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0),
        Gray = new(0.5f, 0.5f, 0.5f), Clear = new(0, 0, 0, 0);

    /// <summary>From "RRGGBB" or "RRGGBBAA", with or without a leading "#".</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        if (text.Length > 0 && text[0] == '#') text = text[1..];
        if (text.Length is not (6 or 8)) return false;
        foreach (char c in text) if (!char.IsAsciiHexDigit(c)) return false;
        uint bits = uint.Parse(text, NumberStyles.AllowHexSpecifier);
        color = FromHex(text.Length == 6 ? bits << 8 | 0xFF : bits);
        return true;
    }

    public static Color Parse(string text, IFormatProvider? _) =>
        TryParse(text, out var color) ? color : throw new FormatException("must be a colour like FFE7A6 or FFE7A680");

    /// <summary>From 0xRRGGBBAA.</summary>
    public static Color FromHex(uint rgba) =>
        new((rgba >> 24) / 255f, (rgba >> 16 & 255) / 255f, (rgba >> 8 & 255) / 255f, (rgba & 255) / 255f);

    /// <summary>0xRRGGBB.</summary>
    public uint Rgb => (uint)MathF.Round(R * 255) << 16 | (uint)MathF.Round(G * 255) << 8 | (uint)MathF.Round(B * 255);

    public static Color Lerp(in Color a, in Color b, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);
    }

    public Color Fade(float alpha) => new(R, G, B, A * alpha);
    public static Color operator *(in Color a, in Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>The four bytes that a vertex carries, multiplied by the opacity;
    /// a glow keeps none and so only adds light.</summary>
    internal uint Premultiplied(bool glow = false)
    {
        var v = Vector4.Clamp(new Vector4(R * A, G * A, B * A, A), Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)v.X | (uint)v.Y << 8 | (uint)v.Z << 16 | (glow ? 0 : (uint)v.W) << 24;
    }
}
