using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>What a kind of battle shows beside the usual: its time, and what the player has reached in it.</summary>
public abstract class StagePanel : Component
{
    public abstract void Init();
    /// <summary>The fight begins. Who is told of the end of its time ends it.</summary>
    public abstract void StartGame(DefaultDelegate? onTimeUp);
    public virtual void OnNPCKill() { }
    public virtual void OnDamage(CommonChar victim, float damage) { }
    /// <summary>A boss has come. True when the panel shows his life itself.</summary>
    public virtual bool OnSpawnBoss(CommonChar boss) => false;
}
