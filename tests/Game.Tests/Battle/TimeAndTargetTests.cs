using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game.Tests;

/// <summary>The pace of a battle, and who stands where.</summary>
public sealed class TimeAndTargetTests : BattleTest
{
    const string EmptyRoom = """
        <StageRoomMgr>
          <StageRoom ref="_stageRoomList" BoxCollider.enabled="false" BoxCollider.size="40 10 10"/>
        </StageRoomMgr>
        """;

    [Fact]
    public void The_slowest_wish_sets_the_pace()
    {
        var time = new TimeScaleMgr();
        int ended = 0;
        void Pass(float seconds) { for (float t = 0; t < seconds - .001f; t += .05f) { Frames(1, .05f); time.Tick(); } }

        time.AddRequestRestore(TIMESCALE_TYPE.Tutorial, 2);
        Assert.Equal(1, Clock.Scale);
        time.RestoreRequestRestore(TIMESCALE_TYPE.Tutorial);
        time.AddRequestRestore(TIMESCALE_TYPE.Tutorial, .5f);
        time.AddRequestRestore(TIMESCALE_TYPE.Tutorial, .2f); // the first one stands
        time.AddRequestRestore(TIMESCALE_TYPE.None, 0);
        Assert.Equal(.5f, Clock.Scale);

        // a stop holds the count of all others
        time.AddDurationRestore(.3f, 1, () => ended++);
        time.AddRequestRestore(TIMESCALE_TYPE.Pause, 0);
        time.AddRequestRestore(TIMESCALE_TYPE.Pause, 0);
        Pass(3);
        Assert.Equal((0, 0), (Clock.Scale, ended));
        time.RestoreRequestRestore(TIMESCALE_TYPE.Pause);
        Pass(.9f);
        Assert.Equal((.3f, 0), (Clock.Scale, ended));
        Pass(.15f);
        Assert.Equal((.5f, 1), (Clock.Scale, ended));
        time.RestoreRequestRestore(TIMESCALE_TYPE.Tutorial);

        // the end of a battle: one real second at a tenth, then what is left of the other
        time.AddDurationRestore(.1f, 1, null);
        time.AddDurationRestore(.5f, 1.5f, null);
        Pass(.95f);
        Assert.Equal(.1f, Clock.Scale);
        Pass(.15f);
        Assert.Equal(.5f, Clock.Scale);
        Pass(1.2f);
        Assert.Equal(.5f, Clock.Scale);
        Pass(.25f);
        Assert.Equal(1, Clock.Scale);

        time.AddDurationRestore(0, 1, () => ended++);
        time.InitTimeScale();
        Pass(2);
        Assert.Equal((1, 1), (Clock.Scale, ended));
    }

    [Fact]
    public void Searches_find_the_living_nearest_first()
    {
        Fight(EmptyRoom);
        int mobs = Main.NPCLayerNumber, all = Main.AllLayerNumber;
        Assert.Null(Stage.FindTargetInRange(mobs, Vector3.Zero, 99));
        Hero.Node.Position = new(-2, 0, 0);
        NPC far = Put(new(5, 0, 0)), near = Put(new(2, 0, 0)), twin = Put(new(2, 0, 0)), dead = Put(new(1, 0, 0));
        dead.CurLife = 0;

        var found = Stage.FindTargetInRange(mobs, Vector3.Zero, 5)!;
        Assert.Equal(5, found[^1].Distance);
        Assert.Equal([near, twin, far], found.OrderBy(target => target.Distance).Select(target => target.Obj));
        Assert.Equal(3, Stage.FindTargetInRange(all, Vector3.Zero, 5)!.Count); // monsters only
        Assert.Null(Stage.FindTargetInRange(Main.EnemyPCLayerNumber, Vector3.Zero, 99));
        Assert.Equal(Hero, Stage.FindTargetInRange(Main.PCLayerNumber, Vector3.Zero, 99)!.Single().Obj);

        // nearest: strictly nearer, the first of equals, a monster before an ally
        Assert.Null(Stage.FindNearestTarget(mobs, Vector3.Zero, 2));
        Assert.Equal(near, Stage.FindNearestTarget(all, Vector3.Zero, 2.1f));
        Assert.Equal(Hero, Stage.FindNearestTargetInSameDir(all, Vector3.Zero, -Vector3.UnitX, 9));

        // a missile inside a body doesn't hit it; from outside it reaches the skin
        Assert.Null(Stage.FindTargetByProjectile(mobs, far.CharCollider.Bounds.Center, .5f));
        var struck = Stage.FindTargetByProjectile(all, new(0, .6f, 0), 1.7f)!;
        Assert.Equal([1.6f, 1.6f, 1.7f], struck.Select(target => MathF.Round(target.Distance, 2)));
        Assert.Equal(Hero, struck[^1].Obj);

        Assert.True(Stage.MonsterMgr.FindNearestHorizontalTarget(out var side, new(4, 0, 0), .5f, 9, 1));
        Assert.Equal(far, side);
        Assert.False(Stage.MonsterMgr.FindNearestHorizontalTarget(out _, new(4, 0, 0), .7f, 9, 1));

        var box = new Node("Box") { Position = new(5, 0, 0) }.AddComponent<BoxCollider>();
        box.Size = new(2 * 2.6f, 1, 1);
        Assert.Equal([far, near, twin], Stage.FindTargetInCollider(mobs, box, new(5, 0, 0), true)!
            .Select(target => target.Obj).OrderBy(o => o == far ? 0 : o == near ? 1 : 2));
    }

    [Fact]
    public void Things_break_after_enough_blows()
    {
        Fight(EmptyRoom);
        var node = new Node("Jar") { Position = new(3, 0, 0) };
        node.AddComponent<BoxCollider>();
        node.AddComponent<EnvObjectBreakable>();
        Frames(1);
        var blow = new DamageInfo { Attacker = Hero, SkillDmgRate = 1 };
        EnvObjectBreakable.HitAll(new(new(9, 0, 0), Vector3.One), blow);
        EnvObjectBreakable.HitAll(new(new(3, 0, 0), Vector3.One), blow);
        Frames(1);
        Assert.False(node.IsDestroyed);
        EnvObjectBreakable.HitAll(new(new(3, 0, 0), Vector3.One), blow);
        Frames(1);
        Assert.True(node.IsDestroyed);
    }

    [Fact]
    public void An_effect_goes_back_after_its_time_or_when_it_is_broken_off()
    {
        Fight(EmptyRoom);
        Write("Effects/flare", """<EffectObject _DestroyAfterTime="1"/>""");
        Resources.Mount(Path.GetDirectoryName(Path.GetDirectoryName(FileOf("Effects/flare")))!);
        var template = Resources.Load<Template>("Effects/flare")!;
        var monster = Put(new(3, 0, 0));
        var effect = ResourceMgr.Inst.LoadParticle(template, monster, null, true)!;
        effect.StartCountAutoDestroy(0);
        Frames(50);
        Assert.True(effect.Node.ActiveSelf);
        Frames(20);
        Assert.False(effect.Node.ActiveSelf);

        var again = ResourceMgr.Inst.LoadParticle(template, monster, null, true)!;
        Assert.Same(effect, again);
        again.Cancel();
        Assert.False(again.Node.ActiveSelf);
    }
}
