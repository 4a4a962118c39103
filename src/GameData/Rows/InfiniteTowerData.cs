/*
 * Holds one tower floor and passes its members by ref to the codec. Rows form a chain, as each
 * names its successor in Next_Stage_Index.
 */
namespace Brightmere.GameData;

/// <summary>A floor of the endless tower.</summary>
public sealed class InfiniteTowerData : DataRecord
{
    public string Name4Dev = "";
    public int StringIndex;
    public string BackGroundScene_Name = "", Template_Name = "";
    public int Floor, HowManyRoom, RecommendedAttack_Min, RecommendedAttack_Max,
        RecommendedArmor_Min, RecommendedArmor_Max;
    public int Next_Stage_Index; // the next floor
    /// <summary>
    /// An ITEMTYPE, whereas DungeonData describes its clear reward with a REWARDTYPE, so the two
    /// values can't be exchanged without a conversion.
    /// </summary>
    public ITEMTYPE ClearRewardItem_Type;
    public string ClearRewardItem_Name = "";
    public int ClearRewardItem_Index, ClearRewardItem_Count;

    /// <summary>
    /// The order matches the declarations after Index, and the reward's name stands between its
    /// type and its index.
    /// </summary>
    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Name4Dev).Field(ref StringIndex).Field(ref BackGroundScene_Name)
            .Field(ref Template_Name).Field(ref Floor).Field(ref HowManyRoom).Field(ref RecommendedAttack_Min)
            .Field(ref RecommendedAttack_Max).Field(ref RecommendedArmor_Min).Field(ref RecommendedArmor_Max)
            .Field(ref Next_Stage_Index).Field(ref ClearRewardItem_Type)
            .Field(ref ClearRewardItem_Name).Field(ref ClearRewardItem_Index).Field(ref ClearRewardItem_Count);
}
