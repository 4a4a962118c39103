namespace Brightmere.GameData;

/// <summary>A place on the field map.</summary>
public sealed class SpotData : DataRecord
{
    public int StringIndex;
    public THEME Theme; // region
    public int StageNo1;
    public int StageNo2; // the spot's first and second stage numbers
    public int ThemeStringIndex; // name of the region
    public CONTINENTTYPE ContinentType;
    public SPOTTYPE SpotType;
    public int MainStageIndex; // the spot's main stage
    public string SpotName = "", SpriteName = "";

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref Theme).Field(ref StageNo1).Field(ref StageNo2)
            .Field(ref ThemeStringIndex).Field(ref ContinentType).Field(ref SpotType).Field(ref MainStageIndex)
            .Field(ref SpotName).Field(ref SpriteName);
}
