using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game;

/// <summary>Masks and costumes, of a guest who has gathered many shards, of one who has none,
/// and of one who has come to the top.</summary>
sealed class MaskPopups : PopupShows
{
    static ItemMgr Bag => Player.GetItemMgr();
    static MaskItem_Client Worn => Bag.GetMaskItemByID(Player.ActiveCharacterSlot!.Info.mUseMaskID)!;

    protected override void Register()
    {
        Add("masks", () => Open(nameof(UIPopupMask)));
        Add("masks-none", () =>
        {
            LoseShards();
            foreach (var mask in Bag.GetMaskItemList()) mask.MaskID = 0;
            Player.ActiveCharacterSlot!.Info.mUseMaskID = Player.UsingPresetInfo!.mMaskID = 0;
            Open(nameof(UIPopupMask));
        });
        Add("masks-top", () =>
        {
            Raise(Worn, 0);
            Open(nameof(UIPopupMask));
        });
        Add("caves-masks-top", () =>
        {
            foreach (var mask in Bag.GetMaskItemList()) Lift(mask, 0);
            Open(nameof(UIPopupDailyDungeon), 0);
        });
        Add("mask-growth", () => Open(nameof(UIPopupMaskItemEnhance), Worn));
        Add("mask-growth-poor", () =>
        {
            LoseShards();
            Raise(Worn, 1);
            Player.Gold = 120;
            Open(nameof(UIPopupMaskItemEnhance), Worn);
        });
        Add("costumes", () => OpenCostumes());
    }

    /// <summary>The city's guest is dressed for the view; here he wears what he owns.</summary>
    static void OpenCostumes()
    {
        int own = NetModule.General_Costume_GetList()!.mCostumeList.Find(costume => costume.mUse == 1)!.mCostumeID;
        Player.ActiveCharacterSlot!.Info.mCostumeID = Player.UsingPresetInfo!.mCostumeID = own;
        Open("UIPopupCostume");
    }

    static void LoseShards()
    {
        foreach (var shard in Bag.GetMaterialItemList(ITEMTYPE.MASKPIECE, 0, GlobalConst.MaxStarGrade))
            Bag.ConsumeMaterial(shard.ItemIdx, 0, true);
    }

    /// <summary>Lifts a worn mask to some levels below its top.</summary>
    static void Raise(MaskItem_Client mask, int below)
    {
        Lift(mask, below);
        Player.ActiveCharacterSlot!.Info.mUseMaskID = Player.UsingPresetInfo!.mMaskID = mask.MaskID;
    }

    static void Lift(MaskItem_Client mask, int below)
    {
        mask.MaskID = Ids.WithLevel(mask.ItemID, mask.EnhanceMaxLevel - below);
        mask.ItemData = DataMgr.Inst.GetMaskItemData(mask.MaskID)!;
    }
}
