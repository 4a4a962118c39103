using System.Numerics;
using System.Runtime.CompilerServices;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game.Tests;

/// <summary>A fight that has begun on an empty plain, with real fighters and a clock of its own.</summary>
public abstract class DuelTest : GameTest
{
    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_pc")]
    static extern ref PC? PlayerOf(InGameMain main);

    protected DuelTest()
    {
        OpenContent();
        Assert.True(DataMgr.Inst.DataLoad());
        RandomNumber.Inst.Seed(1);
        var main = InGameMain.Inst;
        main.Enabled = false; // nobody builds a stage
        (main.IsGameStart, main.IsLull) = (true, false);
    }

    protected static PC Hero(int level = 10, float x = 0, CHARACTERCLASS who = CHARACTERCLASS.LAMBAST)
    {
        var row = DataMgr.Inst.GetPCData(who)!;
        var hero = ResourceMgr.Inst.LoadPC(row.ResourceName, new(x, 0, 0))!;
        hero.InitData(new(row, level), 0, 0, 0);
        for (int slot = 0; slot < 2; slot++)
            hero.GetSkillMgr().AddSpecialSkill(row.DefaultActiveSkillIndex[slot], slot, false);
        hero.CreateAI(false, false);
        StageMgr.Inst.AllyPCList.Add(hero);
        PlayerOf(InGameMain.Inst) = hero;
        hero.SpawnAction();
        Pass(1.5f);
        return hero;
    }

    /// <summary>A monster that only stands there, unless it has its mind.</summary>
    protected static NPC Foe(string kind, float x = 2, int level = 10, bool thinks = false)
    {
        var row = DataMgr.Inst._npcDataTable.First(row => row.CodeName == kind && row.Level == level);
        var foe = ResourceMgr.Inst.LoadNPC("", kind, new(x, 0, 0), Quaternion.Identity, true)!;
        Assert.True(foe.InitData(row.Index));
        StageMgr.Inst.MonsterMgr.Add(foe);
        foe.SpawnAnim();
        if (!thinks) EngineObject.DestroyNow(foe.Node.GetComponent<AINPC>());
        Pass(1.5f);
        return foe;
    }

    protected static void Pass(float seconds, Action? each = null)
    {
        for (float end = Clock.Time + seconds; Clock.Time < end - .001f;)
        {
            each?.Invoke();
            GameLoop.Step(1 / 60f);
            InGameMain.Inst.TimeScaleMgr.Tick();
        }
    }

    protected static void Strike(CommonChar victim, CommonChar attacker, float rate = .01f, bool dot = false) =>
        victim.Node.Send("OnApplyDamage", new DamageInfo
        {
            Attacker = attacker, SkillDmgRate = rate, IsDotDamage = dot,
            ActiveSKillData = new() { RangeType = RANGETYPE.MELEE }
        });

    protected static bool Is(CommonChar who, STATUS status) => GlobalFunction.IsStatus(who.CurStatus, status);
}
