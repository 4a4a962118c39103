/*
 * Models the heads, classic clothes and classic weapons of the three classes from tubes, balls,
 * hoops and locks of hair. HeroBuilder draws a head first and then the clothes into the same
 * builder, and heads are reused under other costumes, so they take a flag that drops hair or
 * ornaments in the way of headgear. On and Paint set bones and colour for the shapes that follow,
 * until the next call. The fighter's clothes use fixed heights, while the other two classes read
 * joint heights from the rig, which must be set beforehand. Weapons are drawn upright along Y
 * about an origin on the handle.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.BodyParts;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>The three playable classes in their first clothes, modelled by code. Bodies look along +Z;
/// the left side is +X.</summary>
public static class HeroFigures
{
    const uint Gold = 0xf2b63c, Steel = 0xc9d6e8, Leather = 0x7a4a30;

    /// <summary>Under a hat the hair lies flat.</summary>
    public static void FighterHead(MeshBuilder b, bool hat)
    {
        // Heights on the head are written for a head joint at 1.35, the figure that
        // HeroBuilder.PressHair also counts from.
        Face(b, 0xffd3b0, 0x2f7fe0, 0x6b3a1c, man: true, smile: .042f);
        // swept, spiky hair
        b.On(Bone.Head).Paint(0xf0a63a);
        // This ball is the mass of the hair, and the locks start in or near its surface, so their
        // roots stay hidden. A lock is given as three points, root to tip, and a width.
        b.Ball(new(0, 1.605f, -.035f), new(.198f, .175f, .195f), 12, 8);
        Lock(b, .05f, 1.75f, .08f, .10f, 1.70f, .20f, .15f, 1.60f, .20f, .07f);
        Lock(b, -.02f, 1.76f, .08f, -.03f, 1.72f, .22f, .02f, 1.61f, .215f, .07f);
        Lock(b, -.08f, 1.74f, .06f, -.13f, 1.68f, .18f, -.16f, 1.55f, .16f, .065f);
        b.Mirrored(() =>
        {
            Lock(b, .14f, 1.68f, .0f, .21f, 1.60f, .04f, .20f, 1.46f, .05f, .06f);
            Lock(b, .10f, 1.74f, -.08f, .22f, 1.78f, -.16f, .27f, 1.74f, -.27f, .075f);
            Lock(b, .10f, 1.60f, -.15f, .18f, 1.55f, -.25f, .22f, 1.45f, -.28f, .075f);
        });
        // What follows are the spikes on the crown of the head, which reach up to 1.88 and back to
        // z = -.37 and would poke through headgear. The fringe and side locks above are kept.
        if (hat) return;
        Lock(b, 0, 1.76f, .02f, .02f, 1.87f, -.06f, -.02f, 1.88f, -.2f, .085f);
        Lock(b, 0, 1.68f, -.14f, -.02f, 1.70f, -.28f, 0, 1.62f, -.37f, .085f);
        Lock(b, .03f, 1.74f, .04f, .10f, 1.83f, .04f, .19f, 1.85f, -.03f, .07f);
        Lock(b, -.05f, 1.74f, .04f, -.11f, 1.84f, .0f, -.20f, 1.84f, -.09f, .07f);
    }

    /// <summary>
    /// Heights are literals because the fighter's plan sets no lengths of its own. Giving it other
    /// leg or body lengths would leave these clothes behind, unlike the lancer's and the reaper's.
    /// </summary>
    public static void FighterClassic(MeshBuilder b)
    {
        const uint blue = 0x2d62c8, deep = 0x26407e, red = 0xd8343c;
        Torso(b, deep);
        b.On(Bone.Spine, Bone.Chest).Paint(Steel, .8f);
        b.Tube([
            new(0, .985f, .012f, .140f, .115f), new(0, 1.06f, .02f, .190f, .150f),
            new(0, 1.16f, .02f, .215f, .168f), new(0, 1.25f, .0f, .185f, .130f), new(0, 1.29f, .0f, .12f, .09f)
        ], 14, 2);
        b.On(Bone.Chest).Paint(blue, .3f, 0, 0);
        // The blue panel lies just proud of the steel: its front reaches .165 + .030 = .195 at
        // height 1.18, against .02 + .168 = .188 for the plate at its fullest. A thinner panel
        // would sink into the plate.
        b.Tube([
            new(0, 1.00f, .115f, .03f, .025f), new(0, 1.08f, .158f, .085f, .030f),
            new(0, 1.18f, .165f, .105f, .030f), new(0, 1.25f, .120f, .085f, .025f), new(0, 1.28f, .09f, .02f, .01f)
        ], 10, 2);
        b.Paint(Gold, .8f, .15f).Ball(new(0, 1.15f, .200f), new(.030f, .042f, .018f), 8, 5);
        b.Mirrored(() => b.Tube([new(.02f, 1.15f, .200f, .012f, .010f), new(.07f, 1.19f, .188f, .018f, .010f),
            new(.125f, 1.24f, .145f, .003f, .003f)], 6, 2));
        b.On(Bone.Spine, Bone.Chest).Paint(Gold, .8f);
        // Trims the lower edge of the breastplate: same centre as its first ring, with radii .01
        // larger so that it covers the rim.
        Hoop(b, new(0, .985f, .012f), .150f, .125f, .016f);
        // scarf
        b.On(Bone.Chest).Paint(red);
        Hoop(b, new(0, 1.315f, .01f), .115f, .105f, .045f);
        // The cloth is spread over the chain of four cape bones, which lets it swing apart from
        // the chest. The bones must be chosen before Cape draws.
        b.On(Bone.Cape0, Bone.Cape1, Bone.Cape2, Bone.Cape3).Paint(red);
        Cape(b, .19f, .36f, red, 0x8e1f3a, 1.30f, .30f);
        // belt, tabard, plates over the hips
        b.On(Bone.Hips).Paint(Leather); Hoop(b, new(0, .86f, 0), .135f, .108f, .028f);
        b.Paint(Gold, .8f).Box(new(0, .86f, .125f), new(.035f, .03f, .015f), .01f);
        b.On(Bone.Hips, Bone.LegL);
        b.On(Bone.Hips).Paint(blue).Tube([
            new(0, .84f, .115f, .075f, .012f), new(0, .70f, .150f, .085f, .012f), new(0, .56f, .155f, .08f, .010f),
            new(0, .50f, .15f, .01f, .008f)
        ], 8, 2);
        b.Mirrored(() =>
        {
            // The hip plates hang from LegL, not from the hips, so they lift with the thigh
            // instead of being cut by it.
            b.On(Bone.LegL).Paint(Steel, .7f);
            b.Tube([
                new(.155f, .85f, 0, .045f, .085f), new(.185f, .76f, .005f, .045f, .105f),
                new(.20f, .66f, .01f, .03f, .085f), new(.20f, .62f, .01f, .008f, .03f)
            ], 10, 2);
            // The x values .105 for the leg and boot and .235 for the arm and gauntlet equal
            // HipHalf and ShoulderHalf in the fighter's plan, so the limbs lie over their bones.
            b.Paint(0x39435e); Leg(b, .105f, .078f);
            Boot(b, .105f, Steel, Gold, .7f, .095f);
            Arm(b, .235f, deep, .058f);
            Gauntlet(b, .235f, Steel, Gold, .7f, .075f);
            // layered shoulder plates
            b.Between(Bone.Chest, Bone.ArmL, .55f).Paint(Steel, .8f);
            // Steel cap of the shoulder, listed from the lower rim up. Its rim at 1.13 is the line
            // that the gold hoop and the blue plate below are fitted to.
            b.Tube([
                new(.305f, 1.13f, 0, .085f, .105f), new(.285f, 1.20f, 0, .115f, .135f),
                new(.255f, 1.29f, 0, .105f, .12f), new(.215f, 1.345f, 0, .05f, .06f), new(.20f, 1.355f, 0, .01f, .01f)
            ], 12, 2);
            b.Paint(Gold, .8f); Hoop(b, new(.307f, 1.135f, 0), .088f, .108f, .014f);
            // The lower plate runs up to 1.16, past the steel rim at 1.13, and is narrower there
            // (.080 against .085), so its top edge is tucked out of sight.
            b.Paint(blue, .4f).Tube([
                new(.300f, 1.045f, 0, .070f, .088f), new(.300f, 1.07f, 0, .082f, .100f),
                new(.295f, 1.14f, 0, .080f, .098f), new(.28f, 1.16f, 0, .05f, .06f)
            ], 12);
            b.Paint(Gold, .8f); Hoop(b, new(.278f, 1.235f, 0), .118f, .138f, .010f);
        });
    }

    /// <summary>A broad sword with a lit groove.</summary>
    public static void ClassicSword(MeshBuilder b)
    {
        // The origin lies within the grip, which runs from -.16 to .08; the pommel is below it and
        // the blade rises to 1.26. Lathe takes pairs of radius and height.
        b.Paint(Leather).Lathe(default, [(.022f, -.16f), (.026f, -.05f), (.022f, .08f)], 8);
        b.Paint(Gold, .8f).Ball(new(0, -.19f, 0), new(.036f, .04f, .036f), 8, 5);
        // The guard runs along Z, in the plane of the blade's width, and dips at both ends. UnitX
        // gives its cross-section a fixed direction to start from.
        b.Tube([
            new(0, .075f, -.20f, .012f, .02f), new(0, .10f, -.12f, .03f, .032f),
            new(0, .105f, 0, .042f, .042f), new(0, .10f, .12f, .03f, .032f), new(0, .075f, .20f, .012f, .02f)
        ], 8, 2, Vector3.UnitX);
        b.Paint(0x59c8ff, 0, .85f).Ball(new(0, .115f, 0), new(.05f, .036f, .036f), 8, 5);
        // Flat stays in force until it is cleared, so it is switched on for the blade's hard
        // facets and off again before the groove.
        b.Flat = true;
        b.Paint(0xe4eefc, .7f).Tube([
            new(0, .13f, 0, .020f, .062f), new(0, .30f, 0, .024f, .078f), new(0, .95f, 0, .022f, .098f),
            new(0, 1.10f, 0, .016f, .080f), new(0, 1.26f, 0, .002f, .004f)
        ], 4);
        b.Flat = false;
        // The groove is a thin strip inside the blade that stands out through both faces: half as
        // thick as .026 to .030 in x against about .020 to .024 for the steel. At its upper end it
        // thins to .010, less than the blade, and so fades into it.
        b.Paint(0x6fd0ff, 0, .8f, 0)
            .Tube([new(0, .15f, 0, .026f, .018f), new(0, .85f, 0, .0300f, .021f), new(0, 1.0f, 0, .010f, .003f)], 4);
    }

    /// <summary>
    /// HeroBuilder passes true for hat with every costume but Classic, not just under hats, so the
    /// gold ornaments by the temples belong to the classic look.
    /// </summary>
    public static void LancerHead(MeshBuilder b, bool hat)
    {
        const uint hair = 0x62c4f4, dark = 0x4a6ad8;
        Face(b, 0xffdcc0, 0x18b7a2, 0xa02844, man: false, smile: .032f);
        b.On(Bone.Head).Paint(hair).Ball(new(0, 1.605f, -.03f), new(.200f, .178f, .198f), 12, 8);
        Lock(b, .03f, 1.76f, .08f, .12f, 1.71f, .19f, .165f, 1.55f, .17f, .07f);
        Lock(b, .02f, 1.76f, .08f, .0f, 1.72f, .22f, .05f, 1.595f, .215f, .065f);
        Lock(b, -.03f, 1.76f, .08f, -.12f, 1.70f, .19f, -.165f, 1.55f, .17f, .07f);
        b.Mirrored(() => Lock(b, .15f, 1.66f, .04f, .205f, 1.52f, .07f, .165f, 1.30f, .10f, .05f));
        // The ring ties the ponytail: it sits at z = -.185, around the place where the tail leaves
        // the head at -.17. It is drawn with or without a hat.
        b.Paint(Gold, .8f); Hoop(b, new(0, 1.70f, -.185f), .055f, .05f, .02f);
        if (!hat)
            b.Paint(Gold, .8f).Mirrored(() => b.Tube([
                new(.17f, 1.62f, .07f, .012f, .03f), new(.23f, 1.70f, .0f, .012f, .035f),
                new(.27f, 1.83f, -.09f, .003f, .006f)
            ], 6, 2));
        // The ponytail follows its own four bones, so it swings and isn't counted as headgear.
        // HeroBuilder.Build sets Tail for the lancer alone to match. These bones stay selected
        // afterwards, so the caller must choose its own.
        b.On(Bone.Tail0, Bone.Tail1, Bone.Tail2, Bone.Tail3).Paint(hair);
        b.Tube([
            new(0, 1.70f, -.17f, .04f, .04f), new(0, 1.64f, -.25f, .085f, .075f),
            new(0, 1.45f, -.26f, .105f, .085f, hair), new(0, 1.20f, -.27f, .09f, .07f, hair),
            new(0, 1.0f, -.28f, .055f, .045f, dark), new(0, .82f, -.29f, .008f, .008f, dark)
        ], 10, 2);
    }

    public static void LancerClassic(MeshBuilder b)
    {
        const uint ivory = 0xfff4e2, crimson = 0xd42c4c, teal = 0x1f9fa8;
        // Joint heights come from the rig because the lancer's plan changes the leg and body
        // lengths. Shapes placed from them move along if the plan is altered.
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, neck = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(ivory);
        b.Tube([
            new(0, hip - .05f, 0, .115f, .10f), new(0, hip + .04f, 0, .118f, .095f),
            new(0, hip + .13f, 0, .085f, .072f),
            new(0, chest, .01f, .118f, .095f), new(0, chest + .08f, .025f, .135f, .118f),
            new(0, chest + .17f, .0f, .115f, .08f), new(0, neck, 0, .048f, .045f)
        ], 12, 2);
        b.On(Bone.Spine, Bone.Chest).Paint(crimson, .2f);
        // The bodice is the body's outline about .01 larger: .094 over .085 at the waist and .128
        // over .118 at the chest, so the ivory never shows through there.
        b.Tube([
            new(0, hip + .07f, 0, .112f, .092f), new(0, hip + .13f, 0, .094f, .082f),
            new(0, chest, .012f, .128f, .108f), new(0, chest + .06f, .03f, .145f, .125f)
        ], 12, 2);
        b.Paint(Gold, .8f);
        Hoop(b, new(0, chest + .065f, .028f), .143f, .126f, .010f);
        Hoop(b, new(0, hip + .065f, 0), .118f, .098f, .014f);
        b.On(Bone.Chest).Paint(teal, 0, .6f).Ball(new(0, chest + .11f, .145f), new(.026f, .032f, .016f), 8, 5);
        b.Paint(crimson); Hoop(b, new(0, neck - .02f, 0), .062f, .058f, .016f);
        b.On(Bone.Spine, Bone.Chest).Paint(Gold, .8f);
        b.Mirrored(() =>
        {
            b.Tube([
                new(.018f, hip + .10f, .094f, .008f, .008f), new(.022f, chest - .02f, .112f, .010f, .010f),
                new(.05f, chest + .06f, .148f, .008f, .008f)
            ], 5, 2);
            b.Tube([
                new(.03f, chest + .10f, .138f, .008f, .006f),
                new(.09f, chest + .14f, .095f, .014f, .008f), new(.12f, chest + .18f, .02f, .010f, .008f)
            ], 5, 2);
        });
        // skirt of petals over the thighs, long tails behind
        b.On(Bone.Hips).Paint(ivory);
        // Marks where the skirt's vertices begin, so that the loop below bends the skirt and
        // leaves the body alone. Nothing else may be drawn between here and the loop.
        int skirt = b.Vertices.Count;
        // The last ring turns back up and inwards, from hip - .185 to hip - .17, which gives the
        // hem a dark inner lip instead of a bare edge.
        b.Tube([
            new(0, hip + .05f, 0, .11f, .095f, ivory), new(0, hip - .04f, 0, .172f, .162f, ivory),
            new(0, hip - .125f, 0, .222f, .212f, ivory), new(0, hip - .135f, 0, .228f, .218f, crimson),
            new(0, hip - .185f, 0, .245f, .235f, crimson), new(0, hip - .17f, 0, .18f, .17f, 0x8e1f3a)
        ], 28, 1, open: true);
        for (int i = skirt; i < b.Vertices.Count; i++) // pleats
        {
            var v = b.Vertices[i];
            // The depth is 0 at the waist and 1 at hip - .17, a drop of .22. Pleats grow with it:
            // at depth 1, even vertices move out to 1.05 and odd ones in to .91, while the waist
            // stays round.
            float deep = (hip + .05f - v.Pos.Y) / .22f, fold = (i - skirt) % 2 == 0 ? 1 + .05f * deep : 1 - .09f * deep;
            // The skin value then set holds two bones and, in the third byte, the thigh's share of
            // the movement. At depth 1, x = .10 gives .42, stored as 107, and x = .20 gives .84,
            // cut to .75. The share falls to 0 at x = 0, where the thigh changes from right to
            // left, so the skirt doesn't tear down the middle.
            v.Pos.X *= fold; v.Pos.Z *= fold;
            // swings with the thighs
            v.Skin = (uint)Bone.Hips | (uint)(v.Pos.X > 0 ? Bone.LegL : Bone.LegR) << 8 | (uint)(
                Math.Clamp(MathF.Abs(v.Pos.X) * 4.2f * deep, 0, .75f) * 255) << 16;
            // Darkens the inward folds so that the pleats read from afar. The middle channel loses
            // more, which tints the shade. At the waist fold is exactly 1, so the colour is kept.
            if (fold < 1)
                v.Color = MeshBuilder.Pack((v.Color & 255) / 255f * .88f, (v.Color >> 8 & 255) / 255f * .80f,
                    (v.Color >> 16 & 255) / 255f * .88f, 1);
            b.Vertices[i] = v;
        }
        // Coat tails hang behind the skirt on the cape bones, which this costume uses without
        // calling Cape.
        b.On(Bone.Cape0, Bone.Cape1, Bone.Cape2, Bone.Cape3);
        b.Mirrored(() => b.Tube([
            new(.06f, hip + .06f, -.10f, .05f, .012f, crimson), new(.10f, hip - .12f, -.20f, .095f, .012f, crimson),
            new(.13f, hip - .34f, -.24f, .10f, .012f, crimson), new(.14f, hip - .52f, -.25f, .06f, .010f, 0xff7a5c),
            new(.14f, hip - .60f, -.25f, .006f, .006f, Gold)
        ], 8, 2));
        b.Mirrored(() =>
        {
            // Marks the start of the leg, so that Recolor turns it ivory below .64 and leaves skin
            // above, as a stocking. It must run before the boot is drawn, and the gold hoop at
            // .645 covers the edge between the colours.
            int leg = b.Vertices.Count;
            b.Paint(0xffdcc0, 0, .2f);
            Leg(b, .09f, .078f);
            b.Recolor(leg, v => v.Pos.Y < .64f ? ivory : 0u);
            b.Paint(Gold, .8f); Hoop(b, new(.09f, .645f, 0), .082f, .088f, .010f);
            Boot(b, .09f, crimson, Gold, .3f, .074f);
            Arm(b, .175f, 0xffdcc0, .043f);
            Gauntlet(b, .175f, crimson, Gold, .3f, .058f);
            b.Between(Bone.Chest, Bone.ArmL, .6f).Paint(ivory, .3f);
            // Just the shoulder's height is read from the rig; the x values are fixed around the
            // .175 of the lancer's ShoulderHalf.
            float s = b.Rig![Bone.ArmL].Y;
            b.Tube([
                new(.235f, s - .12f, 0, .05f, .07f, Gold), new(.225f, s - .06f, 0, .078f, .09f),
                new(.195f, s + .02f, 0, .075f, .08f), new(.16f, s + .07f, 0, .03f, .035f)
            ], 10, 2);
        });
    }

    public static void ClassicSpear(MeshBuilder b)
    {
        const uint crimson = 0xd42c4c;
        // The shaft runs from -.74 to 1.0 about the origin. The gold cap below and the collar
        // above overlap its ends, so neither end shows.
        b.Paint(0x8c2f3c, .2f).Lathe(default, [(.006f, -.74f), (.019f, -.70f), (.019f, 1.0f)], 8);
        b.Paint(Gold, .8f).Lathe(default, [(.002f, -.86f), (.03f, -.74f), (.012f, -.68f)], 8);
        b.Lathe(default, [(.02f, .92f), (.045f, .97f), (.05f, 1.02f), (.02f, 1.08f)], 8);
        b.Tube([
            new(0, .97f, -.16f, .006f, .01f), new(0, 1.06f, -.14f, .014f, .03f),
            new(0, 1.01f, 0, .02f, .035f), new(0, 1.06f, .14f, .014f, .03f), new(0, .97f, .16f, .006f, .01f)
        ], 6, 2);
        // As with the sword, Flat covers the blade alone and is cleared before the lit strip,
        // which is slightly thicker than the steel around it (.0255 against .022) in order to
        // show.
        b.Flat = true;
        b.Paint(0xf2f6ff, .7f).Tube([
            new(0, 1.04f, 0, .016f, .035f), new(0, 1.17f, 0, .022f, .075f), new(0, 1.30f, 0, .018f, .055f),
            new(0, 1.60f, 0, .002f, .003f)
        ], 4);
        b.Flat = false;
        b.Paint(0xff7a9a, 0, .8f, 0)
            .Tube([new(0, 1.08f, 0, .022f, .008f), new(0, 1.18f, 0, .0255f, .012f), new(0, 1.36f, 0, .018f, .004f)], 4);
        // ribbon under the blade
        b.Paint(crimson).Tube([
            new(0, .95f, -.02f, .008f, .02f), new(0, .84f, -.09f, .008f, .035f), new(0, .74f, -.07f, .006f, .03f),
            new(0, .64f, -.12f, .003f, .005f)
        ], 6, 2);
    }

    public static void ReaperHead(MeshBuilder b, bool masked)
    {
        const uint silver = 0xe6e9ff;
        // as much as he can
        Face(b, 0xf6dcd8, 0xc43cff, 0x8d88b8, man: true, smile: .016f);
        // This ball is smaller than the inside of Hood, whose inner rings have radii of .205 by
        // .20 and more, so the hair stays within the lining.
        b.On(Bone.Head).Paint(silver).Ball(new(0, 1.60f, -.02f), new(.194f, .17f, .19f), 12, 8);
        Lock(b, .02f, 1.75f, .08f, .13f, 1.68f, .20f, .13f, 1.47f, .205f, .07f);
        // This lock falls across the middle of the face to z = .225, where it would come through a
        // mask. The locks on either side are kept.
        if (!masked) Lock(b, -.01f, 1.75f, .08f, -.04f, 1.71f, .225f, -.0f, 1.53f, .225f, .065f);
        Lock(b, -.04f, 1.75f, .08f, -.15f, 1.68f, .17f, -.185f, 1.45f, .15f, .07f);
        b.Mirrored(() => Lock(b, .15f, 1.64f, .05f, .20f, 1.48f, .09f, .17f, 1.32f, .13f, .045f));
    }

    public static void ReaperClassic(MeshBuilder b)
    {
        const uint black = 0x443b62, violet = 0x7a3fd0, lining = 0xb14cff, silver = 0xe6e9ff, glow = 0xd65cff;
        // The hood comes first, in its own head block. Classic has no entry in HasHat, so
        // HeroBuilder leaves the hood in the clothes and a mask is worn under it.
        OnHead(b, () => Hood(b, black, violet, lining));
        // The last argument is how far this rig's hips are from a height of .81, which moves the
        // torso to fit the reaper's longer or shorter legs.
        Torso(b, black, b.Rig![Bone.Hips].Y - .81f);
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, neck = b.Rig[Bone.Head].Y;
        b.On(Bone.Chest).Paint(black); Hoop(b, new(0, neck - .03f, -.01f), .14f, .125f, .055f);
        b.Paint(glow, 0, .8f).Ball(new(0, chest + .10f, .145f), new(.03f, .04f, .02f), 8, 5);
        b.Paint(Gold, .7f).Mirrored(() => b.Tube([
            new(.02f, chest + .11f, .14f, .01f, .01f), new(.10f, chest + .15f, .125f, .016f, .012f),
            new(.17f, chest + .20f, .07f, .01f, .01f)
        ], 6, 2));
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(0x8f86c0, .5f);
        // Each strap crosses the middle, from x = -.09 at the hip to .13 at the chest, so the
        // mirrored pair forms a cross on the front.
        b.Mirrored(() => b.Tube([
            new(-.09f, hip + .07f, .098f, .010f, .016f), new(.0f, chest - .03f, .122f, .010f, .016f),
            new(.13f, chest + .14f, .118f, .010f, .016f)
        ], 6, 3));
        b.On(Bone.Hips).Paint(violet); Hoop(b, new(0, hip + .05f, 0), .130f, .105f, .028f);
        b.Tube([
            new(0, hip + .03f, .115f, .06f, .012f, violet), new(0, hip - .14f, .150f, .075f, .012f, violet),
            new(0, hip - .30f, .155f, .05f, .010f, lining), new(0, hip - .42f, .15f, .004f, .004f, silver)
        ], 8, 2);
        b.Paint(Gold, .8f).Ball(new(0, hip + .05f, .125f), new(.035f, .035f, .018f), 8, 5);
        // long coat: tattered panels
        b.On(Bone.Cape0, Bone.Cape1, Bone.Cape2, Bone.Cape3);
        Cape(b, .20f, .34f, black, violet, neck - .05f, .20f, rags: true);
        b.Mirrored(() =>
        {
            // The front panels of the coat are shared between hips and thigh, so they part with
            // the stride, while the back hangs from the cape bones.
            b.On(Bone.Hips, Bone.LegL).Paint(black);
            b.Tube([
                new(.09f, hip + .05f, .05f, .07f, .06f, black), new(.14f, hip - .12f, .03f, .075f, .11f, black),
                new(.18f, hip - .34f, .0f, .06f, .13f, black), new(.20f, hip - .50f, -.02f, .03f, .09f, violet),
                new(.21f, hip - .60f, -.05f, .006f, .01f, lining)
            ], 10, 2);
            b.Paint(0x2b2740); Leg(b, .095f, .074f);
            Boot(b, .095f, 0x4a4468, lining, .3f, .085f);
            Arm(b, .205f, black, .055f);
            b.On(Bone.ForeL).Paint(black);
            // Wrist height from the rig; the sleeve is measured up from it, so it ends .03 above
            // the hand's joint whatever the arm's length.
            float w = b.Rig![Bone.HandL].Y;
            // The last two rings share one height, with radii of about .10 and .06. That step
            // closes the wide cuff with a flat ring in the lining's colour, around the fist.
            b.Tube([
                new(.205f, w + .21f, 0, .05f, .05f), new(.205f, w + .08f, 0, .085f, .09f),
                new(.205f, w + .03f, 0, .10f, .11f, violet), new(.205f, w + .03f, 0, .06f, .06f, lining)
            ], 10, 1);
            Fist(b, .205f, 0x57507a);
            b.Between(Bone.Chest, Bone.ArmL, .45f).Paint(0x5d5490, .5f);
            float s = b.Rig[Bone.ArmL].Y;
            b.Tube([
                new(.27f, s - .10f, 0, .07f, .09f, lining), new(.265f, s - .06f, 0, .088f, .11f),
                new(.235f, s + .04f, 0, .085f, .10f), new(.20f, s + .09f, 0, .03f, .04f)
            ], 10, 2);
            // A curved spike grows out of the shoulder plate: its thick root at s + .02 lies
            // inside the plate, and the tip ends at s + .22.
            b.Paint(silver, .5f).Tube([
                new(.28f, s + .02f, 0, .035f, .035f), new(.36f, s + .10f, -.01f, .022f, .022f),
                new(.37f, s + .22f, -.03f, .002f, .002f)
            ], 6, 2);
        });
    }

    /// <summary>An open shell that leaves the face free.</summary>
    public static void Hood(MeshBuilder b, uint black, uint violet, uint lining)
    {
        // The rings run along Z from the tip at the back to the rim at .112, then turn back inside
        // with smaller radii. That second layer is the lining, and it keeps the shell from looking
        // paper thin from the front. The caller chooses the bones, as OnHead does for the reaper.
        b.Paint(black);
        b.Tube([
            new(0, 1.54f, -.46f, .008f, .008f, black), new(0, 1.62f, -.36f, .07f, .07f, black),
            new(0, 1.63f, -.24f, .155f, .160f, black), new(0, 1.60f, -.12f, .235f, .245f, black),
            new(0, 1.585f, .0f, .258f, .272f, black), new(0, 1.585f, .085f, .252f, .270f, black),
            new(0, 1.585f, .112f, .243f, .262f, lining), new(0, 1.585f, .105f, .228f, .246f, lining),
            new(0, 1.585f, .03f, .215f, .232f, violet), new(0, 1.585f, -.05f, .205f, .20f, violet)
        ], 16, 1, Vector3.UnitX, open: true);
    }

    public static void ClassicScythe(MeshBuilder b)
    {
        const uint silver = 0xe6e9ff, glow = 0xd65cff;
        // The shaft bends slightly in Z, and its top at 1.05 ends inside the rock that holds the
        // blade, so the joint is hidden.
        b.Paint(0x9486b8, .4f).Tube([
            new(0, -.72f, -.03f, .004f, .004f), new(0, -.66f, -.02f, .020f, .020f),
            new(0, 0, .0f, .021f, .021f), new(0, .6f, .02f, .020f, .020f), new(0, 1.05f, -.02f, .024f, .024f)
        ], 8, 2);
        b.Paint(Gold, .7f).Lathe(new(0, 0, 0), [(.02f, .86f), (.036f, .89f), (.02f, .92f)], 8);
        b.Paint(silver, .6f).Rock(new(0, 1.06f, -.02f), new(.055f, .085f, .075f), 4);
        b.Paint(glow, 0, .9f).Ball(new(0, 1.06f, -.01f), new(.062f, .03f, .03f), 8, 5);
        b.Flat = true;
        // The blade leaves the shaft forwards along +Z and curves down from 1.10 to .64. It starts
        // at z = -.26, so a short spur sticks out behind the shaft.
        b.Paint(0xcfd2f2, .7f).Tube([
            new(0, 1.10f, -.26f, .003f, .004f), new(0, 1.09f, -.10f, .018f, .05f), new(0, 1.10f, .08f, .024f, .085f),
            new(0, 1.11f, .30f, .022f, .095f), new(0, 1.03f, .55f, .018f, .085f), new(0, .87f, .76f, .012f, .055f),
            new(0, .64f, .90f, .002f, .003f)
        ], 4, 2);
        b.Flat = false;
        // The light follows the blade's lower edge, which is its centre height less its half
        // width: 1.11 - .095 = 1.015 near z = .30, and 1.03 - .085 = .945 near .55. If the blade's
        // points change, these must be worked out again.
        b.Paint(glow, 0, 1, 0).Tube([
            new(0, 1.02f, .10f, .010f, .016f), new(0, 1.015f, .28f, .012f, .020f),
            new(0, .945f, .50f, .012f, .020f), new(0, .80f, .70f, .010f, .016f), new(0, .64f, .88f, .002f, .003f)
        ], 4, 2);
    }
}
