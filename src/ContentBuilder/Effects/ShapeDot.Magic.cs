/*
 * Works out the shapes of skills dot by dot: ribbons that read u and v, and rings, beasts, weapons
 * and signs that read x, y, r and a. Many reduce each part to a q that is 1 at its edge, join the
 * parts with Min, cut them with Max or by adding 9, and hand the result to CutOut. Several then
 * overwrite c.Y, the tone, part by part while the cover stays as it was, so the order of those ifs
 * decides which part lies on top. Others fill in the four values themselves or through Light.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.Engine.Noise;

namespace Brightmere.ContentBuilder.Effects;

// Blades, grounds, beasts and what else skills are made of.
partial class ShapeDot
{
    // ribbons: u runs from the newest end to the oldest, v from the outer edge inwards

    public Vector4 Slash()
    {
        // The noise is coarse along u and fine across v, which draws streaks along the ribbon. It
        // is multiplied by v, so the outer edge at v = 0 stays smooth and the inner one frays.
        float streak = Fractal(u * 3, v * 22, 3), body = Step(1, .25f, v + (streak - .5f) * .9f * v),
            rim = Step(.0f, .03f, v) * Step(.22f, .12f, v);
        // The bright band beside the rim narrows towards the oldest end: v + u * .5 passes .36 at
        // u = .72 even where v is 0, and from there on only the rim is bright.
        return new(body,
            .30f + .20f * Step(.85f, .5f, v) + .5f * MathF.Max(rim, Step(.36f, .28f, v + u * .5f) * .55f),
            Math.Clamp(1.1f - v * .8f - u * .2f + (streak - .5f) * .6f, 0, 1), body * (1 - .45f * v));
    }

    public Vector4 Reap()
    {
        // Adding u * 5 to the second coordinate slants the streaks. Apart from the noise, the
        // cover stays full up to v = .84, much farther in than in Slash.
        float streak = Fractal(u * 6, v * 12 + u * 5, 2),
            body = Step(.98f, .84f, v + (streak - .5f) * 1.1f * v),
            rim = Step(.0f, .02f, v) * Step(.15f, .09f, v);
        return new(body, MathF.Max(rim, v < .4f ? .46f : .12f),
            Math.Clamp(1.05f - v * .7f + (streak - .5f) * .8f, 0, 1), body);
    }

    public Vector4 Thrust()
    {
        // c is 0 on the middle line and 1 at both long edges, so one falling Step shapes both
        // sides.
        float c = MathF.Abs(v - .5f) * 2, streak = Fractal(u * 2, v * 30, 2),
            body = Step(1, .55f, c + (streak - .5f) * .8f);
        return new(body, .45f + .55f * Step(.45f, .3f, c),
            Math.Clamp(1.05f - c * .6f + (streak - .5f) * .7f, 0, 1), body * .9f);
    }

    public Vector4 Curtain()
    {
        // The noise has a fixed second coordinate, so a beam keeps its strength over the whole
        // height; the power of v makes it fade towards the upper edge.
        float beam = .45f + .55f * Fractal(u * 11, .5f, 2), l = MathF.Pow(MathF.Max(0, v), 1.7f) * beam;
        return Light(MathF.Min(1, l * .8f + Step(.93f, .99f, v) * .3f), .40f + .2f * v, l * .45f);
    }

    public Vector4 Crescent()
    {
        // Two circles make the moon: a dot must lie inside the outer one and outside the inner
        // one, which sits .34 to the left. 2 - inner is above 1 within that second circle. At x =
        // .9, y = 0 outer is .94 and 2 - inner is .52, so the dot is covered.
        float outer = r / .96f, inner = Length(x + .34f, y) / .84f,
            streak = Fractal(a * 2.2f + 8, r * 14, 2);
        float q = MathF.Max(outer, 2 - inner - (streak - .5f) * .35f),
            cover = Step(1, .95f, q), rim = Step(.80f, .86f, outer) * Step(.985f, .95f, outer);
        return new(cover, .40f + .6f * MathF.Max(rim, Step(1.35f, 1.5f, inner)),
            Math.Clamp(.5f + .5f * outer - MathF.Abs(y) * .5f + (streak - .5f) * .6f, 0, 1), cover * .94f);
    }

    /// <summary>Head up, tail down.</summary>
    public Vector4 Comet()
    {
        // Head and tail must meet at y = .45: the root of .235 is .485, the same as the factor of
        // the tail. Max keeps negative numbers out of the root and the power, which would give
        // NaN.
        float w = y > .45f ? MathF.Sqrt(MathF.Max(0, .235f - (y - .45f) * (y - .45f) * .9f))
            : MathF.Pow(MathF.Max(0, (y + 1) / 1.45f), 1.5f) * .485f;
        // The sway is 0 from y = .45 upwards and grows towards the tail, so the head stays
        // straight.
        float wave = MathF.Sin(y * 9) * .07f * (.45f - MathF.Min(y, .45f)),
            q = MathF.Abs(x - wave) / MathF.Max(w, .01f);
        var c = CutOut(q, None, .78f, soft: .05f);
        c.Y += .5f * Step(.62f, .5f, Length(x / .5f, (y - .5f) / (y > .5f ? .5f : 1.3f)));
        return c;
    }

    public Vector4 Bat()
    {
        // Using ax mirrors one half onto the other. Both formulas for the upper edge give .50 at
        // ax = .42, so the wing has no step there.
        float ax = MathF.Abs(x), arm = MathF.Min(ax / .42f, 1),
            top = ax < .42f ? .10f + .40f * MathF.Sqrt(arm)
                : .50f - .58f * MathF.Pow((ax - .42f) / .56f, 1.6f);
        // Each term in wing is 1 at its own edge and less inside, so Max keeps what lies between
        // the two edges. The sine scallops the lower one.
        float low = -.34f + .26f * ax + .24f * MathF.Abs(MathF.Sin(ax * 9.7f)),
            wing = ax < .98f ? MathF.Max((y - top) / .10f + 1, (low - y) / .10f + 1) : 9;
        float body = Length(x / .19f, (y - .02f) / .40f),
            ears = MathF.Abs(ax - .10f) / MathF.Max(.01f, (.56f - y) * .28f)
                + (y is < .2f or > .54f ? 9 : 0);
        float q = MathF.Min(body, MathF.Min(wing, ears)), cover = Step(1.0f, .8f, q);
        float eyes = Length(ax - .065f, y - .14f);
        return new(cover, eyes < .05f ? 1 : .12f + .34f * Step(.5f, 1, q), 1, cover);
    }

    public Vector4 Chevron()
    {
        // Both bars sink by .75 * |x| from the middle, so they point up; .19 is half their height.
        float q = MathF.Min(MathF.Abs(y - .45f + MathF.Abs(x) * .75f),
            MathF.Abs(y + .15f + MathF.Abs(x) * .75f)) / .19f;
        // The added Step reaches 1 at |x| = .84, which pushes q past the edge and cuts the ends
        // off upright.
        return CutOut(q + Step(.78f, .84f, MathF.Abs(x)), .16f, .70f, soft: .06f);
    }

    /// <summary>Friendly ground: runes and a star between smooth rings.</summary>
    public Vector4 Runes()
    {
        float marks = 0;
        for (int k = 0; k < 8; k++)
        {
            // Each of the eight lines passes .50 from the middle, turned by 45 degrees from the
            // last. Cut off near r = .7, they cross as a star.
            float q = k * MathF.PI / 4 + .39f;
            marks = MathF.Max(marks, Step(.03f, .012f,
                MathF.Abs(x * MathF.Cos(q) + y * MathF.Sin(q) - .50f)) * Step(.72f, .69f, r));
        }
        // Eighteen seats lie in a band around r = .83. Adding 18 keeps seg positive, and % 18
        // joins the ends: a = -π gives 9 and a = π gives 27, both rune 9.
        float seg = a / MathF.Tau * 18 + 18, cx = seg - MathF.Floor(seg) - .5f,
            id = MathF.Floor(seg) % 18, cy = (r - .83f) / .07f;
        // A rune is an upright plus a crossbar, each shifted by a value taken from its id.
        float rune =
            Step(.16f, .07f, MathF.Abs(cx - (At(id * 3.1f, 1) - .5f) * .4f)) * (MathF.Abs(cy) < .8f ? 1 : 0)
                + Step(.25f, .12f, MathF.Abs(cy - (At(id * 5.3f, 7) - .5f) * 1.2f))
                * (MathF.Abs(cx) < .3f ? 1 : 0);
        float ink = MathF.Min(1, Line(.95f, .05f) + Line(.73f, .028f) + marks + rune),
            inside = Step(1, .97f, r);
        return new(MathF.Max(ink, inside * (.22f + .25f * r * r)), .36f + .24f * ink, 1,
            MathF.Max(ink, inside * .55f));
    }

    /// <summary>Hostile ground: a thick rim with teeth that point inwards.</summary>
    public Vector4 Danger()
    {
        // seg is 0 in the middle of each of twenty sectors and 1 at its borders. The inner edge of
        // the rim thus swings from .86 at the borders to .69 in the middle, the tip of a tooth.
        float seg = MathF.Abs((a / MathF.Tau * 20 + 20) % 1 - .5f) * 2,
            tooth = Step(.02f, -.02f, .86f - .17f * (1 - seg) - r),
            inside = Step(1, .975f, r), rim = tooth * inside, bright = Line(.90f, .05f);
        return new(MathF.Max(rim, inside * .16f), .46f + .42f * bright - .3f * Step(.95f, .98f, r), 1,
            MathF.Max(rim * .95f, inside * .20f));
    }

    public Vector4 Crack()
    {
        float best = 9;
        for (int k = 0; k < 9; k++)
        {
            // .698 is a ninth of a turn. The first noise moves a whole crack aside, the second
            // changes with r and makes it wander on its way out.
            float far = .6f + .4f * At(k * 5.7f, 3),
                p = k * .698f + (At(k * 2.3f, 9) - .5f) * .5f
                    + (Fractal(r * 4 + k * 7, k * 3.1f, 2) - .5f) * .9f;
            // IEEERemainder brings the angle between dot and crack into -π to π, so a crack stays
            // whole where a jumps at the left. Times r, it becomes a length to compare with the
            // width w.
            float d = MathF.Abs(MathF.IEEERemainder(a - p, MathF.Tau)) * r,
                w = .065f * (1 - r / far) + .006f;
            if (r < far) best = MathF.Min(best, d / w);
        }
        // A spot of radius .13 joins the cracks in the middle.
        best = MathF.Min(best, r / .13f);
        return CutOut(best, .35f, .62f, last: Math.Clamp(1 - r, 0, 1), soft: .15f);
    }

    public Vector4 Rays()
    {
        // k runs from 5.5 to 16.5, so the index below stays between 0 and 10, and Rays needs an
        // entry for each.
        float k = a / MathF.Tau * 11 + 11, f = MathF.Abs(k % 1 - .5f) * 2;
        var (_, half, far) = EffectAtlas.Rays[(int)k % 11];
        // f reaches 1 at an angle of π / 11 from the middle of a ray, so this factor turns half
        // into the units of f.
        float w = half * 11 / MathF.PI;
        return Light(Step(w, w - .16f - .1f * (1 - r), f) * MathF.Pow(MathF.Max(0, 1 - r / far), .9f) * .8f,
            .42f + .3f * (1 - r));
    }

    /// <summary>Lines that taper to the left.</summary>
    public Vector4 Speed()
    {
        float l = 0;
        for (int k = 0; k < 7; k++)
        {
            // t is 0 at the left end of a line and 1 at the right. The line thickens with t until
            // the last Step, from .93 on, closes its right end.
            float at = -.84f + k * .28f, from = -1 + .9f * At(k * 7.7f, 1),
                to = .4f + .6f * At(k * 3.3f, 8), t = (x - from) / (to - from);
            if (t is > 0 and < 1)
                l = MathF.Max(l, Step(1, .6f, MathF.Abs(y - at) / (.015f + .055f * t * Step(1, .93f, t))));
        }
        return new(l, .75f, 1, l * .8f);
    }

    public Vector4 Feather()
    {
        // The Step narrows the lowest part to a quarter, which leaves a quill; the sine bends the
        // whole feather.
        float w = .40f * MathF.Sqrt(MathF.Max(0, 1 - y * y)) * (.25f + .75f * Step(-.8f, -.45f, y)),
            spine = x - .12f * MathF.Sin(y * 2), q = MathF.Abs(spine) / MathF.Max(w, .01f);
        var c = CutOut(q, .1f, .84f);
        // Beyond the spine this gives a tone of .80 on the left and .68 on the right; the rim
        // keeps its dark outline.
        if (q > .12f && spine > 0) c.Y -= .12f; if (q is > .12f and < .8f) c.Y += .3f;
        return c;
    }

    /// <summary>V across.</summary>
    public Vector4 Bolt()
    {
        // Nothing here reads u, so the bolt looks the same along its whole length. From the edge
        // inwards the tone goes from .30 to .50 to 1.
        float c = MathF.Abs(v - .5f) * 2;
        return new(Step(.9f, .8f, c), .30f + .2f * Step(.78f, .7f, c) + .5f * Step(.36f, .28f, c), 1,
            Step(.9f, .8f, c));
    }

    /// <summary>Tongues of fire that share a foot.</summary>
    public Vector4 Aura()
    {
        float q = 9;
        Tongue(0, .04f, .96f, .30f);
        Tongue(-.16f, -.34f, .70f, .25f);
        Tongue(.18f, .40f, .62f, .25f);
        Tongue(-.30f, -.62f, .28f, .22f);
        Tongue(.32f, .66f, .18f, .22f);
        Tongue(-.40f, -.86f, -.22f, .17f);
        Tongue(.42f, .88f, -.30f, .17f);
        void Tongue(float foot, float tip, float top, float w)
        {
            // t is 0 at the foot, y = -.96, and 1 at the tip. Leaving early outside that span
            // keeps the root and the power below from negative numbers.
            float t = (y + .96f) / (top + .96f);
            if (t is <= 0 or >= 1) return;
            // The lean grows with t * t, so a tongue rises from its foot before it bends. The foot
            // also shifts the phase of the sway, so the tongues don't swing together.
            float middle = foot + (tip - foot) * t * t + .07f * MathF.Sin(t * 6 + foot * 9);
            q = MathF.Min(q,
                MathF.Abs(x - middle) / (w * 1.75f * MathF.Sqrt(t) * MathF.Pow(1 - t, .72f) + .001f));
        }
        // Adding .2 puts the edge, q = 1, at eight tenths of this ellipse.
        q = MathF.Min(q, Length(x / .50f, (y + .70f) / .26f) + .2f); // the foot
        var c = CutOut(q, None, .74f, soft: .04f);
        c.Y += .24f * Step(.55f, .42f, q + (y + 1) * .28f);
        return c;
    }

    public Vector4 Claw()
    {
        // s runs along the scratches to the lower right and n across them; the s * s term bows
        // them. The three lie .36 apart, the middle one longer than its neighbours.
        float s = (x - y) * .7071f, n = (x + y) * .7071f - .16f * s * s + .06f, best = 9;
        for (int k = -1; k <= 1; k++)
            best = MathF.Min(best,
                MathF.Abs(n - k * .36f) / MathF.Max(.004f,
                    .125f * (1 - MathF.Pow(MathF.Abs(s) / (k == 0 ? .96f : .80f), 2))));
        return CutOut(MathF.Abs(s) > .94f ? 9 : best, .42f, .74f, Math.Clamp(.6f + s * .5f, 0, 1), .06f);
    }

    // things that are thrown: they fly point up

    public Vector4 Arrow()
    {
        // Adding 9 outside a part's span of y lifts it far past the edge, so Min passes over it
        // there.
        float shaft = MathF.Abs(x) / .085f + (y is > -.95f and < .6f ? 0 : 9),
            head = MathF.Abs(x) / MathF.Max(.01f, (.98f - y) * .52f) + (y < .50f ? 9 : 0);
        float vane = MathF.Abs(x) / .24f + (MathF.Abs(y + .72f - MathF.Abs(x) * -.55f) < .22f ? 0 : 9);
        var c = CutOut(MathF.Min(shaft, MathF.Min(head, vane)), .3f, .80f, soft: .06f);
        // The head is tested first and so lies over the shaft. Its left half is lighter than its
        // right, which gives it a ridge.
        if (head < 1) c.Y = x < 0 ? .92f : .62f; else if (vane < .9f && MathF.Abs(x) > .06f) c.Y = .5f;
        return c;
    }

    /// <summary>A scythe: its blade curves over the head of the shaft.</summary>
    public Vector4 Sickle()
    {
        // The shaft is a stroke with half width .055. The blade is what lies inside the outer
        // circle and outside the inner one, and it is thickest at the top, where the circles are
        // farthest apart.
        float shaft = Stroke(x, y, .34f, .62f, -.12f, -.94f) / .055f,
            outer = Length(x + .10f, y - .02f) / .93f, inner = Length(x + .02f, y + .22f) / .86f;
        float blade = MathF.Max(outer, 2 - inner) + (y < .18f - x * .3f ? 9 : 0) + (x > .52f ? 9 : 0);
        var c = CutOut(MathF.Min(shaft, blade), None, .84f);
        // The blade hides the shaft where they cross. It is brightest along its outer edge, then
        // paler again near the inner one.
        if (blade < 1) c.Y = outer > .90f ? 1 : inner < 1.08f ? .78f : .56f;
        else if (shaft < .8f) c.Y = .30f;
        return c;
    }

    public Vector4 Lance()
    {
        // The head ends in a point at y = .99 and narrows to about .05 at its root, y = .34.
        float shaft = MathF.Abs(x) / .048f + (y is > -1 and < .5f ? 0 : 9),
            w = y > .62f ? (.99f - y) * .42f : .155f - MathF.Abs(y - .55f) * .5f,
            head = MathF.Abs(x) / MathF.Max(.01f, w) + (y < .34f ? 9 : 0);
        float guard = MathF.Max(MathF.Abs(x) / .20f, MathF.Abs(y - .30f + MathF.Abs(x) * .5f) / .05f);
        var c = CutOut(MathF.Min(shaft, MathF.Min(head, guard)), None, .82f, soft: .06f);
        if (head < .82f) c.Y = x < 0 ? 1 : .66f; else if (guard < .8f) c.Y = .8f;
        return c;
    }

    public Vector4 Nut()
    {
        // The last term of cap passes 1 below y = .16, which cuts the ellipse off flat.
        float shell = Length(x / .60f, (y + .16f) / .70f),
            cap = MathF.Max(Length(x / .74f, (y - .22f) / .48f), (.16f - y) / .10f + 1),
            stalk = MathF.Abs(x - .05f * y) / .07f + (y is > .6f and < .95f ? 0 : 9);
        var c = CutOut(MathF.Min(shell, MathF.Min(cap, stalk)), None, .88f);
        // The product of two sines along crossed diagonals makes a lattice of scales. The cap is
        // tested before the shell, so it covers the shell's upper part.
        if (cap < .9f)
            c.Y = .28f + (MathF.Sin(x * 22 + y * 18) * MathF.Sin(x * 22 - y * 18) > .2f ? .10f : 0);
        else if (shell < .86f && Length(x + .22f, y + .05f) < .14f) c.Y = .95f;
        return c;
    }

    /// <summary>The flash of a blade that has gone through.</summary>
    public Vector4 Cut() =>
        CutOut(MathF.Abs(x) / MathF.Max(.004f, .15f * MathF.Pow(1 - y * y, 1.3f)), .62f, .80f, soft: .12f);

    public Vector4 Sword()
    {
        // The point starts at y = .62, where (.985 - .62) * .50 is .18, the width of the blade
        // below it.
        float w = y > .62f ? (.985f - y) * .50f : .18f,
            blade = MathF.Abs(x) / MathF.Max(.004f, w) + (y < -.42f ? 9 : 0);
        // The x * x term lifts the ends of the guard, and its bar thins from .085 in the middle to
        // .062 at the ends.
        float guard = MathF.Max(MathF.Abs(x) / .46f,
            MathF.Abs(y + .47f - x * x * .55f) / (.085f - .05f * MathF.Abs(x)));
        float grip = MathF.Max(MathF.Abs(x) / .062f, MathF.Abs(y + .68f) / .20f),
            knob = Length(x, y + .90f) / .095f;
        var c = CutOut(MathF.Min(MathF.Min(blade, guard), MathF.Min(grip, knob)), None, .84f, soft: .05f);
        // From the middle outwards: a bright groove that stops at y = .6, then a lit left and a
        // darker right face, then bright edges.
        if (blade < .84f)
            c.Y = MathF.Abs(x) < .026f && y < .6f ? .96f
                : MathF.Abs(x) > w * .70f ? .94f : x < 0 ? .68f : .47f;
        else if (guard < .8f || knob < .8f) c.Y = .62f;
        else if (grip < .8f) c.Y = MathF.Sin(y * 60) > 0 ? .34f : .24f;
        return c;
    }

    /// <summary>A right one: its root is at the lower left.</summary>
    public Vector4 Wing()
    {
        float best = 9, shade = 0;
        for (int k = 0; k < 9; k++) // long feathers first, short ones lie over them
        {
            // The feathers fan out from nearly upright, 1.48, to nearly level, .04 for k = 8.
            float way = 1.48f - k * .18f, far = k < 6 ? 1.82f - .10f * MathF.Abs(k - 2.2f)
                : 1.5f - .17f * (k - 5), wide = .105f + .012f * k;
            (float s, float c0) = MathF.SinCos(way);
            // The dot is turned into the feather's own axes around the shared root at -.90, -.78:
            // along is 0 at the root and 1 at the tip, across is the distance to the side.
            float px = x + .90f, py = y + .78f, along = (px * c0 + py * s) / far,
                across = px * s - py * c0 + .16f * along * along;
            if (along is < .02f or > 1) continue;
            float d = MathF.Abs(across)
                / (wide * MathF.Sqrt(MathF.Min(1, (1 - along) * 5)) * MathF.Min(1, .45f + along));
            // Outside a feather, a smaller d replaces best, which keeps the nearest edge. The
            // first feather that holds the dot ends the search, so the lower k is seen where two
            // overlap.
            if (d >= 1 && d >= best) continue;
            (best, shade) = (d, .30f + .42f * along + (across > 0 ? .14f : 0));
            if (d < 1) break;
        }
        float shoulder = Length(x + .80f, y + .50f) / .20f;
        var c = CutOut(MathF.Min(best, shoulder), None, .80f,
            Math.Clamp(1.1f - Length(x + .9f, y + .78f) * .5f, 0, 1), .07f);
        if (best < .80f) c.Y = shade; else if (shoulder < .8f) c.Y = .8f;
        return c;
    }

    /// <summary>Two leaves under a pointed arch; light falls through the gap.</summary>
    public Vector4 Gate()
    {
        // Below top the sides are straight. Above it each side is an arc with radius 2 * half
        // around the foot of the other, and both forms give 1 at |x| = half, y = top, so they
        // join.
        float Arch(float half, float top) =>
            y < top ? MathF.Abs(x) / half : (Length(MathF.Abs(x) + half, y - top) / (half * 2));
        float frame = Arch(.70f, -.25f), leaf = Arch(.54f, -.25f), cover = Step(1, .97f, frame);
        float ribs = MathF.Abs((MathF.Abs(x) * 5.5f) % 1 - .5f) > .42f ? .12f : 0,
            bars = y is > -.62f and < -.50f or > .02f and < .14f ? .16f : 0,
            gap = Step(.13f, .05f, MathF.Abs(x));
        float brick = (y * 6 + 20) % 1 < .14f ? -.12f : 0,
            nail = Length(MathF.Abs(x) - .30f, y + .56f) < .05f
                || Length(MathF.Abs(x) - .30f, y - .08f) < .05f ? .3f : 0;
        // Outside the leaves is stone with brick lines, then a dark seam, then the leaves. Max
        // lets the light in the gap win over ribs, bars and nails.
        float tone = leaf > 1 ? .58f + brick - .4f * Step(.95f, .99f, frame) : leaf > .95f ? .06f
            : MathF.Max(gap, .24f - ribs + bars + nail);
        return new(cover, tone, 1 - .5f * MathF.Abs(y), cover);
    }

    /// <summary>Bones that reach up out of the ground.</summary>
    public Vector4 Hand()
    {
        // Two arm bones start at y = -1.1, below the picture, so their lower ends aren't seen.
        float best = MathF.Min(Stroke(x, y, -.10f, -1.1f, -.08f, -.34f) / .075f,
            Stroke(x, y, .10f, -1.1f, .07f, -.34f) / .065f);
        best = MathF.Min(best, Length(x / .24f, (y + .22f) / .20f));
        for (int k = 0; k < 5; k++)
        {
            // k = 0 is the thumb: shorter, rooted lower and bent farther out. The others spread
            // from the middle one, k = 2, whose bend is 0.
            float root = -.20f + k * .095f, bend = (k - 2) * .23f,
                tall = k == 0 ? .42f : .74f - .09f * MathF.Abs(k - 2);
            float ax = root, ay = k == 0 ? -.22f : -.06f, width = .068f;
            for (int j = 0; j < 3; j++) // three bones with knuckles between them
            {
                float bx = ax + (bend + (k == 0 ? -.5f : 0)) * tall * .42f * (1 - j * .55f),
                    by = ay + tall * (.46f - j * .08f);
                // Bones get .78 of the width and knuckles all of it, so the joints stand out. The
                // end of one bone is then the start of the next, thinner one.
                best = MathF.Min(best, MathF.Min(Stroke(x, y, ax, ay, bx, by) / (width * .78f),
                    Length(x - bx, y - by) / width));
                (ax, ay, width) = (bx, by, width * .86f);
            }
        }
        var c = CutOut(best, .42f, .72f, Math.Clamp(.7f - y * .4f, 0, 1), .1f);
        return c;
    }

    public Vector4 Lotus()
    {
        // |cos(a * 4)| peaks eight times in a turn. A turn of π / 2 puts the inner petals over the
        // gaps of the outer ones.
        float Petals(float turn, float far) =>
            r / (far * (.34f + .66f * MathF.Pow(MathF.Abs(MathF.Cos(a * 4 + turn)), .62f)));
        float outer = Petals(0, .97f), inner = Petals(MathF.PI / 2, .68f), heart = r / .22f;
        var c = CutOut(MathF.Min(outer, inner), None, .86f, 1 - .6f * r);
        // The tests go from the heart outwards, so each layer hides those beneath it; the .18 band
        // is the dark edge of the inner petals.
        if (heart < 1) c.Y = 1;
        else if (inner < .86f) c.Y = .60f + .3f * (1 - inner);
        else if (inner < 1) c.Y = .18f;
        else if (outer < .86f) c.Y = .38f + .28f * (1 - r);
        return c;
    }

    /// <summary>Seen from above, it flies up the picture.</summary>
    public Vector4 Bird()
    {
        float ax = MathF.Abs(x), body = Length(x / .13f, (y - .05f) / .52f),
            head = Length(x / .105f, (y - .55f) / .16f),
            beak = ax / MathF.Max(.004f, (.84f - y) * .32f) + (y < .62f ? 9 : 0);
        // lead is the front edge of the wing. The root shrinks the wing's depth to 0 at about ax =
        // .96, and the last sine scallops the back edge.
        float lead = .34f - .30f * ax * ax + .10f * MathF.Sin(ax * 3.4f),
            trail = lead - (.44f + .22f * ax) * MathF.Sqrt(MathF.Max(0, 1 - ax * ax * ax / .88f))
                + .07f * MathF.Abs(MathF.Sin(ax * 17));
        float wing = ax < .98f ? MathF.Max((y - lead) / .07f + 1, (trail - y) / .07f + 1) : 9,
            tail = MathF.Max(ax / MathF.Max(.01f, .08f + (-.40f - y) * .42f),
                y < -.88f || y > -.36f ? 9 : 0);
        var c = CutOut(MathF.Min(MathF.Min(body, wing), MathF.Min(MathF.Min(head, beak), tail)),
            None, .82f, 1 - .5f * ax, .08f);
        // Body and head come before the wing and so lie over it.
        if (body < .8f || head < .8f) c.Y = .80f;
        else if (wing < .6f)
            c.Y = .42f + .4f * Step(lead - .26f, lead - .1f, y) - (MathF.Sin(ax * 34) > .7f ? .12f : 0);
        return c;
    }

    /// <summary>A roaring head in its mane.</summary>
    public Vector4 Lion()
    {
        float Tufts(float count, float lean, float far, float least)
        {
            // count must be whole: then both sides of the jump in a fall into the same tuft. lean
            // * r twists the tufts as they go out.
            float k = (a + lean * r) / MathF.Tau * count + count * 2,
                id = MathF.Floor(k) % count, tip = 1 - MathF.Abs(k - MathF.Floor(k) - .5f) * 2;
            return r / (least
                + (far - least) * (.72f + .28f * At(id * 3.7f, count)) * MathF.Pow(tip, 1.25f));
        }
        float outer = Tufts(17, .5f, 1.0f, .60f), inner = Tufts(13, -.4f, .80f, .48f);
        var c = CutOut(MathF.Min(outer, inner), None, .93f, 1 - .5f * r);
        // From here on a later line paints over an earlier one: mane, ears, face, nose, brows,
        // eyes, then mouth and fangs.
        if (outer < .93f) c.Y = .30f; if (inner < .90f) c.Y = .17f; else if (inner < 1) c.Y = .05f;
        float ax = MathF.Abs(x), ears = Length(ax - .42f, y - .40f) / .15f;
        if (ears < 1) c.Y = ears < .55f ? .10f : .50f;
        float half = y > -.05f ? .44f - .25f * y * y : .44f + (y + .05f) * .30f,
            face = MathF.Max(ax / half, MathF.Abs(y + .05f) / .56f);
        if (face < 1) c.Y = face > .93f ? .05f : .50f + .06f * y;
        if (face < 1 && ax < .10f + .05f * y && y > -.12f) c.Y = .74f; // the bridge of the nose
        // ex is measured from the middle of each eye, so both brows rise outwards and the scowl is
        // the same on both sides.
        float ex = ax - .215f, brow = y - .255f - ex * .75f;
        if (face < 1 && MathF.Abs(ex) < .17f && brow is > 0 and < .075f) c.Y = .04f;
        if (MathF.Abs(ex) < .11f && y - .17f - ex * .5f is > -.045f and < .045f) c.Y = 1;
        if (MathF.Abs(y + .13f) < .06f && ax < .13f + (y + .13f) * .8f) c.Y = .03f;
        float maw = Length(x / .27f, (y + .40f) / .19f);
        if (maw < 1) c.Y = maw > .88f ? .80f : .02f;
        // fangs
        if (maw < .88f && (
            ax is > .10f and < .19f && y > -.30f - (.045f - MathF.Abs(ax - .145f)) * 3.2f
                || ax is > .08f and < .15f && y < -.50f + (.035f - MathF.Abs(ax - .115f)) * 3))
            c.Y = 1;
        return c;
    }
}
