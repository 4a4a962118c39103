using System.Globalization;
using Brightmere.Engine;
using Brightmere.GameData;
using static Brightmere.GameData.SKILLOBJECTTYPE;

namespace Brightmere.Game.Tests;

public sealed class SkillDamageTests : FightTest
{
    /// <summary>Those that help their owner, and the moon that only falls on who has fallen.</summary>
    static readonly SKILLOBJECTTYPE[] others = [FURY, ICESHIELD, CHANGESTATUS, SUMMON, DEATHBOMB];

    [Fact]
    public void Great_skills_do_to_one_foe_about_what_their_text_says()
    {
        var wrong = new List<string>();
        foreach (var skill in DataMgr.Inst._activeSkillDataTable.Where(
            row => row is { SkillType: SKILLTYPE.SPECIAL, DisplayUI: true, UpgradeLevel: 1 }))
        {
            var sent = DataMgr.Inst.GetSkillObjectData(skill.SkillObjectIndex)?.SkillObjectType ?? NONE;
            if (others.Contains(sent)) continue;
            float said = float.Parse(skill.StructENHANCEINFO[0].EnhanceInfoValue.TrimEnd('%'),
                CultureInfo.InvariantCulture) / 100, done = 0, aside = 0;
            Clear();
            new Node("Camera") { Tag = "MainCamera" }.AddComponent<Camera>().Node.Position = new(0, 2, -10);
            var hero = Hero(skill.CharacterClass);
            hero.GetSkillMgr().AddSpecialSkill(skill.Index, 0, false);
            hero.GetSkillMgr().SpawnComplete();
            Run(.2f);
            Foe(1.6f).DamagedEvent += hit => { done += hit.SkillDmgRate; return true; };
            Foe(3, .8f).DamagedEvent += hit => { aside += hit.SkillDmgRate; return true; };
            hero.GetSkillMgr().UseSpecialSkillByIndex(0);
            Run(9);
            // foes stand in rows: only what lifts a single one may leave the next unhurt
            if (aside == 0 && sent != MOONSLASH) wrong.Add($"{skill.CodeName}: it misses who stands aside");
            if (done < said * .7f || done > said * 1.35f)
                wrong.Add(FormattableString.Invariant($"{skill.CodeName}: {done:0.0} in place of {said:0.0}"));
        }
        Assert.True(wrong.Count == 0, string.Join("\n", wrong));
    }
}
