using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>
/// The interface's service for the whole run. It owns what all screens share (boxes, notices, tooltips, loading screen,
/// chat), each made from its template on first use and then kept, and hears the back key and pauses for the game.
/// </summary>
public sealed partial class GameUIMgr : ImmortalComponentSingleton<GameUIMgr>
{
    /// <summary>The interface in which the shared things show while no scene has one.</summary>
    UIRoot? _ownRoot;
    UIRoot? _uiCamera;
    readonly Dictionary<int, Tween> _tweenerMap = [];
    /// <summary>All that was made for every screen to share.</summary>
    static readonly List<Component> shared = [];

    static GameUIMgr() => GameLoop.Resetting += () =>
    {
        IsLoading = IsApplicationPause = false;
        _listChatInfo.Clear();
        _iconAtlasList.Clear();
        _uiTextColorOption = null;
    };

    protected override void InitOnCreate()
    {
        Log.Info("##[info] GameUIMgr - InitOnCreate");
        if (_initialized) return;
        _ownRoot = Node.AddComponent<UIRoot>();
        Node.LocalScale = GlobalFunction.GetUIScaleByResolution();
        _initialized = true;
    }

    protected override void DestroyInSingleton() => ListTutorialClear = null;

    /// <summary>The current scene's interface; of several the one in front.</summary>
    UIRoot? SceneRoot()
    {
        for (int i = UIRoot.All.Count - 1; i >= 0; i--) if (UIRoot.All[i] != _ownRoot) return UIRoot.All[i];
        return null;
    }

    /// <summary>Goes into the interface of the scene, over all else in it.</summary>
    public void UpdateRootParent()
    {
        if (SceneRoot() is not { } root) return;
        DestroyNow(_ownRoot);
        Node.SetLayer(root.Node.Layer);
        Node.SetParent(root.Camera, keepWorld: false);
        (Node.LocalPosition, Node.LocalScale) = (Vector3.Zero, Vector3.One);
    }

    /// <summary>Leaves the interface of a scene that is about to go, and lives on.</summary>
    public void UpdateRootParentNull()
    {
        Node.SetParent(null);
        Node.LocalScale = GlobalFunction.GetUIScaleByResolution();
        Scenes.Keep(Node);
        if (_ownRoot == null) _ownRoot = Node.AddComponent<UIRoot>();
    }

    /// <summary>Takes a shared thing in. It keeps its place, as its template has it.</summary>
    public void setParentGameUIMgr(Node go, string name, bool active)
    {
        var (place, turn) = (go.LocalPosition, go.LocalEuler);
        go.SetParent(Node);
        (go.LocalScale, go.LocalEuler, go.LocalPosition) = (Vector3.One, turn, place);
        go.Name = name;
        go.SetActive(active);
    }

    public void destroyObject(Node go)
    {
        Destroy(go);
        Resources.UnloadUnused();
    }

    /// <summary>The shared thing of a slot, made hidden on first use. Without its template there is none,
    /// and the next use tries again.</summary>
    T? Shared<T>(ref T? slot, string folder, string missing = "", string name = "") where T : Component
    {
        if (slot != null) return slot;
        if (name == "") name = typeof(T).Name;
        if (ContentPackMgr.LoadAssetUI<Template>(folder + name, Template.Extension) is not { } template)
        {
            if (missing != "") Log.Error($"##[Error] {name} load failed : {missing}");
            return null;
        }
        var made = template.Instantiate();
        setParentGameUIMgr(made, name, false);
        slot = made.GetComponent<T>();
        shared.RemoveAll(static thing => thing == null);
        if ((made.GetComponent<SharedWindow>() ?? (Component?)slot) is { } thing) shared.Add(thing);
        return slot;
    }

    static bool IsShown(Component? thing) => thing != null && thing.Node.ActiveSelf;
    static void Hide(Component? thing) { if (thing != null) thing.Node.SetActive(false); }

    /// <summary>The interface through which the player touches.</summary>
    public UIRoot? GetUICamera()
    {
        if (_uiCamera == null) _uiCamera = SceneRoot();
        if (_uiCamera == null) Log.Warning("##[Warning] Not Find UI Camera.");
        return _uiCamera;
    }

    /// <summary>The interface hears mouse and fingers at all times, whatever is asked:
    /// boxes hold touches off by their own ground.</summary>
    public void OnCameraUse(bool isUse) { }

    /// <summary>Adds an object whose tween is to play in step with others.</summary>
    public void AddTweener(Node go) { if (go.GetComponent<Tween>() is { } tween) _tweenerMap[go.InstanceID] = tween; }
    public void ClearTweener() => _tweenerMap.Clear();

    /// <summary>Starts all registered tweens anew in the same frame.</summary>
    public void SyncTweener() { foreach (var tween in _tweenerMap.Values) if (tween != null) tween.Restart(); }

    public static void BeginTweenByIndex(Node go, int eventIndex, DefaultDelegate? delegateTweenEnd)
    {
        if (go.GetComponent<UISequenceTweenEvent>() is { } events) events.Begin(eventIndex, delegateTweenEnd);
    }
    public static void BeginSequentiallyTween(Node go, DefaultDelegate? delegateTweenEnd)
    {
        if (go.GetComponent<UISequenceTweenEvent>() is { } events) events.SequentiallyBegin(delegateTweenEnd);
    }

    // the server answers too fast for a sign of waiting
    public void StartServerConnect(short packet_id) { }
    public void EndServerConnect() { }

    /// <summary>Offers to wear new equipment that is better than what is worn. The back key only closes: after it the
    /// offer waits for the next time.</summary>
    public void CheckAutoEquipPopup()
    {
        if (IsTutorialing()) return;
        const string offer = nameof(UIPopupAutoEquip);
        if (!GoesBack && !LobbyMgr.Inst.IsShowUIPopupBy(offer) && !GameMgr.Inst.IsRepeatBattle)
        {
            LobbyMgr.Inst.OpenUIPopup(offer, [new List<long>(GameMgr.Inst.AcquiredNewEquipItemList)]);
            if (LobbyMgr.Inst.IsShowUIPopupBy(offer)) return;
            GameMgr.Inst.ClearAquiredNewEquipItemList();
        }
        LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "onConfirmAutoEquip");
    }

    /// <summary>Speaks the new language, also in what outlives a change of scenes.</summary>
    public void ChangeLocalize()
    {
        Texts.Refresh();
        // what the chat's player chose went with the old one
        Preferences.Delete(UIChat.KEY_MULTI_LANGUAGE);
        if (Chat() is { } chat) chat.SetMainChatLanguage();
        setStringRemainTime();
    }
}
