using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>One hour of the map. The first time that it shows as open, it shines for a while.</summary>
public sealed class UIAreaLevelButton : Component
{
    const byte Locked = 0, Open = 1, Current = 2;
    const float Pause = 0.6f, Shine = 3;

    byte _level;
    Node? _lock, _on, _now, _effect;
    UIAreaLevel? _areaLevel;
    byte _state;
    bool _isClick;

    public byte Level => _level;
    public bool IsClick { get => _isClick; set => _isClick = value; }

    public void SetState(UIAreaLevel areaLevel, byte state)
    {
        (_areaLevel, _state) = (areaLevel, state);
        if (state > Current) return;
        _lock.Show(state == Locked);
        _on.Show(state != Locked);
        _now.Show(state == Current);
        if (state != Open) return;
        if (isFirstOpen(_level)) StartRoutine(showEffect()); else _effect.Show(false);
    }

    /// <summary>The player has heard of the hour, and hasn't seen its button shine.</summary>
    static bool isFirstOpen(byte level) => level > 0 && UIBadgeMgr.Inst.IsUnseen(NEWS.LEVEL, level)
        && !UIBadgeMgr.Inst.IsUnseen(NEWS.ROAD, Ids.Spot(1, 1, level));

    IEnumerator<Wait> showEffect()
    {
        _effect.Show(true);
        UIBadgeMgr.Inst.See(NEWS.LEVEL, _level);
        yield return Wait.RealSeconds(Shine);
        _effect.Show(false);
    }

    void OnClick()
    {
        if (_state == Locked) UIPopupWorldMap.TellHourClosed(_level);
        if (_state == Locked || _isClick || _areaLevel == null) return;
        _isClick = true;
        _areaLevel.OnClickAreaButton(_level);
        CallLater(nameof(openButton), Pause);
    }

    void openButton() => _isClick = false;
}
