using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>A gauge from 0 to 1: a track with a bar that is cut, never squeezed.
/// Or it fills a sprite of its own choice.</summary>
public class ProgressBar : Sprite
{
    float value;
    string barArt = "";
    Color barColor = Color.White;
    float inset = 3;

    [Names("sprite")] public string BarArt { get => barArt; set { barArt = value; Stale = true; } }
    public Color BarColor { get => barColor; set { barColor = value; Stale = true; } }
    /// <summary>The track's rim around the bar.</summary>
    public float Inset { get => inset; set { inset = value; Stale = true; } }
    /// <summary>A sprite that shows the value by its fill amount.</summary>
    public Sprite? Bar { get; set; }

    /// <summary>Raised with the new value, also when code sets it.</summary>
    public Callbacks Changed { get; } = new();

    /// <summary>Kept from 0 to 1; not a number counts as 0.</summary>
    public float Value
    {
        get => value;
        set
        {
            value = Share(value);
            if (this.value == value) return;
            this.value = value;
            Stale = true;
            OnValueChanged();
        }
    }

    public static float Share(float value) => float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);

    protected override void OnCreate() { if (Bar != null) Bar.FillAmount = value; }

    protected virtual void OnValueChanged()
    {
        if (Bar != null) Bar.FillAmount = value;
        if (Changed.Count > 0 && Node is { Built: true }) Changed.Invoke(value);
    }

    protected internal override void Draw(Canvas canvas, in Rect box, in Color color)
    {
        base.Draw(canvas, box, color);
        if (value <= 0 || Find(barArt) is not { } sprite) return;
        var room = new Rect(box.X + inset, box.Y + inset, box.Width - 2 * inset, box.Height - 2 * inset);
        var before = canvas.Narrow(room with { Width = room.Width * value });
        canvas.Draw(sprite, room, barColor * color);
        canvas.Clip = before;
    }
}
