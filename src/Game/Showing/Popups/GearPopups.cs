/*
 * Registers popups about equipment, fed with weapons from the guest's bag or with a piece made for
 * the view. Worn and Best are properties read inside the registered actions, so they look into the
 * bag when a popup opens and not at registration.
 */
using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game;

/// <summary>The bag, and how equipment is judged and grown.</summary>
sealed class GearPopups : PopupShows
{
    const int StarMore = 108121;

    protected override void Register()
    {
        Add("bag", () => Open(nameof(UIPopupInventory)));
        Add("equipment", () => Open(nameof(UIPopupEquipItemDetailInfo), Best));
        Add("compare", () => Open(nameof(UIPopupEquipItemCompare), Worn, Best));
        Add("better-equipment", () => GameUIMgr.Inst.CheckAutoEquipPopup());
        Add("enhance", () => Open(nameof(UIPopupEquipItemEnhance), Worn.ItemIdx));
        Add("region-set", () => Open(nameof(UIPopupAlbumEquipSimpleInfo), Kettle));
        Add("grown", () =>
        {
            // The order counts: the success popup opens second, after the details of the piece.
            Open(nameof(UIPopupEquipItemSimpleInfo), Best);
            Open(nameof(UIPopupEquipItemSuccess), StarMore);
        });
    }

    /// <summary>A piece of a set that one region alone has.</summary>
    static EquipItem_Client Kettle
    {
        get
        {
            // First throws when no row has both this resource name and the highest star grade.
            var row = DataMgr.Inst._equipItemDataTable.First(row => row.ResourceName == "equip_cuirass_kettleback"
                && row.StarGrade == GlobalConst.MaxStarGrade);
            // The piece is only built here and not added to the bag; its random values are rolled
            // once ItemData is set.
            var sample = new EquipItem_Client { ItemData = row, ItemInfo = new() };
            ItemMgr.MakeEquipItemInRandomValue(sample);
            return sample;
        }
    }

    static EquipItem_Client Worn => Player.GetItemMgr().GetEquippedItemClientBy(MINORPARTS.WEAPON)!;
    static EquipItem_Client Best => Player.GetItemMgr().GetBatterEquipItem(MINORPARTS.WEAPON)!;
}
