namespace Brightmere.GameData;

/// <summary>An entry of the shop.</summary>
public sealed class ShopData : DataRecord
{
    public string Note = ""; // designers' note
    public int StringIndex;
    public int NoticeStringIndex; // notice text
    public CHARACTERCLASS CharacterClass; // class the entry is for
    public SHOPCATEGORY ShopCategory; // shop tab
    public SELLINGTYPE SellingType; // kind of sale
    public PURCHASELIMITTYPE PurchaseLimitType;
    public int MaxStock; // purchase limit
    public int Index_Min; // id of the package or subscription row sold; first id of the random-box or random-board rows
    public int Index_Max; // last id of the random-box or random-board rows
    public CURRENCY Currency; // currency of the price
    public int PriceValue;
    public string DiscountRate = ""; // discount text
    public SHOPBADGE ShopBadge;
    public int BuyCount; // number bought at once
    public bool Usable_FixType; // the fixed-type draw is offered
    public bool EnableEventGachaTicket; // an event draw ticket is accepted
    public int EventGachaTicket; // the event draw ticket
    public int PurchaseFree_ResetCycle; // hours until a free purchase is offered again, on the new day at the latest
    public string AtlasName = ""; // icon atlas
    public string ResourceName = ""; // icon sprite

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Note).Field(ref StringIndex).Field(ref NoticeStringIndex)
            .Field(ref CharacterClass).Field(ref ShopCategory).Field(ref SellingType).Field(ref PurchaseLimitType)
            .Field(ref MaxStock).Field(ref Index_Min).Field(ref Index_Max).Field(ref Currency).Field(ref PriceValue)
            .Field(ref DiscountRate).Field(ref ShopBadge).Field(ref BuyCount).Field(ref Usable_FixType)
            .Field(ref EnableEventGachaTicket).Field(ref EventGachaTicket)
            .Field(ref PurchaseFree_ResetCycle).Field(ref AtlasName)
            .Field(ref ResourceName);
}
