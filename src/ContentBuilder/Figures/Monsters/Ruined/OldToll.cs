/*
 * Builds a huge suit of armour with a bell for a head, a cloak and a bell clapper as weapon, in a
 * calm and an angry form. Make passes Build to BossMoves.Tempered, and the angry flag sets the
 * fire colours, adds cracks and flames and alters the stance and walk. Build works from the torso
 * to the bell, limbs and cloak, then switches to the clapper with Wield. Bone, paint and Square
 * stay set on the shared builder, and the cloak and banner are changed through vertex indexes, so
 * statements cannot be moved freely. Done joins the mesh with the clips from Moves.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Boss of the ruins: armour that wears the cathedral's bell for a head and fights with its clapper.</summary>
public static class OldToll
{
    public static Model Make() => BossMoves.Tempered(Build);

    static Model Build(bool angry)
    {
        // Two of these widths return as literals below: ShoulderHalf as x .50 in the forearm and
        // hand, HipHalf as x .19 in the shin, knee and foot. Changing them here alone would part
        // the armour from the limbs.
        var plan = new BodyPlan(Thigh: .27f, Shin: .27f, Ankle: .12f, HipHalf: .19f, Waist: .16f,
            Ribs: .22f, Neck: .24f, ShoulderHalf: .50f, ShoulderUp: .10f, Upper: .36f, Fore: .36f, Grip: .5f);
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        const uint bronze = 0x5f9c8c, pale = 0x8fc4a8, gold = 0xd8a04a, steel = 0x6c6a98, dark = 0x3c3860,
            wood = 0x7a5468, wax = 0xf6e0bc;
        uint fire = angry ? 0xff8cf0u : 0xb8fff0u, deep = angry ? 0xb02cffu : 0x30b8b8u;
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;

        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(steel, .5f); b.Square = 2.4f;
        b.Tube([
            new(0, hip - .10f, 0, .15f, .14f, dark), new(0, hip, 0, .24f, .20f, dark),
            new(0, hip + .10f, 0, .22f, .19f, dark), new(0, hip + .17f, .01f, .25f, .21f),
            new(0, chest - .02f, .03f, .36f, .28f), new(0, chest + .12f, .02f, .42f, .30f),
            new(0, chest + .22f, 0, .34f, .26f), new(0, chest + .27f, 0, .2f, .18f, dark)
        ], 16, 2);
        b.Square = 2;
        // The hoop is a little wider than the waist, which measures about .233 by .199 at this
        // height, so the gold band shows on the outside all round.
        b.On(Bone.Spine).Paint(gold, .7f); b.Hoop(new(0, hip + .13f, .005f), .245f, .21f, .030f, 18);
        b.On(Bone.Chest).Paint(gold, .6f);
        b.Mirrored(() =>
        {
            for (int i = 0; i < 3; i++)
                b.Tube([
                    new(.03f, chest - .02f + i * .085f, .315f, .016f, .016f),
                    new(.17f, chest + .02f + i * .085f, .300f, .020f, .020f),
                    new(.32f, chest + .09f + i * .08f, .20f, .006f, .006f)
                ], 6, 2);
        });
        // The chest's front is at about z .316 here, so the ball is sunk by half and looks set
        // into the plate.
        b.Paint(fire, 0, 1, .4f).Ball(new(0, chest + .06f, .315f), new(.06f, .11f, .04f), 10, 6);
        // skirts: plates in front and at the sides, a torn banner in the middle
        b.On(Bone.Hips);
        for (int i = 0; i < 9; i++)
        {
            // Plate 4 faces forward and the outer two stand about 119 degrees to either side,
            // which leaves the back open behind the cloak. The vector (z, 0, -x) is at right
            // angles to the outward direction and turns each plate to follow the waist.
            float a = (i - 4) * .52f, x = MathF.Sin(a), z = MathF.Cos(a);
            b.Paint(steel, .5f).Tube([
                new(x * .20f, hip + .08f, z * .17f, .08f, .03f, gold), new(x * .29f, hip - .06f, z * .26f, .095f, .03f),
                new(x * .34f, hip - .21f, z * .31f, .09f, .025f), new(x * .35f, hip - .27f, z * .32f, .03f, .015f, gold)
            ], 6, 1, new(z, 0, -x));
        }
        // Read before the banner is added, so that Tear leaves the plates alone. Tear's height is
        // .01 above the banner's lowest ring.
        int banner = b.Vertices.Count;
        b.Paint(0x8a3c9a).Tube([
            new(0, hip + .09f, .26f, .11f, .015f, gold), new(0, hip - .12f, .335f, .12f, .014f),
            new(0, hip - .34f, .36f, .13f, .012f), new(0, hip - .50f, .36f, .13f, .010f, 0x4a2468)
        ], 10, 2);
        b.Tear(banner, hip - .49f, .10f);

        // the bell
        b.On(Bone.Head);
        // Gives the bell's approximate radius at a height above the rim, as two straight lines
        // that meet near .16 (.424 from one, .425 from the other). At .32 it returns .383 where
        // the bell ring has .370, so it runs slightly outside. It is a separate fit: if the rings
        // change, this has to be matched again, or the cracks will sink in or float.
        float Wide(float y) => y < .16f ? .56f - y * .85f : .425f - (y - .16f) * .26f;
        // The bell, its cracks and the yoke are measured from this height, so moving it shifts
        // them together.
        float rim = head - .16f;
        // The first ring lies inside, above the lip and narrower than it, so the bell has a dark
        // inner side. Pairs of rings .005 apart make the sharp edges of the gold bands. Canvas
        // comes before the eye decals, which pass no depth.
        b.Canvas(() => b.Tube([
            new(0, rim + .05f, 0, .40f, .40f, dark), new(0, rim - .03f, 0, .52f, .52f, gold),
            new(0, rim - .02f, 0, .58f, .58f, gold), new(0, rim + .03f, 0, .545f, .545f, pale),
            new(0, rim + .08f, 0, .48f, .48f, bronze), new(0, rim + .12f, 0, .445f, .445f, bronze),
            new(0, rim + .125f, 0, .46f, .46f, gold), new(0, rim + .155f, 0, .445f, .445f, gold),
            new(0, rim + .16f, 0, .425f, .425f, bronze), new(0, rim + .32f, 0, .370f, .370f, bronze),
            new(0, rim + .52f, 0, .325f, .325f, pale), new(0, rim + .525f, 0, .34f, .34f, gold),
            new(0, rim + .56f, 0, .33f, .33f, gold), new(0, rim + .565f, 0, .305f, .305f, pale),
            new(0, rim + .67f, 0, .24f, .24f, pale),
            new(0, rim + .75f, 0, .13f, .13f, gold), new(0, rim + .77f, 0, .06f, .06f, gold)
        ], 22));
        b.Mirrored(() =>
        {
            b.Paint(0x1c1838, 0, 0, 0).Decal(.135f, rim + .335f, .105f, .056f, .010f, .36f, pinch: .4f);
            b.Paint(fire, 0, 1, 0).Decal(.130f, rim + .325f, .068f, angry ? .038f : .026f, .018f, .36f, pinch: .4f);
            // saints' faces are worn to knobs
            for (int i = 0; i < 4; i++)
            {
                // The angles run from .95 to 2.6 radians, so with the mirrored copies the knobs
                // circle the sides and back and leave the front to the eyes. Their radius of .345
                // is close to the bell's own at this height, which sinks them by about half.
                float a = .95f + i * .55f;
                b.Paint(gold, .5f).Ball(new(MathF.Sin(a) * .345f, rim + .44f, MathF.Cos(a) * .345f),
                    new(.035f, .05f, .035f), 6, 4);
            }
        });
        // cracks show what burns inside
        void Crack(float w, params (float x, float y)[] way) =>
            b.Tube([.. way.Select((p, i) =>
            {
                float r = Wide(p.y) * 1.0f;
                // The first and last points get 15 percent of the width, so a crack of .030
                // narrows to .0045 and ends in a point.
                float end = i == 0 || i == way.Length - 1 ? .15f : 1;
                // Depth comes from the circle of the bell: z is the root of r squared minus x
                // squared. For the point (-.33, .02) the radius is .543, the root .431 and z .426.
                // The floor of .01 keeps the root real if a point lies wider than the bell; the
                // points used below do not reach it. The positive root puts cracks on the front.
                return new Ring(p.x, rim + p.y,
                    MathF.Sqrt(MathF.Max(r * r - p.x * p.x, .01f)) - .005f, w * end, .02f * end);
            })], 6);
        b.Paint(fire, 0, 1, .3f);
        Crack(angry ? .030f : .017f, (.02f, .0f), (-.04f, .10f), (.03f, .20f),
            (-.02f, .30f), (.03f, .44f), (-.01f, .53f), (.03f, .64f));
        if (angry)
        {
            // The extra cracks begin on or near points of the main one, such as (.03, .44), so
            // they look like branches of it.
            Crack(.018f, (-.03f, .28f), (-.16f, .20f), (-.22f, .10f), (-.33f, .02f));
            Crack(.018f, (.03f, .44f), (.15f, .48f), (.20f, .58f));
            Crack(.016f, (.03f, .18f), (.17f, .14f), (.28f, .18f), (.36f, .10f));
            for (int i = 0; i < 8; i++)
            {
                // Eight flames run from .85 to 5.435 radians, which leaves the same gap of about
                // .85 on either side of the face. The remainder by 3 varies their height between
                // .34, .44 and .54.
                float a = .85f + i * .655f;
                Vector3 d = new(MathF.Sin(a), 0, MathF.Cos(a));
                b.Flame(new Vector3(0, rim + .0f, 0) + d * .40f,
                    new Vector3(0, rim + .34f + .1f * (i % 3), 0) + d * .64f, .085f, fire, deep, 6, .1f);
            }
        }
        // yoke, straps, ropes
        b.Paint(wood); b.Square = 4;
        // The beam crosses the middle, so it is written from end to end and not mirrored. Its high
        // Square setting is put back to 2 straight after, before the straps and ropes.
        b.Tube([
            new(-.50f, rim + .83f, 0, .05f, .05f), new(-.44f, rim + .84f, 0, .075f, .08f),
            new(0, rim + .88f, 0, .085f, .095f), new(.44f, rim + .84f, 0, .075f, .08f),
            new(.50f, rim + .83f, 0, .05f, .05f)
        ], 8, 1, Vector3.UnitZ);
        b.Square = 2;
        b.Mirrored(() =>
        {
            b.Paint(steel, .5f).Box(new(.17f, rim + .855f, 0), new(.035f, .115f, .105f), .02f);
            b.Box(new(.38f, rim + .845f, 0), new(.025f, .095f, .095f), .02f);
            b.Paint(0xd8b890).Tube([
                new(.46f, rim + .80f, 0, .022f, .022f), new(.50f, rim + .62f, -.02f, .02f, .02f),
                new(.53f, rim + .46f, -.04f, .02f, .02f), new(.53f, rim + .42f, -.04f, .045f, .045f, 0x8a3c9a),
                new(.54f, rim + .30f, -.05f, .055f, .055f, 0x8a3c9a)
            ], 7);
        });
        if (angry) b.Flame(new(0, rim + .90f, 0), new(0, rim + 1.5f, -.1f), .17f, fire, deep, 8);

        b.Mirrored(() =>
        {
            float s = b.Rig![Bone.ArmL].Y, e = b.Rig[Bone.ForeL].Y, h = b.Rig[Bone.HandL].Y;
            b.Between(Bone.Chest, Bone.ArmL, .6f);
            // Three plates overlap downward. Each step lowers the lip by .08 but the top by .06,
            // so the lower edges show one beneath the other.
            for (int i = 0; i < 3; i++) // layered shoulder
                b.Paint(i == 0 ? steel : bronze, .6f).Tube([
                    new(.60f + i * .015f, s - .16f - i * .08f, 0, .15f, .20f - i * .02f, gold),
                    new(.60f + i * .012f, s - .11f - i * .08f, 0, .185f - i * .015f, .235f - i * .02f),
                    new(.55f, s + .04f - i * .07f, 0, .17f, .21f), new(.48f, s + .11f - i * .06f, 0, .05f, .07f)
                ], 12, 1);
            // candles have burnt down on it
            foreach (var (x, z, l) in new[] { (.54f, .05f, .17f), (.62f, -.05f, .12f), (.50f, -.10f, .22f) })
            {
                // The wide first ring is the pool of melted wax. The last ring dips .01 below the
                // candle's edge, and the flame starts in that hollow.
                b.Paint(wax).Tube([
                    new(x, s + .01f, z, .075f, .075f), new(x, s + .08f, z, .045f, .045f),
                    new(x, s + .08f + l, z, .040f, .040f), new(x, s + .07f + l, z, .01f, .01f)
                ], 7);
                b.Flame(new(x, s + .07f + l, z), new(x, s + (angry ? .40f : .24f) + l, z - .02f),
                    angry ? .055f : .038f, angry ? fire : 0xfff0a0u, angry ? deep : 0xff9a3au, 6);
            }
            b.Paint(dark, .3f).Limb(Bone.ArmL, .13f, .11f, .12f, 10);
            // The cuff is placed from the wrist and the upper edge from the elbow, so the plate
            // stretches with the Fore length in the plan.
            b.On(Bone.ForeL).Paint(steel, .6f).Tube([
                new(.50f, h + .02f, 0, .12f, .12f), new(.50f, h + .06f, 0, .165f, .165f, gold),
                new(.50f, h + .10f, 0, .16f, .16f), new(.50f, e - .09f, 0, .19f, .19f),
                new(.50f, e - .05f, 0, .20f, .20f, gold), new(.50f, e - .02f, 0, .13f, .13f)
            ], 12);
            b.Paint(gold, .6f).Horn(new(.60f, e - .07f, -.06f), new(.74f, e + .0f, -.12f),
                new(.80f, e + .14f, -.16f), .06f, pale, 7);
            b.On(Bone.HandL).Paint(dark, .5f);
            b.Square = 2.6f;
            b.Ball(new(.50f, h - .07f, 0), new(.13f, .13f, .14f), 10, 7);
            b.Square = 2;
            for (int i = 0; i < 4; i++)
                b.Paint(steel, .5f).Ball(new(.55f, h - .11f, .10f - i * .067f), new(.07f, .06f, .035f), 6, 4);
            b.Paint(dark, .3f).Limb(Bone.LegL, .16f, .13f, .13f, 10);
            float knee = b.Rig[Bone.ShinL].Y;
            // The lower rings have fixed heights up to .20, while the upper two hang from the
            // knee. A much shorter shin would bring them past each other and turn the plate inside
            // out.
            b.On(Bone.ShinL).Paint(steel, .6f).Tube([
                new(.19f, .13f, .01f, .14f, .15f), new(.19f, .17f, .01f, .165f, .175f, gold),
                new(.19f, .20f, .01f, .155f, .165f),
                new(.19f, knee - .03f, .02f, .185f, .195f), new(.19f, knee + .0f, .03f, .14f, .14f)
            ], 12);
            b.Paint(bronze, .6f).Ball(new(.19f, knee, .15f), new(.12f, .13f, .09f), 9, 6);
            b.On(Bone.FootL).Paint(dark, .5f).Tube([
                new(.19f, .08f, -.16f, .08f, .07f), new(.19f, .09f, -.06f, .14f, .09f),
                new(.19f, .085f, .08f, .16f, .085f),
                new(.195f, .05f, .24f, .13f, .05f, steel), new(.195f, .03f, .32f, .03f, .02f, gold)
            ], 12, 1);
        });
        // cloak
        b.On(Bone.Cape0, Bone.Cape1, Bone.Cape2, Bone.Cape3);
        // Marks the cloak's first vertex for both the loop and Tear. The loop comes first and
        // changes z alone, so Tear still finds the hem by its height.
        int cloak = b.Vertices.Count;
        float top = chest + .20f, low = top - .98f;
        b.Tube([
            new(0, top, -.26f, .34f, .04f, 0x8a3c9a), new(0, top - .12f, -.33f, .42f, .035f, 0x7a3890),
            new(0, top - .45f, -.36f, .48f, .03f, 0x5c2e80), new(0, top - .8f, -.38f, .54f, .025f, 0x44256c),
            new(0, low, -.39f, .56f, .015f, angry ? deep : 0x8a5cc0u)
        ], 22, 2);
        for (int i = cloak; i < b.Vertices.Count; i++)
        {
            var v = b.Vertices[i];
            // The sine gives waves that are flat at the shoulders and reach about .034 at the hem.
            // The squared term bends the sides forward around the body: at x .56 it adds .157, at
            // the middle nothing.
            v.Pos.Z += MathF.Sin(v.Pos.X * 20) * .035f * (top - v.Pos.Y) + v.Pos.X * v.Pos.X * .5f;
            b.Vertices[i] = v;
        }
        b.Tear(cloak, low + .02f, .20f);

        // The clapper is drawn along y around the grip. Its head spans .73 to 1.23, so it swallows
        // the end of the shaft at .78 and the foot of the spike at 1.18.
        b.Wield(); // the clapper
        b.Paint(dark, .5f).Tube([
            new(0, -.42f, 0, .02f, .02f, gold), new(0, -.36f, 0, .05f, .05f, gold),
            new(0, -.32f, 0, .03f, .03f), new(0, .70f, 0, .038f, .038f), new(0, .78f, 0, .06f, .06f, gold)
        ], 8);
        b.Paint(bronze, .6f).Ball(new(0, .98f, 0), new(.24f, .25f, .24f), 14, 9);
        b.Paint(gold, .6f); b.Hoop(new(0, .98f, 0), .245f, .245f, .035f, 16);
        b.Tube([new(0, 1.18f, 0, .10f, .10f), new(0, 1.24f, 0, .12f, .12f), new(0, 1.38f, 0, .05f, .05f),
            new(0, 1.44f, 0, .004f, .004f)], 8);
        if (angry)
            for (int i = 0; i < 5; i++)
            {
                // 1.257 is a fifth of a full turn in radians, so the five flames stand evenly
                // around the head.
                float a = i * 1.257f;
                b.Flame(new(MathF.Sin(a) * .2f, .92f, MathF.Cos(a) * .2f),
                    new(MathF.Sin(a) * .42f, 1.35f, MathF.Cos(a) * .42f), .07f, fire, deep, 6, 0);
            }
        // Place is reset before Moves and Done receive the builder.
        b.Place = Matrix4x4.Identity;
        return b.Done(plan, Moves(plan, b, angry), 1.75f, .34f, weapon: 1.2f,
            trail: angry ? 0xd060ffu : 0x60e8d8u, cape: true);
    }

    static Dictionary<string, Clip> Moves(BodyPlan plan, MeshBuilder b, bool angry)
    {
        // Calm, he carries the clapper low with WPitch 34; angry, he leans further forward and
        // holds it at 84. The clips below start from this pose, so the mood reaches them through
        // it.
        var s = Stance with { HipYaw = -14, SpinePitch = angry ? 20 : 10, HeadPitch = angry ? -10 : -4,
            HandLYaw = 40, HandLPitch = angry ? -16 : -46, HandsReach = .88f, HandRYaw = 46,
            HandRPitch = -44, WPitch = angry ? 84 : 34, WYaw = -14, LX = .14f, RX = .14f };
        var clips = TwoLeggedMoves.Common(plan,
            new(s, Stride: .46f, Lift: .22f, Bounce: .035f, Waddle: 9, Step: angry ? 1.15f : 1.5f, Heavy: 1.3f), b);
        var raised = s with { SpinePitch = -26, HeadPitch = 6, HipZ = -.22f, HipYaw = -26, HeadYaw = 20, HandRYaw = 12,
            HandRPitch = 92, HandLYaw = 10, HandLPitch = 80, HandsReach = .95f, WPitch = 140, WYaw = -6, Grip = .5f };
        // The arm comes down from HandRPitch 92 to -24 and the weapon from WPitch 140 to -22. Both
        // poses set Grip to .5, so the hold does not slide during the blow.
        clips["attack1"] = Blow(b, s, raised,
            s with { SpinePitch = 44, HeadPitch = -22, HipY = -.34f, HipZ = .34f, LZ = .8f,
                RZ = -.42f, RPitch = 34, HandRYaw = -8, HandRPitch = -24, HandRReach = 1, WPitch = -22, WYaw = 2,
                Grip = .5f }, "slam", .74f, .13f, .45f, .55f);
        // A level swing: HandRPitch stays at 10 and WPitch changes only from 34 to 30, while WYaw
        // travels from -130 to 60, a sweep of 190 degrees.
        clips["attack2"] = Blow(b, s,
            s with { HipYaw = -70, SpineYaw = -32, HeadYaw = 80, SpinePitch = 6, HipY = -.18f,
                HandRYaw = 90, HandRPitch = 10, HandRReach = 1, WPitch = 34, WYaw = -130 },
            s with { HipYaw = 34, SpineYaw = 36, HeadYaw = -50, SpinePitch = 18, HipY = -.24f,
                HipZ = .26f, LZ = .6f, RPitch = 22, HandRYaw = -30, HandRPitch = 10, HandRReach = 1, WPitch = 30,
                WYaw = 60, HandLYaw = 90, HandLPitch = 0 }, "sweep", .62f, .16f, .35f,
            .5f);
        // he rings himself: the clapper against his own bell
        clips["great"] = BossMoves.Great(b, s,
            s with { SpinePitch = 4, HipYaw = 0, HeadYaw = 0, HipY = -.2f, LX = .3f, RX = .3f,
                HandRYaw = 96, WPitch = 60, WYaw = -90, HandLYaw = 90, HandsPitch = 20, HandsReach = 1 },
            s with { SpinePitch = -16, HipYaw = -20, HeadYaw = 10, HeadPitch = -10, HipY = -.12f, LX = .3f, RX = .3f,
                HandRYaw = 100, HandRPitch = 50, WPitch = 110, WYaw = -100, HandLYaw = 95,
                HandLPitch = 44, HandsReach = 1 },
            s with { SpinePitch = 12, HipYaw = 10, HeadYaw = 12, HeadRoll = 16, HeadPitch = 8,
                HipY = -.26f, LX = .3f, RX = .3f, HandRYaw = 60, HandRPitch = 30, HandRReach = .80f, WPitch = 78,
                WYaw = 70, HandLYaw = 80, HandLPitch = -10, HandLReach = 1 },
            "toll", 1.2f);
        clips["angry"] = BossMoves.Rage(b, s,
            s with { SpinePitch = 50, HeadPitch = 20, HipY = -.40f, HandsYaw = 0, HandsPitch = 10, WPitch = 90 },
            s with { SpinePitch = -28, HeadPitch = -20, HipY = -.06f, LX = .32f, RX = .32f,
                HandsYaw = 94, HandsPitch = 26, HandsReach = 1, WPitch = 100, WYaw = -80 });
        // He drops in from HipY 5.5. The next key names no LY or RY, so the feet are back at their
        // resting height at .55, the same moment as the thud; move both times together. The key at
        // .95 nearly repeats the crouch to hold it, and the one at 1.95 does the same for the
        // roar. The last key is the plain stance at the clip's full length.
        clips["spawn"] = new Clip(2.6f)
            .Key(0, s with
            {
                HipY = 5.5f, LY = 5.3f, RY = 5.3f, SpinePitch = 20, HandLPitch = 60, HandRPitch = 70, WPitch = 120
            })
            .Key(.55f, s with
            {
                HipY = -.45f, SpinePitch = 48, HeadPitch = 10, LX = .3f, RX = .3f, HandRPitch = -50, WPitch = -10
            }, Ease.In)
            .Key(.95f, s with
            {
                HipY = -.42f, SpinePitch = 44, HeadPitch = 14, LX = .3f, RX = .3f, HandRPitch = -50, WPitch = -10
            })
            .Key(1.5f, s with
            {
                SpinePitch = -18, HeadPitch = -14, HandsYaw = 80, HandLPitch = 0, HandRPitch = 10, WPitch = 90
            })
            .Key(1.95f, s with
            {
                SpinePitch = -20, HeadPitch = -16, HeadRoll = 10, HandsYaw = 84,
                HandLPitch = 4, HandRPitch = 14, WPitch = 92
            })
            .Key(2.6f, s)
            .On(.55f, "thud").On(1.45f, "roar");
        return clips;
    }
}
