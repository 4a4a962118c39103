using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>All mines that the player has found, and his chances to plunder those of others.</summary>
public sealed class UIPopupMine : BasePopup
{
    UIDraggableRecyclePanel dragPanelMineList = null!;
    Label nothingHere = null!;

    static LobbyMgr Lobby => LobbyMgr.Inst;

    public override bool Init(object[] paramList)
    {
        GuardStrength.Forget();
        refreshMineList();
        return Lobby.Res_Mine_GetList is not null;
    }

    void refreshMineList()
    {
        Lobby.Res_Mine_GetList = NetModule.Mine_GetList();
        if (Lobby.Res_Mine_GetList is not { } all) return;
        // what is finished waits for the player, what is dug doesn't need him
        all.mlistMineInfo.Sort((a, b) => Order(a).CompareTo(Order(b)));
        nothingHere.Show(all.mlistMineInfo.Count == 0);
        dragPanelMineList.RemoveAll();
        dragPanelMineList.Init(all.mlistMineInfo.Count, delegateMineInfo, null);

        static int Order(MineInfo mine) => (MINETYPE)mine.mMineType switch
        {
            MINETYPE.COMPLETE => -1,
            MINETYPE.DIGGING => int.MaxValue,
            var type => (int)type
        };
    }

    void delegateMineInfo(UIListItem item, int slotIndex)
    {
        if (item.Target == null) return;
        item.Target.SetActive(false);
        if (Lobby.Res_Mine_GetList is not { } all || slotIndex >= all.mlistMineInfo.Count) return;
        item.Target.SetActive(item.Target.GetComponent<UIScrollMineInfo>()!.Init(Node, all.mlistMineInfo[slotIndex]));
    }

    public override void OnClick_Exit()
    {
        UIBadgeMgr.Inst.AddMineList();
        Lobby.SendMessageToPopup(nameof(UIPopupSearch), "onRefreshUI");
        base.OnClick_Exit();
    }
}
