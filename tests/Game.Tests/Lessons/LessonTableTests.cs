/*
 * Checks the tutorial table and page templates that ship with the game, not made-up ones. The
 * constructor opens the real content and loads the tables, and both tests then walk over the same
 * list of steps. One loads each step's page and looks up the names it refers to, in the templates'
 * text or by reflection. The other groups the steps into lessons and checks how they start,
 * continue and are saved.
 */
using System.Reflection;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game.Tests;

/// <summary>The authored lessons: each step has a page, each page finds what it points at,
/// and nobody is taught in circles.</summary>
public sealed class LessonTableTests : GameTest
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly string screens = Path.Combine(ContentTests.Root, "content/resources");
    readonly List<TutorialData> steps;

    public LessonTableTests()
    {
        OpenContent();
        Assert.True(DataMgr.Inst.DataLoad());
        steps = DataMgr.Inst.GetTutorialDataList();
    }

    [Fact]
    public void Each_page_points_at_things_that_exist()
    {
        // The text of the templates is joined into one string, in which names are then sought as
        // plain text.
        string templates = string.Concat(Directory.EnumerateFiles(screens, "*.xml", SearchOption.AllDirectories)
            .Select(File.ReadAllText));
        // Faults are gathered and compared at the end, so one run reports them all.
        var faults = new List<string>();
        foreach (var step in steps)
        {
            var page = Resources.Load<Template>($"UITutorial/UITutorialPageInfo_{step.Index}")?.Instantiate()
                .GetComponent<UITutorialPageInfo>();
            if (page == null) { faults.Add($"{step.Index} has no page"); continue; }
            // A target may read "a in b", and then both parts have to exist.
            foreach (string name in page.Target.SelectMany(target => target.Split(" in ")))
                if (!Exists(name)) faults.Add($"{step.Index}: there is no {name}");
            if (page.NextTutoCondition is { Length: > 0 } popup && !Resources.Has<Template>($"UI/Lobby/Popup/{popup}"))
                faults.Add($"{step.Index}: there is no {popup}");
        }
        Assert.Equal([], faults);

        // A name with exactly one dot is a class and its member. Anything else must be "Close", a
        // name attribute or an element's tag. The tag is sought with a space after it, so an
        // element without attributes is not found by it.
        bool Exists(string name) => name.Split('.') is [var owner, var member]
            ? Has(typeof(UITutorial).Assembly.GetType($"Brightmere.Game.{owner}"), member)
            : name == "Close" || templates.Contains($"name=\"{name}\"") || templates.Contains($"<{name} ");

        // Reflection does not return the private members of base classes, hence the climb through
        // the base types. An unknown class arrives as null and counts as missing.
        static bool Has(Type? type, string member) =>
            type is not null && (type.GetMember(member, Any).Length > 0 || Has(type.BaseType, member));
    }

    [Fact]
    public void Each_lesson_can_be_begun_ended_and_saved()
    {
        // The thousands of the index name the lesson: 2001 and 2014 both belong to lesson 2.
        foreach (var lesson in steps.GroupBy(step => step.Index / 1000))
        {
            var (first, last) = (lesson.MinBy(step => step.Index)!, lesson.MaxBy(step => step.Index)!);
            Assert.True(first.Start_Condition_Type != TUTORIALSTARTTYPE.NONE, $"nothing starts {first.Index}");
            Assert.True(lesson.Key == 1 || last.Save_Type > 0, $"the lesson {lesson.Key} is never over");
            foreach (var step in lesson)
            {
                // A step of type NONE or FORCEDCOMPLETE does not start by itself, so another step
                // has to name it as its next.
                bool isReached =
                    step.Start_Condition_Type is not (TUTORIALSTARTTYPE.NONE or TUTORIALSTARTTYPE.FORCEDCOMPLETE)
                        || steps.Exists(before => before.Next_Tutorial_Index == step.Index);
                Assert.True(isReached, $"nothing leads to {step.Index}");
            }
        }
        // all that is obligatory ends in the lobby
        Assert.Equal(0, steps.Single(step => step.Next_Tutorial_Index == -1).Scene_Type);
        var awaited = steps.Where(step => step.Start_Condition_Type == TUTORIALSTARTTYPE.OPENPOPUP)
            .Select(UITutorial.KeyOf).ToList();
        // Two lessons that wait for the same popup would have the same key, and Distinct would
        // shorten the list.
        Assert.Equal(awaited.Distinct(), awaited);
    }
}
