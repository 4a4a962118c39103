using System.Numerics;
using Brightmere.Engine;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Leads the lobby: its pages, popups and what the city tells. These members only write what was asked into the log.</summary>
public partial class LobbyMgr : ComponentSingleton<LobbyMgr>
{
    public void SendMessageToPage(string pageClassName, string methodName, object? value = null) => Log.Info($"LobbyMgr.SendMessageToPage {pageClassName} {methodName}");
    public void OpenUIPopup(string popupClassName, object[] paramList) => Log.Info($"LobbyMgr.OpenUIPopup {popupClassName}");
    public void SendMessageToPopup(string popupClassName, string methodName, object? value = null) => Log.Info($"LobbyMgr.SendMessageToPopup {popupClassName} {methodName}");
    public void OpenUIPopupAsChild(BasePopup parent, string className, Vector3 startPosition, object[] paramList) => Log.Info($"LobbyMgr.OpenUIPopupAsChild {className}");
    public void ShowFieldMap() => Log.Info("LobbyMgr.ShowFieldMap");

    /// <summary>The mines as the server told them last.</summary>
    public Res_Mine_GetList? Res_Mine_GetList;

    public void CloseUIPopup(BasePopup popup) => Log.Info($"LobbyMgr.CloseUIPopup {popup.Name}");
    public void CloseUIPopup(string popupClassName) => Log.Info($"LobbyMgr.CloseUIPopup {popupClassName}");
    public bool IsShowUIPopupBy(string popupClassName) => UIWndMgr.Inst.IsShowPopup(popupClassName);
    public bool IsExistOpenPopup() => false;
    public void OnClick_ExitByFirstPopup() => Log.Info("LobbyMgr.OnClick_ExitByFirstPopup");
    public bool RefreshCityInfo(bool force) => true;
    public void ShowBadgeChat(int count) => Log.Info("LobbyMgr.ShowBadgeChat");
}
