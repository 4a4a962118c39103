using Brightmere.Engine;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>A line of a world boss's ranking. It shows nothing yet.</summary>
public partial class UIScrollWorldBossRanker : UIScrollListBase
{
    public void Init(Node? parent, int index, WorldBoss_UserInfo user) { }
}
