using System.Numerics;
using Brightmere.ContentBuilder.Figures;
using Brightmere.Engine;
using static Brightmere.Engine.Noise;
using static Brightmere.Engine.Picture;

namespace Brightmere.ContentBuilder.Places;

/// <summary>Colour of a kind of ground at a place; off is the distance to the path's edge,
/// w below 1 makes it glow.</summary>
public delegate Vector4 Cover(float x, float z, float off);

/// <summary>A path through open land. Both are painted by functions of the place.</summary>
public sealed record Ground(Cover Path, Cover Land)
{
    /// <summary>Half the path's width, how far it winds, and how ragged its edge is.</summary>
    public float Width = 1.75f, Wind = .35f, Ragged = 1.3f;
    /// <summary>Hills behind the stage; Crest sharpens them to dunes.</summary>
    public float Hills = 3.0f; public bool Crest;
    /// <summary>How strongly leaves, clouds or towers shade the ground in pools.</summary>
    public float Pools = 1;

    public float Height(float x, float z)
    {
        if (z >= -5) return 0;
        float far = Step(-5, -14, z);
        if (!Crest) return (Fractal(x * .13f, z * .13f, 2) - .35f) * far * Hills;
        float wave = x * .16f + z * .34f + MathF.Sin(x * .11f + z * .07f) * 1.6f, t = wave - MathF.Floor(wave);
        return (t < .72f ? Step(0, .72f, t) : 1 - Step(.72f, 1, t)) * (.5f + At(x * .12f, z * .2f)) * far * Hills * .6f;
    }

    public float Off(float x, float z) =>
        MathF.Abs(z - .15f - MathF.Sin(x * .23f) * Wind) - Width
            - (Fractal(x * .35f + 3, z * .1f + 7, 2) - .5f) * Ragged;

    /// <summary>1 in a pool of sun, 0 in the shade of leaves, clouds or towers.</summary>
    public float Sun(float x, float z, Light light) =>
        Pools == 0 ? 1 : Step(light.Shade - .03f, light.Shade + .03f,
            Fractal(x * .50f + 5 + z * .25f, z * .95f + 2, 4) + Step(2.6f, .2f, MathF.Abs(z)) * .12f);

    public Vector4 Color(float x, float z, Light light)
    {
        float fine = Fractal(x * 5, z * 7, 3), off = Off(x, z) + (fine - .5f) * MathF.Min(.5f, Ragged);
        var c = off > .1f ? Land(x, z, off) : off < -.1f ? Path(x, z, off)
            : Vector4.Lerp(Path(x, z, off), Land(x, z, off), Step(-.04f, .04f, off));
        float glow = 1 - c.W;
        var rgb = c.AsVector3() * (1 - .30f * Step(.16f, .02f, MathF.Abs(off + .06f))); // the lip shades the path
        if (Pools > 0)
        {
            rgb *= Vector3.Lerp(Vector3.One, Vector3.Lerp(light.PoolShade, light.PoolSun, Sun(x, z, light)), Pools);
        }
        if (z < -5 && Hills > 0) // slopes that turn from the sun
        {
            float slope = (Height(x + .25f, z) - Height(x - .25f, z)) * 2;
            rgb *= Vector3.Lerp(Vector3.One, light.PoolShade, Step(.05f, -.5f, slope) * (Crest ? .8f : 0));
        }
        return new(Vector3.Lerp(rgb, c.AsVector3(), glow), c.W);
    }

    // ---- path patterns ----

    public sealed record Slabs(uint Dark, uint Light, uint Earth, uint EarthLight, uint Spots)
    {
        public float Long = .92f, Deep = 1.45f, Missing = .22f, Wobble = .7f, SpotFrom = .62f;
        /// <summary>Glow in the joints.</summary>
        public uint Fire;

        /// <summary>Worn flagstones with lit and shaded rims, sunk in earth; fewer towards the path's edges.</summary>
        public Vector4 Paint(float x, float z, float off)
        {
            float grain = Fractal(x * 9, z * 9, 3);
            var c = Vector3.Lerp(Rgb(Earth), Rgb(EarthLight),
                Step(.35f, .65f, Fractal(x * 2.1f + 9, z * 3.2f, 3))) * (.88f + .24f * grain);
            float gx = x * Long + (Fractal(x * .8f, z * .8f, 2) - .5f) * Wobble,
                gz = z * Deep + (Fractal(x * .6f + 9, z * .6f, 2) - .5f) * Wobble * 1.15f;
            float row = MathF.Floor(gz); gx += At(row * 3.3f, 5) * 4;
            float col = MathF.Floor(gx), u = gx - col - .5f, v = gz - row - .5f,
                id = At(col * 7.31f + row * 3.7f, row * 5.1f + .5f);
            if (id < Missing + Step(-.9f, -.1f, off) * MathF.Min(.5f, Missing * 2.3f)) return new(c, 1);
            float rim = .455f - MathF.Max(MathF.Abs(u), MathF.Abs(v) * .96f) - Step(.25f, .5f,
                MathF.Abs(u)) * Step(.25f, .5f, MathF.Abs(v)) * .09f
                + (grain - .5f) * .05f;
            var stone = Vector3.Lerp(Rgb(Dark), Rgb(Light), id) * (.93f + .14f * grain);
            if (rim < .07f) stone *= v < -.3f || u < -.38f ? 1.10f : .84f; // light falls from the upper left
            stone = Vector3.Lerp(stone, Rgb(Spots),
                Step(SpotFrom, SpotFrom + .08f, Fractal(x * 1.7f + 30, z * 2.2f, 3)) * .55f);
            return new(Vector3.Lerp(c * .62f, stone, Step(-.012f, .012f, rim)), 1);
        }
    }

    /// <summary>Small cobbles laid in fans, with a band of slabs at the path's edges.</summary>
    public static Cover Cobbles(uint dark, uint light, uint joint, uint band) => (x, z, off) =>
    {
        float grain = Fractal(x * 11, z * 11, 2);
        if (off > -.42f)
        {
            float s = x * .8f, id2 = At(MathF.Floor(s) * 3.7f, 2.5f), e = .5f - MathF.Abs(s - MathF.Floor(s) - .5f),
                d = MathF.Min(e * 1.2f, MathF.Min(-off, off + .42f) + .02f);
            return new(Rgb(band) * (.90f + .14f * id2) * (.94f + .12f * grain)
                * (d < .035f ? .62f : d < .07f ? 1.08f : 1), 1);
        }
        // arcs about centres that alternate from row to row
        const float w = 2.4f, h = .95f;
        float r = 0, a = 0, best = 9; int cell = 0;
        float row = MathF.Floor(z / h);
        for (int k = 0; k <= 2; k++)
        {
            float zr = (row - k + 1) * h, shift = ((int)(row - k + 1) & 1) * .5f * w,
                cx = MathF.Floor((x - shift) / w) * w + shift + w * .5f;
            float dx = x - cx, dz = (z - zr) * 1.25f + .1f, dist = MathF.Sqrt(dx * dx + dz * dz);
            if (dz < 0 || dist > w * .62f || k >= best) continue;
            best = k; r = dist; a = MathF.Atan2(dx, dz); cell = (int)(cx * 7 + zr * 31);
        }
        float ring = r / .235f, ri = MathF.Floor(ring), n = MathF.Max(3, MathF.Floor(ri * 4.2f)),
            ang = (a / MathF.Tau + .5f) * n, ai = MathF.Floor(ang);
        float id = At(ri * 5.3f + cell, ai * 3.9f + .5f), eu = ang - ai - .5f, ev = ring - ri - .5f;
        float rim = .45f - MathF.Sqrt(eu * eu * eu * eu * 9 + ev * ev * ev * ev * 9) * 1.15f + (grain - .5f) * .08f;
        var c = Vector3.Lerp(Rgb(dark), Rgb(light),
            id) * (.92f + .16f * grain) * (ev - eu * .4f < -.18f ? 1.07f : ev > .26f ? .88f : 1);
        return new(Vector3.Lerp(Rgb(joint), c, Step(-.01f, .05f, rim)), 1);
    };

    /// <summary>Plates of cooled stone; fire shows in the joints where the heat is near.</summary>
    public static Cover Crust(uint dark, uint light, uint fire, uint heart, float size,
        Func<float, float, float, float> heat) => (x, z, off) =>
    {
        float px = x * size + (Fractal(x * 1.3f, z * 1.3f, 2) - .5f) * .5f, pz = z * size * 1.5f, near = 9,
            next = 9, id = 0, du = 0, dv = 0;
        int cx = (int)MathF.Floor(px), cz = (int)MathF.Floor(pz);
        for (int j = -1; j <= 1; j++)
            for (int i = -1; i <= 1; i++)
            {
                float qx = cx + i + .15f + At((cx + i) * 1.7f + .3f, (cz + j) * 2.3f) * .7f,
                    qz = cz + j + .15f + At((cx + i) * 2.9f + 40, (cz + j) * 1.3f) * .7f;
                float d = MathF.Sqrt((px - qx) * (px - qx) + (pz - qz) * (pz - qz));
                if (d < near)
                {
                    next = near;
                    near = d;
                    id = At((cx + i) * 5.1f, (cz + j) * 7.7f + .5f);
                    du = px - qx;
                    dv = pz - qz;
                }
                else if (d < next) next = d;
            }
        float edge = next - near, grain = Fractal(x * 8, z * 8, 3), hot = heat(x, z, off), wide = .05f + .14f * hot;
        var c = Vector3.Lerp(Rgb(dark), Rgb(light), id * .8f + grain * .3f) * (.9f + .2f * grain);
        c *= edge < wide + .09f ? (du * .6f + dv < 0 ? 1.30f : .78f) : 1;
        if (hot <= 0) return new(edge < wide ? c * .45f : c, 1);
        c += Rgb(fire) * .42f * Step(wide + .30f, wide, edge) * hot; // the joint lights its rims
        if (edge > wide) return new(c, 1);
        float core = Step(wide, wide * .25f, edge);
        return new(Vector3.Lerp(Rgb(dark) * .5f, Vector3.Lerp(Rgb(fire), Rgb(heart), core * hot), Step(0, .35f, hot)),
            1 - Step(.1f, .5f, hot));
    };

    // ---- open land ----

    public static Cover Grass(uint dark, uint mid, uint light) => (x, z, off) =>
    {
        float n = Fractal(x * .7f, z * .9f, 4), blade = Fractal(x * 17, z * 5, 2);
        var c = Vector3.Lerp(Rgb(dark), Rgb(mid), Step(.40f, .46f, n + (blade - .5f) * .16f));
        c = Vector3.Lerp(c, Rgb(light), Step(.55f, .60f, n + (blade - .5f) * .2f));
        return new(c * (.90f + .2f * blade), 1);
    };

    /// <summary>Wind ripples in flat tones.</summary>
    public static Cover Sand(uint shade, uint mid, uint light) => (x, z, off) =>
    {
        float warp = Fractal(x * .35f, z * .5f, 3), wave = z * 4.6f + x * .9f + warp * 3.4f,
            t = wave - MathF.Floor(wave), grain = Fractal(x * 12, z * 12, 2);
        float ripple = Fractal(x * .4f + 20, z * .6f, 2) > .42f ? 1 : .35f;
        var c = Vector3.Lerp(Rgb(mid), Rgb(light), Step(.46f, .54f, Fractal(x * .4f, z * .6f, 2)));
        c = Vector3.Lerp(c, Rgb(shade), Step(.60f, .72f, t) * Step(1, .86f, t) * .34f * ripple);
        c = Vector3.Lerp(c, Rgb(light) * 1.05f, Step(.50f, .58f, t) * Step(.64f, .58f, t) * .4f * ripple);
        return new(c * (.95f + .1f * grain), 1);
    };

    /// <summary>Still water with streaks of sky, darker below the bank.</summary>
    public static Cover Water(uint deep, uint mid, uint sky) => (x, z, off) =>
    {
        float wave = Fractal(x * .55f, z * 4.2f, 4), streak = Fractal(x * .9f + 7, z * 8 + 3, 3);
        var c = Vector3.Lerp(Rgb(deep), Rgb(mid), Step(.42f, .50f, wave));
        c = Vector3.Lerp(c, Rgb(sky), Step(.60f, .64f, streak) * .9f);
        return new(c * (1 - .45f * Step(.55f, .1f, off)), .75f);
    };

    /// <summary>Water or mist without a ripple: broad bands of what stands above it.</summary>
    public static Cover Mirror(uint deep, uint mid, uint sky) => (x, z, off) =>
    {
        float band = Fractal(x * .18f, z * .9f + 5, 3), line = Fractal(x * .35f + 7, z * 5, 2);
        var c = Vector3.Lerp(Rgb(deep), Rgb(mid), Step(.30f, .62f, band));
        c = Vector3.Lerp(c, Rgb(sky), Step(.60f, .72f, band) * .45f + Step(.70f, .74f, line) * .25f);
        return new(c * (1 - .38f * Step(.5f, .05f, off)), .95f);
    };

    /// <summary>A river of fire along a winding line, crusts drifting on it.</summary>
    public static Cover Rivers(Cover bank, uint fire, uint heart,
        params (float z, float width, float wind)[] rivers) => (x, z, off) =>
    {
        float best = 9, wide = 1;
        foreach (var (rz, w, wind) in rivers)
        {
            float d = MathF.Abs(z - rz - MathF.Sin(x * .31f + rz) * wind - (Fractal(x * .6f, rz, 2) - .5f) * 1.2f)
                - w * (.7f + .6f * At(x * .3f, rz + 3));
            if (d < best) { best = d; wide = w; }
        }
        if (best > 0)
        {
            var c = bank(x, z, off);
            float near = Step(1.3f, .02f, best);
            return new(c.AsVector3() + Rgb(fire) * near * near * .62f * c.W, c.W);
        }
        float depth = MathF.Min(1, -best / (wide * .7f)),
            flow = Fractal(x * .8f + 3, z * 2.6f, 4) + (depth - .5f) * .22f;
        var lava = Vector3.Lerp(Rgb(fire) * .82f, Rgb(fire), Step(.36f, .42f, flow));
        lava = Vector3.Lerp(lava, Rgb(heart), Step(.50f, .55f, flow));
        lava = Vector3.Lerp(lava, new(1, .97f, .72f), Step(.66f, .70f, flow));
        float crust = Fractal(x * 1.5f + 50, z * 3.4f, 3);
        if (crust > .66f) return new(Rgb(0x5a2030), .6f);
        return new(lava * (best > -.07f ? .72f : 1), 0);
    };

    /// <summary>A second cover beyond a winding bank behind the path, as wide as given.</summary>
    public static Cover Behind(Cover land, Cover beyond, float bank, float wide) => (x, z, off) =>
    {
        float d = MathF.Abs(z - bank + wide * .5f - MathF.Sin(x * .27f) * .35f - (Fractal(x * .7f, 3, 2) - .5f) * .8f)
            - wide * .5f;
        if (d < 0) return beyond(x, z, -d);
        var c = land(x, z, off);
        return new(c.AsVector3() * (d < .12f ? .62f : d < .2f ? 1.12f : 1), c.W);
    };


    public static float Strokes(float u, float v)
    {
        // tileable: noise blended with itself across the border
        static float N(float x, float y) => Fractal(x * 26, y * 44, 3);
        float n = N(u, v) * (1 - u) * (1 - v) + N(u - 1, v) * u * (1 - v)
            + N(u, v - 1) * (1 - u) * v + N(u - 1, v - 1) * u * v;
        return .5f + (n - .5f) * .62f;
    }

    public MeshBuilder Grid(float near, float back, int rows, int columns, Func<float, float, uint> paint)
    {
        var b = new MeshBuilder();
        for (int j = 0; j <= rows; j++)
            for (int i = 0; i <= columns; i++)
            {
                float x = -33 + i * 66f / columns, z = near + (back - near) * j / rows;
                b.AddRaw(new(x, Height(x, z), z), Vector3.UnitY, paint(x, z));
            }
        for (int j = 0; j < rows; j++)
            for (int i = 0; i < columns; i++)
            {
                int a = j * (columns + 1) + i, c = a + columns + 1;
                b.Indices.AddRange([a, a + 1, c + 1, a, c + 1, c]);
            }
        return b;
    }
}
