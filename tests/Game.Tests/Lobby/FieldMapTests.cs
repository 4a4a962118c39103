/*
 * Drives the lobby's field map through a small world of its own: arrows, places, quests, hours,
 * the banner for a new road and gifts for stars. The constructor refills the spot table and writes
 * a bare map for each region into a temporary directory, which Dispose deletes. Arrive brings a
 * hero onto the map and Clear sets his progress directly on the client; after that the tests send
 * messages to nodes by name and look at what is shown. Where the server has to know of a battle,
 * it is started and ended through NetModule, with Later moving the server's clock on in between.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;
using Brightmere.Widgets;

namespace Brightmere.Game.Tests;

/// <summary>Two regions with three battles each, a place beside the road and the beach, on bare maps.</summary>
public sealed class FieldMapTests : LobbyTest
{
    /// <summary>
    /// Region is the step between the ids of two regions. Side equals Id(0, 21), the place beside
    /// the road in the first one.
    /// </summary>
    const int Region = 1_000_000, Side = 1_301_210_000;
    static readonly THEME[] themes = [THEME.EASTERNLERAD, THEME.NORTHERNSCUTUM];

    readonly string maps = Directory.CreateTempSubdirectory("maps").FullName;

    public FieldMapTests()
    {
        // The loops add 18 rows, with both regions of one hour before the next hour begins; the
        // third battle of a region is its boss.
        var rows = DataMgr.Inst._spotDataTable;
        rows.Clear();
        for (int level = 0; level < 3; level++)
            for (int region = 0; region < 2; region++)
                for (int number = 1; number <= 3; number++)
                    rows.Add(Row(region, number, level, number == 3 ? SPOTTYPE.BOSS : SPOTTYPE.MAIN));
        // These two places have a row at hour 0 only, so the later hours know nothing of them.
        rows.Add(Row(0, 21, 0, SPOTTYPE.SUB));
        rows.Add(Row(0, 0, 0, SPOTTYPE.TUTORIAL));
        // The last zone is 2, in keeping with the two regions, whose StageNo1 is 1 and 2.
        DataMgr.Inst._formulaDataTable.Add(new FormulaData { Name = FORMULA.ENDZONENO, Value = 2, MaxLv = 9999 });

        for (int region = 0; region < 2; region++)
        {
            // The index is that of hour 0, though the same map also serves the later hours. The
            // Spot template itself isn't written here; it comes from the content that the base
            // class has mounted.
            string Spot(int number, SPOTTYPE type) => $"""
                <Use template="UI/Controls/Map/Spot" ref="_spotList"
                  name="spot{number}" _index="{Id(region, number)}" _type="{type}"/>
                """;
            string others = region == 0 ? Spot(21, SPOTTYPE.SUB) + Spot(0, SPOTTYPE.TUTORIAL) : "";
            Directory.CreateDirectory(maps + "/UI/Lobby/Popup");
            // The file is named after the theme, and the ref names are the fields that the map's
            // components expect to be filled.
            File.WriteAllText($"{maps}/UI/Lobby/Popup/UImap{themes[region]}.xml", $"""
                <UIMap _theme="{themes[region]}">
                  <MapView ref="_view" Land="1600 900" way="Both"><UISpotMgr ref="_spotMgr">
                    {Spot(1, SPOTTYPE.MAIN)}{Spot(2, SPOTTYPE.MAIN)}{Spot(3, SPOTTYPE.BOSS)}{others}
                    <Button ref="_btnCity"/>
                  </UISpotMgr></MapView>
                  <ExLabel ref="_areaName"/>
                  <Node ref="_openNextArea" name="banner" active="false"><ExLabel ref="_lblOpenNextArea"/></Node>
                </UIMap>
                """);
        }
        Resources.Mount(maps);
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(maps, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// The last digit is the hour, which the tests read back with % 10. Id(1, 2, 1) is
    /// 1_301_000_000 + 1_000_000 + 20_000 + 1 = 1_302_020_001.
    /// </summary>
    static int Id(int region, int number, int level = 0) => 1_301_000_000 + region * Region + number * 10_000 + level;

    /// <summary>
    /// A stage's id is that of its spot less 100_000_000, so spot 1_301_010_000 has stage
    /// 1_201_010_000. The tests use the same distance.
    /// </summary>
    static SpotData Row(int region, int number, int level, SPOTTYPE type) => new()
    {
        Index = Id(region, number, level), Theme = themes[region], StageNo1 = region + 1, StageNo2 = number,
        SpotType = type, ContinentType = CONTINENTTYPE.GRADUALO,
        MainStageIndex = Id(region, number, level) - 100_000_000, ThemeStringIndex = (int)themes[region]
    };

    static UIFieldMapMenu Menu => Page<UIFieldMapMenu>();
    // the one before is gone only at the end of the frame
    static UIMap Map => Menu.Node.GetComponentsInChildren<UIMap>()[^1];
    /// <summary>
    /// Looks only on the map now on show, so the same number means another place once an arrow has
    /// been followed.
    /// </summary>
    static UISpot Spot(int number) => Map.GetSpotMgr().SpotList.Find(spot => Ids.SpotNumber(spot.SpotID) == number)!;
    /// <summary>
    /// True only if the parents are active too. The node has to exist, since a wrong name throws
    /// instead of giving false.
    /// </summary>
    static bool Shown(Component on, string name) => on.Node.FindDeep(name)!.ActiveInHierarchy;
    /// <summary>
    /// Progress has three states: no Info means the place is still locked, Info with 0 stars that
    /// it is reached but not won, and 1 to 3 stars that it is won. The menu doesn't notice the
    /// change until it is refreshed or shown again.
    /// </summary>
    static void Clear(int id, int stars) =>
        Player.FindSpot(id)!.Info = new() { mSpotID = id, mClearLevel = (byte)stars };

    /// <summary>
    /// The hero enters first, because the spots belong to the player loaded there. The place is
    /// opened only if it had no Info, so progress it already has is kept.
    /// </summary>
    static void Arrive(int at)
    {
        Enter(SmallWorld.Swordhand);
        if (Player.FindSpot(at)!.Info is null) Clear(at, 0);
        Player.SetCurrSpot(at);
        Lobby.ShowFieldMap();
        Frames(3);
    }

    [Fact]
    public void The_arrows_lead_through_the_regions_and_on_into_the_next_hour()
    {
        Arrive(Id(0, 1));
        // Compares the region, the hour and both arrows at once, so a failure shows the whole
        // situation.
        void Here(THEME theme, int level, bool previous, bool next) =>
            Assert.Equal((theme, level, previous, next), (Map.Theme, Map.GetSpotMgr().GetFirstSpotData()!.Index % 10,
                Shown(Menu, "btnPrevMap"), Shown(Menu, "btnNextMap")));
        Here(themes[0], 0, false, true);
        Menu.Node.Send("GotoNextMap");
        Here(themes[1], 0, true, false);
        // With the next hour still closed, the message changes nothing, even when it is sent
        // without the arrow being there.
        Menu.Node.Send("GotoNextMap");
        Here(themes[1], 0, true, false);

        // One reached battle of hour 1 is enough to open the way from the second region of hour 0
        // to the first region of hour 1.
        Clear(Id(0, 1, 1), 0);
        Menu.onRefreshUI();
        Menu.Node.Send("GotoNextMap");
        Here(themes[0], 1, true, true);
        Menu.Node.Send("GotoPrevMap");
        Here(themes[1], 0, true, true);
        // Looking around on the map doesn't move the player.
        Assert.Equal(Id(0, 1), Player.GetCurrSpot()!.Data.Index);
    }

    [Fact]
    public void A_place_shows_how_far_the_player_is_and_leads_into_its_battle()
    {
        Arrive(Id(0, 1));
        // Sets up the states side by side: spot 1 won, spot 2 reached, and spot 3 left without
        // Info and therefore locked. The side place is reached as well, to show that this alone
        // doesn't make it appear.
        Clear(Id(0, 1), 2);
        Clear(Id(0, 2), 0);
        Clear(Side, 0);
        Menu.onRefreshUI();
        Assert.Equal((true, false, false), (Shown(Spot(1), "stars"), Shown(Spot(1), "glow"), Spot(1).IsLock));
        Assert.Equal((false, true, false), (Shown(Spot(2), "stars"), Shown(Spot(2), "glow"), Spot(2).IsLock));
        Assert.True(Spot(3).IsLock);
        // without a quest nobody goes there
        Assert.False(Spot(21).Node.ActiveSelf);
        Assert.True(Spot(0).Node.ActiveSelf);

        // A tap on a locked place neither moves the player nor opens a popup; a tap on an open one
        // does both.
        Spot(3).Node.Send("OnClick");
        Assert.Equal((Id(0, 1), false), (Player.GetCurrSpot()!.Data.Index, Lobby.IsExistOpenPopup()));
        Spot(2).Node.Send("OnClick");
        Assert.Equal((Id(0, 2), true), (Player.GetCurrSpot()!.Data.Index, Lobby.IsShowUIPopupBy("UIPopupStartStage")));
        Lobby.CloseAllPopup();
        Spot(0).Node.Send("OnClick");
        Assert.NotEqual("", Box);
        Answer("OnButtonNo");

        // The first place has no row at hour 1, so it disappears there.
        Menu.Node.Send("changeMapByLevel", (byte)1);
        Assert.False(Spot(0).Node.ActiveSelf);
    }

    [Fact]
    public void The_way_back_leads_to_the_city_of_the_players_place()
    {
        // The map shows the second region while the player still stands in the first, so the way
        // back leads to the city already loaded and the page changes at once.
        Arrive(Id(0, 1));
        Menu.Node.Send("GotoNextMap");
        Menu.Node.Send("OnClick_City");
        Assert.Equal((true, false, false), (Shows<UICity>(), Shows<UIFieldMapMenu>(), Lobby.IsExistOpenPopup()));

        // Now the player himself stands in the second region. His city is another one, so the page
        // is noted in LobbyInfo for the city that comes next.
        Clear(Id(1, 1), 0);
        Player.SetCurrSpot(Id(1, 1));
        Lobby.ShowFieldMap();
        Menu.Node.Send("OnClick_City");
        Assert.Equal((THEME.SCUTUM, "UICity"), (Player.MyCity, LobbyInfo.NextLobbyPage));
    }

    /// <summary>
    /// The first spot's stage is already cleared. In a series only the next step, 2, is marked; a
    /// normal main quest keeps its mark on the cleared spot, and a side quest drops it.
    /// </summary>
    [Theory]
    [InlineData(QUESTTYPE.SERIES, QUESTGRADE.MAIN, "2")]
    [InlineData(QUESTTYPE.NORMAL, QUESTGRADE.MAIN, "1 2 21")]
    [InlineData(QUESTTYPE.NORMAL, QUESTGRADE.SUB, "2 21")]
    public void A_quest_marks_the_places_where_something_is_left_to_do(QUESTTYPE type, QUESTGRADE grade, string marked)
    {
        Arrive(Id(0, 1));
        int[] spots = [Id(0, 1), Id(0, 2), Side];
        // Three real objectives are followed by six empty ones, which must not lead to marks.
        var row = new QuestData
        {
            Index = 900, QuestType = type, QuestGrade = grade,
            StructOBJECTIVE = [.. spots.Select(id => new QuestData.OBJECTIVE
            {
                ObjectiveSpotIndex = id, ObjectiveStageIndex = id - 100_000_000
            }), .. new QuestData.OBJECTIVE[6]]
        };
        Player.addQuestList([]);
        Player.AddQuest(new()
        {
            Data = row, Info = new() { mQuestID = 900, mStatus = 1, mClearStageID = [spots[0] - 100_000_000] }
        });
        Map.GetSpotMgr().AllSpotCreateIndicator();
        // The numbers come in the order of the map's spot list, so the expected text has to follow
        // that order too.
        var found = Map.GetSpotMgr().SpotList.Where(
            spot => spot.Node.GetComponentInChildren<UIQuestIndicator>() is not null)
            .Select(spot => Ids.SpotNumber(spot.SpotID));
        Assert.Equal(marked, string.Join(" ", found));
        // The side place is visible just when the quest leads there.
        Assert.Equal(marked.Contains("21"), Spot(21).Node.ActiveSelf);
    }

    [Fact]
    public void A_pile_of_quests_spreads_at_a_tap_and_folds_when_the_map_moves()
    {
        Arrive(Id(0, 1));
        // Two markers on one spot are what makes a pile.
        for (int i = 0; i < 2; i++) Spot(1).CreateQuestIndicator(new() { Data = new() }, 0);
        var pile = Spot(1).Node.GetComponentInChildren<UIQuestIndicatorBag>()!;
        var markers = pile.Node.GetComponentsInChildren<UIQuestIndicator>();
        float Width() => MathF.Abs(markers[0].Node.LocalPosition.X - markers[1].Node.LocalPosition.X);

        float folded = Width();
        pile.Node.Send("OnClick");
        Assert.True(Width() > folded);
        var view = Map.Node.GetComponentInChildren<MapView>()!;
        // The finger goes from 600 to 420 in ten steps of 20, one frame each, and is lifted at
        // 400, so the map sees a drag and not a leap.
        for (int x = 600; x > 400; x -= 20)
        {
            Input.Point(0, new(x, 60), true);
            Frames(1);
        }
        Input.Point(0, new(400, 60), false);
        Frames(1);
        // Shows that the map really moved; without this the folding could have another cause.
        Assert.NotEqual(0, view.Node.LocalPosition.X);
        Assert.Equal(folded, Width());
    }

    [Fact]
    public void Who_waits_with_a_quest_stands_beside_the_menus()
    {
        Arrive(Id(0, 1));
        // Puts the place by hand near the edge, where the menu's buttons could cover its marker.
        Spot(2).Node.LocalPosition = new(420, -290, 0);
        Spot(2).CreateQuestIndicator(new() { Data = new() }, 0);
        Map.ShowCurrentPlace();
        Frames(120);
        // Measures in the menu's own space, so that markers on the moving map and buttons of the
        // menu can be compared. The limits of 640 below are half of a screen 1280 wide.
        Bounds On(Node node) => Widget.BoundsOf(node, Menu.Node, includeInactive: false);
        var marker = On(Spot(2).Node.GetComponentInChildren<UIQuestIndicator>()!.Node);
        Assert.InRange(marker.Center.X, -640, 640);
        Assert.All(["btnInventory", "btnSkill", "btnMask", "btnWorldMap"],
            name => Assert.False(On(Menu.Node.FindDeep(name)!).Intersects(marker)));
    }

    [Theory]
    [InlineData(2560, 720)]
    [InlineData(700, 1000)]
    public void The_land_fills_a_window_of_any_shape(int width, int height)
    {
        Arrive(Id(0, 1));
        Screen.Resize(width, height);
        // The screen's size is shared with other tests, so it is set back even when the assertion
        // fails.
        try
        {
            Frames(1);
            var (wide, tall, _) = Canvas.ScreenFor(width, height);
            var view = Map.Node.GetComponentInChildren<MapView>()!;
            // The scale sits on the parent of the view; the land times this scale has to cover the
            // canvas, with one unit allowed for rounding.
            float size = view.Node.Parent!.LocalScale.X;
            Assert.True(view.Land.X * size > wide - 1 && view.Land.Y * size > tall - 1);
        }
        finally { Screen.Resize(1280, 720); }
    }

    /// <summary>Leaves the map and comes back.</summary>
    static void Return()
    {
        Lobby.ShowCity();
        Lobby.ShowFieldMap();
        Frames(3);
    }

    [Fact]
    public void A_new_road_is_announced_once_after_all_advice_and_after_the_story()
    {
        Enter(SmallWorld.Swordhand);
        // The first region is won and the second just reached, which is when a new road is due to
        // be announced.
        for (int number = 1; number <= 3; number++) Clear(Id(0, number), 1);
        Clear(Id(1, 1), 0);
        // A main quest waiting at spot 1 holds the announcement back until it is dealt with.
        var story = new QuestData { Index = 900, QuestGrade = QUESTGRADE.MAIN, WhereisSpotIndex = Id(0, 1) };
        DataMgr.Inst._questDataTable.Add(story);
        // the master of the region fell some battles ago
        Player.SetCurrSpot(Id(0, 2));
        // Makes the advice popup open on the map, which has to be closed before anything else is
        // told.
        GameMgr.Inst.IsShowInspectByStageFailed = true;
        Lobby.ShowFieldMap();
        Assert.Equal(1, Spot(3).Node.LocalScale.X); // what was won elsewhere needn't appear
        Frames(60);
        Assert.True(Lobby.IsShowUIPopupBy("UIPopupInspect"));
        Lobby.GetUIPopupBy("UIPopupInspect")!.OnClick_Exit();
        Frames(60);
        Assert.Equal((false, false, themes[0]), (Shown(Menu, "banner"), Shown(Menu, "roadAhead"), Map.Theme));
        Spot(1).Node.Send("OnClick");
        Assert.True(Lobby.IsShowUIPopupBy("UIPopupQuestAccept"));
        Lobby.CloseAllPopup();
        // a look ahead is no announcement
        Menu.Node.Send("GotoNextMap");
        Frames(120);
        // who goes on without the story is shown the list of quests, and not the way on
        bool Calls() => Shown(Menu.Node.FindDeep("btnQuest")!.GetComponent<ExUIBadgeButton>()!, "badge");
        Assert.False(Calls());
        // Opens the next hour as well, while the story is still waiting: the quest button now gets
        // its badge, and the way on stays hidden.
        for (int number = 1; number <= 3; number++) Clear(Id(1, number), 1);
        Clear(Id(0, 1, 1), 0);
        Menu.onRefreshUI();
        Assert.Equal((true, false), (Calls(), Shown(Menu, "roadAhead")));
        (Player.FindSpot(Id(1, 2))!.Info, Player.FindSpot(Id(1, 3))!.Info) = (null, null);
        // Takes the progress back to where only the road to the second region is new.
        Player.FindSpot(Id(0, 1, 1))!.Info = null;
        Clear(Id(1, 1), 0);

        // With the story gone nothing holds the banner back. The look ahead before didn't use it
        // up.
        DataMgr.Inst._questDataTable.Remove(story);
        Return();
        Assert.True(Shown(Menu, "banner"));
        // it was closed before the player saw where the road leads
        Return();
        Assert.True(Shown(Menu, "banner"));
        // Time enough for the banner to end and for the map to go on to the second region by
        // itself; only then does the news count as told.
        Frames(300);
        Assert.Equal((false, themes[1]), (Shown(Menu, "banner"), Map.Theme));
        // On coming back the map starts at the player's own region again, with roadAhead in place
        // of the banner.
        Return();
        Assert.Equal((false, true, themes[0]), (Shown(Menu, "banner"), Shown(Menu, "roadAhead"), Map.Theme));
    }

    [Fact]
    public void Who_signed_in_again_during_a_battle_finds_all_read_anew_and_goes_on_where_he_wants()
    {
        Arrive(Id(0, 1));
        Assert.Equal(0, NetModule.Stage_StartGame(SmallWorld.FirstSpot, SmallWorld.FirstStage, 0, 0)!.mResult);
        // Lets the 30 000 milliseconds that the battle reports pass on the server's clock too.
        Later += TimeSpan.FromSeconds(30);
        Assert.Equal(0, NetModule.Stage_EndGame(
            new() { mStageID = SmallWorld.FirstStage, mClearTime = 30_000 })!.mResult);
        (LobbyInfo.FromFirst, Player.GoesOn) = (true, true);
        (LobbyInfo.NextLobbyPage, LobbyInfo.NextLobbyPopup, LobbyInfo.NextLobbyPopupParamList) =
            (nameof(UIFieldMapMenu), nameof(UIPopupMission), []);
        // Loading the city again has to open the page and the popup noted above and to use up both
        // flags.
        ComeTo("Lobby_forest");
        Assert.Equal((nameof(UIFieldMapMenu), true, false, false), (LobbyInfo.CurrLobbyPage,
            Lobby.IsShowUIPopupBy(nameof(UIPopupMission)), LobbyInfo.FromFirst, Player.GoesOn));
        // Arrive had set 0 stars on the client, so the 3 can only come from what the server was
        // asked again.
        Assert.Equal(3, Player.FindSpot(Id(0, 1))!.Info!.mClearLevel);
    }

    [Fact]
    public void A_level_that_came_on_the_map_announces_its_pack_once()
    {
        var pack = new ShopData
        {
            Index = 30_000_501, CharacterClass = CHARACTERCLASS.COMMON, SellingType = SELLINGTYPE.GROWTHPACK,
            Currency = CURRENCY.RUBY, PriceValue = 5, PurchaseLimitType = PURCHASELIMITTYPE.ACCOUNTLIMIT, MaxStock = 1,
            Index_Min = SmallWorld.Package, Index_Max = SmallWorld.Package, BuyCount = 1
        };
        // The alarm holds for level 2 only, as both its limits are 2.
        var alarm = new FormulaData { Name = FORMULA.GROWTHPACK_ALARM, Value = 1, MinLv = 2, MaxLv = 2 };
        // Server and client have tables of their own: one sells the pack and the other announces
        // it.
        foreach (var tables in (DataMgr[])[SmallWorld.Data, DataMgr.Inst]) { tables.Add(pack); tables.Add(alarm); }
        try
        {
            Arrive(Id(0, 1));
            Frames(60);
            bool IsOffered() => Lobby.IsShowUIPopupBy(nameof(UIPopupShopBeginner));
            Assert.False(IsOffered());
            // Fights the first battle until the experience is enough, however many rounds that
            // takes. The experience from each answer is handed to the player, or the level would
            // never change here.
            while (Player.GetLevel() < 2)
            {
                Assert.Equal(0, NetModule.Stage_StartGame(SmallWorld.FirstSpot, SmallWorld.FirstStage, 0, 0)!.mResult);
                Later += TimeSpan.FromSeconds(30);
                Player.SetExp(NetModule.Stage_EndGame(
                    new() { mStageID = SmallWorld.FirstStage, mClearTime = 30_000 })!.mExp);
            }
            Return();
            Frames(60);
            Assert.True(IsOffered() && UIBadgeMgr.Inst.HasNewPack(alarm.Name)); // until it is answered
            // Closing the popup counts as an answer, so the next visit doesn't offer the pack
            // again.
            Lobby.CloseAllPopup();
            Return();
            Frames(60);
            Assert.False(IsOffered());
        }
        finally
        {
            // The server's data is shared between tests, so both rows have to go again.
            SmallWorld.Data._shopDataTable.Remove(pack);
            SmallWorld.Data._formulaDataTable.Remove(alarm);
        }
    }

    [Fact]
    public void Whose_last_boss_fell_before_his_device_kept_marks_still_hears_of_the_new_hour()
    {
        Arrive(Id(1, 3));
        // Wins the main battles of hour 0, the last boss among them, before the next hour is
        // opened.
        foreach (var spot in Player.FindSpotAllByMainSpot().Where(spot => Ids.Hour(spot.Data.Index) == 0))
            Clear(spot.Data.Index, 3);
        Clear(Id(0, 1, 1), 0);
        // Marks the news so far as seen, as for a player whose progress is older than his marks;
        // the banner has to come nevertheless.
        UIBadgeMgr.Inst.SeeAll();
        Return();
        Assert.True(Shown(Menu, "banner"));
        Frames(300);
        Assert.Equal(1, Ids.Hour(Map.GetSpotMgr().GetFirstSpotData()!.Index));
    }

    [Fact]
    public void An_hour_can_be_chosen_once_it_has_come_and_shines_the_first_time()
    {
        Arrive(Id(0, 1));
        var hours = Menu.Node.GetComponentInChildren<UIAreaLevel>()!;
        UIAreaLevelButton dusk = hours.Node.FindDeep("btnDusk")!.GetComponent<UIAreaLevelButton>()!;
        // Before its hour has come the button does nothing, and the map stays at hour 0.
        dusk.Node.Send("OnClick");
        Assert.Equal(0, Map.GetSpotMgr().GetFirstSpotData()!.Index % 10);

        Clear(Id(0, 1, 1), 0);
        // The button is set up anew by hand after each change. It doesn't shine yet, since the
        // news of the road comes first.
        hours.setUpAreaButton(0);
        Assert.False(Shown(dusk, "light"));
        UIBadgeMgr.Inst.See(NEWS.ROAD, Id(0, 1, 1)); // the news has been told
        hours.setUpAreaButton(0);
        Assert.True(Shown(dusk, "light"));
        // After these frames the shining counts as seen and doesn't return.
        Frames(200);
        hours.setUpAreaButton(0);
        Assert.False(Shown(dusk, "light"));
        dusk.Node.Send("OnClick");
        Assert.Equal((1, true), (Map.GetSpotMgr().GetFirstSpotData()!.Index % 10, Shown(dusk, "now")));

        // the night begins behind the last battle of dusk, not of the day
        DataMgr.Inst.Add(new StringData { Index = 5206, NameUS = "Dusk" },
            new StringData { Index = 900005, NameUS = "{0} {1}-{2}" });
        // A tap on a closed hour tells which battle opens it: the pattern '{0} {1}-{2}' becomes
        // 'Dusk 2-3', the third battle of the second region.
        hours.Node.FindDeep("btnNight")!.Send("OnClick");
        Assert.Contains("Dusk 2-3", GameUIMgr.Inst.Node.GetComponentsInChildren<Label>().Select(label => label.Text));
    }

    [Fact]
    public void Gifts_for_stars_are_claimed_once_and_come_when_their_cards_are_open()
    {
        Enter(SmallWorld.Swordhand);
        // Three battles are won on the server, as the stars for gifts are counted there: three
        // stars each make nine.
        for (int spot = SmallWorld.FirstSpot; spot <= SmallWorld.ThirdSpot; spot += 10_000)
        {
            Assert.Equal(0, NetModule.Stage_StartGame(spot, spot - 100_000_000, 0, 0)!.mResult);
            Later += TimeSpan.FromSeconds(5);
            Assert.Equal(0,
                NetModule.NET().fn_Stage_EndGame(new() { mStageID = spot - 100_000_000, mClearTime = 4000 })!.mResult);
        }
        // Fetches the city's information again, so that the client knows of the new stars before
        // the map opens.
        Lobby.RefreshCityInfo(false);
        Player.SetCurrSpot(Id(0, 1));
        Lobby.ShowFieldMap();
        var gifts = Menu.Node.GetComponentInChildren<UIStarPointReward>()!;
        (string?, bool) Next() => (gifts.Node.GetComponentsInChildren<Label>().Select(label => label.Text)
            .FirstOrDefault(text => text.Contains('/')), Shown(gifts, "btnStarGift"));
        int Powder() => Player.GetItemMgr().GetItemCount(ITEMTYPE.METEORPOWDER, SmallWorld.Powder);
        int before = Powder();

        // Nine stars are held and the first gift is due at three. Claiming it moves the goal to
        // nine, but the powder isn't in the bag yet.
        Assert.Equal(("9/3", true), Next());
        gifts.Node.Send("OnClickGetReward");
        Assert.Equal(("9/9", true), Next());
        Assert.Equal(before, Powder());
        // The message that the cards are open is sent twice to show that the gift is added only
        // once.
        gifts.Node.Send("onResultBuyGachaItem");
        gifts.Node.Send("onResultBuyGachaItem");
        Assert.Equal(before + 1, Powder());
        gifts.Node.Send("OnClickGetReward");
        Assert.Equal((null, false), Next()); // nothing more to come
        // whoever took a gift that is no longer given has all before it
        foreach (var (taken, next) in new (int, (string?, bool))[] { (12, (null, false)), (5, ("9/9", true)) })
        {
            // With 12 taken, past the last gift at 9, nothing is left. With 5, between the gifts
            // at 3 and 9, the one at 9 comes next.
            LobbyInfo.General_CityInfo!.mRewardClearStar = taken;
            gifts.Init();
            Assert.Equal(next, Next());
        }
    }
}
