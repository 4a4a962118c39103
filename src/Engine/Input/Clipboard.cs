namespace Brightmere.Engine;

/// <summary>Text to cut, copy and paste: the system's with a window, one of its own without.</summary>
public static class Clipboard
{
    static string text = "";
    internal static Func<string>? Reader;
    internal static Action<string>? Writer;

    public static string Text
    {
        get => Reader is null ? text : Reader();
        set { if (Writer is null) text = value; else Writer(value); }
    }
}
