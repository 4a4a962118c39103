/*
 * Plays a list of written steps on one node, each step driving a position, rotation, scale or
 * alpha tween towards its value. EventData.Parse turns a line of text into a step, and OnCreate
 * readies a disabled tween for each kind the list holds. Begin and SequentiallyBegin both start
 * the routine Run, which starts a step, waits out its duration, and at the end calls the delegate
 * kept in a field that all runs share.
 */
using System.Globalization;
using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

public enum EventDataType { Position, Rotation, Scale, Alpha }

/// <summary>Moves, turns, scales and fades its object through written steps: all in their order,
/// or a chosen one.</summary>
public sealed class UISequenceTweenEvent : Component
{
    List<EventData> _listEventData = [];
    DefaultDelegate? _delegateTweenEnd;

    protected override void OnCreate()
    {
        foreach (var step in _listEventData)
            switch (step.eventType)
            {
                case EventDataType.Position: Hold<TweenPosition>(); break;
                case EventDataType.Rotation: Hold<TweenRotation>(); break;
                case EventDataType.Scale: Hold<TweenScale>(); break;
                case EventDataType.Alpha: Hold<TweenAlpha>(); break;
            }
    }

    /// <summary>
    /// Adds a tween only where the node has none of that type, so two Scale steps lead to one
    /// TweenScale. It is disabled at once, as no step has been asked for yet.
    /// </summary>
    void Hold<T>()
        where T : Tween, new()
    { if (Node.GetComponent<T>() == null) Node.AddComponent<T>().Enabled = false; }

    /// <summary>Runs one step; an index that has none does nothing and calls nobody.</summary>
    public void Begin(int eventIndex, DefaultDelegate? delegateTweenEnd)
    {
        // The cast turns a negative index into a huge one (-1 becomes 4294967295), so one
        // comparison rejects both ends of the range.
        if ((uint)eventIndex < _listEventData.Count)
            StartRoutine(Run(eventIndex, eventIndex + 1, false, delegateTweenEnd));
    }

    /// <summary>
    /// An empty list skips the loop in Run, but the delegate is still called after the closing
    /// wait.
    /// </summary>
    public void SequentiallyBegin(DefaultDelegate? delegateTweenEnd) =>
        StartRoutine(Run(0, _listEventData.Count, true, delegateTweenEnd));

    IEnumerator<Wait> Run(int first, int end, bool frameMore, DefaultDelegate? finished)
    {
        _delegateTweenEnd = finished;
        for (int i = first; i < end; i++)
        {
            // The wait below equals the step's own duration, so steps of 0.15 and 0.3 seconds
            // start at 0 and about 0.15.
            Start(_listEventData[i]);
            yield return Wait.Seconds(_listEventData[i].duration);
        }
        if (frameMore) yield return Wait.Seconds(0);
        // a later run may have brought its own
        _delegateTweenEnd?.Invoke();
    }

    void Start(EventData step)
    {
        Tween tween = step.eventType switch
        {
            EventDataType.Position => TweenPosition.Begin(Node, step.duration, step.value),
            EventDataType.Rotation => TweenRotation.Begin(Node, step.duration, step.value),
            EventDataType.Scale => TweenScale.Begin(Node, step.duration, step.value),
            _ => TweenAlpha.Begin(Node, step.duration, step.value.X)
        };
        (tween.Curve, tween.GameTime) = (step.animationCurve, true);
    }

    /// <summary>A step of a movement. Authors write it as "Scale 1.2 1.2 1 0.15 Back": what,
    /// its value (one number for an alpha), seconds, and the ease.</summary>
    public sealed class EventData
    {
        public EventDataType eventType;
        /// <summary>Where it leads; an alpha stands in x.</summary>
        public Vector3 value;
        public float duration;
        public AnimationCurve animationCurve = AnimationCurve.EaseInOut(0, 0, 1, 1);

        /// <summary>
        /// Numbers are read with the invariant culture whatever provider is passed, so "0.15" means
        /// the same on every device.
        /// </summary>
        public static EventData Parse(string text, IFormatProvider? _)
        {
            string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var type = Enum.Parse<EventDataType>(words[0], ignoreCase: true);
            // Sets where the seconds stand: "Scale 1.2 1.2 1 0.15 Back" has them in words[4] and
            // the ease in words[5], "Alpha 0 0.3" has them in words[2].
            int numbers = type == EventDataType.Alpha ? 1 : 3;
            if (words.Length < numbers + 2)
                throw new FormatException($"\"{text}\" needs {numbers} numbers and the seconds");
            float Number(int at) => float.Parse(words[at], CultureInfo.InvariantCulture);
            var step = new EventData
            {
                eventType = type,
                value = numbers == 1 ? new(Number(1), 0, 0) : new(Number(1), Number(2), Number(3)),
                duration = Number(numbers + 1)
            };
            // The ease is optional; without it the step keeps the ease-in-out curve it was created
            // with.
            if (words.Length > numbers + 2)
                step.animationCurve = CurveOf(Enum.Parse<Ease>(words[numbers + 2], ignoreCase: true));
            return step;
        }

        /// <summary>
        /// Samples the ease at 21 even points from 0 to 1, 0.05 apart; the float divisor keeps i /
        /// 20f from being cut to a whole number.
        /// </summary>
        static AnimationCurve CurveOf(Ease ease) =>
            AnimationCurve.Through([.. Enumerable.Range(0, 21).Select(i => (i / 20f, Tween.Shape(ease, i / 20f)))]);
    }
}
