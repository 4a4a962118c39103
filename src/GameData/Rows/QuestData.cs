namespace Brightmere.GameData;

/// <summary>A quest: who offers it, what it asks and what must come before.</summary>
public sealed class QuestData : DataRecord
{
    public int StringIndex; // name and description
    public int LevelLimit; // lowest player level
    public PREVQUEST[] StructPREVQUEST = new PREVQUEST[3]; // quests to finish first
    public int PrevStageIndex; // stage to clear first
    public bool IsAutoAccept; // accepted without asking
    public OPENSPOT[] StructOPENSPOT = new OPENSPOT[3]; // spots opened on acceptance
    public int WhoisNPCOfferer; // character who offers the quest
    public int WhereisSpotIndex; // spot where it is offered
    public int NpcOfferer_StringIndex; // the offerer's text
    public int WhoisNPCRewarder; // character who rewards it
    public int NPCRewarder_StringIndex; // the rewarder's text
    public QUESTGRADE QuestGrade; // main, sub or search quest
    public QUESTTYPE QuestType;
    public THEME Region;
    public bool Repeatable; // may be repeated
    public OBJECTIVE[] StructOBJECTIVE = new OBJECTIVE[9]; // objectives: a spot and a stage each
    public int QuestRewardIndex;

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref LevelLimit).Groups(ref StructPREVQUEST, 3)
            .Field(ref PrevStageIndex).Field(ref IsAutoAccept).Groups(ref StructOPENSPOT, 3)
            .Field(ref WhoisNPCOfferer).Field(ref WhereisSpotIndex).Field(ref NpcOfferer_StringIndex)
            .Field(ref WhoisNPCRewarder).Field(ref NPCRewarder_StringIndex).Field(ref QuestGrade).Field(ref QuestType)
            .Field(ref Region).Field(ref Repeatable).Groups(ref StructOBJECTIVE, 9).Field(ref QuestRewardIndex);

    public struct PREVQUEST : IDataGroup
    {
        public int PrevQuestIndex;

        public static implicit operator PREVQUEST(int value) => new() { PrevQuestIndex = value };

        public void Fields(DataCodec row) => row.Field(ref PrevQuestIndex);
    }

    public struct OPENSPOT : IDataGroup
    {
        public int AcceptOpenSpot;

        public static implicit operator OPENSPOT(int value) => new() { AcceptOpenSpot = value };

        public void Fields(DataCodec row) => row.Field(ref AcceptOpenSpot);
    }

    public struct OBJECTIVE : IDataGroup
    {
        public int ObjectiveSpotIndex, ObjectiveStageIndex;

        public void Fields(DataCodec row) => row.Field(ref ObjectiveSpotIndex).Field(ref ObjectiveStageIndex);
    }
}
