using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Rules;

/// <summary>A held item: the server's record of it joined with its row of the tables.</summary>
public class BaseItem_Client
{
    /// <summary>The preset in use, which says what is worn.</summary>
    public static Func<PresetInfo?> UsingPreset = () => null;

    public virtual int ItemID { get; set; }
    public virtual long ItemIdx { get; set; }
    public virtual string Name => "";
    public virtual int EnhanceLevel => Ids.Level(ItemID);
    public virtual int EnhanceMaxLevel => 0;
    public virtual int MaxStarGrade => 1;
    public int StarLevel => GlobalFunction.GetItemStarLevel(ItemID);
    public virtual bool IsLock { get => false; set { } }
    public virtual bool IsSell => true;
    public virtual ITEMTYPE ItemType => ITEMTYPE.NONE;
    public virtual short ItemCnt { get => 0; set { } }
    public virtual int SellingPrice => 0;
    public virtual string AtlasName => "";
    public virtual string ResourceName => "";
    public virtual bool IsEquipped => false;
}

/// <summary>What the items that have a row in the tables share.</summary>
public abstract class HeldItem<TRow> : BaseItem_Client where TRow : ItemBaseData
{
    /// <summary>Set right after construction.</summary>
    public TRow ItemData = null!;

    public override int ItemID => ItemData.Index;
    public override string Name => DataMgr.Inst.GetStringNameData(ItemData.StringIndex) ?? "";
    public override ITEMTYPE ItemType => ItemData.ItemType;
    public override string AtlasName => ItemData.AtlasName;
    public override string ResourceName => ItemData.ResourceName;
}

/// <summary>Items that lie in the bag in stacks.</summary>
public abstract class StackedItem<TRow> : HeldItem<TRow> where TRow : ItemBaseData
{
    public ItemInfo ItemInfo = null!;

    public override int ItemID { get => ItemData.Index; set => ItemInfo.mID = value; }
    public override long ItemIdx { get => ItemInfo.mIdx; set => ItemInfo.mIdx = value; }
    public override short ItemCnt { get => ItemInfo.mCnt; set => ItemInfo.mCnt = value; }
}

public sealed class SpiritItem_Client : StackedItem<SpiritItemData>
{
    public override bool IsSell => ItemData.IsSell;
    public override int SellingPrice => ItemData.SellingGold;
}

public sealed class MaterialItem_Client : StackedItem<MaterialItemData>
{
    public override bool IsSell => ItemData.IsSell;
    public override int SellingPrice => ItemData.SellingGold;
}

public sealed class GoodsItem_Client : StackedItem<GoodsItemData>;

/// <summary>A family of masks, shown by the row that the player owns, or by its first when he owns none.</summary>
public sealed class MaskItem_Client : HeldItem<MaskItemData>
{
    /// <summary>0 when the family isn't owned.</summary>
    public int MaskID;
    /// <summary>How many of the mask's pieces are held.</summary>
    public int MaskPieceCount;

    public override int EnhanceMaxLevel => ItemData.EnhanceLV_Max;
    public override bool IsLock => MaskID == 0;
    public override ITEMTYPE ItemType => ITEMTYPE.MASK;
    public override bool IsEquipped => UsingPreset()?.mMaskID == ItemID;
}

/// <summary>A piece of equipment. The server keeps what was rolled; growth is computed here,
/// alike for client and server.</summary>
public sealed class EquipItem_Client(DataMgr? data = null) : HeldItem<EquipItemData>
{
    readonly DataMgr data = data ?? DataMgr.Inst;

    public ItemInfo_Equip ItemInfo = null!;

    public override int ItemID { get => ItemData.Index; set => ItemInfo.mID = value; }
    public override long ItemIdx { get => ItemInfo.mIdx; set => ItemInfo.mIdx = value; }
    public override int EnhanceLevel =>
        Math.Min(EnhanceMaxLevel, GlobalFunction.GetItemEnhanceLevel(ItemData.StarGrade, ItemInfo.mExp, data));
    public override int EnhanceMaxLevel => ItemData.EnhanceLV_Max + (ItemInfo?.mAddReinforce ?? 0);
    public override int MaxStarGrade => ItemData.StarGrade_Max;
    public override bool IsLock { get => ItemInfo.mLock != 0; set => ItemInfo.mLock = (byte)(value ? 1 : 0); }
    public override bool IsSell => ItemData.IsSell;
    public override short ItemCnt { get => 1; set { } }
    public override int SellingPrice => ItemData.SellingGold;
    public override bool IsEquipped =>
        UsingPreset() is { } preset && preset.mEquipItem[(int)ItemData.MinorParts] == ItemIdx;

    public ABILITY MainAbilityType => ItemData.MainAbility_Type;
    public float MainAbilityValueWithoutReforge =>
        ItemInfo.mMainAbilityValue + (EnhanceLevel is >= 2 and var level ? ItemData.Enhance_Growth * (level - 1) : 0);
    public float MainAbilityValue =>
        MainAbilityValueWithoutReforge + (data.GetReforgeData(ItemInfo.mReforgeID)?.Reforge_Growth ?? 0);
    /// <summary>A good roll lies in the upper fifth of its range.</summary>
    public bool IsGoodMainAbility =>
        IsGood(ItemInfo.mMainAbilityValue, ItemData.MainAbility_Value_Min, ItemData.MainAbility_Value_Max);

    static bool IsGood(float value, float min, float max) => value >= min + (max - min) * 0.8f;

    public int FixedSubAbilityCount => ItemInfo.mSubAbilityValue.Length;
    public ABILITY GetFixedSubAbilityType(int index) =>
        (uint)index < ItemData.StructSUBABILITY.Length
            ? ItemData.StructSUBABILITY[index].SubAbility_Type : ABILITY.NONE;
    public float GetFixedSubAbilityValue(int index) =>
        (uint)index < FixedSubAbilityCount ? ItemInfo.mSubAbilityValue[index] : 0;
    public bool IsGoodFixedSubAbility(int index) => (uint)index < ItemData.StructSUBABILITY.Length
        && IsGood(GetFixedSubAbilityValue(index), ItemData.StructSUBABILITY[index].SubAbility_Value_Min,
            ItemData.StructSUBABILITY[index].SubAbility_Value_Max);

    public int RandomSubAbilityCount => ItemInfo.mRandomAbilityID.Length;
    RandomOptionData? Option(int index) =>
        (uint)index < RandomSubAbilityCount ? data.GetRandomOptionData(ItemInfo.mRandomAbilityID[index]) : null;
    public ABILITY GetRandomSubAbilityType(int index) => Option(index)?.Ability_Type ?? ABILITY.NONE;

    /// <summary>A rolled ability at an enhancement level, or at the piece's own when the level is 0:
    /// it grows one step every few levels.</summary>
    public float GetRandomSubAbilityValue(int index, int enhanceLevel)
    {
        if (Option(index) is not { } option || index >= ItemInfo.mRandomAbilityValue.Length) return 0;
        int steps = (int)((enhanceLevel > 0 ? enhanceLevel : EnhanceLevel)
            / data.GetFormulaValue(FORMULA.RANDOMOPTION_ENHANCELV));
        return ItemInfo.mRandomAbilityValue[index] + option.Ability_Growth * steps;
    }

    public bool IsGoodRandomSubAbility(int index) =>
        Option(index) is { } option
            && IsGood(ItemInfo.mRandomAbilityValue[index], option.Ability_MinValue, option.Ability_MaxValue);
}
