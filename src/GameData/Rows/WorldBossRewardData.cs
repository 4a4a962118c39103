/*
 * Holds a reward with the ranking values it belongs to, and passes them to the codec in row order.
 */
namespace Brightmere.GameData;

/// <summary>A reward for taking part in, ranking in or winning the fight against the world boss.</summary>
public sealed class WorldBossRewardData : DataRecord
{
    public int StringIndex;
    public REWARDCATEGORY Reward_category;
    public int Reward_ranking;
    public float ranking_min, ranking_max;
    /// <summary>
    /// A single group rather than an array, hence Group and not Groups in Fields.
    /// </summary>
    public REWARDGROUP StructREWARDGROUP;

    /// <summary>
    /// Six values come first, then the group's three, which makes nine for a row.
    /// </summary>
    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref Reward_category).Field(ref Reward_ranking)
            .Field(ref ranking_min).Field(ref ranking_max).Group(ref StructREWARDGROUP);

    public struct REWARDGROUP : IDataGroup
    {
        public REWARDTYPE reward_type;
        public int reward_index, Reward_amount;

        public void Fields(DataCodec row) =>
            row.Field(ref reward_type).Field(ref reward_index).Field(ref Reward_amount);
    }
}
