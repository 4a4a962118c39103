using Brightmere.Engine;

namespace Brightmere.Widgets;

public enum SpriteFill { None, LeftToRight, RightToLeft, BottomToTop, TopToBottom, Clockwise, Counterclockwise }

/// <summary>A painted sprite, found by name: stretched with its border kept, tiled, or filled to a part.
/// An unknown name draws nothing and is an error in the log.</summary>
public class Sprite : Widget
{
    string art = "", atlas = "";
    float fillAmount = 1;
    SpriteFill fill;
    bool tiled, glows, hollow;

    /// <summary>The sprite's name.</summary>
    [Names("sprite")]
    public string Art { get => art; set { value ??= ""; if (art != value) { art = value; OnArtChanged(); } } }
    /// <summary>The atlas to look in first; any other will do when the name isn't there.</summary>
    public string Atlas { get => atlas; set { value ??= ""; if (atlas != value) { atlas = value; Stale = true; } } }
    public SpriteFill Fill { get => fill; set { fill = value; Stale = true; } }
    /// <summary>How much of a filled sprite shows, from 0 to 1.</summary>
    public float FillAmount
    {
        get => fillAmount;
        set { value = ProgressBar.Share(value); if (fillAmount != value) { fillAmount = value; Stale = true; } }
    }
    /// <summary>Repeats the sprite instead of stretching it.</summary>
    public bool Tiled { get => tiled; set { tiled = value; Stale = true; } }
    /// <summary>Adds its light to what lies below.</summary>
    public bool Glows { get => glows; set { glows = value; Stale = true; } }
    /// <summary>Leaves the middle of a bordered sprite out.</summary>
    public bool Hollow { get => hollow; set { hollow = value; Stale = true; } }

    private protected virtual void OnArtChanged() => Stale = true;
    string? FirstAtlas => atlas.Length > 0 ? atlas : null;
    private protected Engine.Sprite? Find(string name) => Interface.Sprites.Find(name, FirstAtlas);
    private protected Engine.Sprite? FindIfAny(string name) => Interface.Sprites.FindIfAny(name, FirstAtlas);

    /// <summary>Gives the widget the size at which the sprite was painted.</summary>
    public void SetNativeSize()
    {
        if (Find(art) is not { } sprite) return;
        (Width, Height) = (sprite.Width, sprite.Height);
    }

    protected internal override void Draw(Canvas canvas, in Rect box, in Color color) =>
        Paint(canvas, Find(art), box, color);

    private protected void Paint(Canvas canvas, Engine.Sprite? sprite, in Rect box, in Color color)
    {
        if (sprite is null) return;
        if (fill == SpriteFill.None)
        {
            if (tiled) canvas.Tile(sprite, box, color); else canvas.Draw(sprite, box, color, glows, hollow);
            return;
        }
        float a = fillAmount;
        switch (fill)
        {
            case SpriteFill.Clockwise: canvas.DrawWedge(sprite, box, new(.5f), 0, a, color, glows); break;
            case SpriteFill.Counterclockwise: canvas.DrawWedge(sprite, box, new(.5f), 1 - a, 1, color, glows); break;
            case SpriteFill.LeftToRight: canvas.DrawPart(sprite, box, new(0, 0, a, 1), color, glows); break;
            case SpriteFill.RightToLeft: canvas.DrawPart(sprite, box, new(1 - a, 0, a, 1), color, glows); break;
            case SpriteFill.BottomToTop: canvas.DrawPart(sprite, box, new(0, 1 - a, 1, a), color, glows); break;
            case SpriteFill.TopToBottom: canvas.DrawPart(sprite, box, new(0, 0, 1, a), color, glows); break;
        }
    }
}
