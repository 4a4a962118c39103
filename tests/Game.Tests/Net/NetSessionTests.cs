/*
 * Checks the game's side of the protocol against a PlayServer in the same process: what is sent,
 * how replies come back, and how the session recovers when they don't. The constructor points
 * NetModule at that server, logs in and empties server.Asked, so each test finds its own requests
 * from index 0. A test sets server.Answer to decide the reply, where null means that none comes,
 * and then calls NetModule or the NetSession directly. Request counters matter throughout: a
 * repetition, a new connection or a chat poll must leave them in step with the server's.
 */
using System.Reflection;
using Brightmere.Protocol;
using Brightmere.Protocol.Tests;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

public sealed class NetSessionTests : GameTest
{
    private readonly PlayServer server = new();
    private readonly NetSession net;

    public NetSessionTests()
    {
        // Address and answer are set before the login, which needs both. With the direct
        // connection on, no login server is asked for the address.
        server.Answer = (message, _) => server.SessionAnswer(message);
        (NetModule.ServerIP, NetModule.ServerPort) = ("127.0.0.1", server.Port);
        net = NetModule.NET();
        net.setDirectConnect(true);
        Assert.Equal(0, NetModule.General_Login_Fake("guest", "", "", 1, "test", "KR_Korean", 0)!.mResult);
        // The login's own requests are dropped, or the indices and counts in the tests would be
        // off.
        server.Asked.Clear();
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Every_writer_sends_its_own_message_and_gives_its_reply()
    {
        server.Answer = (message, _) => (ResBase)Filler.Fill(message.NewReply());
        // Finds the writers by the prefix of their name and their return type, so a new one is
        // covered without a change here.
        foreach (MethodInfo writer in typeof(NetSession).GetMethods().Where(m => m.Name.StartsWith("fn_")
            && m.ReturnType.IsAssignableTo(typeof(ResBase)) && !m.Name.Contains("Login_Pravok")))
        {
            object?[] fields =
                [.. writer.GetParameters().Select(p => Filler.Fill(Activator.CreateInstance(p.ParameterType)!))];
            var reply = (ResBase?)writer.Invoke(net, fields);
            (int id, _, IWire asked) = server.Asked[^1];
            ResBase expected = (ResBase)Filler.Fill(Protocol.Messages.Find(id)!.NewReply());
            Assert.Equal((writer.Name, expected.GetType()), (writer.Name, reply?.GetType()));
            // What arrived at the server must hold the same values as the filled argument, so a
            // field that is left out or written in the wrong order shows.
            if (fields.Length > 0) Assert.Equal(Filler.Values(fields[0]!), Filler.Values(asked));
        }
        // The messages for which no writer exists. The list is exact: giving one of them a writer,
        // or adding a message without one, means changing it.
        int[] unsent = [.. Protocol.Messages.All.Select(m => (int)m.Id).Except(server.Asked.Select(a => a.Id))];
        Assert.Equal([101, 903, 1007, 1027, 1029, 1035, 3105], unsent);
    }

    [Fact]
    public void The_facade_puts_each_argument_into_its_field()
    {
        foreach (MethodInfo method in typeof(NetModule).GetMethods(BindingFlags.Public | BindingFlags.Static)
            .Where(m => m.ReturnType.IsAssignableTo(typeof(ResBase))))
        {
            // These don't pass their arguments on in the plain way that the loop expects, or can't
            // be called like the rest; WeekDungeon_StartStage gets its own check below.
            if (method.Name.Contains("_Login_") || method.Name is nameof(NetModule.Preset_GetSubCharInfo)
                or nameof(NetModule.WeekDungeon_StartStage) or nameof(NetModule.WanderShop_BuyItem))
                continue;
            // The counter goes by reference from one argument to the next, so that they can be
            // told apart in the message.
            int next = 100;
            object[] arguments = [.. method.GetParameters()
                .Select(p => p.ParameterType == typeof(bool) ? true : Filler.Value(p.ParameterType, ref next))];
            method.Invoke(null, arguments);
            IEnumerable<string> sent = Filler.Values(server.Asked[^1].Fields).Values.Select(v => v.ToString()!);
            // SetBadgeID sends the sum of its two arguments, and a bool travels as 1, so the
            // expected values are turned into that form first.
            IEnumerable<string> given = method.Name == nameof(NetModule.SetBadgeID)
                ? [((int)arguments[0] + (int)arguments[1]).ToString()]
                : arguments.SelectMany(a => Filler.Values(a).Values).Select(v => v is true ? "1" : v.ToString()!);
            // Except compares sets: each given value has to occur among those sent, and the
            // message may hold more.
            Assert.True(!given.Except(sent).Any(), $"{method.Name} sent {string.Join(" ", sent)}");
        }
        NetModule.WeekDungeon_StartStage(300);
        // The level arrives as one byte: 300 - 256 = 44.
        Assert.Equal(44, ((Req_WeekDungeon_StartStage)server.Asked[^1].Fields).mLevel);
        Assert.Null(NetModule.SetSelectCharacter(0));
    }

    [Fact]
    public void A_lost_reply_is_asked_for_once_more()
    {
        int times = 0;
        // The counter rises only for sales, because && stops at other messages. The first sale
        // gets no reply; the session check, the question for the counters and the second sale are
        // answered.
        server.Answer =
            (message, _) => message.Id == MSG_ID.CS_ITEM_SELL && ++times == 1 ? null : server.SessionAnswer(message);
        Assert.Equal(0, NetModule.Item_Sell([new SellItem { mItemIdx = 5, mCount = 1 }])!.mResult);
        Assert.Equal([MSG_ID.CS_ITEM_SELL, MSG_ID.CS_GENERAL_ISVALID_SESSIONKEY, MSG_ID.CS_SYSTEM_SYNC_SEQUENCE,
            MSG_ID.CS_ITEM_SELL], server.Asked.Select(a => (short)a.Id));
        // The question for the counters tells the server that it had carried the first one out.
        Assert.Equal(server.Asked[0].Sequence + 1, server.Asked[2].Sequence);
        // The repetition goes out under the counter that the question used. If the first sale had
        // 7, both have 8, and the fields are the same as before.
        Assert.Equal(server.Asked[3].Sequence, server.Asked[2].Sequence);
        Assert.Equal(Filler.Values(server.Asked[0].Fields), Filler.Values(server.Asked[3].Fields));
    }

    [Fact]
    public void A_reply_that_never_comes_leaves_the_session_usable()
    {
        // No sale is answered, not even the repetition, so the call gives up with null although
        // the server has counted it.
        server.Answer = (message, _) => message.Id == MSG_ID.CS_ITEM_SELL ? null : server.SessionAnswer(message);
        Assert.Null(NetModule.Item_Sell([]));
        // the first request that isn't its repetition finds out that it was carried out
        Assert.Null(NetModule.GetMoneyInfo());
        // The failed request has shown that the counters are apart; the next one gets through, and
        // afterwards both sides expect the same number.
        Assert.True(net.IsBehind);
        Assert.Equal(0, NetModule.GetMoneyInfo()!.mResult);
        Assert.Equal(server.NextRequest, net.mSequenceID_Request);
    }

    /// <summary>
    /// The reply is either missing or a bare ResBase without the fields that a sale's reply should
    /// have. Both count as lost.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_tries_again_after_a_lost_reply_asks_for_the_same_thing(bool wasCutShort)
    {
        server.Answer = (_, _) => wasCutShort ? new ResBase() : null;
        Assert.Null(NetModule.Item_Sell([]));
        server.Answer = (message, _) => server.SessionAnswer(message);
        // Emptied so that only the second try is seen: it first checks the session and asks for
        // the counters, and only then sends the sale.
        server.Asked.Clear();
        Assert.Equal(0, NetModule.Item_Sell([])!.mResult);
        Assert.Equal([MSG_ID.CS_GENERAL_ISVALID_SESSIONKEY, MSG_ID.CS_SYSTEM_SYNC_SEQUENCE, MSG_ID.CS_ITEM_SELL],
            server.Asked.Select(a => (short)a.Id));
        Assert.Equal(server.Asked[2].Sequence, server.Asked[1].Sequence);
    }

    [Fact]
    public void A_second_login_elsewhere_locks_the_session_until_the_next_login()
    {
        server.Answer = (message, _) => new ResBase { mResult = ERR_ID.ERR_INVALID_SESSIONKEY };
        Assert.Equal(ERR_ID.ERR_INVALID_SESSIONKEY, NetModule.GetMoneyInfo()!.mResult);
        // An invalid session key from the server shuts the network off. The next call returns null
        // without sending, which is why only one request is noted; a new login opens it again.
        Assert.False(net.isNetwork());
        Assert.Null(NetModule.GetMoneyInfo());
        Assert.Single(server.Asked);

        server.Answer = (message, _) => server.SessionAnswer(message);
        Assert.Equal(0, NetModule.General_Login_Fake("guest", "", "", 1, "test", "", 0)!.mResult);
        Assert.Equal(0, NetModule.GetMoneyInfo()!.mResult);
    }

    [Fact]
    public void A_ban_found_by_the_session_check_is_the_result()
    {
        // The question itself gets no reply, so the session is checked, and the error of that
        // check becomes the caller's result. Unlike an invalid key, a ban leaves the network on.
        server.Answer = (message, _) => message.Id == MSG_ID.CS_GENERAL_ISVALID_SESSIONKEY
            ? new ResBase { mResult = ERR_ID.ERR_SYSTEM_BAN_USER } : null;
        Assert.Equal(ERR_ID.ERR_SYSTEM_BAN_USER, NetModule.GetMoneyInfo()!.mResult);
        Assert.True(net.isNetwork());
    }

    [Fact]
    public void Without_a_session_nothing_is_sent()
    {
        net.setSession("");
        // The error is made on the game's side, since nothing reaches the server, and it doesn't
        // lock the network as the same error from the server does.
        Assert.Equal(ERR_ID.ERR_INVALID_SESSIONKEY, NetModule.GetMoneyInfo()!.mResult);
        Assert.Empty(server.Asked);
        Assert.True(net.isNetwork());
    }

    [Fact]
    public void A_connection_that_was_idle_for_five_minutes_is_replaced()
    {
        NetModule.GetMoneyInfo();
        int lines = server.Lines, next = net.mSequenceID_Request;
        // Sets the last packet back by 300,000 ms. TickCount wraps round, so the subtraction is
        // unchecked.
        net.mNetInfo.mLastPacketTime = unchecked(Environment.TickCount - 300_000);
        Assert.Equal(0, NetModule.GetMoneyInfo()!.mResult);
        // One more connection, but the counter goes on where it was: a new line isn't a new
        // session.
        Assert.Equal((lines + 1, next), (server.Lines, server.Asked[^1].Sequence));
    }

    [Fact]
    public void The_login_server_says_where_the_game_server_is()
    {
        using var login = new PlayServer();
        // Gives the address only to "me", so the check also proves that the login ID was sent.
        login.Answer = (_, fields) => new Res_GetConnectServerInfo
        {
            mServerIP = ((Req_GetConnectServerInfo)fields).mLoginID == "me" ? "127.0.0.1" : "", mServerPort = 15001
        };
        // The constructor has switched the direct connection on; it has to be off for the login
        // server to be asked.
        net.setDirectConnect(false);
        net.setServerInfo("127.0.0.1", login.Port, 3);
        net.mLoginID = "me";
        Assert.True(net.getGameServerInfo());
        Assert.Equal(("127.0.0.1", 15001), (net.mGameServer_IP, net.mGameServer_port));
    }

    [Fact]
    public void The_chat_poll_runs_beside_the_game_and_moves_no_counter()
    {
        server.Answer = (message, _) => message.Id == MSG_ID.CS_CHAT_GET_MESSAGE
            ? new Res_Chat_GetMessage { mChatList = [new() { mMessage = "Hello" }, new() { mMessage = "there" }] }
            : server.SessionAnswer(message);
        int lines = server.Lines, next = net.mSequenceID_Request;
        // Each poll takes a connection of its own, hence two more lines, and adds its messages
        // behind those already there. The game's request counter stays where it was.
        for (int i = 0; i < 2; i++)
        {
            var poll = net.StartRoutine(NetModule.GetMessageByChat(new() { mLanguage = ["English"] }))!.Value;
            RunUntil(() => poll.Ended);
        }
        Assert.Equal(["Hello", "there", "Hello", "there"],
            net.mChatGetMessage_Routine.mChatList.Select(line => line.mMessage));
        Assert.Equal((lines + 2, next), (server.Lines, net.mSequenceID_Request));

        // A poll without a reply must still end, or the game would wait for it for good, and it
        // leaves the four messages as they were.
        server.Answer = (_, _) => null;
        var failing = net.StartRoutine(NetModule.GetMessageByChat(new()))!.Value;
        RunUntil(() => failing.Ended);
        Assert.Equal(4, net.mChatGetMessage_Routine.mChatList.Count);
    }

    [Fact]
    public void Friends_are_ranked_by_points_and_fighters_by_kills()
    {
        server.Answer = (message, _) => message.Id == MSG_ID.CS_PVP_GET_FRIEND_RANKING
            ? new Res_PVP_GetFriendRanking
            {
                mListRank = [new() { mPVPPoint = 0 }, new() { mPVPPoint = 250 }, new() { mPVPPoint = 100 }]
            }
            : new Res_CorpsBattle_GetJoinUserList
            {
                mlistAttendUser = [new() { mKillCount = 3 }, new() { mKillCount = 9 }, new() { mKillCount = 5 }]
            };
        // The server sends the rows unsorted and without ranks; sorting and numbering happen on
        // the game's side. Whoever has 0 points gets rank 0, not 3.
        Assert.Equal([(250, 1), (100, 2), (0, 0)],
            NetModule.PVP_GetFriendRanking()!.mListRank.Select(row => (row.mPVPPoint, row.mRanking)));
        Assert.Equal([9, 5, 3],
            NetModule.CorpsBattle_GetJoinUserList(1)!.mlistAttendUser.Select(user => user.mKillCount));
    }
}
