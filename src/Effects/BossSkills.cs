using Brightmere.Engine;
using static Brightmere.Effects.EffectLayers;

namespace Brightmere.Effects;

/// <summary>What monsters' skills look like: the breath they draw before a hard blow,
/// and the bosses' own magic.</summary>
public static class BossSkills
{
    const uint Stone = 0xa8a4c0, Thorn = 0x3f8a3a, Gold = 0xffc23c, Iron = 0x5a6480, Water = 0x2f9ce8,
        Sun = 0xffb42a, Glass = 0xc8b8ff;

    static Layer Falling(Layer thing, float seconds, float high = 6.5f) =>
        thing with
        {
            Life = seconds, Offset = new(0, high, 0), Speed = new(0, -high / seconds, 0), Vary = 0, Fade = Fade.None
        };
    static Layer Cracks(float size, uint color, float life = 1.3f) =>
        new(Form.Flat, Shape.Crack, size, life, color) { Turn = EffectPlayer.Any, Vary = 0 };
    static Layer Spikes(Form form, int count, float around, float size, uint color, float tall = 2, float life = .6f) =>
        new(form, Shape.Plain, size, life, color)
        {
            Count = count, Around = around, Lean = .5f, Stretch = tall, Grow = .05f, Vary = .35f, Fade = Fade.None
        };

    public static readonly Recipe
        // Red light runs into the body that is about to strike hard: now is the time to dash.
        Menace = new("menace",
            new Layer(Form.Dart, Shape.Streak, .05f, .24f, 0xff4a2a)
            {
                Rate = 44, Around = 1.15f, Burst = -3.4f, BurstTo = -4.6f, Offset = new(0, .5f, 0),
                Area = new(0, .4f, 0), Stretch = 5, Fade = Fade.Out
            },
            Ground(Shape.Ring, .9f, 0xff4a2a, 1) with { Grow = 1.5f, GrowTo = .6f, Quick = false, Cover = .6f })
        { Time = .6f, Tint = 0xff3a1a, TintShare = .38f, TintBeat = 5, Sound = "warning" },

        // Anger breaks out, and smoulders on until the body is gone.
        Outburst = new("outburst",
            Ripple(3, 0xff3a1a, .5f),
            Ripple(2, White, .35f, .05f),
            Wave(1.1f, 0xff5a2a, .35f) with { Offset = new(0, .6f, 0) },
            new Layer(Form.Sprite, Shape.Rays, 2.2f, .8f, 0xff3a1a)
            {
                Offset = new(0, .55f, 0), Cover = 0, Bright = .6f, Spin = .6f, Fade = Fade.Out, Vary = 0, Front = -.6f
            },
            Roll(14, Dust, .6f, 5, .22f),
            Sparks(16, Ember, 9) with { Offset = new(0, .5f, 0) })
        { Time = 1, Dusk = .8f, Shake = 18, Sound = "angry" },
        Rage = new("rage",
            Ground(Shape.Crack, .95f, 0xff4a20) with { Cover = .7f, Grow = .3f },
            Rising(Shape.Flame, 9, Fire, .13f, 1.3f, .5f) with
            {
                ColorTo = Blood, Around = .55f, Front = 0, Offset = new(0, .1f, 0)
            },
            Rising(Shape.Glow, 9, Ember, .06f, 2.2f) with
            {
                Cover = 0, Bright = 1, Offset = new(0, .4f, 0), Area = new(.6f, .4f, .3f)
            })
        { Time = -1 },
        StoneSpikes = new("stone spikes",
            Spikes(Form.Rock, 9, 1.3f, .42f, Stone),
            Spikes(Form.Rock, 4, .4f, .55f, 0xb8b4d0, 2.4f),
            Cracks(2.3f, 0x4a3f5a),
            Ripple(2.7f, Ember, .4f),
            Chunks(10, Stone, .17f, 6) with { Area = new(1, 0, .5f) },
            Roll(14, Dust, .9f, 5, .26f))
        { Pause = .07f, Shake = 20, Sound = "slam" },
        PavingStone = new("paving stone",
            Falling(new(Form.Rock, Shape.Plain, .85f, 1, Stone) { Spin = 6, Turn = .1f }, .34f),
            new Layer(Form.Sprite, Shape.Streak, .3f, .34f, Dust)
            {
                Offset = new(0, 7.6f, 0), Speed = new(0, -19, 0), Stretch = 5, Vary = 0, Fade = Fade.None, Cover = .3f
            })
        { Sound = "whistle" },
        StoneBlow = new("stone blow",
            Ripple(1.7f, Dust, .35f),
            Cracks(1.4f, 0x4a3f5a, .9f),
            Chunks(9, Stone, .18f, 5.5f),
            Roll(9, Dust, .4f, 4, .24f))
        { Pause = .03f, Shake = 13, Sound = "slam" },
        Thorns = new("thorns",
            Spikes(Form.Crystal, 10, 1.35f, .40f, Thorn, 2.6f, .8f),
            Spikes(Form.Crystal, 5, .5f, .52f, 0x5aa848, 3, .8f),
            Ground(Shape.Shadow, 1.8f, White, cover: .3f),
            Flying(Shape.Drop, 14, 0xe82a5a, .15f, 5,
                .9f) with { Fall = 5, Speed = new(0, 3, 0), Area = new(1, .3f, .5f) },
            Roll(9, 0x8a9a5a, .8f, 4))
        { Time = .1f, Pause = .06f, Shake = 16, Sound = "thorns" },
        Perfume = new("perfume",
            new Layer(Form.Flat, Shape.Lotus, 2.5f, 1.3f, 0xb01a4a)
            {
                Grow = .2f, GrowTo = 1, Vary = 0, Spin = .3f, Turn = .1f, Fade = Fade.Out
            },
            Rising(Shape.Puff, 40, 0xc86ab8, .32f, .5f, 1.2f) with
                { For = .6f, ColorTo = 0x8ac83a, Area = new(3, .1f, 1), GrowTo = 1.3f, Offset = new(0, .2f, 0) },
            Flying(Shape.Drop, 18, 0xe82a5a, .15f, 6, 1.1f) with { Fall = 3, Speed = new(0, 3, 0) })
        { Shake = 8, Sound = "poison-cloud" },
        GoldFeather = new("golden feather",
            Wake(.13f, Gold),
            new Layer(Form.Dart, Shape.Feather, .50f, 0, Gold) { Vary = 0, Front = .5f },
            Held(Shape.Glow, .4f, Gold) with { Cover = 0, Bright = .4f })
        { Time = -1, Sound = "blades" },
        GateFalls = new("gate falls",
            new Layer(Form.Sprite, Shape.Gate, 1.75f, .9f, Iron)
            {
                Offset = new(0, 1.7f, 0), Fade = Fade.Out, Front = .2f, Vary = 0
            },
            Cracks(2.5f, 0x3a3448),
            Ripple(3, Ember, .4f),
            Chunks(12, Iron, .16f, 7),
            Roll(14, Dust, 1, 6, .28f),
            Sparks(18, Ember, 12))
        { Pause = .1f, Shake = 24, Sound = "gate" },
        IronBall = new("iron ball",
            Wake(.20f, Ember),
            new Layer(Form.Ball, Shape.Plain, .52f, 0, Iron) { Vary = 0 },
            new Layer(Form.Sprite, Shape.Ring, .15f, .45f, 0x8a94b0)
            {
                Rate = 26, Stretch = .6f, Vary = 0, Turn = EffectPlayer.Any, Fade = Fade.Out
            })
        { Time = -1, Sound = "chain" },
        Ringing = new("ringing",
            Ground(Shape.Danger, 1.5f, 0xffc21e) with { Cover = .7f },
            new Layer(Form.Flat, Shape.Ring, 1.7f, .55f, 0xffd870) { Rate = 4, Grow = .15f, GrowTo = 1.05f, Vary = 0 },
            new Layer(Form.Sprite, Shape.Ring, 1.0f, .4f, 0xffe9a0)
            {
                Rate = 4, Offset = new(0, .9f, 0), Grow = .3f, GrowTo = 1.2f, Vary = 0, Cover = .5f
            },
            new Layer(Form.Sprite, Shape.Zap, .30f, .2f, Spark)
            {
                Rate = 18, Area = new(1.4f, .8f, .6f), Offset = new(0, .7f, 0),
                Turn = EffectPlayer.Any, Fade = Fade.None
            })
        { Time = 1.5f, Sound = "toll" },
        NinthStroke = new("ninth stroke",
            new Layer(Form.Bolt, Shape.Bolt, .34f, .34f, 0x6a3af0)
            {
                Offset = new(.5f, 7, 0), Tied = true, Vary = 0, Fade = Fade.None,
                Grow = 1.3f, GrowTo = .4f, Quick = false
            },
            new Layer(Form.Bolt, Shape.Bolt, .17f, .34f, 0xfff2a0)
            {
                Offset = new(.5f, 7, 0), Tied = true, Vary = 0, Fade = Fade.None,
                Grow = 1.3f, GrowTo = .4f, Quick = false
            },
            Glow(1.8f, 0xffd84a, .25f, .6f),
            Ripple(2.8f, Spark, .45f),
            Ripple(1.9f, White, .3f, .05f),
            Cracks(2.0f, 0xffc23c, .9f),
            new Layer(Form.Sprite, Shape.Zap, .5f, .3f, Spark)
            {
                Count = 7, Burst = 3, BurstTo = 7, Drag = 7, Turn = EffectPlayer.Any, Vary = .4f,
                Fade = Fade.None, GrowTo = .5f
            })
        { Pause = .08f, Shake = 20, Sound = "lightning" },
        MirrorShard = new("mirror shard",
            Wake(.15f, Glass),
            new Layer(Form.Dart, Shape.Shard, .36f, 0, Glass) { Stretch = 1.5f, Vary = 0, Front = .5f },
            Held(Shape.Glint, .30f, White) with { Spin = 6, Turn = .1f, Front = .6f })
        { Time = -1, Sound = "shatter" },
        Polish = new("polished ground",
            Ground(Shape.Fill, 1.7f, 0x9ad0ff, cover: .45f) with { Grow = .2f, Bright = .6f },
            Ground(Shape.Danger, 1.75f, 0x5a9aff) with { Cover = .6f },
            new Layer(Form.Sprite, Shape.Glint, .30f, .45f, White)
                { Rate = 16, Area = new(1.6f, .05f, 1), Offset = new(0, .1f, 0), Turn = 0, Fade = Fade.Swell },
            Spikes(Form.Crystal, 9, 1.6f, .30f, 0x8ab8ff, 1.9f, 0))
        { Time = 1.4f, Shake = 5, Sound = "freeze-area" },
        BoilingStone = new("boiling stone",
            Falling(new(Form.Rock, Shape.Plain, .6f, 1, 0x8a3a2a) { Spin = 7, Turn = .1f }, .34f),
            new Layer(Form.Sprite, Shape.Comet, .46f, .34f, Fire)
                { Offset = new(0, 6.8f, .1f), Speed = new(0, -19, 0), Stretch = -2, Vary = 0, Fade = Fade.None })
        { Sound = "whistle" },
        BoilingBlow = new("boiling blow", Blast(.95f, Ember, Fire, Smoke,
            Cracks(1.4f, 0xff6a1e, .9f))) { Pause = .03f, Shake = 12, Sound = "small-explosion" },
        IronChain = new("iron chain", [.. Links(0x8a7f88), Sparks(14, Ember, 7) with { Offset = new(3.6f, .4f, 0) },
            Ripple(1.4f, Dust, .35f) with { Offset = new(3.6f, 0, 0) }])
            { Shake = 10, Sound = "chain" },
        FirePillar = new("fire pillar",
            new Layer(Form.Sprite, Shape.Flame, 1.5f, .5f, Fire)
            {
                Offset = new(0, 1.5f, 0), Stretch = 1.5f, Grow = .5f, GrowTo = 1.15f, Vary = 0
            },
            new Layer(Form.Sprite, Shape.Flame, .95f, .4f, Ember)
            {
                Offset = new(0, 1.1f, 0), Stretch = 1.5f, Grow = .5f, GrowTo = 1.15f, Vary = 0
            },
            new Layer(Form.Sprite, Shape.Flame, .5f, .5f, Fire)
                { Count = 10, Around = 1.4f, Offset = new(0, .4f, 0), Speed = new(0, 1, 0), Grow = .3f, Vary = .4f },
            Cracks(2.2f, 0xff6a1e),
            Ripple(2.7f, Ember, .4f),
            Glow(2, Fire, .35f, .5f),
            Sparks(18, Ember, 11))
        { Pause = .07f, Shake = 20, Sound = "explosion" },
        Flood = new("flood",
            Ground(Shape.Fill, 1.5f, Water, cover: .6f) with { Bright = .6f },
            Ground(Shape.Spiral, 1.5f, 0x8ad8ff, -4) with { Cover = .6f },
            new Layer(Form.Sprite, Shape.Crescent, .55f, .5f, Water)
            {
                Rate = 14, Around = 1.0f, Offset = new(0, .3f, 0), Speed = new(0, .8f, 0), Turn = .5f, Sided = true,
                Grow = .4f, Vary = .4f, Front = .1f
            },
            Rising(Shape.Drop, 26, 0x9ae0ff, .13f, 3.6f, .6f) with { Area = new(1.3f, .05f, .8f), Fall = 9 })
        { Time = 1.5f, Sound = "flood" },
        LittleSun = new("little sun",
            Wake(.30f, Sun),
            Held(Shape.Rays, 1.1f, Sun) with { Cover = 0, Bright = .7f, Spin = 2 },
            new Layer(Form.Ball, Shape.Plain, .55f, 0, 0xffd84a) { Vary = 0 },
            Rising(Shape.Flame, 26, Fire, .18f, .5f, .35f) with { Area = new(.15f, .15f, .1f) })
        { Time = -1, Sound = "fire" },
        NoonPillar = new("noon pillar",
            Curtain(1.6f, 5.5f, Sun, .8f, .5f),
            Curtain(.8f, 6.5f, White, .6f, .36f),
            new Layer(Form.Sprite, Shape.Rays, 3, .6f, Sun)
                { Offset = new(0, 1, 0), Cover = 0, Bright = .6f, Spin = .5f, Fade = Fade.Out, Vary = 0, Front = -.4f },
            Ripple(3, Sun, .5f),
            Cracks(2.2f, 0xffa02a),
            Sparks(16, Sun, 10),
            Glow(1.6f, Sun, .3f, .5f))
        { Pause = .08f, Shake = 20, Sound = "sky-strike" },
        FallingHour = new("falling hour",
            Falling(new(Form.Ball, Shape.Plain, .75f, 1, 0xffb42a), .34f),
            new Layer(Form.Sprite, Shape.Comet, .6f, .34f, Fire)
                { Offset = new(0, 7, .1f), Speed = new(0, -19.5f, 0), Stretch = -2.2f, Vary = 0, Fade = Fade.None },
            Falling(new(Form.Sprite, Shape.Rays, 1.2f, 1, Sun) { Cover = 0, Bright = .6f, Spin = 3 }, .34f))
        { Sound = "whistle" };
}
