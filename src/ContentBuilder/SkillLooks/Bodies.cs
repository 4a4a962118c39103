using Brightmere.ContentBuilder.Figures;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>The built figures, asked for the clip that a skill plays on each who has it.</summary>
sealed class Bodies(ContentOutput output)
{
    readonly Dictionary<string, FigureModel> figures = [];
    readonly List<Monster> monsters = Monster.Read(new TableBook(new DataMgr(), output.ProjectRoot));

    public IReadOnlyList<FigureClip> Clips(ActiveSkillData skill, SheetRow row)
    {
        int number = Ids.SkillNumber(skill.Index);
        string[] names = skill.CharacterClass != CHARACTERCLASS.NPC
            ? [$"Heroes/{(HeroClass)(skill.CharacterClass - CHARACTERCLASS.LAMBAST)}.wardrobe"]
            : [.. monsters.Where(monster => monster.Skills == number).DefaultIfEmpty(monsters[0])
                .Select(monster => $"Monsters/{monster.Name}.figure")];
        string wanted = row["clip"];
        return [.. names.Select(name => Figure(name).Clips.TryGetValue(wanted, out var clip) ? clip
            : throw row.Wrong($"{name} has no clip {wanted}"))];
    }

    FigureModel Figure(string name)
    {
        if (figures.TryGetValue(name, out var known)) return known;
        using var file = new MemoryStream(output.Read("Figures/" + name));
        return figures[name] = name.EndsWith("wardrobe") ? FigureFile.ReadWardrobe(file).Body : FigureFile.Read(file);
    }
}
