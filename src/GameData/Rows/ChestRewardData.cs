namespace Brightmere.GameData;

/// <summary>What a chest holds for a range of player levels.</summary>
public sealed class ChestRewardData : DataRecord
{
    public CHESTGRADE ChestGrade;
    public int Level_Min;
    public int Level_Max; // player level range
    public int Reward_4La, Reward_4Ph;
    public int Reward_4Re; // reward per class

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref ChestGrade).Field(ref Level_Min).Field(ref Level_Max)
            .Field(ref Reward_4La).Field(ref Reward_4Ph).Field(ref Reward_4Re);
}
