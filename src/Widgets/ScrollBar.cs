using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>Shows where a scroll view stands, and moves it. It fades away when everything fits.</summary>
public class ScrollBar : Sprite
{
    const float Shortest = 28;
    string thumbArt = "";
    float value, size = 1, grab;
    bool held;

    [Names("sprite")] public string ThumbArt { get => thumbArt; set { thumbArt = value; Stale = true; } }
    public bool Horizontal { get; set; }
    /// <summary>0 at the left or upper end, 1 at the other.</summary>
    public float Value { get => value; set => Show(value, size); }
    /// <summary>The part of the content that is in view.</summary>
    public float BarSize => size;
    public Callbacks Changed { get; } = new();

    internal void Show(float at, float part)
    {
        (at, part) = (ProgressBar.Share(at), ProgressBar.Share(part));
        if (at == value && part == size) return;
        bool moved = at != value;
        (value, size, Stale) = (at, part, true);
        if (moved) Changed.Invoke();
    }

    protected override void OnCreate()
    {
        var area = Node.GetOrAddComponent<TouchArea>();
        if (area.Margin == 0) area.Margin = 8;
    }

    (float Start, float Length, float Room) Thumb()
    {
        float all = Horizontal ? Width : Height, length = MathF.Min(all, MathF.Max(Shortest, all * size));
        return (value * (all - length), length, all - length);
    }

    void OnPress(bool down)
    {
        held = down;
        Stale = true;
        if (!down) return;
        var (start, length, _) = Thumb();
        float at = Along();
        grab = at >= start && at <= start + length ? at - start : length / 2;
        Follow();
    }

    void OnDrag(Vector2 _) => Follow();

    void Follow() { if (held && Thumb() is { Room: > 0 } thumb) Value = (Along() - grab) / thumb.Room; }

    float Along()
    {
        if (Node.GetComponentInParent<UIRoot>() is not { } root) return 0;
        var local = Node.ToLocal(root.ToWorld(Touching.Position));
        var (corner, box) = Box;
        return Horizontal ? local.X - corner.X : corner.Y + box.Y - local.Y;
    }

    protected internal override void Draw(Canvas canvas, in Rect box, in Color color)
    {
        if (size >= 1) return;
        base.Draw(canvas, box, color);
        var (start, length, _) = Thumb();
        var thumb = Horizontal ? box with { X = box.X + start, Width = length }
            : box with { Y = box.Y + start, Height = length };
        canvas.Draw(Find(thumbArt), thumb, held ? color : color.Fade(.8f));
    }
}
