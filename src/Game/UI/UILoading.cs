using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The loading screen. Its bar doesn't run yet.</summary>
public partial class UILoading : Component
{
    public IEnumerator<Wait> processProgress(float duration, float startGaugeValue) { yield break; }
}
