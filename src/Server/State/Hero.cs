namespace Brightmere.Server.State;

/// <summary>One of an account's characters: what it has learnt, owns and wears.</summary>
public sealed class Hero
{
    public int Experience;
    /// <summary>One a family, in the level it has reached.</summary>
    public List<int> Masks = [], Skills = [];
    public List<int> Costumes = [];
    public int Mask, Costume;
    public bool HidesCostume;
    /// <summary>A preset's number is its place.</summary>
    public List<PresetInfo> Presets = [];

    /// <summary>What the character wears now.</summary>
    public PresetInfo Worn => Presets[0];
    public bool Wears(long piece) => Presets.Exists(preset => preset.mEquipItem.Contains(piece));
    public bool Owns(int skill) => Skills.Contains(skill);

    /// <summary>Puts a piece's, mask's or skill's successor into every preset that had it;
    /// 0 leaves the place empty.</summary>
    public void ReplaceSkill(int old, int next)
    {
        Skills[Skills.IndexOf(old)] = next;
        foreach (var preset in Presets)
        {
            Replace(preset.mActiveSkillID, old, next);
            Replace(preset.mPassiveSkillID, old, next);
        }
    }

    public void ReplaceMask(int old, int next)
    {
        Masks[Masks.IndexOf(old)] = next;
        if (Mask == old) Mask = next;
        foreach (var preset in Presets) if (preset.mMaskID == old) preset.mMaskID = next;
    }

    public void TakeOff(long piece) { foreach (var preset in Presets) Replace(preset.mEquipItem, piece, 0); }

    static void Replace<T>(T[] slots, T old, T next) where T : IEquatable<T>
    {
        for (int i = 0; i < slots.Length; i++) if (slots[i].Equals(old)) slots[i] = next;
    }
}
