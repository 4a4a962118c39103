/*
 * Builds the lava boss, a crab with a volcano on its back, in a calm and an angry form. Make hands
 * Build to BossMoves.Tempered, and Build takes the mood as its argument, makes the mesh and calls
 * Moves with the same mood, so looks and clips agree. The parts are placed around one shared
 * height, high, which also goes into the many-legged skeleton. On, Paint and Flat are builder
 * state that lasts from one part to the next.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.Beat;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Boss of the lava: a crab that grew under a volcano and took it along.</summary>
public static class Kettleback
{
    /// <summary>
    /// Passes the method itself, not a finished model, so that Tempered can ask for a body by mood.
    /// </summary>
    public static Model Make() => BossMoves.Tempered(Build);

    /// <summary>
    /// The mood changes the fire colours, the number of lava streams, the crater flames, the brow,
    /// the claws and the knee spikes. The skeleton does not depend on it, so both forms share the
    /// same bones and proportions.
    /// </summary>
    static Model Build(bool angry)
    {
        var plan = new BodyPlan(Thigh: .3f, Shin: .3f, Ankle: .05f, HipHalf: .34f, Waist: .06f,
            Ribs: .06f, Neck: .06f, ShoulderHalf: .40f, ShoulderUp: 0, Upper: .32f, Fore: .32f);
        // The body's height above the ground. The skeleton and the mesh both use it, so the two
        // move together when it changes; the leg tips, at y 0, stay on the ground.
        const float high = .52f;
        // A function, not a value, because Done is given it too and can make further skeletons of
        // the same shape. The mesh is built on one of these, so both uses must keep the same
        // arguments.
        Skeleton Body() => new ManyLegs(plan, high, .74f, .80f, .1f, 15);
        var b = new MeshBuilder { Rig = Body() };
        const uint rock = 0x66566e, pale = 0x8f7a90, dark = 0x40344c, shell = 0xc8443c, tip = 0xf0c890;
        uint fire = angry ? 0xfff2a0u : 0xffc04cu, deep = angry ? 0xff4a1cu : 0xf0602au;

        b.On(Bone.Hips).Paint(shell); // underbody
        b.Tube([
            new(0, high - .20f, 0, .20f, .16f, 0xf0a070), new(0, high - .15f, .02f, .46f, .36f, 0xe8805a),
            new(0, high - .02f, .02f, .64f, .50f), new(0, high + .08f, 0, .66f, .52f, dark)
        ], 18, 1);
        // the shell: broken slabs that lean on each other
        b.Flat = true;
        // Three rings of 11, 9 and 7 slabs, 27 in all, each ring higher and narrower than the one
        // below.
        for (int ring = 0; ring < 3; ring++)
            for (int i = 0; i < 11 - ring * 2; i++)
            {
                // Angle 0 faces the front, since x is the sine and z the cosine. The half step on
                // the second ring sets its slabs off from an even start. The noise takes i and
                // ring but not the mood, so anger does not reshape the shell.
                float a = (i + ring * .5f) * MathF.Tau / (11 - ring * 2), x = MathF.Sin(a), z = MathF.Cos(a),
                    l = 1 + .35f * Noise.At(i * 2.3f, ring * 5);
                // Turns a radius and a height into a point on the slab's ray, with depth squeezed
                // to .84. For the first slab, r = .72 and y = -.02 give (0, .50, .605).
                Vector3 Out(float r, float y) => new(x * r, high + y, z * r * .84f);
                // The radius shrinks from low to top, so the slab leans inwards: .72, .66, .44 on
                // the first ring and .46, .38, .24 on the third. l stretches mid and top but not
                // low, so uneven slabs still start from an even edge.
                Vector3 low = Out(.72f - ring * .13f, -.02f + ring * .13f),
                    mid = Out(.66f - ring * .14f, .13f * l + ring * .14f),
                    top = Out(.44f - ring * .10f, .24f * l + ring * .14f);
                float w = .21f - ring * .025f;
                // The axis (z, 0, -x) is at right angles to the ray (x, 0, z), which lays the
                // slab's width along the rim and its thin side outwards.
                b.Paint((i + ring) % 3 == 0 ? pale : rock).Tube([
                    new(low.X, low.Y, low.Z, w * .7f, .04f, dark), new(mid.X, mid.Y, mid.Z, w, .085f),
                    new(top.X, top.Y, top.Z, w * .62f, .05f, pale)
                ], 5, 1, new(z, 0, -x));
            }
        b.Flat = false;
        // fire behind the slabs
        b.Paint(fire, 0, 1, 0).Tube([new(0, high + .04f, 0, .60f, .47f, deep), new(0, high + .30f, 0, .46f, .37f),
            new(0, high + .42f, 0, .34f, .28f)], 14);
        // the mountain
        b.Flat = true; int cone = b.Vertices.Count;
        // The last two rings turn inwards and then down, from .95 to .86, and so hollow out the
        // crater. The lava ball that follows sits at .90, between them.
        b.Paint(rock).Tube([
            new(0, high + .24f, -.04f, .50f, .43f, dark), new(.01f, high + .42f, -.05f, .36f, .32f),
            new(0, high + .60f, -.07f, .27f, .25f),
            new(-.01f, high + .80f, -.08f, .20f, .19f), new(.01f, high + .94f, -.08f, .19f, .175f, pale),
            new(0, high + .95f, -.08f, .13f, .125f, deep), new(0, high + .86f, -.08f, .10f, .10f, fire)
        ], 11);
        b.Flat = false;
        b.Paint(fire, 0, 1, .2f).Ball(new(0, high + .90f, -.08f), new(.125f, .045f, .12f), 9, 4);
        // Radius of the mountainside at height y, slightly outside the cone so that lava lies on
        // the rock: at y = .60 it gives .296, where the cone's ring is .27 wide.
        float Slope(float y) => .43f - (y - .28f) * .42f;
        // Lays one lava stream down the mountain at angle a, from one height to another, w being
        // its base width.
        void Stream(float a, float from, float to, float w)
        {
            var way = new Ring[6];
            for (int i = 0; i < 6; i++)
            {
                // Six rings, t from 0 to 1. A stream from .95 to .30 has y at .95, .82, .69, .56,
                // .43 and .30; the first is above .9 and takes the fixed rim radius, the others
                // follow Slope. The sine lets the angle wander by at most .22 to either side.
                float t = i / 5f, y = from + (to - from) * t, r = (y > .9f ? .155f : Slope(y)) + .012f,
                    q = a + .22f * MathF.Sin(t * 5 + a);
                // The stream widens from .6 to 1.1 times w on its way down and cools towards the
                // deep colour. The -.06 in z follows the mountain, which stands a little behind
                // the centre.
                way[i] = new(MathF.Sin(q) * r, high + y, MathF.Cos(q) * r * .9f - .06f, w * (.6f + .5f * t), .022f,
                    MeshBuilder.Mix(fire, deep, t * .8f));
            }
            b.Paint(fire, 0, 1, .3f).Tube(way, 6, 1, new(MathF.Cos(a), 0, -MathF.Sin(a)));
        }
        Stream(.55f, .95f, .30f, .075f); Stream(-.75f, .95f, .44f, .055f); Stream(2.4f, .95f, .40f, .06f);
        // Anger adds three streams at angles between the calm ones, one tall flame from the crater
        // and four smaller ones around it, a quarter turn apart.
        if (angry)
        {
            Stream(-.25f, .95f, .30f, .055f); Stream(1.35f, .95f, .30f, .055f); Stream(-1.9f, .95f, .30f, .05f);
            b.Flame(new(0, high + .86f, -.08f), new(0, high + 1.75f, -.22f), .17f, fire, deep, 9, .1f);
            for (int i = 0; i < 4; i++)
            {
                float a = i * 1.571f + .6f;
                b.Flame(
                    new(MathF.Sin(a) * .07f, high + .88f, MathF.Cos(a) * .07f - .08f),
                    new(MathF.Sin(a) * .34f, high + 1.32f, MathF.Cos(a) * .30f - .12f), .085f, fire, deep, 6);
            }
        }
        // face
        b.On(Bone.Chest).Paint(shell);
        b.Tube([
            new(0, high - .03f, .34f, .34f, .13f), new(0, high - .02f, .48f, .30f, .12f),
            new(0, high - .05f, .58f, .18f, .08f, 0xf0a070), new(0, high - .06f, .61f, .05f, .03f, dark)
        ], 12);
        b.Mirrored(() =>
        {
            b.On(Bone.Chest).Paint(shell).Tube([
                new(.13f, high + .05f, .48f, .05f, .05f), new(.17f, high + .20f, .58f, .036f, .036f),
                new(.19f, high + .29f, .63f, .05f, .05f, dark)
            ], 7);
            b.Paint(fire, 0, 1, .5f).Ball(new(.195f, high + .34f, .65f), new(.075f, .075f, .075f), 9, 6);
            // frown
            b.Paint(dark, 0, 0, 0).Tube([
                new(.13f, high + .38f, .70f, .01f, .01f), new(.20f, high + (angry ? .385f : .41f), .70f, .045f, .03f),
                new(.28f, high + .44f, .63f, .01f, .01f)
            ], 6, 1, Vector3.UnitZ);
            b.Paint(tip).Horn(new(.06f, high - .09f, .58f), new(.12f, high - .17f, .66f),
                new(.03f, high - .23f, .70f), .045f, dark, 6);
            for (int i = 0; i < 3; i++)
            {
                // The bones of the three left legs must follow one another in the enum for LegL +
                // i to work. Slant comes to .248, -.012 and -.273, so the first leg reaches
                // forwards, the second nearly straight out and the third backwards.
                var leg = Bone.LegL + i; var p = b.Rig![leg]; float slant = (.4f - i * .42f) * .62f;
                b.On(leg).Paint(shell).Tube([
                    new(.26f, high - .06f, p.Z, .085f, .085f), new(.58f, high + .16f, p.Z + slant * .45f, .095f, .085f),
                    new(.70f, high + .10f, p.Z + slant * .6f, .070f, .070f, 0xf0a070),
                    new(.90f, high - .22f, p.Z + slant * .85f, .055f, .055f),
                    new(1.06f, .0f, p.Z + slant, .006f, .006f, tip)
                ], 8, 1, Vector3.UnitZ);
                b.Paint(rock).Horn(new(.56f, high + .20f, p.Z + slant * .45f),
                    new(.60f, high + .30f, p.Z + slant * .45f),
                    new(.66f, high + .38f, p.Z + slant * .45f), .06f, angry ? deep : pale, 5);
            }
            b.Paint(shell).Limb(Bone.ArmL, .10f, .10f, .09f, 9);
            b.On(Bone.ArmL).Paint(rock).Horn(b.Rig![Bone.ForeL] + new Vector3(.04f, .04f, 0),
                b.Rig[Bone.ForeL] + new Vector3(.14f, .06f, 0),
                b.Rig[Bone.ForeL] + new Vector3(.22f, .14f, 0), .07f, pale, 6);
        });
        // one claw to crush, one to cut
        foreach (var (hand, k) in new[] { (Bone.HandL, 1.45f), (Bone.HandR, .85f) })
        {
            // The claws differ in size, 1.45 against .85, so they are built here and not mirrored.
            // side is 1 for the hand at positive x and -1 for the other, which flips the sideways
            // offsets.
            var h = b.Rig[hand]; float side = h.X > 0 ? 1 : -1;
            uint hot = angry ? deep : shell;
            b.On(hand).Paint(shell, .2f);
            b.Tube([
                new(h.X, h.Y + .04f, h.Z, .07f * k, .07f * k, dark), new(h.X, h.Y - .06f * k, h.Z, .17f * k, .13f * k),
                new(h.X, h.Y - .22f * k, h.Z, .215f * k, .15f * k),
                new(h.X, h.Y - .34f * k, h.Z, .17f * k, .12f * k, hot),
                new(h.X, h.Y - .40f * k, h.Z, .06f * k, .06f * k, hot)
            ], 11);
            b.Paint(hot, 0, angry ? .6f : 0).Horn(new(h.X + side * .10f * k, h.Y - .30f * k, h.Z),
                new(h.X + side * .19f * k, h.Y - .55f * k, h.Z),
                new(h.X - side * .01f * k, h.Y - .78f * k, h.Z), .115f * k, tip, 8);
            // The small finger keeps the paint of the large one. It ends .66 * k below the hand
            // and the large one .78 * k, so on the big claw that is .957 and 1.131.
            b.Horn(new(h.X - side * .11f * k, h.Y - .30f * k, h.Z), new(h.X - side * .16f * k, h.Y - .48f * k, h.Z),
                new(h.X - side * .05f * k, h.Y - .66f * k, h.Z), .075f * k, tip, 7);
            b.Flat = true;
            // Four lumps go down the outer side of the claw, in turn before and behind it: z is
            // +.10 * k for even i and -.09 * k for odd.
            for (int i = 0; i < 4; i++)
                b.Paint(i % 2 == 0 ? rock : pale).Rock(
                    new(h.X + side * (.05f + .05f * i) * k, h.Y - (.04f + .09f * i) * k,
                        h.Z + .10f * k - (i % 2) * .19f * k),
                    new Vector3(.095f, .085f, .075f) * k, i + 40, 0, 6, 4);
            b.Flat = false;
        }
        return b.Done(plan, Moves(b, angry), 1.75f, .2f, Body);
    }

    static Dictionary<string, Clip> Moves(MeshBuilder b, bool angry)
    {
        var s = new Pose
        {
            HipY = -.04f, HandLYaw = 40, HandRYaw = 46, HandLPitch = 6, HandRPitch = 4,
            HandLReach = .78f, HandRReach = .72f, Sway = Turn(0), LX = .3f
        };
        // Has to come before the clips, which are derived from s: this way they start and end in
        // the raised angry stance without further tests.
        if (angry) s = s with { HipY = .06f, HandsPitch = 26, HandsReach = .9f };
        var clips = Crawls(b, s, angry ? .62f : .85f, s with { HipY = -.5f, HipRoll = 12,
            HipPitch = 6, LX = 1.4f, HandLYaw = 60, HandRYaw = 66, HandsPitch = -10, HandsReach = 1 });
        // The crushing left claw does the work, going from pitch 84 down to -24, while the right
        // one is held out to the side.
        clips["attack1"] = Blow(b, s,
            s with { HipPitch = -18, HipZ = -.2f, HandLYaw = 26, HandLPitch = 84, HandLReach = 1, HandRYaw = 60 },
            s with
            {
                HipPitch = 14, HipZ = .25f, HipY = -.14f, HandLYaw = -4, HandLPitch = -24, HandLReach = 1, HandRYaw = 70
            },
            "slam", .70f, .12f, .4f, .5f);
        // The smaller right claw sweeps across from yaw 96 to -16 as the hips turn the other way
        // and push forwards from -.25 to .45.
        clips["attack2"] = Blow(b, s,
            s with { HipYaw = 26, HipZ = -.25f, HandRYaw = 96, HandRPitch = 10, HandRReach = 1, HandLYaw = 70 },
            s with { HipYaw = -20, HipZ = .45f, HandRYaw = -16, HandRPitch = -4, HandRReach = 1, HandLYaw = 50 },
            "snip", .44f, .10f, .25f, .4f);
        // eruption: presses itself to the ground, trembles, then throws the mountain's inside out
        clips["great"] = BossMoves.Great(b, s,
            s with { HipY = -.40f, HandsYaw = 10, HandsPitch = -20, HandsReach = .6f },
            s with { HipY = -.50f, HipRoll = 4, HipPitch = 4, HandsYaw = 4, HandsPitch = -24, HandsReach = .5f },
            s with { HipY = .42f, HipPitch = -8, HandsYaw = 84, HandsPitch = 60, HandsReach = 1 }, "eruption", 1.3f);
        // The clip for the outburst itself. It is made in both moods, so the calm form has it too.
        clips["angry"] = BossMoves.Rage(b, s,
            s with { HipY = -.5f, HandsYaw = 0, HandsPitch = 10, HandsReach = .5f },
            s with { HipY = .4f, HipPitch = -16, HandsYaw = 76, HandsPitch = 66, HandsReach = 1 });
        var buried = s with { HipY = -2.35f, Loose = 1, HandsYaw = 10, HandsPitch = 84, HandsReach = 1 };
        // Stirs under the ground, pushes its claws out, bursts up, drops and roars. "burst" comes
        // .05 before the body is highest, "thud" on the drop at 1.5, and "roar" at 2.0 as the
        // claws rise, held until 2.5. The buried poses share Loose = 1, and the keys from 1.2 on
        // are built from s and so drop it.
        clips["spawn"] = new Clip(3.2f).Key(0, buried)
            .Key(.5f, buried with { HipY = -1.7f, HandLYaw = 20 }, Ease.Out)
            .Key(.85f, buried with { HipY = -1.72f, HandsYaw = 60, HandsPitch = 20 })
            .Key(1.2f, s with { HipY = .55f, HipPitch = -14, HandsYaw = 70, HandsPitch = 50, HandsReach = 1 }, Ease.In)
            .Key(1.5f, s with { HipY = -.3f, HandsPitch = -20 }, Ease.In)
            .Key(2.0f, s with { HipY = .2f, HipPitch = -14, HandsYaw = 66, HandsPitch = 50, HandsReach = 1 })
            .Key(2.5f, s with { HipY = .2f, HipPitch = -14, HandsYaw = 76, HandsPitch = 56, HandsReach = 1 })
            .Key(3.2f, s)
            .On(.1f, "rumble").On(1.15f, "burst").On(1.5f, "thud").On(2.0f, "roar");
        return clips;
    }
}
