namespace Brightmere.GameData;

/// <summary>The price of a store product.</summary>
public sealed class CashData : DataRecord
{
    public float USD; // price in US dollars
    public string marketid_other = "";
    public string marketid_main = ""; // the product's identifiers in the two app stores

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref USD).Field(ref marketid_other).Field(ref marketid_main);
}
