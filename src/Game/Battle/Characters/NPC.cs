using Brightmere.Engine;

namespace Brightmere.Game;

public delegate void delegateOnKill();

/// <summary>A monster. Its object is used again after its death.</summary>
public sealed partial class NPC : CommonChar
{
    public event delegateOnKill? OnKill;
    /// <summary>Its death counts for the stage's end.</summary>
    public bool IsKeyMob { get; set; }
    public int MobIndex { get; private set; }
    /// <summary>Its body is back in the pool.</summary>
    public bool IsCompleteDespawn;

    public bool InitData(int index) => OnKill is null;
    public void SpawnAnim() { }
}
