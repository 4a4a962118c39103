/*
 * Lays out the messages about masks: the owned list, use, skin change, the illustrated book,
 * upgrades and mask pieces. Wire passes the fields to a PacketStream in the order that both ends
 * must share.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

public sealed class Res_Mask_GetList : ResBase
{
    public List<int> mMaskList = [];

    public override void Wire(PacketStream s) => s.List(mMaskList);
}

public sealed class Req_Mask_Use : IWire
{
    public int mMaskID;

    public void Wire(PacketStream s) => s.Field(ref mMaskID);
}

public sealed class Req_Mask_ChangeSkin : IWire
{
    public int mMaskID;
    public long mSkinIdx;

    public void Wire(PacketStream s) => s.Field(ref mMaskID).Field(ref mSkinIdx);
}

public sealed class Res_Mask_GetIllustatedBook : ResBase
{
    public List<MaskIllustInfo> mIllustList = [];

    public override void Wire(PacketStream s) => s.List(mIllustList);
}

public sealed class MaskIllustInfo : IWire
{
    public int mMaskID;
    public byte mMaxStarGrade;

    public void Wire(PacketStream s) => s.Field(ref mMaskID).Field(ref mMaxStarGrade);
}

public sealed class Req_Mask_Upgrade : IWire
{
    public int mMaskID;
    public long mSpriteItemIdx;
    public short mUseSpriteItemCount;
    public int mUseGold;

    public void Wire(PacketStream s) =>
        s.Field(ref mMaskID).Field(ref mSpriteItemIdx).Field(ref mUseSpriteItemCount).Field(ref mUseGold);
}

/// <summary>
/// An upgrade is told as a change of ID, so the reply names the old and the new mask. Gold and
/// sprite items are given as what remains, not as what was spent.
/// </summary>
public sealed class Res_Mask_Upgrade : ResBase
{
    public int mOldMaskID;
    public int mNewMaskID;
    public int mRemainGameMoney;
    public long mSpriteItemIdx;
    public short mRemainSpriteItemCount;

    public override void Wire(PacketStream s) =>
        s.Field(ref mOldMaskID).Field(ref mNewMaskID).Field(ref mRemainGameMoney).Field(ref mSpriteItemIdx)
            .Field(ref mRemainSpriteItemCount);
}

/// <summary>
/// Has no fields and no Wire of its own; this compiles only because IWire supplies a default body.
/// </summary>
public sealed class Req_Mask_GetMaskPieceList : IWire;

public sealed class Res_Mask_GetMaskPieceList : ResBase
{
    public List<ItemInfo> item_list = [];

    public override void Wire(PacketStream s) => s.List(item_list);
}
