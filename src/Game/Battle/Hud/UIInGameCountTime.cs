using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Counts a battle's time down while it runs, and flashes when little is left.</summary>
public sealed class UIInGameCountTime : Component
{
    public delegate void DelegateUpdateTime(float time);
    /// <summary>Shows the seconds that are left.</summary>
    public event DelegateUpdateTime? OnUpdateTime;

    Label? _minuteLabel, _colonLabel;
    Label _secondLabel = null!;
    float _flashingStartTime = 10, _flashInterval = .1f;
    Color _originColor = Color.White, _flashColor = new(1, 0, 0);
    DefaultDelegate? _delegateEnd;
    float _restTime, _prevFlashingtime;
    bool _isFrash;
    int _shown = -1;
    Routine? counting;

    public void Init(float time)
    {
        Node.SetActive(true);
        OnUpdateTime = _minuteLabel != null ? updateTimeLabel : updateTimeLabelByOnlySecond;
        _restTime = time;
        OnUpdateTime(time);
    }

    public void StartCount(float time, DefaultDelegate? delegateEnd)
    {
        Node.SetActive(true);
        (_delegateEnd, _restTime) = (delegateEnd, time);
        setTimeLabelColor(_originColor);
        StopRoutine(counting);
        counting = StartRoutine(processCounting());
    }

    IEnumerator<Wait> processCounting()
    {
        for (; _restTime > 0;)
        {
            if (InGameMain.Inst.IsGameStart)
            {
                _restTime -= Clock.Delta;
                if (_restTime <= 0) { _delegateEnd?.Invoke(); yield break; }
                OnUpdateTime?.Invoke(_restTime);
                if (_restTime <= _flashingStartTime && Clock.Time > _prevFlashingtime + _flashInterval)
                {
                    (_prevFlashingtime, _isFrash) = (Clock.Time, !_isFrash);
                    setTimeLabelColor(_isFrash ? _flashColor : _originColor);
                }
            }
            yield return Wait.Frame;
        }
    }

    void updateTimeLabel(float time)
    {
        if (!IsNew(time)) return;
        _minuteLabel!.Text = $"{(int)time / 60}";
        _secondLabel.Text = $"{(int)time % 60:00}";
    }

    void updateTimeLabelByOnlySecond(float time) { if (IsNew(time)) _secondLabel.Text = $"{(int)time:00}"; }

    bool IsNew(float time)
    {
        if (_shown == (int)time) return false;
        _shown = (int)time;
        return true;
    }

    void setTimeLabelColor(Color color)
    {
        foreach (var label in (ReadOnlySpan<Label?>)[_minuteLabel, _colonLabel, _secondLabel])
            if (label != null) label.Color = color;
    }
}
