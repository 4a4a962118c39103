/*
 * Holds one merchant row, with a level range, a class and 55 product groups; Fields hands the row
 * members by reference to the codec in one chain, and each group lists its own eight members
 * there.
 */
namespace Brightmere.GameData;

/// <summary>The wandering merchant's goods for a range of levels and a class.</summary>
public sealed class MerchantData : DataRecord
{
    public int Level_Min, Level_Max;
    public CHARACTERCLASS Class;
    /// <summary>
    /// The length repeats the count given to Groups in Fields, so change both together.
    /// </summary>
    public PRODUCTGROUP[] StructPRODUCTGROUP = new PRODUCTGROUP[55];

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Level_Min).Field(ref Level_Max).Field(ref Class)
            .Groups(ref StructPRODUCTGROUP, 55);

    public struct PRODUCTGROUP : IDataGroup
    {
        public bool beFixed; // always offered
        public int SetIndex, ItemIndex, StarGrade;
        public int Rate; // weight
        public int Amount;
        public CURRENCY Currency;
        public int Price;

        public void Fields(DataCodec row) =>
            row.Field(ref beFixed).Field(ref SetIndex).Field(ref ItemIndex).Field(ref StarGrade).Field(ref Rate)
                .Field(ref Amount).Field(ref Currency).Field(ref Price);
    }
}
