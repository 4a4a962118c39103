/*
 * Models the fighter's four costumes after the classic one, adding their shapes to a builder that
 * already holds the head. HeroBuilder.Dress picks a method from All by costume number less one and
 * passes a Tailor, whose measures (Hip, Chest, Shoulder and so on) place most shapes on the body.
 * The bones set by On and the colour set by Paint stay in force on the builder until they are set
 * again, so statements can't be reordered freely. Shapes for one side are written at +X inside
 * Mirrored. Royal and Hunter also add headgear, which HeroBuilder cuts out as a separate part by
 * its bones.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.BodyParts;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>The sword fighter's wardrobe.</summary>
public static class FighterCostumes
{
    /// <summary>
    /// Skin repeats the face colour passed in HeroFigures.FighterHead, so change both together or
    /// the bare arms and feet stop matching the face.
    /// </summary>
    const uint Gold = 0xf2b63c, Skin = 0xffd3b0;

    /// <summary>As the costumes are listed, without the classic one.</summary>
    public static readonly Action<MeshBuilder, Tailor>[] All = [Royal, Festival, Hunter, Night];

    /// <summary>White coat to the shins, ermine, crown.</summary>
    static void Royal(MeshBuilder b, Tailor t)
    {
        const uint white = 0xfff6ea, purple = 0x7a2fb4;
        t.Shirt(white, 0, 1.06f); t.Belt(purple, Gold, .05f, .036f);
        b.On(Bone.Spine, Bone.Chest).Paint(Gold, .8f);
        b.Mirrored(() =>
        {
            // Buttons climb .075 a step and follow the swell of the chest: the depths are .118,
            // .130 and .142, and the last is pulled back by .012 to .142 again, where the chest
            // turns in towards the neck.
            for (int i = 0; i < 4; i++)
                b.Ball(new(.055f, t.Chest - .12f + i * .075f, .118f + i * .012f - (i == 3 ? .012f : 0)),
                    new(.015f, .015f, .010f), 6, 4);
        });
        t.Strap(purple, .1f, .034f);
        t.CoatTails(.52f, white, Gold, .15f, .12f);
        t.Apron(.36f, purple, Gold);
        t.Cloak(purple, 0xffffff, .46f, .16f);
        t.Fur(0xfffaf2, .27f, .10f, 11);
        // HeroBuilder.CostumeParts finds the crown as one unbroken run of vertices bound wholly to
        // the head. Keep all headgear of this costume in this one block, and keep something that
        // isn't on the head after it, as the limbs are here, because the end of the run is found
        // by the first such vertex.
        OnHead(b, () => Crown(b, Gold, 0xe8344c, 1.735f, .196f, .13f));
        b.Mirrored(() =>
        {
            t.Limbs(white, Gold, 0x5a4a6a, white, Gold, .5f, .060f);
            b.Between(Bone.Chest, Bone.ArmL, .6f).Paint(Gold, .8f);
            b.Ball(new(t.Shoulder + .045f, t.Arm + .035f, 0), new(.105f, .04f, .115f), 12, 5);
            for (int i = 0; i < 7; i++) // fringe
            {
                // Seven strands fan round the outside of the shoulder, from -1.26 to 1.26 radians.
                // The middle one (a = 0) hangs furthest out at x + .133, and the end ones sit near
                // the front and back at about x + .072.
                float a = (i - 3) * .42f;
                b.Tube([
                    new(t.Shoulder + .045f + MathF.Cos(a) * .088f, t.Arm + .03f, MathF.Sin(a) * .10f, .016f, .016f),
                    new(t.Shoulder + .06f + MathF.Cos(a) * .10f, t.Arm - .075f, MathF.Sin(a) * .11f, .014f, .014f)
                ], 5);
            }
        });
    }

    /// <summary>Open jacket, rope, headband, wide trousers and a fan on the back.</summary>
    static void Festival(MeshBuilder b, Tailor t)
    {
        const uint indigo = 0x2a3f9e, orange = 0xff8a2a, white = 0xfff4e0, red = 0xe0383c;
        t.Shirt(Skin); b.On(Bone.Spine, Bone.Chest).Paint(white);
        b.Tube([new(0, t.Hip + .06f, 0, .128f, .104f), new(0, t.Hip + .14f, 0, .130f, .105f),
            new(0, t.Chest - .02f, .008f, .165f, .126f)], 12, 2);
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(orange); // jacket halves
        // Each half is centred well off the middle, at .125 with a half width of .045 at the hem,
        // so its inner edge stays near x = .08 and the white wrap shows between the halves.
        b.Mirrored(() =>
        {
            b.Tube([
                new(.125f, t.Hip - .08f, 0, .045f, .125f, indigo), new(.120f, t.Hip - .04f, 0, .045f, .125f, indigo),
                new(.118f, t.Hip + .04f, 0, .042f, .118f), new(.115f, t.Chest - .06f, 0, .055f, .130f),
                new(.125f, t.Chest + .08f, 0, .075f, .135f), new(.09f, t.Neck - .05f, 0, .055f, .085f),
                new(.07f, t.Neck - .03f, 0, .02f, .03f)
            ], 12, 2);
            b.Paint(indigo).Tube([
                new(.085f, t.Hip - .08f, .112f, .018f, .014f), new(.080f, t.Chest - .06f, .118f, .018f, .014f),
                new(.075f, t.Chest + .10f, .125f, .018f, .014f), new(.065f, t.Neck - .03f, .06f, .018f, .014f)
            ], 6, 2);
            // Puts back the orange that the first tube of this block relies on, so the block ends
            // with the paint it began with. The rope below sets its own white.
            b.Paint(orange);
        });
        b.On(Bone.Hips).Paint(white); // twisted rope
        // Balls lie about .06 apart and are about .07 wide, so they overlap into one rope. Odd
        // ones sit .012 higher, which gives the twist; an even count is needed, or two low ones
        // would meet where the ring closes.
        for (int i = 0; i < 14; i++)
        {
            float a = i * MathF.Tau / 14;
            b.Ball(new(MathF.Sin(a) * .150f, t.Hip + .055f + (i % 2) * .012f, MathF.Cos(a) * .128f),
                new(.036f, .030f, .034f), 6, 4);
        }
        b.Mirrored(() => b.Tube([
            new(.02f, t.Hip + .04f, .15f, .018f, .018f), new(.05f, t.Hip - .10f, .19f, .020f, .020f),
            new(.055f, t.Hip - .18f, .19f, .034f, .030f, red), new(.055f, t.Hip - .24f, .19f, .028f, .024f, red)
        ], 7, 2));
        // paper fan on the back
        b.On(Bone.Chest).Paint(red).Tube([
            new(0, t.Chest + .10f, -.175f, .23f, .23f), new(0, t.Chest + .10f, -.19f, .24f, .24f),
            new(0, t.Chest + .10f, -.205f, .23f, .23f)
        ], 20, 1, Vector3.UnitX);
        // The white disc starts inside the red one and ends at z = -.212, .007 behind the red face
        // at -.205, so it shows from the back without the two faces flickering.
        b.Paint(white).Tube([new(0, t.Chest + .10f, -.195f, .12f, .12f), new(0, t.Chest + .10f, -.212f, .12f, .12f)],
            16, 1, Vector3.UnitX);
        // The handle starts at Chest - .12, just inside the fan, whose lower edge is at Chest +
        // .10 - .24 = Chest - .14, so no gap opens between them.
        b.Paint(0x8a5a34)
            .Tube([new(0, t.Chest - .12f, -.19f, .015f, .012f), new(0, t.Chest - .30f, -.19f, .018f, .014f)], 6);
        OnHead(b, () =>
        {
            // HeroBuilder.Head presses the fighter's hair between heights 1.64 and 1.70 in to a
            // radius of .205, and this band at 1.672 with radius .212 lies just over it. Move the
            // two together. The band doesn't count as a hat in HasHat, so it stays on under a
            // mask.
            b.Paint(white); Hoop(b, new(0, 1.672f, -.02f), .212f, .214f, .026f);
            b.Paint(red).Ball(new(0, 1.672f, .200f), new(.030f, .030f, .010f), 10, 5);
            b.Paint(white).Mirrored(() => b.Tube([
                new(.02f, 1.645f, -.22f, .02f, .014f), new(.07f, 1.60f, -.34f, .034f, .012f),
                new(.13f, 1.52f, -.43f, .030f, .010f), new(.15f, 1.50f, -.45f, .004f, .004f)
            ], 6, 2));
        });
        b.Mirrored(() =>
        {
            Arm(b, t.Shoulder, Skin, .057f);
            b.On(Bone.ArmL).Paint(orange).Tube([
                new(t.Shoulder - .03f, t.Arm + .05f, 0, .05f, .06f), new(t.Shoulder + .01f, t.Arm, 0, .085f, .090f),
                new(t.Shoulder + .03f, t.Arm - .11f, 0, .092f, .10f),
                new(t.Shoulder + .035f, t.Arm - .14f, 0, .094f, .102f, indigo),
                new(t.Shoulder + .035f, t.Arm - .165f, 0, .085f, .09f, indigo)
            ], 10, 2);
            b.On(Bone.ForeL).Paint(white);
            Hoop(b, new(t.Shoulder, t.Wrist + .06f, 0), .048f, .048f, .034f);
            Fist(b, t.Shoulder, Skin);
            b.Paint(Skin); Leg(b, t.Leg, .078f);
            t.Baggy(indigo, red, 1.02f);
            Sandal(b, t.Leg, Skin, 0xd8a860, red);
        });
    }

    /// <summary>Feathered hat, wolf's fur, quiver, leather.</summary>
    static void Hunter(MeshBuilder b, Tailor t)
    {
        const uint green = 0x3f7a3a, dark = 0x2c5430, leather = 0x8a5430, fur = 0x8d8478;
        t.Shirt(green, 0, 1.04f); t.Strap(leather, .1f, .026f); t.Belt(leather, Gold, .05f, .030f);
        b.On(Bone.Hips).Paint(0x6a3f26)
            .Mirrored(() => b.Box(new(.115f, t.Hip + .02f, .085f), new(.034f, .042f, .030f), .012f));
        t.Skirt(.26f, .085f, green, leather, dark, 16, .14f);
        t.Fur(fur, .31f, .17f, 12); t.Quiver(leather, 0xe0483c);
        t.Streamers(dark, 0xc9a24a, .66f, .075f);
        OnHead(b, () =>
        {
            // One tube makes the whole hat: brim, a step in to the gold band, then a crown that
            // leans back to a point. The band's .205 clears the hair, which HeroBuilder.Head
            // presses to .20 above 1.66 for this costume.
            b.Paint(dark).Tube([
                new(0, 1.655f, -.02f, .27f, .30f), new(0, 1.672f, -.02f, .275f, .31f),
                new(0, 1.69f, -.02f, .205f, .215f, Gold),
                new(0, 1.715f, -.02f, .205f, .215f, Gold), new(0, 1.735f, -.03f, .198f, .205f, green),
                new(0, 1.83f, -.07f, .13f, .155f, green), new(0, 1.90f, -.15f, .05f, .075f, green),
                new(0, 1.91f, -.21f, .006f, .006f, green)
            ], 16, 1);
            // The feather is on the right side alone, so it isn't mirrored. It belongs in this
            // head block so that it leaves with the hat when a mask is worn.
            b.Paint(0xe0483c).Tube([
                new(-.17f, 1.70f, .07f, .010f, .010f), new(-.22f, 1.84f, -.02f, .010f, .036f),
                new(-.25f, 1.98f, -.16f, .010f, .050f, 0xff8a5a),
                new(-.26f, 2.04f, -.30f, .006f, .022f, 0xfff0c0), new(-.26f, 2.04f, -.36f, .002f, .002f, 0xfff0c0)
            ], 6, 2);
        });
        b.Mirrored(() =>
        {
            t.Limbs(0xe8dcc0, leather, 0x6a5238, leather, 0xb98a4e, .15f, .058f, .098f);
            b.On(Bone.ShinL).Paint(fur); Hoop(b, new(t.Leg, t.Knee - .045f, 0), .105f, .11f, .036f);
        });
    }

    /// <summary>Slim dark plates with lit seams, fins at the shoulders, two long streamers.</summary>
    static void Night(MeshBuilder b, Tailor t)
    {
        const uint night = 0x2f3858, plate = 0x56648e, lit = 0x3cf0e0;
        t.Shirt(night, .3f, .96f);
        b.On(Bone.Spine, Bone.Chest).Paint(plate, .6f);
        b.Tube([
            new(0, t.Chest - .12f, .01f, .140f, .115f), new(0, t.Chest, .02f, .185f, .148f),
            new(0, t.Chest + .09f, .015f, .190f, .145f), new(0, t.Chest + .18f, 0, .13f, .09f)
        ], 10, 2);
        b.Paint(lit, 0, 1).Mirrored(() =>
        {
            b.Tube([
                new(.0f, t.Chest - .08f, .142f, .009f, .009f), new(.06f, t.Chest + .03f, .158f, .010f, .009f),
                new(.15f, t.Chest + .13f, .098f, .008f, .008f)
            ], 5, 2);
            b.Tube([new(.03f, t.Hip + .09f, .098f, .007f, .007f), new(.055f, t.Chest - .09f, .116f, .007f, .007f)], 5);
        });
        t.Belt(night, 0, .045f, .024f, .4f);
        b.On(Bone.Hips).Paint(lit, 0, 1).Ball(new(0, t.Hip + .045f, .128f), new(.028f, .020f, .012f), 8, 4);
        t.Collar(night, lit, .13f, .035f, 66, 6);
        t.Streamers(0x28b8c0, lit, 1.02f, .062f);
        b.Mirrored(() =>
        {
            t.Limbs(night, plate, night, plate, lit, .6f, .055f, .084f);
            t.Plates(plate, lit, .82f);
            // Fins are stacked downwards and shrink: the tips reach x + .26, .23 and .20 at
            // heights of + .22, .12 and .02 from the arm joint. The top one takes the lit colour.
            for (int i = 0; i < 3; i++) // fins
                b.Paint(i == 0 ? lit : plate, .5f, i == 0 ? .8f : 0).Tube([
                    new(t.Shoulder + .02f, t.Arm + .05f - i * .055f, -.02f, .010f, .05f),
                    new(t.Shoulder + .15f, t.Arm + .12f - i * .07f, -.07f, .009f, .036f),
                    new(t.Shoulder + .26f - i * .03f, t.Arm + .22f - i * .10f, -.14f, .002f, .003f)
                ], 5, 2);
            b.On(Bone.Hips, Bone.LegL).Paint(plate, .6f).Tube([
                new(t.Leg + .05f, t.Hip + .04f, 0, .035f, .08f), new(t.Leg + .10f, t.Hip - .10f, 0, .03f, .085f),
                new(t.Leg + .12f, t.Hip - .26f, -.02f, .004f, .012f, lit)
            ], 8, 2);
        });
    }

    /// <summary>A ring of points with stones.</summary>
    public static void Crown(MeshBuilder b, uint metal, uint stone, float y, float r, float high, int points = 7)
    {
        b.Paint(metal, .8f); Hoop(b, new(0, y, -.02f), r, r * 1.02f, .022f);
        for (int i = 0; i < points; i++)
        {
            // Angle 0 points to +Z, the way the body looks, so the first point is the front one
            // and stands 1.35 times as high: .1755 for Royal's .13. The vector (z, 0, -x) is the
            // ring's tangent, which lays a point's wide .050 side along the ring and its thin .012
            // side across it.
            float a = i * MathF.Tau / points, x = MathF.Sin(a), z = MathF.Cos(a), h = i == 0 ? high * 1.35f : high;
            b.Paint(metal, .8f).Tube([
                new(x * r, y, z * r - .02f, .050f, .012f),
                new(x * r * 1.06f, y + h * .5f, z * r * 1.06f - .02f, .032f, .012f),
                new(x * r * 1.14f, y + h, z * r * 1.14f - .02f, .003f, .003f)
            ], 5, 1, new Vector3(z, 0, -x));
            b.Paint(stone, 0, .6f).Ball(new(x * r * 1.10f, y + .01f, z * r * 1.10f - .02f),
                new(.016f, .020f, .016f), 6, 4);
        }
    }

    /// <summary>
    /// Builds a left foot at the given x, so call it inside Mirrored. Heights are measured from the
    /// ground, not from the rig: the sole's rings are centred at .018 with a half height of about
    /// .018, so it rests near zero. It leaves FootL and the strap colour set on the builder.
    /// </summary>
    public static void Sandal(MeshBuilder b, float x, uint skin, uint sole, uint strap)
    {
        b.On(Bone.FootL).Paint(skin);
        b.Tube([
            new(x, .055f, -.075f, .03f, .03f), new(x, .065f, -.04f, .050f, .045f), new(x, .062f, .05f, .056f, .040f),
            new(x + .005f, .052f, .14f, .060f, .030f), new(x + .005f, .045f, .185f, .035f, .018f),
            new(x, .044f, .195f, .006f, .006f)
        ], 9, 2);
        b.Paint(sole).Tube([
            new(x, .018f, -.10f, .04f, .016f), new(x, .018f, -.08f, .062f, .018f),
            new(x, .018f, .16f, .072f, .018f), new(x, .018f, .21f, .04f, .014f)
        ], 8, 1);
        // Both straps start at the same point between the toes and part to either side of the
        // foot, forming a V.
        b.Paint(strap).Tube([new(x, .055f, .15f, .012f, .012f), new(x + .045f, .075f, .06f, .012f, .012f),
            new(x + .052f, .07f, -.02f, .010f, .010f)], 5, 2);
        b.Tube([new(x, .055f, .15f, .012f, .012f), new(x - .045f, .075f, .06f, .012f, .012f),
            new(x - .052f, .07f, -.02f, .010f, .010f)], 5, 2);
    }
}
