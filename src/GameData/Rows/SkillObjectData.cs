/*
 * Describes one skill object by type, range, targets, arguments and damage rate, with indexes that
 * lead on to a passive skill and to a following object.
 */
namespace Brightmere.GameData;

/// <summary>What a skill sends into the battle: a projectile, a zone, a shield.</summary>
public sealed class SkillObjectData : DataRecord
{
    public SKILLOBJECTTYPE SkillObjectType;
    public RANGETYPE RangeType;
    public TARGETTYPE SkillObjectTargetType;
    public int NumberOfTarget;
    /// <summary>
    /// The length matches the count of 5 in Fields; change both together.
    /// </summary>
    public float[] SkillObject_Arg = new float[5];
    public float SkillObjectDmgRate;
    /// <summary>
    /// Set explicitly, so a new row starts at NONE whatever number that enum member has.
    /// </summary>
    public ELEMENTTYPE Element_Type = ELEMENTTYPE.NONE;
    public int PassiveSkill_Index;
    public int Next_SkillObject_Index; // object spawned next
    public string ContentPackName = "", CodeName = "";

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref SkillObjectType).Field(ref RangeType).Field(ref SkillObjectTargetType)
            .Field(ref NumberOfTarget).Field(ref SkillObject_Arg, 5).Field(ref SkillObjectDmgRate)
            .Field(ref Element_Type).Field(ref PassiveSkill_Index)
            .Field(ref Next_SkillObject_Index).Field(ref ContentPackName).Field(ref CodeName);
}
