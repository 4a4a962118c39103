using System.Globalization;
using System.Text.Json;

namespace Brightmere.Engine;

/// <summary>The player's stored settings: one JSON file, replaced as a whole,
/// written at the end of the frame that changed it.</summary>
public static class Preferences
{
    /// <summary>Ends the name of a second copy: a guest's account hangs on what stands there.</summary>
    const string Copy = ".copy";

    static readonly SortedDictionary<string, string> values = new(StringComparer.Ordinal);
    static string? file;
    static bool changed, failed;

    /// <summary>What is changed is lost at the end: the file is only read.</summary>
    public static bool OnlyReads { get; private set; }

    /// <summary>Reads the settings from a file, which need not exist. Without one they live in memory only.</summary>
    /// <param name="toRead">The file is somebody else's or can't be written: what is changed lives in memory.</param>
    public static void Open(string? path, bool toRead = false)
    {
        Flush(again: true);
        values.Clear();
        (file, changed, failed) = (toRead ? null : path, false, false);
        OnlyReads = toRead;
        if (path is null) return;
        if (toRead) { if (!Read(path)) Read(path + Copy); return; }
        if (!File.Exists(path))
        {
            if (changed = Read(path + Copy)) Log.Warning($"The settings in {path} are gone and taken from their copy.");
            return;
        }
        if (Read(path)) { changed = !File.Exists(path + Copy); return; }
        changed = Read(path + Copy);
        Log.Warning(
            $"The settings in {path} can't be read and {(changed ? "are taken from their copy" : "start anew")}; "
                + $"the file is kept as {Path.GetFileName(path)}.damaged.");
        try { File.Move(path, path + ".damaged", overwrite: true); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    static bool Read(string path)
    {
        try
        {
            if (JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(path)) is not { } read)
                return false;
            foreach (var (key, value) in read) values[key] = value ?? "";
            return true;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException) { return false; }
    }

    /// <summary>False while the disk takes nothing more of what is played. Settings that live in memory only
    /// lose nothing.</summary>
    public static bool CanSave
    {
        get
        {
            if (file is null) return true;
            try { Try(Path.GetDirectoryName(Path.GetFullPath(file))!); return true; }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return false; }
        }
    }

    /// <summary>Throws when a folder can't be written. A full disk takes the name of a file but nothing in it.
    /// </summary>
    public static void Try(string folder)
    {
        Directory.CreateDirectory(folder);
        string trial = Path.Combine(folder, ".trial");
        try { File.WriteAllBytes(trial, new byte[1 << 16]); }
        finally { File.Delete(trial); }
    }

    public static bool Has(string key) => values.ContainsKey(key);
    public static string GetString(string key, string absent = "") => values.GetValueOrDefault(key, absent);
    public static int GetInt(string key, int absent = 0) =>
        int.TryParse(GetString(key), CultureInfo.InvariantCulture, out int value) ? value : absent;
    public static float GetFloat(string key, float absent = 0) =>
        float.TryParse(GetString(key), CultureInfo.InvariantCulture, out float value) ? value : absent;

    public static void SetString(string key, string value)
    {
        if (!values.TryGetValue(key, out string? old) || old != value) { values[key] = value; changed = true; }
    }
    public static void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));
    public static void SetFloat(string key, float value) =>
        SetString(key, value.ToString(CultureInfo.InvariantCulture));
    public static void Delete(string key) => changed |= values.Remove(key);
    public static void DeleteAll() { changed |= values.Count > 0; values.Clear(); }

    /// <summary>Writes what has changed.</summary>
    /// <param name="again">Also tries once more what couldn't be written before.</param>
    public static void Flush(bool again = false)
    {
        if (file is null || !changed && !(again && failed)) return;
        changed = false;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            using (var stream = File.Create(file + ".new"))
            {
                JsonSerializer.Serialize(stream, values);
                stream.Flush(flushToDisk: true);
            }
            File.Move(file + ".new", file, overwrite: true);
            File.Copy(file, file + Copy, overwrite: true);
            failed = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!failed) Log.Warning($"The settings can't be saved: {e.Message}");
            failed = true;
        }
    }
}
