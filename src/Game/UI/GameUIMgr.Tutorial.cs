using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>What the player has been taught, and the lesson that runs.</summary>
public sealed partial class GameUIMgr
{
    static UITutorial? _uiTutorial;

    /// <summary>The finished lessons.</summary>
    public List<int>? ListTutorialClear;
    public bool IsClearForceTutorial;

    /// <summary>A lesson is under way.</summary>
    public bool IsTutorialing() => _uiTutorial != null && _uiTutorial.IsTutorialing;

    public void StopTutorial()
    {
        if (!IsTutorialing()) return;
        _uiTutorial!.IsStop = true;
        _uiTutorial.DestroyTemplateByTutorialPage();
    }

    /// <summary>Forgets all about the lessons, for another player.</summary>
    public void ClearUITutorial()
    {
        ListTutorialClear = null;
        IsClearForceTutorial = false;
        if (_uiTutorial == null) return;
        StopTutorial();
        Destroy(_uiTutorial.Node);
        _uiTutorial = null;
    }

    /// <summary>True when the lesson that starts there is finished, or there is none.</summary>
    public bool IsClearTutorial(TUTORIALSTARTTYPE type, string conditionArgu) =>
        DataMgr.Inst.GetTutorialDataByStartType(type).Find(row => row.Start_Condition_Argu.Trim().ToLowerInvariant() == conditionArgu) is not { } lesson
        || ListTutorialClear is not null && ListTutorialClear.Exists(cleared => Group(cleared) == Group(lesson.Index));

    static int Group(int tutorial) => tutorial / 1000 % 1000;

    public void InitTutorial(List<int> listClear) => ListTutorialClear = listClear;

    /// <summary>Tells the running lesson what has happened.</summary>
    public void SendMessageTutorial(string methodName, object? value) { if (_uiTutorial != null) _uiTutorial.Node.Send(methodName, value); }

    /// <summary>Tells the running lesson that something may begin.</summary>
    public void SendMessageTutorialByStartType(TUTORIALSTARTTYPE type, DefaultDelegate? onFinish) { if (_uiTutorial != null) _uiTutorial.StartByType(type, onFinish); }

    /// <summary>Looks whether a lesson is due. There are none yet.</summary>
    public bool CheckTutorial(bool isBattleTutorial) => false;
    public void SaveForceTutorial() { }

    /// <summary>Lets the running lesson know what the player has opened.</summary>
    public void PopupOpenEventByTutorial(Type type, object[] paramList) { }

    /// <summary>Goes to the first lesson's stage. Until there is one, the player goes to his city.</summary>
    public void LoadSceneTutorialStage(int loadingTipIndex, float startGaugeValue)
    {
        Log.Info("The lesson at the beach isn't there yet.");
        LobbyInfo.NextLobbyPage = "UICity";
        Loading.Inst.LoadLobby(MYSPACE.Lobby, Player.GetCurrentCityTheme(), true, OPERATIONPOINT.Max, loadingTipIndex, false, false);
    }
}
