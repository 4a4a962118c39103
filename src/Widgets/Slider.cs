using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>A progress bar that fingers move, with a thumb at the value.</summary>
public class Slider : ProgressBar
{
    string thumbArt = "";
    float thumbSize = 32;
    bool held;

    [Names("sprite")] public string ThumbArt { get => thumbArt; set { thumbArt = value; Stale = true; } }
    public float ThumbSize { get => thumbSize; set { thumbSize = value; Stale = true; } }
    public bool Vertical { get; set; }
    /// <summary>The number of places at which it stops; 0 for any place.</summary>
    public int Steps { get; set; }
    /// <summary>Off, only code moves it.</summary>
    public bool Interactive { get; set; } = true;

    protected override void OnCreate()
    {
        base.OnCreate();
        var area = Node.GetOrAddComponent<TouchArea>();
        if (area.Margin == 0) area.Margin = 12;
    }

    void OnPress(bool down) { held = down && Interactive; Stale = true; if (held) Follow(); }
    void OnDrag(Vector2 _) { if (held) Follow(); }
    void OnScroll(float steps) { if (Interactive) Value += MathF.Sign(steps) * (Steps > 1 ? 1f / (Steps - 1) : .05f); }
    protected override void OnDisable() => held = false;

    void Follow()
    {
        if (Node.GetComponentInParent<UIRoot>() is not { } root) return;
        var local = Node.ToLocal(root.ToWorld(Touching.Position));
        var (corner, size) = Box;
        float room = thumbSize / 2, share = Vertical ? (local.Y - corner.Y - room) / (size.Y - 2 * room)
            : (local.X - corner.X - room) / (size.X - 2 * room);
        share = Share(share);
        Value = Steps > 1 ? MathF.Round(share * (Steps - 1)) / (Steps - 1) : share;
    }

    protected internal override void Draw(Canvas canvas, in Rect box, in Color color)
    {
        base.Draw(canvas, box, color);
        if (Find(thumbArt) is not { } sprite) return;
        float size = thumbSize * (held ? 1.12f : 1), x = box.X + box.Width / 2, y = box.Y + box.Height / 2;
        if (Vertical) y = box.Bottom - thumbSize / 2 - Value * (box.Height - thumbSize);
        else x = box.X + thumbSize / 2 + Value * (box.Width - thumbSize);
        canvas.Draw(sprite, new(x - size / 2, y - size / 2, size, size), color);
    }
}
