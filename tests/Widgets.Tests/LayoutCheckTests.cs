using Brightmere.Engine;

namespace Brightmere.Widgets.Tests;

public sealed class LayoutCheckTests : WidgetTest
{
    Label Say(string text, float x, float y, Node? parent = null)
    {
        var label = Add<Label>(parent ?? Root.Node, text, x, y, 0, 0);
        label.Text = text;
        return label;
    }

    [Fact]
    public void Mistakes_are_named_and_what_lies_apart_or_hidden_is_none()
    {
        Say("Attack", 0, 0);
        Say("Defence", 0, 60);
        Say("hidden", 0, 0).Node.SetActive(false);
        Say("popup", 0, 0, AddPanel(Root.Node, "popup", 5).Node);
        Say("cut away", 0, 0, AddPanel(Root.Node, "list", 0, new(300, 300, 10, 10)).Node);
        Assert.Empty(LayoutCheck.Faults(Root));
        Say("8,462", 12, 4);
        Say("lost", 630, -200);
        var tiny = Say("a long line in a narrow place", -300, 200);
        (tiny.Width, tiny.Height, tiny.Wrap) = (60, 20, false);
        Add<Button>(Root.Node, "buy", -300, -200);
        Add<Button>(Root.Node, "sell", -220, -200);
        string faults = string.Join("\n", LayoutCheck.Faults(Root));
        Assert.Equal(4, faults.Split('\n').Length);
        foreach (string part in (string[])["\"Attack\" and \"8,462\" overlap", "\"lost\" reaches",
            "narrow place\" has letters of only", "buy and sell overlap by 20 x 40"])
            Assert.Contains(part, faults);
    }
}
