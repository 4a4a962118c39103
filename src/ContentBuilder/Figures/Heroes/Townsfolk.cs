/*
 * Builds the figure of a named townsperson out of painted primitives when it is first asked for.
 * Find looks up a Lazy entry whose Build starts a hero's body, draws face and headgear inside
 * OnHead, then the clothes shifted to that body's neck, and puts the mesh into a copy of the
 * hero's body record. A person is a row of colours and two drawing delegates, which call the
 * shared helpers below. The MeshBuilder carries state between calls: bone, paint and place stay
 * set until changed, so call order decides how later shapes are coloured and attached.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.BodyParts;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Those who give quests and sell things. They share the heroes' bodies and clips.</summary>
public static class Townsfolk
{
    /// <summary>
    /// Colours are packed as 0xRRGGBB. Fair is also what Limbs paints hands with, until Build
    /// recolours them to the person's own skin.
    /// </summary>
    const uint Gold = 0xf2b63c, Iron = 0x8a94a8, Leather = 0x7a4a30, Fair = 0xffd3b0, Tan = 0xe8ac80,
        Brown = 0xa86a48, Dark = 0x7c4c38;

    /// <param name="Man">Broad shoulders; otherwise the slighter body.</param>
    sealed record Person(string Name, bool Man, uint Skin, uint Iris, uint Brow,
        Action<MeshBuilder> Head, Action<MeshBuilder> Clothes);

    /// <summary>
    /// Must stand above models, because static initialisers run in textual order and models reads
    /// this array. Names become dictionary keys, so a duplicate throws while the type initialises
    /// and nobody can be found. The delegates run only inside Build.
    /// </summary>
    static readonly Person[] all =
    [
        new("agda", true, Tan, 0x4a88a8, 0xa8a8b0, b =>
        {
            Cap(b, 0xb8bcc8);
            Fringe(b, 0xb8bcc8);
            Plait(b, 0xb8bcc8, -1);
            // Lathe profiles are (radius, height) pairs measured from the given origin: this cap
            // starts at 1.66, is widest at 1.76 with radius .245, and closes at 1.81.
            b.Paint(0x2a4878).Lathe(new(0, 1.66f, 0),
                [(.185f, 0), (.235f, .02f), (.245f, .10f), (.20f, .14f), (.01f, .15f)], 14, 2);
            b.Paint(0x1a2840).Tube([
                new(0, 1.675f, .16f, .15f, .02f), new(0, 1.665f, .27f, .12f, .012f), new(0, 1.66f, .29f, .02f, .008f)
            ], 10, 2, Vector3.UnitX);
            b.Paint(Gold, .8f).Ball(new(0, 1.735f, .235f), new(.036f, .036f, .014f));
        }, b =>
        {
            Coat(b, 0x2a4878, 0x1c2c50, Gold);
            Collar(b, 0xf4f0e4, .05f);
            // The five pieces join into one slanting line. Piece 0 ends at (-.13, 1.285, .112),
            // just where piece 1 starts, and the last ends at (-.01, 1.145, .16). Keep the step
            // equal to the piece's own length or gaps open.
            for (int i = 0; i < 5; i++)
            {
                b.On(Bone.Chest).Paint(0xd8b888);
                b.Tube([
                    new(-.16f + i * .03f, 1.32f - i * .035f, .10f + i * .012f, .026f, .026f),
                    new(-.13f + i * .03f, 1.285f - i * .035f, .112f + i * .012f, .026f, .026f)
                ], 7);
            }
        }),
        new("bertil", true, Fair, 0x6a8a4a, 0x9a6a3c, b =>
        {
            Moustache(b, 0x9a6a3c, .045f);
            // Used in place of Cap because the hat hides the crown. It sits lower and flatter,
            // reaching about 1.68, just inside the hat's rim at 1.655.
            b.Paint(0x9a6a3c).Ball(new(0, 1.56f, -.05f), new(.190f, .12f, .165f));
            b.Paint(0xfffaf0).Lathe(new(0, 1.655f, -.01f), [
                (.175f, 0), (.19f, .01f), (.18f, .07f), (.24f, .13f), (.25f, .21f), (.16f, .27f), (.01f, .28f)
            ], 14, 2);
            Bags(b);
        }, b => { Coat(b, 0xf4ecdc, 0xe0d4c0, 0xc88848); Apron(b, 0xffffff); Collar(b, 0xe85848, .035f); }),
        new("bess", false, 0xf0b890, 0x6a4a30, 0x8a3c28, b =>
        {
            Cap(b, 0xa84c30);
            Fringe(b, 0xa84c30);
            Kerchief(b, 0xe8483c, 0xfff0d8);
            b.Paint(0xf07868, 0, .1f, 0);
            b.Mirrored(() => b.Decal(.115f, 1.455f, .036f, .024f, .004f));
        }, b => { Dress(b, 0x4c7858, 0x385c44); Apron(b, 0xfff4e0); Collar(b, 0xfff4e0, .04f); Ladle(b); }),
        new("dalal", false, Brown, 0x5a3a20, 0x2a1a18,
            b => { Veil(b, 0x30a8a0, 0xf0d890); },
            b => { Dress(b, 0x30a8a0, 0x20786c); Beads(b, 0xf0d890); }),
        new("elspeth", false, Fair, 0x7a88a0, 0xd0d0d8, b =>
        {
            Cap(b, 0xdadce4);
            Fringe(b, 0xdadce4);
            b.Paint(0xdadce4).Ball(new(0, 1.80f, -.06f), new(.085f, .075f, .085f));
            Glasses(b, .050f, Gold);
            b.Paint(0x3a3050).Tube([
                new(0, 1.45f, -.10f, .19f, .10f), new(0, 1.60f, -.08f, .235f, .16f),
                new(0, 1.72f, -.05f, .20f, .17f), new(0, 1.80f, -.06f, .02f, .02f)
            ], 14, 2);
        }, b => { Dress(b, 0x3a3050, 0x282040); Shawl(b, 0x6a5890); }),
        new("hanna", false, Fair, 0x2f7fe0, 0xb87828, b =>
        {
            Cap(b, 0xf0a63a);
            Fringe(b, 0xf0a63a);
            Plait(b, 0xf0a63a, 1);
            b.Paint(0xc9d6e8, .85f);
            Hoop(b, new(0, 1.66f, -.01f), .182f, .185f, .022f);
            // The hoop's front lies at -.01 + .185 = .175, so a badge centred at .178 sits half
            // sunk in it. Move the two together.
            b.Paint(Gold, .8f).Ball(new(0, 1.67f, .178f), new(.028f, .036f, .014f));
        }, b => { Coat(b, 0x26407e, 0x1c2c58, Gold); Breastplate(b); Collar(b, 0xd8343c, .05f); Keys(b); }),
        new("hulda", true, Dark, 0x4a3020, 0x2a1a18, b =>
        {
            Cap(b, 0x2c2024);
            b.Paint(0x2c2024).Ball(new(0, 1.80f, -.05f), new(.11f, .10f, .11f));
            b.Paint(0x6a4030);
            Hoop(b, new(0, 1.645f, 0), .188f, .190f, .020f);
            b.Mirrored(() =>
            {
                // The lens is .040 across its radius against the rim's .056, which leaves .016 of
                // gold showing, and it is centred .021 further forward so that it bulges out of
                // the rim.
                b.Paint(Gold, .8f).Ball(new(.072f, 1.655f, .175f), new(.056f, .056f, .030f), 12, 6);
                b.Paint(0x58c8f0, .6f, .6f).Ball(new(.072f, 1.655f, .196f), new(.040f, .040f, .020f), 10, 5);
            });
            b.Paint(0x2a1818, 0, 0, 0).Decal(-.10f, 1.47f, .035f, .016f, .004f, .4f);
        }, b => { Coat(b, 0xc86840, 0x4a3c40, Iron, bare: Dark); Apron(b, 0x5a3828); Hammer(b); }),
        new("ibbet", true, Brown, 0x3a2a50, 0x3a2a30, b =>
        {
            Beard(b, 0x3a2a38, .34f);
            b.Paint(0x3a2a38).Ball(new(0, 1.57f, -.05f), new(.192f, .14f, .17f));
            b.Paint(0x34308c).Lathe(new(0, 1.64f, -.01f),
                [(.19f, 0), (.29f, .012f), (.20f, .035f), (.14f, .17f), (.07f, .34f), (.005f, .46f)], 14, 2);
            b.Paint(0xffe070, 0, .8f);
            // Each z is matched to the hat's slope. At 1.75 the cone is about .167 in radius and
            // the star lies about .172 from its axis; a star moved higher needs a smaller z or it
            // floats.
            foreach (var (x, y, z) in new[] { (.05f, 1.75f, .155f), (-.07f, 1.83f, .105f), (.01f, 1.93f, .085f) })
                b.Ball(new(x, y, z), new(.022f, .022f, .010f), 5, 4);
        }, b => { Coat(b, 0x34308c, 0x241f60, 0xffe070); Collar(b, 0xffe070, .03f); }),
        new("ledger", true, 0xf8dcc0, 0x5a6470, 0x4a4048, b =>
        {
            b.Paint(0x3c343c).Ball(new(0, 1.60f, -.03f), new(.190f, .155f, .185f));
            Moustache(b, 0x3c343c, .022f);
            Ringlet(b, new(.076f, 1.515f, .190f), .056f, Gold, .006f);
            b.Paint(0x2a2430).Lathe(new(0, 1.70f, -.02f),
                [(.16f, 0), (.235f, .008f), (.165f, .022f), (.155f, .20f), (.165f, .21f), (.01f, .22f)], 14);
            // The band starts at 1.722, where the hat's radius is .165, and is .166 itself. That
            // .001 keeps it just outside the felt.
            b.Paint(0x8c3848).Lathe(new(0, 1.722f, -.02f), [(.166f, 0), (.164f, .045f)], 14);
        }, b =>
        {
            Coat(b, 0x4a4858, 0x34303e, Iron);
            Collar(b, 0xffffff, .055f);
            b.On(Bone.Chest).Paint(0x8c3848);
            b.Mirrored(() => b.Tube([
                new(.01f, 1.315f, .130f, .014f, .014f), new(.055f, 1.32f, .135f, .010f, .034f),
                new(.065f, 1.32f, .13f, .004f, .030f)
            ], 6, 1, Vector3.UnitX));
        }),
        new("minna", false, Fair, 0x48a860, 0xc85828, b =>
        {
            Cap(b, 0xf07830);
            Fringe(b, 0xf07830);
            b.Mirrored(() =>
            {
                // Curls hang from 1.54 down to 1.32 and shrink as they go. The sine of i * 2
                // radians sways them: x is .19, then .208, then .175.
                for (int i = 0; i < 5; i++)
                    b.Paint(i % 2 == 0 ? 0xf07830u : 0xffa050u).Ball(
                        new(.19f + .02f * MathF.Sin(i * 2), 1.54f - i * .055f, -.01f),
                        new(.055f - i * .004f, .042f, .055f));
            });
            // The profile climbs the outside to .07 and comes back down the inside at a smaller
            // radius, which gives an open band with a wall instead of a closed cap. The .02 in X
            // sets the crown off centre, and the points and jewels below repeat it.
            b.Paint(Gold, .85f).Lathe(new(.02f, 1.72f, 0),
                [(.155f, 0), (.165f, .01f), (.175f, .07f), (.15f, .07f), (.145f, .01f)], 16);
            // Eight points at 45 degree steps, with a = 0 facing forward because sine drives X and
            // cosine drives Z. They start at 1.78, just under the rim's top at 1.79, so no gap
            // shows. Jewels alternate red and blue, which closes evenly only for an even count.
            for (int i = 0; i < 8; i++)
            {
                float a = i * MathF.Tau / 8;
                b.Paint(Gold, .85f).Tube([
                    new(.02f + .165f * MathF.Sin(a), 1.78f, .165f * MathF.Cos(a), .030f, .012f),
                    new(.02f + .180f * MathF.Sin(a), 1.86f, .180f * MathF.Cos(a), .004f, .004f)
                ], 5);
                b.Paint(i % 2 == 0 ? 0xf04858u : 0x48a8f0u, .6f, .4f).Ball(
                    new(.02f + .176f * MathF.Sin(a), 1.755f, .176f * MathF.Cos(a)), new(.016f, .016f, .016f), 6, 4);
            }
        }, b => { Dress(b, 0xd83858, 0xa82848); Ermine(b); }),
        new("nan", false, 0xf8d0b0, 0x6888b0, 0xe8e8f0, b =>
        {
            Cap(b, 0xf0f0f8);
            Fringe(b, 0xf0f0f8);
            b.Mirrored(() => b.Paint(0xf0f0f8).Ball(new(.17f, 1.58f, -.06f), new(.07f, .08f, .09f)));
            Glasses(b, .062f, 0x5a3a60);
            b.Paint(0x2c58a8).Lathe(new(0, 1.69f, 0),
                [(.17f, 0), (.195f, .02f), (.20f, .08f), (.14f, .11f), (.01f, .115f)], 14, 2);
            b.Paint(0x1c3870).Tube([
                new(0, 1.70f, .14f, .13f, .018f), new(0, 1.685f, .25f, .10f, .010f), new(0, 1.68f, .27f, .02f, .006f)
            ], 10, 2, Vector3.UnitX);
            b.Paint(0xffffff).Box(new(0, 1.755f, .198f), new(.040f, .026f, .006f), .004f);
            b.Paint(0xe84858).Ball(new(0, 1.755f, .206f), new(.010f, .010f, .005f), 6, 4);
        }, b => { Dress(b, 0x2c58a8, 0x1c3870); Shawl(b, 0xc85868); }),
        new("pock", true, Tan, 0x6a4a20, 0x5a3420, b =>
        {
            Cap(b, 0x7a4828);
            Fringe(b, 0x7a4828);
            for (int i = 0; i < 7; i++)
            {
                // Seven steps of .9 radians reach 5.4 and leave .88 to the full turn, so the locks
                // are spaced almost evenly. Changing the count means changing the step.
                float a = i * .9f;
                Lock(b, .08f * MathF.Sin(a), 1.74f, .06f * MathF.Cos(a) - .03f, .14f * MathF.Sin(a), 1.83f,
                    .12f * MathF.Cos(a) - .05f, .20f * MathF.Sin(a), 1.87f, .18f * MathF.Cos(a) - .06f, .06f);
            }
            b.Paint(0xfff0d8, 0, .2f, 0).Decal(0, 1.475f, .042f, .015f, .010f, .25f);
            b.Paint(0xd0a070, 0, 0, 0);
            // Listed by hand, not mirrored, so the sides differ slightly (-.105 against .108). The
            // height rises with distance from the middle: x = .085 gives 1.4665.
            foreach (float x in (float[])[-.085f, -.105f, .085f, .108f])
                b.Decal(x, 1.458f + MathF.Abs(x) * .1f, .006f, .005f, .006f);
        }, b =>
        {
            Coat(b, 0x5c9850, 0x6a5038, 0xe8c060);
            b.On(Bone.Chest).Paint(0xf0e4c8);
            Hoop(b, new(0, 1.30f, .01f), .10f, .09f, .03f);
        }),
        new("pockets", true, Tan, 0x8a6a30, 0x4a3428, b =>
        {
            Beard(b, 0x8a5a38, .16f);
            b.Paint(0x8a5a38).Ball(new(0, 1.57f, -.04f), new(.194f, .14f, .18f));
            b.Paint(0x7a5c3c).Lathe(new(0, 1.655f, 0),
                [(.18f, 0), (.30f, .004f), (.315f, .025f), (.19f, .035f), (.175f, .15f), (.01f, .17f)], 16, 2);
            b.Paint(0xd85848);
            Hoop(b, new(0, 1.705f, 0), .186f, .186f, .018f);
            // Lock takes the paint in force, so the feather comes out in the red of the hat band
            // drawn just before it.
            Lock(b, .17f, 1.72f, .02f, .24f, 1.84f, -.02f, .30f, 1.92f, -.10f, .045f);
        }, b => { Coat(b, 0x9a6c40, 0x5a4030, Gold); Pouches(b); }),
        new("samir", true, Brown, 0x4a3018, 0x2c2020, b =>
        {
            Moustache(b, 0x2c2020, .034f);
            Beard(b, 0x2c2020, .08f);
            for (int i = 0; i < 4; i++)
            {
                b.Paint(i % 2 == 0 ? 0xf8f0e0u : 0xe8b848u);
                // Squaring i rounds the turban: the radii are .200, .192, .168 and .128. The ball
                // drawn after the loop, .13 in radius at 1.79, fills the hole left in the top
                // hoop.
                Hoop(b, new(0, 1.645f + i * .048f, -.01f), .200f - i * i * .008f, .200f - i * i * .008f, .036f);
            }
            b.Paint(0xf8f0e0).Ball(new(0, 1.79f, -.01f), new(.13f, .07f, .13f));
            b.Paint(0x48b8e8, .7f, .5f).Ball(new(0, 1.70f, .205f), new(.026f, .034f, .014f));
            Ringlet(b, new(-.076f, 1.515f, .195f), .052f, Gold, .008f);
        }, b =>
        {
            Coat(b, 0xe8b848, 0x8c4838, 0xf8f0e0);
            Collar(b, 0xf8f0e0, .035f);
            b.On(Bone.Chest).Paint(Gold, .8f).Ball(new(.09f, 1.14f, .155f), new(.048f, .048f, .016f), 12, 5);
            // Smaller than the gold disc by .012 all round and set .011 further forward, so the
            // white face shows with a gold rim.
            b.Paint(0xffffff, 0, .3f).Ball(new(.09f, 1.14f, .166f), new(.036f, .036f, .010f), 12, 5);
        }),
        new("wenna", false, Dark, 0x78b848, 0x2a1c18, b =>
        {
            Cap(b, 0x4a2c24);
            Fringe(b, 0x4a2c24);
            b.Paint(0x3c7c48).Tube([
                new(0, 1.38f, -.06f, .20f, .15f), new(0, 1.52f, -.06f, .235f, .19f),
                new(0, 1.66f, -.04f, .215f, .20f), new(0, 1.77f, -.06f, .12f, .14f), new(0, 1.83f, -.14f, .01f, .02f)
            ], 14, 2);
            b.Mirrored(() =>
            {
                b.Paint(0x8cd058);
                Lock(b, .12f, 1.70f, .10f, .20f, 1.76f, .09f, .27f, 1.84f, .04f, .05f);
            });
        }, b => { Coat(b, 0x3c7c48, 0x5a4430, 0xb8e070); Shawl(b, 0x5ca058); }),
        new("colossus", true, 0xd8b48c, 0x8a6a50, 0xb08860, b =>
        {
            // Stripes share their edges at .075 steps from 1.30 to 1.75 while the width falls from
            // .285 to .185. Centring them at z = -.10 keeps the cloth behind the face.
            for (int i = 0; i < 6; i++)
            {
                b.Paint(i % 2 == 0 ? 0x3c8ca8u : 0xf0c050u).Tube([
                    new(0, 1.30f + i * .075f, -.10f, .285f - i * .016f, .165f),
                    new(0, 1.30f + (i + 1) * .075f, -.10f, .275f - i * .018f, .165f)
                ], 16);
            }
            b.Paint(0x3c8ca8).Ball(new(0, 1.70f, -.03f), new(.205f, .15f, .20f));
            b.Paint(0xf0c050, .5f);
            Hoop(b, new(0, 1.67f, .0f), .195f, .195f, .026f);
            b.Paint(0x50e0e0, .5f, .6f).Ball(new(0, 1.70f, .205f), new(.034f, .05f, .016f), 4, 4);
            b.Paint(0xd8b48c, 0, .1f, 0);
            b.Mirrored(() =>
            {
                // Skin-coloured patches cover the eyes, which Face has already drawn by the time a
                // Head delegate runs.
                b.Decal(.076f, 1.52f, .056f, .066f, .014f);
                b.Paint(0x7a5840, 0, 0, 0).Decal(.076f, 1.500f, .050f, .010f, .016f, -.1f, pinch: -1);
                // The lid's paint is set outside this action, so it is put back here. Otherwise
                // another run of the action would draw its lid in the crease colour.
                b.Paint(0xd8b48c, 0, .1f, 0);
            });
            b.Paint(0x7a5840, 0, 0, 0).Decal(-.10f, 1.44f, .004f, .05f, .006f, .5f);
        }, b =>
        {
            // Only a bust, held by the Chest bone: it calls neither Coat nor Dress, so no limbs,
            // hands or boots are drawn.
            b.On(Bone.Chest).Paint(0xe8c088).Tube([
                new(0, .9f, 0, .50f, .34f), new(0, 1.20f, 0, .42f, .30f), new(0, 1.32f, .02f, .22f, .18f),
                new(0, 1.345f, .02f, .05f, .05f)
            ], 16, 2);
        }),
    ];

    /// <summary>
    /// Lazy runs Build at most once per name, even when several threads ask together, and later
    /// lookups share the same model. If Build throws, the exception is kept and thrown again on
    /// later lookups.
    /// </summary>
    static readonly Dictionary<string, Lazy<FigureModel>> models = all.ToDictionary(p => p.Name,
        p => new Lazy<FigureModel>(() => Build(p)));

    /// <summary>
    /// Reads only the keys, so listing the names builds no models.
    /// </summary>
    public static IEnumerable<string> Names => models.Keys;
    /// <summary>
    /// An unknown name gives null. The match is case sensitive, and the first lookup of a name pays
    /// for building its mesh.
    /// </summary>
    public static FigureModel? Find(string name) => models.TryGetValue(name, out var model) ? model.Value : null;

    static FigureModel Build(Person person)
    {
        // Man picks the rig, the clips and the body record together, so the mesh must be returned
        // with the same class's Wardrobe entry at the end.
        var who = person.Man ? HeroClass.Fighter : HeroClass.Lancer;
        var b = HeroBuilder.Start(who);
        // Face comes first so that hair, hats and lids in the Head delegate are laid over a
        // finished face.
        OnHead(b, () => { Face(b, person.Skin, person.Iris, person.Brow, person.Man, kind: true); person.Head(b); });
        // Clothes are drawn for the man's chest and moved to the other's.
        b.Place = Matrix4x4.CreateTranslation(0, b.Rig![Bone.Head].Y - 1.35f, 0);
        person.Clothes(b);
        b.Place = Matrix4x4.Identity;
        // Limbs does not know the person's skin, so hands are coloured here, once all clothes
        // exist. The low byte of Skin holds the bone index, which is how hand vertices are told
        // apart.
        b.Recolor(0, v => (Bone)(v.Skin & 255) is Bone.HandL or Bone.HandR ? person.Skin : 0, SkinGlow);
        // The with expression copies the class's body record and replaces only name and mesh,
        // which is how townsfolk keep the heroes' other data.
        return Heroes.Wardrobe(who).Body with { Name = person.Name, Mesh = b.End(60) };
    }

    // Hair and what sits on the head.
    static void Cap(MeshBuilder b, uint hair) =>
        b.Paint(hair).Ball(new(0, 1.605f, -.035f), new(.200f, .178f, .195f), 12, 8);
    /// <summary>
    /// One lock sweeps to positive X and two to negative X, so the parting is off centre; this is
    /// why it isn't mirrored.
    /// </summary>
    static void Fringe(MeshBuilder b, uint hair)
    {
        b.Paint(hair);
        Lock(b, .05f, 1.75f, .08f, .10f, 1.70f, .19f, .16f, 1.58f, .17f, .07f);
        Lock(b, -.02f, 1.76f, .08f, -.05f, 1.72f, .20f, -.12f, 1.62f, .19f, .07f);
        Lock(b, -.08f, 1.74f, .06f, -.15f, 1.67f, .16f, -.19f, 1.52f, .11f, .065f);
    }
    /// <summary>
    /// Side is 1 or -1 and flips X only. Balls go from 1.48 down to 1.19 while moving outward and
    /// forward over the chest, and the red tie hangs below the last one at 1.13.
    /// </summary>
    static void Plait(MeshBuilder b, uint hair, float side)
    {
        b.Paint(hair);
        for (int i = 0; i < 6; i++)
            b.Ball(new(side * (.17f + .01f * i), 1.48f - i * .058f, .02f + i * .018f),
                new(.050f - i * .003f, .036f, .048f - i * .003f));
        b.Paint(0xe84858).Ball(new(side * .235f, 1.13f, .13f), new(.036f, .026f, .036f));
    }
    /// <summary>
    /// Thickness also lifts the tips, which end at 1.420 + thick: .045 curls up to 1.465, while
    /// .022 stays almost level at 1.442.
    /// </summary>
    static void Moustache(MeshBuilder b, uint hair, float thick)
    {
        b.Paint(hair);
        b.Mirrored(() => Lock(b, .004f, 1.440f, .175f, .060f, 1.440f, .185f, .135f, 1.420f + thick, .135f, thick));
    }
    /// <summary>
    /// Length is measured down from 1.34, with a ring at the halfway point. A length of .34 puts
    /// that ring at 1.17 and the tip at 1.00; the rings at the jaw don't move.
    /// </summary>
    static void Beard(MeshBuilder b, uint hair, float length) => 
        b.Paint(hair).Tube([
            new(0, 1.435f, .045f, .150f, .085f), new(0, 1.405f, .070f, .140f, .095f),
            new(0, 1.365f, .090f, .115f, .085f),
            new(0, 1.34f - length * .5f, .115f, .080f, .055f), new(0, 1.34f - length, .11f, .006f, .006f)
        ], 12, 2);
    /// <summary>
    /// Draws a ring as 30 overlapping beads. With r = .056 they are about .012 apart, while a bead
    /// of thick .006 is .018 across; a much larger r or thinner wire would break into dots.
    /// </summary>
    static void Ringlet(MeshBuilder b, Vector3 at, float r, uint metal, float thick)
    {
        b.Paint(metal, .7f, .2f, .4f);
        for (int i = 0; i < 30; i++)
        {
            float a = i * MathF.Tau / 30;
            // The Z term comes to -1.5 times x squared and bends the ring back around the face.
            // For a ring at .076 with r = .056, the outer bead at x = .132 moves back .026 and the
            // inner one at .020 hardly at all.
            b.Ball(
                at + new Vector3(r * MathF.Cos(a), r * MathF.Sin(a),
                    -.25f * MathF.Abs(at.X + r * MathF.Cos(a)) * MathF.Abs(at.X + r * MathF.Cos(a)) * 6),
                new(thick * 1.5f, thick * 1.5f, thick), 6, 4);
        }
    }
    static void Glasses(MeshBuilder b, float r, uint metal)
    {
        Ringlet(b, new(.076f, 1.512f, .198f), r, metal, .006f);
        Ringlet(b, new(-.076f, 1.512f, .198f), r, metal, .006f);
        // The bridge has no Paint of its own and relies on the metal that Ringlet leaves set.
        b.Ball(new(0, 1.515f, .200f), new(.022f, .006f, .006f), 6, 4);
    }
    static void Bags(MeshBuilder b)
    {
        b.Paint(0xd89a88, 0, 0, 0);
        b.Mirrored(() => b.Decal(.074f, 1.452f, .036f, .008f, .006f, 0, pinch: -.8f));
    }
    static void Kerchief(MeshBuilder b, uint cloth, uint dots)
    {
        b.Paint(cloth).Tube([
            new(0, 1.60f, -.06f, .21f, .17f), new(0, 1.70f, -.03f, .205f, .195f), new(0, 1.79f, -.04f, .13f, .13f),
            new(0, 1.82f, -.04f, .02f, .02f)
        ], 14, 2);
        b.Paint(dots, 0, .2f, 0);
        foreach (var (x, y, z) in new[]
        {
            (.08f, 1.72f, .155f), (-.07f, 1.73f, .15f), (0, 1.78f, .10f), (.15f, 1.70f, .07f), (-.15f, 1.70f, .07f)
        })
            b.Ball(new(x, y, z), new(.017f, .017f, .012f), 6, 4);
        // Back to the cloth colour, since the dots changed the paint, for the two knot ends behind
        // the head.
        b.Paint(cloth); b.Mirrored(() => Lock(b, .01f, 1.62f, -.20f, .10f, 1.60f, -.28f, .17f, 1.50f, -.30f, .06f));
    }
    static void Veil(MeshBuilder b, uint cloth, uint trim)
    {
        // Hair comes forward to z = .16, past the veil's front of .12 at 1.56, so it shows around
        // the brow. At the sides the veil is wider and hides it.
        b.Paint(0x2a1a18).Ball(new(0, 1.62f, -.02f), new(.19f, .15f, .18f));
        b.Paint(cloth).Tube([
            new(0, 1.24f, -.05f, .24f, .16f), new(0, 1.40f, -.08f, .205f, .15f), new(0, 1.56f, -.06f, .215f, .18f),
            new(0, 1.70f, -.025f, .200f, .195f), new(0, 1.79f, -.03f, .12f, .13f), new(0, 1.81f, -.03f, .01f, .01f)
        ], 16, 2);
        b.Paint(trim, .7f); Hoop(b, new(0, 1.67f, -.008f), .202f, .203f, .010f);
        // Seven coins follow the curve of the band: the middle one is at z = .205, and the
        // outermost, at x = .135, drop .012 and fall back to .133.
        for (int i = -3; i <= 3; i++)
            b.Ball(new(i * .045f, 1.645f - MathF.Abs(i) * .004f, .205f - i * i * .008f),
                new(.011f, .014f, .008f), 6, 4);
    }

    // Clothes, from the neck at 1.35 down.
    static void Limbs(MeshBuilder b, uint sleeve, uint legs, uint boots, bool tool = false)
    {
        // The rig's heights already belong to this body, so Build's shift would be counted twice.
        // The place is saved and restored because the torso and clothes drawn afterwards still
        // need it.
        var place = b.Place;
        b.Place = Matrix4x4.Identity;   // limbs know their own heights
        float arm = b.Rig![Bone.ArmL].X, leg = b.Rig[Bone.LegL].X;
        b.Mirrored(() =>
        {
            Arm(b, arm, sleeve, .058f);
            if (tool) Fist(b, arm, Fair); else Palm(b, arm, Fair);
            b.Between(Bone.Chest, Bone.ArmL, .5f).Paint(sleeve)
                .Ball(new(arm - .035f, b.Rig[Bone.ArmL].Y + .012f, 0), new(.098f, .078f, .088f), 12, 7);
            // Zero means no legs, so pure black can't be asked for. The return leaves only this
            // action, and the place is still restored below.
            if (legs == 0) return;   // a long skirt hides them
            b.Paint(legs); Leg(b, leg, .078f); Boot(b, leg, boots, boots, .2f, .088f);
        });
        b.Place = place;
    }
    /// <summary>
    /// A non-zero bare does two things: it colours the arms as skin instead of cloth, and it closes
    /// the hands into fists for a tool.
    /// </summary>
    static void Coat(MeshBuilder b, uint cloth, uint legs, uint buttons, uint bare = 0)
    {
        Limbs(b, bare == 0 ? cloth : bare, legs, Leather, tool: bare != 0);
        Torso(b, cloth);
        b.On(Bone.Hips, Bone.Spine).Paint(cloth).Tube([
            new(0, .58f, 0, .20f, .17f), new(0, .72f, 0, .175f, .145f),
            new(0, .88f, 0, .145f, .120f), new(0, .96f, 0, .13f, .10f)
        ], 14, 2);
        // Slightly wider than the skirt beneath, which is .145 by .120 at .88, so the belt stays
        // visible. Widening the skirt means widening this too.
        b.On(Bone.Hips).Paint(Leather); Hoop(b, new(0, .89f, 0), .148f, .122f, .020f);
        b.On(Bone.Chest).Paint(buttons, .8f);
        for (int i = 0; i < 3; i++) b.Ball(new(0, 1.02f + i * .09f, .118f + i * .014f), new(.014f, .014f, .010f), 7, 4);
    }
    static void Dress(MeshBuilder b, uint cloth, uint hem)
    {
        // The zeros leave out legs and boots, so the skirt must reach low enough to cover the gap.
        Limbs(b, cloth, 0, 0);
        Torso(b, cloth);
        // Only the lowest ring carries the hem colour; the others take the cloth paint.
        b.On(Bone.Hips).Paint(cloth).Tube([
            new(0, .16f, 0, .30f, .27f, hem), new(0, .40f, 0, .25f, .22f),
            new(0, .70f, 0, .17f, .145f), new(0, .86f, 0, .125f, .10f), new(0, .92f, 0, .11f, .09f)
        ], 16, 2);
        b.Paint(Leather); Hoop(b, new(0, .89f, 0), .122f, .098f, .016f);
    }
    /// <summary>
    /// A sheet .014 deep whose Z follows the clothes: at .50 it sits at .20, where a Dress front is
    /// at about .195. Three bones share it so that it bends with the body.
    /// </summary>
    static void Apron(MeshBuilder b, uint cloth) =>
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(cloth).Tube([
            new(0, .50f, .20f, .13f, .014f), new(0, .70f, .158f, .135f, .014f), new(0, .88f, .128f, .115f, .014f),
            new(0, 1.0f, .122f, .10f, .014f), new(0, 1.16f, .142f, .10f, .014f), new(0, 1.23f, .118f, .085f, .012f)
        ], 10, 2);
    static void Collar(MeshBuilder b, uint cloth, float thick)
    {
        b.On(Bone.Chest).Paint(cloth);
        Hoop(b, new(0, 1.315f, .005f), .095f, .088f, thick);
    }
    static void Shawl(MeshBuilder b, uint cloth) =>
        b.On(Bone.Chest).Paint(cloth).Tube([
            new(0, 1.06f, .01f, .27f, .19f), new(0, 1.16f, .01f, .275f, .185f),
            new(0, 1.27f, 0, .21f, .145f), new(0, 1.345f, 0, .09f, .08f), new(0, 1.35f, 0, .05f, .05f)
        ], 16, 2);
    static void Breastplate(MeshBuilder b) => b.On(Bone.Spine, Bone.Chest).Paint(0xc9d6e8, .85f).Tube([
        new(0, .985f, .012f, .140f, .115f), new(0, 1.06f, .02f, .180f, .148f),
        new(0, 1.16f, .02f, .205f, .165f), new(0, 1.25f, .0f, .175f, .128f), new(0, 1.29f, .0f, .12f, .09f)
    ], 14, 2);
    static void Hammer(MeshBuilder b)
    {
        // Must come first: the shapes after it are measured along the handle from a grip at zero,
        // not in body heights.
        Weapon(b);
        b.Paint(0x9a6a3c).Lathe(default, [(.010f, -.20f), (.024f, -.17f), (.021f, .10f), (.024f, .66f)], 8);
        b.Paint(0xc8324c);
        // Rings are .04 tall and .06 apart, leaving .02 of bare handle between them.
        for (int i = 0; i < 4; i++)
            b.Lathe(new(0, -.12f + i * .06f, 0), [(.024f, -.02f), (.030f, 0), (.024f, .02f)], 8);
        b.Paint(0x9cb0dc, .8f).Box(new(0, .70f, 0), new(.105f, .105f, .20f), .03f);
        // Thicker than the head by .007 but much shorter, so it shows as a band around the middle.
        b.Paint(Gold, .8f).Box(new(0, .70f, 0), new(.112f, .112f, .07f), .02f);
    }
    static void Ladle(MeshBuilder b)
    {
        b.On(Bone.Chest).Paint(Iron, .8f)
            .Tube([new(.20f, 1.02f, .15f, .010f, .010f), new(.12f, 1.24f, .17f, .010f, .010f)], 6);
        b.Ball(new(.115f, 1.26f, .175f), new(.045f, .034f, .040f));
    }
    static void Beads(MeshBuilder b, uint gold)
    {
        b.On(Bone.Chest).Paint(gold, .8f);
        for (int i = 0; i < 13; i++)
        {
            // Thirteen beads make twelve gaps over half a turn. The ends sit at x = .135 and -.135
            // at height 1.26, and the middle bead hangs lowest and furthest forward, at 1.17 and z
            // = .15.
            float a = MathF.PI * i / 12;
            b.Ball(new(.135f * MathF.Cos(a), 1.26f - .09f * MathF.Sin(a), .10f + .05f * MathF.Sin(a)),
                new(.016f, .016f, .014f), 7, 4);
        }
    }
    static void Keys(MeshBuilder b)
    {
        // Shanks are .022 apart at the top and .03 at the bottom, so the keys fan out from the
        // belt.
        for (int i = 0; i < 3; i++)
        {
            b.On(Bone.Hips).Paint(Gold, .8f).Tube([
                new(.12f + i * .022f, .86f, .13f - i * .01f, .007f, .007f),
                new(.12f + i * .03f, .74f, .145f - i * .01f, .007f, .007f)
            ], 5);
            b.Box(new(.135f + i * .03f, .75f, .145f - i * .01f), new(.016f, .010f, .005f), .002f);
        }
    }
    static void Ermine(MeshBuilder b)
    {
        b.On(Bone.Chest).Paint(0xfffaf4).Tube([
            new(0, 1.12f, .005f, .27f, .19f), new(0, 1.20f, .005f, .275f, .195f),
            new(0, 1.29f, 0, .20f, .15f), new(0, 1.35f, 0, .09f, .09f), new(0, 1.355f, 0, .05f, .05f)
        ], 16, 2);
        b.Paint(0x2a2030, 0, 0, 0);
        for (int i = 0; i < 9; i++)
        {
            // Angles run from -1.68 to 1.68 radians, a little past each side, so the back has no
            // spots. Odd spots sit .05 higher, which makes two staggered rows.
            float a = (i - 4) * .42f;
            b.Ball(new(.265f * MathF.Sin(a), 1.20f + (i % 2) * .05f, .190f * MathF.Cos(a)),
                new(.012f, .020f, .012f), 5, 4);
        }
    }
    static void Pouches(MeshBuilder b)
    {
        b.On(Bone.Chest);
        foreach (var (x, y, c) in new[]
        {
            (.09f, 1.18f, 0xc85848u), (-.09f, 1.18f, 0x48886cu), (.10f, 1.05f, 0x4868a8u), (-.10f, 1.05f, 0xd8a040u)
        })
        {
            b.Paint(c).Box(new(x, y, .150f), new(.056f, .050f, .022f), .014f);
            // The flap is the pouch colour mixed with a dark brown, so it follows any change to
            // the list. It is slightly wider and further forward than the pouch, which keeps it on
            // top.
            b.Paint(MeshBuilder.Mix(c, 0x201018, .3f)).Box(new(x, y + .035f, .158f), new(.058f, .020f, .020f), .010f);
            b.Paint(Gold, .8f).Ball(new(x, y + .020f, .180f), new(.010f, .010f, .008f), 6, 4);
        }
        // Negative Z puts the pack on the back. It still hangs from the Chest bone set at the top
        // of the method, as does the bedroll across it.
        b.Paint(0x6a4a30).Tube([
            new(0, .95f, -.22f, .24f, .12f), new(0, 1.20f, -.24f, .27f, .15f), new(0, 1.42f, -.23f, .24f, .13f),
            new(0, 1.50f, -.22f, .10f, .07f)
        ], 14, 2);
        b.Paint(0xd8b888).Tube([new(-.26f, 1.50f, -.22f, .05f, .05f), new(.26f, 1.50f, -.22f, .05f, .05f)], 10,
            1, Vector3.UnitY);
    }
}
