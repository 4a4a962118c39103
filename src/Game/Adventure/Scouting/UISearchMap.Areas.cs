using Brightmere.Engine;
using quorvane_netmodule;
using static Brightmere.Game.UISearchMapAreaBoard;

namespace Brightmere.Game;

// The regions, and who is out in them.
public sealed partial class UISearchMap
{
    UISearchMapAreaBoard[] _areaBoards = [];
    Res_SearchMap_ViewStatus? _searchMapViewStatus;
    List<int> _listOpenArea = [];
    UISearchMapAreaBoard? _selectAreaBoard;
    /// <summary>Lies over the button that welcomes all, while nobody is back.</summary>
    Node _goBlockAllComplete = null!;

    /// <summary>Asks who is out. False when that fails.</summary>
    public bool RefreshSearchAreaViewStatus()
    {
        var status = NetModule.SearchMap_ViewStatus();
        if (!NetModule.CheckResult(status)) return false;
        _searchMapViewStatus = status;
        return showSearchAreaBoard();
    }

    /// <summary>The same for a board, which can't go on without an answer.</summary>
    internal void RefreshOrClose() { if (!RefreshSearchAreaViewStatus()) Close(); }

    bool showSearchAreaBoard()
    {
        foreach (var board in _areaBoards)
        {
            int area = board.GetSearchData()?.Index ?? 0;
            var trip = area == 0 ? null
                : _searchMapViewStatus?.mListSearchMapResult.Find(trip => trip.mSearchMapID == area);
            if (trip is not null || _listOpenArea.Contains(area)) board.Init(this, trip); else board.Lock();
        }
        // a region that is chosen stays so while others change
        if (_selectAreaBoard != null && _selectAreaBoard.GetSearchStatus() == STATUS_TYPE.WAIT)
            _selectAreaBoard.SetAreaBoardStatus(STATUS_TYPE.SELECT);
        UpdateAllComplete();
        return true;
    }

    internal void UpdateAllComplete() =>
        _goBlockAllComplete.SetActive(_areaBoards.All(board => board.GetSearchStatus() != STATUS_TYPE.COMPLETE));

    public void PossibleUserSelect(UISearchMapAreaBoard board)
    {
        if (_selectAreaBoard != null && _selectAreaBoard != board
            && _selectAreaBoard.GetSearchStatus() == STATUS_TYPE.SELECT)
            _selectAreaBoard.SetAreaBoardStatus(STATUS_TYPE.WAIT);
        _selectAreaBoard = board;
    }

    /// <summary>Nobody is chosen any more, and no region.</summary>
    public void CancelUserSelect()
    {
        _selectAreaBoard = null;
        Choose(null);
    }
}
