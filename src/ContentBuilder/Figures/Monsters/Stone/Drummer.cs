/*
 * Builds the round drummer as a complete Model: skeleton plan, sculpted body and animation clips.
 * Make sets out the plan, has Sculpt.Begin turn it into a rig, and places most shapes by bone
 * positions read from that rig. The builder keeps state between calls: On picks the bones, Paint
 * the colour and Place the transform for the shapes that follow, so the order of statements
 * matters. Moves takes the same plan and adds two attacks to the common two-legged clips.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.StoneColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A round drummer: rolls to spur the others on, or strikes with both mallets.</summary>
public static class Drummer
{
    public static Model Make()
    {
        // The chain hangs Cape0 and Cape1 from the head at .44 and .60 above it. The hat's plume
        // is bound to these two bones further down, so move its rings and these offsets together.
        var plan = new CreaturePlan
        {
            Thigh = .15f, Shin = .14f, Ankle = .06f, HipHalf = .14f, Waist = .12f, Ribs = .18f,
            Neck = .13f, ShoulderHalf = .29f, ShoulderUp = .04f, Upper = .20f, Fore = .20f,
            Chains = [new(Bone.Cape0, Bone.Head, [new(0, .44f, -.02f), new(0, .60f, -.06f)], 9)],
        };
        var b = Sculpt.Begin(plan);
        // Heights come from the rig, not from literals, so the body follows when leg or trunk
        // lengths in the plan change. This needs Begin to have run with the plan.
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(Crimson);
        b.Tube([
            new(0, hip - .10f, -.02f, .14f, .14f, Ink), new(0, hip - .02f, -.02f, .27f, .25f, Ink),
            new(0, hip + .06f, -.02f, .30f, .28f), new(0, hip + .18f, -.02f, .30f, .28f),
            new(0, chest + .04f, 0, .26f, .23f), new(0, chest + .13f, 0, .15f, .14f)
        ], 13);
        b.Paint(0xfff4dc);
        for (int side = -1; side <= 1; side += 2)
            b.Tube([
                new(side * .18f, chest + .12f, .10f, .03f, .03f),
                new(side * .10f, chest, .24f, .035f, .02f), new(side * .15f, hip + .12f, .27f, .03f, .02f)
            ], 4);
        // drum, tilted towards the sky
        var place = b.Place;
        // Rotation stands first in the product, so the drum is tilted about its own centre and
        // only then moved in front of the belly. The turn of .95 radians, about 54 degrees, leans
        // its top forwards. Until Place is put back, coordinates are the drum's own, with y
        // running along its axis.
        b.Place = Matrix4x4.CreateRotationX(.95f) * Matrix4x4.CreateTranslation(0, hip + .07f, .42f);
        b.On(Bone.Spine).Paint(0x3a6ad0).Tube([new(0, -.15f, 0, .27f, .27f), new(0, .15f, 0, .27f, .27f)], 14);
        b.Paint(Brass, .8f).Hoop(new(0, -.13f, 0), .275f, .275f, .035f, 14);
        b.Hoop(new(0, .13f, 0), .275f, .275f, .035f, 14);
        b.Paint(0xfff2d0, 0, .2f, 0).Tube(
            [new(0, .13f, 0, .255f, .255f), new(0, .172f, 0, .24f, .24f), new(0, .175f, 0, .10f, .10f, Crimson)], 14);
        b.Paint(Brass, .5f);
        for (int i = 0; i < 6; i++)
        {
            // Six cords stand 60 degrees apart, and each leans .5 radians on its way up. For i = 1
            // the cord leaves the lower rim at 1.05 radians and meets the upper one at 1.55.
            // Radius .28 keeps it just outside the shell's .27.
            float a = i * MathF.Tau / 6, q = a + .5f;
            b.Bar(new(MathF.Sin(a) * .28f, -.11f, MathF.Cos(a) * .28f),
                new(MathF.Sin(q) * .28f, .11f, MathF.Cos(q) * .28f), .014f, 0, 3);
        }
        // Without this the head and limbs would be built in the drum's tilted space.
        b.Place = place;
        // head: nose, moustache, tall hat with a plume
        b.On(Bone.Head).Paint(Teal).Ball(new(0, head + .09f, .03f), new(.225f, .185f, .205f), 11, 5);
        b.Paint(0x7fd6c4).Ball(new(0, head + .07f, .255f), new(.07f, .06f, .075f), 8, 4);
        b.Paint(Crimson).Tube([
            new(0, head + .19f, 0, .175f, .17f), new(0, head + .20f, 0, .19f, .185f),
            new(0, head + .44f, -.02f, .215f, .21f), new(0, head + .46f, -.02f, .18f, .175f, Ink)
        ], 12);
        b.Paint(Brass, .8f).Hoop(new(0, head + .22f, 0), .192f, .188f, .028f, 12);
        // The badge must lie just proud of the hat: at this height the hat's front reaches about z
        // = .19, and the badge sits at .20.
        b.Spot(new(0, head + .34f, .20f), 0, 0, .07f, .08f, .02f, 6);
        b.Paint(Ink).Tube([new(0, head + .205f, .12f, .16f, .02f), new(0, head + .195f, .28f, .12f, .015f)], 6);
        b.On(Bone.Cape0, Bone.Cape1).Paint(0xfff4dc).Tube([
            new(0, head + .40f, .04f, .03f, .03f), new(0, head + .54f, .03f, .085f, .085f),
            new(0, head + .70f, -.02f, .10f, .10f), new(0, head + .82f, -.08f, .03f, .03f, Brass)
        ], 8);
        // Only left-hand bones are named in here; Mirrored supplies the right side from the same
        // calls.
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(0xfff4dc).Thorn(new(.02f, head + .015f, .245f), new(.15f, head - .015f, .235f),
                new(.30f, head + .08f, .17f), .055f, 6);
            b.Eye(new(.10f, head + .125f, .205f), 26, 6, .054f, 0xffd23c, -20, .9f);
            b.Paint(Teal).Leaf(new(.19f, head + .09f, 0), new(.32f, head + .12f, -.03f), new(.46f, head + .18f, -.06f),
                .09f, Vector3.UnitY, 0x7fd6c4, .3f);
            b.Paint(0xfff4dc).Limb(Bone.LegL, .125f, .09f, .065f, 7);
            b.On(Bone.FootL).Paint(Ink).Tube([
                new(.14f, .05f, -.07f, .05f, .05f), new(.14f, .06f, 0, .085f, .07f),
                new(.145f, .045f, .13f, .095f, .05f), new(.145f, .035f, .21f, .03f, .025f)
            ], 7);
            b.Paint(Crimson).Limb(Bone.ArmL, .095f, .075f, .065f, 7);
            b.Between(Bone.Chest, Bone.ArmL, .6f).Paint(Brass, .7f)
                .Spot(b.Rig![Bone.ArmL] + new Vector3(.02f, .085f, 0), 0, 90, .13f, .11f, .03f, 8);
            var h = b.Rig[Bone.HandL];
            b.On(Bone.HandL).Paint(Teal).Ball(h, new(.07f, .07f, .07f), 7, 4);
            // The stick ends at z = .34, inside the mallet head, which is centred at .37 with
            // radius .075, so no gap shows between them.
            b.Paint(Wood).Bar(h + new Vector3(0, -.02f, -.10f), h + new Vector3(0, -.06f, .34f), .020f);
            b.Paint(Wine).Ball(h + new Vector3(0, -.06f, .37f), new(.075f, .075f, .075f), 7, 4);
        });
        return new(plan, b.End(48), Moves(plan), 1.08f, 0, HeadSize: .2f);
    }

    static Dictionary<string, Clip> Moves(CreaturePlan plan)
    {
        // Both attacks start from this stance and are written as changes to it, so an edit here
        // shifts them too.
        var s = TwoLeggedMoves.Stand with { HipYaw = 0, HeadYaw = 22, SpinePitch = -4,
            HeadPitch = -2, LZ = .1f, RZ = -.1f,
            LX = .25f, RX = .25f, HandLYaw = 52, HandRYaw = 46, HandLPitch = -36, HandRPitch = -30, HandsReach = .85f };
        // One hand is high at pitch 40 while the other reaches fully down at -26; the lifted foot
        // and the roll of hips and head throw the weight across.
        var left = s with
        {
            HandLPitch = 40, HandRPitch = -26, HandRReach = 1, HandLYaw = 34, HandRYaw = -4,
            HipRoll = 5, HeadRoll = -8, LY = .25f
        };
        // Mirror of the pose before: hand values swap sides and both rolls change sign. Keep the
        // two in step, or the drumming turns lopsided.
        var right = s with
        {
            HandRPitch = 40, HandLPitch = -26, HandLReach = 1, HandRYaw = 34, HandLYaw = -4,
            HipRoll = -5, HeadRoll = 8, RY = .25f
        };
        var c = TwoLeggedMoves.Common(plan,
            new(s, Stride: .6f, Lift: .6f, Bounce: .12f, Waddle: 9, Step: .62f, Thick: .24f));
        // The roll runs from .50 to 1.20, swapping poses every .14. The "drum" events fall on the
        // three left poses only, and "spur" on the final two-handed blow at 1.50. Events hold
        // times of their own, so retiming a key means moving its event as well.
        c["attack1"] = new Clip(1.9f).Key(0, s)
            .Key(.25f, s with
            {
                HandsPitch = 80, HandsReach = 1, SpinePitch = -16, HeadPitch = -10, Stretch = .06f
            }, Ease.Out)
            .Key(.40f, s with { HandsPitch = 84, HandsReach = 1, SpinePitch = -18, HeadPitch = -12, Stretch = .07f })
            .Key(.50f, left, Ease.In).Key(.64f, right, Ease.In).Key(.78f, left, Ease.In)
            .Key(.92f, right, Ease.In).Key(1.06f, left, Ease.In)
            .Key(1.20f, right, Ease.In)
            .Key(1.36f, s with
            {
                HandsPitch = 90, HandsReach = 1, HipY = .3f, LY = .4f, RY = .4f, Stretch = .1f
            }, Ease.Out)
            .Key(1.50f, s with
            {
                HandsPitch = -28, HandsYaw = -4, HandsReach = 1, HipY = -.3f, SpinePitch = 14, Stretch = -.1f
            }, Ease.In)
            .Key(1.9f, s)
            .On(.5f, "drum").On(.78f, "drum").On(1.06f, "drum").On(1.50f, "spur");
        // The wind-up leans back with the hips at -.3, then the blow carries them to .9, a lunge
        // of 1.2, with both mallets brought down from pitch 104.
        c["attack2"] = Gait.Blow(s,
            s with
            {
                HipZ = -.3f, SpinePitch = -26, HeadPitch = 12, HandsPitch = 104, HandsReach = 1,
                HandsYaw = 16, LY = .3f, LZ = .5f
            },
            s with { HipZ = .9f, HipY = -.2f, LZ = 1.3f, RZ = .1f, RPitch = 46, SpinePitch = 34,
                HeadPitch = -22, HandLPitch = 14, HandRPitch = 10, HandsYaw = 0, HandsReach = 1.2f });
        return c;
    }
}
