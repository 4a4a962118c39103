using System.Text.Json;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Server;
using Brightmere.Server.Storage;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

/// <summary>A player who is at home here and visits a friend's server: Rosa there, Annika here.</summary>
public sealed class LoginTests : TitleTest
{
    sealed class Town(string folder, string hero)
    {
        public readonly string Folder = folder, Hero = hero;
        public GameServer? Server;
        public int Port;
    }

    /// <summary>Where no other server of this machine takes its port.</summary>
    static int port = Random.Shared.Next(10_000, 15_000) * 2;

    readonly Town home, friend;
    Town here;

    public LoginTests()
    {
        Server.Dispose();
        here = home = new(Folder, "Rosa");
        friend = new(Directory.CreateTempSubdirectory("friend").FullName, "Annika");
        Move(home);
        Move(friend);
    }

    public override void Dispose()
    {
        home.Server!.Dispose();
        friend.Server!.Dispose();
        base.Dispose();
        Directory.Delete(friend.Folder, recursive: true);
    }

    void Open(Town town)
    {
        town.Server?.Dispose();
        town.Server = GameServer.Start(new() { Data = Tables, DataFolder = town.Folder, Seed = 1, Port = town.Port });
    }

    /// <summary>The server answers at another port from now on.</summary>
    void Move(Town town)
    {
        town.Port = port += 2;
        Open(town);
    }

    /// <summary>Closes the game and starts it again.</summary>
    void StartGame(Town town)
    {
        here = town;
        NetModule.NET().setServerInfo("127.0.0.1", NetModule.ServerPort = town.Port, 3);
        NetModule.NET().mDualLogin = false;
        ShowTitle();
    }

    static void ShowTitle()
    {
        GameUIMgr.Inst.UpdateRootParentNull();
        Scenes.Load("Title");
        Frames(1);
    }

    static void CloseBox()
    {
        Until("UIMsgBox");
        Scenes.FindFirst<UIMsgBox>()!.OnButtonConfirm();
        Frames(2);
        Until("btnGuest");
    }

    static void Tap(string button) => Title.Node.Send(button);

    void FindServerOff(string button)
    {
        here.Server!.Dispose();
        StartGame(here);
        CloseBox();
        Tap(button);
        CloseBox();
        Open(here);
        Tap(button);
    }

    void LoseSession(string button)
    {
        Open(here);
        Assert.False(NetModule.CheckResult(NetModule.GetMoneyInfo()));
        CloseBox();
        Tap(button);
    }

    static void TapInSettings(string button)
    {
        var settings = Resources.Load<Template>("UI/Lobby/Popup/UIPopupSet")!.Instantiate();
        settings.Send(button);
        Frames(3);
        EngineObject.DestroyNow(settings);
        ShowTitle();
    }

    [Fact]
    public void Whatever_the_player_does_each_server_has_his_hero()
    {
        const string asGuest = "OnClick_GuestLogin", signIn = "OnClick_GamesLogin";
        Action[] ways =
        [
            () => StartGame(here == home ? friend : home),
            () => { Move(here); StartGame(here); },
            () => FindServerOff(asGuest), () => FindServerOff(signIn),
            () => LoseSession(asGuest), () => LoseSession(signIn),
            () => TapInSettings("OnClick_Login"), () => TapInSettings("OnClick_Logout")
        ];
        foreach (var town in (Town[])[home, friend])
        {
            StartGame(town);
            Begin(town.Hero);
        }
        // each way after each other one
        var walk = Enumerable.Range(0, ways.Length).SelectMany(first => Enumerable.Range(first + 1,
            ways.Length - first - 1).SelectMany(second => (int[])[first, second]).Prepend(first));
        foreach (int way in walk)
        {
            ways[way]();
            Assert.Equal((way, here.Hero), (way, WhoComes()));
        }
    }

    /// <summary>The hero whom the title leads to, or what it shows instead.</summary>
    static string WhoComes()
    {
        string? end = null;
        RunUntil(() => (end = Array.Find(["btnStart", "btnGuest", "inputName", "UIMsgBox"], Shows)) is not null);
        return end == "btnStart" ? GameMgr.Inst.UserInfo.GetName() : end!;
    }

    const string Guest = "guest_1", Other = "guest_2", Token = "0123456789ABCDEF0123456789ABCDEF";

    /// <summary>Makes a hero whom an id opens, and another one too if it isn't empty.</summary>
    void Settle(Town town, string hero, string id, string linked = "")
    {
        NetModule.NET().setServerInfo("127.0.0.1", town.Port, 3);
        string games = GamesAccount.IsToken(id) ? GamesAccount.IdOf(id) : "";
        Assert.Equal(0, NetModule.General_Login_Fake(games == "" ? id : games, games, id, 1, "", "", 0)!.mResult);
        if (hero != "") Assert.Equal(0, NetModule.ChangeUserName(hero)!.mResult);
        if (linked != "") Assert.Equal(0, NetModule.General_Change_Platform_UID(id, linked)!.mResult);
    }

    /// <summary>All servers once shared one set of settings, and a tap on "Sign In" could hide the hero of each.
    /// </summary>
    [Theory]
    [InlineData("a guest", "", Guest, "")]
    [InlineData("linked at home", "1", "", Guest)]
    [InlineData("signed in from the start", "1", "", "games")]
    [InlineData("signed out since", "", Other, "")]
    [InlineData("trapped", "1", Guest, "games")]
    public void What_a_device_holds_from_before_opens_the_same_heroes(
        string who, string signedIn, string guest, string id)
    {
        string first = who is "signed in from the start" or "signed out since" ? Token : Guest;
        foreach (var town in (Town[])[home, friend])
        {
            Settle(town, town.Hero, first, town == home && who == "linked at home" ? Token : "");
            if (who == "trapped") Settle(town, "", Token);
            if (who == "signed out since" && town == home) Settle(town, "Pock", Other);
        }
        foreach (var (key, value) in new[] { ("platform_uid", signedIn), ("local_games_signed_in", signedIn),
            ("guest_id", guest), ("games_id", id == "games" ? GamesAccount.IdOf(Token) : id),
            ("local_games_token", Token) })
            if (value != "") Preferences.SetString(key, value);
        foreach (var town in (Town[])[home, friend, home, friend])
        {
            StartGame(town);
            Assert.Equal(who == "signed out since" && town == home ? "Pock" : town.Hero, WhoComes());
        }
    }

    /// <summary>The device once kept one place for all servers: that of whoever was called so.</summary>
    [Fact]
    public void Who_was_far_on_another_server_stands_there_still()
    {
        int far = Ids.Spot(4, 3), beyond = Ids.Spot(4, 4);
        Settle(friend, friend.Hero, Guest);
        int Hero(CHARACTERCLASS kind) => Tables.GetPCData(kind)!.Index;
        Assert.Equal(0, NetModule.SetSelectCharacter(Hero(CHARACTERCLASS.LAMBAST))!.mResult);
        long account = NetModule.NET().mUserIdx;
        friend.Server!.Dispose();
        using (var store = new Store(friend.Folder))
        {
            foreach (var hero in Tables._pcDataTable)
                store.Get<Server.State.Journey>(account * 10_000 + hero.Index).Open(far);
            store.Accept();
            Assert.True(store.Commit(Assert.Fail));
        }
        Open(friend);
        Preferences.SetString("guest_id", Guest);
        Preferences.SetInt("AnnikaLAMBAST_CurrSpotIndex", far);
        Preferences.SetInt("AnnikaPHAEDRA_CurrSpotIndex", beyond);
        StartGame(friend);
        Assert.Equal(friend.Hero, WhoComes());
        var player = GameMgr.Inst.UserInfo;
        Assert.Equal((far, player.GetCityThemeBy(far)), (player.GetCurMySpotID(), player.MyCity));
        player.ActiveCharacterID = Hero(CHARACTERCLASS.PHAEDRA);
        player.updateMySpotInfo();
        Assert.Equal(player.ActiveCharacterSlot!.Data!.StartSpotIndex, player.GetCurrSpot()!.Data.Index);
    }

    /// <summary>Whoever runs a server learns no id that opens a hero elsewhere, whatever he calls himself.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("a seal of his own")]
    public void A_stranger_is_told_no_id_of_other_servers(string seal)
    {
        var secrets = GoEverywhere();
        using var stranger = new PlayServer { Certificate = seal == "" ? null : Seal.Certificate(seal) };
        stranger.Answer = (message, asked) => asked is not Req_General_GetVIDInfoList question ? message.NewReply()
            : new Res_General_GetVIDInfoList
            {
                mVIDIfnoList = question.mVIDList.ConvertAll(id => new VID_INFO { mVID = id, mUserName = here.Hero })
            };
        StartGame(new("", "") { Port = stranger.Port });
        Assert.Equal("btnGuest", WhoComes());
        Tap("OnClick_GamesLogin");
        Until("UIMsgBox"); // there is no hero behind the stranger's answers
        Scenes.FindFirst<UIMsgBox>()!.Node.SetActive(false);
        var format = new JsonSerializerOptions { IncludeFields = true };
        string heard = string.Concat(stranger.Asked.Select(each =>
            JsonSerializer.Serialize(each.Fields, each.Fields.GetType(), format)));
        Assert.Contains("games_", heard);
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, heard));
        foreach (var town in (Town[])[home, friend])
        {
            StartGame(town);
            Assert.Equal(town.Hero, WhoComes());
        }
    }

    /// <summary>A stranger's server could hand all questions on to the friend's, and so pass for it.</summary>
    [Fact]
    public void Who_stands_between_the_game_and_a_server_reads_nothing()
    {
        GoEverywhere();
        NetModule.NET().setServerInfo("127.0.0.1", NetModule.ServerPort = friend.Port, 3);
        using var stranger = new LossyLine();
        StartGame(new("", friend.Hero) { Port = stranger.Port });
        Assert.Equal(friend.Hero, WhoComes());
        var frame = new PacketStream();
        Assert.NotEmpty(stranger.Heard);
        Assert.All(stranger.Heard, bytes => Assert.False(PacketStream.RequestFrameLength(bytes) == bytes.Length
            && frame.OpenRequest(bytes, "")));
    }

    [Fact]
    public void Another_server_at_the_address_ends_the_session()
    {
        StartGame(friend);
        Begin(friend.Hero);
        friend.Server!.Dispose();
        var other = new Town(Directory.CreateTempSubdirectory("other").FullName, "") { Port = friend.Port };
        Open(other);
        Assert.False(NetModule.CheckResult(NetModule.GetMoneyInfo()));
        Assert.True(Reads("Please sign in again"));
        CloseBox();
        Tap("OnClick_GuestLogin");
        RunUntil(() => UISimpleMsgBox.Inst.IsShown);
        Assert.True(Reads("Another server answers"));
        UISimpleMsgBox.Inst.Refuse();
        RunUntil(() => Reads("Your progress stays on this device") && Reads("Play as Guest"));
        other.Server!.Dispose();
        Directory.Delete(other.Folder, recursive: true);
    }

    /// <summary>A disk that takes nothing hides nobody's hero, and is told of.</summary>
    [Fact]
    public void What_can_t_be_saved_is_played_all_the_same()
    {
        Preferences.Open(Path.Combine(Folder, "preferences.json"));
        StartGame(home);
        Begin(home.Hero);
        Preferences.Flush();
        home.Server!.Dispose();
        // where a file should come that tells whether there is room
        Directory.CreateDirectory(Path.Combine(Folder, ".trial"));
        Assert.True(Options.TryRead(["--content", Folder, "--data", Folder], out var options, out _));
        Assert.False(Hosting.Connect(options, hasClaim: true));
        Servers.OpenInside(Folder, canWrite: false, scripted: false);
        RunUntil(() => Servers.Ready);
        StartGame(new(Folder, home.Hero) { Port = Servers.Port });
        RunUntil(() => UISimpleMsgBox.Inst.IsShown);
        Assert.True(Reads("can't save right now"));
        UISimpleMsgBox.Inst.Refuse();
        Assert.Equal(home.Hero, WhoComes());
        Servers.Close();
    }

    [Fact]
    public void A_server_that_drips_doesn_t_hold_the_game_up()
    {
        NetModule.NET().setServerInfo("127.0.0.1", NetModule.ServerPort = friend.Port, 3);
        using var stranger = new LossyLine { Drip = 20 };
        int longest = NetInfo.LongestAnswer;
        NetInfo.LongestAnswer = 500;
        long began = Environment.TickCount64;
        StartGame(new("", "") { Port = stranger.Port });
        CloseBox();
        NetInfo.LongestAnswer = longest;
        Assert.InRange(Environment.TickCount64 - began, 500, 8000);
    }

    /// <summary>Plays on all servers, as a guest who then signs in. Gives what opens his heroes.</summary>
    List<string> GoEverywhere()
    {
        var secrets = new List<string>();
        foreach (var town in (Town[])[home, friend])
        {
            StartGame(town);
            Begin(town.Hero);
            TapInSettings("OnClick_Login");
            Assert.Equal(town.Hero, WhoComes());
            secrets.AddRange(((string[])["guest_id", "local_games_token"]).Select(key =>
                Preferences.GetString(Servers.Key(key))));
        }
        Assert.Equal(4, secrets.Distinct().Count(secret => secret.Length > 20));
        return secrets;
    }
}
