using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;

namespace Brightmere.GameData;

/// <summary>What the data and its rules need of the program around them. The program sets it at its start;
/// the defaults serve tools and tests.</summary>
public static class GameHost
{
    static readonly ConcurrentDictionary<string, string> memory = [];
    static readonly Stopwatch clock = Stopwatch.StartNew();

    public static Action<string> Info = _ => { }, Warning = Console.Error.WriteLine, Error = Console.Error.WriteLine;

    /// <summary>Reads a content file by its path, "GameData/GameData.bytes"; null when there is none.</summary>
    public static Func<string, byte[]?> ReadContent = _ => null;

    /// <summary>Reads the player's stored setting of a key, or the second text when there is none.</summary>
    public static Func<string, string, string> GetPreference = (key, absent) => memory.GetValueOrDefault(key, absent);
    public static Action<string, string> SetPreference = (key, value) => memory[key] = value;

    /// <summary>Seconds since the start, untouched by pauses and slow motion.</summary>
    public static Func<double> RealTime = () => clock.Elapsed.TotalSeconds;

    /// <summary>Where the game may keep files of its own.</summary>
    public static string WritableFolder = Path.Combine(
        // a new user's folder doesn't exist yet
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData,
            Environment.SpecialFolderOption.DoNotVerify), "Brightmere");

    /// <summary>A decimal number. It rises with every change that older builds can't play with, so that a notice can
    /// keep them out.</summary>
    public static string Version = "1.1";

    /// <summary>Takes the content from a folder.</summary>
    public static void UseContent(string folder) => ReadContent = path =>
    {
        string file = Path.Combine(folder, path);
        return File.Exists(file) ? File.ReadAllBytes(file) : null;
    };

    internal static int GetInt(string key, int absent) =>
        int.TryParse(GetPreference(key, ""), CultureInfo.InvariantCulture, out int value) ? value : absent;
    internal static void SetInt(string key, int value) =>
        SetPreference(key, value.ToString(CultureInfo.InvariantCulture));
}
