using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Gives a pooled object back some seconds after it was switched on.</summary>
public sealed class AutoDestroy : Component
{
    public float DestroyAfterTime = 1;

    protected override void OnEnable() => StartRoutine(Run());

    IEnumerator<Wait> Run()
    {
        yield return Wait.Seconds(DestroyAfterTime);
        Node.Recycle();
    }
}
