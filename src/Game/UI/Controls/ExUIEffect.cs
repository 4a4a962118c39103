using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>An effect over a screen. It only keeps its time yet.</summary>
public partial class ExUIEffect : Component
{
    float _duration = 1;
    public float Duration => _duration;

    public float Play(DefaultDelegate? callbackOnFinished)
    {
        Node.SetActive(false);
        Node.SetActive(true);
        StartRoutine(Finish(callbackOnFinished));
        return 0;
    }

    IEnumerator<Wait> Finish(DefaultDelegate? finished)
    {
        yield return Wait.Seconds(_duration);
        finished?.Invoke();
        Node.SetActive(false);
    }

    public void Stop() => Node.SetActive(false);
}
