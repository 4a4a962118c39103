using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Gives its object back to the pool after some seconds.</summary>
public sealed class PassingMark : Component
{
    public float Seconds = 2.5f;

    protected override void OnEnable() { CancelCalls(nameof(Leave)); CallLater(nameof(Leave), Seconds); }
    void Leave() => Node.Recycle();
}
