/*
 * Builds the landmark props that give single places their character, from a blackboard to a horned
 * gatehouse. Most methods fill a MeshBuilder around the origin, front towards +z, and pass it to
 * s.Stand with position and size; Berries, Dummy and Steps instead return a Prop that does so with
 * the options they were given. Halo, Contact and Clump work in site coordinates, so their offsets
 * are scaled by size here. Paint and Place persist in the builder: a part without Paint keeps the
 * last colour, and Place goes back to identity after use, or later parts would be moved too.
 */
using System.Numerics;
using Brightmere.ContentBuilder.Figures;

namespace Brightmere.ContentBuilder.Places;

/// <summary>What single battle places are named after.</summary>
public static class Keepsakes
{
    const uint Chalk = 0xf4f4e8, Straw = 0xe8c070, Bone = 0xfff0d4, OldBone = 0xcca888;

    // ---- Whisperwood ----

    /// <summary>A lesson in counting nuts, and stumps to sit on.</summary>
    public static void Blackboard(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        foreach (float side in new[] { -1f, 1f })
            b.Paint(p.Wood).Tube([new(side * 1.1f, 0, .25f, .07f, .07f), new(side * .8f, 2.7f, -.1f, .05f, .05f)], 7);
        b.Paint(p.Wood).Box(new(0, 1.6f, .12f), new(1.35f, .85f, .05f), .04f);
        b.Paint(0x28504a).Box(new(0, 1.6f, .17f), new(1.24f, .74f, .03f), .02f);
        void Nut(float px, float py)
        {
            b.Paint(0xf0b060, 0, .3f).Ball(new(px, py, .21f), new(.12f, .15f, .02f), 10, 6);
            b.Paint(Chalk, 0, .3f).Box(new(px, py + .10f, .23f), new(.14f, .05f, .02f), .02f);
        }
        void Line(float px, float py, float wide, float high) =>
            b.Paint(Chalk, 0, .4f).Box(new(px, py, .21f), new(wide, high, .01f), .004f);
        // The board reads two nuts plus one nut equals three nuts. Plus and equals signs are made
        // of two thin bars each, and the x positions leave room for the signs between the nuts.
        Nut(-.98f, 1.9f); Nut(-.66f, 1.9f);
        Line(-.36f, 1.9f, .11f, .025f); Line(-.36f, 1.9f, .025f, .11f);
        Nut(-.06f, 1.9f);
        Line(.26f, 1.95f, .11f, .022f); Line(.26f, 1.85f, .11f, .022f);
        foreach (float nut in new[] { .54f, .80f, 1.06f }) Nut(nut, 1.9f);
        // The lines move right by .1 while their half width shrinks by .14, so the left ends step
        // in by .24 and the right ends stay nearly level, from .48 to .40.
        for (int i = 0; i < 3; i++) Line(-.3f + i * .1f, 1.5f - i * .16f, .78f - i * .14f, .022f);
        foreach (float side in new[] { -1.9f, 1.9f })
        {
            b.Paint(p.Wood).Lathe(new(side, 0, .6f), [(.36f, -.05f), (.28f, .1f), (.27f, .42f)], 11);
            b.Paint(0xf0d09c).Lathe(new(side, .42f, .6f), [(.26f, 0), (.02f, .02f)], 11);
        }
        s.Stand(b, x, z, 0, size, 1.6f * size, 52);
    }

    /// <summary>Bushes heavy with berries.</summary>
    public static Prop Berries(uint color) => (s, x, z, size) =>
    {
        var b = new MeshBuilder();
        foreach (var (at, r) in new[]
        {
            (new Vector3(-1.1f, .55f, 0), .75f), (new(.1f, .95f, -.1f), 1.0f), (new(1.3f, .6f, .1f), .8f)
        })
        {
            // The leaves go to the site directly, not into b, so their place is worked out here
            // from foot height, size and Squeeze. The berries below use the same at in model
            // units; move a bush through at, or leaves and fruit part.
            s.Clump(new Vector3(x, s.Foot(x, z, size), z) + at * size * new Vector3(Site.Squeeze(z), 1, 1), r * size,
                0, 1);
            for (int i = 0; i < 11; i++)
            {
                // Spreads berries over a ball: turning by 2.4 radians, close to the golden angle,
                // avoids visible rows, and wide is the radius of the unit sphere at height up. The
                // last berry has up = .8 and wide = .6. From i = 12 on, up would pass 1 and the
                // root would be NaN. Abs on the cosine below keeps the fruit on the front half.
                float a = i * 2.4f, up = -.5f + i * .13f, wide = MathF.Sqrt(1 - up * up);
                b.Paint(color, .7f).Ball(at + r * .95f * new Vector3(MathF.Sin(a) * wide, up * .84f,
                    MathF.Abs(MathF.Cos(a)) * wide), new(.12f), 8, 5);
            }
        }
        s.Stand(b, x, z, 0, size, 1.5f * size, 40);
    };

    /// <summary>Tiers of needles around a straight trunk.</summary>
    public static void Pine(Site s, float x, float z, float size)
    {
        var b = new MeshBuilder();
        b.Paint(0x6a4838).Tube([new(0, -.1f, 0, .24f, .24f), new(0, 4.4f, 0, .05f, .05f)], 9);
        for (int i = 0; i < 7; i++)
        {
            float y = .9f + i * .58f, r = 1.5f - i * .2f;
            uint tone = MeshBuilder.Mix(0x1f6a54, 0x58b078, i / 7f);
            // The shaded underside comes first as a shape of its own, from the trunk out to the
            // rim; the lit upper cone starts .02 below it, so the rim closes.
            b.Paint(MeshBuilder.Mix(tone, 0x103038, .45f)).Lathe(default, [(.1f, y + .1f), (r, y - .12f)], 14);
            int first = b.Vertices.Count;
            b.Paint(tone).Lathe(default, [(r, y - .14f), (r * .62f, y + .26f), (.08f, y + .95f)], 14);
            // Lights the rim of this tier: the limit lies at about .89 of r, so the ring at r
            // passes and the one at .62 r does not. Starting at first matters, since the wider
            // tiers below would also pass the test for a smaller r.
            b.Recolor(first, v => v.Pos.X * v.Pos.X + v.Pos.Z * v.Pos.Z > r * r * .8f
                ? MeshBuilder.Mix(tone, 0xd4f09c, .45f) : 0u);
        }
        s.Stand(b, x, z, s.Rand(1), size, 1.5f * size, 48);
    }

    /// <summary>Thorny runners that have tied themselves into a gate, in flower.</summary>
    public static void Brambles(Site s, float x, float z, float size)
    {
        var b = new MeshBuilder();
        for (int i = 0; i < 5; i++)
        {
            float wide = 1.5f + i * .26f, high = 2.5f + i * .22f, deep = (i % 3 - 1) * .3f;
            // A point on the runner's arch for t from 0 to 1. It goes from -wide to +wide and
            // peaks at t = .5, for i = 0 at y = 2.4. The -.1 sinks both feet into the ground, and
            // the last term makes the runner weave in depth.
            Vector3 At(float t) => new(-wide * MathF.Cos(t * MathF.PI), high * MathF.Sin(t * MathF.PI) - .1f,
                deep + .16f * MathF.Sin(t * 15 + i * 2));
            var ring = new Ring[15];
            for (int k = 0; k < ring.Length; k++)
            {
                var at = At(k / 14f);
                ring[k] = new(at.X, at.Y, at.Z, .13f, .13f);
            }
            b.Paint(i % 2 == 0 ? 0x5a3448u : 0x6c7a3au).Tube(ring, 7, 2);
            for (int k = 1; k < 14; k++)
            {
                Vector3 at = At(k / 14f), tip = at + new Vector3(at.X * .12f, .12f, .26f);
                b.Paint(0xf0d0b0).Tube([new(at.X, at.Y, at.Z, .06f, .06f), new(tip.X, tip.Y, tip.Z, .01f, .01f)], 5);
                // Thorns grow at every inner point, flowers at each fourth. Adding i shifts them
                // from runner to runner: the first flowers at k = 4, 8 and 12, the second at 3, 7
                // and 11.
                if ((k + i) % 4 != 0) continue;
                b.Paint(0xe8486c).Ball(at + new Vector3(0, 0, .2f), new(.2f, .2f, .1f), 9, 5);
                b.Paint(0xffd860).Ball(at + new Vector3(0, 0, .3f), new(.07f, .07f, .04f), 7, 4);
            }
        }
        s.Stand(b, x, z, 0, size, 1.9f * size, 52);
    }

    // ---- Crownhold ----

    /// <summary>A line of washing between two posts, with one sock of each pair.</summary>
    public static void Washing(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder(); const float half = 3.1f, high = 2.75f;
        // Height of the sagging line as a parabola: 2.75 at the posts, where at is half, and 2.33
        // in the middle. Rope and washing both ask it, so the clothes stay on the rope.
        static float Line(float at) => high - .42f * (1 - at * at / (half * half));
        foreach (float side in new[] { -half, half })
        {
            b.Paint(p.Wood).Tube([new(side, 0, 0, .09f, .09f), new(side, high + .15f, 0, .07f, .07f)], 7);
            b.Paint(p.Gold).Ball(new(side, high + .2f, 0), new(.12f), 7, 4);
        }
        for (int i = 0; i < 10; i++)
        {
            float from = half * (i / 5f - 1), to = half * ((i + 1) / 5f - 1);
            b.Paint(0xf8f0e0).Tube([new(from, Line(from), 0, .02f, .02f), new(to, Line(to), 0, .02f, .02f)], 5);
        }
        // Hangs one piece of cloth from the line. The box is centred at -length with half height
        // length, so its top edge lies at the origin; rotating before translating therefore swings
        // the piece about that edge. drop lowers it further, which lets bands and feet sit on or
        // below another piece.
        void Piece(float at, float drop, float wide, float length, uint color, float turn = 0)
        {
            b.Place = Matrix4x4.CreateRotationZ(turn) * Matrix4x4.CreateTranslation(at, Line(at) - drop, .02f);
            b.Paint(color, sway: .25f).Box(new(0, -length, 0), new(wide, length, .035f), .03f);
            b.Place = Matrix4x4.Identity;
        }
        // Garments are built of several pieces: the band here starts .8 below the line, inside a
        // sheet that is 1.24 long. The red shirt's sleeves turn by -.7 and .7, so they swing
        // outwards from its body.
        Piece(-2.35f, 0, .5f, .62f, 0xffffff); Piece(-2.35f, .8f, .5f, .06f, 0x6aa8f0);
        Piece(-1.2f, 0, .3f, .42f, 0xe8584c); Piece(-1.54f, .04f, .13f, .24f, 0xe8584c, -.7f);
        Piece(-.86f, .04f, .13f, .24f, 0xe8584c, .7f);
        Piece(-.2f, 0, .27f, .13f, 0x3c6cc8); Piece(-.33f, .2f, .12f, .38f, 0x3c6cc8, -.06f);
        Piece(-.07f, .2f, .12f, .38f, 0x3c6cc8, .06f);
        Piece(.5f, 0, .1f, .26f, 0xf8c040); Piece(.56f, .42f, .17f, .08f, 0xf8c040);
        Piece(1.15f, 0, .34f, .40f, 0xf4a8c4); Piece(1.15f, .66f, .46f, .14f, 0xf4a8c4);
        Piece(2.2f, 0, .55f, .68f, 0xfff4d8); Piece(2.2f, .3f, .55f, .07f, 0x58b078);
        Piece(2.2f, .8f, .55f, .07f, 0x58b078);
        b.Paint(p.Wood).Lathe(new(.6f, 0, .7f), [(.34f, 0), (.46f, .4f), (.38f, .4f)], 12);
        b.Paint(0xffffff).Ball(new(.5f, .42f, .7f), new(.26f, .15f, .24f), 9, 5);
        b.Paint(0xe8584c).Ball(new(.78f, .44f, .78f), new(.17f, .12f, .16f), 8, 5);
        s.Stand(b, x, z, 0, size, 0, 56);
        foreach (float side in new[] { -half, .2f, half }) s.Contact(x + side * size, z + .3f, .6f);
    }

    /// <summary>Somebody of straw to practise on, or, in iron, somebody who practises.</summary>
    public static Prop Dummy(bool armour = false) => (s, x, z, size) =>
    {
        // Straw and iron share one body; armour decides skin and gloss here and the details
        // further down. The arms set no paint and stay wood, and the head likewise takes the
        // finish of the chest.
        var p = s.Palette; var b = new MeshBuilder(); uint skin = armour ? p.StoneLight : Straw;
        float gloss = armour ? .6f : 0;
        b.Paint(p.Wood).Tube([new(0, 0, 0, .10f, .10f), new(0, 1.2f, 0, .08f, .08f)], 7);
        b.Tube([new(-.95f, 1.68f, 0, .06f, .06f), new(.95f, 1.68f, 0, .06f, .06f)], 7, 1, Vector3.UnitZ);
        b.Paint(skin, gloss).Lathe(new(0, .75f, 0), [(.26f, 0), (.36f, .2f), (.33f, .5f), (.48f, .95f), (.2f, 1.15f)],
            13, 2);
        b.Ball(new(0, 2.2f, 0), new(.33f, .36f, .32f), 12, 8);
        if (armour)
        {
            // The dark slot ends at z = .35 and the glowing strip at .36, so the glow stands just
            // proud of it and isn't buried.
            b.Paint(0x181430).Box(new(0, 2.24f, .30f), new(.22f, .05f, .05f), .02f);
            b.Paint(p.Glow, 0, 1).Box(new(0, 2.24f, .34f), new(.16f, .02f, .02f), .01f);
            b.Paint(p.Cloth).Tube([new(0, 2.5f, .1f, .05f, .1f), new(0, 2.9f, -.1f, .08f, .22f),
                new(0, 2.6f, -.55f, .03f, .08f)], 8, 3);
            foreach (float side in new[] { -.55f, .55f })
                b.Paint(skin, gloss).Ball(new(side, 1.72f, 0), new(.27f, .21f, .27f), 10, 6);
            b.Paint(p.Iron, .5f).Tube([new(.98f, 0, .1f, .03f, .03f), new(.98f, 3.0f, .1f, .03f, .03f)], 6);
            b.Paint(skin, .8f).Lathe(new(.98f, 2.95f, .1f), [(.13f, 0), (.02f, .5f)], 5);
        }
        else
        {
            // Three flattened balls make the bull's-eye. Radii of .27, .18 and .09 move forward by
            // .035 each, so the smaller ones stay visible in front of the larger.
            for (int i = 0; i < 3; i++)
                b.Paint(i % 2 == 0 ? 0xd8483cu : 0xfffaf0u).Ball(new(0, 1.35f, .40f + i * .035f),
                    new(.27f - i * .09f, .27f - i * .09f, .05f), 14, 6);
            foreach (float side in new[] { -.12f, .12f })
                b.Paint(0x3a2a30).Ball(new(side, 2.24f, .31f), new(.04f, .06f, .03f), 7, 4);
            b.Paint(0xe8ecf8, .8f).Tube([new(-.5f, 2.1f, .9f, .03f, .03f), new(.1f, 1.4f, .3f, .015f, .015f)], 6);
            b.Paint(p.Gold, .6f).Ball(new(-.5f, 2.1f, .9f), new(.14f, .14f, .09f), 9, 5);
        }
        s.Stand(b, x, z, 0, size, .7f * size, 48);
    };

    /// <summary>A drum that takes two to carry.</summary>
    public static void Drum(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder(); const float y = 1.45f;
        // One cylinder lying along z at the drum's height. Nested calls build the drum: a body of
        // 1.1, two rims of 1.2 that overlap its ends, and a skin of 1.08 just in front of the
        // forward rim.
        void Hoop(float from, float to, float r, uint color, float gloss = 0) =>
            b.Paint(color, gloss).Tube([new(0, y, from, r, r), new(0, y, to, r, r)], 26, 1, Vector3.UnitX);
        Hoop(-.5f, .5f, 1.1f, p.Cloth);
        Hoop(.44f, .62f, 1.2f, p.Gold, .6f); Hoop(-.62f, -.44f, 1.2f, p.Gold, .6f);
        Hoop(.62f, .65f, 1.08f, 0xfff4dc);
        for (int i = 0; i < 8; i++)
        {
            float a = i * MathF.PI / 4;
            b.Paint(p.Cloth).Tube([new(0, y, .67f, .12f, .12f),
                new(MathF.Sin(a) * .62f, y + MathF.Cos(a) * .62f, .67f, .02f, .02f)], 5);
        }
        foreach (float side in new[] { -1f, 1f })
        {
            b.Paint(p.Wood).Tube([new(side * .95f, 0, .5f, .09f, .09f), new(-side * .75f, .75f, -.4f, .07f, .07f)], 7);
            b.Paint(p.Wood).Tube([new(side * .5f, 2.75f, .3f, .05f, .05f), new(side * 1.15f, 3.3f, .4f, .05f, .05f)],
                6);
            b.Paint(0xfff8e8).Ball(new(side * .45f, 2.7f, .3f), new(.17f), 9, 6);
        }
        s.Stand(b, x, z, x < 0 ? .25f : -.25f, size, 1.2f * size, 48);
    }

    /// <summary>A round tower that carries a lantern as large as a room.</summary>
    public static void Lantern(Site s, float x, float z, float size)
    {
        const float top = 2.7f;
        // Tower returns a Prop, which is called at once with this method's own arguments. The
        // tower has no roof because the lantern takes that place.
        Masonry.Tower(1.0f, top, roof: false)(s, x, z, size);
        var p = s.Palette; var b = new MeshBuilder();
        b.Paint(0xffb430, 0, .8f).Lathe(default, [(.62f, 0), (.74f, .55f), (.62f, 1.1f)], 12);
        for (int i = 0; i < 8; i++)
        {
            float a = i * MathF.PI / 4, c = MathF.Cos(a), d = MathF.Sin(a);
            // The bars follow the bulge of the glass, .06 outside it: .68, .8 and .68 against .62,
            // .74 and .62.
            b.Paint(p.Iron).Tube([new(c * .68f, -.1f, d * .68f, .05f, .05f), new(c * .8f, .55f, d * .8f, .05f, .05f),
                new(c * .68f, 1.15f, d * .68f, .05f, .05f)], 6);
        }
        b.Paint(p.Roof).Lathe(default, [(.98f, 1.08f), (.62f, 1.4f), (.08f, 1.85f)], 14);
        b.Paint(p.Gold, .6f).Ball(new(0, 1.95f, 0), new(.13f, .17f, .13f), 8, 5);
        // The lantern is modelled from y = 0, and up lifts it onto the tower, to 2.9 times size.
        // The halo is given in site coordinates, so it needs the height again: 3.5 is close to the
        // middle of the glass at 2.9 + .55. Change top, and both follow.
        s.Stand(b, x, z, 0, size, 0, 40, up: (top + .2f) * size);
        s.Halo(x, (top + .8f) * size, z + 1, 2.4f * size, 0xffd070);
    }

    /// <summary>A purse as large as a man, and what has fallen out of it.</summary>
    public static void Purse(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        b.Paint(0xa8582c).Lathe(default, [(.5f, 0), (1.05f, .35f), (1.0f, .95f), (.34f, 1.55f), (.62f, 2.05f)], 18, 3);
        // Darkens vertices near angles that are multiples of 36 degrees, where the sine of five
        // times the angle crosses zero, for creases from neck to foot. It runs before the gold
        // cord is added, so that keeps its colour.
        b.Recolor(0, v => MathF.Abs(MathF.Sin(MathF.Atan2(v.Pos.Z, v.Pos.X) * 5)) < .3f ? 0x7c3c24u : 0u);
        b.Paint(p.Gold, .6f).Lathe(new(0, 1.48f, 0), [(.36f, 0), (.46f, .08f), (.36f, .16f)], 14);
        b.Ball(new(.1f, .9f, 1.0f), new(.3f, .3f, .06f), 14, 6);
        Coins(b, p, 26, 1.6f);
        s.Stand(b, x, z, 0, size, 1.4f * size, 48);
    }

    /// <summary>
    /// Scatters coins into the caller's mesh, with no random numbers, so the same count and width
    /// give the same pattern. Purse and Sifter share it.
    /// </summary>
    static void Coins(MeshBuilder b, Palette p, int count, float wide)
    {
        for (int i = 0; i < count; i++)
        {
            // The square root spreads coins evenly by area rather than crowding them inwards, and
            // the added 3 keeps the middle free: with 26 coins and a width of 1.6, r runs from .51
            // to 1.57. 3f also forces a float division. Depth uses the sine alone, so the coins
            // lie between z = .5 and 1.1, in front of the prop.
            float a = i * 2.4f, r = wide * MathF.Sqrt((i + 3f) / (count + 3));
            b.Paint(i % 3 == 0 ? 0xffe890 : p.Gold, .7f, .25f)
                .Lathe(new(MathF.Cos(a) * r, i % 4 * .05f, .5f + MathF.Abs(MathF.Sin(a)) * .6f),
                    [(.15f, 0), (.15f, .05f), (.02f, .06f)], 9);
        }
    }

    // ---- The Duskfall ----

    /// <summary>Columns that stopped halfway through falling.</summary>
    public static void Leaning(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        foreach (var (at, tilt, high) in new[] { (-2.3f, -.34f, 3.2f), (-.5f, -.42f, 3.7f), (1.7f, .30f, 3.5f) })
        {
            b.Place = Matrix4x4.CreateTranslation(at, 0, 0);
            b.Paint(p.StoneDark).Box(new(0, .12f, 0), new(.62f, .2f, .55f), .06f);
            // Rotating before translating makes the column pivot at its foot, while the base above
            // was placed upright. A negative tilt leans towards +x: the second and third columns
            // lean towards each other, and their tops end near x = 1.0 and .67 at almost the same
            // height.
            b.Place = Matrix4x4.CreateRotationZ(tilt) * Matrix4x4.CreateTranslation(at, .2f, 0);
            for (int i = 0; i < 4; i++)
                b.Paint(MeshBuilder.Mix(p.StoneLight, p.StoneDark, i % 2 * .35f)).Lathe(new(i % 2 * .05f, 0, 0),
                    [(.36f, high * i / 4), (.40f, high * i / 4 + .08f), (.38f, high * (i + 1) / 4 - .05f)], 14);
            // The capital sets no paint and takes the darker tone of the last drum.
            b.Box(new(0, high + .08f, 0), new(.56f, .14f, .5f), .05f);
            b.Place = Matrix4x4.Identity;
        }
        s.Stand(b, x, z, 0, size, 0, 56);
        for (int i = -1; i <= 1; i++) s.Contact(x + i * 2 * size, z + .3f, .9f);
    }

    /// <summary>Pale flowers as high as a man, and who comes to them at dusk.</summary>
    public static void Moths(Site s, float x, float z, float size)
    {
        var b = new MeshBuilder();
        for (int i = 0; i < 5; i++)
        {
            // The remainder shuffles heights without a random draw: i * 37 % 5 gives 0, 2, 4, 1,
            // 3, so the stems are 1.3, 1.86, 2.42, 1.58 and 2.14 high.
            float at = (i - 2) * .95f, high = 1.3f + i * 37 % 5 * .28f;
            b.Paint(0x3e7088).Tube([new(at, 0, 0, .07f, .07f), new(at + .15f, high * .6f, .1f, .05f, .05f),
                new(at, high, .2f, .04f, .04f)], 6, 3);
            b.Paint(0xe0c8f8, 0, .45f).Lathe(new(at, high, .2f),
                [(.05f, 0), (.22f, .06f), (.33f, .2f), (.40f, .42f), (.30f, .37f)], 10, 2);
            b.Paint(0xffd880, 0, 1).Ball(new(at, high + .3f, .2f), new(.12f, .16f, .12f), 8, 5);
            // The moth is modelled around its own origin, then tilted and moved above its flower;
            // the tilt grows outwards from the middle one, which flies level.
            b.Place = Matrix4x4.CreateRotationZ((i - 2) * .25f)
                * Matrix4x4.CreateTranslation(at + .35f, high + 1.0f - i % 2 * .35f, .5f);
            foreach (float side in new[] { -1f, 1f })
            {
                b.Paint(0xf4dcff, 0, .35f).Ball(new(side * .27f, .13f, 0), new(.27f, .20f, .03f), 10, 5);
                b.Paint(0xb48ce0, 0, .35f).Ball(new(side * .19f, -.16f, 0), new(.17f, .17f, .03f), 9, 5);
                b.Paint(0xffc870, 0, .5f).Ball(new(side * .31f, .15f, .03f), new(.07f, .07f, .02f), 8, 4);
            }
            b.Paint(0x5c4468).Ball(default, new(.06f, .21f, .07f), 7, 5);
            b.Place = Matrix4x4.Identity;
        }
        s.Stand(b, x, z, 0, size, 1.8f * size, 48);
    }

    /// <summary>A bell too heavy for any tower that is left.</summary>
    public static void Bell(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        foreach (float side in new[] { -1.5f, 1.5f })
        {
            b.Paint(p.Wood).Tube([new(side * 1.15f, 0, .35f, .14f, .14f), new(side, 3.3f, 0, .11f, .11f)], 7);
            b.Tube([new(side * 1.15f, 0, -.5f, .14f, .14f), new(side, 3.3f, 0, .11f, .11f)], 7);
        }
        b.Paint(p.Wood).Box(new(0, 3.3f, 0), new(1.9f, .16f, .17f), .05f);
        // The profile starts at y = .95 and ends at 3.15, just inside the beam, whose underside is
        // at 3.14. Change one and the bell floats or cuts through.
        b.Paint(p.Gold, .7f).Lathe(new(0, .95f, 0),
            [(1.08f, 0), (1.1f, .1f), (.82f, .5f), (.66f, 1.2f), (.56f, 1.6f), (.22f, 1.86f), (.14f, 2.2f)], 22, 2);
        b.Paint(0x8a5838).Lathe(new(0, 1.28f, 0), [(.93f, 0), (.95f, .05f), (.88f, .13f)], 22);
        b.Paint(p.Iron).Ball(new(0, .86f, 0), new(.2f, .24f, .2f), 9, 6);
        s.Stand(b, x, z, 0, size, 1.5f * size, 52);
    }

    /// <summary>Room for a good dog.</summary>
    public static void Kennel(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        b.Paint(p.Plaster).Box(new(0, .6f, 0), new(.85f, .65f, .7f), .04f);
        b.Paint(0x1c1434).Tube([new(0, .5f, .6f, .42f, .5f), new(0, .5f, .73f, .42f, .5f)], 14, 1, Vector3.UnitX);
        foreach (float side in new[] { -1f, 1f })
        {
            // The opposite rotations slope both roof panels down and outwards. An inner edge ends
            // near x = .10 beyond the middle at y = 1.92, so the panels cross at the ridge and
            // leave no gap.
            b.Place = Matrix4x4.CreateRotationZ(-side * .62f) * Matrix4x4.CreateTranslation(side * .52f, 1.48f, 0);
            b.Paint(side < 0 ? p.RoofLight : p.Roof).Box(default, new(.76f, .08f, .9f), .03f);
        }
        b.Place = Matrix4x4.CreateTranslation(0, 1.3f, .78f);
        b.Paint(Bone).Tube([new(-.26f, 0, 0, .055f, .055f), new(.26f, 0, 0, .055f, .055f)], 7, 1, Vector3.UnitZ);
        foreach (var (side, up) in new[] { (-.3f, .07f), (-.3f, -.07f), (.3f, .07f), (.3f, -.07f) })
            b.Ball(new(side, up, 0), new(.09f), 8, 5);
        b.Place = Matrix4x4.Identity;
        s.Stand(b, x, z, x < 0 ? .2f : -.2f, size, 1.1f * size, 48);
    }

    /// <summary>Broad steps up to nothing, with light or coins on them.</summary>
    public static Prop Steps(uint light = 0, bool coins = false) => (s, x, z, size) =>
    {
        var p = s.Palette; var b = new MeshBuilder(); const int steps = 7;
        for (int i = 0; i < steps; i++)
        {
            // Steps rise by .26, move back by .42 and lose .16 of half width, so the seventh is
            // 1.82 high. The box reaches from the ground to top, which leaves no hollow behind a
            // lower step.
            float top = .26f * (i + 1), deep = .9f - i * .42f, half = 2.5f - i * .16f;
            b.Paint(MeshBuilder.Mix(p.StoneDark, p.StoneLight, .3f + i % 2 * .3f))
                .Box(new(0, top / 2, deep), new(half, top / 2, .3f), .04f);
            b.Paint(MeshBuilder.Mix(p.StoneLight, 0xffffff, .25f))
                .Box(new(0, top, deep + .03f), new(half, .04f, .3f), .02f);
            foreach (float side in new[] { -1f, 1f })
            {
                float at = side * (half - .25f);
                // A light of 0 means no candles, so black can't be chosen as a flame colour.
                if (light == 0) continue;
                b.Paint(0xfff0dc).Lathe(new(at, top, deep), [(.09f, 0), (.08f, .34f)], 8);
                b.Paint(light, 0, 1).Ball(new(at, top + .46f, deep), new(.07f, .14f, .07f), 7, 5);
                // The halo isn't part of the mesh that Stand scales, so its offsets and radius are
                // multiplied by size here to keep it at the flame.
                s.Halo(x + at * size, (top + .45f) * size, z + deep * size, .5f * size, light);
            }
            // With coins false the condition fails at once and nothing is laid. The sine shifts a
            // coin by up to .3 and depends on step and index, so rows differ but repeat on each
            // build.
            for (int k = 0; coins && k < 5; k++)
                b.Paint(k % 2 == 0 ? 0xffe890 : p.Gold, .7f, .3f).Lathe(
                    new((k - 2) * .75f + MathF.Sin(i * 5 + k) * .3f, top + .04f, deep + .1f),
                    [(.15f, 0), (.15f, .07f + k % 2 * .08f), (.02f, .08f + k % 2 * .08f)], 9);
        }
        foreach (float side in new[] { -2.75f, 2.75f })
        {
            b.Paint(p.StoneDark).Box(new(side, .6f, .75f), new(.3f, .65f, .32f), .05f);
            b.Paint(p.StoneLight).Ball(new(side, 1.55f, .75f), new(.32f), 12, 8);
        }
        s.Stand(b, x, z, 0, size, 0, 56);
        for (int i = -1; i <= 1; i++) s.Contact(x + i * 1.9f * size, z + 1.1f * size, 1.2f * size);
    };

    // ---- Emberdeep ----

    /// <summary>Brick chimneys whose houses are somewhere below.</summary>
    public static void Chimneys(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        foreach (var (at, back, high, r) in new[]
        {
            (-2.2f, -.4f, 2.3f, .48f), (-.7f, .3f, 3.1f, .55f), (.9f, -.5f, 2.6f, .5f), (2.3f, .2f, 1.9f, .46f)
        })
        {
            // Seven courses narrow upwards. A course tapers from 1.15 to 1.13 of r and the next
            // begins at 1.10, so a small ledge marks each joint; alternating tones do the rest.
            for (int i = 0; i < 7; i++)
                b.Paint(MeshBuilder.Mix(0x4c4c78, 0x8488ac, i % 2 * .6f)).Lathe(new(at, high * i / 7, back),
                    [(r * (1.15f - i * .05f), 0), (r * (1.13f - i * .05f), high / 7)], 12);
            b.Paint(p.StoneLight).Lathe(new(at, high, back), [(r, 0), (r * 1.15f, .1f), (r * 1.1f, .3f),
                (r * .7f, .3f)], 12);
            // The ember's edge, .72 r at .24, is wider than the cap's opening of .7 r at .3, so it
            // is hidden inside the cap and only the glowing middle shows.
            b.Paint(0xffb040, 0, 1).Lathe(new(at, high + .24f, back), [(r * .72f, 0), (.02f, .12f)], 10);
            s.Halo(x + at * size, (high + .4f) * size, z + back, 1.1f * size, 0xff9040);
        }
        s.Stand(b, x, z, 0, size, 2 * size, 52);
    }

    /// <summary>Gold that nobody has picked up yet, for a reason.</summary>
    public static void Nuggets(Site s, float x, float z, float size)
    {
        var b = new MeshBuilder { Flat = true };
        // Each entry gives x, depth and size. The centre sits at .6 r while the half height is .85
        // r, so a quarter of r lies in the ground: .25 for the largest. The integer made from r
        // differs for all six.
        foreach (var (at, front, r) in new[]
        {
            (-1.7f, 0f, .55f), (-.4f, -.2f, 1.0f), (1.2f, 0f, .75f), (.4f, .7f, .4f), (-1.1f, .7f, .32f),
                (2.2f, .4f, .36f)
        })
            b.Paint(0xd89828, .8f).Rock(new(at, r * .6f, front), new(r, r * .85f, r * .8f), (int)(r * 100),
                0xfff0a0, 9, 6, .55f);
        s.Stand(b, x, z, 0, size, 1.8f * size, 48);
    }

    /// <summary>A straw target full of arrows.</summary>
    public static void Target(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder(); const float y = 1.75f;
        foreach (float side in new[] { -.9f, .9f })
            b.Paint(p.Wood).Tube([new(side, 0, .3f, .08f, .08f), new(side * .3f, 3.0f, -.3f, .06f, .06f)], 7);
        uint[] rings = [Straw, 0xf8f0e8, 0xd83c40, 0xf8f0e8, 0xd83c40];
        // Each disc is .24 smaller than the last and reaches .02 further forward, from z = .12 to
        // .20. Without that step their faces would share one plane and the inner rings would not
        // show properly.
        for (int i = 0; i < rings.Length; i++)
            b.Paint(rings[i], 0, .25f).Tube([new(0, y, -.05f, 1.2f - i * .24f, 1.2f - i * .24f),
                new(0, y, .12f + i * .02f, 1.2f - i * .24f, 1.2f - i * .24f)], 24, 1, Vector3.UnitX);
        foreach (var (ax, ay) in new[] { (.1f, .05f), (-.45f, .4f), (.6f, -.3f), (-.2f, -.75f) })
        {
            b.Paint(0xe0b070).Tube([new(ax, y + ay, .15f, .03f, .03f),
                new(ax + .12f, y + ay + .14f, 1.0f, .03f, .03f)], 6);
            b.Paint(p.Cloth).Ball(new(ax + .12f, y + ay + .14f, 1.0f), new(.10f, .10f, .14f), 7, 5);
        }
        s.Stand(b, x, z, x < 0 ? .3f : -.3f, size, 1.0f * size, 48);
    }

    /// <summary>The skull of a dragon, jaw on the ground.</summary>
    public static void DragonSkull(Site s, float x, float z, float size)
    {
        var b = new MeshBuilder();
        b.Paint(Bone).Tube([new(0, 1.5f, -1.1f, .5f, .4f), new(0, 1.6f, -.5f, 1.05f, .85f),
            new(0, 1.45f, .2f, .95f, .7f),
            new(0, 1.1f, .9f, .66f, .42f), new(0, .95f, 1.7f, .58f, .34f), new(0, .9f, 2.0f, .3f, .2f)], 18, 3,
                Vector3.UnitX);
        b.Paint(OldBone).Tube([new(0, .3f, -.4f, .9f, .16f), new(0, .22f, .9f, .62f, .15f),
            new(0, .25f, 1.9f, .4f, .14f)],
            12, 2, Vector3.UnitX);
        b.Mirrored(() =>
        {
            b.Paint(0x28142c).Ball(new(.62f, 1.62f, .35f), new(.30f, .26f, .26f), 11, 7);
            b.Paint(0xff8a30, 0, 1).Ball(new(.68f, 1.6f, .52f), new(.12f, .12f, .12f), 8, 6);
            b.Paint(0x28142c).Ball(new(.2f, 1.16f, 1.92f), new(.09f, .08f, .12f), 7, 5);
            b.Paint(OldBone).Tube([new(.7f, 2.1f, -.4f, .26f, .26f), new(1.3f, 2.7f, -.8f, .2f, .2f),
                new(2.0f, 2.9f, -.7f, .13f, .13f), new(2.6f, 3.4f, -.4f, .02f, .02f)], 9, 3);
            b.Tube([new(.95f, 1.3f, -.3f, .17f, .17f), new(1.5f, 1.2f, -.2f, .1f, .1f),
                new(1.95f, 1.5f, 0, .02f, .02f)], 8, 3);
            // The profile begins with the narrow end at -.34, so the teeth point down. Going
            // forward they move inwards by .04 and down by .02 each, along the narrowing snout.
            for (int i = 0; i < 6; i++)
                b.Paint(0xffffff).Lathe(new(.62f - i * .04f, .84f - i * .02f, .55f + i * .24f),
                    [(.01f, -.34f), (.09f, 0)], 6);
        });
        s.Stand(b, x, z, .55f, size, 1.9f * size, 60);
    }

    /// <summary>A gatehouse that looks back: horns over the arch, eyes in the wall, fire behind its teeth.</summary>
    public static void HornedKeep(Site s, float x, float z, float size)
    {
        // The gate is placed first with the same position and size, and everything below is
        // measured to fit it. Changing its proportions would pull horns, eyes and teeth off the
        // wall.
        Landmarks.EmptyGate(s, x, z, size);
        var b = new MeshBuilder(); var p = s.Palette;
        b.Paint(0x30102c, 0, .9f).Box(new(0, 2.3f, -1.5f), new(2.6f, 2.6f, .05f), .02f);
        // Fire in four layers, from tall and dark at the back to short and pale in front. A lower
        // layer in front leaves the taller tips behind it visible.
        foreach (var (tone, high, wide, deep) in new[]
        {
            (0xb02c20u, 3.9f, 1.4f, -1.3f), (0xf06a1cu, 3.0f, 1.05f, -1.1f), (0xffb838u, 2.1f, .75f, -.9f),
            (0xfff0a0u, 1.2f, .45f, -.7f)
        })
            for (int i = -2; i <= 2; i++) // tongues of fire, pale at the heart
            {
                // Tongues get lower towards the sides, and odd ones lose another .5: the back
                // layer has tips at 3.9, 3.04 and 3.18 for i = 0, 1 and 2. i & 1 is 1 for -1 as
                // well, where i % 2 would give -1 and raise the left tongue instead.
                float at = i * .72f, lean = MathF.Sin(i * 2.3f) * .22f,
                    tip = high - MathF.Abs(i) * .36f - (i & 1) * .5f;
                b.Paint(tone, 0, 1).Tube([
                    new(at, -.1f, deep, wide * .36f, .1f), new(at - lean, tip * .3f, deep, wide * .42f, .1f),
                    new(at + lean * .6f, tip * .68f, deep, wide * .2f, .06f), new(at + lean, tip, deep, .01f, .01f)
                ], 8, 4);
            }
        for (int i = -2; i <= 2; i++) // the portcullis, pulled up halfway
            b.Paint(p.Iron, .3f).Tube([new(i * .68f, 5, -.2f, .09f, .09f), new(i * .68f, 2.5f, -.2f, .09f, .09f),
                new(i * .68f, 2.1f, -.2f, .01f, .01f)], 6);
        foreach (float y in new[] { 2.8f, 3.6f, 4.4f }) b.Box(new(0, y, -.2f), new(1.9f, .07f, .07f), .02f);
        foreach (float side in new[] { -1f, 1f })
        {
            b.Paint(OldBone).Tube([new(side * 1.3f, 5.1f, .4f, .5f, .5f), new(side * 2.5f, 5.7f, .6f, .44f, .44f),
                new(side * 3.2f, 6.7f, .7f, .28f, .28f), new(side * 2.9f, 7.8f, .9f, .03f, .03f)], 12, 3);
            // Turning by side * .35 lifts the outer end of each eye and lowers the inner one,
            // which gives the wall a frown.
            b.Place = Matrix4x4.CreateRotationZ(side * .35f) * Matrix4x4.CreateTranslation(side * 2.2f, 4.5f, .66f);
            b.Paint(0xffc040, 0, 1).Box(default, new(.5f, .15f, .08f), .05f);
            b.Place = Matrix4x4.Identity;
            // The teeth hang from the curve of the arch: the squared index drops their roots from
            // 4.75 to 4.43 and 3.47 as they move outwards.
            for (int i = 0; i < 3; i++)
                b.Paint(Bone).Lathe(new(side * (.35f + i * .6f), 4.75f - i * i * .32f, .55f),
                    [(.02f, -.85f), (.2f, 0)], 7);
        }
        s.Stand(b, x, z, 0, size, 0, 48);
    }

    // ---- Sunscar Sands ----

    /// <summary>A sieve on three legs over a heap of gold.</summary>
    public static void Sifter(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        for (int i = 0; i < 3; i++)
        {
            // Steps of 2.1 radians are close to a third of a turn, so the feet stand evenly around
            // the heap; .5 turns the whole tripod. The poles meet at y = 3.1, where the cord also
            // starts.
            float a = i * 2.1f + .5f;
            b.Paint(p.Wood).Tube([new(MathF.Cos(a) * 1.4f, 0, MathF.Sin(a) * .9f, .08f, .08f),
                new(0, 3.1f, 0, .06f, .06f)], 7);
        }
        b.Paint(0xf8f0dc).Tube([new(0, 3.0f, 0, .03f, .03f), new(0, 2.0f, 0, .03f, .03f)], 5);
        b.Paint(p.Wood).Lathe(new(0, 1.55f, 0), [(.95f, 0), (1.02f, .34f), (.9f, .34f)], 18);
        b.Paint(0xf0d098).Ball(new(0, 1.85f, 0), new(.85f, .22f, .85f), 14, 6);
        for (int i = 0; i < 7; i++)
            b.Paint(0xffe090, 0, .4f).Tube([new((i - 3) * .17f, 1.5f, .2f, .022f, .022f),
                new((i - 3) * .2f, .5f, .2f, .022f, .022f)], 5);
        b.Paint(p.Gold, .8f, .2f).Lathe(default, [(1.15f, 0), (.8f, .3f), (.1f, .75f)], 16, 2);
        Coins(b, p, 16, 1.5f);
        s.Stand(b, x, z, 0, size, 1.4f * size, 48);
    }

    /// <summary>A stone scarab that holds up the sun, polished by those who ran past.</summary>
    public static void Scarab(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder(); uint shell = p.Cloth;
        b.Paint(p.StoneLight).Box(new(0, .28f, 0), new(1.7f, .32f, .95f), .08f);
        b.Paint(p.StoneDark).Box(new(0, .62f, 0), new(1.45f, .08f, .8f), .03f);
        b.Paint(shell, .7f).Ball(new(0, 1.45f, -.1f), new(1.0f, 1.0f, .6f), 20, 12);
        b.Paint(p.Gold, .7f).Box(new(0, 1.4f, .50f), new(.045f, .78f, .03f), .01f);
        b.Tube([new(-.8f, 2.0f, .26f, .06f, .06f), new(0, 1.86f, .52f, .07f, .07f), new(.8f, 2.0f, .26f, .06f, .06f)],
            7, 3,
            Vector3.UnitZ);
        b.Paint(MeshBuilder.Mix(shell, 0x103048, .35f), .6f).Ball(new(0, 2.42f, 0), new(.56f, .36f, .4f), 14, 8);
        b.Mirrored(() =>
        {
            b.Paint(p.Gold, .7f).Ball(new(.25f, 2.5f, .34f), new(.1f), 8, 5);
            // Three legs a side, given by the heights of root, knee and foot. A tip above 3 marks
            // the raised pair, which bends inwards to x = .75 to hold the sun at 3.3; the others
            // end out at 1.6.
            foreach (var (from, to, tip) in new[] { (1.0f, 1.15f, .72f), (1.45f, 1.65f, 1.1f), (1.95f, 2.5f, 3.1f) })
                b.Paint(p.Gold, .5f).Tube([new(.7f, from, .2f, .10f, .10f), new(1.3f, to, .25f, .09f, .09f),
                    new(tip > 3 ? .75f : 1.6f, tip, .25f, .06f, .06f)], 8, 2);
        });
        b.Paint(0xffc848, .6f, .5f).Ball(new(0, 3.3f, .1f), new(.62f, .62f, .24f), 20, 10);
        s.Stand(b, x, z, 0, size, 1.4f * size, 56);
    }

    /// <summary>A basket that doesn't need a flute any more.</summary>
    public static void Snake(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        // The sine gives the basket its belly: the lower radius is .78 for the first row, about
        // .93 for the third and fourth, and back to .80 for the last. Six rows of .17 make it 1.02
        // high.
        for (int i = 0; i < 6; i++)
            b.Paint(i % 2 == 0 ? p.Wood : MeshBuilder.Mix(p.Wood, p.Gold, .6f)).Lathe(new(0, i * .17f, 0),
                [(.78f + .16f * MathF.Sin(i * .6f), 0), (.80f + .16f * MathF.Sin(i * .6f + .5f), .17f)], 16);
        // Marks where the snake begins, so its bands don't touch the basket. The body starts at y
        // = .8, inside the rim, which hides the cut end. A gold band returns every .57 of height
        // and is about .2 high; eyes and tongue are added later and stay unbanded.
        int first = b.Vertices.Count;
        b.Paint(0x3cb890).Tube([new(0, .8f, 0, .3f, .3f), new(.42f, 1.5f, .1f, .27f, .27f),
            new(-.32f, 2.2f, 0, .25f, .25f),
            new(.1f, 2.9f, .1f, .52f, .2f), new(0, 3.35f, .25f, .28f, .2f), new(0, 3.5f, .6f, .2f, .14f)], 13, 4);
        b.Recolor(first, v => MathF.Sin(v.Pos.Y * 11) > .45f ? p.Gold : 0u);
        b.Mirrored(() => b.Paint(0x301820).Ball(new(.17f, 3.46f, .5f), new(.06f, .08f, .06f), 7, 5));
        b.Paint(0xe84050).Tube([new(0, 3.42f, .72f, .03f, .02f), new(0, 3.3f, 1.1f, .01f, .01f)], 5);
        b.Paint(0xf0d098).Tube([new(1.0f, .12f, .6f, .06f, .06f), new(2.5f, .14f, .9f, .09f, .09f)], 8);
        b.Paint(p.Wood).Lathe(new(2.55f, .02f, .92f), [(.13f, 0), (.17f, .24f), (.1f, .24f)], 9);
        s.Stand(b, x, z, 0, size, 1.1f * size, 52);
    }
}
