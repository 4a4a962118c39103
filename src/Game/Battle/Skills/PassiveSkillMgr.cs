using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Starts the passive skills of one character. It starts none yet.</summary>
public sealed class PassiveSkillMgr(CommonChar owner)
{
    readonly CommonChar _owner = owner;

    public void Init() { }
    public void AddPassiveSkill(int passiveSkillId) { }
    public void ActivePassiveSkills() { }
    public void OnActiveSkill(int passiveSkillId, CommonChar attacker) { }
    public PassiveSkillComp? Run(PassiveSkillData? data, PassiveSkillComp.PassiveSkillStartInfo? startInfo) => null;
}
