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

    /// <summary>Some bodies hide all of the ground that they stand on.</summary>
    [Fact]
    public void The_ground_is_red_where_the_blow_falls()
    {
        new Node("Camera") { Tag = "MainCamera" }.AddComponent<Camera>().Node.Position = new(0, 2, -10);
        Hero(Level);
        var wrong = new List<string>();
        foreach (string boss in DataMgr.Inst._npcDataTable.Where(row => row is { IsBossHP: true, Level: Level })
            .Select(row => row.CodeName).Distinct())
        {
            var foe = Foe(boss, Distance, Level);
            foe.ViewLeft();
            var plain = DataMgr.Inst._activeSkillDataTable.First(row => row.CharacterClass == CHARACTERCLASS.NPC
                && boss.Contains(row.CodeName.Split('_')[0], StringComparison.OrdinalIgnoreCase));
            foe.GetSkillMgr().AddActiveSkill(plain.Index);
            foe.GetSkillMgr().UseActiveSkillByID(plain.Index, false);
            Pass(.1f);
            float red = Scenes.Roots.SelectMany(root => root.GetComponentsInChildren<ParticleSystem>())
                .Single(effect => effect.Effect == "danger area").Node.Position.X;
            float blow = foe.GetSkillMgr().GetActiveSkillByID(plain.Index)!.Collider.Bounds.Center.X;
            if (MathF.Abs(red - blow) > .1f) wrong.Add($"{boss}: red at {red:0.##}, the blow at {blow:0.##}");
            foe.CurLife = 0;
            foe.ForceDeath(foe);
            Pass(2);
        }
        Assert.True(wrong.Count == 0, string.Join("\n", wrong));
    }
}
