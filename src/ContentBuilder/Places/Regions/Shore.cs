/*
 * Sets out the beach region as data for Site: sand with water behind it, one layout and one battle
 * spot. The spot gives no Far list, so its stage keeps the region's two distant keeps and all its
 * rows. As spot 0 it is even and stands unmirrored. No City is given, and Site.City throws for a
 * region without one.
 */
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Places.Masonry;

namespace Brightmere.ContentBuilder.Places;

/// <summary>Low Tide Beach, where everybody's way begins: wet sand, and the mere up to the sky.</summary>
public static class Shore
{
    /// <summary>
    /// The first cover handed to Ground.Behind, with the water as the second; together they are the
    /// land, while the path is Steps.
    /// </summary>
    static readonly Cover Sand = Ground.Sand(0xb88a60, 0xd8b07c, 0xe8cc9c);
    /// <summary>
    /// Missing and Wobble are high, .52 and .6, where the landing in Stair has .01 and .10.
    /// </summary>
    static readonly Ground.Slabs Steps =
        new(0xa8a8a4, 0xd4cec2, 0xc89e70, 0xdab884, 0x7ca898) { Missing = .52f, Wobble = .6f };

    /// <summary>
    /// The first reef row reaches from -6 to -9, across Site.FarFrom at -8.4. It therefore runs to
    /// x 31 both ways, and each reef's own z decides between a chunk and the far mesh.
    /// </summary>
    public static readonly Region Region = new("shore")
    {
        Ground = new(Steps.Paint, Ground.Behind(Sand, Ground.Water(0x2484b8, 0x4cbcd8, 0xf0fffa), -3.5f,
            60))
        { Hills = 0, Pools = .22f, Ragged = 1.7f },
        Sky = new(0xfff0cc, 0x8cd6f0, 0x3f98e0)
        {
            Clouds = .52f, Stretch = 1.7f, RidgeFar = 0xb4d8e4, RidgeNear = 0x8cc4c0, RidgeHeight = .16f
        },
        Veil = (0x2c9cd4, .16f),
        Light = new()
        {
            Lamps = .4f, Fog = 0xc4e6ea, FogStrength = .55f, PoolShade = new(.80f, .84f, .94f), Shade = .36f,
            Shafts = new(.08f, .07f, .05f, 0)
        },
        Palette = new()
        {
            StoneLight = 0xe0dccc, StoneDark = 0xb0b0b0, Top = 0x7ab08c, Rock = 0xa4a8b4, Wood = 0x94684a,
            Roof = 0xd8583c, RoofLight = 0xf08858,
            Cloth = 0x2f74c8, Cloth2 = 0xfff6e4, Gold = 0xf0b83c, Leaves = [(0x2c8068, 0x5cb06c, 0xc0dc74)],
            BladeTip = 0xd8dc84, Near = 0x6a5a4c, NearTip = 0xb49c70,
        },
        Air = [new(Mote.Glow, 30, .08f, 0xd8d0a0, new(-.5f, .05f, 0)),
            new(Mote.Wisp, 10, 1.8f, 0x506468, new(-1.4f, 0, 0)) { Cover = .16f, High = 1.6f }],
        Marks = [new(Keep, 1.4f, -40), new(Keep, 22, -42)],
        Rows =
        [
            new(Rocks.Reef, 5.2f, -6, -9, .3f, .8f), new(Rocks.Reef, 9.4f, -13, -24, .8f, 2.0f),
            new(Rocks.Stone, 3.4f, -2.6f, -3.3f, .14f, .34f), new(Woods.Grass(false), .55f, -2.1f, -3.1f, .16f, .32f),
            new(Woods.Grass(false), .30f, 2.6f, 5.3f, .16f, .34f),
            new(Woods.Fern, 3.1f, 4.7f, 5.3f, .36f, .56f), new(Rocks.Stone, 6.3f, 3.5f, 4, .2f, .36f),
        ],
        Layouts =
        [
            new("low tide")
            {
                // Loose rows avoid these marks. The jetty at 2.6, size 1.05, keeps .9 * 1.05 =
                // .945 free to both sides and .9 in depth, so a stone drawn at x 3.3, z -3 is left
                // out.
                Marks =
                [
                    new(Harbour.Jetty, 2.6f, -3.6f, 1.05f), new(Harbour.Boat, -3.4f, -3.0f),
                    new(Harbour.Boat, 9.4f, -3.1f, .9f), new(Harbour.Boat, -10.6f, -6.4f, 1.1f),
                    new(Harbour.Jetty, -14.4f, -3.6f), new(Harbour.Jetty, 16, -3.7f), new(Town.Barrels, 5.2f, -2.9f),
                    new(Town.Lamp, .6f, -3.1f), new(Town.Lamp, 12.6f, -3.1f), new(Town.Barrels, -7.6f, -2.9f),
                    new(Column(1.4f), 7, -6.2f), new(Column(2.2f), -6.4f, -7), new(Column(.9f), 11.8f, -6.8f),
                    new(Cloths.Standard(), -1.2f, -3.3f, .9f), new(Cloths.Standard(), 14.2f, -3.3f, .9f),
                ],
            },
        ],
        Spots = [new(0) { Wares = "b a   ab       a    bb    a" }],
        Gate = Gates.Grown,
        Door = Gates.Bars(0x7a5a44, .085f, wave: .12f, crest: 0x8fe8ff),
        Breakables = [Breakables.Barrel(0xa87850, 0x5a5a6a), Breakables.Crate(0xb08458, 0x7a5a44, 0x4c9cd0)],
    };
}
