using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>Small lights that wander about in their box and fade in and out.</summary>
public sealed class Fireflies : Widget
{
    float passed;

    public int Count { get; set; } = 24;

    protected override void OnUpdate()
    {
        passed += Clock.SmoothDelta;
        Stale = true;
    }

    protected internal override void Draw(Canvas canvas, in Rect box, in Color color)
    {
        var light = Interface.Sprites.Find("fx_glow", null);
        for (int i = 0; i < Count; i++)
        {
            // each has its own place, pace and size, always the same ones
            float pace = .15f + Noise(i, 3) * .25f, phase = passed * pace + i * 2.4f, size = 8 + 16 * Noise(i, 5);
            float x = box.X + box.Width * Noise(i, 1) + 46 * MathF.Sin(phase * 1.3f) + 14 * MathF.Sin(phase * 4.1f);
            float y = box.Y + box.Height * Noise(i, 2) + 26 * MathF.Sin(phase * 1.9f + i);
            float shine = MathF.Max(0, MathF.Sin(phase * 3.1f + i * 1.7f));
            canvas.Draw(light, new(x - size / 2, y - size / 2, size, size),
                color with { A = color.A * shine }, glow: true);
        }
    }

    static float Noise(int which, int what) => (which * .618034f + what * .754878f + which * what * .1327f) % 1;
}
