/*
 * Builds the desert's Region once, when the class is initialised, out of plain values and
 * delegates. Covers, slabs, jars and Way come first, since static fields are set from top to
 * bottom and Region reads them while it is being built. Region holds the common rows, four
 * layouts, ten battle places and the city. A place picks its layout by index and its breakables by
 * letter, so the order of both arrays carries meaning. Most places vary Way or Road through a
 * with-expression, which makes a copy and leaves the shared value as it was.
 */
using Brightmere.ContentBuilder.Figures;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Places.Giants;
using static Brightmere.ContentBuilder.Places.Masonry;

namespace Brightmere.ContentBuilder.Places;

/// <summary>White heat: a drowned kingdom of giants between the dunes.</summary>
public static class Desert
{
    /// <summary>
    /// Lies beside the path in Way and in the city, so a new colour here shows at each place that
    /// keeps Way's Land.
    /// </summary>
    static readonly Cover Sand = Ground.Sand(0xc07c50, 0xdca066, 0xecb878);
    /// <summary>
    /// Three battle places copy this with their own Dark, Light and Missing (.05, .1 and 0 in place
    /// of .30). Wobble, Long, Deep and SpotFrom carry over, so changing one of these here changes
    /// those roads too.
    /// </summary>
    static readonly Ground.Slabs Road = new(0xccac90, 0xecd8b8, 0xcc9058, 0xdca86c, 0xe4b478)
    {
        Missing = .30f, Wobble = .3f, Long = .72f, Deep = 1.15f, SpotFrom = .56f
    };
    /// <summary>
    /// Serves only the place with three tents in a row, where Way's path is swapped for it and Wind
    /// is set to 0 and Ragged to .2.
    /// </summary>
    static readonly Ground.Slabs Rugs = new(0xe09c4c, 0xfce0a4, 0xcc9058, 0xdca86c, 0xc85848)
    {
        Missing = 0, Wobble = .1f, Long = .5f, Deep = .9f
    };
    /// <summary>
    /// Chalk is the path at the place with the giant ribs, over a land of its own. Still is the
    /// second cover given to Ground.Behind at two places, once behind Sand and once behind grass.
    /// </summary>
    static readonly Cover Chalk = Ground.Sand(0x98746c, 0xb4907c, 0xccac90),
        Still = Ground.Mirror(0x2c94a8, 0x6cc8cc, 0xe8fff4);
    /// <summary>
    /// These wait for a palette before they build a mesh. They are fields because Breakables uses
    /// glazed and basket twice: alone as "b" and "c", and inside the heap "d", where a basket at .7
    /// sits .86 up on a full-sized one with a glazed jar beside it.
    /// </summary>
    static readonly Func<Palette, MeshBuilder> jar = Breakables.Jar(0xe0784c, 0xfff0cc, 0x1f9cb0),
        glazed = Breakables.Jar(0x2a9cac, 0xf4b43c, 0xfff0cc),
        basket = Breakables.Coils(0xc88c4c, 0xb84c44, hive: false);
    /// <summary>
    /// Needs Road and Sand set before it. Eight of the ten places copy it. The other two and the
    /// city build their ground afresh and repeat Crest and Pools, so a change to those here must be
    /// made there as well.
    /// </summary>
    static readonly Ground Way = new(Road.Paint, Sand) { Hills = 4.2f, Crest = true, Pools = .28f, Ragged = 1.7f };

    /// <summary>
    /// The first three rows, from z -10 back to -30, are the far picture, which each battle place
    /// replaces with its own Far. Three places also bring their own Gate, and the other seven keep
    /// Pylons. No place sets a Sky, so ground and far rows tell them apart.
    /// </summary>
    public static readonly Region Region = new("desert")
    {
        Ground = Way,
        Sky = new(0xf4e4c0, 0x74cce0, 0x1c94c8)
        {
            Clouds = .60f, Stretch = 2.6f, CloudDark = 0xf4ecdc, Shape = Ridge.Dunes, RidgeFar = 0xf0d0a4,
            RidgeNear = 0xe8b47c, RidgeHeight = .24f, Disc = (-3.6f, 3.6f, .55f, 0xffffff), DiscGlow = 0x907850
        },
        Veil = (0xf8bc48, .42f),
        Light = new()
        {
            Sun = new(1.04f, 1.0f, .92f),
            ShadeLow = new(.62f, .46f, .54f),
            ShadeHigh = new(.70f, .66f, .82f),
            Fog = 0xeac698, FogStrength = .70f,
            PoolSun = new(1.03f, 1.01f, .97f),
            Lamps = .2f,
            PoolShade = new(.78f, .66f, .74f),
            Shade = .40f,
            FigureSun = new(1.10f, 1.07f, 1.04f),
            FigureShade = new(1.06f, .96f, .92f),
            Rim = new(.26f, .22f, .12f),
            Shafts = new(.10f, .085f, .05f, 0),
        },
        Palette = new()
        {
            StoneDark = 0xb89488, StoneLight = 0xe8ccb0, Joint = 0x8a6060, Top = 0xf4d094,
            Rock = 0xd8a880, Wood = 0x9a6444, Iron = 0x6a5458, Roof = 0xe0704a, RoofLight = 0xf8a868,
            Plaster = 0xfff0d0, Cloth = 0x1f9cb0, Cloth2 = 0xfff6e0, Gold = 0xf4b43c, Glow = 0xffd890,
            Leaves = [(0x2c8a6c, 0x5cb06c, 0xbcdc74)],
            BladeTip = 0xd8cc70, Near = 0x8a5a48, NearTip = 0xc8965c,
            Flowers = [0xff7a90],
        },
        Air =
        [
            new(Mote.Wisp, 26, 2.1f, 0x8a7450, new(-3.4f, -.05f, 0)) { Cover = .30f, Sway = .35f, High = 3.4f },
            new(Mote.Glow, 26, .07f, 0xe0c080, new(-1.3f, .1f, 0))
        ],
        Rows =
        [
            new(Pyramid, 8.9f, -20, -30, 1.2f, 2.0f), new(Obelisk, 9.7f, -15, -18, 1.0f, 1.3f, Clear: 1.3f),
            new(Woods.Palm, 4.7f, -10, -14, 1, 1.4f, Clear: 1),
            new(Rocks.Stone, 5.3f, -3.2f, -4.4f, .25f, .55f), new(Woods.Cactus, 6.1f, -4.4f, -6.6f, .75f, 1.15f),
            new(Heap, 3.7f, -2.6f, -3.4f, .5f, .9f), new(Woods.Grass(false), .30f, -1.8f, -7, .16f, .34f),
            new(Woods.Fern, 3.4f, 4.6f, 5.3f, .34f, .55f), new(Rocks.Stone, 7.1f, 3.5f, 3.9f, .22f, .36f),
        ],
        Layouts =
        [
            new("sleeping king")
            {
                // Battle places count layouts from 0: this one, bones, temple road, buried clock.
                // Add new ones at the end, or each index in Spots shifts. A mark without a fourth
                // value has size 1. In temple road the columns have the same Near and Far, -3.8,
                // so they stand in one straight line.
                Marks =
                [
                    new(Head, -1.9f, -6.9f, 1.32f), new(Hand, 5.6f, -5.4f, 1.15f), new(Obelisk, 9.2f, -6),
                    new(Woods.Palm, 2.9f, -6.4f, 1.1f), new(Head, 13.8f, -7, 1.0f),
                    new(Hand, -8.4f, -5.6f, 1.2f), new(Obelisk, -12.2f, -6),
                    new(Woods.Palm, -15.2f, -5.6f, 1.1f), new(Woods.Palm, 17.6f, -5.8f, 1.1f), new(Fallen, 3.2f, -3.5f)
                ],
            },
            new("bones")
            {
                Marks =
                [
                    new(Ribs, -1.6f, -5.2f, 1.05f), new(Woods.Palm, 4.6f, -5.6f, 1.15f),
                    new(Woods.Palm, 5.7f, -6.2f, .9f),
                    new(Ribs, 11.2f, -5.4f, 1.1f), new(Woods.Palm, -7.4f, -5.6f, 1.1f), new(Ribs, -13, -5.3f, 1.1f),
                    new(Town.Tent, 7.8f, -5.4f, .9f), new(Town.Tent, -9.6f, -5.4f, .9f),
                    new(Woods.Palm, 17.2f, -5.7f, 1.1f)
                ],
            },
            new("temple road")
            {
                Marks =
                [
                    new(Temple, 1.6f, -7.6f, 1.0f), new(Guard, -3.7f, -5.7f, 1.1f), new(Guard, 6.9f, -5.7f, 1.1f),
                    new(Guard, -7.6f, -5.7f, 1.1f), new(Guard, 10.8f, -5.7f, 1.1f), new(Obelisk, -11.4f, -5.8f),
                    new(Guard, -15, -5.7f, 1.1f), new(Obelisk, 14.4f, -5.8f), new(Guard, 18, -5.7f, 1.1f)
                ],
                Rows = [new(Column(2.3f), 5.9f, -3.8f, -3.8f, .85f, .9f, Clear: 1)],
            },
            new("buried clock")
            {
                Marks =
                [
                    new(Landmarks.BuriedClock, 0, -7.0f, 1), new(Keepsakes.Steps(), 0, -5, .8f),
                        new(Landmarks.Sail(0), -6.2f, -4.3f, .95f),
                    new(Landmarks.Sail(1), 6.4f, -4.4f, .95f),
                    new(Woods.Palm, -4.4f, -6.4f, 1.2f), new(Woods.Palm, 4.8f, -6.6f, 1.15f),
                    new(Guard, -10, -5.7f, 1.1f), new(Guard, 10.2f, -5.7f, 1.1f),
                    new(Landmarks.Sail(0), 13.4f, -4.3f, .9f), new(Landmarks.Sail(1), -13.4f, -4.3f, .9f),
                    new(Fallen, 2.6f, -3.4f, .7f),
                    new(Obelisk, 16.8f, -6), new(Obelisk, -16.8f, -6),
                ],
            },
        ],
        Spots =
        [
            new(2, new(Landmarks.Sail(0), -1.6f, -3.9f, 1.1f), new(Landmarks.Sail(1), 2.2f, -4, 1.1f))
            {
                // Letters follow Breakables: basket, jar, glazed jar, a gap, then heap and basket.
                // Hills drops from 4.2 to 1 while Way's path, land and pools stay. The three far
                // rows take separate depths, -10 to -12, -13 to -14 and -15 to -18, so none stands
                // among another's props.
                Wares = "cab   dc       ba c    bc   d a c",
                Ground = Way with { Hills = 1 },
                Far = [new(Landmarks.Sail(0), 9.4f, -10, -12, 1.2f, 1.4f),
                    new(Landmarks.Sail(1), 8.7f, -13, -14, 1.2f, 1.5f), new(Woods.Palm, 6.3f, -15, -18, 1.2f, 1.6f)]
            },
            new(1, new Mark(Keepsakes.Sifter, 0, -4))
            {
                Wares = "  c C    c       Cc     c   cc",
                Ground = new(Ground.Sand(0xd09048, 0xf0bc58, 0xfcdc84), Ground.Behind(Sand, Still, -3.6f, 1.7f))
                {
                    Width = 1.4f, Wind = .7f, Hills = 2, Crest = true, Pools = .28f
                },
                Far = [new(Woods.Palm, 11, -16, -20, 1, 1.4f)]
            },
            new(1, new(Town.Tent, -2.6f, -4.8f), new(Town.Tent, .3f, -5), new(Town.Tent, 3.2f, -4.8f))
            {
                Wares = "b a   c d   b a   c d   b a c",
                Ground = Way with { Path = Rugs.Paint, Ragged = .2f, Wind = 0, Width = 1.5f },
                Far = [new(Town.Tent, 3.9f, -10, -12, 1.1f, 1.4f), new(Town.Tent, 4.3f, -16, -18, 1.5f, 2)]
            },
            new(1, new Mark(Bridge(8, 3, 1.7f), 0, -5))
            {
                // The long blank leaves the middle of the row empty, and the bridge is set at x 0.
                // The function given to Crust returns 0 everywhere, whatever the position.
                Wares = "A A aa                   aa A A a",
                Gate = Gates.Built,
                Ground = Way with
                {
                    Path = Ground.Crust(0xa87858, 0xd0a478, 0, 0, 1.1f, (x, z, off) => 0), Width = 2.8f
                },
                Far = [new(Harbour.Boat, 8.8f, -10, -14, 1, 1.3f), new(Rocks.Stone, 2.7f, -12, -18, 1.2f, 2.2f)]
            },
            new(2)
            {
                Wares = "cc b cc          b         cc b cc",
                Gate = Gates.Built,
                Ground = Way with
                {
                    Path = (Road with { Dark = 0xb0a0a0, Light = 0xdcd0c8, Missing = .05f }).Paint, Hills = 1
                },
                Far = [new(Wall(4.6f, 3.2f), 4.7f, -13, -13), new(Guard, 9.3f, -11, -11, 1.5f, 1.5f)]
            },
            new(2, new Mark(Keepsakes.Scarab, .2f, -4.4f))
            {
                Wares = "  b   b   b   b   b   b   b   b",
                Ground = Way with { Path = Ground.Sand(0x9c5848, 0xc07c5c, 0xd89870), Width = 2.4f, Wind = .8f },
                Far = [new(Obelisk, 3.7f, -11, -17, 1, 1.5f)]
            },
            new(1, new Mark(Giants.Ribs, .2f, -4.9f, 1.15f))
            {
                Wares = "a  a c      a a     c   a  a ca",
                Ground = new(Chalk, Ground.Sand(0xb47444, 0xd49854, 0xe4b070))
                {
                    Hills = 8, Crest = true, Pools = .28f, Width = 1.3f, Wind = .8f
                },
                Far = [new(Ribs, 7.4f, -11, -16, 1.3f, 1.9f)]
            },
            new(1, new(Keepsakes.Snake, -.8f, -3.9f, .9f), new(Town.Tent, 2.6f, -5))
            {
                Wares = "C c   c C      b b     C c   c",
                Gate = Gates.Grown,
                Ground = Way with
                {
                    Land = Ground.Behind(Ground.Grass(0x8c9c50, 0xb0b05c, 0xd4c070), Still, -4.4f, 4), Hills = 1
                },
                Far = [new(Woods.Palm, 2.3f, -10, -17, 1, 1.5f), new(Woods.Bush(1), 1.7f, -9, -13, .5f, .9f)]
            },
            new(2, new Mark(Keepsakes.Steps(), 0, -4.8f, 1.1f))
            {
                // "B" is a large glazed jar. Two copies are nested here: Road with new colours and
                // fewer gaps, then Way with that as its Path. The next place brings no marks, so
                // the buried clock's own have their full room; its far columns share one depth and
                // one size, as Near equals Far and Small equals Big.
                Wares = "Bb d               d bB  bb",
                Ground = Way with
                {
                    Path = (Road with { Dark = 0xb47058, Light = 0xdc9c74, Missing = .1f }).Paint, Width = 2.3f
                },
                Far = [new(Pyramid, 7.9f, -13, -17, 1, 1.4f)]
            },
            new(3)
            {
                Wares = "A b A b A          A b A b A b",
                Ground = Way with
                {
                    Path = (Road with { Dark = 0xe8dccc, Light = 0xfffaf0, Missing = 0 }).Paint, Width = 2.7f,
                    Ragged = .3f, Hills = .5f
                },
                Far = [new(Column(5), 2.9f, -11, -11, 1, 1), new(Temple, 13, -17, -17, 1.5f, 1.5f)]
            },
        ],
        City = new("Halfpast")
        {
            Ground = new(Road.Paint, Sand)
            {
                Width = 4.6f, Wind = 0, Ragged = 1.5f, Hills = 4.2f, Crest = true, Pools = .28f
            },
            Marks =
            [
                new(Landmarks.BuriedClock, 0, -6.6f, .98f), new(Landmarks.Sail(0), -5.6f, -3.3f, .95f),
                new(Landmarks.Sail(1), 5.7f, -3.4f, .95f), new(Town.Well, 3.2f, -4.1f, .8f),
                new(Woods.Cactus, -3.1f, -3.6f, .75f), new(Woods.Palm, -4.3f, -6.4f, 1.25f),
                new(Woods.Palm, 4.7f, -6.6f, 1.2f), new(Woods.Palm, -9.2f, -5.4f, 1.2f),
                new(Woods.Palm, 9.6f, -5, 1.2f),
                new(Town.Tent, 8.6f, -5.8f, 1.05f), new(Town.Tent, -8.2f, -6.2f, 1.1f), new(Fallen, 2.2f, -3.2f, .6f),
            ],
        },
        Gate = Gates.Pylons, Door = Gates.Slab,
        Breakables = [jar, glazed, basket,
            Breakables.Heap((basket, new(.3f, 0, 0), 1), (basket, new(.3f, .86f, 0), .7f),
                (glazed, new(-.42f, 0, .06f), 1.1f))],
    };
}
