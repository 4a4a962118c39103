/*
 * Answers the friend messages by reading and changing the player's Circle, where Friends holds the
 * settled links and Asking the accounts that still wait for this player's answer. AskFor writes a
 * request into the other player's Asking, where his own Accept or denial later looks for it; a bot
 * is befriended at once instead. The changing handlers make their checks first and return an ERR_
 * code before they touch anything. Give counts gifts in the day's tallies, which ListFriends reads
 * back, and sends the points as letters through SendPoints.
 */
using Brightmere.Rules;

namespace Brightmere.Server.Rules;

/// <summary>Friends: asking, accepting, gifts once a day, and finding new ones.</summary>
static class FriendRules
{
    /// <summary>
    /// MostRequests bounds the Asking list of the player who is asked, and MostLookedAt the online
    /// accounts that Suggest examines, however many are playing.
    /// </summary>
    const int MostRequests = 50, MostSuggestions = 10, MostLookedAt = 100, MostFound = 20;

    /// <summary>
    /// Handlers that only read are bound with Ask, those that change a player with On; a new
    /// message should keep to this split.
    /// </summary>
    public static void Add(RuleBook book)
    {
        book.Ask<Res_Friend_GetLinkList>(CS_FRIEND_GET_LINK_LIST, ListFriends);
        book.Ask<Res_Friend_GetRequestLinkList>(CS_FRIEND_GET_REQUEST_LINK_LIST,
            (visit, reply) => reply.mListUserInfo.AddRange(
                visit.Player.Circle.Asking.Select(other => visit.World.Player(other).Card)));
        book.Ask<Res_Friend_GetNotifyInfo>(CS_FRIEND_GET_NOTIFY_INFO,
            (visit, reply) => reply.mFriendNodifyCount = visit.Player.Circle.Asking.Count);
        book.Ask<Res_Friend_GetRecommandList>(CS_FRIEND_GET_RECOMMAND_LIST, Suggest);
        book.Ask<Req_Friend_SearchUser, Res_Friend_SearchUser>(CS_FRIEND_SEARCH_USER, Search);
        book.On<Req_Friend_RequestLink, ResBase>(CS_FRIEND_REQUEST_LINK, AskFor);
        book.On<Req_Friend_AcceptLink, Res_Friend_AcceptLink>(CS_FRIEND_ACCEPT_LINK, Accept);
        // Remove tests and deletes in one step, so a second denial of the same player is refused.
        // Nothing remembers the denial, and the other may ask again.
        book.On<Req_Friend_DenyLink, Res_Friend_DenyLink>(CS_FRIEND_DENY_LINK, (visit, request, reply) =>
        {
            if (!visit.Player.Circle.Asking.Remove(request.mDenyFriendUserIdx))
                return ERR_FRIEND_DENY_LINK_NOT_REQUEST_FRIEND;
            reply.mDenyFriendIdx = request.mDenyFriendUserIdx;
            return ERR_OK;
        });
        book.On<Req_Friend_DeleteLink, Res_Friend_DeleteLink>(CS_FRIEND_DELETE_LINK, Part);
        book.On<Req_Friend_GiveGift, Res_Friend_GiveGift>(CS_FRIEND_GIVE_GIFT, Give);
    }

    /// <summary>
    /// The limit comes from the game's data and serves three checks: the asker's friends in AskFor,
    /// both sides in Accept, and the number of gifts a day in Give.
    /// </summary>
    static int MostFriends(Visit visit) => (int)visit.Data.GetFormulaValue(FORMULA.GAMEFRIEND_MAXLIMIT);

    static void ListFriends(Visit visit, Res_Friend_GetLinkList reply)
    {
        var calendar = visit.World.Calendar;
        foreach (var friend in visit.Player.Circle.Friends)
        {
            var card = visit.World.Player(friend.Account).Card;
            // Zero means that a gift can be sent now; otherwise the wait lasts until the
            // calendar's next day, not a full day from the last gift.
            card.mPassGiftTime = visit.Player.DoneToday(Tally.GiftTo(friend.Account)) > 0
                ? calendar.SecondsToNextDay : 0;
            reply.mListUserInfo.Add(card);
        }
    }

    /// <summary>Players of about the same level whom one doesn't know yet.</summary>
    static void Suggest(Visit visit, Res_Friend_GetRecommandList reply)
    {
        var circle = visit.Player.Circle;
        int level = visit.World.Player(visit.Account).Level;
        // The accounts are spread into an array of their own, since the shuffle works in place.
        // Shuffling before Take makes the hundred examined a random sample instead of the same
        // first ones.
        long[] online = [.. visit.World.Sessions.Online(visit.Now)];
        visit.World.Dice.Shuffle(online);
        // Left out are the player himself, his friends, requests pending in either direction and
        // accounts that have no name yet. The rest are ordered by distance in level: for a player
        // of level 30, one of 28 comes before one of 35.
        var strangers = visit.World.Bots.Concat(online.Take(MostLookedAt))
            .Where(other => other != visit.Account && circle.Find(other) is null && !circle.Asking.Contains(other)
                && !visit.World.Get<Circle>(other).Asking.Contains(visit.Account)
                && visit.World.Get<Identity>(other).Name != "")
            .Select(visit.World.Player).OrderBy(other => Math.Abs(other.Level - level))
            .Take(2 * MostSuggestions).ToArray();
        // The twenty nearest in level are mixed and ten of them shown, so asking again can bring
        // other faces of much the same level.
        visit.World.Dice.Shuffle(strangers);
        reply.mListUserInfo.AddRange(strangers.Take(MostSuggestions).Select(other => other.Card));
    }

    static int Search(Visit visit, Req_Friend_SearchUser request, Res_Friend_SearchUser reply)
    {
        string name = request.mSearchName.Trim();
        // A search text of unfit length is no error: the reply keeps its empty list.
        if (NickName.Count(name) is < NickName.Shortest or > NickName.Longest) return ERR_OK;
        // Shorter names come first, so a name that equals the text leads those that merely contain
        // it: "ann" finds "Ann" before "Joanna". The order must be set before Take, or the best
        // match could be cut off.
        reply.mListUserInfo.AddRange(visit.World.Names.Where(known =>
            known.Value != visit.Account && known.Key.Contains(name, StringComparison.OrdinalIgnoreCase))
            .OrderBy(known => known.Key.Length).Take(MostFound).Select(known => visit.World.Player(known.Value).Card));
        return ERR_OK;
    }

    static int AskFor(Visit visit, Req_Friend_RequestLink request, ResBase reply)
    {
        var (player, world, other) = (visit.Player, visit.World, request.mRequestFriendUserIdx);
        if (player.Identity.Name == "") return ERR_FRIEND_REQUEST_LINK_NO_MY_PRESENT_INFO;
        // Existence is tested before the other's Circle is fetched below, because the number comes
        // straight from the request.
        if (!world.Exists(other) || other == visit.Account) return ERR_FRIEND_REQUEST_LINK_NOT_EXIST_REQUEST_USER;
        var (mine, theirs) = (player.Circle, world.Get<Circle>(other));
        if (mine.Find(other) is not null) return ERR_FRIEND_REQUEST_LINK_ALREADY_FRIEND;
        if (theirs.Asking.Contains(visit.Account)) return ERR_FRIEND_REQUEST_LINK_ALREADY_REQUEST_FRIEND;
        // Whoever has already been asked by the other is told so, and has to accept that request
        // instead of sending one back.
        if (mine.Asking.Contains(other)) return ERR_FRIEND_REQUEST_LINK_ALREADY_REQUESTED_FRIEND;
        // Only the asker's own limit is tested here; the other's is tested in Accept, when the
        // link is really made.
        if (mine.Friends.Count >= MostFriends(visit)) return ERR_FRIEND_REQUEST_LINK_OVERFLOW_REQUEST_LINK_COUNT;
        // the made-up players like everybody
        if (world.Get<Identity>(other).IsBot) player.Befriend(other);
        else
        {
            // strangers can't keep a friend out
            if (theirs.Asking.Count >= MostRequests) theirs.Asking.RemoveAt(0);
            // New requests go to the end, so the one dropped at index 0 is the oldest and the list
            // stays within fifty. This is the other player's circle, not the visitor's, so its
            // version is raised here, as in Part.
            theirs.Asking.Add(visit.Account);
            theirs.Version++;
        }
        return ERR_OK;
    }

    static int Accept(Visit visit, Req_Friend_AcceptLink request, Res_Friend_AcceptLink reply)
    {
        var (circle, other) = (visit.Player.Circle, request.mAcceptFriendUserIdx);
        if (!circle.Asking.Contains(other)) return ERR_FRIEND_ACCEPT_LINK_NOT_REQUEST_FRIEND;
        if (circle.Find(other) is not null) return ERR_FRIEND_ACCEPT_LINK_ALREADY_FRIEND;
        // The asker passed his limit when he sent the request, but both sides may have gained
        // friends since, so both are counted now. Bots have no limit.
        if (circle.Friends.Count >= MostFriends(visit)) return ERR_FRIEND_ACCEPT_LINK_MAX_FRIEND;
        if (!visit.World.Get<Identity>(other).IsBot
            && visit.World.Get<Circle>(other).Friends.Count >= MostFriends(visit))
            return ERR_FRIEND_ACCEPT_LINK_MAX_OTHER_FRIEND;
        visit.Player.Befriend(other);
        reply.mAcceptFriendIdx = other;
        return ERR_OK;
    }

    static int Part(Visit visit, Req_Friend_DeleteLink request, Res_Friend_DeleteLink reply)
    {
        var (mine, other) = (visit.Player.Circle, request.mDeleteFriendUserIdx);
        if (mine.Find(other) is not { } friend) return ERR_FRIEND_DELETE_LINK_NO_FRIEND;
        // The link stands in both circles and has to go from both, or the other would still list a
        // friend who doesn't know him. RemoveAll also copes with a link that is missing on his
        // side.
        var theirs = visit.World.Get<Circle>(other);
        mine.Friends.Remove(friend);
        theirs.Friends.RemoveAll(back => back.Account == visit.Account);
        theirs.Version++;
        reply.mDeleteFriendIdx = other;
        return ERR_OK;
    }

    /// <summary>Each friend can get one gift a day; the giver earns something too.</summary>
    static int Give(Visit visit, Req_Friend_GiveGift request, Res_Friend_GiveGift reply)
    {
        var (player, world) = (visit.Player, visit.World);
        // who has parted meanwhile goes without, the others don't
        var friends = request.mGiveGiftUserList.FindAll(other => player.Circle.Find(other) is not null);
        // Everything up to CountToday only checks. Either all remaining friends get their gift or
        // none does: one who had his today, or is named twice, refuses the whole request.
        if (friends.Count == 0) return ERR_FRIEND_GIVE_GIFT_NO_FRIEND;
        // who parts and becomes friends again doesn't get a second gift out of it; all is known before any mailbox is
        // opened, which can take long
        if (player.DoneToday(Tally.Gifts) + friends.Count > MostFriends(visit)
            || friends.Distinct().Count() < friends.Count
            || friends.Exists(other => player.DoneToday(Tally.GiftTo(other)) > 0))
            return ERR_FRIEND_GIVE_GIFT_ALREADY_SEND;
        // The total for the day is kept beside the tally for each friend, so exchanging friends
        // doesn't raise the number of gifts. With a limit of 30 and 28 given, three more are
        // refused and two go through.
        player.CountToday(Tally.Gifts, friends.Count);
        int points = (int)visit.Data.GetFormulaValue(FORMULA.FRIEND_SENDER_FRIENDSHIPPOINT);
        foreach (long other in friends)
        {
            player.CountToday(Tally.GiftTo(other));
            // The giver earns the points once for each friend: three gifts bring three times the
            // amount.
            player.Earn(CURRENCY.FRIENDSHIPPOINT, points);
            // A bot answers at once: the letter goes from the bot to the giver, and none is
            // written to the bot.
            if (world.Get<Identity>(other).IsBot) SendPoints(world, other, player, points);
            else SendPoints(world, visit.Account, world.Player(other), points);
            reply.mGiftUserList.Add(other);
        }
        reply.mRemainFP = player.Purse.FriendPoints;
        return ERR_OK;
    }

    /// <summary>Friendship points arrive by mail, in a list of their own. The title says what for.</summary>
    public static void SendPoints(World world, long from, Player to, int points, int title = MailText.FriendGift)
    {
        // The points aren't credited here, but when the receiver takes the letter's gift.
        // TitleText is the number of the text to show, while Title carries the sender's name.
        var (sender, identity) = (world.Player(from), world.Get<Identity>(from));
        to.Receive(new()
        {
            List = Letter.Friendship, From = from, Name = identity.Name, Character = sender.Character,
            Badge = identity.Badge, TitleText = title,
            Title = identity.Name, Gift = GiftKind.FriendPoints, Amount = points
        });
    }
}
