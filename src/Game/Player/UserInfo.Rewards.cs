using quorvane_netmodule;

namespace Brightmere.Game;

// What replies hand over.
public sealed partial class UserInfo
{
    /// <summary>
    /// Takes over all that a checked reply gives: money, bag, masks, red dots, and the pieces that
    /// <see cref="GameUIMgr.CheckAutoEquipPopup"/> offers when the screen calls it on closing. A screen that deals
    /// cards calls <see cref="TakeMoney"/> at once, and this when they lie open.
    /// </summary>
    public void Take(ResReward reward)
    {
        TakeMoney(reward);
        _itemMgr.AddListItem(reward.mItemVersion, reward.mListAddItem_Equip, reward.mListAddItem, reward.mNewMask);
    }

    public void TakeMoney(ResReward reward)
    {
        var now = reward.Balances;
        if (now.Ruby > Ruby) AudioMgr.Inst.PlayOnScreen("gem");
        else if (Moves(now.Gold, Gold) || Moves(now.Ruby, Ruby) || Moves(now.Topaz, Topaz)
            || Moves(now.FriendPoint, FriendPoint) || Moves(now.EventMoney, EventMoney) || now.Stamina > Stamina)
            AudioMgr.Inst.PlayOnScreen("coin"); // something was paid or given
        if (now.Gold is { } gold) Gold = gold;
        if (now.Ruby is { } ruby) Ruby = ruby;
        if (now.Topaz is { } topaz) Topaz = topaz;
        if (now.FriendPoint is { } friendPoint) FriendPoint = friendPoint;
        if (now.EventMoney is { } eventMoney) EventMoney = eventMoney;
        if (now.Stamina is { } stamina) Stamina = stamina;
        if (now.TicketScraps is { } scraps) GachaTicketScrapCount = scraps;

        static bool Moves(int? to, int from) => to is { } now && now != from;
    }
}
