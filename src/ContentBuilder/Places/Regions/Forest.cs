using Brightmere.ContentBuilder.Figures;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Places.Masonry;
using static Brightmere.ContentBuilder.Places.Woods;

namespace Brightmere.ContentBuilder.Places;

/// <summary>Morning: old woods over flagstones, sun in shafts.</summary>
public static class Forest
{
    static readonly Ground.Slabs Path = new(0xb9b3a6, 0xe2d6bc, 0xa88660, 0xcbab7c, 0x8fa860);
    static readonly Cover Meadow = Ground.Grass(0x3f8a4a, 0x6cac4c, 0x96c552);
    static readonly Ground Clearing = new(Path.Paint, Meadow);
    static readonly Ground Brook = new(Path.Paint,
        Ground.Behind(Meadow, Ground.Water(0x2c94b4, 0x58c8d4, 0xe8fff8), -3.15f, 2.7f));
    static readonly Cover Earth = (Path with { Missing = 1 }).Paint,
        Litter = Ground.Grass(0x6c8a40, 0x9cac48, 0xc8c054);
    static readonly Ground.Slabs Planks = new(0x9c7048, 0xd0a46c, 0x5c4434, 0x7a5c40, 0xa8b060)
    {
        Long = .42f, Deep = 2.3f, Missing = .04f, Wobble = .08f
    };
    static readonly Sky Morning = new(0xfff0c4, 0x8fd3ee, 0x4c9fe0),
        Mountains = Morning with { Shape = Ridge.Peaks, RidgeHeight = .5f };
    static readonly Row[] Copse =
    [
        new(Tree(-2, .8f), 4.4f, -16, -21, 1.4f, 1.9f, Clear: 1), new(Bush(2), 1.7f, -9, -15, .45f, .95f, Clear: 1)
    ];

    static readonly Func<Palette, MeshBuilder> jar = Breakables.Jar(0xc87848, 0xf0d8a0, 0x4a8a5a),
        crate = Breakables.Crate(0xa87850, 0x7a5040, 0x8ac050);

    static readonly Palette Summer = new()
    {
        StoneLight = 0xd8d2c0, StoneDark = 0xb0b0a4, Top = 0x86b048,
        Roof = 0x4a78a8, RoofLight = 0x6aa0c8, Cloth = 0x2f9a6a, Gold = 0xf0b83c,
        Leaves = [(0x2f7355, 0x62a84a, 0xc4dc58), (0x2d6f68, 0x4aa07a, 0xa6dc86), (0x9a4a3a, 0xe88a3c, 0xffd060),
            (0x143c3c, 0x1f5a44, 0x3f8648)],
    };

    public static readonly Region Region = new("forest")
    {
        Ground = Clearing,
        Sky = Morning,
        Palette = Summer,
        Veil = (0xdcf088, .3f),
        Light = new() { Lamps = .5f },
        Air =
        [
            new(Mote.Glow, 34, .085f, 0xc8b880, new(-.1f, .03f, 0)),
            new(Mote.Leaf, 9, .12f, 0xf2b840, new(-.7f, -.7f, 0)) { Other = 0xa6d152, Cover = 1 },
        ],
        Marks = [new(Keep, -17, -40), new(Keep, 1.4f, -40), new(Keep, 20, -40)],
        Rows =
        [
            new(Tree(-2, 1.2f), 3.4f, -9.8f, -12.3f, 1.15f, 1.45f, Clear: 1),
            new(Tree(-2, .8f), 2.4f, -16, -21, 1.4f, 1.9f, Clear: 1),
            new(Thicket, 1.6f, -27, -31, 2.2f, 3.6f, Clear: 1),
            new(Bush(2), 1.3f, -9, -15, .45f, .95f, Clear: 1),
            new(Bush(2), 1.4f, -5.6f, -8, .42f, .72f, Clear: 1),
            new(Grass(), .030f, -1.5f, -8.2f, .16f, .30f), new(Grass(), .070f, 2.1f, 5.3f, .16f, .30f),
            new(Bough, 8.7f, 3.2f, 3.2f), new(Fern, 1.25f, 4.9f, 5.4f, .42f, .67f),
        ],
        Layouts =
        [
            new("old arch")
            {
                Marks =
                [
                    new(Arch, 1.6f, -6.6f), new(Column(2.1f), -2.6f, -4.3f), new(Column(1.2f), 5.4f, -4.5f),
                    new(Column(1.5f), -9.6f, -4), new(Column(2.2f), 11.8f, -4.1f),
                    new(Fallen, 4, -3.35f), new(Fallen, -11.6f, -3.3f),
                    new(Tree(0), -6.6f, -5.2f, 1.15f), new(Tree(1), -13, -4.6f, 1.2f), new(Tree(0), 8.6f, -5.4f, 1.2f),
                    new(Tree(2), 15, -5, 1.1f), new(Tree(0), -19, -5.5f, 1.2f), new(Tree(1), 21, -5.6f, 1.2f),
                    new(Rocks.Stone, -4.6f, -3.5f, .55f), new(Rocks.Stone, -4, -3.2f, .3f),
                    new(Rocks.Stone, 7, -3.6f, .6f),
                    new(Rocks.Stone, 7.8f, -3.3f, .34f), new(Rocks.Stone, 13.6f, -3.5f, .6f),
                    new(Rocks.Stone, 2.6f, 3.6f, .32f), new(Rocks.Stone, -5.4f, 3.5f, .4f),
                ],
            },
            new("golden grove")
            {
                Palette = Summer with {
                    Leaves =
                    [
                        (0xa04c34, 0xe8963c, 0xffd864), (0x8c6a30, 0xd8b440, 0xf8ec7c),
                        (0x943c40, 0xe06440, 0xffb45c), (0x4a2c34, 0x7a4430, 0xb8743c)
                    ], Top = 0xc8a040, BladeTip = 0xf4dc70 },
                Ground = new(Path.Paint, Litter),
                Marks =
                [
                    new(Tree(2), -2.6f, -5.2f, 1.2f), new(Tree(2), 5.8f, -5.6f, 1.25f),
                    new(Tree(0), -9.4f, -5.2f, 1.2f),
                    new(Tree(2), 13, -5, 1.15f), new(Tree(1), -16, -5.2f, 1.2f), new(Tree(2), 20, -5.4f, 1.2f),
                    new(Town.Well, 1.8f, -4.4f, 1.1f), new(Town.Lamp, 3.8f, -3.4f), new(Town.Barrels, -.4f, -3.6f),
                    new(Wall(3.4f, 1.4f, broken: true), -6.2f, -4.6f), new(Wall(3.2f, 1.5f, broken: true), 9.4f, -4.7f),
                    new(Rocks.Stone, 7.4f, -3.4f, .5f), new(Town.Lamp, -12.4f, -3.4f),
                ],
                Rows = [new(Grass(true, .38f), .11f, -1.8f, -5, .2f, .34f)],
            },
            new("brook")
            {
                Ground = Brook, Bare = true,
                Rows =
                [
                    new(Tree(-2, 1.2f), 3.4f, -9.8f, -12.3f, 1.15f, 1.45f, Clear: 1.5f),
                    new(Tree(-2, .8f), 2.4f, -16, -21, 1.4f, 1.9f, Clear: 1.3f),
                    new(Thicket, 1.6f, -27, -31, 2.2f, 3.6f, Clear: 1),
                    new(Bush(2), 2.1f, -9, -15, .45f, .95f, Clear: 1),
                    new(Bush(2), 2.4f, -6.6f, -8, .42f, .72f, Clear: 1),
                    new(Grass(true, .45f), .060f, -1.5f, -2.9f, .18f, .32f),
                    new(Grass(), .060f, -6.2f, -8.2f, .16f, .30f),
                    new(Grass(), .070f, 2.1f, 5.3f, .16f, .30f), new(Rocks.Reef, 2.7f, -3.6f, -5.6f, .16f, .34f),
                    new(Bough, 8.7f, 3.2f, 3.2f), new(Fern, 1.25f, 4.9f, 5.4f, .42f, .67f),
                ],
                Marks =
                [
                    new(Bridge(5.2f, 1, 1.5f), 2.2f, -7.0f, 1.1f), new(Tree(1), -3.8f, -8.0f, 1.15f),
                    new(Tree(0), 8.4f, -8.0f, 1.25f), new(Tree(1), -11, -7.8f, 1.2f), new(Tree(0), 16, -7.9f, 1.2f),
                    new(Shrooms(0x6af0d0), -1.6f, -3.2f, 1.2f),
                    new(Shrooms(0x6af0d0), 6.2f, -3.1f), new(Shrooms(0x6af0d0), -9, -3.2f, 1.3f),
                    new(Bush(2), -2.9f, -6.4f, .7f), new(Rocks.Reef, -5.6f, -4.4f, .6f),
                    new(Rocks.Reef, -4.7f, -5.2f, .4f),
                    new(Rocks.Reef, 5.6f, -5.0f, .5f), new(Rocks.Reef, 10.4f, -4.4f, .65f),
                    new(Rocks.Reef, 13, -5.4f, .5f), new(Column(1.3f), -7.6f, -3.3f), new(Column(2.1f), 12, -3.2f),
                ],
            },
            new("hollow oak")
            {
                Marks =
                [
                    new(Landmarks.OakBakery, 0, -6.8f, .96f), new(Landmarks.Toadstool(0xe05a3c), -6.4f, -5.4f, .9f),
                    new(Landmarks.Toadstool(0xe8943c), 6.6f, -5.6f, .82f), new(Landmarks.Breakfast, -3.6f, -3.5f),
                    new(Landmarks.Breakfast, 3.8f, -3.5f),
                    new(Town.Lamp, -9, -3.3f), new(Town.Lamp, 9, -3.3f), new(Tree(1), -11.4f, -5.2f, 1.2f),
                    new(Tree(2), 11.6f, -5.2f, 1.2f),
                    new(Landmarks.Breakfast, 13.4f, -3.5f), new(Landmarks.Breakfast, -13.6f, -3.5f),
                    new(Tree(0), -17, -5.2f, 1.2f),
                    new(Landmarks.Toadstool(0xc84a50), 16.6f, -5.6f, .9f), new(Tree(1), 20.6f, -5.4f, 1.2f),
                ],
            },
        ],
        Spots =
        [
            new(0, new Mark(Landmarks.Breakfast, .2f, -3.9f, 1.25f))
            {
                Wares = "  ab    ab      ba    ba    ab",
                Far = [new(Landmarks.Toadstool(0xe05a3c), 6.4f, -11.5f, -14, .9f, 1.2f), .. Copse]
            },
            new(1, new Mark(Landmarks.Toadstool(0xc87034), .2f, -5.2f, .95f))
            {
                Wares = "c  cc     Ca   c      aCc    cc",
                Ground = new(Earth, Litter) { Width = 1.1f, Wind = .55f },
                Far = [new(Tree(2, .8f), 4.2f, -11, -15, 1.1f, 1.5f),
                    new(Landmarks.Toadstool(0xc87034), 9.5f, -12, -16, 1.3f, 1.8f), new(Bush(2), 1.5f, -9, -15, .5f, 1)]
            },
            new(2, new(Keepsakes.Berries(0x4058d8), -.2f, -6.4f), new(Keepsakes.Berries(0x4058d8), 4.4f, -6.4f, .8f))
            {
                Wares = "  aaaa        A a        aaa",
                Ground = Brook with { Path = Earth, Width = 1.2f, Wind = .8f, Hills = 7 },
                Far = [new(Keepsakes.Berries(0x4058d8), 3.1f, -9, -15, 1, 1.5f),
                    new(Bush(2), 1.1f, -10, -22, .6f, 1.2f), new(Tree(0, .8f), 13, -15, -18, 1, 1.3f)]
            },
            new(1, new(Rocks.Stone, -.5f, -4.6f, 1.5f), new(Rocks.Stone, 1.5f, -4.2f, .9f),
                new(Rocks.Stone, -2.2f, -4, .8f))
            {
                Wares = "bdb  b                     b bdb",
                Gate = Gates.Built,
                Ground = new(Ground.Cobbles(0xc4bca0, 0xf4e8c8, 0x8c886c, 0xdcd4b8), Litter)
                {
                    Width = 2.7f, Ragged = .8f
                },
                Far = [new(Rocks.Stone, 2.9f, -9, -15, .7f, 1.5f), new(Tree(2, .8f), 8, -13, -17, 1.2f, 1.5f),
                    new(Bush(2), 1.9f, -9, -16, .5f, .9f)],
                Sky = Mountains
            },
            new(0, new(Keepsakes.Pine, -2.6f, -5.2f, 1.1f), new(Keepsakes.Pine, .4f, -5.8f, 1.2f),
                new(Keepsakes.Pine, 3.4f, -5, 1.05f))
            {
                Wares = "  B     c      b       c    B  c",
                Ground = new(Path.Paint, Ground.Grass(0x7c8a48, 0xb4a050, 0xdcc468)) { Width = 1.3f, Ragged = 2 },
                Far = [new(Keepsakes.Pine, 2.9f, -10, -14, 1.2f, 1.6f), new(Keepsakes.Pine, 1.9f, -17, -24, 1.5f, 2.1f)]
            },
            new(1, new Mark(Keepsakes.Blackboard, 0, -4.2f))
            {
                Wares = "  b  b  b  b      b  b  b  b",
                Ground = new(Planks.Paint, Litter) { Wind = 0, Ragged = .1f, Width = 1.5f },
                Far = [new(Town.House(2, true), 12.4f, -12, -13, 1, 1.2f),
                    new(Tree(2, .8f), 4.6f, -14, -19, 1.3f, 1.7f)]
            },
            new(0)
            {
                Wares = "  aBa       aBa       aBa",
                Gate = Gates.Pointed,
                Ground = new((Path with { Missing = .5f, Dark = 0x8c9ca0, Light = 0xc4ccc4 }).Paint,
                    Ground.Grass(0x2f6c6c, 0x4c9480, 0x7cb48c)) { Width = 2.3f },
                Far = [new(Rocks.Basalt(17, 5), 4.2f, -11, -14, 1.1f, 1.7f),
                    new(Rocks.Basalt(17, 7), 4, -18, -23, 1.2f, 2)],
                Sky = Mountains
            },
            new(2)
            {
                Wares = "d  d      bb  a  bb       d  d",
                Gate = Gates.Built,
                Ground = Brook with { Path = Planks.Paint, Ragged = .3f }, Far = [new(Keep, 17, -26, -27), .. Copse]
            },
            new(0, new Mark(Keepsakes.Brambles, .4f, -4.6f, 1.15f))
            {
                Wares = "Aab  c         b         c baAaa",
                Ground = new(Earth, Ground.Grass(0x2c5a48, 0x44784c, 0x6c9450)) { Width = 1.2f, Ragged = 2.6f },
                Far = [new(Dead(0x5a4650, 0x7c6468), 3.7f, -10, -14, 1.2f, 1.7f),
                    new(Keepsakes.Brambles, 5.4f, -12, -15, 1.2f, 1.7f), new(Thicket, 1.6f, -27, -31, 2.2f, 3.6f)]
            },
            new(3)
            {
                Wares = "dab A                    A badaa",
                Ground = new((Path with { Dark = 0xd0b888, Light = 0xf4e4b8, Missing = .08f }).Paint, Meadow)
                {
                    Width = 2.5f
                },
                Far = [new(Tree(-2, .8f), 6.3f, -12, -15, 2.1f, 2.7f), new(Thicket, 1.6f, -27, -31, 2.2f, 3.6f)]
            },
        ],
        City = new("Nettlewick")
        {
            Ground = Clearing with { Width = 4.6f, Wind = 0, Ragged = 1.6f, Pools = .75f },
            Marks =
            [
                new(Landmarks.OakBakery, 1.3f, -6.3f, .92f), new(Landmarks.Toadstool(0xe05a3c), -5.6f, -4.7f, .92f),
                new(Landmarks.Toadstool(0xe8943c), 5.9f, -5.2f, .8f),
                new(Landmarks.Toadstool(0xc84a50), 9.8f, -5.6f, 1.0f),
                new(Landmarks.Toadstool(0xe8943c), -10.2f, -5.6f, .85f),
                new(Landmarks.Breakfast, -3.6f, -2.5f, 1.05f), new(Landmarks.Breakfast, 3.9f, -2.6f, 1.05f),
                new(Town.Lamp, -7.6f, -2.8f, 1.05f), new(Town.Lamp, 7.4f, -2.8f, 1.05f), new(Town.Barrels, 2.2f, -4.4f),
                new(Cloths.Bunting(6, 4.3f), -5.6f, -3.1f), new(Cloths.Bunting(6, 4.3f), 5.8f, -3.1f),
            ],
        },
        Gate = Gates.Grown,
        Door = Gates.Bars(0x6a4a38, .085f, wave: .12f, crest: 0x8ff080),
        Breakables = [jar, crate, Breakables.Coils(0xe8b850, 0xb87c34, hive: true),
            Breakables.Heap((crate, default, 1), (crate, new(.08f, .80f, .05f), .72f), (jar, new(-.66f, 0, .1f), .7f))],
    };
}
