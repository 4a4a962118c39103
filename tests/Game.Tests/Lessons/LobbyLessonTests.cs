/*
 * Plays lobby lessons from the first check to the server's record that they are done. Teach
 * reshapes the one lesson the server knows, ShowAnyPage mounts plain pages for it and its
 * neighbours, and CheckTutorial or a start message then brings up a page. The tests close it by a
 * click or the back key and compare what the client shows with Saved, which asks the server anew
 * at each call. Since the small world has no map, they set MySpace to the field map by hand before
 * they look for lessons.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;

namespace Brightmere.Game.Tests;

/// <summary>Lessons in the lobby, against a real server.</summary>
public sealed class LobbyLessonTests : LobbyTest
{
    const int Gift = SmallWorld.Lesson;

    static UITutorialPageInfo? Page => GameUIMgr.Inst.Node.GetComponentInChildren<UITutorialPageInfo>();
    static List<int> Saved => NetModule.Tutorial_GetCompleteList()!.mCompleteTutorialList;

    /// <summary>Makes the server's one lesson start as the test needs it.</summary>
    static TutorialData Teach(TUTORIALSTARTTYPE start, int type, int next, string argument = "")
    {
        var step = DataMgr.Inst.GetTutorialData(Gift)!;
        step.Tutorial_Type = type;
        step.Start_Condition_Type = start;
        step.Start_Condition_Argu = argument;
        step.Class_Limit = CHARACTERCLASS.COMMON;
        step.Save_Type = 2;
        step.Next_Tutorial_Index = next;
        step.Time_Scale = 1;
        foreach (var hero in Player.CharacterList) hero.Info.mExp = 1;
        return step;
    }

    /// <summary>
    /// A folder for each test, as xUnit makes a new instance for each one.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("lessons").FullName;

    public override void Dispose()
    {
        // The base ends first, since the folder may be mounted as a source of resources until
        // then.
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Pages for the known lesson, for an index the server lacks, and for the step before the
    /// lesson. The last names a popup that its successor waits for. The folder is mounted once the
    /// files are written.
    /// </summary>
    void ShowAnyPage()
    {
        Directory.CreateDirectory(Path.Combine(folder, "UITutorial"));
        foreach (int step in (int[])[Gift, Gift + 1_000_000])
            File.WriteAllText(Path.Combine(folder, $"UITutorial/UITutorialPageInfo_{step}.xml"),
                """<UITutorialPageInfo add="Panel TouchArea" _clickAreaType="Background"/>""");
        File.WriteAllText(Path.Combine(folder, $"UITutorial/UITutorialPageInfo_{Gift - 1}.xml"), """
            <UITutorialPageInfo add="Panel TouchArea" _clickAreaType="Background"
              next-tuto-condition="UIPopupInventory"/>
            """);
        Resources.Mount(folder);
    }

    [Fact]
    public void A_gift_is_shown_until_it_is_taken_and_given_once()
    {
        Enter(SmallWorld.Swordhand);
        ShowAnyPage();
        Teach(TUTORIALSTARTTYPE.REWARDITEM, type: 2, next: -1);
        Failing(() => GameUIMgr.Inst.CheckTutorial(false)); // the small world has no map
        Player.MySpace = MYSPACE.FieldMap;
        Assert.True(GameUIMgr.Inst.CheckTutorial(false));
        Assert.True(Page != null && GameUIMgr.Inst.IsTutorialing());
        // Showing the gift records nothing: the step is saved when its page is clicked.
        Assert.Empty(Saved);

        // who closes the game here finds the gift again
        GameUIMgr.Inst.ClearUITutorial();
        Frames(2);
        Assert.True(Page == null);
        // The client reads the finished lessons from the server again, as after a new login. The
        // list is still empty, so the next check brings the gift back.
        Player.Tutorial_GetCompleteList();
        GameUIMgr.Inst.CheckTutorial(false);
        Page!.OnClick();
        Frames(2);
        Assert.Equal([Gift], Saved);
        Assert.Equal((true, false), (Page == null, GameUIMgr.Inst.IsTutorialing()));
        // The gift has reached the bag, and the next check finds no lesson left: it cannot be
        // taken twice.
        Assert.Equal(2, Player.GetItemMgr().GetBaseItemClientByItemID(SmallWorld.Spirit)!.ItemCnt);
        Assert.False(GameUIMgr.Inst.CheckTutorial(false));
    }

    [Fact]
    public void What_the_server_does_not_confirm_is_taught_again()
    {
        Enter(SmallWorld.Swordhand);
        ShowAnyPage();
        // the same lesson, but the server has no such step
        Teach(TUTORIALSTARTTYPE.REWARDITEM, type: 2, next: -1).Index = Gift + 1_000_000;
        Player.MySpace = MYSPACE.FieldMap;
        GameUIMgr.Inst.CheckTutorial(false);
        Page!.OnClick();
        Frames(2);
        // The page closes and the player is told, but the step is not entered among the finished
        // ones. That is why the next check shows it again.
        Assert.Equal((true, false, 0),
            (Page == null, GameUIMgr.Inst.IsTutorialing(), GameUIMgr.Inst.ListTutorialClear!.Count));
        Assert.Contains(Words.Of(99997), Box);
        GameUIMgr.Inst.CheckTutorial(false);
        Assert.True(Page != null);
    }

    [Fact]
    public void The_next_word_comes_also_when_its_screen_is_closed_again()
    {
        Enter(SmallWorld.Swordhand);
        ShowAnyPage();
        var last = Teach(TUTORIALSTARTTYPE.NONE, type: 2, next: -1);
        // A step before the known lesson, so that Gift - 1 leads to Gift. Its page names
        // UIPopupInventory as the condition for going on.
        DataMgr.Inst.Add(new TutorialData
        {
            Index = Gift - 1, Tutorial_Type = 2, Start_Condition_Type = TUTORIALSTARTTYPE.FORCEDSTART,
            Class_Limit = CHARACTERCLASS.COMMON, Next_Tutorial_Index = Gift, Time_Scale = 1
        });
        Player.MySpace = MYSPACE.FieldMap;
        GameUIMgr.Inst.CheckTutorial(false);
        Page!.OnClick();
        Frames(2);
        Assert.True(Page == null); // the bag isn't open
        // The bag stays shut, yet within 200 frames the next page comes all the same. Without that
        // the chain would hang on a popup the player may have closed.
        Frames(200);
        Assert.EndsWith($"_{last.Index}", Page!.Node.Name);
    }

    [Fact]
    public void Who_waits_for_the_end_of_a_lesson_hears_of_it_in_any_case()
    {
        Enter(SmallWorld.Swordhand);
        ShowAnyPage();
        int told = 0;
        // With no lesson for this start, the callback runs at once. A caller that waits for it
        // would otherwise be stuck.
        GameUIMgr.Inst.SendMessageTutorialByStartType(TUTORIALSTARTTYPE.UIGAMBLEHAMMER, () => told++);
        Assert.Equal(1, told); // nothing is taught

        Teach(TUTORIALSTARTTYPE.UIGAMBLEHAMMER, type: 3, next: 0);
        GameUIMgr.Inst.IsClearForceTutorial = true;
        Player.MySpace = MYSPACE.FieldMap;
        GameUIMgr.Inst.CheckTutorial(false);
        GameUIMgr.Inst.SendMessageTutorialByStartType(TUTORIALSTARTTYPE.UIGAMBLEHAMMER, () => told++);
        // Now a hint is up and the callback is held back: the count stays at 1 until the hint
        // ends.
        Assert.Equal((1, true), (told, Page != null));
        // the back key ends a hint as a tap does
        Back();
        // The callback has run once more, and the empty box shows that the back key was used up by
        // the hint and did not go on to ask about leaving.
        Assert.Equal((2, ""), (told, Box));
    }
}
