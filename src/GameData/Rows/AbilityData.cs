namespace Brightmere.GameData;

/// <summary>An ability's name and how its value is written.</summary>
public sealed class AbilityData : DataRecord
{
    public int StringIndex;
    public NUMBERTYPE numbertype; // whether the ability's value is shown as a plain number or a percentage

    protected override void Fields(DataCodec row) => row.Field(ref Index).Field(ref StringIndex).Field(ref numbertype);
}
