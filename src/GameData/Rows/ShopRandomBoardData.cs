/*
 * Describes one board prize by weight, class, product, star range and amount, passed to the codec
 * after the inherited Index.
 */
namespace Brightmere.GameData;

/// <summary>A prize of the random board.</summary>
public sealed class ShopRandomBoardData : DataRecord
{
    public int Importance; // 1: a main prize of the board
    public int Probability;
    public CHARACTERCLASS CharacterClass;
    public PRODUCTTYPE ProductType;
    /// <summary>
    /// All four are ints, so the compiler would not notice the star bounds being swapped in Fields.
    /// </summary>
    public int ProductIndex, StarGrade_Min, StarGrade_Max, Amount;

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Importance).Field(ref Probability).Field(ref CharacterClass)
            .Field(ref ProductType).Field(ref ProductIndex).Field(ref StarGrade_Min)
            .Field(ref StarGrade_Max).Field(ref Amount);
}
