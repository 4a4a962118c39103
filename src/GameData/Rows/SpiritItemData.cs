namespace Brightmere.GameData;

/// <summary>A spirit: spent on learning and raising one skill.</summary>
public sealed class SpiritItemData : ItemBaseData
{
    public string Name4Dev = "";
    public bool IsSell;
    public int SellingGold;

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Name4Dev).Field(ref StringIndex).Field(ref IsSell)
            .Field(ref SellingGold).Field(ref ItemType).Field(ref AtlasName).Field(ref ResourceName);
}
