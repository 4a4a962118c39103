using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The lobby's cache of pages and popups. It holds nothing yet.</summary>
public partial class UIWndMgr : ComponentSingleton<UIWndMgr>
{
#pragma warning disable CS0465 // not a finalizer: the interface's own word for leaving a scene
    public void Finalize() => Log.Info("UIWndMgr.Finalize");
#pragma warning restore CS0465
}
