using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The fight against the day's great boss. It shows nothing yet.</summary>
public sealed partial class UIWorldBossInfo : Component
{
    public void Init() { }
    public void StartGame(DefaultDelegate? onTimeUp) { }
    public void OnSpawnBoss(CommonChar boss) { }
    public void OnDamage(CommonChar victim, float damage) { }
}
