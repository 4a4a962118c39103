using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>A hero who fights by himself against twenty monsters at once, with all his skills,
/// in a stage with its whole interface. Nobody dies.</summary>
static class BattleBench
{
    const int Monsters = 20;
    const string Place = "forest-4-day";

    public static void Open()
    {
        DataMgr.Inst.DataLoad();
        RandomNumber.Inst.Seed(1);
        StageShow.Level = 30;
        Showcase.Open("stage/" + Place);
        while (!InGameMain.Inst.IsGameStart) GameLoop.Step(1 / 60f);
        var hero = InGameMain.Inst.GamePlayer!;
        Keep(hero);
        var here = hero.Node.Position;
        foreach (var more in StageMgr.Inst.StageRoomMgr!.Node.GetComponentsInChildren<TriggerSpawn>())
            EngineObject.DestroyNow(more.Node);
        var kinds = DataMgr.Inst._npcDataTable.FindAll(
            row => Ids.NpcRegion(row.Index) == 1 && row.Level == 10 && row.CharacterGrade == CHARACTERGRADE.NORMAL);
        for (int i = 0; i < Monsters; i++)
        {
            var kind = kinds[i % kinds.Count];
            var monster = ResourceMgr.Inst.LoadNPC(kind.ContentPackName, kind.CodeName,
                here + new Vector3(2 + i / 4 * 1.1f, 0, i % 4 * .8f - 1.2f), Quaternion.Identity, true)!;
            monster.InitData(kind.Index);
            StageMgr.Inst.MonsterMgr.Add(monster);
            monster.SpawnAnim();
            Keep(monster);
        }
        StageBench.FightAlone(hero);
    }

    /// <summary>Casts every skill of every hero in turn, and names those whose frames cost most. How much their magic
    /// fills is the same on every machine, however busy it is.</summary>
    public static void CastAll()
    {
        const int warmUp = 300, pictures = 56, apart = 2, rest = 90, named = 12;
        var costs = new List<(string Skill, double Time, double Filled)>();
        World.Effects.Filled = 0;
        for (StageShow.Class = CHARACTERCLASS.LAMBAST; StageShow.Class <= CHARACTERCLASS.REAPER; StageShow.Class++)
        {
            Open();
            for (int i = 0; i < warmUp; i++) Benchmarks.Frame();
            var hero = InGameMain.Inst.GamePlayer!;
            hero.AIRun(false, true);
            var here = hero.Node.Position;
            foreach (var skill in DataMgr.Inst._activeSkillDataTable.Where(row => row.CharacterClass == StageShow.Class
                && row.SkillType == SKILLTYPE.SPECIAL).DistinctBy(row => row.CodeName))
            {
                for (int i = 0; i < rest; i++) GameLoop.Step(1 / 60f); // the last one's magic fades
                hero.GetSkillMgr().AddSpecialSkill(skill.Index, 0, false);
                hero.GetSkillMgr().SpawnComplete();
                hero.Node.Position = here;
                hero.ViewRight();
                // he may still be at the last one, or lie on the ground
                while (hero.GetSkillMgr().UseActiveSkillByID(skill.Index, false) == 0) GameLoop.Step(1 / 60f);
                var (times, filled) = (new double[pictures], new double[pictures]);
                for (int i = 0; i < pictures; i++)
                {
                    for (int k = 1; k < apart; k++) GameLoop.Step(1 / 60f);
                    var (logic, drawing) = Benchmarks.Frame();
                    (times[i], filled[i]) = (logic + drawing, World.Effects.Filled!.Value);
                }
                costs.Add((skill.CodeName, Benchmarks.Most(times), Benchmarks.Most(filled)));
            }
        }
        foreach (var (skill, time, filled) in costs.OrderByDescending(cost => cost.Filled).Take(named))
        {
            Benchmarks.Print($"{skill}, 95%", time, "ms");
            Benchmarks.Print($"{skill}, effects", filled, "pictures full");
        }
    }

    /// <summary>Who has little life left gets all of it back.</summary>
    internal static void Keep(CommonChar fighter) =>
        fighter.DeleApplyLife =
            life => fighter.ApplyLife(life < fighter.CharProp.GetLife() * .2f ? fighter.CharProp.GetLife() : life);
}
