/*
 * Carries the quest messages: the list of quests with their progress, accepting one, taking its
 * reward, and the quests that searches have turned up. Quests are named by mQuestID throughout.
 * The accept and reward replies don't repeat that number, so whoever reads one must know which
 * quest was asked about.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

public sealed class QuestInfo : IWire
{
    /// <summary>In progress; completed, with the reward waiting; finished.</summary>
    public const byte Accepted = 1, Completed = 2, Finished = 3;

    public int mQuestID;
    /// <summary>
    /// Holds one of the three constants above as a plain byte.
    /// </summary>
    public byte mStatus;
    public int mRemainOpenTime;
    public List<int> mClearStageID = [];

    public void Wire(PacketStream s) =>
        s.Field(ref mQuestID).Field(ref mStatus).Field(ref mRemainOpenTime).List(mClearStageID);
}

public sealed class Res_Quest_GetList : ResBase
{
    public List<QuestInfo> mListQuest = [];

    public override void Wire(PacketStream s) => s.List(mListQuest);
}

public sealed class Req_Quest_Accept : IWire
{
    public int mQuestID;

    public void Wire(PacketStream s) => s.Field(ref mQuestID);
}

public sealed class Res_Quest_Accept : ResBase
{
    public List<int> mListOpenSpotID = [];

    public override void Wire(PacketStream s) => s.List(mListOpenSpotID);
}

public sealed class Req_Quest_Reward : IWire
{
    public int mQuestID;

    public void Wire(PacketStream s) => s.Field(ref mQuestID);
}

public sealed class Res_Quest_Reward : ResReward
{
    public int mExp;
    public int mRuby;
    public int mGameMoney;
    public List<NewSkillInfo> mNewSkill = [];
    /// <summary>Not sent.</summary>
    public short mRemainStamina;

    /// <summary>
    /// Hands on ruby and gold alone; whatever else Balances holds keeps its default.
    /// </summary>
    public override Balances Balances => new() { Ruby = mRuby, Gold = mGameMoney };

    /// <summary>
    /// The three numbers are on the stream before WireReward adds its part, and the new skills come
    /// last. mRemainStamina is left out, so a reader finds 0 in a new object.
    /// </summary>
    public override void Wire(PacketStream s) =>
        WireReward(s.Field(ref mExp).Field(ref mRuby).Field(ref mGameMoney)).List(mNewSkill);
}

/// <summary>A quest that a search has turned up.</summary>
public sealed class SearchQuestInfo : IWire
{
    /// <summary>
    /// Shorter than QuestInfo: it has neither a status nor stages.
    /// </summary>
    public int mQuestID;
    public int mRemainTime;

    public void Wire(PacketStream s) => s.Field(ref mQuestID).Field(ref mRemainTime);
}

public sealed class Res_Quest_GetListSearchMap : ResBase
{
    public List<SearchQuestInfo> mlistQuest = [];

    public override void Wire(PacketStream s) => s.List(mlistQuest);
}
