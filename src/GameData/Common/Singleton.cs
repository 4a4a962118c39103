namespace Brightmere.GameData;

/// <summary>A plain object of which the game has one, created on first use.</summary>
public class Singleton<T> where T : class, new()
{
    static readonly object _syncobj = new();
    static volatile T? _instance;

    public static T Inst
    {
        get
        {
            if (_instance is { } instance) return instance;
            lock (_syncobj)
            {
                if (_instance is null)
                {
                    _instance = new T();
                    Singletons.OnReset(() => _instance = null);
                }
                return _instance;
            }
        }
    }
}

/// <summary>Forgets every singleton at once, so that each test starts afresh.</summary>
public static class Singletons
{
    static readonly List<Action> resets = [];

    /// <summary>Has an action run at the next reset, once.</summary>
    public static void OnReset(Action reset) { lock (resets) resets.Add(reset); }

    public static void Reset()
    {
        Action[] due;
        lock (resets) { due = [.. resets]; resets.Clear(); }
        foreach (var reset in due) reset();
    }
}
