using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game;

/// <summary>Masks and costumes, of a guest who has gathered many shards.</summary>
sealed class MaskPopups : PopupShows
{
    static List<MaskItem_Client> Masks => Player.GetItemMgr().GetMaskItemList();

    protected override void Register()
    {
        Add("masks", () => Open(nameof(UIPopupMask)));
        Add("mask-growth", () => Open(nameof(UIPopupMaskItemEnhance), Masks.Find(mask => !mask.IsLock)));
        Add("costumes", () => Open("UIPopupCostume"));
    }
}
