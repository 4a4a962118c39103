namespace Brightmere.GameData;

/// <summary>A kind of battle against players and its ranking rewards.</summary>
public sealed class ArenaData : DataRecord
{
    public int StringIndex;
    public int StageIndex; // stage of the fight
    public PVPTYPE PVP_Type; // kind of player battle
    public int NoOfPlayerPerTeam;
    public int PlayLimitTime; // time limit of a fight
    public REWARDTYPE RewardType;
    public int RewardIndex, RewardAmount;
    public REWARDGROUP[] StructREWARDGROUP = new REWARDGROUP[10]; // ranking rewards

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref StageIndex).Field(ref PVP_Type)
            .Field(ref NoOfPlayerPerTeam).Field(ref PlayLimitTime).Field(ref RewardType)
            .Field(ref RewardIndex).Field(ref RewardAmount)
            .Groups(ref StructREWARDGROUP, 10);

    public struct REWARDGROUP : IDataGroup
    {
        public int Reward_Ranking, Reward_Ranking_Min, Reward_Ranking_Max;
        public POINTTYPE Reward_PointType;
        public int Reward_Point;

        public void Fields(DataCodec row) =>
            row.Field(ref Reward_Ranking).Field(ref Reward_Ranking_Min).Field(ref Reward_Ranking_Max)
                .Field(ref Reward_PointType).Field(ref Reward_Point);
    }
}
