using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

// The popups: a stack, in which each lies in a band of 100 depths above the one below it.
// Popups inside popups share their parent's band.
public sealed partial class LobbyMgr
{
    const int Band = 100, MenuInBand = 50;

    readonly Stack<BasePopup> _stackPopup = [];
    int _currPopupDepth;
    bool _isOpenUIPopupAlign, _isQuiet;
    BGM_TYPE music = BGM_TYPE.City;

    /// <summary>Opens a popup by the name of its class, above a pending one.</summary>
    public void OpenUIPopup(string popupClassName, object[] paramList) => Guarded(() =>
    {
        if (LobbyInfo.NextLobbyPopup is { Length: > 0 } pending)
        {
            LobbyInfo.NextLobbyPopup = "";
            OpenBattleBelow(pending, LobbyInfo.NextLobbyPopupParamList);
            OpenUIPopup(pending, LobbyInfo.NextLobbyPopupParamList ?? []);
        }
        OpenUIPopup(popupClassName, Vector3.Zero, paramList);
    });

    /// <summary>Opens the popup that the player has tapped for, and tells him when it isn't there yet.
    /// What opens by itself stays silent.</summary>
    public void Enter(string popupClassName, object[] paramList)
    {
        if (Exists("Popup", popupClassName)) OpenUIPopup(popupClassName, paramList);
        else GameUIMgr.Inst.TellNotBuilt();
    }

    /// <summary>Enters a popup that may be open already with other parameters.</summary>
    public void EnterAnew(string popupClassName, params object[] paramList)
    {
        if (IsShowUIPopupBy(popupClassName)) CloseUIPopup(popupClassName);
        Enter(popupClassName, paramList);
    }

    /// <summary>
    /// Feathers are on sale now and then. Below them lies the battle itself, which takes an advertisement too.
    /// </summary>
    void OpenBattleBelow(string popup, object[]? parameters)
    {
        if (popup != nameof(UIPopupShopSpecialPackage) || parameters is not [0]) return;
        if (Player.GetCurrSpot() is not { } spot) return;
        OpenUIPopup(nameof(UIPopupStartStage), Vector3.Zero, [spot, null!, spot.Data.MainStageIndex]);
    }

    public void OpenUIPopup(string popupClassName, Vector3 startPos, object[] paramList)
    {
        if (Ready(UIWndMgr.Inst.GetBasePopup, popupClassName, paramList) is not { } popup) return;
        Push(popup, startPos, modaless: false);
        popupOpenEventByTutorial(popup.GetType(), paramList);
    }

    /// <summary>Opens a popup at the left (-1) or right (1) side of the middle; modaless,
    /// one can go on touching what lies behind.</summary>
    public void OpenUIPopupAlign(string popupClassName, int align, bool modaless, int offset_x,
        int offset_y, object[] paramList)
    {
        if (_isOpenUIPopupAlign) return;
        _isOpenUIPopupAlign = true;
        try
        {
            if (Ready(UIWndMgr.Inst.GetBasePopup, popupClassName, paramList) is { } popup)
                Push(popup, new(SideOf(popup, align, offset_x, 0), 0, 0), modaless);
        }
        finally { _isOpenUIPopupAlign = false; }
    }

    public void OpenUIPopupAsChild(BasePopup parent, string popupClassName, object[] paramList) =>
        OpenChild(parent, popupClassName, Vector3.Zero, 0, 0, paramList);
    public void OpenUIPopupAsChild(BasePopup parent, string popupClassName, Vector3 startPos, object[] paramList) =>
        OpenChild(parent, popupClassName, startPos, 0, 0, paramList);
    public void OpenUIPopupAsChild(BasePopup parent, string popupClassName, int align, int offset_x,
        int offset_y, object[] paramList) =>
        OpenChild(parent, popupClassName, Vector3.Zero, align, offset_x, paramList);

    void OpenChild(BasePopup parent, string popupClassName, Vector3 startPos, int align, int offset, object[] paramList)
    {
        if (Ready(UIWndMgr.Inst.GetBaseChildPopup, popupClassName, paramList) is not { } popup) return;
        popup.IsClosed = false;
        popup.Node.LocalPosition = startPos with { X = SideOf(popup, align, offset, startPos.X) };
        parent.OpenChildPopup(popup);
        int depth = parent.CachedChildUIPanels is [var first, ..] ? first.Depth : _currPopupDepth;
        foreach (var panel in popup.CachedChildUIPanels)
            panel.Depth = depth / Band * Band + MenuInBand + panel.Depth % MenuInBand;
    }

    /// <summary>The popup, active and with its content; null when there is none or it refuses.</summary>
    static BasePopup? Ready(Func<string, BasePopup?> find, string popupClassName, object[] paramList)
    {
        if (!Exists("Popup", popupClassName) || find(popupClassName) is not { } popup) return null;
        popup.Node.SetActive(true);
        bool accepted = false;
        Guarded(() => accepted = popup.Open(paramList));
        if (accepted) { AudioMgr.Inst.PlayWindow(Opening(popupClassName)); return popup; }
        if (popup.IsClosed) popup.Node.SetActive(false);
        return null;
    }

    /// <summary>What is heard when a popup opens.</summary>
    static string Opening(string popupClassName) => popupClassName switch
    {
        nameof(UIPopupPost) => "mail",
        nameof(UIChestbox) => "chest",
        _ => "popup-open"
    };

    static float SideOf(BasePopup popup, int align, int offset, float middle)
    {
        if (align == 0) return middle;
        var bounds = popup.GetBounds();
        return align < 0 ? -bounds.Extents.X - bounds.Center.X + offset : bounds.Extents.X - bounds.Center.X - offset;
    }

    void Push(BasePopup popup, Vector3 startPos, bool modaless)
    {
        Guarded(() =>
        {
            if (!popup.IsClosed && _stackPopup.Contains(popup))
            {
                // one that is open already comes to the top
                if (_stackPopup.Peek() != popup) Lift(popup);
                return;
            }
            if (_stackPopup.TryPeek(out var covered)) covered.Cover();
            popup.IsClosed = false;
            _stackPopup.Push(popup);
            popup.Node.LocalPosition = startPos;
            _currPopupDepth += Band;
            SetBand(popup, _currPopupDepth);
            if (!modaless) popup.LoadBackground(_currPopupDepth);
            if (popup.IsFakePage) SetTopMenuDepth(_currPopupDepth + MenuInBand);
        });
        TellOthers();
    }

    /// <summary>Takes a popup out of the middle of the stack to its top; the others move down by a band.</summary>
    void Lift(BasePopup popup)
    {
        _stackPopup.Peek().Cover();
        BasePopup[] others = [.. _stackPopup.Reverse().Where(other => other != popup)];
        _stackPopup.Clear();
        _currPopupDepth = 0;
        foreach (var each in others.Append(popup))
        {
            _stackPopup.Push(each);
            _currPopupDepth += Band;
            SetBand(each, _currPopupDepth);
            if (!each.HasBackground) continue;
            each.UnLoadBackground();
            each.LoadBackground(_currPopupDepth);
        }
        LowerTopMenu();
    }

    static void SetBand(BasePopup popup, int band)
    {
        foreach (var panel in popup.CachedChildUIPanels) panel.Depth = panel.Depth % Band + band;
    }

    /// <summary>Closes a popup, and first all that lie above it.</summary>
    public void CloseUIPopup(BasePopup popup) => Guarded(() =>
    {
        if (popup.ParentPopup != null)
        {
            popup.ParentPopup.CloseChildPopup(popup);
            Close(popup, unload: false);
            return;
        }
        popup.CloseChildPopupAll();
        if (!popup.IsClosed)
            while (_stackPopup.TryPop(out var top))
            {
                CloseTop(top);
                if (top == popup) break;
            }
        TellOthers();
    });

    public void CloseUIPopup(string popupClassName) =>
        Guarded(() => { if (UIWndMgr.Inst.FindPopup(popupClassName) is { } popup) CloseUIPopup(popup); });

    static void Close(BasePopup popup, bool unload = true)
    {
        if (!popup.IsClosed) AudioMgr.Inst.PlayWindow("popup-close");
        popup.IsClosed = true;
        popup.OnClosePopup();
        if (unload) popup.UnLoadBackground();
        popup.ResetTweener();
        popup.Node.SetActive(false);
    }

    void CloseTop(BasePopup popup)
    {
        if (popup.IsClosed) return;
        popup.CloseChildPopupAll();
        SetBand(popup, 0);
        // what opens while this one closes lies above what is left
        _currPopupDepth = _stackPopup.Count * Band;
        Close(popup);
        _currPopupDepth = _stackPopup.Count * Band;
        if (_stackPopup.TryPeek(out var top))
        {
            SetBand(top, _currPopupDepth);
            top.Node.SetActive(true);
            top.IsClosed = false;
            top.OnTop();
        }
        LowerTopMenu();
    }

    /// <summary>Puts the top menu above the highest popup that fills the screen; where none does, below all.</summary>
    void LowerTopMenu()
    {
        int band = _currPopupDepth;
        foreach (var popup in _stackPopup)
        {
            if (popup.IsFakePage) { SetTopMenuDepth(band + MenuInBand); return; }
            band -= Band;
        }
        SetTopMenuDepth(TopMenuDepth);
    }

    public void CloseAllPopup() => Guarded(() =>
    {
        while (_stackPopup.TryPop(out var popup))
        {
            popup.CloseChildPopupAll();
            Close(popup);
            SetBand(popup, 0);
        }
        _currPopupDepth = 0;
        TellOthers();
        SetTopMenuDepth(TopMenuDepth);
    });

    void SetTopMenuDepth(int depth) { if (_uiPageCityTopMenu != null) _uiPageCityTopMenu.Depth = depth; }
    void TellOthers()
    {
        World.Still = _stackPopup.Any(popup => popup.IsFakePage);
        if (_isQuiet != _stackPopup.Any(popup => popup.HasBackground))
        {
            _isQuiet = !_isQuiet;
            foreach (var page in (BasePage?[])[_uiPageCity, _uiPageCityMenu, _uiPageFieldMapMenu])
                if (page != null) page.ShowMenus(!_isQuiet);
        }
        if (_uiPageCityTopMenu != null) _uiPageCityTopMenu.Node.Send("showCorpsBattleMenu", _stackPopup.Count < 1);
        var wanted = _stackPopup.Select(popup => popup.Music)
            .FirstOrDefault(own => own != BGM_TYPE.None, BGM_TYPE.City);
        if (wanted != music) AudioMgr.Inst.BGMPlay(music = wanted);
        var currency = _stackPopup.Select(popup => popup.MenuCurrency).FirstOrDefault(own => own != CURRENCY.NONE);
        if (currency == CURRENCY.NONE) SendMessageToPage(TopMenu, "showEtcDefaultCurrency");
        else SendMessageToPage(TopMenu, "showEtcCurrency", currency);
    }

    /// <summary>Whatever was closed in this frame: the popup that is on top now tells what is true now.</summary>
    protected override void OnLateUpdate()
    {
        if (_isComplete && NetModule.NET().IsBehind && !GameUIMgr.IsLoading && !GameUIMgr.Inst.IsShowMessageBox())
        {
            ComeAnew();
            return;
        }
        if (_stackPopup.TryPeek(out var top) && top.WasCovered && !GameUIMgr.IsLoading) Guarded(top.CatchUp);
    }

    public bool IsShowUIPopupBy(string popupClassName) => UIWndMgr.Inst.IsShowPopup(popupClassName);
    public BasePopup? GetUIPopupBy(string popupClassName) =>
        Exists("Popup", popupClassName) ? UIWndMgr.Inst.GetBasePopup(popupClassName) : null;
    public bool IsExistOpenPopup() => _stackPopup.Count > 0;
    public int GetDepthByPageCityTopMenu() => _uiPageCityTopMenu != null ? _uiPageCityTopMenu.Depth : 0;

    /// <summary>The class of an open popup, counted from the top; empty beyond the last.</summary>
    public string GetPopupTypeByStackPopupIndex(int index) =>
        index >= 0 ? _stackPopup.ElementAtOrDefault(index)?.GetType().Name ?? "" : "";

    /// <summary>The back key: closes what is on top, then asks the page, then whether to leave the game.</summary>
    public void OnClick_ExitByFirstPopup() => Guarded(() =>
    {
        if (_stackPopup.TryPeek(out var top))
        {
            if (!top.IsIgnoreBackKey) top.Node.Send("OnClick_BackButton");
            return;
        }
        // over the city lies its menu
        string page = LobbyInfo.CurrLobbyPage == City ? CityMenu : LobbyInfo.CurrLobbyPage;
        if (page == "" || UIWndMgr.Inst.GetBasePage(page) is not { } open || !open.OnKey_Back())
            GameUIMgr.Inst.ShowMessageBox_GameEnd(GameUIMgr.Inst.LeaveQuestion(), MODAL_TYPE.YESNO);
    });

    /// <summary>Calls a method of a page by name. Nobody needs to have it.</summary>
    public void SendMessageToPage(string pageClassName, string methodName, object? value = null) => Guarded(() =>
    {
        var page = pageClassName switch
        {
            City => _uiPageCity,
            CityMenu => _uiPageCityMenu,
            TopMenu => _uiPageCityTopMenu,
            SelectClass => _uiPageSelectClass,
            FieldMapMenu => _uiPageFieldMapMenu,
            _ => null
        };
        if (page != null) page.Node.Send(methodName, value);
    });

    /// <summary>New letters wait, as the menu shows.</summary>
    public void CountLetters(int more = 1)
    {
        if (LobbyInfo.General_CityInfo is { } city)
            SendMessageToPage(TopMenu, "onSetPostBadge", city.mNonReadPostCnt += more);
    }

    public void SendMessageToCurPage(string methodName, object? value = null) =>
        SendMessageToPage(LobbyInfo.CurrLobbyPage, methodName, value);

    public void SendMessageToAll(string methodName, object? value = null)
    {
        Guarded(() => { foreach (var popup in _stackPopup.ToArray()) popup.Node.Send(methodName, value); });
        SendMessageToCurPage(methodName, value);
    }

    /// <summary>Reaches a closed popup too.</summary>
    public void SendMessageToPopup(string popupClassName, string methodName, object? value = null) =>
        Guarded(() => { if (GetUIPopupBy(popupClassName) is { } popup) popup.Node.Send(methodName, value); });

    public void popupOpenEventByTutorial(Type type, object[] paramList) =>
        GameUIMgr.Inst.PopupOpenEventByTutorial(type, paramList);
}
