/*
 * Draws hair, headgear, clothes and hand-held things by adding shapes to a MeshBuilder in fixed
 * coordinates, x to the wearer's left, y up and z ahead. Paint and On set a colour and bones that
 * stay in force for the shapes after them, so the order of calls matters and a method leaves its
 * last choice behind for its caller. What goes on the head leaves the bone to the caller, clothes
 * choose bones of the trunk themselves, and things for the right hand are drawn round an origin
 * that lies in that hand. Townsfolk calls all this from its table and scales heads and clothes to
 * the person afterwards.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.BodyParts;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Hair, hats and clothes of townspeople. They are cut for an ordinary head and trunk with a neck at 1.35, and
/// take on their wearer's shape afterwards.</summary>
static class Garments
{
    public const uint Gold = 0xf2b63c, Iron = 0x8a94a8, Leather = 0x7a4a30;

    // ---- on the head ----

    public static void Cap(MeshBuilder b, uint hair) =>
        b.Paint(hair).Ball(new(0, 1.605f, -.035f), new(.200f, .178f, .195f), 20, 12);
    /// <summary>
    /// Not mirrored: one lock falls to the wearer's left and two to the right, so the fringe looks
    /// uneven. Lock takes a root, a middle and a tip as plain coordinates, then the thickness, and
    /// draws in the paint set before it.
    /// </summary>
    public static void Fringe(MeshBuilder b, uint hair)
    {
        b.Paint(hair);
        Lock(b, .05f, 1.75f, .08f, .10f, 1.70f, .19f, .16f, 1.58f, .17f, .07f);
        Lock(b, -.02f, 1.76f, .08f, -.05f, 1.72f, .20f, -.12f, 1.62f, .19f, .07f);
        Lock(b, -.08f, 1.74f, .06f, -.15f, 1.67f, .16f, -.19f, 1.52f, .11f, .065f);
    }
    /// <summary>Parted in the middle and combed to both sides.</summary>
    public static void Parted(MeshBuilder b, uint hair, float low = 1.52f)
    {
        b.Paint(hair);
        b.Mirrored(() =>
        {
            Lock(b, .01f, 1.765f, .08f, .085f, 1.725f, .175f, .175f, 1.60f, .13f, .075f);
            // The parameter low is the height of the outer lock's tip and moves nothing else; the
            // inner lock keeps its own end at 1.60.
            Lock(b, .03f, 1.755f, .03f, .150f, 1.690f, .110f, .200f, low, .07f, .070f);
        });
    }
    /// <summary>
    /// The parameter side is a sign, 1 for the wearer's left and -1 for the right; it multiplies x
    /// alone.
    /// </summary>
    public static void Plait(MeshBuilder b, uint hair, float side)
    {
        b.Paint(hair);
        // The balls shrink while they go down, outward and forward: the first lies at x .17, y
        // 1.48 with a half width of .050, the sixth at x .22, y 1.19 with .035.
        for (int i = 0; i < 6; i++)
            b.Ball(new(side * (.17f + .01f * i), 1.48f - i * .058f, .02f + i * .018f),
                new(.050f - i * .003f, .036f, .048f - i * .003f));
        // The bow's top at 1.156 just meets the bottom of the last ball at 1.154. With another
        // number of balls or another step it has to move too, or it floats.
        b.Paint(0xe84858).Ball(new(side * .235f, 1.13f, .13f), new(.036f, .026f, .036f));
    }
    /// <summary>
    /// The tips lie at x = wide and at height 1.425 + curl, so a negative curl makes them droop:
    /// -.05 puts them at 1.375. A thicker moustache also sags a little between middle and tip.
    /// </summary>
    public static void Moustache(MeshBuilder b, uint hair, float thick, float wide = .135f, float curl = 0)
    {
        b.Paint(hair);
        b.Mirrored(() => Lock(b, .002f, 1.442f, .178f, wide * .45f, 1.440f - thick * .3f, .190f, wide, 1.425f + curl,
            .150f,
            thick));
    }
    /// <summary>
    /// The length moves the last two rings alone: .30 puts them at 1.19 and 1.04. The upper three
    /// stay fixed to the chin at 1.36 and above, so length has to be positive for the rings to keep
    /// running downwards. The factor wide narrows everything but the tip, and leaves the depth as
    /// it is.
    /// </summary>
    public static void Beard(MeshBuilder b, uint hair, float length, float wide = 1) =>
        b.Paint(hair).Tube([
            new(0, 1.440f, .040f, .152f * wide, .090f), new(0, 1.400f, .070f, .142f * wide, .100f),
            new(0, 1.360f, .090f, .115f * wide, .088f),
            new(0, 1.34f - length * .5f, .115f, .080f * wide, .055f), new(0, 1.34f - length, .11f, .006f, .006f)
        ], 20, 3);
    /// <summary>
    /// The height up is that of the brow's middle line; the outer end falls .016 below it and the
    /// arch rises .012 above it.
    /// </summary>
    public static void Brows(MeshBuilder b, uint hair, float thick, float up = 1.585f)
    {
        b.Paint(hair);
        b.Mirrored(() => Lock(b, .026f, up + .004f, .172f, .075f, up + .012f, .178f, .150f, up - .016f, .120f, thick));
    }
    /// <summary>A ring of wire or cloth whose middle line is given by the angle.</summary>
    public static void Loop(MeshBuilder b, Func<float, Vector3> line, float thick, float high = 0)
    {
        const int n = 36;
        // One ring more than there are steps, so that the last, at a full turn, lies on the first
        // and closes the loop. The function line must therefore give the same point for 0 and for
        // a full turn, or a gap shows at the seam.
        var rings = new Ring[n + 1];
        for (int i = 0; i <= n; i++)
        {
            var at = line(i * MathF.Tau / n);
            // With high above zero the loop becomes a flat band, high in one direction and thick
            // in the other; at zero it is a round wire.
            rings[i] = new(at.X, at.Y, at.Z, high > 0 ? high : thick, thick);
        }
        b.Tube(rings, 8, 1, high > 0 ? Vector3.UnitY : Vector3.UnitZ, open: true);
    }
    /// <summary>The frame of a glass before one eye, bent with the face.</summary>
    public static void Rim(MeshBuilder b, float x, float y, float z, float r, uint metal, float thick)
    {
        b.Paint(metal, .7f, .2f, .4f);
        Loop(b, a =>
        {
            // The frame falls back with the square of its distance from the middle of the face, so
            // it bends alike on either side. For x = .076 and r = .034 the inner edge at .042 goes
            // back by .003 and the outer edge at .110 by .018.
            float across = x + r * MathF.Cos(a);
            return new(across, y + r * MathF.Sin(a), z - 1.5f * across * across);
        }, thick);
    }
    /// <summary>
    /// Both rims share y and z, so the pair can be slid down the nose by moving these two; the
    /// bridge and the arms follow.
    /// </summary>
    public static void Glasses(MeshBuilder b, float r, uint metal, float y = 1.512f, float z = .204f)
    {
        Rim(b, .076f, y, z, r, metal, .0062f);
        Rim(b, -.076f, y, z, r, metal, .0062f);
        // Bridge and arms have no Paint of their own and keep the metal that Rim set last.
        b.Ball(new(0, y + .004f, z + .002f), new(.022f, .005f, .006f), 6, 4);
        // The arms begin .03 behind z because the outer edge of the rim has bent back by then: for
        // r = .066 it lies at .142, which gives 1.5 * .142 * .142 = .030.
        b.Mirrored(() => b.Bar(new(.076f + r, y + .004f, z - .03f), new(.195f, y + .012f, .0f), .005f));
    }
    public static void Earrings(MeshBuilder b, uint metal) => b.Paint(metal, .8f).Mirrored(() =>
        b.Ball(new(.198f, 1.445f, .002f), new(.016f, .018f, .016f), 9, 6));
    public static void Kerchief(MeshBuilder b, uint cloth, uint dots)
    {
        b.Paint(cloth).Tube([
            new(0, 1.60f, -.06f, .21f, .17f), new(0, 1.70f, -.03f, .205f, .195f), new(0, 1.79f, -.04f, .13f, .13f),
            new(0, 1.82f, -.04f, .02f, .02f)
        ], 24, 4);
        b.Paint(dots, 0, .2f, 0);
        foreach (var (x, y, z) in new[]
        {
            (.065f, 1.685f, .172f), (-.065f, 1.685f, .172f), (0, 1.735f, .150f), (.125f, 1.735f, .100f), (-.125f,
                1.735f, .100f),
            (.165f, 1.675f, .100f), (-.165f, 1.675f, .100f), (.06f, 1.780f, .080f), (-.06f, 1.780f, .080f)
        })
            b.Ball(new(x, y, z), new(.015f, .015f, .012f), 8, 5);
        // The dots have left their own colour behind, so the cloth is painted again before the two
        // tails of the knot, which hang at the back.
        b.Paint(cloth); b.Mirrored(() => Lock(b, .01f, 1.62f, -.20f, .10f, 1.60f, -.28f, .17f, 1.50f, -.30f, .06f));
    }
    public static void Veil(MeshBuilder b, uint cloth, uint trim)
    {
        // Hair under the veil in a fixed dark colour, so a wearer needs no Cap. It shows where the
        // veil leaves the brow free.
        b.Paint(0x2a1a18).Ball(new(0, 1.62f, -.02f), new(.19f, .15f, .18f), 16, 10);
        // The trim is given to the lowest ring alone. The next ring follows only .02 higher, which
        // keeps the border narrow.
        b.Paint(cloth).Tube([
            new(0, 1.08f, .0f, .30f, .19f, trim), new(0, 1.10f, .0f, .30f, .19f), new(0, 1.22f, -.01f, .265f, .165f),
            new(0, 1.34f, -.07f, .205f, .135f), new(0, 1.46f, -.08f, .216f, .13f),
            new(0, 1.56f, -.06f, .222f, .165f),
            new(0, 1.70f, -.025f, .200f, .195f), new(0, 1.79f, -.03f, .12f, .13f), new(0, 1.81f, -.03f, .01f, .01f)
        ], 28, 4);
        b.Paint(trim, .7f); Hoop(b, new(0, 1.67f, -.008f), .202f, .203f, .010f);
        // Beads along the brow, lower and further back towards the temples: the middle one lies at
        // z .205, the outermost at x .135, y 1.633, z .133.
        for (int i = -3; i <= 3; i++)
            b.Ball(new(i * .045f, 1.645f - MathF.Abs(i) * .004f, .205f - i * i * .008f),
                new(.011f, .014f, .008f), 6, 4);
    }

    public static void Turban(MeshBuilder b, uint cloth, uint other)
    {
        // Fills the crown, so that no hole shows between the turns or above the last one.
        b.Paint(other).Ball(new(0, 1.72f, -.02f), new(.19f, .15f, .19f), 14, 8);
        // The turns climb from 1.665 to 1.815 while their radius shrinks with the square of i,
        // from .192 to .112, which rounds the top.
        for (int i = 0; i < 6; i++)
        {
            // each turn crosses the one below it
            float tilt = (i % 2 == 0 ? 1 : -1) * (.26f - .02f * i), up = 1.665f + .030f * i, r = .192f - .0032f * i * i;
            b.Paint(i % 2 == 0 ? cloth : other);
            // The tilt lifts one side and lowers the other by r * tilt, about .05 on the first
            // turn; as its sign changes with each turn, neighbours cross. The last two numbers
            // make a band .036 high and .024 thick, in half widths.
            Loop(b, a => new(r * MathF.Sin(a), up + r * MathF.Sin(a) * tilt, r * MathF.Cos(a) - .015f), .024f, .036f);
        }
        b.Paint(0x48b8e8, .7f, .5f).Ball(new(0, 1.715f, .212f), new(.026f, .036f, .014f));
        b.Paint(0xffffff).Leaf(new(0, 1.74f, .20f), new(.01f, 1.86f, .19f), new(.06f, 1.95f, .17f), .030f,
            Vector3.UnitX, cloth);
    }

    /// <summary>The peak of a uniform's cap.</summary>
    public static void Peak(MeshBuilder b, uint cloth, float up) =>
        b.Paint(cloth, .4f).Tube([
            new(0, up + .022f, .13f, .165f, .020f), new(0, up + .008f, .205f, .155f, .014f),
            new(0, up - .018f, .265f, .110f, .010f), new(0, up - .028f, .285f, .03f, .006f)
        ], 16, 3, Vector3.UnitX);

    // ---- on the trunk ----

    public static void Coat(MeshBuilder b, uint cloth, uint buttons)
    {
        // Adds only the flared part from .56 to 1.03. Above that the trunk itself is seen, which
        // Townsfolk paints in Person.Cloth, so the cloth given here has to be the same colour or
        // the coat breaks in two at the waist.
        b.On(Bone.Hips, Bone.Spine).Paint(cloth).Tube([
            new(0, .56f, 0, .245f, .19f), new(0, .72f, 0, .215f, .165f),
            new(0, .88f, 0, .150f, .118f), new(0, .97f, 0, .128f, .100f), new(0, 1.03f, 0, .125f, .095f)
        ], 20, 3);
        b.On(Bone.Hips).Paint(Leather); Hoop(b, new(0, .89f, 0), .148f, .122f, .020f);
        b.On(Bone.Chest).Paint(buttons, .8f);
        // The buttons rise from 1.02 to 1.20 and come forward from .118 to .146 with the swell of
        // the chest; at a constant z the upper ones would sink in.
        for (int i = 0; i < 3; i++) b.Ball(new(0, 1.02f + i * .09f, .118f + i * .014f), new(.014f, .014f, .010f), 9, 5);
    }
    public static void Skirt(MeshBuilder b, uint cloth, uint hem)
    {
        // Hides the place of the legs, which Body leaves out under a skirt, so it reaches down to
        // .02. Only the lowest ring takes the hem colour.
        b.On(Bone.Hips).Paint(cloth).Tube([
            new(0, .02f, 0, .30f, .27f, hem), new(0, .05f, 0, .30f, .27f), new(0, .40f, 0, .25f, .22f),
            new(0, .70f, 0, .17f, .145f), new(0, .86f, 0, .125f, .10f), new(0, .92f, 0, .11f, .09f)
        ], 24, 3);
        b.Paint(Leather); Hoop(b, new(0, .89f, 0), .122f, .098f, .016f);
    }
    /// <summary>
    /// A flat tube in front of the body whose z follows the belly and chest: at .88 its middle lies
    /// at .128, where the coat beneath reaches .118. It is shared among three bones so that it
    /// bends with the trunk instead of cutting through it.
    /// </summary>
    public static void Apron(MeshBuilder b, uint cloth) =>
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(cloth).Tube([
            new(0, .50f, .20f, .13f, .014f), new(0, .70f, .158f, .135f, .014f), new(0, .88f, .128f, .115f, .014f),
            new(0, 1.0f, .122f, .10f, .014f), new(0, 1.16f, .142f, .10f, .014f), new(0, 1.23f, .118f, .085f, .012f)
        ], 14, 3);
    public static void Collar(MeshBuilder b, uint cloth, float thick)
    {
        b.On(Bone.Chest).Paint(cloth);
        Hoop(b, new(0, 1.315f, .005f), .095f, .088f, thick);
    }
    public static void Shawl(MeshBuilder b, uint cloth, uint hem = 0)
    {
        b.On(Bone.Chest).Paint(cloth).Tube([
            new(0, 1.07f, .01f, .290f, .18f, hem), new(0, 1.09f, .01f, .290f, .18f), new(0, 1.16f, .01f, .285f, .175f),
            new(0, 1.27f, 0, .21f, .150f), new(0, 1.345f, 0, .095f, .085f), new(0, 1.35f, 0, .05f, .05f)
        ], 24, 3);
    }
    public static void Breastplate(MeshBuilder b)
    {
        b.On(Bone.Spine, Bone.Chest).Paint(0xc9d6e8, .85f).Tube([
            new(0, .985f, .012f, .140f, .115f), new(0, 1.06f, .02f, .180f, .148f),
            new(0, 1.16f, .02f, .205f, .165f), new(0, 1.25f, .0f, .175f, .128f), new(0, 1.29f, .0f, .12f, .09f)
        ], 24, 3);
        // The rim is .006 wider and deeper than the lowest ring of the plate, .146 by .121 against
        // .140 by .115, so it stands out all round.
        b.Paint(Gold, .8f); Hoop(b, new(0, .99f, .012f), .146f, .121f, .012f);
    }
    public static void Ermine(MeshBuilder b)
    {
        // Shawl leaves the chest chosen, so the spots below hang on the same bone as the fur and
        // need no On.
        Shawl(b, 0xfffaf4);
        b.Paint(0x2a2030, 0, 0, 0);
        for (int i = 0; i < 9; i++)
        {
            // The angle runs from -1.68 to 1.68, some 96 degrees to either side of straight ahead,
            // so the back stays without spots. Odd ones sit .06 higher, which gives two staggered
            // rows.
            float a = (i - 4) * .42f;
            b.Ball(new(.275f * MathF.Sin(a), 1.12f + (i % 2) * .06f, .198f * MathF.Cos(a)),
                new(.012f, .020f, .012f), 7, 5);
        }
    }
    public static void Pouches(MeshBuilder b)
    {
        b.On(Bone.Chest);
        foreach (var (x, y, c) in new[]
        {
            (.09f, 1.18f, 0xc85848u), (-.09f, 1.18f, 0x48886cu), (.10f, 1.05f, 0x4868a8u), (-.10f, 1.05f, 0xd8a040u)
        })
        {
            b.Paint(c).Box(new(x, y, .150f), new(.056f, .050f, .022f), .014f);
            // The flap is a darker mix of the pouch's own colour, and lies further forward than
            // the pouch so that it covers the upper edge.
            b.Paint(MeshBuilder.Mix(c, 0x201018, .3f)).Box(new(x, y + .035f, .158f), new(.058f, .020f, .020f), .010f);
            b.Paint(Gold, .8f).Ball(new(x, y + .020f, .180f), new(.010f, .010f, .008f), 6, 4);
        }
        b.Paint(0x6a4a30).Tube([
            new(0, .95f, -.22f, .24f, .12f), new(0, 1.20f, -.24f, .27f, .15f), new(0, 1.42f, -.23f, .24f, .13f),
            new(0, 1.50f, -.22f, .10f, .07f)
        ], 20, 3);
        b.Paint(0xd8b888).Tube([new(-.30f, 1.50f, -.22f, .05f, .05f), new(.30f, 1.50f, -.22f, .05f, .05f)], 14,
            1, Vector3.UnitY);
        b.Paint(0xb86848).Bar(new(.20f, 1.45f, -.20f), new(.34f, 1.62f, -.22f), .012f);
        b.Paint(Iron, .8f).Ball(new(.37f, 1.67f, -.22f), new(.085f, .085f, .018f), 16, 6);
        // The dark disc is smaller, but its front at -.198 lies just ahead of the iron one's at
        // -.202, which leaves an iron rim around it.
        b.Paint(0x484054).Ball(new(.37f, 1.67f, -.214f), new(.066f, .066f, .016f), 16, 6);
    }

    // ---- in the right hand, upwards from it ----

    public static void Hammer(MeshBuilder b)
    {
        // The shaft goes from .20 below the hand to .66 above it and ends inside the head, whose
        // underside is at .595.
        b.Paint(0x9a6a3c).Lathe(default, [(.010f, -.20f), (.024f, -.17f), (.021f, .10f), (.024f, .66f)], 12);
        b.Paint(0xc8324c);
        for (int i = 0; i < 4; i++)
            b.Lathe(new(0, -.12f + i * .06f, 0), [(.024f, -.02f), (.030f, 0), (.024f, .02f)], 12);
        b.Paint(0x9cb0dc, .8f).Box(new(0, .70f, 0), new(.105f, .105f, .20f), .03f);
        b.Paint(Gold, .8f).Box(new(0, .70f, 0), new(.112f, .112f, .07f), .02f);
    }
    public static void Spoon(MeshBuilder b, uint metal, float size = 1)
    {
        // The size stretches only what lies above the hand; the end below it and the thickness of
        // the handle stay the same, so every size fits the fist.
        b.Paint(metal, .8f).Lathe(default, [(.012f, -.14f), (.016f, -.12f), (.009f, 0), (.009f, .26f * size)], 10);
        b.Ball(new(0, .31f * size, 0), new(.052f * size, .066f * size, .030f * size), 16, 10);
        // The hollow is a slightly smaller ball moved forward: at size 1 it ends at .036 in front,
        // past the bowl's .030, but at -.020 behind, where the bowl hides it. So it shows from the
        // front alone.
        b.Paint(MeshBuilder.Mix(metal, 0x302040, .35f), .5f, 0, 0)
            .Ball(new(0, .312f * size, .008f * size), new(.040f * size, .053f * size, .028f * size), 16, 10);
    }
    /// <summary>A mug with two marshmallows.</summary>
    public static void Cocoa(MeshBuilder b)
    {
        // The profile goes up the outside, over the lip at .16 and down the inside to .13, where
        // it closes almost to the middle. The drink lies above that floor at .145 and conceals it.
        b.Paint(0x48a0a0, .4f).Lathe(new(.01f, 0, .02f), [(.060f, -.02f), (.074f, 0), (.080f, .16f), (.070f, .16f),
            (.064f, .13f),
            (.01f, .13f)], 18);
        b.Paint(0xfff0d8); Hoop(b, new(.01f, .11f, .02f), .079f, .079f, .010f);
        b.Paint(0x6a3a28, .3f).Ball(new(.01f, .145f, .02f), new(.068f, .008f, .068f), 14, 5);
        b.Paint(0xffffff, 0, .3f).Ball(new(-.015f, .168f, .035f), new(.030f, .022f, .028f), 10, 6);
        b.Paint(0xffd8e0, 0, .3f).Ball(new(.040f, .165f, .015f), new(.026f, .022f, .026f), 10, 6);
        b.Paint(0xffffff, 0, .5f, 0, .2f);
        foreach (float x in (float[])[-.02f, .03f])
            b.Tube([new(x, .20f, .02f, .003f, .003f), new(x + .022f, .25f, .02f, .009f, .006f), new(x - .010f, .30f,
                .02f, .009f, .006f),
                new(x + .012f, .36f, .02f, .002f, .002f)], 7, 3);
    }
    public static void Spade(MeshBuilder b)
    {
        // Held near its upper end: unlike the other tools this one goes down from the hand, to the
        // tip of the blade at -.99, with the crossbar .17 above.
        b.Paint(0xa87848).Lathe(default, [(.016f, -.75f), (.016f, .16f)], 10);
        b.Bar(new(-.07f, .17f, 0), new(.07f, .17f, 0), .018f, sides: 9);
        b.Paint(Iron, .8f).Box(new(0, -.86f, 0), new(.09f, .13f, .012f), .01f);
    }
    public static void Telescope(MeshBuilder b)
    {
        b.Paint(0x8c4030, .3f).Lathe(default, [(.024f, -.16f), (.024f, .06f)], 14);
        b.Paint(Gold, .85f).Lathe(default, [(.030f, -.18f), (.030f, -.15f), (.020f, -.14f)], 14);
        b.Lathe(default, [(.030f, .05f), (.032f, .08f), (.032f, .26f), (.040f, .27f), (.040f, .30f), (.034f, .31f)],
            14);
        b.Paint(0x80d8ff, .5f, .6f, 0).Lathe(default, [(.033f, .309f), (.010f, .314f)], 14);
    }
    public static void Quill(MeshBuilder b)
    {
        b.Paint(0xfff8ec).Leaf(new(0, -.02f, 0), new(0, .17f, -.02f), new(0, .32f, -.08f), .034f, Vector3.UnitX,
            0xb8c8e8);
        b.Paint(0x3a2a30).Bar(new(0, -.09f, .01f), new(0, .04f, 0), .003f, .005f);
    }
    /// <summary>Lies on the left forearm, under the hand.</summary>
    public static void Carried(MeshBuilder b, Action part, float low = 0)
    {
        // Kept so that it can be put back below; otherwise whatever is drawn next would be placed
        // at the hand as well.
        var place = b.Place;
        // Tips the part by 1.2 radians, about 69 degrees, about its own origin and only then moves
        // it to the left hand. A positive low lifts it: .022 turns the drop of .030 into .008,
        // which suits thin forearms. HandL stays chosen afterwards, so either draw this last or
        // call On again. The builder's Rig must be set.
        b.On(Bone.HandL).Place = Matrix4x4.CreateRotationX(1.2f)
            * Matrix4x4.CreateTranslation(b.Rig![Bone.HandL] + new Vector3(-.05f, -.030f + low, .02f));
        part();
        b.Place = place;
    }
    /// <summary>Paper, a book or a letter: drawn on the side that looks ahead.</summary>
    public static void Sheet(MeshBuilder b, Vector3 at, float wide, float high, uint paper, uint lines, int rows = 4)
    {
        b.Paint(paper).Box(at, new(wide, high, .006f), .002f);
        b.Paint(lines, 0, .1f, 0);
        // Heights are half heights: with 4 rows the lines lie at .6, .275, -.05 and -.375 of high.
        // The last line is shorter and shifted so that it starts near the others, at -.75 of wide
        // against -.78, like the end of a paragraph. The offset of .007 rests the lines on the
        // paper's face at .006.
        for (int i = 0; i < rows; i++)
            b.Box(at + new Vector3(i == rows - 1 ? -wide * .25f : 0, high * (.6f - i * 1.3f / rows), .007f),
                new(wide * (i == rows - 1 ? .5f : .78f), .0045f, .001f), .0005f);
    }
    public static void Watch(MeshBuilder b)
    {
        var at = new Vector3(0, .11f, 0);
        b.Paint(Gold, .85f).Tube([new(0, .11f, -.030f, .085f, .085f), new(0, .11f, -.024f, .098f, .098f),
            new(0, .11f, .020f, .098f, .098f), new(0, .11f, .028f, .088f, .088f)], 28);
        b.Paint(0xfffaf0, 0, .35f, 0).Tube([new(0, .11f, .024f, .084f, .084f), new(0, .11f, .031f, .080f, .080f)], 28);
        b.Paint(0x3a2430, 0, 0, 0);
        // half past twelve
        b.Bar(at + new Vector3(0, 0, .035f), at + new Vector3(0, -.062f, .035f), .005f);
        // The hour hand leans .012 to .042, about 16 degrees, which is halfway from twelve to one,
        // seen from the front.
        b.Bar(at + new Vector3(0, 0, .035f), at + new Vector3(.012f, .042f, .035f), .007f);
        for (int i = 0; i < 12; i++)
            b.Ball(at + new Vector3(.068f * MathF.Sin(i * MathF.Tau / 12), .068f * MathF.Cos(i * MathF.Tau / 12),
                .032f),
                new(.005f, .005f, .002f), 6, 4);
        b.Paint(Gold, .85f).Lathe(default, [(.014f, .20f), (.020f, .22f), (.020f, .24f), (.010f, .25f)], 12);
    }
    public static void Jug(MeshBuilder b)
    {
        b.Paint(0xc87848, .2f).Lathe(new(0, -.05f, 0), [(.05f, -.13f), (.10f, -.10f), (.135f, .02f), (.10f, .14f),
            (.050f, .20f), (.048f, .25f), (.066f, .28f), (.050f, .28f)], 24, 3);
        b.Paint(0x30a8a0);
        // The jug is about .126 wide at both heights, so hoops of .130 lie just outside it.
        Hoop(b, new(0, .0f, 0), .130f, .130f, .012f); Hoop(b, new(0, -.06f, 0), .130f, .130f, .006f);
    }
    /// <summary>Held on both sides; the other hand is so far away.</summary>
    public static void BreadBasket(MeshBuilder b, float wide)
    {
        // The origin is in the right hand and the other hand is at x = wide, so the middle of the
        // basket lies at half of that. The hoops grow with it, but the loaves keep their distances
        // from the middle.
        float x = wide / 2;
        foreach (var (dx, dy, dz, tone) in new[]
        {
            (-.085f, .085f, -.02f, 0xe8a850u), (.085f, .080f, -.03f, 0xd89040u), (0, .150f, -.05f, 0xf0b860u), (0,
                .075f, .045f, 0xe0a048u)
        })
        {
            var at = new Vector3(x + dx, dy, dz);
            b.Paint(tone, .1f, .22f).Ball(at, new(.082f, .062f, .072f), 14, 8);
            b.Paint(0xfff0c8, 0, .3f, 0);
            b.Tube([new(at.X - .035f, at.Y + .028f, at.Z + .058f, .003f, .003f), new(at.X, at.Y + .040f, at.Z + .058f,
                .009f, .005f),
                new(at.X + .035f, at.Y + .030f, at.Z + .056f, .003f, .003f)], 8, 2, Vector3.UnitY);
        }
        for (int i = 0; i < 4; i++)
        {
            b.Paint(i % 2 == 0 ? 0xd8a860u : 0xf0cc88u, 0, .2f);
            // The hoops widen upwards, from .78 to .93 of x, and are stacked .040 apart to form
            // the slanting wall.
            Hoop(b, new(x, -.085f + i * .040f, 0), x * (.78f + .05f * i), .095f + .008f * i, .024f);
        }
        b.Paint(0x905c30).Ball(new(x, -.08f, 0), new(x * .78f, .05f, .09f), 14, 6);
    }
    public static void KeyRing(MeshBuilder b)
    {
        b.Paint(Iron, .85f);
        // The ring hangs from the hand: its top is at -.007 and its bottom at -.163, so the keys,
        // which begin at -.15, seem to be threaded on it.
        Loop(b, a => new(.078f * MathF.Sin(a), -.085f + .078f * MathF.Cos(a), 0), .010f);
        foreach (var (x, tilt, size) in new[] { (-.045f, -.10f, .85f), (.0f, .0f, 1.1f), (.045f, .10f, .9f) })
        {
            b.Paint(Gold, .85f).Bar(new(x, -.15f, .005f), new(x + tilt, -.15f - .17f * size, .005f), .009f, sides: 8);
            // The bit sits at .145 of the key's scaled length of .17, close to the end, and
            // follows the tilt there.
            b.Box(new(x + tilt + .018f, -.15f - .145f * size, .005f), new(.020f, .018f, .006f), .003f);
        }
    }
}
