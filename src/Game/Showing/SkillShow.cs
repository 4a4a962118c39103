/*
 * Repeats skills on a small stage without a real battle. Prepare opens the place and switches off
 * the battle's own run, then LoadHero and Stand put fighters on it and enter them in StageMgr's
 * lists. Open casts one hero skill at four dummies, OpenMonster one monster's skills at a hero. In
 * both, a choice sets what to cast and when, and the stage's Updated handler resets the scene and
 * casts each time the pause is over.
 */
using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Casts a hero's skill again and again at monsters who only stand there,
/// or a monster's skills at a hero who does.</summary>
static class SkillShow
{
    /// <summary>
    /// Time from one cast to the next, measured on Clock.Time.
    /// </summary>
    const float Pause = 4;
    /// <summary>
    /// The greatest distance at which a monster is put from the hero, who stands at 0.
    /// </summary>
    const float Afar = 3.2f;
    const int Dummy = 101060;

    public static void Register()
    {
        const string looks = "Skill/SkillFXComp/";
        // The part before the first underscore decides: "reaper_spin_2" would be taken, while a
        // name that starts with any other word is passed over.
        foreach (string path in Resources.List(looks))
            if (path[looks.Length..] is var name && name.Split('_')[0] is "lambast" or "phaedra" or "reaper")
                Showcase.Add("skills/" + name, show => Open(show, name));
        foreach (string path in Resources.List("Monster/"))
            if (Resources.Has<Template>(path))
                Showcase.Add("monsters/" + path["Monster/".Length..],
                    show => OpenMonster(show, path["Monster/".Length..]));
    }

    /// <summary>Its skills are the choices, the plain blow first, and its rage the last.</summary>
    static void OpenMonster(Show show, string name)
    {
        const string rage = "angry";
        var table = DataMgr.Inst._npcDataTable;
        // Any row of this name will do for the region; the monster itself is taken from the row of
        // level 60 below, which must exist.
        int region = Ids.NpcRegion(table.Find(row => row.CodeName == name)!.Index);
        // Regions count from 1 and the array from 0. Clamp sends a region of 0 to the first place
        // and one past the end to the last.
        var stage = Prepare(Ids.Regions[Math.Clamp(region, 1, Ids.Regions.Length) - 1] + "-2", 13);
        if (LoadHero(CHARACTERCLASS.LAMBAST) is not { } hero
            || Stand(new(Afar, 0, 0), table.Find(row => row.CodeName == name && row.Level == 60)!.Index) is not { } foe)
            return;
        // Only the last phase counts. A skill used in several poses appears once, ordered by its
        // number, and ToDictionary needs each skill to have a CodeName of its own.
        var skills = ResourceMgr.Inst.LoadAiData("aidata", "AIData/aidata_" + name.ToLowerInvariant(),
            ".asset")!.PhaseList[^1].Action.AttackPoseList
            .SelectMany(pose => pose.AttackPoseDataList).Select(data => data.SkillID).Distinct().Order()
            .ToDictionary(id => DataMgr.Inst.GetActiveSkillData(id)!.CodeName);
        show.Choices = [.. skills.Keys, rage];
        string chosen = "";
        float next = 0;
        // A choice also moves the next cast to half a second from now, so it need not wait for the
        // rest of the pause.
        show.Choose = choice => (chosen, next) = (choice, Clock.Time + 0.5f);
        stage.Updated += () =>
        {
            // Ticked by hand on each update, also between casts, because Prepare has disabled
            // InGameMain.
            InGameMain.Inst.TimeScaleMgr.Tick();
            if (Clock.Time < next) return;
            next = Clock.Time + Pause;
            (hero.Node.Position, foe.Node.Position) =
                (Vector3.Zero, new(chosen == rage ? Afar : Apart(skills[chosen], foe), 0, 0));
            (hero.CurLife, foe.CurLife) = (1e9f, 1e9f);
            // The hero stands at 0 and the monster to his right, so it must look left to face him.
            foe.ViewLeft();
            if (chosen == rage) foe.StartAngryMode();
            else foe.GetSkillMgr().UseActiveSkillByID(skills[chosen], false);
        };
    }

    /// <summary>So far from the hero a monster casts the skill: plain blows only just reach him.</summary>
    static float Apart(int skill, NPC foe) =>
        foe.GetSkillMgr().GetActiveSkillByID(skill) is { SkillObjectID: 0, Range.Distance: var reach }
            ? MathF.Min(Afar, foe.CharCollider.Size.Z / 2 + reach * 0.8f) : Afar;

    static Diorama Prepare(string place, float far = 10)
    {
        // Height and aim follow the distance: at 10 the view stands 2.1 high and looks at 1. The
        // 1.5 puts its middle between the hero at 0 and his foes to the right.
        var stage = Diorama.Open(place, new(new(1.5f, far * 0.21f, far), new(1.5f, far * 0.1f, 0), 30));
        var battle = InGameMain.Inst;
        (battle.Enabled, battle.IsLull, battle.IsGameStart) = (false, false, true); // it builds no battle of its own
        return stage;
    }

    /// <summary>
    /// Gives null when the model cannot be loaded, and the callers then leave the stage without a
    /// cast. The hero gets his data before he is made active, and joins the ally list last.
    /// </summary>
    static PC? LoadHero(CHARACTERCLASS who)
    {
        var row = DataMgr.Inst.GetPCData(who)!;
        if (ResourceMgr.Inst.LoadPC(row.ResourceName, Vector3.Zero) is not { } hero) return null;
        hero.InitData(new(row, 50), 0, 0, 0);
        hero.Node.SetActive(true);
        hero.SetCommonStatusAsIdle();
        StageMgr.Inst.AllyPCList.Add(hero);
        return hero;
    }

    /// <summary>The choices are how much energy the casts have.</summary>
    static void Open(Show show, string name)
    {
        // The file's name must equal the CodeName of a skill; otherwise Find gives null and
        // reading the class below throws.
        var skill = DataMgr.Inst._activeSkillDataTable.Find(row => row.CodeName == name)!;
        var stage = Prepare("forest-1");
        if (LoadHero(skill.CharacterClass) is not { } hero) return;
        // The skill has to be added before SpawnComplete, and both before the first cast.
        hero.GetSkillMgr().AddSpecialSkill(skill.Index, 0, false);
        hero.GetSkillMgr().SpawnComplete();
        Vector3[] places = [new(1.6f, 0, 0), new(2.6f, 0, 0.8f), new(3.4f, 0, -0.7f), new(4.4f, 0, 0.2f)];
        var foes = new List<NPC>();
        float next = Clock.Time + 0.5f;
        int grade = 0;
        string[] charges = ["no energy", "100", "200", "300"];
        show.Choices = charges;
        // The index of the choice is the grade: "no energy" is 0 and "200" is 2.
        show.Choose = choice => (grade, next) = (Array.IndexOf(charges, choice), Clock.Time + 0.5f);
        stage.Updated += () =>
        {
            InGameMain.Inst.TimeScaleMgr.Tick();
            if (Clock.Time < next) return;
            next = Clock.Time + Pause;
            hero.Node.Position = Vector3.Zero;
            hero.ViewRight();
            // Filled up before each cast, so nothing is carried over from the round before.
            hero.CurLife = hero.CharProp.GetLife();
            // The dummies of the last round are destroyed and both lists emptied before new ones
            // join, so each cast meets four fresh targets at most.
            foreach (var foe in foes) if (foe != null) EngineObject.DestroyNow(foe.Node);
            StageMgr.Inst.MonsterMgr.MonsterList.Clear();
            foes.Clear();
            foreach (var place in places) if (Stand(place, Dummy) is { } foe) foes.Add(foe);
            // A cast that is not ready again would be in the way of the next one, so it is
            // cancelled. The skill is then looked up anew and gets its grade before it is used.
            if (hero.GetSkillMgr().GetActiveSkillByID(skill.Index) is { IsReady: false } cast) cast.Cancel();
            if (hero.GetSkillMgr().GetActiveSkillByID(skill.Index) is { } ready) ready.Grade = grade;
            hero.GetSkillMgr().UseActiveSkillByID(skill.Index, false);
        };
    }

    /// <summary>
    /// Puts a monster in place, or gives null if its model cannot be loaded; Open then leaves that
    /// place empty.
    /// </summary>
    static NPC? Stand(Vector3 place, int index)
    {
        var row = DataMgr.Inst.GetNPCData(index)!;
        if (ResourceMgr.Inst.LoadNPC(row.ContentPackName, row.CodeName, place, Quaternion.Identity,
            true) is not { } foe)
            return null;
        foe.InitData(index);
        foe.Node.SetActive(true);
        // Set after InitData, so that the row's own life does not replace it. The huge value lets
        // the monster outlast the blows.
        foe.CurLife = 1e9f;
        foe.ViewLeft();
        foe.SetCommonStatusAsIdle();
        StageMgr.Inst.MonsterMgr.Add(foe);
        return foe;
    }
}
