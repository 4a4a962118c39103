/*
 * Holds the account and general packets: login, account linking, profile, money, texts, push
 * settings, surveys and the state of the city. Login comes first, since its answer brings the
 * session key and the two sequence numbers that the session runs on. Requests implement IWire and
 * answers derive from ResBase, and in both Wire alone sets the layout by passing fields by ref in
 * a fixed order. Several packets declare their fields in another order than they send them, so
 * follow Wire when adding or moving one.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

public sealed class Req_General_Login_Pravok : IWire
{
    public string mVID = "";
    public string mUID = "";
    public string mVIDSessionKey = "";
    public byte mOSType;
    public string mDeviceName = "";
    public string mDID = "";
    /// <summary>0 guest, 1 account of the games service.</summary>
    public byte mLoginType;

    /// <summary>
    /// The session key goes between mVID and mUID, unlike in the declarations. The three are
    /// strings, so a wrong order would compile and merely put the values in the wrong fields.
    /// </summary>
    public void Wire(PacketStream s) =>
        s.Field(ref mVID).Field(ref mVIDSessionKey).Field(ref mUID).Field(ref mOSType).Field(ref mDeviceName)
            .Field(ref mDID).Field(ref mLoginType);
}

/// <summary>Opens a session. The session itself takes the first four fields.</summary>
public sealed class Res_General_Login_Pravok : ResBase
{
    public long mUserIdx;
    public string mSessionKey = "";
    public int mSequenceID_Request;
    public int mSequenceID_Response;
    /// <summary>
    /// The one field the session does not take; code that cares about a new account reads it from
    /// the answer.
    /// </summary>
    public byte mNewAccount;

    public override void Wire(PacketStream s) =>
        s.Field(ref mUserIdx).Field(ref mSessionKey).Field(ref mSequenceID_Request)
            .Field(ref mSequenceID_Response).Field(ref mNewAccount);
}

public sealed class Req_General_Change_Platform_UID : IWire
{
    public string mVID = "";
    /// <summary>The account to link; empty unlinks.</summary>
    public string mUID = "";

    /// <summary>
    /// An empty mUID is still sent, as an empty string in its place, which is how unlinking differs
    /// from linking.
    /// </summary>
    public void Wire(PacketStream s) => s.Field(ref mVID).Field(ref mUID);
}

public sealed class Res_General_Change_Platform_UID : ResBase
{
    public string mVID = "";
    public string mUID = "";

    public override void Wire(PacketStream s) => s.Field(ref mVID).Field(ref mUID);
}

public sealed class Res_General_GetUserInfo : ResBase
{
    public int mRuby;
    public int mGameMoney;
    public string mName = "";
    public string mCountryCode = "";
    public int mActivePCID;
    public int mVIPLevel;
    public int mPresentCharID;
    public short mPresentPreset;

    public override void Wire(PacketStream s)
    {
        // The name leads and the country code closes the packet, though both are declared in the
        // middle. Ruby precedes game money here, the opposite of Res_General_GetMoneyInfo.
        s.Field(ref mName).Field(ref mRuby).Field(ref mGameMoney).Field(ref mActivePCID);
        s.Field(ref mVIPLevel).Field(ref mPresentCharID).Field(ref mPresentPreset).Field(ref mCountryCode);
    }
}

public sealed class Res_General_GetCharacterlist : ResBase
{
    public List<CharacterInfo> mCharacterList = [];

    public override void Wire(PacketStream s) => s.List(mCharacterList);
}

public sealed class Req_General_SelectCharacter : IWire
{
    public int mCharID;

    public void Wire(PacketStream s) => s.Field(ref mCharID);
}

public sealed class Req_General_ChangeUserName : IWire
{
    public string mUserNewName = "";

    public void Wire(PacketStream s) => s.Field(ref mUserNewName);
}

public sealed class Req_General_GetOtherUserInfo : IWire
{
    public long mUserIdx;

    public void Wire(PacketStream s) => s.Field(ref mUserIdx);
}

public sealed class Res_General_GetOtherUserInfo : ResBase
{
    /// <summary>
    /// Null until Record or a caller fills it in, so it must be set before anything reads it.
    /// </summary>
    public OtherUserPresetInfo mOtherUserInfo = null!;

    public override void Wire(PacketStream s) => s.Record(ref mOtherUserInfo);
}

public sealed class Res_General_GetMoneyInfo : ResBase
{
    public int mGameMoney;
    public int mRuby;
    public int mFriendPoint;
    public int mTopaz;
    public int mGachaTicket;
    public int mEventMoney;

    /// <summary>
    /// Six ints in a row, so nothing but their position tells one money kind from another. A new
    /// kind in the middle would shift those behind it.
    /// </summary>
    public override void Wire(PacketStream s) =>
        s.Field(ref mGameMoney).Field(ref mRuby).Field(ref mFriendPoint).Field(ref mTopaz)
            .Field(ref mGachaTicket).Field(ref mEventMoney);
}

public sealed class Res_General_GetVIPInfo : ResBase
{
    /// <summary>
    /// A short here but an int in Res_General_GetUserInfo. The width is part of each layout, so
    /// making the types match would break one of the packets.
    /// </summary>
    public short mVIPLevel;
    public int mVIPExp;

    public override void Wire(PacketStream s) => s.Field(ref mVIPLevel).Field(ref mVIPExp);
}

public sealed class Req_General_SetBadgeID : IWire
{
    /// <summary>Frame number plus face number.</summary>
    public int mBadgeID;

    public void Wire(PacketStream s) => s.Field(ref mBadgeID);
}

public sealed class Res_General_GetAppVersion : ResBase
{
    public string mAppVersion = "";

    public override void Wire(PacketStream s) => s.Field(ref mAppVersion);
}

public sealed class Req_General_GetStringTable : IWire
{
    public string mLanguage = "";

    public void Wire(PacketStream s) => s.Field(ref mLanguage);
}

public sealed class Res_General_GetStringTable : ResBase
{
    public List<StringTableData> mlistString = [];

    public override void Wire(PacketStream s) => s.List(mlistString);
}

public sealed class StringTableData : IWire
{
    /// <summary>
    /// Sent along with the text, so a line is found by this number and not by its place in the
    /// list.
    /// </summary>
    public int mIndex;
    public string mMessage = "";

    public void Wire(PacketStream s) => s.Field(ref mIndex).Field(ref mMessage);
}

public sealed class Req_General_SetPushSetting : IWire
{
    public byte mPushAll;
    public byte mNotice;
    public byte mSearch;
    public byte mCorpsBattle;
    public byte mNightPush;

    /// <summary>
    /// The same five bytes in the same order as in Res_General_GetPushSetting; a new switch has to
    /// be added to both. The request has no way to leave one out, so changing one switch means
    /// sending the present values of the other four.
    /// </summary>
    public void Wire(PacketStream s) =>
        s.Field(ref mPushAll).Field(ref mNotice).Field(ref mSearch).Field(ref mCorpsBattle).Field(ref mNightPush);
}

/// <summary>
/// Adds no fields, so its layout is the one ResBase supplies.
/// </summary>
public sealed class Res_General_SetPushSetting : ResBase;

/// <summary>
/// Without fields or a Wire of its own, it uses the default from IWire.
/// </summary>
public sealed class Req_General_GetPushSetting : IWire;

public sealed class Res_General_GetPushSetting : ResBase
{
    public byte mPushAll;
    public byte mNotice;
    public byte mSearch;
    public byte mCorpsBattle;
    public byte mNightPush;

    /// <summary>
    /// Must match the order in Req_General_SetPushSetting, or settings that are read and sent back
    /// would change places.
    /// </summary>
    public override void Wire(PacketStream s) =>
        s.Field(ref mPushAll).Field(ref mNotice).Field(ref mSearch).Field(ref mCorpsBattle).Field(ref mNightPush);
}

public sealed class Req_General_GetSurveyInfo : IWire
{
    public int mSurveyID;

    public void Wire(PacketStream s) => s.Field(ref mSurveyID);
}

public sealed class Res_General_GetSurveyInfo : ResBase
{
    public byte mExist;

    public override void Wire(PacketStream s) => s.Field(ref mExist);
}

public sealed class Req_General_SetSurveyInfo : IWire
{
    public int mSurveyID;
    public byte mChoiceValue;

    /// <summary>
    /// The survey goes by the same int id as in Req_General_GetSurveyInfo, followed by the answer
    /// as one byte, so a choice has to lie within 0 to 255.
    /// </summary>
    public void Wire(PacketStream s) => s.Field(ref mSurveyID).Field(ref mChoiceValue);
}

public sealed class Res_General_SetSurveyInfo : ResBase;

/// <summary>Asks for the accounts behind this device's own login ids.</summary>
public sealed class Req_General_GetVIDInfoList : IWire
{
    public List<string> mVIDList = [];

    public void Wire(PacketStream s) => s.List(mVIDList);
}

public sealed class Res_General_GetVIDInfoList : ResBase
{
    public List<VID_INFO> mVIDIfnoList = [];

    /// <summary>
    /// Entries carry their own login id, so a caller can match them to the ids it asked for without
    /// relying on equal order or length.
    /// </summary>
    public override void Wire(PacketStream s) => s.List(mVIDIfnoList);
}

public sealed class VID_INFO : IWire
{
    public string mVID = "";
    public string mUserName = "";
    public int mGold;
    public int mRuby;

    /// <summary>
    /// Gold comes before ruby, as in Res_General_GetMoneyInfo and unlike Res_General_GetUserInfo.
    /// </summary>
    public void Wire(PacketStream s) => s.Field(ref mVID).Field(ref mUserName).Field(ref mGold).Field(ref mRuby);
}

public sealed class Req_General_GetCityInfo : IWire;

/// <summary>All that the city marks with badges and timers.</summary>
public sealed class Res_General_GetCityInfo : ResBase
{
    public byte mCorpsBattleExist;
    public int mNonReadPostCnt;
    public int mSearchQuestCnt;
    public byte mExistUserInBar;
    public byte mExistWanderShop;
    public List<MonthlyPackageInfo> mMonthlyList = [];
    public int mAttendanceRemainTime;
    public byte mOpenChestCompleteCnt;
    public byte mMineCount;
    public int mSearchMapCompleteCount;
    /// <summary>
    /// Declared next to mSearchMapCompleteCount but wired much later, after the shop ids.
    /// </summary>
    public int mSearchMapStatus;
    /// <summary>Rises with every change of the friends and of their requests.</summary>
    public long mFriendVersion;
    public int mMissionRewardCount;
    public int mAchievementRewardCount;
    public byte mExistEventGacha;
    public int mSpecialPopupshopID;
    public byte mGrowthPack;
    public byte mGrowthPack2;
    public byte mMonthlySpecialPack;
    public byte mAndroidStarWatch;
    public byte miOSStarWatch;
    public int mRewardClearStar;
    public int mTotalClearStarPoint;
    /// <summary>
    /// A list in the middle of the packet, so where the fields behind it start depends on how many
    /// ids it holds.
    /// </summary>
    public List<int> mListShopID = [];
    public byte mWorldbossStatus;
    public int mRemainWorldbossTime;
    public int mWorldBossID;
    public byte mEventMoneyOn;
    public List<BuffEvent_Simple> mListBuff = [];

    public override void Wire(PacketStream s)
    {
        // The statements below group the fields but share one stream, so their order matters as
        // much as the order inside a chain.
        s.Field(ref mCorpsBattleExist).Field(ref mNonReadPostCnt).Field(ref mSearchQuestCnt)
            .Field(ref mExistUserInBar).Field(ref mExistWanderShop);
        s.List(mMonthlyList).Field(ref mAttendanceRemainTime).Field(ref mOpenChestCompleteCnt).Field(ref mMineCount)
            .Field(ref mSearchMapCompleteCount);
        // mFriendVersion is a long among ints. Narrowing it would shift the rest of the packet.
        s.Field(ref mFriendVersion).Field(ref mMissionRewardCount).Field(ref mAchievementRewardCount);
        s.Field(ref mExistEventGacha).Field(ref mSpecialPopupshopID).Field(ref mGrowthPack).Field(ref mGrowthPack2)
            .Field(ref mMonthlySpecialPack);
        s.Field(ref mAndroidStarWatch).Field(ref miOSStarWatch).Field(ref mRewardClearStar)
            .Field(ref mTotalClearStarPoint).List(mListShopID);
        // mSearchMapStatus goes here, ahead of the world boss fields, and not with the other
        // search map field further up.
        s.Field(ref mSearchMapStatus).Field(ref mWorldbossStatus)
            .Field(ref mRemainWorldbossTime).Field(ref mWorldBossID);
        // The buffs go before mEventMoneyOn, the reverse of the declarations, which leaves a
        // single byte at the end.
        s.List(mListBuff).Field(ref mEventMoneyOn);
    }
}

public sealed class MonthlyPackageInfo : IWire
{
    public int mShopID;
    public int mRemainTime;

    public void Wire(PacketStream s) => s.Field(ref mShopID).Field(ref mRemainTime);
}

public sealed class BuffEvent_Simple : IWire
{
    public int mEventID;
    /// <summary>
    /// The only float in these packets; the id and the time around it are ints.
    /// </summary>
    public float mBuffValue;
    public int mRemainTime;

    public void Wire(PacketStream s) => s.Field(ref mEventID).Field(ref mBuffValue).Field(ref mRemainTime);
}

public sealed class Req_General_CompleteFileDownload : IWire
{
    public string mDID = "";
    public byte mOSType;

    /// <summary>
    /// The OS type goes first although it is declared second. The login request has these two the
    /// other way round, with the device name between them.
    /// </summary>
    public void Wire(PacketStream s) => s.Field(ref mOSType).Field(ref mDID);
}

/// <summary>The player was asked for a review.</summary>
public sealed class Req_General_SetStarWatch : IWire
{
    public byte mOSType;
    public byte mStep;

    /// <summary>
    /// Starts with the OS type, like Req_General_CompleteFileDownload. The city answer likewise
    /// keeps separate star watch bytes for Android and iOS.
    /// </summary>
    public void Wire(PacketStream s) => s.Field(ref mOSType).Field(ref mStep);
}
