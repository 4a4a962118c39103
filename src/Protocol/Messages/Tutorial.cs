/*
 * Carries the ids of completed tutorials and the report of a cleared step, whose reply adds no
 * fields and leaves its whole layout to the inherited WireReward.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

public sealed class Req_Tutorial_GetCompleteList : IWire;

public sealed class Res_Tutorial_GetCompleteList : ResBase
{
    public List<int> mCompleteTutorialList = [];

    public override void Wire(PacketStream s) => s.List(mCompleteTutorialList);
}

public sealed class Req_Tutorial_ClearStep : IWire
{
    public int mClearTutorialID;

    public void Wire(PacketStream s) => s.Field(ref mClearTutorialID);
}

public sealed class Res_Tutorial_ClearStep : ResReward
{
    public override void Wire(PacketStream s) => WireReward(s);
}
