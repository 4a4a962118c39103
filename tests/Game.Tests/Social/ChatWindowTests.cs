using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Server.Tests;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

/// <summary>The chat's window over a city, with a real server.</summary>
public sealed class ChatWindowTests : LobbyTest
{
    readonly UIChat chat;

    public ChatWindowTests()
    {
        DataMgr.Inst.Add(new StringData { Index = 111404, NameUS = "{0}: " },
            new StringData { Index = 111420, NameUS = "resting" },
            new StringData { Index = 111411, NameUS = "too long" },
            new StringData { Index = 111412, NameUS = "breathe {0}" },
            new StringData { Index = 111402, NameUS = "Channel {0}" },
            new StringData { Index = 101009, NameUS = "to whom" });
        foreach (var (formula, value) in new[] { (FORMULA.CHAT_INPUT_LIMIT_TIME, 1), (FORMULA.CHAT_BAN_LIMIT_COUNT, 3),
            (FORMULA.CHAT_BAN_LIMIT_COUNTPERSEC, 8), (FORMULA.CHAT_BAN_LIMIT_SECOND, 10) })
            DataMgr.Inst.Add(new FormulaData { Name = formula, Value = value });
        Enter(SmallWorld.Swordhand);
        GameUIMgr.Inst.StopRepeatRequestChat();
        GameUIMgr.Inst.ShowChat(null);
        chat = GameUIMgr.Inst.Node.GetComponentInChildren<UIChat>()!;
        Frames(90);
    }

    string[] Lines => [.. chat.Node.FindDeep("normal")!.FindDeep("lines")!.GetComponentsInChildren<UIScrollChatLabel>()
        .Select(row => Markup.Strip(row.Node.GetComponentInChildren<Label>()!.Text))];

    void Say(string text)
    {
        chat.Node.FindDeep("chatInput")!.GetComponent<TextInput>()!.Value = text;
        chat.Node.Send("OnSubmit_SendMessage");
    }

    void Hear(long who, string name, string text)
    {
        chat.GetMessageByNetModule([new()
        {
            mChatType = (short)CHATTYPE.NORMAL, mUserIdx = who, mUserName = name, mMessage = text
        }]);
        Frames(2);
    }

    [Fact]
    public void The_same_words_again_and_again_let_the_chat_rest()
    {
        string Typed() => chat.Node.FindDeep("chatInput")!.GetComponent<TextInput>()!.Value;
        Say("   ");
        Assert.DoesNotContain(Lines, line => line.StartsWith("breathe"));
        Say("hey");
        Assert.Equal("", Typed());
        Say("hey");
        Assert.Contains("breathe 1", Lines);
        for (int i = 0; i < 2; i++) { Frames(70); Say("hey"); Assert.Equal("", Typed()); }
        Frames(70);
        Say("hey");
        Assert.Equal("hey", Typed());
        Frames(70);
        Say("something else");
        Assert.Contains("resting", Lines);
        Frames(30 * 60);
        Say("something else");
        Assert.Equal("", Typed());
    }

    [Fact]
    public void A_whisper_is_still_there_after_all_that_others_said()
    {
        chat.OnClick_Exit();
        GameUIMgr.Inst.Node.Send("addChatList", new List<ChatInfo>(Enumerable.Range(1, 400).Select(number =>
            new ChatInfo
            {
                mChatSeqID = number, mChatType = (short)(number == 1 ? 202 : 1), mMessage = number == 1 ? "psst" : "la"
            })));
        GameUIMgr.Inst.ShowChat(null);
        Frames(310);
        chat.Node.Send("OnClick_TabWhisper");
        Frames(5);
        Assert.Contains(chat.Node.GetComponentsInChildren<UIScrollChatLabel>(),
            row => row.Node.GetComponentInChildren<Label>()!.Text.Contains("psst"));
    }

    [Fact]
    public void A_whisper_that_was_read_doesn_t_come_back()
    {
        using var otto = Meet("Otto");
        GameUIMgr.Inst.CheckStartRequestChat();
        otto.Do<Res_Chat_SendMessage>(MSG_ID.CS_CHAT_SEND_MESSAGE,
            new Req_Chat_SendMessage { mType = 8, mMessage = "psst", mWhisperUserName = "Rosa" });
        RunUntil(() => Lines.Any(line => line.Contains("psst")));
        chat.OnClick_Exit();
        Frames(600);
        otto.LogIn("guest_rosa");
        Assert.DoesNotContain(otto.Do<Res_Chat_GetMessage>(MSG_ID.CS_CHAT_GET_MESSAGE, new Req_Chat_GetMessage())
            .mChatList, line => line.mMessage == "psst");
    }

    [Fact]
    public void A_whisper_that_came_during_a_battle_is_marked_in_the_city()
    {
        GameUIMgr.Inst.UpdateRootParentNull(); // as between scenes
        chat.OnClick_Exit();
        (Player.MySpace, LobbyInfo.NextLobbyPage) = (MYSPACE.InGame, nameof(UICity));
        var whisper = new ChatInfo { mChatSeqID = 1, mChatType = (short)CHATTYPE.WHISPER_RECV, mMessage = "psst" };
        GameUIMgr.Inst.Node.Send("addChatList", new List<ChatInfo> { whisper });
        ComeTo("Lobby_forest");
        Assert.True(Page<UICityTopMenu>().Node.FindDeep("btnChat")!.GetComponent<ExUIBadgeButton>()!.IsShowBadge());
    }

    [Fact]
    public void What_nobody_could_hear_stays_to_be_said_again()
    {
        chat.Node.Send("OnClick_TabWhisper");
        chat.Node.FindDeep("whisperTo")!.GetComponent<TextInput>()!.Value = "Nobody";
        Say("psst");
        Assert.Equal("psst", chat.Node.FindDeep("chatInput")!.GetComponent<TextInput>()!.Value);
    }

    [Theory]
    [InlineData("ก้ข้ค้ง้จ้ฉ้", false)] // six letters with their marks
    [InlineData("J", true)]
    public void Whispers_go_to_whatever_players_may_be_called(string name, bool refused)
    {
        chat.Node.FindDeep("whisperTo")!.GetComponent<TextInput>()!.Value = name;
        chat.Node.Send("OnSubmit_WhisperUserName");
        Assert.Equal(refused, Box != "");
    }

    [Fact]
    public void Nobody_hears_more_of_a_blocked_player_and_a_tap_finds_who_spoke()
    {
        var other = NetModule.Friend_GetRecommandList()!.mListUserInfo[0];
        Hear(other.mUserIdx, other.mNickname, "hello");
        Assert.Contains($"{other.mNickname}: hello", Lines);
        chat.OnClickChatItem(new()
        {
            mChatType = (short)CHATTYPE.NORMAL, UserIdx = other.mUserIdx, UserName = other.mNickname
        }, 0);
        Assert.True(chat.Node.FindDeep("who")!.ActiveSelf);
        chat.Node.Send("OnClick_BlockUser");
        Answer("OnButtonConfirm");
        Hear(other.mUserIdx, other.mNickname, "again");
        Assert.DoesNotContain($"{other.mNickname}: again", Lines);
        Assert.True(chat.IsBlocked(other.mUserIdx));
    }
}
