using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game.Tests;

public sealed class TrialPopup : BasePopup
{
    public static readonly List<string> Log = [];
    public override void OnClick_Exit()
    {
        Log.Add($"exit {Node.Name}");
        if (ParentPopup != null) ParentPopup.CloseChildPopup(this);
        IsClosed = true;
    }
    void Hear() => Log.Add($"hears {Node.Name}");
}

public sealed class TrialPage : BasePage
{
    public readonly List<string> Log = [];
    public override void InitOnCreate() => Log.Add("made");
    public override void OnEnterScene() => Log.Add("enter");
    public override void OnExitScene() => Log.Add("exit");
}

/// <summary>Pages and popups as the lobby uses them.</summary>
public sealed class WindowTests : GameTest
{
    readonly string folder = Directory.CreateTempSubdirectory("windows").FullName;
    readonly Node parent;

    public WindowTests()
    {
        TrialPopup.Log.Clear();
        Directory.CreateDirectory(Path.Combine(folder, "UI/Lobby/Popup"));
        Directory.CreateDirectory(Path.Combine(folder, "UI/Lobby/Page"));
        File.WriteAllText(Path.Combine(folder, "UI/Lobby/Popup/TrialPopup.xml"), "<TrialPopup add=\"Panel\" x=\"5\"/>");
        File.WriteAllText(Path.Combine(folder, "UI/Lobby/Page/TrialPage.xml"),
            "<TrialPage add=\"Panel\" Panel.depth=\"7\" x=\"5\"/>");
        Resources.Mount(Path.Combine(ContentTests.Root, "content/resources"));
        Resources.Mount(folder);
        parent = new Node("Windows", new Node("Interface").AddComponent<UIRoot>().Node);
        UIWndMgr.Inst.Initialize(parent);
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Popups_are_made_once_and_children_as_often_as_they_are_open()
    {
        var windows = UIWndMgr.Inst;
        Assert.False(windows.IsShowPopup("TrialPopup"));
        var popup = windows.GetBasePopup("TrialPopup")!;
        Assert.False(popup.Node.ActiveSelf);
        popup.IsClosed = false;
        Assert.True(windows.IsShowPopup("TrialPopup"));
        Assert.Same(popup, windows.GetBasePopup("TrialPopup"));

        var first = windows.GetBaseChildPopup("TrialPopup")!;
        first.IsClosed = false;
        var second = windows.GetBaseChildPopup("TrialPopup")!;
        Assert.NotSame(first, second);
        first.IsClosed = true;
        Assert.Same(first, windows.GetBaseChildPopup("TrialPopup"));
    }

    [Fact]
    public void The_back_key_closes_the_last_child_first()
    {
        var windows = UIWndMgr.Inst;
        var popup = windows.GetBasePopup("TrialPopup")!;
        foreach (string name in new[] { "a", "b" })
        {
            var child = windows.GetBaseChildPopup("TrialPopup")!;
            child.Node.Name = name;
            child.IsClosed = false;
            popup.OpenChildPopup(child);
        }
        popup.SendMessageToChildAll("Hear");
        for (int i = 0; i < 3; i++) popup.Node.Send("OnClick_BackButton");
        Assert.Equal(["hears b", "hears a", "exit b", "exit a", "exit TrialPopup"], TrialPopup.Log);
    }

    [Fact]
    public void A_tap_beside_a_popup_closes_it_and_its_ground_is_used_again()
    {
        var popup = UIWndMgr.Inst.GetBasePopup("TrialPopup")!;
        popup.UnLoadBackground();
        popup.LoadBackground(300);
        var ground = parent.Children.First(child => child != popup.Node);
        Assert.Equal(300, ground.GetComponent<Panel>()!.Depth);
        ground.GetComponentInChildren<Button>()!.Clicked.Invoke();
        Assert.Equal(["exit TrialPopup"], TrialPopup.Log);
        popup.UnLoadBackground();
        Assert.False(ground.ActiveInHierarchy);
        popup.LoadBackground(400);
        Assert.Contains(ground, parent.Children);
    }

    [Fact]
    public void A_page_takes_its_depth_only_when_it_is_shown_anew()
    {
        var page = (TrialPage)UIWndMgr.Inst.GetBasePage("TrialPage")!;
        BasePage.Show(page.Node, true, 30);
        BasePage.Show(page.Node, true, 50);
        Assert.Equal((30, 0f), (page.Depth, page.Node.LocalPosition.X));
        BasePage.Show(page.Node, false, 1);
        Assert.Equal((7, false), (page.Depth, page.Node.ActiveSelf));
        Assert.Equal(["made", "enter", "exit"], page.Log);
    }
}
