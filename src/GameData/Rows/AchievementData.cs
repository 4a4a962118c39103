/*
 * Holds one achievement row and lists its columns for the codec. Fields hands over each member by
 * ref, so the codec can replace the value in place, and the two nested structs do the same for
 * their own columns when Groups reaches them.
 */
namespace Brightmere.GameData;

/// <summary>An achievement.</summary>
public sealed class AchievementData : DataRecord
{
    public int StringIndex; // name and description
    public MISSIONTYPE MissionType;
    public CATEGORY Category; // category tab
    public SUBJECTTYPE SubjectType; // player or guild
    public OBJECTTYPE ObjectType; // what is counted
    public ARGU1GROUP[] StructARGU1GROUP = new ARGU1GROUP[2]; // first arguments
    public OBJARGUMENT Argu2_Type; // second argument's kind
    public int[] Argu2_Value = new int[10]; // second argument's values
    public int GoalCount; // count to reach
    public REWARDGROUP[] StructREWARDGROUP = new REWARDGROUP[2];

    /// <summary>
    /// The counts 2, 10 and 2 repeat the array sizes above, so change both together. Reward_Index
    /// and Reward_Amount are both int, so swapping them here would still compile.
    /// </summary>
    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref MissionType).Field(ref Category)
            .Field(ref SubjectType).Field(ref ObjectType).Groups(ref StructARGU1GROUP, 2).Field(ref Argu2_Type)
            .Field(ref Argu2_Value, 10).Field(ref GoalCount)
            .Groups(ref StructREWARDGROUP, 2);

    public struct ARGU1GROUP : IDataGroup
    {
        public OBJARGUMENT Argu1_Type;
        /// <summary>
        /// Null in a new row, because the array starts with default structs that run no
        /// initialisers.
        /// </summary>
        public string Argu1_Value;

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
