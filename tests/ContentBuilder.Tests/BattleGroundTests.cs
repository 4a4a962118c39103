using Brightmere.ContentBuilder.Places;

namespace Brightmere.ContentBuilder.Tests;

public sealed class BattleGroundTests
{
    /// <summary>Letters from gate to gate.</summary>
    const int Long = 34;

    [Fact]
    public void Each_battle_ground_is_strewn_in_its_own_way()
    {
        var grounds = Regions.All.SelectMany(region => region.Spots).ToArray();
        Assert.Distinct(grounds.Select(ground => ground.Wares));
        Assert.All(grounds, ground =>
        {
            Assert.InRange(ground.Wares.Length, 1, Long);
            Assert.InRange(ground.Wares.Count(char.IsLetter), 5, 14);
        });
    }
}
