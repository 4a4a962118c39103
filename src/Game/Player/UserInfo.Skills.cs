using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

// The skills that the active character owns, and those chosen into the loadout in use.
// Skills of one family differ only in their levels.
public sealed partial class UserInfo
{
    readonly List<ActiveSkill_Client> _activeSkillList = [];
    readonly List<PassiveSkill_Client> _supportSkillList = [];

    /// <summary>The mask chosen on the skill screen.</summary>
    public int SelectedMaskID { get; set; }

    public void ResetSkill()
    {
        _activeSkillList.Clear();
        _supportSkillList.Clear();
        SelectedMaskID = 0;
    }

    /// <summary>Adds a learnt skill, unless it is owned or unknown.</summary>
    public void SkillAdd(int skillID)
    {
        if (IsObtainActiveSkill(skillID) || IsObtainPassiveSkill(skillID)) return;
        if (DataMgr.Inst.GetActiveSkillData(skillID) is { } active)
            _activeSkillList.Add(new() { Info = { mSkillID = skillID }, Data = active });
        else if (DataMgr.Inst.GetPassiveSkillData(skillID) is { } passive)
            _supportSkillList.Add(new() { Info = { mSkillID = skillID }, Data = passive });
    }

    public List<ActiveSkill_Client> GetActiveSkillList() => _activeSkillList;
    public List<PassiveSkill_Client> GetSupportSkill() => _supportSkillList;
    public int GetActiveSkillCount() => _activeSkillList.Count;
    public int GetSupportSkillCount() => _supportSkillList.Count;
    public bool IsObtainActiveSkill(int skillindex) => GetIndexByActiveSkillID(skillindex) >= 0;
    public bool IsObtainPassiveSkill(int skillindex) => GetIndexBySupportSkillID(skillindex) >= 0;
    public int GetIndexByActiveSkillID(int skillID) => _activeSkillList.FindIndex(skill => skill.Data.Index == skillID);
    public int GetIndexBySupportSkillID(int skillID) =>
        _supportSkillList.FindIndex(skill => skill.Data.Index == skillID);

    public ActiveSkill_Client? GetActiveSkillByIndex(int index)
    {
        if ((uint)index < _activeSkillList.Count) return _activeSkillList[index];
        Log.Warning($"##[Warning]## invalid active skill Index : {index}");
        return null;
    }

    public PassiveSkill_Client? GetSupportSkillByIndex(int index)
    {
        if ((uint)index < _supportSkillList.Count) return _supportSkillList[index];
        Log.Warning($"##[Warning]## invalid passive skill Index : {index}");
        return null;
    }

    /// <summary>The owned skill of the same family, whatever its level.</summary>
    public ActiveSkill_Client? GetActiveSkillByID(int skillID) =>
        _activeSkillList.Find(skill => Ids.Family(skill.Data.Index) == Ids.Family(skillID));
    public PassiveSkill_Client? GetSupportSkillByID(int skillID, bool checkLevel) =>
        _supportSkillList.Find(
            skill => checkLevel ? skill.Data.Index == skillID : Ids.Family(skill.Data.Index) == Ids.Family(skillID));

    /// <summary>The loadout's own slots: writing to them changes it. 0 is an empty slot.</summary>
    public int[] GetSelectedActiveSkillArray() => UsingPresetInfo?.mActiveSkillID ?? [];
    public int[] GetSelectedSupportSkillArray() => UsingPresetInfo?.mPassiveSkillID ?? [];
    public int GetSelectedActiveSkillCount() => GetSelectedActiveSkillArray().Length;
    public int GetSelectedSupportSkillCount() => GetSelectedSupportSkillArray().Length;
    public int GetSelectedActiveSkill(int index) => GetSelectedActiveSkillArray().ElementAtOrDefault(index);
    public int GetSelectedSupportSkill(int index) => GetSelectedSupportSkillArray().ElementAtOrDefault(index);
    /// <summary>The slot that holds a skill; 0 also when none does.</summary>
    public int GetSelectedActiveSkillIndex(int skillID) =>
        Math.Max(0, Array.IndexOf(GetSelectedActiveSkillArray(), skillID));
    public int GetSelectedPassiveSkillIndex(int skillID) =>
        Math.Max(0, Array.IndexOf(GetSelectedSupportSkillArray(), skillID));
    public bool IsSelectedActiveSkill(int id) => GetSelectedActiveSkillArray().Contains(id);
    public bool IsSelectSupportSkill(int id) => GetSelectedSupportSkillArray().Contains(id);

    public void ResetSelectedSkill()
    {
        if (UsingPresetInfo is not { } preset) return;
        Array.Clear(preset.mActiveSkillID);
        Array.Clear(preset.mPassiveSkillID);
    }

    /// <summary>Chooses support skills by slot, each at the highest level that is owned.</summary>
    public void AddSelectedSupportSkill(int[] supportSkillID)
    {
        int[] slots = GetSelectedSupportSkillArray();
        for (int i = 0; i < supportSkillID.Length && i < slots.Length; i++)
        {
            int best = supportSkillID[i];
            foreach (var skill in _supportSkillList)
                if (Ids.Family(skill.Data.Index) == Ids.Family(best)
                    && GlobalFunction.GetSkillLevel(skill.Data.Index) > GlobalFunction.GetSkillLevel(best))
                    best = skill.Data.Index;
            slots[i] = best;
        }
    }

    /// <summary>Puts a skill that was just learned into the first free slot that is open at a level.
    /// False when the server doesn't answer.</summary>
    public bool WearNewSkill(int skill, int level)
    {
        if (UsingPresetInfo is not { } preset) return true;
        bool active = DataMgr.Inst.IsActiveSkillData(skill);
        if (!active && !DataMgr.Inst.IsPassiveSkillData(skill)) return true;
        int[] slots = active ? preset.mActiveSkillID : preset.mPassiveSkillID;
        int open = active && level < (int)DataMgr.Inst.GetFormulaValue(FORMULA.OPEN_ACTIVESKILLSLOT2ND)
            ? 1 : slots.Length;
        int free = slots.Contains(skill) ? -1 : Array.IndexOf(slots, 0, 0, open);
        if (free < 0) return true;
        var reply = NetModule.Preset_InstallSkill((byte)(active ? 1 : 0), (byte)free, skill, preset.mPresetID);
        if (reply is { mResult: 0 }) slots[free] = (int)reply.mSkillID;
        return reply is not null;
    }

    /// <summary>The skills lent for a tutorial leave the player's own choice untouched.</summary>
    public void AddSelectedActiveSkill(int[] activeSkillID) { }

    /// <summary>There is an empty slot, and a skill that could go into it.</summary>
    public bool ShouldEquipActiveSkill(int[] activeSkills) => HasRoom(activeSkills, _activeSkillList.Count);
    public bool ShouldEquipPassiveSkill(int[] passiveSkills) => HasRoom(passiveSkills, _supportSkillList.Count);
    static bool HasRoom(int[] slots, int owned) =>
        slots.Count(id => id > 0) is var filled && filled < slots.Length && filled < owned;
}
