using Brightmere.Engine;

namespace Brightmere.Widgets;

public enum PictureFit { Stretch, Cover, Contain }

/// <summary>A large picture, or what a camera draws into a texture.</summary>
public class Picture : Widget
{
    Image? image;
    PictureFit fit;

    /// <summary>Null shows nothing.</summary>
    public Image? Image { get => image; set { if (image != value) { image = value; Stale = true; } } }
    /// <summary>How it takes its box: out of shape, filling it with the edges cut, or whole inside it.</summary>
    public PictureFit Fit { get => fit; set { fit = value; Stale = true; } }

    protected internal override void Draw(Canvas canvas, in Rect box, in Color color)
    {
        if (image is null) return;
        if (fit == PictureFit.Stretch || image.Width == 0 || image.Height == 0)
        {
            canvas.Draw(image, box, color);
            return;
        }
        float wide = box.Width / image.Width, high = box.Height / image.Height;
        if (fit == PictureFit.Cover)
        {
            float scale = MathF.Max(wide, high), w = wide / scale, h = high / scale;
            canvas.Draw(image, box, color, new Rect((1 - w) / 2, (1 - h) / 2, w, h));
        }
        else
        {
            float scale = MathF.Min(wide, high), w = image.Width * scale, h = image.Height * scale;
            canvas.Draw(image, new(box.X + (box.Width - w) / 2, box.Y + (box.Height - h) / 2, w, h), color);
        }
    }
}
