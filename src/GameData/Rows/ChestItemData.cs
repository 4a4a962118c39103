namespace Brightmere.GameData;

/// <summary>A chest that a player finds and opens later.</summary>
public sealed class ChestItemData : ItemBaseData
{
    public bool IsSell;
    public int SellingGold;
    public CHESTGRADE ChestGrade;

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref IsSell).Field(ref SellingGold)
            .Field(ref ItemType).Field(ref ChestGrade).Field(ref ResourceName);
}
