using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game.Tests;

/// <summary>Two heroes meet by the arena's rules.</summary>
public sealed class DuellistTests : DuelTest
{
    public DuellistTests() => GameMgr.Inst.StageType = STAGE_TYPE.PVP_PERSONAL;

    static PC Echo(CHARACTERCLASS who, float x = 1.2f)
    {
        var main = InGameMain.Inst;
        var row = DataMgr.Inst.GetPCData(who)!;
        var echo = ResourceMgr.Inst.LoadPC(row.ResourceName, new(x, 0, 0))!;
        echo.Node.SetLayer(main.EnemyPCLayerNumber);
        echo.InitData(new(row, 30) { Relation = RELATION_TYPE.Enemy }, 0, 0, 0);
        StageMgr.Inst.EnemyPCList.Add(echo);
        echo.SpawnAction();
        Pass(1.5f);
        return echo;
    }

    static int Skill(string name) => DataMgr.Inst._activeSkillDataTable.Find(row => row.CodeName == name)!.Index;

    /// <summary>Its target lies at the end of a slash, but not if a blow has ended that before.</summary>
    [Theory]
    [InlineData(CHARACTERCLASS.REAPER, "reaper_moon_arc", false)]
    [InlineData(CHARACTERCLASS.REAPER, "reaper_moon_arc", true)]
    [InlineData(CHARACTERCLASS.PHAEDRA, "phaedra_hawk_dive", false)]
    [InlineData(CHARACTERCLASS.PHAEDRA, "phaedra_hawk_dive", true)]
    public void A_slash_that_was_broken_off_fells_nobody(CHARACTERCLASS who, string name, bool broken)
    {
        var (hero, echo) = (Hero(30, who: who), Echo(CHARACTERCLASS.LAMBAST));
        // he can't be thrown up: only the end of the slash reaches him
        echo.CharProp.GetAbilityMgr().AddAbility(ABILITY.RESISTANCEAIRBORNE, 10, true);
        hero.GetSkillMgr().AddSpecialSkill(Skill(name), 0, false);
        hero.UseActiveSkill(Skill(name));
        Assert.True(hero.GetSkillMgr().IsFiringTime);
        bool fell = false, fallen = false;
        Pass(4, () =>
        {
            fell |= Is(echo, STATUS.DOWNED);
            if (!broken || fallen || !hero.IsBattleActionBlock || Is(hero, STATUS.INVINCIBLE)) return;
            fallen = true;
            Strike(hero, echo);
        });
        Assert.Equal((!broken, broken, false), (fell, fallen, hero.IsBattleActionBlock));
    }

    /// <summary>He rests after blows that he has struck, and never in the middle of a great skill.</summary>
    [Fact]
    public void An_echo_finishes_its_slash()
    {
        var (hero, echo) = (Hero(30), Echo(CHARACTERCLASS.REAPER));
        hero.SetStatusSpecial(STATUS.INVINCIBLE, 100);
        echo.GetSkillMgr().AddSpecialSkill(Skill("reaper_moon_arc"), 0, false);
        echo.CreateAI(true, true);
        echo.AIRun(true, false);
        string idle = echo.GetActionMgr().GetAllFXInfo().Idle!.AnimationName!;
        int slashing = 0, resting = 0;
        Pass(15, () =>
        {
            if (!echo.IsBattleActionBlock) return;
            slashing++;
            if (echo.GetActionMgr().IsPlayAnim(idle)) resting++;
        });
        Assert.True(slashing > 60 && resting == 0, $"{slashing} frames, {resting} at rest");
    }

    /// <summary>He rests between the blows of a jump, too, but doesn't stand in the air.</summary>
    [Fact]
    public void An_echo_falls_after_its_blows_in_the_air()
    {
        var (hero, echo) = (Hero(30), Echo(CHARACTERCLASS.REAPER));
        hero.SetStatusSpecial(STATUS.INVINCIBLE, 100);
        echo.CreateAI(true, true);
        echo.UseSwipeUpSkill();
        while (!echo.IsAir) Pass(1 / 60f);
        echo.AIRun(true, false);
        string idle = echo.GetActionMgr().GetAllFXInfo().Idle!.AnimationName!;
        int blows = echo.GetSkillMgr().CastCount, standing = 0;
        while (echo.IsAir) Pass(1 / 60f, () => { if (echo.GetActionMgr().IsPlayAnim(idle)) standing++; });
        Assert.True(echo.GetSkillMgr().CastCount > blows && standing == 0, $"it stands for {standing} frames");
    }

    [Fact]
    public void Who_has_just_been_felled_stands_firm_for_a_while()
    {
        var (hero, echo) = (Hero(30), Echo(CHARACTERCLASS.REAPER));
        float lain = 0;
        void Fell()
        {
            if (!hero.IsAir) hero.ApplyStatusTargetEnemy(echo, STATUS.AIRBORNE, [3, 60, 1], null, null);
            if (!Is(hero, STATUS.STUN)) hero.ApplyStatusTargetEnemy(echo, STATUS.STUN, [2], null, null);
            hero.Down(echo, 3, true);
            if (GlobalFunction.IsInCCStatus(hero.CurStatus) || Is(hero, STATUS.STUN)) lain += Clock.Delta;
        }
        Pass(60, Fell);
        Assert.InRange(lain, 5, 12);
    }

    [Fact]
    public void A_quick_weapon_can_t_hold_anybody_at_its_point()
    {
        var (hero, echo) = (Hero(30), Echo(CHARACTERCLASS.PHAEDRA));
        var push = new AnimationCurve([new(0, 0), new(.2f, -.1f)]);
        float pushed = 0;
        Pass(10, () =>
        {
            if (!Is(hero, STATUS.PUSHED)) hero.ApplyStatusTargetEnemy(echo, STATUS.PUSHED, [], push, null);
            if (Is(hero, STATUS.PUSHED)) pushed += Clock.Delta;
        });
        Assert.InRange(pushed, 1, 3);
    }
}
