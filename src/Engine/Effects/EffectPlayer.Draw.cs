/*
 * Turns the living bits of the player's pool into quads on one shared canvas. Both public Draw
 * methods begin the canvas, let Collect pick the bits of one group, and send the quads off; they
 * only read the pools, so drawing doesn't move an effect on. For each bit the private Draw works
 * out progress, fade, size and tint from its age and its owner, then hands over to the method for
 * its form. Since a bit looks up its owner by slot, that slot has to stay valid as long as the bit
 * exists.
 */
using System.Numerics;

namespace Brightmere.Engine;

public sealed partial class EffectPlayer
{
    /// <summary>
    /// Made at the first drawing, because its fields set up the buffer, texture and shader; a
    /// player that only plays never needs them.
    /// </summary>
    EffectCanvas? canvas;

    /// <summary>How many times the last picture of the world could be filled with what its effects draw. Counted from
    /// when it is set.</summary>
    public float? Filled { get; set; }

    /// <summary>Draws the effects that stand in the world.</summary>
    public void Draw(in Matrix4x4 view, Vector3 eye, Vector3 right, Vector3 up)
    {
        (canvas ??= new()).Begin(eye, right, up);
        Collect(canvas, 0, Trails);
        canvas.Draw(view);
        // Null means nobody asks, which saves a walk over all quads. The drawing of a single group
        // leaves this value alone.
        if (Filled is not null) Filled = canvas.Filled(view);
    }

    /// <summary>Draws a group of effects alone into a clear picture: from its upper left corner to their
    /// origin, and the length of a unit, in pixels. They are seen from a little above, so that circles on the
    /// ground show.</summary>
    public void Draw(int group, RenderTexture picture, Vector2 origin, float unit)
    {
        // The tilt is in radians, about 18 degrees: a circle on the ground appears at s = .31 of
        // its width in height.
        const float tilt = .32f;
        (float s, float c) = MathF.SinCos(tilt);
        float x = unit * 2 / picture.Width, y = unit * 2 / picture.Height;
        // A view without perspective: z adds only to the height in the picture, and w stays 1. The
        // factor 2 / size turns pixels into the range -1 to 1, and y is flipped because origin
        // counts from the top. The eye set next is 1000 units off, so the direction to it is
        // nearly the same for all bits.
        var view = new Matrix4x4(x, 0, 0, 0, 0, y * c, 0, 0, 0, -y * s, 0, 0,
            origin.X / picture.Width * 2 - 1, 1 - origin.Y / picture.Height * 2, 0, 1);
        (canvas ??= new()).Begin(new Vector3(0, s, c) * 1000, Vector3.UnitX, new(0, c, -s));
        Collect(canvas, group, null);
        Gpu.Begin();
        picture.Drawn.Begin();
        Gpu.Clear(0, 0, 0, 0);
        // Without depth, the order in which Collect adds the quads alone decides what covers what.
        Gpu.Depth(false);
        Gpu.Hide(Hidden.None);
        Gpu.Blend(Blending.Premultiplied);
        canvas.Draw(view);
        Gpu.End();
    }

    void Collect(EffectCanvas canvas, int group, WeaponTrails? trails)
    {
        // Flat bits go first so that they lie under the weapon trails and all standing forms;
        // within each pass the order of the pool holds.
        for (int i = 0; i < count; i++)
            if (bits[i].Layer.Form == Form.Flat && playing[bits[i].Owner].Group == group) Draw(canvas, bits[i]);
        trails?.Draw(canvas);
        for (int i = 0; i < count; i++)
            if (bits[i].Layer.Form != Form.Flat && playing[bits[i].Owner].Group == group) Draw(canvas, bits[i]);
    }

    void Draw(EffectCanvas canvas, in Bit b)
    {
        var l = b.Layer;
        bool held = b.Life == 0;
        float t, fade = 1, wear = 0;
        // A held bit has no life of its own. Its progress is that of its owner, or a ramp over a
        // third of a second if the owner has no set length; it fades in over 1/12 s and out while
        // the owner's Ending runs up to Leave.
        if (held)
        {
            ref var p = ref playing[b.Owner];
            t = p.Time > 0 ? MathF.Min(p.Age / p.Time, 1) : MathF.Min(b.Age * 3, 1);
            fade = MathF.Min(1, b.Age * 12) * (1 - p.Ending / Leave);
        }
        else
        {
            t = b.Age / b.Life;
            // Out is still at .75 halfway through life. Swell is cut off at 1, so it is full from
            // about t = .25 to .75. Wear leaves fade at 1 and starts at t = .35, reaching .5 at t
            // = .675.
            if (l.Fade == Fade.Out) fade = 1 - t * t;
            else if (l.Fade == Fade.Swell) fade = MathF.Min(1, MathF.Sin(t * MathF.PI) * 1.4f);
            else if (l.Fade == Fade.Wear) wear = t < .35f ? 0 : (t - .35f) / .65f;
            // A tied bit may have life left when its owner ends, so it has to fade with the owner
            // too.
            if (b.Tied && playing[b.Owner].Ending > 0) fade *= MathF.Max(0, 1 - playing[b.Owner].Ending / Leave);
        }
        // Quick rushes ahead and then settles: at t = .5 it has done 1 - .125 = .875 of its
        // growth.
        float k = l.Quick ? 1 - (1 - t) * (1 - t) * (1 - t) : t, size = b.Size * (l.Grow + (l.GrowTo - l.Grow) * k);
        if (l.Beat > 0) size *= 1 + .14f * MathF.Sin(b.Age * l.Beat * MathF.Tau + b.Seed % 7);
        if (size <= .0001f || fade < .02f || wear > .94f) return; // nothing of it is to be seen any more
        uint own = l.Color != 0 ? l.Color : b.Tint;
        var rgb = Picture.Rgb(own);
        if (l.ColorTo != 0) rgb = Vector3.Lerp(rgb, Picture.Rgb(l.ColorTo), t);
        // Colour isn't multiplied by Cover: under premultiplied blending a Cover of 0 only adds
        // light, while 1 hides what is behind. Fade scales all four parts, so both kinds vanish
        // evenly.
        var tint = new Vector4(rgb * l.Bright, l.Cover) * fade;

        var at = b.At;
        if (b.Tied) at += playing[b.Owner].At;
        switch (l.Form)
        {
            case Form.Flat: Flat(canvas, l, at, size, b.Turn, tint, wear); return;
            case Form.Wall: Wall(canvas, at, size, b, tint); return;
            case Form.Bolt: Bolt(canvas, playing[b.Owner], at, size, b, tint); return;
            case Form.Wake: Wake(canvas, l, b.Owner, size, tint); return;
            case Form.Crystal or Form.Rock or Form.Ball: Stand(canvas, l, at, size, b, tint); return;
        }
        if (l.Orbit == 0) { Face(canvas, l, at, size, b.Age, b, tint, wear); return; }
        // The oldest ghost comes first, so the bit itself lies on top. Ghost 2 shows the place of
        // .07 s ago at .68 of the size and .56 of the tint; ghosts from before the bit's birth are
        // skipped.
        for (int g = l.Ghosts; g >= 0; g--)
        {
            float age = b.Age - g * .035f;
            if (age < 0) continue;
            // For an orbiting bit Turn is the starting angle, Pace counts rounds per second and
            // Side mirrors the direction.
            float a = b.Turn + age * l.Pace * MathF.Tau * b.Side,
                far = l.Orbit * b.Scale * (1 + .10f * MathF.Sin(age * 5 + b.Seed % 9));
            var place = at + new Vector3(MathF.Cos(a) * far,
                MathF.Sin(age * 4 + b.Seed % 9) * .05f * b.Scale, MathF.Sin(a) * far * .8f);
            Face(canvas, l, place, size * (1 - g * .16f), age, b, tint * (1 - g * .22f), wear);
        }
    }

    void Face(EffectCanvas canvas, Layer l, Vector3 at, float size, float age, in Bit b, Vector4 tint, float wear)
    {
        var toEye = canvas.Eye - at;
        if (l.Front != 0) at += Vector3.Normalize(toEye) * l.Front;
        Vector3 x = canvas.Right, y = canvas.Up;
        if (l.Form == Form.Dart)
        {
            if (b.Speed.LengthSquared() > 1e-4f) y = Vector3.Normalize(b.Speed);
            else if (b.Tied)
            {
                // A tied dart without speed takes its direction from the owner's path, newest
                // point first, looking up to two points back. If the owner stands still, it points
                // to its side.
                var way = playing[b.Owner].At
                    - paths[b.Owner * PathPoints + Math.Min(2, Math.Max(playing[b.Owner].PathCount - 1, 0))];
                y = way.LengthSquared() > 1e-6f ? Vector3.Normalize(way) : Vector3.UnitX * b.Side;
            }
            // Square to both the flight and the eye, so the dart shows its full width. Seen
            // straight along its flight the cross product vanishes, and the canvas's right takes
            // its place.
            x = Vector3.Cross(y, toEye); x = x.LengthSquared() > 1e-6f ? Vector3.Normalize(x) : canvas.Right;
            if (b.Tied) at -= y * size * (l.Stretch - 1) * .8f; // the head stays at the effect's place
        }
        else
        {
            // An orbiting bit's Turn has already served as its angle on the orbit, so it must not
            // turn the picture as well.
            float turn = l.Orbit > 0 ? 0 : b.Turn;
            if (turn != 0) { (float s, float c) = MathF.SinCos(turn); (x, y) = (x * c + y * s, y * c - x * s); }
            if (l.Sided) x *= b.Side;
        }
        y *= l.Stretch;
        if (l.Flap > 0) y *= .35f + .65f * MathF.Abs(MathF.Sin(age * l.Flap + b.Seed % 5));
        canvas.Sprite(l.Shape, at, x * size, y * size, tint, wear);
    }

    void Flat(EffectCanvas canvas, Layer l, Vector3 at, float r, float turn, Vector4 tint, float wear)
    {
        (float s, float c) = MathF.SinCos(turn);
        // Just over the .02 at which the canvas starts to move corners, so flat shapes keep their
        // form.
        at.Y = .025f; // also what a flying body casts
        canvas.Sprite(l.Shape, at, new Vector3(c, 0, s) * r * l.Stretch, new Vector3(s, 0, -c) * r, tint, wear);
    }

    void Wall(EffectCanvas canvas, Vector3 at, float r, in Bit b, Vector4 tint)
    {
        const int n = 12; // the near half: the far one would only be filled twice
        Vector3 last = default, lastTop = default; var lastTint = tint;
        for (int i = 0; i <= n; i++)
        {
            float a = i * MathF.PI / n, h = b.Layer.Stretch * (.75f + .25f * MathF.Sin(i * 2.2f + b.Age * 7)) * b.Scale;
            Vector3 low = at + new Vector3(MathF.Cos(a) * r, 0, MathF.Sin(a) * r), top = low + new Vector3(0, h, 0);
            // Nothing at both ends and 1.5 in the middle. Each quad takes over the last edge with
            // its tint, so no seam shows; the first round only stores an edge.
            var here = tint * (1.5f * MathF.Sin(a) * MathF.Sin(a)); // thin where it is seen edge-on
            if (i > 0)
                canvas.Quad(b.Layer.Shape, lastTop, top, low, last, lastTint, here, 0,
                    (i - 1) / (float)n, i / (float)n, .02f, .98f);
            (last, lastTop, lastTint) = (low, top, here);
        }
    }

    /// <summary>Re-drawn 24 times a second with other kinks; side branches end in the air.</summary>
    void Bolt(EffectCanvas canvas, in Playing p, Vector3 from, float size, in Bit b, Vector4 tint)
    {
        // The seed changes only when Age * 24 passes a whole number, so the kinks hold still
        // between those steps.
        uint seed = (uint)p.Stamp * 7919 + 1 + (uint)(b.Age * 24) * 977; // all layers of a bolt share its kinks
        var way = p.To - from;
        float length = way.Length();
        if (length < .05f) return;
        // A bolt 2 long gets 8 pieces and kinks of up to .17. The seed is passed on by reference,
        // so each branch goes its own way.
        Line(from, way, size, (int)Math.Clamp(length * 4, 5, 22), ref seed, tint, length * .06f + .05f);
        for (int k = 0; k < 3; k++)
        {
            var start = from + way * (.2f + .25f * k);
            var off = new Vector3(H(ref seed), H(ref seed), 0) * length * .16f + way * .10f;
            Line(start, off, size * .45f, 4, ref seed, tint, .05f);
        }
        void Line(Vector3 at, Vector3 way, float width, int n, ref uint seed, Vector4 tint, float kink)
        {
            var across = Vector3.Normalize(Vector3.Cross(way, canvas.Eye - at));
            Vector3 last = at, lastSide = across * width * .3f;
            for (int i = 1; i <= n; i++)
            {
                float t = i / (float)n;
                // The last point gets no kink, so the main line ends exactly at its target.
                var next = at + way * t + across * H(ref seed) * kink * (i == n ? 0 : 1);
                var side = Vector3.Normalize(Vector3.Cross(next - last, canvas.Eye - next)) * width
                    * (i == n ? .15f : .7f + .3f * H(ref seed));
                canvas.Quad(Shape.Bolt, last + lastSide, next + side, next - side,
                    last - lastSide, tint, tint, 0, 0, 1, 0, 1);
                (last, lastSide) = (next, side);
            }
        }
    }
    /// <summary>
    /// An xorshift step, giving -1 up to just under 1. A seed of 0 would stay 0.
    /// </summary>
    static float H(ref uint seed)
    {
        seed ^= seed << 13;
        seed ^= seed >> 17;
        seed ^= seed << 5;
        return (seed & 0xffff) / 32768f - 1;
    }

    void Wake(EffectCanvas canvas, Layer l, int owner, float width, Vector4 tint)
    {
        int n = Math.Min(playing[owner].PathCount, PathPoints);
        var path = paths.AsSpan(owner * PathPoints, PathPoints);
        var offset = l.Offset;
        // No width at the start, so the wake begins in a point at the body.
        Vector3 lastSide = default;
        for (int i = 0; i + 1 < n; i++)
        {
            Vector3 a = path[i] + offset, b = path[i + 1] + offset, along = b - a;
            // A piece without length has no direction to normalize. With fewer than two points the
            // loop doesn't run, so n - 1 isn't 0 below.
            if (along.LengthSquared() < 1e-6f) continue;
            float t0 = i / (float)(n - 1), t1 = (i + 1) / (float)(n - 1);
            var side = Vector3.Normalize(Vector3.Cross(along, canvas.Eye - a));
            // Width rises quickly behind the head, then shrinks to 0 at the oldest point; the
            // smaller of the two curves counts.
            var next = side * width * MathF.Min(MathF.Pow(1 - t1, .8f), .15f + t1 * 5);
            canvas.Quad(l.Shape, a + lastSide, b + next, b - next, a - lastSide, tint * (1 - t0 * .6f),
                tint * (1 - t1 * .6f), 0, t0, t1, 0, 1);
            lastSide = next;
        }
    }

    void Stand(EffectCanvas canvas, Layer l, Vector3 at, float size, in Bit b, Vector4 tint)
    {
        var axis = Vector3.UnitY;
        if (l.Lean != 0)
            axis = Vector3.Normalize(new Vector3(MathF.Cos(b.Turn) * l.Lean, 1, MathF.Sin(b.Turn) * l.Lean * .7f));
        else if (l.Spin != 0) axis = new(MathF.Sin(b.Turn), MathF.Cos(b.Turn), .2f);
        // White is scaled by tint.W to suit the premultiplied tint, so a fading solid's top fades
        // along with it.
        var top = new Vector4(Vector3.Lerp(new(tint.X, tint.Y, tint.Z), Vector3.One * tint.W,
            l.Form == Form.Crystal ? .75f : .12f), tint.W);
        var solid = l.Form == Form.Crystal ? Solid.Crystal : l.Form == Form.Rock ? Solid.Rock : Solid.Ball;
        // A crystal starts at its place, while rocks and balls start half a size back along the
        // axis.
        if (l.Form != Form.Crystal) at -= axis * size * .5f;
        solid.Draw(canvas, at, axis, size * l.Stretch, size, tint, top, b.Seed % 6);
    }
}
