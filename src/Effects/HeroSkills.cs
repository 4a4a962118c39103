/*
 * Holds the heroes' skill effects as ready Recipe values, each a name, a set of layers and
 * settings such as Time, Shake and Sound. Nothing is played here: the static fields are filled
 * once when the class is initialised, and the private helpers only build layers for them. A recipe
 * that contains a layer of life 0 also sets Time, either in seconds or as -1, and a new one should
 * do the same. Some skills are split in two, and the halves must agree: SkySword brings its sword
 * down to height 1.45 in .36 seconds, within its Time of .4, and Judgement plants one of the same
 * size and colour at 1.45.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.Effects.EffectLayers;

namespace Brightmere.Effects;

/// <summary>The heroes' own magic: what tells one great skill from another. They stand at the hero's feet or at the
/// place that is struck and look ahead along x.</summary>
public static class HeroSkills
{
    /// <summary>
    /// Own is plain 0 in the colour slot, the same value as black, so the two cannot be told apart
    /// and black must not be written as 0 in these recipes. Layers given Own sit beside layers with
    /// fixed accents such as White or Dust, which stay the same whatever Own turns into. The other
    /// names tie related recipes together: Moon colours both PaleDoor and DoorShuts, and Sun both
    /// SkySword and Judgement, so changing one here keeps the two halves of a skill matched. The
    /// swords and doors themselves carry their own literal colours and have to be changed by hand
    /// in both places.
    /// </summary>
    const uint Own = 0, Sun = 0xffc838, Petal = 0xff7ab8, Night = 0x5a2ab0, Moon = 0xc8c0ff;
    /// <summary>
    /// Angles are in radians and positive ones turn counter-clockwise. A shape that points up, (0,
    /// 1), points to (-sin t, cos t) after a turn of t, so -1.571 gives (1, 0), straight ahead. The
    /// same rule gives the slanted comet in MeteorFall its Turn: -2.73 points to about (.40, -.92),
    /// which is the direction of its Speed (8.4, -19). When a flight path is changed, work the
    /// angle out again, or the shape will no longer point where it flies.
    /// </summary>
    const float Right = -MathF.PI / 2; // turns what points up to point ahead

    /// <summary>The cut that hangs in the air after a blade has gone through.</summary>
    static Layer Arc(float size, uint color, float x, float y, float turn = 0, float from = 0, float life = .28f) =>
        new(Form.Sprite, Shape.Crescent, size, life, color)
            { Offset = new(x, y, 0), Turn = turn, From = from, Sided = true, Grow = .72f, GrowTo = 1.14f, Vary = 0 };
    /// <summary>
    /// x and y go straight into Offset, so no At is needed; wrapping the result in At would add to
    /// the default height of .8. They also come before life and share: Rays(1.7f, Own, 0, .55f,
    /// .5f) stands at height .55 and lives .5 seconds, with share left at .7. Cover is 0, so share
    /// alone sets the strength through Bright. Front is negative, while Held layers use a positive
    /// one; LionsRoar lowers it further to -.9, beyond the -.6 of its lion, to keep the two in
    /// order.
    /// </summary>
    static Layer Rays(float size, uint color, float x = 0, float y = .8f, float life = .4f, float share = .7f) =>
        new(Form.Sprite, Shape.Rays, size, life, color)
        {
            Offset = new(x, y, 0), Cover = 0, Bright = share, Spin = .6f, Fade = Fade.Out,
            Grow = .5f, Vary = 0, Front = -.3f
        };
    /// <summary>
    /// The streaks share one direction because they get a Speed and no Burst, unlike Sparks. That
    /// makes speed the choice that carries the meaning: (0, 11, 0) runs up the light pillar, (15,
    /// 0, 0) shoots ahead with the noon lance, and (-13, 0, 0) in Chains runs back the same way as
    /// the links and the sickle. The vectors are easy to swap, since all three have the same type:
    /// first the speed, then the place, then the spread around it. The place is set outright, so
    /// recipes that move their other layers with At must repeat the distance here, as LightPillar
    /// does with 1.7.
    /// </summary>
    static Layer Streaks(int count, uint color, Vector3 speed, Vector3 at, Vector3 area,
        float size = .07f, float life = .32f) =>
        new(Form.Dart, Shape.Streak, size, life, color)
        {
            Count = count, Speed = speed, Offset = at, Area = area, Stretch = 6, Drag = 3, Vary = .5f, Fade = Fade.Out
        };
    /// <summary>
    /// Adds to the place and the start time instead of replacing them, so what a factory has set
    /// survives: Roll sits at height .08, and At(Roll(...), 1.1f) puts it at (1.1, .08, 0). The
    /// given layer is left as it was and a changed copy is returned. In EarthSpikes the third step,
    /// i = 2, moves its dust to x = .9 + .72 * 2 = 2.34 and starts it at .09, matching the rocks of
    /// that step. Order matters with "with": an Offset or From written after At wipes out the
    /// shift, while one written inside the brackets is added to.
    /// </summary>
    static Layer At(Layer layer, float x, float y = 0, float from = 0) =>
        layer with { Offset = layer.Offset + new Vector3(x, y, 0), From = layer.From + from };
    /// <summary>Comes down on a place from high above, point first, within some seconds.</summary>
    static Layer Falling(Shape shape, float size, uint color, float seconds, float high = 6.5f, float rest = 0) =>
        new(Form.Sprite, shape, size, seconds, color)
        {
            Offset = new(0, high, 0), Speed = new(0, (rest - high) / seconds, 0),
            Stretch = -1, Vary = 0, Fade = Fade.None
        };
    /// <summary>Sticks in the ground for a while.</summary>
    static Layer Planted(Shape shape, float size, uint color, float life, float y) =>
        new(Form.Sprite, shape, size, life, color) { Offset = new(0, y, 0), Stretch = -1, Vary = 0, Fade = Fade.Out };

    // ---- before the blow ----

    public static readonly Recipe
        // Light runs into the body, and the weapon takes its colour.
        Gather = new("gathering",
            new Layer(Form.Dart, Shape.Streak, .045f, .22f, Own) { Rate = 60, For = .2f, Around = 1.0f,
                Burst = -3.4f, BurstTo = -4.4f,
                Offset = new(0, .5f, 0), Area = new(0, .35f, 0), Stretch = 5, Fade = Fade.Out },
            Ripple(.95f, Own, .3f),
            Glow(.55f, Own, .3f, .35f) with { Offset = new(0, .5f, 0) })
        { Time = .5f, Edge = 1.15f, Sound = "cast" },
        GreatGather = new("great gathering",
            new Layer(Form.Dart, Shape.Streak, .06f, .28f, Own) { Rate = 90, For = .35f,
                Around = 1.6f, Burst = -4.6f, BurstTo = -6,
                Offset = new(0, .5f, 0), Area = new(0, .5f, 0), Stretch = 6, Fade = Fade.Out },
            Ground(Shape.Runes, 1.0f, Own, 1.4f) with { Grow = .3f },
            Curtain(.8f, .7f, Own, .5f),
            Rays(1.7f, Own, 0, .55f, .5f),
            Rising(Shape.Glint, 22, White, .1f, 1.8f, .5f) with { Area = new(.7f, .1f, .5f) })
        { Time = .7f, Edge = 1.35f, Dusk = .85f, Sound = "charge" };

    // ---- the fighter: swords, lions, noon light ----

    public static readonly Recipe
        RisingArc = new("rising arc",
            Arc(1.25f, Own, .75f, 1.15f, .95f),
            Arc(.85f, White, .72f, 1.2f, .95f, .03f, .18f),
            Streaks(9, Own, new(1, 9, 0), new(1.3f, .2f, 0), new(.9f, .2f, .5f)),
            At(Roll(7, Dust, .3f, 2.4f), 1.1f))
        { Shake = 5, Sound = "leap" },
        BladeFall = new("blade fall",
            Planted(Shape.Sword, 1.15f, Own, .30f, 1.0f) with { Cover = .55f, Bright = .8f },
            new Layer(Form.Flat, Shape.Crack, 1.7f, 1.1f, 0x5a4638) { Turn = EffectPlayer.Any, Vary = 0 },
            Ripple(2.5f, Own, .42f),
            Ripple(1.5f, White, .3f, .05f),
            Pop(Shape.Splinter, .95f, Own, .18f) with { Offset = new(0, .3f, 0) },
            Roll(14, Dust, .6f, 5.4f, .24f),
            Chunks(8, 0xa89c88, .13f, 5))
        { Pause = .08f, Shake = 16, Sound = "slam" },
        FlyingCross = new("flying cross",
            Held(Shape.Glow, .8f, Own) with { Cover = 0, Bright = .4f },
            Held(Shape.Cut, 1.9f, Own) with { Turn = .66f, Stretch = .56f },
            Held(Shape.Cut, 1.9f, Own) with { Turn = -.66f, Stretch = .56f },
            Held(Shape.Cut, .9f, White) with { Turn = .66f },
            Held(Shape.Cut, .9f, White) with { Turn = -.66f },
            Rising(Shape.Glint, 30, Own, .11f, 0, .35f) with { Area = new(.3f, .6f, .1f) })
        { Time = -1, Sound = "moon-slash" },
        WindRing = new("wind ring", Ripple(2.7f, Own, .32f), Ripple(1.9f, White, .24f, .03f),
            Roll(10, Dust, .9f, 4.6f, .17f)) { Shake = 4 },
        LightPillar = new("light pillar",
            At(Ripple(1.7f, Own, .5f), 1.7f),
            At(Curtain(1.15f, 3.2f, Own, .6f, .5f), 1.7f),
            At(Curtain(.6f, 4.2f, White, .4f, .34f), 1.7f),
            Rays(2.1f, Own, 1.7f, 1.1f, .5f, .4f),
            Streaks(16, Own, new(0, 11, 0), new(1.7f, .2f, 0), new(1.1f, .2f, .7f), .08f, .42f),
            At(Flying(Shape.Glint, 8, Own, .16f, 1.2f, .8f), 1.7f, .8f) with
            {
                Speed = new(0, 2.2f, 0), Turn = 0, Spin = 0, Area = new(.8f, .5f, .3f)
            })
        { Shake = 8, Sound = "light" },
        EarthSpikes = new("earth spikes",
        [
            .. Enumerable.Range(0, 5).SelectMany(i => new[]
            {
                new Layer(Form.Rock, Shape.Plain, .26f + .05f * i, .50f, 0xb09a7c)
                    { From = .045f * i, Count = 3, Around = .22f, Lean = .42f, Stretch = 2.0f, Grow = .05f,
                        Vary = .35f, Fade = Fade.None,
                        Offset = new(.9f + .72f * i, 0, 0) },
                At(Puffs(3, Dust, .20f + .03f * i, 2), .9f + .72f * i, .15f, .045f * i)
            }),
            new Layer(Form.Flat, Shape.Crack, 1.5f, 1.3f, 0x4a3428)
            {
                Offset = new(1.2f, 0, 0), Turn = EffectPlayer.Any, Vary = 0
            },
            new Layer(Form.Flat, Shape.Crack, 1.9f, 1.3f, 0x4a3428)
            {
                Offset = new(3.1f, 0, 0), From = .1f, Turn = EffectPlayer.Any, Vary = 0
            },
            At(Chunks(9, 0xb09a7c, .13f, 5.5f), 2.4f, .2f, .08f) with { Area = new(1.6f, 0, .4f) }
        ])
        { Shake = 18, Sound = "slam" },
        EarthCracks = new("earth cracks",
            new Layer(Form.Flat, Shape.Crack, 2.0f, 0, 0xff9a3a)
            {
                Grow = .1f, GrowTo = 1, Quick = false, Turn = .4f, Vary = 0
            },
            Rising(Shape.Plain, 26, 0xb09a7c, .12f, 1.6f, .45f) with
            {
                Form = Form.Rock, Area = new(1.6f, 0, .9f), Spin = 4, Fade = Fade.None
            })
        { Time = .4f, Sound = "earth" },
        EarthBreaks = new("earth breaks",
            new Layer(Form.Rock, Shape.Plain, .36f, .55f, 0xb09a7c)
                { Count = 8, Around = 1.45f, Lean = .6f, Stretch = 2.0f, Grow = .05f, Vary = .35f, Fade = Fade.None },
            new Layer(Form.Rock, Shape.Plain, .46f, .55f, 0xc4ac8a)
                { Count = 3, Around = .35f, Lean = .25f, Stretch = 2.6f, Grow = .05f, Vary = .3f, Fade = Fade.None },
            new Layer(Form.Flat, Shape.Crack, 2.4f, 1.5f, 0x4a3428) { Turn = EffectPlayer.Any, Vary = 0 },
            Ripple(2.9f, Ember, .4f),
            Chunks(10, 0xb09a7c, .15f, 6) with { Area = new(1, 0, .5f) },
            Roll(14, Dust, 1, 5, .26f))
        { Pause = .08f, Shake = 18, Sound = "slam" },
        FlyingSword = new("flying sword",
            Wake(.17f, Own),
            Held(Shape.Glow, .5f, Own) with { Cover = 0, Bright = .45f },
            new Layer(Form.Dart, Shape.Sword, .62f, 0, 0x6fb8ff) { Vary = 0, Front = .55f },
            Rising(Shape.Glint, 26, Own, .10f, .1f, .3f) with { Area = new(.1f, .1f, .1f) })
        { Time = -1, Sound = "blades" },
        LionsRoar = new("lion's roar",
            new Layer(Form.Sprite, Shape.Lion, 1.2f, 1.1f, 0xff9a1e)
                { Offset = new(.2f, 2.15f, 0), Grow = .55f, GrowTo = 1.1f, Front = -.6f, Fade = Fade.Out, Vary = 0 },
            Rays(2.8f, Sun, .2f, 2.0f, .9f, .5f) with { Front = -.9f },
            At(Wave(1.7f, Sun, .35f), .4f, 1.8f),
            Ripple(3, Sun, .5f),
            Ripple(2.2f, White, .4f, .08f),
            Roll(14, Dust, .6f, 6))
        { Shake = 14, Sound = "fury" },
        NoonLance = new("noon lance",
            new Layer(Form.Sprite, Shape.Sword, 2.0f, .34f, 0xffc23c)
                { Offset = new(2.0f, .78f, 0), Turn = Right, Grow = .75f, GrowTo = 1.08f, Vary = 0, Stretch = 1.15f },
            Rays(2.4f, Sun, 1.2f, .8f, .45f),
            At(Glow(1.3f, Sun, .3f, .6f), 2.2f, .8f),
            Streaks(14, Sun, new(15, 0, 0), new(1, .8f, 0), new(.6f, .5f, .3f), .08f),
            At(Ripple(1.8f, Sun, .4f), 2.4f))
        { Pause = .06f, Shake = 14, Sound = "light" },
        NoonCut = new("noon cut", Arc(1.0f, Sun, 1.25f, .85f, .3f, 0, .13f), At(Glow(.7f, Sun, .12f, .3f), 1.7f, .8f)),
        SteelRain = new("falling sword",
            Falling(Shape.Sword, .62f, 0x86b4ff, .34f, 5.6f, .42f),
            new Layer(Form.Sprite, Shape.Streak, .16f, .34f, Own)
            {
                Offset = new(0, 6.8f, 0), Speed = new(0, -15.2f, 0), Stretch = 7,
                Vary = 0, Fade = Fade.None, Cover = .4f
            },
            Planted(Shape.Sword, .62f, 0x86b4ff, .75f, .42f) with { From = .34f })
        { Sound = "blades" },
        SteelBlow = new("sword blow",
            Ripple(1.25f, Own, .3f),
            Pop(Shape.Splinter, .62f, Own, .16f),
            Roll(6, Dust, .2f, 3, .15f),
            Sparks(9, Ember, 8))
        { Pause = .02f, Shake = 6, Sound = "hit-heavy" },
        Thunder = new("thunder",
            new Layer(Form.Bolt, Shape.Bolt, .24f, .26f, 0x6a3af0)
            {
                Offset = new(.5f, 6.5f, 0), Tied = true, Vary = 0, Fade = Fade.None,
                Grow = 1.3f, GrowTo = .4f, Quick = false
            },
            new Layer(Form.Bolt, Shape.Bolt, .12f, .26f, 0xfff2a0)
            {
                Offset = new(.5f, 6.5f, 0), Tied = true, Vary = 0, Fade = Fade.None,
                Grow = 1.3f, GrowTo = .4f, Quick = false
            },
            Glow(1.1f, 0x8a5aff, .2f, .6f),
            Pop(Shape.Burst, .55f, 0xfff2a0, .14f),
            Ripple(1.3f, 0x9a6aff, .35f),
            new Layer(Form.Sprite, Shape.Zap, .36f, .24f, Spark)
            {
                Count = 4, Burst = 3, BurstTo = 5, Drag = 8, Turn = EffectPlayer.Any, Vary = .4f,
                Fade = Fade.None, GrowTo = .5f
            })
        { Shake = 8, Sound = "lightning" },
        LeapingSpark = new("leaping spark",
            Wake(.24f, 0x7a4aff, Shape.Bolt),
            Wake(.10f, Spark, Shape.Bolt),
            Held(Shape.Zap, .34f, Spark) with { Spin = 22, Turn = .1f },
            Held(Shape.Glow, .5f, 0x8a5aff) with { Cover = 0, Bright = .6f })
        { Time = -1, Sound = "spark" },
        PhoenixWings = new("phoenix wings",
            Held(Shape.Wing, .95f, 0xff8a1e) with { Offset = new(.95f, 1.05f, 0), Front = -.25f, Beat = 1.4f },
            Held(Shape.Wing, .95f, 0xff8a1e) with
            {
                Offset = new(-.95f, 1.05f, 0), Front = -.25f, Beat = 1.4f, Turn = MathF.PI, Stretch = -1
            },
            Ground(Shape.Ring, 1.0f, Fire, 1),
            Rising(Shape.Flame, 18, Fire, .17f, 1.2f, .45f) with { Around = .85f, Front = 0, Offset = new(0, .12f, 0) },
            Rising(Shape.Feather, 5, Ember, .12f, -.5f, .9f) with
            {
                Offset = new(0, 1.7f, 0), Area = new(.9f, .2f, .2f), Turn = EffectPlayer.Any, Spin = 1.5f
            })
        { Time = -1, Sound = "fire" },
        PhoenixBurst = new("phoenix burst",
        [
            .. Blast(1.6f, Ember, Fire, Smoke),
            new Layer(Form.Sprite, Shape.Wing, 1.3f, .6f, 0xffa02a)
            {
                Offset = new(1.0f, .9f, 0), Speed = new(1.5f, 2.5f, 0), Fade = Fade.Out, Vary = 0
            },
            new Layer(Form.Sprite, Shape.Wing, 1.3f, .6f, 0xffa02a)
            {
                Offset = new(-1.0f, .9f, 0), Speed = new(-1.5f, 2.5f, 0), Fade = Fade.Out,
                Vary = 0, Turn = MathF.PI, Stretch = -1
            }
        ])
        { Pause = .08f, Shake = 16, Sound = "explosion" },
        SkySword = new("sword from the sky",
            Ground(Shape.Runes, 1.15f, Sun, .8f),
            Curtain(.8f, 5, Sun, .5f),
            Falling(Shape.Sword, 1.75f, 0xffc23c, .36f, 8.5f, 1.45f),
            new Layer(Form.Sprite, Shape.Streak, .34f, .36f, Sun)
            {
                Offset = new(0, 10, 0), Speed = new(0, -19.5f, 0), Stretch = 7, Vary = 0, Fade = Fade.None, Cover = .3f
            })
        { Time = .4f, Dusk = .85f, Sound = "whistle" },
        Judgement = new("judgement",
            Planted(Shape.Sword, 1.75f, 0xffc23c, .95f, 1.45f),
            Rays(3.4f, Sun, 0, 1.3f, .8f),
            Curtain(1.3f, 3.4f, Sun, 1, .5f),
            Ripple(3.4f, Sun, .55f),
            Ripple(2.2f, White, .36f, .05f),
            new Layer(Form.Flat, Shape.Crack, 2.3f, 1.5f, 0x6a5030) { Turn = EffectPlayer.Any, Vary = 0 },
            Pop(Shape.Splinter, 1.4f, Sun, .22f) with { Offset = new(0, .4f, 0) },
            Chunks(10, 0x9aa0b0, .16f, 6),
            Roll(14, Dust, .7f, 6, .26f))
        { Pause = .1f, Shake = 22, Sound = "sky-strike" },
        DragonsBreath = new("dragon's breath",
            new Layer(Form.Sprite, Shape.Flame, .50f, .42f, 0xff8a1e) { Rate = 70,
                For = .42f, Offset = new(.9f, .75f, 0), Area = new(.1f, .12f, .12f), Speed = new(11, -.6f, 0),
                Burst = .3f, BurstTo = 1.6f, Drag = 1.6f, Grow = .45f, GrowTo = 1.5f,
                Turn = Right, ColorTo = Blood, Vary = .4f },
            new Layer(Form.Sprite, Shape.Puff, .34f, .7f, 0x7a4a3a) { Rate = 16, For = .4f,
                Offset = new(2.4f, .9f, 0), Area = new(1, .3f, .2f),
                Speed = new(3, 1.2f, 0), Grow = .5f, GrowTo = 1.3f, Drag = 2, Front = .2f },
            At(Glow(1.5f, Fire, .5f, .5f), 2.2f, .7f),
            Streaks(16, Ember, new(14, 1, 0), new(1, .8f, 0), new(.2f, .3f, .2f), .05f, .5f))
        { Shake = 12, Sound = "fire" },
        FireField = new("fire field",
            Ground(Shape.Fill, 1.2f, 0xd8380e, cover: .45f) with { Bright = .55f },
            Ground(Shape.Crack, 1.25f, 0xff7a1e, .05f),
            Rising(Shape.Flame, 34, Fire, .27f, 1.1f, .5f) with
            {
                Area = new(1.05f, .02f, .75f), Offset = new(0, .16f, 0), Front = 0
            },
            Rising(Shape.Glow, 12, Ember, .07f, 2) with { Cover = 0, Area = new(1, .2f, .7f), Bright = 1 })
        { Time = 1.5f, Sound = "fire" };

    // ---- the lancer: wind, birds, flowers of fire ----

    static Layer[] Charge(uint color, uint tail) =>
    [
        Held(Shape.Comet, .62f, color) with { Offset = new(.95f, .62f, 0), Turn = Right, Sided = true,
            Stretch = 2.1f, Cover = .45f, Bright = .75f, Beat = 9, Front = -.15f },
        Wake(.42f, tail) with { Offset = new(0, .62f, 0) }, Wake(.12f, White) with { Offset = new(0, .95f, .1f) },
        new Layer(Form.Sprite, Shape.Speed, .75f, .16f, White)
        {
            Rate = 14, Offset = new(-1.1f, .65f, 0), Area = new(.2f, .2f, 0), Stretch = .6f, Sided = true,
            Fade = Fade.Out, Vary = .2f, Front = -.3f
        },
        new Layer(Form.Sprite, Shape.Puff, .2f, .45f, Dust)
        {
            Rate = 30, Speed = new(-1.2f, .7f, 0), Offset = new(-.2f, .08f, 0), Area = new(.1f, .02f, .15f)
        }
    ];

    /// <summary>
    /// LanceRush and CometRush both start from Charge, so a change there shows in both. The falling
    /// skills depend on numbers that must be changed together. In SpearRain the spear drops from
    /// 5.8 to .70 in .34 seconds, and the planted one takes over at the same height with From =
    /// .34; a mismatch shows as a jump, a gap or two spears at once. In MeteorFall the rock starts
    /// at (-3.1, 7.6) and moves by (8.4, -19) a second, so after its .38 seconds it is at about
    /// (.09, .38), close to the struck place and just before Time runs out at .4.
    /// </summary>
    public static readonly Recipe
        LanceRush = new("lance rush", Charge(Petal, 0xff5a9a)) { Time = .6f, Sound = "rush" },
        CometRush = new("comet rush",
        [
            .. Charge(Ember, Fire),
            Rising(Shape.Flame, 40, Fire, .26f, .9f, .45f) with
            {
                Offset = new(-.2f, .5f, 0), Area = new(.3f, .4f, .1f), ColorTo = Blood, Front = -.1f
            }
        ])
        { Time = .9f, Sound = "fire" },
        TwinThrust = new("thrust",
            new Layer(Form.Sprite, Shape.Cut, 1.35f, .17f, Own)
            {
                Offset = new(2.0f, .75f, 0), Turn = Right, Grow = .6f, GrowTo = 1.15f, Vary = 0
            },
            At(Wave(.5f, Own, .2f), 2.7f, .75f),
            Streaks(7, Own, new(12, 0, 0), new(1.2f, .75f, 0), new(.4f, .25f, .2f)))
        { Shake = 3 },
        GustLanding = new("gust landing",
            Ripple(2.5f, Petal, .4f),
            Ripple(1.6f, White, .3f, .05f),
            new Layer(Form.Flat, Shape.Spiral, 1.9f, .5f, Petal)
            {
                Spin = -6, Turn = .1f, Grow = .4f, GrowTo = 1.1f, Vary = 0
            },
            Roll(14, Dust, .4f, 5, .2f),
            Flying(Shape.Feather, 9, 0xffb0d8, .17f, 4,
                .8f) with { Speed = new(0, 2, 0), Fall = 3, Area = new(.4f, .1f, .3f) },
            Pop(Shape.Splinter, .8f, Petal, .18f) with { Offset = new(0, .3f, 0) })
        { Pause = .07f, Shake = 13, Sound = "slam" },
        Whirlwind = new("whirl of petals",
            new Layer(Form.Flat, Shape.Spiral, 2.1f, .34f, Petal)
            {
                Cover = .45f, Bright = .7f, Spin = -9, Turn = EffectPlayer.Any, Grow = .7f, GrowTo = 1.15f, Vary = 0
            },
            Ripple(2.6f, Petal, .3f),
            Flying(Shape.Drop, 7, 0xff9ac8, .12f, 6, .5f) with
            {
                Around = 1.0f, Offset = new(0, .7f, 0), Speed = new(0, .8f, 0), Spin = 6
            })
        { Shake = 3 },
        LowWind = new("low wind",
            At(Ripple(2.1f, Petal, .35f), 1.1f),
            At(Roll(14, Dust, .8f, 4.5f, .2f), 1.1f),
            Streaks(10, White, new(10, .6f, 0), new(.6f, .2f, 0), new(.8f, .1f, .7f)))
        { Shake = 7 },
        SpearRain = new("falling spear",
            Falling(Shape.Lance, .85f, 0xf4e4f4, .34f, 5.8f, .70f),
            new Layer(Form.Sprite, Shape.Streak, .14f, .34f, Petal)
            {
                Offset = new(0, 7, 0), Speed = new(0, -15.2f, 0), Stretch = 8, Vary = 0, Fade = Fade.None, Cover = .4f
            },
            Planted(Shape.Lance, .85f, 0xf4e4f4, .75f, .70f) with { From = .34f })
        { Sound = "spear-thrust" },
        FireWheel = new("fire wheel",
            Ground(Shape.Spiral, 1.5f, 0xff8a2a, -7) with { Cover = .8f },
            new Layer(Form.Sprite, Shape.Flame, .26f, 0, Fire)
                { Count = 8, Orbit = 1.35f, Pace = 1.5f, Offset = new(0, .3f, 0), Front = 0, Vary = .2f },
            Rising(Shape.Glow, 18, Ember, .08f, 2) with { Cover = 0, Around = 1.2f, Bright = 1 })
        { Time = 1.5f, Sound = "fire" },
        Falcon = new("falcon of light",
            Wake(.20f, Sun),
            Held(Shape.Glow, .6f, Sun) with { Cover = 0, Bright = .5f },
            new Layer(Form.Dart, Shape.Bird, .52f, 0, 0xffe28a) { Vary = 0, Front = .5f },
            Rising(Shape.Feather, 14, 0xffe9a8, .10f, -.2f, .5f) with { Turn = EffectPlayer.Any, Spin = 3 })
        { Time = -1, Sound = "orb" },
        LotusBud = new("lotus bud",
            Held(Shape.Glow, .45f, Fire) with { Cover = 0, Bright = .5f },
            Held(Shape.Lotus, .30f, 0xff4a5a) with { Spin = 4, Turn = .1f, Beat = 2 },
            Rising(Shape.Glint, 14, Ember, .10f, .6f, .3f))
        { Time = -1, Sound = "bombs" },
        LotusBurst = new("lotus burst",
            Ripple(1.6f, Fire, .35f),
            Glow(1.1f, Fire, .25f, .5f),
            new Layer(Form.Sprite, Shape.Lotus, .95f, .42f, 0xff4a4a)
            {
                Grow = .25f, GrowTo = 1.15f, Vary = 0, Spin = .8f, Turn = .1f
            },
            new Layer(Form.Sprite, Shape.Lotus, .5f, .3f, Ember)
            {
                Grow = .25f, GrowTo = 1.2f, Vary = 0, Spin = -1, Turn = .5f, From = .04f
            },
            Flying(Shape.Drop, 8, 0xff6a6a, .13f, 5, .6f) with { Fall = 5 },
            Sparks(7, Ember, 8))
        { Pause = .03f, Shake = 6, Sound = "small-explosion" },
        WindDance = new("wind dance",
            Ground(Shape.Spiral, 1.2f, 0xffb0d8, -6) with { Grow = .3f },
            Curtain(.75f, 1.6f, Petal, .7f),
            new Layer(Form.Sprite, Shape.Feather, .20f, 0, 0xffd0e8)
            {
                Count = 6, Orbit = .8f, Pace = 1.1f, Offset = new(0, .7f, 0), Ghosts = 1, Front = 0
            },
            Streaks(14, White, new(0, 7, 0), new(0, .2f, 0), new(.7f, .1f, .5f)),
            Rising(Shape.Feather, 14, 0xffc0e0, .15f, 2.4f, .8f) with
            {
                Area = new(.7f, .1f, .5f), Turn = EffectPlayer.Any, Spin = 3
            })
        { Time = 1.2f, Sound = "buff" },
        DragonClaw = new("dragon claw",
            new Layer(Form.Sprite, Shape.Claw, 1.35f, .30f, 0xff7a1e)
            {
                Offset = new(1.9f, .85f, 0), Sided = true, Grow = .75f, GrowTo = 1.12f, Vary = 0
            },
            new Layer(Form.Sprite, Shape.Claw, 1.25f, .18f, 0xffe070)
            {
                Offset = new(1.9f, .85f, 0), Sided = true, Grow = .8f, GrowTo = 1.1f, Vary = 0
            },
            At(Glow(1.2f, Fire, .25f, .5f), 1.9f, .8f),
            At(Flying(Shape.Flame, 9, Fire, .26f, 4, .5f), 1.9f, .8f) with
                { Turn = 0, Spin = 0, Speed = new(2, 1.4f, 0), Area = new(.7f, .5f, .2f), Fade = Fade.Wear })
        { Shake = 7, Sound = "hit-claw" },
        MeteorFall = new("meteor fall",
            Ground(Shape.Runes, 1.15f, Fire, .8f),
            Ground(Shape.Shadow, 1.0f, White, cover: .6f) with { Grow = .1f, GrowTo = 1, Quick = false },
            new Layer(Form.Sprite, Shape.Comet, .95f, .38f, Fire)
            {
                Offset = new(-3.5f, 8.5f, 0), Speed = new(8.4f, -19, 0), Turn = -2.73f,
                Stretch = 2.1f, Vary = 0, Fade = Fade.None
            },
            new Layer(Form.Rock, Shape.Plain, 1.15f, .38f, 0x7a4438)
            {
                Offset = new(-3.1f, 7.6f, .2f), Speed = new(8.4f, -19, 0), Spin = 7,
                Turn = .1f, Vary = 0, Fade = Fade.None
            })
        { Time = .4f, Dusk = .8f, Sound = "whistle" },
        MeteorBlast = new("meteor blast",
        [
            .. Blast(1.7f, Ember, Fire, Smoke, Chunks(12, 0x7a4438, .22f, 7)),
            new Layer(Form.Flat, Shape.Crack, 2.3f, 1.6f, 0xff6a1e) { Turn = EffectPlayer.Any, Vary = 0 },
            Ripple(3.4f, Ember, .5f),
            Rays(3, Fire, 0, .8f, .5f, .5f),
            Roll(14, Smoke, .8f, 6, .3f)
        ])
        { Pause = .1f, Shake = 24, Sound = "explosion" },
        SunFlare = new("sun flare",
            Rays(2.1f, Sun, .4f, .9f, .6f),
            At(Wave(1.0f, Sun, .35f), 1.1f, .9f),
            Streaks(12, Sun, new(14, 0, 0), new(1, .9f, 0), new(.3f, .4f, .2f), .08f))
        { Shake = 8, Sound = "light" };

    // ---- the reaper: moons, ravens, old bones ----

    public static readonly Recipe
        HarvestMoon = new("harvest moon",
            Arc(1.55f, Own, 1.15f, .85f, -.25f),
            Arc(.95f, 0xe0c0ff, 1.3f, .85f, -.25f, .03f, .12f),
            At(Flying(Shape.Drop, 8, 0xb070ff, .12f, 5, .5f), 1.9f, .6f) with { Speed = new(2, 2, 0), Fall = 6 },
            At(Roll(8, 0x9a88c0, .5f, 4), 1.4f))
        { Shake = 6, Sound = "moon-slash" },
        Chains = new("sickle chain",
        [
            .. Links(0xb8a8e0),
            new Layer(Form.Sprite, Shape.Sickle, .62f, .42f, 0xd8c8ff)
            {
                Offset = new(5.2f, .75f, 0), Speed = new(-9.5f, 0, 0), Spin = -12, Turn = .1f,
                Sided = true, Vary = 0, Fade = Fade.None
            },
            Streaks(14, Own, new(-13, 0, 0), new(4.4f, .7f, 0), new(1.4f, .6f, .5f), .06f, .36f),
            At(Ripple(1.5f, Own, .35f), 3.6f)
        ])
        { Shake = 6, Sound = "scythe-sweep" },
        MoonRise = new("moon rise",
            new Layer(Form.Sprite, Shape.Crescent, 1.9f, 1.5f, 0x6a5ae8) { Offset = new(-.4f, 2.0f, 0),
                Front = -1.6f, Turn = -.35f, Sided = true,
                Fade = Fade.Swell, Grow = .85f, GrowTo = 1, Vary = 0, Bright = .62f, Cover = .8f },
            new Layer(Form.Sprite, Shape.Glow, 2.8f, 1.5f, 0x4a3aff)
                { Offset = new(0, 2.0f, 0), Front = -1.7f, Cover = 0, Bright = .3f, Fade = Fade.Swell, Vary = 0 },
            Ripple(1.2f, Own, .3f),
            Roll(8, 0x9a88c0, .2f, 3))
        { Time = 1.4f, Dusk = .8f, Sound = "leap" },
        Undercut = new("undercut",
            Arc(1.35f, Own, .95f, .95f, .85f),
            Arc(.9f, White, .95f, .95f, .85f, .03f, .18f),
            Streaks(9, Own, new(.6f, 9, 0), new(1.3f, .2f, 0), new(.9f, .2f, .5f)))
        { Shake = 6, Sound = "leap" },
        ShadowRush = new("shadow rush",
            Wake(.50f, 0x6a30c8) with { Offset = new(0, .62f, 0) },
            Wake(.14f, 0xd0a8ff) with { Offset = new(0, .95f, .1f) },
            Rising(Shape.Puff, 44, 0x3a2068, .30f, .3f, .5f) with
            {
                Offset = new(-.2f, .6f, 0), Area = new(.25f, .5f, .15f), Front = -.1f, GrowTo = 1.1f
            },
            new Layer(Form.Sprite, Shape.Bat, .24f, .5f, 0x7a3ad8) { Rate = 16,
                Offset = new(-.3f, .8f, 0), Area = new(.3f, .5f, .2f),
                Speed = new(-1, 1.6f, 0), Burst = .5f, BurstTo = 2, Flap = 20, Fade = Fade.Out })
        { Time = .5f, Sound = "dash" },
        SoulDart = new("little soul",
            Wake(.18f, Own),
            Held(Shape.Glow, .45f, Own) with { Cover = 0, Bright = .55f },
            Held(Shape.Skull, .17f, 0xe8d8ff) with { Beat = 3, Front = .5f },
            Rising(Shape.Flame, 26, Own, .12f, .4f, .3f) with { Area = new(.06f, .06f, .06f) })
        { Time = -1, Sound = "orb" },
        GraveCall = new("grave call",
            At(Ripple(2.2f, Own, .45f), 1.6f),
            At(new Layer(Form.Sprite, Shape.Hand, .42f, .7f, 0xc8b8f0)
                { Count = 5, Around = 1.1f, Grow = .1f, GrowTo = 1, Fade = Fade.Out, Vary = .3f, Front = .1f }, 1.8f,
                .32f),
            At(Rising(Shape.Puff, 14, Night, .2f, .9f, .6f), 1.7f, .1f) with { For = .3f, Area = new(1.1f, .05f, .6f) })
        { Shake = 5, Sound = "mark" },
        Raven = new("raven",
            Wake(.13f, Night),
            new Layer(Form.Dart, Shape.Bird, .46f, 0, 0x4a2c98) { Vary = 0, Front = .45f },
            Rising(Shape.Feather, 12, 0x4a3088, .10f, -.3f, .5f) with { Turn = EffectPlayer.Any, Spin = 4 })
        { Time = -1, Sound = "swarm-strike" },
        BlackMoon = new("black moon",
            Held(Shape.Glow, .55f, 0xa060ff) with { Offset = new(0, 1.45f, 0), Cover = 0, Bright = .6f },
            new Layer(Form.Ball, Shape.Plain, .36f, 0, 0x2a1850) { Offset = new(0, 1.45f, 0), Vary = 0 },
            Held(Shape.Ring, .30f, 0xc890ff) with { Offset = new(0, 1.45f, 0), Spin = 2, Turn = .1f, Front = .3f },
            Ground(Shape.Shadow, .6f, White, cover: .4f))
        { Time = 1, Sound = "mark" },
        GraspingDead = new("grasping dead",
            Ground(Shape.Shadow, 1.8f, 0x102038, cover: .45f),
            Ground(Shape.Ring, 1.75f, 0x4aa8d8, -.4f) with { Cover = .4f, Bright = .6f },
            new Layer(Form.Sprite, Shape.Hand, .34f, 0, 0x6fb4d0)
            {
                Count = 9, Around = 1.45f, Offset = new(0, .2f, 0), Grow = .1f, GrowTo = 1,
                Front = 0, Vary = .25f, Beat = .9f
            },
            new Layer(Form.Sprite, Shape.Hand, .24f, 0, 0x4a8cb0)
            {
                Count = 6, Around = .85f, Offset = new(0, .1f, 0), Grow = .1f, GrowTo = 1,
                Front = 0, Vary = .25f, Beat = 1.2f
            },
            Rising(Shape.Flake, 8, Frost, .09f, .5f, .9f) with { Area = new(1.5f, .2f, .8f) })
        { Time = 1.4f, Shake = 5, Sound = "freeze-area" },
        SoulLink = new("soul link",
            Wake(.12f, Own),
            Held(Shape.Ring, .17f, Own) with { Spin = 9, Turn = .1f, Stretch = .6f },
            Held(Shape.Skull, .19f, 0xe0c8ff) with { Front = .5f },
            new Layer(Form.Sprite, Shape.Ring, .12f, .42f, Own)
            {
                Rate = 34, Stretch = .6f, Vary = 0, Turn = EffectPlayer.Any, Fade = Fade.Out
            })
        { Time = -1, Sound = "swarm-strike" },
        NightRose = new("night rose",
            new Layer(Form.Flat, Shape.Lotus, 1.9f, 1.0f, 0x8a1a5a)
            {
                Offset = new(2.4f, 0, 0), Grow = .15f, GrowTo = 1, Vary = 0, Spin = .4f, Turn = .1f, Fade = Fade.Out
            },
            new Layer(Form.Sprite, Shape.Lotus, .85f, .9f, 0xc8246a)
            {
                Offset = new(2.4f, 1.0f, 0), Grow = .15f, GrowTo = 1.05f, Vary = 0, Spin = .5f,
                Turn = .1f, Fade = Fade.Out, Front = -.2f
            },
            At(Flying(Shape.Drop, 12, 0xd83a7a, .13f, 5, .8f), 2.4f, .9f) with { Fall = 4 },
            At(Rising(Shape.Puff, 24, 0x8ac83a, .24f, .5f, .9f), 2.4f, .2f) with
            {
                For = .4f, ColorTo = Night, Area = new(1.6f, .1f, .8f), GrowTo = 1.2f
            })
        { Shake = 5, Sound = "poison-cloud" },
        BatStorm = new("bat storm",
            Ground(Shape.Shadow, 1.5f, 0x28104a, cover: .45f),
            Ground(Shape.Spiral, 1.55f, 0x7a3ad8, -6) with { Cover = .8f },
            new Layer(Form.Sprite, Shape.Bat, .34f, 0, 0x7a3ad8)
            {
                Count = 7, Orbit = 1.45f, Pace = 1.1f, Offset = new(0, .35f, 0), Front = 0, Flap = 18,
                Vary = .2f, Area = new(0, .2f, 0)
            },
            new Layer(Form.Sprite, Shape.Bat, .30f, 0, 0x9a5af0)
            {
                Count = 5, Orbit = 1.1f, Pace = -1.3f, Offset = new(0, 1.25f, 0), Front = 0, Flap = 20,
                Vary = .2f, Area = new(0, .25f, 0)
            },
            Rising(Shape.Puff, 10, 0x4a2a78, .16f, .6f, .6f) with { Around = 1.2f, Offset = new(0, .2f, 0) })
        { Time = 1.5f, Sound = "swarm" },
        PaleDoor = new("pale door",
            Ground(Shape.Runes, 1.1f, Moon, .6f),
            new Layer(Form.Sprite, Shape.Gate, 1.55f, 0, 0xc8c8ff)
            {
                Offset = new(0, 1.5f, -.9f), Grow = .2f, GrowTo = 1, Quick = false, Front = 0, Vary = 0
            },
            Rising(Shape.Puff, 20, 0x9a90d0, .2f, .6f, .5f) with { Area = new(1, .05f, .4f) })
        { Time = .42f, Dusk = .85f, Sound = "summon" },
        DoorShuts = new("door shuts",
            new Layer(Form.Sprite, Shape.Gate, 1.55f, .85f, 0xd8d8ff)
            {
                Offset = new(0, 1.5f, -.9f), Fade = Fade.Out, Front = 0, Vary = 0
            },
            Rays(2.7f, Moon, 0, 1.3f, .6f),
            new Layer(Form.Sprite, Shape.Cut, 1.9f, .3f, White)
            {
                Offset = new(0, 1.5f, 0), Grow = .8f, GrowTo = 1.1f, Vary = 0
            },
            Ripple(3.1f, Moon, .5f),
            Flying(Shape.Skull, 6, 0xd8c8ff, .20f, 5, .8f) with
            {
                Offset = new(0, 1, 0), Turn = 0, Spin = 0, Speed = new(0, 1.5f, 0)
            },
            Streaks(18, Moon, new(0, 7, 0), new(0, .3f, 0), new(1.6f, .3f, .8f)),
            Pop(Shape.Splinter, 1.1f, 0xb0a0ff, .2f) with { Offset = new(0, .8f, 0) })
        { Pause = .1f, Shake = 20, Sound = "mark-blast" };
}
