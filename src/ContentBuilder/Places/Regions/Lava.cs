using Brightmere.ContentBuilder.Figures;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Places.Rocks;

namespace Brightmere.ContentBuilder.Places;

/// <summary>Night: basalt columns between rivers of fire, embers, great chains.</summary>
public static class Lava
{
    const uint Fire = 0xff5a18, Heart = 0xffb830;
    static readonly Cover
        // behind the fighters the ground is cool and calm, so that whoever glows himself stands out from it
        Plates = Ground.Crust(0x4c4a70, 0x7c7c9c, Fire, Heart, .92f, (x, z, off) => Before(z) * .7f * Veins(x, z)),
        Cinders = Ground.Crust(0x3c3c60, 0x60608c, Fire, Heart, 1.0f, (x, z, off) => Before(z) * Veins(x, z)),
        Streams = Ground.Rivers(Cinders, Fire, Heart, (4.7f, .6f, .3f), (-12.5f, 1.1f, 1.2f), (-21, 2.2f, 1.5f)),
        Sea = Ground.Rivers(Cinders, 0x7c2c48, 0xb8483c, (-9, 4.6f, .2f), (5.6f, 1.9f, .2f), (-21, 6, 1));
    static readonly Ground Bank = new(Plates, Streams) { Pools = 0, Ragged = 1.0f, Hills = .5f },
        Pier = Bank with { Land = Sea, Width = 2.0f, Ragged = .5f };
    static float Before(float z) => Math.Clamp(z - .9f, 0, 1);
    static float Veins(float x, float z) => Noise.Step(.52f, .66f, Noise.Fractal(x * .42f + 8, z * .8f + 2, 3));
    static readonly Prop Pipes = Basalt(17, 2.5f), Low = Basalt(9, 1.0f);
    static readonly Func<Palette, MeshBuilder> egg = Breakables.Egg(0x4c4268, 0xff7a20),
        small = Breakables.Egg(0x4c4268, 0xff7a20, plates: 7);
    static readonly Cover Ash = Ground.Sand(0x686488, 0x8884a4, 0xa8a4bc);
    static readonly Ground.Slabs Flags = new(0x5c5c80, 0x9494ac, 0x3c3c60, 0x54547c, 0x7c7ca0)
    {
        Missing = .1f, Wobble = .4f
    };
    static readonly Sky Night = new(0xd8402c, 0x5a1f50, 0x1c1440)
    {
        Clouds = .50f, Stretch = 1.5f, CloudLight = 0x8c2c48, CloudDark = 0x2c1844, Shape = Ridge.Peaks,
        RidgeFar = 0x6c2848, RidgeNear = 0x38203e, RidgeHeight = .17f, Stars = .5f,
        Volcano = (2.2f, 4.6f, 0x3c2448, Fire)
    };

    public static readonly Region Region = new("lava")
    {
        Ground = Bank,
        Sky = Night,
        Veil = (0x1c1838, .45f),
        Light = new()
        {
            Sun = new(1.02f, .92f, 1.16f),
            ShadeLow = new(.42f, .26f, .42f),
            ShadeHigh = new(.44f, .40f, .74f),
            Under = new(.62f, .44f, .62f),
            Fog = 0x582c5c, FogStrength = .72f,
            FigureSun = new(1.03f, .97f, 1.0f),
            FigureShade = new(1.08f, .74f, .80f),
            Rim = new(.62f, .24f, .04f),
            Shafts = default,
        },
        Palette = new()
        {
            StoneDark = 0x3c3658, StoneLight = 0x6a6088, Joint = 0x201a38, Top = 0x8c80a8,
            Rock = 0x564c74, Wood = 0x5a3a40, Iron = 0x54506c, Roof = 0x4c4470, RoofLight = 0x7c7098,
            Plaster = 0x80688c, Cloth = 0xc8283c, Cloth2 = 0xffc860, Gold = 0xf0a040, Glow = 0xffa040,
            Leaves = [(0x3c1c3c, 0x8c3040, 0xe86840)],
            Near = 0x120e26, NearTip = 0x3a2440, BladeTip = 0xff8040,
            Flowers = [0xff8040],
        },
        Air =
        [
            new(Mote.Glow, 60, .13f, 0xff8830, new(.35f, .9f, 0)) { Other = 0xffc050, Sway = .5f, High = 5 },
            new(Mote.Leaf, 16, .07f, 0x8a7890, new(-.4f, -.3f, 0)) { Cover = 1, Sway = .5f }
        ],
        Rows =
        [
            new(Basalt(24, 4.4f), 5.6f, -10, -13, 1.1f, 1.4f, Clear: 1.6f),
            new(Fang(6), 5.2f, -15, -19, 1, 1.6f, Clear: 1.3f),
            new(Low, 3.1f, -3.1f, -3.6f, .5f, .8f, Chance: .7f), new(Low, 2.6f, -6.6f, -8, .8f, 1.3f, Clear: 1),
            new(Chains, 9.4f, 1.0f, 1.2f, 1, 1.2f), new(Teeth, 2.6f, 4.9f, 5.4f, .6f, 1.0f),
        ],
        Layouts =
        [
            new("organ pipes")
            {
                Marks =
                [
                    new(Pipes, -3.0f, -6.2f, 1.25f), new(Pipes, 6.6f, -6.4f, 1.35f), new(Pipes, -8.8f, -6.2f, 1.2f),
                    new(Pipes, 12.6f, -6.3f, 1.3f), new(Pipes, -15, -6.3f, 1.4f),
                    new(Pipes, 18, -6.2f, 1.2f), new(Brazier, 4.9f, -3.6f), new(Brazier, -5.9f, -3.6f),
                    new(Brazier, 9.6f, -3.6f), new(Brazier, -12, -3.6f), new(Brazier, 15.4f, -3.6f)
                ],
            },
            new("firefalls")
            {
                Marks =
                [
                    new(Firefall, -2.8f, -7.2f, 1.05f), new(Firefall, 8.4f, -7.4f, 1.1f),
                    new(Firefall, -13, -7.3f, 1.1f),
                    new(Firefall, 18.6f, -7.3f), new(Pipes, 4.2f, -6.6f), new(Fang(3.4f), -7.6f, -5.9f),
                    new(Fang(3.8f), 13.2f, -5.9f), new(Crystals(0xff5a30, 0xffe070), 2.0f, -3.3f),
                    new(Crystals(0xff5a30, 0xffe070), -5.2f, -3.3f), new(Crystals(0xff5a30, 0xffe070), 10.8f, -3.3f)
                ],
            },
            new("chained bridge")
            {
                Ground = Pier,
                Marks =
                [
                    new(Fang(4.6f), -3.2f, -7.6f), new(Fang(4.9f), 7.4f, -7.6f), new(Fang(4.4f), -11, -7.6f),
                    new(Fang(4.6f), 15, -7.6f), new(Low, 2.0f, -6.5f), new(Low, -6.6f, -5.4f), new(Low, 10.8f, -5.6f)
                ],
                Rows =
                [
                    new(Posts, 2.9f, -2.55f, -2.55f), new(Basalt(24, 4.0f), 5.3f, -13, -17, 1.1f, 1.5f, Clear: 1.7f),
                    new(Fang(6), 5.2f, -18, -22, 1, 1.6f, Clear: 1.5f), new(Chains, 9.4f, 1.0f, 1.2f, 1, 1.2f),
                    new(Teeth, 3.6f, 4.9f, 5.4f, .6f, 1.0f)
                ], Bare = true,
            },
            new("horned keep")
            {
                Marks =
                [
                    new(Keepsakes.HornedKeep, 0, -5.8f, .66f), new(Pipes, -6.4f, -6.6f, 1.25f),
                    new(Pipes, 6.6f, -6.6f, 1.3f),
                    new(Firefall, 11, -7.4f, 1.05f), new(Firefall, -11.4f, -7.4f, 1.05f), new(Brazier, -4.2f, -3.6f),
                    new(Brazier, 4.2f, -3.6f),
                    new(Landmarks.Forge, 8.2f, -3.7f), new(Town.Barrels, -7.4f, -3.6f), new(Brazier, 12.6f, -3.6f),
                    new(Brazier, -12.8f, -3.6f),
                    new(Pipes, 16.4f, -6.4f, 1.3f), new(Pipes, -16.8f, -6.4f, 1.3f),
                ],
            },
        ],
        Spots =
        [
            new(0, new Mark(Keepsakes.Steps(0xff8030), 0, -5))
            {
                Wares = "c c  b      c   a     b  c c  bb",
                Far = [new(Basalt(24, 2), 2.7f, -10, -17, 1.4f, 2.4f)]
            },
            new(0, new Mark(Keepsakes.Chimneys, 0, -4.7f))
            {
                Wares = "   cC     b  c      Cc    b  cb",
                Ground = Bank with { Path = Ash, Wind = .6f },
                Far = [new(Keepsakes.Chimneys, 7.3f, -11, -13, 1, 1.3f),
                    new(Keepsakes.Chimneys, 8.1f, -17, -20, 1.4f, 1.7f)]
            },
            new(1, new Mark(Keepsakes.Nuggets, 0, -4))
            {
                Wares = "  b      c      bb     C      b",
                Ground = Bank with { Path = (Flags with { Spots = 0xf8b040, SpotFrom = .56f }).Paint, Width = 1.4f },
                Far = [new(Firefall, 7.7f, -11, -13, 1, 1.3f), new(Low, 2.3f, -10, -12, 1, 1.5f)]
            },
            new(2, new Mark(Harbour.Jetty, 0, -3, 1.35f))
            {
                Wares = "daa                      a ad a a",
                Far = [new(Fang(2.6f), 6.3f, -12, -20, 1, 1.8f)], Sky = Night with { Volcano = null }
            },
            new(0, new Mark(Giants.Ribs, .2f, -5, 1.1f))
            {
                Wares = "a a a a a a   a a a a a a a",
                Ground = Bank with { Path = (Flags with { Dark = 0x98909c, Light = 0xd0c8c4 }).Paint, Width = 1.5f },
                Far = [new(Giants.Ribs, 5.7f, -10, -15, 1.4f, 2)]
            },
            new(0, new(Keepsakes.Target, -1.8f, -4), new(Keepsakes.Target, 1.8f, -4))
            {
                Wares = "bb    bb          b      bb",
                Ground = new(Ash, Ground.Sand(0x605c80, 0x7c7898, 0x9890ac)) { Pools = 0, Hills = 5, Crest = true },
                Far = [new(Rocks.Stone, 4.7f, -10, -17, .8f, 1.7f)],
                Sky = Night with { Shape = Ridge.Dunes, RidgeHeight = .3f, Volcano = null }
            },
            new(0, new Mark(Landmarks.Forge, .2f, -4, 1.35f))
            {
                Wares = "Cb  cc      b      cC    b",
                Gate = Gates.Built,
                Ground = Bank with
                {
                    Path = (Flags with { Missing = 0, Wobble = 0, Long = .6f, Deep = .9f }).Paint, Ragged = .1f,
                    Width = 2.3f
                },
                Far = [new(Town.House(2), 4.1f, -11, -13, 1, 1.3f), new(Keepsakes.Chimneys, 9.2f, -17, -18, 1.4f, 1.6f)]
            },
            new(1, new(Keepsakes.DragonSkull, -1.7f, -4.4f, .9f), new(Giants.Ribs, 3.0f, -5, 1.05f))
            {
                Wares = "  d     Aa     d      aA     d",
                Ground = Bank with { Width = 1.2f, Wind = .8f },
                Far = [new(Firefall, 13, -14, -15, 1.2f, 1.4f), new(Fang(6), 2.9f, -12, -20, 1, 1.6f)]
            },
            new(2, new Mark(Masonry.Bridge(8, 2, 1.9f), 0, -5.6f))
            {
                Wares = "b  B  b             b  B  b",
                Gate = Gates.Built,
                Ground = Pier with { Path = Flags.Paint },
                Far = [new(Masonry.Bridge(8, 2, 3.4f), 8.2f, -13, -13), new(Masonry.Tower(1.1f, 6), 8.2f, -14, -14)]
            },
            new(3)
            {
                Wares = "dB a c              c a Bd  aa",
                Ground = Bank with
                {
                    Path = (Flags with { Dark = 0x343458, Light = 0x5c5c88, Missing = .02f }).Paint, Width = 2.6f
                },
                Far = [new(Fang(7), 2.4f, -10, -16, 1, 1.6f)], Sky = Night with { RidgeHeight = .5f, Volcano = null }
            },
        ],
        City = new("Sootwell")
        {
            Ground = Bank with
            {
                Width = 4.3f,
                Wind = 0,
                Ragged = .6f,
                Path = Ground.Crust(0x50466c, 0x7a6c96, Fire, Heart, .8f,
                    (x, z, off) => Math.Clamp(off + 1.0f, 0, 1) * .8f * Veins(x, z))
            },
            Marks =
            [
                new(Landmarks.PostOffice, 0, -6.0f, .92f), new(Landmarks.Forge, -4.9f, -3.1f, 1.05f),
                new(Town.Stall(2), 5.0f, -3.0f, 1.05f), new(Firefall, -7.0f, -7.8f, 1.0f),
                new(Town.House(2), 7.2f, -6.9f),
                new(Pipes, -10.4f, -6.4f, 1.3f), new(Pipes, 10.8f, -6.4f, 1.2f), new(Pipes, -4.9f, -7.6f, 1.1f),
                new(Town.Lamp, -2.9f, -2.7f, 1.05f), new(Town.Lamp, 2.9f, -2.7f, 1.05f), new(Town.Barrels, 7.2f, -3.4f),
                new(Brazier, -7.2f, -3.4f, .9f),
            ],
            Rows = [new(Basalt(24, 5.5f), 4.3f, -10, -13, 1.1f, 1.5f, Clear: 1),
                new(Fang(6), 5.2f, -15, -19, 1, 1.6f, Clear: 1), new(Chains, 9.4f, .5f, .5f)],
            Bare = true,
        },
        Gate = Gates.Horned,
        Door = Gates.Bars(0xff8a30, .06f, glow: .9f, crest: 0xffe080),
        Breakables = [egg, Breakables.Barrel(0x6a4048, 0xf0943c),
            Breakables.Heap((Breakables.Crate(0x7c4c44, 0x54506c, 0xf0a040), default, 1),
                (small, new(-.13f, .62f, .08f), .42f), (small, new(.15f, .64f, -.06f), .48f)),
            Breakables.Heap((small, new(-.34f, 0, .05f), .9f), (small, new(.32f, 0, .1f), .75f),
                (small, new(.04f, 0, -.3f), 1.3f))],
    };

    /// <summary>Iron posts with a chain between them.</summary>
    static void Posts(Site s, float x, float z, float size)
    {
        var b = new MeshBuilder(); var p = s.Palette;
        b.Paint(p.StoneDark).Lathe(default,
            [(.22f, -.1f), (.20f, .12f), (.12f, .2f), (.10f, .82f), (.17f, .90f), (.14f, 1.0f), (.02f, 1.08f)], 7);
        Chain(b, new(.08f, .82f, 0), new(2.82f, .82f, 0), .26f, .13f, p.Iron);
        s.Stand(b, x, z, 0, size, .5f, 44);
    }
}
