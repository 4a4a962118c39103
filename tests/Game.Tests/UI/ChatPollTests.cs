using Brightmere.Engine;
using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

/// <summary>The interface's service asks a server for chat lines.</summary>
public sealed class ChatPollTests : PlayerTest
{
    readonly PlayServer server = new();
    int polls;

    public ChatPollTests()
    {
        Resources.Mount(Path.Combine(ContentTests.Root, "content/resources"));
        server.Answer = (message, _) => message.Id != MSG_ID.CS_CHAT_GET_MESSAGE ? server.SessionAnswer(message)
            : ++polls == 1 ? null : new Res_Chat_GetMessage
            {
                mChatList = [new() { mChatSeqID = 2 * polls, mChatType = (short)CHATTYPE.GUILD },
                    new() { mChatSeqID = 2 * polls + 1, mChatType = (short)CHATTYPE.WHISPER_RECV }]
            };
        (NetModule.ServerIP, NetModule.ServerPort) = ("127.0.0.1", server.Port);
        NetModule.NET().setDirectConnect(true);
        Assert.Equal(0, NetModule.General_Login_Fake("guest", "", "", 1, "test", "KR_Korean", 0)!.mResult);
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void One_poll_runs_at_a_time_and_a_failed_one_does_no_harm()
    {
        var ui = GameUIMgr.Inst;
        Player.MySpace = MYSPACE.Title;
        ui.CheckStartRequestChat();
        Frames(200);
        Assert.Equal(0, polls);

        Player.MySpace = MYSPACE.InGame;
        ui.CheckStartRequestChat();
        ui.CheckStartRequestChat();
        RunUntil(() => ui.UnreadChat == (1, 1));
        Assert.Equal(2, polls);
        RunUntil(() => ui.UnreadChat == (2, 2));

        ui.StopRepeatRequestChat();
        int before = polls;
        Frames(400);
        Assert.Equal(before, polls);
    }
}
