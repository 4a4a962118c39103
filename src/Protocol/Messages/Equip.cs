/*
 * Defines the packets that list equipment and change it: feeding materials, raising stars,
 * reforging, rerolling abilities, composing and moving enhancement. Requests name pieces by their
 * long item index and state the money to be used, and the answers bring the changed piece or its
 * new values together with what is left. ItemInfo_Equip has more than one layout, so an answer
 * either takes the default one or passes a lambda that picks another. Choosing the wrong one puts
 * the fields after it out of step.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

public sealed class Req_Equip_GetList : IWire;

public sealed class Res_Equip_GetList : ResBase
{
    public List<ItemInfo_Equip> mListEquip = [];

    /// <summary>
    /// Entries use the inventory layout instead of the default one. The lambda is static, so it
    /// captures nothing and works on the stream it is given.
    /// </summary>
    public override void Wire(PacketStream s) => s.List(mListEquip, static (equip, s) => equip.WireInventory(s));
}

/// <summary>Feeds materials to a piece; a stone that is used three times stands in the list three times.</summary>
public sealed class Req_Equip_Reinforce : IWire
{
    public long mItemIdx;
    public int mUseGameMoney;
    /// <summary>
    /// Holds item indexes without counts, which is why repeats matter: two of stone 70 and one of
    /// stone 71 are sent as 70, 70, 71.
    /// </summary>
    public List<long> mListMaterial = [];

    public void Wire(PacketStream s) => s.Field(ref mItemIdx).Field(ref mUseGameMoney).List(mListMaterial);
}

/// <summary>Names every material that was spent, equipment too, with the count that is left.</summary>
public sealed class Res_Equip_Reinforce : ResBase
{
    public long mItemIdx;
    public int mItemID;
    public int mItemExp;
    public int mGameMoney;
    public List<ItemInfo> mListMaterial = [];

    public override void Wire(PacketStream s) =>
        s.Field(ref mItemIdx).Field(ref mItemID).Field(ref mItemExp).Field(ref mGameMoney).List(mListMaterial);
}

public sealed class Req_Equip_UpgradeStar : IWire
{
    public long mItemIdx;
    public long mMaterialItemIdx;
    /// <summary>
    /// Here the material is named once with a count, unlike the repeated entries of
    /// Req_Equip_Reinforce. As a short it can't exceed 32767.
    /// </summary>
    public short mMaterialCnt;
    public int mUseGameMoney;

    public void Wire(PacketStream s) =>
        s.Field(ref mItemIdx).Field(ref mMaterialItemIdx).Field(ref mMaterialCnt).Field(ref mUseGameMoney);
}

/// <summary>The piece comes back without its carried-over levels: they end with the upgrade.</summary>
public sealed class Res_Equip_UpgradeStar : ResBase
{
    public int mRemainGameMoney;
    public ItemInfo_Equip mEquipInfo = null!;
    public ItemInfo mMaterialInfo = null!;

    public override void Wire(PacketStream s) =>
        s.Field(ref mRemainGameMoney).Record(ref mEquipInfo).Record(ref mMaterialInfo);
}

public sealed class Req_Equip_Reforge : IWire
{
    public long mItemIdx;
    public long mMaterialItemIdx;
    public short mMaterialCnt;
    public int mUseGameMoney;

    public void Wire(PacketStream s) =>
        s.Field(ref mItemIdx).Field(ref mMaterialItemIdx).Field(ref mMaterialCnt).Field(ref mUseGameMoney);
}

public sealed class Res_Equip_Reforge : ResBase
{
    public int mRemainGameMoney;
    public ItemInfo_Equip mEquipInfo = null!;
    public ItemInfo mMaterialInfo = null!;

    /// <summary>
    /// The piece uses its reforge layout here, whereas the star upgrade, with the same three
    /// fields, uses the default. The material keeps the default in both.
    /// </summary>
    public override void Wire(PacketStream s) =>
        s.Field(ref mRemainGameMoney).Record(ref mEquipInfo, static (equip, s) => equip.WireReforge(s))
            .Record(ref mMaterialInfo);
}

/// <summary>Rolls the random abilities anew, except those in locked slots, which count from 0.</summary>
public sealed class Req_Equip_ResetSubability : IWire
{
    public long mItemIdx;
    public long mMaterialItemIdx;
    public List<byte> mLockSlot = [];
    public int mUseRuby;

    /// <summary>
    /// The ruby goes before the locked slots, though it is declared after them.
    /// </summary>
    public void Wire(PacketStream s) =>
        s.Field(ref mItemIdx).Field(ref mMaterialItemIdx).Field(ref mUseRuby).List(mLockSlot);
}

public sealed class Res_Equip_ResetSubability : ResBase
{
    public int mRemainRuby;
    public ItemInfo_Equip mEquipInfo = null!;
    public ItemInfo mMaterialInfo = null!;

    /// <summary>
    /// mAddReinforce is wired apart from the piece, after the material. It must stay behind the
    /// Record call for mEquipInfo: that field starts as null, and taking a ref into it earlier
    /// would throw a NullReferenceException.
    /// </summary>
    public override void Wire(PacketStream s) =>
        s.Field(ref mRemainRuby).Record(ref mEquipInfo).Record(ref mMaterialInfo).Field(ref mEquipInfo.mAddReinforce);
}

/// <summary>Makes one new piece of two.</summary>
public sealed class Req_Equip_Compose : IWire
{
    public long mItemIdx1;
    public long mItemIdx2;
    public int mUseGameMoney;

    public void Wire(PacketStream s) => s.Field(ref mItemIdx1).Field(ref mItemIdx2).Field(ref mUseGameMoney);
}

/// <summary>
/// Brings the new piece in full and the indexes of the two that are gone, so a holder of the
/// inventory adds one entry and drops two.
/// </summary>
public sealed class Res_Equip_Compose : ResBase
{
    public int mRemainGamemoney;
    public ItemInfo_Equip mEquipInfo = null!;
    public long mDeleteItemIdx1;
    public long mDeleteItemIdx2;

    public override void Wire(PacketStream s) =>
        s.Field(ref mRemainGamemoney).Record(ref mEquipInfo).Field(ref mDeleteItemIdx1).Field(ref mDeleteItemIdx2);
}

/// <summary>Moves enhancement from one piece to another; the second is used up.</summary>
public sealed class Req_Equip_TransReinforce : IWire
{
    public long mItemIdx1;
    public long mItemIdx2;
    public int mUseGameMoney;

    public void Wire(PacketStream s) => s.Field(ref mItemIdx1).Field(ref mItemIdx2).Field(ref mUseGameMoney);
}

/// <summary>
/// Carries just the id and the level of the improved piece, not a whole ItemInfo_Equip, so a holder
/// has to update the entry it already has under mTransItemIdx.
/// </summary>
public sealed class Res_Equip_TransReinforce : ResBase
{
    public long mTransItemIdx;
    public int mTransItemID;
    public int mTransReinforceLv;
    public int mRemainGamemoney;
    public long mDelItemIdx;

    public override void Wire(PacketStream s) =>
        s.Field(ref mTransItemIdx).Field(ref mTransItemID).Field(ref mTransReinforceLv)
            .Field(ref mRemainGamemoney).Field(ref mDelItemIdx);
}
