/*
 * Models the masks that a figure can wear, each as a set of tubes, balls and flat decals at fixed
 * head coordinates. Add picks the method for the wanted mask. That method first lays down a curved
 * base, through Plate or, for the knight, a whole helm, and makes it the canvas; decals give only
 * x and y and lie on that surface, so the base must come before them. Eyes and Ear are shared
 * helpers that build both sides in one call. Paint stays in force until it is changed, and several
 * shapes rely on the colour set before them.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.BodyParts;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Twelve masks on the shared head; each is known by its outline.</summary>
public static class Masks
{
    const uint Gold = 0xf2b63c, Ink = 0x2a1830;

    /// <summary>
    /// Adds one mask to whatever the builder already holds. Apart from a single call in Fox, no
    /// bone is chosen here, so the caller should have the head's bone current.
    /// </summary>
    public static void Add(MeshBuilder b, Mask mask)
    {
        // A value without a case adds nothing and raises no error, so a new Mask member needs its
        // own line here.
        switch (mask)
        {
            case Mask.Fox: Fox(b); break;
            case Mask.Owl: Owl(b); break;
            case Mask.Oni: Oni(b); break;
            case Mask.Moon: Moon(b); break;
            case Mask.Knight: Knight(b); break;
            case Mask.Cat: Cat(b); break;
            case Mask.Skull: Skull(b); break;
            case Mask.Bird: Bird(b); break;
            case Mask.Sun: Sun(b); break;
            case Mask.Jester: Jester(b); break;
            case Mask.Dragon: Dragon(b); break;
            case Mask.Ice: Ice(b); break;
        }
    }

    /// <summary>The plate over the face that the features are drawn on.</summary>
    static void Plate(MeshBuilder b, uint color, float gloss = .1f, float chin = 1, float lift = 0) =>
        b.Paint(color, gloss, .12f).Canvas(() => b.Tube([
            new(0, 1.352f, .085f, .03f, .035f), new(0, 1.372f, .075f, .070f * chin, .085f),
            new(0, 1.42f, .055f, .128f * chin, .143f + lift), new(0, 1.49f, .035f, .176f, .170f + lift),
            new(0, 1.56f, .030f, .188f, .176f + lift), new(0, 1.63f, .022f, .178f, .180f + lift),
            new(0, 1.68f, .01f, .140f, .165f + lift), new(0, 1.71f, .0f, .06f, .09f)
        ], 20, 2));

    /// <summary>A dark slit with a light in it.</summary>
    static void Eyes(MeshBuilder b, uint light, float w = .044f, float h = .026f, float tilt = .35f,
        float x = .074f, float y = 1.515f, float pupil = .4f, float pinch = .35f) =>
        b.Mirrored(() =>
    {
        // The three layers are kept apart by their lift of .006, .010 and .013; at equal lift they
        // would fight for the same surface. With the default size the dark slit is .044 by .026
        // and the light in it about .027 by .016.
        b.Paint(Ink, 0, 0, 0).Decal(x, y, w, h, .006f, tilt, pinch: pinch);
        // The light is moved .004 towards the nose and the pupil .006, which gives the eyes their
        // inward gaze. Both figures are for the side with positive x and are mirrored.
        b.Paint(light, 0, 1, 0).Decal(x - .004f, y, w * .62f, h * .62f, .010f, tilt, pinch: pinch);
        // A pupil of 0 leaves this layer out, as Ice does. Otherwise it scales the width alone:
        // Cat's .8 on a .052 eye gives about .010. Tilt is not passed on, so the pupil stays
        // upright.
        if (pupil > 0) b.Paint(Ink, 0, 0, 0).Decal(x - .006f, y, w * .24f * pupil, h * .58f, .013f);
    });

    /// <summary>
    /// Builds both ears. The tip ends at 1.68 plus high and is moved outward by lean; for Fox that
    /// is x = .18 at a height of 1.98.
    /// </summary>
    static void Ear(MeshBuilder b, uint color, uint inside, float x, float high, float wide, float lean) => b.Mirrored(
        () =>
    {
        b.Paint(color).Tube([
            new(x, 1.68f, .10f, wide, .030f), new(x + lean * .45f, 1.68f + high * .55f, .095f, wide * .72f, .026f),
            new(x + lean, 1.68f + high, .06f, .003f, .003f)
        ], 8, 2);
        // The lining follows the same lean but stops at .82 of the height and sits further
        // forward. At its foot its front reaches .140 against the ear's .130, so it stays visible.
        b.Paint(inside).Tube([
            new(x + .004f, 1.70f, .130f, wide * .55f, .010f),
            new(x + lean * .42f, 1.68f + high * .52f, .120f, wide * .40f, .010f),
            new(x + lean * .85f, 1.68f + high * .82f, .085f, .002f, .002f)
        ], 6, 2);
    });

    static void Fox(MeshBuilder b)
    {
        // The chin factor scales the width of the rings at 1.372 and 1.42 alone, here from .070 to
        // about .057 and from .128 to .105, so the jaw narrows while the eyes keep their room.
        Plate(b, 0xfff6ec, chin: .82f);
        Ear(b, 0xfff6ec, 0xe8443c, .125f, .30f, .072f, .055f);
        // The snout runs forward along z, so UnitX is passed to keep the first radius sideways and
        // the second upright.
        b.On(Bone.Head).Paint(0xfff6ec).Tube([
            new(0, 1.455f, .16f, .075f, .060f), new(0, 1.442f, .25f, .048f, .038f),
            new(0, 1.436f, .315f, .024f, .022f), new(0, 1.436f, .33f, .006f, .006f)
        ], 10, 2, Vector3.UnitX);
        b.Paint(Ink, .5f).Ball(new(0, 1.445f, .330f), new(.028f, .024f, .020f), 8, 6);
        Eyes(b, 0xffb828, .050f, .022f, .50f);
        b.Mirrored(() =>
        {
            b.Paint(0xe8443c, 0, .2f, 0).Decal(.105f, 1.590f, .052f, .014f, .006f, .62f, pinch: .6f);
            b.Decal(.130f, 1.445f, .040f, .009f, .006f, -.35f, pinch: .6f);
            b.Decal(.120f, 1.418f, .032f, .008f, .006f, -.45f, pinch: .6f);
        });
        b.Paint(0xe8443c, 0, .2f, 0).Decal(0, 1.615f, .016f, .034f, .006f, 0, pinch: .3f);
    }

    static void Owl(MeshBuilder b)
    {
        Plate(b, 0x8a5a38);
        b.Mirrored(() =>
        {
            // The eyes are stacked balls, each smaller and further out: their fronts lie at .210,
            // .222, .230 and .235. A change to one depth or radius can bury the layer above it.
            b.Paint(0xf6dfb4).Ball(new(.082f, 1.525f, .165f), new(.092f, .096f, .045f), 14, 7);
            b.Paint(0xffc42c, 0, .9f).Ball(new(.078f, 1.525f, .194f), new(.056f, .058f, .028f), 12, 6);
            b.Paint(Ink).Ball(new(.074f, 1.525f, .212f), new(.028f, .030f, .018f), 10, 5);
            b.Paint(0xffffff, 0, 1, 0).Ball(new(.084f, 1.540f, .229f), new(.009f, .009f, .006f), 6, 4);
            // Each tuft starts a little lower and ends further out than the one before: the tips
            // go from (.21, 1.90) to (.32, 1.72), which makes a fan. The middle one is paler so
            // that they can be told apart.
            for (int i = 0; i < 3; i++) // tufts
                b.Paint(i == 1 ? 0xb98050u : 0x6a4028u).Tube([
                    new(.07f + i * .035f, 1.64f - i * .02f, .10f, .040f, .024f),
                    new(.14f + i * .05f, 1.76f - i * .05f, .07f, .036f, .018f),
                    new(.21f + i * .055f, 1.90f - i * .09f, .02f, .003f, .003f)
                ], 6, 2);
        });
        // The beak swells forward to .225 and its point draws back to .205, which gives the hook.
        b.Paint(0xf08a2c, .3f).Tube([
            new(0, 1.53f, .19f, .012f, .02f), new(0, 1.49f, .225f, .030f, .030f),
            new(0, 1.44f, .225f, .018f, .018f), new(0, 1.41f, .205f, .002f, .002f)
        ], 7, 2);
    }

    static void Oni(MeshBuilder b)
    {
        Plate(b, 0xd8302c, .35f, lift: .006f);
        b.Mirrored(() =>
        {
            b.Paint(Gold, .5f).Tube([
                new(.095f, 1.65f, .10f, .040f, .040f), new(.150f, 1.73f, .12f, .032f, .032f),
                new(.165f, 1.86f, .10f, .018f, .018f), new(.150f, 1.96f, .04f, .002f, .002f)
            ], 8, 2);
            // brows
            b.Paint(0x7a1820).Tube([
                new(.015f, 1.535f, .205f, .014f, .012f), new(.07f, 1.565f, .212f, .022f, .020f),
                new(.15f, 1.61f, .150f, .018f, .016f), new(.18f, 1.65f, .10f, .003f, .003f)
            ], 7, 2);
            // The tusks rise from the mouth, so their rings go up and shrink to a point at 1.485.
            b.Paint(0xfff6e0, .4f).Tube([
                new(.050f, 1.405f, .195f, .014f, .012f), new(.056f, 1.45f, .215f, .012f, .010f),
                new(.060f, 1.485f, .215f, .002f, .002f)
            ], 6, 2);
        });
        Eyes(b, 0xffe040, .044f, .026f, .42f, y: 1.512f);
        b.Paint(0xa81c22, .3f).Ball(new(0, 1.475f, .215f), new(.038f, .030f, .030f), 9, 5);
        // The teeth on the next line are a smaller strip with more lift, .010 over .006, so a dark
        // rim remains. Both use the same pinch so that their curves agree.
        b.Paint(Ink, 0, 0, 0).Decal(0, 1.410f, .085f, .022f, .006f, pinch: -.6f);
        b.Paint(0xfff6e0, 0, .3f, 0).Decal(0, 1.412f, .070f, .009f, .010f, pinch: -.6f);
    }

    static void Moon(MeshBuilder b)
    {
        Plate(b, 0xdce8ff, .3f);
        // The dark patch has the lowest lift, .005, and is left unmirrored. The eye and stars on
        // top of it are lifted by .012 and stay in front.
        b.Paint(0x3a4aa0, 0, .1f, 0).Decal(.085f, 1.53f, .088f, .135f, .005f);
        b.Mirrored(() => { b.Paint(Ink, 0, 0, 0).Decal(.074f, 1.508f, .044f, .010f, .012f, -.12f, pinch: -1.2f); });
        b.Paint(0xffe88a, 0, 1, 0).Decal(.090f, 1.585f, .014f, .014f, .012f);
        b.Decal(.125f, 1.455f, .010f, .010f, .012f);
        b.Decal(.050f, 1.435f, .007f, .007f, .012f);
        b.Paint(0x6a7ac8, 0, 0, 0).Decal(0, 1.425f, .022f, .006f, .008f);
        // a crescent round one side of the face, its horns above and below
        const int n = 18;
        // One ring more than there are steps, so that both horns of the crescent get an end ring.
        var ring = new Ring[n + 1];
        for (int i = 0; i <= n; i++)
        {
            // The angle runs from -30 to 142 degrees, while the width swells from .006 at the
            // horns to .086 in the middle (i = 9, 56 degrees). The radius shrinks a little with
            // it, from .298 to .274, so most of the swelling goes inward to the face.
            float a = (-30 + 172f * i / n) * MathF.PI / 180,
                w = .006f + .080f * MathF.Sin(MathF.PI * i / n), r = .300f - w * .3f;
            ring[i] = new(-MathF.Sin(a) * r, 1.555f + MathF.Cos(a) * r, .15f, .022f, w);
        }
        // UnitZ turns the first radius, .022, front to back, which leaves the changing width w in
        // the plane of the face.
        b.Paint(0xffe9a0, .35f, .35f).Tube(ring, 8, 1, Vector3.UnitZ);
        b.Paint(0x9fd8ff, 0, .9f).Tube([
            new(.185f, 1.74f, .15f, .004f, .004f), new(.185f, 1.80f, .15f, .030f, .012f),
            new(.185f, 1.86f, .15f, .004f, .004f)
        ], 4);
    }

    static void Knight(MeshBuilder b)
    {
        const uint steel = 0xc4d2e6;
        // The helm takes the place of Plate and is itself the canvas, so the visor and the
        // breathing slots below are laid on the steel.
        b.Paint(steel, .85f).Canvas(() => b.Tube([
            new(0, 1.33f, .06f, .10f, .12f), new(0, 1.37f, .05f, .165f, .165f), new(0, 1.45f, .02f, .222f, .225f),
            new(0, 1.54f, .01f, .240f, .242f), new(0, 1.64f, .0f, .245f, .252f), new(0, 1.74f, -.01f, .222f, .236f),
            new(0, 1.82f, -.02f, .14f, .155f), new(0, 1.85f, -.03f, .01f, .01f)
        ], 18, 2));
        // The ridge follows the helm's midline from the chin, over the brow and past the crown to
        // z = -.04.
        b.Paint(Gold, .8f).Tube([
            new(0, 1.36f, .215f, .010f, .012f), new(0, 1.46f, .262f, .016f, .020f), new(0, 1.56f, .255f, .016f, .018f),
            new(0, 1.68f, .252f, .016f, .016f), new(0, 1.82f, .13f, .012f, .014f), new(0, 1.86f, -.04f, .010f, .010f)
        ], 6, 2);
        b.Mirrored(() =>
        {
            b.Paint(0x18203a, 0, 0, 0).Decal(.100f, 1.535f, .078f, .018f, .006f, .06f, pinch: .2f);
            b.Paint(0x7adcff, 0, 1, 0).Decal(.085f, 1.535f, .028f, .008f, .010f);
            for (int i = 0; i < 3; i++)
                b.Paint(0x18203a, 0, 0, 0).Decal(.070f + i * .030f, 1.435f + i * .005f, .007f, .026f, .006f);
            // The helm is about .240 wide at this height, so a ball centred at .242 stands half
            // out of its side.
            b.Paint(Gold, .8f).Ball(new(.242f, 1.56f, .02f), new(.020f, .034f, .034f), 9, 5);
        });
        for (int i = 0; i < 6; i++) // plume
        {
            // The six feathers swing from .9 radians, leaning forward, to -1.4, leaning back.
            // Their ends use larger radii than their roots (.33 against .16 in depth), so they
            // spread: the tips go from z = .09 to about -.50.
            float t = i / 5f, a = .9f - t * 2.3f;
            b.Paint(0xe0343c).Tube([
                new(0, 1.78f + MathF.Cos(a) * .06f, -.04f + MathF.Sin(a) * .16f, .028f, .05f),
                new(0, 1.86f + MathF.Cos(a) * .16f, -.08f + MathF.Sin(a) * .25f, .034f, .055f),
                new(0, 1.88f + MathF.Cos(a) * .22f, -.17f + MathF.Sin(a) * .33f, .004f, .006f, 0xff8a6a)
            ], 6, 2);
        }
    }

    static void Cat(MeshBuilder b)
    {
        Plate(b, 0x3a3450, .35f, .95f);
        Ear(b, 0x3a3450, 0xff9ab8, .130f, .25f, .098f, .060f);
        Eyes(b, 0x9cff4a, .052f, .040f, .30f, .078f, 1.530f, .8f, .25f);
        b.Paint(0xfff2ea, 0, .1f, 0).Decal(0, 1.425f, .080f, .045f, .005f);
        b.Paint(0x3a3450).Mirrored(() =>
        {
            b.Paint(0xfff2ea, 0, .1f).Ball(new(.030f, 1.440f, .198f), new(.038f, .028f, .028f), 9, 5);
            b.Paint(0xfff2ea, 0, .3f, .25f);
            // The whiskers spread as they go outward. The upper one climbs from 1.447 to 1.475,
            // while the lower starts at 1.429 and ends at 1.420.
            for (int i = 0; i < 2; i++)
                b.Tube([
                    new(.055f, 1.447f - i * .018f, .215f, .004f, .004f),
                    new(.16f, 1.470f - i * .035f, .21f, .004f, .004f), new(.27f, 1.475f - i * .055f, .15f, .002f, .002f)
                ], 4, 2);
        });
        b.Paint(0xff8aa8, .3f).Ball(new(0, 1.468f, .222f), new(.020f, .014f, .014f), 7, 5);
        b.Paint(Gold, .7f).Ball(new(0, 1.635f, .198f), new(.020f, .026f, .010f), 7, 5);
    }

    static void Skull(MeshBuilder b)
    {
        Plate(b, 0xf4ead2, .1f, .78f, .006f);
        b.Mirrored(() =>
        {
            b.Paint(Ink, 0, 0, 0).Decal(.076f, 1.520f, .056f, .052f, .006f, -.25f);
            b.Paint(0xff5a3c, 0, 1, 0).Decal(.070f, 1.515f, .018f, .018f, .011f);
            // The cheekbone has the plate's own colour, so it reads as a swelling of the bone and
            // not as a separate part.
            b.Paint(0xf4ead2).Ball(new(.135f, 1.462f, .135f), new(.046f, .026f, .050f), 9, 5);
            b.Paint(Ink, 0, 0, 0).Decal(.014f, 1.452f, .010f, .020f, .007f, -.25f);
            b.Paint(0xe0d0b0, .2f).Tube([
                new(.13f, 1.66f, .06f, .042f, .042f), new(.24f, 1.66f, .06f, .034f, .034f),
                new(.30f, 1.72f, .13f, .022f, .022f, 0xb89a78), new(.29f, 1.80f, .21f, .002f, .002f, 0x8a6a50)
            ], 8, 2);
        });
        b.Paint(Ink, 0, 0, 0).Decal(0, 1.400f, .062f, .004f, .006f);
        // Five teeth are marked by strokes from x = -.044 to .044 across the mouth line. They and
        // the crack on the brow take the Ink set for that line.
        for (int i = -2; i <= 2; i++) b.Decal(i * .022f, 1.402f, .0035f, .018f, .007f);
        b.Decal(-.05f, 1.615f, .004f, .035f, .006f, .5f); b.Decal(-.036f, 1.590f, .004f, .020f, .006f, -.6f);
    }

    static void Bird(MeshBuilder b)
    {
        Plate(b, 0x1f8f98, .2f, .85f);
        // The beak reaches forward to .51 while it sinks from 1.49 to 1.34. The last two rings
        // have their own colour, so the yellow passes into an orange tip.
        b.Paint(0xffd04a, .35f).Tube([
            new(0, 1.49f, .15f, .062f, .058f), new(0, 1.485f, .26f, .044f, .042f), new(0, 1.455f, .38f, .030f, .030f),
            new(0, 1.395f, .475f, .016f, .018f, 0xf08a2c), new(0, 1.34f, .51f, .002f, .002f, 0xf08a2c)
        ], 9, 2, Vector3.UnitX);
        Eyes(b, 0xfff2d0, .040f, .036f, .2f, .088f, 1.545f, 1, .1f);
        b.Mirrored(() => b.Paint(0xfff2d0, 0, .2f, 0).Decal(.125f, 1.475f, .038f, .010f, .006f, .5f, pinch: .6f));
        // The loop below reads five entries, so the list must have at least that many; the colours
        // run the same from both ends to keep the crest even.
        uint[] feathers = [0xff5a4a, 0xffb03a, 0x35c8c0, 0xffb03a, 0xff5a4a];
        for (int i = 0; i < 5; i++)
        {
            // The angles go from -.68 to .68 around the middle feather. Its tip stands at 2.01,
            // the outer ones at about 1.95 and .23 to the side.
            float a = (i - 2) * .34f;
            b.Paint(feathers[i]).Tube([
                new(MathF.Sin(a) * .08f, 1.67f, .10f, .026f, .014f),
                new(MathF.Sin(a) * .22f, 1.72f + MathF.Cos(a) * .13f, .05f, .048f, .012f),
                new(MathF.Sin(a) * .36f, 1.74f + MathF.Cos(a) * .27f, -.04f, .003f, .003f)
            ], 6, 2);
        }
    }

    static void Sun(MeshBuilder b)
    {
        Plate(b, 0xffcf4a, .45f);
        for (int i = 0; i < 14; i++)
        {
            // Long rays (.385) and short ones (.300) take turns. The count must stay even, or two
            // long rays would meet where the circle closes.
            float a = i * MathF.Tau / 14, x = MathF.Sin(a), y = MathF.Cos(a), r = i % 2 == 0 ? .385f : .300f;
            // The vector (y, -x, 0) lies at right angles to the ray within the face's plane, so
            // each ray shows its broad side to the front whatever its angle; for the top ray it is
            // simply sideways.
            b.Paint(i % 2 == 0 ? 0xff9a2cu : 0xffe07au, .4f, .2f).Tube([
                new(x * .13f, 1.545f + y * .135f, .175f, .050f, .016f),
                new(x * .23f, 1.545f + y * .235f, .185f, .040f, .014f), new(x * r, 1.545f + y * r, .165f, .002f, .002f)
            ], 5, 1, new Vector3(y, -x, 0));
        }
        b.Mirrored(() =>
        {
            b.Paint(0x9a3c18, 0, 0, 0).Decal(.072f, 1.512f, .044f, .011f, .007f, .05f, pinch: -1.4f);
            b.Paint(0xd86a1c, 0, 0, 0).Decal(.072f, 1.575f, .046f, .008f, .007f, .12f, pinch: 1);
            b.Paint(0xff7a4a, 0, .3f, 0).Decal(.115f, 1.450f, .030f, .026f, .006f);
        });
        b.Paint(0xffb03a, .4f).Tube([new(0, 1.56f, .20f, .010f, .010f), new(0, 1.485f, .225f, .020f, .018f),
            new(0, 1.470f, .205f, .014f, .010f)], 7, 2);
        // The half turn flips the shape, so the mouth curves the other way from the eyelids, which
        // also have a negative pinch.
        b.Paint(0x9a3c18, 0, 0, 0).Decal(0, 1.415f, .040f, .010f, .007f, MathF.PI, pinch: -1);
        b.Paint(0xff5a3a, .2f, .6f).Ball(new(0, 1.635f, .205f), new(.020f, .020f, .010f), 8, 5);
    }

    static void Jester(MeshBuilder b)
    {
        const uint white = 0xfff8f0, violet = 0x7a34c8, red = 0xe8344c;
        Plate(b, white);
        b.Paint(violet, 0, .1f, 0).Decal(.085f, 1.53f, .095f, .14f, .005f);
        b.Mirrored(() =>
        {
            b.Paint(Ink, 0, 0, 0).Decal(.074f, 1.515f, .042f, .028f, .009f, .1f, cut: -.3f);
            b.Paint(0xffffff, 0, 1, 0).Decal(.074f, 1.522f, .016f, .014f, .012f);
        });
        // The marks are placed singly because their colours differ: red on the white half, gold on
        // the violet one. The gold needs a lift above the patch's .005.
        b.Paint(red, 0, .1f, 0).Decal(-.074f, 1.455f, .012f, .034f, .009f, pinch: .3f);
        b.Decal(-.074f, 1.575f, .012f, .030f, .009f, pinch: .3f);
        b.Paint(Gold, 0, .2f, 0).Decal(.074f, 1.455f, .012f, .034f, .010f, pinch: .3f);
        b.Paint(red, 0, 0, 0).Decal(0, 1.408f, .068f, .020f, .010f, MathF.PI, cut: -.1f, pinch: -.4f);
        b.Paint(violet); Hoop(b, new(0, 1.695f, .0f), .215f, .235f, .030f);
        (float x, float y, float z, uint c)[] horns =
            [(.34f, 1.80f, .04f, red), (-.34f, 1.80f, .04f, violet), (0, 2.02f, -.10f, Gold)];
        foreach (var (x, y, z, c) in horns)
        {
            // The sideways positions are shares of x, so the middle horn with x = 0 rises straight
            // while the others bend outward. The last ring lies .09 below the one before it, which
            // makes the tip droop.
            b.Paint(c).Tube([
                new(x * .22f, 1.70f, -.0f, .135f, .15f), new(x * .55f, 1.82f + (y - 1.8f) * .4f, 0, .082f, .085f),
                new(x * .88f, y + .05f, z * .8f, .042f, .042f), new(x * 1.05f, y - .04f, z + .05f, .012f, .012f)
            ], 8, 2);
            // The bell is centred .025 below the horn's tip, less than its radius of .034, so the
            // tip ends inside it.
            b.Paint(Gold, .7f).Ball(new(x * 1.06f, y - .065f, z + .055f), new(.034f, .034f, .034f), 8, 5);
        }
    }

    static void Dragon(MeshBuilder b)
    {
        const uint jade = 0x2fa86a, dark = 0x1c6a4a, belly = 0xe8e08a;
        Plate(b, jade, .35f, .9f);
        b.Paint(jade, .35f).Tube([
            new(0, 1.475f, .15f, .088f, .062f), new(0, 1.462f, .25f, .066f, .046f),
            new(0, 1.455f, .325f, .052f, .036f), new(0, 1.452f, .35f, .02f, .016f)
        ], 10, 2, Vector3.UnitX);
        // The lower jaw stops at z = .31, short of the snout's .35, so the upper lip hangs over
        // it.
        b.Paint(belly, .2f).Tube([
            new(0, 1.415f, .14f, .075f, .030f), new(0, 1.412f, .25f, .052f, .022f), new(0, 1.412f, .31f, .030f, .014f)
        ], 8, 2, Vector3.UnitX);
        Eyes(b, 0xffd83a, .046f, .026f, .48f, .088f, 1.545f, .6f);
        b.Mirrored(() =>
        {
            b.Paint(Ink).Ball(new(.024f, 1.482f, .338f), new(.010f, .009f, .008f), 6, 4);
            b.Paint(0xfff6e0, .4f)
                .Tube([new(.040f, 1.440f, .305f, .010f, .010f), new(.042f, 1.405f, .308f, .002f, .002f)], 5);
            b.Paint(belly, .3f).Tube([
                new(.11f, 1.66f, .06f, .036f, .036f), new(.18f, 1.76f, -.03f, .030f, .030f),
                new(.23f, 1.83f, -.17f, .020f, .020f), new(.25f, 1.93f, -.27f, .002f, .002f)
            ], 8, 2);
            // UnitY sets the broad side of the frills upright. Lower ones end lower, at 1.66, 1.53
            // and 1.40, and the middle one is dark to part them.
            for (int i = 0; i < 3; i++) // frills
                b.Paint(i == 1 ? dark : 0xff8a3c).Tube([
                    new(.155f, 1.57f - i * .055f, .06f, .034f, .012f), new(.25f, 1.60f - i * .085f, .00f, .030f, .010f),
                    new(.34f - i * .02f, 1.66f - i * .13f, -.07f, .002f, .002f)
                ], 5, 2, Vector3.UnitY);
            b.Paint(0xffc03a).Tube([new(.055f, 1.47f, .31f, .007f, .007f), new(.17f, 1.44f, .34f, .006f, .006f),
                new(.25f, 1.36f, .27f, .002f, .002f)], 4, 3);
        });
        // The crest stands on the midline and so stays outside Mirrored. Each spine sits .045
        // higher and further back than the last and grows by .010, from .08 to .11 tall.
        for (int i = 0; i < 4; i++)
            b.Paint(0xff8a3c).Tube([
                new(0, 1.60f + i * .045f, .20f - i * .045f, .012f, .035f),
                new(0, 1.68f + i * .055f, .19f - i * .06f, .002f, .004f)
            ], 5);
    }

    static void Ice(MeshBuilder b)
    {
        Plate(b, 0x8fdcff, .5f);
        // With no pupil, the white light fills the slit and the stare stays blank.
        Eyes(b, 0xffffff, .046f, .022f, .30f, pupil: 0);
        // This upright stroke and the flat one after it share a centre and together make a
        // four-pointed star on the brow.
        b.Paint(0xe8fbff, 0, .8f, 0).Decal(0, 1.60f, .010f, .050f, .008f, pinch: .4f);
        b.Decal(0, 1.60f, .040f, .008f, .008f, pinch: .4f);
        b.Paint(0x3a8ad0, 0, 0, 0).Decal(0, 1.415f, .024f, .005f, .007f);
        // Flat is state of the builder and applies to what is added from here on. The plate is
        // already in place and keeps its smooth look, while the crystals get hard facets.
        b.Flat = true;
        for (int i = 0; i < 9; i++) // a crown of crystals
        {
            // Even crystals are tall and lose .025 for each step from the middle: .30 at i = 4,
            // .25 at 2 and 6, .20 at the ends. The odd ones stay at .17, which gives the jagged
            // outline.
            float a = (i - 4) * .36f, x = MathF.Sin(a), z = MathF.Cos(a),
                h = i % 2 == 0 ? .30f - MathF.Abs(i - 4) * .025f : .17f;
            // The middle ring is wider than the foot, .040 against .026, and lies below half
            // height, so each crystal bulges before it tapers to its point.
            b.Paint(i % 2 == 0 ? 0xbff0ffu : 0x5fb8f4u, .55f, .25f).Tube([
                new(x * .180f, 1.62f, z * .165f, .026f, .022f),
                new(x * .215f, 1.66f + h * .45f, z * .185f, .040f, .030f),
                new(x * .265f, 1.66f + h, z * .20f, .002f, .002f)
            ], 5);
        }
        b.Mirrored(() =>
        {
            // The icicles point down and outward from the cheeks; each next one starts higher,
            // further out and further back along the jaw.
            for (int i = 0; i < 3; i++)
                b.Paint(0x8fdcff, .5f, .2f).Tube([
                    new(.11f + i * .02f, 1.42f + i * .03f, .13f - i * .03f, .022f, .022f),
                    new(.16f + i * .035f, 1.34f + i * .035f, .14f - i * .04f, .002f, .002f)
                ], 5);
        });
        // Flat has to be cleared before returning, or the parts added to the same builder
        // afterwards would be faceted as well.
        b.Flat = false;
    }
}
