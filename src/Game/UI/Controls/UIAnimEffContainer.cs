using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Plays a screen's named clips, whose calls start effects, and leaves the screen in the clip's last or
/// first pose.</summary>
public sealed class UIAnimEffContainer : Component
{
    /// <summary>The last play of a clip; RevertAnim ends it in the first pose.</summary>
    sealed record UIAnimEffData(Routine? Process, DefaultDelegate? CallBack, bool RevertAnim);

    Animation _animation = null!;
    List<ExUIEffect> _effectList = [];
    readonly Dictionary<string, UIAnimEffData> _processingDic = [];
    /// <summary>Effects that the clips must not start.</summary>
    public List<ExUIEffect> ExceptEffectList = [];

    /// <summary>Forgets whatever played the last time the screen was open.</summary>
    public void Init()
    {
        _animation.Stop();
        _processingDic.Clear();
        StopAllRoutines();
        foreach (var effect in _effectList) effect.Stop();
    }

    /// <summary>Gives the clip's length in seconds.</summary>
    public float Play(string animName, DefaultDelegate? callback, bool revertAnim)
    {
        float length = _animation.Length(animName);
        _processingDic[animName] = new(StartRoutine(Run(animName, length)), callback, revertAnim);
        return length;
    }

    IEnumerator<Wait> Run(string animName, float length)
    {
        _animation.Play(animName);
        yield return Wait.Seconds(length);
        ForceStop(animName);
    }

    /// <summary>Ends a clip at once, as if its time were over.</summary>
    public void ForceStop(string animName)
    {
        if (!_processingDic.Remove(animName, out var play)) return;
        StopRoutine(play.Process);
        _animation.Sample(animName, play.RevertAnim ? 0 : 1);
        play.CallBack?.Invoke();
    }

    /// <summary>Called by the clips.</summary>
    public void AnimEvent(int index)
    {
        if ((uint)index < _effectList.Count && !ExceptEffectList.Contains(_effectList[index]))
            _effectList[index].Play(null);
    }
}
