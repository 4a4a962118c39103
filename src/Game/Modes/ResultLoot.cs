using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The loot of a battle: it goes into the bag and falls onto its places, one thing after the other.</summary>
public sealed class ResultLoot : Component
{
    const int MostIcons = 4;

    public LuckyHammer Hammer = null!;
    Grid _gridRewardItemIcon = null!;
    Node _places = null!;
    Sprite? _flash;
    List<UIGameItemSimpleIconInfo>? _listRewardItem;

    /// <summary>What the battle gave besides equipment, each with the amount gained.</summary>
    public List<ItemInfo> ListAddItem = [];
    public List<ItemInfo_Equip> Pieces = [];

    static ItemMgr Bag => GameMgr.Inst.UserInfo.GetItemMgr();
    public bool IsEmpty => _listRewardItem?.Exists(icon => icon.Node.ActiveSelf) != true;

    /// <summary>Takes the things of a reply over and shows them. The money is the caller's.</summary>
    public void Take(ResReward reward)
    {
        (ListAddItem, Pieces) = (Bag.GetItemInfoListByDeductMyInven(reward.mListAddItem), reward.mListAddItem_Equip);
        Add(reward, reward.mNewMask, reward.mItemVersion, ListAddItem);
    }

    /// <summary>Shows what a lesson is about to give.</summary>
    public void Promise(TutorialData gift)
    {
        _listRewardItem ??= [];
        for (int i = 0; i < gift.Reward_Item_Index.Length; i++)
        {
            var (item, count) = (gift.Reward_Item_Index[i], gift.Reward_Item_Amount[i]);
            if (item == 0) continue;
            if (ResourceMgr.Inst.LoadUIGameItemSimpleIconInfo(_gridRewardItemIcon.Node) is not { } icon) continue;
            icon.InitByRewardType(REWARDTYPE.ITEM, count, 0, item, false, true, true);
            _listRewardItem.Add(icon);
        }
        _gridRewardItemIcon.Reposition();
        StartRoutine(Drop([.. gift.Reward_Item_Index.Where(item => item != 0)]));
    }

    /// <summary>Offers the hammer beside the loot.</summary>
    public void OfferHammer(StageData stage, bool adForFree)
    {
        const float aside = -72;
        Hammer.Offer(stage, this, adForFree);
        if (Hammer.IsOffered) _places.LocalPosition = new(aside, 0, 0);
    }

    /// <summary>The loot was staked: what was won takes its place.</summary>
    internal void Replace(Res_GambleHammer_Use won) =>
        Add(won, won.mListNewMask, Bag.ItemVersion, won.mListAddItem);

    void Add(ResItems items, List<int> masks, long version, List<ItemInfo> gained)
    {
        GlobalFunction.ShowRewardItemList(MostIcons, _gridRewardItemIcon.Node, ref _listRewardItem, 0, version,
            items.mListAddItem_Equip, items.mListAddItem, masks, 0, 0);
        _gridRewardItemIcon.Reposition();
        var pieces = items.mListAddItem_Equip.Select(piece => piece.mID);
        StartRoutine(Drop([.. pieces, .. gained.Select(item => item.mID)]));
    }

    /// <summary>Lets the icons fall onto their places, each with the sound of its grade.</summary>
    IEnumerator<Wait> Drop(List<int> items)
    {
        const float between = .16f, fall = .2f;
        var icons = _listRewardItem!;
        foreach (var icon in icons) icon.Node.LocalScale = Vector3.Zero;
        for (int i = 0; i < icons.Count && icons[i].Node.ActiveSelf; i++)
        {
            yield return Wait.RealSeconds(between);
            var icon = icons[i].Node;
            icon.LocalScale = new(2.4f, 2.4f, 1);
            TweenScale.Begin(icon, fall, Vector3.One).Ease = Ease.In;
            yield return Wait.RealSeconds(fall);
            if (_flash != null)
            {
                (_flash.Node.LocalPosition, _flash.Alpha) = (icon.LocalPosition, 1);
                TweenAlpha.Begin(_flash.Node, .4f, 0);
            }
            AudioMgr.Inst.PlayFind(Grade(items, i));
        }
    }

    static int Grade(List<int> items, int place) =>
        place < items.Count ? DataMgr.Inst.GetItemData(items[place])?.StarLevel ?? 1 : 1;
}
