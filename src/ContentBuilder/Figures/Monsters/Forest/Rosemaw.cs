/*
 * Builds the boss that is half rose, half snake: a tall stalk rising from a coil, with a snake's
 * head inside a collar of petals. Make lists the moving parts first, because Sculpt.Begin needs
 * them in the plan, then sculpts from the ground up and ends with the head. Petals, jaw, leaves
 * and thorns each follow a drive, and the poses in Moves set Jaw and Thrown directly. The clips
 * share a few named poses, so that one can take over where another ends. Blade shapes the large
 * leaves for Make.
 */
using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A rose that swallowed a snake, or the other way round. In anger its petals open and
/// thorns stand up.</summary>
public static class Rosemaw
{
    /// <summary>
    /// Lime and Leaf are this class's own values, so changes to ForestColors do not reach them.
    /// </summary>
    const uint Lime = 0xb4e04a, Leaf = 0x4f9c3c, Ivory = 0xfff0d0;

    public static Model Make()
    {
        // This one height sets the plan, the spacing of the stalk's rings and the base of the
        // head, so these stay joined when it changes.
        const float tall = 1.55f;
        (Bone bone, float angle)[] petals = [(Bone.ArmL, 18), (Bone.ForeL, 62), (Bone.HandL, 106), (Bone.LegL, 152)];
        // The creature has no limbs, so limb bones serve as parts: Weapon is the lower jaw, the
        // arm bones and LegL are petals, the shins are leaves and FootR holds the thorns. A new
        // part needs a bone that is not yet taken.
        var parts = new List<Part> { new(Bone.Weapon, Bone.Head, new(0, -.06f, .05f), Drive.Jaw, new(48, 0, 0)) };
        foreach (var (bone, angle) in petals)
        {
            // each petal hinges at the neck and falls open away from the head's axis
            float a = angle * MathF.PI / 180, x = MathF.Sin(a), y = MathF.Cos(a);
            // The angle is measured from straight up. At 18 degrees x = .31 and y = .95, so the
            // hinge lies at (.053, .162) and the full turn is about (-80, 26, 0), an axis at right
            // angles to the petal's direction.
            parts.Add(new(bone, Bone.Head, new(x * .17f, y * .17f, -.05f), Drive.Flare,
                new(-y * 84, x * 84, 0), .92f, 1.22f));
            // The right petal negates x in both the hinge and the turn while the pitch keeps its
            // sign. Adding 6 has to land on the matching right-hand bone, so this depends on the
            // order of the Bone enum.
            parts.Add(new(bone + 6, Bone.Head, new(-x * .17f, y * .17f, -.05f), Drive.Flare,
                new(-y * 84, -x * 84, 0), .92f, 1.22f));
        }
        // leaves for arms, which wilt when it falls
        parts.Add(new(Bone.ShinL, Bone.Cape3, new(.10f, .04f, 0), Drive.Thrown, default, 1, .3f));
        parts.Add(new(Bone.ShinR, Bone.Cape3, new(-.10f, .04f, 0), Drive.Thrown, default, 1, .3f));
        // A rest size of 0 hides these thorns inside the stem until the Rage drive rises.
        parts.Add(new(Bone.FootR, Bone.Cape2, default, Drive.Rage, default, 0));               // thorns
        var plan = new StalkPlan
        {
            Height = tall, ShoulderHalf = .2f, Parts = [.. parts],
            Chains = [new(Bone.Tail0, Stalk.Ground,
                [new(.10f, .16f, -.62f), new(.30f, .30f, -.74f), new(.42f, .54f, -.78f), new(.44f, .78f, -.70f)], 6)]
        };
        var b = Sculpt.Begin(plan, .9f);
        const uint stem = 0x3f9a5c, belly = 0xc8e87a, dark = 0x226048, rose = 0xf0386c,
            inner = 0xff8fae, deep = 0xa01c5c;
        // Seven equal steps of about .22 put the top ring exactly at the head's base.
        float step = tall / 7;
        b.On(Stalk.Column).Paint(stem);
        int first = b.Vertices.Count;
        b.Tube([
            new(0, -.10f, 0, .20f, .20f, dark), new(0, .06f, 0, .235f, .235f), new(0, step, 0, .215f, .21f),
            new(0, step * 2, 0, .19f, .185f), new(0, step * 3, 0, .17f, .165f), new(0, step * 4, 0, .155f, .15f),
            new(0, step * 5, 0, .14f, .135f), new(0, step * 6, 0, .125f, .12f), new(0, step * 7, 0, .12f, .12f)
        ], 15, 2);
        // The belly bands are half a step high and centred on the rings: at Y = step the sum is
        // 2.5, which truncates to 2 and gives belly, and at 1.5 steps it is 3.5, which gives the
        // greener shade. The back turns dark, and 0 leaves the sides as painted.
        b.Recolor(first, v => v.Normal.Z > .6f ? (int)(v.Pos.Y / step * 2 + .5f) % 2 == 0 ? belly : 0x94c850u
            : v.Normal.Z < -.5f ? dark : 0u);
        // coils on the ground, a tail that sways
        b.On(Stalk.Ground).Paint(stem);
        var coil = new Ring[25];
        for (int i = 0; i < coil.Length; i++)
        {
            // The coil makes a little over two turns (13.6 radians) while its radius shrinks from
            // .82 to .26. It starts behind the stalk at z -.82 and thickens from .105 to .15 by t
            // = .4. At the end its inner edge is at .26 - .15 = .11, inside the stalk, so the two
            // meet without a gap.
            float t = i / 24f, a = MathF.PI + t * 13.6f, r = .82f - .56f * t,
                w = .105f + .045f * MathF.Min(t * 2.5f, 1);
            // Centres sit at .9 of the thickness, so the outer end sinks slightly into the ground,
            // and .22 * t lifts the inner turns.
            coil[i] = new(MathF.Sin(a) * r, w * .9f + .22f * t, MathF.Cos(a) * r, w, w,
                i % 2 == 0 ? 0x2c7a4eu : 0x5cba64u);
        }
        b.Tube(coil, 11, 2, Vector3.UnitY);
        // The first ring repeats the coil's starting place and radius, which hides the seam
        // between the still coil and the swaying tail. The others follow the plan's chain offsets
        // from the ground bone.
        b.On(Stalk.Ground, Bone.Tail0, Bone.Tail1, Bone.Tail2, Bone.Tail3).Tube([
            new(0, .10f, -.82f, .105f, .105f), new(.16f, .13f, -.80f, .10f, .10f), new(.32f, .26f, -.76f, .08f, .08f),
            new(.43f, .52f, -.78f, .06f, .06f), new(.44f, .80f, -.70f, .04f, .04f)
        ], 9, 2);
        b.On(Bone.Tail3);
        for (int i = 0; i < 5; i++)
        {
            float a = i * MathF.Tau / 5, x = MathF.Sin(a), z = MathF.Cos(a);
            // The petals grow from the last chain offset, where Tail3 sits. They spread .07 at the
            // middle and close to .03 at the tips, which leaves a half-open bud.
            b.Paint(rose).Leaf(new(.44f, .78f, -.70f), new(.44f + x * .07f, .90f, -.70f + z * .07f),
                new(.44f + x * .03f, 1.04f, -.68f + z * .03f), .075f, new(z, 0, -x), inner, .3f, 5);
        }
        // leaves at the foot
        b.On(Stalk.Ground);
        for (int i = 0; i < 9; i++)
        {
            // The factor l cycles through .9, 1.1 and 1.3, so the leaf lengths repeat as about
            // .63, .69 and .76 and the ring looks uneven.
            float a = i * MathF.Tau / 9 + .3f, x = MathF.Sin(a), z = MathF.Cos(a), l = .9f + .2f * (i % 3);
            b.Paint(i % 2 == 0 ? Leaf : 0x2f7f48u);
            Blade(b, new(x * .78f, .04f, z * .78f), new(x, 0, z), Vector3.UnitY, new(z, 0, -x), .34f + l * .32f, .19f);
        }
        // thorns that come out in anger, smaller ones that are always there
        for (int i = 0; i < 16; i++)
        {
            // Taking minus the absolute cosine keeps these thorns on the back half, clear of the
            // striped belly. The radius shrinks with height as the stalk does, and roots at .8 of
            // it stay below the skin.
            float a = i * 2.3f + .4f, y = .30f + i * .066f, r = .21f - i * .0055f,
                x = MathF.Sin(a), z = -MathF.Abs(MathF.Cos(a));
            b.On(Stalk.Column).Paint(Ivory).Thorn(new(x * r * .8f, y, z * r * .8f),
                new(x * r * 1.25f, y + .02f, z * r * 1.25f), new(x * r * 1.7f, y + .08f, z * r * 1.7f), .035f, 5, rose);
        }
        b.On(Bone.FootR);
        for (int i = 0; i < 12; i++)
        {
            // Heights cycle through four rows, about .26, .41, .56 and .71. Roots at .12 lie
            // inside the stalk, which is nearly .19 thick there, so the thorns seem to push out
            // through the skin as they grow.
            float a = i * 2.1f, y = step * 2 + (i % 4 - 1.2f) * .15f, x = MathF.Sin(a), z = MathF.Cos(a);
            b.Paint(0xff5a3c, 0, .7f).Thorn(new(x * .12f, y, z * .12f),
                new(x * .27f, y + .04f, z * .27f), new(x * .48f, y + .16f, z * .48f), .055f, 5, 0xffe070);
        }
        b.Mirrored(() =>
        {
            var l = b.Rig![Bone.ShinL];
            b.On(Bone.ShinL).Paint(stem)
                .Bar(l - new Vector3(.06f, .02f, 0), l + new Vector3(.20f, .10f, .02f), .035f, .025f);
            b.Paint(Leaf);
            // The side vector is nearly vertical here, so these leaves stand on edge, while those
            // at the foot have a level side and lie flat.
            Blade(b, l + new Vector3(.14f, .07f, .02f), new(.96f, .0f, .2f), new(0, 1, 0), new(0, 1, .25f), .74f, .20f);
        });
        // head: a snake's, green, with a rose for a collar
        float y0 = tall;
        b.On(Bone.Head).Paint(stem).Tube([
            new(0, y0 - .02f, -.16f, .10f, .10f), new(0, y0 + .02f, -.06f, .17f, .14f),
            new(0, y0 + .05f, .10f, .20f, .135f), new(0, y0 + .05f, .27f, .165f, .105f),
            new(0, y0 + .03f, .42f, .10f, .07f), new(0, y0 + .02f, .47f, .03f, .02f)
        ], 14, 2);
        // This counts back 120 vertices from the end, so it has to come straight after the head's
        // tube. Changing that tube's rings or sides changes how much of the head the count covers.
        // Only normals within about 44 degrees of straight up are tinted.
        b.Recolor(b.Vertices.Count - 120, v => v.Normal.Y > .72f ? 0x5fc46cu : 0u);
        b.Paint(deep).Tube([new(0, y0 - .03f, .0f, .13f, .05f), new(0, y0 - .01f, .22f, .14f, .05f),
            new(0, y0 - .01f, .38f, .07f, .03f)], 10);
        b.On(Bone.Weapon).Paint(belly).Tube([
            new(0, y0 - .09f, -.04f, .12f, .06f), new(0, y0 - .10f, .12f, .165f, .06f),
            new(0, y0 - .09f, .28f, .13f, .05f), new(0, y0 - .06f, .40f, .05f, .03f)
        ], 13, 2);
        // The mouth lining and the tongue after it stay on Weapon, so they drop with the jaw.
        b.Paint(deep).Tube([new(0, y0 - .055f, 0, .10f, .03f), new(0, y0 - .055f, .16f, .125f, .03f),
            new(0, y0 - .05f, .30f, .08f, .02f)], 9);
        b.Paint(0xffc040, 0, .5f).Tube([
            new(0, y0 - .04f, .04f, .05f, .02f), new(0, y0 - .02f, .24f, .045f, .018f),
            new(0, y0 + .0f, .40f, .03f, .014f, 0xff8a3c), new(.03f, y0 + .06f, .52f, .004f, .004f)
        ], 7, 2);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Eye(new(.155f, y0 + .115f, .17f), 46, 30, .062f, 0xffe040, -24, .8f);
            b.Paint(dark).Tube([
                new(.05f, y0 + .165f, .27f, .03f, .03f), new(.13f, y0 + .185f, .19f, .036f, .036f),
                new(.23f, y0 + .20f, .02f, .008f, .008f)
            ], 6);
            b.Paint(Ivory, .2f);
            // The last tooth of the four is the fang: it reaches .17 below the head's base instead
            // of .10 and is thicker.
            for (int i = 0; i < 4; i++)
                b.Thorn(new(.155f - i * .025f, y0 + .01f, .14f + i * .085f),
                    new(.16f - i * .025f, y0 - .05f, .16f + i * .085f),
                    new(.145f - i * .025f, y0 - (i == 3 ? .17f : .10f), .17f + i * .085f), i == 3 ? .034f : .024f, 5);
            // The lower teeth need the jaw bone, or they would stay behind when the mouth opens.
            b.On(Bone.Weapon);
            for (int i = 0; i < 3; i++)
                b.Thorn(new(.135f - i * .03f, y0 - .07f, .16f + i * .09f),
                    new(.14f - i * .03f, y0 - .02f, .17f + i * .09f),
                    new(.125f - i * .03f, y0 + .025f, .175f + i * .09f), .022f, 5);
            // The same table of angles placed the hinges, so a petal's shape and its pivot cannot
            // drift apart. Only the left bones are drawn, as this is inside Mirrored.
            foreach (var (bone, angle) in petals)
            {
                float a = angle * MathF.PI / 180, x = MathF.Sin(a), y = MathF.Cos(a);
                var side = new Vector3(y, -x, 0);
                var at = b.Rig![bone];
                // Gives a point at distance r from the head's axis along the petal and at depth z.
                // For the 18 degree petal, r = .45 lands at x .14 and .43 above y0.
                Vector3 P(float r, float z) => new(x * r, y0 + y * r, z);
                b.On(bone).Paint(rose);
                Vector3 p0 = P(.13f, -.08f), p1 = P(.25f, .02f), p2 = P(.31f, .13f),
                    p3 = P(.36f, .22f), tip = P(.45f, .24f);
                // The petal is widest at r = .31, where .19 to either side covers more than the
                // .24 between neighbours 44 degrees apart, so the collar closes without gaps. The
                // hinge at r = .17 lies near the root, between the first two rings.
                b.Tube([
                    new(p0.X, p0.Y, p0.Z, .05f, .03f, deep), new(p1.X, p1.Y, p1.Z, .16f, .030f),
                    new(p2.X, p2.Y, p2.Z, .19f, .024f),
                    new(p3.X, p3.Y, p3.Z, .13f, .016f, inner), new(tip.X, tip.Y, tip.Z, .01f, .006f, 0xffd0dc)
                ], 10, 2, side);
            }
        });
        return new(plan, b.End(64, .85f), Moves(), 2.05f, 0, HeadSize: .25f);
    }

    /// <summary>
    /// Writes out the boss's clips from its own poses and takes no common set, so the names used as
    /// keys here have to be kept in step by hand.
    /// </summary>
    static Dictionary<string, Clip> Moves()
    {
        var st = new Pose { SpinePitch = -26, HipZ = .12f, HipY = -.14f, HeadPitch = 8, TailPitch = 0, Jaw = .3f };
        var hurt = st with { HipZ = -.35f, HipY = -.10f, HeadPitch = -46, HeadYaw = 24, SpinePitch = -40, Jaw = 1 };
        // The end of "down" and the start of "standUp" both use this pose, so the change between
        // them does not jump. Thrown = 1 makes the leaf arms wilt to .3 of their size.
        var lying = st with
        {
            SpinePitch = 66, HipZ = .78f, HipY = -.90f, HeadPitch = 8, HeadRoll = 26, HeadYaw = 14,
            Jaw = .5f, TailPitch = 40, Thrown = 1
        };
        // The same pose .16 higher, used as the bounce between two landings.
        var dazed = lying with { HipY = -.74f, HeadPitch = 30 };
        // The looping clips use t, whole multiples of it and fixed offsets, so the last moment
        // runs into the first. In "death" the "gone" event comes at 2.5, after the body has
        // settled but before the clip ends at 2.6.
        var c = new Dictionary<string, Clip>
        {
            ["idle"] = Gait.Loop(3.0f, 6,
                t => st with { HipX = Gait.Wave(t, .07f), HipY = st.HipY + Gait.Wave(t * 2, .025f),
                    HipZ = st.HipZ + Gait.Wave(t + .25f, .03f),
                    HeadYaw = Gait.Wave(t + .1f, 10), HeadRoll = Gait.Wave(t, -5),
                    HeadPitch = st.HeadPitch - Gait.Wave(t * 2, 4), TailYaw = Gait.Wave(t, 26),
                    TailPitch = Gait.Wave(t + .25f, 14) }),
            ["move"] = Gait.Loop(1.4f, 8,
                t => st with { SpinePitch = 2, SpineRoll = Gait.Wave(t, 16), HipX = Gait.Wave(t + .5f, .14f),
                    HipZ = .22f + Gait.Wave(t * 2, .03f), HipY = -.20f, HeadYaw = Gait.Wave(t + .75f, 14),
                    TailYaw = Gait.Wave(t + .25f, 60) }),
            ["hit1"] = new Clip(.5f).Key(0, st).Key(.07f, hurt, Ease.Snap).Key(.18f, hurt, Ease.Linear).Key(.5f, st),
            ["down"] = new Clip(1.3f).Key(0, hurt)
                .Key(.30f, hurt with { HipY = .02f, HipZ = -.3f }, Ease.Out)
                .Key(.66f, lying, Ease.In).Key(.80f, dazed, Ease.Out).Key(.96f, lying, Ease.In).Key(1.3f, lying)
                .On(.66f, "thud"),
            ["standUp"] = new Clip(1.2f).Key(0, lying).Key(.3f, dazed with { HeadYaw = -20 })
                .Key(.7f, st with { HipY = -.5f, HipZ = .5f, SpinePitch = 20 })
                .Key(1.2f, st),
            ["death"] = new Clip(2.6f).Key(0, hurt).Key(.3f, hurt with { HeadYaw = -40, HipX = .2f })
                .Key(.6f, hurt with { HeadYaw = 40, HipX = -.2f })
                .Key(1.0f, st with { HipY = .12f, HipZ = -.1f, HeadPitch = -70, Jaw = 1.2f }, Ease.Out)
                .Key(1.5f, lying, Ease.In).Key(1.65f, dazed, Ease.Out).Key(1.85f, lying, Ease.In)
                .Key(2.6f, lying with { HipY = -.93f, Jaw = .1f })
                .On(1.5f, "thud").On(2.5f, "gone"),
        };
        // The jaw goes from .9 to 0 on the strike, so it snaps shut as the hips finish a lunge of
        // 1.32.
        c["attack1"] = Gait.Blow(st,
            st with { SpinePitch = -52, HipZ = -.30f, HipY = -.16f, HeadPitch = -10, Jaw = .9f },
            st with { SpinePitch = 46, HipZ = 1.02f, HipY = -.50f, HeadPitch = 14, Jaw = 0 },
            "bite", up: .46f, hold: .14f, fall: .11f, stay: .24f, back: .5f);
        // The spit reverses the bite's jaw: shut while rearing, wide open on release, with a lunge
        // of only .64.
        c["attack2"] = Gait.Blow(st,
            st with { SpinePitch = -44, HipZ = -.2f, HipY = .02f, HeadPitch = 30, Jaw = 0, TailPitch = 30 },
            st with { SpinePitch = 4, HipZ = .44f, HipY = -.06f, HeadPitch = 4, Jaw = 1.3f, TailPitch = -30 },
            "spit", up: .5f, hold: .16f, fall: .10f, stay: .4f, back: .45f);
        c["great"] = Gait.Great(st,
            st with { SpinePitch = -36, HipZ = -.18f, HipY = .22f, HeadPitch = -58, Jaw = 1.3f, TailPitch = -40 },
            st with { SpinePitch = 62, HipZ = 1.04f, HipY = -.74f, HeadPitch = 40, Jaw = .9f },
            "thornburst", warn: 1.1f);
        BossMoves.Anger(c, st,
            st with { SpinePitch = -20, HipY = .14f, HipZ = .06f, HeadPitch = -30, Jaw = 1.3f },
            st with { SpinePitch = -40, HipY = -.34f, HipZ = .1f, HeadPitch = 44, Jaw = 0 });
        // The closed starting pose for "spawn": sunk low, head thrown back, mouth shut and leaves
        // shrunk through Thrown.
        var bud = st with
        {
            HipY = -.82f, HipZ = .10f, SpinePitch = -60, HeadPitch = -74, Jaw = 0, TailPitch = 50, Thrown = 1
        };
        // Two equal keys hold the bud still for .6 seconds, then small sideways shakes follow the
        // rumble. The roar falls on the key where the jaw opens to 1.3, and ending on st lets the
        // idle clip follow smoothly.
        c["spawn"] = new Clip(3.2f).Key(0, bud).Key(.6f, bud).Key(.75f, bud with { HipX = .04f, HeadRoll = 6 })
            .Key(.9f, bud with { HipX = -.04f, HeadRoll = -6 })
            .Key(1.5f, st with { HipY = .10f, HipZ = 0, HeadPitch = -66 }, Ease.Out)
            .Key(1.9f, st with { HipY = .04f, HipZ = 0, HeadPitch = -40 })
            .Key(2.2f, st with { HipZ = .36f, HipY = -.10f, HeadPitch = 4, Jaw = 1.3f }, Ease.In)
            .Key(2.7f, st with { HipZ = .38f, HeadPitch = 0, Jaw = 1.35f })
            .Key(3.2f, st)
            .On(.6f, "rumble").On(2.2f, "roar");
        return c;
    }

    /// <summary>A large leaf that rises a little and droops towards its tip.</summary>
    static void Blade(MeshBuilder b, Vector3 root, Vector3 way, Vector3 up, Vector3 side, float length, float width)
    {
        // Both t and lift are fractions of the length: for a leaf .74 long, At(.5, .18, 1) lies
        // .37 along and .13 up. Thickness stays .022 at any size, and colour 0 takes the builder's
        // current paint, so callers paint first.
        Ring At(float t, float lift, float w, uint color = 0)
        {
            var p = root + way * length * t + up * length * lift;
            return new(p.X, p.Y, p.Z, w * width, .022f, color);
        }
        // Lift peaks halfway and returns to 0 at the tip, which gives the droop.
        b.Tube([At(0, 0, .25f), At(.22f, .12f, .85f), At(.5f, .18f, 1), At(.8f, .12f, .55f, Lime),
            At(1, 0, .02f, Lime)], 6, 2, side);
    }
}
