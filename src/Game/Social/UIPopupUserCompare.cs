using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// Another player's statistics, and beside them the player's own, marked where they are better or worse.
/// </summary>
public sealed class UIPopupUserCompare : UICharacterDetailInfo
{
    Label _leftUserLabel = null!, _rightUserLabel = null!;

    /// <summary>Takes the other player's loadout as the server sends it.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        if ((OtherUserPresetInfo?)paramList[0] is not { } other
            || ItemMgr.GetOtherUserCharProp(other) is not { } theirs) return false;
        ItemMgr.ApplyEquippedItemsToCharProp();
        var player = GameMgr.Inst.UserInfo;
        SetInfo(theirs, player.ActiveCharacterSlot!.CharProp!);
        (_leftUserLabel.Text, _rightUserLabel.Text) = (other.mUserName, player.GetName());
        return true;
    }
}
