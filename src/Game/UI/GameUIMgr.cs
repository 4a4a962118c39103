using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The interface's service for the whole run: boxes, notices, tooltips and the loading screen. These members only write what was asked into the log.</summary>
public partial class GameUIMgr : ImmortalComponentSingleton<GameUIMgr>
{
    public static bool IsLoading;

    protected override void InitOnCreate() => _initialized = true;
    public void UpdateRootParent() => Log.Info("GameUIMgr.UpdateRootParent");
    public void UpdateRootParentNull() => Log.Info("GameUIMgr.UpdateRootParentNull");

    public void ShowMessageBox(string? contents, MODAL_TYPE type, DelegateMsgBoxResult? callback, bool showBlackScreen) => Log.Info($"GameUIMgr.ShowMessageBox {contents}");
    public void ShowMessageBox_GameEnd(string msg, MODAL_TYPE type) => Log.Info($"GameUIMgr.ShowMessageBox_GameEnd {msg}");
    public void ShowAlertDisconnectedMsgbox() => Log.Info("GameUIMgr.ShowAlertDisconnectedMsgbox");
    public void ShowDisconnectedMsgbox(bool showBlackScreen) => Log.Info("GameUIMgr.ShowDisconnectedMsgbox");
    public void ShowServerErrorMessageBox(int errId, DelegateMsgBoxResult? onCallback, bool restart, bool showBlackScreen) => Log.Info($"GameUIMgr.ShowServerErrorMessageBox {errId}");
    public void ShowMsgBoxRubyInSufficient() => Log.Info("GameUIMgr.ShowMsgBoxRubyInSufficient");
    public void ShowMsgBoxGoldInSufficient() => Log.Info("GameUIMgr.ShowMsgBoxGoldInSufficient");
    public void SystemMessage(string contents) => Log.Info($"GameUIMgr.SystemMessage {contents}");
    public void OpenSimpleEquipItemTooltip(long itemIdx, int itemID) => Log.Info("GameUIMgr.OpenSimpleEquipItemTooltip");
    public void ShowUITooltipAchievementNamePlate(AchievementInfo_Client achievementInfo) => Log.Info("GameUIMgr.ShowUITooltipAchievementNamePlate");
    public void CloseTooltipByLoadScene() => Log.Info("GameUIMgr.CloseTooltipByLoadScene");
    public void CloseAllOpenedUI() => Log.Info("GameUIMgr.CloseAllOpenedUI");

    public void ShowLoading(bool isLoadingTip, int loadingTipIndex, OPERATIONPOINT operationPoint) => Log.Info("GameUIMgr.ShowLoading");
    public void HideLoading() => Log.Info("GameUIMgr.HideLoading");
    public UILoading? GetUILoading() => null;

    public void StopRepeatRequestChat() => Log.Info("GameUIMgr.StopRepeatRequestChat");
    public void ChangeLocalize() => Log.Info("GameUIMgr.ChangeLocalize");

    public bool IsTutorialing() => false;
    public void InitTutorial(List<int> listClear) => Log.Info("GameUIMgr.InitTutorial");
    public void ClearUITutorial() => Log.Info("GameUIMgr.ClearUITutorial");

    public string GetTextColorByGoodAbil() => "[FFFFFF]";
    public string GetTextColorByBadAbil() => "[FFFFFF]";
    public string GetTextColorByGoodFixedSubAbil() => "[FFFFFF]";
    public string GetTextColorByFixedSubAbil() => "[FFFFFF]";
}
