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

    /// <summary>Who has little life left gets all of it back.</summary>
    internal static void Keep(CommonChar fighter) =>
        fighter.DeleApplyLife =
            life => fighter.ApplyLife(life < fighter.CharProp.GetLife() * .2f ? fighter.CharProp.GetLife() : life);
}
