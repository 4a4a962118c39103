/*
 * Tests the group of stars that shows how well a battle went, using the real template from the
 * content folder. Stars can be set at once or played in one after another, and lit ones are
 * counted by the name of their art.
 */
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game.Tests;

public sealed class StarTests : GameTest
{
    readonly UIStarGroup stars;

    public StarTests()
    {
        Resources.Mount(Path.Combine(ContentTests.Root, "content/resources"));
        stars = Resources.Load<Template>("UI/Controls/StarGroup")!.Instantiate().GetComponent<UIStarGroup>()!;
    }

    int Lit => stars.Node.GetComponentsInChildren<Sprite>().Count(sprite => sprite.Art == "mark_star");

    /// <summary>
    /// Numbers outside 0 to 3 are drawn to the nearest end.
    /// </summary>
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(2, 2)]
    [InlineData(9, 3)]
    public void As_many_stars_shine_as_were_won(int won, int lit)
    {
        stars.ShowStar(won);
        Assert.Equal(lit, Lit);
    }

    [Fact]
    public void Won_stars_arrive_one_by_one_and_then_tell()
    {
        bool told = false;
        stars.PlayStar(2, () => told = true);
        // Counted from the start, no star is lit after 20 frames, one after 35, and both after 85,
        // when the callback has also come.
        Frames(20);
        Assert.Equal((0, false), (Lit, told));
        Frames(15);
        Assert.Equal((1, false), (Lit, told));
        Frames(50);
        Assert.Equal((2, true), (Lit, told));

        told = false;
        stars.PlayStar(4, () => told = true);
        Frames(35);
        Assert.True(told);
        told = false;
        // With nothing to play, the callback comes within the call and the group is hidden.
        stars.PlayStar(0, () => told = true);
        Assert.Equal((true, false), (told, stars.Node.ActiveSelf));
    }

    [Fact]
    public void The_times_are_told_in_minutes_and_seconds()
    {
        // Seconds aren't padded: 125 is 2 minutes and 5 seconds.
        stars.SetClearTime(125, 60);
        Assert.Equal(["2'5\"", "1'0\""], stars.Node.GetComponentsInChildren<Label>().Select(label => label.Text));
    }
}
