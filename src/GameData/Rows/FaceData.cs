/*
 * Holds one face row and passes its columns by ref to the codec.
 */
namespace Brightmere.GameData;

/// <summary>A profile face or frame.</summary>
public sealed class FaceData : DataRecord
{
    public int StringIndex;
    public FACECATEGORY Category;
    public CHARACTERCLASS CharacterClass;
    /// <summary>
    /// Uses its own enum, FACEREWARDTYPE, and not the REWARDTYPE of achievements and dungeons.
    /// </summary>
    public FACEREWARDTYPE Reward_Type;
    public string ResourceName = "";

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref Category).Field(ref CharacterClass)
            .Field(ref Reward_Type).Field(ref ResourceName);
}
