/*
 * Registers the messages in one list and finds them by request number. Of builds an entry from a
 * number, a prefix kind and the two record types, and a with expression then changes the settings
 * that differ from the defaults in Message. When the class is initialized, ById turns the finished
 * list into an array indexed by number, and Find reads that array. KeyText.IsEmptyFor relies on
 * Find: it reports an empty key text for an open message and for a number that Find does not know,
 * so both the presence of an entry and its IsOpen setting decide how a message is keyed.
 */
using quorvane_netmodule;
using static Brightmere.Protocol.ERR_ID;
using static Brightmere.Protocol.MSG_ID;

namespace Brightmere.Protocol;

/// <summary>Every message that client and server exchange.</summary>
public static class Messages
{
    /// <summary>
    /// An entry without a with part is not open, needs a session and reports Id * 10 + 1 when it
    /// fails; an id of 1203 would give 12031. IsOpen and NeedsSession are independent:
    /// CS_CHAT_GET_MESSAGE is open yet needs a session, while CS_GENERAL_GET_CITY_INFO needs none
    /// yet is not open. The prefix does not settle it either, since CS_GENERAL_GET_STRING_TABLE has
    /// PrefixKind.None and is not open. Exception is set where another code applies:
    /// CS_MASK_CHANGE_SKIN reports that of CS_MASK_USE, and the two logins share one. ReqNone and
    /// ResBase serve messages without a request or reply type of their own.
    /// </summary>
    public static readonly IReadOnlyList<Message> All =
    [
        Of<Req_System_Ping, Res_System_Ping>(CS_SYSTEM_PING, PrefixKind.None)
            with { IsOpen = true, NeedsSession = false, Exception = ERR_SYSTEM_PING },
        Of<Req_System_Echo, Res_System_Echo>(CS_SYSTEM_ECHO, PrefixKind.None)
            with { IsOpen = true, NeedsSession = false, Exception = ERR_SYSTEM_ECHO },
        Of<Req_GetConnectServerInfo, Res_GetConnectServerInfo>(CS_GET_CONNECT_SERVER_INFO, PrefixKind.None)
            with { IsOpen = true, NeedsSession = false, Exception = ERR_GET_CONNECT_SERVER_INFO_EXCEPTION },
        Of<ReqNone, Res_System_SyncSequence>(CS_SYSTEM_SYNC_SEQUENCE, PrefixKind.Short)
            with { IsOpen = true, Exception = ERR_SYSTEM_SYNC_SEQUENCE_EXCEPTION },

        Of<ReqNone, Res_General_GetUserInfo>(CS_GENERAL_GETUSERINFO, PrefixKind.Short),
        Of<ReqNone, ResBase>(CS_GENERAL_ISVALID_SESSIONKEY, PrefixKind.Short) with { IsOpen = true },
        Of<ReqNone, Res_General_GetCharacterlist>(CS_GENERAL_GET_CHARACTER_LIST, PrefixKind.Short),
        Of<Req_General_SelectCharacter, ResBase>(CS_GENERAL_SELECT_CHARACTER, PrefixKind.Short),
        Of<Req_General_ChangeUserName, ResBase>(CS_GENERAL_CHANGE_USERNAME, PrefixKind.Short),
        Of<Req_General_GetOtherUserInfo, Res_General_GetOtherUserInfo>(CS_GENERAL_GET_OTHER_USER_INFO,
            PrefixKind.Short),
        Of<ReqNone, Res_General_GetMoneyInfo>(CS_GENERAL_GET_MONEY_INFO, PrefixKind.Full),
        Of<ReqNone, Res_General_GetVIPInfo>(CS_GENERAL_GET_VIP_INFO, PrefixKind.Short),
        Of<Req_General_SetBadgeID, ResBase>(CS_GENERAL_SET_BADGE_ID, PrefixKind.Full),
        Of<Req_General_Login_Pravok, Res_General_Login_Pravok>(CS_GENERAL_LOGIN_PRAVOK, PrefixKind.None)
            with { IsOpen = true, NeedsSession = false },
        Of<Req_General_Login_Pravok, Res_General_Login_Pravok>(CS_GENERAL_LOGIN_PRAVOK_FAKE, PrefixKind.None)
            with { IsOpen = true, NeedsSession = false, Exception = ERR_GENERAL_LOGIN_PRAVOK_EXCEPTION },
        Of<ReqNone, Res_General_GetAppVersion>(CS_GENERAL_GET_APP_VERSION, PrefixKind.None)
            with { IsOpen = true, NeedsSession = false },
        Of<Req_General_GetStringTable, Res_General_GetStringTable>(CS_GENERAL_GET_STRING_TABLE, PrefixKind.None)
            with { Exception = ERR_GENERAL_GET_STRING_TABLE_EXCEPTION },
        Of<ReqNone, ResBase>(CS_GENERAL_USER_INGAME_PING, PrefixKind.Short) with { IsOpen = true },
        Of<Req_General_SetPushSetting, Res_General_SetPushSetting>(CS_GENERAL_SET_PUSH_SETTING, PrefixKind.Short),
        Of<Req_General_GetPushSetting, Res_General_GetPushSetting>(CS_GENERAL_GET_PUSH_SETTING, PrefixKind.Short),
        Of<Req_General_GetSurveyInfo, Res_General_GetSurveyInfo>(CS_GENERAL_GET_SURVEY_INFO, PrefixKind.Short),
        Of<Req_General_SetSurveyInfo, Res_General_SetSurveyInfo>(CS_GENERAL_SET_SURVEY_INFO, PrefixKind.Short),
        Of<Req_General_GetVIDInfoList, Res_General_GetVIDInfoList>(CS_GENERAL_GET_VID_INFO_LIST, PrefixKind.None)
            with { IsOpen = true, NeedsSession = false },
        Of<Req_General_GetCityInfo, Res_General_GetCityInfo>(CS_GENERAL_GET_CITY_INFO, PrefixKind.Full)
            with { NeedsSession = false },
        Of<Req_General_CompleteFileDownload, ResBase>(CS_GENERAL_COMPLETE_FILE_DOWNLOAD, PrefixKind.None)
            with { IsOpen = true, NeedsSession = false },
        Of<Req_General_SetStarWatch, ResBase>(CS_GENERAL_SET_STARWATCH, PrefixKind.Short) with { NeedsSession = false },
        Of<Req_General_Change_Platform_UID, Res_General_Change_Platform_UID>(CS_GENERAL_CHANGE_PLATFORM_UID,
            PrefixKind.Short) with { Exception = ERR_GENERAL_LOGIN_PRAVOK_EXCEPTION },

        Of<ReqNone, Res_Mask_GetList>(CS_MASK_GET_LIST, PrefixKind.Full),
        Of<Req_Mask_Use, ResBase>(CS_MASK_USE, PrefixKind.Full),
        Of<Req_Mask_ChangeSkin, ResBase>(CS_MASK_CHANGE_SKIN, PrefixKind.Full)
            with { Exception = ERR_MASK_USE_EXCEPTION },
        Of<ReqNone, Res_Mask_GetIllustatedBook>(CS_MASK_GET_ILLUSTRATED_BOOK, PrefixKind.Short),
        Of<Req_Mask_Upgrade, Res_Mask_Upgrade>(CS_MASK_UPGRADE, PrefixKind.Full),
        Of<Req_Mask_GetMaskPieceList, Res_Mask_GetMaskPieceList>(CS_MASK_GET_MASKPIECE_LIST, PrefixKind.Full),

        Of<Req_Item_GetList, Res_Item_GetList>(CS_ITEM_GETLIST, PrefixKind.Full),
        Of<Req_Item_GetList_Jewel, Res_Item_GetList_Jewel>(CS_ITEM_GETLIST_JEWEL, PrefixKind.Full),
        Of<Req_Item_Intensify_Jewel, Res_Item_Intensify_Jewel>(CS_ITEM_INTENSIFY_JEWEL, PrefixKind.Full),
        Of<Req_Item_Sell, Res_Item_Sell>(CS_ITEM_SELL, PrefixKind.Full),
        Of<Req_Item_Lock, Res_Item_Lock>(CS_ITEM_LOCK, PrefixKind.Full),
        Of<Req_Item_UseGacha, Res_Item_UseGacha>(CS_ITEM_USE_GACHA, PrefixKind.Full),

        Of<ReqNone, Res_Skill_GetList>(CS_SKILL_GET_LIST, PrefixKind.Full),
        Of<Req_Skill_Upgrade, Res_Skill_Upgrade>(CS_SKILL_UPGRADE, PrefixKind.Full),

        Of<ReqNone, Res_Stage_GetStamina>(CS_STAGE_GET_STAMINA, PrefixKind.Full),
        Of<ReqNone, Res_Stage_GetSpotList>(CS_STAGE_GET_SPOT_LIST, PrefixKind.Full),
        Of<Req_Stage_StartGame, Res_Stage_StartGame>(CS_STAGE_START_GAME, PrefixKind.Full),
        Of<Req_Stage_EndGame, Res_Stage_EndGame>(CS_STAGE_END_GAME, PrefixKind.Full),
        Of<Req_Stage_GiveupGame, ResBase>(CS_STAGE_GIVEUP_GAME, PrefixKind.Full),
        Of<Req_Stage_Continue, Res_Stage_Continue>(CS_STAGE_CONTINUE_GAME, PrefixKind.Full),
        Of<Req_Stage_Reward_TotalClearStar, Res_Stage_Reward_TotalClearStar>(CS_STAGE_REWARD_TOTAL_CLEAR_STAR,
            PrefixKind.Full),

        Of<Req_GambleHammer_Use, Res_GambleHammer_Use>(CS_GAMBLE_HAMMER_USE, PrefixKind.Full),
        Of<ReqNone, Res_GambleHammer_GetInfo>(CS_GAMBLE_HAMMER_GET_INFO, PrefixKind.Full),

        Of<ReqNone, Res_Quest_GetList>(CS_QUEST_GET_LIST, PrefixKind.Full),
        Of<Req_Quest_Accept, Res_Quest_Accept>(CS_QUEST_ACCEPT, PrefixKind.Full),
        Of<Req_Quest_Reward, Res_Quest_Reward>(CS_QUEST_REWARD, PrefixKind.Full),
        Of<ReqNone, Res_Quest_GetListSearchMap>(CS_QUEST_GET_LIST_SEARCH_MAP, PrefixKind.Full),

        Of<Req_Preset_GetInfo, Res_Preset_GetInfo>(CS_PRESET_GET_INFO, PrefixKind.Full),
        Of<Req_Preset_GetSubCharInfo, Res_Preset_GetSubCharInfo>(CS_PRESET_GET_SUBCHAR_INFO, PrefixKind.Full),
        Of<Req_Preset_InstallEquip, Res_Preset_InstallEquip>(CS_PRESET_INSTALL_EQUIP, PrefixKind.Full),
        Of<Req_Preset_InstallMask, Res_Preset_InstallMask>(CS_PRESET_INSTALL_MASK, PrefixKind.Full),
        Of<Req_Preset_InstallSkill, Res_Preset_InstallSkill>(CS_PRESET_INSTALL_SKILL, PrefixKind.Full),

        Of<Req_Friend_RequestLink, ResBase>(CS_FRIEND_REQUEST_LINK, PrefixKind.Short),
        Of<Req_Friend_AcceptLink, Res_Friend_AcceptLink>(CS_FRIEND_ACCEPT_LINK, PrefixKind.Short),
        Of<Req_Friend_DenyLink, Res_Friend_DenyLink>(CS_FRIEND_DENY_LINK, PrefixKind.Short),
        Of<ReqNone, Res_Friend_GetLinkList>(CS_FRIEND_GET_LINK_LIST, PrefixKind.Short),
        Of<Req_Friend_GiveGift, Res_Friend_GiveGift>(CS_FRIEND_GIVE_GIFT, PrefixKind.Short),
        Of<Req_Friend_DeleteLink, Res_Friend_DeleteLink>(CS_FRIEND_DELETE_LINK, PrefixKind.Short),
        Of<ReqNone, Res_Friend_GetRecommandList>(CS_FRIEND_GET_RECOMMAND_LIST, PrefixKind.Full),
        Of<Req_Friend_SearchUser, Res_Friend_SearchUser>(CS_FRIEND_SEARCH_USER, PrefixKind.Short),
        Of<ReqNone, Res_Friend_GetRequestLinkList>(CS_FRIEND_GET_REQUEST_LINK_LIST, PrefixKind.Short),
        Of<ReqNone, Res_Friend_GetNotifyInfo>(CS_FRIEND_GET_NOTIFY_INFO, PrefixKind.Short),

        Of<Req_SNS_Pravok_GetInvitedUserList, Res_SNS_Pravok_GetInvitedUserList>(CS_SNS_PRAVOK_GET_INVITED_USER_LIST,
            PrefixKind.Short),
        Of<Req_SNS_InviteUser, Res_SNS_InviteUser>(CS_SNS_INVITE_USER, PrefixKind.Short),
        Of<Req_SNS_Social_Login, Res_SNS_Social_Login>(CS_SNS_SOCIAL_LOGIN, PrefixKind.Short),
        Of<Req_SNS_Social_GetInviteInfo, Res_SNS_Social_GetInviteInfo>(CS_SNS_SOCIAL_GET_INVITE_INFO, PrefixKind.Short),
        Of<Req_SNS_Social_NotifyInviter, Res_SNS_Social_NotifyInviter>(CS_SNS_SOCIAL_NOTIFY_INVITER, PrefixKind.Short),

        Of<Req_SearchMap_Dispatch, Res_SearchMap_Dispatch>(CS_SEARCH_MAP_DISPATCH, PrefixKind.Full),
        Of<ReqNone, Res_SearchMap_ViewStatus>(CS_SEARCH_MAP_VIEW_STATUS, PrefixKind.Full),
        Of<Req_SearchMap_CompleteDispatchImmediately, Res_SearchMap_CompleteDispatchImmediately>(
            CS_SEARCH_MAP_COMPLETE_DISPATCH_IMMEDIATELY, PrefixKind.Full),
        Of<Req_SearchMap_ConfirmResult, Res_SearchMap_ConfirmResult>(CS_SEARCH_MAP_CONFIRM_RESULT, PrefixKind.Full),
        Of<ReqNone, Res_SearchMap_FindUserInBar>(CS_SEARCH_MAP_FIND_USER_IN_BAR, PrefixKind.Full),
        Of<ReqNone, Res_SearchMap_GetListEnableMap>(CS_SEARCH_MAP_GET_LIST_ENABLE_MAP, PrefixKind.Full),
        Of<ReqNone, Res_SearchMap_GetListUnableFriend>(CS_SEARCH_MAP_GET_LIST_UNABLE_FRIEND, PrefixKind.Full),
        Of<ReqNone, Res_SearchMap_ExistUserInBar>(CS_SEARCH_MAP_EXIST_USER_IN_BAR, PrefixKind.Full),
        Of<Req_SearchMap_Wakeup_RestUser, Res_SearchMap_Wakeup_RestUser>(CS_SEARCH_MAP_WAKEUP_REST_USER,
            PrefixKind.Full),

        Of<ReqNone, Res_CorpsBattle_GetList>(CS_CORPS_BATTLE_GET_LIST, PrefixKind.Full),
        Of<Req_CorpsBattle_StartGame, Res_CorpsBattle_StartGame>(CS_CORPS_BATTLE_START_GAME, PrefixKind.Full),
        Of<Req_CorpsBattle_EndGame, Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME, PrefixKind.Full),
        Of<Req_CorpsBattle_RewardGame, Res_CorpsBattle_RewardGame>(CS_CORPS_BATTLE_REWARD_GAME, PrefixKind.Full),
        Of<Req_CorpsBattle_StartBossGame, Res_CorpsBattle_StartBossGame>(CS_CORPS_BATTLE_START_BOSS_GAME,
            PrefixKind.Full),
        Of<Req_CorpsBattle_EndBossGame, Res_CorpsBattle_EndBossGame>(CS_CORPS_BATTLE_END_BOSS_GAME, PrefixKind.Full),
        Of<Req_CorpsBattle_GetJoinUserList, Res_CorpsBattle_GetJoinUserList>(CS_CORPS_BATTLE_GET_JOIN_USER_LIST,
            PrefixKind.Full),
        Of<Req_CorpsBattle_Open, Res_CorpsBattle_Open>(CS_CORPS_BATTLE_OPEN, PrefixKind.Full),

        Of<ReqNone, Res_Chestbox_ViewStatusInfo>(CS_CHESTBOX_VIEW_STATUS_INFO, PrefixKind.Full),
        Of<Req_Chestbox_Assign, Res_Chestbox_Assign>(CS_CHESTBOX_ASSIGN, PrefixKind.Full),
        Of<Req_Chestbox_Open, Res_Chestbox_Open>(CS_CHESTBOX_OPEN, PrefixKind.Full),
        Of<Req_Chestbox_CompleteImmediately, Res_Chestbox_CompleteImmediately>(CS_CHESTBOX_COMPLETE_IMMEDIATELY,
            PrefixKind.Full),

        Of<ReqNone, Res_WanderShop_ViewStatusInfo>(CS_WANDER_SHOP_VIEW_STATUS_INFO, PrefixKind.Full),
        Of<ReqNone, Res_WanderShop_RefreshItemList>(CS_WANDER_SHOP_REFRESH_ITEM_LIST, PrefixKind.Full),
        Of<Req_WanderShop_BuyItem, Res_WanderShop_BuyItem>(CS_WANDER_SHOP_BUY_ITEM, PrefixKind.Full),

        Of<ReqNone, Res_Mine_GetList>(CS_MINE_GET_LIST, PrefixKind.Full),
        Of<Req_Mine_DigStart, Res_Mine_DigStart>(CS_MINE_DIG_START, PrefixKind.Full),
        Of<Req_Mine_DigEnd, Res_Mine_DigEnd>(CS_MINE_DIG_END, PrefixKind.Full),
        Of<Req_Mine_ViewStatusInfo, Res_Mine_ViewStatusInfo>(CS_MINE_VIEW_STATUS_INFO, PrefixKind.Full),
        Of<Req_Mine_GetPlunderList, Res_Mine_GetPlunderList>(CS_MINE_GET_PLUNDER_LIST, PrefixKind.Full),
        Of<Req_Mine_PlunderStart, Res_Mine_PlunderStart>(CS_MINE_PLUNDER_START, PrefixKind.Full),
        Of<Req_Mine_PlunderEnd, Res_Mine_PlunderEnd>(CS_MINE_PLUNDER_END, PrefixKind.Full),

        Of<ReqNone, Res_PVP_GetSeasonRanking>(CS_PVP_GET_SEASON_RANKING, PrefixKind.Full),
        Of<ReqNone, Res_PVP_GetFriendRanking>(CS_PVP_GET_FRIEND_RANKING, PrefixKind.Full),
        Of<Req_PVP_StartBattle, Res_PVP_StartBattle>(CS_PVP_START_BATTLE, PrefixKind.Full),
        Of<Req_PVP_EndBattle, Res_PVP_EndBattle>(CS_PVP_END_BATTLE, PrefixKind.Full),
        Of<ReqNone, Res_PVP_ConfirmReward>(CS_PVP_CONFIRM_REWARD, PrefixKind.Full),
        Of<ReqNone, Res_PVP_BrowsingUser>(CS_PVP_BROWSING_USER, PrefixKind.Full),
        Of<ReqNone, Res_PVP_RebrowsingUser>(CS_PVP_REBROWSING_USER, PrefixKind.Full),
        Of<ReqNone, Res_PVP_GetUserInfo>(CS_PVP_GET_USERINFO, PrefixKind.Full),
        Of<ReqNone, Res_PVP_ResetTicket>(CS_PVP_RESET_TICKET, PrefixKind.Full),
        Of<ReqNone, Res_PVP_ChangeGroup>(CS_PVP_CHANGE_GROUP, PrefixKind.Full),
        Of<ReqNone, ResBase>(CS_PVP_JOIN_REWARD, PrefixKind.Short),

        Of<ReqNone, Res_Post_GetNonreadCount>(CS_POST_GET_NO_READ_INFO, PrefixKind.Short),
        Of<Req_Post_GetListSystem, Res_Post_GetListSystem>(CS_POST_GET_LIST_SYSTEM, PrefixKind.Short),
        Of<Req_Post_GetListUser, Res_Post_GetListUser>(CS_POST_GET_LIST_USER, PrefixKind.Short),
        Of<Req_Post_Read, Res_Post_Read>(CS_POST_READ, PrefixKind.Short),
        Of<Req_Post_Delete, Res_Post_Delete>(CS_POST_DELETE, PrefixKind.Short),
        Of<Req_Post_ReceiveGift, Res_Post_ReceiveGift>(CS_POST_RECEIVE_GIFT, PrefixKind.Full),
        Of<Req_Post_Send, Res_Post_Send>(CS_POST_SEND, PrefixKind.Short),

        Of<ReqNone, Res_InfiniteTop_GetMyInfo>(CS_INFINITE_TOP_GET_MY_INFO, PrefixKind.Full),
        Of<ReqNone, Res_InfiniteTop_GetFriendsInfo>(CS_INFINITE_TOP_GET_FRIENDS_INFO, PrefixKind.Full),
        Of<ReqNone, Res_InfiniteTop_UseGoldbox>(CS_INFINITE_TOP_USE_GOLDBOX, PrefixKind.Full),
        Of<ReqNone, Res_InfiniteTop_StartStage>(CS_INFINITE_TOP_START_STAGE, PrefixKind.Full),
        Of<Req_InfiniteTop_EndStage, Res_InfiniteTop_EndStage>(CS_INFINITE_TOP_END_STAGE, PrefixKind.Full),
        Of<Req_InfiniteTop_ContinueStage, Res_InfiniteTop_ContinueStage>(CS_INFINITE_TOP_CONTINUE_STAGE,
            PrefixKind.Full),

        Of<ReqNone, Res_WeekDungeon_GetMyInfo>(CS_WEEK_DUNGEON_GET_MY_INFO, PrefixKind.Full),
        Of<Req_WeekDungeon_StartStage, Res_WeekDungeon_StartStage>(CS_WEEK_DUNGEON_START_STAGE, PrefixKind.Full),
        Of<Req_WeekDungeon_EndStage, Res_WeekDungeon_EndStage>(CS_WEEK_DUNGEON_END_STAGE, PrefixKind.Full),
        Of<Req_WeekDungeon_ContinueStage, Res_WeekDungeon_ContinueStage>(CS_WEEK_DUNGEON_CONTINUE_STAGE,
            PrefixKind.Full),

        Of<Req_Mission_GetList, Res_Mission_GetList>(CS_MISSION_GET_LIST, PrefixKind.Full),
        Of<ReqNone, Res_Mission_CheckComplete>(CS_MISSION_CHECK_COMPLETE, PrefixKind.Full),
        Of<Req_Mission_Reward, Res_Mission_Reward>(CS_MISSION_REWARD, PrefixKind.Full),

        Of<Req_Chat_EnterChannel, Res_Chat_EnterChannel>(CS_CHAT_ENTER_CHANNEL, PrefixKind.Short),
        Of<Req_Chat_SendMessage, Res_Chat_SendMessage>(CS_CHAT_SEND_MESSAGE, PrefixKind.Short),
        Of<Req_Chat_GetMessage, Res_Chat_GetMessage>(CS_CHAT_GET_MESSAGE, PrefixKind.Short) with { IsOpen = true },
        Of<ReqNone, Res_Chat_GetChannelID>(CS_CHAT_GET_CHANNEL_ID, PrefixKind.Short),
        Of<Req_Chat_GetNoticeMessage, Res_Chat_GetNoticeMessage>(CS_CHAT_GET_NOTICE_MESSAGE, PrefixKind.Short),

        Of<Req_Shop_GetMonthlyItemInfo, Res_Shop_GetMonthlyItemInfo>(CS_SHOP_GET_MONTHLY_ITEM_INFO, PrefixKind.Short),
        Of<Req_Shop_RecvMonthlyItem, Res_Shop_RecvMonthlyItem>(CS_SHOP_RECV_MONTHLY_ITEM, PrefixKind.Short),
        Of<Req_Shop_GetPackageItemInfo_Money, Res_Shop_GetPackageItemInfo_Money>(CS_SHOP_GET_PACKAGE_ITEM_INFO_MONEY,
            PrefixKind.Full),
        Of<Req_Shop_GetPackageItemInfo, Res_Shop_GetPackageItemInfo>(CS_SHOP_GET_PACKAGE_ITEM_INFO, PrefixKind.Full),
        Of<Req_Shop_BuyPackageItem, Res_Shop_BuyPackageItem>(CS_SHOP_BUY_PACKAGE_ITEM, PrefixKind.Full),
        Of<Req_Shop_GetGachaItemInfo, Res_Shop_GetGachaItemInfo>(CS_SHOP_GET_GACHA_ITEM_INFO, PrefixKind.Full),
        Of<Req_Shop_BuyGachaItem, Res_Shop_BuyGachaItem>(CS_SHOP_BUY_GACHA_ITEM, PrefixKind.Full),
        Of<Req_Shop_GetPersonGachaInfo, Res_Shop_GetPersonGachaInfo>(CS_SHOP_GET_PERSON_GACHA_INFO, PrefixKind.Full),
        Of<Req_Shop_RefreshPersonGacha, Res_Shop_RefreshPersonGacha>(CS_SHOP_REFRESH_PERSON_GACHA, PrefixKind.Full),
        Of<Req_Shop_BuyPersonGachaItem, Res_Shop_BuyPersonGachaItem>(CS_SHOP_BUY_PERSON_GACHA_ITEM, PrefixKind.Full),
        Of<Req_Shop_GetEventGachaItemInfo, Res_Shop_GetEventGachaItemInfo>(CS_SHOP_GET_EVENT_GACHA_ITEM_INFO,
            PrefixKind.Full),
        Of<Req_Shop_BuyEventGachaItem, Res_Shop_BuyEventGachaItem>(CS_SHOP_BUY_EVENT_GACHA_ITEM, PrefixKind.Full),
        Of<Req_Shop_ReceiveEventGachaItem, Res_Shop_ReceiveEventGachaItem>(CS_SHOP_RECEIVE_EVENT_GACHA_ITEM,
            PrefixKind.Full),

        Of<Req_Event_GetAttendanceInfo, Res_Event_GetAttendanceInfo>(CS_EVENT_GET_ATTENDANCE_INFO, PrefixKind.Full),
        Of<Req_Event_AttendGame, Res_Event_AttendGame>(CS_EVENT_ATTEND_GAME, PrefixKind.Full),

        Of<Req_Tutorial_GetCompleteList, Res_Tutorial_GetCompleteList>(CS_TUTORIAL_GET_COMPLETE_LIST, PrefixKind.Short),
        Of<Req_Tutorial_ClearStep, Res_Tutorial_ClearStep>(CS_TUTORIAL_CLEAR_STEP, PrefixKind.Full),

        Of<Req_Equip_GetList, Res_Equip_GetList>(CS_EQUIP_GET_LIST, PrefixKind.Full),
        Of<Req_Equip_Reinforce, Res_Equip_Reinforce>(CS_EQUIP_REINFORCE, PrefixKind.Full),
        Of<Req_Equip_UpgradeStar, Res_Equip_UpgradeStar>(CS_EQUIP_UPGRADE_STAR, PrefixKind.Full),
        Of<Req_Equip_Reforge, Res_Equip_Reforge>(CS_EQUIP_REFORGE, PrefixKind.Full),
        Of<Req_Equip_ResetSubability, Res_Equip_ResetSubability>(CS_EQUIP_RESET_SUBABILITY, PrefixKind.Full),
        Of<Req_Equip_Compose, Res_Equip_Compose>(CS_EQUIP_COMPOSE, PrefixKind.Full),
        Of<Req_Equip_TransReinforce, Res_Equip_TransReinforce>(CS_EQUIP_TRANS_REINFORCE, PrefixKind.Full),

        Of<Req_Worldboss_GetInfo, Res_Worldboss_GetInfo>(CS_WORLDBOSS_GET_INFO, PrefixKind.Full),
        Of<Req_Worldboss_GetRanking, Res_Worldboss_GetRanking>(CS_WORLDBOSS_GET_RANKING, PrefixKind.Full),
        Of<Req_Worldboss_StartGame, Res_Worldboss_StartGame>(CS_WORLDBOSS_START_GAME, PrefixKind.Full),
        Of<Req_Worldboss_EndGame, Res_Worldboss_EndGame>(CS_WORLDBOSS_END_GAME, PrefixKind.Full),
        Of<Req_Worldboss_BuyTicket, Res_Worldboss_BuyTicket>(CS_WORLDBOSS_BUY_TICKET, PrefixKind.Full),
        Of<Req_Worldboss_GetMyTicketInfo, Res_Worldboss_GetMyTicketInfo>(CS_WORLDBOSS_GET_MYTICKET_INFO,
            PrefixKind.Full),

        Of<Req_Costume_GetList, Res_Costume_GetList>(CS_COSTUME_GET_LIST, PrefixKind.Full),
        Of<Req_Costume_Buy, Res_Costume_Buy>(CS_COSTUME_BUY, PrefixKind.Full),
        Of<Req_Costume_Use, Res_Costume_Use>(CS_COSTUME_USE, PrefixKind.Full),
    ];

    /// <summary>
    /// Must stay below All. Static fields are initialized in the order they are written, so above
    /// it ById would find All still null, and the first use of the class would fail with a
    /// TypeInitializationException. The index is the message number, and a number without a message
    /// holds null. Find therefore has two ways to return null: an empty slot, or a number outside
    /// the array. Its cast to uint covers both ends with one comparison, as -1 becomes 4294967295,
    /// which is larger than any array length. An unknown number from a request thus gives null and
    /// not an exception.
    /// </summary>
    static readonly Message?[] byId = ById();

    /// <summary>The message of a request's number; null when no request has it.</summary>
    public static Message? Find(int requestId) => (uint)requestId < (uint)byId.Length ? byId[requestId] : null;

    /// <summary>
    /// Takes the record types as type arguments so that the compiler checks them: a request must
    /// implement IWire, a reply must derive from ResBase, and both need a constructor without
    /// parameters. The message keeps two functions rather than two objects, so each call of
    /// NewRequest or NewReply makes a fresh record, and the fields of one exchange cannot carry
    /// over into the next. The lambdas are static because they need nothing but the type arguments.
    /// The settings beside the prefix keep their defaults here; a with expression in the list
    /// copies the message and replaces them, while the copy keeps the same number and functions.
    /// </summary>
    static Message Of<TRequest, TReply>(short id, PrefixKind prefix) where TRequest : IWire, new()
        where TReply : ResBase, new() =>
        new(id, prefix, static () => new TRequest(), static () => new TReply());

    /// <summary>
    /// Runs once, while the class is being initialized, and reads All, which must be complete by
    /// then. An exception thrown here does not reach the caller as it is: it comes wrapped in a
    /// TypeInitializationException, and every later use of the class in that process fails the same
    /// way. A bad entry in the list therefore disables all messages and not just its own. Filling
    /// the array up front makes each later lookup a bounds check and one array read, with no search
    /// through the list.
    /// </summary>
    static Message?[] ById()
    {
        // The length is the highest number plus one, because the highest number must itself be a
        // valid index: with the ids 3, 5 and 9 the array has 10 slots, 0 to 9, and seven of them
        // stay null. The sum is an int, so even the largest short, 32767, does not overflow and
        // gives 32768 slots. Memory thus follows the highest number and not the count of messages,
        // which the range of a short keeps small. An empty list would make Max throw, as it has no
        // value to return for an empty sequence of numbers.
        var found = new Message?[All.Max(m => m.Id) + 1];
        // Numbers need to be unique and not negative, and the place of an entry in the list
        // otherwise has no effect on the lookup. If two entries had the same number, the later one
        // would replace the earlier without an error: Find would return only the later, while All
        // would still list both. When an entry is copied to add a message, its number is therefore
        // the first thing to change. A negative number would throw here, since it is no valid
        // array index.
        foreach (Message message in All) found[message.Id] = message;
        // The slots hold the same Message objects as the list, not copies, so a message from Find
        // and its entry in All are one object. Nothing in this class writes to the array after
        // this point.
        return found;
    }
}
