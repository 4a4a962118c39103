using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Leads the lobby: its pages, popups and what the city tells. These members only write what was asked into the log.</summary>
public partial class LobbyMgr : ComponentSingleton<LobbyMgr>
{
    public void SendMessageToPage(string pageClassName, string methodName, object? value = null) => Log.Info($"LobbyMgr.SendMessageToPage {pageClassName} {methodName}");
    public void OpenUIPopup(string popupClassName, object[] paramList) => Log.Info($"LobbyMgr.OpenUIPopup {popupClassName}");
    public void ShowFieldMap() => Log.Info("LobbyMgr.ShowFieldMap");
}
