using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The busy indicator. It only writes into the log yet.</summary>
public partial class UIThrobber : Singleton<UIThrobber>
{
    public void ShowThrobber(string msg) => Log.Info($"UIThrobber.ShowThrobber {msg}");
    public void HideThrobber() => Log.Info("UIThrobber.HideThrobber");
}
