using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>
/// A short effect over a screen: steps of particles and sounds, each after its delay.
/// Its object is hidden until it plays and again when its time is over.
/// </summary>
public sealed class ExUIEffect : Component
{
    float _duration = 1;
    UIFXStuff[] _fx = [];
    DefaultDelegate? _callbackOnFinished;

    /// <summary>Seconds until it hides itself.</summary>
    public float Duration => _duration;

    /// <summary>Starts anew; a play that is still under way is forgotten with its callback.
    /// Gives the length of the last step's particles.</summary>
    public float Play(DefaultDelegate? callbackOnFinished)
    {
        // switching off ends all its routines
        Node.SetActive(false);
        Node.SetActive(true);
        _callbackOnFinished = callbackOnFinished;
        float length = 0;
        foreach (var step in _fx)
        {
            length = step.Fx != null ? step.Fx.GetDuration() : 0;
            Log.Info($"##[Info] animDuration : {length}");
            StartRoutine(RunStep(step));
        }
        StartRoutine(Finish());
        return length;
    }

    /// <summary>Hides it at once and calls nobody.</summary>
    public void Stop()
    {
        foreach (var step in _fx) if (step.Fx != null) step.Fx.Stop();
        Node.SetActive(false);
    }

    IEnumerator<Wait> RunStep(UIFXStuff step)
    {
        if (step.Fx != null) step.Fx.Stop();
        yield return Wait.Seconds(step.DelayTime);
        if (step.Snd != null) AudioMgr.Inst.EFMPlay(step.Snd.AudioClip, step.Snd.Volume);
        if (step.Fx != null) step.Fx.Play();
    }

    IEnumerator<Wait> Finish()
    {
        yield return Wait.Seconds(_duration);
        StopAllRoutines();
        _callbackOnFinished?.Invoke();
        Node.SetActive(false);
    }
}
