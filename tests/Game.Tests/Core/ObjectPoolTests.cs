using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game.Tests;

public class ObjectPoolTests : GameTest
{
    readonly CodeTemplate spark = new("spark", _ => { });

    [Fact]
    public void A_recycled_object_comes_back_at_its_new_place()
    {
        spark.CreatePool();
        var first = spark.Spawn(new Vector3(1, 2, 3))!;
        first.SetParent(new Node("hand"));
        first.Recycle();
        Assert.Equal((1, false, ObjectPool.Inst.Node), (spark.Count(), first.ActiveSelf, first.Parent));
        var fresh = spark.Spawn(recycle: false)!;
        Assert.NotSame(first, fresh);
        Assert.Same(first, spark.Spawn(new Vector3(4, 5, 6)));
        Assert.Equal((0, true, null, new Vector3(4, 5, 6)),
            (spark.Count(), first.ActiveSelf, first.Parent, first.Position));
        fresh.Recycle();
        Assert.Equal(1, spark.Count());
    }

    [Fact]
    public void Without_a_pool_or_after_clearing_it_recycling_destroys()
    {
        var loose = spark.Spawn()!;
        loose.Recycle();
        spark.CreatePool();
        var (held, parked, lost) = (spark.Spawn()!, spark.Spawn()!, spark.Spawn()!);
        parked.Recycle();
        lost.Recycle();
        EngineObject.DestroyNow(parked);
        Assert.Equal(2, spark.Count());
        Assert.Same(lost, spark.Spawn());
        lost.Recycle();
        ObjectPool.Inst.Clear();
        Assert.True(lost.IsDestroyed && spark.Count() == 0);
        held.Recycle();
        Frames(1);
        Assert.True(loose.IsDestroyed && held.IsDestroyed);
    }
}
