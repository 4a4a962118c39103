using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The bar that plays a stage again and again. It doesn't count down yet.</summary>
public partial class UIRepeatBattle : Component
{
    public void StartRepeatBattle(GameData.StageData? stageData) => Log.Info("UIRepeatBattle.StartRepeatBattle");
    public void EnableBoxCollider(bool isEnable) { }
}
