/*
 * Builds a boss made of separate rocks around a glowing core, and its clips, with a second look
 * for when it is angry. Both looks are in the one mesh: the extra pieces hang on bones driven by
 * Drive.Rage, which opens the breast, takes the crystals away and brings the fire in. Make
 * declares those bones in the plan before Sculpt.Begin and later binds the matching geometry to
 * them with On. Moves builds a few shared poses and combines them into ordinary blows, a great
 * blow, the anger clips and the entrance.
 */
using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>The warden of the clearing: mossy stones around a burning heart. In anger its breast opens,
/// and the blue crystals on its back give way to fire.</summary>
public static class Cobbleheart
{
    const uint Moss = 0x74ac48;

    public static Model Make()
    {
        // The cape and tail bones serve here as plain slots for the moving pieces, so this figure
        // cannot have a real cape or tail as well. The names keep the plan and the modelling code
        // in step.
        const Bone doorL = Bone.Cape0, doorR = Bone.Cape1, blue = Bone.Cape2, fireBack = Bone.Cape3,
            fireL = Bone.Tail0, fireR = Bone.Tail1, fury = Bone.Tail2, heart = Bone.Tail3;
        // Each part names its slot, its parent, an offset from that parent and what Rage does to
        // it. The doors turn by 74 in opposite directions; Full: 0 makes the crystals vanish in
        // full anger, and Calm: 0 keeps the fire away until then. A piece therefore needs both an
        // entry here and shapes bound to its slot below.
        var plan = new CreaturePlan
        {
            Thigh = .26f, Shin = .26f, Ankle = .12f, HipHalf = .20f, Waist = .16f, Ribs = .22f,
            Neck = .30f, ShoulderHalf = .50f, ShoulderUp = .20f, Upper = .38f, Fore = .40f,
            Parts =
            [
                new(doorL, Bone.Chest, new(.30f, .10f, .16f), Drive.Rage, new(0, 74, 0)),
                new(doorR, Bone.Chest, new(-.30f, .10f, .16f), Drive.Rage, new(0, -74, 0)),
                new(blue, Bone.Chest, new(0, .30f, -.20f), Drive.Rage, Full: 0),
                new(fireBack, Bone.Chest, new(0, .30f, -.16f), Drive.Rage, Calm: 0),
                new(fireL, Bone.ArmL, new(.06f, .20f, -.02f), Drive.Rage, Calm: 0),
                new(fireR, Bone.ArmR, new(-.06f, .20f, -.02f), Drive.Rage, Calm: 0),
                new(heart, Bone.Chest, new(0, .08f, .24f), Drive.Rage, Calm: 0),
                new(fury, Bone.Head, new(0, .05f, .30f), Drive.Rage, Calm: 0),
            ],
        };
        var b = Sculpt.Begin(plan, .8f);
        const uint stone = 0x7a84a2, pale = 0xa6aec4, fire = 0xff9a30;
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y,
            s = b.Rig[Bone.ArmL].Y, e = b.Rig[Bone.ForeL].Y, h = b.Rig[Bone.HandL].Y;
        // Gives the rocks and crystals hard facets. It holds for everything up to the flames,
        // where it is switched off again.
        b.Flat = true;
        // Adds one rock with the bone and paint currently set, so On and Paint must come before
        // each call. The seed is a fixed number per stone, so a given stone can be tuned without
        // touching the others.
        void Stone(float x, float y, float z, float w, float t, float d, int seed, uint moss = 0,
            int sides = 10, int stacks = 6) =>
            b.Rock(new(x, y, z), new(w, t, d), seed, moss, sides, stacks);
        b.On(Bone.Hips).Paint(stone); Stone(0, hip + .02f, 0, .27f, .17f, .22f, 2);
        // A ball of fire fills the waist behind three small stones, so that the glow shows through
        // the gaps between them.
        b.On(Bone.Spine).Paint(fire, 0, .9f).Ball(new(0, hip + .22f, .01f), new(.16f, .16f, .14f), 8, 5);
        b.Paint(stone); Stone(0, hip + .25f, .11f, .085f, .10f, .08f, 51, 0, 8, 5);
        b.Mirrored(() => { b.Paint(pale); Stone(.13f, hip + .20f, .06f, .075f, .09f, .10f, 52, 0, 8, 5); });
        b.On(Bone.Chest).Paint(stone); Stone(0, chest + .17f, -.05f, .50f, .34f, .33f, 5, Moss, 13, 8);
        // The hinge in the plan is at x = .30, near the outer side of this stone, so the door
        // swings outwards. Its inner side reaches .17 - .20 = -.03, just over the middle, and the
        // other door does the same from its side, so the two meet when closed.
        b.On(doorL).Paint(pale); Stone(.17f, chest + .10f, .20f, .20f, .20f, .14f, 7);
        b.On(doorR); Stone(-.17f, chest + .10f, .20f, .20f, .20f, .14f, 9);
        b.On(Bone.Chest);
        // Taken before the core is added, so that the recolouring starts at the core's first
        // vertex and leaves the rocks before it alone.
        int core = b.Vertices.Count;
        b.Paint(fire, 0, 1, .5f); Stone(0, chest + .07f, .245f, .155f, .17f, .115f, 3, 0, 10, 6);
        // The blend depends on the distance from the core's centre in x and y. It is 1 up to about
        // .033, 1.3 - .9 = .4 at a distance of .1, and 0 from about .144. The .07 repeats the
        // height of the core above, so both must move together.
        b.Recolor(core, v => MeshBuilder.Mix(0xff5a1c, 0xfff07a,
            Math.Clamp(1.3f - 9 * new Vector2(v.Pos.X, v.Pos.Y - chest - .07f).Length(), 0, 1)));
        b.Mirrored(() => // burning seams run from the heart over the shoulders
        {
            b.Paint(0xffa030, 0, 1, 0).Tube([
                new(.08f, chest + .18f, .30f, .012f, .012f), new(.17f, chest + .27f, .27f, .018f, .018f),
                new(.22f, chest + .38f, .19f, .016f, .016f), new(.33f, chest + .44f, .08f, .004f, .004f)
            ], 4);
        });
        b.On(Bone.Head).Paint(pale); Stone(0, head + .06f, .16f, .21f, .20f, .20f, 21, Moss, 11, 7);
        b.Mirrored(() => b.Paint(stone).Tube([
            new(.0f, head + .085f, .355f, .05f, .04f), new(.09f, head + .13f, .345f, .05f, .04f),
            new(.21f, head + .21f, .25f, .03f, .03f)
        ], 5, 1, Vector3.UnitZ));
        b.Paint(stone); Stone(0, head - .08f, .24f, .16f, .08f, .13f, 23, 0, 9, 5);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(0xffe070, 0, 1, .3f)
                .Ball(new(.085f, head + .045f, .345f), new(.048f, .030f, .02f), 8, 4);
            b.Paint(stone).Tube([
                new(.13f, head + .16f, .10f, .07f, .07f), new(.27f, head + .24f, .08f, .055f, .055f),
                new(.33f, head + .42f, .14f, .002f, .002f, pale)
            ], 6);
            b.On(Bone.ArmL).Paint(stone); Stone(.54f, s + .02f, -.02f, .26f, .25f, .26f, 31, Moss, 12, 7);
            b.Paint(pale); Stone(.50f, s - .24f, 0, .13f, .18f, .14f, 32, 0, 9, 6);
            // Fire in the elbow, between the pale stone of the upper arm and the stone of the
            // forearm, placed at the joint itself so that it stays put when the arm bends.
            b.On(Bone.ForeL).Paint(fire, 0, .9f).Ball(new(.50f, e, 0), new(.10f, .10f, .10f), 8, 4);
            b.Paint(stone); Stone(.51f, e - .22f, 0, .20f, .25f, .21f, 33, Moss, 10, 7);
            b.On(Bone.HandL).Paint(pale); Stone(.50f, h - .07f, .03f, .22f, .21f, .24f, 34, 0, 11, 7);
            b.Paint(stone); Stone(.37f, h - .08f, .15f, .08f, .11f, .10f, 35, 0, 8, 5);
            b.On(Bone.LegL).Paint(stone); Stone(.21f, hip - .15f, 0, .19f, .20f, .19f, 41, 0, 10, 6);
            b.On(Bone.ShinL).Paint(pale); Stone(.22f, .24f, 0, .215f, .21f, .215f, 42, Moss, 10, 6);
            b.On(Bone.FootL).Paint(stone); Stone(.22f, .07f, .06f, .24f, .11f, .29f, 43, 0, 11, 6);
        });
        b.On(blue);
        // Each row gives a root, a sideways tilt and a length l. The root is sunk .08 so that it
        // stays in the rock. For the second row the tip lies at x = .20 + .45 * .34 = .353 and .34
        // above its y, leaning back by .34 * .42 = .143.
        foreach (var (x, y, z, tilt, l) in new[]
        {
            (.0f, .42f, -.22f, 0f, .46f), (.20f, .38f, -.18f, .45f, .34f), (-.22f, .36f, -.18f, -.5f, .38f),
            (.08f, .25f, -.32f, .2f, .28f), (-.12f, .22f, -.32f, -.2f, .32f)
        })
            b.Paint(0x4fe0e8, .3f, .6f).Tube([
                new(x, chest + y - .08f, z, .055f, .055f),
                new(x + tilt * l * .7f, chest + y + l * .7f, z - l * .3f, .065f, .065f),
                new(x + tilt * l, chest + y + l, z - l * .42f, .002f, .002f, 0xd0ffff)
            ], 6);
        b.Flat = false;
        // fire that is only there in anger
        b.On(fireBack); b.Flames(new(0, chest + .34f, -.20f), .30f, .95f, 9);
        // The shoulder fires are written out for each side because each has a slot of its own.
        // Their base is close to the offset given in the plan, x = .50 + .06 against .55, so they
        // seem to grow out of the shoulder.
        b.On(fireL); b.Flames(new(.55f, s + .24f, -.02f), .14f, .50f, 6);
        b.On(fireR); b.Flames(new(-.55f, s + .24f, -.02f), .14f, .50f, 6);
        // This larger glow covers the core: it reaches z = .30 + .17 = .47, while the core ends
        // near .36.
        b.On(heart).Paint(0xffb030, 0, 1, .5f).Ball(new(0, chest + .08f, .30f), new(.20f, .23f, .17f), 9, 5);
        b.Flames(new(0, chest + .20f, .36f), .15f, .24f, 5);
        b.On(fury).Paint(0xff3a1c, 0, 1, 0);
        // Both angry eyes hang on the single fury slot, so a plain loop flips x instead of
        // Mirrored. They reach z = .386, in front of the calm eyes at .365, and so cover them
        // without those having to be hidden.
        for (int side = -1; side <= 1; side += 2)
        {
            b.Leaf(new(side * .04f, head + .03f, .36f), new(side * .10f, head + .06f, .37f),
                new(side * .24f, head + .17f, .33f), .055f, Vector3.UnitY, 0xffd040, .4f);
            b.Paint(0xfff07a, 0, 1, 0).Ball(new(side * .085f, head + .045f, .372f), new(.026f, .018f, .014f), 6, 3);
            // The pupil changed the paint, and the second pass starts with a brow, which needs the
            // red again.
            b.Paint(0xff3a1c, 0, 1, 0);
        }
        return new(plan, b.End(60, .9f), Moves(plan), 2.0f, 0, HeadSize: .2f);
    }

    static Dictionary<string, Clip> Moves(CreaturePlan plan)
    {
        var st = TwoLeggedMoves.Stand with { SpinePitch = 14, HeadPitch = -12, LX = .2f,
            RX = .2f, HandsYaw = 30, HandLPitch = -46, HandRPitch = -40, HandsReach = .86f };
        var c = TwoLeggedMoves.Common(plan, new(st, Stride: .52f, Lift: .26f, Bounce: .05f, Waddle: 7, Step: 1.25f,
            Breath: 2.8f, Thick: .34f, Heavy: 1.5f));
        // The raised pose is shared by the slam, the great blow, the anger clips and the entrance,
        // so a change here shows in all four.
        var high = st with { SpinePitch = -22, HeadPitch = 8, HipZ = -.1f, HandRPitch = 102,
            HandsYaw = 26, HandLPitch = 98, HandsReach = .95f, LY = .2f, LZ = .4f };
        // The landing pose for the slam and, sunk deeper, for the great blow.
        var floor = st with { SpinePitch = 46, HeadPitch = -34, HipY = -.30f, HipZ = .3f, LZ = .6f,
            RZ = -.3f, HandRYaw = -4, HandRPitch = -26, HandLYaw = 0, HandLPitch = -30, HandsReach = 1 };
        // The lengths add up to the impact: .5 up, .18 hold and .13 fall make .81.
        c["attack1"] = Gait.Blow(st, high, floor, "slam", up: .5f, hold: .18f, fall: .13f, stay: .4f, back: .5f);
        // A rising blow with the left fist, from HandLPitch -84 to 52. Hips and spine together
        // turn from 58 to -54 and give it its swing, while HeadYaw goes the other way to keep the
        // face on the target.
        c["attack2"] = Gait.Blow(st,
            st with { HipYaw = 34, SpineYaw = 24, SpinePitch = 26, HeadYaw = -30, HipY = -.3f,
                HandLYaw = 40, HandLPitch = -84, HandLReach = 1, HandRYaw = 10, HandRPitch = 0 },
            st with { HipYaw = -30, SpineYaw = -24, SpinePitch = -14, HeadYaw = 36, HipZ = .35f, LZ = .6f,
                HandLYaw = -16, HandLPitch = 52, HandLReach = 1.05f, HandRYaw = 80, HandRPitch = -40 }, "hit",
            up: .42f, hold: .14f, fall: .13f,
            stay: .3f, back: .45f);
        c["great"] = Gait.Great(st,
            high with { HandsPitch = 84, HandsYaw = 44, HipY = .05f, Stretch = .05f },
            floor with { HipY = -.42f, HandsYaw = 24, HandLPitch = -26, HandRPitch = -24, Stretch = -.06f },
            "quake", warn: 1.1f);
        // Anger is handed the dictionary itself and returns nothing that is used here, so it has
        // to run after c exists and before c is returned.
        BossMoves.Anger(c, st, high with { HandsYaw = 84, HandsPitch = 30 },
            st with { SpinePitch = 36, HeadPitch = 14, HandsYaw = -34, HandsPitch = -20, HandsReach = .6f });
        // A collapsed pose, sunk by .62 and bent double, that passes for a pile of stones before
        // the figure wakes.
        var heap = st with { HipY = -.62f, SpinePitch = 74, HeadPitch = 40, LX = .3f,
            RX = .3f, LZ = .3f, RZ = .1f, HandsYaw = 4, HandsPitch = -80, HandsReach = .5f };
        // The two equal keys at 0 and .5 hold the heap still, and "rumble" fires exactly as the
        // shaking in HipX begins. "roar" comes at 2.3, just before the arms are fully open at
        // 2.35. Unlike the attacks this clip does not begin in st, only ends there, ready for the
        // clips that start from it.
        c["spawn"] = new Clip(3.4f).Key(0, heap).Key(.5f, heap).Key(.62f, heap with { HipX = .03f, SpineRoll = 3 })
            .Key(.74f, heap with { HipX = -.03f, SpineRoll = -3 })
            .Key(.86f, heap with { HipX = .03f })
            .Key(1.5f, heap with { HipY = -.3f, SpinePitch = 46, HandsPitch = -64, HandsReach = .9f })
            .Key(2.0f, st with { SpinePitch = -4 })
            .Key(2.35f, high with { HandsYaw = 70, HandsPitch = 40, HeadPitch = -26 }, Ease.Out)
            .Key(2.9f, high with { HandsYaw = 78, HandsPitch = 44, HeadPitch = -30 })
            .Key(3.4f, st)
            .On(.5f, "rumble").On(2.3f, "roar");
        return c;
    }
}
