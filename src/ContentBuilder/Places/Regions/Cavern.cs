/*
 * Describes one region as data: its ground, light, colours, rows and a single layout, all held by
 * Region and built once when the class is initialised. The covers, slabs and drips stand above
 * Region because static fields are set from top to bottom; below it they would still be null when
 * read. The only battle place names its layout by index 0 and lists its wares by letter.
 */
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Places.Rocks;

namespace Brightmere.ContentBuilder.Places;

/// <summary>The cavern that low tide bares: pale enough to take on each weekday's light.</summary>
public static class Cavern
{
    /// <summary>
    /// Shine is both the palette's Glow and the first colour of the crystals, so lamps and crystals
    /// change together.
    /// </summary>
    const uint Shine = 0xd8fff8, Tip = 0xffffff;
    /// <summary>
    /// Both feed the land beside the path, through one Ground.Behind call.
    /// </summary>
    static readonly Cover Floor = Ground.Sand(0x70788c, 0x8c94a4, 0xa8b0bc),
        Tide = Ground.Water(0x4c7c98, 0x78b0c4, 0xe8fcff);
    static readonly Ground.Slabs Ledge =
        new(0x5c687c, 0x8894a4, 0x646c80, 0x808898, 0x70949c) { Missing = .46f, Wobble = .8f };
    /// <summary>
    /// Each call makes a prop once, and rows and marks reuse it at other places and sizes. Far is a
    /// prop here, unlike the Row[] named Far in Layout and BattlePlace.
    /// </summary>
    static readonly Prop Pillar = Drip(6.4f, .62f, through: true), Hanging = Drip(4.1f, .34f),
        Far = Drip(7.5f, .9f, through: true);

    /// <summary>
    /// In Wares "a" is the egg and "b" the crate, by their order in Breakables; with two entries,
    /// "c" would have nothing to stand for. The Veil's share of .6 is twice the record's default.
    /// </summary>
    public static readonly Region Region = new("cavern")
    {
        Ground = new(Ledge.Paint, Ground.Behind(Floor, Tide, -3.6f, 5.2f))
        {
            Hills = 1.4f, Pools = .35f,
            Ragged = 1.5f
        },
        Sky = new(0xc8e4ec, 0x3c445c, 0x20242f) // the sea shines in from afar, the roof is dark
        {
            Clouds = 1, Shape = Ridge.Peaks, RidgeFar = 0x70809a, RidgeNear = 0x485068, RidgeHeight = .62f
        },
        Veil = (0x243450, .6f),
        Light = new()
        {
            Sun = new(1.06f, 1.08f, 1.10f), ShadeLow = new(.34f, .38f, .52f), ShadeHigh = new(.46f, .50f, .64f),
            Fog = 0x8ca0b4, FogStrength = 1,
            PoolSun = new(1.06f, 1.08f, 1.08f), PoolShade = new(.62f, .68f, .82f),
            FigureSun = new(1.14f), FigureShade = new(1.03f, 1.05f, 1.21f),
            Rim = new(.22f, .28f, .30f),
            Shafts = new(.10f, .12f, .13f, 0),
        },
        Palette = new()
        {
            StoneDark = 0x747080, StoneLight = 0xb4b0bc, Joint = 0x383848, Top = 0xc4c8cc, Rock = 0x9490a0,
            Wood = 0x6c5c58, Iron = 0x484858,
            Cloth = 0x50889c, Cloth2 = 0xf0f4f4, Gold = 0xd8c090, Glow = Shine,
            Leaves = [(0x5c7c80, 0x8cb0ac, 0xd0e4d8)], Near = 0x20222e, NearTip = 0x4c5064,
        },
        Air = [new(Mote.Glow, 34, .09f, 0xb0c8c8, new(.05f, .08f, 0)),
            new(Mote.Firefly, 14, .16f, 0xd8fff0, new(.04f, .02f, 0)) { High = 4 }],
        Rows =
        [
            new(Far, 5.2f, -10, -13, 1, 1.3f, Clear: 1.7f), new(Far, 4.4f, -15, -20, 1.1f, 1.6f, Clear: 1.4f),
            new(Fang(2.6f), 5.4f, -9, -12, .9f, 1.3f, Clear: 1.3f),
            new(Hanging, 1.5f, -4.8f, -8, .72f, 1.12f), new(Rocks.Stone, 2.6f, -2.7f, -3.5f, .16f, .42f),
            new(Crystals(Shine, Tip), 6.3f, -3, -3.6f, .6f, 1.1f),
            new(Rocks.Stone, 5.2f, 3.5f, 4, .2f, .4f), new(Teeth, 2.8f, 4.9f, 5.4f, .6f, 1.0f),
        ],
        Layouts =
        [
            new("low tide")
            {
                // The pillars at -4 and 7.2 leave a gap around x 1.6, close to the default opening
                // at 1.4. The marks end at z -7.2, before the far rows begin at -9.
                Marks =
                [
                    new(Pillar, -4.0f, -6.4f), new(Pillar, 7.2f, -6.6f, 1.1f), new(Pillar, -11.6f, -6.2f, 1.2f),
                    new(Pillar, 14.4f, -6.4f),
                    new(Fang(1.9f), -1.0f, -6.8f), new(Fang(2.3f), 4.4f, -7.2f), new(Fang(2.1f), 10.6f, -6.2f),
                    new(Fang(2.2f), -8, -6.6f),
                    new(Crystals(Shine, Tip), 1.8f, -4.6f, 1.7f), new(Crystals(Shine, Tip), -6.2f, -4.4f, 1.4f),
                    new(Crystals(Shine, Tip), 12.4f, -4.5f, 1.6f),
                    new(Crystals(Shine, Tip), -14.2f, -4.4f, 1.5f), new(Harbour.Boat, 9.2f, -3.3f, .9f),
                    new(Pillar, -17.6f, -6.2f), new(Pillar, 18.4f, -6.4f),
                ],
            },
        ],
        Spots = [new(0) { Wares = "a aa    b     A a     b   a A" }],
        Gate = Gates.Horned, Door = Gates.Bars(0x88c8c8, .05f, glow: .7f, crest: 0xffffff),
        Breakables = [Breakables.Egg(0xb8b0b8, 0xd8fff8), Breakables.Crate(0x8c7868, 0x5c5058, 0x88c0c8)],
    };
}
