/*
 * Plays the tutorial of the first battle with a small table of lessons that the constructor puts
 * in place of the loaded one. Add writes a table row together with its page template, and the rows
 * form two chains: 1001 leads to 1002 when the battle is entered, 1003 to 1004 when the wave is
 * triggered. Fight starts the battle in Room, Tap or real input moves the pages on, and Shown,
 * Main and Clock tell which page is up and whether the fight is held. Rows and templates must be
 * in place before Fight is called.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game.Tests;

/// <summary>The first battle: pages that hold the fight, and a hero who can't fall.</summary>
public sealed class BeachLessonTests : BattleTest
{
    /// <summary>
    /// A room with one wave of one monster. Its collider starts disabled, and the test sends
    /// OnTrigger to the node itself.
    /// </summary>
    const string Room = """
        <StageRoomMgr _commonNPCLevel="1">
          <StageRoom ref="_stageRoomList" x="5" BoxCollider.enabled="false" BoxCollider.size="20 10 4">
            <TriggerSpawn name="Wave" add="BoxCollider">
              <GroupSpawnMob ref="_listGroupSpawnMob">
                <SpawnMob ref="ListGroupSpawnMob" _mobTemplateList="7000 KeyMob"/>
              </GroupSpawnMob>
            </TriggerSpawn>
          </StageRoom>
        </StageRoomMgr>
        """;

    readonly SpotData beach = new() { Index = 1_300_000_000, SpotType = SPOTTYPE.TUTORIAL };

    public BeachLessonTests()
    {
        // ToArray takes a snapshot, so that removing rows cannot disturb the loop.
        foreach (var old in DataMgr.Inst.GetTutorialDataList().ToArray()) DataMgr.Inst._tutorialDataTable.Remove(old);
        // A scale of 0 stops the clock while the page is up, a scale of 1 lets it run. A next
        // index of 0 ends the chain.
        Add(1001, TUTORIALSTARTTYPE.BATTLESTAGEENTER, next: 1002, scale: 0);
        Add(1002, TUTORIALSTARTTYPE.NONE, next: 0, scale: 1, "click-option=\"NoneClick\"");
        Add(1003, TUTORIALSTARTTYPE.BATTLETRIGGER, next: 1004, scale: 0, "click-option=\"CallBack_FireTimeEnd\"");
        Add(1004, TUTORIALSTARTTYPE.NONE, next: 0, scale: 1);
        Write("UITutorial/UITutorial", "<UITutorial/>");
        DataMgr.Inst.Add(beach);
        DataMgr.Inst.Add(new TutorialPCData
        {
            Index = DataMgr.Inst._pcDataTable[0].Index, CharacterClass = Player.ActiveCharacterClass,
            PCLevel = 1, ActiveSkillIndex = [0, 0]
        });
        Player.SetCurrSpot(new SpotInfo_Client { Data = beach });
    }

    /// <summary>
    /// The page is found by the index in its file name, so row and template must be written with
    /// the same number. The options go into the XML as they are and have to be whole attributes.
    /// </summary>
    void Add(int index, TUTORIALSTARTTYPE start, int next, int scale, string options = "", string place = "")
    {
        DataMgr.Inst.Add(new TutorialData
        {
            Index = index, Tutorial_Type = 1, Scene_Type = 3, Level_Limit = -1, Class_Limit = CHARACTERCLASS.COMMON,
            Start_Condition_Type = start, Start_Condition_Argu = place, Next_Tutorial_Index = next, Time_Scale = scale
        });
        Write($"UITutorial/UITutorialPageInfo_{index}",
            $"<UITutorialPageInfo add=\"Panel TouchArea\" _clickAreaType=\"Background\" {options}/>");
    }

    static UITutorialPageInfo? Page => GameUIMgr.Inst.Node.GetComponentInChildren<UITutorialPageInfo>();
    /// <summary>
    /// The last four characters of the node's name are the index, so the lessons here need
    /// four-digit numbers.
    /// </summary>
    static string? Shown => Page is { } page ? page.Node.Name[^4..] : null;
    /// <summary>
    /// The two frames let the old page go and the next one come. It throws when no page is up.
    /// </summary>
    static void Tap() { Page!.OnClick(); Frames(2); }

    [Fact]
    public void Pages_follow_what_the_player_does()
    {
        Fight(Room);
        Frames(2);
        Assert.Equal(("1001", true, 0f), (Shown, Main.IsLull, Clock.Scale));
        // The hero's life has a floor of 1 in this lesson: -50 is read back as 1.
        Hero.CurLife = -50;
        Assert.Equal(1, Hero.CurLife);

        Tap();
        Assert.Equal(("1002", false, 1f), (Shown, Main.IsLull, Clock.Scale));
        Tap(); // it waits for a deed
        Assert.Equal("1002", Shown);

        Node.Find("Wave")!.Send("OnTrigger", Hero.Node);
        // The fight is held at once, but the page itself is given up to 60 frames to appear.
        Assert.True(Main.IsLull);
        Frames(60);
        Assert.Equal(("1003", 0f), (Shown, Clock.Scale));
        Tap();
        Assert.Equal((null, false, 1f), (Shown, Main.IsLull, Clock.Scale)); // the blow is seen first
        // Page 1003 is closed, yet its successor waits for this message. The chain counts as
        // unfinished until 1004 has been tapped as well.
        GameUIMgr.Inst.SendMessageTutorial("openEventByOnFireTimeEnd", null);
        Assert.Equal("1004", Shown);
        Assert.True(GameUIMgr.Inst.IsTutorialing());
        Tap();
        Assert.False(GameUIMgr.Inst.IsTutorialing());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Blows_skip_no_page(bool byTouch)
    {
        Fight(Room);
        Frames(2);
        GameUIMgr.Inst.Node.AddComponent<UIRoot>();
        var button = new Node("Attack", GameUIMgr.Inst.Node);
        button.AddComponent<UIActionButton>().DefaultActionType = UIActionButton.ActionType.Attack;
        // Button and page share the same touch area, so a blow in the middle of the screen meets
        // both. The depth of the page's panel settles which comes first.
        Page!.Node.GetComponent<Panel>()!.Depth = 1;
        foreach (var node in (Node[])[button, Page.Node])
            node.GetOrAddComponent<TouchArea>().Size = new(100, 100, 0);
        // Twenty strikes of four frames last 80 frames, longer than the quiet of 60 that follows.
        // It is therefore the pause between blows, not the age of the page, that lets the next
        // strike turn it.
        for (int i = 0; i < 20; i++) Strike();
        Assert.Equal("1001", Shown);
        Frames(60);
        Strike();
        Assert.Equal("1002", Shown);

        void Strike()
        {
            // Press and release each get frames of their own, so both are noticed.
            foreach (bool down in (bool[])[true, false])
            {
                if (byTouch) Input.Point(0, new(Screen.Width / 2, Screen.Height / 2), down);
                else Input.Press(Key.J, down);
                Frames(2);
            }
        }
    }

    /// <summary>
    /// Both cases have the stage numbers 1 and 10, which match the place "1-10". They differ just
    /// in the hour within the spot's index, and that alone must silence the lesson.
    /// </summary>
    [Theory]
    [InlineData(0, "2001")]
    [InlineData(1, null)]
    public void What_is_said_of_a_place_by_day_is_not_said_there_in_the_evening(int hour, string? said)
    {
        // The beach lessons go, since their BATTLESTAGEENTER page would otherwise come up when the
        // fight begins.
        DataMgr.Inst._tutorialDataTable.Clear();
        Add(2001, TUTORIALSTARTTYPE.FORCEDSTAGECLEAR, next: 0, scale: 1, place: "1-10");
        var place = new SpotData { Index = Ids.Spot(1, 10, hour), StageNo1 = 1, StageNo2 = 10 };
        Player.SetCurrSpot(new SpotInfo_Client { Data = place });
        Fight(Room);
        GameUIMgr.Inst.SendMessageTutorialByStartType(TUTORIALSTARTTYPE.FORCEDSTAGECLEAR, null);
        Assert.Equal(said, Shown);
    }

    [Fact]
    public void The_back_key_and_a_minimised_window_pause_a_lesson_as_any_battle()
    {
        // Written before Fight, so that the battle finds a screen with a pause window, which
        // starts hidden.
        Write("UI/Ingame/InGameUI", """
            <Node add="InGameUIHandler">
              <UIStagePause ref="_uiStagePause" active="false">
                <Node ref="_goStagePause"/><Node ref="_goStageOption"/><Slider ref="_sliderBGM"/>
                <Slider ref="_sliderEFM"/><Toggle ref="_toggleSleepTimeout"/><Toggle ref="_toggleVibrate"/>
              </UIStagePause>
            </Node>
            """);
        Fight(Room);
        Frames(2);
        Back();
        Assert.Equal((null, true, true), (Shown, Main.IsPaused, InGameUIHandler.Inst.IsPauseOpen));
        // The window is minimised and restored while the pause menu is open. The battle must stay
        // paused, because the player's own pause outlasts that of the window.
        GameLoop.Pause(true);
        GameLoop.Pause(false);
        Assert.True(Main.IsPaused);
        Back();
        Assert.Equal(("1001", false, false), (Shown, Main.IsPaused, InGameUIHandler.Inst.IsPauseOpen));
        Tap();
        Assert.Equal("1002", Shown);
        // With no menu open, the pause ends as soon as the window returns.
        GameLoop.Pause(true);
        Assert.True(Main.IsPaused);
        GameLoop.Pause(false);
        Assert.False(Main.IsPaused);
    }

    [Fact]
    public void Time_goes_on_when_a_lesson_is_broken_off()
    {
        Fight(Room);
        Frames(2);
        Assert.Equal(0, Clock.Scale);
        // Page 1001 holds the clock at 0. Were it removed without giving the time back, the game
        // would stand still behind the message.
        GameUIMgr.Inst.ShowDisconnectedMsgbox(false);
        Frames(2);
        Assert.Equal((null, 1f, false), (Shown, Clock.Scale, GameUIMgr.Inst.IsTutorialing()));
    }
}
