using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>One thing that a skill does, now and at its next level.</summary>
public sealed class UISkillSubAblityInfo : Component
{
    Label _lblName = null!, _lblCurrent = null!, _lblNext = null!;
    Node _goArrow = null!;

    public void InitActiveSkill(int skillID, int line, bool isMax)
    {
        var now = DataMgr.Inst.GetActiveSkillData(skillID)?.StructENHANCEINFO[line];
        bool known = now is { EnhanceInfoStringIndex: not 0 and var text } && Words.Of(text) != "";
        Node.SetActive(known);
        if (!known) return;
        var next = isMax ? null : DataMgr.Inst.GetActiveSkillData(skillID + 1)?.StructENHANCEINFO[line];
        Draw(Words.Format(now!.Value.EnhanceInfoStringIndex, " "), now.Value.EnhanceInfoValue, next?.EnhanceInfoValue);
    }

    public void InitPassiveSkill(PassiveSkillData skill, int line, bool isMax)
    {
        var now = skill.StructABILITYGROUP[line];
        Node.SetActive(now.Ability_Type != 0);
        if (now.Ability_Type == 0) return;
        float value = FirstValue(now);
        string? next = null;
        if (!isMax && DataMgr.Inst.GetPassiveSkillData(skill.Index + 1) is { } row)
        {
            var then = row.StructABILITYGROUP[line];
            next = GlobalFunction.ChangeAbilityToString(then.Ability_Type, value == 0 ? value : FirstValue(then));
        }
        Draw(GameUIMgr.Colors.GetTextColorBySpecialAbil() + Words.Of((int)now.Ability_Type),
            GlobalFunction.ChangeAbilityToString(now.Ability_Type, value), next);
    }

    /// <summary>An ability's first argument that says anything.</summary>
    static float FirstValue(PassiveSkillData.ABILITYGROUP ability) =>
        Array.Find(ability.Ability_Arg ?? [], value => value != 0);

    public void Init(int name, string current, string next) => Draw(Words.Of(name), current, next);

    void Draw(string name, string current, string? next)
    {
        if (next == current) next = null; // it doesn't grow
        _lblName.Text = name;
        _lblCurrent.Text = current;
        _lblNext.Text = next ?? "";
        _goArrow.SetActive(next is not null);
    }
}
