/*
 * Builds the model of a townsperson from a row of a table when Find first asks for the name, and
 * keeps it for later calls. Build draws face and headwear and scales them about the neck; then
 * Body adds limbs, trunk, clothes and the held thing, or Sand takes their place for a buried
 * figure. Reaching turns the row's hand positions into arm angles for the talking pose, which is
 * baked with a few fighter clips. Shading, line clean-up and casting come last, on the complete
 * mesh. The order matters, because several steps work on ranges of vertices noted while drawing.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.BodyParts;
using static Brightmere.ContentBuilder.Figures.Garments;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Those who give quests and sell things: each has a face, a body and a bearing of his own.</summary>
public static class Townsfolk
{
    const uint Fair = 0xffd3b0, Tan = 0xe8ac80, Brown = 0xa86a48, Dark = 0x7c4c38;

    /// <summary>The clip in which each stands and speaks as only he does.</summary>
    public const string Talk = "talk";

    /// <summary>What is under the clothes, and how one stands and talks. Widths are half widths.</summary>
    sealed record Person(string Name, Visage Face, uint Cloth, Func<Pose, Pose> Bearing)
    {
        /// <summary>
        /// Shoulders and Arm are measured against fixed norms: Filled leaves the chest as cut at
        /// .235, and hands keep their size at .055. Reach multiplies both parts of the arm in the
        /// body plan, so a child has shorter arms and not just thinner ones.
        /// </summary>
        public float Shoulders = .20f, Arm = .055f, Reach = 1;
        /// <summary>How far the waist is filled out, and how much of that is a belly.</summary>
        public float Stout = .25f, Belly;
        /// <summary>
        /// Zero means that the sleeves are of the same cloth as the rest. For bare arms a row gives
        /// its own skin colour here. Legs colours the trousers, or the hem when there is a skirt.
        /// </summary>
        public uint Sleeves, Legs = 0x4a3c40;
        /// <summary>
        /// Draws a skirt and leaves out legs and boots.
        /// </summary>
        public bool Skirt;
        /// <summary>
        /// Each may be null. Head is drawn with the face and scaled with it, Clothes are fitted to
        /// the trunk by Filled, and Held is drawn in the right hand after that and not fitted.
        /// Having something in Held also closes the right hand.
        /// </summary>
        public Action<MeshBuilder>? Head, Clothes, Held;
        /// <summary>Where the left hand takes what the right one holds, upwards from there.</summary>
        public float Grip;
        /// <summary>Where the hands are: his left, up, ahead.</summary>
        public Vector3 Right = new(-.24f, .84f, .10f), Left = new(.27f, .92f, .02f);
        /// <summary>
        /// Closed makes the left hand a fist instead of an open palm. Points gives the right hand a
        /// stretched finger and takes precedence over the fist that Held asks for.
        /// </summary>
        public bool Closed, Points;
        /// <summary>A head that looks out of the sand.</summary>
        public bool Buried;
    }

    /// <summary>
    /// Must stay above models, since static fields are initialised in the order of the text and
    /// models is filled from this one. The names become keys, so two rows with one name would throw
    /// when the class is first used.
    /// </summary>
    static readonly Person[] all =
    [
        // the harbour master: square, weathered, one brow up
        new("agda", new(Tan, 0x4a88a8, 0xb8bcc8)
        {
            Cheeks = 1.02f, Jaw = 1.10f, Chin = 1.25f, Drop = .010f, Square = 2.15f, Neck = .060f, Lashes = true,
            Lips = 0xb4605c, EyeHigh = .033f, EyeWide = .036f, Lid = .24f, LowLid = .22f, Pupil = .022f, Slant = -2,
            Brow = .0078f, Frown = 9, Raised = .016f, BrowUp = .014f, NoseDrop = .060f, NoseOut = .034f,
            NoseTip = .017f, Bridge = .012f, Red = .25f, Mouth = .042f, Smile = .006f, Skew = .010f, Age = .6f,
            Rosy = .45f
        }, 0x2a4878, p => p.Face(-2, -5).Blade(110, 30))
        {
            // The left hand stays open under the board, and the right one is close to it with the
            // pencil.
            Right = new(-.25f, 1.08f, .28f), Left = new(.09f, 1.08f, .26f),
            Shoulders = .235f, Arm = .066f, Stout = .55f, Belly = .10f, Legs = 0x1c2c50,
            Head = b =>
            {
                Cap(b, 0xb8bcc8);
                // Loose hair at the temples, below the edge of the hat, which begins at 1.66.
                b.Mirrored(() => Lock(b, .150f, 1.66f, .06f, .192f, 1.58f, .07f, .178f, 1.49f, .09f, .045f));
                Plait(b, 0xb8bcc8, -1);
                Earrings(b, Gold);
                b.Paint(0x2a4878).Lathe(new(0, 1.66f, 0),
                    [(.185f, 0), (.235f, .02f), (.245f, .10f), (.20f, .14f), (.01f, .15f)], 28, 3);
                Peak(b, 0x1a2840, 1.655f);
                // The hat is about .242 wide at this height and the badge reaches .249, so it
                // stands out a little; with a smaller z it would vanish in the felt.
                b.Paint(Gold, .8f).Ball(new(0, 1.735f, .235f), new(.036f, .036f, .014f));
            },
            Clothes = b =>
            {
                Coat(b, 0x2a4878, Gold);
                Collar(b, 0xf4f0e4, .05f);
                // Comes last because Carried leaves the left hand chosen; a collar drawn after it
                // without On would move with that hand.
                Carried(b, () =>
                {
                    // The board is larger than the sheet, .11 by .15 against .095 by .13, and lies
                    // behind it, so a border stays visible.
                    b.Paint(0x8a5a38).Box(new(0, 0, -.012f), new(.11f, .15f, .008f), .004f);
                    Sheet(b, default, .095f, .13f, 0xfffaf0, 0x6a7898, 5);
                });
            },
            Held = b => b.Paint(0xf2b63c).Bar(new(0, -.10f, 0), new(0, .12f, 0), .011f, sides: 8).Paint(0x3a3040)
                .Bar(new(0, .12f, 0), new(0, .15f, 0), .009f, .002f, 8)
        },
        // the baker: round, tired, generous
        new("bertil", new(Fair, 0x6a8a4a, 0x9a6a3c)
        {
            Cheeks = 1.12f, Jaw = 1.34f, Chin = 1.7f, Drop = .004f, Plump = 1.1f, Neck = .085f, EyeHigh = .030f,
            EyeWide = .034f, Lid = .34f, LowLid = .10f, Slant = -11, Pupil = .022f, Brow = .010f, Frown = -16,
            BrowUp = .022f, NoseDrop = .056f, NoseOut = .046f, NoseTip = .030f, Bridge = .012f, Red = .42f,
            Mouth = .030f, Smile = .012f, Age = .45f, Rosy = .6f, Size = new(1.04f, .98f, 1.02f), Ears = 1.1f
        }, 0xf4ecdc, p => p.Face(4, 2, 7).Blade(90, 0))
        {
            // The hands mirror each other and are .34 apart, the same width that is given to
            // BreadBasket below. Change one and the other has to follow, or the left hand misses
            // the basket.
            Right = new(-.17f, 1.04f, .36f), Left = new(.17f, 1.04f, .36f), Closed = true,
            Shoulders = .225f, Arm = .072f, Stout = 1.0f, Belly = .55f, Legs = 0xe0d4c0, Grip = .22f,
            Head = b =>
            {
                Moustache(b, 0x9a6a3c, .046f, .125f);
                // Hair for the back and sides only; the tall hat covers the crown, so no Cap is
                // needed.
                b.Paint(0x9a6a3c).Ball(new(0, 1.56f, -.05f), new(.190f, .12f, .165f), 18, 10);
                b.Paint(0xfffaf0).Lathe(new(0, 1.655f, -.01f), [
                    (.175f, 0), (.19f, .01f), (.18f, .07f), (.24f, .13f), (.25f, .21f), (.16f, .27f), (.01f, .28f)
                ], 28, 3);
            },
            Clothes = b => { Coat(b, 0xf4ecdc, 0xc88848); Apron(b, 0xffffff); Collar(b, 0xe85848, .035f); },
            Held = b => BreadBasket(b, .34f)
        },
        // the soup cook: a pear of a face that is mostly laughter
        new("bess", new(0xf0b890, 0x6a4a30, 0xa84c30)
        {
            Cheeks = 1.10f, Jaw = 1.26f, Chin = 1.15f, Plump = 1.25f, Neck = .054f, Laughs = true, Lashes = true,
            Lips = 0xd05858, EyeWide = .036f, EyeHigh = .030f, Slant = 0, Brow = .0062f, Frown = -10, BrowUp = .020f,
            NoseDrop = .050f, NoseOut = .026f, NoseTip = .018f, Red = .45f, Mouth = .058f, Smile = .020f, Open = .036f,
            Gap = true, Rosy = .75f, Freckles = true
        }, 0x4c7858, p => p.Face(0, -7, -8).Blade(84, 24))
        {
            // No Left is given, so the left arm takes the default place at the side, with the fist
            // that Closed asks for.
            Right = new(-.34f, 1.24f, .18f), Closed = true,
            Shoulders = .205f, Arm = .068f, Stout = .95f, Belly = .30f, Skirt = true, Legs = 0x385c44,
            Sleeves = 0xfff4e0,
            Head = b =>
            {
                Cap(b, 0xa84c30);
                b.Mirrored(() =>
                {
                    // These locks run from 1.64 down to 1.47 and so come out beneath the kerchief,
                    // whose lower edge is at 1.60.
                    Lock(b, .150f, 1.640f, .09f, .192f, 1.56f, .07f, .178f, 1.47f, .08f, .034f);
                });
                // Drawn over the Cap, whose top at 1.783 stays below the cloth's at 1.82.
                Kerchief(b, 0xe8483c, 0xfff0d8);
                Earrings(b, Gold);
            },
            Clothes = b => { Apron(b, 0xfff4e0); Collar(b, 0xfff4e0, .04f); },
            Held = b => Spoon(b, 0xd0985c, 1.25f)
        },
        // the well keeper: a long calm oval
        new("dalal", new(Brown, 0x8a5a28, 0x2a1a18)
        {
            Cheeks = .94f, Jaw = .84f, Chin = .85f, Drop = .020f, Neck = .044f, EyeWide = .046f, EyeHigh = .030f,
            Lid = .20f,
            LowLid = .12f, Slant = 9, Pupil = .025f, Lashes = true, Brow = .0068f, Frown = 6, BrowUp = .022f,
            NoseDrop = .062f, NoseOut = .026f, NoseTip = .0115f, Bridge = .009f, Hook = .15f, Red = .05f, Mouth = .030f,
            Smile = .005f, Lips = 0xa84848, Rosy = .25f, Size = new(.96f, 1.05f, .98f), Ears = 0
        }, 0x30a8a0, p => p.Face(10, -2, 5).Blade(88, 4))
        {
            // The left hand is .12 above the right and a little further ahead, to steady the jug
            // that the right one holds.
            Right = new(-.10f, .98f, .24f), Left = new(.05f, 1.10f, .27f),
            Shoulders = .175f, Arm = .046f, Stout = .1f, Skirt = true, Legs = 0x20786c,
            Head = b =>
            {
                // The veil brings its own hair, so there is no Cap. There are no Clothes either:
                // trunk, sleeves and skirt are painted from the row's colours.
                Veil(b, 0x30a8a0, 0xf0d890);
                b.Paint(0x30a8a0, 0, .3f, 0).Decal(0, 1.585f, .008f, .011f, .008f);
            },
            Held = Jug
        },
        // the sexton: long, thin, kind, glasses at the end of her nose
        new("elspeth", new(0xf8d4bc, 0x7a88a0, 0xdadce4)
        {
            Cheeks = .90f, Jaw = .76f, Chin = .75f, Drop = .034f, Plump = -.5f, Neck = .040f, EyeWide = .034f,
            EyeHigh = .030f, Lid = .30f, Slant = -9, Pupil = .021f, Gaze = new(0, -.004f), Brow = .0055f, Frown = -18,
            BrowUp = .028f, NoseDrop = .080f, NoseOut = .050f, NoseTip = .015f, Bridge = .010f, Hook = .25f, Red = .22f,
            Mouth = .034f, Smile = .010f, Age = .95f, Rosy = .2f, Size = new(.92f, 1.06f, .96f), Ears = .9f
        }, 0x3a3050, p => p.Lean(13).Face(0, -2, 4).Blade(90, 0))
        {
            // Both hands are nearly in the middle and equally far ahead, one .08 above the other,
            // as on the shaft of a spade.
            Right = new(-.01f, 1.10f, .38f), Left = new(.03f, 1.18f, .38f),
            Shoulders = .165f, Arm = .042f, Stout = .1f, Skirt = true, Legs = 0x282040,
            Head = b =>
            {
                Cap(b, 0xdadce4);
                Parted(b, 0xdadce4);
                // A bun in the hair colour that Parted left behind.
                b.Ball(new(0, 1.80f, -.06f), new(.085f, .075f, .085f), 14, 8);
                // Down by .044 and forward by .018 from the usual place, to sit at the end of the
                // nose.
                Glasses(b, .034f, Gold, 1.468f, .222f);
                // A hood that lies behind the face: at 1.60 its front reaches only z .08, so face
                // and glasses stay free of it.
                b.Paint(0x3a3050).Tube([
                    new(0, 1.45f, -.10f, .19f, .10f), new(0, 1.60f, -.08f, .235f, .16f),
                    new(0, 1.72f, -.05f, .20f, .17f), new(0, 1.80f, -.06f, .02f, .02f)
                ], 20, 3);
            },
            Clothes = b => Shawl(b, 0x6a5890, 0xb8a8e0), Held = Spade
        },
        // the gatewarden: Joss's mother, and as immovable
        new("hanna", new(Fair, 0x2f7fe0, 0xe09c38)
        {
            Cheeks = 1.0f, Jaw = 1.08f, Chin = 1.2f, Neck = .054f, EyeWide = .041f, EyeHigh = .038f, Lid = .13f,
            Slant = 4, Pupil = .027f, Lashes = true, Brow = .0095f, Frown = 14, BrowUp = .014f, NoseDrop = .056f,
            NoseOut = .026f, NoseTip = .013f, Red = .15f, Mouth = .046f, Smile = .015f, Open = .008f, Skew = .004f,
            Age = .2f, Freckles = true, Lips = 0xd07060
        }, 0x26407e, p => p.Face(2, -4, -4).Blade(90, 10))
        {
            // The right hand is held high so that the ring of keys has room to hang from it.
            Right = new(-.34f, 1.32f, .20f), Closed = true,
            Shoulders = .215f, Arm = .062f, Stout = .3f, Legs = 0x1c2c58,
            Head = b =>
            {
                Cap(b, 0xf0a63a);
                Fringe(b, 0xf0a63a);
                Plait(b, 0xf0a63a, 1);
                b.Paint(0xc9d6e8, .85f);
                // A band round the hair; the gold piece drawn next lies at its front, where z is
                // largest.
                Hoop(b, new(0, 1.66f, -.01f), .188f, .190f, .022f);
                b.Paint(Gold, .8f).Ball(new(0, 1.67f, .184f), new(.028f, .036f, .014f));
            },
            Clothes = b => { Coat(b, 0x26407e, Gold); Breastplate(b); Collar(b, 0xd8343c, .05f); }, Held = KeyRing
        },
        // the smith: broad, deaf, and shouting
        new("hulda", new(Dark, 0x6a4424, 0x2c2024)
        {
            Cheeks = 1.04f, Jaw = 1.30f, Chin = 2.0f, Drop = .016f, Square = 2.5f, Neck = .092f, EyeWide = .034f,
            EyeHigh = .034f, Lid = .10f, LowLid = .26f, Slant = 6, Pupil = .019f, Brow = .0150f, Frown = 22,
            BrowUp = .010f, NoseDrop = .056f, NoseOut = .036f, NoseTip = .025f, Bridge = .015f, Red = .12f,
            Mouth = .060f, Smile = .010f, Open = .044f, Size = new(.94f, .92f, .94f), Rosy = .3f, Ears = 1.05f
        }, 0xc86840, p => p.Face(4, -9, 4).Blade(116, 0))
        {
            // Sleeves repeats the skin colour, which makes the arms look bare.
            Right = new(-.36f, 1.08f, .24f), Left = new(.34f, .92f, .04f), Closed = true,
            Shoulders = .275f, Arm = .092f, Stout = .75f, Belly = .10f, Sleeves = Dark,
            Head = b =>
            {
                Cap(b, 0x2c2024);
                // A knot of hair at the crown, in the colour that Cap has just set.
                b.Ball(new(0, 1.80f, -.05f), new(.11f, .10f, .11f), 16, 9);
                b.Paint(0x6a4030);
                Hoop(b, new(0, 1.655f, 0), .190f, .192f, .020f);
                // Goggles pushed up on the strap. The glass ends at .216 in front and the frame at
                // .205, so each lens shows inside a gold ring.
                b.Mirrored(() =>
                {
                    b.Paint(Gold, .8f).Ball(new(.072f, 1.670f, .175f), new(.056f, .056f, .030f), 20, 8);
                    b.Paint(0x58c8f0, .6f, .6f).Ball(new(.072f, 1.670f, .196f), new(.040f, .040f, .020f), 18, 7);
                });
                // A dark smudge on one cheek, drawn outside Mirrored so that it stays on the right
                // side alone.
                b.Paint(0x2a1818, 0, 0, 0).Decal(-.10f, 1.47f, .030f, .013f, .004f, .4f);
            },
            Clothes = b => { Coat(b, 0xc86840, Iron); Apron(b, 0x5a3828); }, Held = Hammer
        },
        // the astronomer: gaunt, all nose and beard, eyes on the sky
        new("ibbet", new(Brown, 0x7a68c0, 0x3a2a38)
        {
            Cheeks = .88f, Jaw = .80f, Chin = .9f, Drop = .020f, Plump = -.8f, Neck = .042f, EyeWide = .040f,
            EyeHigh = .045f, Lid = .0f, LowLid = .05f, Slant = -3, Pupil = .020f, Gaze = new(-.006f, .017f),
            Brow = .009f, Frown = -14, BrowUp = .030f, Raised = .010f, NoseDrop = .078f, NoseOut = .060f,
            NoseTip = .014f, Bridge = .012f, Hook = .35f, Red = .15f, Mouth = .020f, Smile = -.002f, Age = .5f,
            Size = new(.93f, 1.07f, .98f), Ears = 1.2f, Rosy = .1f
        }, 0x34308c, p => p.Face(-6, -16, -3).Blade(62, 0))
        {
            Right = new(-.31f, 1.22f, .16f), Left = new(.07f, 1.16f, .25f),
            Shoulders = .170f, Arm = .046f, Stout = .05f, Legs = 0x241f60,
            Head = b =>
            {
                // With a length of .30 the tip reaches down to 1.04, over the chest.
                Beard(b, 0x4a3a4c, .30f, .82f);
                // The negative curl takes the tips down to 1.375, so that the moustache runs into
                // the beard.
                Moustache(b, 0x4a3a4c, .022f, .115f, -.05f);
                b.Paint(0x3a2a38).Ball(new(0, 1.57f, -.05f), new(.192f, .14f, .17f), 18, 10);
                b.Paint(0x34308c).Lathe(new(0, 1.665f, -.01f),
                    [(.18f, 0), (.29f, .012f), (.20f, .035f), (.14f, .13f), (.07f, .25f), (.005f, .34f)], 28, 3);
                b.Paint(0xffe070, 0, .8f);
                // Placed by hand just outside the slope of the hat: at height 1.765 the cone is
                // about .159 wide and the first star lies .172 from its axis. If the hat changes,
                // they sink in or float. So few facets leave them angular.
                foreach (var (x, y, z) in new[] { (.05f, 1.765f, .155f), (-.07f, 1.825f, .115f), (.01f, 1.895f,
                    .085f) })
                    b.Ball(new(x, y, z), new(.022f, .022f, .010f), 5, 4);
            },
            Clothes = b => { Coat(b, 0x34308c, 0xffe070); Collar(b, 0xffe070, .03f); }, Held = Telescope
        },
        // the clerk: a thin neck, a pointed nose, lids at half past four
        new("ledger", new(0xf8dcc0, 0x5a6470, 0x3c343c)
        {
            Cheeks = .90f, Jaw = .78f, Chin = .62f, Drop = .006f, Plump = -.3f, Neck = .034f, EyeWide = .038f,
            EyeHigh = .032f, Lid = .44f, LowLid = .12f, Slant = 0, Pupil = .021f, Brow = .0060f, Frown = -4,
            BrowUp = .032f, Raised = .014f, NoseDrop = .070f, NoseOut = .066f, NoseTip = .0095f, Bridge = .009f,
            Hook = -.1f, Red = .35f, Mouth = .022f, Smile = -.006f, Age = .15f, Size = new(.90f, 1.06f, .96f),
            Ears = 1.25f, Rosy = .1f
        }, 0x4a4858, p => p.Face(8, -8, 3).Blade(100, 30))
        {
            // The right hand holds the quill above the sheet, which lies on the left forearm.
            Right = new(-.25f, 1.24f, .20f), Left = new(.10f, 1.08f, .27f),
            Shoulders = .150f, Arm = .040f, Stout = .05f, Legs = 0x34303e,
            Head = b =>
            {
                b.Paint(0x3c343c).Ball(new(0, 1.60f, -.03f), new(.186f, .150f, .185f), 18, 10);
                Moustache(b, 0x3c343c, .010f, .085f, .020f);
                // A single rim in front of the left eye makes an eyeglass, .050 in radius.
                Rim(b, .076f, 1.515f, .204f, .050f, Gold, .0062f);
                b.Paint(0x2a2430).Lathe(new(0, 1.70f, -.02f),
                    [(.16f, 0), (.235f, .008f), (.165f, .022f), (.155f, .22f), (.165f, .23f), (.01f, .24f)], 28);
                // The ribbon starts where the brim ends, at 1.722, and is a hair wider than the
                // hat there, .166 against .165, so the two surfaces do not coincide.
                b.Paint(0x8c3848).Lathe(new(0, 1.722f, -.02f), [(.166f, 0), (.164f, .045f)], 28);
            },
            Clothes = b =>
            {
                Coat(b, 0x4a4858, Iron);
                Collar(b, 0xffffff, .055f);
                b.On(Bone.Chest).Paint(0x8c3848);
                // Half a bow tie that begins at x .01; mirrored, the halves meet in the knot at
                // the throat.
                b.Mirrored(() => b.Tube([
                    new(.01f, 1.315f, .130f, .014f, .014f), new(.055f, 1.32f, .135f, .010f, .034f),
                    new(.065f, 1.32f, .13f, .004f, .030f)
                ], 10, 2, Vector3.UnitX));
                // The lift of .022 keeps the sheet close to a forearm of only .040. It has to come
                // last, as it leaves the hand chosen.
                Carried(b, () => Sheet(b, default, .10f, .15f, 0xfffaf0, 0x6a7898, 6), .022f);
            },
            Held = Quill
        },
        // the regent: eleven, resolute, and the crown is too large
        new("minna", new(Fair, 0x48a860, 0xe07030)
        {
            Cheeks = 1.05f, Jaw = 1.04f, Chin = .85f, Plump = .6f, Neck = .036f, EyeWide = .047f, EyeHigh = .052f,
            Lid = .12f, LowLid = .06f, Slant = 5, Pupil = .036f, EyeUp = 1.500f, Lashes = true, Brow = .0066f,
            Frown = 17, BrowUp = .014f, NoseDrop = .044f, NoseOut = .014f, NoseTip = .0095f, Bridge = .005f, Red = .2f,
            Mouth = .026f, Smile = -.004f, Skew = .004f, MouthUp = 1.408f, Freckles = true, Rosy = .5f,
            Size = new(1.20f, 1.16f, 1.18f), Ears = .9f
        }, 0xd83858, p => p.Face(-2, -8, -3).Blade(90, 10))
        {
            // Reach shortens the arms to .413 from the usual .48, and the hands are placed with
            // that in mind.
            Right = new(-.28f, 1.12f, .18f), Left = new(.16f, .96f, .04f), Closed = true,
            Shoulders = .135f, Arm = .042f, Reach = .86f, Stout = .2f, Skirt = true, Legs = 0xa82848,
            Head = b =>
            {
                Cap(b, 0xf07830);
                Parted(b, 0xf07830, 1.56f);
                b.Mirrored(() =>
                {
                    // A bunch of hair on each side, from 1.54 down to 1.34, in two tones by turns.
                    // The sine sways the balls by up to .02, so that the strand does not hang like
                    // a rod.
                    for (int i = 0; i < 5; i++)
                        b.Paint(i % 2 == 0 ? 0xf07830u : 0xffa050u).Ball(
                            new(.20f + .02f * MathF.Sin(i * 2), 1.54f - i * .050f, -.01f),
                            new(.055f - i * .004f, .042f, .055f), 14, 8);
                });
                // Remembered so that the tilt ends with the crown.
                var place = b.Place;
                // Read from left to right: bring the base of the crown to the origin, tilt it by
                // .16 radians, about 9 degrees, to her left, set it down slightly off the middle,
                // then apply the place that was in force. Without the first step it would turn
                // about the ground and land .27 to one side.
                b.Place = Matrix4x4.CreateTranslation(0, -1.72f, 0) * Matrix4x4.CreateRotationZ(-.16f)
                    * Matrix4x4.CreateTranslation(.03f, 1.715f, 0) * place;
                // The profile climbs the outside and returns on the inside, so the ring has a
                // thickness and is open at the top.
                b.Paint(Gold, .85f).Lathe(new(0, 1.72f, 0),
                    [(.175f, 0), (.185f, .01f), (.195f, .07f), (.17f, .07f), (.165f, .01f)], 32);
                for (int i = 0; i < 8; i++)
                {
                    // One point every 45 degrees, the first straight ahead; sine goes to x and
                    // cosine to z.
                    float a = i * MathF.Tau / 8;
                    b.Paint(Gold, .85f).Tube([
                        new(.185f * MathF.Sin(a), 1.78f, .185f * MathF.Cos(a), .034f, .012f),
                        new(.200f * MathF.Sin(a), 1.87f, .200f * MathF.Cos(a), .004f, .004f)
                    ], 6);
                    // The stones lie at a radius of .196, just beyond the wall at .195, so about
                    // half of each stands out.
                    b.Paint(i % 2 == 0 ? 0xf04858u : 0x48a8f0u, .6f, .4f).Ball(
                        new(.196f * MathF.Sin(a), 1.755f, .196f * MathF.Cos(a)), new(.016f, .016f, .016f), 8, 6);
                }
                b.Place = place;
            },
            Clothes = Ermine, Held = b => Spoon(b, Gold)
        },
        // the postmistress: 104, small as a nut and as wrinkled
        new("nan", new(0xf0c4a0, 0x6888b0, 0xf0f0f8)
        {
            Cheeks = 1.02f, Jaw = 1.02f, Chin = .95f, Drop = -.014f, Plump = .9f, Neck = .036f, EyeWide = .050f,
            EyeHigh = .050f, Lid = .12f, LowLid = .05f, Slant = -5, Pupil = .030f, Apart = .082f, Brow = .0065f,
            Frown = -14, BrowUp = .022f, NoseDrop = .054f, NoseOut = .034f, NoseTip = .022f, Bridge = .008f, Red = .38f,
            Mouth = .050f, Smile = .019f, MouthUp = 1.418f, Lashes = true, Lips = 0xc86064, Age = 1.2f, Rosy = .6f,
            Size = new(1.06f, .98f, 1.04f), Ears = 1.35f
        }, 0x2c58a8, p => p.Lean(24, 3).Face(4, -18, 6).Blade(80, 8))
        {
            // Reach shortens the arms to .408; the right hand holds the letter far out in front.
            Right = new(-.20f, 1.10f, .37f), Left = new(.08f, 1.06f, .26f),
            Shoulders = .135f, Arm = .040f, Reach = .85f, Stout = .4f, Belly = .1f, Skirt = true, Legs = 0x1c3870,
            Head = b =>
            {
                Cap(b, 0xf0f0f8);
                b.Mirrored(() =>
                {
                    // Two pairs of soft balls make curls that bulge out at the sides, below the
                    // small hat.
                    b.Ball(new(.175f, 1.60f, -.04f), new(.07f, .08f, .09f), 14, 8);
                    b.Ball(new(.130f, 1.665f, .06f), new(.06f, .05f, .08f), 14, 8);
                });
                // The rims are .066 in radius, almost twice those of Elspeth, and enlarge the look
                // of the eyes.
                Glasses(b, .066f, 0x5a3a60);
                Earrings(b, 0xf8f0e0);
                b.Paint(0x2c58a8).Lathe(new(0, 1.69f, 0),
                    [(.17f, 0), (.195f, .02f), (.20f, .08f), (.14f, .11f), (.01f, .115f)], 28, 3);
                // The same height as the hat's edge, so that the peak grows out of the band.
                Peak(b, 0x1c3870, 1.690f);
                b.Paint(0xffffff).Box(new(0, 1.755f, .198f), new(.040f, .026f, .006f), .004f);
                // The red dot ends at .211 and the white plate behind it at .204, so the dot is
                // not swallowed.
                b.Paint(0xe84858).Ball(new(0, 1.755f, .206f), new(.010f, .010f, .005f), 8, 5);
            },
            Clothes = b => Shawl(b, 0xc85868, 0xf8d0a0),
            Held = b =>
            {
                // The letter is .09 high to either side of a middle at .10, so its lower edge is
                // .01 above the centre of the hand.
                Sheet(b, new(0, .10f, 0), .14f, .09f, 0xfff4dc, 0x5a6890, 3);
                b.Paint(0xd83848).Ball(new(.09f, .14f, .010f), new(.022f, .022f, .006f), 14, 6);
            }
        },
        // nine, and delighted by teeth
        new("pock", new(Tan, 0x6a8a30, 0x7a4828)
        {
            Cheeks = 1.06f, Jaw = 1.08f, Chin = 1.0f, Plump = .5f, Neck = .034f, EyeWide = .044f, EyeHigh = .050f,
            Lid = .02f, LowLid = .08f, Slant = -2, Pupil = .030f, EyeUp = 1.508f, Brow = .009f, Frown = -16,
            BrowUp = .018f, Raised = .010f, NoseDrop = .046f, NoseOut = .016f, NoseTip = .0125f, Bridge = .005f,
            Red = .35f, Mouth = .054f, Smile = .018f, Open = .020f, Gap = true, MouthUp = 1.412f, Freckles = true,
            Rosy = .5f, Size = new(1.22f, 1.16f, 1.18f), Ears = 1.5f
        }, 0x5c9850, p => p.Face(-2, -10, -9).Blade(110, 20))
        {
            Right = new(-.30f, 1.34f, .14f), Left = new(.08f, 1.08f, .25f),
            Shoulders = .130f, Arm = .040f, Reach = .86f, Stout = .15f, Legs = 0x6a5038,
            Head = b =>
            {
                Cap(b, 0x7a4828);
                Fringe(b, 0x7a4828);
                // Tufts that stand up, as x, z and height. Tips spread to 1.9 times x and all
                // shift .02 to the left, so the head looks tousled: for x .08 and height .09 the
                // root is at x .048, y 1.73 and the tip at x .172, y 1.85.
                foreach (var (x, z, up) in new[] { (.0f, .06f, .12f), (.08f, .03f, .09f), (-.09f, .02f, .13f), (.13f,
                    -.05f, .06f),
                    (-.14f, -.05f, .07f), (.03f, -.06f, .14f), (-.05f, -.08f, .10f) })
                    Lock(b, x * .6f, 1.73f, z, x * 1.1f, 1.755f + up * .6f, z - .01f, x * 1.9f + .02f, 1.76f + up,
                        z - .05f, .055f);
                // A pale strip from side to side at about 1.48, between the eyes at 1.508 and the
                // mouth at 1.412. Its middle is .02 further forward than its ends, so it arches
                // over the nose.
                b.Paint(0xfff0d8, 0, .2f, .4f).Tube([new(-.040f, 1.484f, .172f, .011f, .003f), new(0, 1.480f, .192f,
                    .011f, .003f),
                    new(.040f, 1.476f, .172f, .011f, .003f)], 8, 3, Vector3.UnitY);
            },
            Clothes = b =>
            {
                Coat(b, 0x5c9850, 0xe8c060);
                // The chest is named again for the scarf, as Coat painted its buttons last and the
                // colour has to change in any case.
                b.On(Bone.Chest).Paint(0xe85848);
                Hoop(b, new(0, 1.30f, .01f), .10f, .09f, .034f);
                // Lifted by .022 for a thin arm, and drawn after the scarf because the left hand
                // stays chosen.
                Carried(b, () =>
                {
                    b.Paint(0x9a4838).Box(new(0, 0, -.016f), new(.098f, .128f, .014f), .006f);
                    Sheet(b, default, .090f, .120f, 0xfff4dc, 0xc85848, 4);
                }, .022f);
            },
            Held = b => b.Paint(0xe85848).Bar(new(0, -.08f, 0), new(0, .10f, 0), .010f, sides: 8).Paint(0xf8e0b0)
                .Bar(new(0, .10f, 0), new(0, .13f, 0), .010f, .002f, 8)
        },
        // the merchant: a red potato of a nose between brows and beard, and a wink in both eyes
        new("pockets", new(Tan, 0x8a6a30, 0xc07c44)
        {
            Cheeks = 1.08f, Jaw = 1.12f, Chin = 1.2f, Plump = .9f, Neck = .058f, EyeWide = .032f, EyeHigh = .027f,
            Lid = .22f, LowLid = .24f, Slant = 8, Pupil = .019f, Gaze = new(.007f, 0), Brow = .002f, NoseDrop = .056f,
            NoseOut = .064f, NoseTip = .035f, Bridge = .013f, Red = .55f, Mouth = .044f, Smile = .020f, Skew = .008f,
            Open = .008f, Age = .45f, MouthUp = 1.405f, Rosy = .6f, Ears = 1.3f
        }, 0x6c6a44, p => p.Face(8, -3, 8).Blade(90, 30))
        {
            Right = new(-.30f, 1.22f, .24f), Left = new(.36f, 1.18f, .24f),
            Shoulders = .205f, Arm = .060f, Stout = .7f, Belly = .25f, Legs = 0x5a4030,
            Head = b =>
            {
                // This colour serves for the beard, the side locks and the hair behind, up to the
                // Brows.
                b.Paint(0xc07c44);
                // a beard that leaves the mouth free
                b.Tube([new(0, 1.395f, .055f, .155f, .095f), new(0, 1.355f, .078f, .140f, .098f),
                    new(0, 1.30f, .10f, .105f, .08f), new(0, 1.22f, .12f, .055f, .045f), new(0, 1.15f, .12f, .006f,
                        .006f)], 20, 3);
                b.Mirrored(() => Lock(b, .172f, 1.52f, .03f, .180f, 1.42f, .07f, .120f, 1.33f, .10f, .060f));
                b.Ball(new(0, 1.57f, -.04f), new(.194f, .14f, .18f), 18, 10);
                // The brows of the face itself are set to a mere .002; these thick locks are the
                // ones that are seen.
                Brows(b, 0xc07c44, .026f, 1.575f);
                // Lighter than the beard, since in one colour the two would merge.
                Moustache(b, 0xd89454, .026f, .120f, .030f);
                b.Paint(0x7a5c3c).Lathe(new(0, 1.655f, 0),
                    [(.18f, 0), (.30f, .004f), (.315f, .025f), (.19f, .035f), (.175f, .15f), (.01f, .17f)], 28, 3);
                b.Paint(0xd85848);
                Hoop(b, new(0, 1.705f, 0), .186f, .186f, .018f);
                // The feather in the hat is a lock too, in the red of the band painted just
                // before.
                Lock(b, .17f, 1.72f, .02f, .24f, 1.84f, -.02f, .30f, 1.92f, -.10f, .045f);
            },
            Clothes = b => { Coat(b, 0x6c6a44, Gold); Pouches(b); },
            Held = b => b.Paint(0xf04868, .6f, .45f).Tube([new(0, .03f, 0, .005f, .005f), new(0, .085f, 0, .056f,
            .056f),
                new(0, .115f, 0, .040f, .040f)], 8)
        },
        // the clockmaker: sleek, exact, and always half past twelve
        new("samir", new(Brown, 0x9a6a28, 0x2c2020)
        {
            Cheeks = 1.0f, Jaw = .98f, Chin = 1.0f, Plump = .3f, Neck = .050f, EyeWide = .038f, EyeHigh = .034f,
            Lid = .20f, Slant = 6, Pupil = .023f, Brow = .0110f, Frown = -8, BrowUp = .024f, Raised = .022f,
            NoseDrop = .062f, NoseOut = .040f, NoseTip = .019f, Bridge = .013f, Hook = .2f, Red = .1f, Mouth = .030f,
            Smile = .008f, Skew = .006f, Ears = 1
        }, 0xe8b848, p => p.Face(6, -4, -6).Blade(90, 0))
        {
            // The watch is held up on the right, while the open left hand rests in front of the
            // belly.
            Right = new(-.28f, 1.20f, .24f), Left = new(.05f, 1.04f, .28f),
            Shoulders = .200f, Arm = .056f, Stout = .6f, Belly = .25f, Legs = 0x8c4838,
            Head = b =>
            {
                Moustache(b, 0x2c2020, .024f, .155f, .060f);
                // A small tuft on the chin, apart from the moustache, in the dark colour that also
                // serves for the side locks below.
                b.Paint(0x2c2020).Tube([new(0, 1.392f, .120f, .022f, .020f), new(0, 1.34f, .135f, .034f, .026f),
                    new(0, 1.27f, .145f, .005f, .005f)], 12, 3);
                b.Mirrored(() => Lock(b, .176f, 1.60f, .02f, .176f, 1.52f, .05f, .160f, 1.45f, .07f, .028f));
                Turban(b, 0xf8f0e0, 0xe8b848);
                // The minus sign puts this single glass before the right eye. The bend of Rim
                // depends on the square of x and works there just as well.
                Rim(b, -.076f, 1.515f, .204f, .048f, Gold, .0068f);
            },
            Clothes = b => { Coat(b, 0xe8b848, 0xf8f0e0); Collar(b, 0xf8f0e0, .035f); }, Held = Watch
        },
        // the forester: a fox's chin, sidelong eyes, and a finger at her lips
        new("wenna", new(Dark, 0x78b848, 0x4a2c24)
        {
            Cheeks = .98f, Jaw = .80f, Chin = .58f, Drop = .004f, Neck = .040f, EyeWide = .048f, EyeHigh = .040f,
            Lid = .14f, LowLid = .12f, Slant = 13, Pupil = .029f, Gaze = new(.012f, 0), Lashes = true, Brow = .0078f,
            Frown = 2, BrowUp = .026f, Raised = .010f, NoseDrop = .050f, NoseOut = .020f, NoseTip = .0105f, Red = .08f,
            Mouth = .020f, Smile = .003f, Lips = 0x9a4840, Rosy = .2f, Ears = 0
        }, 0x3c7c48, p => p.Lean(7, 3).Face(12, 5, 8))
        {
            // The right hand is near the middle at 1.30, just below the lips, and Points lets the
            // finger stand up there. Nothing is held, so Body ends before Weapon.
            Right = new(-.05f, 1.30f, .25f), Left = new(.14f, 1.02f, .24f), Points = true,
            Shoulders = .170f, Arm = .045f, Stout = .1f, Legs = 0x5a4430,
            Head = b =>
            {
                Cap(b, 0x4a2c24);
                b.Paint(0x4a2c24);
                // Two unequal locks from one root left of the middle: the broad one sweeps across
                // the brow to the right, the short one falls to the left.
                Lock(b, .06f, 1.75f, .08f, .00f, 1.71f, .21f, -.135f, 1.56f, .175f, .085f);
                Lock(b, .06f, 1.75f, .08f, .13f, 1.70f, .18f, .185f, 1.54f, .13f, .065f);
                b.Mirrored(() => Lock(b, .16f, 1.66f, .05f, .200f, 1.50f, .07f, .165f, 1.26f, .12f, .055f));
                // The hood is centred behind the head: at 1.52 it reaches forward only to z .09,
                // so the face and the long side locks show.
                b.Paint(0x3c7c48).Tube([
                    new(0, 1.38f, -.08f, .20f, .13f), new(0, 1.52f, -.08f, .235f, .17f),
                    new(0, 1.66f, -.055f, .215f, .19f), new(0, 1.77f, -.07f, .12f, .14f), new(0, 1.83f, -.14f, .01f,
                        .02f)
                ], 24, 3);
                // Two leaves on the hood that rise outwards from its edge. The paint is set within
                // the callback, next to the shapes that need it.
                b.Mirrored(() =>
                {
                    b.Paint(0x8cd058);
                    Lock(b, .12f, 1.70f, .10f, .20f, 1.76f, .09f, .27f, 1.84f, .04f, .05f);
                });
            },
            Clothes = b => { Coat(b, 0x3c7c48, 0xb8e070); Shawl(b, 0x5ca058, 0xb8e070); }
        },
        // the innkeeper: used to be trouble, now it's cocoa
        new("scorch", new(0xe0503c, 0xf8c030, 0x6a2028)
        {
            Cheeks = 1.08f, Jaw = 1.06f, Chin = .80f, Plump = .7f, Neck = .040f, EyeWide = .046f, EyeHigh = .044f,
            Lid = .16f, LowLid = .20f, Slant = 12, Pupil = .024f, Brow = .0110f, Frown = -6, BrowUp = .016f,
            Raised = .014f, NoseDrop = .048f, NoseOut = .030f, NoseTip = .018f, Red = .35f, Mouth = .062f,
            Smile = .022f, Open = .024f, Gap = true, Blush = 0xff9060, Rosy = .5f, Size = new(1.18f, 1.10f, 1.14f),
            Ears = 0
        }, 0xfff0d8, p => p.Face(2, -6, -7).Blade(90, 10))
        {
            // Sleeves repeats the skin colour, so that the arms are bare below the apron.
            Right = new(-.25f, 1.16f, .24f), Left = new(.17f, .96f, .04f), Closed = true,
            Shoulders = .150f, Arm = .046f, Reach = .90f, Stout = .7f, Belly = .35f, Sleeves = 0xe0503c,
            Legs = 0xb83830,
            Head = b =>
            {
                // The row sets Ears to 0, and these long leaves in the colour and glow of the skin
                // take their place; the horns come with them, so each side gets one of both.
                b.Mirrored(() =>
                {
                    b.Paint(0xe0503c, 0, SkinGlow).Leaf(new(.150f, 1.50f, -.01f), new(.25f, 1.55f, -.02f), new(.39f,
                        1.64f, -.05f),
                        .060f, Vector3.UnitY, 0x8c2430, .22f, 10);
                    b.Paint(0xf0d8b0).Horn(new(.085f, 1.70f, .02f), new(.145f, 1.82f, .0f), new(.100f, 1.93f, .02f),
                        .038f, 0xa87050, 10);
                });
                b.Paint(0x4a1820);
                // A single forelock that curls up between the horns.
                Lock(b, -.01f, 1.74f, .06f, .01f, 1.80f, .10f, .05f, 1.79f, .17f, .045f);
            },
            Clothes = b => { Coat(b, 0xfff0d8, 0x9a5a38); Apron(b, 0x7a4a34); Collar(b, 0x48a0a0, .034f); },
            Held = Cocoa
        },
        // a candle that came to his senses, and minds the draught
        new("taper", new(0xfff0d0, 0x6a50a0, 0xc8a070)
        {
            Cheeks = 1.04f, Jaw = 1.48f, Chin = 2.6f, Drop = .02f, Square = 2.2f, Neck = .10f, EyeWide = .038f,
            EyeHigh = .048f, Lid = 0, LowLid = .04f, Slant = -6, Pupil = .022f, Gaze = new(.004f, .010f), Brow = .0075f,
            Frown = -26, BrowUp = .024f, NoseDrop = .046f, NoseOut = .020f, NoseTip = .013f, Red = .15f, Mouth = .022f,
            Smile = -.010f, Open = .020f, Blush = 0xf8a070, Rosy = .5f, Size = new(.92f, 1.10f, .92f), Ears = 0
        }, 0xfff0d0, p => p.Lean(-3, 3).Face(-4, -4, 5).Blade(90, 0))
        {
            // The right hand is raised to 1.42, unlike the left one, to show what Bearing and the
            // empty hands tell: nothing is held here, and the open palm is seen.
            Right = new(-.30f, 1.42f, .14f), Left = new(.26f, 1.20f, .22f),
            Shoulders = .150f, Arm = .036f, Stout = .8f, Skirt = true, Sleeves = 0x7858b8, Legs = 0xe8d0a0,
            Head = b =>
            {
                // what has melted, and what burns
                b.Paint(0xfff6e0, .1f, .3f).Tube([new(0, 1.60f, -.01f, .182f, .182f), new(0, 1.715f, -.01f, .190f,
                    .190f),
                    new(0, 1.745f, -.01f, .172f, .172f), new(0, 1.715f, -.01f, .120f, .120f), new(0, 1.71f, -.01f,
                        .02f, .02f)], 14, 2);
                // Wax that has run down, given as angle and length; angle 0 is straight ahead. The
                // two nearest to the front are short, .06 and .05, and spare the eyes. The third
                // of the four rings is thicker than the second, which makes a drop at the end:
                // with a length of .22 it comes to rest at 1.43.
                foreach (var (turn, low) in new[] { (-1.25f, .16f), (-.72f, .06f), (.66f, .05f), (1.15f, .22f), (2.2f,
                    .15f), (3.4f, .10f) })
                    b.Tube([new(.180f * MathF.Sin(turn), 1.73f, .180f * MathF.Cos(turn) - .01f, .030f, .024f),
                        new(.190f * MathF.Sin(turn), 1.70f - low * .6f, .190f * MathF.Cos(turn) - .01f, .022f, .020f),
                        new(.190f * MathF.Sin(turn), 1.68f - low, .190f * MathF.Cos(turn) - .01f, .028f, .024f),
                        new(.186f * MathF.Sin(turn), 1.65f - low, .186f * MathF.Cos(turn) - .01f, .006f, .006f)], 8, 2);
                b.Paint(0x3a2830).Bar(new(0, 1.70f, -.01f), new(.01f, 1.80f, -.01f), .011f);
                // The wide orange flame is drawn round the wick, which ends at 1.80.
                b.Flame(new(0, 1.76f, -.01f), new(.06f, 2.12f, -.01f), .105f, 0xffe070, 0xff7a28, 10, .10f);
                // The bright core is smaller and set .05 to .07 further forward, or it would be
                // lost inside the outer flame.
                b.Flame(new(0, 1.77f, .04f), new(.015f, 1.95f, .06f), .055f, 0xffffe8, 0xffe890, 10, .05f);
            },
            Clothes = b =>
            {
                // The skirt drawn before this may have left the hips chosen, so the chest is named
                // here before the ring round the neck.
                b.On(Bone.Chest).Paint(Gold, .85f);
                Hoop(b, new(0, 1.285f, 0), .150f, .140f, .026f);
                Shawl(b, 0x7858b8, 0xc0a0f0);
            }
        },
        // buried to the chin, cracked, and on good terms with everyone
        new("colossus", new(0xd8b48c, 0x8a6a50, 0xa87c58)
        {
            Cheeks = 1.06f, Jaw = 1.22f, Chin = 1.9f, Drop = .01f, Square = 2.8f, Plump = .3f, EyeWide = .046f,
            EyeHigh = .030f, Sleeps = true, Slant = -4, Brow = .012f, Frown = -6, BrowUp = .030f, NoseDrop = .062f,
            NoseOut = .040f, NoseTip = .022f, Bridge = .016f, Red = 0, Mouth = .068f, Smile = .018f, Lips = 0xc89870,
            Rosy = 0, Age = .3f, Ears = 1.3f, Size = new(1.6f)
        }, 0xe8c088, p => p.Hips(0).Face(0, -2, 5))
        {
            // Build puts Sand in place of the body, so the row gives no clothes and nothing to
            // hold. The hands keep their defaults, as the talking pose is worked out all the same.
            Buried = true,
            Head = b =>
            {
                // Striped headcloth made of short bands, one on top of the other. Each begins
                // slightly narrower than the last one ended, .271 after .275, so the stripes
                // overlap like folds.
                for (int i = 0; i < 6; i++)
                {
                    b.Paint(i % 2 == 0 ? 0x3c8ca8u : 0xf0c050u).Tube([
                        new(0, 1.30f + i * .075f, -.10f, .285f - i * .014f, .165f),
                        new(0, 1.30f + (i + 1) * .075f, -.10f, .275f - i * .016f, .165f)
                    ], 28);
                }
                b.Paint(0x3c8ca8).Ball(new(0, 1.70f, -.03f), new(.205f, .15f, .20f), 24, 12);
                b.Paint(0xf0c050, .5f);
                Hoop(b, new(0, 1.67f, .0f), .195f, .195f, .026f);
                // With 4 by 4 facets the ball becomes a cut stone.
                b.Paint(0x50e0e0, .5f, .6f).Ball(new(0, 1.70f, .205f), new(.034f, .05f, .016f), 4, 4);
                b.Paint(0x7a5840, 0, 0, 0);
                // A crack in the stone. The next stroke starts where this one ends, at -.125 and
                // 1.50, and is thinner, so the two read as one line that runs out.
                b.Stroke(new(-.15f, 1.60f), new(-.10f, 1.55f), new(-.125f, 1.50f), .005f);
                b.Stroke(new(-.125f, 1.50f), new(-.11f, 1.47f), new(-.135f, 1.44f), .004f);
                b.Stroke(new(.03f, 1.375f), new(.055f, 1.39f), new(.05f, 1.36f), .004f);
                // somebody has built a nest up there
                b.Paint(0x8a6038).Ball(new(-.13f, 1.835f, .03f), new(.075f, .030f, .065f), 12, 6);
                b.Paint(0x58a8e8).Ball(new(-.13f, 1.880f, .03f), new(.042f, .038f, .048f), 14, 8);
                b.Ball(new(-.11f, 1.925f, .055f), new(.030f, .030f, .030f), 14, 8);
                b.Paint(0xf0a030).Thorn(new(-.10f, 1.922f, .080f), new(-.095f, 1.922f, .095f), new(-.09f, 1.918f,
                    .115f), .010f);
                // One eye only, on the side of the bird that is turned ahead.
                b.Paint(0x201828, 0, 0, 0).Ball(new(-.094f, 1.934f, .079f), new(.006f, .006f, .005f), 8, 5);
            },
        }
    ];

    /// <summary>
    /// Nothing is built here: each Lazy runs Build when its value is first asked for, once even if
    /// several threads ask. If Build throws, the same exception is thrown again at later calls.
    /// </summary>
    static readonly Dictionary<string, Lazy<FigureModel>> models = all.ToDictionary(p => p.Name,
        p => new Lazy<FigureModel>(() => Build(p)));

    /// <summary>
    /// Lists the names without building a single model.
    /// </summary>
    public static IEnumerable<string> Names => models.Keys;
    /// <summary>
    /// The first call for a name takes the time of a whole Build; later ones return the same
    /// object, which is therefore shared by those who ask. An unknown name gives null.
    /// </summary>
    public static FigureModel? Find(string name) => models.TryGetValue(name, out var model) ? model.Value : null;

    static FigureModel Build(Person who)
    {
        // A buried figure gets a plan of its own with short trunk and thighs, and does not look at
        // Shoulders, Reach or Grip. For the others the arm is .48 long in all, times Reach.
        var plan = who.Buried ? new(Thigh: .62f, Waist: .04f, Ribs: .05f,
            Neck: .20f) : new BodyPlan(ShoulderHalf: who.Shoulders, Upper: .25f * who.Reach, Fore: .23f * who.Reach,
            Grip: who.Grip);
        var b = new MeshBuilder { Rig = new Skeleton(plan), Detail = 1.8f };
        var from = b.Count;
        // Will hold the number of vertices after the bare face, before any hair or hat. The loop
        // after the shading uses it as its end.
        int face = 0;
        // The face has to come first in the mesh: the later loop starts at vertex 0 and takes
        // everything before this mark for face. Head is drawn in the same callback, so that hair
        // and hats are placed as the face is.
        OnHead(b, () => { who.Face.Add(b); face = b.Vertices.Count; who.Head?.Invoke(b); });
        var neck = b.Rig[Bone.Head];
        // Scales face and headwear together about the joint of the head, so the neck stays where
        // it meets the trunk. With a height factor of 1.16 a point .30 above the joint goes to
        // .348. This has to happen before the body is drawn, or the body would be scaled too.
        b.Reshape(from, v => neck + (v.Pos - neck) * who.Face.Size);
        if (who.Buried) Sand(b);
        else Body(b, who);

        var moves = FighterMoves.All();
        // A low, quiet stance is the starting point, Bearing adds the person's own posture, and
        // Reaching sets the arms last, from the places in the row.
        Pose calm = Style.Sword.Calm.Hips(-12, 0, -.01f), talk = Reaching(who.Bearing(calm), who, b.Rig);
        // The same pose at both ends makes a clip that stands still.
        moves[Talk] = new Take(1).Key(0, talk).Key(1, talk);
        // Only these few clips are kept, so asking the model for another fighter's move will not
        // find it. The talking clip must be added before this line to be among them, and the plan
        // passed here has to be the one the mesh was drawn with.
        var clips = HeroMoves.Bake(moves.Where(m => m.Key is "idle" or "move" or Talk or "lobby1" or "attack1")
            .ToDictionary(), plan, Style.Sword);
        // Runs when all shapes are there, since clothes and hats cast shade too. The top byte of a
        // colour holds the result; the loop below lifts it to at least 214 on the face, so 120
        // becomes 214 and 240 stays. Hair and hats come after the face and keep their full shade.
        AmbientOcclusion.Bake(b, 60, .85f);
        // a collar's shade on a chin would look like a beard
        for (int i = 0; i < face; i++)
            b.Vertices[i] = b.Vertices[i] with
            {
                Color = b.Vertices[i].Color & 0xffffff | Math.Max(b.Vertices[i].Color >> 24, 214) << 24
            };
        InkLines.Clean(b);
        // The head's size follows the face's height by six tenths only: a factor of 1.16 gives .19
        // * 1.096 = .208, and 1.6 gives .258.
        return Casting.Cast(who.Name, new Model(plan, b.Part(0, b.Vertices.Count), clips, Reach: 0,
            HeadSize: .19f * float.Lerp(1, who.Face.Size.Y, .6f)), false);
    }

    /// <summary>
    /// Turns two points in space into what a pose wants: for each arm a yaw, a pitch and a share of
    /// its length. So the table can say where a hand is, and arms of another length still aim at
    /// the same spot.
    /// </summary>
    static Pose Reaching(Pose p, Person who, Skeleton rig)
    {
        (float Yaw, float Pitch, float Reach) To(Vector3 hand, Bone arm)
        {
            // From the shoulder joint to the hand. The two must not coincide, since the division
            // by the length below would give no number.
            var way = hand - rig[arm];
            // The sign of the joint's x turns the yaw of the right arm round, so that outwards is
            // positive for both. A hand .24 out and .24 ahead at shoulder height gives 45 degrees,
            // pitch 0 and, for an arm of .48, a reach of .71. Above 1 the point is further away
            // than the arm is long.
            return (MathF.Atan2(way.X * MathF.Sign(rig[arm].X), way.Z) * 180 / MathF.PI,
                MathF.Asin(way.Y / way.Length()) * 180 / MathF.PI, way.Length() / (rig.Plan.Upper + rig.Plan.Fore));
        }
        var (right, left) = (To(who.Right, Bone.ArmR), To(who.Left, Bone.ArmL));
        // Arm takes the right side and Free the left one.
        return p.Arm(right.Yaw, right.Pitch, right.Reach).Free(left.Yaw, left.Pitch, left.Reach);
    }

    /// <summary>
    /// Draws everything below the head in an order that later steps rely on: limbs, then hands and
    /// their colour, then trunk and clothes, which alone are fitted to the figure, and at last the
    /// held thing.
    /// </summary>
    static void Body(MeshBuilder b, Person who)
    {
        uint sleeves = who.Sleeves != 0 ? who.Sleeves : who.Cloth, skin = who.Face.Skin;
        float arm = who.Shoulders, leg = b.Rig![Bone.LegL].X;
        // Draws a left hand and sizes it to the arm. For the right one it is called within
        // Flipped, which is why HandL serves as the fixed point in both cases.
        void Hand(Action<MeshBuilder, float, uint> kind)
        {
            var from = b.Count;
            kind(b, arm, skin);
            var wrist = b.Rig[Bone.HandL];
            // Hands follow the thickness of the arm by six tenths: an arm of .092 makes them 1.40
            // times as large, one of .036 only .79. The wrist stays in place, so the hand does not
            // come off the arm.
            b.Reshape(from, v => wrist + (v.Pos - wrist) * float.Lerp(1, who.Arm / .055f, .6f));
        }
        b.Mirrored(() =>
        {
            Arm(b, arm, sleeves, who.Arm);
            // A ball over the joint, shared evenly by chest and arm, which covers the gap when the
            // arm is raised.
            b.Between(Bone.Chest, Bone.ArmL, .5f).Paint(sleeves)
                .Ball(new(arm - .030f, b.Rig[Bone.ArmL].Y + .006f, 0),
                    new(who.Arm * 1.6f, who.Arm * 1.35f, who.Arm * 1.5f), 12, 8);
            // from the neck down to the shoulder
            b.Between(Bone.Chest, Bone.ArmL, .25f).Tube([
                new(.0f, 1.275f, -.005f, .075f, .070f), new(arm * .55f, 1.268f, -.003f, .062f, .066f),
                new(arm, b.Rig[Bone.ArmL].Y + .004f, 0, who.Arm * 1.2f, who.Arm * 1.3f),
                new(arm + who.Arm, b.Rig[Bone.ArmL].Y - .02f, 0, .01f, .01f)
            ], 9, 2, Vector3.UnitY);
            // Leaves only this callback, so one side's legs are skipped and the rest of Body goes
            // on.
            if (who.Skirt) return;
            b.Paint(who.Legs); Leg(b, leg, .078f); Boot(b, leg, Leather, Leather, .2f, .088f);
        });
        Hand(who.Closed ? Fist : Palm);
        // The order of the tests counts: a pointing hand wins over a held thing, and with neither
        // the palm is open.
        b.Flipped(() => Hand(who.Points ? Pointing : who.Held != null ? Fist : Palm));
        // Gives the skin colour to what hangs on the hand bones, and 0 to the rest, which is to
        // stay as it is. It must run before the clothes: boards and papers from Carried hang on
        // the left hand as well and would turn the colour of skin.
        b.Recolor(0, v => (Bone)(v.Skin & 255) is Bone.HandL or Bone.HandR ? skin : 0, SkinGlow);

        // From here on the vertices belong to trunk and clothes; arms and legs lie before this
        // mark and are not widened.
        var trunk = b.Count;
        Torso(b, who.Cloth);
        if (who.Skirt) Skirt(b, who.Cloth, who.Legs);
        who.Clothes?.Invoke(b);
        // Trunk and clothes go through the same function together, so layers that were cut to lie
        // on one another still do so afterwards.
        b.Reshape(trunk, v => Filled(v, who));
        if (who.Held == null) return;
        // Moves the builder's place into the right hand, where Held expects its origin. Being
        // drawn after Filled, the thing keeps its shape however stout its holder is.
        Weapon(b);
        who.Held(b);
        // Undoes what Weapon set, so that nothing drawn later ends up in the hand.
        b.Place = Matrix4x4.Identity;
    }

    /// <summary>A finger that asks for silence.</summary>
    static void Pointing(MeshBuilder b, float x, uint skin)
    {
        // The finger is added to a closed fist, so the other fingers stay folded.
        Fist(b, x, skin);
        float h = b.Rig![Bone.HandL].Y;
        // In the rest position the hand hangs down, so the finger goes downwards from it, from .04
        // to .155 below the joint, and narrows to its tip; the pose then turns it up.
        b.Tube([new(x + .010f, h - .04f, .034f, .0165f, .0165f), new(x + .006f, h - .10f, .034f, .0150f, .0150f),
            new(x, h - .145f, .030f, .0125f, .0125f), new(x, h - .155f, .030f, .004f, .004f)], 8, 2);
    }

    /// <summary>Clothes are cut for a fighter's trunk: this is where they lie on somebody else's.</summary>
    static Vector3 Filled(in Vertex v, Person who)
    {
        var p = v.Pos;
        // The low byte of Skin names a bone. Whatever belongs to a bone after Head in the enum,
        // such as a board on the left hand, keeps its shape.
        if ((Bone)(v.Skin & 255) > Bone.Head) return p;
        // A smooth hump that is 1 at the height at and falls to .37 at a distance of wide, so the
        // waist swells without an edge.
        static float Bell(float y, float at, float wide) => MathF.Exp(-(y - at) * (y - at) / wide / wide);
        // The first is how much broader or narrower than the cut the shoulders are, -.28 for .170
        // and +.17 for .275; the second is full at .95 and fades upwards and downwards.
        float shoulders = who.Shoulders / .235f - 1, waist = Bell(p.Y, .95f, .17f);
        // The shoulders' share grows from nothing at .70 to full at .95, and fades out between
        // 1.26 and 1.36, so that the neck still fits the head. For shoulders of .225 and Stout 1,
        // a point at .95 moves out by 1 - .043 + .55, about 1.51 times.
        p.X *= 1 + shoulders * Math.Clamp((1.36f - p.Y) / .10f, 0, 1) * Math.Clamp((p.Y - .70f) / .25f, 0, 1)
            + waist * .55f * who.Stout;
        // The belly counts 1.5 in front and only .1 behind. With Stout 1, Belly .55 and shoulders
        // of .225, a point at .95 goes forward 2.15 times but back just 1.38 times. The change at
        // z = 0 leaves no step, as the factor multiplies zero there.
        p.Z *= 1 + waist * (.35f * who.Stout + (p.Z > 0 ? 1.5f : .1f) * who.Belly)
            + shoulders * .5f * Math.Clamp((p.Y - .70f) / .25f, 0, 1);
        return p;
    }

    /// <summary>All that is seen of a giant's body.</summary>
    static void Sand(MeshBuilder b) => b.On(Bone.Chest).Paint(0xe8c088).Tube([
        new(0, .80f, 0, .62f, .46f), new(0, 1.12f, .02f, .56f, .44f), new(0, 1.30f, .05f, .44f, .38f),
        new(0, 1.365f, .06f, .30f, .30f), new(0, 1.385f, .06f, .05f, .05f)
    ], 32, 4);
}
