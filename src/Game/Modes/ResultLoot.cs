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
    int Shown => _listRewardItem?.Count(icon => icon.Node.ActiveSelf) ?? 0;
    public bool IsEmpty => Shown == 0;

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
        StartRoutine(Drop(0, [.. gift.Reward_Item_Index.Where(item => item != 0)]));
    }

    /// <summary>Offers the hammer beside the loot.</summary>
    public void OfferHammer(StageData stage, bool adForFree)
    {
        const float aside = -72;
        Hammer.Offer(stage, this, adForFree);
        if (Hammer.IsOffered) _places.LocalPosition = new(aside, 0, 0);
    }

    /// <summary>The loot was staked: what was won for it follows.</summary>
    internal void Replace(Res_GambleHammer_Use won)
    {
        foreach (var icon in _listRewardItem!) if (icon.Node.GetComponent<Sprite>() is { } staked) staked.Alpha = .3f;
        Add(won, won.mListNewMask, Bag.ItemVersion, won.mListAddItem);
    }

    void Add(ResItems items, List<int> masks, long version, List<ItemInfo> gained)
    {
        int before = Shown;
        GlobalFunction.ShowRewardItemList(MostIcons, _gridRewardItemIcon.Node, ref _listRewardItem, before, version,
            items.mListAddItem_Equip, items.mListAddItem, masks, 0, 0);
        _gridRewardItemIcon.Reposition();
        var pieces = items.mListAddItem_Equip.Select(piece => piece.mID);
        StartRoutine(Drop(before, [.. pieces, .. gained.Select(item => item.mID)]));
    }

    /// <summary>Lets the icons from a position on fall onto their places, each with the sound of its grade.</summary>
    IEnumerator<Wait> Drop(int first, List<int> items)
    {
        const float between = .16f, fall = .2f;
        var icons = _listRewardItem!;
        for (int i = first; i < icons.Count; i++) icons[i].Node.LocalScale = Vector3.Zero;
        for (int i = first; i < icons.Count && icons[i].Node.ActiveSelf; i++)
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
            AudioMgr.Inst.EFMPlay($"Sound/UI/item-{Math.Clamp(Grade(items, i - first), 1, 4)}", ".wav", 1);
        }
    }

    static int Grade(List<int> items, int place) =>
        place < items.Count ? DataMgr.Inst.GetItemData(items[place])?.StarLevel ?? 1 : 1;
}
