namespace Brightmere.GameData;

/// <summary>A number of the rules, for all levels or for a range of them.</summary>
public sealed class FormulaData : DataRecord
{
    public FORMULA Name; // key of the tuning value
    public double Value;
    public int MinLv; // lowest level the row applies to
    public int MaxLv; // highest level the row applies to

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Name).Field(ref Value).Field(ref MinLv).Field(ref MaxLv);
}
