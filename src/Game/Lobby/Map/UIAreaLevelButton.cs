using Brightmere.Engine;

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

    static bool isFirstOpen(byte level) =>
        level switch { 1 => GameMgr.Inst.MidLevelOpen, 2 => GameMgr.Inst.HighLevelOpen, _ => false };

    static void setFirstOpen(byte level, bool value)
    {
        if (level == 1) GameMgr.Inst.MidLevelOpen = value;
        else if (level == 2) GameMgr.Inst.HighLevelOpen = value;
    }

    IEnumerator<Wait> showEffect()
    {
        _effect.Show(true);
        setFirstOpen(_level, false);
        yield return Wait.RealSeconds(Shine);
        _effect.Show(false);
    }

    void OnClick()
    {
        if (_state == Locked) UIPopupWorldMap.TellHourClosed();
        if (_state == Locked || _isClick || _areaLevel == null) return;
        _isClick = true;
        _areaLevel.OnClickAreaButton(_level);
        CallLater(nameof(openButton), Pause);
    }

    void openButton() => _isClick = false;
}
