using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Casts a hero's skill again and again at monsters who only stand there.</summary>
static class SkillShow
{
    const float Pause = 4;
    const int Dummy = 101060;

    public static void Register()
    {
        const string looks = "Skill/SkillFXComp/";
        foreach (string path in Resources.List(looks))
            if (path[looks.Length..] is var name && name.Split('_')[0] is "lambast" or "phaedra" or "reaper") Showcase.Add("skills/" + name, _ => Open(name));
    }

    static void Open(string name)
    {
        var skill = DataMgr.Inst._activeSkillDataTable.Find(row => row.CodeName == name)!;
        var stage = Diorama.Open("forest-1", new(new(1.5f, 2.1f, 10), new(1.5f, 1, 0), 30));
        var battle = InGameMain.Inst;
        (battle.Enabled, battle.IsLull, battle.IsGameStart) = (false, false, true); // it builds no battle of its own
        var row = DataMgr.Inst.GetPCData(skill.CharacterClass)!;
        if (ResourceMgr.Inst.LoadPC(row.ResourceName, Vector3.Zero) is not { } hero) return;
        hero.InitData(new(row, 50), 0, 0, 0);
        hero.Node.SetActive(true);
        hero.SetCommonStatusAsIdle();
        StageMgr.Inst.AllyPCList.Add(hero);
        hero.GetSkillMgr().AddSpecialSkill(skill.Index, 0, false);
        hero.GetSkillMgr().SpawnComplete();
        Vector3[] places = [new(1.6f, 0, 0), new(2.6f, 0, 0.8f), new(3.4f, 0, -0.7f), new(4.4f, 0, 0.2f)];
        var foes = new List<NPC>();
        float next = Clock.Time + 0.5f;
        stage.Updated += () =>
        {
            battle.TimeScaleMgr.Tick();
            if (Clock.Time < next) return;
            next = Clock.Time + Pause;
            hero.Node.Position = Vector3.Zero;
            hero.ViewRight();
            hero.CurLife = hero.CharProp.GetLife();
            foreach (var foe in foes) if (foe != null) EngineObject.DestroyNow(foe.Node);
            StageMgr.Inst.MonsterMgr.MonsterList.Clear();
            foes.Clear();
            foreach (var place in places) if (Stand(place) is { } foe) foes.Add(foe);
            if (hero.GetSkillMgr().GetActiveSkillByID(skill.Index) is { IsReady: false } cast) cast.Cancel();
            hero.GetSkillMgr().UseActiveSkillByID(skill.Index, false);
        };
    }

    static NPC? Stand(Vector3 place)
    {
        var row = DataMgr.Inst.GetNPCData(Dummy)!;
        if (ResourceMgr.Inst.LoadNPC(row.ContentPackName, row.CodeName, place, Quaternion.Identity, true) is not { } foe) return null;
        foe.InitData(Dummy);
        foe.Node.SetActive(true);
        foe.CurLife = 1e9f;
        foe.ViewLeft();
        foe.SetCommonStatusAsIdle();
        StageMgr.Inst.MonsterMgr.Add(foe);
        return foe;
    }
}
