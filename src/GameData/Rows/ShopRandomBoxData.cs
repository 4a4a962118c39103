namespace Brightmere.GameData;

/// <summary>A prize of the random box.</summary>
public sealed class ShopRandomBoxData : DataRecord
{
    public int Importance; // 1: a main prize of the board
    public int Probability;
    public CHARACTERCLASS CharacterClass;
    public PRODUCTTYPE ProductType;
    public int ProductIndex, StarGrade_Min, StarGrade_Max, Amount;
    public bool FixProduct; // a prize of the fixed-type draw

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Importance).Field(ref Probability).Field(ref CharacterClass)
            .Field(ref ProductType).Field(ref ProductIndex).Field(ref StarGrade_Min).Field(ref StarGrade_Max)
            .Field(ref Amount).Field(ref FixProduct);
}
