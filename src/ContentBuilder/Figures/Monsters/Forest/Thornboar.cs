/*
 * Builds a four-legged boar with leaves along its back, as a mesh plus a set of named clips. Make
 * turns a FourLegsPlan into a rig, reads the hip, chest and head positions back from it and hangs
 * the parts on those, so much of the body follows when leg lengths change. Bones and paint chosen
 * on the builder stay in force until the next choice, which makes the order of the calls part of
 * the result. Moves starts from the shared four-legged clips and then sets two attacks, a charge
 * and a toss.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.ForestColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A boar with a hedge on its back: scrapes the ground and charges, or tosses with its tusks.</summary>
public static class Thornboar
{
    public static Model Make()
    {
        // The tail chain lists two points, and the mesh below binds the tail to Tail0 and Tail1.
        // Keep the points and the bones used in step.
        var plan = new FourLegsPlan
        {
            Thigh = .15f, Shin = .14f, Upper = .17f, Fore = .15f,
            Ankle = .07f, HipHalf = .15f, ShoulderHalf = .20f, Length = .56f,
            NeckAt = new(0, .12f, .16f),
            HeadAt = new(0, -.02f, .12f),
            Chains = [new(Bone.Tail0, Bone.Hips, [new(0, .22f, -.24f), new(0, .26f, -.36f)])],
        };
        var b = Sculpt.Begin(plan);
        const uint hide = 0x96583c, dark = 0x5c3236, snout = 0xf29a88;
        // Heights are read from the rig rather than worked out again, so the mesh cannot drift
        // from the skeleton. Offsets below are measured from these.
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y;
        Vector3 head = b.Rig[Bone.Head];
        b.On(Bone.Hips, Bone.Chest).Paint(hide);
        b.Tube([
            new(0, hip + .10f, -.56f, .05f, .05f), new(0, hip + .08f, -.50f, .17f, .17f),
            new(0, hip + .07f, -.30f, .25f, .23f), new(0, chest + .06f, 0, .27f, .27f),
            new(0, chest + .12f, .24f, .30f, .32f), new(0, chest + .12f, .42f, .24f, .25f),
            new(0, chest + .10f, .52f, .10f, .12f)
        ], 14);
        // Colours by the way the surface faces: below -.2 is the pale belly, above .55 the dark
        // back, and the sides get 0. It runs straight after the trunk, before the leaves and head
        // are added, so those keep their own paint.
        b.Recolor(0, v => v.Normal.Y < -.2f ? 0xe0a878u : v.Normal.Y > .55f ? dark : 0u);
        for (int i = 0; i < 9; i++) // a shaggy breast and cheeks
        {
            // Nine leaves fan around the underside of the breast, from -1.44 to 1.44 radians. At i
            // = 4 the angle is 0, so x is 0 and y is -1, straight down; at i = 8 it is nearly
            // level with x .99 and y -.13. The vector (-y, x, 0) is at right angles to that
            // direction and lies along the curve of the breast.
            float a = (i - 4) * .36f, x = MathF.Sin(a), y = -MathF.Cos(a);
            b.Paint(i % 2 == 0 ? dark : 0xb87048u).Leaf(new(x * .22f, chest + .10f + y * .20f, .40f),
                new(x * .31f, chest + .08f + y * .29f, .36f), new(x * .34f, chest + .02f + y * .37f, .20f), .085f,
                new(-y, x, 0), 0xe0a878, .4f);
        }
        b.On(FourLegs.Neck, Bone.Head).Paint(hide);
        b.Tube([
            new(0, head.Y + .02f, head.Z - .16f, .17f, .18f), new(0, head.Y + .02f, head.Z, .20f, .20f),
            new(0, head.Y - .04f, head.Z + .16f, .14f, .14f), new(0, head.Y - .07f, head.Z + .29f, .095f, .09f),
            new(0, head.Y - .07f, head.Z + .31f, .06f, .06f)
        ], 12);
        b.On(Bone.Head).Paint(snout).Tube([
            new(0, head.Y - .065f, head.Z + .28f, .09f, .085f), new(0, head.Y - .06f, head.Z + .32f, .115f, .10f),
            new(0, head.Y - .06f, head.Z + .355f, .095f, .08f)
        ], 10);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(0x6a2430, 0, 0, 0)
                .Spot(new(.04f, head.Y - .055f, head.Z + .36f), 0, 0, .02f, .032f, .008f, 5);
            // The tusk first goes out and forward, then turns up: x grows from .08 to .27 and
            // falls back to .24 while y climbs from -.12 to .15 around the head.
            b.Paint(Ivory, .3f).Tube([
                new(.08f, head.Y - .12f, head.Z + .16f, .045f, .045f),
                new(.20f, head.Y - .13f, head.Z + .26f, .045f, .045f),
                new(.27f, head.Y - .02f, head.Z + .36f, .033f, .033f),
                new(.24f, head.Y + .15f, head.Z + .42f, .002f, .002f, 0xffc070)
            ], 6);
            b.Eye(new(.135f, head.Y + .075f, head.Z + .115f), 50, 18, .052f, 0xffc830, -26);
            b.Paint(dark).Bar(new(.06f, head.Y + .115f, head.Z + .17f),
                new(.20f, head.Y + .165f, head.Z + .06f), .026f, .02f);
            b.Leaf(new(.13f, head.Y + .13f, head.Z - .06f), new(.24f, head.Y + .18f, head.Z - .10f),
                new(.33f, head.Y + .12f, head.Z - .16f), .075f, Vector3.UnitZ, snout, .3f);
            b.Paint(hide).Limb(Bone.ArmL, .125f, .075f, .055f, 8);
            b.Limb(Bone.LegL, .13f, .075f, .052f, 8);
            // The front legs use the arm bones, so HandL is a front hoof. X and z come from the
            // rig, but y is counted from the ground at 0, which keeps the soles flat on it.
            foreach (var foot in new[] { Bone.HandL, Bone.FootL })
            {
                var f = b.Rig![foot];
                b.On(foot).Paint(0x3c2434).Tube([
                    new(f.X, 0, f.Z + .02f, .075f, .085f), new(f.X, .06f, f.Z + .01f, .065f, .07f),
                    new(f.X, .10f, f.Z, .05f, .05f)
                ], 7);
            }
        });
        // a hedge of leaves with thorns that lean back
        b.On(Bone.Hips, Bone.Chest);
        // Seven clumps run from the neck to the rump, on the bones chosen just above. The float
        // division gives t from 0 to 1, so z goes from .44 to -.42.
        for (int i = 0; i < 7; i++)
        {
            // Leaf length peaks near t = .25: clumps 1 and 2 get about .283, the first .25 and the
            // last .15. The first clump is also set .05 lower, at chest + .35.
            float t = i / 6f, z = .44f - t * .86f, y = chest + .40f - t * .13f - (i == 0 ? .05f : 0),
                l = .30f - MathF.Abs(t - .25f) * .20f;
            b.Paint(Leaf).Leaf(new(0, y - .07f, z), new(0, y + l * .5f, z - .10f),
                new(0, y + l, z - .24f), .10f, Vector3.UnitZ, Lime, .5f, 5);
            // The two side leaves are placed by sign instead of through Mirrored, as the loop also
            // makes the middle leaf, which must appear once.
            for (int side = -1; side <= 1; side += 2)
                b.Paint(i % 2 == 0 ? 0x3f8f46u : Leaf)
                    .Leaf(new(side * .08f, y - .08f, z), new(side * .17f, y + l * .2f, z - .08f),
                        new(side * .25f, y + l * .45f, z - .22f), .10f, Vector3.UnitZ, Lime, .35f);
        }
        // Left outside the mirrored block on purpose of shape: one pink ball on one side only.
        b.Paint(0xff5a8a).Ball(new(.10f, chest + .44f, .12f), new(.055f, .05f, .055f), 7, 3);
        b.On(Bone.Tail0, Bone.Tail1).Paint(dark)
            .Thorn(new(0, hip + .20f, -.50f), new(0, hip + .27f, -.62f), new(0, hip + .20f, -.74f), .035f);
        return new(plan, b.End(), Moves(plan), 1.12f, 0, HeadSize: .2f);
    }

    /// <summary>
    /// Common fills the dictionary first and the attacks are set by key afterwards, so these
    /// versions win if a name is already there.
    /// </summary>
    static Dictionary<string, Clip> Moves(FourLegsPlan plan)
    {
        var s = FourLeggedMoves.Stand with { HeadPitch = 8, HipPitch = 2 };
        var c = FourLeggedMoves.Common(plan, s, step: .5f, stride: .55f, lift: .3f, flex: 8, thick: .24f);
        // scrapes twice, then gallops with its head down; the game moves it from "run" on
        var low = s with
        {
            HipZ = -.45f, HipY = -.32f, HipPitch = 8, HeadPitch = 26, PawLZ = .25f, PawRZ = .1f,
            LZ = -.3f, RZ = -.1f, TailPitch = 60
        };
        // Built from low, so it keeps the crouch and changes the right paw and the head. The paw
        // goes from z .5 in the lifted keys to -.5 here, and that pull is the scrape.
        var scrape = low with { PawRZ = -.5f, PawRY = .06f, PawRPitch = 50, HeadPitch = 34 };
        var rush = new Clip(1.75f).Key(0, s).Key(.2f, low, Ease.Out)
            .Key(.30f, low with { PawRZ = .5f, PawRY = .35f }).Key(.40f, scrape, Ease.In).Key(.50f,
                low with { PawRZ = .5f, PawRY = .35f }).Key(.60f, scrape, Ease.In).Key(.68f, low with { HipZ = -.6f });
        // Thirteen keys from .76 to 1.36 carry the gallop phase from 0 to 2. Linear easing keeps
        // the pace even between them. The result of Key is dropped, so the loop relies on Key
        // changing rush itself. More keys would run into the toss at 1.42.
        for (int i = 0; i <= 12; i++)
            rush.Key(.76f + i * .05f,
                FourLeggedMoves.Run(s with { HeadPitch = 30, HipZ = .3f }, FourLeggedMoves.Gaits.Gallop,
                    i / 6f, .8f, .4f, 13), Ease.Linear);
        // The head comes up at 1.42 to end the charge and the stance returns at 1.75, the clip's
        // full length. "run" at .72 falls between the last crouch (.68) and the first stride
        // (.76), and "rest" at 1.5 comes after the toss, so move these marks along with the keys.
        c["attack1"] = rush
            .Key(1.42f, s with
            {
                HipZ = .5f, HeadPitch = -26, HipPitch = -14, PawLY = .4f, PawRY = .3f, PawLZ = .4f, PawRZ = .3f
            }, Ease.Out)
            .Key(1.75f, s)
            .On(.30f, "warn").On(.72f, "run").On(1.5f, "rest");
        // Positive head pitch is down, so the toss swings the head from 30 to -52, 82 degrees,
        // while the yaw crosses from 24 to -14 for a slanting hook.
        c["attack2"] = Gait.Blow(s,
            s with { HipZ = -.2f, HipY = -.36f, HipPitch = 8, HeadPitch = 30, HeadYaw = 24, SpinePitch = 8 },
            s with { HipZ = .5f, HipPitch = -20, HipY = .10f, HeadPitch = -52, HeadYaw = -14, SpinePitch = -12,
                PawLY = .7f, PawLZ = .7f, PawRY = .5f, PawRZ = .5f, LZ = .1f, RZ = .2f, TailPitch = 60 });
        return c;
    }
}
