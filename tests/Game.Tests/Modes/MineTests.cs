/*
 * Checks the wording of how long ago a mine was raided, by filling the row's real template with a
 * number of seconds and looking for the expected text among its labels.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game.Tests;

public sealed class MineTests : PlayerTest
{
    /// <summary>
    /// The cases lie on the borders: 3600 seconds still count as 60 minutes, and one more makes an
    /// hour. 172,799 seconds are 47 whole hours, the rest being dropped, and 172,800 are two days.
    /// </summary>
    [Theory]
    [InlineData(30, "1 min")]
    [InlineData(3600, "60 min")]
    [InlineData(3601, "1 h")]
    [InlineData(172_799, "47 h")]
    [InlineData(172_800, "2 d")]
    public void A_raid_was_minutes_hours_or_days_ago(int seconds, string told)
    {
        Resources.Mount(Path.Combine(ContentTests.Root, "content/resources"));
        DataMgr.Inst.Add(new StringData { Index = 112420, NameUS = "{0} min" },
            new StringData { Index = 112419, NameUS = "{0} h" }, new StringData { Index = 111114, NameUS = "{0} d" });
        var raid = Resources.Load<Template>("UI/Controls/Scroll/UIScrollMineUserInfo")!.Instantiate();
        Assert.True(raid.GetComponent<UIScrollMineUserInfo>()!
            .InitAsPlunder(null, CHARACTERCLASS.COMMON, 0, "Joss", 1, 1, seconds));
        Assert.Contains(told, raid.GetComponentsInChildren<Label>().Select(label => label.Text));
    }
}
