using System.Text.Json;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>
/// A battle that the server hasn't counted yet, noted among the settings from the last blow on. If the game ends before
/// the server has heard of it, the next login tells it.
/// </summary>
public static class VictoryNote
{
    sealed class Entry<T> { public int Hero; public T? Report; }

    static readonly JsonSerializerOptions format = new() { IncludeFields = true };

    internal static string Key(STAGE_TYPE mode) => $"Battle_{Servers.Name}_{NetModule.NET().mLoginID}_{mode}";
    /// <summary>Where older versions noted it, when they told servers apart by their addresses.</summary>
    static string AddressKey(STAGE_TYPE mode) =>
        $"Battle_{NetModule.ServerIP}:{NetModule.ServerPort}_{NetModule.NET().mLoginID}_{mode}";
    /// <summary>Where still older ones noted the report alone, without its server.</summary>
    static string OldKey(STAGE_TYPE mode) => $"Victory_{NetModule.NET().mLoginID}_{mode}";

    /// <summary>Notes the battle that has just been decided.</summary>
    public static void Write(bool won) { if (NetModule.NET().IsExistSessionKey()) GameMgr.Inst.Mode.Note(won); }

    /// <summary>After a login: tells the server of what it missed, before the player's things are loaded.</summary>
    public static void HandIn() { foreach (var mode in StageMode.All) mode.HandIn(); }

    internal static void Write(STAGE_TYPE mode, object report) => Preferences.SetString(Key(mode),
        JsonSerializer.Serialize(new Entry<object> { Hero = NetModule.NET().mPCID, Report = report }, format));
    internal static void Delete(STAGE_TYPE mode)
    {
        Preferences.Delete(Key(mode));
        Preferences.Delete(AddressKey(mode));
        Preferences.Delete(OldKey(mode));
    }

    /// <summary>The report that waits, and the hero who fought.</summary>
    internal static T? Read<T>(STAGE_TYPE mode, out int hero) where T : class
    {
        hero = NetModule.NET().mPCID;
        try
        {
            if (Preferences.GetString(Key(mode), Preferences.GetString(AddressKey(mode))) is not { Length: > 0 } note)
                return Preferences.GetString(OldKey(mode)) is { Length: > 0 } old
                    ? JsonSerializer.Deserialize<T>(old, format) : null;
            var entry = JsonSerializer.Deserialize<Entry<T>>(note, format)!;
            hero = entry.Hero;
            return entry.Report;
        }
        catch (JsonException) { Delete(mode); return null; }
    }
}
