using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The look into the water, from which an echo comes. Nobody can turn away meanwhile.</summary>
public sealed class UIArenaSearching : BasePopup
{
    const int Searching = 102145, Found = 102146;

    Label SearchingLabel = null!;
    /// <summary>Seconds before the server is asked, and after it has found somebody.</summary>
    float WaitSearchingTime = 3, WaitSearchingEndTime = 1;
    PVPTYPE _pvpType;

    public override bool Init(object[] paramList)
    {
        if (paramList is not [PVPTYPE type, ..]) return false;
        (_isFakePage, _isFilledOnce, _pvpType) = (false, true, type);
        SearchingLabel.Text = Words.Of(Searching);
        if (_pvpType == PVPTYPE.PERSONAL) StartRoutine(Search());
        else CallLater(nameof(Close), 0);
        return true;
    }

    IEnumerator<Wait> Search()
    {
        yield return Wait.Seconds(WaitSearchingTime);
        var found = NetModule.PVP_BrowsingUser();
        if (!CheckResult(found))
        {
            // a refusal closes the window by itself
            if (found is null) Close();
            yield break;
        }
        SearchingLabel.Text = Words.Of(Found);
        yield return Wait.Seconds(WaitSearchingEndTime);
        Close();
        LobbyMgr.Inst.SendMessageToPopup(nameof(UIArenaSingle), "onBrowsingDone", found);
    }

    void Close() => base.OnClick_Exit();
    public override void OnClick_Exit() { }
}
