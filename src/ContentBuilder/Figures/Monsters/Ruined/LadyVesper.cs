/*
 * Builds a floating boss in a torn gown, with a mask for a face, a wheel of candles behind her
 * head and six loose masks, in a calm and an angry form. Make hands Build to BossMoves.Tempered,
 * and the angry flag then picks colours, shapes and poses. Build adds the parts to one MeshBuilder
 * over a Floater skeleton, at times reaching back into the vertex list to reshape what was just
 * added. Those steps depend on vertex order and must stay next to the shape they change. Moves
 * supplies the clips, and Done receives both.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.Beat;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Boss of the ruins: a mourner three times a man's height, under a wheel of candles,
/// among the masks of those she sang for.</summary>
public static class LadyVesper
{
    public static Model Make() => BossMoves.Tempered(Build);

    static Model Build(bool angry)
    {
        var plan = new BodyPlan(Thigh: .45f, Shin: .42f, Ankle: .24f, HipHalf: .1f, Waist: .12f,
            Ribs: .18f, Neck: .24f, ShoulderHalf: .22f, ShoulderUp: .13f, Upper: .36f, Fore: .36f);
        // A function rather than a single object, because the builder needs a skeleton now and
        // Done is given the means to make more. Both get the same Floater measurements this way.
        Skeleton Body() => new Floater(plan, .24f, .85f, .18f);
        var b = new MeshBuilder { Rig = Body() };
        const uint moon = 0x9490bc;
        const uint silk = 0x5a3f9c, night = 0x33265e, lace = 0xb49ae8, skin = 0x8c88b0, gold = 0xe8b84c, wax = 0xf8e6c4;
        // These four colours carry the mood through flames, hair, claws and the gown's hem, so a
        // change here shows in many places below.
        uint fire = angry ? 0xffa0e8u : 0xfff2b0u, deep = angry ? 0xe0309cu : 0xffa040u,
            hair = angry ? 0xff6ad0u : 0xd4f6f4u, tips = angry ? 0x9a20d8u : 0x58b4c8u;
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;

        // the gown: three torn layers on the flowing bones
        b.On(Bone.Hips, Bone.Tail0, Bone.Tail1, Bone.Tail2, Bone.Tail3);
        // The longest layer comes first and the shorter ones hang outside it. At hip - .70 the
        // second layer is .56 wide, while the first, about three quarters of the way down, is near
        // .51. Narrowing a short layer would let the longer one poke through.
        foreach (var (top, low, wide, tear, outer, hem) in new[]
        {
            (hip + .05f, hip - .96f, .60f, .26f, 0x4c4c90u, angry ? deep : 0x5a78c8u),
            (hip + .06f, hip - .70f, .56f, .20f, 0x6664a0u, moon), (hip + .07f, hip - .38f, .42f, .15f, 0x7c7ab0u, moon)
        })
        {
            // The index marks where this layer begins, so the folding loop and Tear leave the
            // layers before it alone.
            int first = b.Vertices.Count; float l = top - low;
            b.Tube([
                new(0, top, 0, .115f, .10f, outer), new(0, top - l * .12f, 0, .19f, .17f, outer),
                new(0, top - l * .40f, 0, wide * .62f, wide * .58f, outer),
                new(0, top - l * .75f, 0, wide * .86f, wide * .80f, outer), new(0, low, 0, wide, wide * .92f, hem),
                new(0, low + .06f, 0, wide * .80f, wide * .74f, angry ? 0xff70c8u : 0x261c48u)
            ], 28, 1, open: true);
            for (int i = first; i < b.Vertices.Count; i++) // folds
            {
                var v = b.Vertices[i];
                // Nine folds run round the gown and grow from nothing at the waist to 7 percent at
                // the hem. At an angle of 10 degrees the sine is that of 90 degrees, so a hem
                // vertex moves out by a factor of 1.07, and one halfway down by 1.035. The
                // multiplier has to be a whole number, or the folds would not meet where Atan2
                // jumps from pi to -pi.
                float fold =
                    1 + .07f * MathF.Sin(MathF.Atan2(v.Pos.X, v.Pos.Z) * 9) * Math.Clamp((top - v.Pos.Y) / l, 0, 1);
                v.Pos.X *= fold; v.Pos.Z *= fold; b.Vertices[i] = v;
            }
            // Folding changes x and z but not height, so the hem can still be found by its y. The
            // mark at low + .02 lies under the inner ring at low + .06.
            b.Tear(first, low + .02f, tear);
        }
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(silk);
        b.Tube([
            new(0, hip - .02f, 0, .13f, .115f, gold), new(0, hip + .06f, 0, .115f, .10f),
            new(0, hip + .14f, 0, .10f, .085f), new(0, chest, .015f, .145f, .12f),
            new(0, chest + .08f, .02f, .165f, .135f), new(0, chest + .17f, 0, .16f, .10f),
            new(0, chest + .23f, 0, .06f, .055f, skin), new(0, head + .03f, .01f, .05f, .05f, skin)
        ], 14, 2);
        b.Paint(gold, .6f);
        b.Mirrored(() => b.Tube([
            new(.0f, hip + .08f, .105f, .008f, .01f), new(.05f, chest, .135f, .014f, .012f),
            new(.13f, chest + .16f, .09f, .006f, .006f)
        ], 6, 2));
        b.On(Bone.Chest).Paint(fire, 0, 1, .4f).Ball(new(0, chest + .09f, .155f), new(.03f, .045f, .02f), 8, 5);
        // collar of black quills
        for (int i = 0; i < 13; i++)
        {
            // The middle quill, i = 6, has angle pi and points straight back; the outer two stand
            // about 93 degrees to either side. Length falls with the square of the distance from
            // the middle, from .48 down to .48 - .0108 * 36 = .09, which is still above zero. More
            // quills would need a gentler factor.
            float a = MathF.PI + (i - 6) * .27f, x = MathF.Sin(a), z = MathF.Cos(a),
                l = .48f - .018f * (i - 6) * (i - 6) * .6f;
            b.Paint(night).Tube([
                new(x * .12f, chest + .18f, z * .09f, .03f, .015f, silk),
                new(x * .24f, chest + .24f + l * .35f, z * .20f, .055f, .012f),
                new(x * .33f, chest + .22f + l, z * .27f, .003f, .003f, angry ? deep : lace)
            ], 5, 1, new(z, 0, -x));
        }
        // face: a porcelain mask
        b.On(Bone.Head).Paint(skin, .1f, .15f);
        // The Decal calls that follow give x and y but no depth, and lie on the face drawn inside
        // Canvas. The mask therefore has to come before eyes, tears and mouth.
        b.Canvas(() => b.Tube([
            new(0, head - .02f, .075f, .02f, .02f), new(0, head + .01f, .07f, .05f, .05f),
            new(0, head + .08f, .04f, .095f, .095f), new(0, head + .17f, .02f, .12f, .12f),
            new(0, head + .26f, .01f, .105f, .11f), new(0, head + .32f, .0f, .04f, .04f)
        ], 16, 2));
        b.Mirrored(() =>
        {
            b.Paint(0x2a1c4c, 0, 0, 0).Decal(.050f, head + .155f, .036f, .022f, .004f, -.25f, pinch: .4f);
            // The eye is smaller than its dark socket and has a larger last value, .008 against
            // .004, so that it lies in front.
            b.Paint(fire, 0, 1, 0).Decal(.050f, head + .152f, .017f, .012f, .008f);
            b.Paint(0x2a1c4c, 0, 0, 0).Decal(.056f, head + .205f, .036f, .006f, .004f, angry ? .5f : -.35f);
            // painted tears
            b.Paint(angry ? 0xe0309cu : 0x5a6ac8u, 0, .5f, 0).Decal(.054f, head + .09f, .008f, .045f, .004f);
        });
        b.Paint(0xa0305c, 0, 0, 0).Decal(0, head + .052f, angry ? .026f : .016f, angry ? .022f : .008f, .004f);
        if (angry)
            b.Paint(fire, 0, 1, 0).Tube([
                new(.02f, head + .30f, .075f, .003f, .003f), new(.035f, head + .24f, .122f, .010f, .012f),
                new(.01f, head + .19f, .142f, .010f, .012f), new(.03f, head + .13f, .143f, .008f, .010f),
                new(.015f, head + .08f, .128f, .003f, .003f)
            ], 5);
        // hair: falls in grief, stands up in anger
        b.On(Bone.Head, Bone.Chest).Paint(hair, 0, angry ? 1 : .25f);
        b.On(Bone.Head).Ball(new(0, head + .20f, -.03f), new(.135f, .145f, .13f), 12, 7);
        for (int i = 0; i < 11; i++)
        {
            // Eleven locks fan out around the back, up to 1.8 radians to each side. The noise
            // varies their length by index. With a length of .62 a calm lock ends at head - .62,
            // while an angry one rises to head + .38 + .465.
            float a = MathF.PI + (i - 5) * .36f, x = MathF.Sin(a), z = MathF.Cos(a),
                l = .62f + .22f * Noise.At(i * 2.7f, 4);
            b.On(Bone.Head);
            if (angry)
                b.Flame(new(x * .09f, head + .22f, z * .09f - .03f),
                    new(x * .34f, head + .38f + l * .75f, z * .20f - .12f), .085f, hair, tips, 7, .3f);
            else
                b.Tube([
                    new(x * .08f, head + .28f, z * .08f - .02f, .04f, .03f, hair),
                    new(x * .16f, head + .18f, z * .14f - .05f, .055f, .035f, hair),
                    new(x * .19f, head - .05f, z * .20f - .08f, .060f, .035f, hair),
                    new(x * .22f, head - l * .55f, z * .30f - .12f, .045f, .028f, tips),
                    new(x * .28f, head - l, z * .34f - .14f, .004f, .004f, tips)
                ], 7);
        }
        // wheel of candles behind her head
        float wy = head + .30f, wz = -.13f;
        b.On(Bone.Head).Paint(gold, .6f);
        // Twenty-five rings for 24 steps: the last one, at a full turn, falls on the first and
        // closes the wheel. That is why the tube can be left open at its ends.
        var wheel = new Ring[25];
        for (int i = 0; i < 25; i++)
        {
            float a = i * MathF.Tau / 24;
            wheel[i] = new(MathF.Sin(a) * .40f, wy + MathF.Cos(a) * .40f, wz, .022f, .022f);
        }
        b.Tube(wheel, 6, 1, Vector3.UnitZ, open: true);
        for (int i = 0; i < 9; i++)
        {
            // Spoke 4 has angle 0 and points straight up, with four more to either side. The
            // spokes follow this direction, but the candles add a plain upward offset and so stand
            // upright wherever they sit on the rim.
            float a = (i - 4) * .44f; Vector3 d = new(MathF.Sin(a), MathF.Cos(a), 0), c = new(0, wy, wz);
            b.Paint(gold, .6f).Bar(c + d * .12f, c + d * .40f, .010f, 0, 4);
            b.Paint(wax).Bar(c + d * .40f, c + d * .40f + new Vector3(0, .13f, 0), .030f, .026f, 7);
            b.Flame(c + d * .40f + new Vector3(0, .12f, 0),
                c + d * (angry ? .50f : .42f) + new Vector3(0, angry ? .44f : .28f, 0),
                angry ? .052f : .036f, fire, deep, 6);
        }
        b.Mirrored(() =>
        {
            b.Paint(silk).Limb(Bone.ArmL, .062f, .050f, .045f, 9);
            float s = b.Rig![Bone.ArmL].Y, e = b.Rig[Bone.ForeL].Y, h = b.Rig[Bone.HandL].Y;
            b.On(Bone.ArmL).Paint(0x7a54c0).Ball(new(.225f, s, 0), new(.095f, .10f, .10f), 9, 6);
            // Taken after the shoulder ball so that Tear starts at the sleeve. The sleeve's x of
            // .22 repeats ShoulderHalf from the plan.
            int sleeve = b.Vertices.Count;
            b.On(Bone.ForeL).Paint(silk).Tube([
                new(.22f, e + .03f, 0, .05f, .05f), new(.22f, e - .12f, -.02f, .085f, .095f),
                new(.22f, h + .06f, -.06f, .11f, .18f),
                new(.22f, h - .10f, -.11f, .12f, .23f, lace), new(.22f, h - .05f, -.10f, .09f, .18f, night)
            ], 14, 1, open: true);
            b.Tear(sleeve, h - .09f, .08f);
            b.On(Bone.HandL).Paint(skin, .1f, .15f).Ball(new(.22f, h - .03f, 0), new(.04f, .06f, .055f), 8, 5);
            // The claws spread towards their tips: at the root they lie .03 apart in z, at the
            // bend .042.
            for (int i = 0; i < 4; i++)
                b.Horn(new(.22f, h - .07f, .045f - i * .03f), new(.235f, h - .17f, .065f - i * .042f),
                    new(.20f, h - .29f, .055f - i * .038f), .019f, angry ? deep : night, 5);
            b.Horn(new(.20f, h - .03f, .05f), new(.18f, h - .09f, .11f), new(.16f, h - .17f, .12f),
                .018f, angry ? deep : night, 5);
        });
        // the masks: weeping, laughing, silent
        for (int i = 0; i < 6; i++)
        {
            var at = b.Rig[Floater.Thing(i)]; var bone = Floater.Thing(i);
            // With Place moved to the mask's bone, the mask can be drawn around its own centre.
            // Place is reset before the eyes because their coordinates already include that
            // position.
            b.Place = Matrix4x4.CreateTranslation(at); b.On(bone).Paint(i % 2 == 0 ? 0xf4ead8u : 0xd8c4f0u);
            b.Canvas(() => b.Tube([
                new(0, -.13f, 0, .02f, .02f), new(0, -.08f, .01f, .07f, .035f),
                new(0, .02f, .015f, .095f, .045f), new(0, .09f, .005f, .07f, .035f), new(0, .12f, 0, .02f, .02f)
            ], 9));
            b.Place = Matrix4x4.Identity;
            b.Mirrored(() =>
            {
                b.Paint(angry ? fire : 0x2a1c4cu, 0, angry ? 1 : 0, 0).Tube([
                    new(at.X + .015f, at.Y + .02f, at.Z + .055f, .003f, .003f),
                    new(at.X + .04f, at.Y + .03f, at.Z + .052f, .012f, .016f),
                    new(at.X + .065f, at.Y + .03f, at.Z + .040f, .003f, .003f)
                ], 5, 1, Vector3.UnitZ);
            });
            // Mirrored swaps left and right bones: put the twin back on this mask
            for (int k = b.Vertices.Count - 17; k < b.Vertices.Count; k++)
            {
                // The count of 17 is one mirrored eye: three rings of five vertices and two end
                // points. It has to change with the eye's rings or sides, and nothing may be added
                // between Mirrored and this loop.
                var v = b.Vertices[k];
                // The bone number goes into both low bytes, so bone 5 would give 0x0505. With the
                // same bone in both places the vertex follows this mask alone.
                v.Skin = (uint)bone | (uint)bone << 8;
                b.Vertices[k] = v;
            }
            // Masks 0 and 3 get a tall mouth of .03, the other four a narrow one of .012.
            b.Paint(angry ? fire : 0x2a1c4cu, 0, angry ? 1 : 0, 0).Ball(
                new(at.X, at.Y - .05f, at.Z + .045f), new(.025f, i % 3 == 0 ? .03f : .012f, .012f), 6, 4);
        }
        return b.Done(plan, Moves(b, angry), 1.72f, .2f, Body);
    }

    static Dictionary<string, Clip> Moves(MeshBuilder b, bool angry)
    {
        // She starts from a new Pose and not from Stance, so fields not named here have the
        // defaults of Pose itself.
        var s = new Pose
        {
            HipY = .05f, SpinePitch = angry ? 14 : 6, HeadPitch = angry ? -8 : 8, HeadRoll = 4,
            HandLYaw = angry ? 70 : 30, HandRYaw = angry ? 70 : 34, HandLPitch = angry ? 10 : -30,
            HandRPitch = angry ? 16 : -16, HandsReach = .88f, Sway = Turn(0)
        };
        var clips = Floats(b, s, 16, angry ? 1.9f : 3.2f, 0);
        // The claw arm sweeps from HandRYaw 70 to -20 and from HandRPitch 70 to -30, while HipZ
        // carries her .4 forward.
        clips["attack1"] = Blow(b, s,
            s with
            {
                HipYaw = -50, SpineYaw = -20, HeadYaw = 60, SpinePitch = -10, HandRYaw = 70,
                HandRPitch = 70, HandRReach = 1, HandLYaw = 20
            },
            s with { HipYaw = 26, SpineYaw = 24, HeadYaw = -30, SpinePitch = 26, HipPitch = 12, HeadPitch = -26,
                HipZ = .4f, HandRYaw = -20, HandRPitch = -30, HandRReach = 1, HandLYaw = 90, HandLPitch = 20 },
            "claw", .52f, .12f, .25f, .5f);
        clips["attack2"] = Blow(b, s,
            s with
            {
                SpinePitch = -16, HipZ = -.15f, HandsYaw = 40, HandsPitch = 80, HandsReach = 1,
                LY = .9f, LX = -.2f, Sway = Turn(1.6f)
            },
            s with
            {
                SpinePitch = 22, HeadPitch = -16, HipZ = .15f, HandsYaw = 6, HandsPitch = 0, HandsReach = 1,
                LZ = 2.2f, LX = -.3f, Sway = Turn(3)
            },
            "throw", .62f, .14f, .3f, .6f);
        clips["great"] = BossMoves.Great(b, s,
            s with
            {
                HipY = -.1f, SpinePitch = 40, HeadPitch = 30, HandsYaw = -10, HandsPitch = 20,
                HandsReach = .6f, LX = -.5f, Sway = Turn(3)
            },
            s with
            {
                HipY = .3f, SpinePitch = 20, HeadPitch = 24, HandsYaw = 10, HandsPitch = 40, HandsReach = .5f,
                LX = -.6f, LY = .3f, Sway = Turn(7)
            },
            s with
            {
                HipY = .55f, SpinePitch = -18, HeadPitch = -6, HandsYaw = 96, HandsPitch = 30, HandsReach = 1,
                LX = 1, LY = .2f, Sway = Turn(9)
            },
            "lament", 1.25f);
        // The pair works by contrast: first folded up with SpinePitch 54 and reach .55, then
        // thrown open with SpinePitch -20, full reach and HandsYaw 90.
        clips["angry"] = BossMoves.Rage(b, s,
            s with
            {
                SpinePitch = 54, HeadPitch = 36, HipY = -.2f, HandsYaw = 0,
                HandsPitch = 50, HandsReach = .55f, LX = -.5f
            },
            s with
            {
                SpinePitch = -20, HeadPitch = -8, HipY = .4f, HandsYaw = 90, HandsPitch = 40, HandsReach = 1, LX = .7f
            });
        // HipY of -2.9 puts her far below her resting height of .05, so the spawn clip can lift
        // her from there.
        var under = s with { HipY = -2.9f, LY = -.4f, LX = -.6f, HandsPitch = 80, HandsReach = 1 };
        // The last key sits at the clip's full length and returns to the resting pose, with Sway
        // at 6.28, about one full turn in radians. The roar at 2.0 comes just before the arms are
        // fully spread at 2.1, so the two times belong together.
        clips["spawn"] = new Clip(3.0f).Key(0, under)
            .Key(1.5f, s with
            {
                HipY = .35f, HeadPitch = 30, HandsPitch = 70, HandsYaw = 10, LX = -.3f, Sway = Turn(4)
            }, Ease.Out)
            .Key(2.1f, s with
            {
                HipY = .3f, HeadPitch = -14, HandsYaw = 90, HandsPitch = 0, LX = .3f, Sway = Turn(6.3f)
            })
            .Key(3.0f, s with { Sway = Turn(6.28f) })
            .On(.05f, "rise").On(2.0f, "roar");
        return clips;
    }
}
