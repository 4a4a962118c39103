/*
 * Shows one reward for invitations: its texts with name and amount, its icon, and whether it was
 * taken.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>What the player gets for so many invitations.</summary>
public sealed class UIScrollFriendSNSReward : UIScrollListBase
{
    Label _lblInviteRewardCount = null!, _lblInviteRewardContent = null!;
    Node _goInviteRewardComplete = null!, _goParentRewardItem = null!;
    UIGameItemSimpleIconInfo? _rewardItem;

    public void Init(object? parent, InviteRewardData friendSNSInviteData, bool isTakeReward)
    {
        var row = friendSNSInviteData;
        _lblInviteRewardCount.Text = Words.Of(row.StringIndex);
        bool isItem = row.Reward_Type is REWARDTYPE.ITEM or REWARDTYPE.GACHA;
        // Goods are named by their type, while ITEM and GACHA take the name of the item at
        // Reward_Index. An index without data gives null, and the old content text then stays.
        string? name = !isItem ? GlobalFunction.GetStringByGoods(row.Reward_Type)
            : DataMgr.Inst.GetItemData(row.Reward_Index) is { } item ? Words.Of(item.StringIndex) : null;
        if (name is not null)
            _lblInviteRewardContent.Text = Words.Format(row.Reward_StringIndex, name, row.Reward_Amount);
        // Only items pass their index on; for other goods it is 0.
        GlobalFunction.ShowRewardItem(_goParentRewardItem, ref _rewardItem, row.Reward_Type, isItem ? 1 : 0, 0,
            isItem ? row.Reward_Index : 0);
        _goInviteRewardComplete.SetActive(isTakeReward);
    }
}
