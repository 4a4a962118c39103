using System.Numerics;
using Brightmere.Engine;
using static Brightmere.Engine.Noise;
using static Brightmere.Engine.Picture;

namespace Brightmere.ContentBuilder.Places;

public enum Ridge { Hills, Peaks, Dunes, Roofs }

/// <summary>The far picture: sky, sun or moon, clouds, and ridges that fade into the mist.</summary>
public sealed record Sky(uint Low, uint Mid, uint High)
{
    public uint CloudLight = 0xffffff, CloudDark = 0xcfe2f2;
    /// <summary>Noise above which there is cloud: .5 is broken cloud, 1 none. Stretch flattens
    /// clouds to bands.</summary>
    public float Clouds = .50f, Stretch = 1;
    public Ridge Shape = Ridge.Hills;
    public uint RidgeFar = 0xb9dbe6, RidgeNear = 0x8cc4b4;
    public float RidgeHeight = .40f;
    public float Stars;
    /// <summary>Sun or moon: place in the far picture (x, height), radius, colour.</summary>
    public (float x, float y, float r, uint color)? Disc;
    public uint DiscGlow = 0xffffff;
    /// <summary>A burning mountain: place and colour.</summary>
    public (float x, float high, uint rock, uint fire)? Volcano;

    /// <summary>u along the stage; v 0 is 6 degrees below the horizon, 1 is 22 above.</summary>
    public Vector3 Color(float u, float v, Light light)
    {
        float up = (v - .214f) / .786f, x = u * 8, wx = (u - .5f) * 62, wy = up * 7.2f;
        var fog = Rgb(light.Fog);
        var c = Vector3.Lerp(Rgb(Low), Rgb(Mid), Step(0, .55f, up));
        c = Vector3.Lerp(c, Rgb(High), Step(.4f, 1.1f, up));
        if (Stars > 0)
        {
            float sx = wx * 3.3f, sy = wy * 3.3f, id = At(MathF.Floor(sx) * 3.1f, MathF.Floor(sy) * 5.7f),
                dx = sx - MathF.Floor(sx) - .2f - .6f * At(MathF.Floor(sx) * 7.7f, MathF.Floor(sy) * 2.9f + .5f),
                dy = sy - MathF.Floor(sy) - .2f - .6f * At(MathF.Floor(sx) * 1.3f + .5f, MathF.Floor(sy) * 9.1f);
            if (id > .62f)
                c += new Vector3(.9f, .9f, .8f) * Stars * Step(.030f + .05f * (id - .6f), 0,
                    MathF.Abs(dx * dy) * 6 + dx * dx + dy * dy) * Step(.12f, .4f, up);
        }
        if (Disc is var (mx, my, r, face))
        {
            float dx = wx - mx, dy = wy - my, d = MathF.Sqrt(dx * dx + dy * dy);
            c += Rgb(DiscGlow) * (.42f * MathF.Exp(-MathF.Max(0, d - r) * 1.5f) + .07f * Step(r * 1.75f, r * 1.72f, d));
            float marks = Fractal(dx * 2.4f / r + 3, dy * 2.4f / r + 8, 3);
            c = Vector3.Lerp(c, Rgb(face) * (1 - .07f * Step(.52f, .56f, marks))
                * (dx * .5f - dy > r * .62f ? .93f : 1), Step(r + .02f, r - .02f, d));
        }
        float cloud = Fractal(x * 1.3f / Stretch, up * 5 * Stretch + 3, 5), edge = Step(Clouds, Clouds + .10f, cloud),
            body = Step(Clouds + .02f, Clouds + .24f, Fractal(x * 1.3f / Stretch + .10f, up * 5 * Stretch + 3.22f, 5));
        c = Vector3.Lerp(c, Vector3.Lerp(Rgb(CloudLight), Rgb(CloudDark), body), edge * .85f * Step(.02f, .2f, up));
        if (Volcano is var (vx, high, rock, fire))
            for (int k = 0; k < 2; k++)
            {
                float dx = MathF.Abs(wx - vx - k * 25), side =
                    high - MathF.Pow(dx, .72f) * .95f + (Fractal(wx * 1.4f, 3, 4) - .5f) * .35f, top = high - .74f;
                float plume =
                    MathF.Exp(-dx * dx / (.5f + MathF.Max(0, wy - top) * 1.5f)) * Step(top - .6f, top + .2f, wy);
                c += Rgb(fire) * plume * (.35f + .75f * Fractal(wx * 1.5f, wy * 1.5f - 4, 4)) * .9f;
                if (wy > MathF.Min(side, top + (Fractal(wx * 4, 9, 2) - .5f) * .12f)) continue;
                float vein = MathF.Abs(wx - vx - k * 25 - (Fractal(wy * 1.7f, k + 5, 3) - .5f) * (high - wy) * 1.5f),
                    vein2 = MathF.Abs(
                        wx - vx - k * 25 - .35f - (high - wy) * .34f + (Fractal(wy * 2, k + 15, 3) - .5f) * .9f);
                var body2 = Vector3.Lerp(Rgb(rock) * 1.25f, Rgb(rock) * .8f,
                    Step(-.1f, .15f, wx - vx - k * 25 + (Fractal(wx * 2, wy * 2, 3) - .5f) * 1.4f));
                float hot = MathF.Max(Step(.10f, .04f, vein), Step(.07f, .03f, vein2)),
                    near = MathF.Exp(-MathF.Min(vein, vein2) * 4.5f);
                c = Vector3.Lerp(body2 + Rgb(fire) * near * .42f,
                    Vector3.Lerp(Rgb(fire), new(1, .86f, .45f), Step(.05f, .02f, MathF.Min(vein, vein2))), hot);
                c = Vector3.Lerp(c, fog, Step(1.6f, .2f, wy) * .6f);
            }
        for (int layer = 0; layer < 4; layer++)
        {
            float wide = .7f + layer * .5f, noise = Fractal(x * wide + layer * 31, layer * 9.1f, layer < 2 ? 5 : 4),
                height = RidgeHeight - layer * RidgeHeight * .24f;
            float ridge = Shape switch
            {
                Ridge.Peaks => height * (.35f + 1.5f
                    * MathF.Pow(1 - MathF.Abs(Fractal(x * wide * 1.3f + layer * 17, layer * 3.3f, 4) * 2 - 1), 3)),
                Ridge.Dunes => height * (.45f
                    + .8f * (1 - MathF.Abs(MathF.Sin(x * wide * 1.1f + layer * 2.1f + At(x * .8f, layer) * 2)))),
                Ridge.Roofs =>
                    height * (.35f + .5f * noise) + Roofs(wx * (1 - layer * .12f) + layer * 7.7f, layer) * height,
                _ => height * (.55f + .9f * noise) + (layer >= 2 ? MathF.Abs(At(x * 16 * layer, 3) - .5f) * .035f : 0),
            };
            var tone = Vector3.Lerp(Rgb(RidgeFar), Rgb(RidgeNear), layer / 3f);
            if (Shape == Ridge.Dunes)
                tone *= 1 - .10f * Step(0, .01f,
                    MathF.Cos(x * wide * 1.1f + layer * 2.1f + At(x * .8f, layer) * 2)
                        * MathF.Sin(x * wide * 1.1f + layer * 2.1f + At(x * .8f, layer) * 2));
            c = Vector3.Lerp(c, Vector3.Lerp(fog * 1.06f, tone, Step(-.05f, ridge, up)),
                Step(ridge + .006f, ridge - .006f, up));
        }
        return c * .94f;
    }

    /// <summary>A skyline of gables and towers.</summary>
    static float Roofs(float x, int layer)
    {
        float cell = MathF.Floor(x / .9f), t = x / .9f - cell, id = At(cell * 3.7f + .5f, layer * 5.3f + .5f),
            wide = .3f + id * .2f, d = MathF.Abs(t - .5f);
        if (d > wide) return 0;
        bool tower = id > .62f;
        return (tower ? .55f : .18f) + id * .2f + (1 - d / wide) * (tower ? .45f : .22f);
    }
}
