/*
 * Builds the model of a robed piper who carries a basket and a cobra on the back, together with
 * its animation clips. Make creates the body plan and its skeleton first, because the torso, head
 * and basket are placed from joint heights read off that skeleton. The builder keeps state: On
 * picks the bones and Paint the colour for the shapes that follow, so the order of calls decides
 * what a shape moves with. Once the geometry is complete, Moves makes the clips from the same plan
 * and builder, and Done joins both into the Model.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.DesertColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Pipes snakes out of the sand; the one in the basket needs no tune.</summary>
public static class SnakeCharmer
{
    public static Model Make()
    {
        var plan = new BodyPlan(Thigh: .27f, Shin: .26f, Ankle: .07f, HipHalf: .09f, Waist: .12f,
            Ribs: .16f, Neck: .19f, ShoulderHalf: .18f, ShoulderUp: .10f, Upper: .22f, Fore: .21f);
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        const uint robe = 0xe8743c, inner = 0x8a2c58, skin = 0xa8704c, scale = 0x4fb85a, belly = 0xf4ecA0;
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(robe);
        b.Tube([
            new(0, hip, 0, .13f, .12f), new(0, hip + .12f, 0, .125f, .11f), new(0, chest + .04f, 0, .17f, .13f),
            new(0, chest + .14f, 0, .18f, .12f), new(0, chest + .22f, 0, .07f, .07f)
        ], 9);
        b.On(Bone.Hips); int hem = b.Vertices.Count;
        // The skirt runs down to hip - .46 and then turns back up to hip - .40 while its
        // half-width drops from .29 to .18. That last ring folds the cloth inwards, so the open
        // end shows a lining in the inner colour instead of a bare edge.
        b.Tube([
            new(0, hip + .08f, 0, .13f, .115f, Gold), new(0, hip + .03f, 0, .145f, .13f, inner),
            new(0, hip - .15f, 0, .19f, .18f), new(0, hip - .42f, 0, .28f, .26f),
            new(0, hip - .46f, 0, .29f, .27f, Gold), new(0, hip - .40f, 0, .18f, .17f, inner)
        ], 12, open: true);
        b.On(Bone.Head).Paint(skin).Ball(new(0, head + .10f, .015f), new(.105f, .125f, .115f), 8, 6);
        b.Paint(Linen).Tube([
            new(0, head + .12f, .0f, .11f, .12f), new(0, head + .15f, .0f, .19f, .19f),
            new(0, head + .21f, -.01f, .215f, .205f, Sea), new(0, head + .27f, -.02f, .19f, .185f),
            new(0, head + .33f, -.02f, .11f, .11f, Sea), new(0, head + .36f, -.02f, .01f, .01f)
        ], 10);
        b.Paint(0x3a2030).Horn(new(0, head + .01f, .09f), new(0, head - .08f, .12f),
            new(0, head - .17f, .10f), .05f, 0xd8d0d0, 5);
        // Shapes in here are written for the left side, at positive x, and Mirrored supplies the
        // right. The lambda changes bone and paint several times, so whatever follows it has to
        // set both again.
        b.Mirrored(() =>
        {
            b.On(Bone.Head); b.Eye(new(.022f, head + .10f, .125f), new(.08f, head + .115f, .10f), .016f, 0xa8ffa0);
            b.Paint(robe).Limb(Bone.ArmL, .062f, .060f, .085f, 7);
            var h = b.Rig![Bone.HandL];
            b.On(Bone.HandL).Paint(skin).Ball(h - new Vector3(0, .035f, 0), new(.042f, .055f, .048f), 6, 4);
            // The x of .09 repeats HipHalf from the plan by hand. The arms and hands follow the
            // skeleton, but the shoes stay where they are if HipHalf changes.
            b.On(Bone.FootL).Paint(inner).Tube([
                new(.09f, .05f, -.05f, .04f, .04f), new(.09f, .045f, .06f, .058f, .04f),
                new(.09f, .05f, .17f, .02f, .02f), new(.09f, .10f, .20f, .003f, .003f, Gold)
            ], 6);
        });
        // basket on the back, cobra above the turban
        b.On(Bone.Chest).Paint(Sand);
        // Rings only .01 apart, such as chest - .06 and chest - .05, keep the change from Sand to
        // Clay to a narrow line. The last ring drops from the rim at chest + .19 to chest + .17
        // and narrows to .15, which sinks a dark mouth into the top.
        b.Tube([
            new(0, chest - .30f, -.30f, .16f, .15f, Brown), new(0, chest - .22f, -.31f, .21f, .19f),
            new(0, chest - .06f, -.32f, .235f, .215f, Sand), new(0, chest - .05f, -.32f, .24f, .22f, Clay),
            new(0, chest + .02f, -.32f, .24f, .22f, Clay), new(0, chest + .03f, -.32f, .235f, .21f, Sand),
            new(0, chest + .15f, -.32f, .20f, .18f),
            new(0, chest + .19f, -.32f, .215f, .195f, Brown), new(0, chest + .17f, -.32f, .15f, .13f, 0x4a2a30)
        ], 11);
        // The snake starts at chest + .08, below the basket's mouth at chest + .17, so its cut end
        // stays hidden. It is still bound to the chest and therefore swings with every bend of the
        // spine.
        b.Paint(scale).Tube([
            new(0, chest + .08f, -.30f, .06f, .06f), new(.06f, chest + .28f, -.40f, .062f, .062f),
            new(.02f, chest + .46f, -.44f, .075f, .055f), new(0, chest + .60f, -.40f, .155f, .04f),
            new(0, chest + .74f, -.34f, .175f, .04f), new(0, chest + .86f, -.28f, .09f, .05f),
            new(0, chest + .93f, -.19f, .085f, .055f), new(0, chest + .92f, -.08f, .055f, .035f),
            new(0, chest + .905f, -.03f, .01f, .01f)
        ], 9);
        // The strip lies half sunk in the front of the hood. At chest + .64 the hood's surface is
        // near z = -.343 and the strip reaches -.345 + .015 = -.33, so about .013 shows; moving
        // the hood means moving the strip too.
        b.Paint(belly, 0, 0, 0).Tube([
            new(0, chest + .52f, -.385f, .03f, .02f), new(0, chest + .64f, -.345f, .085f, .015f),
            new(0, chest + .76f, -.29f, .08f, .015f), new(0, chest + .85f, -.235f, .03f, .02f)
        ], 6);
        b.Mirrored(() => b.Eye(new(.035f, chest + .945f, -.115f), new(.085f, chest + .965f, -.165f), .02f, 0xff4a5a));
        // pipe
        b.Wield();
        // These rings are measured from the grip, not from the hip or chest, and so depend on the
        // Wield call just before.
        b.Paint(Brown, .2f).Tube([
            new(0, -.16f, 0, .018f, .018f, Gold), new(0, -.10f, 0, .022f, .022f), new(0, .02f, 0, .065f, .065f, Clay),
            new(0, .10f, 0, .06f, .06f, Clay), new(0, .16f, 0, .022f, .022f), new(0, .46f, 0, .03f, .03f),
            new(0, .52f, 0, .055f, .055f, Gold)
        ], 7);
        // Place stays in force on the builder until it is set again, so it goes back to identity
        // once the held piece is done.
        b.Place = Matrix4x4.Identity;
        return b.Done(plan, Moves(plan, b), 1.1f, .2f);
    }

    static Dictionary<string, Clip> Moves(BodyPlan plan, MeshBuilder b)
    {
        // This is the resting pose. The common moves take it as their base and both attacks vary
        // it with "with", so a change here shifts all of them.
        var s = Stance with { SpinePitch = 12, HeadPitch = -4, HipYaw = -10, HandRYaw = -22, HandRPitch = 12,
            HandRReach = .72f, HandLYaw = -12, HandLPitch = -6, HandLReach = .86f, WPitch = -28, WYaw = 0 };
        var clips = TwoLeggedMoves.Common(plan,
            new(s, Stride: .44f, Lift: .18f, Bounce: .03f, Waddle: 8, Step: .70f) { Face = true }, b);
        // The snake does the biting, though no snake bone is posed: SpinePitch goes from -26 to 66
        // and throws the basket and cobra forward. HeadPitch -50 turns the piper's own face back
        // up meanwhile.
        clips["attack1"] = Blow(b, s,
            s with { SpinePitch = -26, HeadPitch = 10, HipZ = -.24f, HandsYaw = 50 },
            s with
            {
                SpinePitch = 66, HipPitch = 12, HeadPitch = -50, HipZ = .3f, HipY = -.3f, LZ = .7f, RZ = -.3f,
                HandsYaw = 80, HandsPitch = 20
            },
            "bite", .46f, .10f, .2f, .4f);
        // The body sways through SpineRoll 8, -12 and 12 before the bow at 1.12. "summon" fires at
        // 1.10, just ahead of that bow, so the event and the key should be moved together. The
        // first and last keys are both s, which lets the clip join the resting pose without a
        // jump.
        clips["attack2"] = new Clip(2.0f).Key(0, s)
            .Key(.30f, s with
            {
                SpinePitch = -10, HeadPitch = -20, WPitch = 30, HandRPitch = 30, HandLPitch = 34, SpineRoll = 8
            }, Ease.Out)
            .Key(.62f, s with { SpinePitch = 18, SpineRoll = -12, WPitch = -20, HipY = -.2f })
            .Key(.95f, s with
            {
                SpinePitch = -14, SpineRoll = 12, HeadPitch = -24, WPitch = 36, HandRPitch = 34, HandLPitch = 40
            })
            .Key(1.12f, s with { SpinePitch = 30, HeadPitch = -6, HipY = -.3f, WPitch = -44, SpineRoll = 0 }, Ease.In)
            .Key(1.5f, s with { SpinePitch = 27, HipY = -.28f, WPitch = -42 })
            .Key(2.0f, s)
            .On(.12f, "tune").On(1.10f, "summon");
        return clips;
    }
}
