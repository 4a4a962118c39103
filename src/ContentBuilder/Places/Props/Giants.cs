/*
 * Builds large desert props from tubes, boxes and balls and sets them on a Site. Each method fills
 * a fresh MeshBuilder in model units around the origin, y up and front towards +z, then passes it
 * to s.Stand with position and size. Paint, Square, Flat and Place stay in force until changed, so
 * call order decides how a part looks. Recolor tests the vertices that exist at that moment, so
 * parts added later keep their paint. Head, Hand and Guard end with Heap, which builds a separate
 * mesh of sand around their feet.
 */
using System.Numerics;
using Brightmere.ContentBuilder.Figures;
using Brightmere.Engine;
using static Brightmere.Engine.Noise;

namespace Brightmere.ContentBuilder.Places;

/// <summary>Half-buried colossi and what else the sand gives back.</summary>
public static class Giants
{
    /// <summary>A sleeping king's head, leaning out of the dune.</summary>
    public static void Head(Site s, float x, float z, float size)
    {
        var p = s.Palette;
        var b = new MeshBuilder();
        uint face = p.StoneLight, dark = MeshBuilder.Mix(p.StoneDark, 0x5a3040, .65f);
        // the headcloth, in bands
        b.Square = 2.5f;
        (float y, float w, float d)[] shape =
        [
            (-.3f, 1.85f, .75f), (.6f, 1.72f, .80f), (1.6f, 1.42f, .88f), (2.4f, 1.22f, .92f),
            (2.95f, .95f, .78f), (3.2f, .45f, .40f), (3.24f, .05f, .05f)
        ];
        // Reads the headcloth outline at a height by linear interpolation between the two entries
        // of shape around y, then widens it by grow. At y = 1.1 the entries at .6 and 1.6 apply
        // with t = .5, so the half width is 1.57 plus grow.
        Ring Fold(float y, float grow)
        {
            // FindLastIndex gives -1 below the first entry, and the last entry has no k + 1, so
            // the clamp keeps k between 0 and 5. The heights must stay sorted and distinct, or t
            // uses the wrong span or divides by zero.
            int k = Math.Clamp(Array.FindLastIndex(shape, q => q.y <= y), 0, shape.Length - 2);
            float t = (y - shape[k].y) / (shape[k + 1].y - shape[k].y);
            return new(0, y, -.28f, shape[k].w + (shape[k + 1].w - shape[k].w) * t + grow,
                shape[k].d + (shape[k + 1].d - shape[k].d) * t + grow);
        }
        // Thirteen bands of .27 run from -.28 to 3.23, just inside the outline's -.3 to 3.24. A
        // band starts .05 wider than the outline and ends flush with it, so its lower edge stands
        // out over the band beneath like a fold.
        for (int i = 0; i < 13; i++)
            b.Paint(i % 2 == 0 ? p.Cloth : p.Gold).Tube([
                Fold(-.28f + i * .27f, .05f), Fold(-.28f + (i + .5f) * .27f, .03f), Fold(-.28f + (i + 1) * .27f, 0)
            ], 26, 1, open: true);
        b.Square = 2.25f;
        b.Paint(face);
        b.Canvas(() => b.Tube([
            new(0, -.2f, .05f, .55f, .50f), new(0, .25f, .22f, .68f, .62f), new(0, .75f, .25f, .90f, .72f),
            new(0, 1.5f, .22f, 1.0f, .76f), new(0, 2.2f, .15f, .96f, .72f), new(0, 2.55f, .05f, .85f, .6f)
        ], 26, 5));
        // worn patches
        b.Recolor(0,
            v => v.Normal.Z > .2f && v.Pos.Z > .2f && Fractal(v.Pos.X * 2.3f + 7, v.Pos.Y * 2.3f, 3) > .64f
                ? MeshBuilder.Mix(p.StoneDark, face, .4f) : 0u);
        b.Paint(face).Tube([
            new(0, 1.72f, .93f, .085f, .07f), new(0, 1.4f, 1.05f, .12f, .12f), new(0, 1.16f, 1.12f, .20f, .17f),
            new(0, 1.06f, 1.0f, .15f, .10f)
        ], 9, 3);
        // Written for the +x half of the face; Mirrored supplies the other half, so eyes, brows
        // and ears stay in step.
        b.Mirrored(() =>
        {
            b.Paint(dark).Decal(.42f, 1.585f, .31f, .13f, .02f, .04f); // closed lids with a painted line
            b.Paint(MeshBuilder.Mix(face, 0xffffff, .2f)).Decal(.42f, 1.645f, .25f, .10f, .05f, .04f);
            b.Paint(p.Cloth).Decal(.70f, 1.57f, .14f, .03f, .03f, -.25f);
            b.Paint(dark).Decal(.43f, 1.93f, .33f, .06f, .03f, .08f);
            b.Paint(face).Ball(new(1.02f, 1.45f, .12f), new(.12f, .26f, .17f), 8, 6);
        });
        b.Paint(dark).Decal(0, .80f, .30f, .055f, .03f);
        b.Paint(MeshBuilder.Mix(face, 0xd08070, .3f)).Decal(0, .74f, .24f, .065f, .05f);
        b.Decal(0, .86f, .24f, .045f, .05f);
        // a crown band with a sun
        b.Square = 2.5f;
        b.Paint(p.Gold).Tube([
            new(0, 2.30f, -.08f, 1.14f, .92f), new(0, 2.32f, -.08f, 1.20f, .98f),
            new(0, 2.56f, -.10f, 1.17f, .96f), new(0, 2.58f, -.1f, 1.08f, .88f)
        ], 24);
        b.Square = 2;
        b.Paint(p.Gold).Ball(new(0, 2.62f, .84f), new(.26f, .26f, .10f), 12, 6);
        b.Paint(0xe85a40).Ball(new(0, 2.62f, .92f), new(.16f, .16f, .07f), 10, 5);
        b.Place = Matrix4x4.Identity;
        // Leaning waits until all parts exist, so that face, cloth and crown move as one. The x
        // rotation tips the head back, the z rotation tips it towards -x, and the drop of .35
        // comes after both, so it stays vertical: (0, 3, 0) ends near (-.59, 2.58, -.30).
        for (int i = 0; i < b.Vertices.Count; i++) // lean
        {
            var v = b.Vertices[i]; var m = Matrix4x4.CreateRotationX(-.10f) * Matrix4x4.CreateRotationZ(.20f);
            v.Pos = Vector3.Transform(v.Pos, m) - new Vector3(0, .35f, 0);
            v.Normal = Vector3.TransformNormal(v.Normal, m);
            b.Vertices[i] = v;
        }
        s.Stand(b, x, z, .22f, size, 2.3f * size, 64);
        Heap(s, x - 1.3f * size, z + .7f, 1.1f * size); Heap(s, x + 1.5f * size, z + .6f, .9f * size);
    }

    /// <summary>A giant's hand that reaches out of the ground.</summary>
    public static void Hand(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder { Square = 2.6f };
        b.Paint(p.StoneLight).Tube([
            new(0, -.3f, 0, .46f, .36f), new(0, .35f, 0, .44f, .33f), new(0, .62f, 0, .50f, .32f),
            new(0, 1.15f, .02f, .66f, .30f), new(0, 1.45f, .02f, .64f, .24f)
        ], 16, 2);
        b.Paint(p.Gold).Tube([new(0, .18f, 0, .46f, .36f), new(0, .19f, 0, .55f, .44f), new(0, .42f, 0, .54f, .43f),
            new(0, .43f, 0, .45f, .35f)], 16);
        for (int i = 0; i < 4; i++)
        {
            // Outer fingers 0 and 3 are shorter. Finger 2 is cut to .55 of its length and ends in
            // a blunt ring of .12 instead of .06, a broken stump: its tip is at 1.87, where finger
            // 1 reaches 2.32.
            float px = (i - 1.5f) * .325f, l = (i == 0 || i == 3 ? .78f : 1.0f) * (i == 2 ? .55f : 1),
                bend = .12f + i * .05f, fan = (i - 1.5f) * .10f;
            b.Paint(MeshBuilder.Mix(p.StoneLight, p.StoneDark, .1f * i)).Tube([
                new(px, 1.32f, .02f, .155f, .16f), new(px + fan * .4f, 1.32f + l * .45f, .06f, .15f, .15f),
                new(px + fan * .45f, 1.32f + l * .48f, .06f, .165f, .165f),
                new(px + fan, 1.32f + l * .86f, .10f + bend, .135f, .135f),
                new(px + fan * 1.2f, 1.32f + l, .16f + bend, i == 2 ? .12f : .06f, .08f)
            ], 10);
        }
        // The thumb sets no paint, so it keeps the tone of the last finger, three tenths of the
        // way to StoneDark.
        b.Tube([
            new(-.52f, .75f, .05f, .18f, .17f), new(-.86f, 1.1f, .16f, .16f, .16f),
            new(-.98f, 1.45f, .24f, .13f, .13f), new(-.98f, 1.62f, .27f, .05f, .05f)
        ], 10, 2);
        b.Recolor(0, v => Fractal(v.Pos.X * 2.4f + 9, v.Pos.Y * 2.4f + v.Pos.Z, 3) > .64f ? p.StoneDark : 0u);
        s.Stand(b, x, z, .35f, size, 1.2f * size, 48); Heap(s, x, z + .4f, .8f * size);
    }

    /// <summary>Sand blown against a thing.</summary>
    public static void Heap(Site s, float x, float z, float size)
    {
        // The colour is the site's own tone at this spot, brightened by two percent, so the heap
        // blends into the ground around it.
        var b = new MeshBuilder(); uint sand = Picture.Hex(s.Tone(x, z).AsVector3() * 1.02f);
        b.Paint(sand, 0, .2f).Tube([
            new(-1.6f, -.05f, 0, .05f, .05f), new(-.7f, .0f, 0, .20f, .5f),
            new(.1f, .02f, 0, .29f, .7f), new(.9f, .0f, 0, .16f, .5f), new(1.5f, -.05f, 0, .04f, .05f)
        ], 12, 3, Vector3.UnitY);
        s.Stand(b, x, z, 0, size, 0, 20);
    }

    /// <summary>The ribs of something that was very large.</summary>
    public static void Ribs(Site s, float x, float z, float size)
    {
        var b = new MeshBuilder(); const uint bone = 0xfff4dc, old = 0xd8b898;
        for (int i = 0; i < 6; i++)
        {
            // Heights peak near i = 2.2, off the middle, so the cage is uneven: 1.86 for the first
            // rib, 2.62 for i = 2, 1.64 for the last. cut snaps the front half of rib 4 at .55,
            // while its back half keeps the full h.
            float px = (i - 2.5f) * .78f, h = 2.7f - MathF.Abs(i - 2.2f) * .38f, cut = i == 4 ? .55f : 1;
            b.Paint(bone).Tube([
                new(px, -.1f, .7f, .13f, .12f, old), new(px - .1f, h * .55f * cut, .95f, .12f, .10f),
                new(px + .05f, h * .93f * cut, .4f, .09f, .08f), new(px + .3f, h * 1.0f * cut, -.45f, .02f, .02f)
            ], 8, 4);
            b.Paint(old).Tube([new(px, -.1f, -.9f, .12f, .10f), new(px - .1f, h * .5f, -1.15f, .11f, .09f),
                new(px + .1f, h * .95f, -.6f, .03f, .03f)], 7, 3);
        }
        for (int i = 0; i < 8; i++)
            b.Paint(i % 2 == 0 ? bone : old)
                .Ball(new((i - 3.5f) * .62f, .08f + .05f * MathF.Sin(i), -.1f), new(.30f, .20f, .26f), 8, 5);
        s.Stand(b, x, z, .1f, size, 2.2f * size, 56);
    }

    /// <summary>
    /// Stacks nine four-sided steps. Their corners point along the diagonal, which turns the flat
    /// sides to the axes, so r measures to a corner and a side lies at r divided by the square root
    /// of 2.
    /// </summary>
    public static void Pyramid(Site s, float x, float z, float size)
    {
        var b = new MeshBuilder { Flat = true };
        var p = s.Palette;
        const int steps = 9;
        var corner = Vector3.Normalize(new(1, 0, 1));
        for (int i = 0; i < steps; i++)
        {
            // The cast matters: with integer division i / steps would be 0 and the steps would all
            // be equally wide. As written, r falls from 3.4 to .38 at the gold tip.
            float r = 3.4f * (1 - i / (float)steps), y = i * .42f;
            b.Paint(i == steps - 1 ? p.Gold : MeshBuilder.Mix(p.StoneLight, p.StoneDark, i % 2 * .35f)).Tube([
                new(0, y - .05f, 0, r, r), new(0, y + .42f, 0, r * .96f, r * .96f)
            ], 4, 1, corner);
        }
        s.Stand(b, x, z, .35f, size, 0, 30);
    }

    public static void Obelisk(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder(); float h = 3.4f;
        b.Paint(p.StoneDark).Box(new(0, .14f, 0), new(.58f, .18f, .50f), .05f);
        b.Paint(p.StoneLight).Box(new(0, .40f, 0), new(.46f, .12f, .40f), .04f);
        b.Flat = true;
        b.Paint(p.StoneLight).Tube([
            new(0, .45f, 0, .46f, .46f), new(0, h * .33f, 0, .42f, .42f),
            new(0, h * .66f, 0, .38f, .38f), new(0, h, 0, .34f, .34f)
        ], 4, 1, Vector3.Normalize(new(1, 0, 1)));
        b.Paint(p.Gold, 0, .12f).Tube([new(0, h, 0, .36f, .36f), new(0, h + .5f, 0, .01f, .01f)], 4, 1,
            Vector3.Normalize(new(1, 0, 1)));
        b.Flat = false;
        // One number from the site seeds a private generator, so the signs take no further draws
        // from s. Reordering the NextSingle calls below changes their sizes.
        var r = new Random(s.Next(99));
        for (int i = 0; i < 7; i++) // signs in two colours
        {
            // f follows the tapering front side, which lies at the corner radius divided by the
            // square root of 2. For i = 6 the shaft at y = 2.89 has radius .358, so its side is at
            // .253; the sign's front reaches .249 + .02 = .269 and stands out by about .016.
            float y = .85f + i * .34f, w = .30f - i * .008f, f = .315f - i * .011f;
            b.Paint(i % 2 == 0 ? p.Cloth : 0xc8503c)
                .Box(new(-w * .35f, y, f), new(.05f + r.NextSingle() * .05f, .05f + r.NextSingle() * .06f, .02f), .01f);
            b.Paint(i % 2 == 1 ? p.Cloth : p.Gold).Box(new(w * .35f, y + .02f, f),
                new(.04f + r.NextSingle() * .04f, .04f + r.NextSingle() * .08f, .02f), .01f);
        }
        s.Stand(b, x, z, .12f, size, .95f * size, 44);
    }

    /// <summary>A seated statue, headless, knee-deep in sand: the temple's row of guards.</summary>
    public static void Guard(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder { Square = 2.8f };
        b.Paint(p.StoneDark).Box(new(0, .8f, -.45f), new(.72f, .95f, .42f), .08f);
        b.Paint(p.StoneLight).Tube([
            new(0, .7f, -.1f, .50f, .36f), new(0, 1.4f, -.12f, .46f, .32f), new(0, 2.05f, -.14f, .68f, .36f),
            new(0, 2.28f, -.14f, .50f, .26f), new(0, 2.42f, -.12f, .22f, .2f)
        ], 16, 3);
        bool head = s.Next(3) > 0;
        if (head)
        {
            b.Tube([new(0, 2.35f, -.05f, .22f, .22f), new(0, 2.62f, .0f, .30f, .28f), new(0, 2.95f, 0, .30f, .28f),
                new(0, 3.12f, -.04f, .18f, .18f)], 12, 2);
            // Marks where the headcloth starts, so the stripes leave body and head alone. They are
            // .13 high: y = 2.7 gives floor 20, even, so Cloth; y = 2.8 gives 21, so Gold.
            int f = b.Vertices.Count;
            b.Tube([
                new(0, 2.15f, -.2f, .55f, .2f), new(0, 2.6f, -.16f, .47f, .26f), new(0, 3.0f, -.12f, .40f, .30f),
                new(0, 3.24f, -.1f, .22f, .2f)
            ], 14, 3);
            b.Recolor(f, v => MathF.Floor(v.Pos.Y / .13f) % 2 == 0 ? p.Cloth : p.Gold);
        }
        b.Mirrored(() =>
        {
            b.Paint(p.StoneLight).Tube([new(.28f, .95f, -.1f, .22f, .22f), new(.30f, .98f, .65f, .22f, .22f)], 10,
                1, Vector3.UnitX);
            b.Tube([new(.30f, 1.05f, .66f, .20f, .20f), new(.30f, -.1f, .70f, .19f, .20f)], 10);
            b.Tube([
                new(.66f, 2.08f, -.12f, .15f, .17f), new(.70f, 1.5f, -.05f, .14f, .15f),
                new(.55f, 1.22f, .25f, .12f, .12f), new(.34f, 1.2f, .55f, .11f, .08f)
            ], 9, 2);
        });
        b.Paint(p.Cloth).Box(new(0, .78f, .62f), new(.14f, .42f, .06f), .02f);
        b.Paint(p.Gold).Tube([new(0, 2.02f, .14f, .42f, .10f), new(0, 2.18f, .04f, .46f, .16f)], 12);
        b.Square = 2;
        // Adding the site's x to the noise position gives guards along a row different patches,
        // although they share one shape.
        b.Recolor(0, v => Fractal(v.Pos.X * 2 + x, v.Pos.Y * 2 + v.Pos.Z, 3) > .66f ? p.StoneDark : 0u);
        s.Stand(b, x, z, 0, size, 1.3f * size, 52); Heap(s, x, z + .9f * size, .75f * size);
    }

    /// <summary>Stepped pylons of a temple front.</summary>
    public static void Temple(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        foreach (int side in new[] { -1, 1 })
        {
            // Maps the unit square to a wall: u runs across, v runs up. The wall is 2.5 wide at
            // the foot and 2.0 at the top, 4.2 high, and leans back from z = .5 to .28.
            Brickwork.Lay(b, 6, 12, (u, v) => new(side * 2.1f + (u - .5f) * (2.5f - v * .5f), v * 4.2f, .5f - v * .22f),
                (u, v) => u < 0 || u > 1 ? Cell.None : Cell.Brick, Brickwork.Stone(p),
                p.Joint, p.Top, 8 + side, .7f, .03f, .05f);
            b.Paint(p.Gold).Box(new(side * 2.1f, 4.28f, .05f), new(1.15f, .10f, .45f), .04f);
            b.Paint(p.Cloth).Box(new(side * 2.1f, 4.46f, .03f), new(1.2f, .10f, .5f), .05f);
            b.Paint(p.Cloth).Box(new(side * 2.1f, 2.3f, .46f), new(.18f, 1.0f, .05f), .02f);
            b.Paint(p.Gold).Ball(new(side * 2.1f, 3.1f, .48f), new(.30f, .30f, .08f), 12, 5);
        }
        b.Paint(p.StoneLight).Box(new(0, 2.9f, .05f), new(1.0f, .32f, .4f), .05f);
        b.Paint(p.Gold).Ball(new(0, 2.95f, .48f), new(.24f, .24f, .08f), 12, 5);
        foreach (int side in new[] { -1, 1 })
            b.Paint(p.Cloth).Tube([new(side * .22f, 2.95f, .47f, .10f, .04f), new(side * .8f, 3.02f, .47f, .05f, .03f)],
                6, 1, Vector3.UnitY);
        b.Paint(0x6a4048).Box(new(0, 1.3f, -.2f), new(.9f, 1.4f, .1f), .02f);
        // The centre stays at y = .08 while the half height grows by .09, so the tops rise from
        // .16 to .25 and .34 and the rest goes below ground.
        for (int i = 0; i < 3; i++)
            b.Paint(p.StoneLight).Box(new(0, .08f, 1.0f - i * .3f), new(1.3f - i * .1f, .08f + i * .09f, .3f), .03f);
        s.Stand(b, x, z, 0, size, 0, 60);
        for (int i = -2; i <= 2; i++) s.Contact(x + i * 1.1f * size, z + .6f, 1.3f);
    }
}
