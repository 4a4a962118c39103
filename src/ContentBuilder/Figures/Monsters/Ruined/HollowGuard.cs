/*
 * Builds an empty suit of armour with a floating helm, ghostly flames, a tower shield on the left
 * hand and a sword as weapon, plus its clips. Make adds the body first, then the shield at the
 * left hand, then the sword after Wield, and Done joins the mesh with what Moves returns. Bone,
 * paint, Square and Flat are settings on the shared builder that last until changed, so they are
 * put back after the shapes that need them.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.RuinedColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Bears a tower shield: plate armour with nobody in it.</summary>
public static class HollowGuard
{
    public static Model Make()
    {
        // HipHalf comes back as the literal x of .13 in the foot rings, and the shoulder plates
        // are placed by hand around ShoulderHalf, so these have to move with the plan.
        var plan = new BodyPlan(Thigh: .23f, Shin: .23f, Ankle: .08f, HipHalf: .13f, Waist: .13f,
            Ribs: .17f, Neck: .27f, ShoulderHalf: .30f, ShoulderUp: .13f, Upper: .22f, Fore: .22f);
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        const uint steel = 0xa4c4c4, dark = 0x4a7488;
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Spine, Bone.Chest).Paint(steel, .6f); b.Square = 2.5f;
        // The last ring drops from the brass collar at chest + .255 back to chest + .20 and is
        // narrower, which forms a sunken neck opening. The flame after it starts lower still, at
        // chest + .15, and ends at head + .16 inside the helm, so it fills the gap between the
        // two.
        b.Tube([
            new(0, hip + .06f, 0, .15f, .13f, dark), new(0, chest - .03f, .02f, .21f, .18f),
            new(0, chest + .12f, .03f, .27f, .22f), new(0, chest + .22f, 0, .22f, .18f),
            new(0, chest + .255f, 0, .15f, .13f, Brass), new(0, chest + .20f, 0, .12f, .10f, 0x1f6f80)
        ], 10);
        b.Square = 2;
        b.Flame(new(0, chest + .15f, 0), new(0, head + .16f, -.02f), .10f, 0xd8fff4, 0x38c0c0, 6, 0);
        // the helm floats over the collar
        b.On(Bone.Head).Paint(steel, .6f); b.Square = 2.6f;
        b.Tube([
            new(0, head + .05f, .02f, .115f, .12f, Brass), new(0, head + .09f, .02f, .13f, .14f),
            new(0, head + .25f, .01f, .135f, .15f), new(0, head + .35f, 0, .09f, .10f),
            new(0, head + .38f, 0, .02f, .02f)
        ], 10);
        b.Square = 2;
        // The slit reaches z .135 + .035 = .17, just beyond the helm's front at about .16. The
        // eyes start at .175 so that the slit does not hide them.
        b.Paint(0x122c3c, 0, 0, 0).Box(new(0, head + .21f, .135f), new(.105f, .028f, .035f), .01f);
        b.Mirrored(() => b.Eye(new(.022f, head + .205f, .175f), new(.09f, head + .222f, .16f), .022f, Ghost));
        b.Flame(new(0, head + .34f, .04f), new(0, head + .66f, -.26f), .085f, 0xd8fff4, 0x20a8b8, 6, .4f);
        b.On(Bone.Hips).Paint(dark, .5f);
        int skirt = b.Vertices.Count;
        b.Tube([
            new(0, hip + .09f, 0, .15f, .13f, Brass), new(0, hip + .04f, 0, .17f, .15f),
            new(0, hip - .17f, 0, .235f, .21f), new(0, hip - .15f, 0, .19f, .17f, Gloom)
        ], 12, open: true);
        // The height lies halfway between the hem at hip - .17 and the lining ring at hip - .15.
        // The start index was read before the skirt was added.
        b.Tear(skirt, hip - .16f, .05f);
        b.Mirrored(() =>
        {
            // The plate is shared between chest and upper arm, so it follows a raised arm in part
            // and stays with the body in part.
            b.Between(Bone.Chest, Bone.ArmL, .5f).Paint(steel, .6f);
            float s = b.Rig![Bone.ArmL].Y;
            b.Tube([
                new(.355f, s - .12f, 0, .10f, .13f, Brass), new(.35f, s - .08f, 0, .125f, .15f),
                new(.31f, s + .05f, 0, .12f, .14f), new(.25f, s + .12f, 0, .03f, .04f)
            ], 8);
            b.Horn(new(.35f, s + .05f, 0), new(.41f, s + .13f, 0), new(.42f, s + .24f, -.02f), .04f, Brass, 5);
            b.Paint(dark, .4f).Limb(Bone.ArmL, .075f, .065f, .075f, 6);
            b.Paint(steel, .6f).On(Bone.HandL)
                .Ball(b.Rig[Bone.HandL] - new Vector3(0, .03f, 0), new(.08f, .08f, .08f), 6, 4);
            b.Paint(steel, .6f).Limb(Bone.LegL, .10f, .085f, .10f, 7);
            b.On(Bone.FootL).Paint(dark, .5f).Tube([
                new(.13f, .05f, -.08f, .06f, .05f), new(.13f, .06f, .02f, .095f, .06f),
                new(.13f, .03f, .19f, .04f, .025f, Brass)
            ], 6);
        });
        // tower shield, held flat below the fist: the arm points it forward
        var hand = b.Rig[Bone.HandL];
        b.On(Bone.HandL).Paint(dark, .4f);
        // The rings run along z. When the arm swings forward, positive z turns upward, so the
        // broad end at .56 becomes the top and the narrow end at -.66 the foot.
        b.Tube([
            new(hand.X, hand.Y - .10f, -.66f, .05f, .02f, Brass),
            new(hand.X, hand.Y - .12f, -.50f, .22f, .035f), new(hand.X, hand.Y - .14f, 0, .32f, .045f),
            new(hand.X, hand.Y - .12f, .44f, .31f, .04f), new(hand.X, hand.Y - .10f, .56f, .20f, .03f, Brass)
        ], 8);
        b.Paint(steel, .6f).Tube([
            new(hand.X, hand.Y - .15f, -.54f, .02f, .03f), new(hand.X, hand.Y - .19f, 0, .05f, .03f),
            new(hand.X, hand.Y - .15f, .50f, .03f, .03f)
        ], 4);
        b.Paint(Ghost, 0, 1, .4f).Ball(new(hand.X, hand.Y - .185f, .10f), new(.115f, .04f, .115f), 8, 4);
        // This darker ball stands out further and is shifted by .05 in z, so it covers part of the
        // glowing one. Along the middle a crescent stays visible from z -.015 to .055.
        b.Paint(dark, .4f, 0, 0).Ball(new(hand.X, hand.Y - .20f, .15f), new(.095f, .05f, .095f), 8, 4);
        b.Wield();
        b.Paint(Brass, .6f).Bar(new(0, -.10f, 0), new(0, .14f, 0), .022f, 0, 5);
        b.Box(new(0, .14f, 0), new(.03f, .02f, .11f), .01f);
        b.Flat = true;
        b.Paint(0xc6dcdc, .6f)
            .Tube([new(0, .15f, 0, .018f, .055f), new(0, .55f, 0, .016f, .065f), new(0, .70f, .02f, .002f, .003f)], 4);
        b.Flat = false;
        b.Place = Matrix4x4.Identity;
        // The weapon value of .7 equals the height of the blade's last ring.
        return b.Done(plan, Moves(plan, b), 1.12f, .18f, weapon: .7f, trail: 0x60f0e0);
    }

    static Dictionary<string, Clip> Moves(BodyPlan plan, MeshBuilder b)
    {
        var g = Stance with { HipY = -.13f, HipYaw = 6, HeadYaw = -4, SpinePitch = 8, HandLYaw = -14, HandLPitch = -16,
            HandLReach = .84f, HandRYaw = 58, HandRPitch = -44, WPitch = 62, WYaw = 16, LZ = .26f, RZ = -.28f };
        var clips = TwoLeggedMoves.Common(plan,
            new(g, Stride: .50f, Lift: .24f, Bounce: .03f, Waddle: 6, Step: .72f), b);
        // The shield does the hitting: HandLReach goes from .55 to 1 while HipZ moves from -.24 to
        // .50. The sword arm is not named in either pose and keeps its guard.
        clips["attack1"] = Blow(b, g,
            g with { HipYaw = 34, SpineYaw = 16, SpinePitch = 16, HipZ = -.24f, HipY = -.26f,
                HandLYaw = 10, HandLReach = .55f, HandLPitch = -10, HeadYaw = -40 },
            g with { HipYaw = -26, SpineYaw = -12, HipZ = .50f, HipY = -.22f, LZ = .85f, RZ = -.38f,
                RPitch = 36, HandLYaw = 4, HandLReach = 1, HandLPitch = 2, HeadYaw = 30, SpinePitch = 12 },
            "bash", .46f, .10f);
        // WPitch falls from 140 to -20, a cut through 160 degrees, while the shield arm opens from
        // HandLYaw 30 to 50 to clear the way.
        clips["attack2"] = Blow(b, g,
            g with { HipYaw = -44, SpineYaw = -18, HeadYaw = 54, SpinePitch = -10, HandRYaw = 50,
                HandRPitch = 72, HandRReach = .95f, WPitch = 140, WYaw = -10, HandLYaw = 30 },
            g with { HipYaw = 24, SpineYaw = 18, SpinePitch = 26, HeadYaw = -34, HipZ = .26f, HipY = -.26f, LZ = .62f,
                RPitch = 28, HandRYaw = -8, HandRReach = 1, WPitch = -20, WYaw = 4, HandLYaw = 50, HandsPitch = -26 });
        return clips;
    }
}
