/*
 * Serves the mailbox, whose letters are told apart by their List: gifts of the system from Gifts
 * to Boxes, and the Received and Sent letters of players. Both listings go through Current, which
 * drops expired letters, and Write, which fills the fields they share. Take checks all the named
 * letters before it pays out through Gains, and only marks them as taken. Send puts a letter into
 * each receiver's mailbox and a copy for each into the sender's own.
 */
using Brightmere.Rules;

namespace Brightmere.Server.Rules;

/// <summary>The mailbox: gifts of the game and of friends, and letters between players.</summary>
static class MailRules
{
    /// <summary>
    /// The daily limit counts receivers, not messages: one letter to 30 friends uses 30 of the 100.
    /// </summary>
    const int MostReceivers = 50, MostLettersADay = 100;

    public static void Add(RuleBook book)
    {
        book.Ask<Res_Post_GetNonreadCount>(CS_POST_GET_NO_READ_INFO, (visit, reply) =>
        {
            // A list without new letters has no entry in the dictionary, and GetValueOrDefault
            // then gives 0.
            var fresh = Current(visit).Where(letter => letter.IsNew).CountBy(letter => letter.List).ToDictionary();
            (reply.mSystemGift, reply.mSystemFriendPoint) =
                (fresh.GetValueOrDefault(Letter.Gifts), fresh.GetValueOrDefault(Letter.Friendship));
            (reply.mSystemGacha, reply.mRecvPost) =
                (fresh.GetValueOrDefault(Letter.Boxes), fresh.GetValueOrDefault(Letter.Received));
        });
        book.Ask<Req_Post_GetListSystem, Res_Post_GetListSystem>(CS_POST_GET_LIST_SYSTEM, (visit, request, reply) =>
        {
            // The range relies on the numbers of the system's lists lying together between Gifts
            // and Boxes. A new list outside it would be refused here.
            if (request.mType is < Letter.Gifts or > Letter.Boxes) return ERR_POST_GET_LIST_SYSTEM_UNKNOWN_TYPE;
            // of an empty parcel only the words are left
            foreach (var letter in Current(visit).Where(letter => letter.List == request.mType
                && (!letter.IsTaken || letter.Message != "")))
            {
                // An item index of -1 marks a letter without a gift, because 0 would look like an
                // item's number.
                var post = new Post_SystemGift
                {
                    mTitleStringID = letter.TitleText, mGiftType = (byte)letter.Gift,
                    mItemIndex = letter.Gift == GiftKind.None ? -1 : letter.Item, mAmount = letter.Amount,
                    mTakeItem = (byte)(letter.IsTaken ? 1 : 0)
                };
                Write(visit, letter, post);
                reply.mListPost.Add(post);
            }
            return ERR_OK;
        });
        book.Ask<Req_Post_GetListUser, Res_Post_GetListUser>(CS_POST_GET_LIST_USER, (visit, request, reply) =>
        {
            // These two lists hold what players write; the lists of gifts have a message of their
            // own above.
            if (request.mType is not (Letter.Received or Letter.Sent)) return ERR_POST_GET_LIST_USER_UNKNOWN_TYPE;
            foreach (var letter in Current(visit).Where(letter => letter.List == request.mType))
            {
                var post = new Post_Info();
                Write(visit, letter, post);
                reply.mListPost.Add(post);
            }
            return ERR_OK;
        });
        book.On<Req_Post_Read, Res_Post_Read>(CS_POST_READ, (visit, request, reply) =>
        {
            if (visit.Player.Mailbox.Find(request.mPostIdx) is not { } letter) return ERR_POST_READ_NOT_EXIST_POST;
            letter.IsRead = true;
            // The lists only say through mIsMessage whether there is a text; the text itself is
            // fetched here.
            reply.mMessage = letter.Message;
            return ERR_OK;
        });
        book.On<Req_Post_Delete, Res_Post_Delete>(CS_POST_DELETE, (visit, request, reply) =>
        {
            // Only letters between players can be deleted. A gift's index is answered as if
            // nothing were there, so a gift can't be thrown away by this message.
            if (visit.Player.Mailbox.Letters.RemoveAll(
                letter => letter.Index == request.mPostIdx && (letter.List is Letter.Received or Letter.Sent)) == 0)
                return ERR_POST_DELETE_NO_USER_DELETE;
            reply.mDeletePostIdx = request.mPostIdx;
            return ERR_OK;
        });
        book.On<Req_Post_ReceiveGift, Res_Post_ReceiveGift>(CS_POST_RECEIVE_GIFT, Take);
        book.On<Req_Post_Send, Res_Post_Send>(CS_POST_SEND, Send);
    }

    /// <summary>The newest first.</summary>
    static IEnumerable<Letter> Current(Visit visit) =>
        Enumerable.Reverse(visit.Player.Mailbox.Letters).Where(letter => letter.Expires > visit.Now);

    /// <summary>
    /// The post may be a plain Post_Info or a Post_SystemGift, whose extra fields the caller has
    /// filled.
    /// </summary>
    static void Write(Visit visit, Letter letter, Post_Info post)
    {
        post.mPostIdx = letter.Index;
        post.mUserIdx = letter.From;
        post.mUserName = letter.Name;
        post.mCharID = letter.Character;
        post.mBadgeID = letter.Badge;
        post.mTitle = letter.Title;
        post.mType = letter.List;
        (post.mIsMessage, post.mReadPost) = ((byte)(letter.Message != "" ? 1 : 0), (byte)(letter.IsNew ? 0 : 1));
        // Whole seconds are sent and the fraction is cut off: 90.7 becomes 90. Both callers take
        // their letters from Current, so expired ones don't get here.
        post.mRemainExpireTime = (long)(letter.Expires - visit.Now).TotalSeconds;
    }

    /// <summary>Takes the gifts of all named letters, or of none.</summary>
    static int Take(Visit visit, Req_Post_ReceiveGift request, Res_Post_ReceiveGift reply)
    {
        var player = visit.Player;
        var letters = new List<Letter>();
        // Distinct matters: letters are marked as taken only after this loop, so an index named
        // twice would pass the checks twice and be paid twice.
        foreach (long index in request.mPostListIdx.Distinct())
        {
            if (player.Mailbox.Find(index) is not { } letter || letter.Expires <= visit.Now)
                return ERR_POST_RECEIVE_GIFT_NOT_EXIST_POST;
            if (letter.Gift == GiftKind.None) return ERR_POST_RECEIVE_GIFT_NO_GIFT_ITEM;
            if (letter.IsTaken) return ERR_POST_RECEIVE_GIFT_ALREADY_TAKE_ITEM;
            letters.Add(letter);
        }
        // A box has to be taken by itself; a single letter with a box passes.
        if (letters.Count > 1 && letters.Exists(letter => letter.Gift == GiftKind.Box))
            return ERR_POST_RECEIVE_GIFT_NO_MULTI_SELECT_GACHA_POST;
        // Only boxes and items need room in the bag. Gifts of other kinds can be taken with a full
        // one.
        if (letters.Exists(letter => letter.Gift == GiftKind.Box && player.IsBagFull
            || letter.Gift == GiftKind.Item && !player.HasRoomFor(letter.Item)))
            return ERR_POST_RECEIVE_GIFT_MAX_ITEM_SLOT;

        // From here on nothing is refused by this method, so the letters can be marked and paid
        // one after the other.
        var gains = new Gains(player);
        foreach (var letter in letters)
        {
            (letter.IsTaken, letter.IsRead) = (true, true);
            gains.Reward(Player.RewardOf(letter.Gift), letter.Item, letter.Amount);
        }
        gains.Fill(reply);
        reply.mListGacha_Result = gains.Dealt;
        return ERR_OK;
    }

    static int Send(Visit visit, Req_Post_Send request, Res_Post_Send reply)
    {
        var (player, world) = (visit.Player, visit.World);
        // A friend named twice gets one letter and counts once. The list is the method's own, as
        // it is shortened twice below.
        var receivers = request.mReceiverUserList.Distinct().ToList();
        // Both texts are tidied before they are measured, so one that tidying leaves empty is
        // refused as missing, and the limits apply to what is really sent.
        string title = Writing.Tidy(request.mTitle), message = Writing.Tidy(request.mMessage, keepsLines: true);
        if (title.Length == 0) return ERR_POST_SEND_NOT_EXIST_TITLE;
        if (message.Length == 0) return ERR_POST_SEND_NOT_EXIST_MESSAGE;
        if (!Writing.Fits(title, Writing.LongestTitle)) return ERR_POST_SEND_LONG_TITLE;
        if (!Writing.Fits(message, Writing.LongestMail)) return ERR_POST_SEND_LONG_MESSAGE;
        if (receivers.Contains(visit.Account)) return ERR_POST_SEND_NO_SELF_POST;
        // who has parted meanwhile gets no letter, the others do
        receivers.RemoveAll(other => player.Circle.Find(other) is null);
        if (receivers.Count is 0 or > MostReceivers) return ERR_POST_SEND_NOT_EXIST_RECEIVER;
        // With 95 letters sent today, five more reach exactly 100 and pass, while six are refused
        // as a whole.
        if (player.DoneToday(Tally.Mail) + receivers.Count > MostLettersADay) return ERR_POST_SEND_INPUTDATA;
        // into a full box goes nothing, and the sender learns of it
        receivers.RemoveAll(other =>
            !world.Player(other).Receive(Letter(visit.Account, State.Letter.Received), 14));
        // The removal above also delivers: Receive runs once for each receiver, and those for whom
        // it returns false leave the list. What remains has the letter, and if that is nobody,
        // nothing is counted or kept as sent.
        if (receivers.Count == 0) return ERR_POST_SEND_NOT_EXIST_USER;
        // Only delivered letters use up the daily limit; those that met a full box cost nothing.
        player.CountToday(Tally.Mail, receivers.Count);
        foreach (long other in receivers) player.Receive(Letter(other, State.Letter.Sent), 14);
        reply.mSendPostList = receivers;
        return ERR_OK;

        // in the list of sent letters the receiver's name stands
        Letter Letter(long shown, byte list)
        {
            // The account shown is the other party from the mailbox owner's view: the sender in
            // the received letter, the receiver in the sender's copy. Name, badge and character
            // are all taken from it.
            var (identity, other) = (world.Get<Identity>(shown), world.Player(shown));
            return new()
            {
                List = list, From = shown, Name = identity.Name, Badge = identity.Badge, Character = other.Character,
                Title = title, Message = message
            };
        }
    }
}
