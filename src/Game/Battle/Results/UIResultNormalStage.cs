using Brightmere.Engine;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The result of a stage that was won: it reports the victory, shows what it brought, and leads on.</summary>
public sealed partial class UIResultNormalStage : Component
{
    /// <summary>What the stage gave besides equipment, each with the amount gained.</summary>
    public List<ItemInfo> ListAddItem = [];

    /// <summary>Reports the victory and shows its result. False when there is none to show.</summary>
    public bool Init() => false;
}
