using System.Globalization;
using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

public enum EventDataType { Position, Rotation, Scale, Alpha }

/// <summary>A step of a movement. Authors write it as "Scale 1.2 1.2 1 0.15 Back": what, its value (one number for an alpha), seconds, and the ease.</summary>
public sealed class EventData
{
    public EventDataType eventType;
    /// <summary>Where it leads; an alpha stands in x.</summary>
    public Vector3 value;
    public float duration;
    public AnimationCurve animationCurve = AnimationCurve.EaseInOut(0, 0, 1, 1);

    public static EventData Parse(string text, IFormatProvider? _)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var type = Enum.Parse<EventDataType>(words[0], ignoreCase: true);
        int numbers = type == EventDataType.Alpha ? 1 : 3;
        if (words.Length < numbers + 2) throw new FormatException($"\"{text}\" needs {numbers} numbers and the seconds");
        float Number(int at) => float.Parse(words[at], CultureInfo.InvariantCulture);
        var step = new EventData { eventType = type, value = numbers == 1 ? new(Number(1), 0, 0) : new(Number(1), Number(2), Number(3)), duration = Number(numbers + 1) };
        if (words.Length > numbers + 2) step.animationCurve = CurveOf(Enum.Parse<Ease>(words[numbers + 2], ignoreCase: true));
        return step;
    }

    static AnimationCurve CurveOf(Ease ease) => AnimationCurve.Through([.. Enumerable.Range(0, 21).Select(i => (i / 20f, Tween.Shape(ease, i / 20f)))]);
}
