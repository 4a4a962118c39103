/*
 * Builds stone scenery as meshes. A prop fills a fresh MeshBuilder around a local origin and hands
 * it to Site.Stand with the world position and scale; contacts, halos, ivy and cloth then go to
 * the Site in world coordinates. Methods that return a Prop take the shape's measures first and
 * give back a delegate that builds a new mesh on every call. Brick surfaces come from
 * Brickwork.Lay, which takes a function that picks the cell at (u, v). Dress recolours vertices
 * already in the builder, so it runs after the geometry and before Stand, while Cone draws into
 * its caller's builder.
 */
using System.Numerics;
using Brightmere.ContentBuilder.Figures;
using static Brightmere.Engine.Noise;

namespace Brightmere.ContentBuilder.Places;

/// <summary>Walls, towers, arches, columns, bridges: whole or broken, in the region's stone.</summary>
public static class Masonry
{
    /// <summary>
    /// The upward test comes first, so a ledge near the ground gets the full Top colour and not the
    /// half-dark foot mix. It also needs the second byte of Material to be zero. The foot line
    /// wavers by .1 along x: with foot at .35 it runs between .25 and .45.
    /// </summary>
    static void Dress(MeshBuilder b, Palette p, float from = .6f, float foot = .35f) =>
        b.Recolor(0,
            v => v.Normal.Y > from && (v.Material >> 8 & 255) == 0 ? p.Top
                : v.Pos.Y < foot + MathF.Sin(v.Pos.X * 9) * .1f ? MeshBuilder.Mix(p.StoneDark, p.Top, .35f)
                : 0u);

    /// <summary>Leaves that have taken hold of a broken wall.</summary>
    static void Ivy(Site s, float x, float z, float half, float top)
    {
        // Takes world coordinates, so callers multiply half and top by size themselves. Walls
        // beyond the far limit get no leaves.
        if (z < Site.FarFrom) return;
        float at = x + s.Between(-half * .7f, half * .7f), y = top; int kind = s.Next(2);
        // it hangs in a trail
        for (int i = 0; i < 5; i++)
        {
            // Radii shrink from .27 to .13, and each step down is a little more than the current
            // radius, so neighbouring clumps overlap. The last one hangs about 1.0 below top.
            float r = .27f - i * .035f;
            s.Clump(new(at, y, z), r, kind, 1.0f);
            y -= r * 1.15f;
            at += s.Between(-.13f, .13f);
        }
        // One more clump sits near the ground towards the right end, in the other of the two
        // kinds.
        s.Clump(new(x + half * .8f, .14f, z + .1f), .26f, 1 - kind, 1);
    }

    public static Prop Column(float h) => (s, x, z, size) =>
    {
        var p = s.Palette; var b = new MeshBuilder();
        b.Paint(p.StoneLight).Box(new(0, .12f, 0), new(.42f, .14f, .42f), .04f);
        b.Lathe(default, [(.36f, .24f), (.38f, .30f), (.34f, .36f), (.29f, .42f)], 14);
        // Marks where the shaft begins, so that the loop below leaves the base alone.
        int first = b.Vertices.Count;
        b.Lathe(default, [(.285f, .40f), (.27f, h * .6f), (.26f, h - .04f), (.20f, h + .04f)], 16, 3);
        for (int i = first; i < b.Vertices.Count; i++) // a broken top
        {
            var v = b.Vertices[i];
            // The angle round the axis drives the break, which moves the rim by at most .21 up or
            // down. The world x shifts the phase, so columns at different places break
            // differently.
            float a = MathF.Atan2(v.Pos.Z, v.Pos.X);
            if (v.Pos.Y > h - .1f) v.Pos.Y += MathF.Sin(a * 2 + x) * .16f + MathF.Sin(a * 5) * .05f;
            b.Vertices[i] = v;
        }
        // Added after the loop, because this slab lies above h - .1 and would otherwise be bent
        // along with the rim.
        if (h > 2) b.Box(new(0, h + .10f, 0), new(.38f, .09f, .38f), .04f);
        Dress(b, p, .6f, .5f);
        s.Stand(b, x, z, .3f, size, .85f);
    };

    public static void Fallen(Site s, float x, float z, float size)
    {
        var b = new MeshBuilder();
        b.Paint(s.Palette.StoneLight).Tube([
            new(-.85f, .25f, 0, .24f, .24f), new(-.82f, .25f, 0, .27f, .27f), new(.5f, .25f, 0, .27f, .27f),
            new(.62f, .25f, .02f, .18f, .18f)
        ], 14, 1, Vector3.UnitZ);
        b.Rock(new(1.05f, .12f, .1f), new(.24f, .17f, .2f), 3);
        // On the round shaft a normal with Y above .75 lies within about 41 degrees of straight
        // up, so just a strip along the top is coloured.
        b.Recolor(0, v => v.Normal.Y > .75f ? s.Palette.Top : 0u);
        s.Stand(b, x, z, .25f, size, 1.1f);
    }

    /// <summary>A free-standing arch of blocks.</summary>
    public static void Arch(Site s, float x, float z, float size)
    {
        // The fixed seed gives every arch the same blocks and shades, without drawing from the
        // Site's random numbers.
        var p = s.Palette; var b = new MeshBuilder(); var r = new Random(5);
        uint Shade() => MeshBuilder.Mix(p.StoneLight, p.StoneDark, r.NextSingle());
        for (int side = -1; side <= 1; side += 2)
            for (int i = 0; i < 5; i++)
            {
                // Block centres rise by .56 from .30 to 2.54. With a half height of .27 the piers
                // end at 2.81, just under the 2.84 from which the ring of blocks springs.
                float w = .40f + r.NextSingle() * .05f;
                b.Paint(Shade()).Box(new(side * 1.35f + r.NextSingle() * .04f, .30f + i * .56f, 0),
                    new(w, .27f, .38f), .06f);
            }
        for (int i = 0; i < 9; i++)
        {
            // The half step centres each block in its ninth of the half circle: i = 0 stands at 10
            // degrees and i = 4 at 90, as the keystone. The rotation comes before the translation,
            // so a block turns about its own centre and is then moved out to the ring.
            float a = MathF.PI * (i + .5f) / 9;
            b.Place = Matrix4x4.CreateRotationZ(a) * Matrix4x4.CreateTranslation(MathF.Cos(a) * 1.38f,
                2.84f + MathF.Sin(a) * 1.30f, 0);
            b.Paint(Shade()).Box(default, new(.34f, .235f, .36f), .05f);
        }
        // Without this reset the steps below would be turned and moved like the last block of the
        // ring.
        b.Place = Matrix4x4.Identity;
        // Going back, the three steps get narrower and taller; their tops stand at .16, .25 and
        // .34.
        for (int i = 0; i < 3; i++)
            b.Paint(p.StoneLight).Box(new(0, .09f, .95f - i * .35f), new(1.7f - i * .2f, .07f + i * .09f, .3f), .04f);
        // The sine leaves bare patches, as about 70 percent of its cycle lies above -.6.
        b.Recolor(0, v => v.Normal.Y > .6f && MathF.Sin(v.Pos.X * 7 + v.Pos.Z * 4) > -.6f ? p.Top : 0u);
        s.Stand(b, x, z, -.12f, 1.05f * size, 1.9f, 64);
    }

    /// <summary>A stretch of wall with battlements, or with a ragged top.</summary>
    public static Prop Wall(float w, float h, bool broken = false, bool banner = false) => (s, x, z, size) =>
    {
        var p = s.Palette; var b = new MeshBuilder();
        // Both counts are cut to whole numbers: a wall 5 wide and 3 high gets 8 columns and 8
        // courses. The salt shifts the noise so that broken walls differ in outline.
        int columns = (int)(w / .62f), courses = (int)(h / .34f); float salt = s.Rand(50);
        // The result is a share of the wall's height, to be compared with v, and not a length.
        float Top(float u) => broken ? .12f + 1.05f * Fractal(u * w * .8f + salt, 3, 2) : 1;
        Brickwork.Lay(b, columns, courses, Brickwork.Flat(0, 0, .3f, w, h),
            (u, v) => u < 0 || u > 1 || v > Top(u) ? Cell.None : Cell.Brick, Brickwork.Stone(p),
            p.Joint, p.Top, s.Next(99), .6f);
        if (!broken)
        {
            b.Paint(p.StoneLight).Box(new(0, h + .05f, .12f), new(w / 2 + .03f, .08f, .34f), .04f);
            // Merlons are .46 wide and stand .82 apart, which leaves gaps of .36.
            for (float cx = -w / 2 + .3f; cx < w / 2; cx += .82f)
                b.Paint(MeshBuilder.Mix(p.StoneLight, p.StoneDark, s.Rand(.6f)))
                    .Box(new(cx, h + .33f, .2f), new(.23f, .22f, .2f), .05f);
        }
        if (broken) Dress(b, p, .8f, .3f);
        s.Stand(b, x, z, 0, size, 0, 56);
        // Steps one local unit at a time along the wall and scales the offset, so the contacts
        // spread with the mesh while their number depends on w alone.
        for (float cx = -w / 2; cx <= w / 2; cx += 1) s.Contact(x + cx * size, z + .5f, 1.1f);
        if (broken) Ivy(s, x, z + .35f, w * .4f * size, h * .55f * size);
        if (banner) Cloths.Hanging(s, x, z + .38f * size, h * size - .15f, size);
    };

    /// <summary>A round tower: whole with a tiled cone, or broken open to the sky.</summary>
    public static Prop Tower(float r, float h, bool broken = false, bool roof = true,
        bool lit = true) => (s, x, z, size) =>
    {
        var p = s.Palette; var b = new MeshBuilder(); float salt = s.Rand(50);
        // The front shell covers 200 degrees, which is 3.49 radians, so r * 3.5 is its arc length
        // and .55 the width of a brick.
        int courses = (int)(h / .38f), columns = (int)(r * 3.5f / .55f);
        // The noise is read at a point on a circle and not at the raw angle. So -100 and 260
        // degrees give the same height, and the front and back shells meet without a jump.
        float Top(float a) => broken ? .22f + 1.05f * Fractal(MathF.Sin(a) * 2.1f + salt, MathF.Cos(a) * 2.1f, 2)
            + .16f * MathF.Sin(a + salt) : 1;
        // The foot flares to 1.10 r and narrows to r by v = .12. A whole tower widens again near
        // the top, to carry the battlements or roof.
        float Radius(float v) => r * (1.10f - .10f * Step(0, .12f, v) + (broken ? 0 : .10f * Step(.88f, .93f, v)));
        // Turns u into an angle in radians between from and to, which are in degrees, so one plan
        // serves both shells.
        Cell Plan(float u, float v, float from, float to)
        {
            float a = (from + (to - from) * u) * MathF.PI / 180;
            if (u < 0 || u > 1 || v > Top(a)) return Cell.None;
            // Distance from the window line is measured along the wall. The remainder repeats the
            // opening every 2.6 units of height, from 1.5 to 2.3 within each storey, but not in
            // the lowest 15 percent.
            float turn = MathF.Abs(a - .15f) * r, y = v * h % 2.6f;
            return turn < .25f && y > 1.5f && y < 2.3f && v > .15f ? Cell.Hole : Cell.Brick;
        }
        // An open top lets the far wall be seen, so a broken tower gets a back shell too. It lies
        // slightly inside the front radius and uses about half the columns and courses.
        if (broken)
            Brickwork.Lay(b, columns / 2 + 1, courses / 2, Brickwork.Round(0, 0, 0, h, v => Radius(v) * .98f, 100, 260),
                (u, v) => Plan(u, v, 100, 260), Brickwork.Stone(p), p.Joint, p.Top, 3, .3f);
        Brickwork.Lay(b, columns, courses, Brickwork.Round(0, 0, 0, h, Radius),
            (u, v) => Plan(u, v, -100, 100), Brickwork.Stone(p), p.Joint, p.Top, s.Next(99), broken ? .3f : 0);
        // Starts at 1.9, the middle of the 1.5 to 2.3 opening, and climbs by the same 2.6. This
        // spacing, the angle .15 and the 15 percent limit repeat numbers in Plan; change them
        // together or the panes leave their holes.
        if (lit)
            for (float y = 1.9f; y < h * (broken ? .5f : .95f); y += 2.6f)
            {
                if (y < h * .15f) continue;
                float a = .15f; var at = new Vector3(MathF.Sin(a), 0, MathF.Cos(a)) * (r - .03f);
                bool night = s.Region.Light.Lamps > .3f;
                b.Paint(night ? p.Glow : 0x48688c, 0, night ? 1 : .3f)
                    .Box(at + new Vector3(0, y, 0), new(.12f, .26f, .04f), .03f);
                s.Halo(x + at.X * size, y * size, z + r * size + .1f, .7f * size);
            }
        if (!broken)
        {
            for (int i = 0; i < 9; i++)
            {
                float a = (i - 4) * .42f;
                // A roofed tower leaves on the first pass, so battlements are made for flat tops
                // only. The nine blocks reach 1.68 radians, about 96 degrees, to either side of
                // the front.
                if (roof) break;
                b.Place = Matrix4x4.CreateRotationY(a);
                b.Paint(MeshBuilder.Mix(p.StoneLight, p.StoneDark, s.Rand(.6f)))
                    .Box(new(0, h + .2f, r * 1.02f), new(.18f, .22f, .13f), .04f);
                b.Place = Matrix4x4.Identity;
            }
            if (roof) Cone(b, p, 0, h, 0, r * 1.38f, r * 2.9f);
        }
        else Dress(b, p, .8f, .4f);
        s.Stand(b, x, z, 0, size, r * 1.7f * size, 56);
        // The flag is set at 2.85 r above the wall, just below the cone's tip at 2.9 r.
        if (!broken && roof) Cloths.Flag(s, x, h * size + r * 2.85f * size, z, size);
        if (broken) Ivy(s, x, z + r * size * .8f, r * size, h * .5f * size);
    };

    /// <summary>A pointed roof in rows of tiles.</summary>
    public static void Cone(MeshBuilder b, Palette p, float x, float y, float z, float r, float h)
    {
        // A cone 2.9 high gets 8 + 2 = 10 rows.
        int rows = (int)(h / .34f) + 2;
        // The radius is 1.16 r at the eaves, falls in a hollow curve and ends at .015, so the top
        // row never shrinks to a point. Tiles cover 112 degrees to either side of the front; the
        // back stays open.
        Brickwork.Lay(b, 11,
            rows, Brickwork.Round(x, y, z, h, v => r * (1 - v) * (1 + .16f * (1 - v) * (1 - v)) + .015f, -112, 112),
            (_, _) => Cell.Brick, Brickwork.Tiles(p),
            MeshBuilder.Mix(p.Roof, 0x301830, .45f), p.Roof, 7, 0, .05f, .02f);
        // This ring closes the eaves, reaching slightly past the lowest tiles and turning inwards.
        b.Paint(MeshBuilder.Mix(p.Roof, 0x201020, .4f))
            .Lathe(new(x, y, z), [(r * 1.1f, -.06f), (r * 1.17f, .02f), (r * .6f, .04f)], 14);
        b.Paint(p.Gold).Ball(new(x, y + h, z), new(.07f, .10f, .07f), 7, 4);
    }

    /// <summary>A flight of steps on arches that climbs along the path and ends in the air.</summary>
    public static void Flight(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        const int steps = 22;
        for (int i = 0; i < steps; i++)
        {
            // Steps 3, 10 and 17 are as thick as they are high, so they reach the ground as piers;
            // the others are slabs .34 thick. The tread height y runs from .1 to 5.56.
            float px = (i - steps / 2f) * .48f, y = i * .26f + .1f, thick = i % 7 == 3 ? y : .34f;
            b.Paint(MeshBuilder.Mix(p.StoneLight, p.StoneDark, s.Rand(.6f))).Box(new(px, y - thick / 2, 0),
                new(.25f, thick / 2, 1.0f), .03f);
            b.Paint(MeshBuilder.Mix(p.StoneLight, 0xffffff, .4f)).Box(new(px, y + .02f, .02f), new(.27f, .04f, 1.06f),
                .02f);
            // A gilt post stands near the front edge of every third step, eight in all.
            if (i % 3 == 0) b.Paint(p.Gold, .5f).Lathe(new(px, y, .96f),
                [(.06f, 0), (.04f, .1f), (.04f, .5f), (.09f, .58f), (.02f, .68f)], 8);
        }
        // These slabs keep the direction of the stair but lie 1.3 steps apart and rise .42 each,
        // so the gaps are visible.
        for (int i = 0; i < 5; i++) // the next steps hang in the air, on their way
            b.Paint(MeshBuilder.Mix(p.StoneLight, p.Gold, .3f)).Box(new((steps / 2f + i * 1.3f) * .48f,
                steps * .26f + .2f + i * .42f, s.Rand(.5f)),
                new(.24f, .07f, .5f), .03f);
        s.Stand(b, x, z, 0, size, 0, 60);
        for (int i = -2; i <= 2; i++) s.Contact(x + i * 2.1f * size, z + .4f, 1.5f);
    }

    /// <summary>A low wall of posts along the path.</summary>
    public static void Parapet(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        // The origin is at the post, not at the middle of the piece: the rails run right from .14
        // to 1.86.
        b.Paint(p.StoneLight).Box(new(0, .36f, 0), new(.17f, .38f, .17f), .04f);
        b.Paint(MeshBuilder.Mix(p.StoneLight, 0xffffff, .3f)).Box(new(0, .78f, 0), new(.22f, .06f, .22f), .04f);
        b.Paint(p.StoneDark).Box(new(1.0f, .57f, 0), new(.86f, .07f, .13f), .03f);
        b.Paint(p.StoneDark).Box(new(1.0f, .07f, 0), new(.86f, .08f, .15f), .03f);
        // Balusters run from .12 to .52, while the rails' inner faces are at .15 and .50, so both
        // ends are buried in the rails.
        for (int i = 0; i < 4; i++)
            b.Paint(p.StoneLight).Lathe(new(.37f + i * .42f, 0, 0),
                [(.06f, .12f), (.10f, .24f), (.05f, .40f), (.08f, .52f)], 7, 2);
        s.Stand(b, x, z, 0, size, .6f, 36); s.Contact(x + 1, z, .8f);
    }

    /// <summary>A kerb low enough to leave the fighters' feet in view.</summary>
    public static void Kerb(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        // Stones .64 long stand .66 apart, which leaves a thin joint. The middle one is darker.
        for (int i = 0; i < 3; i++)
            b.Paint(MeshBuilder.Mix(p.StoneLight, p.StoneDark, i % 2 * .5f))
                .Box(new(i * .66f, .07f, 0), new(.32f, .10f, .17f), .03f);
        b.Paint(p.StoneLight).Lathe(default, [(.13f, .1f), (.10f, .22f), (.15f, .27f), (.15f, .36f), (.02f, .44f)], 8);
        s.Stand(b, x, z, 0, size, .4f, 24); s.Contact(x + 1, z, .6f);
    }

    /// <summary>A bridge of many arches in the middle distance.</summary>
    public static Prop Bridge(float length, int arches, float h) => (s, x, z, size) =>
    {
        var p = s.Palette; var b = new MeshBuilder();
        // wide is half the width of an opening, so 74 percent of each span is open and the rest is
        // pier.
        float span = length / arches, wide = span * .37f, high = h * .72f;
        Cell Plan(float u, float v)
        {
            if (u < 0 || u > 1) return Cell.None;
            // The remainder gives the place within one span, measured from its middle, so one
            // ellipse test cuts every arch. With length 12 and 4 arches, 4.5 along the bridge
            // gives px = 0, open at the foot, while 3 gives -1.35 and is solid pier.
            float px = (u * length % span - span / 2) / wide, py = v * h / high;
            return px * px + py * py < 1 ? Cell.None : Cell.Brick;
        }
        Brickwork.Lay(b, (int)(length / .5f), (int)(h / .3f), Brickwork.Flat(0, 0, .5f, length, h),
            Plan, Brickwork.Stone(p), p.Joint, p.Top, 5, 1.0f);
        b.Paint(p.StoneLight).Box(new(0, h + .07f, .4f), new(length / 2 + .1f, .09f, .25f), .04f);
        for (float cx = -length / 2 + .25f; cx < length / 2; cx += .78f)
            b.Paint(p.StoneDark).Box(new(cx, h + .28f, .42f), new(.25f, .14f, .16f), .04f);
        // a ring of stones rounds each arch off
        const int stones = 11;
        for (int i = 0; i < arches * stones; i++)
        {
            // i % stones picks the stone within an arch, and i / stones, a whole-number division,
            // picks the arch.
            var (sin, cos) = MathF.SinCos(MathF.PI * (i % stones + .5f) / stones);
            // Dividing by the half axes gives the ellipse's normal, so the blocks point squarely
            // outwards; the plain angle would tilt them wherever wide and high differ.
            b.Place = Matrix4x4.CreateRotationZ(MathF.Atan2(sin / high, cos / wide)) * Matrix4x4.CreateTranslation(
                (i / stones + .5f) * span - length / 2 + cos * wide, sin * high, .46f);
            // The half height is half the arc length between neighbours: the angle step times the
            // ellipse's speed at that angle. This keeps the ring closed although its curvature
            // changes.
            b.Paint(i % 2 == 0 ? p.StoneLight : p.StoneDark).Box(default,
                new(.2f, MathF.PI / stones * new Vector2(sin * wide, cos * high).Length() / 2, .14f), .03f);
        }
        b.Place = Matrix4x4.Identity;
        s.Stand(b, x, z, 0, size, 0, 60);
    };

    /// <summary>A tall window of a fallen hall, with its tracery.</summary>
    public static void GothicWindow(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder(); float salt = s.Rand(40);
        const float w = 3.4f, h = 4.9f;
        Cell Plan(float u, float v)
        {
            // The opening keeps its half width of .78 up to 2.6, then narrows along a parabola to
            // zero at 4.05: at 3.325 it is .78 * .75 = .585.
            float px = (u - .5f) * w, py = v * h, half = .78f * (py < 2.6f ? 1 : 1 - MathF.Pow((py - 2.6f) / 1.45f, 2));
            // The noise makes the top ragged, and the last term lifts the middle by up to .175 so
            // that stone tends to remain over the point.
            if (u < 0 || u > 1 || v > .62f + .42f * Fractal(u * 2.6f + salt, 5, 2) + (.5f - MathF.Abs(u - .5f)) * .35f)
                return Cell.None;
            return MathF.Abs(px) < half && py > .75f && py < 4.05f ? Cell.None : Cell.Brick;
        }
        Brickwork.Lay(b, 9, 16, Brickwork.Flat(0, 0, .2f, w, h), Plan, Brickwork.Stone(p),
            p.Joint, p.Top, s.Next(99), .5f);
        b.Paint(p.StoneLight);
        // The side tubes follow the edge of the opening in Plan and meet just above its point.
        // Their coordinates must change with the .78, .75, 2.6 and 4.05 used there.
        for (int side = -1; side <= 1; side += 2)
            b.Tube([
                new(side * .78f, .75f, .2f, .075f, .12f), new(side * .78f, 2.6f, .2f, .075f, .12f),
                new(side * .62f, 3.35f, .2f, .07f, .12f), new(0, 4.10f, .2f, .06f, .12f)
            ], 6, 3);
        b.Tube([new(0, .75f, .12f, .05f, .06f), new(0, 2.7f, .12f, .045f, .06f), new(-.38f, 3.45f, .12f, .04f, .05f)],
            5, 3);
        // The right branch starts at 2.6, below the top of the upright at 2.7, so the fork has no
        // gap.
        b.Tube([new(0, 2.6f, .12f, .045f, .06f), new(.36f, 3.2f, .12f, .03f, .05f)], 5, 2);
        Dress(b, p, .8f, .3f);
        s.Stand(b, x, z, 0, size, 0, 56);
        for (int i = -1; i <= 1; i++) s.Contact(x + i * 1.1f * size, z + .3f, 1.2f);
    }

    /// <summary>A pale castle in the distance draws the eye.</summary>
    public static void Keep(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        // Each entry gives a tower's x, radius and height. Measures are in large units that the
        // .34 in Stand brings down: 11.5 becomes 3.91 at size 1.
        foreach (var (tx, r, h) in new[]
        {
            (0f, 1.3f, 11.5f), (-2.6f, .9f, 8.6f), (2.4f, 1.0f, 7.6f), (-4.6f, .8f, 6.2f), (4.6f, .7f, 5.6f)
        })
        {
            b.Paint(0xd8d4d8).Lathe(new(tx, 0, 0),
                [(r, 0), (r * .92f, h - 1), (r * 1.25f, h - .6f), (r * 1.25f, h), (r * .6f, h)], 10);
            b.Paint(p.Roof).Lathe(new(tx, h, 0), [(r * 1.3f, 0), (r * .7f, r * 1.5f), (.02f, r * 3.6f)], 10);
        }
        b.Paint(0xc8c4cc).Box(new(0, 2.2f, -.3f), new(5, 2.4f, .8f), .1f);
        s.Stand(b, x, z, 0, .34f * size, 0);
    }
}
