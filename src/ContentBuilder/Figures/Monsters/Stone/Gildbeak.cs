/*
 * Builds the marble and gold griffin as a Model, with a four-legged skeleton, feathered wings,
 * flames that answer to rage, and the clips of a boss. Make turns the plan into a rig and sculpts
 * from trunk to neck, head, limbs, wings, tail and flames, each bound to the bones last chosen
 * with On. Moves starts from the common four-legged clips and adds three attacks, the anger moves
 * and an entrance. Its poses treat the Hand values as wings and the Paw values as front legs,
 * which is the main thing to know before editing them.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.StoneColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>The griffin from the fountain, marble and gold: claws, beats up a storm, falls from the sky.
/// In anger its mane and its wings' edges burn.</summary>
public static class Gildbeak
{
    public static Model Make()
    {
        // The tail chain has only two points and uses Tail0 and Tail1, which leaves Tail2 and
        // Tail3 free to carry flames. A longer chain would need those bones back.
        const Bone mane = Bone.Tail3, back = Bone.Tail2;
        var plan = new FourLegsPlan
        {
            Thigh = .25f, Shin = .25f, Upper = .29f, Fore = .27f,
            Ankle = .08f, HipHalf = .16f, ShoulderHalf = .19f, Length = .78f,
            NeckAt = new(0, .16f, .14f),
            HeadAt = new(0, .30f, .12f),
            WingAt = new(.15f, .16f, -.08f),
            WingInner = .50f,
            Chains = [new(Bone.Tail0, Bone.Hips, [new(0, .08f, -.26f), new(0, .04f, -.62f)], 8)],
            Parts =
            [
                new(Bone.Weapon, Bone.Head, new(0, .0f, .04f), Drive.Jaw, new(36, 0, 0)),
                new(mane, FourLegs.Neck, new(0, .16f, -.08f), Drive.Rage, Calm: 0),
                new(back, Bone.Chest, new(0, .16f, -.20f), Drive.Rage, Calm: 0)
            ],
        };
        var b = Sculpt.Begin(plan, 1);
        const uint marble = 0xe9eefa, shade = 0xaab8da, blue = 0x4a6ad0;
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y;
        Vector3 neck = b.Rig[FourLegs.Neck], head = b.Rig[Bone.Head];
        b.On(Bone.Hips, Bone.Chest).Paint(marble);
        // The cloth added below is fitted to these rings, so reshape both together. Near z = -.46
        // the trunk spans hip - .205 to hip + .245, while the cloth spans hip - .183 to hip +
        // .273: it covers the back and sides but sinks into the body underneath. Its Brass and
        // Crimson rings lie .01 apart to keep the hem's edge sharp.
        b.Tube([
            new(0, hip + .02f, -.72f, .05f, .05f), new(0, hip + .02f, -.66f, .16f, .17f),
            new(0, hip + .02f, -.46f, .215f, .225f),
            new(0, hip + .03f, -.18f, .175f, .185f), new(0, chest - .02f, .08f, .20f, .23f),
            new(0, chest + .01f, .34f, .25f, .29f), new(0, chest + .02f, .52f, .20f, .23f),
            new(0, chest + .02f, .62f, .07f, .08f)
        ], 16, 2);
        // Only normals that point well downwards are shaded. It has to run before the cloth is
        // added, or the cloth's underside would be recoloured too.
        b.Recolor(0, v => v.Normal.Y < -.5f ? shade : 0u);
        // the city's cloth over its back
        b.Paint(Crimson).Tube([
            new(0, hip + .045f, -.52f, .228f, .222f, Brass), new(0, hip + .045f, -.48f, .232f, .228f, Brass),
            new(0, hip + .045f, -.47f, .232f, .228f), new(0, hip + .055f, -.20f, .195f, .198f),
            new(0, chest + .01f, .04f, .205f, .235f),
            new(0, chest + .01f, .05f, .208f, .238f, Brass), new(0, chest + .01f, .09f, .210f, .236f, Brass)
        ], 16);
        b.Mirrored(() => b.Leaf(new(.20f, hip + .06f, -.30f), new(.27f, hip - .14f, -.28f),
            new(.26f, hip - .36f, -.28f), .16f, Vector3.UnitZ, Wine, .08f, 6));
        b.Paint(Brass, .7f).Mirrored(() => b.Spot(new(.276f, hip - .10f, -.28f), 90, 0, .07f, .08f, .018f, 8));
        // neck and breast of feathers
        b.On(Bone.Chest, FourLegs.Neck, Bone.Head).Paint(marble);
        b.Tube([
            new(0, chest + .02f, .40f, .20f, .20f), new(0, neck.Y - .02f, neck.Z, .19f, .20f),
            new(0, neck.Y + .14f, neck.Z + .06f, .15f, .16f),
            new(0, head.Y - .02f, head.Z - .02f, .125f, .135f), new(0, head.Y + .06f, head.Z, .08f, .08f)
        ], 14, 2);
        for (int row = 0; row < 4; row++)
            for (int i = 0; i < 7; i++)
            {
                // Angle 0 is straight ahead, and seven feathers .52 radians apart cover about half
                // a circle. Odd rows turn by .26, half a step, so their feathers fall between
                // those above. Lower rows sit wider and further back: row 3 has radius .205 and
                // lies .345 below row 0.
                float a = (i - 3) * .52f + (row % 2) * .26f, x = MathF.Sin(a), z = MathF.Cos(a),
                    y = neck.Y + .22f - row * .115f, r = .13f + row * .025f, cz = neck.Z + .08f - row * .035f;
                // The vector (z, 0, -x) is at right angles to the outward direction (x, z), which
                // lays the width of the feather around the neck instead of edge-on.
                b.Paint(row % 2 == 0 ? 0xfff4dcu : marble).Leaf(new(x * r * .8f, y + .05f, cz + z * r * .8f),
                    new(x * r * 1.35f, y - .03f, cz + z * r * 1.45f),
                    new(x * r * 1.4f, y - .16f, cz + z * r * 1.5f), .062f, new(z, 0, -x), Brass, .25f, 5);
            }
        // eagle's head
        b.On(Bone.Head).Paint(marble).Tube([
            new(0, head.Y - .02f, head.Z - .12f, .07f, .07f), new(0, head.Y + .03f, head.Z - .07f, .135f, .135f),
            new(0, head.Y + .05f, head.Z + .05f, .15f, .14f), new(0, head.Y + .04f, head.Z + .16f, .11f, .105f),
            new(0, head.Y + .03f, head.Z + .20f, .06f, .06f)
        ], 14, 2);
        b.Paint(Brass, .35f).Tube([
            new(0, head.Y + .045f, head.Z + .14f, .085f, .085f), new(0, head.Y + .055f, head.Z + .24f, .075f, .075f),
            new(0, head.Y + .03f, head.Z + .35f, .05f, .058f), new(0, head.Y - .04f, head.Z + .42f, .026f, .035f),
            new(0, head.Y - .12f, head.Z + .41f, .004f, .004f, 0xc8702c)
        ], 10, 2);
        // The lower beak goes on the jaw bone so that it can open under the hooked upper one,
        // which stays with the head.
        b.On(Bone.Weapon).Paint(0xd88a34, .3f).Tube([
            new(0, head.Y - .03f, head.Z + .08f, .07f, .03f), new(0, head.Y - .045f, head.Z + .22f, .055f, .028f),
            new(0, head.Y - .05f, head.Z + .33f, .012f, .010f)
        ], 9);
        // Back to the head, or the crest would flap with the lower beak.
        b.On(Bone.Head);
        // Each step sets the root lower and further back, and the tip drops faster than the root:
        // from .36 above the head at i = 0 to .065 below it at i = 5. The crest thus folds down
        // over the nape.
        for (int i = 0; i < 6; i++)
            b.Paint(i % 2 == 0 ? Brass : blue).Leaf(new(0, head.Y + .14f - i * .03f, head.Z + .06f - i * .05f),
                new(0, head.Y + .27f - i * .045f, head.Z - .06f - i * .065f),
                new(0, head.Y + .36f - i * .085f, head.Z - .26f - i * .05f),
                .055f, Vector3.UnitZ, i % 2 == 0 ? 0xfff0b0u : 0x9ab8ffu, .45f, 5);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Eye(new(.125f, head.Y + .075f, head.Z + .10f), 58, 10, .060f, 0xff9a20, -20, .85f);
            b.Paint(Brass, .4f).Tube([
                new(.07f, head.Y + .13f, head.Z + .20f, .020f, .020f),
                new(.14f, head.Y + .125f, head.Z + .11f, .026f, .024f),
                new(.16f, head.Y + .16f, head.Z - .04f, .006f, .006f)
            ], 6);
            b.Paint(marble).Leaf(new(.10f, head.Y + .13f, head.Z - .03f), new(.15f, head.Y + .25f, head.Z - .08f),
                new(.17f, head.Y + .40f, head.Z - .18f), .055f, Vector3.UnitZ, Brass, .4f, 5);
            // lion behind, eagle before
            b.Paint(marble).Limb(Bone.LegL, .175f, .085f, .065f, 11, .85f);
            var f = b.Rig![Bone.FootL];
            // Only x and z come from the bone; heights are measured from the ground. The ring at
            // .06 with radius .06 touches y = 0, so changing Ankle in the plan moves the joint but
            // not the paw.
            b.On(Bone.FootL).Tube([
                new(f.X, .07f, f.Z - .07f, .05f, .05f), new(f.X, .085f, f.Z, .08f, .08f),
                new(f.X, .06f, f.Z + .11f, .095f, .06f), new(f.X, .045f, f.Z + .18f, .05f, .03f)
            ], 10);
            b.Paint(Brass, .4f);
            for (int i = -1; i <= 1; i++)
                b.Thorn(new(f.X + i * .05f, .055f, f.Z + .16f), new(f.X + i * .055f, .05f, f.Z + .21f),
                    new(f.X + i * .055f, .005f, f.Z + .24f), .020f, 5);
            b.Paint(marble).Limb(Bone.ArmL, .135f, .075f, .055f, 11);
            var h = b.Rig[Bone.HandL];
            // This sleeve is bound to the forearm and the ball after it to the hand, so the leg
            // can bend at the wrist. Both use heights above the ground, as the hind paws do.
            b.On(Bone.ForeL).Paint(Brass, .35f).Tube([
                new(h.X, .07f, h.Z, .05f, .05f), new(h.X, .20f, h.Z, .062f, .062f),
                new(h.X, .27f, h.Z, .085f, .085f), new(h.X, .28f, h.Z, .05f, .05f)
            ], 9);
            b.On(Bone.HandL).Ball(new(h.X, .07f, h.Z + .02f), new(.07f, .055f, .07f), 8, 4);
            // Three talons in front and one behind. The offsets grow to 1.4 and 1.45 times at the
            // tip, so (0, .17) ends about .25 ahead of the wrist at ground level.
            foreach (var (x, z) in new[] { (-.075f, .13f), (0f, .17f), (.075f, .13f), (.0f, -.12f) })
                b.Thorn(new(h.X + x * .3f, .07f, h.Z + z * .3f), new(h.X + x, .075f, h.Z + z),
                    new(h.X + x * 1.4f, .0f, h.Z + z * 1.45f), .036f, 6, Ink);
        });
        // Unlike the other pairs, the wings are built one after the other, with the bones chosen
        // by side. P flips x alone, so a positive x means outwards on either wing.
        for (int side = -1; side <= 1; side += 2) // wings: an arm, short gold feathers over long ones
        {
            Bone inner = side > 0 ? FourLegs.WingL : FourLegs.WingR, tip = side > 0 ? FourLegs.TipL : FourLegs.TipR;
            var w = b.Rig[inner];
            Vector3 P(float x, float y, float z) => w + new Vector3(x * side, y, z);
            b.On(inner, tip).Paint(marble);
            b.Tube([
                new(w.X - side * .06f, w.Y - .02f, w.Z, .08f, .07f),
                new(P(.22f, .01f, .05f).X, w.Y + .01f, w.Z + .05f, .07f, .06f),
                new(P(.50f, .01f, .09f).X, w.Y + .01f, w.Z + .09f, .06f, .05f),
                new(P(.82f, 0, .05f).X, w.Y, w.Z + .05f, .04f, .035f),
                new(P(1.08f, 0, -.04f).X, w.Y, w.Z - .04f, .01f, .01f)
            ], 9, 2, Vector3.UnitZ);
            for (int i = 0; i < 12; i++)
            {
                // Length swells and shrinks along the wing: about .52 at the root, .76 near the
                // middle and .62 at the tip. The spread grows with the square of t, so inner
                // feathers point straight back while the last one leans .55 of its length outwards
                // before scaling.
                float t = i / 11f, x = .04f + t * 1.0f,
                    l = .42f + .34f * MathF.Sin(t * 2.2f + .3f), spread = t * t * .55f;
                b.Paint(i % 2 == 0 ? Pale : marble, 0, 0, .6f)
                    .Leaf(P(x, 0, .03f - t * .05f), P(x + spread * l * .6f + .02f, -.012f, -l * .55f),
                        P(x + spread * l * 1.3f + .03f, -.02f, -l * (1.1f - spread * .3f)), .082f,
                        Vector3.UnitX, blue, .12f, 5);
                // The short gold feathers lie about .03 higher than the long ones, which keeps the
                // layers from cutting through each other. The last two long feathers get none and
                // form a bare wing tip.
                if (i < 10)
                    b.Paint(i % 2 == 0 ? Brass : 0xffd880u, 0, 0, .5f).Leaf(
                        P(x + .02f, .03f, .05f - t * .03f), P(x + spread * .2f + .03f, .03f, -l * .24f),
                        P(x + spread * .34f + .04f, .015f, -l * .52f), .070f, Vector3.UnitX, 0xfff0c0, .14f, 5);
            }
        }
        b.On(Bone.Tail0, Bone.Tail1).Paint(marble).Tube([
            new(0, hip + .06f, -.62f, .055f, .055f), new(0, hip + .05f, -.84f, .04f, .04f),
            new(0, hip + .03f, -1.06f, .034f, .034f), new(0, hip + .06f, -1.26f, .03f, .03f)
        ], 8, 2);
        for (int i = 0; i < 5; i++)
        {
            // Five leaves stand 72 degrees apart around the end of the tail. As with the neck
            // feathers, (y, -x) is at right angles to the offset (x, y), so they open like a tuft.
            float a = i * MathF.Tau / 5, x = MathF.Sin(a) * .06f, y = MathF.Cos(a) * .06f;
            b.Paint(i % 2 == 0 ? Brass : blue).Leaf(new(0, hip + .05f, -1.22f), new(x, hip + .08f + y, -1.36f),
                new(x * .6f, hip + .14f + y, -1.56f), .06f, new(y, -x, 0.01f), 0xfff0b0, .4f, 5);
        }
        // Both fires hang on the parts that the plan drives by Drive.Rage with Calm 0, so rage
        // governs them, not a pose. On must come first, or they would stay bound to the tail.
        b.On(mane); b.Flames(new(0, neck.Y + .10f, neck.Z - .10f), .15f, .62f, 8);
        b.On(back); b.Flames(new(0, chest + .20f, .12f), .20f, .78f, 8);
        return new(plan, b.End(64), Moves(plan), 2.0f, 0, HeadSize: .16f);
    }

    static Dictionary<string, Clip> Moves(FourLegsPlan plan)
    {
        // The Hands values here half fold the wings at rest, with a reach of .42; the attacks open
        // them to 1.
        var st = FourLeggedMoves.Stand with
        {
            HipY = -.10f, HeadPitch = 10, TailPitch = 30, HandsPitch = 48, HandsReach = .42f, HandsYaw = 16
        };
        var c = FourLeggedMoves.Common(plan, st, FourLeggedMoves.Gaits.Prowl, step: 1.25f, stride: .42f, lift: .24f,
            flex: 7, thick: .24f, heavy: 1.4f);
        // Returns a copy of the pose with both wings set alike and leaves the given pose as it
        // was. It replaces pitch, reach and yaw, so even without a sweep argument the stance's yaw
        // of 16 becomes 10.
        Pose Wings(Pose p, float raise, float open, float sweep = 10) =>
            p with
            {
                HandLPitch = raise, HandRPitch = raise, HandLReach = open, HandRReach = open,
                HandLYaw = sweep, HandRYaw = sweep
            };
        // Shared by the claw attack, the anger move and the roar at the end of the entrance; a
        // change here shows in all three.
        var rear = Wings(
            st with { HipPitch = -42, HipZ = -.35f, HipY = .42f, HeadPitch = 30, PawLY = 1.5f,
                PawLZ = .5f, PawRY = 1.2f, PawRZ = .3f, LZ = .1f, RZ = .25f, TailPitch = -20 }, 62, 1);
        // The hips go from .35 behind to .50 ahead and the raised left paw comes down from 1.5 to
        // 0. The wings lower and sweep back only partly, leaving the weight of the blow to the
        // claws.
        c["attack1"] = Gait.Blow(st, rear,
            Wings(
                st with
                {
                    HipPitch = 8, HipZ = .50f, HipY = -.22f, HeadPitch = 20, PawLZ = 1.0f, PawLY = 0,
                    PawRZ = .55f, LZ = .1f, RZ = .3f, Jaw = .8f
                },
                30, .8f, 30), "claws", up: .5f, hold: .16f, fall: .13f, stay: .3f, back: .5f);
        // The wings do the striking: they beat from 94 down to -4 and swing from -6 to -50 at full
        // reach, while the body stays nearly in place.
        c["attack2"] = Gait.Blow(st,
            Wings(st with { HipPitch = -14, HipY = .02f, HeadPitch = -4, HipZ = -.2f }, 94, 1, -6),
            Wings(st with { HipPitch = 6, HipY = -.2f, HipZ = .2f, HeadPitch = -10, Jaw = 1 }, -4, 1, -50),
            "storm", up: .55f, hold: .18f, fall: .14f, stay: .4f, back: .5f);
        // The feet carry heights of their own, so they have to be lifted together with the hips.
        // Raising HipY alone would leave the legs behind near the ground.
        var aloft = Wings(
            st with { HipY = 2.0f, HipZ = -.4f, HipPitch = -34, HeadPitch = 44, LY = 1.5f, RY = 1.6f,
                LZ = .3f, RZ = .1f, LPitch = 50, RPitch = 50, PawLY = 2.9f, PawRY = 2.7f, PawLZ = .6f, PawRZ = .4f,
                PawLPitch = 40, PawRPitch = 40, TailPitch = -30 }, 70, 1);
        var crash = Wings(
            st with { HipY = -.42f, HipZ = .7f, HipPitch = 14, HeadPitch = 24, PawLX = .3f, PawRX = .3f,
                PawLZ = 1.1f, PawRZ = 1.0f, LZ = .5f, RZ = .7f, Jaw = 1.1f, TailPitch = 60 }, 52, 1, 24);
        // It crouches, takes off, hovers on alternating wingbeats, climbs to 2.34 and drops. From
        // 1.60 to 1.78 the hips fall 2.76, so the warning has to come early, at .3. The "skyfall"
        // event shares its time with the crash key; retime them together. The slow return to the
        // stance follows "rest".
        c["great"] = new Clip(3.4f).Key(0, st)
            .Key(.30f, Wings(st with { HipY = -.36f, HeadPitch = 20 }, 84, 1), Ease.Out)
            .Key(.52f, Wings(aloft with { HipY = 1.2f }, -10, 1), Ease.In)
            .Key(.76f, aloft, Ease.Out).Key(.92f, Wings(aloft with { HipY = 2.12f }, 4, 1)).Key(1.10f, aloft)
            .Key(1.26f, Wings(aloft with { HipY = 2.16f }, 4, 1))
            .Key(1.46f, Wings(aloft with { HipY = 2.3f, HipPitch = -44 }, 88, 1), Ease.Out)
            .Key(1.60f, Wings(aloft with { HipY = 2.34f, HipPitch = -40 }, 92, 1))
            .Key(1.78f, crash, Ease.In).Key(1.88f, crash with { HipY = -.5f }, Ease.Out)
            .Key(2.6f, crash with { HeadPitch = 6, Jaw = .2f })
            .Key(3.4f, st)
            .On(.3f, "warn").On(1.6f, "swing").On(1.78f, "skyfall").On(2f, "rest");
        // Works on the clip dictionary passed in, so c has to exist by now. The first pose is the
        // rearing roar, the second a low crouch with the wings nearly shut at .1.
        BossMoves.Anger(c, st, rear with { HeadPitch = -6, Jaw = 1.2f },
            Wings(st with { HipY = -.34f, HeadPitch = 46, SpinePitch = 10 }, 20, .1f, 30));
        // This clip starts high in the air, not in the stance, and ends in the stance so that
        // other clips can follow. The hips sink from 5.6 to 1.0 with the feet lowered alongside,
        // while the wings alternate between about 70 and 0 to show the beats. "thud" matches the
        // landing key at 1.45; "roar" comes .05 before the rearing pose is complete.
        c["spawn"] = new Clip(3.2f)
            .Key(0, Wings(aloft with { HipY = 5.6f, LY = 4.8f, RY = 4.9f, PawLY = 6.2f, PawRY = 6.0f }, 70, 1))
            .Key(.3f, Wings(aloft with { HipY = 4.4f, LY = 3.8f, RY = 3.9f, PawLY = 5.1f, PawRY = 4.9f }, 0, 1))
            .Key(.6f, Wings(aloft with { HipY = 3.2f, LY = 2.6f, RY = 2.7f, PawLY = 4.0f, PawRY = 3.9f }, 74, 1))
            .Key(.9f, Wings(aloft, 0, 1))
            .Key(1.2f, Wings(aloft with { HipY = 1.0f, LY = .5f, RY = .6f, PawLY = 1.8f, PawRY = 1.7f }, 76, 1))
            .Key(1.45f, Wings(st with { HipY = -.36f, HeadPitch = 20 }, 40, 1), Ease.In)
            .Key(1.8f, Wings(st, 60, .9f))
            .Key(2.15f, rear with { HeadPitch = -4, Jaw = 1.2f }, Ease.Out)
            .Key(2.65f, rear with { HeadPitch = -10, Jaw = 1.2f })
            .Key(3.2f, st)
            .On(1.45f, "thud").On(2.1f, "roar");
        return c;
    }
}
