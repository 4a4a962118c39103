using System.Numerics;

namespace Brightmere.Engine;

/// <summary>How a layer's bits are drawn.</summary>
public enum Form
{
    /// <summary>Faces the eye.</summary>
    Sprite,
    /// <summary>Faces the eye and points along its speed.</summary>
    Dart,
    /// <summary>Lies on the ground; size is its radius.</summary>
    Flat,
    /// <summary>A curtain of light around a circle on the ground.</summary>
    Wall,
    /// <summary>A jagged ribbon from the effect's place to its target.</summary>
    Bolt,
    /// <summary>The tapered path of a moving effect; size is its width.</summary>
    Wake,
    Crystal, Rock, Ball,
}

public enum Fade { Out, Wear, Swell, None }

/// <summary>One kind of bits of an effect: where and when they appear, how they move, grow and fade.</summary>
public sealed record Layer(Form Form, Shape Shape, float Size, float Life, uint Color)
{
    /// <summary>Seconds after the start; a Rate keeps them coming for a while (0:
    /// as long as the effect lasts).</summary>
    public float From, Rate, For;
    public int Count = 1;
    /// <summary>Place, in body heights upwards, and the half size of the space they appear in.</summary>
    public Vector3 Offset, Area;
    /// <summary>Appear on a circle of this radius, turned by the golden angle so that they spread evenly.</summary>
    public float Around;
    /// <summary>Common speed, then speed away from the middle (least and most).</summary>
    public Vector3 Speed;
    public float Burst, BurstTo;
    public float Fall, Drag, Turn, Spin;
    /// <summary>Random share of size and life.</summary>
    public float Vary = .25f;
    /// <summary>Size at birth and at the end, in shares; Quick growth slows down.</summary>
    public float Grow = 1, GrowTo = 1; public bool Quick = true;
    public float Stretch = 1;
    public uint ColorTo;
    /// <summary>1 covers what is behind, 0 only adds light.</summary>
    public float Cover = 1, Bright = 1;
    public Fade Fade = Fade.Wear;
    /// <summary>Moves with the effect; a Life of 0 lasts as long as the effect does.</summary>
    public bool Tied;
    /// <summary>Circles the middle: radius, turns a second, and after-images.</summary>
    public float Orbit, Pace; public int Ghosts;
    /// <summary>Beats with this many times a second.</summary>
    public float Beat, Flap;
    /// <summary>Units towards the eye, to stay in front of bodies.</summary>
    public float Front = .5f;
    /// <summary>Leans outwards (bodies that stand around a middle).</summary>
    public float Lean;
    /// <summary>Turns with the side that the effect looks to.</summary>
    public bool Sided;
}

/// <summary>An effect: its layers, and what else the player feels.</summary>
public sealed record Recipe(string Name, params Layer[] Layers)
{
    /// <summary>From this height, in body heights, a layer is a sign above the head.</summary>
    public const float HeadHigh = 1;

    /// <summary>What plays instead where the same has just begun: a blow that strikes many stays clear.</summary>
    public Recipe? Again;
    /// <summary>Seconds that the world stands still.</summary>
    public float Pause;
    /// <summary>Camera movement in hundredths of a unit.</summary>
    public float Shake;
    public string Sound = "";
    /// <summary>Seconds until it ends by itself; 0 for as long as its layers, below 0 until it is stopped.</summary>
    public float Time;
    /// <summary>Tint of the body that carries it: colour and strength, and beats a second.</summary>
    public uint Tint; public float TintShare, TintBeat;
    /// <summary>Above 0, the weapon of the body that carries it draws trails so many times as wide,
    /// in the effect's tint.</summary>
    public float Edge;
    /// <summary>How far the place darkens meanwhile, up to 1, so that fighters and their magic stand out.</summary>
    public float Dusk;

    /// <summary>Seconds in which new bits come out, when no Time is set.</summary>
    public readonly float Sending = Layers.Select(l => l.From + l.For).DefaultIfEmpty().Max();
    /// <summary>How long a bit may live: what is still to be seen after the effect was stopped.</summary>
    public readonly float LongestLife = Layers.Select(l => l.Life * (1 + l.Vary * .5f)).DefaultIfEmpty().Max();
    /// <summary>Seconds from the start until nothing is left; below 0 for those that last until they
    /// are stopped.</summary>
    public float Length => Time < 0 ? -1 : (Time > 0 ? Time : Sending) + LongestLife;
    internal readonly bool Overhead = Layers.Any(l => l.Offset.Y >= HeadHigh && l.Offset.Y < 1.6f);
}
