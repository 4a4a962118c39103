/*
 * Lays out the packets for a player's chests: the stock and the slots, putting a chest in a slot,
 * opening it, and finishing one at once. A packet hands its fields by ref to the PacketStream in
 * Wire, so the order of the calls there, not that of the declarations, is the layout. ChestboxItem
 * and ChestboxInfo are nested in the answers, through List for several and Record for one. The
 * opening answer builds on ResReward, which wires the reward in among its own fields.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

/// <summary>Chests of one kind in stock.</summary>
public sealed class ChestboxItem : IWire
{
    public int mItemID;
    public short mItemCount;

    public void Wire(PacketStream s) => s.Field(ref mItemID).Field(ref mItemCount);
}

/// <summary>A chest being opened in a slot; slots count from 0.</summary>
public sealed class ChestboxInfo : IWire
{
    public byte mSlotNo;
    public int mChestboxItemID;
    public int mRemainTime;
    public int mOpenUsingRuby;

    public void Wire(PacketStream s) =>
        s.Field(ref mSlotNo).Field(ref mChestboxItemID).Field(ref mRemainTime).Field(ref mOpenUsingRuby);
}

public sealed class Res_Chestbox_ViewStatusInfo : ResBase
{
    public byte mMaxChestBoxSlot;
    public List<ChestboxItem> mChestItemList = [];
    public List<ChestboxInfo> mAssignChestboxList = [];

    public override void Wire(PacketStream s) =>
        s.Field(ref mMaxChestBoxSlot).List(mChestItemList).List(mAssignChestboxList);
}

public sealed class Req_Chestbox_Assign : IWire
{
    public byte mChestboxSlotID;
    public int mChestboxItemID;

    public void Wire(PacketStream s) => s.Field(ref mChestboxSlotID).Field(ref mChestboxItemID);
}

public sealed class Res_Chestbox_Assign : ResBase
{
    /// <summary>
    /// Null until Record or a caller assigns it, so don't read it before the answer has been wired.
    /// </summary>
    public ChestboxItem mChestboxItem = null!;
    public ChestboxInfo mChestboxInfo = null!;

    public override void Wire(PacketStream s) => s.Record(ref mChestboxItem).Record(ref mChestboxInfo);
}

public sealed class Req_Chestbox_Open : IWire
{
    public byte mChestboxSlotID;

    public void Wire(PacketStream s) => s.Field(ref mChestboxSlotID);
}

public sealed class Res_Chestbox_Open : ResReward
{
    public byte mEmptySlot;
    public int mAddGold;
    public int mAddRuby;
    public int mRemainGold;
    public int mRemainRuby;

    /// <summary>
    /// Takes the remaining amounts, not the added ones: with mAddGold 50 and mRemainGold 1250, Gold
    /// is 1250.
    /// </summary>
    public override Balances Balances => new() { Gold = mRemainGold, Ruby = mRemainRuby };

    /// <summary>
    /// WireReward returns the stream, which lets the money fields follow the reward in one chain.
    /// </summary>
    public override void Wire(PacketStream s) =>
        WireReward(s.Field(ref mEmptySlot)).Field(ref mAddGold).Field(ref mAddRuby)
            .Field(ref mRemainGold).Field(ref mRemainRuby);
}

public sealed class Req_Chestbox_CompleteImmediately : IWire
{
    public byte mChestboxSlotID;

    public void Wire(PacketStream s) => s.Field(ref mChestboxSlotID);
}

public sealed class Res_Chestbox_CompleteImmediately : ResBase
{
    public int mRemainRuby;
    public ChestboxInfo mChestboxInfo = null!;

    public override void Wire(PacketStream s) => s.Field(ref mRemainRuby).Record(ref mChestboxInfo);
}
