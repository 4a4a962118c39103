/*
 * Opens the lobby's challenge windows in a small test world and checks what they show and do. The
 * constructor enters that world as one hero. The tests then open a popup by its type name, send
 * its node the message a button would send, run frames and read widgets, Player or the server's
 * answers. Where time matters, a test moves the clock through Later before it runs the frames.
 * Lobby, Player, Texts and GameMgr are static state, so helpers close the open popups before they
 * open one again, and a replaced text source is put back.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;
using Brightmere.Widgets;

namespace Brightmere.Game.Tests;

/// <summary>The menu of the ways to measure oneself against others.</summary>
public sealed class ChallengeTests : LobbyTest
{
    public ChallengeTests() => Enter(SmallWorld.Swordhand);

    static UIPopupChallenge Open()
    {
        Lobby.OpenUIPopup(nameof(UIPopupChallenge), []);
        return (UIPopupChallenge)Lobby.GetUIPopupBy(nameof(UIPopupChallenge))!;
    }

    [Fact]
    public void The_arena_waits_until_the_road_has_led_far_enough()
    {
        // The formula holds for levels 0 to 9999, so the hero's level can't slip past it. The
        // click must leave the challenge popup at place 0 of the stack.
        DataMgr.Inst.Add(new FormulaData { Name = FORMULA.OPEN_ARENA, Value = 300_000, MinLv = 0, MaxLv = 9999 });
        Open().Node.Send("OnClick_Arena");
        Assert.Equal(nameof(UIPopupChallenge), Lobby.GetPopupTypeByStackPopupIndex(0));
    }

    [Fact]
    public void The_towers_gold_chest_pays_whoever_has_left()
    {
        Lobby.OpenUIPopup(nameof(UIPopupInfiniteTower), []);
        int before = Player.Gold;
        Lobby.GetUIPopupBy(nameof(UIPopupInfiniteTower))!.Node.Send("OnClick_GoldChest");
        Answer("OnButtonYes");
        // The windows close before the frames run, so the gold has to arrive without the popup
        // that asked for it. The last check compares it with the server's own count.
        Lobby.CloseAllPopup();
        Frames(90);
        Assert.NotEqual(before, Player.Gold);
        Assert.Equal(NetModule.GetMoneyInfo()!.mGameMoney, Player.Gold);
    }

    [Fact]
    public void The_towers_tickets_and_the_time_until_the_next_change_in_one_frame()
    {
        const int allThere = 109015, next = 130013, held = 130014;
        // Known patterns stand in for the game's texts, so a label can be recognised by its
        // beginning. The source is static, hence the finally that puts the usual lookup back.
        Texts.Source = id => id switch { allThere => "full", next => "next in {0}:{1}", held => "{0} of {1}", _ => "" };
        try
        {
            Lobby.OpenUIPopup(nameof(UIPopupInfiniteTower), []);
            var tower = Lobby.GetUIPopupBy(nameof(UIPopupInfiniteTower))!;
            bool Says(string text) => tower.Node.GetComponentsInChildren<Label>().Exists(l => l.Text.StartsWith(text));
            Assert.True(Says("full"));
            int all = Player.InfiniteTowerTicketCount;
            tower.Node.Send("OnClick_GoldChest");
            Answer("OnButtonYes");
            // Looking after each single frame is the point: if the ticket count fell in one frame
            // and the label followed in the next, a look at the end alone would miss it.
            for (int i = 0; i < 90; i++)
            {
                Frames(1);
                Assert.Equal(Player.InfiniteTowerTicketCount == all, Says("full"));
            }
            Assert.True(Says($"{all - 1} of") && Says("next in"));
        }
        finally { Texts.Source = id => DataMgr.Inst.GetStringNameData(id); }
    }

    [Fact]
    public void A_new_world_boss_is_news_once()
    {
        DataMgr.Inst.Add(new FormulaData { Name = FORMULA.WB_DISPLAYBADGE_LEVEL, Value = 1, MinLv = 0, MaxLv = 9999 });
        bool IsNews() => Open().Node.FindDeep("btnWorldBoss")!.GetComponent<ExUIBadgeButton>()!.IsShowBadge();
        LobbyInfo.General_CityInfo!.mWorldBossID = 203;
        // Tuple members are evaluated from left to right: the first opening sees the badge, then
        // Reopen closes the window and finds the badge gone.
        Assert.Equal((true, false), (IsNews(), Reopen()));

        bool Reopen() { Lobby.CloseAllPopup(); return IsNews(); }
    }

    [Fact]
    public void The_world_boss_s_thanks_wait_until_they_are_read()
    {
        GameMgr.Inst.IsWorldBossFirstJoinReward = GameMgr.Inst.IsWorldBossWinGift = true;
        UIMsgBox? Thanks()
        {
            Lobby.CloseAllPopup();
            Lobby.OpenUIPopup(nameof(UIPopupWorldBoss), []);
            return Scenes.FindFirst<UIMsgBox>();
        }
        // Hiding the box isn't confirming it, so the next opening must bring it again. Only after
        // OnButtonConfirm does the third opening find none.
        Thanks()!.Node.SetActive(false); // the game closes on them
        Thanks()!.OnButtonConfirm();
        Frames(30);
        Assert.Null(Thanks());
    }

    [Fact]
    public void Caves_begin_as_deep_as_the_hero_can_go_until_he_has_chosen()
    {
        // Each day gets a depth 2 without a minimum attack and a depth 3 that asks for 99,999,
        // which makes 2 the deepest within reach whatever day the test runs on.
        for (var day = DAYTYPE.MON; day < DAYTYPE.Max; day++)
            DataMgr.Inst.Add(new DungeonData { Index = 120 + (int)day, Day_Type = day, Level = 2 },
                new DungeonData { Index = 130 + (int)day, Day_Type = day, Level = 3, RecommendedAttack_Min = 99_999 });
        Assert.Equal("depth2", Chosen());
        // Asked twice, because opening the window must not itself count as a choice. Only the
        // click on depth1 changes what the next opening shows.
        Assert.Equal("depth2", Chosen());
        Lobby.GetUIPopupBy(nameof(UIPopupDailyDungeon))!.Node.FindDeep("depth1")!.Send("OnClick_Selected");
        Assert.Equal("depth1", Chosen());

        static string Chosen()
        {
            Lobby.CloseAllPopup();
            Lobby.OpenUIPopup(nameof(UIPopupDailyDungeon), [0]);
            // Single throws unless exactly one "chosen" toggle is on; the name of its parent tells
            // the depth.
            return Lobby.GetUIPopupBy(nameof(UIPopupDailyDungeon))!.Node.GetComponentsInChildren<Toggle>()
                .Single(toggle => toggle.Node.Name == "chosen" && toggle.Value).Node.Parent!.Name;
        }
    }

    [Fact]
    public void A_window_that_is_open_at_midnight_shows_the_new_day()
    {
        const int before = 20;
        // Puts the clock 20 seconds before the boss's time runs out. This comes before the windows
        // open, so that they load the old day; the later step of 21 seconds crosses the border by
        // one.
        Later += TimeSpan.FromSeconds(NetModule.Worldboss_GetInfo()!.mRemainTime - before);
        Lobby.OpenUIPopup(nameof(UIPopupDailyDungeon), [0]);
        var caves = Lobby.GetUIPopupBy(nameof(UIPopupDailyDungeon))!;
        Lobby.OpenUIPopup(nameof(UIPopupWorldBoss), []);
        int boss = LobbyInfo.General_CityInfo!.mWorldBossID, cave = Chosen();
        Later += TimeSpan.FromSeconds(before + 1);
        Frames((before + 3) * 60);
        Assert.NotEqual(boss, LobbyInfo.General_CityInfo.mWorldBossID);

        // nobody fights in a cave that he hasn't seen
        caves.Node.Send("OnClick_Start");
        // The tab moves on by one and wraps round, so tab 6 is followed by tab 0. The click on
        // start only brings the window up to date, and the player stays in the lobby.
        Assert.Equal((MYSPACE.Lobby, (cave + 1) % 7), (Player.MySpace, Chosen()));

        // Inactive toggles are counted too, so the index is the place among all the tabs. It is -1
        // if none is on.
        int Chosen() => Array.FindIndex(caves.Node.GetComponentsInChildren<Toggle>(includeInactive: true)
            .Where(toggle => toggle.Node.Name.StartsWith("tab")).ToArray(), toggle => toggle.Value);
    }
}
