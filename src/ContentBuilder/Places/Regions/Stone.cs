/*
 * Sets out the noon town as data for Site: light, colours, four layouts, ten battle spots and the
 * city of Lowgate. Most grounds are copies of Road or Quay with a few values changed, so an edit
 * to Road runs through nearly the whole region. A spot picks its layout by number, from 0, and its
 * Far list takes the place of the scenery beyond Site.FarFrom. Region reads the fields above it
 * while it is being built, so it must stay below them.
 */
using Brightmere.ContentBuilder.Figures;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Places.Cloths;
using static Brightmere.ContentBuilder.Places.Masonry;

namespace Brightmere.ContentBuilder.Places;

/// <summary>Noon: pale stone, red roofs, blue banners in the wind.</summary>
public static class Stone
{
    /// <summary>
    /// The path of Road, and through it of Quay. Spots that want another path replace it by name
    /// and keep the values of Road that they do not mention.
    /// </summary>
    static readonly Cover Street = Ground.Cobbles(0xd0b89c, 0xf2dcb8, 0xa48a78, 0xf6e8cc);
    /// <summary>
    /// Only the bound Paint is kept here, not the slabs, so this cannot be varied by with as Tiles
    /// and Gutter can. It is the land of Road, the path of three spots and the dry part of the
    /// city's land.
    /// </summary>
    static readonly Cover Yard = new Ground.Slabs(0xdcc4a4, 0xf4e2c0, 0xb89c80, 0xccb490, 0x9cb868)
    {
        Missing = .04f, Wobble = .15f, Long = .8f, Deep = 1.1f, SpotFrom = .74f
    }.Paint;
    /// <summary>
    /// The land of Quay, and of the city behind z -6.2. There a lambda picks the cover by depth: at
    /// z -8.2 it calls Mere with -6.2 + 8.2 = 2, the distance past the water's edge, and nearer
    /// than the edge it hands its own off on to Yard. The edge is written twice in that lambda, and
    /// both must change together.
    /// </summary>
    static readonly Cover Mere = Ground.Water(0x2f8fc0, 0x52b8dc, 0xe4fbff);
    /// <summary>
    /// Path first, then land. Hills is 0 here and in the copies that do not set it; the last spot
    /// raises it to 3. The lantern spot calls new Ground and takes nothing from this one.
    /// </summary>
    static readonly Ground Road =
        new(Street, Yard) { Wind = .1f, Ragged = .05f, Hills = 0, Width = 1.9f, Pools = .55f };
    /// <summary>
    /// Keeps Road's street, Ragged and Pools. Spot 0 names no ground and gets this through the
    /// canal bridge layout, while spot 1 copies it with another path and greener water.
    /// </summary>
    static readonly Ground Quay = Road with { Land = Mere, Width = 2.2f, Wind = 0 };
    /// <summary>
    /// Land for the washing, lantern and empty gate spots, each of which sets its own Width.
    /// </summary>
    static readonly Cover Lawn = Ground.Grass(0x4c9c50, 0x78b854, 0xa4cc5c);
    /// <summary>
    /// Missing and Wobble are both 0, so the slabs lie without gaps or unevenness. Spot 3 uses them
    /// as a path of Width 3.4, against 1.9 in Road.
    /// </summary>
    static readonly Ground.Slabs Tiles = new(0xe0a494, 0xfff0dc, 0xb89c80, 0xccb490, 0xf4d4c0)
    {
        Missing = 0, Wobble = 0, Long = .8f, Deep = 1.0f
    };
    /// <summary>
    /// The land of the soup spot, where the path is narrowed to 1.2. Long and Deep are nearly twice
    /// those of Tiles, and Wobble is .3 against 0.
    /// </summary>
    static readonly Ground.Slabs Gutter = new(0xa49c84, 0xd4c8a8, 0x606450, 0x80846c, 0x84a070)
    {
        Missing = .05f, Wobble = .3f, Long = 1.5f, Deep = 1.9f
    };
    /// <summary>
    /// Open copies Noon and so must come after it. It changes the ridge from roofs to low hills and
    /// keeps the colours. Spot 0 uses it as it is, and the last spot copies it once more with
    /// Peaks, which keeps the height of .16.
    /// </summary>
    static readonly Sky Noon = new(0xc0e8fc, 0x60bcf4, 0x2c86e4)
    {
        Clouds = .49f, CloudDark = 0xc4dcf4, Shape = Ridge.Roofs, RidgeFar = 0xb4d4ee,
        RidgeNear = 0x9cbcdc, RidgeHeight = .34f
    }, Open = Noon with { Shape = Ridge.Hills, RidgeHeight = .16f };
    /// <summary>
    /// Used twice: as the first of Breakables, which makes it the letter a, and in the heap, letter
    /// d, where two barrels stand at x -.37 and .37 and a third, at .9 of the size, lies over them
    /// at height .86.
    /// </summary>
    static readonly Func<Palette, MeshBuilder> barrel = Breakables.Barrel(0xa06a44, 0xc8ccd8);
    /// <summary>
    /// Spread into the Far lists of spots 1 and 2. A Far list drops the region's rows whose Near is
    /// at or beyond -8.4, so a spot that still wants distant roofs has to name them again.
    /// </summary>
    static readonly Row[] Roofs =
        [new(Town.House(2), 3.4f, -20, -24, 1.2f, 1.5f), new(Tower(1.1f, 6), 7.6f, -19, -22, .9f, 1.1f, Clear: 1.6f)];

    /// <summary>
    /// Bare drops the region's Rows but not its Marks; a Far list drops those Marks. So the city,
    /// which is Bare and lists no rows, has the Keep behind it, and the battles, which all have a
    /// Far list, do without that mark. The canal bridge is Bare too and names its own rows. Its
    /// standards step by 5.94, three times the 1.98 of the parapet, and both start at -24, so a
    /// standard falls on every third parapet piece.
    /// </summary>
    public static readonly Region Region = new("stone")
    {
        Ground = Road,
        Sky = Noon,
        Veil = (0xf8e4b8, .28f),
        Light = new()
        {
            Sun = new(1.08f, 1.04f, .94f),
            ShadeLow = new(.44f, .46f, .66f),
            ShadeHigh = new(.62f, .72f, .92f),
            Fog = 0x9ccaec, FogStrength = 1.1f,
            PoolSun = new(1.04f, 1.02f, .96f),
            Lamps = .22f,
            PoolShade = new(.70f, .72f, .92f),
            Shade = .40f,
            Shafts = new(.06f, .06f, .05f, 0),
        },
        Palette = new()
        {
            StoneDark = 0xc4b4a4, StoneLight = 0xf2e6cc, Joint = 0x8a7c80, Top = 0xe8dcc4, Rock = 0xc8c0b4,
            Wood = 0x8a563c, Iron = 0x46465e, Roof = 0xd2553a, RoofLight = 0xf08a52, Plaster = 0xf8e4c0,
            Roofs = [(0xd2553a, 0xf08a52), (0xd2553a, 0xf08a52), (0x3c6ca4, 0x6ca4cc), (0xc8862c, 0xf0bc54)],
            Cloth = 0x2c66d8, Cloth2 = 0xffffff, Gold = 0xf8c040,
            Leaves = [(0x2c7a50, 0x5cb04c, 0xb8e05c), (0x9a3c68, 0xf07aa0, 0xffc8d4)],
            Near = 0x284a50, NearTip = 0x5a9a58,
        },
        Air =
        [
            new(Mote.Leaf, 26, .11f, 0xffd0dc, new(-2.2f, -.35f, 0)) { Other = 0xffffff, Cover = 1, Sway = .5f },
            new(Mote.Wisp, 7, 1.9f, 0x405058, new(-4.2f, 0, 0)) { Sway = .5f, Low = .6f },
        ],
        Marks = [new(Keep, 1.4f, -30, 1.3f)],
        Rows =
        [
            new(Town.House(2), 4.3f, -13, -15, 1.0f, 1.25f, Clear: 2.2f),
            new(Tower(1.1f, 6.0f), 7.6f, -19, -22, .9f, 1.1f, Clear: 1.6f),
            new(Town.House(2), 3.4f, -20, -24, 1.2f, 1.5f, Clear: 1.4f),
            new(Woods.Tree(0, .8f), 5.7f, -10, -12, .8f, 1, Clear: 2), new(Town.Planter, 8.3f, 3.9f, 4.2f, .5f, .6f),
            new(Woods.Grass(false), .32f, -2.3f, -5, .07f, .13f), new(Bunting(7.5f, 4.7f), 10.5f, 1.6f, 1.6f),
        ],
        Layouts =
        [
            new("high street")
            {
                // Spots 2, 3, 4 and 6 share this street, and spot 3 mirrors it, which puts the
                // fountain at -1. A landmark pushes out what stands near it: the soup of spot 4,
                // at .4 with size 1.2, clears 3.2 * 1.2 = 3.84 to both sides and takes away the
                // house at -3.4, the fountain and the standards at -1.2 and 3. The house at 5.4 is
                // 5 away and stays.
                Marks =
                [
                    new(Town.House(2), -3.4f, -5.6f), new(Town.House(2, true), 5.4f, -5.9f),
                    new(Woods.Tree(1), 8.4f, -5.2f, .85f), new(Town.House(2, true), -9.2f, -5.7f),
                    new(Town.House(2), -12.8f, -5.8f), new(Town.House(2), 14.6f, -5.7f),
                    new(Town.House(2, true), -18.4f, -5.6f), new(Town.House(2), 20.4f, -5.8f),
                    new(Town.Fountain(), 1.0f, -5.4f, .85f), new(Town.Stall(0), -6.5f, -3.7f),
                    new(Town.Stall(1), 11.4f, -3.7f),
                    new(Standard(), -1.2f, -3.5f), new(Standard(), 3.0f, -3.5f), new(Town.Barrels, 6.9f, -3.5f),
                    new(Town.Lamp, -10.8f, -3.1f), new(Town.Lamp, 9.4f, -3.1f),
                    new(Standard(), -15.4f, -3.4f), new(Standard(), 17, -3.4f),
                ],
            },
            new("ramparts")
            {
                Marks =
                [
                    new(Wall(4.6f, 2.1f, banner: true), -2.6f, -5.0f), new(Tower(1.05f, 3.5f, roof: false), .9f, -5.4f),
                    new(Wall(4.8f, 2.1f, banner: true), 4.4f, -5.0f), new(Tower(1.15f, 2.9f), 7.9f, -5.5f),
                    new(Wall(4.8f, 2.1f, banner: true), 11.4f, -5.0f),
                    new(Tower(1.05f, 3.5f, roof: false), 14.9f, -5.4f), new(Wall(4.8f, 2.1f, banner: true), 18.4f, -5),
                    new(Tower(1.15f, 2.9f), -6.0f, -5.5f), new(Wall(4.8f, 2.1f, banner: true), -9.6f, -5.0f),
                    new(Tower(1.05f, 3.5f, roof: false), -13.2f, -5.4f),
                    new(Wall(4.8f, 2.1f, banner: true), -16.8f, -5),
                    new(Town.Barrels, 2.4f, -3.6f), new(Town.Planter, -3.6f, -3.6f), new(Town.Planter, 10, -3.6f),
                    new(Town.Barrels, -8.4f, -3.6f), new(Town.Lamp, 6.2f, -3.2f), new(Town.Lamp, -11.6f, -3.2f),
                ],
            },
            new("canal bridge")
            {
                Ground = Quay,
                Marks =
                [
                    new(Bridge(9.5f, 3, 2.0f), 2.4f, -7.6f), new(Tower(.9f, 2.9f), -3.2f, -8.0f),
                    new(Tower(.9f, 2.9f), 8.0f, -8.0f), new(Town.House(2), -6.8f, -8.1f, 1.05f),
                    new(Town.House(2, true), -10.6f, -8.2f), new(Town.House(2), 12, -8.1f),
                    new(Town.House(2, true), 15.6f, -8.2f), new(Town.House(2), -14.4f, -8.2f),
                    new(Town.House(2), 19.4f, -8.2f)
                ],
                Rows =
                [
                    new(Parapet, 1.98f, -2.42f, -2.42f, Joins: true), new(Kerb, 1.98f, 2.55f, 2.55f, Joins: true),
                    new(Standard(2.9f), 5.94f, -2.5f, -2.5f, Joins: true),
                    new(Town.House(2), 3.5f, -13, -15, 1.0f, 1.25f, Clear: 2.2f),
                    new(Tower(1.1f, 6.0f), 7.6f, -19, -22, .9f, 1.1f, Clear: 1.6f),
                    new(Bunting(7.5f, 4.7f), 10.5f, 1.6f, 1.6f),
                ],
                Bare = true,
            },
            new("empty gate")
            {
                Marks =
                [
                    new(Landmarks.EmptyGate, 0, -6.2f, 1), new(Landmarks.Counter, 7.4f, -3.7f, .95f),
                    new(Wall(4.8f, 3.0f, banner: true), -8.4f, -6.0f),
                    new(Wall(4.8f, 3.0f, banner: true), 8.4f, -6.0f), new(Tower(1.15f, 3.6f), 12, -6.2f),
                    new(Tower(1.15f, 3.6f), -12, -6.2f),
                    new(Wall(4.8f, 3.0f, banner: true), 15.6f, -6), new(Wall(4.8f, 3.0f, banner: true), -15.6f, -6),
                    new(Standard(), -3.2f, -3.5f),
                    new(Standard(), 3.2f, -3.5f), new(Town.Lamp, -5.6f, -3.2f), new(Town.Lamp, 5.2f, -3.2f),
                    new(Town.Barrels, -7.6f, -3.6f),
                    new(Landmarks.Soup, -10.4f, -3.6f, .9f), new(Standard(), 12.6f, -3.5f),
                    new(Town.Planter, -13.6f, -3.6f), new(Town.Barrels, 15.4f, -3.6f),
                ],
            },
        ],
        Spots =
        [
            new(2, new Mark(Keepsakes.Steps(), 0, -4.6f, .9f))
            {
                // The c is the sack, third in Breakables. The steps, size .9, clear 2.88 to both
                // sides, but only marks nearer than z -4.6 - 1.8 = -6.4. The bridge at 2.4, -7.6
                // lies farther back than that and stays.
                Wares = "ccc ccc      a   ccc     a  ccc",
                Far = [new(Harbour.Boat, 5.4f, -11, -18, .7f, 1), new(Tower(1.1f, 4), 17, -20, -22, .9f, 1.1f)],
                Sky = Open
            },
            new(2)
            {
                Wares = "a  a  a  a  d  a  a  d  a  a  aa",
                Ground = Quay with { Path = Yard, Land = Ground.Water(0x2c9088, 0x58c0a4, 0xe8fff0) },
                Far = [new(Bridge(9.5f, 3, 2.6f), 10.4f, -13, -13), .. Roofs]
            },
            new(0, new Mark(Keepsakes.Purse, .6f, -4.1f))
            {
                Wares = "  bC    d     cb      bb    C c",
                Ground = Road with { Path = Ground.Cobbles(0xd8a05c, 0xf8d890, 0xa87848, 0xfff0c8) },
                Far = [new(Town.House(2), 3.1f, -13, -14, .9f, 1.1f), .. Roofs]
            },
            new(0)
            {
                Wares = "  d b a         a  b       ab d cc",
                Ground = Road with { Path = Tiles.Paint, Width = 3.4f },
                Far = [new(Woods.Tree(1, .8f), 4.1f, -11, -12, .9f, 1.1f), new(Keep, 14, -22, -24, 1.4f, 1.7f)]
            },
            new(0, new Mark(Landmarks.Soup, .4f, -4, 1.2f))
            {
                Wares = "bca B   cb      Ab cc      B",
                Gate = Gates.Pointed,
                Ground = Road with
                {
                    Path = Ground.Cobbles(0x9c9070, 0xccbc90, 0x605844, 0xb0a078), Land = Gutter.Paint, Width = 1.2f
                },
                Far = [new(Town.House(2, true), 2.5f, -10, -12, 1, 1.5f),
                    new(Town.House(2), 2.9f, -15, -18, 1.5f, 1.9f)]
            },
            new(1, new(Keepsakes.Dummy(), -1.6f, -3.7f), new(Keepsakes.Dummy(), 1.6f, -3.7f))
            {
                // Twelve barrels share one mesh, and each gets its own turn and small shift. This
                // spot and the drums, 5 and 7, are odd and mirror the ramparts; the lantern spot,
                // 8, shows them as written. Where a spot names no Gate, as here, the region's
                // Gates.Built stands at both ends.
                Wares = "aa  aa  aa            aa  aa  aa",
                Ground = Road with { Path = Ground.Sand(0xd0a878, 0xe8c894, 0xf4dcac), Width = 2.6f, Ragged = .3f },
                Far = [new(Wall(4.6f, 3.4f, banner: true), 4.7f, -12, -12), new(Tower(1.2f, 6), 9.4f, -13, -13)]
            },
            new(0, new Mark(Keepsakes.Washing, 0, -3.7f))
            {
                Wares = "  C     cc       C      cc   C",
                Gate = Gates.Grown,
                Ground = Road with { Land = Lawn, Width = 1.3f, Wind = .4f, Ragged = .5f },
                Far =
                [
                    new(Keepsakes.Washing, 5.8f, -10, -12, 1.4f, 1.7f), new(Town.House(2), 4.3f, -15, -18, 1.3f, 1.6f)
                ]
            },
            new(1, new(Keepsakes.Drum, -1.7f, -3.8f, .9f), new(Keepsakes.Drum, 1.9f, -3.8f, .9f))
            {
                Wares = "  A a A a A a        a A a A a A",
                Ground = Road with { Path = Ground.Cobbles(0xb06858, 0xdc9c80, 0x80504c, 0xfff0d0), Width = 2.5f },
                Far = [new(Standard(4.6f), 2.6f, -10, -10, 1.2f, 1.2f), new(Tower(1.1f, 6), 5.2f, -16, -17, 1, 1.2f)]
            },
            new(1, new Mark(Keepsakes.Lantern, .4f, -5.2f))
            {
                Wares = "dd b                b dd  b",
                Gate = Gates.Grown,
                Ground = new(Yard, Lawn) { Width = 1.5f, Wind = .5f, Ragged = .7f, Hills = 6 },
                Far = [new(Tower(.9f, 8), 5.6f, -12, -18, .9f, 1.3f), new(Woods.Tree(0, .8f), 4.3f, -10, -16, .7f, .9f)]
            },
            new(3)
            {
                Wares = "bB d  a             a  d Bb aa",
                Ground = Road with { Path = Yard, Land = Lawn, Width = 2.9f, Hills = 3 },
                Far = [new(Woods.Tree(0, .8f), 5.2f, -12, -20, .9f, 1.3f),
                    new(Woods.Bush(1), 2.3f, -10, -16, .5f, .9f)],
                Sky = Open with { Shape = Ridge.Peaks }
            },
        ],
        City = new("Lowgate")
        {
            Ground = Road with
            {
                Width = 5.2f,
                Land = (x, z, off) => z < -6.2f ? Mere(x, z, -6.2f - z) : Yard(x, z, off)
            },
            Marks =
            [
                new(Landmarks.EmptyGate, 0, -6.0f, 1), new(Landmarks.Counter, 0, -4.0f, 1.05f),
                new(Landmarks.Soup, -4.9f, -3.0f, 1.05f), new(Town.Stall(0), 5.0f, -3.0f, 1.1f),
                new(Wall(4.8f, 3.4f, banner: true), -8.4f, -6.4f), new(Wall(4.8f, 3.4f, banner: true), 8.4f, -6.4f),
                new(Town.Lamp, -2.9f, -2.8f, 1.05f), new(Town.Lamp, 2.9f, -2.8f, 1.05f),
                new(Bunting(5.2f, 4.4f), -5.4f, -3.4f),
                new(Bunting(5.2f, 4.4f), 5.4f, -3.4f), new(Town.Barrels, -7.2f, -3.6f), new(Town.Planter, 7.2f, -3.7f),
            ],
            Bare = true,
        },
        Gate = Gates.Built,
        Door = Gates.Bars(0x5a5a78, .05f, crest: 0x60c0ff),
        Breakables = [barrel, Breakables.Crate(0xc89a64, 0x8a5a40, 0x3a74e0), Breakables.Sack(0xe8d4a8, 0xd8324a),
            Breakables.Heap((barrel, new(-.37f, 0, 0), 1), (barrel, new(.37f, 0, .04f), 1),
                (barrel, new(0, .86f, 0), .9f))],
    };
}
