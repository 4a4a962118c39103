/*
 * Covers the costume packets: listing what the player owns, buying a costume and choosing the one
 * in use. A purchase names its payment as a list of money kinds and amounts, and the answer lists
 * what remains in the same two-int form. List wires the nested records by calling on their own
 * layout.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

public sealed class CostumeInfo : IWire
{
    public int mCostumeID;
    public byte mUse;

    public void Wire(PacketStream s) => s.Field(ref mCostumeID).Field(ref mUse);
}

/// <summary>
/// Has no fields and declares no Wire, so it rests on the default that IWire supplies.
/// </summary>
public sealed class Req_Costume_GetList : IWire;

public sealed class Res_Costume_GetList : ResBase
{
    public List<CostumeInfo> mCostumeList = [];

    public override void Wire(PacketStream s) => s.List(mCostumeList);
}

/// <summary>What the player expects to pay of one money kind, a CURRENCY.</summary>
public sealed class Costume_Buy_MoneyInfo : IWire
{
    public int mMoneyType;
    public int mUseMoney;

    public void Wire(PacketStream s) => s.Field(ref mMoneyType).Field(ref mUseMoney);
}

public sealed class Req_Costume_Buy : IWire
{
    public int mBuyCostumeID;
    /// <summary>
    /// An entry holds one money kind, so a price made up of two kinds takes two entries.
    /// </summary>
    public List<Costume_Buy_MoneyInfo> mListMoney = [];

    public void Wire(PacketStream s) => s.Field(ref mBuyCostumeID).List(mListMoney);
}

public sealed class Costume_Buy_RemainMoneyInfo : IWire
{
    public int mMoneyType;
    /// <summary>
    /// The balance after the purchase, not the price: paying 300 out of 1000 gives 700.
    /// </summary>
    public int mRemainMoney;

    public void Wire(PacketStream s) => s.Field(ref mMoneyType).Field(ref mRemainMoney);
}

public sealed class Res_Costume_Buy : ResBase
{
    public int mAddCostumeID;
    public List<Costume_Buy_RemainMoneyInfo> mListMoney = [];

    public override void Wire(PacketStream s) => s.Field(ref mAddCostumeID).List(mListMoney);
}

public sealed class Req_Costume_Use : IWire
{
    public int mUseCostumeID;
    public byte mCostumeVisable;

    public void Wire(PacketStream s) => s.Field(ref mUseCostumeID).Field(ref mCostumeVisable);
}

public sealed class Res_Costume_Use : ResBase
{
    public int mUseCostumeID;
    public byte mCostumeVisable;
    public byte mPresetID;

    public override void Wire(PacketStream s) =>
        s.Field(ref mUseCostumeID).Field(ref mCostumeVisable).Field(ref mPresetID);
}
