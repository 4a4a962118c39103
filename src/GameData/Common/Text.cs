using System.Text;

namespace Brightmere.GameData;

/// <summary>Joins values into one text; log lines and composed messages go through it.</summary>
public static class Text
{
    public static string Str(params ReadOnlySpan<object?> args) => TextSingleton.Inst.String(args);
    public static void DebugStr(params ReadOnlySpan<object?> args) => GameHost.Info(Str(args));
    public static void DebugStr(bool execute, params ReadOnlySpan<object?> args) { if (execute) DebugStr(args); }

    /// <summary>Takes blanks, asterisks and points from both ends.</summary>
    public static string Trim(string str) => str.Trim(' ', '*', '.');

    /// <summary>Fills a text of the string table. A missing text is empty, and one that asks for more values than there
    /// are stays as it is.</summary>
    public static string Format(string? format, params ReadOnlySpan<object?> args)
    {
        if (string.IsNullOrEmpty(format)) return "";
        try { return string.Format(null, format, args); }
        catch (FormatException) { return format; }
    }
}

/// <summary>Holds the builder that all joins share: one a thread, since the server joins texts too.</summary>
public sealed class TextSingleton : Singleton<TextSingleton>
{
    readonly ThreadLocal<StringBuilder> sb = new(() => new StringBuilder());

    public string String(params ReadOnlySpan<object?> args)
    {
        var builder = sb.Value!.Clear();
        foreach (object? arg in args) builder.Append(arg);
        return builder.ToString();
    }

    public void DebugString(params ReadOnlySpan<object?> args) => GameHost.Info(String(args));
    public void DebugWarning(params ReadOnlySpan<object?> args) => GameHost.Warning(String(args));
    public void DebugError(params ReadOnlySpan<object?> args) => GameHost.Error(String(args));
}
