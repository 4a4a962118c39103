using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// A window of the lobby. The lobby opens it over the others, in a band of depths of its own; or another popup opens it
/// inside itself. It is made once and shown again and again, so Init must set all that a showing depends on.
/// </summary>
public abstract class BasePopup : Component
{
    List<Panel>? _cachedChildUIPanels;
    readonly List<BasePopup> _childInnerPopupList = [];
    readonly Stack<Panel> _backPanelStack = [];
    int _showBackPanelCount;
    bool _isClosed = true;
    BasePopup? _parentPopup;
    /// <summary>The number of the next request to the server when it was filled: while nobody asks anything,
    /// nothing changes.</summary>
    int _filledAt;

    /// <summary>Covers the screen like a page, so that the top menu stays above it.
    /// Windows set it to false in Init.</summary>
    protected bool _isFakePage = true;
    /// <summary>Hears no back key, since what it does must not be interrupted.</summary>
    protected bool _isIgnoreBackKey;
    /// <summary>Darkens what lies behind; without it the ground only holds touches off.</summary>
    protected bool _isShowBackImage = true;
    /// <summary>Its Init does something that isn't done twice, or tells what has just happened:
    /// back on top it stays as it was.</summary>
    protected bool _isFilledOnce;

    /// <summary>What plays instead of the city's music, and what the top menu shows beside gold and rubies. Of several
    /// open popups that have something of their own the highest counts.</summary>
    public virtual BGM_TYPE Music => BGM_TYPE.None;
    public virtual CURRENCY MenuCurrency => CURRENCY.NONE;

    /// <summary>All panels of the popup, hidden ones too.</summary>
    public List<Panel> CachedChildUIPanels
    {
        get
        {
            if (_cachedChildUIPanels is not null) return _cachedChildUIPanels;
            _cachedChildUIPanels = Node.GetComponentsInChildren<Panel>(includeInactive: true);
            if (_cachedChildUIPanels.Count == 0) Log.Error($"##[Error]## Not found panels in UIPopup - {Node.Name}");
            return _cachedChildUIPanels;
        }
    }

    /// <summary>False exactly while it is open.</summary>
    public bool IsClosed { get => _isClosed; set => _isClosed = value; }
    public bool IsFakePage => _isFakePage;
    public bool IsIgnoreBackKey => _isIgnoreBackKey;
    /// <summary>The popup in which this one was opened last.</summary>
    public BasePopup? ParentPopup { get => _parentPopup; set => _parentPopup = value; }

    /// <summary>Reads what the opener passes on. With false, or an exception, which the lobby reports,
    /// it refuses to open.</summary>
    public virtual bool Init(object[] paramList) => true;
    public virtual void OnClosePopup() => Node.SetParent(null);

    /// <summary>What the closing button, a tap beside the window and the back key do.</summary>
    public virtual void OnClick_Exit()
    {
        if (Scenes.FindFirst<LobbyMgr>() is not { } lobby) return;
        lobby.CloseUIPopup(this);
        if (!lobby.IsExistOpenPopup()) GameMgr.Inst.UserInfo.GetMission_CheckComplete(GameMgr.Inst.UserInfo.MySpace);
    }

    /// <summary>Another popup has opened above it.</summary>
    public virtual void OnBackFromTop() { }
    /// <summary>The popup above it is gone. What may have changed meanwhile is Refresh's to show.</summary>
    public virtual void OnTop() { }

    internal object[] OpenedWith { get; private set; } = [];

    /// <summary>Fills it for a new showing, or refuses.</summary>
    internal bool Open(object[] paramList)
    {
        if (!Init(paramList)) return false;
        (OpenedWith, WasCovered, _filledAt) = (paramList, false, NetModule.NET().mSequenceID_Request);
        return true;
    }

    /// <summary>Another popup lay above it, where anything may have been bought, won, sold or taken.</summary>
    internal bool WasCovered { get; private set; }

    internal void Cover()
    {
        WasCovered = true;
        OnBackFromTop();
    }

    /// <summary>On top again: shows what it would show if it were opened now, at the same places of its lists.
    /// What wouldn't open any more closes.</summary>
    internal void CatchUp()
    {
        WasCovered = false;
        if (_filledAt == NetModule.NET().mSequenceID_Request) return;
        var lists = Node.GetComponentsInChildren<ScrollView>().ConvertAll(list => (list, list.Node.LocalPosition));
        if (!_isFilledOnce && !Refresh()) { LobbyMgr.Inst.CloseUIPopup(this); return; }
        foreach (var (list, place) in lists) list.ReturnTo(place);
        foreach (var child in _childInnerPopupList.ToArray()) child.CatchUp();
        _filledAt = NetModule.NET().mSequenceID_Request;
    }

    /// <summary>
    /// Shows what is true now, with the same tab and choice; false when there is nothing left to show. As a rule
    /// Init does it, and the player's tabs are tapped again. Popups override it that hold a choice of another kind.
    /// </summary>
    protected virtual bool Refresh()
    {
        var tabs = Node.GetComponentsInChildren<Toggle>().FindAll(tab => tab.Value && tab.Group != "");
        if (!Init(OpenedWith)) return false;
        foreach (var tab in tabs)
        {
            if (tab.Value || !tab.Node.ActiveInHierarchy) continue;
            tab.Value = true;
            tab.Clicked.Invoke();
        }
        return true;
    }

    public virtual void OnClick_BackButton() =>
        (_childInnerPopupList.Count > 0 ? _childInnerPopupList[^1] : this).OnClick_Exit();

    /// <summary>The popups that are open inside this one.</summary>
    protected IReadOnlyList<BasePopup> ChildPopups => _childInnerPopupList;

    public void OpenChildPopup(BasePopup popup)
    {
        popup._parentPopup = this;
        _childInnerPopupList.Add(popup);
    }

    public void CloseChildPopup(BasePopup popup) => _childInnerPopupList.Remove(popup);

    public void CloseChildPopupAll()
    {
        for (int i = _childInnerPopupList.Count - 1; i >= 0; i--)
            if (i < _childInnerPopupList.Count && _childInnerPopupList[i] != null)
                _childInnerPopupList[i].OnClick_Exit();
    }

    public void SendMessageToChildAll(string methodName)
    {
        for (int i = _childInnerPopupList.Count - 1; i >= 0; i--)
            if (i < _childInnerPopupList.Count && _childInnerPopupList[i] is var child && child != null
                && !child._isClosed)
                child.Node.Send(methodName);
    }

    public bool HasBackground => _showBackPanelCount > 0;

    /// <summary>Puts a ground behind the popup: it holds touches off, and a tap on it closes the popup.</summary>
    public void LoadBackground(int depth)
    {
        if (ResourceMgr.Inst.LoadPopupBackground() is not { } ground) return;
        _showBackPanelCount++;
        PlaceBackground(ground, Node.Parent, depth, _isShowBackImage, OnClick_Exit);
        _backPanelStack.Push(ground);
    }

    /// <summary>Readies a ground from the pool for whoever lies above it.</summary>
    internal static void PlaceBackground(Panel ground, Node? parent, int depth, bool dark, Action? tapped)
    {
        if (parent != null) ground.Node.SetParent(parent, keepWorld: false);
        (ground.Node.LocalPosition, ground.Node.LocalScale, ground.Depth) = (Vector3.Zero, Vector3.One, depth);
        if (ground.Node.GetComponentInChildren<Sprite>(includeInactive: true) is { } image) image.Node.SetActive(dark);
        if (ground.Node.GetComponentInChildren<Button>(includeInactive: true) is not { } button) return;
        button.Clicked.Clear();
        if (tapped is not null) button.Clicked.Add(tapped);
    }

    public void UnLoadBackground()
    {
        if (_showBackPanelCount < 1) return;
        _showBackPanelCount--;
        var ground = _backPanelStack.Pop();
        if (ground != null && ground.Node.ActiveInHierarchy) ground.Node.Recycle();
    }

    /// <summary>Tells why the server refused, then closes the popup.</summary>
    public void ShowServerErrorMessageBox(int result) =>
        GameUIMgr.Inst.ShowServerErrorMessageBox(result, _ =>
        {
            if (Scenes.FindFirst<LobbyMgr>() is { } lobby) lobby.CloseUIPopup(this);
        }, false, false);

    /// <summary>True for a success. A refusal is told and closes the popup; without an answer it stays,
    /// to be tried again.</summary>
    protected bool CheckResult(ResBase? reply)
    {
        if (reply is null) GameUIMgr.Inst.ShowAlertDisconnectedMsgbox();
        else if (reply.mResult != ERR_ID.ERR_OK) ShowServerErrorMessageBox(reply.mResult);
        else return true;
        return false;
    }

    /// <summary>Lets the popup arrive in motion again at its next opening.</summary>
    public void ResetTweener() { if (Node.GetComponent<Tween>() is { } tween) tween.Restart(); }

    /// <summary>The box around all widgets, hidden ones too, in the popup's own space.</summary>
    public Bounds GetBounds() => Node.GetComponent<Panel>() is null ? default : Widget.BoundsOf(Node, Node);

    public void AdjustColliderSize()
    {
        if (Node.GetComponent<BoxCollider>() is { } box && Node.GetComponent<Panel>() is not null)
            (box.Center, box.Size) = (Vector3.Zero, GetBounds().Extents * 2);
    }
}
