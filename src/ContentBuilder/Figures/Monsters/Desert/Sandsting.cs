/*
 * Sculpts and animates a low crawler with three pairs of legs, two claws and a jointed tail ending
 * in a sting. Make builds the skeleton, shapes each part around its bones in the rest pose, and
 * passes the clips from Moves to Done. Moves takes the shared crawling clips and adds two attacks,
 * a charge with closing claws and a strike with the tail.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.Beat;
using static Brightmere.ContentBuilder.Figures.DesertColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Runs in low, holds with its claws, strikes from above.</summary>
public static class Sandsting
{
    public static Model Make()
    {
        var plan = new BodyPlan(Thigh: .25f, Shin: .25f, Ankle: .04f, HipHalf: .15f,
            ShoulderHalf: .17f, Waist: .1f, Ribs: .1f, Neck: .1f, Upper: .24f, Fore: .24f);
        // Height of the body above the ground, shared by the skeleton and the parts along the
        // body. The feet are fixed at 0, so raising it stretches the legs.
        const float high = .30f;
        // A function, not a value: it is called once for the builder's rig and passed uncalled to
        // Done, and each call makes a new skeleton with the same measures.
        Skeleton Body() => new ManyLegs(plan, high, .56f, .46f, .16f, 20);
        var b = new MeshBuilder { Rig = Body() };
        b.On(Bone.Hips).Paint(Clay, .35f);
        // overlapping plates
        for (int i = 0; i < 4; i++)
        {
            // Plates start .15 apart but run from z - .05 to z + .14, so each covers .04 of the
            // next. The sine makes the second the widest, about .195, and the last the narrowest,
            // about .156.
            float z = -.30f + i * .15f, w = .15f + .045f * MathF.Sin((i + 1) * .75f);
            b.Tube([
                new(0, high, z - .05f, w * .7f, .07f, Brown), new(0, high + .01f, z, w, .115f),
                new(0, high + .015f, z + .12f, w * 1.12f, .135f), new(0, high + .01f, z + .14f, w * .9f, .10f, Gold)
            ], 8);
        }
        b.On(Bone.Chest).Tube([
            new(0, high, .24f, .20f, .11f), new(0, high + .02f, .36f, .21f, .12f),
            new(0, high, .48f, .13f, .08f), new(0, high - .01f, .51f, .04f, .03f)
        ], 9);
        b.Mirrored(() =>
        {
            b.On(Bone.Chest); b.Eye(new(.03f, high + .085f, .455f), new(.12f, high + .12f, .40f), .026f, 0x8affe0);
            b.Paint(Gold, .4f).Horn(new(.05f, high - .03f, .48f), new(.08f, high - .07f, .55f),
                new(.03f, high - .09f, .60f), .03f, Brown, 5);
            // stiff legs, knee up, foot down
            for (int i = 0; i < 3; i++)
            {
                // Gives .18, 0 and -.18, so the front foot points forward, the middle one straight
                // out and the rear one back. Adding i to LegL relies on the leg bones having
                // consecutive values.
                var leg = Bone.LegL + i; var p = b.Rig![leg]; float slant = (.5f - i * .5f) * .36f;
                // The whole leg hangs on one bone, so its knee, .17 above the body, is only shape
                // and cannot bend.
                b.On(leg).Paint(Brown, .2f).Tube([
                    new(.10f, high - .01f, p.Z, .045f, .045f),
                    new(.33f, high + .17f, p.Z + slant * .5f, .040f, .040f, Clay),
                    new(.47f, high - .02f, p.Z + slant * .85f, .028f, .028f),
                    new(.60f, .0f, p.Z + slant, .006f, .006f, Gold)
                ], 6, 1, Vector3.UnitZ);
            }
            // claws hang from the arms in rest
            b.Paint(Clay, .3f).Limb(Bone.ArmL, .055f, .05f, .05f, 6);
            var h = b.Rig![Bone.HandL];
            b.On(Bone.HandL).Paint(Clay, .4f).Tube([
                new(h.X, h.Y + .03f, h.Z, .05f, .05f), new(h.X, h.Y - .08f, h.Z, .125f, .085f),
                new(h.X, h.Y - .20f, h.Z, .10f, .07f), new(h.X, h.Y - .25f, h.Z, .05f, .04f)
            ], 8);
            // The outer finger is longer, ending .47 below the hand against .40 for the inner one,
            // and both curve in towards the middle to form the pincer.
            b.Horn(new(h.X + .065f, h.Y - .17f, h.Z), new(h.X + .11f, h.Y - .34f, h.Z),
                new(h.X - .0f, h.Y - .47f, h.Z), .062f, Gold, 6);
            b.Horn(new(h.X - .065f, h.Y - .17f, h.Z), new(h.X - .09f, h.Y - .30f, h.Z),
                new(h.X - .02f, h.Y - .40f, h.Z), .042f, Gold, 5);
        });
        for (int i = 0; i < 4; i++)
        {
            // Segments are sculpted straight back at body height and shrink from .088 to .064; any
            // curve comes from turning the bones.
            var p = b.Rig[Bone.Tail0 + i]; float r = .088f - i * .008f;
            b.On(Bone.Tail0 + i).Paint(Clay, .35f).Tube([
                new(0, high, p.Z + .04f, r * .6f, r * .6f, Brown), new(0, high, p.Z - .02f, r, r),
                new(0, high, p.Z - .12f, r * 1.02f, r * 1.02f), new(0, high, p.Z - .15f, r * .7f, r * .7f, Gold)
            ], 7);
        }
        var q = b.Rig[Bone.Weapon];
        // The sting has its own bone, so poses can aim it apart from the tail's curl.
        b.On(Bone.Weapon).Paint(Sea, .2f, .35f).Ball(new(0, high, q.Z - .07f), new(.095f, .095f, .115f), 8, 5);
        b.Paint(Gold, .5f).Horn(new(0, high, q.Z - .15f), new(0, high + .06f, q.Z - .27f),
            new(0, high + .19f, q.Z - .33f), .045f, 0xaefff0, 6);
        return b.Done(plan, Moves(b), 1.12f, .1f, Body);
    }

    static Dictionary<string, Clip> Moves(MeshBuilder b)
    {
        var s = new Pose
        {
            HandsYaw = 38, HandsPitch = 4, HandsReach = .8f, WPitch = 52, Curl = 36, LX = .5f, Sway = Turn(0)
        };
        var clips = Crawls(b, s, .40f);
        // opens its pincers and runs; the game moves it from "run" on
        Pose ready = s with { HipZ = -.3f, HipPitch = -10, HipY = .1f, HandsYaw = 80, HandsPitch = 24, HandsReach = 1 },
            snap = s with { HipZ = .3f, HipPitch = 5, HandsYaw = -8, HandsPitch = -4, HandsReach = 1 };
        var charge = new Clip(1.8f).Key(0, s).Key(.36f, ready, Ease.Out)
            .Key(.70f, ready with { HipZ = -.4f }, Ease.Linear);
        // Thirteen keys from .76 to 1.36 close the claws evenly from ready to snap while the leg
        // beat advances 45 degrees a key, one and a half turns in all. Key's result is dropped
        // here, so the loop relies on it changing the clip in place. The f in 12f matters:
        // whole-number division would give 0 until the last key.
        for (int i = 0; i <= 12; i++)
            charge.Key(.76f + i * .05f, Pose.Mix(ready, snap, i / 12f) with
            {
                Beat = Turn(i * MathF.PI / 4), Sway = Turn(i * MathF.PI / 4)
            }, Ease.Linear);
        // The closed claws hold until 1.5 before easing back to s. "warn" comes while they are
        // still opening, and "run" just before the first running key.
        clips["attack1"] = charge.Key(1.5f, snap, Ease.Out).Key(1.8f, s).On(.2f, "warn").On(.74f, "run");
        // The body draws back to -.2 and then lunges to .5 while WPitch swings from 30 to 112,
        // which brings the sting over the top; the claws stay spread throughout.
        clips["attack2"] = Blow(b, s,
            s with { HipZ = -.2f, HipPitch = 12, HipY = -.1f, WPitch = 30, Curl = 30, HandsYaw = 60, HandsPitch = -16 },
            s with { HipZ = .5f, HipPitch = 4, HipY = .2f, WPitch = 112, Curl = 20, HandsYaw = 50, HandsPitch = 20 },
            "sting", .62f, .08f, .26f, .45f);
        return clips;
    }
}
