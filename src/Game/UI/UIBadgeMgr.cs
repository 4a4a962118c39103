using Brightmere.Engine;
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Remembers what is new to the player. It forgets everything so far.</summary>
public partial class UIBadgeMgr : Singleton<UIBadgeMgr>
{
    public void AddNewItemIdx(List<ItemInfo_Equip>? equipList, List<ItemInfo>? etcList) => Log.Info("UIBadgeMgr.AddNewItemIdx");
    public void AddNewMaskId(List<int>? maskList) => Log.Info("UIBadgeMgr.AddNewMaskId");
    public void RemoveNewItem(long itemIdx) => Log.Info("UIBadgeMgr.RemoveNewItem");
}
