/*
 * Models the pieces of a hero's body as tubes, balls and decals on a MeshBuilder. The builder
 * carries the state: Place moves what follows, On picks its bones and Paint its colour, so the
 * order of calls matters and a part leaves its bones and paint behind. Lock, Hoop and Cape pick no
 * bones of their own; the caller does so first. Leg, Boot, Arm, Gauntlet and the hands take their
 * heights from Rig, which must be set, and name left bones only, so their x belongs on the +X
 * side.
 */
using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Parts that all heroes share: face, hair, limbs, boots, hands.</summary>
public static class BodyParts
{
    /// <summary>Models on the head, which is drawn for a neck at 1.35, whatever the body's height.</summary>
    public static void OnHead(MeshBuilder b, Action part)
    {
        // The default BodyPlan has its neck at .09 + .35 + .37 + .12 + .16 + .26 = 1.35 and so is
        // not moved; a neck at 1.50 lifts the part by .15. Afterwards Place is the identity, not
        // what it was before, so calls can't be nested in another placing.
        b.Place = Matrix4x4.CreateTranslation(0, b.Rig![Bone.Head].Y - 1.35f, 0);
        b.On(Bone.Head);
        part();
        b.Place = Matrix4x4.Identity;
    }

    /// <summary>What follows is modelled about the weapon hand.</summary>
    public static void Weapon(MeshBuilder b)
    {
        // Place stays set on return, so the caller has to reset it before modelling anything in
        // body space. The weapon rests where the right hand does.
        b.Place = Matrix4x4.CreateTranslation(b.Rig![Bone.Weapon]);
        b.On(Bone.Weapon);
    }

    /// <summary>Skin never gets as dark as cloth.</summary>
    public const float SkinGlow = .30f;

    /// <param name="smile">Half the mouth's width; a bold smile also has bold brows.</param>
    public static void Face(MeshBuilder b, uint skin, uint iris, uint brow, bool man, float smile)
    {
        // Heights here are absolute, for a neck at 1.35, and Place is left alone, so other bodies
        // need this called through OnHead.
        b.On(Bone.Head).Paint(skin, 0, SkinGlow);
        float jaw = man ? 1 : .9f;
        b.Canvas(() => b.Tube([
            new(0, 1.352f, .085f, .022f, .02f), new(0, 1.372f, .075f, .060f * jaw, .055f),
            new(0, 1.42f, .040f, .118f * jaw, .122f), new(0, 1.49f, .008f, .166f, .168f),
            new(0, 1.56f, -.004f, .180f, .180f),
            new(0, 1.64f, -.012f, .168f, .172f), new(0, 1.71f, -.015f, .12f, .125f), new(0, 1.75f, -.015f, .03f, .03f)
        ], 20, 2));
        b.Tube([new(0, 1.26f, -.01f, .055f, .052f), new(0, 1.40f, .005f, .05f, .05f)], 8);
        b.Paint(MeshBuilder.Mix(skin, 0xc0605a, .5f), 0, .2f, 0).Decal(0, 1.462f, .009f, .006f, .004f);
        b.Mirrored(() =>
        {
            // The eye is stacked from the dark rim to the white glint, and the fifth number rises
            // with it in steps of .002, from .003 to .013. Keep that order when adding a shape.
            // The bright iris is smaller and sits .012 lower than the dark one, which leaves the
            // dark showing mostly above it.
            float h = man ? .046f : .056f, x = .074f, y = 1.515f;
            b.Paint(0x3a2030, 0, .0f, 0).Decal(x + .003f, y + .006f, .046f, h + .006f, .003f, cut: -.55f);
            b.Paint(0xffffff, 0, .7f, 0).Decal(x, y - .003f, .039f, h - .004f, .005f);
            b.Paint(MeshBuilder.Mix(iris, 0x101030, .45f), 0, .4f, 0)
                .Decal(x - .004f, y - .002f, .028f, h - .005f, .007f);
            b.Paint(iris, 0, .9f, 0).Decal(x - .004f, y - .014f, .021f, h * .58f, .009f);
            b.Paint(0x181028, 0, 0, 0).Decal(x - .004f, y + .002f, .012f, h * .42f, .011f);
            b.Paint(0xffffff, 0, 1, 0).Decal(x + .007f, y + .018f, .010f, .012f, .013f);
            b.Paint(0x3a2030, 0, 0, 0).Decal(x + .006f, y + h - .002f, .050f, .011f, .008f, -.05f, pinch: .5f);
            b.Paint(brow, 0, 0, 0).Decal(x + .004f, y + h + (man ? .026f : .034f), .042f,
                man ? .010f : .007f, .006f, smile * 6, pinch: .6f);
            b.Paint(0xff9a86, 0, .2f, 0).Decal(x + .036f, 1.455f, .022f, .012f, .003f);
        });
        b.Paint(0xa8433c, 0, 0, 0);
        // A smile of .014 or less stays closed and is only the stroke. At .03 the mouth opens by
        // .016, and the middle of the stroke goes down by .0135 and back up by .008.
        float open = MathF.Max(0, smile - .014f);
        if (open > 0) b.Decal(0, 1.421f, smile * .92f, open, .004f, MathF.PI, cut: 0);
        b.Stroke(new(-smile, 1.424f), new(0, 1.424f - smile * .45f + open * .5f), new(smile, 1.424f), .0038f);
    }

    /// <summary>A tapering lock of hair through three points, darker at the root and lit at the tip.</summary>
    public static void Lock(MeshBuilder b, float x0, float y0, float z0, float x1, float y1, float z1,
        float x2, float y2, float z2, float w)
    {
        // The colour last painted is the hair's, so Paint comes before Lock. The shine lies on the
        // ring before the end; the end itself has the plain colour again.
        uint root = MeshBuilder.Mix(b.Color, 0x6a2a50, .16f), shine = Shine(b.Color);
        b.Tube([
            new(x0, y0, z0, w * .55f, w * .45f, root),
            new((x0 + x1) / 2, (y0 + y1) / 2 + .01f, (z0 + z1) / 2, w * .95f, w * .6f, b.Color),
            new(x1, y1, z1, w * .8f, w * .45f, shine), new(x2, y2, z2, .003f, .003f, b.Color)
        ], 7, 2);
    }

    /// <summary>Light hair shines white, dark hair in its own colour.</summary>
    static uint Shine(uint hair)
    {
        // The factor is capped at 1 / most so that no channel passes 255 and spills into the next
        // one. For 0x804020, most is .50 and the factor 1.45, giving 185, 92 and 46, then about 9%
        // white. Black divides by zero, but the cap of 1.45 holds and it stays black. The top byte
        // must be 0, as red is read without a mask.
        float most = Math.Max(hair >> 16, Math.Max(hair >> 8 & 255, hair & 255)) / 255f,
            more = MathF.Min(1.45f, 1 / most);
        uint Part(int shift) => (uint)((hair >> shift & 255) * more) << shift;
        return MeshBuilder.Mix(Part(16) | Part(8) | Part(0), 0xffffff, .36f * most * most);
    }

    /// <summary>
    /// Takes the radii of the limb it goes round. With r = .012 its edges lie .007 inside that
    /// surface and its middle .006 outside, so no gap shows.
    /// </summary>
    public static void Hoop(MeshBuilder b, Vector3 at, float w, float d, float r) =>
        b.Tube([
            new(at.X, at.Y - r, at.Z, w - r * .6f, d - r * .6f),
            new(at.X, at.Y - r * .7f, at.Z, w + r * .5f, d + r * .5f),
            new(at.X, at.Y + r * .7f, at.Z, w + r * .5f, d + r * .5f),
            new(at.X, at.Y + r, at.Z, w - r * .6f, d - r * .6f)
        ], 14);

    /// <summary>
    /// Heights are fixed numbers and not read from Rig; for a taller body, up lifts the whole torso
    /// without stretching it.
    /// </summary>
    public static void Torso(MeshBuilder b, uint cloth, float up = 0)
    {
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(cloth);
        b.Tube([
            new(0, .75f + up, 0, .10f, .09f), new(0, .80f + up, 0, .135f, .108f), new(0, .90f + up, 0, .115f, .09f),
            new(0, 1.0f + up, 0, .135f, .105f), new(0, 1.14f + up, .0f, .185f, .13f),
            new(0, 1.26f + up, 0, .155f, .10f), new(0, 1.32f + up, 0, .06f, .05f)
        ], 12, 2);
    }

    public static void Cape(MeshBuilder b, float top, float bottom, uint color, uint hem,
        float high, float low, bool rags = false)
    {
        // Remembers where the cape starts, so that the folding below leaves earlier vertices
        // alone.
        int first = b.Vertices.Count;
        float h = high - low;
        b.Tube([
            new(0, high, -.10f, top * .8f, .03f, color), new(0, high - h * .10f, -.155f, top * 1.1f, .03f, color),
            new(0, high - h * .4f, -.19f, (top + bottom) * .5f, .022f, color),
            new(0, high - h * .75f, -.21f, bottom * .95f, .02f, color), new(0, low, -.22f, bottom, .014f, hem)
        ], 18, 3);
        // folds, and a jagged hem for rags
        for (int i = first; i < b.Vertices.Count; i++)
        {
            var v = b.Vertices[i];
            // Runs from 0 at the top to 1 at the hem, so high must be above low. It is taken
            // before the hem is lifted, which changes Y.
            float t = (high - v.Pos.Y) / h;
            // Folds grow from nothing at the top. The second term brings the sides forward round
            // the body: at x = .3 by .081 at the top and half that at the hem.
            v.Pos.Z += MathF.Sin(v.Pos.X * 34) * .022f * t - v.Pos.X * v.Pos.X * -.9f * (1 - t * .5f);
            if (t > .9f) v.Pos.Y += (rags ? MathF.Abs(MathF.Sin(v.Pos.X * 19)) * .16f : v.Pos.X * v.Pos.X * 1.0f);
            b.Vertices[i] = v;
        }
    }

    /// <summary>
    /// Sets no paint and takes the last one. The lowest ring is fixed at .1, so the knee has to be
    /// above .2 for the rings to keep going down.
    /// </summary>
    public static void Leg(MeshBuilder b, float x, float r)
    {
        float hip = b.Rig![Bone.LegL].Y, knee = b.Rig[Bone.ShinL].Y;
        b.On(Bone.LegL, Bone.ShinL);
        b.Tube([
            new(x * .95f, hip + .03f, 0, r * .9f, r), new(x, hip - .08f, 0, r * 1.08f, r * 1.18f),
            new(x, knee + .08f, .005f, r * .85f, r * .9f), new(x, knee, .012f, r * .78f, r * .85f),
            new(x, knee - .1f, -.01f, r * .8f, r * .88f), new(x, .1f, -.01f, r * .5f, r * .55f)
        ], 10, 2);
    }

    public static void Boot(MeshBuilder b, float x, uint color, uint trim, float gloss, float r)
    {
        float knee = b.Rig![Bone.ShinL].Y;
        b.On(Bone.ShinL).Paint(color, gloss);
        b.Tube([
            new(x, .07f, -.005f, r * .75f, r * .8f), new(x, .16f, -.01f, r * .78f, r * .85f),
            new(x, knee - .12f, -.008f, r * 1.05f, r * 1.12f),
            new(x, knee - .03f, .0f, r * 1.12f, r * 1.15f), new(x, knee + .02f, .03f, r * .7f, r * .8f)
        ], 12, 2);
        b.Paint(trim, .8f); Hoop(b, new(x, knee - .035f, 0), r * 1.13f, r * 1.16f, .012f);
        b.Ball(new(x, knee + .01f, r * .95f), new(r * .55f, r * .65f, r * .4f), 8, 5);
        // The shoe turns with the foot while the shaft and knee cap follow the shin. Its rings
        // reach above the shaft's lower end at .07, which hides the joint. From heel to ball,
        // height and upright radius are equal (.058 and .058), which puts the sole on the ground.
        b.On(Bone.FootL).Paint(color, gloss);
        b.Tube([
            new(x, .05f, -.085f, .035f, .035f), new(x, .055f, -.05f, r * .75f, .055f),
            new(x, .058f, .04f, r * .85f, .058f), new(x + .005f, .045f, .13f, r * .9f, .045f),
            new(x + .005f, .034f, .19f, r * .6f, .03f), new(x, .03f, .21f, .01f, .01f)
        ], 10, 2);
    }

    /// <summary>
    /// The first ring lies .02 further in and .045 above the shoulder joint, to run into the torso.
    /// </summary>
    public static void Arm(MeshBuilder b, float x, uint color, float r)
    {
        float s = b.Rig![Bone.ArmL].Y, e = b.Rig[Bone.ForeL].Y, h = b.Rig[Bone.HandL].Y;
        b.On(Bone.ArmL, Bone.ForeL).Paint(color);
        b.Tube([
            new(x - .02f, s + .045f, 0, r * .7f, r * .7f),
            new(x, s, 0, r * 1.15f, r * 1.15f), new(x, (s + e) / 2, 0, r, r),
            new(x, e, 0, r * .85f, r * .85f), new(x, e - .07f, 0, r * .9f, r * .9f), new(x, h, 0, r * .6f, r * .6f)
        ], 9, 2);
    }

    public static void Gauntlet(MeshBuilder b, float x, uint color, uint trim, float gloss, float r)
    {
        float e = b.Rig![Bone.ForeL].Y, h = b.Rig[Bone.HandL].Y;
        b.On(Bone.ForeL).Paint(color, gloss);
        b.Tube([
            new(x, h + .015f, 0, r * .72f, r * .72f), new(x, h + .08f, 0, r * .9f, r * .9f),
            new(x, e - .05f, 0, r * 1.15f, r * 1.2f), new(x, e - .02f, 0, r * .8f, r * .8f)
        ], 10, 2);
        b.Paint(trim, .8f); Hoop(b, new(x, e - .05f, 0), r * 1.15f, r * 1.2f, .011f);
        // The hand comes with the gauntlet, so no Palm or Fist is to be added. The fist's top, at
        // h + .032, covers the gauntlet's lower end at h + .015.
        Fist(b, x, color);
    }

    /// <summary>A closed fist, a little too big, so that it reads from afar.</summary>
    /// <summary>An open hand with its fingers at ease.</summary>
    public static void Palm(MeshBuilder b, float x, uint color)
    {
        float h = b.Rig![Bone.HandL].Y;
        b.On(Bone.HandL).Paint(color, .2f);
        b.Tube([
            new(x, h + .02f, 0, .024f, .030f), new(x, h - .020f, 0, .030f, .046f),
            new(x - .004f, h - .060f, 0, .026f, .050f), new(x - .006f, h - .075f, 0, .016f, .044f)
        ], 8, 2);
        for (int i = 0; i < 4; i++)
        {
            // Fingers start inside the palm at z = .036, .012, -.012 and -.036 and spread by 1.35
            // towards the tips; the middle two are longer.
            float z = .036f - i * .024f, wide = z * 1.35f, length = i is 1 or 2 ? .070f : .056f;
            b.Tube([
                new(x - .004f, h - .062f, z, .0135f, .0135f),
                new(x - .008f, h - .080f - length * .5f, wide, .0125f, .0125f),
                new(x - .022f, h - .080f - length, wide, .008f, .008f)
            ], 6, 2);
        }
        b.Tube([
            new(x - .004f, h - .010f, .034f, .016f, .016f), new(x - .010f, h - .034f, .064f, .015f, .015f),
            new(x - .016f, h - .066f, .080f, .008f, .008f)
        ], 6, 2);
    }

    public static void Fist(MeshBuilder b, float x, uint color)
    {
        float h = b.Rig![Bone.HandL].Y;
        b.On(Bone.HandL).Paint(color, .2f);
        // Square belongs to the builder and would shape the fingers and later parts too, so it
        // goes back to 2 after the ball.
        b.Square = 2.8f;
        b.Ball(new(x, h - .018f, -.004f), new(.046f, .050f, .050f), 9, 6);
        b.Square = 2;
        for (int i = 0; i < 4; i++) // curled fingers
            b.Tube([
                new(x + .034f, h - .034f, .036f - i * .026f, .008f, .010f),
                new(x + .030f, h - .066f, .038f - i * .027f, .017f, .0155f),
                new(x - .012f, h - .076f, .036f - i * .026f, .016f, .0145f),
                new(x - .040f, h - .052f, .034f - i * .025f, .010f, .011f)
            ], 6, 1, Vector3.UnitZ);
        b.Tube([
            new(x - .02f, h + .005f, .030f, .014f, .014f), new(x - .026f, h - .020f, .055f, .018f, .017f),
            new(x - .040f, h - .046f, .050f, .010f, .010f)
        ], 6, 2);
    }
}
