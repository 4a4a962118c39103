namespace Brightmere.GameData;

/// <summary>The reward for a number of collected stage stars.</summary>
public sealed class StageStarRewardData : DataRecord
{
    public int StageStarCount; // total stars needed
    public REWARDTYPE RewardType;
    public int[] RewardIndex = new int[4];

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StageStarCount).Field(ref RewardType).Field(ref RewardIndex, 4);
}
