using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The lobby's pages and popups: each is made when it is first asked for, found by the name of its class,
/// and kept as long as the lobby.</summary>
public sealed class UIWndMgr : ComponentSingleton<UIWndMgr>
{
    readonly UIBasePageList _pageHashTable = new();
    readonly UIBasePopupList _popupHashTable = new();
    readonly UIBaseChildPopupList _childPopupHashTable = new();

    /// <summary>Sets the object below which all windows hang.</summary>
    public void Initialize(Node parent)
    {
        _pageHashTable.Init(parent);
        _popupHashTable.Init(parent);
        _childPopupHashTable.Init(parent);
    }

    public BasePage? GetBasePage(string pageClassName) => _pageHashTable.GetBasePage(pageClassName);
    public BasePopup? GetBasePopup(string popupClassName) => _popupHashTable.GetBasePopup(popupClassName);
    public BasePopup? GetBaseChildPopup(string popupClassName) => _childPopupHashTable.GetBasePopup(popupClassName);
    public BasePopup? FindPopup(string popupClassName) => _popupHashTable.Find(popupClassName);
    public bool IsShowPopup(string popupClassName) => _popupHashTable.IsShow(popupClassName);

#pragma warning disable CS0465 // not a finalizer: the interface's own word for leaving a scene
    public void Finalize()
#pragma warning restore CS0465
    {
        _pageHashTable.Finalize();
        _popupHashTable.Finalize();
        _childPopupHashTable.Finalize();
    }
}
