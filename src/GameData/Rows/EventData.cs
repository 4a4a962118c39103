namespace Brightmere.GameData;

/// <summary>An event: attendance, purchases, or days of richer rewards.</summary>
public sealed class EventData : DataRecord
{
    public int StringIndex;
    public EVENTPATTERN EventPattern;
    public USERTYPE UserType; // which players it is for
    public bool DontseeTaday; // the event window offers a choice not to show it again that day
    public int Max_Count;
    public int NextIndex; // following event row
    public REWARDGROUP[] StructREWARDGROUP = new REWARDGROUP[2];
    public string AtlasName = "", ResourceName = "";

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref EventPattern).Field(ref UserType)
            .Field(ref DontseeTaday).Field(ref Max_Count).Field(ref NextIndex).Groups(ref StructREWARDGROUP, 2)
            .Field(ref AtlasName).Field(ref ResourceName);

    public struct REWARDGROUP : IDataGroup
    {
        public REWARDTYPE RewardType;
        public int[] RewardIndex;
        public int Amount;

        public void Fields(DataCodec row) => row.Field(ref RewardType).Field(ref RewardIndex, 4).Field(ref Amount);
    }
}
