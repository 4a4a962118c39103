/*
 * Sets out the stair region as data for Site: a slab landing with a mirror cover as its land, one
 * layout and one spot. Parapet and kerb are joined rows that run along the stage, and flights,
 * towers and lamps are marks behind the parapet. The spot has no Far list, so the battle keeps the
 * distant tower row.
 */
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Places.Masonry;

namespace Brightmere.ContentBuilder.Places;

/// <summary>A landing of the endless tower's stair, which goes on building itself above the clouds.</summary>
public static class Stair
{
    /// <summary>
    /// The land of the region's ground, not to be mixed up with the Clouds number inside Sky.
    /// </summary>
    static readonly Cover Clouds = Ground.Mirror(0x6c7cc4, 0xa4b0e4, 0xe4e4ff);
    /// <summary>
    /// The kerb and parapet rows have a z of their own and do not follow the ground's Width, so a
    /// wider landing means moving them too.
    /// </summary>
    static readonly Ground.Slabs Landing =
        new(0xcca478, 0xf8dcac, 0x988898, 0xb4a4ac, 0xf0c070)
        {
            Missing = .01f, Wobble = .10f, Long = .62f,
            Deep = 1.0f
        };

    /// <summary>
    /// Joins takes away the random shift, so kerb and parapet pieces stand at -24, -22.02, -20.04
    /// and so on to 23.52. Joined rows also ignore marks, which would otherwise tear holes in them.
    /// </summary>
    public static readonly Region Region = new("stair")
    {
        Ground = new(Landing.Paint, Clouds) { Width = 2.3f, Wind = 0, Ragged = .05f, Hills = 0, Pools = .2f },
        Sky = new(0xf0b8b4, 0x7884d8, 0x2c3c98)
        {
            Clouds = .50f, Stretch = 1.4f, CloudLight = 0xffffff, CloudDark = 0xc0b8ec, RidgeFar = 0xc4bce8,
            RidgeNear = 0xa4a8e0, RidgeHeight = .16f, Stars = .7f
        },
        Veil = (0x4454b8, .42f),
        Light = new()
        {
            Sun = new(1.12f, 1.04f, .98f), ShadeLow = new(.44f, .44f, .72f), ShadeHigh = new(.60f, .62f, .92f),
            Fog = 0xa8acdc, FogStrength = .9f,
            PoolShade = new(.80f, .80f, .98f), Lamps = .8f, Shafts = default, Rim = new(.24f, .22f, .20f),
        },
        Palette = new()
        {
            StoneDark = 0x9c88a0, StoneLight = 0xdcccc8, Joint = 0x74647c, Top = 0xf0d8a0, Rock = 0xb8a8b4,
            Wood = 0xa0704c, Iron = 0x504868,
            Roof = 0x4c60b0, RoofLight = 0x7c90d8, Cloth = 0x4c5cc0, Cloth2 = 0xfff4e0, Gold = 0xf4c050,
            Glow = 0xffe0a0,
            Near = 0x505890, NearTip = 0xa8acdc,
        },
        Air = [new(Mote.Wisp, 14, 2.2f, 0x707498, new(-1.6f, .02f, 0)) { Cover = .22f, High = 3 },
            new(Mote.Glow, 30, .09f, 0xfff0c0, new(0, .35f, 0))],
        Rows =
        [
            new(Tower(1.2f, 7.5f), 9.8f, -16, -20, .9f, 1.3f, Clear: 2), new(Kerb, 1.98f, 2.62f, 2.62f, Joins: true),
            new(Parapet, 1.98f, -2.5f, -2.5f, Joins: true),
        ],
        Layouts =
        [
            new("landing")
            {
                // The flights stand 11.8 apart, with a tower, a lamp and barrels in each gap. In
                // Wares, a is a crate and b a barrel, the reverse of the beach, since letters
                // follow the order of Breakables.
                Marks =
                [
                    new(Flight, -13, -5.2f), new(Flight, -1.2f, -5.2f), new(Flight, 10.6f, -5.2f),
                    new(Tower(1.05f, 5.4f, roof: false), 6.0f, -6.6f),
                    new(Tower(1.05f, 5.4f, roof: false), -6.4f, -6.6f),
                    new(Tower(1.05f, 5.4f, roof: false), 17.6f, -6.6f), new(Town.Lamp, -8.6f, -3.1f),
                    new(Town.Lamp, 3.6f, -3.1f), new(Town.Lamp, 14.6f, -3.1f), new(Town.Barrels, -4.4f, -3.3f),
                    new(Town.Barrels, 8.2f, -3.3f),
                ],
            },
        ],
        Spots = [new(0) { Wares = "bA              b         Ab  b" }],
        Gate = Gates.Built, Door = Gates.Bars(0x6c60a8, .05f, crest: 0xffe090),
        Breakables = [Breakables.Crate(0xb08458, 0x80583c, 0xf4c050), Breakables.Barrel(0xa87850, 0xc8c8d8)],
    };
}
