namespace Brightmere.GameData;

/// <summary>A weighted list of possible items, drawn for drops, chests and the gamble hammer.</summary>
public sealed class ItemPocketData : DataRecord
{
    public int NumberOfItem_Min; // fewest items drawn
    public int NumberOfItem_Max; // most items drawn
    public int TotalNumber; // total of the entries
    public ITEMGROUP[] StructITEMGROUP = new ITEMGROUP[40]; // the entries: weight, kind, id and amount range

    /// <summary>What the last boss of a region leaves to a class when he first falls at an hour.</summary>
    public static int Trophy(CHARACTERCLASS who, int region, int hour) => 9000 + (int)who * 100 + region * 10 + hour;

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref NumberOfItem_Min).Field(ref NumberOfItem_Max).Field(ref TotalNumber)
            .Groups(ref StructITEMGROUP, 40);

    public struct ITEMGROUP : IDataGroup
    {
        public int Rate;
        public ITEMTYPE ItemType;
        public int ItemIndex, Amount_Min, Amount_Max;

        public void Fields(DataCodec row) =>
            row.Field(ref Rate).Field(ref ItemType).Field(ref ItemIndex).Field(ref Amount_Min).Field(ref Amount_Max);
    }
}
