/*
 * Holds one corps rank row and passes its columns by ref to the codec.
 */
namespace Brightmere.GameData;

/// <summary>A rank of the corps battle.</summary>
public sealed class CorpsBattleRankData : DataRecord
{
    public string Name4Dev = "";
    public int StringIndex;
    public CORPSBATTLERANK Rank;
    public int Level, Attack_min, Armor_min;
    /// <summary>
    /// Both start as empty strings, so a row built in code has no null text before it is filled.
    /// </summary>
    public string AtlasName = "", ResourceName = "";

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Name4Dev).Field(ref StringIndex).Field(ref Rank).Field(ref Level)
            .Field(ref Attack_min).Field(ref Armor_min).Field(ref AtlasName).Field(ref ResourceName);
}
