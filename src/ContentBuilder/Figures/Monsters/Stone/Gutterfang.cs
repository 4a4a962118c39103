/*
 * Builds a four-legged rat as a Model: a painted mesh bound to bones, together with its animation
 * clips. Make puts the body measurements in a plan, lets Sculpt.Begin turn them into a rig, and
 * hangs shapes on that rig from trunk to tail. The builder keeps its current bones and paint from
 * one call to the next, so the order of the On and Paint calls decides what a shape is bound to
 * and how it is coloured. Moves gets the same plan, takes the common four-legged clips and adds
 * two attacks.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.StoneColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A lean rat that hunts in packs: pounces, or whips with its tail.</summary>
public static class Gutterfang
{
    public static Model Make()
    {
        // The chain has four points, matching the four bones Tail0 to Tail3 that the tail tube is
        // bound to further down. If a point is added or dropped, that On call has to follow.
        var plan = new FourLegsPlan
        {
            Thigh = .15f, Shin = .15f, Upper = .12f, Fore = .12f,
            Ankle = .05f, HipHalf = .13f, ShoulderHalf = .12f, Length = .42f,
            NeckAt = new(0, .06f, .10f),
            HeadAt = new(0, .03f, .13f),
            Chains = [new(Bone.Tail0, Bone.Hips,
                [new(0, .03f, -.20f), new(0, .04f, -.46f), new(0, .08f, -.72f), new(0, .15f, -.95f)], 34)],
        };
        var b = Sculpt.Begin(plan);
        const uint fur = 0x7d90cc, dark = 0x454c88, pale = 0xd5dcf2, pink = 0xff9aa0;
        // Heights come from the rig, so the trunk rises and sinks with the leg lengths in the
        // plan. The z values of its rings are plain numbers, so a new Length does not move them.
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y;
        Vector3 head = b.Rig[Bone.Head];
        b.On(Bone.Hips, Bone.Chest).Paint(fur);
        b.Tube([
            new(0, hip - .02f, -.46f, .04f, .04f), new(0, hip, -.40f, .13f, .13f),
            new(0, hip + .04f, -.24f, .185f, .19f), new(0, hip + .06f, -.04f, .17f, .19f),
            new(0, chest + .05f, .16f, .13f, .14f), new(0, chest + .06f, .30f, .09f, .10f)
        ], 12);
        // Runs before the crest and head are added, so those later shapes keep their own paint. A
        // normal with Y of -.5 turns pale and one of .7 dark, while .5 gives 0, the answer for
        // flanks that get neither.
        b.Recolor(0, v => v.Normal.Y < -.4f ? pale : v.Normal.Y > .62f ? dark : 0u);
        for (int i = 0; i < 5; i++) // a raised crest
            b.Paint(dark).Leaf(new(0, hip + .19f - i * .005f, .08f - i * .11f), new(0, hip + .29f, .0f - i * .12f),
                new(0, hip + .32f - i * .02f, -.16f - i * .12f), .07f, Vector3.UnitZ, fur, .4f);
        b.On(FourLegs.Neck, Bone.Head).Paint(fur);
        b.Tube([
            new(0, head.Y - .02f, head.Z - .16f, .09f, .10f), new(0, head.Y + .02f, head.Z - .04f, .135f, .125f),
            new(0, head.Y + .01f, head.Z + .08f, .12f, .11f), new(0, head.Y - .03f, head.Z + .21f, .065f, .06f),
            new(0, head.Y - .04f, head.Z + .30f, .035f, .035f)
        ], 11);
        b.On(Bone.Head).Paint(pink).Ball(new(0, head.Y - .03f, head.Z + .315f), new(.035f, .03f, .03f), 7, 3);
        b.Paint(0xfffbe0, .3f).Leaf(new(0, head.Y - .07f, head.Z + .24f), new(0, head.Y - .11f, head.Z + .26f),
            new(0, head.Y - .18f, head.Z + .24f), .03f, Vector3.UnitX, 0, .5f);
        b.On(FourLegs.Neck).Paint(Crimson).Leaf(new(0, chest - .01f, .32f),
            new(0, chest - .09f, .36f), new(0, chest - .20f, .33f), .09f, Vector3.UnitX, Wine, .2f);
        b.Paint(Brass, .8f).Ball(new(0, chest - .03f, .385f), new(.045f, .045f, .045f), 7, 4);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(dark).Spot(new(.115f, head.Y + .16f, head.Z - .05f), 34, 12, .115f, .125f, .022f, 9);
            b.Paint(pink).Spot(new(.128f, head.Y + .16f, head.Z - .03f), 34, 12, .08f, .09f, .018f, 8);
            b.Paint(pale);
            b.Thorn(new(.05f, head.Y - .03f, head.Z + .24f), new(.14f, head.Y - .02f, head.Z + .26f),
                new(.24f, head.Y + .02f, head.Z + .23f), .010f, 3);
            b.Thorn(new(.05f, head.Y - .045f, head.Z + .23f), new(.13f, head.Y - .06f, head.Z + .24f),
                new(.22f, head.Y - .08f, head.Z + .20f), .010f, 3);
            b.Eye(new(.098f, head.Y + .05f, head.Z + .095f), 52, 16, .045f, 0xff4a3a, -28);
            b.Paint(fur).Limb(Bone.LegL, .125f, .06f, .035f, 7); b.Limb(Bone.ArmL, .07f, .042f, .032f, 6);
            // The front paws sit on the hand bones, so one loop shapes both kinds of foot. X and Z
            // follow the bone, but the heights .035 and .022 are measured from zero and not from
            // the ankle.
            foreach (var foot in new[] { Bone.HandL, Bone.FootL })
            {
                var f = b.Rig![foot];
                b.On(foot).Paint(pink).Tube([
                    new(f.X, .035f, f.Z - .05f, .03f, .03f), new(f.X, .035f, f.Z + .03f, .045f, .033f),
                    new(f.X, .022f, f.Z + .14f, .05f, .018f)
                ], 6);
            }
        });
        b.On(Bone.Tail0, Bone.Tail1, Bone.Tail2, Bone.Tail3).Paint(pink);
        // The first ring lies at z -.40, inside the trunk that ends at -.46, and is fur-coloured
        // so that the join does not show.
        b.Tube([
            new(0, hip + .02f, -.40f, .05f, .05f, fur), new(0, hip + .03f, -.60f, .035f, .035f),
            new(0, hip + .06f, -.86f, .028f, .028f), new(0, hip + .12f, -1.08f, .02f, .02f),
            new(0, hip + .20f, -1.28f, .005f, .005f)
        ], 6);
        // a stolen ring
        b.On(Bone.Tail1).Paint(Brass, .6f).Tube([
            new(0, hip + .035f, -.64f, .03f, .03f), new(0, hip + .036f, -.65f, .055f, .055f),
            new(0, hip + .045f, -.70f, .055f, .055f), new(0, hip + .046f, -.71f, .03f, .03f)
        ], 7);
        return new(plan, b.End(), Moves(plan), 1.0f, 0, HeadSize: .12f);
    }

    static Dictionary<string, Clip> Moves(FourLegsPlan plan)
    {
        // The with expressions below copy this stance, so a key starts from s again and not from
        // the key before it: a field it leaves out falls back to the stance value.
        var s = FourLeggedMoves.Stand with { HipY = -.20f, HipPitch = 4, HeadPitch = 6, TailPitch = 24 };
        var c = FourLeggedMoves.Common(plan, s, FourLeggedMoves.Gaits.Gallop, step: .40f, stride: .75f, lift: .4f,
            flex: 15, thick: .16f, heavy: .8f);
        // Crouches back to z -.65, leaps to 1.5 at time .50, lands at 2.1 and is back in s at
        // 1.05, the full clip length. The hit at .60 falls just before the landing key at .62, so
        // keys and events have to be moved together.
        c["attack1"] = new Clip(1.05f).Key(0, s)
            .Key(.24f, s with
            {
                HipZ = -.55f, HipY = -.42f, HipPitch = -10, HeadPitch = -6, TailPitch = 60, PawLZ = .4f, PawRZ = .3f
            }, Ease.Out)
            .Key(.36f, s with { HipZ = -.65f, HipY = -.48f, HipPitch = -12, HeadPitch = -4, TailPitch = 70 })
            .Key(.50f, s with { HipZ = 1.5f, HipY = 1.5f, HipPitch = -20, HeadPitch = -16, LY = 1.3f,
                RY = 1.2f, LZ = .4f, RZ = .5f, LPitch = 70, RPitch = 70, PawLY = 2.0f, PawRY = 1.9f, PawLZ = 2.2f,
                PawRZ = 2.1f, TailPitch = -10, Jaw = 1 }, Ease.Out)
            .Key(.62f, s with { HipZ = 2.1f, HipY = -.2f, HipPitch = 24, SpinePitch = 8, HeadPitch = 12, LY = 1.1f,
                RY = 1.0f, LZ = 1.5f, RZ = 1.6f, LPitch = 60, RPitch = 60, PawLZ = 2.3f, PawRZ = 2.2f, TailPitch = 40 },
                Ease.In)
            .Key(.74f, s with
            {
                HipZ = 1.8f, HipY = -.4f, LZ = 1.8f, RZ = 1.9f, PawLZ = 1.9f, PawRZ = 1.8f, HeadPitch = 20
            }, Ease.Out)
            .Key(.88f, s with
            {
                HipZ = .7f, HipY = .2f, LY = .4f, RY = .4f, LZ = .7f, RZ = .8f, PawLY = .4f,
                PawRY = .4f, PawLZ = .8f, PawRZ = .7f
            })
            .Key(1.05f, s)
            .On(.36f, "swing").On(.60f, "hit").On(.74f, "rest");
        // The body turns on in one direction: yaw runs from 54 through -176 and -200 to -360,
        // which faces the same way as 0. Ending on 0 instead would unwind the whole turn between
        // .62 and .95.
        c["attack2"] = new Clip(.95f).Key(0, s)
            .Key(.24f, s with { HipYaw = 46, HipY = -.34f, HeadYaw = -50, TailYaw = -70, TailPitch = 20 }, Ease.Out)
            .Key(.34f, s with { HipYaw = 54, HipY = -.38f, HeadYaw = -54, TailYaw = -80, TailPitch = 20 })
            .Key(.50f, s with
            {
                HipYaw = -176, HipY = .1f, HipZ = .3f, TailYaw = 40, TailPitch = 4, LY = .3f,
                RY = .3f, PawLY = .2f, PawRY = .2f
            }, Ease.In)
            .Key(.62f, s with { HipYaw = -200, HipZ = .3f, TailYaw = 70, TailPitch = 0 }, Ease.Out)
            .Key(.95f, s with { HipYaw = -360 })
            .On(.34f, "swing").On(.49f, "hit").On(.62f, "rest");
        return c;
    }
}
