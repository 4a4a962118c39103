using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A place on the field map.</summary>
public sealed partial class UISpot : Component;

/// <summary>The places of one field map.</summary>
public sealed partial class UISpotMgr : Component
{
    public void SetCurrSpot(UISpot curspot) { }
}
