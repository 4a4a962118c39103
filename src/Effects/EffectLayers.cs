/*
 * Builds the Layer values that effect recipes are put together from, with each factory filling in
 * the settings that make one kind of look. Roll starts from Puffs, and Blast combines Ripple,
 * Glow, Puffs, Pop and Sparks, so a change to one of those basic factories also reaches them and
 * the recipes that use them. Nothing here keeps state, and callers adjust a result through "with".
 * Such a change replaces a whole property: an Area or Offset written there drops the factory's
 * value instead of adding to it. Links is lazy and makes its thirteen layers anew on each
 * enumeration.
 */
using Brightmere.Engine;

namespace Brightmere.Effects;

/// <summary>Shorthand for layers that many recipes share. Change details with "with".</summary>
public static class EffectLayers
{
    /// <summary>
    /// Colours are packed as 0xRRGGBB, so Fire is red ff, green 6a, blue 1c. As public constants
    /// they are copied into other assemblies when those are compiled, which must be rebuilt to see
    /// a new value.
    /// </summary>
    public const uint White = 0xffffff, Amber = 0xffae2c, Fire = 0xff6a1c, Ember = 0xffc23a,
        Ice = 0x38b0ff, Frost = 0xb8f0ff,
        Venom = 0x86d92c, Murk = 0x7a3fb8, Spark = 0xffd21e, Holy = 0xffe27a, Dark = 0x8a3cf0, Blood = 0xe8203a,
        Steel = 0x5f92e0, Dust = 0xd8bd92, Smoke = 0x6a5a78, Calm = 0x2fb8ff, Mint = 0x52e08a;

    /// <summary>A cut-out flash that hollows out.</summary>
    public static Layer Pop(Shape shape, float size, uint color, float life = .2f, float from = 0) =>
        new(Form.Sprite, shape, size, life, color)
        {
            From = from, Grow = .55f, GrowTo = 1.12f, Turn = EffectPlayer.Any, Vary = 0
        };
    /// <summary>
    /// Cover is 0, so share, which goes into Bright, alone sets how strong the glow is. There is no
    /// start time among the parameters; a later start needs From set through "with".
    /// </summary>
    public static Layer Glow(float size, uint color, float life = .25f, float share = .30f) =>
        new(Form.Sprite, Shape.Glow, size, life, color) { Cover = 0, Bright = share, Fade = Fade.Out, Vary = 0 };
    /// <summary>
    /// Differs from Pop in its fixed ring shape and its smaller start: .25 to 1.1 is a growth of
    /// 4.4 times, against about 2 times for Pop's .55 to 1.12.
    /// </summary>
    public static Layer Wave(float size, uint color, float life = .28f, float from = 0) =>
        new(Form.Sprite, Shape.Ring, size, life, color)
        {
            From = from, Grow = .25f, GrowTo = 1.1f, Turn = EffectPlayer.Any, Vary = 0
        };
    /// <summary>The same on the ground.</summary>
    public static Layer Ripple(float size, uint color, float life = .4f, float from = 0) =>
        new(Form.Flat, Shape.Ring, size, life, color) { From = from, Grow = .2f, GrowTo = 1, Vary = 0 };
    /// <summary>
    /// The parameter fast is the top of the speed range and 40 percent of it is the bottom. Blast
    /// passes size * 10, so a blast of size 1.6 gives 16 and a range of 6.4 to 16. Life is fixed at
    /// .30.
    /// </summary>
    public static Layer Sparks(int count, uint color, float fast = 8, float size = .055f) =>
        new(Form.Dart, Shape.Streak, size, .30f, color) { Count = count, Burst = fast * .4f, BurstTo = fast,
            Fall = 12, Drag = 2, Stretch = 4.5f,
            GrowTo = .3f, Quick = false, Vary = .4f, Fade = Fade.None };
    /// <summary>
    /// Also the base of Roll, which replaces the speeds, Drag and Offset but keeps the Area, Front,
    /// growth and .55 life set here. Retuning those changes rolling dust as well.
    /// </summary>
    public static Layer Puffs(int count, uint color, float size = .26f, float fast = 1.6f, float life = .55f) =>
        new(Form.Sprite, Shape.Puff, size, life, color) { Count = count, Burst = fast * .4f, BurstTo = fast,
            Drag = 3, Grow = .45f, GrowTo = 1.08f,
            Turn = 0, Vary = .35f, Area = new(.12f, .06f, .1f), Front = .3f };
    /// <summary>Dust that rolls outwards over the ground.</summary>
    public static Layer Roll(int count, uint color, float around, float fast, float size = .2f) =>
        Puffs(count, color, size) with
        {
            Around = around, Burst = fast * .7f, BurstTo = fast, Offset = new(0, .08f, 0),
            Speed = new(0, .35f, 0), Drag = 4
        };
    /// <summary>
    /// One speed drives two motions: fast itself goes straight up through Speed, while .3 to .6 of
    /// it goes into the burst. The default 4 gives 4 upwards and a burst of 1.2 to 2.4.
    /// </summary>
    public static Layer Chunks(int count, uint color, float size = .14f, float fast = 4) =>
        new(Form.Rock, Shape.Plain, size, .7f, color) { Count = count, Burst = fast * .3f, BurstTo = fast * .6f,
            Speed = new(0, fast, 0), Fall = 14,
            Spin = 9, Turn = EffectPlayer.Any, GrowTo = .5f, Quick = false, Fade = Fade.None };
    /// <summary>
    /// Pieces start at any angle and tumble. Recipes whose shapes should stay upright, such as
    /// skulls or flames, therefore set both Turn and Spin back to 0; resetting only one leaves the
    /// other at work.
    /// </summary>
    public static Layer Flying(Shape shape, int count, uint color, float size, float fast, float life = .45f) =>
        new(Form.Sprite, shape, size, life, color) { Count = count, Burst = fast * .5f, BurstTo = fast, Drag = 3,
            Turn = EffectPlayer.Any, Spin = 3,
            GrowTo = .35f, Quick = false, Vary = .4f, Fade = Fade.None };
    /// <summary>Keeps rising out of a place while the effect lasts.</summary>
    public static Layer Rising(Shape shape, float rate, uint color, float size, float fast = 1, float life = .7f) =>
        new(Form.Sprite, shape, size, life, color)
        {
            Rate = rate, Speed = new(0, fast, 0), Area = new(.25f, .1f, .2f), Vary = .4f,
            GrowTo = .5f, Quick = false, Front = .25f
        };
    /// <summary>
    /// Life 0 ties the layer to the length of the recipe, so the recipe must set Time. Equal Grow
    /// and GrowTo keep the size steady; recipes that want the mark to open override Grow. Name the
    /// cover argument when spin is left out, or the number lands in spin.
    /// </summary>
    public static Layer Ground(Shape shape, float size, uint color, float spin = 0, float cover = 1) =>
        new(Form.Flat, shape, size, 0, color) { Spin = spin, Cover = cover, Vary = 0, Grow = 1, GrowTo = 1 };
    /// <summary>Stays at the effect's place as long as it lasts.</summary>
    public static Layer Held(Shape shape, float size, uint color) =>
        new(Form.Sprite, shape, size, 0, color) { Vary = 0, Front = .35f };
    /// <summary>
    /// The radius goes into the layer's size and the height into Stretch. Mind the order of the
    /// last two arguments: share comes before life, so a lone fifth number changes brightness and
    /// leaves life at 0, lasting as long as the effect.
    /// </summary>
    public static Layer Curtain(float radius, float height, uint color, float share = .42f, float life = 0) =>
        new(Form.Wall, Shape.Curtain, radius, life, color)
        {
            Stretch = height, Cover = .5f, Bright = share, Vary = 0, Fade = Fade.Out
        };
    /// <summary>
    /// The first number is the width of the trail, not its length. Life is 0, so a recipe using it
    /// needs Time; shape comes last because most callers keep the default.
    /// </summary>
    public static Layer Wake(float width, uint color, Shape shape = Shape.Thrust) =>
        new(Form.Wake, shape, width, 0, color) { Vary = 0, Cover = .85f };

    /// <summary>A blast in three steps: white heart, burning cloud, smoke that stays.</summary>
    public static Layer[] Blast(float size, uint color, uint cloud, uint smoke, params Layer[] more) =>
    [
        Ripple(size * 1.5f, color, .38f), Glow(size * .7f, color, .14f, .4f), .. more,
        Puffs(4, smoke, size * .28f, size * 2.6f, .7f) with
        {
            Speed = new(0, .9f, 0), Area = new(size * .35f, size * .2f, .2f)
        },
        Puffs(5, cloud, size * .28f, size * 4.2f,
            .42f) with { ColorTo = smoke, Area = new(size * .25f, size * .2f, .2f) },
        Pop(Shape.Splinter, size * 1.05f, color, .22f), Pop(Shape.Burst, size * .7f, White, .13f),
        Sparks(10, color, size * 10, .06f),
    ];

    /// <summary>A chain that has flown out ahead and is drawn back.</summary>
    public static IEnumerable<Layer> Links(uint color) =>
        Enumerable.Range(0, 13).Select(i => (i, Ring: i % 2 == 0)).Select(link =>
            new Layer(Form.Sprite, link.Ring ? Shape.Ring : Shape.Bubble,
                link.Ring ? .20f : .13f, .16f + .018f * link.i, color)
            {
                Offset = new(.6f + .36f * link.i, .72f, 0), Speed = new(-9, 0, 0),
                Stretch = link.Ring ? .7f : .5f, Vary = 0, Fade = Fade.None
            });
}
