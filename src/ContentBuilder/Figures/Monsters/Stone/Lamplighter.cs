/*
 * Builds a long-legged man with a lantern pole as a Model of mesh and clips. Make sizes a
 * two-legged plan, reads bone heights back from the rig and adds coat, head, scarf, stilts and
 * pole in that order. The pole is modelled around the weapon bone by changing the builder's Place,
 * which has to be put back to identity afterwards. Moves starts from the common two-legged clips
 * and adds a summoning gesture and a thrust, both built by Gait.Blow from a wind-up pose and a
 * strike pose.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.StoneColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A thin man on stilts who feeds the lamps: calls flames to him, or pokes with his pole.</summary>
public static class Lamplighter
{
    public static Model Make()
    {
        // Thigh, shin and ankle add up to .99, which gives the stilt-walker his height. The two
        // chains have three points each: Tail0 to Tail2 carry the scarf from the chest, and Cape0
        // to Cape2 carry the coat tails from the hips.
        var plan = new CreaturePlan
        {
            Thigh = .46f, Shin = .46f, Ankle = .07f, HipHalf = .09f, Waist = .12f, Ribs = .16f,
            Neck = .16f, ShoulderHalf = .19f, ShoulderUp = .07f, Upper = .26f, Fore = .27f, Grip = .38f,
            Chains =
            [
                new(Bone.Tail0, Bone.Chest, [new(0, .12f, -.10f), new(0, .06f, -.34f), new(0, -.04f, -.58f)], 7),
                new(Bone.Cape0, Bone.Hips, [new(0, .02f, -.10f), new(0, -.20f, -.16f), new(0, -.42f, -.22f)], 9)
            ],
        };
        var b = Sculpt.Begin(plan);
        const uint coat = 0x3f4a9c, dark = 0x262a5e, flame = 0xffc23a;
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(coat);
        b.Tube([
            new(0, hip - .08f, 0, .10f, .09f), new(0, hip + .02f, 0, .125f, .11f), new(0, hip + .13f, 0, .10f, .09f),
            new(0, chest + .04f, 0, .165f, .12f), new(0, chest + .12f, -.01f, .14f, .10f),
            new(0, chest + .17f, 0, .06f, .06f)
        ], 11);
        b.Paint(Brass, .8f);
        // The buttons climb .09 at a time and also step forward by .012, from z .095 to .119,
        // because the coat widens towards the chest and would otherwise swallow the upper ones.
        for (int i = 0; i < 3; i++)
            b.Spot(new(.035f, hip + .08f + i * .09f, .095f + i * .012f), 10, 0, .022f, .022f, .012f, 5);
        // coat tails
        b.On(Bone.Cape0, Bone.Cape1, Bone.Cape2).Paint(coat);
        // The cape bones have no left or right, so both halves swing on the same chain. The centre
        // line moves out from x .06 to .16, which opens the split towards the hem.
        b.Mirrored(() => b.Tube([
            new(.06f, hip + .05f, -.07f, .09f, .04f), new(.10f, hip - .20f, -.15f, .13f, .03f),
            new(.13f, hip - .46f, -.22f, .12f, .025f, dark), new(.16f, hip - .66f, -.26f, .01f, .01f, Crimson)
        ], 6));
        // head: dark face, long nose, tall hat
        b.On(Bone.Head).Paint(Ink).Ball(new(0, head + .09f, .01f), new(.12f, .135f, .125f), 10, 5);
        b.Paint(0xffb08a).Thorn(new(0, head + .075f, .10f), new(0, head + .07f, .22f),
            new(0, head + .02f, .36f), .042f, 6);
        b.Paint(dark).Tube([
            new(0, head + .15f, 0, .12f, .12f), new(0, head + .155f, 0, .25f, .25f),
            new(0, head + .185f, 0, .25f, .25f),
            new(0, head + .20f, 0, .145f, .145f), new(.0f, head + .42f, -.03f, .135f, .135f),
            new(0, head + .64f, -.10f, .175f, .175f), new(0, head + .655f, -.10f, .15f, .15f)
        ], 12);
        b.Paint(Crimson).Hoop(new(0, head + .235f, 0), .148f, .148f, .032f, 10);
        b.Paint(flame, 0, 1, .5f).Leaf(new(.12f, head + .22f, .06f), new(.17f, head + .34f, .05f),
            new(.16f, head + .50f, .0f), .05f, Vector3.UnitZ, 0xff6a2c, .4f);
        b.On(Bone.Chest).Paint(Crimson).Hoop(new(0, head - .03f, 0), .10f, .10f, .05f, 9);
        b.On(Bone.Tail0, Bone.Tail1, Bone.Tail2).Tube([
            new(.03f, head - .04f, -.08f, .05f, .05f), new(.03f, head - .07f, -.30f, .075f, .05f),
            new(.02f, head - .16f, -.54f, .09f, .04f), new(.02f, head - .24f, -.78f, .10f, .02f, Wine)
        ], 5);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(flame, 0, 1, 0).Spot(new(.052f, head + .105f, .117f), 24, 4, .028f, .034f, .010f, 7);
            b.Paint(dark).Limb(Bone.LegL, .075f, .048f, .032f, 7);
            var f = b.Rig![Bone.FootL];
            // The stilt is bound to the shin alone, so it stays straight when the knee bends. Its
            // ends at .40 and .03 are fixed heights: a change to Shin or Ankle in the plan does
            // not move them.
            b.On(Bone.ShinL).Paint(Wood).Bar(new(f.X, .40f, 0), new(f.X, .03f, 0), .038f, .030f);
            b.Paint(Brass, .7f).Hoop(new(f.X, .40f, 0), .045f, .045f, .03f, 7);
            b.On(Bone.FootL).Paint(Wood).Ball(new(f.X, .035f, .01f), new(.055f, .035f, .065f), 7, 3);
            b.Paint(coat).Limb(Bone.ArmL, .062f, .045f, .055f, 7);
            b.On(Bone.HandL).Paint(0xfff2e0).Ball(b.Rig[Bone.HandL], new(.055f, .06f, .055f), 7, 4);
        });
        // lantern pole
        b.Place = Matrix4x4.CreateTranslation(b.Rig[Bone.Weapon]); b.On(Bone.Weapon);
        // Place now puts zero at the weapon bone, so the pole reaches .70 below the grip and .78
        // above it.
        b.Paint(Wood).Bar(new(0, -.70f, 0), new(0, .78f, 0), .024f, .022f);
        b.Paint(Brass, .8f).Tube([
            new(0, .76f, 0, .03f, .03f), new(0, .90f, .05f, .026f, .026f), new(0, .95f, .18f, .022f, .022f),
            new(0, .88f, .27f, .014f, .014f)
        ], 5, 1, Vector3.UnitX);
        // The pairs are radius and height above a shared base at y .55, straight under the hook's
        // end at z .27. The cap reaches .55 + .35 = .90, just over the hook's end at .88. The
        // flame spans .04 to .24 and so fills the gap between the foot, which ends at .05, and the
        // cap, which starts at .22.
        b.Lathe(new(0, .55f, .27f), [(.09f, 0), (.10f, .02f), (.07f, .05f)], 6);
        b.Lathe(new(0, .55f, .27f), [(.06f, .22f), (.12f, .24f), (.06f, .31f), (.01f, .35f)], 6);
        b.Paint(flame, 0, 1, .6f).Lathe(new(0, .55f, .27f),
            [(.05f, .04f), (.085f, .10f), (.085f, .18f), (.06f, .24f)], 7);
        b.Place = Matrix4x4.Identity;
        return new(plan, b.End(50), Moves(plan), 1.02f, 1.0f, 0xffc050, HeadSize: .14f);
    }

    static Dictionary<string, Clip> Moves(CreaturePlan plan)
    {
        var s = TwoLeggedMoves.Stand with { HipY = -.06f, SpinePitch = 16, HeadPitch = -10, LX = .06f,
            RX = .06f, LZ = .12f, RZ = -.14f, HandRYaw = 10, HandRPitch = -16, HandRReach = .85f, WPitch = 86, WYaw = 0,
            HandLYaw = 24, HandLPitch = -44, HandLReach = .8f };
        var c = TwoLeggedMoves.Common(plan, new(s, Stride: .42f, Lift: .20f, Bounce: .03f, Waddle: 5, Step: .90f,
            Breath: 2.2f, Thick: .12f, Heavy: 1.05f));
        // He stoops first and then throws both arms up. The five phase lengths add up to .55 + .2
        // + .18 + .6 + .45 = 1.98, so the strike pose starts to form after .75.
        c["attack2"] = Gait.Blow(s,
            s with
            {
                HipY = -.18f, SpinePitch = 34, HeadPitch = 10, HandRPitch = -34, HandRReach = .7f, WPitch = 60,
                HandsYaw = 0, HandLPitch = -30
            },
            s with { HipY = 0, SpinePitch = -16, HeadPitch = -20, HandRYaw = 16,
                HandRPitch = 74, WPitch = 92, HandLYaw = 60, HandLPitch = 50, HandsReach = 1 }, "summon",
            up: .55f, hold: .2f, fall: .18f,
            stay: .6f, back: .45f);
        // In the wind-up the hips turn -54 while the head turns 52 the other way, which keeps his
        // face on the target. The thrust then carries the hips from z -.12 to .22. No event name
        // or timing is passed, so the defaults of Blow apply.
        c["attack1"] = Gait.Blow(s,
            s with { HipYaw = -54, HipZ = -.12f, SpinePitch = 0, HeadYaw = 52, HandRYaw = 70,
                HandRPitch = 0, HandRReach = .8f, WPitch = 16, WYaw = 4, Grip = .9f },
            s with { HipYaw = -10, HipY = -.22f, HipZ = .22f, LZ = .62f, RZ = -.2f, RPitch = 34,
                SpinePitch = 30, HeadPitch = -22, HandRYaw = 0, HandRPitch = 2, HandRReach = 1, WPitch = -4, WYaw = 0,
                HandLYaw = 100, HandLPitch = -20 });
        return c;
    }
}
