using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Gives a widget a sound of its own for a touch, or for its appearance.</summary>
public sealed class PlayAudioClip : Component
{
    public enum Trigger { OnClick, OnMouseOver, OnMouseOut, OnPress, OnRelease, Custom, WhenEnabled }

    const string Common = "common_button";

    /// <summary>The name of a sound of the interface; empty or "$" for the common one.</summary>
    string _audioClip = "";
    Trigger _trigger = Trigger.OnClick;
    float _volume = 1;
    readonly float _startDelay;
    bool mIsOver;

    bool CanPlay => Enabled && Node.GetComponent<Button>() is not { Interactive: false };

    protected override void OnEnable() { if (_trigger == Trigger.WhenEnabled) Play(); }

    void OnClick() { if (_trigger == Trigger.OnClick && CanPlay) Play(); }
    void OnHover(bool isOver) => Change(isOver, Trigger.OnMouseOver, Trigger.OnMouseOut);
    void OnPress(bool isPressed) => Change(isPressed, Trigger.OnPress, Trigger.OnRelease);
    void OnSelect(bool isSelected) { if (!isSelected) OnHover(false); }

    void Change(bool on, Trigger begins, Trigger ends)
    {
        if (_trigger == begins)
        {
            if (mIsOver == on) return;
            mIsOver = on;
        }
        if (CanPlay && _trigger == (on ? begins : ends)) Play();
    }

    /// <summary>Plays it now, after its delay.</summary>
    public void Play() { if (_startDelay > 0) StartRoutine(PlayLater()); else Sound(); }

    IEnumerator<Wait> PlayLater()
    {
        yield return Wait.Seconds(_startDelay);
        Sound();
    }

    void Sound() =>
        AudioMgr.Inst.EFMPlay("Sound/UI/" + (_audioClip is "" or "$" ? Common : _audioClip), ".wav", _volume);
}
