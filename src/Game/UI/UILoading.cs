using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The loading screen. It shows no tips and its bar doesn't run yet.</summary>
public partial class UILoading : Component
{
    public void InitializeProgress() { }
    public void Init() { }
    public void SelectInit(int loadingTipIndex) { }
    public void SelectedOperationInit(OPERATIONPOINT operationPoint) { }
    public void Clear() { }
    public IEnumerator<Wait> processProgress(float duration, float startGaugeValue) { yield break; }
}
