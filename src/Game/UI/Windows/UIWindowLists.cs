/*
 * Creates lobby pages and popups from templates on first request and hands the same objects out
 * again later. The base class loads, hangs and detaches windows; its subclasses keep the tables
 * and decide when a known window is reused. Init has to come before the first request, since Place
 * hangs windows below the node stored there. Finalize leaves the windows in the tables, so a later
 * request brings them back through Place.
 */
using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Makes and keeps windows of one kind below a common object.</summary>
public abstract class UIWindowList<T>(string folder) where T : Component
{
    protected Node? _parent;

    public void Init(Node parent) => _parent = parent;

    /// <summary>All windows that were made.</summary>
    protected abstract IEnumerable<T> All { get; }

    protected T Place(T window)
    {
        // Runs for reused windows too, because Finalize has cut them from their parent.
        window.Node.SetParent(_parent, keepWorld: false);
        window.Node.LocalScale = Vector3.One;
        return window;
    }

    /// <summary>A new window from the template of its class, hidden; null without one.</summary>
    protected T? Make(string className)
    {
        if (ContentPackMgr.LoadAssetUI<Template>(folder + className, Template.Extension) is not { } template)
        {
            Log.Error($"##[error] {className} : load failed");
            return null;
        }
        var node = template.Instantiate();
        // The template must carry a component of type T; without one the new node is destroyed, so
        // that a failed attempt leaves no stray node.
        if (node.GetComponent<T>() is not { } window)
        {
            Log.Error($"##[error] {className} : instantiate failed");
            EngineObject.DestroyNow(node);
            return null;
        }
        Place(window);
        node.SetActive(false);
        return window;
    }

#pragma warning disable CS0465 // not a finalizer: the interface's own word for leaving a scene
    public void Finalize()
#pragma warning restore CS0465
    {
        foreach (var window in All)
        {
            if (window == null) continue;
            window.Node.SetActive(false);
            window.Node.SetParent(null);
        }
    }
}

/// <summary>One page a class.</summary>
public sealed class UIBasePageList() : UIWindowList<BasePage>("UI/Lobby/Page/")
{
    readonly Dictionary<string, BasePage> _pageTable = [];
    protected override IEnumerable<BasePage> All => _pageTable.Values;

    public BasePage? GetBasePage(string pageClassName)
    {
        // An entry that equals null counts as missing: the page is made again and replaces it. A
        // reused page keeps its position.
        if (_pageTable.TryGetValue(pageClassName, out var known) && known != null) return Place(known);
        if (Make(pageClassName) is not { } page) return null;
        page.Node.LocalPosition = Vector3.Zero;
        return _pageTable[pageClassName] = page;
    }
}

/// <summary>One popup a class.</summary>
public sealed class UIBasePopupList() : UIWindowList<BasePopup>("UI/Lobby/Popup/")
{
    readonly Dictionary<string, BasePopup> _popupTable = [];
    protected override IEnumerable<BasePopup> All => _popupTable.Values;

    public BasePopup? GetBasePopup(string popupClassName)
    {
        // Returns the one instance even while it is open, so asking twice doesn't stack two
        // windows.
        if (Find(popupClassName) is { } known) return Place(known);
        Log.Info($"##[info] BasePopup[{popupClassName}] is new Object !!!");
        return Make(popupClassName) is { } popup ? _popupTable[popupClassName] = popup : null;
    }

    /// <summary>The popup if it was ever opened; it may be closed by now.</summary>
    public BasePopup? Find(string popupClassName) =>
        _popupTable.TryGetValue(popupClassName, out var popup) && popup != null ? popup : null;

    public bool IsShow(string popupClassName) => Find(popupClassName) is { IsClosed: false };
}

/// <summary>Popups inside popups, of which several of one class may be open.</summary>
public sealed class UIBaseChildPopupList() : UIWindowList<BasePopup>("UI/Lobby/Popup/")
{
    readonly Dictionary<string, List<BasePopup>> _popupTable = [];
    protected override IEnumerable<BasePopup> All => _popupTable.Values.SelectMany(same => same);

    public BasePopup? GetBasePopup(string popupClassName)
    {
        if (!_popupTable.TryGetValue(popupClassName, out var same)) same = [];
        // Only a closed popup is reused: with two of a class open, a third request makes a third,
        // and once one closes the next request returns that one.
        foreach (var popup in same) if (popup != null && popup.IsClosed) return Place(popup);
        Log.Info($"##[info] BasePopup[{popupClassName}] is new Object !!!");
        if (Make(popupClassName) is not { } made) return null;
        same.Add(made);
        // Stored only after a popup was made, so a failed load leaves no empty list behind.
        _popupTable[popupClassName] = same;
        return made;
    }
}
