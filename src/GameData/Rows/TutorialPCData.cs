/*
 * Describes a character by class, level, mask, skills and eight equipment slots, each slot being a
 * small group with its own Fields.
 */
namespace Brightmere.GameData;

/// <summary>The character lent for the tutorial of a class.</summary>
public sealed class TutorialPCData : DataRecord
{
    public int StringIndex;
    public CHARACTERCLASS CharacterClass;
    public int PCLevel;
    public DEFAULTEQUIP[] StructDEFAULTEQUIP = new DEFAULTEQUIP[8];
    public int MaskIndex;
    public int[] ActiveSkillIndex = new int[2];

    /// <summary>
    /// The eight slots lie between PCLevel and MaskIndex.
    /// </summary>
    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref CharacterClass).Field(ref PCLevel)
            .Groups(ref StructDEFAULTEQUIP, 8).Field(ref MaskIndex).Field(ref ActiveSkillIndex, 2);

    public struct DEFAULTEQUIP : IDataGroup
    {
        public int EquipIndex;

        /// <summary>
        /// Lets a plain number stand for a slot: StructDEFAULTEQUIP[0] = 7 stores a slot whose
        /// EquipIndex is 7.
        /// </summary>
        public static implicit operator DEFAULTEQUIP(int value) => new() { EquipIndex = value };

        public void Fields(DataCodec row) => row.Field(ref EquipIndex);
    }
}
