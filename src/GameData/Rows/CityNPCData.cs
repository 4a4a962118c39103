namespace Brightmere.GameData;

/// <summary>A person who lives in a city.</summary>
public sealed class CityNPCData : DataRecord
{
    public int StringIndex;
    public string ImageIndex = ""; // the image's resource name

    protected override void Fields(DataCodec row) => row.Field(ref Index).Field(ref StringIndex).Field(ref ImageIndex);
}
