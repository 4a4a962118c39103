/*
 * Holds a rank's experience threshold, two resource names and four privilege groups, which Fields
 * passes to the codec in row order.
 */
namespace Brightmere.GameData;

/// <summary>A VIP rank and its privileges.</summary>
public sealed class VIPData : DataRecord
{
    public int StringIndex;
    public int Accumulate_VIPEXP; // VIP experience at which the rank begins
    public REWARDGROUP[] StructREWARDGROUP = new REWARDGROUP[4];
    public string ResourceName1 = "", ResourceName2 = "";

    /// <summary>
    /// Each group is three values, so four groups put twelve values between Accumulate_VIPEXP and
    /// ResourceName1.
    /// </summary>
    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref Accumulate_VIPEXP)
            .Groups(ref StructREWARDGROUP, 4).Field(ref ResourceName1).Field(ref ResourceName2);

    /// <summary>
    /// As a struct, an unfilled slot holds zeros rather than null.
    /// </summary>
    public struct REWARDGROUP : IDataGroup
    {
        public VIPREWARD Reward_Type; // the privilege
        public int Reward_Index, Reward_Amount;

        public void Fields(DataCodec row) =>
            row.Field(ref Reward_Type).Field(ref Reward_Index).Field(ref Reward_Amount);
    }
}
