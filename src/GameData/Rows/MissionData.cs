/*
 * Keeps one mission as a row of what is counted, two typed arguments, a goal count and a reward;
 * Fields passes the argument array through Groups with its count and the lone reward struct
 * through Group.
 */
namespace Brightmere.GameData;

/// <summary>A daily, weekly or monthly mission.</summary>
public sealed class MissionData : DataRecord
{
    public int StringIndex;
    public MISSIONTYPE MissionType;
    public SUBJECTTYPE SubjectType;
    public OBJECTTYPE ObjectType; // what is counted
    public ARGU1GROUP[] StructARGU1GROUP = new ARGU1GROUP[2];
    public int GoalCount;
    public REWARDGROUP StructREWARDGROUP;

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref MissionType).Field(ref SubjectType)
            .Field(ref ObjectType).Groups(ref StructARGU1GROUP, 2).Field(ref GoalCount).Group(ref StructREWARDGROUP);

    public struct ARGU1GROUP : IDataGroup
    {
        public OBJARGUMENT Argu1_Type;
        /// <summary>
        /// Null in a freshly created row, because the elements of a new struct array start zeroed
        /// and no initializer sets this text.
        /// </summary>
        public string Argu1_Value; // the argument's value as text

        public void Fields(DataCodec row) => row.Field(ref Argu1_Type).Field(ref Argu1_Value);
    }

    public struct REWARDGROUP : IDataGroup
    {
        public REWARDTYPE Reward_Type;
        public int Reward_Index, Reward_Amount;

        public void Fields(DataCodec row) =>
            row.Field(ref Reward_Type).Field(ref Reward_Index).Field(ref Reward_Amount);
    }
}
