using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The interface of a battle. These members only write what was asked into the log.</summary>
public partial class InGameUIHandler : ComponentSingleton<InGameUIHandler>
{
    public void OnEvent_BackButton() => Log.Info("InGameUIHandler.OnEvent_BackButton");
    public void OnButtonStagePause(DelegateBool? onFinish) => Log.Info("InGameUIHandler.OnButtonStagePause");
    public void ShowBadgeChat(int count) => Log.Info("InGameUIHandler.ShowBadgeChat");
    public void OnDamageToNPC(CommonChar victim, float damage) { }
    public void OnNPCKill() { }
    public void ShowBossUI(bool show, CommonChar? boss) { }
    public void ShowBossName(NPC boss) { }
    public void SetBossNameColorAsFury() { }
    public void SetBossNameColorAsNormal() { }
    public void ForcedFinishHpBarShadow() { }
}
