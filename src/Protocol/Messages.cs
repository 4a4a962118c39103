using quorvane_netmodule;
using static Brightmere.Protocol.MSG_ID;

namespace Brightmere.Protocol;

/// <summary>Every message that client and server exchange.</summary>
public static class Messages
{
    public static readonly IReadOnlyList<Message> All =
    [
        Of<Req_System_Ping, Res_System_Ping>(CS_SYSTEM_PING, PrefixKind.None),
        Of<Req_System_Echo, Res_System_Echo>(CS_SYSTEM_ECHO, PrefixKind.None),
        Of<Req_GetConnectServerInfo, Res_GetConnectServerInfo>(CS_GET_CONNECT_SERVER_INFO, PrefixKind.None),
        Of<ReqNone, Res_System_SyncSequence>(CS_SYSTEM_SYNC_SEQUENCE, PrefixKind.Short),

        Of<ReqNone, Res_General_GetUserInfo>(CS_GENERAL_GETUSERINFO, PrefixKind.Short),
        Of<ReqNone, ResBase>(CS_GENERAL_ISVALID_SESSIONKEY, PrefixKind.Short),
        Of<ReqNone, Res_General_GetCharacterlist>(CS_GENERAL_GET_CHARACTER_LIST, PrefixKind.Short),
        Of<Req_General_SelectCharacter, ResBase>(CS_GENERAL_SELECT_CHARACTER, PrefixKind.Short),
        Of<Req_General_ChangeUserName, ResBase>(CS_GENERAL_CHANGE_USERNAME, PrefixKind.Short),
        Of<Req_General_GetOtherUserInfo, Res_General_GetOtherUserInfo>(CS_GENERAL_GET_OTHER_USER_INFO, PrefixKind.Short),
        Of<ReqNone, Res_General_GetMoneyInfo>(CS_GENERAL_GET_MONEY_INFO, PrefixKind.Full),
        Of<ReqNone, Res_General_GetVIPInfo>(CS_GENERAL_GET_VIP_INFO, PrefixKind.Short),
        Of<Req_General_SetBadgeID, ResBase>(CS_GENERAL_SET_BADGE_ID, PrefixKind.Full),
        Of<Req_General_Login_Pravok, Res_General_Login_Pravok>(CS_GENERAL_LOGIN_PRAVOK, PrefixKind.None),
        Of<Req_General_Login_Pravok, Res_General_Login_Pravok>(CS_GENERAL_LOGIN_PRAVOK_FAKE, PrefixKind.None),
        Of<ReqNone, Res_General_GetAppVersion>(CS_GENERAL_GET_APP_VERSION, PrefixKind.None),
        Of<Req_General_GetStringTable, Res_General_GetStringTable>(CS_GENERAL_GET_STRING_TABLE, PrefixKind.None),
        Of<ReqNone, ResBase>(CS_GENERAL_USER_INGAME_PING, PrefixKind.Short),
        Of<Req_General_SetPushSetting, Res_General_SetPushSetting>(CS_GENERAL_SET_PUSH_SETTING, PrefixKind.Short),
        Of<Req_General_GetPushSetting, Res_General_GetPushSetting>(CS_GENERAL_GET_PUSH_SETTING, PrefixKind.Short),
        Of<Req_General_GetSurveyInfo, Res_General_GetSurveyInfo>(CS_GENERAL_GET_SURVEY_INFO, PrefixKind.Short),
        Of<Req_General_SetSurveyInfo, Res_General_SetSurveyInfo>(CS_GENERAL_SET_SURVEY_INFO, PrefixKind.Short),
        Of<Req_General_GetVIDInfoList, Res_General_GetVIDInfoList>(CS_GENERAL_GET_VID_INFO_LIST, PrefixKind.None),
        Of<Req_General_GetCityInfo, Res_General_GetCityInfo>(CS_GENERAL_GET_CITY_INFO, PrefixKind.Full),
        Of<Req_General_CompleteFileDownload, ResBase>(CS_GENERAL_COMPLETE_FILE_DOWNLOAD, PrefixKind.None),
        Of<Req_General_SetStarWatch, ResBase>(CS_GENERAL_SET_STARWATCH, PrefixKind.Short),
        Of<Req_General_Change_Platform_UID, Res_General_Change_Platform_UID>(CS_GENERAL_CHANGE_PLATFORM_UID, PrefixKind.Short),

        Of<ReqNone, Res_Mask_GetList>(CS_MASK_GET_LIST, PrefixKind.Full),
        Of<Req_Mask_Use, ResBase>(CS_MASK_USE, PrefixKind.Full),
        Of<Req_Mask_ChangeSkin, ResBase>(CS_MASK_CHANGE_SKIN, PrefixKind.Full),
        Of<ReqNone, Res_Mask_GetIllustatedBook>(CS_MASK_GET_ILLUSTRATED_BOOK, PrefixKind.Short),
        Of<Req_Mask_Upgrade, Res_Mask_Upgrade>(CS_MASK_UPGRADE, PrefixKind.Full),
        Of<Req_Mask_GetMaskPieceList, Res_Mask_GetMaskPieceList>(CS_MASK_GET_MASKPIECE_LIST, PrefixKind.Full),

        Of<Req_Item_GetList, Res_Item_GetList>(CS_ITEM_GETLIST, PrefixKind.Full),
        Of<Req_Item_GetList_Jewel, Res_Item_GetList_Jewel>(CS_ITEM_GETLIST_JEWEL, PrefixKind.Full),
        Of<Req_Item_Intensify_Jewel, Res_Item_Intensify_Jewel>(CS_ITEM_INTENSIFY_JEWEL, PrefixKind.Full),
        Of<Req_Item_Sell, Res_Item_Sell>(CS_ITEM_SELL, PrefixKind.Full),
        Of<Req_Item_Lock, Res_Item_Lock>(CS_ITEM_LOCK, PrefixKind.Full),
        Of<Req_Item_UseGacha, Res_Item_UseGacha>(CS_ITEM_USE_GACHA, PrefixKind.Full),
    ];

    private static readonly Message?[] byId = ById();

    /// <summary>The message of a request's number; null when no request has it.</summary>
    public static Message? Find(int requestId) => (uint)requestId < (uint)byId.Length ? byId[requestId] : null;

    private static Message Of<TRequest, TReply>(short id, PrefixKind prefix) where TRequest : IWire, new() where TReply : ResBase, new() =>
        new(id, prefix, static () => new TRequest(), static () => new TReply());

    private static Message?[] ById()
    {
        var found = new Message?[All.Max(m => m.Id) + 1];
        foreach (Message message in All) found[message.Id] = message;
        return found;
    }
}
