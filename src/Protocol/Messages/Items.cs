using Brightmere.Protocol;

namespace quorvane_netmodule;

/// <summary>A stack of items; the count is what the player holds now.</summary>
public class ItemInfo : IWire
{
    public long mIdx;
    public int mID;
    public short mCnt = 1;

    public virtual void Wire(PacketStream s) => s.Field(ref mIdx).Field(ref mID).Field(ref mCnt);
}

/// <summary>What jewels and equipment have in common.</summary>
public class ForceInfo : ItemInfo
{
    public short mForceBonus;
}

public sealed class ItemInfo_Jewel : ForceInfo
{
    public byte mLock;
    public long mInstallEquipIdx;

    /// <summary>A jewel among rewards.</summary>
    public override void Wire(PacketStream s) => s.Field(ref mIdx).Field(ref mID).Field(ref mForceBonus);

    public void WireInventory(PacketStream s) =>
        s.Field(ref mIdx).Field(ref mID).Field(ref mCnt).Field(ref mForceBonus)
            .Field(ref mInstallEquipIdx).Field(ref mLock);
}

/// <summary>A piece of equipment with the values rolled for it, before growth.</summary>
public sealed class ItemInfo_Equip : ForceInfo
{
    public int mAddReinforce;
    public int mExp;
    public byte mLock;
    public byte mInstallPresetID;
    public float mMainAbilityValue;
    public float[] mSubAbilityValue = new float[3];
    public int[] mRandomAbilityID = new int[3];
    public float[] mRandomAbilityValue = new float[3];
    public int mReforgeID;
    public byte mSocketCnt;
    public long[] mInstallJewelIdx = new long[3];

    /// <summary>Equipment among rewards, after growth and on another player: without
    /// <see cref="mAddReinforce"/>.</summary>
    public override void Wire(PacketStream s)
    {
        s.Field(ref mIdx).Field(ref mID).Field(ref mExp).Field(ref mLock).Field(ref mInstallPresetID);
        WireValues(s);
        WireSockets(s);
    }

    public void WireInventory(PacketStream s)
    {
        s.Field(ref mIdx).Field(ref mID).Field(ref mAddReinforce).Field(ref mExp)
            .Field(ref mLock).Field(ref mInstallPresetID);
        WireValues(s);
        WireSockets(s);
    }

    public void WireReforge(PacketStream s)
    {
        s.Field(ref mIdx).Field(ref mID).Field(ref mExp).Field(ref mLock)
            .Field(ref mAddReinforce).Field(ref mInstallPresetID);
        WireValues(s);
        WireSockets(s);
    }

    /// <summary>Equipment of a player's other characters: what their statistics need.</summary>
    public void WireShort(PacketStream s)
    {
        s.Field(ref mID).Field(ref mAddReinforce);
        WireValues(s);
    }

    void WireValues(PacketStream s)
    {
        s.Field(ref mMainAbilityValue).Array(mSubAbilityValue);
        for (int i = 0; i < 3; i++) s.Field(ref mRandomAbilityID[i]).Field(ref mRandomAbilityValue[i]);
        s.Field(ref mReforgeID);
    }

    void WireSockets(PacketStream s) => s.Field(ref mSocketCnt).Array(mInstallJewelIdx);
}

/// <summary>One card of a draw. Its wire order depends on where the draw happened.</summary>
public sealed class Gacha_Result
{
    public byte mItemType;
    public int mItemID;
    public int mItemCount;
    public byte mFixType;

    public void WireShop(PacketStream s) =>
        s.Field(ref mItemType).Field(ref mItemID).Field(ref mItemCount).Field(ref mFixType);
    public void WireMission(PacketStream s) => s.Field(ref mItemType).Field(ref mItemID).Field(ref mItemCount);
    public void WireGift(PacketStream s) => s.Field(ref mItemID).Field(ref mItemCount).Field(ref mItemType);
}

/// <summary>One ability with its value, as the ability totals take it.</summary>
public sealed class ItemSubAbility
{
    public int subAbilityID;
    public float ability_value;
}

/// <summary>A skill that came with a level or a quest, and the level that gave it.</summary>
public sealed class NewSkillInfo : IWire
{
    public int mNewSkillID;
    public short mGetPos;

    public void Wire(PacketStream s) => s.Field(ref mNewSkillID).Field(ref mGetPos);
}

/// <summary>A reply that hands items over.</summary>
public abstract class ResItems : ResBase
{
    public List<ItemInfo> mListAddItem = [];
    public List<ItemInfo_Jewel> mListAddItem_Jewel = [];
    public List<ItemInfo_Equip> mListAddItem_Equip = [];

    protected PacketStream WireItems(PacketStream s) =>
        s.List(mListAddItem).List(mListAddItem_Jewel).List(mListAddItem_Equip);
}

/// <summary>A reply that hands over items and masks and tells the inventory's new version.</summary>
public abstract class ResReward : ResItems
{
    public long mItemVersion;
    public List<int> mNewMask = [];

    /// <summary>What the player has now.</summary>
    public virtual Balances Balances => default;

    protected PacketStream WireReward(PacketStream s) => WireItems(s.Field(ref mItemVersion)).List(mNewMask);
}

/// <summary>A reward that tells of all kinds of money what the player has now.</summary>
public abstract class ResPurchase : ResReward
{
    public int mRemainRuby;
    public int mRemainGold;
    public int mRemainFP;
    public int mRemainTopaz;
    public int mRemainEventMoney;
    public int mRemainStamina;

    public override Balances Balances => new()
    {
        Ruby = mRemainRuby, Gold = mRemainGold, FriendPoint = mRemainFP,
        Topaz = mRemainTopaz, EventMoney = mRemainEventMoney, Stamina = mRemainStamina
    };

    protected PacketStream WireBalances(PacketStream s) =>
        s.Field(ref mRemainRuby).Field(ref mRemainGold).Field(ref mRemainFP).Field(ref mRemainTopaz)
            .Field(ref mRemainEventMoney).Field(ref mRemainStamina);
}

/// <summary>The amounts of money that a reply tells; null for those that it doesn't.</summary>
public readonly record struct Balances
{
    public int? Gold { get; init; }
    public int? Ruby { get; init; }
    public int? Topaz { get; init; }
    public int? FriendPoint { get; init; }
    public int? EventMoney { get; init; }
    public int? Stamina { get; init; }
    public int? TicketScraps { get; init; }
}
