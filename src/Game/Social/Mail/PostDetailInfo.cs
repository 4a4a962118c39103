/*
 * Prepares a letter for the mailbox. The shorter constructor keeps the letter and finds the
 * sender's class; the one for system gifts runs it first, then copies what is given and writes the
 * sender's name and the title into the gift as readable words. Whether there is something to take
 * and whether the letter is new are worked out at each reading, so they follow later changes.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>A line of the mailbox.</summary>
public sealed class PostDetailInfo
{
    const int LastSystemSender = 100, SystemBadge = 1000;
    const int ForYou = 102294, IsYours = 102316, SeveralOf = 310917;

    public Post_Info PostInfo { get; }
    public byte mGiftType, mTakeItem;
    public int mItemIndex, mAmount;
    /// <summary>The letter's words, once they were read.</summary>
    public string Message = "";
    /// <summary>Of the sender; none for the game itself.</summary>
    public CHARACTERCLASS CharClass;
    /// <summary>When the list came; the letter's time runs from then on.</summary>
    public double SaveRemainRealTime = Clock.RealTime;

    public PostDetailInfo(Post_Info post) => (PostInfo, CharClass) = (post, PersonRow.ClassOf(post.mCharID));

    public PostDetailInfo(Post_SystemGift gift) : this((Post_Info)gift)
    {
        mGiftType = gift.mGiftType;
        mItemIndex = gift.mItemIndex;
        mAmount = gift.mAmount;
        mTakeItem = gift.mTakeItem;
        // For these senders the id is also the number of the text with their name: id 7 is shown
        // as text 7. The class found before is taken back.
        if (gift.mUserIdx <= LastSystemSender)
        {
            (gift.mUserName, gift.mBadgeID) = (Words.Of((int)gift.mUserIdx), SystemBadge);
            CharClass = CHARACTERCLASS.NONE;
        }
        if (gift.mTitleStringID != 0) gift.mTitle = TitleOf(gift);
    }

    /// <summary>There is something to take.</summary>
    public bool HasGift => mTakeItem == 0 && mItemIndex != -1;
    /// <summary>
    /// A letter that was read stays new as long as its gift waits.
    /// </summary>
    public bool IsNew => HasGift || PostInfo.mReadPost == 0;

    public bool IsBox => (GiftKind)mGiftType == GiftKind.Box;
    public REWARDTYPE Reward => (GiftKind)mGiftType switch
    {
        GiftKind.Gold => REWARDTYPE.GOLD,
        GiftKind.Ruby => REWARDTYPE.RUBY,
        GiftKind.FriendPoints => REWARDTYPE.FRIENDSHIPPOINT,
        GiftKind.Stamina => REWARDTYPE.ACTIONPOINT,
        GiftKind.Topaz or GiftKind.Topaz2 => REWARDTYPE.TOPAZ,
        GiftKind.EventMoney => REWARDTYPE.EVENT_MONEY,
        GiftKind.Item or GiftKind.Box => REWARDTYPE.ITEM,
        _ => REWARDTYPE.NONE
    };

    /// <summary>The title with what the server put between commas. What makes no sense stays as it came.</summary>
    static string TitleOf(Post_SystemGift gift)
    {
        string text = Words.Of(gift.mTitleStringID);
        if (text == "")
        {
            Log.Warning($"##[Warning] [index : {gift.mPostIdx}] StringID : {gift.mTitleStringID}");
            return gift.mTitle;
        }
        if (gift.mTitle == "") return text;
        var arguments = gift.mTitle.Split(',');
        // Finds the text that replaces the first argument. With SeveralOf, "2001,5" looks up item
        // 2001 and keeps the 5; with the other two the whole title must be one number.
        int first = gift.mTitleStringID switch
        {
            ForYou or IsYours when int.TryParse(gift.mTitle, out int name) => name,
            SeveralOf when int.TryParse(arguments[0], out int item) => DataMgr.Inst.GetItemData(item)?.StringIndex ?? 0,
            _ => 0
        };
        // Without such a text the argument stays as sent.
        if (Words.Of(first) is { Length: > 0 } known) arguments[0] = known;
        return Text.Format(text, arguments);
    }
}
