using System.Numerics;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Moves its object one way or the other, as a toggle says.</summary>
public sealed class ExTweenPosition : TweenPosition
{
    Vector3 _originFrom, _originTo;

    protected override void OnCreate() => (_originFrom, _originTo, Enabled) = (From, To, false);

    public void TorlinToggle(bool isOn)
    {
        (From, To) = isOn ? (_originFrom, _originTo) : (_originTo, _originFrom);
        Restart();
    }
}
