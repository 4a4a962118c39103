using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

// The course of every growth: the tap makes the window busy, the server answers, a clip shows it, and piece and bag take it over.
public abstract partial class UIPopupInventoryModifyItemBase
{
    /// <summary>Takes over the answer that piece and bag don't know yet.</summary>
    DefaultDelegate? takeOver;

    /// <summary>Holds touches off, those on the top menu too.</summary>
    protected void SetBusy(bool busy)
    {
        _isProgressing = busy;
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityTopMenu), busy ? "disableMenu" : "enableMenu");
    }

    /// <summary>Asks before the request, and is busy meanwhile.</summary>
    protected void AskFirst(string question, Action yes)
    {
        SetBusy(true);
        GameUIMgr.Inst.ShowMessageBox(question, MODAL_TYPE.YESNO, result =>
        {
            if (!_isProgressing) return; // the window was closed under the question
            if (result == MSGBOX_RESULT.YES) yes(); else SetBusy(false);
        }, false);
    }

    /// <summary>Tells the player of a refusal, after which the window works on.</summary>
    protected bool IsGranted(ResBase? reply)
    {
        if (NetModule.CheckResult(reply)) return true;
        SetBusy(false);
        return false;
    }

    /// <summary>Shows what was granted. Piece and bag take it over after the delay, or when the clip ends or the window closes before.</summary>
    protected void ShowGrowth(UIAnimEffContainer show, string clip, DefaultDelegate change, DefaultDelegate finished, float delay)
    {
        takeOver = change;
        show.Play(clip, () =>
        {
            TakeOver();
            SetBusy(false);
            finished();
        }, true);
        CallLater(nameof(TakeOver), delay);
    }

    protected void TakeOver()
    {
        CancelCalls(nameof(TakeOver));
        var change = takeOver;
        takeOver = null;
        change?.Invoke();
    }

    public override void OnClosePopup()
    {
        TakeOver();
        if (_isProgressing) SetBusy(false);
        base.OnClosePopup();
        LobbyMgr.Inst.SendMessageToPopup(nameof(UIPopupInventory), "refreshUI");
    }

    public override void OnClick_Exit() { if (!_isProgressing) base.OnClick_Exit(); }
}
