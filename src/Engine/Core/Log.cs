namespace Brightmere.Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>The game's log: to the console's error stream and to whoever listens.</summary>
public static class Log
{
    public static event Action<LogLevel, string>? Written;
    /// <summary>Less than this isn't printed; listeners hear everything.</summary>
    public static LogLevel Printed { get; set; } = LogLevel.Warning;

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);

    static void Write(LogLevel level, string text)
    {
        if (level >= Printed) Console.Error.WriteLine(text);
        Written?.Invoke(level, text);
    }
}
