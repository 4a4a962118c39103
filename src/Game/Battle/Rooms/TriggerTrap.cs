/*
 * Tags its node as a trigger on creation and keeps the first touch in _isOnTrigger, so that later
 * touches return at once.
 */
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Knows that somebody has stepped on it.</summary>
public sealed class TriggerTrap : Component
{
    readonly float _duration;
    bool _isOnTrigger;

    protected override void OnCreate() => Node.Tag = TriggerBox.Tag;

    void OnTrigger(Node toucher)
    {
        if (_isOnTrigger) return;
        _isOnTrigger = true;
        if (_duration > 0) CallLater(nameof(TrapOff), _duration);
    }

    void TrapOff() { }
}
