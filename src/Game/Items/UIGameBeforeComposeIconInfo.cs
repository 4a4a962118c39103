using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>What two pieces will become: the stars and the part of the body, but not yet which piece.</summary>
public sealed class UIGameBeforeComposeIconInfo : Component
{
    Sprite _sprStarGrade = null!, _sprSlotIcon = null!;

    public void Init(int starGrade, MINORPARTS partsType)
    {
        GameUIMgr.Inst.SetItemIcon("icon", $"icon_bg_{starGrade}", _sprStarGrade);
        GameUIMgr.Inst.SetItemIcon("main", $"icon_item_0{(int)partsType + 1}", _sprSlotIcon);
    }
}
