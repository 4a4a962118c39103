/*
 * Registers the friends popup in several states, each brought about through NetModule calls before
 * it opens. Links come from MailPopups.Live or are deleted one by one, then Show copies the friend
 * points, moves to the next day and opens the popup.
 */
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The friends of somebody who has none, some, or all that he can have.</summary>
sealed class FriendPopups : PopupShows
{
    protected override void Register()
    {
        Add("friends", () => { MailPopups.Live(20, 6); Show(); });
        Add("friends-none", () =>
        {
            foreach (var friend in NetModule.Friend_GetLinkList()!.mListUserInfo)
                NetModule.Friend_DeleteLink(friend.mUserIdx);
            Show();
        });
        // With 0 days the day loop in Live doesn't run, so 36 friends are linked but no gifts are
        // sent.
        Add("friends-full", () => { MailPopups.Live(0, 36); Show(); });
        Add("invites", () =>
        {
            var gallery = Resources.Load<Template>("UI/Gallery/Invites")!.Instantiate(UIRoot.All[^1].Node);
            gallery.GetComponent<InvitesGallery>()!.Show();
        });
    }

    static void Show()
    {
        GameMgr.Inst.ClearAquiredNewEquipItemList();
        Player.FriendPoint = NetModule.GetMoneyInfo()!.mFriendPoint;
        LobbyShow.NextDay();
        Open(nameof(UIPopupFriends));
    }
}
