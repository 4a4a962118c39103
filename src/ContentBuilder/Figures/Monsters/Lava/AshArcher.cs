/*
 * Builds a lean archer with torn cloth, a bow and a burning arrow, together with its clips. Make
 * creates the skeleton from a BodyPlan, models the body around bone heights, then fixes the bow to
 * the left hand and the arrow to the weapon. Cloth parts follow one pattern: note the vertex
 * count, add the tube, then tear its lower edge from that index on. Moves adds two shots to the
 * shared two-legged clips, and their event times must agree with the moments at which the string
 * hand lets go and the arrow leaves.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.LavaColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Shoots from afar: a lean shape of charcoal under an ash cloak,
/// behind a bow taller than an imp.</summary>
public static class AshArcher
{
    public static Model Make()
    {
        var plan = new BodyPlan(Thigh: .36f, Shin: .36f, Ankle: .07f, HipHalf: .08f, Waist: .12f,
            Ribs: .16f, Neck: .20f, ShoulderHalf: .17f, ShoulderUp: .12f, Upper: .27f, Fore: .26f);
        // The builder is made directly with its rig, which must be there before the first part,
        // since the heights below and the limbs are read from it.
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        const uint ash = 0xb8a8b4, shade = 0x75607c;
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(Soot);
        b.Tube([
            new(0, hip - .05f, 0, .09f, .08f), new(0, hip + .04f, 0, .105f, .09f), new(0, hip + .13f, 0, .07f, .065f),
            new(0, chest + .02f, .01f, .12f, .10f), new(0, chest + .13f, 0, .14f, .10f), new(0, head, 0, .05f, .05f)
        ], 8);
        b.Paint(Ember, 0, 1, 0).Tube([
            new(0, hip + .10f, .072f, .008f, .01f), new(.03f, chest - .02f, .105f, .02f, .012f),
            new(-.02f, chest + .10f, .105f, .004f, .004f)
        ], 5);
        // The count is taken before the tube is added, so rag is the index of the skirt's first
        // vertex. Taken later, the tear would miss the skirt.
        b.On(Bone.Hips).Paint(shade); int rag = b.Vertices.Count;
        b.Tube([
            new(0, hip + .05f, 0, .11f, .095f, Brass), new(0, hip + .01f, 0, .12f, .10f),
            new(0, hip - .24f, 0, .17f, .15f), new(0, hip - .23f, 0, .10f, .09f, Soot)
        ], 10, open: true);
        // The limit hip - .22 lies just above the two lowest rings, at -.24 and -.23, and well
        // below the belt, so the outer hem and its lining are in reach while the waist is not.
        b.Tear(rag, hip - .22f, .16f);
        // hood with a long peak, one slit of light
        b.On(Bone.Head).Paint(0x221a30, 0, 0, 0).Ball(new(0, head + .11f, .045f), new(.115f, .13f, .10f), 8, 5);
        // The slit bows forward, from z .115 at the ends to .150 in the middle, to follow the
        // round dark face behind it. The bright core just after it sits further out still, at
        // .162.
        b.Paint(Ember, 0, 1, .2f).Tube([
            new(-.085f, head + .135f, .115f, .003f, .003f), new(0, head + .12f, .150f, .016f, .026f),
            new(.085f, head + .135f, .115f, .003f, .003f)
        ], 6, 1, Vector3.UnitY);
        b.Paint(Core, 0, 1, 0).Ball(new(.0f, head + .12f, .162f), new(.026f, .022f, .012f), 6, 4);
        // Rings go from the tip of the peak at z -.50 forward to the opening at .13, then turn
        // back inside with smaller radii in Soot. Those last two are the lining, and their place
        // at the end of the list is what folds the hood inward.
        b.Paint(ash).Tube([
            new(0, head + .16f, -.50f, .004f, .004f, shade), new(0, head + .20f, -.34f, .045f, .045f, shade),
            new(0, head + .19f, -.20f, .10f, .11f), new(0, head + .13f, -.06f, .16f, .18f),
            new(0, head + .12f, .06f, .155f, .18f), new(0, head + .12f, .13f, .135f, .17f),
            new(0, head + .12f, .12f, .11f, .14f, Soot), new(0, head + .12f, .02f, .11f, .12f, Soot)
        ], 10, open: true);
        b.On(Bone.Chest).Paint(ash); int collar = b.Vertices.Count;
        b.Tube([
            new(0, chest + .25f, 0, .08f, .08f), new(0, chest + .17f, 0, .17f, .14f),
            new(0, chest + .02f, 0, .26f, .20f), new(0, chest + .03f, 0, .20f, .16f, shade)
        ], 12, open: true);
        // Here the limit falls between the outer edge at chest + .02 and the inner ring at + .03,
        // so just the outer edge lies below it.
        b.Tear(collar, chest + .025f, .07f);
        // ragged cloak with an ember hem
        b.On(Bone.Cape0, Bone.Cape1, Bone.Cape2, Bone.Cape3).Paint(ash);
        int cloak = b.Vertices.Count;
        // The hem height is shared by the last ring and the tear, so the cloak can be made longer
        // or shorter with this one number.
        float low = chest - .62f;
        b.Tube([
            new(0, chest + .16f, -.11f, .13f, .025f), new(0, chest + .02f, -.15f, .18f, .025f),
            new(0, chest - .25f, -.18f, .22f, .02f, shade),
            new(0, chest - .5f, -.20f, .26f, .018f, 0x6a3a50), new(0, low, -.21f, .27f, .012f, Ember)
        ], 10);
        b.Tear(cloak, low + .01f, .20f);
        b.Mirrored(() =>
        {
            b.Paint(Soot).Limb(Bone.ArmL, .046f, .036f, .034f, 6); b.Limb(Bone.LegL, .072f, .046f, .034f, 6);
            // Only the height follows the rig. The x values .17 and .08 repeat ShoulderHalf and
            // HipHalf from the plan and must be changed along with them.
            float h = b.Rig![Bone.HandL].Y;
            b.On(Bone.ForeL).Paint(0x8a4a3c)
                .Tube([new(.17f, h + .02f, 0, .042f, .042f), new(.17f, h + .16f, 0, .055f, .055f)], 6);
            b.On(Bone.HandL).Paint(Soot).Ball(new(.17f, h - .02f, 0), new(.042f, .045f, .045f), 6, 4);
            b.On(Bone.FootL).Tube([new(.08f, .05f, -.06f, .03f, .04f), new(.08f, .04f, .04f, .05f, .035f),
                new(.08f, .02f, .17f, .012f, .012f, Ember)], 6);
        });
        // The three shafts fan out: they are .025 apart at the bottom and .045 at the top. Each
        // ember tip begins at chest + .37, below the shaft's end at + .42, so no gap shows.
        for (int i = -1; i <= 1; i++) // quiver
        {
            b.On(Bone.Chest).Paint(Horn)
                .Bar(new(-.05f + i * .025f, chest, -.22f), new(-.18f + i * .045f, chest + .42f, -.25f), .008f, 0, 4);
            b.Paint(Ember, 0, 1, .3f).Horn(new(-.165f + i * .042f, chest + .37f, -.25f),
                new(-.18f + i * .045f, chest + .43f, -.25f), new(-.20f + i * .05f, chest + .54f, -.26f), .03f, Core, 4);
        }
        // the bow stands across the fist: tips up and down when the arm points forward
        var g = b.Rig[Bone.HandL] - new Vector3(0, .03f, 0);
        // Modelled with the arm hanging down, hence the bow runs along z, from -.80 to .80, and
        // its limbs bend up toward the elbow. Once the arm is raised forward, that side faces the
        // archer.
        b.On(Bone.HandL).Paint(Basalt).Tube([
            new(g.X, g.Y + .13f, -.80f, .004f, .004f, Ember), new(g.X, g.Y + .17f, -.68f, .018f, .018f),
            new(g.X, g.Y + .06f, -.42f, .026f, .03f), new(g.X, g.Y, -.12f, .026f, .026f, Horn),
            new(g.X, g.Y, .12f, .026f, .026f, Horn), new(g.X, g.Y + .06f, .42f, .026f, .03f),
            new(g.X, g.Y + .17f, .68f, .018f, .018f), new(g.X, g.Y + .13f, .80f, .004f, .004f, Ember)
        ], 6);
        // The string lies .165 above the grip, level with the limbs near z .68, so it spans the
        // bow on the archer's side.
        b.Paint(Ember, 0, 1, 0).Bar(new(g.X, g.Y + .165f, -.70f), new(g.X, g.Y + .165f, .70f), .006f, 0, 4);
        // From here on the coordinates count from the weapon's own origin and not from the body,
        // so the arrow is drawn along y from -.06 to .52. Place goes back to identity once the
        // flame is on.
        b.Wield();
        b.Paint(Horn, 0, 0, .5f).Bar(new(0, -.06f, 0), new(0, .52f, 0), .009f, 0, 4);
        b.Flame(new(0, .48f, 0), new(0, .72f, 0), .045f, Core, Ember, 5, 0);
        b.Place = Matrix4x4.Identity;
        // Moves is an argument and so runs before Done, while the builder already holds the
        // finished figure.
        return b.Done(plan, Moves(plan, b), 1.1f, .2f, cape: true);
    }

    static Dictionary<string, Clip> Moves(BodyPlan plan, MeshBuilder b)
    {
        // Stands half turned: hips at -40 and head at 34 nearly cancel, so the face still points
        // ahead. The aim below does the same with -66, -6 and 70.
        var s = Stance with { HipYaw = -40, HeadYaw = 34, SpinePitch = 10, HandLYaw = 44,
            HandLPitch = -26, HandLReach = .9f,
            HandRYaw = 8, HandRPitch = -54, HandRReach = .7f, WPitch = -30, WYaw = 20, LZ = .26f, RZ = -.24f };
        var clips = TwoLeggedMoves.Common(plan,
            new(s, Stride: .46f, Lift: .2f, Bounce: .02f, Waddle: 4, Step: .82f), b);
        var aim = s with { HipYaw = -66, SpineYaw = -6, SpinePitch = 0, HeadYaw = 70, HandLYaw = 74,
            HandLPitch = 2, HandLReach = 1, HandRYaw = -34, HandRPitch = 8, HandRReach = .52f, WPitch = 2, WYaw = 0,
            LZ = .5f, RZ = -.45f, HipY = -.13f };
        // Starts from aim, so the bow arm stays where it was; the right hand flies from yaw -34
        // out to 70 as the string goes.
        var loosed = aim with
        {
            HandRYaw = 70, HandRPitch = 14, HandRReach = .8f, WPitch = 60, WYaw = 170, SpinePitch = -4, HipZ = -.05f
        };
        // The hand reaches across, draws to the aim at .62 and creeps a little further until .82.
        // "shoot" fires there, the release snaps through by .88, and the weapon is away from .84
        // to 1.28, so it is gone while the hand opens and back before the stance returns at 1.45.
        clips["attack1"] = new Clip(1.45f).Key(0, s)
            .Key(.28f, aim with { HandRYaw = -60, HandRReach = .75f, HandRPitch = 0 }, Ease.Out)
            .Key(.62f, aim, Ease.Out)
            .Key(.82f, aim with { HandRReach = .50f, HipZ = -.03f })
            .Key(.88f, loosed, Ease.Snap).Key(1.08f, Pose.Mix(loosed, s, .1f)).Key(1.45f, s)
            .On(.82f, "shoot").Away(.84f, 1.28f, Bone.Weapon);
        // Leans the aim back for a high arc. It inherits the turned hips and wide feet, so changes
        // to aim show up in both attacks.
        var high = aim with
        {
            SpinePitch = -34, HeadPitch = -16, HipPitch = -6, HandLPitch = 22,
            HandRPitch = -14, WPitch = 56, HipY = -.22f
        };
        // Keeps the rhythm of the plain shot but draws longer: "volley" at 1.05, the weapon away
        // .02 later and the release done at 1.11. The event, the Away span and the keys are
        // separate numbers and have to be shifted together.
        clips["attack2"] = new Clip(1.75f).Key(0, s)
            .Key(.34f, high with { HandRYaw = -60, HandRReach = .75f }, Ease.Out)
            .Key(.80f, high, Ease.Out).Key(1.05f, high with { HipY = -.26f })
            .Key(1.11f, high with
            {
                HandRYaw = 80, HandRReach = .9f, HandRPitch = -10, WPitch = 80, WYaw = 170
            }, Ease.Snap)
            .Key(1.35f, high with { HandRYaw = 78, HandRReach = .9f, WPitch = 80, WYaw = 170 })
            .Key(1.75f, s)
            .On(1.05f, "volley").Away(1.07f, 1.55f, Bone.Weapon);
        return clips;
    }
}
