using System.Runtime.ExceptionServices;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Where managers and screens report the exceptions that they catch.</summary>
public static class CrashReportToolWrapper
{
    public static void Init() { }

    /// <summary>Says so in the log, and no more; but a test hears of it.</summary>
    public static void LogHandledException(Exception ex)
    {
        Log.Error($"##[Error] {ex.Message}\n{ex.StackTrace}");
        if (GameLoop.Strict) ExceptionDispatchInfo.Throw(ex);
    }

    /// <summary>Does something whose failure is reported and ends there.</summary>
    public static bool Guarded(Action action)
    {
        try { action(); return true; }
        catch (Exception e) { LogHandledException(e); return false; }
    }
}
