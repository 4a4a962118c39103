/*
 * Holds one invitation reward with its threshold and mail title, and passes the columns by ref to
 * the codec.
 */
namespace Brightmere.GameData;

/// <summary>A reward for invited friends.</summary>
public sealed class InviteRewardData : DataRecord
{
    public int StringIndex;
    public SNSTYPE SNSType;
    public int Accumulate_count; // invitations needed
    public int Repeat_Reward;
    public REWARDTYPE Reward_Type;
    /// <summary>
    /// Reward_StringIndex belongs to the reward, apart from the row's own StringIndex and the mail
    /// title below, so a row carries three text indexes.
    /// </summary>
    public int Reward_Index, Reward_Amount, Reward_StringIndex;
    public int PostTitle_StringIndex; // title of the reward mail

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref SNSType).Field(ref Accumulate_count)
            .Field(ref Repeat_Reward).Field(ref Reward_Type).Field(ref Reward_Index).Field(ref Reward_Amount)
            .Field(ref Reward_StringIndex)
            .Field(ref PostTitle_StringIndex);
}
