namespace Brightmere.GameData;

/// <summary>An equipment set and what wearing several of its pieces grants.</summary>
public sealed class SetData : DataRecord
{
    public int StringIndex;
    public CHARACTERCLASS CharacterClass;
    public int StarGrade;
    public SLOT[] StructSLOT = new SLOT[8];
    public SETABILITY[] StructSETABILITY = new SETABILITY[3];
    public bool ShowAlbum; // listed in the set album

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref CharacterClass).Field(ref StarGrade)
            .Groups(ref StructSLOT, 8).Groups(ref StructSETABILITY, 3).Field(ref ShowAlbum);

    public struct SLOT : IDataGroup
    {
        public int Slot_EquipmentIndex; // the equipment of each slot of the set

        public static implicit operator SLOT(int value) => new() { Slot_EquipmentIndex = value };

        public void Fields(DataCodec row) => row.Field(ref Slot_EquipmentIndex);
    }

    public struct SETABILITY : IDataGroup
    {
        public int EquipAmount; // pieces worn
        public ABILITY SetAbility_Type;
        public float SetAbility_Value;

        public void Fields(DataCodec row) =>
            row.Field(ref EquipAmount).Field(ref SetAbility_Type).Field(ref SetAbility_Value);
    }
}
