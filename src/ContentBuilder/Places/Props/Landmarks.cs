/*
 * Builds town scenery as meshes and places each piece on a Site. A builder models its piece around
 * the local origin in unscaled units, with +Z as the front, collecting shapes in one MeshBuilder
 * and passing it to Stand with the position and size. Halos, contacts, clumps and neighbouring
 * props do not go through that mesh, so their positions take x, z and size by hand. The
 * MeshBuilder keeps state between calls: a shape takes the last Paint, and Place moves shapes
 * until it is set back to Identity. Builders that pass 0 as Stand's sixth argument add their own
 * Contact calls. Toadstool and Sail return a Prop that does the building when it is invoked.
 */
using System.Numerics;
using Brightmere.ContentBuilder.Figures;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Places;

/// <summary>What each city is remembered by.</summary>
public static class Landmarks
{
    // ---- Nettlewick: breakfast under a hollow oak ----

    /// <summary>A bakery inside an oak as wide as a house, its oven door open.</summary>
    public static void OakBakery(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder(); const uint bark = 0x8a6048, dark = 0x5e4038;
        b.Paint(bark).Tube([
            new(0, -.2f, 0, 2.5f, 1.9f), new(0, .25f, 0, 1.95f, 1.5f), new(.05f, 1.1f, 0, 1.62f, 1.3f),
            new(-.05f, 2.6f, 0, 1.5f, 1.2f), new(0, 3.7f, 0, 1.62f, 1.25f), new(0, 4.5f, 0, 1.3f, 1.0f)
        ], 30, 5);
        // Runs while the mesh holds only the trunk, so the roots, boughs and oven added later keep
        // their own paint. Moving it further down would recolour them too.
        b.Recolor(0, v =>
        {
            // The angle is taken from the normal, so the noise pattern runs around the trunk. The
            // tests go in order: noise below .42 gives dark bark and above .6 light bark at any
            // height, and only the band between can turn green below .5.
            float a = MathF.Atan2(v.Normal.Z, v.Normal.X), n = Noise.Fractal(a * 5, v.Pos.Y * .7f, 2);
            return n < .42f ? dark : n > .6f ? 0xac7e58u : v.Pos.Y < .5f ? 0x7a9440u : 0u;
        });
        // The angles run from .2 to 2.96 radians, inside 0 to pi, so the sine stays positive and
        // the seven roots spread over the front half only.
        for (int i = 0; i < 7; i++)
        {
            float a = .2f + i * .46f, c = MathF.Cos(a), d = MathF.Sin(a);
            b.Paint(bark).Tube([
                new(c * 1.5f, .8f, d * 1.2f, .22f, .22f), new(c * 2.2f, .2f, d * 1.7f, .26f, .2f),
                new(c * 3.1f, -.08f, d * 2.3f, .06f, .05f)
            ], 8, 3);
        }
        foreach (int side in new[] { -1, 1 })
            b.Paint(bark).Tube([
                new(side * .9f, 3.2f, .2f, .5f, .45f), new(side * 2.3f, 4.3f, .3f, .34f, .32f),
                new(side * 4.0f, 4.9f, .2f, .14f, .14f)
            ], 12, 4);
        // the oven: a round stone mouth with fire in it
        b.Paint(0x3a2020).Tube([new(0, 1.15f, 1.15f, .66f, .66f), new(0, 1.15f, 1.36f, .66f, .66f)], 18,
            1, Vector3.UnitX);
        // Starts at 1.34, just behind the stone mouth's front at 1.36, and ends at 1.38, so the
        // glowing disc shows in front without sharing a plane with the stone.
        b.Paint(0xff9a30, 0, 1).Tube([new(0, 1.02f, 1.34f, .52f, .46f), new(0, 1.02f, 1.38f, .46f, .40f)], 14,
            1, Vector3.UnitX);
        b.Paint(0xffe08a, 0, 1).Ball(new(0, .88f, 1.38f), new(.30f, .22f, .05f), 10, 5);
        for (int i = 0; i < 13; i++)
        {
            // Thirteen stones share a full turn. At radius .76 that gives each about .367 of arc,
            // and a stone is .33 long (half-size .165), which leaves a thin joint between
            // neighbours.
            float a = i * MathF.Tau / 13;
            // The rotation comes first, so the stone turns about its own centre before it is moved
            // out to the ring. With the factors swapped, the offset itself would be rotated as
            // well.
            b.Place = Matrix4x4.CreateRotationZ(a) * Matrix4x4.CreateTranslation(MathF.Cos(a) * .76f,
                1.15f + MathF.Sin(a) * .76f, 1.36f);
            b.Paint(MeshBuilder.Mix(p.StoneLight, p.StoneDark, i % 3 * .45f))
                .Box(default, new(.13f, .165f, .16f), .04f);
        }
        // Without this reset the tray, loaves, windows and sign would inherit the turn and offset
        // of the last oven stone.
        b.Place = Matrix4x4.Identity;
        b.Paint(p.Wood).Box(new(0, .30f, 1.62f), new(1.0f, .06f, .24f), .03f);
        // Loaves stand .44 apart and are .425 wide (2 * 1.25 * .17), so they nearly touch. Their
        // undersides reach y .31, below the tray's top at .36, so they sit pressed into the board.
        for (int i = 0; i < 4; i++) Loaf(b, new(-.66f + i * .44f, .43f, 1.62f), .17f);
        foreach (int side in new[] { -1, 1 }) // round windows
        {
            b.Paint(p.Wood).Tube([new(side * 1.0f, 2.35f, 1.05f, .34f, .34f),
                new(side * 1.02f, 2.35f, 1.18f, .34f, .34f)], 14, 1, Vector3.UnitX);
            b.Paint(p.Glow, 0, .9f).Tube([new(side * 1.02f, 2.35f, 1.19f, .26f, .26f),
                new(side * 1.02f, 2.35f, 1.21f, .25f, .25f)], 12, 1, Vector3.UnitX);
            b.Paint(p.Wood).Box(new(side * 1.02f, 2.35f, 1.22f), new(.02f, .27f, .015f), .005f);
            // Has no Paint of its own and takes the wood colour from the upright bar, with which
            // it forms the window cross.
            b.Box(new(side * 1.02f, 2.35f, 1.22f), new(.27f, .02f, .015f), .005f);
        }
        // the sign: a loaf on chains
        b.Paint(p.Wood).Box(new(0, 2.9f, 1.42f), new(.62f, .30f, .05f), .04f);
        b.Paint(p.Gold).Box(new(0, 3.22f, 1.42f), new(.66f, .04f, .07f), .02f);
        Loaf(b, new(0, 2.86f, 1.50f), .26f);
        b.Paint(0x9a5a44).Lathe(new(1.5f, 3.3f, .5f),
            [(.22f, 0), (.20f, 1.3f), (.27f, 1.34f), (.27f, 1.5f), (.16f, 1.5f)], 10);
        s.Stand(b, x, z, 0, size, 2.6f * size, 72);
        // The halo is outside the mesh, so the oven's local height 1.1 and its forward offset 1.7
        // are multiplied by size here.
        s.Halo(x, 1.1f * size, z + 1.7f * size, 1.5f * size, 0xff9a40);
        foreach (var (cx, cy, cz, r, k) in new[]
        {
            (-3.6f, 5.2f, .3f, 1.15f, 0), (-2.3f, 5.1f, .8f, 1.2f, 1),
            (-.8f, 4.95f, 1.1f, 1.1f, 0), (.8f, 4.85f, 1.15f, 1.1f, 1), (2.4f, 5.1f, .8f, 1.2f, 0),
            (3.9f, 5.2f, .3f, 1.05f, 1), (0, 6.3f, 0, 1.5f, 0), (-4.6f, 4.8f, .5f, .7f, 0), (4.8f, 4.7f, .5f, .7f, 1)
        })
            s.Clump(new Vector3(x, 0, z) + new Vector3(cx, cy, cz) * size, r * size, k, 1);
    }

    /// <summary>
    /// Adds one loaf centred on at, with all measures as multiples of r so that tray and sign can
    /// share it. The three pale cuts sit at -.6r, 0 and .6r, raised and pushed towards +Z, so they
    /// show only from the front and above. It draws under the caller's current Place and leaves the
    /// cut colour as the current paint.
    /// </summary>
    static void Loaf(MeshBuilder b, Vector3 at, float r)
    {
        b.Paint(0xd8924a).Ball(at, new(r * 1.25f, r * .72f, r * .8f), 10, 6);
        for (int i = -1; i <= 1; i++)
            b.Paint(0xf8dca0).Ball(at + new Vector3(i * r * .6f, r * .42f, r * .45f),
                new(r * .10f, r * .26f, r * .3f), 6, 4);
    }

    /// <summary>A toadstool that somebody lives in.</summary>
    public static Prop Toadstool(uint cap) => (s, x, z, size) =>
    {
        // The returned Prop captures only the cap colour. Palette and mesh are fetched and built
        // anew on each invocation, so one Prop can be placed repeatedly without mixing geometry.
        var p = s.Palette; var b = new MeshBuilder();
        b.Paint(0xf6ead0).Lathe(default,
            [(1.12f, -.1f), (1.08f, .3f), (.92f, 1.1f), (.86f, 1.9f), (.98f, 2.15f)], 20, 3);
        b.Paint(0xe8c8a0).Lathe(new(0, 2.0f, 0), [(.9f, .1f), (1.9f, .16f), (2.0f, .22f)], 24);
        b.Paint(cap).Lathe(new(0, 2.15f, 0),
            [(2.02f, 0), (2.04f, .12f), (1.82f, .62f), (1.25f, 1.12f), (.55f, 1.42f), (.02f, 1.50f)], 26, 3);
        foreach (var (a, up, r) in new[]
        {
            (.1f, .42f, .26f), (-.75f, .62f, .20f), (.85f, .66f, .22f), (.3f, .98f, .17f),
            (-.35f, 1.12f, .15f), (1.35f, .35f, .2f), (-1.3f, .32f, .22f)
        })
        {
            // Estimates the cap's radius at height up, so that a spot lies on the surface. For up
            // = .42 it is 2 * sqrt(1 - .1764 / 2.3) - .02, about 1.90. Max keeps the root's
            // argument from going negative for a height above about 1.52; the highest spot here is
            // 1.12.
            float reach = 2.0f * MathF.Sqrt(MathF.Max(0, 1 - up * up / 2.3f)) - .02f;
            // Angle 0 points to the front and positive angles lead towards +X, because sine drives
            // X and cosine drives Z. The listed angles stay within 1.35 either way, so the spots
            // are all on the front half.
            b.Paint(0xfff4e0).Ball(new(MathF.Sin(a) * reach, 2.15f + up, MathF.Cos(a) * reach),
                new(r, r * .8f, r * .5f), 9, 5);
        }
        // a round door, a window, a crooked stovepipe
        b.Paint(p.StoneLight).Tube([new(-.25f, .62f, .92f, .50f, .62f), new(-.25f, .62f, 1.06f, .50f, .62f)], 16,
            1, Vector3.UnitX);
        b.Paint(p.Cloth).Tube([new(-.25f, .60f, 1.05f, .40f, .53f), new(-.25f, .60f, 1.10f, .38f, .51f)], 16,
            1, Vector3.UnitX);
        b.Paint(p.Gold).Ball(new(-.02f, .6f, 1.12f), new(.05f, .05f, .05f), 6, 4);
        b.Paint(p.Wood).Tube([new(.50f, 1.35f, .72f, .25f, .25f), new(.54f, 1.35f, .84f, .25f, .25f)], 12,
            1, Vector3.UnitX);
        b.Paint(p.Glow, 0, .85f).Tube([new(.54f, 1.35f, .84f, .19f, .19f), new(.545f, 1.35f, .86f, .19f, .19f)], 12,
            1, Vector3.UnitX);
        b.Paint(0x6a6a78).Tube([new(1.0f, 2.9f, -.2f, .13f, .13f), new(1.1f, 3.6f, -.2f, .13f, .13f),
            new(1.3f, 3.95f, -.2f, .13f, .13f)], 9, 2);
        b.Paint(0x4a4a58).Lathe(new(1.33f, 3.95f, -.2f), [(.2f, 0), (.16f, .12f), (.02f, .22f)], 9);
        // The fourth argument changes sign with the side of x = 0 on which the prop stands,
        // mirroring the two sides; x of exactly 0 gets -.25.
        s.Stand(b, x, z, x < 0 ? .25f : -.25f, size, 1.7f * size, 56);
    };

    /// <summary>A table that has been laid for a hundred years.</summary>
    public static void Breakfast(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder(); const float w = 1.25f, top = .78f;
        // Box takes a centre and half-sizes: with both at top / 2, the legs run from the ground to
        // exactly .78. The same reading applies to the other boxes.
        foreach (float px in new[] { -w + .15f, w - .15f })
            b.Paint(p.Wood).Box(new(px, top / 2, 0), new(.07f, top / 2, .28f), .03f);
        // Plank centres fall at -1, -.5, 0, .5 and 1 with a half-width of .25, so the planks meet
        // edge to edge and fill the table from -1.25 to 1.25.
        for (int i = 0; i < 5; i++)
            b.Paint(i % 2 == 0 ? 0xf8f0e0u : 0xece4d4u, 0, .6f)
                .Box(new(-w + (i + .5f) * w * .4f, top, 0), new(w * .2f, .04f, .45f), .005f);
        // Ten columns of width .25 cover the same 2.5 as the planks. The squares' centre at z .462
        // less their half-depth .012 is .45, the front edge of the table top, so the cloth hangs
        // flush against it.
        for (int i = 0; i < 10; i++) // a checked cloth
            for (int k = 0; k < 2; k++)
                b.Paint((i + k) % 2 == 0 ? p.Cloth : 0xfffaf0).Box(
                    new(-w + (i + .5f) * w / 5, top - .09f - k * .12f, .462f), new(w / 10, .06f, .012f), .002f);
        // teapot, cups, toast, eggs
        b.Paint(0xf8f4ff, .3f).Lathe(new(-.1f, top + .04f, 0), [
            (.16f, 0), (.27f, .12f), (.28f, .24f), (.18f, .38f), (.07f, .42f), (.05f, .50f), (.01f, .52f)
        ], 14, 2);
        b.Paint(p.Cloth).Lathe(new(-.1f, top + .18f, 0), [(.275f, 0), (.292f, .02f), (.292f, .08f), (.275f, .10f)], 14);
        b.Paint(0xf8f4ff).Tube([new(.13f, top + .16f, 0, .07f, .07f), new(.32f, top + .26f, 0, .05f, .05f),
            new(.40f, top + .42f, 0, .035f, .035f)], 7, 2);
        // The handle keeps the spout's colour, so a Paint put between the two would change it.
        b.Tube([new(-.34f, top + .34f, 0, .03f, .03f), new(-.50f, top + .26f, 0, .03f, .03f),
            new(-.36f, top + .12f, 0, .03f, .03f)], 6, 3);
        // Each slice rises .065 and is .06 thick, leaving a sliver between slices, while the .01
        // sideways step makes the stack lean.
        for (int i = 0; i < 5; i++)
            b.Paint(i % 2 == 0 ? 0xe0a050u : 0xf4cc84u)
                .Box(new(.70f + i * .01f, top + .07f + i * .065f, .02f), new(.17f, .03f, .17f), .025f);
        b.Paint(0xffe060).Box(new(.74f, top + .41f, .02f), new(.06f, .03f, .06f), .01f);
        foreach (float px in new[] { -.95f, -.62f, 1.05f })
        {
            b.Paint(0xf8f4ff).Lathe(new(px, top + .04f, .2f),
                [(.13f, 0), (.14f, .015f), (.06f, .02f), (.085f, .11f), (.07f, .11f)], 10);
            // The drink lies at top + .13 while the cup's rim is at top + .15, so it stays visibly
            // below the edge.
            b.Paint(0x9a5a30).Lathe(new(px, top + .13f, .2f), [(.07f, 0), (.01f, .004f)], 8);
        }
        foreach (float px in new[] { -.8f, .5f })
        {
            b.Paint(p.Wood).Box(new(px, .42f, .95f), new(.24f, .04f, .20f), .03f);
            b.Box(new(px - .17f, .2f, .95f), new(.03f, .2f, .15f), .01f);
            b.Box(new(px + .17f, .2f, .95f), new(.03f, .2f, .15f), .01f);
        }
        s.Stand(b, x, z, x < 0 ? .10f : -.10f, size, 1.4f * size, 56);
    }

    // ---- Lowgate: the gate has left ----

    /// <summary>A wall with two towers and a gateway that holds nothing but broken hinges and a view.</summary>
    public static void EmptyGate(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder(); const float half = 1.9f, high = 3.0f, w = 8.4f, h = 5.2f;
        // Decides for a point of the wall, given as fractions across and up, whether brick stands
        // there. px is the distance from the middle line and py the height. The opening is
        // everything within 1.9 of the middle below height 3, plus a round head of radius about
        // 1.82 above it. At u = .5, v = .9, py is 4.68 and 1.68 squared is 2.82, under 3.32, so it
        // is open; at v = .95 the square is 3.76, so it is brick. Points outside 0 to 1 across are
        // empty.
        Cell Plan(float u, float v)
        {
            float px = MathF.Abs((u - .5f) * w), py = v * h;
            return u is < 0 or > 1 ? Cell.None : px < half
                && (py < high || px * px + (py - high) * (py - high) < half * half * .92f) ? Cell.None : Cell.Brick;
        }
        Brickwork.Lay(b, 17, 15, Brickwork.Flat(0, 0, .5f, w, h), Plan, Brickwork.Stone(p),
            p.Joint, p.StoneLight, 11, 1.1f);
        for (int i = 0; i < 13; i++) // the arch's own stones
        {
            // The half step centres the stones inside their shares of the half circle, so none
            // lies on the springing line and the seventh, i = 6, stands at exactly a quarter turn.
            float a = MathF.PI * (i + .5f) / 13;
            b.Place = Matrix4x4.CreateRotationZ(a) * Matrix4x4.CreateTranslation(MathF.Cos(a) * (half + .12f),
                high + MathF.Sin(a) * (half + .08f), .45f);
            // Stone 6 is the keystone at the crown. Changing the number of stones means changing
            // this index too, and an even number has no middle stone.
            b.Paint(i == 6 ? p.Gold : MeshBuilder.Mix(p.StoneLight, 0xffffff, i % 2 * .4f))
                .Box(default, new(.26f, .235f, .22f), .05f);
        }
        b.Place = Matrix4x4.Identity;
        b.Paint(p.StoneLight).Box(new(0, h + .10f, .2f), new(w / 2 + .1f, .12f, .6f), .05f);
        // Starts at -3.75 and steps .94, which gives nine battlements, the last near 3.77. The
        // next would be at 4.71, well past the limit of 4.2, so float rounding cannot change the
        // count. Each one draws a value from s.Rand, so another spacing also changes the number of
        // draws.
        for (float cx = -w / 2 + .45f; cx < w / 2; cx += .94f)
            b.Paint(MeshBuilder.Mix(p.StoneLight, p.StoneDark, s.Rand(.5f)))
                .Box(new(cx, h + .44f, .45f), new(.28f, .26f, .22f), .06f);
        foreach (int side in new[] { -1, 1 })
            for (int i = 0; i < 3; i++) // torn hinges, one of them still holding a plank
            {
                float y = .7f + i * 1.05f;
                b.Paint(p.Iron, .4f).Box(new(side * (half + .02f), y, .62f), new(.18f, .10f, .06f), .02f);
                b.Tube([new(side * (half - .05f), y - .1f, .66f, .06f, .06f),
                    new(side * (half - .05f), y + .12f, .66f, .06f, .06f)], 7);
                // The torn end droops by .03 + i * .06, so higher hinges hang lower from their
                // pins: .03, .09 and .15.
                b.Tube([
                    new(side * (half - .08f), y, .66f, .05f, .035f),
                    new(side * (half - .42f), y - .03f - i * .06f, .72f, .035f, .02f)
                ], 5, 1, Vector3.UnitY);
            }
        // Hangs the plank at x -1.48, the same x as the torn tips on the left, and just under the
        // top one, which ends at y 2.65.
        b.Place = Matrix4x4.CreateRotationZ(.32f) * Matrix4x4.CreateTranslation(-half + .42f, 2.52f, .72f);
        b.Paint(p.Wood).Box(default, new(.34f, .11f, .03f), .015f);
        b.Place = Matrix4x4.Identity;
        s.Stand(b, x, z, 0, size, 0, 72);
        foreach (int side in new[] { -1, 1 })
        {
            // The towers and cloths are placed on the site by themselves and are not part of b. At
            // 4.6 the tower centres lie just beyond the wall's ends at 4.2.
            Masonry.Tower(1.15f, 5.0f)(s, x + side * 4.6f * size, z - .1f, size);
            Cloths.Hanging(s, x + side * 2.95f * size, z + .72f * size, 4.5f * size, size * 1.15f);
        }
        // Skipping -1, 0 and 1 leaves the gateway free: the remaining contacts lie at 2.4 and 3.6
        // to either side, beyond the opening's half-width of 1.9.
        for (int i = -3; i <= 3; i++) if (i is < -1 or > 1) s.Contact(x + i * 1.2f * size, z + .9f, 1.4f);
    }

    /// <summary>The office that was put where the gate used to be: forms in towers, a bell,
    /// a rope that keeps order.</summary>
    public static void Counter(Site s, float x, float z, float size)
    {
        // The fixed seed makes the paper stacks repeat from call to call. Each sheet takes two
        // draws, so changing a stack's height shifts the jitter of the stacks after it.
        var p = s.Palette; var b = new MeshBuilder(); var r = new Random(4);
        b.Paint(p.Wood).Box(new(0, .42f, 0), new(.80f, .42f, .30f), .04f);
        b.Paint(MeshBuilder.Mix(p.Wood, 0xffd090, .35f)).Box(new(0, .88f, 0), new(.92f, .05f, .40f), .03f);
        for (int i = 0; i < 3; i++)
            b.Paint(MeshBuilder.Mix(p.Wood, 0xffd090, .18f))
                .Box(new((i - 1) * .5f, .42f, .31f), new(.21f, .30f, .02f), .02f);
        foreach (var (px, pz, n) in new[]
        {
            (-.66f, 0f, 17), (-.32f, -.08f, 8), (.62f, -.05f, 25), (1.25f, .1f, 14), (-1.3f, .05f, 22)
        })
        {
            // Stacks further than 1 from the middle miss the counter, whose top reaches .92 to
            // each side, so they start on the ground. The others start at .93, the top face of the
            // counter (.88 + .05).
            float foot = MathF.Abs(px) > 1 ? .0f : .93f;
            // Blue is tested before yellow: sheet 17 meets both conditions (17 % 7 = 3 and 17 % 5
            // = 2) and comes out blue. The step of .042 against a thickness of .038 keeps the
            // sheets apart.
            for (int i = 0; i < n; i++)
                b.Paint(i % 7 == 3 ? 0x88b8f0u : i % 5 == 2 ? 0xf8d890u : 0xfffaf0u).Box(
                    new(px + (r.NextSingle() - .5f) * .07f, foot + .02f + i * .042f,
                        pz + (r.NextSingle() - .5f) * .05f),
                    new(.14f, .019f, .18f), .004f);
        }
        b.Paint(p.Gold, .6f).Lathe(new(.16f, .93f, .18f),
            [(.11f, 0), (.11f, .02f), (.09f, .08f), (.03f, .11f), (.02f, .14f)], 10);
        b.Paint(0x283858).Lathe(new(-.02f, .93f, .12f), [(.05f, 0), (.055f, .07f), (.02f, .09f)], 7);
        b.Paint(0xffffff).Tube([new(-.02f, .98f, .12f, .008f, .02f), new(.10f, 1.32f, .08f, .008f, .07f),
            new(.14f, 1.42f, .08f, .002f, .002f)], 5, 2);
        foreach (float px in new[] { -1.75f, 1.75f })
        {
            b.Paint(p.Gold, .5f).Lathe(new(px, 0, .45f),
                [(.20f, 0), (.18f, .05f), (.04f, .09f), (.035f, .85f), (.08f, .92f), (.02f, 1.0f)], 9);
        }
        // The middle point at y .62 lies below both ends, .86 at the post and .80 at the counter,
        // which gives the rope its sag.
        foreach (int side in new[] { -1, 1 })
            b.Paint(0xc83048).Tube([
                new(side * 1.75f, .86f, .45f, .035f, .035f), new(side * 1.3f, .62f, .47f, .035f, .035f),
                new(side * .86f, .80f, .35f, .035f, .035f)
            ], 6, 4, Vector3.UnitZ);
        s.Stand(b, x, z, 0, size, 1.2f * size, 56);
    }

    /// <summary>A cauldron of soup on a tripod, with bowls that wait.</summary>
    public static void Soup(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        for (int i = 0; i < 3; i++)
        {
            // A step of 2.1 is close to a third of a turn (2.094), so the legs spread almost
            // evenly before they meet at height 2.1.
            float a = i * 2.1f + .5f;
            b.Paint(p.Iron)
                .Tube([new(MathF.Cos(a) * .8f, 0, MathF.Sin(a) * .6f, .045f, .045f), new(0, 2.1f, 0, .035f, .035f)], 6);
        }
        b.Paint(p.Iron).Tube([new(0, 2.05f, 0, .02f, .02f), new(0, 1.1f, 0, .02f, .02f)], 5);
        // The last two points share a height and go inwards from .58 to .48, which gives the pot a
        // flat lip. Its rim ends at 1.12.
        b.Paint(0x3c3c50, .3f).Lathe(new(0, .42f, 0), [
            (.20f, 0), (.48f, .14f), (.56f, .36f), (.50f, .58f), (.58f, .64f), (.58f, .70f), (.48f, .70f)
        ], 16, 2);
        // The soup lies at 1.05, below the rim at 1.12, and its radius .49 slightly exceeds the
        // lip's inner .48, so no gap shows around it.
        b.Paint(0xf0a040, 0, .3f).Lathe(new(0, 1.05f, 0), [(.49f, 0), (.02f, .03f)], 14);
        foreach (var (px, pz, c) in new[] { (.2f, .1f, 0xe85a30u), (-.2f, .15f, 0x6cb050u), (0f, -.2f, 0xfff0c0u) })
            b.Paint(c).Ball(new(px, 1.09f, pz), new(.09f, .05f, .09f), 6, 4);
        for (int i = 0; i < 5; i++)
        {
            float a = i * 1.26f;
            b.Paint(p.Wood).Tube([
                new(MathF.Cos(a) * .4f, .06f, MathF.Sin(a) * .35f, .06f, .06f),
                new(MathF.Cos(a) * .06f, .16f, 0, .05f, .05f)
            ], 6, 1, Vector3.UnitY);
            b.Paint(0xff8a28, 0, 1).Tube([
                new(MathF.Cos(a) * .18f, .1f, MathF.Sin(a) * .16f, .10f, .10f),
                new(MathF.Cos(a) * .2f, .38f, MathF.Sin(a) * .18f, .005f, .005f)
            ], 6, 2);
        }
        b.Paint(p.Wood).Box(new(1.25f, .36f, 0), new(.42f, .36f, .30f), .04f);
        // Two layers of three: i % 3 chooses the column and the integer division i / 3 the layer.
        // Bowl 4 lands at x 1.25, y .81, the middle of the upper layer; the lower layer rests on
        // the crate's top at .72.
        for (int i = 0; i < 6; i++)
            b.Paint(i % 2 == 0 ? p.Cloth : 0xffffff)
                .Lathe(new(1.05f + i % 3 * .2f, .72f + i / 3 * .09f, .02f), [(.05f, 0), (.10f, .07f), (.08f, .07f)], 9);
        s.Stand(b, x, z, 0, size, 1.1f * size, 48); s.Halo(x, .35f * size, z + .4f, .9f * size, 0xff9030);
    }

    // ---- Candlerest: the light they keep until she is back ----

    /// <summary>Steps covered with candles, and above them the round frame where a moon would fit.</summary>
    public static void CandleStair(Site s, float x, float z, float size)
    {
        // One seeded generator serves the candles and then the stones of the frame, so altering
        // the candle loop also changes the tints of the ring above.
        var p = s.Palette; var b = new MeshBuilder(); var r = new Random(12);
        const int steps = 6;
        for (int i = 0; i < steps; i++)
        {
            // w is a half-width. Each step up is .36 narrower per side, .36 higher and .42 further
            // back, so the sixth has w 1.3, y 1.8 and front -.6.
            float w = 3.1f - i * .36f, y = i * .36f, front = 1.5f - i * .42f;
            b.Paint(MeshBuilder.Mix(p.StoneLight, p.StoneDark, i % 2 * .35f))
                .Box(new(0, y + .17f, front - 1.0f), new(w, .19f, 1.05f), .05f);
            // The gap to the next candle is drawn anew each time, between .17 and .30. The draw
            // also happens after a skipped position, since continue still runs the loop's
            // increment.
            for (float px = -w + .16f; px < w; px += .17f + r.NextSingle() * .13f)
            {
                // Leaves an aisle .84 wide on the lower five steps; the sixth is filled right
                // across.
                if (MathF.Abs(px) < .42f && i < 5) continue; // a way up
                // Candles stand .06 to .28 behind front, ahead of the next step's face at front -
                // .37, so none is buried in it. top is y + .36, the upper face of this step's box,
                // and the possible height grows with the step.
                float h = .12f + r.NextSingle() * (.22f + i * .03f), c = .035f + r.NextSingle() * .022f,
                    pz = front - .06f - r.NextSingle() * .22f, top = y + .36f;
                b.Paint(r.Next(4) == 0 ? 0xe8b8d8u : 0xfff0d8u, 0, .35f).Tube([
                    new(px, top, pz, c * 1.3f, c * 1.3f), new(px, top + .04f, pz, c, c),
                    new(px, top + h, pz, c * .9f, c * .9f)
                ], 5);
                b.Paint(0xffd868, 0, 1).Tube([
                    new(px, top + h, pz, .026f, .026f), new(px, top + h + .05f, pz, .032f, .032f),
                    new(px, top + h + .14f, pz, .002f, .002f)
                ], 4);
            }
        }
        // the empty frame: stone, with a crescent of silver left in it
        var heart = new Vector3(0, 3.9f, -.9f);
        for (int i = 0; i < 20; i++)
        {
            // Leaves out the stones at 54 and 72 degrees, which breaks the ring at the upper
            // right. They are skipped before the tint is drawn, so they use up no random value.
            float a = i * MathF.Tau / 20; if (i is 3 or 4) continue;
            b.Place = Matrix4x4.CreateRotationZ(a)
                * Matrix4x4.CreateTranslation(heart + new Vector3(MathF.Cos(a), MathF.Sin(a), 0) * 1.55f);
            b.Paint(MeshBuilder.Mix(p.StoneLight, p.StoneDark, r.NextSingle()))
                .Box(default, new(.17f, .235f, .20f), .05f);
        }
        b.Place = Matrix4x4.Identity;
        for (int i = 0; i < 14; i++)
        {
            // Each piece covers .17 radians but starts only .16 after the last, so neighbours
            // overlap and no seam opens. The sine swells the width from about .03 at the tips to
            // .24 in the middle, which makes the crescent.
            float a0 = 2.2f + i * .16f, a1 = a0 + .17f, w = .24f * MathF.Sin(MathF.PI * (i + .5f) / 14);
            b.Paint(0xc4d0f4, 0, .85f).Tube([
                new(MathF.Cos(a0) * 1.15f, heart.Y + MathF.Sin(a0) * 1.15f, heart.Z, w, .06f),
                new(MathF.Cos(a1) * 1.15f, heart.Y + MathF.Sin(a1) * 1.15f, heart.Z, w, .06f)
            ], 6, 1, Vector3.UnitX);
        }
        s.Stand(b, x, z, 0, size, 0, 80);
        for (int i = -2; i <= 2; i++)
        {
            s.Contact(x + i * 1.2f * size, z + .9f, 1.5f);
            s.Halo(x + i * 1.15f * size, (1.35f - MathF.Abs(i) * .25f) * size, z + 1.3f * size, 1.1f * size, 0xffa850);
        }
        s.Halo(x - .7f * size, 3.9f * size, z - .5f * size, 1.3f * size, 0x6474b8);
    }

    /// <summary>A tower that stopped halfway through falling; its stones still hang in the air.</summary>
    public static void FallingTower(Site s, float x, float z, float size)
    {
        var p = s.Palette;
        var b = new MeshBuilder();
        var r = new Random(3);
        // The sign of x sets the side of the fall, so the tower leans away from x = 0; at exactly
        // 0 it leans towards +X. The upper half, loose stones and halo all take their direction
        // from lean.
        float lean = x < 0 ? -.34f : .34f, h = 3.4f;
        // The noise varies the cut-off height with u, so the top edge breaks off unevenly around
        // the tower instead of in a level line.
        Brickwork.Lay(b, 9, 10, Brickwork.Round(0, 0, 0, h, v => 1.15f - v * .1f),
            (u, v) => u is < 0 or > 1 || v > .74f + .3f * Noise.At(u * 7, 3) ? Cell.None : Cell.Brick,
            Brickwork.Stone(p), p.Joint, p.Top, 9, .3f);
        // Tilts the upper half about its own base, then lifts it to h + .55 and shifts it sideways
        // by about .40 in the direction of the lean.
        var up = Matrix4x4.CreateRotationZ(-lean) * Matrix4x4.CreateTranslation(MathF.Sin(lean) * 1.2f, h + .55f, 0);
        // Marks where the upper half begins. It must be read after the lower wall is laid and
        // before the upper one, because the loop below moves everything from this index on.
        int first = b.Vertices.Count;
        Brickwork.Lay(b, 9, 6, Brickwork.Round(0, 0, 0, 2.0f, v => 1.06f + v * .12f),
            (u, v) => u is < 0 or > 1 || v < .3f * Noise.At(u * 6, 9) ? Cell.None : Cell.Brick, Brickwork.Stone(p),
            p.Joint, p.Top, 5, .3f);
        Masonry.Cone(b, p, 0, 2.0f, 0, 1.5f, 2.4f);
        b.Paint(p.Glow, 0, 1).Box(new(.1f, 1.1f, 1.12f), new(.13f, .28f, .03f), .03f);
        // The upper half is built upright at the origin and moved here as a whole: bricks, roof
        // and window together. Normals go through TransformNormal, which ignores the translation,
        // and a pure rotation keeps their length. The loop must run before the loose stones are
        // added, or they would be tilted too.
        for (int i = first; i < b.Vertices.Count; i++)
        {
            var v = b.Vertices[i];
            v.Pos = Vector3.Transform(v.Pos, up);
            v.Normal = Vector3.TransformNormal(v.Normal, up);
            b.Vertices[i] = v;
        }
        for (int i = 0; i < 16; i++)
        {
            var turn = Matrix4x4.CreateFromYawPitchRoll(r.NextSingle() * 3, r.NextSingle() * 3, r.NextSingle() * 3);
            // Sideways the stones range from -.9 to 1.7, counted in the direction of the lean, and
            // in height from 3.1 to 4.4, around the break between the two halves.
            var at = new Vector3(MathF.Sign(lean) * (r.NextSingle() * 2.6f - .9f),
                h - .3f + r.NextSingle() * 1.3f, r.NextSingle() * 1.6f - .2f);
            b.Place = turn * Matrix4x4.CreateTranslation(at);
            b.Paint(MeshBuilder.Mix(p.StoneLight, p.StoneDark, r.NextSingle())).Box(
                default, new Vector3(.20f, .12f, .15f) * (.6f + r.NextSingle() * .7f), .03f);
        }
        b.Place = Matrix4x4.Identity;
        s.Stand(b, x, z, 0, size, 1.7f * size, 64);
        s.Halo(x + MathF.Sin(lean) * 2.2f * size, (h + 1.6f) * size, z + 1.2f * size, .8f * size);
    }

    // ---- Sootwell: the best post office on the island ----

    /// <summary>A boiler as big as a house: letters go in, steam comes out.</summary>
    public static void PostOffice(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder(); const uint copper = 0xc8743c, plate = 0x8a4a3c;
        b.Paint(p.StoneDark).Box(new(0, .5f, 0), new(2.7f, .62f, 1.25f), .08f);
        // Everything up to the reset is raised by .75, so heights written in between are that much
        // lower than in the finished mesh: the fire door at 1.35 ends up at 2.1.
        b.Place = Matrix4x4.CreateTranslation(0, .75f, 0);
        for (int i = 0; i < 3; i++)
            b.Paint(p.StoneLight).Box(new(0, .08f + i * .12f, 1.75f - i * .25f), new(1.1f - i * .1f, .09f, .3f), .03f);
        b.Paint(copper, .55f).Lathe(new(0, .75f, 0), [
            (1.55f, 0), (1.95f, .45f), (2.05f, 1.3f), (1.85f, 2.2f), (1.25f, 2.85f), (.55f, 3.1f), (.45f, 3.2f)
        ], 28, 3);
        foreach (float y in new[] { .55f, 1.55f, 2.3f })
        {
            // Picks a radius close to the boiler's bulge at the band's height: 2.0 at .55, 2.07 at
            // 1.55 and 1.78 at 2.3. Moving a band or reshaping the boiler means adjusting these as
            // well.
            float r = y < 1 ? 2.0f : y < 2 ? 2.07f : 1.78f;
            b.Paint(plate, .4f).Lathe(new(0, .75f + y, 0),
                [(r - .02f, -.09f), (r + .07f, -.08f), (r + .06f, .08f), (r - .04f, .09f)], 28);
            for (int i = 0; i < 15; i++)
            {
                // Fifteen rivets reach 1.47 radians to either side of the front, just short of a
                // quarter turn, so the back of the band has none.
                float a = (i - 7) * .21f;
                b.Paint(p.Gold, .5f).Ball(new(MathF.Sin(a) * (r + .08f), .75f + y, MathF.Cos(a) * (r + .08f)),
                    new(.05f, .05f, .05f), 5, 3);
            }
        }
        // the fire door, and above it an envelope of brass
        b.Paint(p.Iron, .3f).Tube([new(0, 1.35f, 1.90f, .74f, .74f), new(0, 1.35f, 2.12f, .72f, .72f)], 20,
            1, Vector3.UnitX);
        // The fire begins at 2.11, inside the iron, whose front is at 2.12, and ends at 2.14, so
        // the two faces do not lie in one plane and flicker.
        b.Paint(0xff6a1c, 0, 1).Tube([new(0, 1.35f, 2.11f, .56f, .56f), new(0, 1.35f, 2.14f, .54f, .54f)], 18,
            1, Vector3.UnitX);
        b.Paint(0xffd060, 0, 1).Ball(new(0, 1.2f, 2.14f), new(.36f, .30f, .05f), 12, 5);
        for (int i = -2; i <= 2; i++) b.Paint(p.Iron).Box(new(i * .21f, 1.35f, 2.19f), new(.028f, .55f, .03f), .01f);
        b.Paint(0xf8e4c4, 0, .8f).Box(new(0, 2.72f, 1.86f), new(.70f, .44f, .04f), .02f);
        foreach (int side in new[] { -1, 1 })
        {
            // Both strokes run from an upper corner down to the same middle point, forming the V
            // of an envelope's flap; the red seal then covers the joint.
            b.Paint(0xa05a48, 0, .7f).Tube(
                [new(side * .66f, 3.10f, 1.92f, .03f, .02f), new(0, 2.70f, 1.92f, .03f, .02f)], 5, 1, Vector3.UnitZ);
        }
        b.Paint(0xd83028, 0, .8f).Ball(new(0, 2.68f, 1.94f), new(.12f, .12f, .05f), 9, 4);
        // chimneys, and tubes that carry letters away
        foreach (var (px, h, r) in new[] { (-.9f, 2.1f, .24f), (0f, 3.0f, .34f), (.95f, 1.7f, .22f) })
        {
            // The profile starts .5 below the chimney's base so that it sinks into the boiler's
            // sloping shoulder. It then flares to a crown and turns inwards to .8r at the top.
            b.Paint(p.StoneDark).Lathe(new(px, 3.2f, -.2f),
                [(r * 1.1f, -.5f), (r, h - .4f), (r * 1.35f, h - .3f), (r * 1.35f, h), (r * .8f, h)], 12);
            // The ember disc's radius of .82r is slightly more than the crown's inner .8r, so it
            // closes the mouth without a gap.
            b.Paint(0xff7a20, 0, 1).Lathe(new(px, 3.2f + h, -.2f), [(r * .82f, 0), (.02f, .03f)], 10);
        }
        // From here heights count from the ground again, which the letterboxes rely on: centre .62
        // and half-height .62 put their feet at 0.
        b.Place = Matrix4x4.Identity;
        foreach (int side in new[] { -1, 1 })
        {
            b.Paint(p.Gold, .6f).Tube([
                new(side * 1.6f, 3.3f, .4f, .17f, .17f), new(side * 2.5f, 3.7f, .4f, .17f, .17f),
                new(side * 3.3f, 3.2f, .4f, .17f, .17f),
                new(side * 3.45f, 1.4f, .5f, .17f, .17f), new(side * 3.45f, .3f, .6f, .17f, .17f)
            ], 10, 5, Vector3.UnitZ);
            // a letterbox that is full
            b.Paint(0xc83028, .2f).Box(new(side * 3.45f, .62f, .75f), new(.34f, .62f, .28f), .10f);
            b.Paint(0x301820).Box(new(side * 3.45f, .92f, 1.03f), new(.20f, .035f, .02f), .01f);
            b.Paint(0xfff0d8).Box(new(side * 3.45f, .96f, 1.06f), new(.13f, .07f, .02f), .01f);
        }
        s.Stand(b, x, z, 0, size, 2.6f * size, 80);
        s.Halo(x, 2.1f * size, z + 2.4f * size, 1.5f * size, 0xff7a28);
        // These heights include the .75 lift and lie just above the chimney mouths: 3.2 + 2.1 +
        // .75 = 6.05 for the first. Changing a chimney's height means changing its entry here.
        foreach (var (px, y) in new[] { (-.9f, 6.1f), (0f, 7.0f), (.95f, 5.7f) })
            s.Halo(x + px * size, y * size, z, .8f * size, 0xff6a20);
    }

    /// <summary>An anvil under a hammer as heavy as a horse.</summary>
    public static void Forge(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        foreach (float px in new[] { -.85f, .85f })
            b.Paint(p.Wood).Box(new(px, 1.4f, -.2f), new(.13f, 1.4f, .16f), .04f);
        b.Paint(p.Wood).Box(new(0, 2.75f, -.2f), new(1.1f, .14f, .2f), .05f);
        // The rod ends at 1.9, just inside the hammer head, whose top is at 1.93, so the two look
        // joined.
        b.Paint(p.Iron, .5f).Tube([new(0, 2.7f, -.1f, .08f, .08f), new(0, 1.9f, -.1f, .08f, .08f)], 8);
        b.Paint(0x6c6c88, .6f).Box(new(0, 1.65f, -.05f), new(.42f, .28f, .30f), .06f);
        b.Paint(p.Gold, .5f).Box(new(0, 1.74f, -.05f), new(.44f, .05f, .32f), .03f);
        b.Paint(p.StoneDark).Box(new(0, .2f, 0), new(.48f, .22f, .36f), .06f);
        // The anvil is stacked with small overlaps: the foot ends at .42, the waist spans .38 to
        // .66, and the face below starts at .61. Face and horn keep this paint.
        b.Paint(0x50506c, .5f).Box(new(0, .52f, 0), new(.22f, .14f, .20f), .04f);
        b.Box(new(0, .72f, 0), new(.46f, .11f, .24f), .04f);
        b.Tube([new(-.44f, .74f, 0, .12f, .10f), new(-.85f, .78f, 0, .02f, .02f)], 8, 1, Vector3.UnitZ);
        b.Paint(0xffb040, 0, 1).Box(new(.05f, .86f, .02f), new(.28f, .035f, .06f), .01f);
        s.Stand(b, x, z, 0, size, 1.0f * size, 48); s.Halo(x, .9f * size, z + .3f, .6f * size, 0xffa040);
    }

    // ---- Halfpast: the clock that means it ----

    /// <summary>A clock's face as big as a market, half sunk in the sand, its hands at half past twelve.</summary>
    public static void BuriedClock(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder(); const float r = 2.9f;
        var heart = new Vector3(0, 2.95f, 0);
        // Draws a flat round slab facing the front, as a short tube along Z between two depths at
        // the height of the clock's centre. Successive calls get smaller and reach further
        // forward, from 0 through .10, .14 and .17 to .20, so each leaves a ring of the one behind
        // it visible.
        void Disc(float radius, float from, float to, uint c, float gloss = 0, int sides = 40) =>
            b.Paint(c, gloss, .7f).Tube([new(0, heart.Y, from, radius, radius), new(0, heart.Y, to, radius, radius)],
                sides, 1, Vector3.UnitX);
        Disc(r + .28f, -.5f, .0f, p.Gold, .4f);
        Disc(r + .12f, .0f, .10f, p.Cloth);
        Disc(r - .05f, .08f, .14f, 0xf0dcb4);
        Disc(r * .62f, .13f, .17f, p.Gold);
        Disc(r * .58f, .16f, .20f, 0xe4c898);
        for (int i = 0; i < 60; i++)
        {
            // Sine for X and cosine for Y put mark 0 at the top and count clockwise, as a clock
            // does; the rotation by -a below matches this. Every fifth mark is an hour.
            float a = i * MathF.Tau / 60; var way = new Vector3(MathF.Sin(a), MathF.Cos(a), 0); bool hour = i % 5 == 0;
            if (heart.Y + way.Y * r < -.2f) continue;
            b.Place = Matrix4x4.CreateRotationZ(-a)
                * Matrix4x4.CreateTranslation(heart + way * (r * (hour ? .82f : .93f)) + new Vector3(0, 0, .18f));
            // Hour marks divisible by 15, those at twelve, three, six and nine, are wider than the
            // other hours.
            b.Paint(hour ? p.Cloth : p.Gold)
                .Box(default, hour ? new(i % 15 == 0 ? .12f : .07f, .30f, .06f) : new(.018f, .05f, .03f), .01f);
            // Twelve gets a second bar beside the first, using the same Place and paint, so it
            // must stay inside the loop before the next mark changes them.
            if (i == 0) b.Box(new(.26f, 0, 0), new(.07f, .30f, .06f), .01f);
        }
        b.Place = Matrix4x4.Identity;
        // Draws one hand turned clockwise from twelve by a radians, with a short tail behind the
        // pivot. The width jumps from .6w to 1.7w between .62 and .66 of the length and then runs
        // to a point, which forms the arrowhead. At depth .30 the hands pass in front of the hour
        // marks, which end at .24. Place is reset before returning.
        void Hand(float a, float length, float w, uint c)
        {
            b.Place = Matrix4x4.CreateRotationZ(-a) * Matrix4x4.CreateTranslation(heart + new Vector3(0, 0, .30f));
            b.Paint(c, .3f).Tube([
                new(0, -.35f, 0, w * .8f, .05f), new(0, 0, 0, w, .05f), new(0, length * .62f, 0, w * .6f, .05f),
                new(0, length * .66f, 0, w * 1.7f, .05f), new(0, length, 0, .01f, .03f)
            ], 4, 1, Vector3.UnitX);
            b.Place = Matrix4x4.Identity;
        }
        // Half past twelve: the hour hand stands half of one twelfth of a turn past the top, 15
        // degrees, and the minute hand points straight down.
        Hand(MathF.Tau * .5f / 12, 1.65f, .13f, 0xd8503c); Hand(MathF.PI, 2.2f, .10f, 0x2c5a78);
        b.Paint(p.Gold, .6f).Ball(heart + new Vector3(0, 0, .36f), new(.24f, .24f, .12f), 14, 6);
        // Must follow the last shape, since it tilts whatever the mesh holds. Subtracting heart
        // first and adding it afterwards makes the clock turn about its centre instead of the
        // ground point; the top moves back by about .46 at the rim and then a little towards -X.
        for (int i = 0; i < b.Vertices.Count; i++) // it sank to one side, leaning back
        {
            var v = b.Vertices[i]; var m = Matrix4x4.CreateRotationX(-.16f) * Matrix4x4.CreateRotationZ(.10f);
            v.Pos = Vector3.Transform(v.Pos - heart, m) + heart;
            v.Normal = Vector3.TransformNormal(v.Normal, m);
            b.Vertices[i] = v;
        }
        s.Stand(b, x, z, 0, size, 0, 72);
        // The heaps are placed on the site apart from the mesh, so they stay level while the clock
        // tilts, and they stand in front of its lower edge.
        foreach (var (px, k) in new[] { (-2.6f, 1.25f), (-.9f, .95f), (1.0f, 1.1f), (2.7f, 1.35f) })
            Giants.Heap(s, x + px * size, z + .55f, k * size);
        for (int i = -2; i <= 2; i++) s.Contact(x + i * size, z + .8f, 1.4f);
    }

    /// <summary>A sail of cloth on slanting poles: the only shade there is.</summary>
    public static Prop Sail(int tone) => (s, x, z, size) =>
    {
        var p = s.Palette;
        var b = new MeshBuilder();
        // Tone 0 selects the cloth colour, 1 the roof colour and any other number gold; the second
        // cloth colour always makes the alternate stripes.
        uint a = tone == 0 ? p.Cloth : tone == 1 ? p.Roof : p.Gold, c = p.Cloth2;
        Vector3[] corners =
            [new(-1.7f, 2.5f, .9f), new(1.5f, 2.1f, 1.1f), new(1.8f, 3.2f, -1.0f), new(-1.4f, 3.5f, -1.1f)];
        foreach (var q in corners)
        {
            // The foot is set further out than the corner (1.18 and 1.15 times), so the pole
            // slants inwards and ends .12 above the cloth.
            b.Paint(p.Wood)
                .Tube([new(q.X * 1.18f, 0, q.Z * 1.15f, .05f, .05f), new(q.X * .99f, q.Y + .12f, q.Z, .04f, .04f)], 6);
            b.Paint(p.Gold).Ball(new(q.X * .99f, q.Y + .16f, q.Z), new(.07f, .08f, .07f), 6, 4);
        }
        // Index of the sail's first vertex, read after the poles are built; the triangles below
        // count from it, so no shape may come between this line and the grid.
        const int n = 8; int first = b.Vertices.Count;
        for (int j = 0; j <= n; j++)
            for (int i = 0; i <= n; i++)
            {
                // The middle hangs by .55 and the free edges by .16 at their midpoints. Both terms
                // come to zero at the corners, so the cloth stays fastened to its poles.
                float u = i / (float)n, v = j / (float)n,
                    sag = .55f * MathF.Sin(MathF.PI * u) * MathF.Sin(MathF.PI * v)
                        + .16f * MathF.Sin(MathF.PI * (j is 0 or n ? u : v)) * (i is 0 or n || j is 0 or n ? 1 : 0);
                // The corners are listed around the sail, so the back edge runs from 3 to 2 to go
                // the same way as the front edge from 0 to 1. Swapping them would twist the cloth.
                var q = Vector3.Lerp(Vector3.Lerp(corners[0], corners[1], u),
                    Vector3.Lerp(corners[3], corners[2], u), v);
                // Set anew for each vertex because the last argument follows the sag's shape: 0
                // along the edges and .25 in the middle.
                b.Paint(0, 0, 0, 1, .25f * MathF.Sin(MathF.PI * u) * MathF.Sin(MathF.PI * v));
                // The stripe changes every two columns: 0 and 1 take a, 2 and 3 take c, and so on.
                // The normal is a simple approximation that leans sideways with u and is not
                // computed from the sag.
                b.AddRaw(q - new Vector3(0, sag, 0),
                    Vector3.Normalize(new((u - .5f) * .8f, 1, .35f)), i / 2 % 2 == 0 ? a : c);
            }
        for (int j = 0; j < n; j++)
            for (int i = 0; i < n; i++)
            {
                // A row holds n + 1 = 9 vertices, so k + 9 is the neighbour in the next row. Each
                // square becomes the triangles k, k+1, k+10 and k, k+10, k+9, wound the same way;
                // the loops stop at n - 1 because each square needs the next row and column.
                int k = first + j * (n + 1) + i;
                b.Indices.AddRange([k, k + 1, k + n + 2, k, k + n + 2, k + n + 1]);
            }
        // what is sold in its shade: jugs, rugs, melons
        for (int i = 0; i < 3; i++)
            b.Paint(i == 1 ? p.Cloth : 0xd87850).Lathe(new(-1.0f + i * .42f, 0, .55f), [
                (.12f, 0), (.21f, .16f), (.19f, .34f), (.08f, .46f), (.12f, .54f)
            ], 10, 2);
        // Rolls of radius .10 are stacked only .17 apart, so they press into each other by .03 and
        // show no gap.
        for (int i = 0; i < 4; i++)
            b.Paint(i % 2 == 0 ? 0xc83c50u : p.Gold).Tube([
                new(.15f, .12f + i * .17f, .3f, .10f, .10f), new(1.25f, .12f + i * .17f, .3f, .10f, .10f)
            ], 8, 1, Vector3.UnitZ);
        s.Stand(b, x, z, 0, size, 0, 48); s.Contact(x, z + .2f, 2.3f * size); s.Contact(x + .9f, z, 1.8f * size);
    };
}
