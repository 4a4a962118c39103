using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game.Tests;

/// <summary>When effects and movements end and whom they tell, and what drop-downs and sliders report.</summary>
public sealed class ControlTests : GameTest
{
    readonly Node root = new("Interface");
    public ControlTests() => root.AddComponent<UIRoot>();

    /// <summary>An object as a template would make it.</summary>
    T FromXml<T>(string xml) where T : Component
    {
        string folder = Directory.CreateTempSubdirectory("controls").FullName;
        File.WriteAllText(Path.Combine(folder, "thing.xml"), xml);
        Resources.Mount(folder);
        var template = Assert.IsType<XmlTemplate>(Resources.Load<Template>("thing"));
        Resources.Forget<Template>("thing");
        Directory.Delete(folder, recursive: true);
        Assert.Empty(template.Problems);
        return template.Instantiate(root).GetComponent<T>()!;
    }

    [Fact]
    public void An_effect_tells_of_its_end_once_and_only_for_its_last_play()
    {
        var effect = FromXml<ExUIEffect>("""
            <ExUIEffect _duration="0.5" active="false">
              <UIFXStuff ref="_fx" delay-time="0.2" add="ParticleControlComp"/>
            </ExUIEffect>
            """);
        int first = 0, second = 0;
        effect.Play(() => first++);
        Frames(20);
        effect.Play(() => second++);
        Frames(25);
        Assert.Equal((0, 0, true), (first, second, effect.Node.ActiveSelf));
        Clock.Scale = 0; // the game stands still, and so does the effect
        Frames(60);
        Assert.Equal(0, second);
        Clock.Scale = 1;
        Frames(10);
        Assert.Equal((0, 1, false), (first, second, effect.Node.ActiveSelf));
        effect.Play(() => second++);
        effect.Stop();
        Frames(60);
        Assert.Equal((1, false), (second, effect.Node.ActiveSelf));
    }

    [Fact]
    public void Steps_run_after_each_other_or_alone()
    {
        var steps = FromXml<UISequenceTweenEvent>(
            """<UISequenceTweenEvent _listEventData="Position 100 0 0 0.5 Linear, Scale 2 2 2 0.5"/>""");
        int ends = 0;
        steps.Begin(2, () => ends++);
        Frames(60);
        Assert.Equal(0, ends);
        steps.SequentiallyBegin(() => ends++);
        Frames(15);
        Assert.Equal(50, steps.Node.LocalPosition.X, 4f);
        Frames(40);
        Assert.Equal((100f, 0), (steps.Node.LocalPosition.X, ends));
        Frames(10);
        Assert.Equal((2f, 1), (steps.Node.LocalScale.X, ends));
    }

    [Fact]
    public void A_clip_starts_effects_and_leaves_the_pose_that_was_asked_for()
    {
        var player = FromXml<UIAnimEffContainer>("""
            <UIAnimEffContainer add="Animation" ref="_animation">
              <Node name="card"/>
              <ExUIEffect ref="_effectList" active="false" _duration="9"/>
              <ExUIEffect name="b" ref="_effectList" active="false" _duration="9"/>
            </UIAnimEffContainer>
            """);
        var card = player.Node.Child("card")!;
        var effects = player.Node.GetComponentsInChildren<ExUIEffect>(includeInactive: true);
        player.Node.GetComponent<Animation>()!.States.Add(new NodeClip("grow", .5f)
        {
            Tracks = [new("card", NodeValue.X, AnimationCurve.Linear(0, 10, .5f, 60))],
            Events = [new(.1f, "AnimEvent", 0f), new(.2f, "AnimEvent", 1f), new(.3f, "AnimEvent", 7f)]
        });
        player.ExceptEffectList.Add(effects[1]);
        int ends = 0;
        Assert.Equal(.5f, player.Play("grow", () => ends++, revertAnim: false));
        Frames(35);
        Assert.Equal((1, 60f, true, false),
            (ends, card.LocalPosition.X, effects[0].Node.ActiveSelf, effects[1].Node.ActiveSelf));
        player.Play("grow", () => ends++, revertAnim: true);
        Frames(10);
        player.ForceStop("grow");
        player.ForceStop("grow");
        Frames(60);
        Assert.Equal((2, 10f), (ends, card.LocalPosition.X));
    }

    [Fact]
    public void A_card_turns_and_a_mark_blinks()
    {
        var card = FromXml<UIFlipAnimation>(
            """<UIFlipAnimation><Node name="a" ref="_firstObj"/><Node name="b" ref="_secondObj"/></UIFlipAnimation>""");
        var (a, b) = (card.Node.Child("a")!, card.Node.Child("b")!);
        Frames(1);
        card.SecondPage(false);
        Frames(3);
        Assert.True(a.LocalScale.X < 1 && a.ActiveSelf);
        card.SecondPage(false);
        Frames(15);
        Assert.Equal((false, true, Vector3.One), (a.ActiveSelf, b.ActiveSelf, b.LocalScale));
        card.FirstPage(false);
        Frames(2);
        card.Node.SetActive(false); // hidden half-way it has turned
        Assert.Equal((true, false, Vector3.One), (a.ActiveSelf, b.ActiveSelf, b.LocalScale));

        var mark = FromXml<UIBlinkSprite>("""<UIBlinkSprite add="Sprite"/>""");
        mark.Blink(2);
        Frames(60 * 3);
        Assert.True(mark.Node.ActiveSelf);
        Frames(15);
        Assert.False(mark.Node.ActiveSelf);
    }

    [Fact]
    public void Drop_downs_tell_what_was_chosen()
    {
        var items = FromXml<ExItemSortType>("""<ExItemSortType on-change="OnChangeSortType"/>""");
        var told = new List<SORT_TYPE>();
        items.Init(1, told.Add);
        items.Index = 3;
        Assert.Equal([SORT_TYPE.StarGrade_Descending, SORT_TYPE.Level_Descending], told);
        Assert.Equal(SORT_TYPE.Level_Descending, items.CurSortType);
        items.Init(0, null);
        Assert.Equal(SORT_TYPE.Level_Descending, items.CurSortType);

        var friends = FromXml<ExFriendSortType>("<ExFriendSortType/>");
        Assert.Equal(SORT_TYPE.MetaInfo_Ascending, friends.GetCurSortType());
        friends.Init(12, SORT_TYPE.Attack_Ascending);
        Assert.Equal(SORT_TYPE.Connection_Descending, friends.GetCurSortType());
        friends.Init(-1, SORT_TYPE.Attack_Ascending);
        Assert.Equal(SORT_TYPE.Attack_Ascending, friends.GetCurSortType());
    }

    [Fact]
    public void A_bar_of_levels_wraps_and_buttons_fold_out_in_a_row()
    {
        var bar = FromXml<ExSlider>("<ExSlider/>");
        int ends = 0, wraps = 0;
        float last = 0;
        bar.OnRun(2.3f, 4.6f, 1, () => ends++);
        while (ends == 0)
        {
            Frames(1);
            bar.UpdateBar();
            if (bar.Value < last) wraps++;
            last = bar.Value;
        }
        Assert.Equal((2, 4.6f), (wraps, bar.RealValue));
        Assert.Equal(.6f, bar.Value, .0001f);

        var spread = FromXml<ExUISpreadTrigger>("""
            <ExUISpreadTrigger>
              <Node name="a" ref="_goSubObjects" TweenPosition.duration="0.1"/>
              <Node name="b" ref="_goSubObjects" TweenPosition.duration="0.1"/>
              <Node name="c" ref="_goSubObjects" TweenPosition.duration="0.1"/>
              <Node name="d" ref="_goSubObjects" TweenPosition.duration="0.1"/>
            </ExUISpreadTrigger>
            """);
        spread.HideButton("b", false, false);
        spread.Go(true);
        Frames(10);
        var buttons = spread.Node.Children;
        Assert.Equal([-150f, 0, 0, 150], buttons.Select(b => b.LocalPosition.X));
        Assert.Equal([true, false, true, true], buttons.Select(b => b.ActiveSelf));
        spread.Go(false);
        Frames(10);
        Assert.All(buttons, b => Assert.False(b.ActiveSelf));
    }

    [Fact]
    public void Sorted_cells_stack_without_gaps()
    {
        var list = FromXml<UISortedList>("""
            <UISortedList>
              <UIGameAbilitySimpleInfo name="c" ref="ItemList" sort-index="3" sort-length="100"/>
              <UIGameAbilitySimpleInfo name="x" ref="ItemList" sort-index="2" sort-length="999" active="false"/>
              <UIGameAbilitySimpleInfo name="a" ref="ItemList" sort-index="1" sort-length="100"/>
              <UIGameAbilitySimpleInfo name="b" ref="ItemList" sort-index="2" sort-length="50"/>
            </UISortedList>
            """);
        list.Sort();
        Assert.Equal([0f, -75, -150], new[] { "a", "b", "c" }.Select(name => list.Node.Child(name)!.LocalPosition.Y));
    }
}
