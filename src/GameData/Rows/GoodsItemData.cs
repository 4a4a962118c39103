namespace Brightmere.GameData;

/// <summary>Goods and tickets that lie in the bag.</summary>
public sealed class GoodsItemData : ItemBaseData
{
    public string Name4Dev = "";
    public GOODSTYPE GoodsType;
    public int ShopIndex; // shop row of the goods
    public int StarGrade;

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Name4Dev).Field(ref StringIndex).Field(ref ItemType)
            .Field(ref GoodsType).Field(ref ShopIndex).Field(ref StarGrade)
            .Field(ref AtlasName).Field(ref ResourceName);
}
