using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>
/// What the player has been taught, and the teacher. The table "Tutorial" has the steps: thousands of their numbers are
/// lessons, and a lesson is over for good once one of its steps is saved on the server.
/// </summary>
public sealed partial class GameUIMgr
{
    internal const int InBattle = 3;
    const int Beach = 1, Road = 2, Hints = 3;
    const int BeachTip = 10014;

    static UITutorial? _uiTutorial;

    /// <summary>The finished lessons, each by one of its steps.</summary>
    public List<int>? ListTutorialClear;
    /// <summary>All that everybody must learn is learnt.</summary>
    public bool IsClearForceTutorial;

    static List<TutorialData> Steps => DataMgr.Inst.GetTutorialDataList();

    /// <summary>A lesson is under way: other screens open nothing by themselves.</summary>
    public bool IsTutorialing() => _uiTutorial != null && _uiTutorial.IsTutorialing;

    /// <summary>What the player gets for his first lesson; null once he has it.</summary>
    public TutorialData? Gift => Steps.Find(step => step.Start_Condition_Type == TUTORIALSTARTTYPE.REWARDITEM
        && !isClearTutorialByGroup(step.Index, ListTutorialClear));

    public void StopTutorial()
    {
        if (_uiTutorial == null) return;
        (_uiTutorial.IsStop, _uiTutorial.IsTutorialing, _uiTutorial.IsMsgBoxByApplicationQuit) = (true, false, false);
        _uiTutorial.DestroyTemplateByTutorialPage();
    }

    /// <summary>Who leaves the place of a lesson leaves the lesson, unless its own tap leads on.</summary>
    public void LeaveLesson()
    {
        if (_uiTutorial != null && _uiTutorial.IsExistUITutorialPageInfo() && !_uiTutorial.IsLeading) StopTutorial();
    }

    /// <summary>Forgets all about the lessons, for another player.</summary>
    public void ClearUITutorial()
    {
        ListTutorialClear = null;
        IsClearForceTutorial = false;
        StopTutorial();
        DestroyUITutorial();
    }

    /// <summary>True when the step that starts there is finished, or there is none.</summary>
    public bool IsClearTutorial(TUTORIALSTARTTYPE type, string conditionArgu) =>
        DataMgr.Inst.GetTutorialDataByStartType(type)
            .Find(step => UITutorial.KeyOf(step) == conditionArgu) is not { } step
        || isClearTutorialByGroup(step.Index, ListTutorialClear);

    public int getGroup(int index) => index / 1000 % 1000;
    public bool isClearTutorialByGroup(int indexTutorial, List<int>? listClear)
    {
        if (listClear is null) return false;
        foreach (int cleared in listClear) if (getGroup(cleared) == getGroup(indexTutorial)) return true;
        return false;
    }

    /// <summary>Takes what the server knows of a character that was just loaded.</summary>
    public void InitTutorial(List<int> listClear) => (ListTutorialClear, IsClearForceTutorial) = (listClear, false);

    /// <summary>Takes the player for one who has learnt everything.</summary>
    public void FinishAllLessons() => InitTutorial(Steps.ConvertAll(step => step.Index));

    /// <summary>Looks whether there is something to teach, and begins. It may lead to another scene.
    /// True when the teacher stays.</summary>
    public bool CheckTutorial(bool isBattleTutorial)
    {
        if (_uiTutorial != null && !_uiTutorial.IsExistUITutorialPageInfo()) _uiTutorial.IsTutorialing = false;
        if (!GameMgr.IsExist || Player.ActiveCharacterSlot is null || Steps.Count == 0) return false;
        CheckClearForceTutorial();
        bool stays;
        if (isBattleTutorial && Player.MySpace == MYSPACE.InGame)
            stays = createUITutorial() is { } teacher && teacher.StartBattleTutorial();
        else if (!isRemainTutorial(ListTutorialClear)) stays = false;
        else if (checkMoveBattleTutorialStage(Steps) || checkMoveFieldMapTutorial(Steps)) return false;
        else stays = createUITutorial() is { } teacher && teacher.CheckTutorial();
        if (!stays) DestroyUITutorial();
        return stays;
    }

    public void CheckClearForceTutorial() => IsClearForceTutorial = Player.ActiveCharacterSlot is not null
        && DataMgr.Inst.GetTutorialDataByNextIndex(-1) is { } last
        && isClearTutorialByGroup(last.Index, ListTutorialClear);

    /// <summary>The step is for the active class and no lower level than the character's.</summary>
    internal static bool IsForCharacter(TutorialData step) => Player.ActiveCharacterSlot is { } hero
        && (step.Level_Limit <= 0 || step.Level_Limit >= hero.Info.mLevel) && IsForClass(step);
    internal static bool IsForClass(TutorialData step) =>
        step.Class_Limit == CHARACTERCLASS.COMMON || step.Class_Limit == Player.ActiveCharacterClass;

    public bool isRemainTutorial(List<int>? listClear) =>
        !IsClearForceTutorial || Steps.Exists(step =>
            step.Tutorial_Type == Hints && !isClearTutorialByGroup(step.Index, listClear) && IsForCharacter(step));

    /// <summary>The player has never fought, also not at the beach.</summary>
    internal bool HasToLearnFighting(List<TutorialData> steps) =>
        !Player.CharacterList.Exists(hero => hero.Info.mExp > 0) && !steps.Exists(
            step => step is { Tutorial_Type: Beach, Scene_Type: InBattle, Level_Limit: -1, Save_Type: not -1 }
                && isClearTutorialByGroup(step.Index, ListTutorialClear));

    /// <summary>Sends a player who has never fought to the beach.</summary>
    public bool checkMoveBattleTutorialStage(List<TutorialData> listData)
    {
        if (!Player.IsLobby() || !HasToLearnFighting(listData)) return false;
        LoadSceneTutorialStage(BeachTip, 1);
        return true;
    }

    /// <summary>Shows the field map to a player who is in the city and has still to learn the road.</summary>
    public bool checkMoveFieldMapTutorial(List<TutorialData> listData)
    {
        if (IsClearForceTutorial || Player.MySpace != MYSPACE.Lobby || IsTutorialing()) return false;
        if (!listData.Exists(step => step.Tutorial_Type == Road && IsForCharacter(step)
            && !isClearTutorialByGroup(step.Index, ListTutorialClear)))
            return false;
        LobbyMgr.Inst.ShowFieldMap();
        return Player.MySpace == MYSPACE.FieldMap;
    }

    /// <summary>Goes to the beach. The server isn't asked: the lesson costs nothing and pays nothing.</summary>
    public void LoadSceneTutorialStage(int loadingTipIndex, float startGaugeValue)
    {
        if (DataMgr.Inst._stageDataTable.Find(stage => stage.StageType == STAGETYPE.TUTORIAL) is not { } beach) return;
        GameMgr.Inst.StageType = STAGE_TYPE.Normal;
        if (DataMgr.Inst._spotDataTable.Find(spot => spot.MainStageIndex == beach.Index) is { } place)
            EnterSpot(place, beach.Index);
        Loading.Inst.LoadStage(beach.BackGroundScene_Name, beach.Template_Name, true, OPERATIONPOINT.Max,
            loadingTipIndex, startGaugeValue);
    }

    /// <summary>Puts the player at an open place, before one of its battles.</summary>
    internal static void EnterSpot(SpotData place, int stage)
    {
        Player.SetCurrSpot(place.Index);
        Player.SetSpotClearLevel(place.Index, 0, 0);
        if (Player.GetCurrSpot() is { } spot) spot.StageID = stage;
    }

    /// <summary>A player's further heroes needn't learn the road again. False when the server doesn't confirm it; the
    /// player is then on his way to the title.</summary>
    public bool SaveForceTutorial()
    {
        foreach (var step in DataMgr.Inst.GetTutorialDataByType(Road))
        {
            if (step.Save_Type <= 0 || ListTutorialClear?.Contains(step.Index) == true) continue;
            if (!UITutorial.OnNetModule_ClearTutorial(step.Index)) return false;
            (ListTutorialClear ??= []).Add(step.Index);
        }
        return true;
    }

    UITutorial? createUITutorial()
    {
        if (_uiTutorial != null) return _uiTutorial;
        const string path = "UITutorial/UITutorial";
        if (ContentPackMgr.LoadAssetUI<Template>(path, Template.Extension) is not { } template)
        {
            Log.Error($"##[Error] {path} load failed");
            return null;
        }
        var node = template.Instantiate();
        setParentGameUIMgr(node, nameof(UITutorial), true);
        return _uiTutorial = node.GetComponent<UITutorial>();
    }

    void DestroyUITutorial()
    {
        if (_uiTutorial != null) Destroy(_uiTutorial.Node);
        _uiTutorial = null;
    }

    /// <summary>Lets the teacher know what the player has opened.</summary>
    public void PopupOpenEventByTutorial(Type type, object[] paramList)
    {
        if (_uiTutorial != null) _uiTutorial.PopupOpenEvent(type, paramList);
    }

    /// <summary>Tells the teacher that something may be taught now. The callback comes when that lesson is over:
    /// at once when there is none.</summary>
    public void SendMessageTutorialByStartType(TUTORIALSTARTTYPE type, DefaultDelegate? deleFinish)
    {
        if (_uiTutorial != null) _uiTutorial.OpenEventByStartType(type, deleFinish); else deleFinish?.Invoke();
    }

    /// <summary>Tells the teacher what has happened in a battle.</summary>
    public void SendMessageTutorial(string methodName, object? value)
    {
        if (_uiTutorial != null) _uiTutorial.Node.Send(methodName, value);
    }
}
