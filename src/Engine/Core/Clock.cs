namespace Brightmere.Engine;

/// <summary>The two clocks: game time, which slows and stops with the time scale, and real time.</summary>
public static class Clock
{
    /// <summary>A frame after a blocking call moves the game on by no more than this.</summary>
    public const float LongestStep = .1f;

    static double game, real;
    static DateTime? begins;

    /// <summary>How fast game time runs; 0 holds it while frames go on.</summary>
    public static float Scale { get; set; } = 1;
    /// <summary>Game seconds since the start.</summary>
    public static float Time => (float)game;
    /// <summary>Game seconds of this frame.</summary>
    public static float Delta { get; private set; }
    /// <summary>Real seconds since the start, also those that the machine has slept: after weeks a float couldn't tell
    /// one frame from the next.</summary>
    public static double RealTime => real;
    /// <summary>Real seconds of this frame, however long it was.</summary>
    public static float RealDelta { get; private set; }
    /// <summary>Real seconds of this frame for things that move on the screen: no leap after a blocking call.</summary>
    public static float SmoothDelta { get; private set; }
    public static int Frame { get; private set; }
    /// <summary>The date and hour on the player's calendar.</summary>
    public static DateTime Now => begins?.AddSeconds(real) ?? DateTime.Now;

    internal static double Game => game;

    /// <summary>Gives a play a day of its own, which its frames carry on: it goes the same way on any date.</summary>
    public static void Begin(DateTime day) => begins = day;

    internal static void Advance(float seconds)
    {
        RealDelta = MathF.Max(seconds, 0);
        SmoothDelta = MathF.Min(RealDelta, LongestStep);
        Delta = SmoothDelta * MathF.Max(Scale, 0);
        real += RealDelta;
        game += Delta;
        Frame++;
    }

    internal static void Reset() { game = real = 0; Scale = 1; Delta = RealDelta = SmoothDelta = 0; Frame = 0; }
}
