/*
 * Lists the whole VIP table in a panel that has delegateVIPLevel fill a cell for a given index.
 */
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>All VIP ranks with what they grant.</summary>
public sealed class UIPopupVIPLevel : BasePopup
{
    UIDraggableRecyclePanel _vipLevelPanel = null!;
    List<VIPData> _vipLevelList = [];

    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        _vipLevelList = DataMgr.Inst._vipDataTable;
        // The list must be set before this, as the panel's callback reads it. An empty table makes
        // Init return false.
        _vipLevelPanel.Init(_vipLevelList.Count, delegateVIPLevel, null);
        return _vipLevelList.Count > 0;
    }

    void delegateVIPLevel(UIListItem cell, int index)
    {
        if (cell.Target!.GetComponent<UIVIPLevelSimpleInfo>() is not { } rank) return;
        cell.Target.SetActive(true);
        rank.Init(_vipLevelList[index]);
    }
}
