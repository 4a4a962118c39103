using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>
/// Changes the scene behind the loading screen. Between two scenes stands the empty scene "loading", in which
/// everything that the old one needed is given back.
/// </summary>
public sealed class Loading : ImmortalComponentSingleton<Loading>
{
    const string EmptyScene = "loading", TitleScene = "Title", ScenePacks = "assets/scenes/",
        RoomPack = "content/resources/stageroom";
    const int LoadFailed = 1201;
    /// <summary>Seconds that the empty scene stands at most.</summary>
    const float LongestRest = .5f;

    Routine? bar;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    static string LobbyScene(THEME city) =>
        "Lobby_" + (Ids.Regions.ElementAtOrDefault(city - THEME.LERAD) ?? Ids.Regions[0]);

    /// <summary>Goes to the title or to the lobby of a city; one that has no lobby stands for the first.</summary>
    public void LoadLobby(MYSPACE myspace, THEME city, bool isLoadingTip,
        OPERATIONPOINT operationpoint, int loadingTipIndex,
        bool unloadAllLoadedObjects, bool changeLanguage)
    {
        if (myspace is not (MYSPACE.Title or MYSPACE.Lobby))
        {
            Log.Error($"##[Error] There is no lobby for {myspace}.");
            return;
        }
        GameUIMgr.Inst.ShowLoading(isLoadingTip, loadingTipIndex, operationpoint);
        LeaveScene();
        Player.MySpace = myspace;
        bool title = myspace == MYSPACE.Title;
        if (!title) Player.MyCity = city is >= THEME.LERAD and <= THEME.DIVINTAS ? city : THEME.LERAD;
        StartRoutine(loadlobby(title ? TitleScene : LobbyScene(city), unloadAllLoadedObjects,
            changeLanguage && !title, 0));
    }

    /// <summary>Goes into a battle: its scene, then its first room.</summary>
    public void LoadStage(string stageScene, string stageRoom, bool isLoadingTip, OPERATIONPOINT operationpoint,
        int loadingTipIndex, float startGaugeValue)
    {
        Player.MySpace = MYSPACE.InGame;
        LeaveScene();
        GameUIMgr.Inst.ShowLoading(isLoadingTip, loadingTipIndex, operationpoint);
        StartRoutine(loadscene(stageScene, stageRoom, false));
        RunBar(0.5f, startGaugeValue, () => Scenes.Current == stageScene);
    }

    /// <summary>Goes to any other scene.</summary>
    public void LoadScene(string scene, bool hideLoading, bool isLoadingTip,
        OPERATIONPOINT operationpoint, int loadingTipIndex)
    {
        LeaveScene();
        GameUIMgr.Inst.ShowLoading(isLoadingTip, loadingTipIndex, operationpoint);
        StartRoutine(loadscene(scene, null, hideLoading));
    }

    static void LeaveScene()
    {
        GameUIMgr.Inst.StopRepeatRequestChat();
        GameUIMgr.Inst.CloseTooltipByLoadScene();
        GameUIMgr.Inst.LeaveLesson();
    }

    Routine? RunBar(float duration, float startGaugeValue, Func<bool> isReady)
    {
        // a load that failed may have left its bar waiting
        StopRoutine(bar);
        if (GameUIMgr.Inst.GetUILoading() is not { } screen) return bar = null;
        screen.IsReady = isReady;
        return bar = StartRoutine(screen.processProgress(duration, startGaugeValue));
    }

    IEnumerator<Wait> loadlobby(string scene, bool unloadAllLoadedObjects, bool changeLanguage, float startGaugeValue)
    {
        Log.Info("##[info] starting load lobby");
        double start = Clock.RealTime;
        yield return StartRoutine(loadingscene(unloadAllLoadedObjects));
        if (scene != TitleScene) ReadLobby(scene);
        string pack = (ScenePacks + scene).ToLowerInvariant();
        ContentPackMgr.Inst.LoadContentPack(pack, ContentPackGroup.Normal, false);
        GameUIMgr.Inst.UpdateRootParentNull();
        var load = Scenes.LoadAsync(scene);
        if (load is not null)
        {
            load.AllowActivation = false;
            yield return RunBar(1, startGaugeValue, () => load.Progress >= .9f);
            while (load.Progress < .9f) yield return Wait.Frame;
        }
        if (load is null or { Failed: true })
        {
            // without a lobby there is nowhere to go
            GameUIMgr.Inst.HideLoading();
            GameUIMgr.Inst.ShowMessageBox_GameEnd(FailureText(), MODAL_TYPE.OK);
            yield break;
        }
        if (changeLanguage)
        {
            DataMgr.Inst.DataLoad();
            Player.ResetName();
            GameUIMgr.Inst.ChangeLocalize();
        }
        load.AllowActivation = true;
        ContentPackMgr.Inst.UnloadContentPack(pack, false);
        Log.Info($"##[info] loadscene({scene})- complete : {Clock.RealTime - start} !!!");
    }

    /// <summary>Reads in the background what would hold up the first look at the city, the bag or the map.</summary>
    static void ReadLobby(string scene)
    {
        foreach (var hero in Player.CharacterList)
            if (hero.Data is { } row) Read<Wardrobe>(WardrobeOf(row.CharacterClass));
        string region = scene[(scene.IndexOf('_') + 1)..];
        int hour = Ids.Hour(Player.GetCurMySpotID()) + 1;
        foreach (string picture in (string[])[$"{region}_{hour}", $"{region}_clouds_{hour}", "world"])
            Resources.Load<Image>("UI/texture/map/" + picture)?.Prepare();
    }

    static string WardrobeOf(CHARACTERCLASS hero) => "Figures/Heroes/" + hero switch
    {
        CHARACTERCLASS.LAMBAST => "Fighter",
        CHARACTERCLASS.PHAEDRA => "Lancer",
        _ => "Reaper"
    };

    static Task Read<T>(string path) where T : class =>
        Resources.Has(path) ? Background.Follow(Task.Run(() => Resources.Load<T>(path))) : Task.CompletedTask;

    /// <summary>Reads in the background what takes longest in a battle. It is held until the next
    /// change of scenes.</summary>
    static Task ReadBattle(string scene, string stageRoom)
    {
        var hero = Player.ActiveCharacterSlot?.Data?.CharacterClass ?? CHARACTERCLASS.LAMBAST;
        return Task.WhenAll(
            Read<PlaceData>("Places/" + scene), Read<Wardrobe>(WardrobeOf(hero)),
            Read<AIData>("AIData/aidata_" + hero), Read<CharFXCollection>("Skill/CharFXCollection"),
            Read<Template>("StageRoom/" + stageRoom), Read<Template>("UI/Ingame/InGameUI"),
            Read<Template>("UI/Ingame/InGameUINormal"), Read<Template>("UI/Ingame/BattleControls"));
    }

    IEnumerator<Wait> loadscene(string scene, string? stageRoom, bool hideLoading)
    {
        Log.Info($"##[info] load {scene} - {stageRoom}");
        yield return StartRoutine(loadingscene(false, stageRoom is null ? null : () => ReadBattle(scene, stageRoom)));
        ContentPackMgr.Inst.LoadContentPackInStage((ScenePacks + scene).ToLowerInvariant());
        GameUIMgr.Inst.UpdateRootParentNull();
        var load = Scenes.LoadAsync(scene);
        while (load is { IsDone: false }) yield return Wait.Frame;
        if (load is null or { Failed: true })
        {
            Log.Warning($"##[Warning] Fail Scene Load : {scene}");
            failLoad();
            yield break;
        }
        if (stageRoom is not null)
        {
            string path = "StageRoom/" + stageRoom;
            if (ContentPackMgr.LoadAssetInStage<Template>(RoomPack, path, Template.Extension) is not { } room)
            {
                Log.Warning($"##[Warning] Fail StageRoom Load : {path}");
                failLoad();
                yield break;
            }
            room.Instantiate();
        }
        if (hideLoading) GameUIMgr.Inst.HideLoading();
        ContentPackMgr.Inst.UnloadAllInStage(false);
        Log.Info("##[info] loadscene - complete !!!");
    }

    /// <param name="read">Begins to read what comes next, once the old is given back.</param>
    IEnumerator<Wait> loadingscene(bool unloadAllLoadedObjects, Func<Task>? read = null)
    {
        GameUIMgr.Inst.UpdateRootParentNull();
        if (Scenes.FindFirst<UIWndMgr>() is { } windows) windows.Finalize();
        if (Scenes.LoadAsync(EmptyScene) is { } load) while (!load.IsDone) yield return Wait.Frame;
        ContentPackMgr.Inst.UnloadAllInStage(true);
        ContentPackMgr.Inst.UnloadAll(unloadAllLoadedObjects);
        Resources.UnloadUnused();
        var reading = read?.Invoke();
        float end = Clock.Time + LongestRest;
        while (Clock.Time < end && reading is not { IsCompleted: true }) yield return Wait.Frame;
    }

    /// <summary>Brings the player back to the city and tells him.</summary>
    public void failLoad()
    {
        (LobbyInfo.NextLobbyPopup, LobbyInfo.NextLobbyPage) = ("", nameof(UICity));
        LoadLobby(MYSPACE.Lobby, Player.MyCity, true, OPERATIONPOINT.Max, 0, false, false);
        GameUIMgr.Inst.Refuse(FailureText());
    }

    static string FailureText() => $"{DataMgr.Inst.GetStringNameData(LoadFailed)}[{LoadFailed}]";
}
