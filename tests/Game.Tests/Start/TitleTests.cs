using System.Net;
using System.Net.Sockets;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

public sealed class TitleTests : TitleTest
{
    [Theory]
    [InlineData("""{"Ver":NOW}""", "btnGuest", "127.0.0.1")]
    [InlineData("no notice at all", "btnGuest", "127.0.0.1")]
    [InlineData("""{"Ver":99,"EventAlert":true}""", "btn_ok", "127.0.0.1")]
    [InlineData("""{"TryVer":NOW,"TryServerAddr":"127.0.0.9","Ver":99,"EventAlert":true}""", "btnGuest", "127.0.0.9")]
    [InlineData("""{"TryVer":NOW,"TryServerAddr":"no/address"}""", "btnGuest", "127.0.0.1")]
    [InlineData("""{"EventAlert":true,"US":"A fair in Lowgate"}""", "btnNews", "127.0.0.1")]
    public void The_notice_decides_what_comes_before_the_login(string notice, string shown, string address)
    {
        File.WriteAllText(Path.Combine(Folder, "notice.json"), notice.Replace("NOW", GameHost.Version));
        Scenes.Load("Title");
        Until(shown);
        Frames(30);
        Assert.Equal((shown == "btnGuest", address), (Shows("btnGuest"), NetModule.ServerIP));
        if (shown != "btnNews") return;
        Assert.True(Reads("A fair in Lowgate"));
        Title.Node.Send("OnClickNoticeConfirm");
        Until("btnGuest");
    }

    [Fact]
    public void A_guest_gives_a_name_once_and_is_known_from_then_on()
    {
        Scenes.Load("Title");
        Until("btnGuest");
        Title.Node.Send("onConfirmGuestLogin", MSGBOX_RESULT.YES);
        Until("inputName");
        string guest = Preferences.GetString("guest_id");
        Assert.StartsWith("guest_", guest);
        foreach (string refused in new[] { "R", "Ro sa", "admin" })
        {
            NamedThings.Find("inputName")[0].GetComponent<TextInput>()!.Value = refused;
            Title.Node.Send("OnClick_OK_CreateNickName");
            Assert.True(Reads($"\"{refused}\" can't be a name"));
            Assert.True(Shows("inputName"));
        }
        NamedThings.Find("inputName")[0].GetComponent<TextInput>()!.Value = "Rosa";
        Title.Node.Send("OnClick_OK_CreateNickName");
        Assert.Equal((true, false), (Shows("btnStart"), Shows("inputName")));

        GameUIMgr.Inst.UpdateRootParentNull();
        Scenes.Load("Title");
        Until("btnStart");
        Assert.Equal(("Rosa", guest), (GameMgr.Inst.UserInfo.GetName(), Preferences.GetString("guest_id")));
    }

    [Fact]
    public void Without_a_server_the_player_is_told_and_may_try_again()
    {
        Scenes.Load("Title");
        Until("btnGuest");
        Server.Dispose();
        Title.Node.Send("onConfirmGuestLogin", MSGBOX_RESULT.YES);
        Until("btnGuest", "UIMsgBox");
        Assert.True(Reads("The town doesn't answer"));
        Assert.False(Preferences.Has("guest_id"));
        Scenes.FindFirst<UIMsgBox>()!.OnButtonConfirm();
        Frames(30);
        Assert.Equal((false, false), (GameLoop.Quitting, Shows("UIMsgBox")));
    }

    /// <summary>Whatever a server does, the player gets a box and can try again.</summary>
    [Theory]
    [InlineData("shortened")]
    [InlineData("dripping")]
    [InlineData("endless")]
    public void A_bad_answer_leads_to_a_box_or_to_the_title_s_buttons(string how)
    {
        using var bad = new PlayServer();
        int longest = NetInfo.LongestAnswer;
        if (how == "endless") NetModule.NoticeServerIP = $"127.0.0.1:{Flood()}";
        else (NetModule.ServerIP, NetModule.ServerPort) = ("127.0.0.1", bad.Port);
        if (how == "dripping") (bad.Drip, NetInfo.LongestAnswer) = (50, 500);
        else bad.Answer = (_, _) => new ResBase();
        Scenes.Load("Title");
        Until("btnGuest");
        if (how == "endless") return;
        NetModule.NET().setDirectConnect(true);
        Title.Node.Send("onConfirmGuestLogin", MSGBOX_RESULT.YES);
        Until("btnGuest", "UIMsgBox");
        NetInfo.LongestAnswer = longest;
    }

    /// <summary>A web server whose file never ends.</summary>
    static int Flood()
    {
        var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        new Thread(() =>
        {
            try
            {
                using var line = listener.AcceptTcpClient();
                listener.Stop();
                line.GetStream().Write("HTTP/1.1 200 OK\r\n\r\n"u8);
                while (true) line.GetStream().Write(new byte[4096]);
            }
            catch (IOException) { }
        })
        { IsBackground = true }.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }

    [Fact]
    public void A_known_guest_keeps_the_account_when_the_server_goes_and_comes_back()
    {
        SignIn("Rosa");
        string guest = Preferences.GetString("guest_id");

        // whose session has ended, since the server was started anew or he plays elsewhere, signs in with a tap:
        // two machines that did so by themselves would throw each other out for ever
        RestartServer();
        Assert.False(NetModule.CheckResult(NetModule.GetMoneyInfo()));
        Assert.True(Reads("Please sign in again"));
        Scenes.FindFirst<UIMsgBox>()!.OnButtonConfirm();
        Until("btnGuest");
        Assert.True(Reads("Continue"));
        Assert.False(NetModule.NET().HasSession);
        Title.Node.Send("OnClick_GuestLogin");
        Until("btnStart");
        Assert.True(NetModule.CheckResult(NetModule.GetMoneyInfo()));

        // a server that is down when the game starts makes no new guest of him
        Server.Dispose();
        GameUIMgr.Inst.UpdateRootParentNull();
        Scenes.Load("Title");
        Until("btnGuest", "UIMsgBox");
        Scenes.FindFirst<UIMsgBox>()!.OnButtonConfirm();
        RestartServer();
        Title.Node.Send("OnClick_GuestLogin");
        Until("btnStart");
        Assert.Equal(("Rosa", guest), (GameMgr.Inst.UserInfo.GetName(), Preferences.GetString("guest_id")));
    }

    [Fact]
    public void Who_signs_in_after_another_finds_nothing_of_his()
    {
        SignIn("Rosa");
        void Hear(long number) => GameUIMgr.Inst.Node.Send("addChatList", new List<ChatInfo>
        {
            new()
            {
                mChatSeqID = number, mChatType = (short)CHATTYPE.WHISPER_RECV, mUserName = "Otto", mMessage = "psst"
            }
        });
        Hear(1);
        GameUIMgr.Inst.ShowChat(null);
        Assert.True(Reads("psst"));
        Hear(2);
        long account = GameMgr.Inst.UserInfo.UserIdx;
        GameUIMgr.Inst.UpdateRootParentNull();
        Preferences.Delete("guest_id");
        SignIn("Pock");
        Assert.NotEqual(account, GameMgr.Inst.UserInfo.UserIdx);
        Assert.Equal((0, 0), GameUIMgr.Inst.UnreadChat);
        GameUIMgr.Inst.ShowChat(null);
        Assert.False(Reads("psst"));
    }

    [Fact]
    public void What_a_full_disk_does_not_take_is_not_called_safe()
    {
        Scenes.Load("Title");
        Until("btnGuest");
        string file = Path.Combine(Folder, "file");
        File.WriteAllText(file, "");
        Preferences.Open(Path.Combine(file, "preferences.json")); // no folder, so nothing can be written there
        GameUIMgr.Inst.ShowAlertDisconnectedMsgbox();
        Assert.True(Reads("Is the disk full?"));
        Preferences.Open(null);
        GameUIMgr.Inst.ShowAlertDisconnectedMsgbox();
        Assert.True(Reads("Your progress is safe"));
    }

    static void SignIn(string name)
    {
        Scenes.Load("Title");
        Begin(name);
    }
}
