using Brightmere.Engine;
using Brightmere.GameData;
using static Brightmere.GameData.CHARACTERCLASS;
using static Brightmere.GameData.SKILLOBJECTTYPE;

namespace Brightmere.Game.Tests;

/// <summary>Each kind of skill object runs its course with the numbers of a skill that has it.</summary>
public sealed class SkillObjectTests : FightTest
{
    /// <param name="Hits">How often each foe is hit; -1 for at least once.</param>
    sealed record Course(CHARACTERCLASS Who, string Skill, SKILLOBJECTTYPE Kind,
        float Seconds, float[] Foes, int[] Hits)
    {
        /// <summary>Looks in after some seconds.</summary>
        public (float After, Func<PC, List<NPC>, bool> Holds)? Meanwhile;
        public Func<PC, List<NPC>, bool>? AtTheEnd;
    }

    static bool Has(CommonChar body, STATUS status) => GlobalFunction.IsStatus(body.CurStatus, status);
    static float Armour(CommonChar body) => body.CharProp.GetAbilityMgr().INC_ARMOR;

    static readonly Course[] courses =
    [
        new(LAMBAST, "cross_cut", BULLETPROJECTILE, 3, [2.5f, -3], [2, 0]),
        new(LAMBAST, "flying_blade", DEFAULTPROJECTILE, 3, [3], [3]),
        new(PHAEDRA, "falcon_strike", GUIDEDPROJECTILE, 3, [3, 5], [1, 0]),
        new(REAPER, "bat_storm", DAMAGEZONE, 5, [1, 9], [7, 0]),
        new(REAPER, "black_moon", DEATHBOMB, 10, [2, 3, 8], [1, 1, 0])
        {
            Meanwhile = (1, (_, foes) =>
            {
                foes[0].OnApplyDamage(Kill(foes[0]));
                return foes[0].IsDead() && StageMgr.Inst.MonsterMgr.MonsterList.Contains(foes[0]);
            }),
            AtTheEnd = (_, foes) => !StageMgr.Inst.MonsterMgr.MonsterList.Contains(foes[0])
        },
        new(LAMBAST, "guardian_wall", ICESHIELD, 11, [], [])
        {
            Meanwhile = (5, (hero, _) => Armour(hero) == 400), AtTheEnd = (hero, _) => Armour(hero) == 0
        },
        new(LAMBAST, "shield_rush", SHIELDRUSH, 6, [2, 4, 6], [1, 1, 1])
        {
            Meanwhile = (.1f, (hero, _) => Has(hero, STATUS.INVINCIBLE))
        },
        new(PHAEDRA, "wind_dance", CHANGESTATUS, 12, [], [])
        {
            Meanwhile = (4, (hero, _) => hero.CharProp.GetAbilityMgr().MULTIPLY_ATTACKSPEED > 0)
        },
        new(REAPER, "gravemark", DEADMARKBOMB, 3, [2],
            [1]) { Meanwhile = (1.4f, (_, foes) => foes[0].CurLife == 1e9f) },
        new(LAMBAST, "steel_hail", CANNONADE, 5, [], [])
        {
            Meanwhile = (.5f, (hero, _) => Has(hero, STATUS.INVINCIBLE) && hero.IsBattleActionBlock)
        },
        new(PHAEDRA, "piercing_thrust", RUSH, 2, [.4f, 4], [1, 0]),
        new(LAMBAST, "lions_roar", FURY, 13, [], [])
        {
            Meanwhile = (6, (hero, _) => Has(hero, STATUS.FURY)),
            AtTheEnd = (hero, _) => !Has(hero, STATUS.FURY) && !Has(hero, STATUS.SUPERARMOR)
        },
        new(PHAEDRA, "hawk_dive", MOONSLASH, 4, [2, 3], [9, 0])
        {
            Meanwhile = (.5f, (hero, _) => hero.IsAir), AtTheEnd = (hero, _) => !hero.IsAir
        },
        new(REAPER, "raven_flock", DARKQUELM, 4, [2, 4], [3, 2]),
        new(LAMBAST, "thunder_fall", CHAINLIGHTNING, 4, [2, 4, 5], [0, 2, 2]),
        new(LAMBAST, "phoenix_wing", SHIELD, 10, [1], [-1])
        {
            Meanwhile = (1, (hero, _) =>
            {
                float life = hero.CurLife;
                hero.OnApplyDamage(Kill(hero));
                return hero.CurLife == life;
            }),
            AtTheEnd = (hero, _) => { hero.OnApplyDamage(Kill(hero)); return hero.IsDead(); }
        },
        new(REAPER, "night_rose", POISONEFFECT, 7, [2], [12]),
        new(REAPER, "grasping_dead", FREEZINGAREA, 4, [1.5f, 6], [0, 0])
        {
            Meanwhile = (1, (_, foes) => Has(foes[0], STATUS.FROZEN) && !Has(foes[1], STATUS.FROZEN))
        },
        new(REAPER, "skull_call", SUMMON, 4, [], [])
        {
            Meanwhile = (3, (hero, _) =>
            {
                bool two = StageMgr.Inst.MonsterMgr.Count == 2;
                hero.OnApplyDamage(Kill(hero));
                InGameMain.Inst.IsGameStart = true;
                return two;
            }),
            AtTheEnd = (_, _) => StageMgr.Inst.MonsterMgr.Count == 0
        },
        // who falls while he calls has called nobody: after the last blow they would stand there for ever
        new(REAPER, "skull_call", SUMMON, 4, [], [])
        {
            Meanwhile = (.1f, (hero, _) =>
            {
                hero.OnApplyDamage(Kill(hero));
                InGameMain.Inst.IsGameStart = false;
                return hero.IsDead();
            }),
            AtTheEnd = (_, _) => StageMgr.Inst.MonsterMgr.Count == 0
        },
        new(PHAEDRA, "red_lotus", DROPDELAYEDBOMB, 3, [2.4f, 9], [-1, 0]),
        new(LAMBAST, "judgement", DELAYEDRANGE, 3, [4, 9],
            [4, 0]) { Meanwhile = (.3f, (_, foes) => foes[0].CurLife == 1e9f) },
        new(LAMBAST, "falling_cut", LEAP, 3, [4, 5, 9], [1, 1, 0])
        {
            AtTheEnd = (hero, _) => hero.Node.Position.X > 3 && hero.CharCollider.Enabled
        },
    ];

    static DamageInfo Kill(CommonChar victim) => new()
    {
        Attacker = victim, SkillDmgRate = 1e12f, ActiveSKillData = DataMgr.Inst.GetActiveSkillData(1460360001)
    };

    [Fact]
    public void Every_kind_runs_its_course()
    {
        Assert.Equal((int)SKILLOBJECTTYPE.Max - 1, courses.Select(course => course.Kind).Distinct().Count());
        var faults = courses.Select(Play).Where(fault => fault != "").ToList();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    string Play(Course course)
    {
        Clear();
        var hero = Hero(course.Who);
        var skill = DataMgr.Inst._activeSkillDataTable.Find(
            row => row.CodeName == $"{course.Who.ToString().ToLowerInvariant()}_{course.Skill}")!;
        hero.GetSkillMgr().AddSpecialSkill(skill.Index, 0, false);
        hero.GetSkillMgr().SpawnComplete();
        Frames(2);
        var foes = course.Foes.Select(x => Foe(x)).ToList();
        int[] hits = new int[foes.Count];
        foreach (var foe in foes) foe.OnDamage = (victim, _) => hits[foes.IndexOf((NPC)victim)]++;

        var row = DataMgr.Inst.GetSkillObjectData(skill.SkillObjectIndex)!;
        bool onSelf = skill.Skill_TargetType == TARGETTYPE.SELF;
        int ended = 0;
        var body = hero.CharCollider.Bounds;
        var start = body.Center with { X = body.Max.X };
        var looks = Resources.Load<SkillFXComp>("Skill/SkillFXComp/" + skill.CodeName);
        var factory = SkillObjectMgr.Inst;
        if (!factory.Create(0, hero, onSelf ? hero : foes.FirstOrDefault(),
            row.SkillObjectTargetType == TARGETTYPE.ENEMY ? InGameMain.Inst.NPCLayerNumber : hero.Node.Layer, skill,
            row, start, looks, () => ended++))
            return $"{course.Kind} wasn't made";
        var faults = new List<string>();
        float left = course.Seconds;
        if (course.Meanwhile is { } look)
        {
            Run(look.After);
            left -= look.After;
            if (!factory.IsRunningSkillObjectBySkillID(hero, skill.Index)) faults.Add("ended too early");
            if (!look.Holds(hero, foes)) faults.Add($"isn't at work after {look.After} s");
        }
        Run(left);
        if (factory.IsRunningSkillObjectBySkillID(hero, skill.Index)) faults.Add("never ends");
        if (ended != 1) faults.Add($"told its end {ended} times");
        if (hero.IsBattleActionBlock || hero.StopMoveProcess) faults.Add("leaves its owner bound");
        if (!hits.Zip(course.Hits).All(pair => pair.Second == -1 ? pair.First > 0 : pair.First == pair.Second))
            faults.Add($"hits {string.Join(", ", hits)}");
        if (course.AtTheEnd?.Invoke(hero, foes) == false) faults.Add("leaves something wrong behind");
        return faults.Count == 0 ? "" : $"{course.Kind}: {string.Join("; ", faults)}";
    }

    /// <summary>Heroes and a boss cast whatever there is; the game reports no fault,
    /// and everybody is free in the end.</summary>
    [Fact]
    public void Every_skill_can_be_cast()
    {
        var faults = new List<string>();
        string now = "";
        int casts = 0;
        void Note(LogLevel level, string text)
        {
            if (level == LogLevel.Error && !text.Contains("No character is active")) faults.Add($"{now}: {text}");
        }
        Log.Written += Note;
        try
        {
            foreach (var skill in DataMgr.Inst._activeSkillDataTable.DistinctBy(row => row.CodeName)
                .Where(row => row.CodeName != ""))
            {
                now = skill.CodeName;
                Clear();
                var hero = Hero(skill.CharacterClass == CHARACTERCLASS.NPC ? LAMBAST : skill.CharacterClass);
                var foe = Foe(1.6f, id: 108060);
                foe.ViewLeft();
                CommonChar caster = skill.CharacterClass == CHARACTERCLASS.NPC ? foe : hero;
                if (!caster.GetSkillMgr().AddActiveSkill(skill.Index)) continue; // a hero has his moves already
                caster.GetSkillMgr().UseActiveSkillByID(skill.Index, false);
                if (!caster.GetSkillMgr().IsFiringTime) faults.Add($"{now} isn't cast");
                casts++;
                Run(7);
                if (!caster.IsDead()
                    && (caster.IsBattleActionBlock || caster.StopMoveProcess || caster.GetSkillMgr().IsFiringTime))
                    faults.Add($"{now} never lets go of its caster");
            }
        }
        finally { Log.Written -= Note; }
        Assert.True(faults.Count == 0, string.Join("\n", faults.Take(25)));
        Assert.True(casts > 90, $"only {casts} casts");
    }
}
