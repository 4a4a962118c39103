/*
 * Carries a stage from its choice to its rewards: stamina and open spots, then the start, revival,
 * giving up or end of a run, and the reward for total stars. The start reply offers drops as
 * DropItemInfo records, and the end request sends back records of the same type. The order of
 * calls in Wire fixes the bytes, and in several types it differs from the order of the fields, so
 * a change there has to reach both ends of the connection.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

public sealed class Res_Stage_GetStamina : ResBase
{
    public short mStamnia;
    /// <summary>Milliseconds until the next point; above 0 whenever the stamina is not full.</summary>
    public int mRemainTime;

    public override void Wire(PacketStream s) => s.Field(ref mStamnia).Field(ref mRemainTime);
}

public sealed class SpotInfo : IWire
{
    public int mSpotID;
    /// <summary>The most stars earned here, 0 for an open spot without a clear.</summary>
    public byte mClearLevel;
    public byte mComboClear;

    /// <summary>
    /// A spot takes 4 + 1 + 1 = 6 bytes, so a list of two takes 4 + 2 * 6 = 16 with its count.
    /// </summary>
    public void Wire(PacketStream s) => s.Field(ref mSpotID).Field(ref mClearLevel).Field(ref mComboClear);
}

public sealed class Res_Stage_GetSpotList : ResBase
{
    public List<SpotInfo> mListSpot = [];

    public override void Wire(PacketStream s) => s.List(mListSpot);
}

public sealed class Req_Stage_StartGame : IWire
{
    public int mSpotID;
    public int mStageID;
    public int mQuestID;
    /// <summary>1 when an advertisement was watched in place of paying stamina.</summary>
    public byte mAds;

    public void Wire(PacketStream s) => s.Field(ref mSpotID).Field(ref mStageID).Field(ref mQuestID).Field(ref mAds);
}

public sealed class Res_Stage_StartGame : ResBase
{
    public short mStamina;
    public byte mRemainContinueCount;
    /// <summary>
    /// Reading clears this list before it adds the received drops; a count of 0 or less leaves it
    /// empty.
    /// </summary>
    public List<DropItemInfo> mlistDropItem = [];

    public override void Wire(PacketStream s) =>
        s.Field(ref mStamina).Field(ref mRemainContinueCount).List(mlistDropItem);
}

/// <summary>A drop that the stage may give; the player reports those that were picked up.</summary>
public sealed class DropItemInfo : IWire
{
    public int mDropIdx;
    public int mDropItemID;
    public int mDropItemCount;
    public int mDropItemType;

    public void Wire(PacketStream s) =>
        s.Field(ref mDropIdx).Field(ref mDropItemID).Field(ref mDropItemCount).Field(ref mDropItemType);
}

public sealed class Req_Stage_EndGame : IWire
{
    public int mStageID;
    public List<int> mListQuest = [];
    public List<DropItemInfo> mListGainItem = [];
    public List<PlayLog> mPlayLog = [];
    public int mClearTime;
    public int mComboCount;
    public int mKillNPCCount;
    public byte mComboClear;

    public void Wire(PacketStream s)
    {
        s.Field(ref mStageID).Field(ref mClearTime).Field(ref mComboCount).Field(ref mKillNPCCount);
        // The inner chain runs first as an argument, so both lists and mComboClear precede the
        // play log, which has to stay last.
        PlayLog.WireLog(s.List(mListQuest).List(mListGainItem).Field(ref mComboClear), mPlayLog);
    }
}

/// <summary>Money and experience are totals after the stage.</summary>
public sealed class Res_Stage_EndGame : ResReward
{
    public short mStamina;
    public byte mClearLevel;
    public int mExp;
    public int mGameMoney;
    public int mRuby;
    public int mEventMoney;
    public List<int> mListClearQuest = [];
    /// <summary>Only spots that this clear has opened.</summary>
    public List<int> mListOpenSpotID = [];
    public int mRemoveSpotID;
    public int mTotalClearStarPoint;
    public List<NewSkillInfo> mNewSkill = [];
    public byte mNewPost;
    public List<ItemInfo> mListAddItem_Extra = [];
    public List<ItemInfo_Equip> mListAddItem_Equip_Extra = [];
    public List<BuffInfo> mListBuff = [];

    /// <summary>
    /// Built from the fields at each access, so it holds the received totals only after Wire has
    /// read them. mExp is not part of it.
    /// </summary>
    public override Balances Balances => new()
    {
        Stamina = mStamina, Gold = mGameMoney,
        Ruby = mRuby, EventMoney = mEventMoney
    };

    public override void Wire(PacketStream s)
    {
        // Ruby goes before gold and mExp after the event money, unlike the declarations. All three
        // are int32, so a swap would raise no error and only mix up the amounts.
        s.Field(ref mStamina).Field(ref mClearLevel).Field(ref mRuby).Field(ref mGameMoney).Field(ref mEventMoney)
            .Field(ref mExp).Field(ref mItemVersion);
        s.List(mListOpenSpotID).List(mListClearQuest);
        // The inherited item lists sit between the quests and mRemoveSpotID; moving this call
        // shifts everything behind it.
        WireItems(s);
        s.Field(ref mRemoveSpotID).Field(ref mTotalClearStarPoint).List(mNewMask).List(mNewSkill).Field(ref mNewPost);
        s.List(mListAddItem_Extra).List(mListAddItem_Equip_Extra).List(mListBuff);
    }
}

public sealed class BuffInfo : IWire
{
    public int event_id;
    public float multiply;

    public void Wire(PacketStream s) => s.Field(ref event_id).Field(ref multiply);
}

public sealed class Req_Stage_GiveupGame : IWire
{
    public int mStageID;

    public void Wire(PacketStream s) => s.Field(ref mStageID);
}

/// <summary>Buys a revival in the running stage.</summary>
public sealed class Req_Stage_Continue : IWire
{
    public int mStageID;

    public void Wire(PacketStream s) => s.Field(ref mStageID);
}

public sealed class Res_Stage_Continue : ResBase
{
    public int mRemainRuby;
    /// <summary>
    /// Four bytes here but one byte in Res_Stage_StartGame, so the two fields can't share a type
    /// without changing the format.
    /// </summary>
    public int mRemainContinueCount;

    public override void Wire(PacketStream s) => s.Field(ref mRemainRuby).Field(ref mRemainContinueCount);
}

/// <summary>
/// Has no fields and no Wire of its own, so it relies on the default that IWire supplies.
/// </summary>
public sealed class Req_Stage_Reward_TotalClearStar : IWire;

public sealed class Res_Stage_Reward_TotalClearStar : ResReward
{
    public int mAddPostCount;
    public List<Gacha_Result> mListGacha_Result = [];

    public override void Wire(PacketStream s)
    {
        WireItems(s.Field(ref mAddPostCount).Field(ref mItemVersion));
        // Each card travels in its gift form instead of its plain Wire; writer and reader must use
        // the same form, or the mask list behind it is read from the wrong place.
        s.List(mListGacha_Result, static (card, s) => card.WireGift(s)).List(mNewMask);
    }
}
