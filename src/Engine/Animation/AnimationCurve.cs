namespace Brightmere.Engine;

/// <summary>A curve's point: its value and how steeply the curve comes in and goes out.</summary>
public readonly record struct Keyframe(float Time, float Value, float InTangent = 0, float OutTangent = 0);

/// <summary>A value that changes over time on a smooth path through its keys,
/// and stays constant outside of them.</summary>
public sealed class AnimationCurve(params Keyframe[] keys)
{
    /// <summary>In the order of their times.</summary>
    public Keyframe[] Keys { get; } = [.. keys.OrderBy(k => k.Time)];
    public int Length => Keys.Length;
    /// <summary>The time of the last key; 0 without keys.</summary>
    public float EndTime => Keys.Length > 0 ? Keys[^1].Time : 0;

    /// <summary>A straight line between two points.</summary>
    public static AnimationCurve Linear(float time, float value, float endTime, float endValue)
    {
        float slope = (endValue - value) / (endTime - time);
        return new(new(time, value, slope, slope), new(endTime, endValue, slope, slope));
    }

    /// <summary>A straight path through points of time and value.</summary>
    public static AnimationCurve Through(params (float time, float value)[] points)
    {
        var keys = new Keyframe[points.Length];
        float Slope(int i) => i < 0 || i + 1 >= points.Length ? 0
            : (points[i + 1].value - points[i].value) / (points[i + 1].time - points[i].time);
        for (int i = 0; i < keys.Length; i++) keys[i] = new(points[i].time, points[i].value, Slope(i - 1), Slope(i));
        return new(keys);
    }

    /// <summary>Templates write "0 0, 0.3 1, 1 0": points of time and value.</summary>
    public static AnimationCurve Parse(string text, IFormatProvider? format) =>
        Through([.. text.Split(',')
            .Select(point => point.Trim().Split(' ') is [var time, var value]
                ? (float.Parse(time, format), float.Parse(value, format))
                : throw new FormatException("must be points of time and value"))]);

    /// <summary>Leaves and arrives softly.</summary>
    public static AnimationCurve EaseInOut(float time, float value, float endTime, float endValue) =>
        new(new(time, value), new(endTime, endValue));

    public float Evaluate(float time)
    {
        var keys = Keys;
        if (keys.Length == 0) return 0;
        if (time <= keys[0].Time) return keys[0].Value;
        if (time >= keys[^1].Time) return keys[^1].Value;
        int next = 1;
        while (keys[next].Time < time) next++;
        ref readonly Keyframe a = ref keys[next - 1], b = ref keys[next];
        float span = b.Time - a.Time;
        if (span <= 0 || float.IsInfinity(a.OutTangent) || float.IsInfinity(b.InTangent)) return a.Value; // a step
        float t = (time - a.Time) / span, t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * span * a.OutTangent + (3 * t2 - 2 * t3) * b.Value
            + (t3 - t2) * span * b.InTangent;
    }
}
