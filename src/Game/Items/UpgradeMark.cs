using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game;

/// <summary>The mark of a piece of equipment that can get its next star now.
/// All such marks on a screen blink in step.</summary>
static class UpgradeMark
{
    /// <summary>There is a next star, and the player holds the powder for it.</summary>
    public static bool HasNextStar(EquipItem_Client item) => item.StarLevel < item.MaxStarGrade
        && GameMgr.Inst.UserInfo.GetItemMgr().GetItemCount(ITEMTYPE.METEORPOWDER, item.ItemData.MeteorPowderIndex)
        >= item.ItemData.NeedMeteorPowder;

    public static void Show(Sprite? mark, bool ready)
    {
        if (mark == null) return;
        mark.Node.SetActive(ready);
        if (ready) GameUIMgr.Inst.AddTweener(mark.Node);
    }
}
