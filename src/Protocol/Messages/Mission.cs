/*
 * Lays out the messages for missions and achievements: their progress, what was newly completed,
 * and the collection of rewards. Mission_Info carries the state of one mission, whose mReward
 * moves from ING through ENABLE to COMPLETE. A reward request names several missions at once, and
 * its reply joins balances, VIP progress, items, cards and masks.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

/// <summary>In progress; done, with the reward waiting; the reward is taken.</summary>
public enum MISSIONREWARDSTATE : byte { ING, ENABLE, COMPLETE }

/// <summary>Progress of a mission or an achievement.</summary>
public sealed class Mission_Info : IWire
{
    public int mMissionID;
    public int mPoint;
    /// <summary>A <see cref="MISSIONREWARDSTATE"/>.</summary>
    public byte mReward;

    public void Wire(PacketStream s) => s.Field(ref mMissionID).Field(ref mPoint).Field(ref mReward);
}

public sealed class Req_Mission_GetList : IWire
{
    /// <summary>0 missions, 1 achievements.</summary>
    public byte mType;

    public void Wire(PacketStream s) => s.Field(ref mType);
}

public sealed class Res_Mission_GetList : ResBase
{
    public int mRemainDailyReset;
    public int mRemainWeeklyReset;
    public int mRemainMonthlyReset;
    public List<Mission_Info> mMissionList = [];

    /// <summary>
    /// The list goes first and the three reset times follow it, unlike the order of the
    /// declarations.
    /// </summary>
    public override void Wire(PacketStream s) =>
        s.List(mMissionList).Field(ref mRemainDailyReset).Field(ref mRemainWeeklyReset).Field(ref mRemainMonthlyReset);
}

/// <summary>What was completed since the last question, each only once.</summary>
public sealed class Res_Mission_CheckComplete : ResBase
{
    public List<int> mCompleteMissionList = [];

    public override void Wire(PacketStream s) => s.List(mCompleteMissionList);
}

public sealed class Req_Mission_Reward : IWire
{
    public List<int> mListMissionID = [];

    public void Wire(PacketStream s) => s.List(mListMissionID);
}

public sealed class Res_Mission_Reward : ResReward
{
    public int mRemainGold;
    public int mRemainRuby;
    public int mRemainTopaz;
    public int mRemainEventMoney;
    /// <summary>
    /// A short here, while other replies hold stamina as an int; it widens without loss in
    /// Balances, but the type matters to Wire.
    /// </summary>
    public short mRemainStamina;
    /// <summary>The player's whole VIP experience after the reward.</summary>
    public int mChangeVIPExp;
    public short mVIPLevel;
    public List<int> mListMissionID = [];
    public List<Gacha_Result> mListGacha_Result = [];

    public override Balances Balances => new()
    {
        Gold = mRemainGold, Ruby = mRemainRuby, Topaz = mRemainTopaz,
        EventMoney = mRemainEventMoney, Stamina = mRemainStamina
    };

    public override void Wire(PacketStream s)
    {
        s.Field(ref mRemainGold).Field(ref mRemainRuby).Field(ref mRemainTopaz)
            .Field(ref mRemainEventMoney).Field(ref mRemainStamina);
        s.Field(ref mChangeVIPExp).Field(ref mVIPLevel).List(mListMissionID);
        // WireReward can't be used, because it puts the masks right after the items, and here the
        // cards stand between them. The version, WireItems and mNewMask are therefore chained by
        // hand. WireMission sends a card as type, ID and count, without mFixType.
        WireItems(s.Field(ref mItemVersion)).List(mListGacha_Result, static (card, s) => card.WireMission(s))
            .List(mNewMask);
    }
}
