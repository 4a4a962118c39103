using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Shapes that many figures are made of. Left sides are drawn inside MeshBuilder.Mirrored.</summary>
public static class Sculpt
{
    static Ring Ring(Vector3 p, float w, float d, uint color = 0) => new(p.X, p.Y, p.Z, w, d, color);
    static Vector3 Across(Vector3 v) =>
        MathF.Abs(v.X) > MathF.Max(MathF.Abs(v.Y), MathF.Abs(v.Z)) ? Vector3.UnitZ : Vector3.UnitX;

    /// <summary>A rod between two points.</summary>
    public static MeshBuilder Bar(this MeshBuilder b, Vector3 from, Vector3 to, float r, float end = 0,
        int sides = 5, uint color = 0, uint tip = 0)
    {
        b.Tube([Ring(from, r, r, color), Ring(to, end > 0 ? end : r, end > 0 ? end : r, tip != 0 ? tip : color)], sides,
            1, Across(to - from));
        return b;
    }

    /// <summary>Horns, claws, spikes, tufts: bent once, thinning to a point. Flat ones are wider across
    /// than deep.</summary>
    public static void Horn(this MeshBuilder b, Vector3 root, Vector3 bend, Vector3 tip, float r, uint end = 0,
        int sides = 6, float flat = 1)
    {
        uint own = b.Color, mid = end != 0 ? MeshBuilder.Mix(own, end, .45f) : own, last = end != 0 ? end : own;
        b.Tube([
            Ring(root, r, r * flat, own), Ring(bend, r * .78f, r * .78f * flat, mid),
            Ring(Vector3.Lerp(bend, tip, .6f) + (bend - (root + tip) / 2) * .25f, r * .42f, r * .42f * flat, last),
            Ring(tip, .003f, .003f, last)
        ], sides, 1, Across(tip - root));
    }

    /// <summary>A tongue of fire: bright at the root, deep at the tip, licking back and forth on its way up.
    /// Small ones have fewer rings.</summary>
    public static void Flame(this MeshBuilder b, Vector3 root, Vector3 tip, float r, uint low, uint high,
        int sides = 6, float curl = .22f)
    {
        var up = tip - root;
        var lick = new Vector3(0, 0, curl * up.Length());
        Ring At(float t, float w, float bend, float tone) =>
            Ring(root + up * t + lick * bend, r * w + .003f, r * w + .003f, MeshBuilder.Mix(low, high, tone));
        b.Paint(low, 0, 1, .5f);
        if (sides < 6)
            b.Tube([At(0, .45f, 0, 0), At(.26f, 1, 0, 0), At(.6f, .55f, .2f, .6f), At(1, 0, -.1f, 1)],
                sides, 1, Across(up));
        else
            b.Tube([
                At(0, .5f, 0, 0), At(.16f, .95f, .1f, 0), At(.34f, .95f, .32f, .2f), At(.54f, .62f, .34f, .55f),
                At(.74f, .34f, .0f, .85f), At(.88f, .17f, -.30f, 1), At(1, 0, -.25f, 1)
            ], sides, 1, Across(up));
    }

    /// <summary>A tuft of small flat flames, for fires that only burn in anger.</summary>
    public static void Flames(this MeshBuilder b, Vector3 at, float wide, float tall, int n)
    {
        for (int i = 0; i < n; i++)
        {
            float a = i * 2.4f, r = wide * MathF.Sqrt(i / (float)n), x = MathF.Sin(a) * r,
                z = MathF.Cos(a) * r * .5f, l = tall * (1 - .5f * i / n);
            b.Paint(i % 3 == 1 ? 0xffe060u : 0xff8a28u, 0, 1, .6f).Leaf(at + new Vector3(x, -.06f, z),
                at + new Vector3(x * 1.4f, l * .34f, z * 1.3f - l * .05f),
                at + new Vector3(x * 1.1f + .04f * MathF.Sin(i), l, z - l * .25f),
                l * .20f, Vector3.UnitX, i % 3 == 1 ? 0xffb030u : 0xff3a20u, .6f, 5);
        }
    }

    /// <summary>A slanting glowing eye; paints its twin too when the part is mirrored.</summary>
    public static void Eye(this MeshBuilder b, Vector3 inner, Vector3 outer, float high, uint color, float deep = .02f)
    {
        b.Paint(color, 0, 1, .25f).Tube([
            Ring(inner, .003f, .003f),
            Ring(Vector3.Lerp(inner, outer, .35f) + new Vector3(0, 0, deep * .4f), deep, high),
            Ring(Vector3.Lerp(inner, outer, .75f) + new Vector3(0, 0, deep * .2f), deep, high * .8f),
            Ring(outer, .003f, .003f)
        ], 6, 1, Vector3.UnitZ);
    }

    /// <summary>A band around an upright body.</summary>
    public static MeshBuilder Hoop(this MeshBuilder b, Vector3 at, float w, float d, float r, int sides = 10)
    {
        b.Tube([
            Ring(at - new Vector3(0, r, 0), w - r * .5f, d - r * .5f),
            Ring(at - new Vector3(0, r * .6f, 0), w + r * .5f, d + r * .5f),
            Ring(at + new Vector3(0, r * .6f, 0), w + r * .5f, d + r * .5f),
            Ring(at + new Vector3(0, r, 0), w - r * .5f, d - r * .5f)
        ], sides, open: true);
        return b;
    }

    /// <summary>Tears a hem: every other point below a height is pulled up.</summary>
    public static void Tear(this MeshBuilder b, int first, float below, float depth)
    {
        for (int i = first; i < b.Vertices.Count; i++)
        {
            var v = b.Vertices[i];
            if (v.Pos.Y > below || i % 2 == 0) continue;
            v.Pos.Y += depth * (.3f + 1.3f * Noise.At(i * .37f, 3));
            b.Vertices[i] = v;
        }
    }

    /// <summary>A limb over two bones, with the thickness of its root, joint and end.</summary>
    public static MeshBuilder Limb(this MeshBuilder b, Bone upper, float root, float joint,
        float end, int sides = 7, float flat = 1, float bulge = .95f, float spread = 0)
    {
        Vector3 a = b.Rig![upper], j = b.Rig[upper + 1], e = b.Rig[upper + 2], high = Vector3.Lerp(a, j, .4f),
            low = Vector3.Lerp(j, e, .35f);
        b.On(upper, upper + 1);
        b.Tube([
            new(a.X, a.Y + root * .7f, a.Z, root * .6f * flat, root * .6f),
            new(a.X + spread, a.Y, a.Z, root * flat, root),
            new(high.X + spread, high.Y, high.Z, root * bulge * flat, root * bulge),
            new(j.X, j.Y, j.Z, joint * flat, joint),
            new(low.X, low.Y, low.Z, joint * 1.05f * flat, joint * 1.05f), new(e.X, e.Y, e.Z, end * flat, end)
        ], sides);
        return b;
    }

    /// <summary>Mirrors a part that is bound to bones which are no natural pair, such as extra wings.</summary>
    public static void Twin(this MeshBuilder b, Bone left, Bone right, Action part)
    {
        int first = b.Vertices.Count;
        b.Mirrored(part);
        for (int i = (first + b.Vertices.Count) / 2; i < b.Vertices.Count; i++)
        {
            var v = b.Vertices[i];
            uint Swap(uint bone) => bone == (uint)left ? (uint)right : bone;
            v.Skin = Swap(v.Skin & 255) | Swap(v.Skin >> 8 & 255) << 8 | v.Skin & 0xff0000;
            b.Vertices[i] = v;
        }
    }

    /// <summary>A thin sheet between two edges of as many points, seen from both sides: wings, fins, hoods.</summary>
    public static void Sheet(this MeshBuilder b, ReadOnlySpan<Vector3> top, ReadOnlySpan<Vector3> bottom,
        float thick = .008f, uint edge = 0)
    {
        var rings = new Ring[top.Length];
        for (int i = 0; i < rings.Length; i++)
        {
            var mid = (top[i] + bottom[i]) / 2;
            rings[i] = Ring(mid, MathF.Max((top[i] - bottom[i]).Length() / 2, .004f), thick,
                i == rings.Length - 1 ? edge : 0);
        }
        b.Tube(rings, 4, 1, Vector3.Normalize(top[1] - bottom[1]));
    }

    public static void Wield(this MeshBuilder b)
    {
        b.Place = Matrix4x4.CreateTranslation(b.Rig![Bone.Weapon]);
        b.On(Bone.Weapon);
    }

    /// <summary>A small straight-sided horn, claw or tusk through three points.</summary>
    public static MeshBuilder Thorn(this MeshBuilder b, Vector3 from, Vector3 over, Vector3 tip, float r,
        int sides = 5, uint tipColor = 0)
    {
        b.Tube([Ring(from, r, r), Ring(over, r * .72f, r * .72f), Ring(tip, r * .04f, r * .04f, tipColor)],
            sides, 1, Across(tip - from));
        return b;
    }

    /// <summary>A pointed leaf, feather, petal or flame: flat, widest in the middle;
    /// side says which way its breadth runs.</summary>
    public static MeshBuilder Leaf(this MeshBuilder b, Vector3 from, Vector3 middle, Vector3 tip,
        float width, Vector3 side, uint tipColor = 0, float thick = .18f, int sides = 4)
    {
        b.Tube([
            new(from.X, from.Y, from.Z, width * .35f, width * thick),
            new(middle.X, middle.Y, middle.Z, width, width * thick), new(tip.X, tip.Y, tip.Z, .003f, .003f, tipColor)
        ], sides, 1, side);
        return b;
    }

    /// <summary>An eye that lies on a surface which looks to a yaw and pitch in degrees: dark rim, bright
    /// iris, glint.</summary>
    public static void Eye(this MeshBuilder b, Vector3 at, float yaw, float pitch, float size,
        uint iris, float tilt = 18, float narrow = .72f, uint rim = 0x2a1830, bool glint = true)
    {
        const float rad = MathF.PI / 180;
        var (place, detail) = (b.Place, b.Detail);
        b.Detail = 1;
        b.Place = Matrix4x4.CreateFromYawPitchRoll(yaw * rad, -pitch * rad,
            tilt * rad) * Matrix4x4.CreateTranslation(at) * place;
        b.Paint(rim, 0, .4f, 0); Disc(0, 0, size, size * narrow, 0, 9);
        b.Paint(iris, 0, 1, 0); Disc(-size * .06f, -size * .06f, size * .68f, size * narrow * .68f, size * .10f, 8);
        if (glint)
        {
            b.Paint(0xffffff, 0, 1, 0);
            Disc(size * .22f, size * .20f, size * .22f, size * .22f, size * .18f, 5);
        }
        (b.Place, b.Detail) = (place, detail);
        void Disc(float x, float y, float w, float h, float lift, int sides) =>
            b.Tube([new(x, y, lift, w, h), new(x, y, lift + size * .12f, w * .8f, h * .8f)], sides);
    }

    /// <summary>A flat round mark that lies on a surface looking to a yaw and pitch in degrees.</summary>
    public static MeshBuilder Spot(this MeshBuilder b, Vector3 at, float yaw, float pitch, float w,
        float h, float thick, int sides = 7)
    {
        const float rad = MathF.PI / 180;
        var place = b.Place;
        b.Place = Matrix4x4.CreateFromYawPitchRoll(yaw * rad, -pitch * rad,
            0) * Matrix4x4.CreateTranslation(at) * place;
        b.Tube([new(0, 0, -thick, w, h), new(0, 0, thick * .5f, w * .92f, h * .92f),
            new(0, 0, thick, w * .55f, h * .55f)], sides);
        b.Place = place;
        return b;
    }

    public static MeshBuilder Begin(BodyPlan plan, float detail = .75f) =>
        new() { Rig = plan.Raise(), Detail = detail };

    /// <summary>Shades a finished figure and cleans its outlines. A part of its vertices is
    /// cut out afterwards: shaded by its neighbours, but without them.</summary>
    public static FigureMesh End(this MeshBuilder b, int cells = 46, float strength = .85f,
        (int from, int to)? part = null)
    {
        AmbientOcclusion.Bake(b, cells, strength);
        InkLines.Clean(b);
        return part is var (from, to) ? b.Part(from, to) : Whole(b);
    }

    /// <summary>Some vertices of a figure that is shaded.</summary>
    public static FigureMesh Part(this MeshBuilder b, int from, int to) => Whole(b.Cut(from, to));

    static FigureMesh Whole(MeshData mesh) => new(mesh, Simplifier.Coarse(mesh));

    /// <summary>The same for a figure whose skeleton is not named by its plan.</summary>
    public static Model Done(this MeshBuilder b, BodyPlan plan, Dictionary<string, Clip> clips, float size,
        float head, Func<Skeleton>? body = null,
        float weapon = 0, uint trail = 0xffd080, bool cape = false) =>
        new(body == null ? plan : plan with { Body = body }, b.End(44), clips, size, weapon, trail, head, cape);
}
