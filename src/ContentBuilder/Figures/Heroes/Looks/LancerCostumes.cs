/*
 * Builds the lancer's outfits out of coloured tubes, balls and ready garments, added piece by
 * piece to a MeshBuilder. The public array holds the costume methods, and its order decides which
 * index gives which outfit; a caller picks one and hands it the builder and a Tailor. The Tailor
 * supplies body measures, such as Hip and Chest, as well as garments, such as Shirt and Skirt. The
 * builder remembers the bone and paint last chosen, so a shape takes what earlier calls have set,
 * and reordering lines can recolour or rebind a part. Paired parts are written for one side inside
 * Mirrored.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.BodyParts;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>The lancer's wardrobe.</summary>
public static class LancerCostumes
{
    const uint Gold = 0xf2b63c, Skin = 0xffdcc0;

    /// <summary>As the costumes are listed, without the classic one.</summary>
    public static readonly Action<MeshBuilder, Tailor>[] All = [Royal, Festival, Hunter, Night];

    /// <summary>A ball gown like a bell, tiara, a great bow behind.</summary>
    static void Royal(MeshBuilder b, Tailor t)
    {
        const uint rose = 0xff9fc0, white = 0xfffaf4, plum = 0xb03a78;
        t.Shirt(white, 0, 1, .100f);
        b.On(Bone.Spine, Bone.Chest).Paint(rose, .1f);
        // A ring gives its centre, then its sideways and its front-to-back radius. The waist comes
        // from the second ring, which draws in from .112 to .092 before the bodice widens to .145
        // over the chest.
        b.Tube([
            new(0, t.Hip + .04f, 0, .112f, .092f), new(0, t.Hip + .12f, 0, .092f, .080f),
            new(0, t.Chest, .012f, .128f, .108f), new(0, t.Chest + .06f, .03f, .145f, .125f)
        ], 12, 2);
        // Hoop takes the current paint, so Gold has to be set first. It lies .005 above the
        // bodice's last ring with nearly the same radii (.143 by .126 against .145 by .125) and so
        // covers the upper edge.
        b.Paint(Gold, .8f); Hoop(b, new(0, t.Chest + .065f, .028f), .143f, .126f, .012f);
        b.On(Bone.Chest).Paint(0x6fe0ff, 0, .6f).Ball(new(0, t.Chest + .065f, .158f), new(.022f, .028f, .014f), 8, 5);
        t.Skirt(.62f, .25f, rose, white, plum, 32, .07f);
        t.Skirt(.33f, .265f, white, Gold, rose, 32, .07f);
        t.Bow(plum, rose, 1.15f);
        // Head pieces use fixed heights around 1.7 instead of measures from t, so a change to the
        // body's measures leaves these numbers as they are.
        OnHead(b, () =>
        {
            b.Paint(Gold, .8f); for (int i = -3; i <= 3; i++) // tiara
            {
                // Seven points stand on an arc .30 radians apart. The middle one is .13 high and
                // each step outward takes off .030, so the ends (i = 3, a = .9, x about .154) are
                // .04 high; at five steps the height would turn negative.
                float a = i * .30f, x = MathF.Sin(a) * .196f, z = MathF.Cos(a) * .20f - .02f,
                    h = .13f - MathF.Abs(i) * .030f;
                b.Tube([
                    new(x, 1.695f, z, .030f, .012f), new(x * 1.04f, 1.695f + h * .6f, z + .005f, .018f, .010f),
                    new(x * 1.08f, 1.695f + h, z + .008f, .003f, .003f)
                ], 5);
            }
            b.Paint(0x6fe0ff, 0, .7f).Ball(new(0, 1.725f, .197f), new(.020f, .026f, .012f), 7, 5);
        });
        b.Mirrored(() =>
        {
            t.Puff(white, Gold, 1.18f);
            t.Limbs(Skin, white, white, white, Gold, .2f, .042f, .072f);
        });
    }

    /// <summary>Long sleeves, a broad sash, flowers in the hair.</summary>
    static void Festival(MeshBuilder b, Tailor t)
    {
        const uint robe = 0x8a3fd0, yellow = 0xffc83a, pink = 0xff6fa8, white = 0xfff6ea;
        t.Shirt(robe, 0, 1.08f, .112f);
        // The band starts at x = -.03, past the midline, and ends at x = .06, so it and its mirror
        // image cross on the chest like a wrapped collar.
        b.On(Bone.Spine, Bone.Chest).Paint(white).Mirrored(() => b.Tube([
            new(-.03f, t.Chest - .02f, .128f, .014f, .012f),
            new(.03f, t.Chest + .07f, .138f, .016f, .012f), new(.06f, t.Neck - .03f, .055f, .014f, .012f)
        ], 6, 2));
        // The first and last rings are narrower than their neighbours only .01 away, which turns
        // the sash's edges inward and makes the cloth look thick.
        b.On(Bone.Hips, Bone.Spine).Paint(yellow).Tube([
            new(0, t.Hip + .02f, 0, .115f, .10f), new(0, t.Hip + .03f, 0, .128f, .112f),
            new(0, t.Hip + .14f, 0, .120f, .105f), new(0, t.Hip + .15f, 0, .10f, .09f)
        ], 12);
        // The cord sits halfway up the sash: between its wide rings at .03 and .14 lies .085.
        // There the sash is about .124 wide, so a hoop of .126 rests on its surface.
        b.Paint(pink); Hoop(b, new(0, t.Hip + .085f, 0), .126f, .112f, .014f);
        t.Bow(yellow, 0xffe27a, 1.1f, .10f);
        t.Skirt(.50f, .150f, robe, pink, 0x5a2492, 18, .03f);
        OnHead(b, () =>
        {
            Flower(b, new(.185f, 1.70f, .135f), .066f, pink, yellow);
            Flower(b, new(.235f, 1.62f, .08f), .046f, white, yellow);
            Flower(b, new(.12f, 1.775f, .12f), .044f, yellow, pink);
            // The pin slants behind the head from one side to the other. The knob on the next line
            // is centred about .011 beyond its end and has a radius of .026, so it swallows the
            // tip.
            b.Paint(Gold, .7f).Tube([new(.14f, 1.70f, -.20f, .008f, .008f), new(-.22f, 1.82f, -.20f, .008f, .008f)], 5);
            b.Paint(pink, .3f).Ball(new(-.23f, 1.825f, -.20f), new(.026f, .026f, .026f), 7, 5);
        });
        b.Mirrored(() =>
        {
            Arm(b, t.Shoulder, Skin, .042f); Fist(b, t.Shoulder, Skin);
            t.WideSleeve(robe, pink, .26f);
            // Remembers where the leg's vertices begin. It must be read after the arm and sleeve
            // are added and before Leg runs, since Recolor starts from this index; taken earlier,
            // the upper arm's skin would turn robe-coloured too.
            int leg = b.Vertices.Count;
            b.Paint(Skin, 0, .2f); Leg(b, t.Leg, .074f);
            b.Recolor(leg, v => v.Pos.Y > t.Knee + .06f ? robe : 0u); // a thigh that touches the cloth looks like cloth
            b.On(Bone.ShinL).Paint(white).Tube([
                new(t.Leg, .07f, -.005f, .052f, .056f), new(t.Leg, .18f, -.01f, .054f, .060f),
                new(t.Leg, .20f, -.01f, .046f, .05f)
            ], 10);
            FighterCostumes.Sandal(b, t.Leg, white, 0xb03a40, pink);
        });
    }

    /// <summary>A hooded cape with a long tip, short trousers, fur boots.</summary>
    static void Hunter(MeshBuilder b, Tailor t)
    {
        const uint red = 0xc8402c, dark = 0x8a2a24, leather = 0x8a5a34, cream = 0xf6e6c8, fur = 0xf2e2c8;
        t.Shirt(cream, 0, 1, .100f);
        b.On(Bone.Spine, Bone.Chest).Paint(leather, .1f).Tube([
            new(0, t.Hip + .05f, 0, .112f, .094f), new(0, t.Hip + .13f, 0, .096f, .083f),
            new(0, t.Chest, .012f, .130f, .110f), new(0, t.Chest + .03f, .02f, .138f, .118f)
        ], 12, 2);
        b.Paint(cream).Mirrored(() =>
        {
            // Three strands climb the bodice .055 apart, each rising .03 as it crosses from x =
            // -.028 to .028; the mirrored strand completes the cross. The depth grows by .012 a
            // step to follow the chest outward.
            for (int i = 0; i < 3; i++)
                b.Tube([
                    new(-.028f, t.Hip + .09f + i * .055f, .092f + i * .012f, .006f, .006f),
                    new(.028f, t.Hip + .12f + i * .055f, .095f + i * .012f, .006f, .006f)
                ], 4);
        });
        t.Belt(dark, Gold, .045f, .022f); t.Quiver(leather, 0x3fa060);
        b.On(Bone.Hips).Paint(leather).Tube([
            new(0, t.Hip - .09f, 0, .10f, .10f), new(0, t.Hip - .05f, 0, .130f, .122f),
            new(0, t.Hip + .04f, 0, .116f, .096f)
        ], 12, 2);
        // cape over the shoulders, hood with a long tip
        b.On(Bone.Chest).Paint(red).Tube([
            new(0, t.Chest - .02f, -.01f, .265f, .205f, dark), new(0, t.Chest + .01f, -.01f, .262f, .202f),
            new(0, t.Chest + .12f, -.01f, .225f, .160f), new(0, t.Neck - .05f, -.01f, .115f, .10f),
            new(0, t.Neck - .02f, -.01f, .085f, .08f)
        ], 16, 2);
        b.Paint(Gold, .7f).Ball(new(0, t.Neck - .06f, .105f), new(.026f, .026f, .016f), 8, 5);
        t.Cloak(red, dark, .27f, .46f, true);
        OnHead(b, () =>
        {
            HeroFigures.Hood(b, red, dark, cream);
            // The tip runs backward from the hood and then sinks from 1.66 to 1.44; the fur ball
            // after it is centred .02 lower, so it hides the end.
            b.Paint(red).Tube([
                new(0, 1.66f, -.34f, .08f, .08f), new(0, 1.66f, -.46f, .055f, .055f),
                new(0, 1.56f, -.58f, .035f, .035f), new(0, 1.44f, -.62f, .006f, .006f)
            ], 8, 2);
            b.Paint(fur).Ball(new(0, 1.42f, -.62f), new(.045f, .045f, .045f), 7, 5);
            b.Paint(red).Mirrored(() => // ears sewn to the hood
            {
                // Red is chosen again inside the lambda because the inner ear leaves cream as the
                // current paint.
                b.Paint(red).Tube([new(.13f, 1.80f, -.03f, .065f, .030f), new(.17f, 1.90f, -.04f, .045f, .022f),
                    new(.20f, 1.98f, -.05f, .003f, .003f)], 7, 2);
                // The lining is narrower than the ear but set further forward. At height 1.90 the
                // ear's front lies at -.018 and the lining's at -.008, so it shows by .010 instead
                // of vanishing inside.
                b.Paint(cream).Tube([
                    new(.14f, 1.82f, .000f, .035f, .010f), new(.17f, 1.90f, -.016f, .022f, .008f),
                    new(.19f, 1.95f, -.03f, .002f, .002f)
                ], 5, 2);
            });
        });
        b.Mirrored(() =>
        {
            t.Limbs(cream, leather, Skin, leather, fur, .1f, .046f, .080f);
            // These rings run from the hip down. A sixth value colours a single ring, and the dark
            // one only .005 below a leather one gives the cuff a sharp edge. The last ring goes
            // back up by .005 and in to .08, which closes the cuff's underside.
            b.On(Bone.LegL, Bone.ShinL).Paint(leather).Tube([
                new(t.Leg * .95f, t.Hip + .02f, 0, .085f, .095f), new(t.Leg + .005f, t.Hip - .08f, 0, .102f, .112f),
                new(t.Leg + .01f, t.Hip - .19f, 0, .104f, .112f),
                new(t.Leg + .01f, t.Hip - .195f, 0, .108f, .116f, dark),
                new(t.Leg + .01f, t.Hip - .225f, 0, .108f, .116f, dark), new(t.Leg, t.Hip - .22f, 0, .08f, .08f, dark)
            ], 10);
            b.On(Bone.ShinL).Paint(fur);
            for (int i = 0; i < 7; i++)
            {
                // Seven balls go evenly round the boot top. On a circle of about .08 their centres
                // are some .069 apart, less than their width of .080, so they overlap into an
                // unbroken fur rim.
                float a = i * MathF.Tau / 7;
                b.Ball(new(t.Leg + MathF.Sin(a) * .078f, t.Knee - .05f, MathF.Cos(a) * .082f),
                    new(.040f, .046f, .040f), 6, 4);
            }
        });
    }

    /// <summary>A moth's wings, high collar, thigh boots, points of light.</summary>
    static void Night(MeshBuilder b, Tailor t)
    {
        const uint night = 0x3a2c66, violet = 0x7d4fd8, lit = 0xff7ae0, pale = 0xffd8f6;
        t.Shirt(night, .2f, .98f, .098f);
        b.On(Bone.Spine, Bone.Chest).Paint(violet, .4f).Tube([
            new(0, t.Hip + .06f, 0, .108f, .090f), new(0, t.Hip + .13f, 0, .094f, .082f),
            new(0, t.Chest, .012f, .128f, .108f), new(0, t.Chest + .06f, .03f, .143f, .124f)
        ], 12, 2);
        // Both ends lie at x = 0, so the strand and its mirror image meet on the midline and form
        // a closed outline on the bodice.
        b.Paint(lit, 0, 1).Mirrored(() => b.Tube([
            new(.0f, t.Hip + .10f, .090f, .007f, .007f), new(.05f, t.Chest, .115f, .008f, .008f),
            new(.0f, t.Chest + .075f, .155f, .008f, .008f)
        ], 5, 2));
        t.Collar(night, lit, .15f, .05f, 62, 7);
        t.CoatTails(.30f, night, lit, .085f, .06f);
        // The wings are bound to the cape bones, so they move with those and not with the arms.
        // Their heights all start from y.
        b.On(Bone.Cape0, Bone.Cape1).Mirrored(() =>
        {
            float y = t.Chest + .08f;
            // The closing vector says which way a ring's first radius lies. It keeps the wing
            // broad in its own plane, up to .17, and .008 thin across it.
            b.Paint(violet, 0, .3f).Tube([
                new(.03f, y, -.13f, .02f, .012f), new(.16f, y + .14f, -.19f, .10f, .010f),
                new(.36f, y + .28f, -.25f, .17f, .008f),
                new(.50f, y + .36f, -.28f, .13f, .008f, lit), new(.60f, y + .42f, -.30f, .01f, .006f, pale)
            ], 8, 3, Vector3.UnitX);
            b.Paint(pale, 0, .9f).Ball(new(.38f, y + .28f, -.245f), new(.050f, .050f, .016f), 9, 5);
            // The dark ball is smaller but thicker than the pale one. It reaches from -.264 to
            // -.220 against -.261 to -.229, so the spot shows from behind as well as from the
            // front.
            b.Paint(night).Ball(new(.38f, y + .28f, -.242f), new(.026f, .026f, .022f), 8, 4);
            b.Paint(violet, 0, .3f).Tube([
                new(.03f, y - .03f, -.13f, .02f, .012f), new(.14f, y - .16f, -.18f, .085f, .010f),
                new(.26f, y - .34f, -.22f, .11f, .008f, lit),
                new(.30f, y - .52f, -.23f, .045f, .008f, lit), new(.33f, y - .64f, -.22f, .004f, .004f, pale)
            ], 8, 2);
        });
        OnHead(b, () => b.Paint(violet, .4f).Mirrored(() => // feelers
        {
            b.Tube([
                new(.07f, 1.76f, .08f, .012f, .012f), new(.13f, 1.90f, .12f, .010f, .010f),
                new(.22f, 1.98f, .10f, .009f, .009f), new(.29f, 1.97f, .07f, .008f, .008f)
            ], 5, 3);
            // Violet is put back at the end because the feeler's tube sets no paint of its own and
            // would otherwise take the lit colour if the lambda runs again.
            b.Paint(lit, 0, 1).Ball(new(.30f, 1.965f, .065f), new(.028f, .028f, .028f), 7, 5); b.Paint(violet, .4f);
        }));
        b.Mirrored(() =>
        {
            t.Limbs(Skin, night, night, violet, lit, .4f, .042f, .072f);
            // The shoulder piece spans a joint, so it is bound between chest and arm instead of
            // wholly to one of them.
            b.Between(Bone.Chest, Bone.ArmL, .6f).Paint(violet, .4f).Tube([
                new(t.Shoulder + .05f, t.Arm - .10f, 0, .045f, .06f, lit),
                new(t.Shoulder + .04f, t.Arm - .04f, 0, .07f, .08f),
                new(t.Shoulder, t.Arm + .06f, 0, .05f, .06f), new(t.Shoulder - .03f, t.Arm + .08f, 0, .01f, .01f)
            ], 9, 2);
        });
    }

    /// <summary>
    /// Builds a blossom that faces outward and forward, towards positive x and z, so it suits that
    /// side of the head. Every offset and radius is a multiple of r, so r alone sets the size.
    /// </summary>
    static void Flower(MeshBuilder b, Vector3 at, float r, uint petal, uint heart)
    {
        b.Paint(petal);
        for (int i = 0; i < 5; i++)
        {
            float a = i * MathF.Tau / 5;
            // The sideways step is shared between x and z (.45 and -.5, together about .67), close
            // to the .7 used for height, so the tilted ring of petals stays nearly round.
            b.Ball(at + new Vector3(MathF.Sin(a) * r * .45f, MathF.Cos(a) * r * .7f, -MathF.Sin(a) * r * .5f),
                new(r * .48f, r * .48f, r * .42f), 6, 4);
        }
        // The heart is pushed out along the direction the blossom faces, by about .45 r, so that
        // it stands clear of the petals.
        b.Paint(heart, 0, .4f).Ball(at + new Vector3(.35f, 0, .28f) * r, new(r * .36f, r * .36f, r * .36f), 6, 4);
    }
}
