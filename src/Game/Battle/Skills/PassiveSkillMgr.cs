using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Starts the passive skills of one character: those that it wears once it stands in the battle,
/// others when a hit brings them.</summary>
public sealed class PassiveSkillMgr(CommonChar owner)
{
    readonly CommonChar _owner = owner;
    readonly List<int> _listPassiveSkills = [];
    /// <summary>Those that the character entered with: its death ends them, and its revival brings them back.</summary>
    readonly List<int> _worn = [];
    readonly PassiveSkillComp.PassiveSkillStartInfo _startInfo = new();

    public void Init() { }

    /// <summary>Keeps a skill for the character's entry.</summary>
    public void AddPassiveSkill(int passiveSkillId) => _listPassiveSkills.Add(passiveSkillId);

    public void ActivePassiveSkills()
    {
        foreach (int id in _listPassiveSkills) Run(DataMgr.Inst.GetPassiveSkillData(id), null);
        _worn.AddRange(_listPassiveSkills);
        _listPassiveSkills.Clear();
    }

    public void OnRevival() { foreach (int id in _worn) Run(DataMgr.Inst.GetPassiveSkillData(id), null); }

    /// <summary>A hit, or the character's own skill, brings a passive skill.</summary>
    public void OnActiveSkill(int passiveSkillId, CommonChar attacker)
    {
        _startInfo.Attacker = attacker;
        Run(DataMgr.Inst.GetPassiveSkillData(passiveSkillId), _startInfo);
    }

    /// <summary>Starts a skill; one whose group is at work already is only renewed.</summary>
    public PassiveSkillComp? Run(PassiveSkillData? data, PassiveSkillComp.PassiveSkillStartInfo? startInfo)
    {
        if (data is null) return null;
        try
        {
            if (data.SkillGroup != 0 && Running(data.SkillGroup) is var running && running != null)
            {
                float[] numbers = data.StructABILITYGROUP[0].Ability_Arg;
                running.UpdateDurationInfo(numbers[1], numbers[3], numbers[0]);
                return running;
            }
            var started = ResourceMgr.Inst.LoadPassiveSkillComp();
            if (started == null) return null;
            started.Node.Name = "passiveSkillComp " + data.Index;
            started.Node.SetParent(_owner.Node);
            started.Init(_owner, data, startInfo);
            return started;
        }
        catch (Exception e)
        {
            CrashReportToolWrapper.LogHandledException(e);
            return null;
        }
    }

    PassiveSkillComp? Running(int group)
    {
        foreach (var child in _owner.Node.Children)
            if (child.ActiveSelf && child.TryGetComponent<PassiveSkillComp>(out var skill) && skill.GetGroup() == group)
                return skill;
        return null;
    }
}
