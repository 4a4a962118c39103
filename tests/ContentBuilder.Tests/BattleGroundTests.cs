/*
 * Checks that the battle grounds carry different ware strings of limited length and letter count,
 * and that the breakable things on one finished forest ground leave each other room along X.
 */
using System.Numerics;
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

    [Fact]
    public void Crates_and_heaps_do_not_stand_in_each_other()
    {
        var ground = Site.Battle(Forest.Region, 9).Finish();
        // Sweeps from left to right: a turned mesh must begin no more than .001 before the right
        // edge of the thing before it. The lowest float lets the first one pass.
        float free = float.MinValue;
        foreach (var thing in ground.Things.Where(thing => thing.Breaks).OrderBy(thing => thing.At.X))
        {
            var turn = Matrix4x4.CreateRotationY(thing.Degrees * MathF.PI / 180);
            var across = ground.ThingMeshes[thing.Mesh].Vertices
                .Select(v => Vector3.Transform(v.Pos, turn).X).ToArray();
            Assert.True(thing.At.X + across.Min() > free - .001f);
            free = thing.At.X + across.Max();
        }
    }
}
