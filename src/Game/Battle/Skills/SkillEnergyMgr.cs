namespace Brightmere.Game;

/// <summary>The energy that one character has gathered for its special skills, a value for each family of skills. Each full hundred is a grade.</summary>
public sealed class SkillEnergyMgr
{
    readonly int _maxSkillEnergy = 300;
    readonly Dictionary<int, int> _energyTable = [];

    static int Family(int skillID) => skillID / 10000;

    public int MaxSkillEnergy => _maxSkillEnergy;

    /// <summary>Adds energy and returns the grade that it makes.</summary>
    public int Add(int skillID, int energy)
    {
        int total = Math.Min(Get(skillID) + energy, _maxSkillEnergy);
        _energyTable[Family(skillID)] = total;
        return total / 100;
    }

    public int Get(int skillID) => _energyTable.GetValueOrDefault(Family(skillID));
    public int GetGrade(int skillID) => Get(skillID) / 100;
    public void Clear(int skillID) { if (_energyTable.ContainsKey(Family(skillID))) _energyTable[Family(skillID)] = 0; }
    public void ClearAll() => _energyTable.Clear();

    /// <summary>A copy, which the next scene of the stage takes over.</summary>
    public Dictionary<int, int> GetEnergyTable() => new(_energyTable);

    public void SetEnergyTable(Dictionary<int, int>? energyTable)
    {
        if (energyTable is null) return;
        _energyTable.Clear();
        foreach (var (family, energy) in energyTable) _energyTable[family] = energy;
    }
}
