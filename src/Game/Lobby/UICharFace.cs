using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A player's portrait: the frame that he has chosen, the face of his class, his name and a ground.</summary>
public sealed class UICharFace : Component
{
    Sprite? _sprBg, _sprFrame, _sprFace;
    Label? _lblName;

    public void Init(int badgeID, CHARACTERCLASS calss, string name, string bgSpriteName)
    {
        GameUIMgr.SetFrameAndFace(badgeID, _sprFrame);
        if (_sprFace != null) GameUIMgr.Inst.SetImageByCharacterClass(_sprFace, calss);
        _lblName.Write(name);
        if (_sprBg != null) _sprBg.Art = bgSpriteName;
    }

    public void Init(int badgeID, int charID, string name, string bgSpriteName) =>
        Init(badgeID, DataMgr.Inst.GetPCData(charID)?.CharacterClass ?? CHARACTERCLASS.NONE, name, bgSpriteName);
}
