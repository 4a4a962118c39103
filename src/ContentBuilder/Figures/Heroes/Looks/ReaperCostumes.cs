/*
 * Dresses a figure mesh in one of four outfits, each written as a method that takes the mesh
 * builder and a Tailor holding the body's measures. An outfit lays the trunk garments first, adds
 * head pieces through OnHead, and ends with the left arm and leg inside Mirrored, which supplies
 * the right side. On and Paint set the bones and colour that later shapes take, and the Tailor's
 * garments change both. A shape drawn by hand after a garment therefore has to set its own bones
 * and colour again.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.BodyParts;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>The reaper's wardrobe.</summary>
public static class ReaperCostumes
{
    const uint Gold = 0xf2b63c;

    /// <summary>As the costumes are listed, without the classic one.</summary>
    public static readonly Action<MeshBuilder, Tailor>[] All = [Royal, Festival, Hunter, Night];

    /// <summary>A count: crimson, a collar like a fan, a thorny crown.</summary>
    static void Royal(MeshBuilder b, Tailor t)
    {
        const uint crimson = 0xb01f38, dark = 0x3a2030, lining = 0xff5a4a, white = 0xfff0ea;
        t.Shirt(dark, .1f, 1.02f);
        // The ruffle has to stand proud of the shirt under it. At Chest + .05 and girth 1 the
        // shirt's front lies at .01 + .138 * 1.02 = .151, while the ruffle reaches .140 + .018 =
        // .158. Its figures do not grow with the girth, so check them when the shirt's swell
        // changes.
        b.On(Bone.Spine, Bone.Chest).Paint(white).Tube([
            new(0, t.Chest - .06f, .118f, .02f, .014f), new(0, t.Chest + .05f, .140f, .055f, .018f),
            new(0, t.Chest + .14f, .110f, .060f, .026f), new(0, t.Neck - .03f, .06f, .045f, .02f)
        ], 8, 2);
        b.On(Bone.Chest).Paint(lining, 0, .7f).Ball(new(0, t.Chest + .15f, .135f), new(.026f, .034f, .018f), 8, 5);
        b.On(Bone.Spine, Bone.Chest).Paint(Gold, .8f).Mirrored(() => b.Tube([
            new(.03f, t.Hip + .08f, .098f, .008f, .008f), new(.07f, t.Chest - .02f, .124f, .009f, .009f),
            new(.10f, t.Chest + .14f, .108f, .008f, .008f)
        ], 5, 2));
        t.Belt(crimson, Gold, .05f, .036f);
        // An opening of 58 degrees with 9 plates sets them from 58 to 302 degrees, 30.5 degrees
        // apart, with the gap at the throat.
        t.Collar(crimson, lining, .34f, .20f, 58, 9);
        t.Cloak(dark, crimson, .50f, .08f);
        t.CoatTails(.56f, crimson, Gold, .14f, .12f);
        // Head pieces are placed by plain heights such as 1.715, not by the Tailor's measures.
        OnHead(b, () => FighterCostumes.Crown(b, 0xc8a8a0, 0xff4a4a, 1.715f, .180f, .17f, 9));
        b.Mirrored(() =>
        {
            t.Limbs(crimson, dark, 0x2b2030, dark, Gold, .4f, .054f, .085f);
            // The cuff moves to the forearm bone so that it turns with the wrist, and Hoop takes
            // the white just painted.
            b.On(Bone.ForeL).Paint(white); Hoop(b, new(t.Shoulder, t.Wrist + .03f, 0), .062f, .066f, .026f);
            t.Plates(crimson, Gold, .86f, .10f, .4f);
        });
    }

    /// <summary>A keeper of lanterns: a hat like a roof, paper charms, white and red robes.</summary>
    static void Festival(MeshBuilder b, Tailor t)
    {
        const uint white = 0xfff2e0, red = 0xd8382e, straw = 0xe8bc62, lamp = 0xffa83a, ink = 0x4a3040;
        t.Shirt(white, 0, 1.08f, .125f);
        // The lowest ring lies at x = -.04, past the middle line, so the strip and its mirror
        // image cross at the waist like a wrapped robe.
        b.On(Bone.Spine, Bone.Chest).Paint(red).Mirrored(() => b.Tube([
            new(-.04f, t.Chest - .06f, .128f, .018f, .012f),
            new(.035f, t.Chest + .06f, .146f, .020f, .012f), new(.065f, t.Neck - .03f, .06f, .018f, .012f)
        ], 6, 2));
        // A buckle colour of 0 leaves the buckle out, and the last argument gives the apron a
        // blunt end.
        t.Belt(red, 0, .06f, .050f); t.Apron(.30f, white, red, .07f, false);
        OnHead(b, () =>
        {
            b.Paint(straw);
            b.Tube([
                new(0, 1.660f, -.02f, .20f, .20f, 0x9a6a34), new(0, 1.645f, -.02f, .455f, .455f, 0xb98440),
                new(0, 1.665f, -.02f, .47f, .47f), new(0, 1.76f, -.02f, .30f, .30f, 0xf4d080),
                new(0, 1.86f, -.02f, .13f, .13f), new(0, 1.93f, -.02f, .02f, .02f, red)
            ], 22, 1);
            for (int i = 0; i < 5; i++) // paper charms at the rim
            {
                // The angle starts from the back, at pi, and steps by one radian. For i = 0 it is
                // 1.14, which gives x = .39 and z = .16, so the foremost charms hang about 65
                // degrees to either side of the face.
                float a = (i - 2) * 1.0f + MathF.PI, x = MathF.Sin(a) * .43f, z = MathF.Cos(a) * .43f - .02f;
                // The charm at i = 2 would hang straight behind, so it is skipped and four remain.
                // The vector at the end runs along the rim and turns the flat side of the paper
                // outwards.
                if (i != 2)
                    b.Paint(white, 0, .2f).Tube(
                        [new(x, 1.655f, z, .028f, .006f), new(x, 1.47f, z, .030f, .006f),
                            new(x, 1.46f, z, .028f, .004f, red)],
                        4, 1, new Vector3(MathF.Cos(a), 0, -MathF.Sin(a)));
            }
        });
        t.Cloak(red, lamp, .34f, .50f);
        // Lantern sets no bone itself, and Cloak has just chosen the cape bones. Without this line
        // the lanterns would swing with the cloak.
        b.On(Bone.Hips);
        Lantern(b, new(.235f, t.Hip - .10f, .06f), lamp, ink);
        Lantern(b, new(-.235f, t.Hip - .05f, -.04f), lamp, ink);
        b.Mirrored(() =>
        {
            // Arm, Fist, Leg and Sandal are called one by one, since Limbs would add gauntlets and
            // boots.
            Arm(b, t.Shoulder, white, .05f); Fist(b, t.Shoulder, 0xf6dcd8);
            t.WideSleeve(white, red, .20f);
            // Leg takes no colour of its own, so the white must be painted just before it.
            b.Paint(white); Leg(b, t.Leg, .075f); t.Baggy(red, white, 1.05f);
            FighterCostumes.Sandal(b, t.Leg, white, ink, red);
        });
    }

    /// <summary>A broad hat, a collar to the nose, a long leather coat with vials.</summary>
    static void Hunter(MeshBuilder b, Tailor t)
    {
        const uint coat = 0x7a4a34, dark = 0x4a3028, brass = 0xd8a04a, scarf = 0x3f8a84, vial = 0x9aff5a;
        t.Shirt(dark, .1f, 1.04f); t.Strap(coat, .2f, .030f); t.Belt(coat, brass, .05f, .028f);
        // The vials climb along the strap in steps of .052 across and .062 up, from x = -.06 to x
        // = .096. The last one is set back by .02 because the chest curves away there.
        for (int i = 0; i < 4; i++)
            b.On(Bone.Spine, Bone.Chest).Paint(vial, .2f, .7f).Ball(
                new(-.06f + i * .052f, t.Chest - .065f + i * .062f, .150f - (i == 3 ? .02f : 0)),
                new(.015f, .030f, .015f), 6, 4);
        b.On(Bone.Chest).Paint(scarf);
        // Two hoops make the scarf, the upper one narrower so that it closes in towards the face.
        Hoop(b, new(0, t.Neck - .01f, .0f), .125f, .125f, .055f);
        Hoop(b, new(0, t.Neck + .045f, .005f), .105f, .112f, .04f);
        t.Streamers(scarf, 0x8ad8c0, .62f, .06f);
        t.Collar(coat, dark, .16f, .075f, 70, 7);
        t.CoatTails(.62f, coat, dark, .16f, .10f);
        OnHead(b, () =>
        {
            b.Paint(coat);
            // The rings run from under the brim, round its edge and up the crown. The coat ring at
            // 1.695 and the scarf ring at 1.70 lie only .005 apart, which keeps the change of
            // colour sharp.
            b.Tube([
                new(0, 1.675f, -.02f, .19f, .19f, dark), new(0, 1.665f, -.02f, .40f, .36f, dark),
                new(0, 1.685f, -.02f, .415f, .375f), new(0, 1.695f, -.02f, .212f, .218f),
                new(0, 1.70f, -.02f, .210f, .215f, scarf), new(0, 1.745f, -.02f, .204f, .208f, scarf),
                new(0, 1.755f, -.02f, .200f, .204f), new(0, 1.88f, -.02f, .180f, .184f),
                new(0, 1.91f, -.02f, .12f, .12f)
            ], 20, 1);
            b.Paint(brass, .8f).Box(new(0, 1.722f, .192f), new(.032f, .028f, .012f), .008f);
            // The feather is not mirrored and stays on the left side of the hat.
            b.Paint(0x2f6a66).Tube([
                new(.17f, 1.72f, .08f, .010f, .012f), new(.26f, 1.84f, -.02f, .010f, .040f),
                new(.31f, 1.92f, -.18f, .008f, .034f, 0x8ad8c0), new(.31f, 1.90f, -.30f, .002f, .004f, 0x8ad8c0)
            ], 6, 2);
        });
        b.Mirrored(() =>
        {
            t.Limbs(coat, dark, 0x3a2a26, dark, brass, .2f, .060f, .092f);
            b.Between(Bone.Chest, Bone.ArmL, .55f).Paint(coat, .1f).Tube([
                new(t.Shoulder + .08f, t.Arm - .14f, 0, .085f, .115f, dark),
                new(t.Shoulder + .06f, t.Arm - .08f, 0, .10f, .13f),
                new(t.Shoulder + .01f, t.Arm + .05f, 0, .095f, .115f),
                new(t.Shoulder - .05f, t.Arm + .10f, 0, .03f, .04f)
            ], 10, 2);
        });
    }

    /// <summary>A starry mantle of feathers and a ring of the eclipse behind the head.</summary>
    static void Night(MeshBuilder b, Tailor t)
    {
        const uint night = 0x24408c, deep = 0x1c2a60, silver = 0xdfe9ff, star = 0x9fe8ff;
        t.Shirt(deep, .1f, 1.02f); t.Belt(silver, star, .05f, .018f, .7f); t.Apron(.46f, night, silver, .07f);
        b.On(Bone.Spine, Bone.Chest).Paint(silver, .7f).Mirrored(() =>
        {
            // The outer ends rise by .08 a step and the inner ends by .07, so the ribs spread like
            // a fan: the lowest droops by .01 and the highest lifts by .01.
            for (int i = 0; i < 3; i++)
                b.Tube([
                    new(.012f, t.Chest - .09f + i * .07f, .128f + i * .008f, .010f, .010f),
                    new(.09f, t.Chest - .07f + i * .075f, .112f + i * .008f, .011f, .010f),
                    new(.150f, t.Chest - .10f + i * .08f, .045f, .006f, .006f)
                ], 5, 2);
        });
        t.Cloak(night, silver, .40f, .14f, true);
        b.On(Bone.Chest); // mantle of feathers in two rows
        for (int row = 0; row < 2; row++)
            for (int i = 0; i < 11; i++)
            {
                // Eleven feathers go from 38 to 322 degrees, which leaves 76 degrees free in
                // front. The second row sits .035 higher and reaches .25 instead of .33, so it
                // overlaps the first like tiles.
                float a = (38 + i * 28.4f) * MathF.PI / 180, x = MathF.Sin(a), z = MathF.Cos(a),
                    w = row == 0 ? .33f : .25f, y = t.Neck - .07f + row * .035f;
                b.Paint(row == 0 ? night : 0x3a64b8).Tube([
                    new(x * .09f, y, z * .08f, .03f, .012f), new(x * w * .70f, y - .01f, z * w * .55f, .062f, .014f),
                    new(x * w * 1.05f, y - .10f, z * w * .82f, .045f, .010f, row == 0 ? silver : 0x3a64b8),
                    new(x * w * 1.16f, y - .17f, z * w * .90f, .003f, .003f, silver)
                ], 6, 1, new Vector3(z, 0, -x));
            }
        OnHead(b, () =>
        {
            // There are 29 rings for 28 steps, so the last falls on the first and the band closes.
            var ring = new Ring[29]; // a crescent that closes to a ring
            for (int i = 0; i < 29; i++)
            {
                // The half width w runs from .008 to .068 and is greatest at a = 2.4, high on the
                // left. Taking w from .38 to get the radius keeps the outer edge a true circle, so
                // the swelling goes inwards only.
                float a = i * MathF.Tau / 28,
                    w = .008f + .060f * MathF.Pow(.5f + .5f * MathF.Cos(a - 2.4f), 1.5f), r = .38f - w;
                ring[i] = new(MathF.Sin(a) * r, 1.63f - MathF.Cos(a) * r, -.27f, .016f, w);
            }
            b.Paint(0xf4f8ff, .2f, .7f).Tube(ring, 6, 1, Vector3.UnitZ, open: true);
            for (int i = 0; i < 5; i++)
            {
                // Five stars stand at -.84 to .84 radians about the top, .04 outside the ring, and
                // the middle one is taller.
                float a = (i - 2) * .42f;
                b.Paint(star, 0, 1).Ball(new(MathF.Sin(a) * .42f, 1.63f + MathF.Cos(a) * .42f, -.27f),
                    new(.018f, i == 2 ? .040f : .024f, .010f), 6, 4);
            }
            b.Paint(silver, .6f).Mirrored(() => b.Tube([
                new(.13f, 1.70f, .06f, .036f, .036f), new(.22f, 1.78f, .04f, .030f, .030f),
                new(.25f, 1.92f, .06f, .003f, .003f)
            ], 7, 2));
        });
        b.Mirrored(() =>
        {
            t.Limbs(deep, night, deep, night, silver, .4f, .054f, .084f);
        });
    }

    /// <summary>
    /// The point given is the middle of the lamp. The cord starts .15 above it at three quarters of
    /// its x, which is nearer the body, and the bone is whatever the caller chose.
    /// </summary>
    static void Lantern(MeshBuilder b, Vector3 at, uint light, uint frame)
    {
        b.Paint(frame)
            .Tube([new(at.X * .75f, at.Y + .15f, at.Z, .006f, .006f), new(at.X, at.Y + .07f, at.Z, .006f, .006f)], 4);
        b.Paint(light, 0, .95f).Lathe(at,
            [(.02f, -.07f), (.052f, -.055f), (.066f, 0), (.052f, .055f), (.02f, .07f)], 10);
        b.Paint(frame).Lathe(at, [(.03f, -.078f), (.034f, -.062f)], 8); b.Lathe(at, [(.034f, .062f), (.03f, .078f)], 8);
    }
}
