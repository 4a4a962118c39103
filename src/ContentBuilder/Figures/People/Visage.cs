/*
 * Turns a set of colours and proportions into a modelled head, with y up and positive z towards
 * the viewer of the face. Add is the way in: it builds the skull, neck and ears as solid shapes,
 * then lays age lines, eyes, nose and mouth over them. The flat features are given as x and y with
 * a small lift, and the skull goes first because they are drawn over it. Shared measures tie the
 * parts together: EyeUp places eyes, brows, nose and freckles, while Drop lowers chin and mouth.
 * The builder keeps its paint and cross-section between calls, so the order of calls matters.
 */
using System.Numerics;
using static Brightmere.ContentBuilder.Figures.BodyParts;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A face as a caricaturist would note it down. Shares are of an ordinary face: 1 is as usual.</summary>
sealed record Visage(uint Skin, uint Iris, uint Hair)
{
    // the skull below the eyes, and how far the chin reaches down
    public float Cheeks = 1, Jaw = 1, Chin = 1, Drop;
    /// <summary>Cheeks that stand out, or are hollow.</summary>
    public float Plump;
    /// <summary>The exponent of its cross-section: more than 2 is square.</summary>
    public float Square = 2;
    /// <summary>The whole head against the body.</summary>
    public Vector3 Size = Vector3.One;
    /// <summary>
    /// Neck is a radius in model units, whereas Ears is a share; at 0 or below no ears are built.
    /// </summary>
    public float Neck = .052f, Ears = 1;

    // eyes: half width and height, degrees by which the outer corner is raised, how far each lid is closed
    public float EyeWide = .040f, EyeHigh = .044f, Slant = 3, Lid = .1f, LowLid = .12f, Apart = .074f, EyeUp = 1.515f;
    /// <summary>
    /// Half the width of the whole coloured disc; the dark centre takes .46 of it.
    /// </summary>
    public float Pupil = .030f;
    /// <summary>
    /// An offset in model units from the eye's middle; positive X moves both eyes towards positive
    /// x.
    /// </summary>
    public Vector2 Gaze;
    /// <summary>Laughing eyes are two arcs; sleeping ones hang the other way.</summary>
    public bool Laughs, Sleeps;
    /// <summary>
    /// Thickens and lengthens the upper lash line, and adds two strokes to each closed eye.
    /// </summary>
    public bool Lashes;

    // brows: thickness, degrees (more looks sterner), height above the eye, and how much higher one of them is
    public float Brow = .008f, Frown, BrowUp = .024f, Raised;

    // nose: length below the eyes, how far it stands out, its tip's size, and how much redder that is
    public float NoseDrop = .055f, NoseOut = .020f, NoseTip = .013f, Bridge = .008f, Red = .12f, Hook;

    // mouth: half width, how far corners are up, how far it is open, and how much further up one corner is
    public float Mouth = .032f, Smile = .008f, Open, Skew, MouthUp = 1.413f;
    /// <summary>
    /// Shows only while Open is above 0, since it is cut into the teeth.
    /// </summary>
    public bool Gap;
    /// <summary>
    /// A colour, where 0 means unpainted lips and brings a crease under the mouth instead.
    /// </summary>
    public uint Lips;

    /// <summary>
    /// From above 0 the cheek folds appear, above .3 a fold over the lid, from a third the first
    /// forehead line, from .4 the lines around the eyes.
    /// </summary>
    public float Age;
    public uint Blush = 0xf07060;
    /// <summary>
    /// The blush's share of the skin colour at the middle of each cheek, fading outwards.
    /// </summary>
    public float Rosy = .35f;
    public bool Freckles;
    /// <summary>The shade of a beard that is shaved each morning.</summary>
    public float Stubble;

    /// <summary>
    /// Derived from Skin, so creases and rims follow the complexion.
    /// </summary>
    uint Line => MeshBuilder.Mix(Skin, 0x5a2030, .42f);

    /// <summary>Models face and neck on the head's own bone, for a neck at 1.35.</summary>
    public void Add(MeshBuilder b)
    {
        // Skull sets no paint of its own and relies on this.
        b.Paint(Skin, 0, SkinGlow);
        b.Canvas(() => Skull(b));
        b.Tube([new(0, 1.22f, -.015f, Neck * 1.15f, Neck * 1.05f), new(0, 1.32f, -.01f, Neck, Neck * .95f),
            new(0, 1.42f, .0f, Neck, Neck)], 10, 2);
        if (Ears > 0)
            b.Mirrored(() =>
            {
                // A larger ear also sits further out: at 1 its middle is at x .192, at 2 it is at
                // .204.
                b.Paint(Skin, 0, SkinGlow).Ball(new(.180f + .012f * Ears, 1.505f, -.015f),
                    new(.020f * Ears, .042f * Ears, .028f * Ears), 12, 8);
                // The inner ear is a smaller ball set further forward: at Ears 1 it reaches z
                // .018, past the outer one's .013, and so shows in front.
                b.Paint(MeshBuilder.Mix(Skin, 0xc05040, .4f), 0, .2f, 0).Ball(
                    new(.186f + .015f * Ears, 1.505f, .002f), new(.011f * Ears, .026f * Ears, .016f * Ears), 10, 6);
            });
        Lines(b);
        // Not done with Mirrored, because gaze, highlight and Raised differ between the two sides.
        foreach (int side in (int[])[1, -1]) Eye(b, side);
        Nose(b);
        Smiling(b);
    }

    void Skull(MeshBuilder b)
    {
        // Marks where the skull begins, so that the reshaping and tinting below start from its own
        // vertices.
        var from = b.Count;
        b.Square = Square;
        float d = Drop;
        // Drop fades upwards: the two chin rings take all of it, the jaw .6, the cheeks .2 and the
        // rest none. With .02 the jaw ring goes from 1.415 to 1.403.
        b.Tube([
            new(0, 1.350f - d, .078f, .018f * Chin, .016f), new(0, 1.368f - d, .070f, .060f * Chin, .052f),
            new(0, 1.415f - d * .6f, .040f, .118f * Jaw, .120f), new(0, 1.485f - d * .2f, .010f, .166f * Cheeks, .168f),
            new(0, 1.56f, -.004f, .180f, .180f), new(0, 1.64f, -.012f, .168f, .172f),
            new(0, 1.71f, -.015f, .12f, .125f), new(0, 1.75f, -.015f, .03f, .03f)
        ], 26, 2);
        // Back to the round section, as the nose and neck tubes use the same builder.
        b.Square = 2;
        b.Reshape(from, v =>
        {
            // A positive Plump pushes the cheeks out and forward, a negative one hollows them; the
            // sockets sink by up to .008 whatever its value.
            float near = Near(v.Pos, .105f, 1.445f, .055f), socket = Near(v.Pos, Apart, EyeUp, .045f);
            return v.Pos + new Vector3(MathF.Sign(v.Pos.X) * .012f, 0, .022f) * near * Plump
                - new Vector3(0, 0, .008f) * socket;
        });
        b.Recolor(from.Vertices, v =>
        {
            if (v.Pos.Z < 0) return 0;
            uint tone = MeshBuilder.Mix(Skin, Blush, Rosy * Near(v.Pos, .110f, 1.448f, .042f));
            // Stubble is nil at y 1.455 and above, full at 1.425 and below; at 1.44 it has half
            // its strength.
            float shaved = Math.Clamp((1.455f - v.Pos.Y) / .03f, 0, 1) * Stubble;
            return MeshBuilder.Mix(tone, Hair, shaved);
        });
    }

    /// <summary>
    /// A bell-shaped weight around a spot on both sides of the face: 1 at its middle, about .37 at
    /// distance r, .02 at twice that, and 0 on the back of the head.
    /// </summary>
    static float Near(Vector3 p, float x, float y, float r)
    {
        if (p.Z < 0) return 0;
        float dx = (MathF.Abs(p.X) - x) / r, dy = (p.Y - y) / r;
        return MathF.Exp(-dx * dx - dy * dy);
    }

    void Eye(MeshBuilder b, int side)
    {
        float w = EyeWide, h = EyeHigh;
        (float sin, float cos) = MathF.SinCos(Slant * MathF.PI / 180);
        // from the eye's own place (outwards, up) to the face
        Vector2 At(float u, float v) => new(side * (Apart + u * cos - v * sin), EyeUp + u * sin + v * cos);
        // Height share of an ellipse at u. The Max keeps the root real where the lash line runs
        // past the corners, giving 0 there.
        float Round(float u) => MathF.Sqrt(MathF.Max(0, 1 - u * u / (w * w)));
        // The lid cuts the arch flat: at Lid .1 it stops at .8 of h, at .5 it lies on the eye's
        // middle line.
        float Upper(float u) => MathF.Min(h * MathF.Pow(Round(u), .8f), h * (1 - 2 * Lid));
        float Lower(float u) => MathF.Max(-h * .92f * Round(u), -h * (1 - 2 * LowLid));
        uint ink = MeshBuilder.Mix(0x2c1826, Hair, .12f);

        // The brow sinks a little as the lid closes. Frown 10 with an EyeWide of .04 lowers the
        // inner end by about .008 and raises the outer by .006.
        float brow = EyeUp + h * (1 - Lid * .6f) + BrowUp + (side > 0 ? Raised : 0), tilt = Frown * .0011f;
        b.Paint(Hair, 0, 0, 0);
        b.Stroke(new(side * (Apart - w * .85f), brow - tilt * w * 18 - .002f), new(side * (Apart + w * .2f),
            brow + .016f),
            new(side * (Apart + w * 1.25f), brow + tilt * w * 14 - .008f), Brow, .008f, .35f);

        if (Laughs || Sleeps)
        {
            // The sign turns the arc: up for laughing, down for sleeping. Laughing wins if both
            // are set, and neither draws an eyeball.
            float bow = Laughs ? h * .95f : -h * .55f;
            b.Paint(ink, 0, 0, 0).Stroke(At(-w * 1.05f, -bow * .35f), At(0, bow * 1.1f), At(w * 1.05f, -bow * .35f),
                .0075f);
            if (Lashes)
                for (int i = 0; i < 2; i++)
                    b.Stroke(At(w * (1 - .3f * i), bow * (.28f * i - .25f)), At(w * (1.2f - .25f * i), bow * (.3f * i)),
                        At(w * (1.45f - .3f * i), bow * (.1f + .4f * i)), .0042f);
            return;
        }
        Vector2 Across(float t, float r) => new(-r + 2 * r * t, 0);
        b.Paint(0xfffcf8, 0, .75f, 0)
            .Band(t => At(Across(t, w).X, Lower(Across(t, w).X)), t => At(Across(t, w).X, Upper(Across(t, w).X)),
                .004f);
        // shade of the upper lid
        b.Paint(0xb8a8c8, 0, .6f, 0).Band(t => At(Across(t, w).X, MathF.Max(Lower(Across(t, w).X),
            Upper(Across(t, w).X) - h * .22f)), t => At(Across(t, w).X, Upper(Across(t, w).X)), .005f);
        void Disc(uint color, float glow, float r, float tall, float dy, float lift)
        {
            // At mirrors u for the other eye, so the gaze is mirrored beforehand; both eyes then
            // look the same way instead of apart.
            float x = Gaze.X * side, y = Gaze.Y + dy;
            b.Paint(color, 0, glow, 0).Band(t => Edge(t, -1), t => Edge(t, 1), lift);
            Vector2 Edge(float t, int up)
            {
                // even steps of the angle: round ends
                float u = -MathF.Cos(t * MathF.PI) * r, v = MathF.Sin(t * MathF.PI) * tall * up;
                // Shifts the disc .003 towards the nose, then holds it between the corners.
                u = Math.Clamp(u + x - .003f, -w, w);
                // Trims the disc to the lids. The inner Max matters for a nearly closed eye, where
                // Upper can fall below Lower and Math.Clamp would throw.
                return At(u, Math.Clamp(y + v, Lower(u), MathF.Max(Lower(u), Upper(u))));
            }
        }
        float p = Pupil, q = Pupil * 1.18f;
        // Each layer is lifted more than the last, so later ones lie on top. The iris spans -.94
        // to .54 of q, leaving the darker rim visible mainly above it, like a lid's shadow.
        Disc(MeshBuilder.Mix(Iris, 0x101030, .55f), .4f, p, q, 0, .007f);
        Disc(Iris, .8f, p * .80f, q * .74f, -q * .20f, .009f);
        Disc(MeshBuilder.Mix(Iris, 0xffffff, .35f), .9f, p * .52f, q * .34f, -q * .50f, .010f);
        Disc(0x181028, 0, p * .46f, q * .48f, q * .04f, .011f);
        b.Paint(0xffffff, 0, 1, 0);
        // The offset is added after At and so is not mirrored: the highlight sits towards negative
        // x in both eyes. The Min keeps it below a lowered lid.
        var shine = At(Gaze.X * side, Gaze.Y) + new Vector2(-p * .32f, MathF.Min(q * .42f, Upper(0) - p * .3f));
        b.Decal(shine.X, shine.Y, p * .30f, p * .32f, .014f);

        // lashes
        float thick = Lashes ? .0085f : .0058f, wing = Lashes ? 1.22f : 1.06f;
        // The line thickens outwards from .45 to 1.2 of thick. Its upper edge is stretched only
        // over the outer half, ending at about 1.27 w with Lashes and 1.10 w without.
        b.Paint(ink, 0, 0, 0).Band(t => { float u = Across(t, w * 1.04f).X; return At(u, Upper(u) - .002f); }, t =>
        {
            float u = Across(t, w * 1.04f).X * (t > .5f ? float.Lerp(1, wing, t * 2 - 1) : 1);
            return At(u, Upper(Across(t, w * 1.04f).X) + thick * (.45f + .75f * t));
        }, .012f);
        b.Paint(Line, 0, .1f, 0).Band(t => { float u = Across(t, w).X; return At(u,
            Lower(u) - .0036f * MathF.Sin(MathF.PI * t)); },
            t => { float u = Across(t, w).X; return At(u, Lower(u) + .0014f); }, .012f);
        if (Lid > .16f || Age > .3f)
            b.Stroke(At(-w * .8f, Upper(-w * .5f) + .012f), At(0, Upper(0) + .024f), At(w * 1.1f,
                Upper(w * .7f) + .010f),
                .0026f, .009f);
    }

    void Nose(MeshBuilder b)
    {
        // The tip hangs from EyeUp, so moving the eyes moves the nose too; face is the depth from
        // which NoseOut is measured.
        float tip = EyeUp - NoseDrop, face = .170f;
        uint red = MeshBuilder.Mix(Skin, 0xd84838, Red), bridge = MeshBuilder.Mix(Skin, 0xd84838, Red * .2f);
        bool large = NoseTip > .016f;
        b.Paint(red, 0, SkinGlow, large ? .6f : 0);
        // Rings run from between the eyes down to beneath the tip, reddening on the way. Hook
        // pushes the second ring out fully and the third by half, which makes the hump.
        b.Tube([
            new(0, EyeUp + .026f, face - .012f, Bridge, Bridge, Skin),
            new(0, EyeUp - NoseDrop * .25f, face + NoseOut * (.25f + Hook), Bridge * 1.1f, Bridge, bridge),
            new(0, tip + NoseTip * .8f, face + NoseOut * (.85f + Hook * .5f), NoseTip * .82f, NoseTip * .8f, red),
            new(0, tip, face + NoseOut, NoseTip, NoseTip, red),
            new(0, tip - NoseTip * .75f, face + NoseOut * .7f, NoseTip * .7f, NoseTip * .7f, red),
            new(0, tip - NoseTip, face + NoseOut * .2f, NoseTip * .2f, NoseTip * .2f, red)
        ], 14, 3);
        if (!large)
        {
            // a small one is hardly more than its shade
            b.Paint(Line, 0, .1f, 0).Stroke(new(-NoseTip * .9f, tip - NoseTip * 1.5f), new(0, tip - NoseTip * 2.1f),
                new(NoseTip * .9f, tip - NoseTip * 1.5f), .0034f, .004f);
        }
        // Nostril wings, only for a tip above .014; the default of .013 has none.
        if (NoseTip > .014f)
            b.Mirrored(() => b.Ball(new(NoseTip * .95f, tip - NoseTip * .15f, face + NoseOut * .25f),
                new(NoseTip * .62f, NoseTip * .58f, NoseTip * .8f), 12, 8));
    }

    void Smiling(MeshBuilder b)
    {
        // The mouth follows just over half of Drop. Skew raises the corner at positive x and
        // lowers the other by the same amount.
        float w = Mouth, y = MouthUp - Drop * .55f, left = y + Smile - Skew, right = y + Smile + Skew;
        Vector2 low = new(-w, left), high = new(w, right), middle = new(0, y - Smile);
        // A quadratic Bézier curve from corner to corner. Only the control point moves by down, so
        // the middle sinks by half of it: Open .02 is passed as .04 and opens the mouth by .02.
        Vector2 Curve(float t, float down) => low * (1 - t) * (1 - t) + (middle - new Vector2(0,
            down)) * 2 * t * (1 - t) + high * t * t;
        if (Open > 0)
        {
            b.Paint(0x6a2030, 0, .15f, 0).Band(t => Curve(t, Open * 2), t => Curve(t, 0), .005f, 18);
            b.Paint(0xe07878, 0, .3f, 0).Band(t => Curve(.2f + .6f * t, Open * 1.9f),
                t => Curve(.2f + .6f * t, Open * (1.9f - .9f * MathF.Sin(MathF.PI * t))), .007f);
            // Teeth stop growing once Open passes about .026, so a wide mouth shows more of its
            // dark inside.
            float teeth = MathF.Min(Open * .85f, .022f);
            b.Paint(0xfffaf0, 0, .6f, 0).Band(t => Curve(.08f + .84f * t, teeth), t => Curve(.08f + .84f * t, 0),
                .008f);
            if (Gap)
                b.Paint(0x6a2030, 0, .1f, 0).Band(t => Curve(.46f + .07f * t, teeth), t => Curve(.46f + .07f * t, 0),
                    .010f, 3);
        }
        if (Lips != 0)
        {
            b.Paint(Lips, 0, .2f, 0).Stroke(low * .99f + new Vector2(w * .12f, 0), middle - new Vector2(0,
                Open * 2 + .012f),
                high * .99f + new Vector2(-w * .12f, .012f), .0062f, .007f);
            b.Stroke(low + new Vector2(w * .2f, .002f), middle + new Vector2(0, .010f), high - new Vector2(w * .2f,
                -.002f),
                .0050f, .007f);
        }
        b.Paint(MeshBuilder.Mix(Line, 0x50101c, .5f), 0, 0, 0).Stroke(low, middle, high, .0042f, .009f);
        // the corners' dimples
        b.Stroke(low + new Vector2(-.004f, .006f), low + new Vector2(-.005f, 0), low + new Vector2(.001f, -.005f),
            .0032f, .009f);
        b.Stroke(high + new Vector2(.004f, .006f), high + new Vector2(.005f, 0), high + new Vector2(-.001f, -.005f),
            .0032f, .009f);
        if (Lips == 0)
            b.Paint(Line, 0, .1f, 0).Stroke(new(-w * .35f, y - Smile - Open * 1.1f - .014f),
                new(0, y - Smile - Open * 1.1f - .018f), new(w * .35f, y - Smile - Open * 1.1f - .014f), .0026f, .006f);
    }

    void Lines(MeshBuilder b)
    {
        if (Freckles)
        {
            b.Paint(MeshBuilder.Mix(Skin, 0xa05020, .5f), 0, .1f, 0);
            // Freckles start below the lower lid, whose height depends on whether the eye is
            // laughing.
            float y = EyeUp - (Laughs ? .040f : EyeHigh * (1 - LowLid)) - .013f;
            foreach (var (across, up) in new[] { (.050f, 0f), (.072f, .006f), (.064f, -.014f), (.090f, -.006f) })
                b.Mirrored(() => b.Decal(across, y + up, .0048f, .0042f, .004f));
        }
        if (Age <= 0) return;
        b.Paint(Line, 0, .1f, 0);
        // Lines widen with age: .75 of full width at Age .5, full from 1 on.
        float w = .0036f * MathF.Min(1, .5f + Age * .5f), eye = EyeUp;
        b.Mirrored(() =>
        {
            // from the nose to the corners of the mouth, under the eyes, beside them
            b.Stroke(new(.034f, eye - .052f), new(.066f, eye - .064f), new(Mouth + .030f, 1.412f - Drop * .5f), w,
                .004f);
            // Leaves only this mirrored block; the forehead lines below are still drawn.
            if (Age < .4f) return;
            b.Stroke(new(Apart - .030f, eye - EyeHigh - .010f), new(Apart, eye - EyeHigh - .026f),
                new(Apart + .034f, eye - EyeHigh - .008f), w * .9f, .004f);
            for (int i = -1; i <= 1; i++)
                b.Stroke(new(Apart + EyeWide + .012f, eye + i * .008f), new(Apart + EyeWide + .022f, eye + i * .013f),
                    new(Apart + EyeWide + .034f, eye + i * .020f), w * .7f, .004f);
        });
        // The cast rounds down: Age .3 gives no forehead line, .5 one, .7 two and 1 three.
        for (int i = 0; i < (int)(Age * 3); i++)
            b.Stroke(new(-.072f + i * .010f, 1.608f + i * .018f), new(.004f, 1.618f + i * .018f),
                new(.070f - i * .012f, 1.606f + i * .018f), w * .8f, .004f);
    }
}
