using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game.Tests;

/// <summary>The tooltips from their authored templates, over the small world's tables.</summary>
public sealed class TooltipTests : PlayerTest
{
    static GameUIMgr Ui => GameUIMgr.Inst;
    static T Dialog<T>() where T : Component => Ui.Node.GetComponentInChildren<T>(includeInactive: true)!;

    public TooltipTests()
    {
        Resources.Mount(Path.Combine(ContentTests.Root, "content/resources"));
        Texts.Source = id => $"text {id} {{0}}";
        new Node("Interface").AddComponent<UIRoot>();
        Ui.UpdateRootParent();
        Player.MySpace = MYSPACE.FieldMap;
    }

    public override void Dispose()
    {
        Texts.Source = id => DataMgr.Inst.GetStringNameData(id);
        base.Dispose();
    }

    [Fact]
    public void Running_events_show_what_they_give_and_how_long()
    {
        Ui.ShowUITooltipBuff();
        Assert.Null(Dialog<UITooltipBuff>());
        DataMgr.Inst._eventDataTable.Clear();
        foreach (int index in new[] { 1001, 1002 })
            DataMgr.Inst._eventDataTable.Add(new() { Index = index, StringIndex = index });
        LobbyInfo.General_CityInfo =
            new() { mListBuff = [new() { mEventID = 1002, mBuffValue = 1.5f, mRemainTime = 5400 }] };
        Ui.ShowUITooltipBuff();
        Assert.Equal(["text 1002 50", "01:30"],
            Dialog<UITooltipBuff>().Node.GetComponentsInChildren<Label>().Select(label => label.Text));
        Assert.Equal(["00:02", "01:00"], new[] { 90, 3599 }.Select(UITooltipBuff.RemainingTime));
        Dialog<UITooltipBuff>().OnClick_Exit();
        Player.MySpace = MYSPACE.InGame;
        Ui.ShowUITooltipBuff();
        Assert.False(Dialog<UITooltipBuff>().Node.ActiveSelf);
    }

    [Fact]
    public void One_achievement_is_named_at_a_time()
    {
        AchievementInfo_Client Done(int text) => new() { Info = new(), Data = new() { StringIndex = text } };
        Ui.ShowUITooltipAchievementNamePlate(Done(1));
        Ui.ShowUITooltipAchievementNamePlate(Done(2));
        Assert.True(Ui.IsShowUITooltipAchievementNamePlate());
        Assert.Equal("text 1 {0}", Dialog<UITooltipAchievementNamePlate>().Node.GetComponentInChildren<Label>()!.Text);
        Frames(220);
        Assert.False(Ui.IsShowUITooltipAchievementNamePlate());
        Ui.ShowUITooltipAchievementNamePlate(Done(3));
        Frames(2);
        Assert.Equal(("text 3 {0}", 1f),
            (Dialog<UITooltipAchievementNamePlate>().Node.GetComponentInChildren<Label>()!.Text,
                Dialog<UITooltipAchievementNamePlate>().Node.GetComponent<Panel>()!.Alpha));
    }

    [Fact]
    public void Levels_gained_together_are_shown_one_after_another()
    {
        NetModule.ServerPort = 1;
        int left = 1, finished = 0;
        bool Next()
        {
            if (left-- == 0) return false;
            Ui.ShowUITooltipLevelUp(3, Next, 0, () => finished++);
            return true;
        }
        Ui.ShowUITooltipLevelUp(2, Next, 0, () => finished++);
        Dialog<UITooltipLevelUp>().OnClick_Confirm();
        Assert.True(Ui.IsShowUITooltipLevelUp());
        Assert.Equal(0, finished);
        Dialog<UITooltipLevelUp>().OnClick_Confirm();
        Assert.Equal((false, 1), (Ui.IsShowUITooltipLevelUp(), finished));
        Assert.DoesNotContain(Ui.Node.Children,
            child => child.Template?.Name == "UIPopupBackground" && child.ActiveSelf);
    }
}
