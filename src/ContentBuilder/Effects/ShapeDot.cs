/*
 * Holds one dot of a picture and answers what is seen there: its field initialisers turn u and v
 * into x, y, r and a, and a shape method computes a Vector4 from them. Many shapes first find q, a
 * distance scaled so that 1 is the edge, with Min to join parts and Max to cut them, and CutOut
 * makes cover and tone of it. Light and directly built values serve glows and layered shapes. The
 * methods change no fields, so they can be called in any order.
 */
using System.Numerics;
using static Brightmere.Engine.Noise;

namespace Brightmere.ContentBuilder.Effects;

/// <summary>A dot of a shape's picture, with a method for each shape that says what is seen there.</summary>
/// <param name="u">From the left edge to the right one.</param>
/// <param name="v">From the upper edge to the lower one.</param>
sealed partial class ShapeDot(float u, float v)
{
    /// <summary>The same from the middle: to the right, upwards, the distance and the angle.</summary>
    readonly float x = u * 2 - 1, y = 1 - v * 2, r = Length(u * 2 - 1, 1 - v * 2),
        a = MathF.Atan2(1 - v * 2, u * 2 - 1);

    /// <summary>
    /// Lies below a q of 0, so the heart's Step in CutOut adds nothing and the tone starts at .5.
    /// </summary>
    const float None = -1; // no heart

    /// <summary>A cut-out in three tones. q runs from 0 in the heart to 1 at the edge.</summary>
    static Vector4 CutOut(float q, float heart = .5f, float rim = .84f, float last = 1, float soft = .035f)
    {
        // Cover is full up to q = 1 - soft * 2, .93 by default, and gone at 1. A large q such as 9
        // therefore means outside.
        float cover = Step(1, 1 - soft * 2, q);
        // With the defaults the tone is 1 in the heart, .5 from q = .56 and .08 from q = .87.
        return new(cover,
            .5f + .5f * Step(heart + .06f, heart - .06f, q) - .42f * Step(rim - .05f, rim + .03f, q), last, cover);
    }

    /// <summary>
    /// Cover is 0 unless the caller gives one, so a shape can have light without cover.
    /// </summary>
    static Vector4 Light(float light, float tone = .6f, float cover = 0, float last = 1) =>
        new(light, tone, last, cover);
    static float Length(float x, float y) => MathF.Sqrt(x * x + y * y);

    /// <summary>Distance to a stroke between two points.</summary>
    static float Stroke(float x, float y, float ax, float ay, float bx, float by)
    {
        // Clamping t to the two ends makes them round. The points must differ, or this divides 0
        // by 0.
        float dx = bx - ax, dy = by - ay, t = Math.Clamp(((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy), 0, 1);
        return Length(x - ax - dx * t, y - ay - dy * t);
    }
    /// <summary>
    /// A ring that is full within .4 * w of its radius and gone at w: Line(.95f, .05f) is full from
    /// .93 to .97.
    /// </summary>
    float Line(float at, float w) => Step(w, w * .4f, MathF.Abs(r - at));

    public Vector4 Plain() => new(1, .5f, 1, 1);

    public Vector4 Glow() => Light(MathF.Pow(MathF.Max(0, 1 - r * r), 2) * .8f, .42f + .2f * MathF.Max(0, 1 - r));

    public Vector4 Shadow() => new(0, .5f, 1, Step(1, .5f, r));

    public Vector4 Fill() =>
        new(Step(1, .97f, r), .42f + (MathF.Sin((x + y) * 34) > .1f ? .16f : 0), 1, Step(1, .97f, r));

    public Vector4 Burst()
    {
        // |cos| peaks eight times in a turn, which gives eight points. The sixth power narrows
        // them, and between them the edge falls back to r = .27.
        float point = MathF.Abs(MathF.Cos(a * 4 + .4f)),
            far = (MathF.Cos(a * 2 + .2f) > 0 ? .64f : .38f) + .06f * MathF.Cos(a * 3);
        // hollows out from the middle
        return CutOut(r / (.27f + far * MathF.Pow(point, 6)), .50f, .80f, .25f + .85f * r);
    }

    public Vector4 Splinter()
    {
        // The turn is cut into thirteen sectors: k is the sector and f the place in it, from -.5
        // to .5. Each has its own reach, and the edge falls to .24 at its borders.
        float k = MathF.Floor((a / MathF.Tau + .5f) * 13), f = (a / MathF.Tau + .5f) * 13 - k - .5f,
            far = .45f + .52f * At(k * 7.3f, 2.5f);
        return CutOut(r / MathF.Max(.02f, .24f + (far - .24f) * MathF.Pow(1 - MathF.Abs(f) * 2, 2.2f)), .46f,
            .78f, .25f + .85f * r);
    }

    public Vector4 Ring()
    {
        // The half width w swells three times in a turn between .05 and .10, so the rim ends at
        // .98 at most, inside the picture.
        float w = .05f + .05f * (.5f + .5f * MathF.Sin(a * 3 + 1)),
            rim = Step(w, w * .5f, MathF.Abs(r - .88f)),
            trace = Step(.79f, .87f, r) * Step(.90f, .84f, r) * .35f;
        return new(MathF.Min(1, rim + trace),
            .38f + .16f * rim + .46f * Step(w * .45f, w * .2f, MathF.Abs(r - .87f)),
            .3f + .7f * Fractal(x * 3, y * 3, 2), rim * .95f + trace * .6f);
    }

    public Vector4 Streak()
    {
        // The width is 0 at both ends and greatest a little above the middle, at about y = .17;
        // the .02 keeps the division from zero.
        float q = MathF.Abs(x) / MathF.Max(.02f,
            .8f * MathF.Pow(MathF.Max(0, (1 + y) * .5f), .7f) * MathF.Sqrt(MathF.Max(0, 1 - y)));
        return CutOut(q, .5f, .8f, soft: .1f);
    }

    /// <summary>A cloud of balls, lit as one body from the upper left.</summary>
    public Vector4 Puff()
    {
        // Starts with the ball in the middle; seven more stand around it, .8976 or a seventh of a
        // turn apart. The ball with the smallest scaled distance wins, and lx and ly are the dot's
        // place in it.
        float q = r / .58f, lx = x / .58f, ly = y / .58f;
        for (int k = 0; k < 7; k++)
        {
            float p = k * .8976f + .3f, s = .30f + .10f * At(k * 3.1f, 4),
                dx = (x - MathF.Cos(p) * .56f) / s, dy = (y - MathF.Sin(p) * .56f) / s, d = Length(dx, dy);
            if (d < q) (q, lx, ly) = (d, dx, dy);
        }
        // The slope within the ball counts .3 and the place in the whole cloud .95, so the balls
        // show but share one light. The tone below then takes four levels: .20, .37, .50 and .67.
        float light = (ly * .8f - lx * .6f) * .3f + (y * .8f - x * .6f) * .95f, cover = Step(1, .93f, q);
        return new(cover,
            .20f + .17f * Step(-.75f, -.66f, light) + .13f * Step(-.1f, 0, light)
                + .17f * Step(.75f, .84f, light),
            Math.Clamp(.15f + .9f * Fractal(x * 2.2f + 9, y * 2.2f, 2) - .2f * r, 0, 1), cover);
    }

    public Vector4 Flame()
    {
        float h = (y + .93f) / 1.93f, bend = MathF.Sin(h * 5.5f) * .16f * h,
            w = MathF.Sqrt(MathF.Max(0, h * 1.15f)) * MathF.Pow(MathF.Max(0, 1 - h), .85f) * 1.18f;
        float q = MathF.Abs(x - bend) / MathF.Max(w, .01f);
        var c = CutOut(h < 0 ? 9 : q, None, .78f, soft: .05f);
        // Adding h * .75 keeps the heart low: from h = .83 upwards the sum is past .62 even on the
        // middle line.
        c.Y += .30f * Step(.62f, .5f, q + h * .75f); // a pale heart, not a white one
        c.Z = Math.Clamp(.95f - h * .75f + (Fractal(x * 4, y * 3, 2) - .5f) * .5f, 0, 1);
        return c;
    }

    public Vector4 Flake()
    {
        // Folds the turn into a twelfth: p is 0 along an arm and π / 6 halfway to the next. One
        // arm and two twigs on one side thus become six arms with twigs on both sides.
        float p = MathF.Abs((a / MathF.Tau * 6 + 6.5f) % 1 - .5f) / 6 * MathF.Tau,
            fx = r * MathF.Cos(p), fy = r * MathF.Sin(p);
        float d = MathF.Min(Stroke(fx, fy, 0, 0, .9f, 0),
            MathF.Min(Stroke(fx, fy, .5f, 0, .68f, .2f), Stroke(fx, fy, .26f, 0, .38f, .14f)));
        return CutOut(d / .095f, .5f, .75f, soft: .1f);
    }

    public Vector4 Shard()
    {
        // The widest place is at y = -.25; from there 1.22 up and .72 down put the ends at .97 and
        // -.97.
        float q = MathF.Abs(x) / .42f + MathF.Abs(y + .25f) / (y > -.25f ? 1.22f : .72f);
        var c = CutOut(q, 0, .9f);
        // Only dots within q = .88 get a facet's tone, so the dark outline stays.
        if (q < .88f) c.Y = x - y * .08f < -.02f ? .86f : y > .3f ? .62f : .40f;
        return c;
    }

    public Vector4 Bubble()
    {
        float rim = Line(.82f, .13f),
            shine = Step(.17f, .1f, Length(x + .34f, y - .36f)), body = Step(.9f, .84f, r);
        return new(MathF.Min(1, body * .55f + rim + shine), .45f - .2f * rim + .6f * shine, 1,
            MathF.Min(1, body * .45f + rim + shine));
    }

    public Vector4 Drop()
    {
        // Both formulas give .62 at y = -.2, so the point runs into the round belly without a
        // step.
        float w = y > -.2f ? MathF.Pow(MathF.Max(0, (1 - y) / 1.2f), 1.3f) * .62f
            : MathF.Sqrt(MathF.Max(0, .385f - (y + .2f) * (y + .2f)));
        return CutOut(MathF.Abs(x) / MathF.Max(w, .01f), .32f, .78f);
    }

    public Vector4 Zap()
    {
        // The strokes share their ends, so the line is unbroken; it is widest, .19, at half
        // height.
        float d = MathF.Min(Stroke(x, y, .25f, .92f, -.28f, .08f),
            MathF.Min(Stroke(x, y, -.28f, .08f, .28f, .12f), Stroke(x, y, .28f, .12f, -.2f, -.92f)));
        return CutOut(d / (.06f + .13f * (1 - MathF.Abs(y))), .24f, .66f, soft: .08f);
    }

    /// <summary>
    /// A power below 1 pulls the edge in between the axes, which leaves four thin points: along a
    /// diagonal it lies at x = y = .29.
    /// </summary>
    public Vector4 Glint() => CutOut(MathF.Pow(MathF.Abs(x), .56f) + MathF.Pow(MathF.Abs(y), .56f), .78f, .93f);

    public Vector4 Star()
    {
        // angle from the nearest notch
        float p = MathF.Abs((a / MathF.Tau * 5 + 5.25f) % 1 - .5f) / 5 * MathF.Tau;
        const float inner = .52f; // the edge runs from a notch to the next point
        // The distance to the straight edge at angle p: p = 0 gives .52 and p = π / 5 gives 1.
        float bx = MathF.Cos(MathF.PI / 5) - inner, by = MathF.Sin(MathF.PI / 5),
            far = inner * by / (MathF.Cos(p) * by - MathF.Sin(p) * bx);
        return CutOut(r / (.96f * far), .42f, .76f);
    }

    public Vector4 Plus()
    {
        float q = MathF.Min(MathF.Max(MathF.Abs(x) / .30f, MathF.Abs(y) / .88f),
            MathF.Max(MathF.Abs(y) / .30f, MathF.Abs(x) / .88f));
        return CutOut(q, .52f, .80f);
    }

    public Vector4 Spiral()
    {
        float turn = a / MathF.Tau, best = 9;
        // Each turn adds .27 to the radius. Where a jumps, turn + k goes on as the next k, so the
        // line has no break.
        for (int k = 0; k < 4; k++) best = MathF.Min(best, MathF.Abs(r - (turn + k) * .27f - .03f));
        return CutOut(best / (.03f + .075f * MathF.Min(r * 1.6f, 1)) + Step(.86f, .96f, r), .12f,
            .62f, soft: .1f);
    }

    public Vector4 Question()
    {
        float hook = a > -.6f || a < -3.2f ? 9 : 9;
        float hx = x, hy = y - .42f, ha = MathF.Atan2(hy, hx), hr = Length(hx, hy);
        if (ha > -1.3f || ha > 2.9f) hook = MathF.Abs(hr - .36f);
        hook = MathF.Min(hook, Length(x + .34f, y - .50f));
        // The stem starts where the arc stops: at an angle of -1.3 the arc is at about x = .10, y
        // = .07.
        hook = MathF.Min(hook, Stroke(x, y, .09f, .07f, 0, -.28f));
        return CutOut(MathF.Min(hook / .155f, Length(x, y + .70f) / .175f), .18f, .70f, soft: .06f);
    }

    public Vector4 Anger()
    {
        // Four circles around the corners at .80 show only the arcs that bulge towards the middle;
        // the Step below cuts them off at the sides.
        float q = MathF.Abs(Length(MathF.Abs(x) - .80f, MathF.Abs(y) - .80f) - .52f) / .135f;
        return CutOut(q + Step(.80f, .88f, MathF.Max(MathF.Abs(x), MathF.Abs(y))), .02f, .72f, soft: .08f);
    }

    public Vector4 Skull()
    {
        float head = Length(x / .80f, (y - .20f) / .70f),
            jaw = MathF.Max(MathF.Abs(x) / .44f, MathF.Abs(y + .52f) / .40f);
        var c = CutOut(MathF.Min(head, jaw), .62f, .88f);
        float ex = MathF.Abs(x) - .34f, eyes = Length(ex / .21f, (y - .06f + ex * .5f) / .24f),
            nose = Length(x / .09f, (y + .24f) / .13f);
        float teeth = y < -.52f && MathF.Abs((x * 4.4f + 9.5f) % 1 - .5f) < .10f ? 1 : 0;
        // Tone 0 with the cover kept makes eyes, nose and the lines between the teeth black, not
        // holes.
        if (eyes < 1 || nose < 1 || teeth > 0) c.Y = 0;
        return c;
    }

    public Vector4 Shell()
    {
        // asin(r) / r stretches the pattern towards the rim as on a ball. Its largest value puts
        // hx and hy at 6.6, which the rows and columns below still reach.
        float bulge = r < 1 ? MathF.Asin(MathF.Min(r, 1)) / MathF.Max(r, .01f) : 1,
            hx = x * bulge * 4.2f, hy = y * bulge * 4.2f, best = 9, second = 9;
        for (int j = -6; j <= 6; j++) for (int i = -7; i <= 7; i++)
        {
            // Rows lie 1 apart and odd ones shift by half a column, so neighbours are 1.1547 apart
            // in each direction and the cells are regular hexagons.
            float d = Length(hx - i * 1.1547f - (j & 1) * .57735f, hy - j);
            if (d < best) (second, best) = (best, d);
            else second = MathF.Min(second, d);
        }
        // second - best is 0 on the border between two cells, so a small difference draws the net.
        float net = Step(.12f, .03f, second - best), fresnel = MathF.Pow(MathF.Min(r, 1), 4),
            inside = Step(1, .97f, r), rim = Line(.95f, .05f);
        float shine = Step(.20f, .05f, MathF.Abs(Length(x + .1f, y + .1f) - .80f)) * Step(.3f, .9f,
            y - x * .9f) * .8f;
        float l = inside * (.12f + fresnel * .55f + net * (.22f + .4f * fresnel)) + rim * .6f
            + shine * inside;
        return new(MathF.Min(1, l), .45f + .5f * MathF.Max(rim, shine),
            Fractal(MathF.Floor(hx) * 3, MathF.Floor(hy) * 3, 1),
            MathF.Min(1, inside * (.08f + fresnel * .35f) + rim * .5f + shine * .6f));
    }

    public Vector4 Hexagon()
    {
        // The larger of the distances to the flat sides and to the slanted ones, with .86 as the
        // distance from middle to side.
        float q = MathF.Max(MathF.Abs(y), MathF.Abs(y) * .5f + MathF.Abs(x) * .866f) / .86f;
        var c = CutOut(q, None, .86f);
        // Within q = .62 the whole value is replaced, so the middle is thinly covered, .35, behind
        // a bright band.
        if (q is > .64f and < .8f) c.Y = 1; else if (q < .62f) c = new(.45f, .5f, 1, .35f);
        return c;
    }
}
