/*
 * Follows a player through the city: entry, menus, amounts, change of hero, news, chat and touch.
 * Enter signs in and loads the city, ComeTo loads a lobby scene again, and Frames lets time pass,
 * with the length of a frame as an optional second argument. Messages sent to pages stand for
 * clicks, while Box and Answer read and close the message box. Several tests call NetModule
 * directly, either to change something behind the client's back or to see whether the server
 * agrees with what is shown.
 */
using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

public sealed class CityTests : LobbyTest
{
    [Fact]
    public void The_first_entry_loads_the_player_and_shows_the_city()
    {
        (LobbyInfo.NextLobbyPage, LobbyInfo.NextLobbyPopup) = ("UIFieldMapMenu", "UIPopupMine");
        Enter(SmallWorld.Swordhand);
        Assert.True(Lobby.IsComplete);
        // Another page and a popup were asked for beforehand, but the first entry leads to the
        // city and clears the popup.
        Assert.Equal((MYSPACE.Lobby, "UICity", false, ""),
            (Player.MySpace, LobbyInfo.CurrLobbyPage, LobbyInfo.FromFirst, LobbyInfo.NextLobbyPopup));
        // The depths rise from city to menu to top bar, so each lies over the one before.
        Assert.Equal((20, 30, 50), (Page<UICity>().Depth, Page<UICityMenu>().Depth, Page<UICityTopMenu>().Depth));
        Assert.Equal("100,000", Text(Page<UICityTopMenu>(), "gold").Text);
    }

    [Fact]
    public void A_victory_that_nobody_has_told_of_and_the_gift_of_a_new_day_come_at_the_next_free_moment()
    {
        // Searching opens with the first spot and the tower with the second. Since just the first
        // is won below, one becomes open and the other stays locked.
        foreach (var (part, spot) in new[]
        {
            (FORMULA.OPEN_SEARCH, SmallWorld.FirstSpot), (FORMULA.OPEN_TOWER, SmallWorld.SecondSpot)
        })
            DataMgr.Inst._formulaDataTable.Add(new FormulaData { Name = part, Value = spot / 10_000, MaxLv = 9999 });
        Enter(SmallWorld.Swordhand);
        // the game was closed at the last blow, and the next login has told the server
        Assert.Equal(0, NetModule.Stage_StartGame(SmallWorld.FirstSpot, SmallWorld.FirstStage, 0, 0)!.mResult);
        Later += TimeSpan.FromSeconds(5);
        Assert.Equal(0, NetModule.NET().fn_Stage_EndGame(
            new() { mStageID = SmallWorld.FirstStage, mClearTime = 4000 })!.mResult);
        // The same entry twice: the first tells of the newly opened content, the second must keep
        // silent. The badge for it stays in both rounds.
        foreach (bool told in new[] { false, true })
        {
            LobbyInfo.FromFirst = true;
            ComeTo("Lobby_forest");
            Frames(3);
            var notice = GameUIMgr.Inst.Node.GetComponentInChildren<UITooltipOpenContent>();
            Assert.Equal(!told, notice != null);
            if (notice != null) notice.OnClick_Close();
            Frames(3);
            Assert.Equal((true, false), (UIBadgeMgr.Inst.CheckNewOpenContentID(FORMULA.OPEN_SEARCH),
                UIBadgeMgr.Inst.CheckNewOpenContentID(FORMULA.OPEN_TOWER)));
        }

        // he plays on into the next day
        Later += TimeSpan.FromDays(1);
        // The wait for the daily gift is cut to 1, so it runs out while the challenge popup is
        // open. The gift must not cover that popup and comes once everything is closed.
        LobbyInfo.General_CityInfo!.mAttendanceRemainTime = 1;
        Lobby.OpenUIPopup(nameof(UIPopupChallenge), []);
        Frames(90);
        Assert.False(Lobby.IsShowUIPopupBy(nameof(UIPopupEventAttend)));
        Lobby.CloseAllPopup();
        Frames(3);
        Assert.True(Lobby.IsShowUIPopupBy(nameof(UIPopupEventAttend)));
        Lobby.GetUIPopupBy(nameof(UIPopupEventAttend))!.OnClick_Exit();
        // After 5,400 more frames nothing has opened again, and the remaining time is back above
        // 3600: the gift was fetched once and its wait renewed.
        Frames(60 * 90);
        Assert.False(Lobby.IsExistOpenPopup());
        Assert.True(LobbyInfo.General_CityInfo!.mAttendanceRemainTime > 3600);

        // what one hero has opened is open to the next
        Assert.Equal(0, NetModule.SetSelectCharacter(Player.ActiveCharacterID = SmallWorld.Lancehand)!.mResult);
        Assert.Equal(0, Player.RequestDataByCharacter(null));
        Assert.Equal((false, true), (GlobalFunction.IsLockContent(FORMULA.OPEN_SEARCH),
            GlobalFunction.IsLockContent(FORMULA.OPEN_TOWER)));
    }

    [Fact]
    public void Amounts_follow_the_player_and_the_third_one_changes_its_kind()
    {
        Enter(SmallWorld.Swordhand);
        var menu = Page<UICityTopMenu>();
        // Amounts may carry colour marks, which are stripped before comparing.
        string Shown(string pod) => Markup.Strip(Text(menu, pod).Text);
        Player.Gold = 1234567;
        // One below nine tenths of the maximum is shown plain, and one ruby more gets a mark. With
        // a maximum of 1000 that would be 899 and 900.
        Player.Ruby = GlobalConst.RUBY_MAX * 9 / 10 - 1;
        Assert.Equal(("1,234,567", false), (Shown("gold"), Markup.Has(Text(menu, "ruby").Text)));
        Player.Ruby++;
        Assert.True(Markup.Has(Text(menu, "ruby").Text));

        Player.FriendPoint = 12;
        Player.Topaz = 7;
        Assert.Equal("12", Shown("etc"));
        // The third amount now shows topaz, and a change of friend points must not overwrite it.
        Lobby.SendMessageToPage("UICityTopMenu", "showEtcCurrency", CURRENCY.TOPAZ);
        Assert.Equal("7", Shown("etc"));
        Player.FriendPoint = 13;
        Assert.Equal("7", Shown("etc"));
        // Back at its usual kind it shows 13, not 12: the change made in the meantime was not
        // lost.
        Lobby.SendMessageToPage("UICityTopMenu", "showEtcDefaultCurrency");
        Assert.Equal("13", Shown("etc"));

        Player.Stamina = 59;
        Assert.Equal("59/60", Shown("stamina"));
    }

    [Fact]
    public void The_back_key_folds_the_menu_in_and_then_asks_whether_to_leave()
    {
        Enter(SmallWorld.Swordhand);
        // Unfolds the menu, so that the first back key has something to fold in.
        Lobby.SendMessageToPage(nameof(UICityMenu), "OnClick_Character");
        Lobby.OnClick_ExitByFirstPopup();
        Assert.Equal("", Box);
        Lobby.OnClick_ExitByFirstPopup();
        Assert.NotEqual("", Box);
        Answer("OnButtonNo");
        Assert.False(GameLoop.Quitting);
        Lobby.OnClick_ExitByFirstPopup();
        Answer("OnButtonYes");
        Assert.True(GameLoop.Quitting);
    }

    [Fact]
    public void Who_signs_in_elsewhere_is_told_within_a_minute()
    {
        Enter(SmallWorld.Swordhand);
        // The chat's repeated requests are stopped, so that they are not what brings the news.
        GameUIMgr.Inst.StopRepeatRequestChat();
        Frames(100, .1f);
        // Ten seconds have passed. Thirty more bring no message, but another 25 do, so the news
        // comes between 30 and 55 seconds after the second login.
        NetModule.NET().mDualLogin = true;
        Frames(300, .1f);
        Assert.Equal("", Box);
        Frames(250, .1f);
        Assert.NotEqual("", Box);
        Answer("OnButtonConfirm");
        // The player is sent to the title, and the game itself goes on running.
        Assert.Equal((MYSPACE.Title, false), (Player.MySpace, GameLoop.Quitting));
    }

    [Fact]
    public void A_change_of_heroes_whose_answer_was_lost_is_seen_here_too()
    {
        Enter(SmallWorld.Swordhand);
        PrefsMgr.Inst.WriteFirstSelectClass();
        // The server carries out the change, but its answer is lost on the way, so the client goes
        // on with the old hero.
        using var line = new LossyLine { Loses = true };
        Page<UICity>().Node.Send("onChangeClass", 2);
        // Read before the question is answered, because a change of heroes reorders the list.
        int other = Player.CharacterList[2].Info.mCharID;
        Answer("OnButtonYes");
        line.Loses = false;
        Assert.Equal(SmallWorld.Swordhand, Player.ActiveCharacterID);
        Answer("OnButtonConfirm");
        // An ordinary request over the mended line, after which the city is entered anew. Client
        // and connection must then both name the hero the server has.
        NetModule.CheckResult(NetModule.Mine_GetList());
        Frames(1);
        SeeCityAnew();
        Assert.Equal((other, other), (Player.ActiveCharacterID, NetModule.NET().mPCID));
    }

    [Fact]
    public void Another_hero_takes_the_first_place_and_the_one_who_rests_keeps_his_weapon()
    {
        Enter(SmallWorld.Swordhand);
        PrefsMgr.Inst.WriteFirstSelectClass();
        int worn = Player.GetItemMgr().GetEquippedItemClientBy(MINORPARTS.WEAPON)!.ItemID;
        var first = Player.CharacterList[0].Data!.StructDEFAULTEQUIP;
        (int usual, first[0]) = (first[0].DefaultEquipIndex, worn + 1);
        int other = Player.CharacterList[2].Info.mCharID;
        var city = Page<UICity>().Node;
        city.Send("onChangeClass", 2);
        // A second choice while the first is still being asked about. It is ignored: the answer
        // below brings in the hero from place 2.
        city.Send("onChangeClass", 1);
        Answer("OnButtonYes");
        // The two have changed places: the former hero now stands where the new one stood.
        Assert.Equal((other, SmallWorld.Swordhand), (Player.ActiveCharacterID, Player.CharacterList[2].Info.mCharID));
        Assert.Equal(other, NetModule.General_GetUserInfo()!.mActivePCID);
        Frames(100, .1f);
        first[0] = usual;
        // Tags count from 1, so LobbyChar3 is the hero at index 2, the one who now rests.
        Assert.Equal(worn, Node.FindWithTag("LobbyChar3")!.GetComponent<LobbyChar>()!.Weapon);
    }

    [Fact]
    public void A_place_that_is_no_city_page_still_lets_the_player_in_when_there_is_no_map()
    {
        Enter(SmallWorld.Swordhand);
        LobbyInfo.NextLobbyPage = "";
        // The scene is expected to report an error, as there is no map to load. What matters is
        // that the entry is completed and some page can be used.
        Failing(() => ComeTo("Lobby_stone"));
        Assert.True(Lobby.IsComplete && (Shows<UICity>() || LobbyInfo.CurrLobbyPage == "UIFieldMapMenu"));
    }

    /// <summary>
    /// Version 99 is shown and version 0 is not. A text that is no JSON must end the routine
    /// quietly, without a notice.
    /// </summary>
    [Theory]
    [InlineData("""{"Ver":99}""", true)]
    [InlineData("""{"Ver":0}""", false)]
    [InlineData("not a notice", false)]
    public void News_reach_the_player_in_the_city(string notice, bool shows)
    {
        Enter(SmallWorld.Swordhand);
        var folder = Directory.CreateTempSubdirectory("notice");
        File.WriteAllText(Path.Combine(folder.FullName, "notice.json"), notice);
        // A second server hands out the notice and is closed again before its folder is deleted.
        using (var door = Server.GameServer.Start(new() { Data = SmallWorld.Data, DataFolder = folder.FullName }))
        {
            NetModule.NoticeServerIP = $"127.0.0.1:{door.WebPort}";
            // The routine is started by name and run to its end, so the check below does not come
            // too early.
            var asking = Lobby.StartRoutine("checkGameNotice")!.Value;
            RunUntil(() => asking.Ended);
        }
        folder.Delete(recursive: true);
        Assert.Equal(shows, Node.Find("lbl_text") != null);
    }

    [Fact]
    public void The_chat_banner_shows_the_latest_line_and_fades()
    {
        Enter(SmallWorld.Swordhand);
        GameUIMgr.Inst.StopRepeatRequestChat();
        var banner = Page<UICityMenu>().Node.FindDeep("btnChatNotice")!;
        void Say(CHATTYPE type, string text) => Lobby.SendMessageToPage("UICityMenu", "OnRefreshChatNotice",
            new ChatInfo { mChatType = (short)type, mUserName = "Pock", mMessage = text });
        string Shown() => Markup.Strip(banner.GetComponentInChildren<Label>(includeInactive: true)!.Text);
        Assert.False(banner.ActiveSelf);
        // The colour marks belong to the line. They are stripped for comparison, so just the words
        // count.
        Say(CHATTYPE.NORMAL, "Did it [FF0000]bite[-] you?");
        Assert.True(banner.ActiveSelf);
        Assert.EndsWith("Did it bite you?", Shown());
        // A message of type EQUIP carries numbers instead of words, and the banner keeps the line
        // before it.
        Say(CHATTYPE.EQUIP, "1,2");
        Assert.EndsWith("Did it bite you?", Shown());
        Say(CHATTYPE.GUILD, "Can I see?");
        Assert.EndsWith("Can I see?", Shown());
        // Sixty seconds without a new line hide the banner again.
        Frames(600, .1f);
        Assert.False(banner.ActiveSelf);
    }

    /// <summary>
    /// Eleven points lead from the start to the full distance, a frame for each: a drag of 90 moves
    /// by 9 at a time. The finger is then lifted, and 30 frames let the movement settle.
    /// </summary>
    static void Drag(Vector2 from, float right)
    {
        for (int i = 0; i <= 10; i++) { Input.Point(0, from + new Vector2(right * i / 10, 0), down: true); Frames(1); }
        Input.Point(0, from + new Vector2(right, 0), down: false);
        Frames(30);
    }

    [Fact]
    public void A_finger_turns_a_hero_or_beside_him_the_view()
    {
        Enter(SmallWorld.Swordhand);
        var hero = Node.FindWithTag("LobbyChar1")!;
        var view = Camera.Main!.Node;
        var (turn, home) = (hero.LocalRotation, view.LocalPosition);
        // A drag of 9 is too short and moves nothing, while 90 from the same point turns the hero
        // and leaves the view alone.
        Drag(new(640, 300), 9);
        Assert.Equal((turn, home), (hero.LocalRotation, view.LocalPosition));
        Drag(new(640, 300), 90);
        Assert.NotEqual(turn, hero.LocalRotation);
        Assert.Equal(home, view.LocalPosition);
        turn = hero.LocalRotation;
        // This drag starts beside the hero. He keeps his turn, and the view moves to the left,
        // against the finger.
        Drag(new(250, 160), 90);
        Assert.Equal(turn, hero.LocalRotation);
        Assert.True(view.LocalPosition.X < home.X);
    }
}
