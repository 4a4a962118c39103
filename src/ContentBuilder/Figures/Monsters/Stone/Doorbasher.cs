/*
 * Builds the model and the clips of a squat armoured figure that holds a door on its weapon bone
 * and a spiked mace in its left hand. Make sculpts the paired parts once inside Mirrored, then
 * adds the mace and the door outside it so that each exists on one side only. The builder keeps
 * its bones, paint and Place between calls, so a statement can depend on the ones before it. Moves
 * adds two attacks to the shared two-legged clips, one led by the door and one by the mace.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.StoneColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A squat guard behind a door: bashes with it, or hits over its rim.</summary>
public static class Doorbasher
{
    public static Model Make()
    {
        var plan = new CreaturePlan
        {
            Thigh = .17f, Shin = .16f, Ankle = .07f, HipHalf = .13f, Waist = .10f, Ribs = .16f,
            Neck = .13f, ShoulderHalf = .27f, ShoulderUp = .06f, Upper = .20f, Fore = .20f
        };
        var b = Sculpt.Begin(plan);
        // Torso and helmet are placed from these rig heights and so follow the plan's lengths, but
        // their radii do not.
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(Slate, .5f);
        b.Tube([
            new(0, hip - .08f, 0, .12f, .12f), new(0, hip, 0, .21f, .19f), new(0, hip + .14f, .01f, .235f, .21f),
            new(0, chest + .04f, 0, .26f, .21f), new(0, chest + .14f, 0, .17f, .15f)
        ], 12);
        b.On(Bone.Hips).Paint(Wood).Hoop(new(0, hip + .03f, 0), .205f, .19f, .035f, 10);
        b.Paint(Crimson).Leaf(new(0, hip + .04f, -.16f), new(0, hip - .12f, -.24f), new(0, hip - .30f, -.22f), .16f,
            Vector3.UnitX, Wine, .12f, 5);
        // kettle helmet with a slit
        b.On(Bone.Head).Paint(Ink).Ball(new(0, head + .07f, .03f), new(.165f, .15f, .165f), 9, 4);
        // This collar stops at head + .035 and the helmet's brim starts at head + .125, so a .09
        // band of the dark ball shows between them as the slit. The eyes sit at head + .08, the
        // middle of that gap; moving either edge means moving them too.
        b.Paint(Slate, .5f).Tube([new(0, head - .08f, .03f, .13f, .13f), new(0, head - .02f, .04f, .19f, .185f),
            new(0, head + .035f, .04f, .18f, .175f)], 11);
        // The first ring lies above and inside the second, which closes the underside of the brim.
        b.Paint(Iron, .55f).Tube([
            new(0, head + .14f, 0, .17f, .17f), new(0, head + .125f, 0, .255f, .25f),
            new(0, head + .16f, 0, .245f, .24f),
            new(0, head + .19f, 0, .18f, .18f), new(0, head + .30f, 0, .14f, .14f), new(0, head + .37f, 0, .03f, .03f)
        ], 13);
        b.Paint(Brass, .8f).Thorn(new(0, head + .33f, 0), new(0, head + .43f, 0), new(0, head + .55f, -.02f), .035f);
        // The plume starts at head + .42, within the brass spike, so that it looks fastened there,
        // and then falls back behind the helmet.
        b.Paint(Crimson).Leaf(new(0, head + .42f, -.02f), new(0, head + .52f, -.16f),
            new(0, head + .40f, -.34f), .10f, Vector3.UnitY, Wine, .3f, 5);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(0xffd23c, 0, 1, 0)
                .Spot(new(.065f, head + .08f, .185f), 22, 6, .042f, .032f, .014f, 7);
            b.Paint(Slate, .4f).Limb(Bone.LegL, .115f, .085f, .07f, 8);
            // The first rings' x of .13 equals HipHalf in the plan but is written out, so a wider
            // stance needs both changed.
            b.On(Bone.FootL).Paint(Iron, .7f).Tube([
                new(.13f, .05f, -.08f, .04f, .04f), new(.13f, .06f, -.02f, .085f, .065f),
                new(.135f, .045f, .12f, .10f, .05f), new(.135f, .03f, .20f, .03f, .02f)
            ], 7);
            b.Paint(Slate, .4f).Limb(Bone.ArmL, .10f, .075f, .065f, 7);
            // Being inside Mirrored, this plate appears on both shoulders.
            b.Between(Bone.Chest, Bone.ArmL, .6f).Paint(Iron, .75f)
                .Ball(b.Rig![Bone.ArmL] + new Vector3(.02f, .03f, 0), new(.15f, .12f, .14f), 9, 4);
            b.On(Bone.HandL).Paint(Wood).Ball(b.Rig[Bone.HandL], new(.075f, .075f, .075f), 7, 4);
        });
        // The mace is placed from the left hand's rig position with Place untouched, so its
        // offsets run along the model's axes and the shaft points forward along +Z.
        var hand = b.Rig[Bone.HandL];
        b.On(Bone.HandL).Paint(Wood)
            .Bar(hand + new Vector3(0, -.02f, -.10f), hand + new Vector3(0, -.02f, .36f), .028f);
        b.Paint(Iron, .7f).Ball(hand + new Vector3(0, -.02f, .42f), new(.11f, .11f, .11f), 8, 4);
        b.Paint(Brass, .8f);
        // Five spikes leave out -Z, where the shaft enters the head. Each begins .08 from the
        // centre, inside the .11 ball so that no gap shows, and its tip at .20 stands .09 clear.
        foreach (var d in new Vector3[] { new(1, 0, 0), new(-1, 0, 0), new(0, 1, 0), new(0, -1, 0), new(0, 0, 1) })
            b.Thorn(hand + new Vector3(0, -.02f, .42f) + d * .08f, hand + new Vector3(0, -.02f, .42f) + d * .13f,
                hand + new Vector3(0, -.02f, .42f) + d * .20f, .04f, 4);
        // the door
        b.Place = Matrix4x4.CreateTranslation(b.Rig[Bone.Weapon]); b.On(Bone.Weapon);
        // The second vector holds half sizes: this plank spans x -.325 to -.115 and the middle one
        // -.105 to .105, which leaves a .01 groove between them.
        b.Paint(Crimson).Box(new(-.22f, -.03f, .085f), new(.105f, .46f, .03f), .02f);
        b.Box(new(.22f, -.03f, .085f), new(.105f, .46f, .03f), .02f);
        b.Paint(0xf0525e).Box(new(0, .03f, .095f), new(.105f, .54f, .035f), .02f);
        b.Paint(Brass, .8f);
        b.Bar(new(-.34f, -.50f, .09f), new(-.34f, .44f, .09f), .035f);
        b.Bar(new(.34f, -.50f, .09f), new(.34f, .44f, .09f), .035f);
        // The two sloping bars meet at x 0, y .62, just above the middle plank's top at .03 + .54
        // = .57, and give the door its peak.
        b.Bar(new(-.36f, .42f, .09f), new(0, .62f, .11f), .04f);
        b.Bar(new(.36f, .42f, .09f), new(0, .62f, .11f), .04f);
        b.Bar(new(-.36f, -.49f, .09f), new(.36f, -.49f, .09f), .04f);
        b.Spot(new(0, .10f, .145f), 0, 0, .135f, .15f, .03f, 9);
        // The keyhole is a round spot overlapping a tall one. Both lie at z .175, the face of the
        // brass plate (.145 + .03); any lower and the plate would hide them.
        b.Paint(Ink, 0, 0, .3f).Spot(new(0, .13f, .175f), 0, 0, .045f, .045f, .012f, 7);
        b.Spot(new(0, .06f, .175f), 0, 0, .026f, .07f, .011f, 5);
        // Puts later shapes back into model space.
        b.Place = Matrix4x4.Identity;
        return new(plan, b.End(48), Moves(plan), 1.08f, .3f);
    }

    static Dictionary<string, Clip> Moves(CreaturePlan plan)
    {
        // Base of every attack pose below; a field that a pose leaves out keeps the value given
        // here.
        var s = TwoLeggedMoves.Stand with { HipY = -.22f, HipYaw = 14, HeadYaw = 16, SpinePitch = 8,
            HandRYaw = -22, HandRPitch = -6, HandRReach = 1, WPitch = 86, WYaw = 8, HandLYaw = 40, HandLPitch = -44,
            HandLReach = .8f, LX = .3f, RX = .3f };
        var c2 = TwoLeggedMoves.Common(plan,
            new(s, Stride: .7f, Lift: .35f, Bounce: .08f, Waddle: 7, Step: .56f, Thick: .22f));
        // The door is drawn in and then driven out: HandRReach goes from .62 to 1.25 while HipZ
        // runs from -.6 to 1.1. HandLYaw = 90 swings the mace arm aside during the thrust.
        c2["attack1"] = Gait.Blow(s,
            s with
            {
                HipZ = -.6f, HipY = -.45f, SpinePitch = -6, HandRReach = .62f,
                HandRPitch = -24, WPitch = 106, HeadPitch = 14
            },
            s with { HipZ = 1.1f, HipY = -.3f, LZ = 1.6f, RZ = .3f, RPitch = 46, HipYaw = -4, SpinePitch = 22,
                HeadPitch = -14, HandRYaw = -14, HandRPitch = 12, HandRReach = 1.25f, WPitch = 78, HandLYaw = 90 },
            "bash", stay: .22f);
        // The hips unwind from 36 to -26 as the mace hand drops from pitch 104 to -4, and HandRYaw
        // opens to 50 to carry the door out of its path. No event name is passed, so stay has to
        // be a named argument.
        c2["attack2"] = Gait.Blow(s,
            s with { HipYaw = 36, SpinePitch = -16, SpineYaw = 16, HeadYaw = -40, HandLYaw = 20,
                HandLPitch = 104, HandLReach = 1, HandRYaw = 10, WYaw = 30, HipY = -.1f },
            s with { HipYaw = -26, HipZ = .5f, LZ = .9f, SpinePitch = 32, HeadPitch = -20, HeadYaw = 20,
                HandLYaw = -14, HandLPitch = -4, HandLReach = 1.1f, HandRYaw = 50, HandRPitch = -8, WYaw = -40 },
            stay: .22f);
        return c2;
    }
}
