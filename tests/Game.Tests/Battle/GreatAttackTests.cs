using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game.Tests;

public sealed class GreatAttackTests : DuelTest
{
    const int Level = 40;
    const float Distance = 2.2f, Enough = 1e6f;

    /// <summary>Whoever ignores the warning must feel it.</summary>
    [Fact]
    public void What_a_boss_announces_costs_clearly_more_than_its_plain_blow()
    {
        new Node("Camera") { Tag = "MainCamera" }.AddComponent<Camera>().Node.Position = new(0, 2, -10);
        var hero = Hero(Level);
        hero.CharProp.GetAbilityMgr().AddAbility(ABILITY.DEC_CRITICALHITCHANCE, 1, true);
        hero.CharProp.GetAbilityMgr().AddAbility(ABILITY.INC_CHANCETOBLOCK, -1, true);
        float taken = 0;
        hero.OnDamage += (_, damage) => taken += damage;
        var wrong = new List<string>();
        foreach (string boss in DataMgr.Inst._npcDataTable.Where(row => row is { IsBossHP: true, Level: Level })
            .Select(row => row.CodeName).Distinct())
        {
            var foe = Foe(boss, Distance, Level);
            var skills = DataMgr.Inst._activeSkillDataTable.Where(row => row.CharacterClass == CHARACTERCLASS.NPC
                && boss.Contains(row.CodeName.Split('_')[0], StringComparison.OrdinalIgnoreCase)).ToList();
            Assert.True(skills.Count > 2, boss);
            float plain = 0;
            foreach (var skill in skills)
            {
                // some call others, or only hold their victim
                if (DataMgr.Inst.GetSkillObjectData(skill.SkillObjectIndex)?.SkillObjectType
                    is SKILLOBJECTTYPE.SUMMON or SKILLOBJECTTYPE.FREEZINGAREA) continue;
                taken = 0;
                hero.CurLife = Enough;
                hero.Node.Position = Vector3.Zero;
                foe.Node.Position = new(Distance, 0, 0);
                foe.ViewLeft();
                foe.GetSkillMgr().AddActiveSkill(skill.Index);
                foe.GetSkillMgr().UseActiveSkillByID(skill.Index, false);
                Pass(9);
                if (plain == 0) plain = taken;
                else if (taken < plain * 1.15f) wrong.Add($"{skill.CodeName}: {taken:0} after a plain {plain:0}");
            }
            foe.CurLife = 0;
            foe.ForceDeath(foe);
            Pass(.5f);
        }
        Assert.True(wrong.Count == 0, string.Join("\n", wrong));
    }

    /// <summary>How far at most one stands in the red who is spared, and beside it who is hit: half a body.</summary>
    const float Spared = .3f, Caught = .8f;

    /// <summary>Heroes stand in a row around each monster and stay there.</summary>
    [Fact]
    public void The_ground_is_red_where_the_blow_falls()
    {
        new Node("Camera") { Tag = "MainCamera" }.AddComponent<Camera>().Node.Position = new(0, 2, -10);
        var heroes = Enumerable.Range(0, 24).Select(_ => Hero(Level)).ToList();
        var struck = new Dictionary<PC, float>();
        foreach (var hero in heroes)
        {
            hero.CharProp.GetAbilityMgr().AddAbility(ABILITY.INC_CHANCETOBLOCK, -1, true);
            hero.OnDamage += (victim, _) => struck.TryAdd((PC)victim, victim.Node.Position.X);
        }
        var (wrong, warnings) = (new List<string>(), 0);
        foreach (string kind in DataMgr.Inst._npcDataTable.Where(row => row.Level == Level)
            .Select(row => row.CodeName).Distinct())
        {
            var foe = Foe(kind, 0, Level);
            foreach (var skill in foe.Node.GetComponentsInChildren<SkillComp>())
            {
                struck.Clear();
                for (int i = 0; i < heroes.Count; i++)
                {
                    heroes[i].CurLife = Enough;
                    heroes[i].Node.Position = new(2.5f - i * .5f, 0, 0);
                }
                foe.Node.Position = Vector3.Zero;
                foe.ViewLeft();
                foe.GetSkillMgr().UseActiveSkillByID(skill.SkillID, false);
                var red = new HashSet<(float Middle, float Reach)>();
                Pass(4, () => red.UnionWith(Scenes.Roots
                    .SelectMany(root => root.GetComponentsInChildren<ParticleSystem>())
                    .Where(effect => effect.Effect.StartsWith("danger"))
                    .Select(effect => (effect.Node.Position.X,
                        effect.Node.WorldScale.X * EffectBook.All[effect.Effect].Layers[0].Stretch))));
                if (red.Count == 0) continue;
                warnings++;
                string name = DataMgr.Inst.GetActiveSkillData(skill.SkillID)!.CodeName;
                foreach (var hero in heroes)
                {
                    bool hit = struck.TryGetValue(hero, out float at);
                    if (!hit) at = hero.Node.Position.X;
                    float beside = red.Min(ground => MathF.Abs(at - ground.Middle) - ground.Reach);
                    if (hit ? beside > Caught : beside < -Spared)
                        wrong.Add($"{kind}, {name}: {(hit ? "hit" : "spared")} at {at:0.0}, red around "
                            + string.Join(", ", red.Select(ground => $"{ground.Middle:0.0} by {ground.Reach:0.0}")));
                }
                // burns and zones go on
                do
                {
                    struck.Clear();
                    Pass(1.5f);
                }
                while (struck.Count > 0);
            }
            foe.CurLife = 0;
            foe.ForceDeath(foe);
            Pass(2);
        }
        Assert.True(wrong.Count == 0, string.Join("\n", wrong));
        Assert.True(warnings > 30, $"{warnings}");
    }
}
