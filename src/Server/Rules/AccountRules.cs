using Brightmere.Protocol;
using quorvane_netmodule;
using static Brightmere.Protocol.ERR_ID;
using static Brightmere.Protocol.MSG_ID;

namespace Brightmere.Server.Rules;

/// <summary>Finding the server, logging in, and keeping a session alive.</summary>
static class AccountRules
{
    public static void Add(RuleBook book)
    {
        book.On<ResBase>(CS_SYSTEM_PING, (_, _) => ERR_OK);
        book.On<Req_GetConnectServerInfo, Res_GetConnectServerInfo>(CS_GET_CONNECT_SERVER_INFO, FindServer);
        book.On<Req_General_Login_Pravok, Res_General_Login_Pravok>(CS_GENERAL_LOGIN_PRAVOK, LogIn);
        book.On<Req_General_Login_Pravok, Res_General_Login_Pravok>(CS_GENERAL_LOGIN_PRAVOK_FAKE, LogIn);
        book.On<ResBase>(CS_GENERAL_ISVALID_SESSIONKEY, (_, _) => ERR_OK);
        book.On<Res_System_SyncSequence>(CS_SYSTEM_SYNC_SEQUENCE, Resynchronise);
        book.On<Res_General_GetMoneyInfo>(CS_GENERAL_GET_MONEY_INFO, CountMoney);
    }

    static int FindServer(Visit visit, Req_GetConnectServerInfo request, Res_GetConnectServerInfo reply)
    {
        int colon = visit.Address.LastIndexOf(':');
        reply.mServerIP = visit.Address[..colon];
        reply.mServerPort = short.Parse(visit.Address[(colon + 1)..]);
        return ERR_OK;
    }

    static int LogIn(Visit visit, Req_General_Login_Pravok request, Res_General_Login_Pravok reply)
    {
        var world = visit.World;
        if (request.mVID.Length is 0 or > 128) return ERR_GENERAL_LOGIN_PRAVOK_EXCEPTION;
        long account = world.FindByLogin(request.mVID);
        if (account == 0)
        {
            account = world.Create(request.mVID);
            reply.mNewAccount = 1;
        }
        world.Get<State.Identity>(account).LastSeen = visit.Now;
        var session = world.Sessions.Open(account);
        reply.mUserIdx = account;
        reply.mSessionKey = session.Cipher.SessionKey;
        reply.mSequenceID_Request = session.Cipher.NextRequest;
        reply.mSequenceID_Response = session.Cipher.NextReply;
        return ERR_OK;
    }

    static int Resynchronise(Visit visit, Res_System_SyncSequence reply)
    {
        var session = visit.Session!;
        session.Resynchronise(visit.Sequence);
        reply.mSequenceID_Request = session.Cipher.NextRequest;
        reply.mSequenceID_Response = session.Cipher.NextReply;
        return ERR_OK;
    }

    static int CountMoney(Visit visit, Res_General_GetMoneyInfo reply)
    {
        var purse = visit.Purse;
        (reply.mGameMoney, reply.mRuby, reply.mFriendPoint) = (purse.Gold, purse.Ruby, purse.FriendPoints);
        (reply.mTopaz, reply.mGachaTicket, reply.mEventMoney) = (purse.Topaz, purse.GachaTickets, purse.EventMoney);
        return ERR_OK;
    }
}
