using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Moves, turns, scales and fades its object through written steps: all in their order, or a chosen one.</summary>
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

    void Hold<T>() where T : Tween, new() { if (Node.GetComponent<T>() == null) Node.AddComponent<T>().Enabled = false; }

    /// <summary>Runs one step; an index that has none does nothing and calls nobody.</summary>
    public void Begin(int eventIndex, DefaultDelegate? delegateTweenEnd) { if ((uint)eventIndex < _listEventData.Count) StartRoutine(Run(eventIndex, eventIndex + 1, false, delegateTweenEnd)); }

    public void SequentiallyBegin(DefaultDelegate? delegateTweenEnd) => StartRoutine(Run(0, _listEventData.Count, true, delegateTweenEnd));

    IEnumerator<Wait> Run(int first, int end, bool frameMore, DefaultDelegate? finished)
    {
        _delegateTweenEnd = finished;
        for (int i = first; i < end; i++)
        {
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
}
