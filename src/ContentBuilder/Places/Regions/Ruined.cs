/*
 * Describes the violet dusk region as data: one Region object holding light, colours, props,
 * battle spots and a city, which Site reads when it puts a stage together. There are four layouts,
 * and each of the ten spots picks one by its first number, counted from 0, then adds landmarks,
 * wares, ground and far rows of its own. Props are placed by x along the stage and z in depth,
 * where a lower z is farther off. Static fields are set in written order, so Region has to stay
 * below the materials it uses.
 */
using Brightmere.ContentBuilder.Figures;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Places.Masonry;
using static Brightmere.ContentBuilder.Places.Woods;

namespace Brightmere.ContentBuilder.Places;

/// <summary>Dusk: a fallen abbey under a sky that lacks its moon, fireflies over violet grass.</summary>
public static class Ruined
{
    /// <summary>
    /// The land of Yard, and so of the spots that copy Yard. The obelisk spot and the last one lay
    /// Still behind it, and the city names it again, so a change to these three colours reaches all
    /// of them.
    /// </summary>
    static readonly Cover Heath = Ground.Grass(0x3c4478, 0x4f6a90, 0x74a0a4);
    /// <summary>
    /// The base paving. A copy made by with leaves this one as it is, so a spot can alter a colour
    /// or the gaps alone: Missing goes from .04 on the path of the coin steps to 1 in Earth.
    /// </summary>
    static readonly Ground.Slabs Floor = new(0x7c78a8, 0xb0a4c8, 0x544a78, 0x6c5c8c, 0x5c9494) { Missing = .20f };
    /// <summary>
    /// One delegate shared by marks, rows and far rows. Site calls it anew for each place with that
    /// place's x, z and size, so it holds no position of its own.
    /// </summary>
    static readonly Prop Bare = Dead(0x3c305c, 0x5e4c80);
    /// <summary>
    /// Earth is the floor's own colours with Missing raised from .20 to 1. Its Paint is bound to
    /// the altered copy, so Floor still paints slabs wherever it is used directly.
    /// </summary>
    static readonly Cover Earth = (Floor with { Missing = 1 }).Paint,
        Still = Ground.Mirror(0x6c50a0, 0xb878b8, 0xffb8a0);
    /// <summary>
    /// These are recipes, not meshes: Site.Strew calls one with the palette when a ware's letter
    /// first needs it. Both serve twice, alone and inside the heap, so the heap matches the single
    /// things. The order in Breakables gives the letters: urn is a, crate is b, the books are c and
    /// the heap is d.
    /// </summary>
    static readonly Func<Palette, MeshBuilder> urn = Breakables.Jar(0x8a6cb0, 0xe0c890, 0x60f0e0, .9f),
        crate = Breakables.Crate(0x6c5070, 0x40345c, 0xe0a860);
    /// <summary>
    /// Path first, then land. Spots that copy this keep its Pools of .8; those that call new Ground
    /// take nothing over and have to state Pools themselves.
    /// </summary>
    static readonly Ground Yard = new(Floor.Paint, Heath) { Pools = .8f };
    /// <summary>
    /// A field because two places use it: the region as it stands, and the last spot, which lowers
    /// RidgeHeight from .26 to .1 and keeps the clouds, stars and colours.
    /// </summary>
    static readonly Sky Dusk = new(0xffa88c, 0xb070c0, 0x4c3a94)
    {
        Clouds = .53f, Stretch = 2.2f, CloudLight = 0xffb0a0, CloudDark = 0x9058a8,
        RidgeFar = 0xa878b8, RidgeNear = 0x6c5698, RidgeHeight = .26f, Stars = .9f,
    };

    /// <summary>
    /// Every spot here has its own Far list, which replaces the rows whose Near lies at or beyond
    /// Site.FarFrom, -8.4. So the first four of the region's Rows, from the towers to the bushes at
    /// -9, are used by the city only, while those from the bushes at -5.8 onwards stand in battles
    /// too. Clear keeps scenery away from the openings, and more so with depth: for the towers at z
    /// -17 it is (1.1 + 1.02) * 2.1, about 4.5 to either side.
    /// </summary>
    public static readonly Region Region = new("ruined")
    {
        Ground = Yard,
        Sky = Dusk,
        Veil = (0x241c50, .66f),
        Light = new()
        {
            Sun = new(1.18f, .98f, 1.04f),
            ShadeLow = new(.36f, .32f, .62f),
            ShadeHigh = new(.52f, .50f, .86f),
            Fog = 0xa874b4, FogStrength = .9f,
            PoolSun = new(1.12f, .98f, 1.02f),
            PoolShade = new(.60f, .58f, .88f),
            Shade = .50f,
            FigureSun = new(1.42f, 1.35f, 1.26f),
            FigureShade = new(1.21f, 1.11f, 1.25f),
            Rim = new(.62f, .50f, .40f),
            Shafts = new(.12f, .07f, .11f, 0),
        },
        Palette = new()
        {
            StoneDark = 0x7a74a4, StoneLight = 0xb8acd0, Joint = 0x3c3464, Top = 0x4f8c8c,
            Rock = 0x8880ac, Wood = 0x5c4468, Iron = 0x2c2648, Roof = 0x4a4484, RoofLight = 0x6e66a8,
            Plaster = 0xb8a8c8, Cloth = 0x7a3a8c, Cloth2 = 0xf0d8e8, Gold = 0xe0a860, Glow = 0xffc060,
            Leaves = [(0x2c2c60, 0x4a4c8c, 0x8a7cc0), (0x2a4468, 0x3e7088, 0x74b4b0)],
            BladeTip = 0x8cd0c0, Near = 0x1c1840, NearTip = 0x3c3c74,
            Flowers = [0xc8a0ff, 0x80f0e0, 0xffffff],
        },
        Air = [new(Mote.Firefly, 46, .22f, 0xd8ff70, new(.06f, .02f, 0)) { Sway = .6f, High = 3.2f },
            new(Mote.Glow, 14, .08f, 0x9a80c0, new(-.1f, .05f, 0))],
        Rows =
        [
            new(Tower(1.3f, 8.5f, broken: true), 6.4f, -17, -22, 1, 1.3f, Clear: 2.1f),
            new(GothicWindow, 9.1f, -11, -13, 1.0f, 1.2f, Clear: 2.4f), new(Bare, 5.4f, -11, -17, 1.2f, 1.6f, Clear: 2),
            new(Bush(2), 2.2f, -9, -14, .5f, .9f, Clear: 1), new(Bush(2), 2.9f, -5.8f, -8, .4f, .65f, Clear: 1),
            new(Rocks.Stone, 4.1f, -3.2f, -4.2f, .25f, .5f),
            new(Grass(), .036f, -1.6f, -8.2f, .16f, .32f), new(Grass(), .075f, 2.1f, 5.3f, .16f, .30f),
            new(Shrooms(0x50e8e0), 6.7f, -3, -3.8f, .8f, 1.2f), new(Fern, 1.3f, 4.9f, 5.4f, .42f, .67f),
        ],
        Layouts =
        [
            new("broken towers")
            {
                // A mark is a prop, x, z and, if given, a size. Odd spots negate x, so the tower
                // at 9.2 stands at -9.2 in spot 1. Spots 1, 3, 4, 5 and 6 share this layout, each
                // without the marks that would hide its landmark, so moving one mark can change
                // five battles.
                Marks =
                [
                    new(Tower(1.35f, 5.2f, broken: true), -2.6f, -5.9f),
                    new(Wall(3.6f, 2.2f, broken: true), 6.4f, -5.2f),
                    new(Tower(1.15f, 4.2f, broken: true), 9.2f, -5.8f), new(Bare, 12.6f, -5),
                    new(Wall(3.4f, 2.2f, broken: true), -6.6f, -5.3f), new(Bare, -10, -5, 1.1f),
                    new(Tower(1.3f, 4.9f, broken: true), -14.4f, -5.9f),
                    new(Tower(1.2f, 5, broken: true), 16.6f, -5.9f),
                    new(Town.Candles, .2f, -3.3f), new(Town.Candles, 7.8f, -3.3f), new(Column(1.6f), 2.4f, -4.1f),
                    new(Fallen, 4.4f, -3.3f), new(Town.Candles, -8.6f, -3.3f), new(Column(2.2f), -5, -4),
                ],
            },
            new("graveyard")
            {
                Marks =
                [
                    new(Bare, -3.6f, -5.2f, 1.1f), new(Bare, 7.0f, -5.4f, 1.0f),
                    new(GothicWindow, 11.4f, -6), new(GothicWindow, -9.2f, -6), new(Bare, -15, -5, 1.1f),
                    new(Bare, 17.6f, -5.1f), new(Town.Lamp, 1.5f, -3.1f), new(Town.Lamp, -6.6f, -3.1f),
                    new(Town.Lamp, 9.4f, -3.1f), new(Town.Candles, 4.6f, -3.0f), new(Town.Candles, -1.7f, -3.0f),
                    new(Town.Candles, -11.5f, -3.0f)
                ],
                Rows =
                [
                    new(Town.Grave, 1.25f, -3.3f, -3.7f, .85f, 1.15f), new(Town.Grave, 1.6f, -4.9f, -5.6f, .9f, 1.2f),
                    new(Town.Railing, 1.95f, -6.5f, -6.6f, 1.1f, 1.1f, Clear: 1),
                    new(Town.Grave, 5.9f, 3.6f, 3.9f, .6f, .7f)
                ],
            },
            new("nave")
            {
                Marks =
                [
                    new(GothicWindow, -3.1f, -5.7f), new(GothicWindow, 6.2f, -5.8f), new(GothicWindow, 9.8f, -5.8f),
                    new(GothicWindow, -7.2f, -5.7f), new(GothicWindow, 13.8f, -5.7f), new(GothicWindow, -14.6f, -5.7f),
                    new(GothicWindow, 18.4f, -5.8f), new(Arch, 1.5f, -6.4f, 1.05f),
                    new(Town.Candles, -.4f, -3.2f, 1.1f), new(Town.Candles, 6.4f, -3.2f, 1.1f),
                    new(Town.Candles, -9.8f, -3.2f), new(Fallen, 10.6f, -3.2f), new(Fallen, -5.0f, -3.3f)
                ],
                Rows = [new(Column(2.3f), 4.15f, -4.1f, -4.1f, 1, 1.05f, Clear: 1.6f)],
            },
            new("moon gate")
            {
                Marks =
                [
                    new(Landmarks.CandleStair, 0, -5.9f, 1), new(Landmarks.FallingTower, 6.4f, -6.2f),
                    new(Landmarks.FallingTower, -7, -6.2f, 1.05f),
                    new(GothicWindow, 11.2f, -6), new(GothicWindow, -12, -6), new(Town.Candles, -4.6f, -3.2f, 1.1f),
                    new(Town.Candles, 4.4f, -3.2f, 1.1f),
                    new(Town.Lamp, 8.6f, -3.1f), new(Town.Lamp, -9.4f, -3.1f), new(Bare, 14.8f, -5.1f, 1.1f),
                    new(Bare, -16, -5, 1.1f),
                    new(Town.Candles, 12.4f, -3.2f), new(Town.Candles, -13.4f, -3.2f), new(GothicWindow, 18.4f, -6),
                ],
            },
        ],
        Spots =
        [
            new(1, new Mark(Town.Lamp, 0, -3.6f, 1.5f))
            {
                // Site.Strew reads this in steps of .8 from x -13.4, and a space leaves a gap: the
                // first a, at place 2, is an urn near -13.4 + 1.6 = -11.8. A capital gives the
                // same thing 1.35 times as large. The lamp of size 1.5 clears 3.2 * 1.5 = 4.8 to
                // both sides, which takes four marks out of the graveyard: the tree at -3.6, the
                // lamp at 1.5 and the candles at 4.6 and -1.7.
                Wares = "  a      A      a  a     A    aa",
                Ground = Yard with { Width = 1.2f, Wind = .5f },
                Far = [new(Town.Lamp, 5.2f, -10, -14, 1.5f, 1.8f), new(Town.Grave, 1.3f, -9, -15, 1.1f, 1.5f),
                    new(Bare, 8, -14, -18, 1.2f, 1.6f)]
            },
            new(0, new Mark(Keepsakes.Leaning, .2f, -4.6f))
            {
                Wares = "A   b a        c     Ab    a",
                Far = [new(Keepsakes.Leaning, 6.2f, -11, -14, 1.2f, 1.6f), new(Column(4.6f), 3.1f, -16, -19, 1, 1.3f)]
            },
            new(2, new Mark(Keepsakes.Steps(coins: true), 0, -5))
            {
                // Two like groups of urns leave the middle free in front of the steps at x 0. The
                // path is a lighter copy of Floor with fewer gaps, while the land and Pools still
                // come from Yard.
                Wares = "  a a A a a          a a A a a",
                Ground = Yard with
                {
                    Path = (Floor with { Dark = 0xa498b8, Light = 0xdccce0, Missing = .04f }).Paint, Width = 2.7f
                },
                Far = [new(GothicWindow, 3.7f, -12, -12, 1.2f, 1.3f)]
            },
            new(0, new Mark(Keepsakes.Moths, 0, -3.9f))
            {
                Wares = "aaa   aaa      a     aaa   aaa",
                Ground = new(Earth, Ground.Grass(0x2c5c74, 0x3f8488, 0x78bc9c))
                {
                    Width = 1.2f, Wind = .8f, Pools = .8f
                },
                Far = [new(Tree(1, .8f), 5.2f, -13, -17, .9f, 1.2f), new(Bush(2), .9f, -9, -12, .7f, 1.2f)]
            },
            new(0, new Mark(Keepsakes.Bell, 0, -4.4f))
            {
                Wares = "d  bb                   bb  d  a",
                Gate = Gates.Built,
                Ground = new(Floor.Paint, (Floor with { Long = 1.4f, Deep = 1.9f, Missing = .1f }).Paint)
                {
                    // Both covers are slabs here: the land is the same floor with its own Long and
                    // Deep and half the gaps, .1 against .20. Nothing comes from Yard, so leaving
                    // a number out would give Ground's default and not Yard's value.
                    Width = 1.9f, Wind = 0, Ragged = .1f, Pools = .8f, Hills = 0
                },
                Far = [new(Tower(1.3f, 6.5f, broken: true), 5.1f, -13, -15, 1, 1.3f),
                    new(Wall(4, 2.6f, broken: true), 4.2f, -11, -11)]
            },
            new(0, new(Keepsakes.Kennel, -2.1f, -3.9f), new(Keepsakes.Kennel, .4f, -4),
                new(Keepsakes.Kennel, 2.9f, -3.9f))
            {
                Wares = "b  B b    b b  a   b   B  bb  b b",
                Ground = new(Earth, Ground.Grass(0x4c4470, 0x6c5c88, 0x9c84a0))
                {
                    Wind = .7f, Ragged = 2.4f, Pools = .8f, Hills = 8
                },
                Far = [new(Bare, 10.5f, -12, -18, 1, 1.4f), new(Rocks.Stone, 3.3f, -9, -15, .5f, 1)]
            },
            new(0, new(Keepsakes.Dummy(true), -2, -3.8f), new(Keepsakes.Dummy(true), 0, -3.8f),
                new(Keepsakes.Dummy(true), 2, -3.8f))
            {
                // Each pair is a small crate and a large one. Strew builds one mesh for b and one
                // for B, and the twelve things share these two. Slots are only .8 apart, so a
                // crate that would reach into its left neighbour is pushed to the right.
                Wares = "bB bB bB           bB bB bB",
                Gate = Gates.Built,
                Ground = Yard with
                {
                    Path = Ground.Cobbles(0x646090, 0x9890b8, 0x40386c, 0xa498c4), Width = 2.4f, Ragged = .4f
                },
                Far = [new(Town.Tent, 5.3f, -10, -11, 1, 1.2f), new(Wall(4.6f, 3.8f, broken: true), 4.7f, -14, -14)]
            },
            new(2, new(Giants.Obelisk, -2.4f, -4.8f, .9f), new(Giants.Obelisk, 2.4f, -4.8f, .9f))
            {
                Wares = "  c      C c       A     cc    c",
                Gate = Gates.Pylons,
                Ground = new(Floor.Paint, Ground.Behind(Heath, Still, -5.6f, 7))
                {
                    Width = 1.5f, Wind = 0, Pools = .8f
                },
                Far = [new(Giants.Obelisk, 4.3f, -13, -13, 1.2f, 1.2f), new(Giants.Obelisk, 5.9f, -19, -19, 1.4f, 1.4f)]
            },
            new(2, new Mark(Keepsakes.Steps(0xffb848), 0, -5))
            {
                // The d is the heap of a crate and two urns, placed as one thing with one mesh.
                // Spots and SpotFrom are set on a copy of Floor, so they change the path of this
                // battle alone.
                Wares = "  d         c       c         d a",
                Ground = Yard with { Path = (Floor with { Spots = 0xe0a070, SpotFrom = .5f }).Paint, Hills = 7 },
                Far = [new(Town.Candles, 2.3f, -9, -15, 2, 3.2f), new(Tower(1, 7), 12.6f, -16, -20, 1, 1.2f)]
            },
            new(3)
            {
                Wares = "A c d a               a d c A aa",
                Ground = new((Floor with { Dark = 0x545088, Light = 0x847cac }).Paint,
                    Ground.Behind(Heath, Still, -7, 60))
                {
                    // This spot brings no landmark, so all marks of the moon gate layout stay. Its
                    // number, 9, is odd: the stair at x 0 keeps its place, while the falling
                    // towers at 6.4 and -7 go to -6.4 and 7. The far row sets more of them from
                    // -14 to -18, where Site.Squeeze narrows things: at -14 by 22.3 / 24.3, about
                    // .92.
                    Width = 2.4f, Hills = 0, Pools = .8f
                },
                Far = [new(Landmarks.FallingTower, 9.8f, -14, -18, .9f, 1.2f)],
                Sky = Dusk with { RidgeHeight = .1f }
            },
        ],
        City = new("Candlerest")
        {
            Ground = new(Floor.Paint, Heath) { Width = 4.6f, Wind = 0, Ragged = 1.2f, Pools = .7f },
            Marks =
            [
                new(Landmarks.CandleStair, 0, -5.4f, 1), new(Landmarks.FallingTower, 5.6f, -5.6f, 1.0f),
                new(Town.Tent, -5.4f, -3.9f, .95f),
                new(GothicWindow, -8.6f, -6.4f, 1.1f), new(Bare, -4.6f, -7.0f, 1.1f), new(Bare, 9.6f, -5.4f, 1.1f),
                new(Town.Candles, -3.2f, -2.6f, 1.1f), new(Town.Candles, 3.4f, -2.6f, 1.1f),
                new(Town.Lamp, -7.6f, -2.9f, 1.05f), new(Town.Lamp, 7.6f, -2.9f, 1.05f), new(Town.Candles, 5.4f, -3.0f),
                new(Shrooms(0x50e8e0), -3.9f, -4.8f, 1.2f), new(Shrooms(0x50e8e0), 4.1f, -4.2f, 1.3f),
            ],
        },
        Gate = Gates.Pointed,
        Door = Gates.Bars(0x70f0e8, .045f, glow: .9f, crest: 0xffffff),
        Breakables = [urn, crate, Breakables.Books(0x9c3c5c, 0x3c7c8c, 0xc89444, 0x5c4c9c, 0x4c8c64, 0x9c3c5c),
            Breakables.Heap((crate, new(.1f, 0, 0), 1), (urn, new(.1f, .78f, 0), .85f),
                (urn, new(-.68f, 0, .1f), .8f))],
    };
}
