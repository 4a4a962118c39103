using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>A floor of the endless tower: what it holds, and who stands before it.</summary>
public sealed class UIScrollInfiniteTowerFloor : UIScrollListBase
{
    const int FloorNo = 130001;

    Node SelectedImg = null!, ClearImg = null!, Lock = null!, friendsButton = null!;
    Label FloorLabel = null!, RequirableItemCount = null!;
    Node[] FriendDataObj = [];
    Sprite[] FriendIcons = [];
    Sprite RequirableItemBg = null!, RequirableItemIcon = null!;
    UIPopupInfiniteTower? _parent;
    int _index, _floor;

    /// <summary>The side says where the floor lies: below 0 for one that is climbed,
    /// above 0 for one that is closed.</summary>
    public void Init(UIPopupInfiniteTower parent, InfiniteTowerData row, int side, bool selected,
        List<Infinite_FriendInfo> friends)
    {
        if (_parent != parent)
        {
            _parent = parent;
            parent._onChangeFloor += floor => { if (this != null) SelectedImg.SetActive(floor == _floor); };
        }
        (_index, _floor) = (row.Index, row.Floor);
        FloorLabel.Text = Words.Format(FloorNo, row.Floor);
        ClearImg.SetActive(side < 0);
        Lock.SetActive(side > 0);
        SelectedImg.SetActive(selected);
        friendsButton.SetActive(friends.Count > 0);
        for (int i = 0; i < FriendDataObj.Length; i++)
        {
            FriendDataObj[i].SetActive(i < friends.Count);
            if (i < friends.Count) GameUIMgr.Inst.SetImageByCharacterID(FriendIcons[i], friends[i].mCharID);
        }
        GameUIMgr.Inst.SetImageStarGrade(ITEMTYPE.NONE, 0, RequirableItemBg);
        if (DataMgr.Inst.GetItemData(row.ClearRewardItem_Index) is { } prize)
            GameUIMgr.Inst.SetItemIcon(prize.AtlasName, prize.ResourceName, RequirableItemIcon);
        RequirableItemCount.Text = $"× {row.ClearRewardItem_Count}";
    }

    void OnClick_FloorInfo() => _parent!.RefreshFloorInfo(_index);
    void OnClick_FriendIcons() => _parent!.ShowFriendList(_floor);
}
