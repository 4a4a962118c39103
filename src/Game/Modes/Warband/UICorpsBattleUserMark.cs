using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A fighter's face on the track of a battle that many fight, placed by what he has done there.</summary>
public sealed class UICorpsBattleUserMark : Component
{
    /// <summary>Told the mark that was tapped.</summary>
    public delegate void DelegateClickMark(UICorpsBattleUserMark mark);

    Sprite? _sprFrame, _sprFace;
    DelegateClickMark? _delegateClickMark;
    long _userIdx, _value;
    string _nickname = "";

    public long UserIdx => _userIdx;
    public string Nickname => _nickname;
    /// <summary>Kills, or damage.</summary>
    public long Value { get => _value; set => _value = value; }

    public void Init(int badgeID, int charID, long userIdx, string nickname, long value,
        DelegateClickMark? delegateClickMark)
    {
        (_userIdx, _nickname) = (userIdx, nickname);
        (_value, _delegateClickMark) = (value, delegateClickMark);
        GameUIMgr.SetFrameAndFace(badgeID, _sprFrame);
        if (_sprFace != null) GameUIMgr.Inst.SetImageByCharacterID(_sprFace, charID);
    }

    /// <summary>Higher ranks lie above lower ones.</summary>
    public void UpdateDepth(int rank)
    {
        if (_sprFace != null) _sprFace.Depth = rank * 10;
        if (_sprFrame != null) _sprFrame.Depth = rank * 10 + 1;
    }

    void OnClick_Mark() { if (_userIdx != GameMgr.Inst.UserInfo.UserIdx) _delegateClickMark?.Invoke(this); }
}
