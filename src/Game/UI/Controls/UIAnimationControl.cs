using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Plays a clip of its object whenever the object gets or loses the choice.</summary>
public sealed class UIAnimationControl : Component
{
    Animation? _animation;
    bool _state;

    protected override void OnCreate() => _animation = Node.GetComponent<Animation>();

    public void Select(bool on)
    {
        if (_state == on) return;
        _state = on;
        if (_animation != null) _animation.Play(on ? "ch_select_on" : "ch_select_off");
    }
}
