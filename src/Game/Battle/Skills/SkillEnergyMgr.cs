using System.Numerics;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The energy that one character has gathered for its special skills, a value for each family of skills.
/// Each full hundred is a grade.</summary>
public sealed class SkillEnergyMgr
{
    /// <summary>By grade: how much larger a skill's effects are and how much harder it shakes,
    /// and what is heard besides.</summary>
    static readonly float[] mights = [1, 1.15f, 1.3f, 1.5f];
    static readonly string[] sounds = ["", "charged-1", "charged-2", "charged-3"];

    readonly int _maxSkillEnergy = 300;
    readonly Dictionary<int, int> _energyTable = [];

    public int MaxSkillEnergy => _maxSkillEnergy;

    /// <summary>Adds energy and returns the grade that it makes.</summary>
    public int Add(int skillID, int energy)
    {
        int total = Math.Min(Get(skillID) + energy, _maxSkillEnergy);
        _energyTable[Ids.Family(skillID)] = total;
        return total / 100;
    }

    public int Get(int skillID) => _energyTable.GetValueOrDefault(Ids.Family(skillID));
    public int GetGrade(int skillID) => Get(skillID) / 100;
    public void Clear(int skillID)
    {
        if (_energyTable.ContainsKey(Ids.Family(skillID))) _energyTable[Ids.Family(skillID)] = 0;
    }
    public void ClearAll() => _energyTable.Clear();

    public static float Might(ActiveSkillData? skill) =>
        skill is null ? 1 : mights[Math.Min(GlobalFunction.GetSkillStack(skill.Index), mights.Length - 1)];

    /// <summary>A charged skill is heard to be one, wherever it is cast.</summary>
    public static void Sound(ActiveSkillData skill, Vector3 at)
    {
        if (GlobalFunction.GetSkillStack(skill.Index) is > 0 and var grade && grade < sounds.Length)
            BattleSounds.Play(sounds[grade], at);
    }

    /// <summary>A copy, which the next scene of the stage takes over.</summary>
    public Dictionary<int, int> GetEnergyTable() => new(_energyTable);

    public void SetEnergyTable(Dictionary<int, int>? energyTable)
    {
        if (energyTable is null) return;
        _energyTable.Clear();
        foreach (var (family, energy) in energyTable) _energyTable[family] = energy;
    }
}
