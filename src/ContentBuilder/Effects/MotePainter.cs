/*
 * Paints an atlas of four cells side by side, one mote in each: Paint hands Picture.Paint a
 * function that finds the cell and the place in it from u and v, then asks Draw for the colour.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.Engine.Noise;

namespace Brightmere.ContentBuilder.Effects;

/// <summary>Paints what drifts through the air.</summary>
static class MotePainter
{
    /// <summary>
    /// u = .3 gives u * 4 = 1.2, so cell 1 and x = .2 * 2 - 1 = -.6.
    /// </summary>
    public static byte[] Paint() =>
        Picture.Paint(Drift.AtlasWidth, Drift.AtlasHeight, (u, v) => Draw((int)(u * 4), u * 4 % 1 * 2 - 1, v * 2 - 1));

    static Vector4 Draw(int cell, float x, float y)
    {
        float r = MathF.Sqrt(x * x + y * y);
        switch ((Mote)cell)
        {
            case Mote.Glow:
                return new(new Vector3(MathF.Pow(MathF.Max(0, 1 - r), 2.2f) + Step(.16f, .10f, r) * .6f), 0);
            case Mote.Leaf:
                // The leaf is (1 - x * x) * .5 wide to each side; .001 keeps its tips from
                // dividing by zero.
                float leaf = Step(1, .85f, MathF.Abs(y) / (MathF.Max(0, 1 - x * x) * .5f + .001f));
                return new(new Vector3(leaf * (y > 0 ? 1 : .8f)), leaf);
            case Mote.Wisp:
                float w = MathF.Pow(MathF.Max(0, 1 - MathF.Abs(x)),
                    1.2f) * MathF.Pow(MathF.Max(0, 1 - MathF.Abs(y)), 1.4f);
                return new(w, w, w, w);
            default:
                float v = y * .5f + .5f, streak = .7f + .5f * Fractal((x * .5f + .5f) * 9, .5f, 2);
                return new(new Vector3(
                    MathF.Pow(MathF.Max(0, 1 - x * x), 2) * Step(0, .35f, v) * Step(1, .55f, v) * streak), 0);
        }
    }
}
