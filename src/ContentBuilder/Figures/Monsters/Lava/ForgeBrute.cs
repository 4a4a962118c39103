/*
 * Builds the heavy hammer-carrier of the lava fields, with a glowing belly, two chimneys and iron
 * fists, and its animation clips. Make shapes the body from the rig's heights, adds the mirrored
 * limbs and then the hammer, and calls Moves once the mesh is complete so that Done receives both.
 * On, Paint, Square and Flat set builder state that later calls inherit, which is why Square and
 * Flat are put back after the parts that need them.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.LavaColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Slow and hard to stop: a walking furnace with a hammer.</summary>
public static class ForgeBrute
{
    public static Model Make()
    {
        var plan = new BodyPlan(Thigh: .20f, Shin: .20f, Ankle: .10f, HipHalf: .17f, Waist: .17f,
            Ribs: .24f, Neck: .15f, ShoulderHalf: .42f, ShoulderUp: .06f, Upper: .30f, Fore: .32f);
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(Basalt); b.Square = 2.4f;
        // A ring with a colour of its own departs from the current paint, so the body goes from
        // soot below through basalt to crust at the shoulders.
        b.Tube([
            new(0, hip - .10f, 0, .14f, .14f, Soot), new(0, hip + .02f, .02f, .28f, .25f),
            new(0, hip + .20f, .05f, .33f, .32f), new(0, chest, .03f, .36f, .31f),
            new(0, chest + .16f, -.03f, .34f, .27f, Crust), new(0, chest + .26f, -.05f, .18f, .16f, Crust)
        ], 11);
        b.Square = 2;
        // the furnace door in his belly
        b.On(Bone.Spine).Paint(Ember, 0, 1, 0).Ball(new(0, hip + .20f, .325f), new(.17f, .15f, .06f), 9, 5);
        // The brighter core has the same depth as the ember ball behind it but sits .02 further
        // forward and .04 lower, so it shows in front as the hottest spot.
        b.Paint(Core, 0, 1, 0).Ball(new(0, hip + .16f, .345f), new(.10f, .08f, .06f), 7, 4);
        for (int i = -2; i <= 2; i++)
            b.Paint(Soot, .3f, 0, .5f).Bar(new(i * .066f, hip + .04f, .36f - MathF.Abs(i) * .012f),
                new(i * .066f, hip + .36f, .36f - MathF.Abs(i) * .012f), .013f, 0, 4);
        b.Paint(Brass, .6f).Tube([
            new(-.18f, hip + .37f, .31f, .02f, .03f), new(0, hip + .385f, .36f, .024f, .035f),
            new(.18f, hip + .37f, .31f, .02f, .03f)
        ], 5, 1, Vector3.UnitY);
        // No Paint call here: the lower rail takes the brass set for the upper one.
        b.Tube([
            new(-.18f, hip + .03f, .30f, .02f, .03f), new(0, hip + .02f, .35f, .024f, .035f),
            new(.18f, hip + .03f, .30f, .02f, .03f)
        ], 5, 1, Vector3.UnitY);
        // chimneys
        b.On(Bone.Chest);
        // The chimneys differ in height, so they are listed instead of mirrored. With l = .44 the
        // rim ends at chest + .59, with .34 at chest + .49. The last ring steps back down by .02
        // with a smaller radius, which makes the glowing mouth.
        foreach (var (x, l) in new[] { (.15f, .44f), (-.13f, .34f) })
        {
            b.Paint(Iron, .4f).Tube([
                new(x, chest - .06f, -.24f, .075f, .075f, Soot), new(x * 1.15f, chest + .08f + l, -.32f, .065f, .065f),
                new(x * 1.15f, chest + .10f + l, -.325f, .09f, .09f, Brass),
                new(x * 1.15f, chest + .15f + l, -.335f, .09f, .09f, Brass),
                new(x * 1.15f, chest + .13f + l, -.35f, .05f, .05f, Ember)
            ], 7);
            b.Flame(new(x * 1.15f, chest + .12f + l, -.35f),
                new(x * 1.2f, chest + .36f + l, -.40f), .05f, Core, Ember, 5, .1f);
        }
        b.On(Bone.Head).Paint(Iron, .5f); b.Square = 2.6f;
        b.Tube([
            new(0, head - .06f, .12f, .10f, .10f), new(0, head + .04f, .13f, .125f, .125f),
            new(0, head + .14f, .11f, .115f, .115f), new(0, head + .19f, .10f, .04f, .04f)
        ], 8);
        b.Square = 2;
        b.Paint(Soot, 0, 0, 0).Box(new(0, head + .05f, .235f), new(.095f, .026f, .03f), .008f);
        b.Paint(Brass, .5f).Horn(new(0, head + .16f, .10f), new(0, head + .25f, .06f),
            new(0, head + .28f, -.06f), .035f, Ember, 5);
        b.Mirrored(() =>
        {
            b.On(Bone.Head); b.Eye(new(.02f, head + .045f, .272f), new(.085f, head + .058f, .262f), .018f, Core);
            // Heights come from the rig, but the arm parts below use a typed x of .42, equal to
            // ShoulderHalf, and the feet .17, equal to HipHalf. Change those numbers together with
            // the plan.
            float s = b.Rig![Bone.ArmL].Y, e = b.Rig[Bone.ForeL].Y, h = b.Rig[Bone.HandL].Y;
            b.On(Bone.ArmL).Paint(Crust);
            b.Flat = true;
            b.Ball(new(.44f, s + .01f, -.02f), new(.20f, .19f, .20f), 6, 4);
            b.Flat = false;
            b.Paint(Basalt).Limb(Bone.ArmL, .13f, .10f, .12f, 7);
            b.Paint(Ember, 0, 1, 0).On(Bone.ForeL)
                .Tube([new(.42f, e - .02f, 0, .105f, .105f), new(.42f, e + .02f, 0, .10f, .10f)], 7);
            b.Paint(Iron, .5f).Tube([
                new(.42f, h + .03f, 0, .12f, .12f), new(.42f, h + .07f, 0, .15f, .15f, Brass),
                new(.42f, h + .22f, 0, .165f, .165f), new(.42f, h + .25f, 0, .12f, .12f)
            ], 8);
            b.On(Bone.HandL).Paint(Basalt).Ball(new(.42f, h - .05f, 0), new(.12f, .12f, .13f), 7, 4);
            b.Paint(Basalt).Limb(Bone.LegL, .15f, .12f, .13f, 7);
            b.On(Bone.FootL).Paint(Iron, .4f).Tube([
                new(.17f, .07f, -.12f, .09f, .07f), new(.17f, .08f, .03f, .15f, .085f),
                new(.175f, .05f, .20f, .11f, .05f, Brass)
            ], 7);
        });
        // The hammer is modelled in weapon coordinates, y along the shaft: the glowing face looks
        // to +Z and the brass spike to -Z, so the strike has to lead with +Z.
        b.Wield();
        b.Paint(Soot).Bar(new(0, -.30f, 0), new(0, .74f, 0), .032f, 0, 6);
        b.Paint(Iron, .5f).Box(new(0, .80f, 0), new(.16f, .17f, .24f), .04f);
        b.Paint(Ember, 0, 1, .3f).Box(new(0, .80f, .235f), new(.12f, .13f, .03f), .02f);
        b.Paint(Brass, .5f).Horn(new(0, .80f, -.22f), new(0, .80f, -.34f), new(0, .76f, -.46f), .10f, Iron, 6);
        b.Place = Matrix4x4.Identity;
        return b.Done(plan, Moves(plan, b), 1.22f, .15f, weapon: .95f, trail: 0xff8a30);
    }

    static Dictionary<string, Clip> Moves(BodyPlan plan, MeshBuilder b)
    {
        var p = Stance with { HipYaw = -10, SpinePitch = 14, HeadPitch = -8, HandLYaw = 44, HandLPitch = -44,
            HandRYaw = 40, HandRPitch = -50, HandRReach = .9f, WPitch = 60, WYaw = -26, LX = .2f, RX = .2f };
        var clips = TwoLeggedMoves.Common(plan,
            new(p, Stride: .62f, Lift: .3f, Bounce: .05f, Waddle: 10, Step: 1.05f), b);
        // An overhead blow: the spine swings from -28 to 48 and the weapon from 142 to -30. Both
        // poses set Grip to .6, so it holds through the swing. The strike does not name the left
        // hand's angles, so they go back to those of p.
        clips["attack1"] = Blow(b, p,
            p with { SpinePitch = -28, HeadPitch = 8, HipZ = -.25f, HipYaw = -24, HandRYaw = 12, HandRPitch = 92,
                HandLYaw = 10, HandLPitch = 86, HandsReach = .95f, WPitch = 142, WYaw = -6, Grip = .6f },
            p with { SpinePitch = 48, HeadPitch = -30, HipY = -.36f, HipZ = .35f, LZ = .8f, RZ = -.4f,
                RPitch = 34, HandRYaw = -8, HandRPitch = -22, HandRReach = 1, WPitch = -30, WYaw = 4, Grip = .6f },
            "slam", .72f, .13f, .38f, .5f);
        // Built from the stance alone. Both attacks are stored in the dictionary that Common
        // returned, so Common has to run first.
        clips["attack2"] = RoundBlow(b, p);
        return clips;
    }
}
