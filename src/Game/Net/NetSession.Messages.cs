/*
 * Turns a call from a screen into a message to the game server and its typed reply. A method names
 * a message id and a reply type and hands them to Exchange, which writes the session prefix and
 * the fields, sends, tries to recover a lost reply and reads the answer. Login opens the session
 * by storing the user index, the key and both counters for the requests that follow; the character
 * in mPCID comes from the user info or from a selection. A few replies are sorted or ranked before
 * they are returned. The calls share one connection and one request counter without a lock, so
 * they must run one after another.
 */
using Brightmere.Protocol;
using quorvane_netmodule;
using static Brightmere.Protocol.MSG_ID;

namespace Brightmere.Game;

// One method a message. Each gives null when no reply came.
public sealed partial class NetSession
{
    /// <summary>The round trip to the server.</summary>
    public Res_System_Ping? fn_System_Ping()
    {
        // The request counter stays as it is, however often the server is measured. When the
        // packet has to go out again, request_response copies the one already written, so mTick
        // keeps the time of the first try and the round trip includes the whole wait. AskName also
        // uses this call, to tell whether a server that gave no name answers at all.
        var ret = Exchange<Res_System_Ping>(CS_SYSTEM_PING, new Req_System_Ping { mTick = Environment.TickCount },
            bIncreaseSeq: false);
        // The reply's mPing is taken as the tick that was sent, and the milliseconds since then
        // replace it. TickCount is a 32-bit number that wraps to negative after about 25 days,
        // hence unchecked: sent at 2147483640 and received at -2147483640, the subtraction wraps
        // round to 16. On a refusal mPing stays as it was read.
        if (ret is { mResult: ERR_ID.ERR_OK }) ret.mPing = unchecked(Environment.TickCount - ret.mPing);
        return ret;
    }

    /// <summary>
    /// Leaves the request counter alone, as the ping does, so an echo can go between two counted
    /// requests without shifting their numbers.
    /// </summary>
    public Res_System_Echo? fn_System_Echo(Req_System_Echo param) =>
        Exchange<Res_System_Echo>(CS_SYSTEM_ECHO, param, bIncreaseSeq: false);

    /// <summary>
    /// Differs from the next method only in the message id. Both go through Login, so either one
    /// ends the present session before it asks for a new one.
    /// </summary>
    public Res_General_Login_Pravok? fn_General_Login_Pravok(Req_General_Login_Pravok param) =>
        Login(CS_GENERAL_LOGIN_PRAVOK, param);
    /// <summary>
    /// SignInAgain sends this id too, whichever of the two methods opened the session before.
    /// </summary>
    public Res_General_Login_Pravok? fn_General_Login_PravokFake(Req_General_Login_Pravok param) =>
        Login(CS_GENERAL_LOGIN_PRAVOK_FAKE, param);

    /// <summary>Opens a new session for the player who was signed in last. False when the server refuses or
    /// doesn't answer.</summary>
    public bool SignInAgain() =>
        lastLogin is { } login && Login(CS_GENERAL_LOGIN_PRAVOK_FAKE, login) is { mResult: ERR_ID.ERR_OK };

    /// <summary>Opens a new session on a new connection; a first login may take longer than other requests.</summary>
    Res_General_Login_Pravok? Login(short id, Req_General_Login_Pravok param)
    {
        // Kept before the exchange, so SignInAgain repeats the latest attempt even if that one was
        // refused or got no answer.
        lastLogin = param;
        // Must come before mLoginID is set, since Leave empties it. It also closes the connection,
        // and only that makes Connect open a new one with the login time-out; an open one would be
        // used on with the time-out it has.
        Leave();
        mLoginID = param.mVID;
        Res_General_Login_Pravok? ret;
        // Connect looks at this flag only when it opens a connection; it then takes
        // LOGIN_SOCKET_TIME_OUT, unless mStressTool picks its own.
        mLoginMode = true;
        // The reset stands in a finally, because a flag left set after an exception would give
        // later connections the login time-out as well.
        try { ret = Exchange<Res_General_Login_Pravok>(id, param); }
        finally { mLoginMode = false; }
        // Without a success the session stays as Leave made it, apart from mLoginID: the user
        // index is 0 and the counters aren't touched. The reply still goes back, so that the
        // caller can tell a refusal from no answer.
        if (ret is not { mResult: ERR_ID.ERR_OK }) return ret;
        // Request takes the index and the key from here for the prefix of later messages, and
        // SyncSequenceID refuses to run while the index is 0. So they are set only from a
        // successful reply.
        mUserIdx = ret.mUserIdx;
        setSession(ret.mSessionKey);
        // The numbering starts from the server's values. After a lost reply request_response
        // compares its next number with the server's: if the request went out as 7, the next is 8,
        // and when the server says 8 too, the request was carried out. A wrong start would spoil
        // that test.
        mSequenceID_Request = ret.mSequenceID_Request;
        mSequenceID_Response = ret.mSequenceID_Response;
        // The open connection still has the login time-out, and Connect sets none while it lasts,
        // so the usual one is put on it here.
        mNetInfo.SetTimeOut(mStressTool ? NetInfo.SOCKET_TIME_OUT_STRESS : NetInfo.SOCKET_TIME_OUT);
        return ret;
    }

    /// <summary>Nobody is signed in any more.</summary>
    void Leave()
    {
        // These flags belong to the session that ends. Left set, mDualLogin would make sendPacket
        // and Connect refuse everything, isReplyLost would put a session check before the next
        // request that carries a user index, and wasCarriedOut would hold back a request that
        // differs from lastAsked. lastAsked can stay, because request_response compares it only
        // while wasCarriedOut is set.
        mDualLogin = isReplyLost = wasCarriedOut = IsBehind = false;
        // Connect would otherwise go on using the connection at hand. AskName needs a new one to
        // ask for the server's name, and a late reply to the old session can't be read as the
        // answer to the next request.
        Disconnect();
        (mLoginID, mSessionKey, mUserIdx) = ("", "", 0);
    }

    /// <summary>Asks who has an account, before anybody signs in.</summary>
    public Res_General_GetVIDInfoList? AskBeforeLogin(List<string> ids)
    {
        // The question goes out without the former user's index and key. Whoever was signed in no
        // longer is, so a login has to follow before any message that needs a session; lastLogin
        // is left alone, so SignInAgain can do that.
        Leave();
        return fn_General_GetVIDInfoList(new() { mVIDList = ids });
    }

    public Res_General_GetUserInfo? fn_General_GetUserInfo()
    {
        var ret = Exchange<Res_General_GetUserInfo>(CS_GENERAL_GETUSERINFO);
        // Request hands mPCID to the prefix of later messages, so it has to follow the character
        // that the server calls active. A refused or lost reply leaves the former value.
        if (ret is { mResult: ERR_ID.ERR_OK }) mPCID = ret.mActivePCID;
        return ret;
    }

    public ResBase? fn_General_SelectCharacter(Req_General_SelectCharacter param)
    {
        // This request is itself still built with the former mPCID, because Exchange writes the
        // prefix before the new one is stored.
        var ret = Exchange<ResBase>(CS_GENERAL_SELECT_CHARACTER, param);
        // The reply type has no field for the character, so the id comes from the request. It is
        // stored on success alone: if the reply was lost and the player tries again, IsRepetition
        // knows the request only when its packet is the same byte for byte, prefix included.
        if (ret is { mResult: ERR_ID.ERR_OK }) mPCID = param.mCharID;
        return ret;
    }

    /// <summary>Tells the server on the main connection that the player is still there.</summary>
    public void fn_General_UserIngamePing_Sync()
    {
        // The index 0 keeps this ping apart from the player's own requests: it doesn't become
        // lastAsked, isn't held back by wasCarriedOut and doesn't begin with a session check after
        // an earlier loss. It does advance the request counter, unlike fn_System_Ping, and through
        // Connect it renews the time after which an idle connection is given up. The reply is read
        // although its result isn't used, since an unread one would be taken for the next
        // request's.
        if (IsExistSessionKey()) request_response(Request(CS_GENERAL_USER_INGAME_PING, null), 0, true, false);
    }

    public Res_CorpsBattle_EndGame? fn_CorpsBattle_EndGame(Req_CorpsBattle_EndGame param)
    {
        var ret = Exchange<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME, param);
        // Sorts the reply's own list in place. List.Sort isn't stable, so players with equal kills
        // may stand in either order. A missing reply is passed through as null, but the list of a
        // refused one is sorted too, so it must not be null there either.
        ret?.mlistAttendUser.Sort(ByKills);
        return ret;
    }

    public Res_CorpsBattle_GetJoinUserList? fn_CorpsBattle_GetJoinUserList(Req_CorpsBattle_GetJoinUserList param)
    {
        var ret = Exchange<Res_CorpsBattle_GetJoinUserList>(CS_CORPS_BATTLE_GET_JOIN_USER_LIST, param);
        // Uses the comparison of fn_CorpsBattle_EndGame, so both lists run from most kills to
        // fewest.
        ret?.mlistAttendUser.Sort(ByKills);
        return ret;
    }

    /// <summary>
    /// Comparing b with a turns the order round to most kills first: for a with 7 and b with 3,
    /// 3.CompareTo(7) is negative, so a stays in front. CompareTo can't overflow as a subtraction
    /// could.
    /// </summary>
    static int ByKills(CorpBattleUser a, CorpBattleUser b) => b.mKillCount.CompareTo(a.mKillCount);

    /// <summary>Ranks the friends by their points; without points there is no rank.</summary>
    public Res_PVP_GetFriendRanking? fn_PVP_GetFriendRanking()
    {
        var ret = Exchange<Res_PVP_GetFriendRanking>(CS_PVP_GET_FRIEND_RANKING);
        // Only a missing reply ends here. A refused one goes on through the sorting, so its list
        // must exist even if it is empty.
        if (ret is null) return null;
        // equals stay in the server's order, which is the same for all
        ret.mListRank = [.. ret.mListRank.OrderByDescending(row => row.mPVPPoint)];
        // The rank is the place in the sorted list, counted from 1, and replaces whatever the
        // reply held. Points of 500, 300, 300 and 0 give the ranks 1, 2, 3 and 0: equal points
        // don't share a rank, and since the rows without points stand last, they leave no gap in
        // the numbers.
        for (int i = 0; i < ret.mListRank.Count; i++)
            ret.mListRank[i].mRanking = ret.mListRank[i].mPVPPoint > 0 ? i + 1 : 0;
        return ret;
    }

    /// <summary>
    /// NetModule.GetCharacterList checks this reply and passes its list to SetCharacterList; a
    /// direct call here doesn't touch the player model.
    /// </summary>
    public Res_General_GetCharacterlist? fn_General_GetCharacterlist() =>
        Exchange<Res_General_GetCharacterlist>(CS_GENERAL_GET_CHARACTER_LIST);
    /// <summary>
    /// The reply type is the bare ResBase, so the name doesn't come back in a field of its own: a
    /// caller that shows it takes it from param once the result is 0.
    /// </summary>
    public ResBase? fn_General_ChangeUserName(Req_General_ChangeUserName param) =>
        Exchange<ResBase>(CS_GENERAL_CHANGE_USERNAME, param);
    public Res_General_GetOtherUserInfo? fn_General_GetOtherUserInfo(Req_General_GetOtherUserInfo param) =>
        Exchange<Res_General_GetOtherUserInfo>(CS_GENERAL_GET_OTHER_USER_INFO, param);
    public Res_General_GetMoneyInfo? fn_General_GetMoneyInfo() =>
        Exchange<Res_General_GetMoneyInfo>(CS_GENERAL_GET_MONEY_INFO);
    public Res_General_GetVIPInfo? fn_General_GetVIPInfo() => Exchange<Res_General_GetVIPInfo>(CS_GENERAL_GET_VIP_INFO);
    public ResBase? fn_General_SetBadgeID(Req_General_SetBadgeID param) =>
        Exchange<ResBase>(CS_GENERAL_SET_BADGE_ID, param);
    /// <summary>
    /// Whether a message may go out before a login is decided by NeedsSession in Protocol.Messages,
    /// not here. One that needs a session and finds none returns ERR_INVALID_SESSIONKEY without
    /// using the network.
    /// </summary>
    public Res_General_GetAppVersion? fn_General_GetAppVersion() =>
        Exchange<Res_General_GetAppVersion>(CS_GENERAL_GET_APP_VERSION);
    public Res_General_GetStringTable? fn_General_GetStringTable(Req_General_GetStringTable param) =>
        Exchange<Res_General_GetStringTable>(CS_GENERAL_GET_STRING_TABLE, param);
    public Res_General_SetPushSetting? fn_General_SetPushSetting(Req_General_SetPushSetting param) =>
        Exchange<Res_General_SetPushSetting>(CS_GENERAL_SET_PUSH_SETTING, param);
    public Res_General_GetPushSetting? fn_General_GetPushSetting(Req_General_GetPushSetting param) =>
        Exchange<Res_General_GetPushSetting>(CS_GENERAL_GET_PUSH_SETTING, param);
    public Res_General_GetSurveyInfo? fn_General_GetSurveyInfo(Req_General_GetSurveyInfo param) =>
        Exchange<Res_General_GetSurveyInfo>(CS_GENERAL_GET_SURVEY_INFO, param);
    public Res_General_SetSurveyInfo? fn_General_SetSurveyInfo(Req_General_SetSurveyInfo param) =>
        Exchange<Res_General_SetSurveyInfo>(CS_GENERAL_SET_SURVEY_INFO, param);
    /// <summary>
    /// Called directly, this keeps the present session; AskBeforeLogin calls it after Leave, when
    /// nobody is signed in.
    /// </summary>
    public Res_General_GetVIDInfoList? fn_General_GetVIDInfoList(Req_General_GetVIDInfoList param) =>
        Exchange<Res_General_GetVIDInfoList>(CS_GENERAL_GET_VID_INFO_LIST, param);
    public Res_General_GetCityInfo? fn_General_GetCityInfo(Req_General_GetCityInfo param) =>
        Exchange<Res_General_GetCityInfo>(CS_GENERAL_GET_CITY_INFO, param);
    public ResBase? fn_General_CompleteFileDownload(Req_General_CompleteFileDownload param) =>
        Exchange<ResBase>(CS_GENERAL_COMPLETE_FILE_DOWNLOAD, param);
    public ResBase? fn_General_SetStarWatch(Req_General_SetStarWatch param) =>
        Exchange<ResBase>(CS_GENERAL_SET_STARWATCH, param);
    public Res_General_Change_Platform_UID? fn_General_Change_Platform_UID(Req_General_Change_Platform_UID param) =>
        Exchange<Res_General_Change_Platform_UID>(CS_GENERAL_CHANGE_PLATFORM_UID, param);

    public Res_Mask_GetList? fn_Mask_GetList() => Exchange<Res_Mask_GetList>(CS_MASK_GET_LIST);
    public ResBase? fn_Mask_Use(Req_Mask_Use param) => Exchange<ResBase>(CS_MASK_USE, param);
    public ResBase? fn_Mask_ChangeSkin(Req_Mask_ChangeSkin param) => Exchange<ResBase>(CS_MASK_CHANGE_SKIN, param);
    public Res_Mask_GetIllustatedBook? fn_Mask_GetIllustratedBook() =>
        Exchange<Res_Mask_GetIllustatedBook>(CS_MASK_GET_ILLUSTRATED_BOOK);
    /// <summary>
    /// Null doesn't prove that nothing was spent: the server may have carried the upgrade out and
    /// only the reply was lost. A new call with the same param in the same session writes the same
    /// packet, which request_response lets through as a repetition.
    /// </summary>
    public Res_Mask_Upgrade? fn_Mask_Upgrade(Req_Mask_Upgrade param) =>
        Exchange<Res_Mask_Upgrade>(CS_MASK_UPGRADE, param);
    public Res_Mask_GetMaskPieceList? fn_Mask_GetMaskPieceList(Req_Mask_GetMaskPieceList param) =>
        Exchange<Res_Mask_GetMaskPieceList>(CS_MASK_GET_MASKPIECE_LIST, param);

    /// <summary>
    /// The whole list has to arrive as one frame that fits READ_BUFFER_SIZE, and within
    /// LongestAnswer from its first bytes. Otherwise blockingRead gives up, and the caller sees the
    /// same null as for a silent server.
    /// </summary>
    public Res_Item_GetList? fn_Item_GetList(Req_Item_GetList param) =>
        Exchange<Res_Item_GetList>(CS_ITEM_GETLIST, param);
    public Res_Item_GetList_Jewel? fn_Item_GetList_Jewel(Req_Item_GetList_Jewel param) =>
        Exchange<Res_Item_GetList_Jewel>(CS_ITEM_GETLIST_JEWEL, param);
    public Res_Item_Intensify_Jewel? fn_Item_Intensify_Jewel(Req_Item_Intensify_Jewel param) =>
        Exchange<Res_Item_Intensify_Jewel>(CS_ITEM_INTENSIFY_JEWEL, param);
    public Res_Item_Sell? fn_Item_Sell(Req_Item_Sell param) => Exchange<Res_Item_Sell>(CS_ITEM_SELL, param);
    public Res_Item_Lock? fn_Item_Lock(Req_Item_Lock param) => Exchange<Res_Item_Lock>(CS_ITEM_LOCK, param);
    public Res_Item_UseGacha? fn_Item_UseGacha(Req_Item_UseGacha param) =>
        Exchange<Res_Item_UseGacha>(CS_ITEM_USE_GACHA, param);

    public Res_Skill_GetList? fn_Skill_GetList() => Exchange<Res_Skill_GetList>(CS_SKILL_GET_LIST);
    public Res_Skill_Upgrade? fn_Skill_Upgrade(Req_Skill_Upgrade param) =>
        Exchange<Res_Skill_Upgrade>(CS_SKILL_UPGRADE, param);

    public Res_Stage_GetStamina? fn_Stage_GetStamina() => Exchange<Res_Stage_GetStamina>(CS_STAGE_GET_STAMINA);
    public Res_Stage_GetSpotList? fn_Stage_GetSpotList() => Exchange<Res_Stage_GetSpotList>(CS_STAGE_GET_SPOT_LIST);
    /// <summary>
    /// No running stage is remembered here. Starting, continuing, giving up and ending are separate
    /// exchanges, and the caller brings in param whatever the server needs to connect them.
    /// </summary>
    public Res_Stage_StartGame? fn_Stage_StartGame(Req_Stage_StartGame param) =>
        Exchange<Res_Stage_StartGame>(CS_STAGE_START_GAME, param);
    public Res_Stage_EndGame? fn_Stage_EndGame(Req_Stage_EndGame param) =>
        Exchange<Res_Stage_EndGame>(CS_STAGE_END_GAME, param);
    public ResBase? fn_Stage_GiveupGame(Req_Stage_GiveupGame param) => Exchange<ResBase>(CS_STAGE_GIVEUP_GAME, param);
    public Res_Stage_Continue? fn_Stage_ContinueGame(Req_Stage_Continue param) =>
        Exchange<Res_Stage_Continue>(CS_STAGE_CONTINUE_GAME, param);
    public Res_Stage_Reward_TotalClearStar? fn_Stage_Reward_TotalClearStar(Req_Stage_Reward_TotalClearStar param) =>
        Exchange<Res_Stage_Reward_TotalClearStar>(CS_STAGE_REWARD_TOTAL_CLEAR_STAR, param);

    public Res_GambleHammer_Use? fn_GambleHammer_Use(Req_GambleHammer_Use param) =>
        Exchange<Res_GambleHammer_Use>(CS_GAMBLE_HAMMER_USE, param);
    public Res_GambleHammer_GetInfo? fn_GambleHammer_GetInfo() =>
        Exchange<Res_GambleHammer_GetInfo>(CS_GAMBLE_HAMMER_GET_INFO);

    public Res_Quest_GetList? fn_Quest_GetList() => Exchange<Res_Quest_GetList>(CS_QUEST_GET_LIST);
    public Res_Quest_Accept? fn_Quest_Accept(Req_Quest_Accept param) =>
        Exchange<Res_Quest_Accept>(CS_QUEST_ACCEPT, param);
    public Res_Quest_Reward? fn_Quest_Reward(Req_Quest_Reward param) =>
        Exchange<Res_Quest_Reward>(CS_QUEST_REWARD, param);
    public Res_Quest_GetListSearchMap? fn_Quest_GetListSearchMap() =>
        Exchange<Res_Quest_GetListSearchMap>(CS_QUEST_GET_LIST_SEARCH_MAP);

    public Res_Preset_GetInfo? fn_Preset_GetInfo(Req_Preset_GetInfo param) =>
        Exchange<Res_Preset_GetInfo>(CS_PRESET_GET_INFO, param);
    public Res_Preset_GetSubCharInfo? fn_Preset_GetSubCharInfo(Req_Preset_GetSubCharInfo param) =>
        Exchange<Res_Preset_GetSubCharInfo>(CS_PRESET_GET_SUBCHAR_INFO, param);
    /// <summary>
    /// Equipment, masks and skills travel as three independent messages. One may succeed while the
    /// next is refused or lost, so each result needs its own check.
    /// </summary>
    public Res_Preset_InstallEquip? fn_Preset_InstallEquip(Req_Preset_InstallEquip param) =>
        Exchange<Res_Preset_InstallEquip>(CS_PRESET_INSTALL_EQUIP, param);
    public Res_Preset_InstallMask? fn_Preset_InstallMask(Req_Preset_InstallMask param) =>
        Exchange<Res_Preset_InstallMask>(CS_PRESET_INSTALL_MASK, param);
    public Res_Preset_InstallSkill? fn_Preset_InstallSkill(Req_Preset_InstallSkill param) =>
        Exchange<Res_Preset_InstallSkill>(CS_PRESET_INSTALL_SKILL, param);

    public ResBase? fn_Friend_RequestLink(Req_Friend_RequestLink param) =>
        Exchange<ResBase>(CS_FRIEND_REQUEST_LINK, param);
    public Res_Friend_AcceptLink? fn_Friend_AcceptLink(Req_Friend_AcceptLink param) =>
        Exchange<Res_Friend_AcceptLink>(CS_FRIEND_ACCEPT_LINK, param);
    public Res_Friend_DenyLink? fn_Friend_DenyLink(Req_Friend_DenyLink param) =>
        Exchange<Res_Friend_DenyLink>(CS_FRIEND_DENY_LINK, param);
    public Res_Friend_GetLinkList? fn_Friend_GetLinkList() => Exchange<Res_Friend_GetLinkList>(CS_FRIEND_GET_LINK_LIST);
    public Res_Friend_GiveGift? fn_Friend_GiveGift(Req_Friend_GiveGift param) =>
        Exchange<Res_Friend_GiveGift>(CS_FRIEND_GIVE_GIFT, param);
    public Res_Friend_DeleteLink? fn_Friend_DeleteLink(Req_Friend_DeleteLink param) =>
        Exchange<Res_Friend_DeleteLink>(CS_FRIEND_DELETE_LINK, param);
    public Res_Friend_GetRecommandList? fn_Friend_GetRecommandList() =>
        Exchange<Res_Friend_GetRecommandList>(CS_FRIEND_GET_RECOMMAND_LIST);
    public Res_Friend_SearchUser? fn_Friend_SearchUser(Req_Friend_SearchUser param) =>
        Exchange<Res_Friend_SearchUser>(CS_FRIEND_SEARCH_USER, param);
    public Res_Friend_GetRequestLinkList? fn_Friend_GetRequestLinkList() =>
        Exchange<Res_Friend_GetRequestLinkList>(CS_FRIEND_GET_REQUEST_LINK_LIST);
    public Res_Friend_GetNotifyInfo? fn_Friend_GetNotifyInfo() =>
        Exchange<Res_Friend_GetNotifyInfo>(CS_FRIEND_GET_NOTIFY_INFO);

    public Res_SNS_Pravok_GetInvitedUserList? fn_SNS_Pravok_GetInvitedUserList(
        Req_SNS_Pravok_GetInvitedUserList param) =>
        Exchange<Res_SNS_Pravok_GetInvitedUserList>(CS_SNS_PRAVOK_GET_INVITED_USER_LIST, param);
    public Res_SNS_InviteUser? fn_SNS_InviteUser(Req_SNS_InviteUser param) =>
        Exchange<Res_SNS_InviteUser>(CS_SNS_INVITE_USER, param);
    /// <summary>
    /// Despite its name this opens no session on the main connection: the user index, the key and
    /// the counters stay as they are, and only Login replaces them.
    /// </summary>
    public Res_SNS_Social_Login? fn_SNS_Social_Login(Req_SNS_Social_Login param) =>
        Exchange<Res_SNS_Social_Login>(CS_SNS_SOCIAL_LOGIN, param);
    public Res_SNS_Social_GetInviteInfo? fn_SNS_Social_GetInviteInfo(Req_SNS_Social_GetInviteInfo param) =>
        Exchange<Res_SNS_Social_GetInviteInfo>(CS_SNS_SOCIAL_GET_INVITE_INFO, param);
    public Res_SNS_Social_NotifyInviter? fn_SNS_Social_NotifyInviter(Req_SNS_Social_NotifyInviter param) =>
        Exchange<Res_SNS_Social_NotifyInviter>(CS_SNS_SOCIAL_NOTIFY_INVITER, param);

    /// <summary>
    /// The main connection is read only after a request, so a later change isn't announced on it;
    /// the state has to be asked for again with fn_SearchMap_ViewStatus.
    /// </summary>
    public Res_SearchMap_Dispatch? fn_SearchMap_Dispatch(Req_SearchMap_Dispatch param) =>
        Exchange<Res_SearchMap_Dispatch>(CS_SEARCH_MAP_DISPATCH, param);
    public Res_SearchMap_ViewStatus? fn_SearchMap_ViewStatus() =>
        Exchange<Res_SearchMap_ViewStatus>(CS_SEARCH_MAP_VIEW_STATUS);
    public Res_SearchMap_CompleteDispatchImmediately? fn_SearchMap_CompleteDispatchImmediately(
        Req_SearchMap_CompleteDispatchImmediately param) =>
        Exchange<Res_SearchMap_CompleteDispatchImmediately>(CS_SEARCH_MAP_COMPLETE_DISPATCH_IMMEDIATELY, param);
    public Res_SearchMap_ConfirmResult? fn_SearchMap_ConfirmResult(Req_SearchMap_ConfirmResult param) =>
        Exchange<Res_SearchMap_ConfirmResult>(CS_SEARCH_MAP_CONFIRM_RESULT, param);
    public Res_SearchMap_FindUserInBar? fn_SearchMap_FindUserInBar() =>
        Exchange<Res_SearchMap_FindUserInBar>(CS_SEARCH_MAP_FIND_USER_IN_BAR);
    public Res_SearchMap_GetListEnableMap? fn_SearchMap_GetListEnableMap() =>
        Exchange<Res_SearchMap_GetListEnableMap>(CS_SEARCH_MAP_GET_LIST_ENABLE_MAP);
    public Res_SearchMap_GetListUnableFriend? fn_SearchMap_GetListUnableFriend() =>
        Exchange<Res_SearchMap_GetListUnableFriend>(CS_SEARCH_MAP_GET_LIST_UNABLE_FRIEND);
    public Res_SearchMap_ExistUserInBar? fn_SearchMap_ExistUserInBar() =>
        Exchange<Res_SearchMap_ExistUserInBar>(CS_SEARCH_MAP_EXIST_USER_IN_BAR);
    public Res_SearchMap_Wakeup_RestUser? fn_SearchMap_Wakeup_RestUser(Req_SearchMap_Wakeup_RestUser param) =>
        Exchange<Res_SearchMap_Wakeup_RestUser>(CS_SEARCH_MAP_WAKEUP_REST_USER, param);

    public Res_CorpsBattle_GetList? fn_CorpsBattle_GetList() =>
        Exchange<Res_CorpsBattle_GetList>(CS_CORPS_BATTLE_GET_LIST);
    public Res_CorpsBattle_StartGame? fn_CorpsBattle_StartGame(Req_CorpsBattle_StartGame param) =>
        Exchange<Res_CorpsBattle_StartGame>(CS_CORPS_BATTLE_START_GAME, param);
    public Res_CorpsBattle_RewardGame? fn_CorpsBattle_RewardGame(Req_CorpsBattle_RewardGame param) =>
        Exchange<Res_CorpsBattle_RewardGame>(CS_CORPS_BATTLE_REWARD_GAME, param);
    public Res_CorpsBattle_StartBossGame? fn_CorpsBattle_StartBossGame(Req_CorpsBattle_StartBossGame param) =>
        Exchange<Res_CorpsBattle_StartBossGame>(CS_CORPS_BATTLE_START_BOSS_GAME, param);
    /// <summary>
    /// The reply is passed on as it was read, while fn_CorpsBattle_EndGame sorts its players first.
    /// </summary>
    public Res_CorpsBattle_EndBossGame? fn_CorpsBattle_EndBossGame(Req_CorpsBattle_EndBossGame param) =>
        Exchange<Res_CorpsBattle_EndBossGame>(CS_CORPS_BATTLE_END_BOSS_GAME, param);
    public Res_CorpsBattle_Open? fn_CorpsBattle_Open(Req_CorpsBattle_Open param) =>
        Exchange<Res_CorpsBattle_Open>(CS_CORPS_BATTLE_OPEN, param);

    public Res_Chestbox_ViewStatusInfo? fn_Chestbox_ViewStatusInfo() =>
        Exchange<Res_Chestbox_ViewStatusInfo>(CS_CHESTBOX_VIEW_STATUS_INFO);
    public Res_Chestbox_Assign? fn_Chestbox_Assign(Req_Chestbox_Assign param) =>
        Exchange<Res_Chestbox_Assign>(CS_CHESTBOX_ASSIGN, param);
    public Res_Chestbox_Open? fn_Chestbox_Open(Req_Chestbox_Open param) =>
        Exchange<Res_Chestbox_Open>(CS_CHESTBOX_OPEN, param);
    public Res_Chestbox_CompleteImmediately? fn_Chestbox_CompleteImmediately(Req_Chestbox_CompleteImmediately param) =>
        Exchange<Res_Chestbox_CompleteImmediately>(CS_CHESTBOX_COMPLETE_IMMEDIATELY, param);

    public Res_WanderShop_ViewStatusInfo? fn_WanderShop_ViewStatusInfo() =>
        Exchange<Res_WanderShop_ViewStatusInfo>(CS_WANDER_SHOP_VIEW_STATUS_INFO);
    /// <summary>
    /// Without param two calls in one session with the same character write the same packet. After
    /// a lost reply, IsRepetition therefore takes the next call for the lost request and lets it go
    /// out, even if the player meant a second refresh.
    /// </summary>
    public Res_WanderShop_RefreshItemList? fn_WanderShop_RefreshItemList() =>
        Exchange<Res_WanderShop_RefreshItemList>(CS_WANDER_SHOP_REFRESH_ITEM_LIST);
    public Res_WanderShop_BuyItem? fn_WanderShop_BuyItem(Req_WanderShop_BuyItem param) =>
        Exchange<Res_WanderShop_BuyItem>(CS_WANDER_SHOP_BUY_ITEM, param);

    public Res_Mine_GetList? fn_Mine_GetList() => Exchange<Res_Mine_GetList>(CS_MINE_GET_LIST);
    public Res_Mine_DigStart? fn_Mine_DigStart(Req_Mine_DigStart param) =>
        Exchange<Res_Mine_DigStart>(CS_MINE_DIG_START, param);
    public Res_Mine_DigEnd? fn_Mine_DigEnd(Req_Mine_DigEnd param) => Exchange<Res_Mine_DigEnd>(CS_MINE_DIG_END, param);
    public Res_Mine_ViewStatusInfo? fn_Mine_ViewStatusInfo(Req_Mine_ViewStatusInfo param) =>
        Exchange<Res_Mine_ViewStatusInfo>(CS_MINE_VIEW_STATUS_INFO, param);
    public Res_Mine_GetPlunderList? fn_Mine_GetPlunderList(Req_Mine_GetPlunderList param) =>
        Exchange<Res_Mine_GetPlunderList>(CS_MINE_GET_PLUNDER_LIST, param);
    public Res_Mine_PlunderStart? fn_Mine_PlunderStart(Req_Mine_PlunderStart param) =>
        Exchange<Res_Mine_PlunderStart>(CS_MINE_PLUNDER_START, param);
    public Res_Mine_PlunderEnd? fn_Mine_PlunderEnd(Req_Mine_PlunderEnd param) =>
        Exchange<Res_Mine_PlunderEnd>(CS_MINE_PLUNDER_END, param);

    /// <summary>
    /// Order and ranks are left as the server sent them; only the friends' ranking is worked out on
    /// the client.
    /// </summary>
    public Res_PVP_GetSeasonRanking? fn_PVP_GetSeasonRanking() =>
        Exchange<Res_PVP_GetSeasonRanking>(CS_PVP_GET_SEASON_RANKING);
    public Res_PVP_StartBattle? fn_PVP_StartBattle(Req_PVP_StartBattle param) =>
        Exchange<Res_PVP_StartBattle>(CS_PVP_START_BATTLE, param);
    public Res_PVP_EndBattle? fn_PVP_EndBattle(Req_PVP_EndBattle param) =>
        Exchange<Res_PVP_EndBattle>(CS_PVP_END_BATTLE, param);
    public Res_PVP_ConfirmReward? fn_PVP_ConfirmReward() => Exchange<Res_PVP_ConfirmReward>(CS_PVP_CONFIRM_REWARD);
    public Res_PVP_BrowsingUser? fn_PVP_BrowsingUser() => Exchange<Res_PVP_BrowsingUser>(CS_PVP_BROWSING_USER);
    public Res_PVP_RebrowsingUser? fn_PVP_RebrowsingUser() => Exchange<Res_PVP_RebrowsingUser>(CS_PVP_REBROWSING_USER);
    public Res_PVP_GetUserInfo? fn_PVP_GetUserInfo() => Exchange<Res_PVP_GetUserInfo>(CS_PVP_GET_USERINFO);
    public Res_PVP_ResetTicket? fn_PVP_ResetTicket() => Exchange<Res_PVP_ResetTicket>(CS_PVP_RESET_TICKET);
    public Res_PVP_ChangeGroup? fn_PVP_ChangeGroup() => Exchange<Res_PVP_ChangeGroup>(CS_PVP_CHANGE_GROUP);
    /// <summary>
    /// The bare ResBase tells whether the reward was granted and has no field of its own for what
    /// it was.
    /// </summary>
    public ResBase? fn_PVP_JoinReward() => Exchange<ResBase>(CS_PVP_JOIN_REWARD);

    /// <summary>
    /// The constant must be the id of the request. request_response asks for the reply's key under
    /// id + 1, so the ids of a message and its reply have to stand side by side.
    /// </summary>
    public Res_Post_GetNonreadCount? fn_Post_GetNonreadCount() =>
        Exchange<Res_Post_GetNonreadCount>(CS_POST_GET_NO_READ_INFO);
    public Res_Post_GetListSystem? fn_Post_GetListSystem(Req_Post_GetListSystem param) =>
        Exchange<Res_Post_GetListSystem>(CS_POST_GET_LIST_SYSTEM, param);
    public Res_Post_GetListUser? fn_Post_GetListUser(Req_Post_GetListUser param) =>
        Exchange<Res_Post_GetListUser>(CS_POST_GET_LIST_USER, param);
    public Res_Post_Read? fn_Post_Read(Req_Post_Read param) => Exchange<Res_Post_Read>(CS_POST_READ, param);
    public Res_Post_Delete? fn_Post_Delete(Req_Post_Delete param) => Exchange<Res_Post_Delete>(CS_POST_DELETE, param);
    public Res_Post_ReceiveGift? fn_Post_ReceiveGift(Req_Post_ReceiveGift param) =>
        Exchange<Res_Post_ReceiveGift>(CS_POST_RECEIVE_GIFT, param);
    public Res_Post_Send? fn_Post_Send(Req_Post_Send param) => Exchange<Res_Post_Send>(CS_POST_SEND, param);

    public Res_InfiniteTop_GetMyInfo? fn_InfiniteTop_GetMyInfo() =>
        Exchange<Res_InfiniteTop_GetMyInfo>(CS_INFINITE_TOP_GET_MY_INFO);
    public Res_InfiniteTop_GetFriendsInfo? fn_InfiniteTop_GetFriendsInfo() =>
        Exchange<Res_InfiniteTop_GetFriendsInfo>(CS_INFINITE_TOP_GET_FRIENDS_INFO);
    public Res_InfiniteTop_UseGoldbox? fn_InfiniteTop_UseGoldbox() =>
        Exchange<Res_InfiniteTop_UseGoldbox>(CS_INFINITE_TOP_USE_GOLDBOX);
    public Res_InfiniteTop_StartStage? fn_InfiniteTop_StartStage() =>
        Exchange<Res_InfiniteTop_StartStage>(CS_INFINITE_TOP_START_STAGE);
    /// <summary>
    /// Blocks the calling thread, and with a silent server for more than one time-out: after the
    /// first wait request_response opens a new connection and waits again for the session check
    /// before it gives up.
    /// </summary>
    public Res_InfiniteTop_EndStage? fn_InfiniteTop_EndStage(Req_InfiniteTop_EndStage param) =>
        Exchange<Res_InfiniteTop_EndStage>(CS_INFINITE_TOP_END_STAGE, param);
    public Res_InfiniteTop_ContinueStage? fn_InfiniteTop_ContinueStage(Req_InfiniteTop_ContinueStage param) =>
        Exchange<Res_InfiniteTop_ContinueStage>(CS_INFINITE_TOP_CONTINUE_STAGE, param);

    public Res_WeekDungeon_GetMyInfo? fn_WeekDungeon_GetMyInfo() =>
        Exchange<Res_WeekDungeon_GetMyInfo>(CS_WEEK_DUNGEON_GET_MY_INFO);
    public Res_WeekDungeon_StartStage? fn_WeekDungeon_StartStage(Req_WeekDungeon_StartStage param) =>
        Exchange<Res_WeekDungeon_StartStage>(CS_WEEK_DUNGEON_START_STAGE, param);
    public Res_WeekDungeon_EndStage? fn_WeekDungeon_EndStage(Req_WeekDungeon_EndStage param) =>
        Exchange<Res_WeekDungeon_EndStage>(CS_WEEK_DUNGEON_END_STAGE, param);
    public Res_WeekDungeon_ContinueStage? fn_WeekDungeon_ContinueStage(Req_WeekDungeon_ContinueStage param) =>
        Exchange<Res_WeekDungeon_ContinueStage>(CS_WEEK_DUNGEON_CONTINUE_STAGE, param);

    public Res_Mission_GetList? fn_Mission_GetList(Req_Mission_GetList param) =>
        Exchange<Res_Mission_GetList>(CS_MISSION_GET_LIST, param);
    public Res_Mission_CheckComplete? fn_Mission_CheckComplete() =>
        Exchange<Res_Mission_CheckComplete>(CS_MISSION_CHECK_COMPLETE);
    public Res_Mission_Reward? fn_Mission_Reward(Req_Mission_Reward param) =>
        Exchange<Res_Mission_Reward>(CS_MISSION_REWARD, param);

    public Res_Chat_EnterChannel? fn_Chat_EnterChannel(Req_Chat_EnterChannel param) =>
        Exchange<Res_Chat_EnterChannel>(CS_CHAT_ENTER_CHANNEL, param);
    /// <summary>
    /// Sending blocks and takes its turn on the main connection, while new lines are fetched
    /// through NetModule.GetMessageByChat, which runs as a routine beside the game.
    /// </summary>
    public Res_Chat_SendMessage? fn_Chat_SendMessage(Req_Chat_SendMessage param) =>
        Exchange<Res_Chat_SendMessage>(CS_CHAT_SEND_MESSAGE, param);
    public Res_Chat_GetChannelID? fn_Chat_GetChannelID() => Exchange<Res_Chat_GetChannelID>(CS_CHAT_GET_CHANNEL_ID);
    public Res_Chat_GetNoticeMessage? fn_Chat_GetNoticeMessage(Req_Chat_GetNoticeMessage param) =>
        Exchange<Res_Chat_GetNoticeMessage>(CS_CHAT_GET_NOTICE_MESSAGE, param);

    public Res_Shop_GetMonthlyItemInfo? fn_Shop_GetMonthlyItemInfo(Req_Shop_GetMonthlyItemInfo param) =>
        Exchange<Res_Shop_GetMonthlyItemInfo>(CS_SHOP_GET_MONTHLY_ITEM_INFO, param);
    public Res_Shop_RecvMonthlyItem? fn_Shop_RecvMonthlyItem(Req_Shop_RecvMonthlyItem param) =>
        Exchange<Res_Shop_RecvMonthlyItem>(CS_SHOP_RECV_MONTHLY_ITEM, param);
    /// <summary>
    /// Has its own id and its own request and reply types, so it can't be exchanged for
    /// fn_Shop_GetPackageItemInfo below.
    /// </summary>
    public Res_Shop_GetPackageItemInfo_Money? fn_Shop_GetPackageItemInfo_Money(
        Req_Shop_GetPackageItemInfo_Money param) =>
        Exchange<Res_Shop_GetPackageItemInfo_Money>(CS_SHOP_GET_PACKAGE_ITEM_INFO_MONEY, param);
    public Res_Shop_GetPackageItemInfo? fn_Shop_GetPackageItemInfo(Req_Shop_GetPackageItemInfo param) =>
        Exchange<Res_Shop_GetPackageItemInfo>(CS_SHOP_GET_PACKAGE_ITEM_INFO, param);
    /// <summary>
    /// Null can also mean that this purchase was never sent. If the reply for package A was lost
    /// but the server had carried it out, a request for package B is held back: request_response
    /// sets IsBehind and returns null. The caller must not count either purchase as failed before
    /// the player's goods are read anew.
    /// </summary>
    public Res_Shop_BuyPackageItem? fn_Shop_BuyPackageItem(Req_Shop_BuyPackageItem param) =>
        Exchange<Res_Shop_BuyPackageItem>(CS_SHOP_BUY_PACKAGE_ITEM, param);
    public Res_Shop_GetGachaItemInfo? fn_Shop_GetGachaItemInfo(Req_Shop_GetGachaItemInfo param) =>
        Exchange<Res_Shop_GetGachaItemInfo>(CS_SHOP_GET_GACHA_ITEM_INFO, param);
    public Res_Shop_BuyGachaItem? fn_Shop_BuyGachaItem(Req_Shop_BuyGachaItem param) =>
        Exchange<Res_Shop_BuyGachaItem>(CS_SHOP_BUY_GACHA_ITEM, param);
    public Res_Shop_GetPersonGachaInfo? fn_Shop_GetPersonGachaInfo(Req_Shop_GetPersonGachaInfo param) =>
        Exchange<Res_Shop_GetPersonGachaInfo>(CS_SHOP_GET_PERSON_GACHA_INFO, param);
    public Res_Shop_RefreshPersonGacha? fn_Shop_RefreshPersonGacha(Req_Shop_RefreshPersonGacha param) =>
        Exchange<Res_Shop_RefreshPersonGacha>(CS_SHOP_REFRESH_PERSON_GACHA, param);
    public Res_Shop_BuyPersonGachaItem? fn_Shop_BuyPersonGachaItem(Req_Shop_BuyPersonGachaItem param) =>
        Exchange<Res_Shop_BuyPersonGachaItem>(CS_SHOP_BUY_PERSON_GACHA_ITEM, param);
    public Res_Shop_GetEventGachaItemInfo? fn_Shop_GetEventGachaItemInfo(Req_Shop_GetEventGachaItemInfo param) =>
        Exchange<Res_Shop_GetEventGachaItemInfo>(CS_SHOP_GET_EVENT_GACHA_ITEM_INFO, param);
    public Res_Shop_BuyEventGachaItem? fn_Shop_BuyEventGachaItem(Req_Shop_BuyEventGachaItem param) =>
        Exchange<Res_Shop_BuyEventGachaItem>(CS_SHOP_BUY_EVENT_GACHA_ITEM, param);
    public Res_Shop_ReceiveEventGachaItem? fn_Shop_ReceiveEventGachaItem(Req_Shop_ReceiveEventGachaItem param) =>
        Exchange<Res_Shop_ReceiveEventGachaItem>(CS_SHOP_RECEIVE_EVENT_GACHA_ITEM, param);

    public Res_Event_GetAttendanceInfo? fn_Event_GetAttendanceInfo(Req_Event_GetAttendanceInfo param) =>
        Exchange<Res_Event_GetAttendanceInfo>(CS_EVENT_GET_ATTENDANCE_INFO, param);
    public Res_Event_AttendGame? fn_Event_AttendGame(Req_Event_AttendGame param) =>
        Exchange<Res_Event_AttendGame>(CS_EVENT_ATTEND_GAME, param);

    public Res_Tutorial_GetCompleteList? fn_Tutorial_GetCompleteList(Req_Tutorial_GetCompleteList param) =>
        Exchange<Res_Tutorial_GetCompleteList>(CS_TUTORIAL_GET_COMPLETE_LIST, param);
    public Res_Tutorial_ClearStep? fn_Tutorial_ClearStep(Req_Tutorial_ClearStep param) =>
        Exchange<Res_Tutorial_ClearStep>(CS_TUTORIAL_CLEAR_STEP, param);

    public Res_Equip_GetList? fn_Equip_GetList(Req_Equip_GetList param) =>
        Exchange<Res_Equip_GetList>(CS_EQUIP_GET_LIST, param);
    public Res_Equip_Reinforce? fn_Equip_Reinforce(Req_Equip_Reinforce param) =>
        Exchange<Res_Equip_Reinforce>(CS_EQUIP_REINFORCE, param);
    public Res_Equip_UpgradeStar? fn_Equip_UpgradeStar(Req_Equip_UpgradeStar param) =>
        Exchange<Res_Equip_UpgradeStar>(CS_EQUIP_UPGRADE_STAR, param);
    public Res_Equip_Reforge? fn_Equip_Reforge(Req_Equip_Reforge param) =>
        Exchange<Res_Equip_Reforge>(CS_EQUIP_REFORGE, param);
    public Res_Equip_ResetSubability? fn_Equip_ResetSubability(Req_Equip_ResetSubability param) =>
        Exchange<Res_Equip_ResetSubability>(CS_EQUIP_RESET_SUBABILITY, param);
    /// <summary>
    /// The reply type has to match what the server writes. If the answer is shorter than the
    /// fields, Read closes the connection, notes the reply as lost and gives null, so a wrong
    /// layout looks to the caller like a broken connection.
    /// </summary>
    public Res_Equip_Compose? fn_Equip_Compose(Req_Equip_Compose param) =>
        Exchange<Res_Equip_Compose>(CS_EQUIP_COMPOSE, param);
    public Res_Equip_TransReinforce? fn_Equip_TransReinforce(Req_Equip_TransReinforce param) =>
        Exchange<Res_Equip_TransReinforce>(CS_EQUIP_TRANS_REINFORCE, param);

    public Res_Worldboss_GetInfo? fn_Worldboss_GetInfo(Req_Worldboss_GetInfo param) =>
        Exchange<Res_Worldboss_GetInfo>(CS_WORLDBOSS_GET_INFO, param);
    public Res_Worldboss_GetRanking? fn_Worldboss_GetRanking(Req_Worldboss_GetRanking param) =>
        Exchange<Res_Worldboss_GetRanking>(CS_WORLDBOSS_GET_RANKING, param);
    public Res_Worldboss_StartGame? fn_Worldboss_StartGame(Req_Worldboss_StartGame param) =>
        Exchange<Res_Worldboss_StartGame>(CS_WORLDBOSS_START_GAME, param);
    public Res_Worldboss_EndGame? fn_Worldboss_EndGame(Req_Worldboss_EndGame param) =>
        Exchange<Res_Worldboss_EndGame>(CS_WORLDBOSS_END_GAME, param);
    public Res_Worldboss_BuyTicket? fn_Worldboss_BuyTicket(Req_Worldboss_BuyTicket param) =>
        Exchange<Res_Worldboss_BuyTicket>(CS_WORLDBOSS_BUY_TICKET, param);
    public Res_Worldboss_GetMyTicketInfo? fn_Worldboss_GetMyTicketInfo(Req_Worldboss_GetMyTicketInfo param) =>
        Exchange<Res_Worldboss_GetMyTicketInfo>(CS_WORLDBOSS_GET_MYTICKET_INFO, param);

    /// <summary>
    /// A further message follows this pattern but also needs an entry in Protocol.Messages:
    /// Exchange reads NeedsSession and Prefix from it and throws a NullReferenceException where
    /// Find gives null. Its reply type must derive from ResBase and have a public constructor
    /// without parameters, and its request must implement IWire.
    /// </summary>
    public Res_Costume_GetList? fn_Costume_GetList(Req_Costume_GetList param) =>
        Exchange<Res_Costume_GetList>(CS_COSTUME_GET_LIST, param);
    public Res_Costume_Buy? fn_Costume_Buy(Req_Costume_Buy param) => Exchange<Res_Costume_Buy>(CS_COSTUME_BUY, param);
    public Res_Costume_Use? fn_Costume_Use(Req_Costume_Use param) => Exchange<Res_Costume_Use>(CS_COSTUME_USE, param);
}
