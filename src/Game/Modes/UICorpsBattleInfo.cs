using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The counts of a warband's battle. It shows none yet.</summary>
public sealed partial class UICorpsBattleInfo : Component
{
    public int GoldCount { get; private set; }
    public void Init() => GoldCount = 0;
    public void StartGame(DefaultDelegate? onTimeUp) { }
    public void OnNPCKill() { }
}
