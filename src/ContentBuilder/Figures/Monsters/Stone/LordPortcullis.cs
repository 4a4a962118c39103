/*
 * Builds an armoured boss whose helm and shoulders are small fortress towers, and gives him a
 * boss's set of clips. Make defines extra parts driven by rage (flames and a visor) beside the
 * ordinary bones, then sculpts body, cape, helm, limbs, towers and key in turn. Battlements is a
 * helper for Make that rings a tower top with blocks, and it leaves the builder's Place as it
 * found it. Moves fills one dictionary: common clips, two attacks, a great attack, the clips added
 * by BossMoves.Anger, and an entrance. Several of these share the same named poses, so editing one
 * pose can change more than one clip.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.StoneColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>The lord of the gate, a walking keep with the city's key for a mace. In anger the portcullis rises,
/// and the furnace behind it sets his towers on fire.</summary>
public static class LordPortcullis
{
    const uint Steel = 0x7f93c0;

    public static Model Make()
    {
        // The four tail bones are borrowed for the parts declared below and get names that fit
        // here. A real tail chain starting at Tail0 would therefore collide with the flames and
        // the visor.
        const Bone fireL = Bone.Tail0, fireR = Bone.Tail1, visor = Bone.Tail2, crown = Bone.Tail3;
        // The parts hang on arms and head, so they move with them. The flames are given a Calm of
        // 0, while the visor gets a turn of -84 about X, which lifts the grille from the face. The
        // two fires are a mirrored pair written out by hand, with x .05 and -.05.
        var plan = new CreaturePlan
        {
            Thigh = .32f, Shin = .32f, Ankle = .10f, HipHalf = .17f, Waist = .14f, Ribs = .24f,
            Neck = .33f, ShoulderHalf = .43f, ShoulderUp = .16f, Upper = .30f, Fore = .32f, Grip = .36f,
            Chains = [new(Bone.Cape0, Bone.Chest,
                [new(0, .18f, -.22f), new(0, -.10f, -.30f), new(0, -.38f, -.34f), new(0, -.66f, -.38f)], 7)],
            Parts =
            [
                new(fireL, Bone.ArmL, new(.05f, .26f, 0), Drive.Rage, Calm: 0),
                new(fireR, Bone.ArmR, new(-.05f, .26f, 0), Drive.Rage, Calm: 0),
                new(visor, Bone.Head, new(0, .20f, .14f), Drive.Rage, new(-84, 0, 0)),
                new(crown, Bone.Head, new(0, .30f, 0), Drive.Rage, Calm: 0)
            ],
        };
        const uint stone = 0xdccfb0;
        var b = Sculpt.Begin(plan, 1);
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y,
            head = b.Rig[Bone.Head].Y, arm = b.Rig[Bone.ArmL].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(Steel, .5f);
        b.Tube([
            new(0, hip - .10f, 0, .14f, .13f), new(0, hip, 0, .22f, .20f), new(0, hip + .12f, .01f, .20f, .18f),
            new(0, chest - .04f, .03f, .30f, .26f), new(0, chest + .12f, .03f, .37f, .29f),
            new(0, chest + .24f, -.01f, .32f, .23f), new(0, chest + .32f, -.01f, .14f, .13f)
        ], 18, 2);
        b.Paint(Brass, .7f).Hoop(new(0, hip + .07f, 0), .205f, .185f, .032f, 16);
        b.Hoop(new(0, chest + .30f, 0), .17f, .155f, .035f, 14);
        b.On(Bone.Chest).Mirrored(() => b.Tube([
            new(.03f, chest - .08f, .285f, .022f, .020f), new(.12f, chest + .06f, .325f, .026f, .020f),
            new(.25f, chest + .20f, .235f, .022f, .018f)
        ], 6, 2));
        // a keyhole over the heart
        b.Spot(new(0, chest + .09f, .325f), 0, 0, .105f, .12f, .03f, 12);
        // A round spot with a narrow one below it makes the keyhole. Both lie at about z .36, in
        // front of the brass plate centred on .325; further back they would sink into it.
        b.Paint(0xff8a30, 0, 1, .2f).Spot(new(0, chest + .115f, .358f), 0, 0, .036f, .036f, .012f, 9);
        b.Spot(new(0, chest + .055f, .356f), 0, 0, .020f, .052f, .010f, 6);
        // skirt of plates, tabard
        b.On(Bone.Hips).Paint(Crimson).Leaf(new(0, hip + .06f, .19f), new(0, hip - .16f, .27f),
            new(0, hip - .52f, .25f), .17f, Vector3.UnitX, Wine, .10f, 8);
        b.Paint(Brass, .6f).Spot(new(0, hip - .14f, .30f), 0, 8, .06f, .07f, .016f, 8);
        b.On(Bone.Cape0, Bone.Cape1, Bone.Cape2, Bone.Cape3).Paint(Crimson);
        // Remembers where the cape's vertices begin, so the loop below bends the cape and leaves
        // the trunk alone. The loop has to come before the next shape, since it runs to the end of
        // the list.
        int cape = b.Vertices.Count;
        b.Tube([
            new(0, chest + .26f, -.17f, .28f, .04f), new(0, chest + .12f, -.29f, .36f, .035f),
            new(0, chest - .12f, -.33f, .42f, .03f),
            new(0, chest - .40f, -.37f, .47f, .028f), new(0, chest - .66f, -.40f, .50f, .025f),
            new(0, chest - .69f, -.40f, .50f, .025f, Brass), new(0, chest - .74f, -.40f, .50f, .02f, Brass)
        ], 24, 2);
        // Here t is the distance below the cape's top edge: 0 at the shoulders and 1 at the hem,
        // since .26 + .74 = 1. The ripple therefore grows from nothing to .035 at the hem. The
        // second term bends the sides forward by x squared, times .55 at the top but .25 at the
        // hem, so at x .5 the hem moves .0625.
        for (int i = cape; i < b.Vertices.Count; i++)
        {
            var v = b.Vertices[i];
            float t = (chest + .26f - v.Pos.Y);
            v.Pos.Z += MathF.Sin(v.Pos.X * 22) * .035f * t + v.Pos.X * v.Pos.X * (.55f - t * .3f);
            b.Vertices[i] = v;
        }
        // helm: a keep with battlements; behind its portcullis a furnace
        b.On(Bone.Head).Paint(Steel, .5f).Tube([
            new(0, head - .10f, 0, .12f, .12f), new(0, head - .07f, 0, .17f, .165f),
            new(0, head + .06f, 0, .185f, .18f),
            new(0, head + .22f, 0, .18f, .175f), new(0, head + .26f, 0, .175f, .17f)
        ], 16);
        // The glowing core reaches about z .20, past the helm wall at .18, so it shows between the
        // bars of the visor. Its middle ring is yellow and fades to orange above and below.
        b.Paint(0xff7a24, 0, 1, .3f).Tube([
            new(0, head - .03f, .11f, .10f, .075f), new(0, head + .08f, .12f, .115f, .08f, 0xffd850),
            new(0, head + .18f, .11f, .10f, .07f)
        ], 12);
        b.Paint(0xfff6c0, 0, 1, 0)
            .Mirrored(() => b.Spot(new(.052f, head + .105f, .205f), 12, 0, .036f, .020f, .012f, 7));
        b.On(visor).Paint(0x4a4a70, .3f, 0, .25f);
        // The i * i term curves the grille round the face: the middle bar stands at z .225, the
        // next two at .215 and the outer two at .185. The crossbars and the spikes below follow
        // the same curve, so change them together.
        for (int i = -2; i <= 2; i++)
            b.Bar(new(i * .048f, head - .06f, .225f - i * i * .010f),
                new(i * .046f, head + .205f, .215f - i * i * .010f), .012f, 0, 4);
        for (int i = 0; i < 3; i++)
            b.Tube([
                new(-.115f, head - .01f + i * .075f, .185f, .010f, .010f),
                new(0, head - .01f + i * .075f, .228f, .010f, .010f),
                new(.115f, head - .01f + i * .075f, .185f, .010f, .010f)
            ], 4, 1, Vector3.UnitY);
        for (int i = -2; i <= 2; i++)
            b.Paint(Brass, .5f).Thorn(new(i * .048f, head - .05f, .225f - i * i * .010f),
                new(i * .048f, head - .08f, .23f - i * i * .010f),
                new(i * .048f, head - .125f, .225f - i * i * .010f), .022f, 5);
        // Goes back to the head bone, because whatever is still bound to the visor would swing up
        // with the grille.
        b.On(Bone.Head).Paint(Brass, .7f).Hoop(new(0, head + .225f, 0), .19f, .185f, .026f, 16);
        Battlements(b, new(0, head + .25f, 0), .185f, .06f, 7, stone, head: true);
        b.Paint(Crimson).On(Bone.Head).Tube([
            new(0, head + .26f, 0, .15f, .15f, Wine), new(0, head + .34f, -.01f, .12f, .12f),
            new(0, head + .56f, -.03f, .012f, .012f)
        ], 12);
        b.Paint(Brass, .7f).Ball(new(0, head + .57f, -.03f), new(.035f, .04f, .035f), 8, 4);
        b.Mirrored(() =>
        {
            b.Paint(Steel, .5f).Limb(Bone.LegL, .155f, .11f, .09f, 11);
            // Knee height and leg spacing are read from rig and plan, so the greave keeps its fit
            // when the legs change. The hip plates further down use plain x values and do not
            // follow.
            float knee = b.Rig![Bone.ShinL].Y, x = plan.HipHalf;
            b.On(Bone.ShinL).Paint(0x8fa8de, .5f).Tube([
                new(x, .09f, 0, .10f, .10f), new(x, .18f, 0, .115f, .12f),
                new(x, knee - .08f, .005f, .145f, .145f), new(x, knee - .02f, .01f, .11f, .115f)
            ], 12);
            b.Paint(Brass, .7f).Ball(new(x, knee, .10f), new(.085f, .095f, .06f), 9, 5);
            b.On(Bone.FootL).Paint(Steel, .5f).Tube([
                new(x, .06f, -.13f, .05f, .05f), new(x, .075f, -.05f, .105f, .085f),
                new(x + .01f, .06f, .12f, .125f, .065f),
                new(x + .01f, .045f, .25f, .07f, .035f), new(x + .01f, .03f, .30f, .01f, .01f, Brass)
            ], 11);
            b.On(Bone.Hips, Bone.LegL).Paint(0x8fa8de, .5f).Tube([
                new(.17f, hip + .05f, .02f, .07f, .13f), new(.25f, hip - .06f, .02f, .06f, .17f),
                new(.29f, hip - .22f, .02f, .035f, .15f), new(.30f, hip - .27f, .02f, .01f, .06f, Brass)
            ], 11, 2);
            b.Paint(Steel, .5f).Limb(Bone.ArmL, .125f, .095f, .08f, 11);
            // The towers stand at ax + .05, which is .43 + .05 = .48 with this plan. The flames
            // after this block repeat that .48 as a number, so a new ShoulderHalf has to be
            // carried over there.
            float h = b.Rig[Bone.HandL].Y, ax = plan.ShoulderHalf;
            b.On(Bone.ForeL).Paint(0x8fa8de, .5f).Tube([
                new(ax, h + .03f, 0, .095f, .095f), new(ax, h + .10f, 0, .12f, .12f),
                new(ax, h + .26f, 0, .155f, .16f), new(ax, h + .29f, 0, .10f, .10f)
            ], 12);
            b.Paint(Brass, .7f).Hoop(new(ax, h + .25f, 0), .152f, .157f, .020f, 12);
            b.On(Bone.HandL).Paint(Steel, .5f).Ball(new(ax, h - .03f, .01f), new(.10f, .10f, .11f), 10, 5);
            // a tower on each shoulder
            b.Between(Bone.Chest, Bone.ArmL, .45f).Paint(stone);
            // The last two pairs share the height .26 while the radius drops from .185 to .13,
            // which makes a flat rim. The blocks placed next start at .255, slightly sunk into it
            // so that no gap shows.
            b.Lathe(new(ax + .05f, arm, 0), [
                (.10f, -.17f), (.215f, -.12f), (.225f, -.02f), (.155f, .03f), (.145f, .17f),
                (.185f, .21f), (.185f, .26f), (.13f, .26f)
            ], 14);
            Battlements(b, new(ax + .05f, arm + .255f, 0), .165f, .05f, 6, stone);
            b.Paint(Brass, .7f).Hoop(new(ax + .05f, arm - .02f, 0), .225f, .225f, .022f, 14);
            b.Paint(Ink, 0, 0, .3f).Spot(new(ax + .05f, arm + .11f, .145f), 0, 0, .028f, .058f, .012f, 7);
            b.Spot(new(ax + .05f + .145f, arm + .11f, 0), 90, 0, .028f, .058f, .012f, 7);
            b.Paint(0x6a4030).Bar(new(ax + .05f, arm + .20f, 0), new(ax + .05f, arm + .64f, -.02f), .015f);
            b.Paint(Crimson).Leaf(new(ax + .05f, arm + .56f, -.02f), new(ax + .07f, arm + .56f, -.18f),
                new(ax + .05f, arm + .50f, -.40f), .10f, Vector3.UnitY, Wine, .10f, 6);
        });
        // The fires are written once per side, outside Mirrored, because their bones are Tail0 and
        // Tail1, which are not a left and right pair by name.
        b.On(fireL); b.Flames(new(.48f, arm + .26f, 0), .14f, .70f, 7);
        b.On(fireR); b.Flames(new(-.48f, arm + .26f, 0), .14f, .70f, 7);
        b.On(crown); b.Flames(new(0, head + .30f, 0), .17f, .60f, 7);
        // the key
        b.Place = Matrix4x4.CreateTranslation(b.Rig[Bone.Weapon]); b.On(Bone.Weapon);
        b.Paint(Brass, .55f).Lathe(default, [(.035f, -.22f), (.042f, -.10f), (.042f, 1.42f), (.02f, 1.46f)], 9);
        b.Hoop(new(0, .58f, 0), .06f, .06f, .03f, 10);
        b.Hoop(new(0, .68f, 0), .05f, .05f, .02f, 10);
        b.Hoop(new(0, -.15f, 0), .06f, .06f, .03f, 10);
        // The three rings have a radius of .105, and the lower centre is about .197 from each
        // upper one. That is less than two radii, so the rings cross and hold together as one bow.
        foreach (var (y, z) in new[] { (-.40f, 0f), (-.30f, .17f), (-.30f, -.17f) }) // a trefoil bow
        {
            var ring = new Ring[11];
            // Ten steps make the full circle and the eleventh ring, at i = 10, repeats the first,
            // which closes the loop. The tube is passed as open since its two ends meet.
            for (int i = 0; i < ring.Length; i++)
            {
                float a = i * MathF.Tau / 10;
                ring[i] = new(0, y + MathF.Cos(a) * .105f, z + MathF.Sin(a) * .105f, .03f, .03f);
            }
            b.Tube(ring, 6, 1, Vector3.UnitX, open: true);
        }
        // Flat applies to the boxes of the key's bit and goes off again before the round gem,
        // which would otherwise be made with the same setting.
        b.Flat = true;
        b.Paint(Pale, .6f).Box(new(0, 1.30f, .20f), new(.05f, .075f, .20f), .02f);
        b.Box(new(0, 1.08f, .16f), new(.05f, .065f, .16f), .02f);
        b.Box(new(0, .90f, .20f), new(.05f, .05f, .20f), .02f);
        b.Box(new(0, 1.20f, .37f), new(.05f, .16f, .055f), .02f);
        b.Flat = false;
        b.Paint(Crimson, .3f, .3f).Ball(new(0, 1.48f, 0), new(.06f, .08f, .06f), 8, 5);
        b.Place = Matrix4x4.Identity;
        return new(plan, b.End(64), Moves(plan), 1.95f, 1.3f, 0xffc050, HeadSize: .2f);
    }

    static Dictionary<string, Clip> Moves(CreaturePlan plan)
    {
        var st = TwoLeggedMoves.Stand with { HipY = -.08f, HipYaw = -16, SpinePitch = 8, HeadPitch = -2, HeadYaw = 30,
            LX = .18f, RX = .18f, LZ = .26f, RZ = -.26f, HandRYaw = 30, HandRPitch = -38, HandRReach = .86f,
            WPitch = 66, WYaw = 0, HandLYaw = 34, HandLPitch = -52, HandLReach = .88f, TailPitch = -6 };
        var c = TwoLeggedMoves.Common(plan, new(st, Stride: .44f, Lift: .20f, Bounce: .035f, Waddle: 4, Step: 1.2f,
            Breath: 2.8f, Thick: .32f, Heavy: 1.45f));
        // The overhead pose is used twice: as the wind-up of the first attack and, with a few
        // fields changed, as the roar in the entrance. Between over and down the weapon pitch
        // falls from 148 to -6 within .13, which gives the slam its force.
        var over = st with { SpinePitch = -22, HeadPitch = 12, HipZ = -.14f, HandRYaw = 10, HandRPitch = 98,
            HandRReach = .92f, WPitch = 148, WYaw = 0, Grip = 1, LY = .14f, LZ = .44f, TailPitch = 20 };
        var down = st with { HipY = -.30f, HipZ = .34f, LZ = .78f, RZ = -.24f, RY = .14f, RPitch = 36, SpinePitch = 44,
            HeadPitch = -30, HandRYaw = -6, HandRPitch = -6, HandRReach = 1, WPitch = -6,
            WYaw = 0, Grip = 1, TailPitch = -40 };
        c["attack1"] = Gait.Blow(st, over, down, "slam", up: .5f, hold: .18f, fall: .13f, stay: .4f, back: .5f);
        c["attack2"] = Gait.Blow(st,
            st with { HipYaw = -50, SpineYaw = -22, SpinePitch = 24, HeadYaw = 62, HipY = -.24f,
                HandRYaw = 60, HandRPitch = -36, HandRReach = .9f, WPitch = -10, WYaw = -160 },
            st with { HipYaw = 20, SpineYaw = 20, SpinePitch = -12, HeadYaw = -14, HipZ = .26f, LZ = .56f, HandRYaw = 0,
                HandRPitch = 48, HandRReach = 1, WPitch = 58, WYaw = 0, HandLYaw = 90, HandLPitch = -20,
                TailPitch = 50 }, "hit", up: .44f,
            hold: .14f, fall: .14f, stay: .3f, back: .5f);
        // plants the key in the ground and turns it: the gate of the deep opens
        c["great"] = Gait.Great(st,
            st with { SpinePitch = -18, HeadPitch = -10, HipZ = -.1f, HandRYaw = 10,
                HandRPitch = 92, HandRReach = .95f, WPitch = 112, WYaw = 0, Grip = 1, TailPitch = 30 },
            st with { HipY = -.24f, HipZ = .16f, LZ = .5f, RZ = -.4f, RY = .1f, RPitch = 40,
                SpinePitch = 26, HeadPitch = -10, HandRPitch = 42, WPitch = -88, WYaw = 0, WRoll = 120, HandsYaw = 0,
                HandLPitch = 46, HandsReach = .86f, TailPitch = -40 }, "gate",
            warn: 1.1f);
        // The dictionary is handed over and no result is taken back, so the anger clips go
        // straight into c. It therefore has to be called after Common has created c.
        BossMoves.Anger(c, st,
            st with
            {
                SpinePitch = -24, HeadPitch = -20, HandsYaw = 80, HandsPitch = 24, HandsReach = 1,
                WPitch = 80, WYaw = -60, HipY = 0
            },
            st with
            {
                SpinePitch = 38, HeadPitch = 16, HipY = -.24f, HandLYaw = -10, HandLPitch = -30, HandLReach = .7f,
                HandRYaw = 10, HandRPitch = -50
            });
        // The right foot is raised and pitched 60 while the hips drop, and the weapon points down
        // at -88, so he rests on the planted key.
        var kneel = st with { HipY = -.46f, SpinePitch = 30, HeadPitch = 14, HeadYaw = 30,
            LZ = .40f, RZ = -.40f, RY = .2f,
            RPitch = 60, HandRPitch = 44, WPitch = -88, WYaw = 0, HandsYaw = -8, HandLPitch = 4, HandsReach = 1 };
        // Two equal keys at 0 and .8 keep him still before he lifts his head. The roar at 2.3
        // falls just before its full pose at 2.35. That pose sets Grip back to 0, because over has
        // it at 1 and the left arm is now spread out by its own angles.
        c["spawn"] = new Clip(3.4f).Key(0, kneel).Key(.8f, kneel).Key(1.0f, kneel with { HeadPitch = -10 }, Ease.Out)
            .Key(1.4f, kneel with { HeadPitch = -12 }).Key(2.0f, st with { HandRPitch = 20, WPitch = 20 })
            .Key(2.35f, over with { Grip = 0, WPitch = 92, HandLYaw = 80, HandLPitch = 10, HeadPitch = -16 }, Ease.Out)
            .Key(2.9f, over with { Grip = 0, WPitch = 96, HandLYaw = 84, HandLPitch = 14, HeadPitch = -20 })
            .Key(3.4f, st)
            .On(.9f, "rumble").On(2.3f, "roar");
        return c;
    }

    /// <summary>
    /// Places n blocks evenly on a circle of radius r around at. It changes the builder's paint and
    /// does not restore it, so callers have to paint again before the next shape. With n of 0 no
    /// block is made.
    /// </summary>
    static void Battlements(MeshBuilder b, Vector3 at, float r, float size, int n, uint color, bool head = false)
    {
        var place = b.Place;
        b.Paint(color, .15f);
        for (int i = 0; i < n; i++)
        {
            // With six blocks the step is 60 degrees, and the shoulder towers are turned a further
            // .3 radians, about 17 degrees. On the helm the first block sits exactly at the front.
            float a = i * MathF.Tau / n + (head ? 0 : .3f);
            // The order matters: the block turns about its own centre, then moves out to the
            // circle, and the caller's placement comes last. Since the turn and the offset use the
            // same angle, the thin side of the block faces outward all the way round.
            b.Place = Matrix4x4.CreateRotationY(a)
                * Matrix4x4.CreateTranslation(at + new Vector3(MathF.Sin(a) * r, size * .5f, MathF.Cos(a) * r)) * place;
            b.Box(default, new(size * .72f, size, size * .42f), .010f);
        }
        b.Place = place;
    }
}
