/*
 * Carries the messages for sending hunters out to search areas and bringing back what they find. A
 * dispatch names areas and hunters, and its reply lists the searches with the time they still
 * need. A search can be finished at once, and confirming it brings the finds together with items
 * and balances. Further messages cover the player met in the bar, the areas open to search, and
 * friends who are busy or resting and can be woken. Throughout, mSearchMapIdx names one search and
 * mSearchMapID the area.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

public sealed class Req_SearchMap_Dispatch : IWire
{
    /// <summary>
    /// One request can send several hunters, each with an area of its own.
    /// </summary>
    public List<SearchMap_Dispatch> mSearchMapList = [];

    public void Wire(PacketStream s) => s.List(mSearchMapList);
}

/// <summary>Sends a hunter to an area. The player's own other characters go as 101, 102 and 103,
/// in the order of the classes.</summary>
public sealed class SearchMap_Dispatch : IWire
{
    public int mSearchMapID;
    public long mSearchMapUserIdx;

    public void Wire(PacketStream s) => s.Field(ref mSearchMapID).Field(ref mSearchMapUserIdx);
}

/// <summary>A running search. An own character comes with the player's own user index and its character id.</summary>
public sealed class SearchMap_Dispatch_Result : IWire
{
    public long mSearchMapIdx;
    public int mSearchMapID;
    public int mRemainTime;
    /// <summary>
    /// Not always the number that was sent: an own character dispatched as 101 comes back with the
    /// player's own index, and mCharID tells which one it is.
    /// </summary>
    public long mSearchUserIdx;
    public int mCharID;
    public int mBadgeID;
    public short mLevel;
    public string mUserName = "";

    public void Wire(PacketStream s)
    {
        s.Field(ref mSearchMapIdx).Field(ref mSearchMapID).Field(ref mRemainTime);
        // Badge before level, whereas the layouts of UserInfo have the level first.
        s.Field(ref mSearchUserIdx).Field(ref mCharID).Field(ref mBadgeID).Field(ref mLevel).Field(ref mUserName);
    }
}

public sealed class Res_SearchMap_Dispatch : ResBase
{
    public List<SearchMap_Dispatch_Result> mListSearchMapResult = [];

    public override void Wire(PacketStream s) => s.List(mListSearchMapResult);
}

public sealed class Res_SearchMap_ViewStatus : ResBase
{
    /// <summary>
    /// Same content as the dispatch reply, so both can be handled alike.
    /// </summary>
    public List<SearchMap_Dispatch_Result> mListSearchMapResult = [];

    public override void Wire(PacketStream s) => s.List(mListSearchMapResult);
}

public sealed class Req_SearchMap_CompleteDispatchImmediately : IWire
{
    /// <summary>
    /// The index of the search, not the area's number; it comes from SearchMap_Dispatch_Result.
    /// </summary>
    public long mSearchMapIdx;

    public void Wire(PacketStream s) => s.Field(ref mSearchMapIdx);
}

public sealed class Res_SearchMap_CompleteDispatchImmediately : ResBase
{
    public long mSearchMapIdx;
    public int mRemainRuby;

    public override void Wire(PacketStream s) => s.Field(ref mSearchMapIdx).Field(ref mRemainRuby);
}

public sealed class Req_SearchMap_ConfirmResult : IWire
{
    /// <summary>
    /// Takes search indexes, and several searches can be confirmed together.
    /// </summary>
    public List<long> mConfirmSearchMapList = [];

    public void Wire(PacketStream s) => s.List(mConfirmSearchMapList);
}

/// <summary>What a hunter can find; a warband is a ticket for one.</summary>
public enum ScoutFind : byte
{
    /// <summary>
    /// Three groups, each counting up from its first number: Quest is 12 and Plunder 17,
    /// NothingAtAll is 22, Ruby 32 and Item 33. The numbers travel in mSearchResultType, so new
    /// names belong at the end of a group.
    /// </summary>
    Warband = 11, Quest, Chest, PearlChest, Merchant, Mine, Plunder,
    Nothing = 21, NothingAtAll,
    Gold = 31, Ruby, Item
}

/// <summary>What a hunter brought back.</summary>
public sealed class SearchMap_Result : IWire
{
    public long mSearchMapIdx;
    public int mSearchMapID;
    /// <summary>A <see cref="ScoutFind"/>.</summary>
    public byte mSearchResultType;
    public int mItemID;
    public int mAmount;
    public byte mFindDisappear;
    public long mSearchUserIdx;
    public int mCharID;
    public int mBadgeID;
    public short mLevel;
    public int mAddCorpsBattleTicket;
    public string mUserName = "";

    public void Wire(PacketStream s)
    {
        s.Field(ref mSearchMapIdx).Field(ref mSearchMapID).Field(ref mSearchResultType).Field(ref mItemID)
            .Field(ref mAmount).Field(ref mFindDisappear);
        // The ticket count closes the entry, after the name, although it is declared before it.
        s.Field(ref mSearchUserIdx).Field(ref mCharID).Field(ref mBadgeID).Field(ref mLevel).Field(ref mUserName)
            .Field(ref mAddCorpsBattleTicket);
    }
}

/// <summary>Hands items over without an inventory version.</summary>
public sealed class Res_SearchMap_ConfirmResult : ResItems
{
    public long mSearchMapIdx;
    public int mRemainGold;
    public int mRemainRuby;
    public List<int> mNewMask = [];
    public List<SearchMap_Result> mListSearchResult = [];

    /// <summary>
    /// WireItems gets the stream once the index and both balances are on it, and returns it for the
    /// two lists. Unlike the shop replies, no item version goes ahead of the items, so a reader
    /// must not expect one.
    /// </summary>
    public override void Wire(PacketStream s) =>
        WireItems(s.Field(ref mSearchMapIdx).Field(ref mRemainGold).Field(ref mRemainRuby))
            .List(mNewMask).List(mListSearchResult);
}

public sealed class Res_SearchMap_FindUserInBar : ResBase
{
    public long mUserIdx;
    public int mUsingCharacterID;
    public int mBadgeID;
    public short mLevel;
    public string mNickname = "";
    public byte mFindResultType;
    public int mChangeGold;

    public override void Wire(PacketStream s)
    {
        // These are the opening fields of UserInfo, but with badge and level swapped, so none of
        // its layouts can read them.
        s.Field(ref mUserIdx).Field(ref mUsingCharacterID).Field(ref mBadgeID).Field(ref mLevel).Field(ref mNickname);
        s.Field(ref mFindResultType).Field(ref mChangeGold);
    }
}

public sealed class Res_SearchMap_GetListEnableMap : ResBase
{
    public List<int> mlistSearchableMap = [];

    public override void Wire(PacketStream s) => s.List(mlistSearchableMap);
}

/// <summary>What a hero or friend does at the moment. Only who is free can be sent out or asked to guard.</summary>
public enum HUNTERSTATUS : byte { FREE, SEARCHING, BUSY, REST, DONE }

/// <summary>A friend who can't be sent out now.</summary>
public sealed class UsingUnableFriend : IWire
{
    public long mFriendUserIdx;
    /// <summary>A <see cref="HUNTERSTATUS"/>.</summary>
    public byte mStatus;
    public int mRemainRestTime;

    /// <summary>
    /// The status goes as its position in HUNTERSTATUS, from FREE as 0 to DONE as 4; a resting
    /// friend has 3. Reordering that enum would change what is sent.
    /// </summary>
    public void Wire(PacketStream s) => s.Field(ref mFriendUserIdx).Field(ref mStatus).Field(ref mRemainRestTime);
}

public sealed class Res_SearchMap_GetListUnableFriend : ResBase
{
    public List<UsingUnableFriend> mlistUnableUsingFriend = [];

    public override void Wire(PacketStream s) => s.List(mlistUnableUsingFriend);
}

public sealed class Res_SearchMap_ExistUserInBar : ResBase
{
    /// <summary>
    /// Tells only whether somebody is there; the player's details come with
    /// Res_SearchMap_FindUserInBar.
    /// </summary>
    public byte mExist;

    public override void Wire(PacketStream s) => s.Field(ref mExist);
}

public sealed class Req_SearchMap_Wakeup_RestUser : IWire
{
    public List<long> mWakeupUserList = [];

    public void Wire(PacketStream s) => s.List(mWakeupUserList);
}

public sealed class Res_SearchMap_Wakeup_RestUser : ResBase
{
    public int mRemainRuby;
    /// <summary>
    /// The reply names the woken users itself, so its reader need not keep the request.
    /// </summary>
    public List<long> mWakeupUserList = [];

    public override void Wire(PacketStream s) => s.Field(ref mRemainRuby).List(mWakeupUserList);
}
