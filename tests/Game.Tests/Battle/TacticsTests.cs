using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game.Tests;

public sealed class TacticsTests : DuelTest
{
    /// <summary>Each kind closes in, or strikes from where it stands, or helps its like.</summary>
    [Fact]
    public void Every_monster_fights()
    {
        var hero = Hero(40);
        var idle = new List<string>();
        foreach (string kind in DataMgr.Inst._npcDataTable.Where(
            row => row.CodeName != "" && row.Faction == FACTIONTYPE.ENEMY).Select(row => row.CodeName).Distinct())
        {
            var foe = Foe(kind, hero.CharTransform.Position.X + 6, 10, thinks: true);
            float full = hero.CurLife = hero.CharProp.GetLife(), least = full;
            for (int i = 0; i < 100 && least == full; i++) Pass(.2f, () => least = Math.Min(least, hero.CurLife));
            if (least == full) idle.Add(
                $"{kind} ({foe.CurStatus}, {foe.CharTransform.Position.X - hero.CharTransform.Position.X:0.0} away)");
            foreach (var left in StageMgr.Inst.MonsterMgr.MonsterList.ToArray())
            {
                left.CurLife = 0;
                left.ForceDeath(left);
            }
            Pass(.5f);
        }
        Assert.Empty(idle);
    }

    [Theory]
    [InlineData("Bonemask", "forest_heavy_smash", ABILITY.INC_RESISTPOISON, "venom")]
    [InlineData("BoneHound", "ruined_pack_leap", ABILITY.INC_RESISTDARK, "curse")]
    [InlineData("ForgeBrute", "lava_heavy_smash", ABILITY.INC_RESISTFIRE, "burn")]
    [InlineData("Sandsting", "desert_charger_charge", ABILITY.INC_RESISTELEC, "slow")]
    public void A_regions_own_blow_leaves_its_mark_and_hurts_less_who_is_dressed_against_it(string kind, string move,
        ABILITY resistance, string mark)
    {
        int blow = DataMgr.Inst._activeSkillDataTable.Find(row => row.CodeName == move)!.Index;
        string left = DataMgr.Inst._passiveSkillDataTable.Find(row => row.CodeName == mark)!.Index.ToString();
        var hero = Hero(40);
        var foe = Foe(kind, 1.5f, 40);
        bool marked = false;
        float taken = 0;
        hero.DamagedEvent += hit =>
        {
            if (!hit.IsDotDamage)
                taken += hit.SkillDmgRate
                    * hit.Attacker.CharProp.GetElementAttackPower(hit.ActiveSKillData!.Element_Type)
                * (1 - hero.CharProp.GetElementArmorPower(hit.ActiveSKillData.Element_Type, 40));
            return true;
        };
        float Struck()
        {
            taken = 0;
            for (int i = 0; i < 10 && (!marked || taken == 0); i++)
            {
                (hero.Node.Position, foe.Node.Position, hero.CurLife) = (new(), new(1.5f, 0, 0), 1e9f);
                foe.ViewLeft();
                foe.GetSkillMgr().GetActiveSkillByID(blow)!.Cancel();
                taken = 0;
                foe.GetSkillMgr().UseActiveSkillByID(blow, false);
                Pass(2, () => marked |= hero.Node.GetComponentsInChildren<PassiveSkillComp>()
                    .Any(one => one.Node.Name.EndsWith(left)));
            }
            return taken;
        }
        float plain = Struck();
        hero.CharProp.GetAbilityMgr().AddAbility(resistance, .4f, true);
        float dressed = Struck();
        Assert.True(marked && dressed > 0 && dressed < plain * .7f,
            $"marked {marked}, {plain} plain, {dressed} dressed");
    }

    [Fact]
    public void A_boss_rages_and_tires_and_is_fresh_in_its_next_life()
    {
        var hero = Hero();
        hero.SetStatusSpecial(STATUS.INVINCIBLE, 1000);
        var boss = Foe("Cobbleheart", 6, 10, thinks: true);
        float full = boss.CharProp.GetLife();
        var mind = boss.Node.GetComponent<AINPC>()!;
        boss.CurLife = full * .7f;
        Until(() => Is(boss, STATUS.GROGGY));
        Until(() => !Is(boss, STATUS.GROGGY));
        var second = mind.CurPhase;
        boss.CurLife = full * .3f;
        Until(boss.IsAngryModeAnim);
        Assert.NotSame(second, mind.CurPhase);
        boss.CurLife = 0;
        boss.ForceDeath(hero);
        Pass(7);
        Assert.True(boss.IsCompleteDespawn);

        var again = Foe("Cobbleheart", 6, 10, thinks: true);
        Assert.Same(boss, again);
        Assert.False(again.IsCallPending("angryModeBlink") || again.IsAngryModeAnim() || Is(again, STATUS.SUPERARMOR));
        Assert.All(again.DamageMatList,
            part => Assert.Equal(part.HightlightColor, part.DamageTargetRenderer.Material.GetColor("_Color")));

        static void Until(Func<bool> done)
        {
            for (int i = 0; i < 300 && !done(); i++) Pass(.05f);
            Assert.True(done());
        }
    }

    [Fact]
    public void Fighters_who_stand_or_walk_leave_no_garbage()
    {
        var hero = Hero();
        for (int i = 0; i < 10; i++) Foe("Sporeling", 8 + i);
        void Walk() => hero.Move(0, Clock.Time % 2 < 1 ? 1 : -1);
        Pass(3, Walk);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 300; i++)
        {
            Walk();
            GameLoop.Step(1 / 60f);
        }
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 2000);
    }

    [Theory]
    [InlineData(CHARACTERCLASS.LAMBAST)]
    [InlineData(CHARACTERCLASS.PHAEDRA)]
    [InlineData(CHARACTERCLASS.REAPER)]
    public void A_hero_wins_by_himself_and_yields_to_the_stick(CHARACTERCLASS who)
    {
        var hero = Hero(20, who: who);
        StageMgr.Inst.IsAutoBattleOn = true;
        hero.AIRun(true, false);
        foreach (string kind in (string[])["Sporeling", "Poltergeist", "Hollow Guard"])
            Foe(kind.Replace(" ", ""), 6, 5, thinks: true);
        for (int i = 0; i < 40 && StageMgr.Inst.MonsterMgr.Count > 0; i++) Pass(1);
        Assert.Equal(0, StageMgr.Inst.MonsterMgr.Count);
        Assert.False(hero.IsDead());

        Pass(1);
        InGameMain.Inst.InputStickDir = new(-1, 0, 0);
        Pass(.5f);
        float x = hero.CharTransform.Position.X;
        Pass(.5f);
        Assert.Equal(x, hero.CharTransform.Position.X);
        InGameMain.Inst.InputStickDir = default;
        Pass(1);
        Assert.True(hero.CharTransform.Position.X > x, "nobody is left: on to the right");
    }
}
