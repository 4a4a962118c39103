using System.Numerics;

namespace Brightmere.Engine;

/// <summary>How words look. Only size, weight, slant and width change their measure;
/// the rest is free to change each frame.</summary>
public sealed record TextStyle(float Size = 20, bool Bold = false)
{
    public bool Italic { get; init; }
    /// <summary>Extra weight as a share of the size: headings heavier than the bold face.</summary>
    public float Heavy { get; init; }
    /// <summary>The letters' width: 0.9 is narrow.</summary>
    public float Wide { get; init; } = 1;
    public float LineSpacing { get; init; }
    /// <summary>The letters' colour at the top of the capitals and at the baseline.</summary>
    public Color Top { get; init; } = Color.White;
    public Color Bottom { get; init; } = Color.White;
    /// <summary>Width of the line around each letter, in units; 0 for none.</summary>
    public float Outline { get; init; }
    public Color OutlineColor { get; init; } = Color.Black;
    /// <summary>Where the shadow lies; (0, 0) for none.</summary>
    public Vector2 Shadow { get; init; }
    public Color ShadowColor { get; init; } = new(0.03f, 0.04f, 0.08f, 0.6f);

    public float LineHeight => Size * 1.25f + LineSpacing;
    public TextStyle In(Color color) => this with { Top = color, Bottom = color };
    public TextStyle In(Color top, Color bottom) => this with { Top = top, Bottom = bottom };
}

public enum TextAlign { Left, Center, Right }

/// <summary>The room for a text, in units; 0 sets no limit.</summary>
/// <param name="MaxLines">Later lines are hidden.</param>
/// <param name="Wrap">Breaks lines at the width.</param>
/// <param name="Shrink">Makes the letters smaller until the text fits the width, the height and the lines.</param>
public readonly record struct TextRoom(float Width = 0, float Height = 0, int MaxLines = 0,
    bool Wrap = true, bool Shrink = false,
    TextAlign Align = TextAlign.Left)
{
    public TextRoom() : this(0) { }
}
