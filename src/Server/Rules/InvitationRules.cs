/*
 * Answers the two invitation queries with success and an untouched reply, and the three requests
 * that would act on another network with the message's own Exception code; no player is changed.
 */
namespace Brightmere.Server.Rules;

/// <summary>Invitations through other networks. None is connected, so nobody was invited.</summary>
static class InvitationRules
{
    public static void Add(RuleBook book)
    {
        book.Ask<Req_SNS_Pravok_GetInvitedUserList, Res_SNS_Pravok_GetInvitedUserList>(
            CS_SNS_PRAVOK_GET_INVITED_USER_LIST, (_, _, _) => ERR_OK);
        book.Ask<Req_SNS_Social_GetInviteInfo, Res_SNS_Social_GetInviteInfo>(CS_SNS_SOCIAL_GET_INVITE_INFO,
            (_, _, _) => ERR_OK);
        // The code comes from the message being answered, so these handlers need no error of their
        // own.
        book.Ask<Req_SNS_InviteUser, Res_SNS_InviteUser>(CS_SNS_INVITE_USER, (visit, _, _) => visit.Message.Exception);
        book.Ask<Req_SNS_Social_Login, Res_SNS_Social_Login>(CS_SNS_SOCIAL_LOGIN,
            (visit, _, _) => visit.Message.Exception);
        book.Ask<Req_SNS_Social_NotifyInviter, Res_SNS_Social_NotifyInviter>(CS_SNS_SOCIAL_NOTIFY_INVITER,
            (visit, _, _) => visit.Message.Exception);
    }
}
