namespace Brightmere.Game;

/// <summary>The mailbox of somebody who has none, some or many letters.</summary>
sealed class MailPopups : PopupShows
{
    protected override void Register()
    {
        Add("mail", () => { Live(14, 2); Show(); });
        Add("mail-none", Show);
        Add("mail-full", () => { Live(28, 12); Show(); });
    }

    static void Show()
    {
        GameMgr.Inst.ClearAquiredNewEquipItemList();
        // room for what comes
        (Player.Gold, Player.Ruby, Player.FriendPoint) = (12_345, 678, 90);
        Open(nameof(UIPopupPost));
    }

    /// <summary>Lets days pass on which the guest comes by, and waves to so many friends.</summary>
    internal static void Live(int days, int friends)
    {
        while (Friends().Count < friends)
            foreach (var person in NetModule.Friend_GetRecommandList()!.mListUserInfo.Take(friends - Friends().Count))
                NetModule.Friend_RequestLink(person.mUserIdx);
        for (int day = 0; day < days; day++)
        {
            LobbyShow.NextDay();
            NetModule.Event_AttendGame();
            NetModule.Friend_GiveGift(new() { mGiveGiftUserList = Friends().ConvertAll(friend => friend.mUserIdx) });
        }
    }

    static List<quorvane_netmodule.UserInfo> Friends() => NetModule.Friend_GetLinkList()!.mListUserInfo;
}
