/*
 * Builds a huge bandaged figure with a pillar as its club, and the clips for walking and fighting.
 * Make derives a skeleton from the body plan, reads the joint heights and lays the wrappings,
 * head, collar, limbs and loincloth around them. The pillar comes last because it is modelled in
 * the space of the grip, and the builder has to be put back to normal placement afterwards. Moves
 * then derives the clips from one carrying pose, and Done combines geometry and clips into the
 * Model.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.DesertColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A giant in bandages who brings his own pillar.</summary>
public static class TombGiant
{
    public static Model Make()
    {
        var plan = new BodyPlan(Thigh: .27f, Shin: .27f, Ankle: .10f, HipHalf: .15f, Waist: .18f,
            Ribs: .24f, Neck: .23f, ShoulderHalf: .38f, ShoulderUp: .10f, Upper: .33f, Fore: .34f);
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        const uint shade = 0xc8a888, flesh = 0x4f8f88;
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(Linen);
        // wrappings: each band overlaps the next
        var wrap = new List<Ring> { new(0, hip - .10f, 0, .14f, .13f, shade) };
        (float y, float w, float d)[] form =
        [
            (hip - .04f, .23f, .19f), (hip + .09f, .23f, .20f), (hip + .21f, .25f, .21f),
            (chest - .04f, .31f, .23f), (chest + .09f, .35f, .25f)
        ];
        // Each row becomes three rings: a dark one at the given size, a pale one .012 higher and
        // 1.07 times as wide, and one at 1.04 that ends the band .10 above its start. Rows must
        // therefore lie more than .10 apart, or the tube runs back down. The first ends at hip +
        // .06, below the next at hip + .09. From the third row to the fourth this holds only while
        // the chest is more than .35 above the hip.
        foreach (var (y, w, d) in form)
            wrap.AddRange([
                new(0, y, .01f, w, d, shade), new(0, y + .012f, .01f, w * 1.07f, d * 1.07f, Linen),
                new(0, y + .10f, .01f, w * 1.04f, d * 1.04f, Linen)
            ]);
        wrap.Add(new(0, chest + .26f, 0, .16f, .14f, shade));
        b.Tube([.. wrap], 10);
        // Square is a setting of the builder and not an argument of Tube, so it must be in place
        // before the head is built.
        b.On(Bone.Head).Paint(Linen); b.Square = 2.4f;
        // The two dark rings are only .125 wide, between neighbours of .135 and .15. That leaves a
        // sunken slit for the eyes, which sit at head + .10 in the middle of it.
        b.Tube([
            new(0, head - .06f, .07f, .09f, .08f), new(0, head + .02f, .08f, .135f, .13f),
            new(0, head + .08f, .08f, .125f, .12f, 0x3a2a4a), new(0, head + .12f, .08f, .125f, .12f, 0x3a2a4a),
            new(0, head + .125f, .08f, .15f, .145f), new(0, head + .22f, .06f, .13f, .13f),
            new(0, head + .27f, .05f, .05f, .05f)
        ], 9);
        // Without this the eyes, the snake and all later shapes would be built with 2.4 as well.
        b.Square = 2;
        b.Mirrored(() => b.Eye(new(.02f, head + .10f, .215f), new(.09f, head + .105f, .185f), .024f, 0x6affd8));
        // a king's snake
        b.Paint(Gold, .6f).Tube([
            new(0, head + .16f, .21f, .05f, .02f), new(0, head + .22f, .24f, .035f, .03f),
            new(0, head + .32f, .26f, .03f, .025f, Lapis), new(0, head + .36f, .30f, .004f, .004f)
        ], 5);
        b.On(Bone.Chest).Paint(Gold, .5f);
        // The collar has to clear the wrappings. The widest of them reaches .35 * 1.07 = .3745,
        // against .385 here, so a broader chest row needs a broader collar. The last ring turns
        // back up and inwards to give the lower edge some thickness.
        b.Tube([
            new(0, chest + .26f, 0, .16f, .14f, Lapis), new(0, chest + .21f, .01f, .27f, .22f),
            new(0, chest + .15f, .02f, .345f, .27f, Lapis), new(0, chest + .09f, .02f, .385f, .29f),
            new(0, chest + .10f, .02f, .30f, .22f)
        ], 12, open: true);
        // The arm pieces use x = .38 and the leg pieces about .15, repeating ShoulderHalf and
        // HipHalf from the plan. Only Limb takes its place from the bones, so those numbers must
        // change along with the plan.
        b.Mirrored(() =>
        {
            b.Paint(Linen).Limb(Bone.ArmL, .135f, .10f, .115f, 8);
            float s = b.Rig![Bone.ArmL].Y, e = b.Rig[Bone.ForeL].Y, h = b.Rig[Bone.HandL].Y;
            b.On(Bone.ArmL).Paint(flesh)
                .Tube([new(.38f, e + .07f, 0, .105f, .108f), new(.38f, e + .15f, 0, .118f, .122f)], 8);
            b.On(Bone.ForeL).Paint(Linen);
            // At .125 around x = .38 this hoop reaches out to .505, and the loose strip below
            // starts at .50, so the strip seems to come out of it. Both belong to the forearm,
            // since only the paint changes in between.
            b.Hoop(new(.38f, h + .12f, 0), .125f, .13f, .045f, 8);
            b.Hoop(new(.38f, h + .23f, 0), .13f, .135f, .04f, 8);
            // a loose end
            b.Paint(shade).Tube([
                new(.50f, h + .14f, 0, .008f, .035f), new(.55f, h + .0f, -.05f, .007f, .03f),
                new(.51f, h - .14f, -.13f, .006f, .026f), new(.55f, h - .25f, -.17f, .003f, .01f)
            ], 5);
            b.On(Bone.HandL).Paint(flesh).Ball(new(.38f, h - .05f, .01f), new(.105f, .11f, .12f), 7, 5);
            b.Paint(Linen).Limb(Bone.LegL, .14f, .105f, .11f, 8);
            b.On(Bone.LegL); b.Hoop(new(.15f, hip - .17f, 0), .135f, .14f, .045f, 8);
            b.On(Bone.FootL).Paint(flesh).Tube([
                new(.15f, .06f, -.11f, .07f, .06f), new(.15f, .065f, .04f, .115f, .07f),
                new(.155f, .035f, .20f, .09f, .035f)
            ], 7);
        });
        b.On(Bone.Hips).Paint(Lapis).Tube([
            new(0, hip + .03f, .21f, .10f, .02f, Gold), new(0, hip - .16f, .24f, .11f, .015f),
            new(0, hip - .30f, .24f, .09f, .012f, Gold)
        ], 6);
        // a length of painted pillar
        b.Wield();
        // Heights count from the grip: the shaft is .05 to .075 thick near the hand and swells to
        // .25 at 1.02, which puts the visual weight at the far end. The top ring is shifted by
        // .03, so the end looks broken off unevenly.
        b.Paint(Sand).Tube([
            new(0, -.22f, 0, .05f, .05f), new(0, -.12f, 0, .075f, .075f), new(0, .30f, 0, .10f, .10f),
            new(0, .31f, 0, .115f, .115f, Lapis), new(0, .39f, 0, .12f, .12f, Lapis),
            new(0, .40f, 0, .115f, .115f, Sand),
            new(0, .72f, 0, .145f, .145f), new(0, .73f, 0, .155f, .155f, Clay), new(0, .81f, 0, .16f, .16f, Clay),
            new(0, .84f, 0, .22f, .22f, Sand), new(0, 1.02f, 0, .25f, .25f, Linen),
            new(.03f, 1.06f, 0, .12f, .12f, shade)
        ], 9);
        // Place would otherwise keep the grip's placement that the pillar was built with.
        b.Place = Matrix4x4.Identity;
        return b.Done(plan, Moves(plan, b), 1.25f, .18f, weapon: 1, trail: 0xffe0a0);
    }

    static Dictionary<string, Clip> Moves(BodyPlan plan, MeshBuilder b)
    {
        // The pose for carrying the pillar, with the feet set wide through LX and RX. All the
        // clips below start from it.
        var p = Stance with { SpinePitch = 18, HeadPitch = -12, HipYaw = -12, HandLYaw = 34, HandLPitch = -52,
            HandLReach = .95f, HandRYaw = 56, HandRPitch = -44, HandRReach = .9f, WPitch = 58,
            WYaw = 170, LX = .16f, RX = .16f };
        var clips = TwoLeggedMoves.Common(plan,
            new(p, Stride: .58f, Lift: .24f, Bounce: .04f, Waddle: 12, Step: 1.15f), b);
        // The pillar is lifted to WPitch 130 and comes down to -24, a sweep of 154. WYaw drops
        // from 170 to 0 during the wind-up and barely changes in the blow, so the strike itself
        // stays in one upright plane.
        clips["attack1"] = Blow(b, p,
            p with { SpinePitch = -30, HeadPitch = 10, HipZ = -.22f, HipYaw = -20, HandRYaw = 10, HandRPitch = 96,
                HandRReach = .95f, HandLYaw = 14, HandLPitch = 80, HandLReach = .9f, WPitch = 130, WYaw = 0 },
            p with { SpinePitch = 46, HeadPitch = -30, HipY = -.34f, HipZ = .32f, LZ = .75f, RZ = -.4f, RPitch = 32,
                HandRYaw = -8, HandRPitch = -20, HandRReach = 1, HandLYaw = 10, HandLPitch = -30, WPitch = -24,
                WYaw = 2 }, "slam", .78f, .13f,
            .42f, .5f);
        // RoundBlow gets only the resting pose, so its swing and timing cannot be tuned from here.
        clips["attack2"] = RoundBlow(b, p);
        return clips;
    }
}
