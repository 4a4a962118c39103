using Brightmere.Effects;
using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>
/// Writes what the game shows of each skill, of what it sends out and of passive skills:
/// "Skill/SkillFXComp/lambast_combo_1" and so on, with the effects that they need.
/// "Effects/moon slash" and the like are there for everybody.
/// </summary>
static class SkillLookSteps
{
    public static readonly ContentStep[] All =
    [
        new("looks of skills", Write)
        {
            After = ["game data",
                .. FigureSteps.All.Where(step => step.Name.StartsWith("figure")).Select(step => step.Name)]
        }
    ];

    static void Write(ContentOutput output)
    {
        var data = new DataMgr();
        DataFile.Read(output.Read("GameData/GameData.bytes"), data.Tables);
        var looks = new LookWriter(output);
        foreach (string name in Recipes.All.Names) looks.Template(Recipes.All[name]);

        var rows = Sheet.Read(output.ProjectRoot, "content/tables/looks.txt").ToDictionary(row => row["skill"]);
        var unused = rows.Keys.ToHashSet();
        var bodies = new Bodies(output);
        foreach (var skill in data._activeSkillDataTable.DistinctBy(skill => skill.CodeName)
            .Where(skill => skill.CodeName != ""))
        {
            // what all classes have stands there once
            string name = rows.ContainsKey(skill.CodeName) ? skill.CodeName
                : skill.CodeName[(skill.CodeName.IndexOf('_') + 1)..];
            if (!rows.TryGetValue(name, out var row))
                throw new InvalidDataException($"content/tables/looks.txt lacks {skill.CodeName}");
            unused.Remove(name);
            var sent = data.GetSkillObjectData(skill.SkillObjectIndex);
            var look = SkillLook.Of(skill, sent, row);
            looks.Write("Skill/SkillFXComp/" + skill.CodeName, CastLooks.Of(looks, look, bodies.Clips(skill, row)));
            if (sent is not null)
                looks.Write("SkillObject/SkillObjectFXComp/" + sent.CodeName,
                    ObjectLooks.Of(looks, look, sent), look.IsMonster ? CastLooks.State(look) : null);
        }
        if (unused.Count > 0)
            throw new InvalidDataException(
                $"content/tables/looks.txt has looks without a skill: {string.Join(", ", unused)}");
        foreach (var passive in data._passiveSkillDataTable.DistinctBy(passive => passive.CodeName))
            if (Lasting(looks, passive.CodeName) is { } look)
                looks.Write("PassiveSkill/PassiveSkillFXComp/" + passive.CodeName, look);
    }

    /// <summary>What a body carries while something works on it.</summary>
    static object? Lasting(LookWriter looks, string name) => name switch
    {
        "burn" => new
        {
            eventTargetFX = looks.Show(Statuses.Burning, tied: true), fx = looks.Show(Statuses.Burning, tied: true)
        },
        "venom" => new
        {
            eventTargetFX = looks.Show(Statuses.Poisoned, tied: true),
            fx = looks.Show(Statuses.Poisoned, tied: true), ApplyColor = true, EffectColor = "E4F4D8"
        },
        "slow" or "armour_break" or "curse" => new { fx = looks.Show(Skills.StatusDown, tint: 0x9a5aff, tied: true) },
        "haste" or "valour" or "war_drum" or "fury" =>
            new { fx = looks.Show(Skills.StatusUp, tint: 0xffb62c, tied: true) },
        "mending" => new { fx = looks.Show(Blows.Healing, tied: true) },
        _ => null
    };
}
