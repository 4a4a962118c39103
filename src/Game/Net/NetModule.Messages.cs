/*
 * Gives the rest of the game one static method per server request, so that callers pass plain
 * values and needn't build messages. A method puts its arguments into the request's fields, hands
 * that to the matching fn_ method of whatever NET() returns, and passes the answer on unchanged;
 * where a request has nothing to say, it goes out empty or the fn_ method takes none. Answers are
 * nullable, so a caller has to test for null before reading one, as WorldBossMode does with its
 * patterns. The methods here store nothing: values such as session keys and indexes are handed in
 * anew by the caller each time. Checks are rare too, so ranges and sensible combinations are
 * mostly the caller's business.
 */
using quorvane_netmodule;

namespace Brightmere.Game;

public static partial class NetModule
{
    /// <summary>
    /// Four of the first five arguments are plain strings once did is counted, so two that are
    /// swapped still compile. Keep the order vid, uid, sessionKey, then osType, deviceName, did at
    /// every call.
    /// </summary>
    public static Res_General_Login_Pravok? General_Login_Pravok(string vid, string uid, string sessionKey,
        byte osType, string deviceName,
        string did, byte loginType) =>
        NET().fn_General_Login_Pravok(LoginRequest(vid, uid, sessionKey, osType, deviceName, did, loginType));

    /// <summary>
    /// Sends the very same request as General_Login_Pravok, but through another fn_ method. The
    /// reply type is shared as well, so a caller can treat both answers alike.
    /// </summary>
    public static Res_General_Login_Pravok? General_Login_Fake(string vid, string uid, string sessionKey, byte osType,
        string deviceName, string did,
        byte loginType) =>
        NET().fn_General_Login_PravokFake(LoginRequest(vid, uid, sessionKey, osType, deviceName, did, loginType));

    /// <summary>
    /// The one place where login arguments become fields. Both logins go through it, so a field
    /// added or changed here reaches the two of them together. Note that sessionKey lands in
    /// mVIDSessionKey.
    /// </summary>
    static Req_General_Login_Pravok LoginRequest(string vid, string uid, string sessionKey, byte osType,
        string deviceName, string did, byte loginType) =>
        new()
        {
            mVID = vid, mUID = uid, mVIDSessionKey = sessionKey, mOSType = osType, mDeviceName = deviceName,
            mDID = did, mLoginType = loginType
        };

    /// <summary>
    /// Here, as in most methods below, new() takes its type from the parameter of the fn_ method.
    /// The compiler therefore checks the field names against that very request, though not whether
    /// two values of the same type have been swapped.
    /// </summary>
    public static Res_General_Change_Platform_UID? General_Change_Platform_UID(string vid, string uid) =>
        NET().fn_General_Change_Platform_UID(new() { mVID = vid, mUID = uid });

    /// <summary>
    /// The name goes out as it was given, neither trimmed nor checked for length or emptiness. The
    /// answer is a bare ResBase, which has no type of its own for this message.
    /// </summary>
    public static ResBase? ChangeUserName(string nickName) =>
        NET().fn_General_ChangeUserName(new() { mUserNewName = nickName });
    public static Res_General_GetUserInfo? General_GetUserInfo() => NET().fn_General_GetUserInfo();
    public static Res_General_GetMoneyInfo? GetMoneyInfo() => NET().fn_General_GetMoneyInfo();
    public static Res_General_GetVIPInfo? GetVIPInfo() => NET().fn_General_GetVIPInfo();
    /// <summary>
    /// The two numbers travel as one sum: frame 300 with face 7 sends 307. Frame 301 with face 6
    /// would send 307 too, so a pair can only be told apart if the numbering of frames leaves room
    /// for all faces.
    /// </summary>
    public static ResBase? SetBadgeID(int frameID, int faceID) =>
        NET().fn_General_SetBadgeID(new() { mBadgeID = frameID + faceID });

    /// <summary>
    /// Character 0 is never sent: the method returns null at once, without even calling NET(). A
    /// null from here thus doesn't show that a request was tried.
    /// </summary>
    public static ResBase? SetSelectCharacter(int selectCharacterID) =>
        selectCharacterID == 0 ? null : NET().fn_General_SelectCharacter(new() { mCharID = selectCharacterID });

    public static Res_General_GetSurveyInfo? General_GetSurveyInfo(int surveyID) =>
        NET().fn_General_GetSurveyInfo(new() { mSurveyID = surveyID });

    /// <summary>
    /// The choice is a byte, so a caller that holds it as an int has to narrow it and to look after
    /// the range 0 to 255 itself.
    /// </summary>
    public static Res_General_SetSurveyInfo? General_SetSurveyInfo(int surveyID, byte choiceValue) =>
        NET().fn_General_SetSurveyInfo(new() { mSurveyID = surveyID, mChoiceValue = choiceValue });

    /// <summary>
    /// Always asks about two names in one request, the current one first and the used one second.
    /// They aren't compared, so two equal names still make a list of two.
    /// </summary>
    public static Res_General_GetVIDInfoList? General_GetVIDInfoList(string curVid, string usedVid) =>
        NET().fn_General_GetVIDInfoList(new() { mVIDList = [curVid, usedVid] });

    public static Res_General_GetCityInfo? General_GetCityInfo() => NET().fn_General_GetCityInfo(new());
    public static ResBase? General_CompleteFileDownload(string did, byte ostype) =>
        NET().fn_General_CompleteFileDownload(new() { mDID = did, mOSType = ostype });
    /// <summary>
    /// Takes no arguments: both fields are fixed at 1, whatever the device. To report anything
    /// else, the method needs parameters first.
    /// </summary>
    public static ResBase? General_SetStarWatch() => NET().fn_General_SetStarWatch(new() { mOSType = 1, mStep = 1 });
    public static Res_General_GetOtherUserInfo? General_GetOtherUserInfo(long userIdx) =>
        NET().fn_General_GetOtherUserInfo(new() { mUserIdx = userIdx });
    /// <summary>
    /// The caller fills in the whole request here, and it is passed on untouched. The same goes for
    /// the other methods that take a Req_ object.
    /// </summary>
    public static Res_General_GetPushSetting? GetPushSetting(Req_General_GetPushSetting param) =>
        NET().fn_General_GetPushSetting(param);
    public static Res_General_SetPushSetting? SetPushSetting(Req_General_SetPushSetting param) =>
        NET().fn_General_SetPushSetting(param);

    public static Res_Quest_Accept? Quest_Accept(int questID) => NET().fn_Quest_Accept(new() { mQuestID = questID });
    public static Res_Quest_Reward? Quest_Reward(int questID) => NET().fn_Quest_Reward(new() { mQuestID = questID });
    public static Res_Quest_GetList? Quest_GetList() => NET().fn_Quest_GetList();
    public static Res_Quest_GetListSearchMap? Quest_GetListSearchMap() => NET().fn_Quest_GetListSearchMap();

    public static Res_Stage_GetStamina? Stage_GetStamina() => NET().fn_Stage_GetStamina();
    public static Res_Stage_GetSpotList? Stage_GetSpotList() => NET().fn_Stage_GetSpotList();

    /// <summary>
    /// Spot, stage and quest are all ints in a row, so a wrong order compiles and only shows in the
    /// answer. Only ads, being a byte, stands out.
    /// </summary>
    public static Res_Stage_StartGame? Stage_StartGame(int spotID, int stageID, int mQuestID, byte ads) =>
        NET().fn_Stage_StartGame(new() { mSpotID = spotID, mStageID = stageID, mQuestID = mQuestID, mAds = ads });

    public static Res_Stage_EndGame? Stage_EndGame(Req_Stage_EndGame clearStage) => NET().fn_Stage_EndGame(clearStage);
    /// <summary>
    /// Giving up has a message of its own and names just the stage, while Stage_EndGame needs a
    /// full report. Its answer is a bare ResBase, so there are no result fields to read.
    /// </summary>
    public static ResBase? Stage_GiveupGame(int mStageID) => NET().fn_Stage_GiveupGame(new() { mStageID = mStageID });
    public static Res_Stage_Continue? Stage_ContinueGame(int stageID) =>
        NET().fn_Stage_ContinueGame(new() { mStageID = stageID });
    /// <summary>
    /// Belongs to the stage messages in spite of its General_ prefix; look for
    /// fn_Stage_Reward_TotalClearStar when following it further.
    /// </summary>
    public static Res_Stage_Reward_TotalClearStar? General_Stage_Reward_TotalClearStar() =>
        NET().fn_Stage_Reward_TotalClearStar(new());

    public static Res_GambleHammer_GetInfo? GambleHammer_GetInfo() => NET().fn_GambleHammer_GetInfo();
    public static Res_GambleHammer_Use? GambleHammer_Use(Req_GambleHammer_Use useGambleHammer) =>
        NET().fn_GambleHammer_Use(useGambleHammer);

    public static Res_Skill_GetList? Skill_GetList() => NET().fn_Skill_GetList();
    /// <summary>
    /// The material is named by a long index and the skill by an int ID. An int widens to long
    /// without a cast, so the compiler won't object if two ints are given the wrong way round.
    /// </summary>
    public static Res_Skill_Upgrade? Skill_Upgrade(int skillID, long materialIdx) =>
        NET().fn_Skill_Upgrade(new() { mSkillID = skillID, mMaterialIdx = materialIdx });

    public static Res_Preset_GetInfo? Preset_GetInfo() => NET().fn_Preset_GetInfo(new());

    /// <summary>The player's own characters are at hand already, so nothing is asked.</summary>
    public static Res_Preset_GetSubCharInfo Preset_GetSubCharInfo() => new();

    /// <summary>
    /// The preset comes last in the three Install methods, after the thing that is put in. Nothing
    /// here remembers a current preset, so each call must name the one it means.
    /// </summary>
    public static Res_Preset_InstallMask? Preset_InstallMask(int mMaskID, byte mPresetID) =>
        NET().fn_Preset_InstallMask(new() { mMaskID = mMaskID, mPresetID = mPresetID });

    public static Res_Preset_InstallEquip? Preset_InstallEquip(byte mSlotID, long mEquipItemIdx, byte mPresetID) =>
        NET().fn_Preset_InstallEquip(new() { mSlotID = mSlotID, mEquipItemIdx = mEquipItemIdx, mPresetID = mPresetID });

    /// <summary>
    /// Type, slot and preset are all bytes, with the skill's ID between the last two. Type and slot
    /// stand side by side and can be swapped unnoticed.
    /// </summary>
    public static Res_Preset_InstallSkill? Preset_InstallSkill(byte mSkillType, byte mSlotID,
        int mSkillID, byte mPresetID) =>
        NET().fn_Preset_InstallSkill(new()
        {
            mSkillType = mSkillType, mSlotID = mSlotID, mSkillID = mSkillID, mPresetID = mPresetID
        });

    public static Res_Costume_GetList? General_Costume_GetList() => NET().fn_Costume_GetList(new());

    /// <summary>
    /// The caller says what it pays with, as a list of entries, so one purchase can name several
    /// kinds of money. No price is looked up or compared here.
    /// </summary>
    public static Res_Costume_Buy? General_Costume_Buy(int buyCostumeID, List<Costume_Buy_MoneyInfo> moneyInfo) =>
        NET().fn_Costume_Buy(new() { mBuyCostumeID = buyCostumeID, mListMoney = moneyInfo });

    public static Res_Costume_Use? General_Costume_Use(int useCostumID, byte costumeVisable) =>
        NET().fn_Costume_Use(new() { mUseCostumeID = useCostumID, mCostumeVisable = costumeVisable });

    public static Res_Mask_GetIllustatedBook? Mask_GetIllustatedBook() => NET().fn_Mask_GetIllustratedBook();
    public static Res_Mask_GetList? Mask_GetList() => NET().fn_Mask_GetList();
    public static Res_Mask_GetMaskPieceList? Mask_GetMaskPieceList() => NET().fn_Mask_GetMaskPieceList(new());

    /// <summary>
    /// Both costs, the count of items and the gold, are worked out by the caller and sent as they
    /// are. The count is a short, so larger numbers have to be dealt with before the call.
    /// </summary>
    public static Res_Mask_Upgrade? Mask_Upgrade(int mMaskID, long mSpriteItemIdx,
        short mUseSpriteItemCount, int mUseGold) =>
        NET().fn_Mask_Upgrade(new()
        {
            mMaskID = mMaskID, mSpriteItemIdx = mSpriteItemIdx,
            mUseSpriteItemCount = mUseSpriteItemCount, mUseGold = mUseGold
        });

    public static Res_PVP_GetSeasonRanking? PVP_GetSeasonRanking() => NET().fn_PVP_GetSeasonRanking();
    public static Res_PVP_GetFriendRanking? PVP_GetFriendRanking() => NET().fn_PVP_GetFriendRanking();
    public static Res_PVP_StartBattle? PVP_StartBattle(long browsingUserIdx) =>
        NET().fn_PVP_StartBattle(new() { mBrowsingUserIdx = browsingUserIdx });

    /// <summary>
    /// Result and time are passed on as the caller measured them, under the session key it hands
    /// in. The key is not kept between PVP_StartBattle and this call, so the caller has to hold on
    /// to it.
    /// </summary>
    public static Res_PVP_EndBattle? PVP_EndBattle(string sessionKey, byte pvpResult, int clearTime) =>
        NET().fn_PVP_EndBattle(new() { mPVPSessionKey = sessionKey, mPVPResult = pvpResult, mClearTime = clearTime });

    public static Res_PVP_ConfirmReward? PVP_ConfirmReward() => NET().fn_PVP_ConfirmReward();
    public static Res_PVP_BrowsingUser? PVP_BrowsingUser() => NET().fn_PVP_BrowsingUser();
    public static Res_PVP_RebrowsingUser? PVP_RebrowsingUser() => NET().fn_PVP_RebrowsingUser();
    public static Res_PVP_GetUserInfo? PVP_GetUserInfo() => NET().fn_PVP_GetUserInfo();
    public static Res_PVP_ResetTicket? PVP_ResetTicket() => NET().fn_PVP_ResetTicket();
    public static Res_PVP_ChangeGroup? PVP_ChangeGroup() => NET().fn_PVP_ChangeGroup();
    public static ResBase? PVP_JoinReward() => NET().fn_PVP_JoinReward();

    public static Res_Chat_GetChannelID? GetChannelIDByChat() => NET().fn_Chat_GetChannelID();
    public static Res_Chat_SendMessage? SendMessageByChat(Req_Chat_SendMessage param) =>
        NET().fn_Chat_SendMessage(param);
    public static Res_Chat_EnterChannel? EnterChannelByChat(long mEnterChannelID) =>
        NET().fn_Chat_EnterChannel(new() { mEnterChannelID = mEnterChannelID });
    public static Res_Chat_GetNoticeMessage? GetNoticeMessageByChat(Req_Chat_GetNoticeMessage param) =>
        NET().fn_Chat_GetNoticeMessage(param);

    public static Res_WeekDungeon_GetMyInfo? WeekDungeon_GetMyInfo() => NET().fn_WeekDungeon_GetMyInfo();
    /// <summary>
    /// Only the lowest eight bits of level are sent, and unchecked keeps the cast from throwing
    /// even where overflow checks are on. So 12 stays 12, but 256 becomes 0, 259 becomes 3 and -1
    /// becomes 255; the caller has to stay within 0 to 255.
    /// </summary>
    public static Res_WeekDungeon_StartStage? WeekDungeon_StartStage(int level) =>
        NET().fn_WeekDungeon_StartStage(new() { mLevel = unchecked((byte)level) });
    public static Res_WeekDungeon_EndStage? WeekDungeon_EndStage(Req_WeekDungeon_EndStage req) =>
        NET().fn_WeekDungeon_EndStage(req);
    /// <summary>
    /// Names the run by its session key alone. Compare Stage_ContinueGame, which sends only a stage
    /// ID, and InfiniteTop_ContinueStage, which sends both.
    /// </summary>
    public static Res_WeekDungeon_ContinueStage? WeekDungeon_ContinueStage(string sessionKey) =>
        NET().fn_WeekDungeon_ContinueStage(new() { mPlaySessionKey = sessionKey });

    public static Res_Event_GetAttendanceInfo? Event_GetAttendanceInfo() => NET().fn_Event_GetAttendanceInfo(new());
    public static Res_Event_AttendGame? Event_AttendGame() => NET().fn_Event_AttendGame(new());

    /// <summary>
    /// The four link methods take the same long, but each request has its own field for it:
    /// request, accept, deny or delete. When copying one of them, change the field together with
    /// the fn_ method.
    /// </summary>
    public static ResBase? Friend_RequestLink(long userIdx) =>
        NET().fn_Friend_RequestLink(new() { mRequestFriendUserIdx = userIdx });
    public static Res_Friend_AcceptLink? Friend_AcceptLink(long userIdx) =>
        NET().fn_Friend_AcceptLink(new() { mAcceptFriendUserIdx = userIdx });
    public static Res_Friend_DenyLink? Friend_DenyLink(long userIdx) =>
        NET().fn_Friend_DenyLink(new() { mDenyFriendUserIdx = userIdx });
    public static Res_Friend_DeleteLink? Friend_DeleteLink(long userIdx) =>
        NET().fn_Friend_DeleteLink(new() { mDeleteFriendUserIdx = userIdx });
    public static Res_Friend_GetLinkList? Friend_GetLinkList() => NET().fn_Friend_GetLinkList();
    public static Res_Friend_GetRecommandList? Friend_GetRecommandList() => NET().fn_Friend_GetRecommandList();
    public static Res_Friend_GetRequestLinkList? Friend_GetRequestLinkList() => NET().fn_Friend_GetRequestLinkList();
    /// <summary>
    /// The keyword is sent just as typed, even when it is empty; a caller that doesn't want such a
    /// search must stop it beforehand.
    /// </summary>
    public static Res_Friend_SearchUser? Friend_SearchUser(string keyword) =>
        NET().fn_Friend_SearchUser(new() { mSearchName = keyword });
    public static Res_Friend_GetNotifyInfo? Friend_GetNotifyInfo() => NET().fn_Friend_GetNotifyInfo();
    public static Res_Friend_GiveGift? Friend_GiveGift(Req_Friend_GiveGift param) => NET().fn_Friend_GiveGift(param);

    public static Res_SNS_Pravok_GetInvitedUserList? SNS_Pravok_GetInvitedUserList(
        Req_SNS_Pravok_GetInvitedUserList param) =>
        NET().fn_SNS_Pravok_GetInvitedUserList(param);
    /// <summary>
    /// Unlike the invited list above, this sends the general SNS_InviteUser message, although its
    /// own name says Pravok. The request type shows the same.
    /// </summary>
    public static Res_SNS_InviteUser? SNS_Pravok_InviteUser(Req_SNS_InviteUser param) => NET().fn_SNS_InviteUser(param);
    public static Res_SNS_Social_GetInviteInfo? SNS_Social_GetInviteInfo(Req_SNS_Social_GetInviteInfo param) =>
        NET().fn_SNS_Social_GetInviteInfo(param);
    public static Res_SNS_Social_Login? SNS_Social_Login(Req_SNS_Social_Login param) =>
        NET().fn_SNS_Social_Login(param);
    public static Res_SNS_Social_NotifyInviter? SNS_Social_NotifyInviter(Req_SNS_Social_NotifyInviter param) =>
        NET().fn_SNS_Social_NotifyInviter(param);

    public static Res_InfiniteTop_GetMyInfo? InfiniteTop_GetMyInfo() => NET().fn_InfiniteTop_GetMyInfo();
    public static Res_InfiniteTop_GetFriendsInfo? InfiniteTop_GetFriendsInfo() => NET().fn_InfiniteTop_GetFriendsInfo();
    public static Res_InfiniteTop_UseGoldbox? InfiniteTop_UseGoldbox() => NET().fn_InfiniteTop_UseGoldbox();
    public static Res_InfiniteTop_StartStage? InfiniteTop_StartStage() => NET().fn_InfiniteTop_StartStage();
    public static Res_InfiniteTop_EndStage? InfiniteTop_EndStage(Req_InfiniteTop_EndStage req) =>
        NET().fn_InfiniteTop_EndStage(req);

    /// <summary>
    /// Needs the stage as well as the session key of the run; neither is remembered from
    /// InfiniteTop_StartStage here.
    /// </summary>
    public static Res_InfiniteTop_ContinueStage? InfiniteTop_ContinueStage(int playStageID, string playSessionKey) =>
        NET().fn_InfiniteTop_ContinueStage(new() { mPlayStageID = playStageID, mPlaySessionKey = playSessionKey });

    /// <summary>
    /// The version is whatever the caller holds. No list is cached or merged here, so keeping items
    /// and version in step is up to whoever uses the answer.
    /// </summary>
    public static Res_Item_GetList? Item_GetList(long version) =>
        NET().fn_Item_GetList(new() { mItemVersion = version });
    public static Res_Item_Sell? Item_Sell(List<SellItem> itemlist) =>
        NET().fn_Item_Sell(new() { mSellItem = itemlist });
    /// <summary>
    /// The request has a byte where callers have a bool: true is sent as 1 and false as 0. Both
    /// casts are needed, since a choice between plain 1 and 0 would be an int, which doesn't turn
    /// into a byte by itself. One message thus serves to lock and to unlock.
    /// </summary>
    public static Res_Item_Lock? Item_Lock(long mItemIdx, bool bLock) =>
        NET().fn_Item_Lock(new() { mItemIdx = mItemIdx, mLock = bLock ? (byte)1 : (byte)0 });

    /// <summary>
    /// Index, ID and count are all read from the one entry, so they can't come from different
    /// items. The count to use is the entry's own mCnt: an entry with 5 asks for 5, and asking for
    /// fewer takes an ItemInfo with a smaller count.
    /// </summary>
    public static Res_Item_UseGacha? UseGachaByPost(ItemInfo itemInfo) =>
        NET().fn_Item_UseGacha(new()
        {
            mGachaItemIdx = itemInfo.mIdx, mGachaID = itemInfo.mID, mUseGacha = itemInfo.mCnt
        });

    public static Res_Equip_GetList? Equip_GetList() => NET().fn_Equip_GetList(new());

    /// <summary>
    /// Materials are given one by one as item indexes, not as an index with a count as in
    /// Equip_UpgradeStar and Equip_Reforge.
    /// </summary>
    public static Res_Equip_Reinforce? Equip_Reinforce(long itemIndex, int useGameMoney,
        List<long> materialItemIndex) =>
        NET().fn_Equip_Reinforce(new()
        {
            mItemIdx = itemIndex, mUseGameMoney = useGameMoney, mListMaterial = materialItemIndex
        });

    /// <summary>
    /// Has the same parameter types in the same order as Equip_Reforge: item, material, count,
    /// money. Calling the wrong one of the two compiles; only the reply type gives it away.
    /// </summary>
    public static Res_Equip_UpgradeStar? Equip_UpgradeStar(long itemIndex, long materialItemIndex,
        short mMaterialCnt, int mUseGameMoney) =>
        NET().fn_Equip_UpgradeStar(new()
        {
            mItemIdx = itemIndex,
            mMaterialItemIdx = materialItemIndex, mMaterialCnt = mMaterialCnt,
            mUseGameMoney = mUseGameMoney
        });

    public static Res_Equip_Reforge? Equip_Reforge(long mItemIdx, long mMaterialItemIdx,
        short mMaterialCnt, int mUseGameMoney) =>
        NET().fn_Equip_Reforge(new()
        {
            mItemIdx = mItemIdx, mMaterialItemIdx = mMaterialItemIdx,
            mMaterialCnt = mMaterialCnt, mUseGameMoney = mUseGameMoney
        });

    /// <summary>
    /// The items go into numbered fields, so their order is part of the request and must not be
    /// changed in passing. Equip_TransReinforce has the same parameter types, so mind which of the
    /// two is called.
    /// </summary>
    public static Res_Equip_Compose? Equip_Compose(long mItemIdx1, long mItemIdx2, int mUseGameMoney) =>
        NET().fn_Equip_Compose(new() { mItemIdx1 = mItemIdx1, mItemIdx2 = mItemIdx2, mUseGameMoney = mUseGameMoney });

    public static Res_Equip_TransReinforce? Equip_TransReinforce(long itemidx, long itemidx2, int useGameMoney) =>
        NET().fn_Equip_TransReinforce(new()
        {
            mItemIdx1 = itemidx, mItemIdx2 = itemidx2, mUseGameMoney = useGameMoney
        });

    /// <summary>
    /// Several slots can be locked in one request, each named by a byte in the list. The ruby cost
    /// isn't derived from the length of that list here; the two come from the caller separately and
    /// have to fit each other.
    /// </summary>
    public static Res_Equip_ResetSubability? Equip_ResetSubability(long mItemIdx, long mMaterialItemIdx,
        int mUseRuby, List<byte> mLockSlot) =>
        NET().fn_Equip_ResetSubability(new()
        {
            mItemIdx = mItemIdx, mMaterialItemIdx = mMaterialItemIdx, mUseRuby = mUseRuby, mLockSlot = mLockSlot
        });

    public static Res_Mission_GetList? GetMission_GetList(Req_Mission_GetList param) => NET().fn_Mission_GetList(param);
    public static Res_Mission_CheckComplete? GetMission_CheckComplete() => NET().fn_Mission_CheckComplete();
    /// <summary>
    /// What is called index is sent as a mission ID, not as a place in some list. The request takes
    /// a list, so the one value is wrapped: 12 goes out as [12]. Claiming several missions takes a
    /// call for each.
    /// </summary>
    public static Res_Mission_Reward? GetMission_Reward(int index) =>
        NET().fn_Mission_Reward(new() { mListMissionID = [index] });

    public static Res_Post_GetNonreadCount? GetNonreadCountByPost() => NET().fn_Post_GetNonreadCount();
    public static Res_Post_GetListSystem? GetListSystemByPost(byte type) =>
        NET().fn_Post_GetListSystem(new() { mType = type });
    public static Res_Post_GetListUser? GetListUserByPost(byte type) =>
        NET().fn_Post_GetListUser(new() { mType = type });
    /// <summary>
    /// Not a mere lookup in spite of Get: it sends the Post_Read message for one post.
    /// </summary>
    public static Res_Post_Read? GetReadByPost(long mPostIdx) => NET().fn_Post_Read(new() { mPostIdx = mPostIdx });
    /// <summary>
    /// This one sends Post_Delete, so calling it asks the server to delete the post, whatever the
    /// Get in its name suggests.
    /// </summary>
    public static Res_Post_Delete? GetDeleteByPost(long mPostIdx) =>
        NET().fn_Post_Delete(new() { mPostIdx = mPostIdx });
    public static Res_Post_Send? SendByPost(Req_Post_Send param) => NET().fn_Post_Send(param);
    /// <summary>
    /// Gifts are asked for by a list, so many posts fit into one request; for a single post, pass a
    /// list of one.
    /// </summary>
    public static Res_Post_ReceiveGift? ReceiveGiftByPost(List<long> listPostIdx) =>
        NET().fn_Post_ReceiveGift(new() { mPostListIdx = listPostIdx });

    /// <summary>
    /// Method and list element share the name SearchMap_Dispatch. Where a type is expected C# looks
    /// only at types, so the parameter means the message's entry and not this method.
    /// </summary>
    public static Res_SearchMap_Dispatch? SearchMap_Dispatch(List<SearchMap_Dispatch> mSearchMapList) =>
        NET().fn_SearchMap_Dispatch(new() { mSearchMapList = mSearchMapList });
    public static Res_SearchMap_ViewStatus? SearchMap_ViewStatus() => NET().fn_SearchMap_ViewStatus();

    /// <summary>
    /// Takes one map, whereas SearchMap_ConfirmResult below takes a list. Finishing several early
    /// therefore means one request for each.
    /// </summary>
    public static Res_SearchMap_CompleteDispatchImmediately? SearchMap_CompleteDispatchImmediately(long mapIdx) =>
        NET().fn_SearchMap_CompleteDispatchImmediately(new() { mSearchMapIdx = mapIdx });

    public static Res_SearchMap_ConfirmResult? SearchMap_ConfirmResult(List<long> listSearchMapIdx) =>
        NET().fn_SearchMap_ConfirmResult(new() { mConfirmSearchMapList = listSearchMapIdx });

    public static Res_SearchMap_ExistUserInBar? SearchMap_ExistUserInBar() => NET().fn_SearchMap_ExistUserInBar();
    public static Res_SearchMap_FindUserInBar? SearchMap_FindUserInBar() => NET().fn_SearchMap_FindUserInBar();
    public static Res_SearchMap_GetListEnableMap? SearchMap_GetListEnableMap() => NET().fn_SearchMap_GetListEnableMap();
    public static Res_SearchMap_GetListUnableFriend? SearchMap_GetListUnableFriend() =>
        NET().fn_SearchMap_GetListUnableFriend();
    /// <summary>
    /// The array is spread into a new collection for the request. An empty array sends an empty
    /// list, while null can't be spread and throws before the fn_ method is called.
    /// </summary>
    public static Res_SearchMap_Wakeup_RestUser? SearchMap_Wakeup_RestUser(long[] userIdx) =>
        NET().fn_SearchMap_Wakeup_RestUser(new() { mWakeupUserList = [.. userIdx] });

    public static Res_CorpsBattle_GetList? CorpsBattle_GetList() => NET().fn_CorpsBattle_GetList();
    public static Res_CorpsBattle_Open? CorpsBattle_Open(byte mOpenRank_CorpsBattle) =>
        NET().fn_CorpsBattle_Open(new() { mOpenRank_CorpsBattle = mOpenRank_CorpsBattle });

    /// <summary>
    /// The start, reward and boss start requests spell their field mCorpBattleIdx, without the s
    /// that CorpsBattle_GetJoinUserList has in mCorpsBattleIdx. Both are names of the message
    /// types, so neither can be changed here alone.
    /// </summary>
    public static Res_CorpsBattle_StartGame? CorpsBattle_StartGame(long corpsBattleIdx, byte ads) =>
        NET().fn_CorpsBattle_StartGame(new() { mCorpBattleIdx = corpsBattleIdx, mAds = ads });

    public static Res_CorpsBattle_EndGame? CorpsBattle_EndGame(Req_CorpsBattle_EndGame param) =>
        NET().fn_CorpsBattle_EndGame(param);
    public static Res_CorpsBattle_RewardGame? CorpsBattle_RewardGame(long corpsBattleIdx) =>
        NET().fn_CorpsBattle_RewardGame(new() { mCorpBattleIdx = corpsBattleIdx });

    public static Res_CorpsBattle_GetJoinUserList? CorpsBattle_GetJoinUserList(long mCorpsBattleIdx) =>
        NET().fn_CorpsBattle_GetJoinUserList(new() { mCorpsBattleIdx = mCorpsBattleIdx });

    public static Res_CorpsBattle_StartBossGame? CorpsBattle_StartBossGame(long corpsBattleIdx, byte ads) =>
        NET().fn_CorpsBattle_StartBossGame(new() { mCorpBattleIdx = corpsBattleIdx, mAds = ads });

    /// <summary>
    /// Boss battles have their own request and reply types beside those of CorpsBattle_EndGame. A
    /// battle begun with CorpsBattle_StartBossGame can't be reported through the other method by
    /// mistake without building the other type.
    /// </summary>
    public static Res_CorpsBattle_EndBossGame? CorpsBattle_EndBossGame(Req_CorpsBattle_EndBossGame param) =>
        NET().fn_CorpsBattle_EndBossGame(param);

    public static Res_Chestbox_ViewStatusInfo? Chestbox_ViewStatusInfo() => NET().fn_Chestbox_ViewStatusInfo();

    /// <summary>
    /// Slot and item are a byte and an int. Later calls, to complete or to open, name the slot
    /// alone, so the caller has to remember which slot it chose.
    /// </summary>
    public static Res_Chestbox_Assign? Chestbox_Assign(byte chestboxSlotID, int chestboxItemID) =>
        NET().fn_Chestbox_Assign(new() { mChestboxSlotID = chestboxSlotID, mChestboxItemID = chestboxItemID });

    /// <summary>
    /// Completing and opening are two messages with two replies; this one doesn't call
    /// Chestbox_Open itself.
    /// </summary>
    public static Res_Chestbox_CompleteImmediately? Chestbox_CompleteImmediately(byte slotID) =>
        NET().fn_Chestbox_CompleteImmediately(new() { mChestboxSlotID = slotID });
    public static Res_Chestbox_Open? Chestbox_Open(byte chestboxSlotID) =>
        NET().fn_Chestbox_Open(new() { mChestboxSlotID = chestboxSlotID });

    public static Res_WanderShop_ViewStatusInfo? WanderShop_ViewStatusInfo() => NET().fn_WanderShop_ViewStatusInfo();
    public static Res_WanderShop_RefreshItemList? WanderShop_RefreshItemList() => NET().fn_WanderShop_RefreshItemList();
    /// <summary>
    /// Keeps the lowest eight bits of the slot, as WeekDungeon_StartStage does with the level: 4
    /// stays 4, but 260 would also ask for slot 4. Nothing throws, so a slot outside 0 to 255
    /// quietly names another.
    /// </summary>
    public static Res_WanderShop_BuyItem? WanderShop_BuyItem(int shopItemSlotID) =>
        NET().fn_WanderShop_BuyItem(new() { mShopItemSlotID = unchecked((byte)shopItemSlotID) });

    public static Res_Mine_GetList? Mine_GetList() => NET().fn_Mine_GetList();
    /// <summary>
    /// Mine and user are both longs, so swapping them compiles. The same holds for the two mines in
    /// Mine_PlunderStart, where the caller's mineIdx comes before plunderMineIdx.
    /// </summary>
    public static Res_Mine_DigStart? Mine_DigStart(long mineIdx, long userIdx) =>
        NET().fn_Mine_DigStart(new() { mMineIdx = mineIdx, mUserIdx = userIdx });
    public static Res_Mine_DigEnd? Mine_DigEnd(long mineIdx) => NET().fn_Mine_DigEnd(new() { mMineIdx = mineIdx });
    public static Res_Mine_ViewStatusInfo? Mine_ViewStatusInfo(long mineIdx) =>
        NET().fn_Mine_ViewStatusInfo(new() { mMineIdx = mineIdx });
    public static Res_Mine_GetPlunderList? Mine_GetPlunderList(long mineIdx) =>
        NET().fn_Mine_GetPlunderList(new() { mMineIdx = mineIdx });

    public static Res_Mine_PlunderStart? Mine_PlunderStart(long mineIdx, long plunderMineIdx) =>
        NET().fn_Mine_PlunderStart(new() { mMineIdx = mineIdx, mPlunderMineIdx = plunderMineIdx });

    /// <summary>
    /// Two different numbers with like names: plunderMineIdx goes to mPlunderMineIdx, plunderIdx to
    /// mPlunderIdx. Both are longs, so only their places, first and fourth, keep them apart.
    /// </summary>
    public static Res_Mine_PlunderEnd? Mine_PlunderEnd(long plunderMineIdx, string sessionKey, byte success,
        long plunderIdx, int clearTime) =>
        NET().fn_Mine_PlunderEnd(new()
        {
            mPlunderMineIdx = plunderMineIdx, mPlunderSessionKey = sessionKey, mPlunderSuccess = success,
            mPlunderIdx = plunderIdx, mClearTime = clearTime,
        });

    /// <summary>
    /// Asks about many shop IDs in one request, copied out of the array; null throws and an empty
    /// array sends an empty list. Shop_RecvMonthlyItem takes just one ID.
    /// </summary>
    public static Res_Shop_GetMonthlyItemInfo? Shop_GetMonthlyItemInfo(int[] shopIDs) =>
        NET().fn_Shop_GetMonthlyItemInfo(new() { mListShopID = [.. shopIDs] });
    public static Res_Shop_RecvMonthlyItem? Shop_RecvMonthlyItem(int shopID) =>
        NET().fn_Shop_RecvMonthlyItem(new() { mShopID = shopID });
    /// <summary>
    /// A message apart from Shop_GetPackageItemInfo, with a reply type of its own, so the answer of
    /// one can't stand in for that of the other.
    /// </summary>
    public static Res_Shop_GetPackageItemInfo_Money? Shop_GetPackageItemInfo_Money() =>
        NET().fn_Shop_GetPackageItemInfo_Money(new());
    public static Res_Shop_GetPackageItemInfo? Shop_GetPackageItemInfo() => NET().fn_Shop_GetPackageItemInfo(new());

    /// <summary>
    /// The caller states the kind of money and the price it reckons with. Neither is checked
    /// against the item here, so both must come from the same shop entry as the ID.
    /// </summary>
    public static Res_Shop_BuyPackageItem? Shop_BuyPackageItem(int mBuyItemID, byte mMoneyType, int mPrice) =>
        NET().fn_Shop_BuyPackageItem(new() { mBuyItemID = mBuyItemID, mMoneyType = mMoneyType, mPrice = mPrice });

    public static Res_Shop_GetGachaItemInfo? Shop_GetGachaItemInfo() => NET().fn_Shop_GetGachaItemInfo(new());

    /// <summary>
    /// Shop_BuyEventGachaItem has exactly the same parameters, yet sends another message and
    /// returns another type. The price is passed on as given, not multiplied by the count.
    /// </summary>
    public static Res_Shop_BuyGachaItem? Shop_BuyGachaItem(int mBuyItemID, short mBuyCount,
        byte mMoneyType, int mPrice) =>
        NET().fn_Shop_BuyGachaItem(new()
        {
            mBuyItemID = mBuyItemID, mBuyCount = mBuyCount, mMoneyType = mMoneyType, mPrice = mPrice
        });

    public static Res_Shop_GetPersonGachaInfo? Shop_GetPersonGachaInfo(int mPersonGachaID) =>
        NET().fn_Shop_GetPersonGachaInfo(new() { mPersonGachaID = mPersonGachaID });
    public static Res_Shop_RefreshPersonGacha? Shop_RefreshPersonGacha(int mPersonGachaID) =>
        NET().fn_Shop_RefreshPersonGacha(new() { mPersonGachaID = mPersonGachaID });

    /// <summary>
    /// Several slots can be bought in one request. The list is copied into the request's own
    /// collection, so clearing or changing the caller's list afterwards doesn't touch what was
    /// asked for; a null list throws.
    /// </summary>
    public static Res_Shop_BuyPersonGachaItem? Shop_BuyPersonGachaItem(int mPersonGachaID, List<short> mBuySlotID) =>
        NET().fn_Shop_BuyPersonGachaItem(new() { mPersonGachaID = mPersonGachaID, mBuySlotID = [.. mBuySlotID] });

    public static Res_Shop_GetEventGachaItemInfo? Shop_GetEventGachaItemInfo() =>
        NET().fn_Shop_GetEventGachaItemInfo(new());

    public static Res_Shop_BuyEventGachaItem? Shop_BuyEventGachaItem(int mBuyItemID, short mBuyCount,
        byte mMoneyType, int mPrice) =>
        NET().fn_Shop_BuyEventGachaItem(new()
        {
            mBuyItemID = mBuyItemID, mBuyCount = mBuyCount, mMoneyType = mMoneyType, mPrice = mPrice
        });

    /// <summary>
    /// Names the items to receive by bytes, copied from the list like the slots in
    /// Shop_BuyPersonGachaItem. It is a request separate from Shop_BuyEventGachaItem, which doesn't
    /// call it.
    /// </summary>
    public static Res_Shop_ReceiveEventGachaItem? Shop_ReceiveEventGachaItem(int mBuyItemID,
        List<byte> mRecvItemList) =>
        NET().fn_Shop_ReceiveEventGachaItem(new() { mBuyItemID = mBuyItemID, mRecvItemList = [.. mRecvItemList] });

    public static Res_Tutorial_GetCompleteList? Tutorial_GetCompleteList() => NET().fn_Tutorial_GetCompleteList(new());
    public static Res_Tutorial_ClearStep? Tutorial_ClearStep(int mClearTutorialID) =>
        NET().fn_Tutorial_ClearStep(new() { mClearTutorialID = mClearTutorialID });

    public static Res_Worldboss_GetInfo? Worldboss_GetInfo() => NET().fn_Worldboss_GetInfo(new());

    /// <summary>
    /// Both ends of the range are passed on as given, with no check that startRank is at or below
    /// endRank. Being neighbouring ints, they are easily swapped.
    /// </summary>
    public static Res_Worldboss_GetRanking? Worldboss_GetRanking(byte rankingType, int startRank, int endRank) =>
        NET().fn_Worldboss_GetRanking(new() { mRankingType = rankingType, mStartRank = startRank, mEndRank = endRank });

    public static Res_Worldboss_StartGame? Worldboss_StartGame() => NET().fn_Worldboss_StartGame(new());

    /// <summary>
    /// WorldBossMode.Send takes its report apart and calls this, which builds a fresh request from
    /// the two values. The damage was capped in its Report: 900 dealt to a boss with 700 life left
    /// arrives here as 700. Nothing is capped here, so another caller must see to that itself. A
    /// null answer leaves the gift flags there as they were.
    /// </summary>
    public static Res_Worldboss_EndGame? Worldboss_EndGame(string battleSession, long addDamage) =>
        NET().fn_Worldboss_EndGame(new() { mBattleSession = battleSession, mAddDamage = addDamage });

    /// <summary>
    /// Only the rubies to spend are sent; how many tickets they buy isn't worked out or asked for
    /// here.
    /// </summary>
    public static Res_Worldboss_BuyTicket? Worldboss_BuyTicket(int useRuby) =>
        NET().fn_Worldboss_BuyTicket(new() { mUseRuby = useRuby });
    public static Res_Worldboss_GetMyTicketInfo? Worldboss_GetMyTicketInfo() =>
        NET().fn_Worldboss_GetMyTicketInfo(new());
}
