using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The sheet of one of the player's characters, with portrait and experience.</summary>
public sealed class UIPopupCharDetailInfo : UICharacterDetailInfo
{
    UICharFace _charFace = null!;
    ProgressBar _expBar = null!;
    Label _expRate = null!;

    /// <summary>Takes the character's slot and the player's name.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        var (slot, nickname) = ((CharacterSlot)paramList[0], (string)paramList[1]);
        _charFace.Init(slot.Info.mBadgeID, slot.CharProp!.GetPCData()?.CharacterClass ?? CHARACTERCLASS.NONE,
            GameUIMgr.Inst.GetStringUserInfoByLevel("Lv.", $"{slot.Info.mLevel}", nickname), "");
        _expBar.Value = DataMgr.Inst.GetExpShare(slot.Info.mExp);
        _expRate.Text = Words.Percent(_expBar.Value, 2);
        SetInfo(slot.CharProp, null);
        return true;
    }
}
