using Brightmere.Engine;
using static Brightmere.Effects.EffectLayers;

namespace Brightmere.Effects;

/// <summary>What a body carries while a status lasts. Play on an actor, stop when it ends.</summary>
public static class Statuses
{
    static Layer Circling(Shape shape, int count, uint color, float size, float radius = .30f) =>
        new(Form.Sprite, shape, size, 0, color)
        {
            Count = count, Orbit = radius, Pace = .75f, Offset = new(0, 1.08f, 0), Front = 0, Vary = 0
        };

    public static readonly Recipe
        Stunned = new("stunned",
            Circling(Shape.Star, 4, Spark, .125f),
            new Layer(Form.Sprite, Shape.Ring, .32f, 0, Spark)
            {
                Offset = new(0, 1.08f, 0), Stretch = .22f, Vary = 0, Cover = .4f, Front = 0
            })
        { Time = -1, Sound = "stun" },
        Frozen = new("frozen",
            Ground(Shape.Glow, .8f, Ice, cover: 0),
            new Layer(Form.Crystal, Shape.Plain, .62f, 0, 0x38a8f0)
                { Count = 5, Around = .34f, Lean = .42f, Stretch = 1.15f, Grow = .2f, Vary = .35f, Cover = .93f },
            new Layer(Form.Crystal, Shape.Plain, 1.95f, 0,
                0x58bcff) { Stretch = .62f, Cover = .34f, Bright = .34f, Vary = 0 },
            Held(Shape.Glint, .2f, White) with { Offset = new(-.2f, .75f, 0), Beat = .7f, Spin = .5f, Turn = .1f },
            Rising(Shape.Flake, 5, Frost, .09f, -.3f, 1) with { Offset = new(0, .8f, 0), Area = new(.4f, .3f, .3f) })
        { Time = -1, Sound = "freeze", Tint = 0x6fd2ff, TintShare = .62f },
        Poisoned = new("poisoned", Rising(Shape.Bubble, 7, Venom, .10f, .7f, .9f) with
        {
            Offset = new(0, .65f, 0), Area = new(.28f, .3f, .2f), GrowTo = 1.3f
        },
            Rising(Shape.Skull, .9f, Venom, .17f, .45f, 1.1f) with
            {
                Offset = new(0, 1.05f, 0), Area = default, GrowTo = 1.2f, Fade = Fade.Swell
            },
            Rising(Shape.Drop, 3, Murk, .07f, -.8f, .5f) with { Offset = new(0, .5f, 0) })
        { Time = -1, Sound = "poison", Tint = 0x6cc02a, TintShare = .09f, TintBeat = .8f },
        Burning = new("burning", Rising(Shape.Flame, 28, Fire, .17f, 1.1f,
            .42f) with { Offset = new(0, .48f, 0), Area = new(.30f, .44f, .3f) },
            Rising(Shape.Glow, 7, Ember, .06f, 1.9f) with { Cover = 0, Offset = new(0, .6f, 0), Bright = 1 })
        { Time = -1, Sound = "burn", Tint = 0xff5a1c, TintShare = .14f, TintBeat = 3 },
        Confused = new("confused",
            Circling(Shape.Question, 2, 0xf02ab0, .17f, .38f),
            Held(Shape.Spiral, .21f, 0x9a30f0) with { Offset = new(0, 1.16f, 0), Spin = -5, Turn = .1f })
        { Time = -1, Sound = "confuse", Tint = 0xd080ff, TintShare = .2f, TintBeat = 1 },
        Invincible = new("invincible",
            Held(Shape.Shell, .66f, 0xffb81e) with
            {
                Offset = new(0, .52f, 0), Stretch = 1.12f, Beat = 1, Bright = .8f
            },
            Ground(Shape.Ring, .75f, Holy, 1.5f),
            Rising(Shape.Glint, 9, Holy, .12f, .5f, .5f) with { Offset = new(0, .5f, 0), Area = new(.45f, .45f, .2f) })
        { Time = -1, Sound = "invincible", Tint = 0xffe890, TintShare = .45f, TintBeat = 2 },
        Angry = new("angry", Held(Shape.Anger, .19f, 0xf01028) with
        {
            Offset = new(.30f, 1.06f, 0), Beat = 2.5f, Turn = .25f, Front = .7f
        },
            Rising(Shape.Puff, 5, 0xffb0a0, .10f, .8f, .5f) with
            {
                Offset = new(0, 1.0f, 0), Area = new(.25f, .02f, .1f), GrowTo = 1.4f
            })
        { Time = -1, Sound = "angry", Tint = 0xff2a20, TintShare = .36f, TintBeat = 2 };

    public static readonly Recipe[] All = [Stunned, Frozen, Poisoned, Burning, Confused, Invincible, Angry];
}
