/*
 * Stakes won items for a gamble and reports the outcome, along with the free tries left. The
 * answer derives from ResItems, which wires the gained items, and adds the removed ones itself.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

/// <summary>Stakes items just won in a stage.</summary>
public sealed class Req_GambleHammer_Use : IWire
{
    public int mStageID;
    public int mUseRuby;
    public List<GambleMaterial> mlistMaterial = [];

    public void Wire(PacketStream s) => s.Field(ref mStageID).Field(ref mUseRuby).List(mlistMaterial);
}

public sealed class GambleMaterial : IWire
{
    public long mItemIdx;
    public short mItemCnt;

    public void Wire(PacketStream s) => s.Field(ref mItemIdx).Field(ref mItemCnt);
}

public sealed class Res_GambleHammer_Use : ResItems
{
    public short mRemainFreeGambleCnt;
    public int mRemainRuby;
    public List<ItemInfo> mListRemoveItem = [];
    public List<int> mListNewMask = [];
    public int mRemainGold;

    public override void Wire(PacketStream s)
    {
        // The returned stream is not needed: WireItems has already moved s past the items, so the
        // next statement goes on from there.
        WireItems(s.Field(ref mRemainFreeGambleCnt).Field(ref mRemainRuby));
        s.List(mListRemoveItem).List(mListNewMask).Field(ref mRemainGold);
    }
}

public sealed class Res_GambleHammer_GetInfo : ResBase
{
    public short mRemainGambleCnt;

    public override void Wire(PacketStream s) => s.Field(ref mRemainGambleCnt);
}
