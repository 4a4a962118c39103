using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game.Tests;

/// <summary>Every skill of the tables has its looks, and all that these name is there.</summary>
public sealed class SkillContentTests : GameTest
{
    readonly List<string> faults = [];

    [Fact]
    public void Every_skill_has_its_looks()
    {
        OpenContent();
        Log.Written += Note;
        try
        {
            var data = DataMgr.Inst;
            Assert.True(data.DataLoad());
            foreach (string name in data._activeSkillDataTable.Select(skill => skill.CodeName)
                .Where(name => name != "").Distinct())
                if (Resources.Load<SkillFXComp>("Skill/SkillFXComp/" + name) is not
                    {
                        Range: not null,
                        AttackFxStuff: not null
                    })
                    faults.Add("no looks of " + name);
            foreach (string name in data._skillObjectDataTable.Select(row => row.CodeName).Distinct())
                if (Resources.Load<SkillObjectFXComp>("SkillObject/SkillObjectFXComp/" + name) is null)
                    faults.Add("no looks of what is sent out by " + name);
            var kinds = Resources.Load<SkillObjectCollection>(
                "SkillObject/SkillObjectCollection/SkillObjectCollection")!;
            for (var kind = SKILLOBJECTTYPE.BULLETPROJECTILE; kind < SKILLOBJECTTYPE.Max; kind++)
            {
                if (kinds.GetSkillObject(kind)?.Instantiate().GetComponent<BaseSkillObject>() is null)
                    faults.Add("no template of " + kind);
                if (data._skillObjectDataTable.All(row => row.SkillObjectType != kind))
                    faults.Add("nobody sends out " + kind);
            }
        }
        finally { Log.Written -= Note; }
        Assert.True(faults.Count == 0, string.Join("\n", faults.Distinct().Take(30)));

        void Note(LogLevel level, string text) { if (level == LogLevel.Error) faults.Add(text); }
    }
}
