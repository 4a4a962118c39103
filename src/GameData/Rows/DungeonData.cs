/*
 * Holds one dungeon row, with its scene, recommended strength and clear reward, and passes the
 * members by ref to the codec in the order of declaration after Index.
 */
namespace Brightmere.GameData;

/// <summary>A daily dungeon in one difficulty.</summary>
public sealed class DungeonData : DataRecord
{
    public string Name4Dev = "";
    public int StringIndex;
    public string BackGroundScene_Name = "", Template_Name = "";
    public DAYTYPE Day_Type; // weekday on which it opens
    public int Level, HowManyRoom, RecommendedAttack_Min, RecommendedAttack_Max,
        RecommendedArmor_Min, RecommendedArmor_Max;
    public REWARDTYPE ClearReward_Type;
    /// <summary>
    /// The index has to be read together with ClearReward_Type, which says what kind of reward it
    /// refers to.
    /// </summary>
    public int ClearRewardItem_Index, ClearRewardItem_Count;
    public string AtlasName = "", ResourceName = "";

    /// <summary>
    /// A new column needs both a member above and a call at the matching place in this chain, since
    /// a member left out here never reaches the codec.
    /// </summary>
    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Name4Dev).Field(ref StringIndex).Field(ref BackGroundScene_Name)
            .Field(ref Template_Name).Field(ref Day_Type).Field(ref Level).Field(ref HowManyRoom)
            .Field(ref RecommendedAttack_Min).Field(ref RecommendedAttack_Max).Field(ref RecommendedArmor_Min)
            .Field(ref RecommendedArmor_Max).Field(ref ClearReward_Type).Field(ref ClearRewardItem_Index)
            .Field(ref ClearRewardItem_Count).Field(ref AtlasName).Field(ref ResourceName);
}
