/*
 * Carries a character's presets: fetching them, and putting a piece of equipment, a mask or a
 * skill into one. PresetInfo holds a whole preset with fixed arrays for its slots, while the
 * install messages change a single slot and name it by preset and, where needed, by slot. Each
 * install reply repeats the fields of its request, so it can be applied without looking the
 * request up.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

/// <summary>What a character wears together: eight pieces of equipment, two active and three passive skills,
/// a mask and a costume.</summary>
public sealed class PresetInfo : IWire
{
    /// <summary>Equal to the preset's place in the list.</summary>
    public byte mPresetID;
    /// <summary>Not sent.</summary>
    public byte mUsing;
    public int mMaskID;
    public int mCostumeID;
    public byte mCostumeVisable;
    /// <summary>
    /// The arrays start at full length and filled with 0, the value that stands for an empty slot
    /// in the install requests. Their lengths are part of the layout.
    /// </summary>
    public long[] mEquipItem = new long[8];
    public int[] mActiveSkillID = new int[2];
    public int[] mPassiveSkillID = new int[3];
    public int mAttack;
    public int mArmor;
    public int mLife;

    public void Wire(PacketStream s)
    {
        // mUsing is skipped; which preset is worn is told once for the whole list by
        // mUsingPresetID.
        s.Field(ref mPresetID).Field(ref mMaskID).Field(ref mCostumeID).Field(ref mCostumeVisable);
        s.Array(mEquipItem).Array(mActiveSkillID).Array(mPassiveSkillID).Field(ref mAttack)
            .Field(ref mArmor).Field(ref mLife);
    }
}

public sealed class Req_Preset_GetInfo : IWire;

/// <summary>The only list whose count is a single byte.</summary>
public sealed class Res_Preset_GetInfo : ResBase
{
    public byte mUsingPresetID;
    public List<PresetInfo> mPresetList = [];

    public override void Wire(PacketStream s)
    {
        // A plain cast would turn 256 presets into a count of 0; the checked one throws an
        // OverflowException above 255.
        byte count = checked((byte)mPresetList.Count);
        // Calls in the chain run from left to right, so Elements gets the count after Field has
        // had the chance to replace it with one read from the stream.
        s.Field(ref mUsingPresetID).Field(ref count).Elements(mPresetList, count, static (preset, s) => preset.Wire(s));
    }
}

public sealed class Req_Preset_GetSubCharInfo : IWire;

public sealed class Res_Preset_GetSubCharInfo : ResBase
{
    /// <summary>
    /// Uses the type made for other players' characters, so equipment arrives in its short form.
    /// </summary>
    public List<OtherUserCharInfo> mListChar = [];

    public override void Wire(PacketStream s) => s.List(mListChar);
}

/// <summary>Item index 0 takes the piece in that slot off.</summary>
public sealed class Req_Preset_InstallEquip : IWire
{
    public byte mPresetID;
    public byte mSlotID;
    public long mEquipItemIdx;

    public void Wire(PacketStream s) => s.Field(ref mPresetID).Field(ref mSlotID).Field(ref mEquipItemIdx);
}

public sealed class Res_Preset_InstallEquip : ResBase
{
    public byte mPresetID;
    public byte mSlotID;
    public long mEquipItemIdx;
    public long mUninstall_EquipItemIdx;

    public override void Wire(PacketStream s) =>
        s.Field(ref mPresetID).Field(ref mSlotID).Field(ref mEquipItemIdx).Field(ref mUninstall_EquipItemIdx);
}

public sealed class Req_Preset_InstallMask : IWire
{
    public byte mPresetID;
    public int mMaskID;

    public void Wire(PacketStream s) => s.Field(ref mPresetID).Field(ref mMaskID);
}

public sealed class Res_Preset_InstallMask : ResBase
{
    public byte mPresetID;
    public int mMaskID;

    public override void Wire(PacketStream s) => s.Field(ref mPresetID).Field(ref mMaskID);
}

/// <summary>Skill 0 empties the slot.</summary>
public sealed class Req_Preset_InstallSkill : IWire
{
    public byte mPresetID;
    /// <summary>1 active, 0 passive.</summary>
    public byte mSkillType;
    /// <summary>
    /// Counts within the kind chosen by mSkillType, as a preset keeps active and passive skills in
    /// separate arrays of two and three.
    /// </summary>
    public byte mSlotID;
    public int mSkillID;

    public void Wire(PacketStream s) =>
        s.Field(ref mPresetID).Field(ref mSkillType).Field(ref mSlotID).Field(ref mSkillID);
}

public sealed class Res_Preset_InstallSkill : ResBase
{
    public byte mPresetID;
    public byte mSkillType;
    public byte mSlotID;
    public long mSkillID;

    /// <summary>
    /// The skill is a long here but goes as an int, the type it has in the request and in
    /// PresetInfo.
    /// </summary>
    public override void Wire(PacketStream s) =>
        s.Field(ref mPresetID).Field(ref mSkillType).Field(ref mSlotID).FieldAsInt(ref mSkillID);
}
