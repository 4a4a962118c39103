/*
 * Sculpts and animates one four-legged boss in two tempers, calm and angry, chosen by a single
 * flag. Make hands Build to BossMoves.Tempered; Build lays out the skeleton plan, adds the body
 * parts to one MeshBuilder, then has Moves make the clips before Done closes the model. The
 * builder remembers the last bones and paint set, so a part without its own On or Paint call takes
 * those of the part before it, and moving a block can change its colour or what it hangs from.
 * Positions are mostly offsets from the rig's hip, chest, head, foot and wing points.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Boss of the desert: a stone lion with a golden face, lapis wings and the sun behind its head.</summary>
public static class QueenNoon
{
    /// <summary>
    /// Build is passed uncalled, so Tempered supplies the angry flag and each run sculpts its own
    /// mesh and clips.
    /// </summary>
    public static Model Make() => BossMoves.Tempered(Build);

    static Model Build(bool angry)
    {
        // The same plan object goes to Sculpt.Begin, Moves and Done, so mesh, clips and model
        // share one set of measures.
        var plan = new FourLegsPlan
        {
            Thigh = .36f, Shin = .34f, Ankle = .09f, HipHalf = .18f,
            ShoulderHalf = .22f, Upper = .40f, Fore = .37f, Length = .98f, Pivot = 0,
            NeckAt = new(0, .10f, .04f),
            HeadAt = new(0, .30f, .10f),
            WingAt = new(.13f, .18f, -.15f),
            WingInner = .5f,
            Chains = [FourLegs.Tail(.17f, 9)],
        };
        var b = Sculpt.Begin(plan, 1);
        const uint stone = 0xe0a860, shade = 0xb07848, pale = 0xf6dca4, gold = 0xf8c440,
            lapis = 0x2c58c0, sea = 0x34c8bc;
        // The flag is turned into two glow colours here, and the sun, flames, feather tips and
        // cracks below reuse them instead of choosing their own.
        uint fire = angry ? 0xffffe0u : 0xffec9cu, deep = angry ? 0xff6a20u : 0xffb840u;
        // Heights come from the rig and follow the plan, but the trunk's z values below are plain
        // numbers. A change to Length therefore needs the trunk, collar and saddle cloth moved by
        // hand.
        float back = b.Rig![Bone.Hips].Y, front = b.Rig[Bone.Chest].Y; var head = b.Rig[Bone.Head];
        float h = head.Y, f = head.Z;

        // The vertex count is taken before the trunk is added, so it marks where the trunk's
        // vertices begin for the recolouring that follows. Anything added between the two would be
        // recoloured with it.
        b.On(Bone.Hips, Bone.Chest).Paint(stone); int trunk = b.Vertices.Count;
        b.Tube([
            new(0, back - .02f, -.72f, .06f, .07f), new(0, back - .02f, -.62f, .20f, .22f),
            new(0, back, -.42f, .24f, .255f), new(0, back, -.15f, .205f, .215f),
            new(0, front - .05f, .15f, .235f, .26f), new(0, front - .02f, .42f, .285f, .33f),
            new(0, front + .0f, .60f, .26f, .31f), new(0, front + .02f, .72f, .15f, .19f),
            new(0, front + .04f, .77f, .05f, .06f)
        ], 16, 2);
        // Colours by slope: with unit normals, -.5 picks faces turned more than 30 degrees below
        // level for a pale belly, and .8 those more than about 53 degrees above it for a darker
        // back. The flanks between get 0.
        b.Recolor(trunk, v => v.Normal.Y < -.5f ? pale : v.Normal.Y > .8f ? shade : 0u);
        b.On(Bone.Chest, FourLegs.Neck, Bone.Head).Paint(stone).Tube([
            new(0, front + .06f, .50f, .20f, .20f), new(0, h - .08f, f - .04f, .13f, .13f),
            new(0, h + .02f, f, .11f, .11f)
        ], 12);
        // broad collar: rings of gold, lapis and turquoise over the chest
        b.On(Bone.Chest).Paint(gold, .5f);
        // Each colour change uses two rings .005 apart, such as gold at front + .24 and turquoise
        // at front + .235, so the edge looks sharp instead of fading across the band. The last
        // ring steps back inward to .30, which turns the hem under.
        b.Tube([
            new(0, front + .33f, .54f, .15f, .15f, lapis), new(0, front + .24f, .55f, .24f, .22f, gold),
            new(0, front + .235f, .55f, .245f, .225f, sea), new(0, front + .16f, .56f, .30f, .27f, sea),
            new(0, front + .155f, .56f, .305f, .275f, gold), new(0, front + .08f, .57f, .345f, .31f, gold),
            new(0, front + .075f, .57f, .35f, .315f, lapis), new(0, front + .0f, .58f, .375f, .335f, lapis),
            new(0, front - .01f, .58f, .38f, .34f, gold), new(0, front - .035f, .58f, .375f, .335f, gold),
            new(0, front + .0f, .58f, .30f, .27f, shade)
        ], 18, open: true);
        b.On(Bone.Hips).Paint(lapis, .3f); // saddle cloth
        // Only one side is described, from the spine at x = 0 out to the flank at .265. Its first
        // rings must stay on the centre line or the mirrored halves part along the back.
        b.Mirrored(() => b.Tube([
            new(.0f, back + .235f, -.28f, .012f, .17f, gold), new(.16f, back + .19f, -.28f, .012f, .175f),
            new(.25f, back + .04f, -.28f, .012f, .18f), new(.265f, back - .12f, -.28f, .012f, .18f),
            new(.262f, back - .17f, -.28f, .012f, .17f, gold)
        ], 6, 1, Vector3.Normalize(new(.3f, 1, 0))));

        // face and striped headcloth
        b.On(Bone.Head).Paint(gold, .35f, .12f);
        b.Canvas(() => b.Tube([
            new(0, h - .06f, f + .12f, .03f, .03f), new(0, h - .02f, f + .10f, .085f, .08f),
            new(0, h + .08f, f + .055f, .135f, .135f), new(0, h + .20f, f + .04f, .155f, .15f),
            new(0, h + .30f, f + .03f, .13f, .13f), new(0, h + .34f, f + .01f, .05f, .05f)
        ], 18, 2));
        // The mouth is a flat dark mark; anger makes it 2.5 times as tall, .020 against .008, and
        // a little wider.
        b.Paint(shade, 0, 0, 0).Decal(0, h + .035f, angry ? .042f : .032f, angry ? .020f : .008f, .004f);
        b.Paint(gold, .3f, .1f, .3f).Tube([
            new(0, h + .17f, f + .185f, .014f, .012f), new(0, h + .10f, f + .212f, .022f, .020f),
            new(0, h + .08f, f + .195f, .01f, .01f)
        ], 6);
        b.Mirrored(() =>
        {
            // The eye is stacked from flat marks whose fifth number grows, .004 for the dark rim,
            // .009 for the eye, .013 for the iris. Keep that order when changing them, or the
            // layers can end up in the same plane.
            b.Paint(0x1c2c70, 0, 0, 0).Decal(.066f, h + .155f, .056f, .026f, .004f, .08f, pinch: .5f);
            b.Paint(0x1c2c70, 0, 0, 0).Decal(.125f, h + .150f, .035f, .007f, .005f, -.25f);
            b.Paint(angry ? fire : 0xffffffu, 0, 1, 0).Decal(.064f, h + .153f, .038f, .016f, .009f, .08f, pinch: .4f);
            // Only the calm face has an iris; the angry eye stays one glowing shape.
            if (!angry) b.Paint(0x1c8890, 0, .6f, 0).Decal(.062f, h + .154f, .014f, .015f, .013f);
            b.Paint(0x1c2c70, 0, 0, 0).Decal(.070f, h + .205f, .055f, .009f, .005f, angry ? .42f : .10f, pinch: .5f);
            // lappets hang over the collar
            b.Paint(lapis, .3f);
            var way = new List<Ring>();
            for (int i = 0; i < 7; i++)
            {
                // Seven bands run from h + .16 down to h - .29, growing wider and moving outward
                // and forward to clear the collar. Each band is two rings of one colour .065
                // apart, and as the step is .075 only .01 is left for the change to the next
                // colour.
                float y = h + .16f - i * .075f, w = .055f + .006f * i, z = f + .02f + .018f * i;
                uint c = i % 2 == 0 ? gold : lapis;
                way.Add(new(.185f + .012f * i, y, z, w, .05f, c));
                way.Add(new(.187f + .012f * i, y - .065f, z + .01f, w, .05f, c));
            }
            b.Tube([.. way], 7);
        });
        var cloth = new List<Ring>();
        for (int i = 0; i < 8; i++)
        {
            // Runs from the crown at t = 0 to the nape at t = 1. The squared term makes the cloth
            // leave the forehead almost level and then fall steeply, from h + .40 to h - .08,
            // while the sine widens it from .13 to about .28 and draws it in slightly at the end.
            float t = i / 7f, y = h + .40f - .46f * t * t - .02f * t, z = f + .09f - .26f * t,
                w = .13f + .15f * MathF.Sin(t * 1.9f), d = .12f + .05f * MathF.Sin(t * 2.4f);
            uint c = i % 2 == 0 ? gold : lapis;
            cloth.Add(new(0, y, z, w, d, c));
            cloth.Add(new(0, y - .045f - .04f * t, z - .018f, w * 1.03f, d * 1.03f, c));
        }
        // One small gold ring is put ahead of the striped ones to close the crown.
        b.Paint(lapis, .3f).Tube([new(0, h + .42f, f + .08f, .03f, .03f, gold), .. cloth], 14);
        // brow band
        b.Paint(gold, .6f).Tube([new(0, h + .245f, f + .05f, .168f, .165f), new(0, h + .285f, f + .045f, .170f, .168f)],
            16);
        b.Paint(lapis, .3f).Tube([
            new(0, h + .28f, f + .19f, .05f, .02f, gold), new(0, h + .36f, f + .235f, .045f, .025f),
            new(0, h + .45f, f + .22f, .035f, .03f), new(0, h + .48f, f + .29f, .004f, .004f, gold)
        ], 7);
        // The beard has no Paint call: rings without a colour take the lapis still set by the brow
        // ornament above.
        b.Tube([
            new(0, h - .04f, f + .13f, .030f, .030f, gold), new(0, h - .12f, f + .15f, .034f, .034f),
            new(0, h - .13f, f + .15f, .036f, .036f, gold), new(0, h - .21f, f + .17f, .040f, .040f),
            new(0, h - .26f, f + .21f, .02f, .02f, gold)
        ], 8);
        // the sun
        float sy = h + .36f, sz = f - .22f;
        // The rim spans sz - .035 to sz + .03 and the glowing disc sz - .05 to sz + .05, so the
        // disc stands out on both faces. Thinning the disc below the rim would bury it.
        b.Paint(gold, .5f).Tube([
            new(0, sy, sz - .035f, .30f, .30f), new(0, sy, sz - .03f, .345f, .345f),
            new(0, sy, sz + .02f, .345f, .345f), new(0, sy, sz + .03f, .30f, .30f)
        ], 20);
        b.Paint(fire, 0, 1, 0).Tube([
            new(0, sy, sz - .05f, .27f, .27f, deep), new(0, sy, sz + .045f, .27f, .27f, deep),
            new(0, sy, sz + .05f, .16f, .16f, fire)
        ], 18);
        for (int i = 0; i < 12; i++)
        {
            float a = i * MathF.Tau / 12;
            Vector3 d = new(MathF.Sin(a), MathF.Cos(a), 0), c = new(0, sy, sz);
            // Calm rays alternate between .15 and .09, while angry ones are all .30 and become
            // flames.
            float l = angry ? .30f : i % 2 == 0 ? .15f : .09f;
            // Rays stand 30 degrees apart, and d.Y is the cosine of the angle. Numbers 5, 6 and 7
            // give -.87, -1 and -.87 and are dropped, as they would run down behind the headcloth;
            // 4 and 8 give -.5 and stay, leaving nine.
            if (d.Y < -.6f) continue;
            if (angry) b.Flame(c + d * .32f, c + d * (.40f + l) + new Vector3(0, .06f, 0), .075f, fire, deep, 6, .05f);
            else b.Paint(gold, .5f).Horn(c + d * .33f, c + d * (.34f + l * .5f), c + d * (.34f + l), .045f, pale, 4);
        }
        // wings on their own two bones
        b.Twin(FourLegs.WingL, FourLegs.WingR, () =>
        {
            // Wing points are measured from the left wing's joint, so the shape moves along when
            // WingAt changes in the plan.
            var r = b.Rig![FourLegs.WingL]; b.On(FourLegs.WingL);
            b.Paint(gold, .5f).Tube([
                new(r.X, r.Y, r.Z, .07f, .07f), new(r.X + .25f, r.Y + .22f, r.Z - .05f, .075f, .06f),
                new(r.X + .52f, r.Y + .52f, r.Z - .16f, .055f, .05f),
                new(r.X + .66f, r.Y + .78f, r.Z - .28f, .02f, .02f)
            ], 8, 1, Vector3.UnitZ);
            for (int layer = 0; layer < 2; layer++)
                for (int i = 0; i < (layer == 0 ? 8 : 6); i++)
                {
                    // The divisor is the feather count less one, 7 for eight long feathers and 5
                    // for six short ones, so t reaches exactly 1 at the wing tip. Change count and
                    // divisor together.
                    float t = i / (layer == 0 ? 7f : 5f);
                    var root = r + Vector3.Lerp(new(.10f, .06f, -.01f), new(.64f, .74f, -.27f), t);
                    var way = Vector3.Normalize(Vector3.Lerp(new(.22f, -.30f, -1), new(.42f, .95f, -.62f), t));
                    float l = (layer == 0 ? .62f + .34f * t : .36f + .12f * t);
                    uint own = layer == 0 ? (i % 2 == 0 ? lapis : 0x3f78d8u) : sea,
                        end = angry ? deep : layer == 0 ? gold : pale;
                    // The cross product is at right angles to the feather, which gives Tube a
                    // direction for laying the flat section, .078 by .016, across the wing.
                    var n = Vector3.Normalize(Vector3.Cross(way, new(.8f, -.5f, .1f)));
                    // Only the two middle points shift by .02 for the second layer; root and tip
                    // stay, so the short feathers bulge clear of the long ones.
                    Vector3 p = root + way * l * .35f + new Vector3(layer * .02f, 0, 0),
                        q = root + way * l * .8f + new Vector3(layer * .02f, 0, 0), e = root + way * l;
                    // The first two rings have the feather's own colour and the last two the tip
                    // colour, so the blend falls between 35 and 80 percent of its length.
                    b.Paint(own, .1f, 0, .8f).Tube([
                        new(root.X, root.Y, root.Z, .045f, .016f), new(p.X, p.Y, p.Z, .078f, .016f),
                        new(q.X, q.Y, q.Z, .066f, .013f, end), new(e.X, e.Y, e.Z, .006f, .004f, end)
                    ], 5, 1, n);
                }
        });
        b.Mirrored(() =>
        {
            b.Paint(stone).Limb(Bone.LegL, .175f, .095f, .075f, 11); b.Limb(Bone.ArmL, .155f, .095f, .082f, 11);
            // Hind and front legs share this code; each pair names the bone for the paw and the
            // one above it, which carries the bands so that they stay put when the paw bends.
            foreach (var (foot, shin) in new[] { (Bone.FootL, Bone.ShinL), (Bone.HandL, Bone.ForeL) })
            {
                var p = b.Rig![foot];
                b.On(shin).Paint(gold, .6f);
                // Bands and paws take x and z from the bone but their heights from the ground.
                b.Hoop(new(p.X, .22f, p.Z), .095f, .098f, .030f, 10);
                b.Paint(lapis, .4f);
                b.Hoop(new(p.X, .285f, p.Z), .096f, .10f, .022f, 10);
                // Centre height less half-height leaves the sole between 0 and .015, so the paw
                // rests on the floor.
                b.On(foot).Paint(stone).Tube([
                    new(p.X, .075f, p.Z - .09f, .06f, .06f), new(p.X, .085f, p.Z, .105f, .085f),
                    new(p.X, .075f, p.Z + .12f, .125f, .072f), new(p.X, .05f, p.Z + .20f, .10f, .045f)
                ], 10);
                for (int i = -1; i <= 1; i++)
                {
                    b.Paint(pale).Ball(new(p.X + i * .07f, .055f, p.Z + .19f), new(.045f, .05f, .06f), 7, 4);
                    b.Paint(gold, .5f).Horn(new(p.X + i * .07f, .055f, p.Z + .22f),
                        new(p.X + i * .072f, .055f, p.Z + .27f),
                        new(p.X + i * .072f, .005f, p.Z + .30f), .022f, shade, 4);
                }
            }
        });
        b.On(Bone.Tail0, Bone.Tail1, Bone.Tail2, Bone.Tail3).Paint(stone).Tube([
            new(0, back, -.62f, .055f, .055f), new(0, back, -.95f, .038f, .038f), new(0, back, -1.24f, .034f, .034f)
        ], 7);
        // The tuft starts at -1.18 or -1.20, before the tail's end at -1.24, which hides the join.
        if (angry) b.Flame(new(0, back, -1.18f), new(0, back + .05f, -1.60f), .12f, fire, deep, 7, .1f);
        else b.Paint(lapis).Horn(new(0, back, -1.20f), new(0, back + .02f, -1.36f),
            new(0, back + .02f, -1.54f), .10f, gold, 7);
        if (angry) // the stone splits over the light inside
            b.Mirrored(() =>
            {
                b.On(Bone.Hips, Bone.Chest).Paint(fire, 0, 1, .2f);
                // The cracks are thin glowing tubes tapered to .004 at the ends. Their x follows
                // the trunk's half-width, so reshaping the trunk means moving them too, or they
                // sink in or float.
                b.Tube([
                    new(.275f, front + .06f, .36f, .004f, .004f), new(.282f, front - .04f, .30f, .018f, .02f),
                    new(.262f, front - .02f, .18f, .016f, .018f), new(.232f, back - .10f, .04f, .018f, .02f),
                    new(.212f, back + .0f, -.07f, .004f, .004f)
                ], 6);
                b.Tube([
                    new(.25f, front - .10f, .24f, .004f, .004f), new(.25f, front - .17f, .28f, .014f, .018f),
                    new(.235f, front - .22f, .40f, .004f, .004f)
                ], 5);
                // This crack is bound to the leg bone, so it moves with the thigh and not with the
                // trunk.
                b.Paint(fire, 0, 1, .2f).On(Bone.LegL);
                b.Tube([
                    new(.345f, back - .02f, -.44f, .004f, .004f), new(.352f, back - .12f, -.50f, .016f, .018f),
                    new(.325f, back - .20f, -.44f, .016f, .016f), new(.30f, back - .30f, -.50f, .004f, .004f)
                ], 5);
            });
        return b.Done(plan, Moves(plan, b, angry), 1.62f, .3f);
    }

    /// <summary>
    /// Starts from the common four-legged clips and sets further ones by name, where an existing
    /// name is replaced. The poses are changed copies of s, so an edit to s reaches them all except
    /// for the values they override.
    /// </summary>
    static Dictionary<string, Clip> Moves(FourLegsPlan plan, MeshBuilder b, bool angry)
    {
        float open = angry ? 4 : -6;
        var s = new Pose
        {
            HipY = -.10f, HeadPitch = 2, HeadYaw = 16, LZ = -.10f, RZ = .08f,
            PawL = new(0, 0, .12f), PawR = new(0, 0, -.10f),
            TailPitch = 72, HandsReach = 1, HandLPitch = open, HandRPitch = open, HandsYaw = 4
        };
        // Anger shortens the step from 1.15 to .85 at the same stride, so the walk is quicker. The
        // fallen pose gives left and right different values, so the body lies rolled to one side.
        var clips = FourLeggedMoves.Common(plan, s, step: angry ? .85f : 1.15f, stride: .42f,
            lift: .26f, flex: 4, heavy: 1.3f,
            fallen: s with { HipY = -.7f, HipRoll = 22, HipPitch = 4, HeadPitch = 40, HeadYaw = 10, HeadRoll = 14,
                LX = .5f, RX = .3f, LZ = .3f, RZ = .4f, PawL = new(.2f, 0, .6f), PawR = new(.1f, 0, .7f),
                HandLPitch = -20, HandRPitch = -44, HandLYaw = 30, HandRYaw = 40, TailPitch = 0 });
        // The first pose winds up and the second strikes: the right paw goes from 1.0 high to .02
        // and reaches .95 forward, while the hips travel from -.2 to .32 and the spine swings from
        // -14 to 14.
        clips["attack1"] = Blow(b, s,
            s with
            {
                HipPitch = -18, HipZ = -.2f, SpineYaw = -14, HeadYaw = 30, PawR = new(.2f, 1.0f, .5f), HandsPitch = 22
            },
            s with { HipPitch = 5, HipZ = .32f, SpineYaw = 14, HeadPitch = 10, HeadYaw = -6,
                PawR = new(-.2f, .02f, .95f), PawL = new(0, 0, .1f), HipY = -.18f }, "claw", .56f, .11f, .3f, .5f);
        // Both front paws rise above 1 as the hips tip back 30 degrees, then land together at
        // height 0.
        clips["attack2"] = Blow(b, s,
            s with
            {
                HipPitch = -30, HipZ = -.1f, HipY = -.14f, PawL = new(0, 1.1f, .35f), PawR = new(0, 1.25f, .3f),
                HeadPitch = 12, HandsPitch = 34
            },
            s with
            {
                HipPitch = 6, HipY = -.22f, HipZ = .2f, PawL = new(.1f, 0, .4f), PawR = new(.1f, 0, .4f),
                HeadPitch = 14, HandsPitch = -26
            },
            "stomp", .74f, .13f, .4f, .5f);
        // sunbeam: sits up, opens its wings, gathers the light in the disc and lets it fall forward
        clips["great"] = BossMoves.Great(b, s,
            s with { HipPitch = -14, HipY = -.24f, HeadPitch = -16, HeadYaw = 0, HandsPitch = 22, LZ = .3f, RZ = .3f },
            s with
            {
                HipPitch = -20, HipY = -.30f, HeadPitch = -26, HeadYaw = 0, HandsPitch = 34,
                HandsYaw = -14, LZ = .35f, RZ = .35f
            },
            s with { HipPitch = 2, HipY = -.14f, HipZ = .1f, HeadPitch = 22, HeadYaw = 0,
                HandsPitch = 4, HandsYaw = 30, PawL = new(.12f, 0, .25f), PawR = new(.12f, 0, .2f) },
            "sunbeam", 1.25f, .14f, 1.2f);
        // Crouches with the head down first, then rears with head and paws up, so the contrast
        // carries the rage.
        clips["angry"] = BossMoves.Rage(b, s,
            s with { HipY = -.34f, HeadPitch = 40, HeadYaw = 0, HandsPitch = -34, HandsYaw = 30 },
            s with { HipPitch = -26, HipY = -.14f, HeadPitch = -22, HeadYaw = 0, HandsPitch = 36,
                HandsYaw = -18, PawL = new(0, .8f, .4f), PawR = new(0, .6f, .5f) });
        // it was a statue until you came near
        var statue = s with { HipY = -.76f, HipPitch = 6, HeadPitch = -6, HeadYaw = 0, LX = .25f, RX = .25f, LZ = .35f,
            RZ = .35f, PawL = new(.02f, 0, .62f), PawR = new(.02f, 0, .62f), HandsPitch = -42,
            HandsYaw = 40, TailPitch = 0 };
        // Two equal keys at 0 and .8 keep the statue still. "wake" fires at .85 as the first
        // movement begins, "roar" at 2.1 just before the raised pose at 2.2, and the last key is s
        // at the clip's full length, so it ends in the normal stance.
        clips["spawn"] = new Clip(3.4f).Key(0, statue).Key(.8f, statue)
            .Key(1.1f, statue with { HeadPitch = 4, HeadYaw = 26 })
            .Key(1.7f, s with { HipY = -.12f, HeadYaw = 20 })
            .Key(2.2f, s with
            {
                HipPitch = -12, HeadPitch = -18, HeadYaw = 0, HandsPitch = 34, HandsYaw = -14
            }, Ease.Out)
            .Key(2.7f, s with { HipPitch = -12, HeadPitch = -20, HeadYaw = 0, HandsPitch = 30, HandsYaw = -14 })
            .Key(3.4f, s)
            .On(.85f, "wake").On(2.1f, "roar");
        return clips;
    }
}
