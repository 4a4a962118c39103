using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game.Tests;

/// <summary>An empty battle ground with the game's own content, where heroes and monsters stand and wait
/// for a blow.</summary>
public abstract class FightTest : GameTest
{
    protected FightTest()
    {
        OpenContent();
        Assert.True(DataMgr.Inst.DataLoad());
        Clear();
    }

    /// <summary>Begins a new fight.</summary>
    protected static void Clear()
    {
        foreach (var root in Scenes.Roots.ToArray()) EngineObject.DestroyNow(root);
        Clock.Scale = 1; // a death slows it
        StageMgr.Inst.AllyPCList.Clear();
        _ = ObjectPool.Inst;
        (InGameMain.Inst.IsLull, InGameMain.Inst.IsGameStart) = (false, true);
        RandomNumber.Inst.Seed(7);
    }

    protected static PC Hero(CHARACTERCLASS who, int level = 30)
    {
        var row = DataMgr.Inst.GetPCData(who)!;
        var hero = ResourceMgr.Inst.LoadPC(row.ResourceName, Vector3.Zero)!;
        hero.InitData(new(row, level), 0, 0, 0);
        hero.Node.SetActive(true);
        hero.ViewRight();
        hero.SetCommonStatusAsIdle();
        StageMgr.Inst.AllyPCList.Add(hero);
        return hero;
    }

    /// <summary>A monster without a will that bears much.</summary>
    protected static NPC Foe(float x, float z = 0, int id = 101060)
    {
        var row = DataMgr.Inst.GetNPCData(id)!;
        var foe = ResourceMgr.Inst.LoadNPC(row.ContentPackName, row.CodeName, new(x, 0, z), Quaternion.Identity, true)!;
        Assert.True(foe.InitData(id));
        foe.Node.SetActive(true);
        foe.CurLife = 1e9f;
        foe.SetCommonStatusAsIdle();
        foe.Initialized = true;
        StageMgr.Inst.MonsterMgr.Add(foe);
        return foe;
    }

    protected static void Run(float seconds) => Frames((int)MathF.Round(seconds * 60));
}
