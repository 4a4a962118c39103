using Brightmere.Effects;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>A skill as the recipes of its looks see it: its row, its line in the sheet,
/// and the colour of its magic.</summary>
sealed record SkillLook(ActiveSkillData Skill, SkillObjectData? Sent, SheetRow Row, uint Tint, Element Element)
{
    public bool IsMonster => Skill.CharacterClass == CHARACTERCLASS.NPC;
    /// <summary>The moves that every class has may differ in their numbers.</summary>
    public float Number(string column) => Row[column] == "" ? 0 : SkillTables.Own(Row[column], Skill.CharacterClass);

    static readonly Dictionary<ELEMENTTYPE, (uint Tint, Element Element)> elements = new()
    {
        [ELEMENTTYPE.FIRE] = (0xff7a2a, Element.Fire), [ELEMENTTYPE.ICE] = (0x8fe0ff, Element.Ice),
        [ELEMENTTYPE.POISON] = (0x8ee04a, Element.Poison),
        [ELEMENTTYPE.ELECTRICITY] = (0xa070ff, Element.Electricity),
        [ELEMENTTYPE.LIGHT] = (0xffdf70, Element.Light), [ELEMENTTYPE.DARK] = (0x9a4bff, Element.None)
    };

    static uint ColorOf(CHARACTERCLASS who) => who switch
    {
        CHARACTERCLASS.LAMBAST => 0x35a8ff,
        CHARACTERCLASS.PHAEDRA => 0xff5ab0,
        CHARACTERCLASS.REAPER => 0xb070ff,
        _ => 0xff8a5a
    };

    public static SkillLook Of(ActiveSkillData skill, SkillObjectData? sent, SheetRow row)
    {
        var (tint, element) = elements.GetValueOrDefault(skill.Element_Type,
            (ColorOf(skill.CharacterClass), Element.None));
        return new(skill, sent, row, tint, element);
    }

    /// <summary>The effect that the sheet names, or the usual one.</summary>
    public Recipe Effect(string column, Recipe usual) => Row[column] is "" ? usual : Effect(Row[column]);
    public Recipe Effect(string name) =>
        Recipes.All.Names.Contains(name) ? Recipes.All[name] : throw Row.Wrong($"there is no effect \"{name}\"");
}
