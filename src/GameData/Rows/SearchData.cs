namespace Brightmere.GameData;

/// <summary>A search expedition: how long it takes and what it may find.</summary>
public sealed class SearchData : DataRecord
{
    public THEME Region; // region searched
    public float Time; // duration
    public int Ruby_QuickSearch; // rubies to finish at once
    public SPREWARD SpecialityReward; // special reward kind
    public int Rate_MIA, Rate_Pub, Rate_CorpsBattle, Rate_Quest, Rate_Chest, Rate_RareChest,
        Rate_Merchant, Rate_Mine, Rate_PlunderMine;
    public float Rate_Item; // chance of an item
    public int Item4Lambast, Item4Phaedra, Item4Reaper;
    public float Rate_Gold; // chance of gold
    public int Gold_min, Gold_max;
    public float Rate_Ruby; // chance of rubies
    public int Ruby_min; // rubies, low
    public int Ruby_max; // rubies, high

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Region).Field(ref Time).Field(ref Ruby_QuickSearch)
            .Field(ref SpecialityReward).Field(ref Rate_MIA).Field(ref Rate_Pub).Field(ref Rate_CorpsBattle)
            .Field(ref Rate_Quest).Field(ref Rate_Chest).Field(ref Rate_RareChest).Field(ref Rate_Merchant)
            .Field(ref Rate_Mine).Field(ref Rate_PlunderMine).Field(ref Rate_Item).Field(ref Item4Lambast)
            .Field(ref Item4Phaedra).Field(ref Item4Reaper).Field(ref Rate_Gold).Field(ref Gold_min)
            .Field(ref Gold_max).Field(ref Rate_Ruby)
            .Field(ref Ruby_min).Field(ref Ruby_max);
}
