using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Who asks for another pace of the game and takes the wish back himself.</summary>
public enum TIMESCALE_TYPE { None, Pause, CinematicCamera, Tutorial }

/// <summary>
/// The only one who sets the pace of game time in a battle. Pauses, cinematics, lessons, blows and slow motion file
/// their wishes here; the slowest one counts, and never more than normal speed.
/// </summary>
public sealed class TimeScaleMgr
{
    readonly record struct RequestTimeScale(TIMESCALE_TYPE TimeScaleType, float TimeScale);
    record struct DurationTimeScale(float TimeScale, float Duration, DefaultDelegate? DelFinish);

    readonly List<RequestTimeScale> _stopTimeScaleList = [], _requestTimeScaleList = [];
    readonly List<DurationTimeScale> _durationTimeScaleList = [];

    /// <summary>The engine's pace itself, past all wishes.</summary>
    public float LeastTimeScale { get => Clock.Scale; set => Clock.Scale = value; }

    /// <summary>Holds a pace until RestoreRequestRestore. The first wish of a kind stands until then.</summary>
    public void AddRequestRestore(TIMESCALE_TYPE timeScaleType, float timeScale)
    {
        if (timeScaleType == TIMESCALE_TYPE.None || IsPlayRequestRestore(timeScaleType)) return;
        (timeScale == 0 ? _stopTimeScaleList : _requestTimeScaleList).Add(new(timeScaleType, timeScale));
        SetLeastScaleTime();
    }

    public void RestoreRequestRestore(TIMESCALE_TYPE timeScaleType)
    {
        Remove(_requestTimeScaleList, timeScaleType);
        Remove(_stopTimeScaleList, timeScaleType);
        SetLeastScaleTime();
    }

    public bool IsPlayRequestRestore(TIMESCALE_TYPE timeScaleType) =>
        Find(_requestTimeScaleList, timeScaleType) >= 0 || Find(_stopTimeScaleList, timeScaleType) >= 0;

    static int Find(List<RequestTimeScale> list, TIMESCALE_TYPE type)
    {
        for (int i = 0; i < list.Count; i++) if (list[i].TimeScaleType == type) return i;
        return -1;
    }

    static void Remove(List<RequestTimeScale> list, TIMESCALE_TYPE type)
    {
        if (Find(list, type) is >= 0 and var at) list.RemoveAt(at);
    }

    /// <summary>Holds a pace for some seconds: real ones while it is the slowest, otherwise those of the slower pace.
    /// A stop holds the count.</summary>
    public void AddDurationRestore(float timeScale, float duration, DefaultDelegate? delFinish)
    {
        if (duration <= 0) return;
        _durationTimeScaleList.Add(new(timeScale, duration, delFinish));
        SetLeastScaleTime();
    }

    /// <summary>Forgets all wishes, tells nobody, and goes back to normal speed.</summary>
    public void InitTimeScale()
    {
        _stopTimeScaleList.Clear();
        _requestTimeScaleList.Clear();
        _durationTimeScaleList.Clear();
        Clock.Scale = 1;
    }

    /// <summary>Once a frame.</summary>
    public void Tick()
    {
        if (_stopTimeScaleList.Count > 0) return;
        for (int i = _durationTimeScaleList.Count - 1; i >= 0; i--)
        {
            if (i >= _durationTimeScaleList.Count) continue; // a callback has cleared the list
            var entry = _durationTimeScaleList[i];
            entry.Duration -= Clock.Scale >= entry.TimeScale ? Clock.SmoothDelta : Clock.Delta;
            _durationTimeScaleList[i] = entry;
            if (entry.Duration > 0) continue;
            entry.DelFinish?.Invoke();
            if (i >= _durationTimeScaleList.Count) continue;
            _durationTimeScaleList.RemoveAt(i);
            if (entry.TimeScale <= Clock.Scale) SetLeastScaleTime();
        }
    }

    void SetLeastScaleTime()
    {
        float least = 1;
        foreach (var request in _stopTimeScaleList) least = MathF.Min(least, request.TimeScale);
        foreach (var request in _requestTimeScaleList) least = MathF.Min(least, request.TimeScale);
        foreach (var entry in _durationTimeScaleList) least = MathF.Min(least, entry.TimeScale);
        Clock.Scale = least;
    }
}
