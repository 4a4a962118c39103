/*
 * Holds one material row and passes its columns by ref to the codec, mixing its own members with
 * inherited ones such as ItemType and AtlasName.
 */
namespace Brightmere.GameData;

/// <summary>A material: spent on growing items, opening masks or adding sockets.</summary>
public sealed class MaterialItemData : ItemBaseData
{
    public string Name4Dev = "";
    public bool IsSell;
    public int SellingGold, StarGrade;
    public UNLOCKMASK[] StructUNLOCKMASK = new UNLOCKMASK[3];

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Name4Dev).Field(ref StringIndex).Field(ref IsSell)
            .Field(ref SellingGold).Field(ref ItemType).Field(ref StarGrade).Groups(ref StructUNLOCKMASK, 3)
            .Field(ref AtlasName).Field(ref ResourceName);

    public struct UNLOCKMASK : IDataGroup
    {
        public int UnlockMaskIndex; // masks that the material unlocks

        /// <summary>
        /// Lets a plain mask index stand where the struct is expected, so StructUNLOCKMASK[0] = 7
        /// stores an element whose UnlockMaskIndex is 7.
        /// </summary>
        public static implicit operator UNLOCKMASK(int value) => new() { UnlockMaskIndex = value };

        public void Fields(DataCodec row) => row.Field(ref UnlockMaskIndex);
    }
}
