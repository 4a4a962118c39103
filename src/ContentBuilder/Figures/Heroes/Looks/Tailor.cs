/*
 * Cuts reusable garments for a figure by reading the main heights and side offsets from the
 * builder's rig once, then placing stacks of rings relative to them. A garment method picks bones
 * and colour on the shared builder and adds its shapes at once, so the order of calls decides
 * which bones and colour are left for the next shape. Sleeves, trousers, puffs, shoulder plates
 * and limbs are modelled on the left side only and belong inside the caller's Mirrored. Coat
 * tails, bow and streamers mirror themselves, so they must be called outside it.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.BodyParts;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Garments cut to a body's measures. Girth 1 is the fighter's chest.</summary>
public sealed class Tailor
{
    public readonly MeshBuilder B;
    /// <summary>
    /// Hip, Chest, Neck, Arm, Elbow, Wrist and Knee are heights. Shoulder and Leg are sideways
    /// offsets of the left limbs, and Girth is a plain factor.
    /// </summary>
    public readonly float Girth, Hip, Chest, Neck, Shoulder, Arm, Elbow, Wrist, Leg, Knee;

    public Tailor(MeshBuilder b, float girth)
    {
        B = b; Girth = girth;
        // The builder must have its rig before a Tailor is made, as a missing one fails here. The
        // measures are copied, so later changes to the rig do not reach them.
        var r = b.Rig!;
        Hip = r[Bone.Hips].Y; Chest = r[Bone.Chest].Y; Neck = r[Bone.Head].Y;
        Shoulder = r[Bone.ArmL].X; Arm = r[Bone.ArmL].Y; Elbow = r[Bone.ForeL].Y; Wrist = r[Bone.HandL].Y;
        Leg = r[Bone.LegL].X; Knee = r[Bone.ShinL].Y;
    }

    // ---- the trunk ----

    /// <summary>A close shirt or breastplate; swell makes it stand off the body.</summary>
    public void Shirt(uint cloth, float gloss = 0, float swell = 1, float waist = .115f)
    {
        // Swell multiplies the girth: at girth 1 and swell 1.04 the chest ring goes from .185 to
        // .192. The neck ring stays .06 by .05, so the shirt always closes to the same neck.
        float g = Girth * swell;
        B.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(cloth, gloss);
        B.Tube([
            new(0, Hip - .06f, 0, .10f * g, .09f * g), new(0, Hip, 0, .138f * g, .112f * g),
            new(0, Hip + .10f, 0, waist * g, .092f * g),
            new(0, Chest - .08f, .005f, .140f * g, .110f * g), new(0, Chest + .05f, .01f, .185f * g, .138f * g),
            new(0, Chest + .17f, 0, .155f * g, .10f * g), new(0, Neck - .03f, 0, .06f, .05f)
        ], 12, 2);
    }

    public void Belt(uint cloth, uint buckle, float high = .05f, float thick = .026f, float gloss = 0)
    {
        B.On(Bone.Hips).Paint(cloth, gloss); Hoop(B, new(0, Hip + high, 0), .136f * Girth, .112f * Girth, thick);
        // Zero means no buckle, so pure black cannot be used as a buckle colour.
        if (buckle != 0) B.Paint(buckle, .8f).Box(new(0, Hip + high, .128f * Girth), new(.036f, .032f, .014f), .01f);
    }

    /// <summary>A strap from the left shoulder to the right hip.</summary>
    public void Strap(uint color, float gloss = 0, float wide = .022f)
    {
        float g = Girth;
        B.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(color, gloss);
        // Places across and in front grow with the girth to stay on the chest, while the strap's
        // own breadth does not.
        B.Tube([
            new(-.11f * g, Hip + .06f, .095f * g, .012f, wide), new(-.03f * g, Chest - .06f, .132f * g, .012f, wide),
            new(.07f * g, Chest + .07f, .142f * g, .012f, wide), new(.14f * g, Chest + .17f, .07f * g, .012f, wide)
        ], 6, 3);
    }

    /// <summary>A standing collar, open at the throat: a fan of plates round the neck.</summary>
    public void Collar(uint outside, uint inside, float high, float flare, float opening = 50, int plates = 7)
    {
        // The bone is set once, since Paint in the loop changes only the colour.
        B.On(Bone.Chest);
        for (int i = 0; i < plates; i++)
        {
            // Angle 0 is the throat. The defaults spread 7 plates from 50 to 310 degrees, 43.3
            // apart, and at least two are needed because of the division by plates - 1. The factor
            // back grows from .4 in front to 1 behind; at 50 degrees it is .51, so the collar
            // stands about half as high there as at the nape.
            float a = (opening + (360 - 2 * opening) * i / (plates - 1)) * MathF.PI / 180, x = MathF.Sin(a),
                z = MathF.Cos(a), back = .7f + .3f * -z;
            // Inside colours only the two upper rings. The vector at the end runs round the neck,
            // so the plates lie broad side on.
            B.Paint(outside).Tube([
                new(x * .085f, Neck - .06f, z * .08f - .01f, .055f, .012f),
                new(x * (.10f + flare * .5f), Neck + high * .45f * back, z * (.10f + flare * .5f) - .01f, .062f, .012f),
                new(x * (.11f + flare), Neck + high * back, z * (.11f + flare) - .01f, .040f, .008f, inside),
                new(x * (.115f + flare), Neck + high * 1.08f * back, z * (.115f + flare) - .01f, .006f, .004f, inside)
            ], 6, 1, new Vector3(z, 0, -x));
        }
    }

    /// <summary>Tufts of fur over the shoulders, open below the chin.</summary>
    public void Fur(uint color, float wide = .30f, float drop = .14f, int tufts = 13)
    {
        B.On(Bone.Chest).Paint(color);
        uint tip = MeshBuilder.Mix(color, 0xffffff, .35f);
        for (int i = 0; i < tufts; i++)
        {
            // The tufts cover .105 to .895 of a turn, about 38 to 322 degrees, and need a count of
            // at least two. Odd ones are a tenth shorter, which breaks up the edge; with an odd
            // count both ends by the chin are full ones.
            float a = (.105f + .79f * i / (tufts - 1)) * MathF.Tau, x = MathF.Sin(a), z = MathF.Cos(a),
                w = wide * Girth * (i % 2 == 0 ? 1 : .9f);
            B.Tube([
                new(x * .08f, Neck - .02f, z * .07f, .05f, .05f),
                new(x * w * .75f, Neck - .04f, z * w * .62f, .085f, .055f),
                new(x * w * 1.08f, Neck - .04f - drop, z * w * .85f, .004f, .004f, tip)
            ], 6, 2, new Vector3(z, 0, -x));
        }
    }

    // ---- below the belt ----

    /// <summary>A skirt that swings with the thighs; rings count down from the waist as part of its length.</summary>
    public void Skirt(float length, float flare, uint cloth, uint hem, uint lining, int pleats = 28, float depth = .08f)
    {
        // Remembers where the skirt's vertices begin, so that the pass below leaves earlier
        // garments alone.
        int first = B.Vertices.Count;
        float top = Hip + .05f, w = .118f * Girth + .012f;
        B.On(Bone.Hips).Paint(cloth);
        // The second ring widens by at least .062, which takes effect for a flare under about .26
        // and keeps a narrow skirt clear of the hips. The last ring turns back up inside the hem
        // to show the lining.
        B.Tube([
            new(0, top, 0, w, w * .92f),
            new(0, top - .06f, 0, w + MathF.Max(flare * .24f, .062f), w + MathF.Max(flare * .24f, .050f)),
            new(0, top - length * .32f, 0, w + flare * .50f, w * .9f + flare * .50f),
            new(0, top - length * .70f, 0, w + flare * .84f, w * .9f + flare * .84f),
            new(0, top - length * .88f, 0, w + flare * .96f, w * .9f + flare * .96f),
            new(0, top - length * .90f, 0, w + flare * .98f, w * .9f + flare * .98f, hem),
            new(0, top - length, 0, w + flare, w * .9f + flare, hem),
            new(0, top - length * .96f, 0, w + flare * .8f, w * .9f + flare * .8f, lining)
        ], pleats, 1, open: true);
        // The tube comes out smooth, and this pass pleats it, skins it and shades it.
        for (int i = first; i < B.Vertices.Count; i++)
        {
            var v = B.Vertices[i];
            // Deep is 0 at the waist and 1 at the hem, so pleats grow downwards. With depth .08,
            // alternate vertices at the hem move out to 1.048 and in to .92 of their distance.
            float deep = (top - v.Pos.Y) / length,
                fold = (i - first) % 2 == 0 ? 1 + depth * .6f * deep : 1 - depth * deep;
            v.Pos.X *= fold; v.Pos.Z *= fold;
            // Packs two bones and a weight: the hips in the low byte, a thigh in the next, the
            // thigh's share out of 255 in the third. For x = .2 halfway down the share is .2 * 4.2
            // * .5 = .42, stored as 107, and it stops at .72. It is 0 on the middle line, so
            // changing from one thigh to the other there makes no tear.
            v.Skin = (uint)Bone.Hips | (uint)(v.Pos.X > 0 ? Bone.LegL : Bone.LegR) << 8 | (uint)(
                Math.Clamp(MathF.Abs(v.Pos.X) * 4.2f * deep, 0, .72f) * 255) << 16;
            // Inward folds are darkened. The colour is unpacked from bytes to the range 0 to 1,
            // scaled and packed again; at the waist the fold is 1 and the colour stays.
            if (fold < 1)
                v.Color = MeshBuilder.Pack((v.Color & 255) / 255f * .88f, (v.Color >> 8 & 255) / 255f * .82f,
                    (v.Color >> 16 & 255) / 255f * .88f, 1);
            B.Vertices[i] = v;
        }
    }

    /// <summary>Coat skirts: a panel on each side, open in front.</summary>
    public void CoatTails(float length, uint cloth, uint hem, float wide = .13f, float out_ = .10f)
    {
        B.Mirrored(() =>
        {
            B.On(Bone.Hips, Bone.LegL).Paint(cloth);
            // The panel is centred just outside the thigh and moves outwards by out_ on its way
            // down, which leaves the front open between the two sides.
            float x = Leg + .02f;
            B.Tube([
                new(x - .02f, Hip + .06f, .03f, .075f * Girth, .065f),
                new(x + out_ * .4f, Hip - length * .3f, .015f, .065f, wide * .85f),
                new(x + out_ * .8f, Hip - length * .7f, -.01f, .05f, wide),
                new(x + out_, Hip - length * .94f, -.02f, .045f, wide * 1.02f, hem),
                new(x + out_, Hip - length, -.02f, .02f, wide * .8f, hem)
            ], 10, 2);
        });
    }

    /// <summary>A hanging cloth in front.</summary>
    public void Apron(float length, uint cloth, uint hem, float wide = .08f, bool pointed = true)
    {
        B.On(Bone.Hips).Paint(cloth);
        // Only the top ring follows the girth; the lower ones hang at a fixed distance in front.
        // With the default breadth the end is .006 wide when pointed and .068 when blunt.
        B.Tube([
            new(0, Hip + .04f, .118f * Girth, wide * .8f, .012f), new(0, Hip - length * .45f, .155f, wide, .012f),
            new(0, Hip - length * .80f, .158f, wide * .95f, .010f, hem),
            new(0, Hip - length, .155f, pointed ? .006f : wide * .85f, .008f, hem)
        ], 8, 2);
    }

    /// <summary>Wide trousers gathered below the knee.</summary>
    public void Baggy(uint cloth, uint cuff, float wide = 1)
    {
        B.On(Bone.LegL, Bone.ShinL).Paint(cloth);
        // Wide swells just the three middle rings. The waist and cuff keep their size, so the
        // cloth still meets the hips and the shin.
        B.Tube([
            new(Leg * .95f, Hip + .03f, 0, .09f, .10f), new(Leg + .01f, Hip - .10f, 0, .115f * wide, .125f * wide),
            new(Leg + .02f, Knee + .04f, .01f, .135f * wide, .145f * wide),
            new(Leg + .01f, Knee - .06f, 0, .12f * wide, .13f * wide),
            new(Leg, Knee - .11f, -.005f, .07f, .075f, cuff), new(Leg, Knee - .14f, -.005f, .06f, .065f, cuff)
        ], 10, 2);
    }

    // ---- arms ----

    /// <summary>A sleeve that widens from the elbow and hangs down.</summary>
    public void WideSleeve(uint cloth, uint hem, float hang = .14f)
    {
        B.On(Bone.ArmL, Bone.ForeL).Paint(cloth);
        float x = Shoulder;
        // Hang moves the cuff backwards and deepens it together. With .20 the centre goes to -.104
        // and the half depth to .184, so the front stays near .08 while the back reaches -.288.
        // The last ring goes up inside to close the mouth.
        B.Tube([
            new(x - .03f, Arm + .05f, 0, .05f, .055f), new(x, Arm - .02f, 0, .075f, .075f),
            new(x, Elbow + .03f, 0, .068f, .075f),
            new(x, (Elbow + Wrist) / 2 + .03f, -hang * .42f, .075f, .06f + hang * .50f),
            new(x, Wrist + .075f, -hang * .52f, .082f, .06f + hang * .62f),
            new(x, Wrist + .070f, -hang * .52f, .084f, .062f + hang * .62f, hem),
            new(x, Wrist + .035f, -hang * .52f, .084f, .062f + hang * .60f, hem),
            new(x, Wrist + .05f, -hang * .3f, .04f, .05f, hem)
        ], 10);
    }

    public void Puff(uint cloth, uint band, float size = 1)
    {
        B.Between(Bone.Chest, Bone.ArmL, .6f).Paint(cloth, .2f);
        float x = Shoulder + .03f;
        // Size acts on the three middle rings; the band and the top stay fixed so that the puff
        // joins the arm and the shoulder.
        B.Tube([
            new(x + .02f, Arm - .13f, 0, .05f, .055f, band), new(x + .02f, Arm - .09f, 0, .085f * size, .092f * size),
            new(x, Arm - .01f, 0, .10f * size, .108f * size), new(x - .03f, Arm + .06f, 0, .07f * size, .075f * size),
            new(x - .06f, Arm + .08f, 0, .02f, .02f)
        ], 10, 2);
    }

    /// <summary>Shoulder plates, one over another; spike lifts their rim.</summary>
    public void Plates(uint metal, uint trim, float size = 1, float spike = 0, float gloss = .8f)
    {
        B.Between(Bone.Chest, Bone.ArmL, .55f).Paint(metal, gloss);
        float x = Shoulder, y = Arm, s = size;
        B.Tube([
            new(x + .07f * s, y - .12f * s, 0, .085f * s, .105f * s),
            new(x + .05f * s, y - .05f * s, 0, .112f * s, .132f * s),
            new(x + .02f, y + .04f * s, 0, .10f * s, .118f * s),
            new(x - .02f, y + .095f * s, 0, .05f * s, .06f * s), new(x - .035f, y + .105f * s, 0, .01f, .01f)
        ], 12, 2);
        B.Paint(trim, .8f); Hoop(B, new(x + .072f * s, y - .115f * s, 0), .088f * s, .108f * s, .014f);
        // A positive spike adds a separate horn, and the plate keeps its shape. With .10 the tip
        // lies .17 outside the shoulder and .18 above it.
        if (spike > 0)
            B.Paint(trim, .6f).Tube([
                new(x + .06f, y + .02f, 0, .05f, .05f),
                new(x + .10f + spike * .5f, y + .06f + spike * .4f, -.01f, .032f, .035f),
                new(x + .10f + spike * .7f, y + .08f + spike, -.03f, .002f, .002f)
            ], 7, 2);
    }

    // ---- things behind and at the side ----

    public void Quiver(uint leather, uint feathers)
    {
        B.On(Bone.Chest).Paint(leather);
        B.Tube([new(-.10f, Chest - .16f, -.19f, .04f, .04f), new(-.02f, Chest + .02f, -.20f, .055f, .055f),
            new(.08f, Chest + .20f, -.19f, .06f, .06f)], 8);
        for (int i = 0; i < 4; i++)
        {
            // The remainder and the whole-number division set four arrows in a square: x is .07 or
            // .115, z is -.21 or -.165.
            float x = .07f + i % 2 * .045f, z = -.21f + i / 2 * .045f;
            B.Paint(0xe8d8b0)
                .Tube([new(x, Chest + .18f, z, .008f, .008f), new(x + .05f, Chest + .30f, z, .008f, .008f)], 5);
            B.Paint(i % 2 == 0 ? feathers : 0xfff4e2).Tube([
                new(x + .04f, Chest + .26f, z, .004f, .004f), new(x + .055f, Chest + .31f, z, .028f, .008f),
                new(x + .08f, Chest + .37f, z, .016f, .006f), new(x + .085f, Chest + .38f, z, .002f, .002f)
            ], 5);
        }
    }

    /// <summary>A great bow behind the waist.</summary>
    public void Bow(uint cloth, uint light, float size = 1, float high = .08f)
    {
        // Girth pushes the bow back so that it clears the waist: at 1 it lies at z = -.15.
        float y = Hip + high, z = -.12f * Girth - .03f;
        B.On(Bone.Hips).Paint(cloth).Mirrored(() =>
        {
            B.Tube([
                new(.01f, y, z, .02f, .03f), new(.10f * size, y + .05f * size, z - .03f, .075f * size, .04f),
                new(.21f * size, y + .09f * size, z - .03f, .10f * size, .045f, light),
                new(.25f * size, y + .10f * size, z - .02f, .06f * size, .02f, light)
            ], 8, 2, Vector3.UnitY);
            B.Tube([
                new(.02f, y, z, .03f, .012f), new(.08f * size, y - .14f * size, z - .06f, .05f * size, .012f),
                new(.13f * size, y - .34f * size, z - .08f, .065f * size, .012f, light),
                new(.14f * size, y - .40f * size, z - .08f, .01f, .008f, light)
            ], 8, 2);
        });
        // The knot sits on the middle line, so it is added once, outside Mirrored.
        B.Paint(light).Ball(new(0, y, z - .03f), new(.045f, .05f, .035f), 8, 5);
    }

    /// <summary>Two long streamers that fly behind.</summary>
    public void Streamers(uint cloth, uint tip, float length = .8f, float wide = .055f)
    {
        // The streamers hang on the four cape bones and so move as a cloak does. Callers must
        // choose a bone again before adding anything to the trunk.
        B.On(Bone.Cape0, Bone.Cape1, Bone.Cape2, Bone.Cape3).Paint(cloth);
        float y = Neck - .05f;
        B.Mirrored(() => B.Tube([
            new(.04f, y, -.10f, wide * .7f, .014f), new(.08f, y - length * .3f, -.17f, wide, .012f),
            new(.12f, y - length * .7f, -.20f, wide * 1.15f, .010f),
            new(.14f, y - length * .92f, -.21f, wide * 1.1f, .010f, tip),
            new(.15f, y - length, -.21f, .006f, .006f, tip)
        ], 8, 2));
    }

    public void Cloak(uint cloth, uint hem, float wide = .36f, float low = .30f, bool rags = false)
    {
        B.On(Bone.Cape0, Bone.Cape1, Bone.Cape2, Bone.Cape3).Paint(cloth);
        // Cape does the modelling; the shoulder and neck measures fit its upper edge to the body.
        Cape(B, Shoulder * .88f, wide, cloth, hem, Neck - .05f, low, rags);
    }

    /// <summary>Bare or clothed arms with gloves, legs with boots.</summary>
    public void Limbs(uint sleeve, uint glove, uint leg, uint boot, uint trim, float gloss,
        float arm = .055f, float bootSize = .088f)
    {
        // BodyParts.Arm and BodyParts.Leg are the methods, while plain Arm and Leg in this class
        // are measures.
        BodyParts.Arm(B, Shoulder, sleeve, arm);
        // The gauntlet is 1.28 times the arm, for example .069 over .054, so that it covers the
        // sleeve.
        Gauntlet(B, Shoulder, glove, trim, gloss, arm * 1.28f);
        // Leg draws in the current colour, so the paint has to come right before it, after the
        // gauntlet has used its own.
        B.Paint(leg); BodyParts.Leg(B, Leg, Girth > .85f ? .077f : .074f);
        Boot(B, Leg, boot, trim, gloss, bootSize);
    }
}
