using Brightmere.Engine;
using static Brightmere.ContentBuilder.Places.Masonry;

namespace Brightmere.ContentBuilder.Places;

/// <summary>The Stillwater Ring: a causeway through a pool so calm that it keeps the reflection of all who fight
/// beside it.</summary>
public static class Pool
{
    static readonly Cover Still = Ground.Mirror(0x2c6898, 0x74b4cc, 0xf4dcd4);
    static readonly Ground.Slabs Causeway =
        new(0xd0ac88, 0xfce4bc, 0x6c8894, 0x88a4a8, 0xe8d0a0)
        {
            Missing = .03f, Wobble = .16f, Long = .7f,
            Deep = 1.1f
        };

    public static readonly Region Region = new("pool")
    {
        Ground = new(Causeway.Paint, Still) { Width = 2.35f, Wind = 0, Ragged = .04f, Hills = 0, Pools = .25f },
        Sky = new(0xffe4cc, 0xa8d0e8, 0x6c98d8)
        {
            Clouds = .54f, Stretch = 2.8f, CloudLight = 0xfff4e8, CloudDark = 0xd8c0dc, RidgeFar = 0xb8c4e0,
            RidgeNear = 0x98acd0, RidgeHeight = .20f
        },
        Veil = (0x246cb0, .52f),
        Light = new()
        {
            Sun = new(1.12f, 1.04f, .98f), ShadeLow = new(.46f, .50f, .72f), ShadeHigh = new(.64f, .68f, .90f),
            Fog = 0xc4d4e8, FogStrength = .9f,
            PoolShade = new(.80f, .82f, .96f), Lamps = .9f, Shafts = default,
        },
        Palette = new()
        {
            StoneDark = 0x9c94b0, StoneLight = 0xdcd4dc, Joint = 0x706c88, Top = 0xa8c4b8, Rock = 0xa8a8b8,
            Iron = 0x4a4a66,
            Cloth = 0x2c74b8, Cloth2 = 0xffffff, Gold = 0xf0c058, Glow = 0xffe0a0,
            Leaves = [(0x3c8078, 0x70b098, 0xc8e0b0), (0x9c5c88, 0xe8a0c0, 0xffdce4)], Near = 0x345868,
            NearTip = 0x88b8b0,
        },
        Air = [new(Mote.Glow, 34, .08f, 0xd8d0c0, new(.05f, .05f, 0)),
            new(Mote.Leaf, 8, .10f, 0xffd0e0, new(-.4f, -.25f, 0)) { Cover = 1 }],
        Marks = [new(Keep, 1.4f, -40)],
        Rows =
        [
            new(Column(2.6f), 3.6f, -8.1f, -8.1f, 1, 1, Clear: 1.5f),
            new(Woods.Tree(-2, .8f), 5.6f, -14, -17, 1.1f, 1.5f, Clear: 1.6f),
            new(Woods.Bush(2), 2.4f, -12, -14, .5f, .9f, Clear: 1.4f), new(Kerb, 1.98f, -2.35f, -2.35f, Joins: true),
            new(Kerb, 1.98f, 2.62f, 2.62f, Joins: true),
            new(Rocks.Reef, 7.3f, -4, -6, .2f, .4f), new(Woods.Fern, 4.2f, 4.9f, 5.4f, .4f, .6f),
        ],
        Layouts =
        [
            new("still pool")
            {
                Marks =
                [
                    new(Arch, 0, -6.4f, 1.15f), new(Column(3.2f), -4.4f, -5.4f), new(Column(3.2f), 4.4f, -5.4f),
                    new(Column(2.6f), -8.2f, -4.8f),
                    new(Column(2.6f), 8.2f, -4.8f), new(Cloths.Standard(), -2.6f, -3.2f),
                    new(Cloths.Standard(), 2.6f, -3.2f),
                    new(Town.Lamp, -6.2f, -3.1f), new(Town.Lamp, 6.2f, -3.1f), new(Cloths.Standard(), -11, -3.2f),
                    new(Cloths.Standard(), 11, -3.2f),
                    new(Town.Lamp, -14.4f, -3.1f), new(Town.Lamp, 14.4f, -3.1f),
                    new(Woods.Tree(1), -15.6f, -7.6f, 1.1f), new(Woods.Tree(1), 16, -7.6f, 1.1f),
                ],
            },
        ],
        Spots = [new(0) { Wares = "a b a              a b a  b" }],
        Gate = Gates.Built, Door = Gates.Bars(0x6c88a8, .05f, crest: 0xffe0a0),
        Breakables = [Breakables.Jar(0x88a8c0, 0xfff0d8, 0x2c74b8), Breakables.Barrel(0xa07858, 0xc0c8d8)],
    };
}
