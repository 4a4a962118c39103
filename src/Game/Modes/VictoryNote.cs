using System.Text.Json;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>
/// A battle that the server hasn't counted yet, noted among the settings from the last blow on. If the game ends before
/// the server has heard of it, the next login tells it.
/// </summary>
public static class VictoryNote
{
    static readonly JsonSerializerOptions format = new() { IncludeFields = true };

    static string Key(STAGE_TYPE mode) => $"Victory_{NetModule.NET().mLoginID}_{mode}";

    /// <summary>Notes the battle that has just been decided.</summary>
    public static void Write(bool won) { if (NetModule.NET().IsExistSessionKey()) GameMgr.Inst.Mode.Note(won); }

    /// <summary>After a login: tells the server of what it missed, before the player's things are loaded.</summary>
    public static void HandIn() { foreach (var mode in StageMode.All) mode.HandIn(); }

    internal static void Write(STAGE_TYPE mode, object report) =>
        Preferences.SetString(Key(mode), JsonSerializer.Serialize(report, format));
    internal static void Delete(STAGE_TYPE mode) => Preferences.Delete(Key(mode));

    internal static T? Read<T>(STAGE_TYPE mode) where T : class
    {
        if (Preferences.GetString(Key(mode)) is not { Length: > 0 } note) return null;
        try { return JsonSerializer.Deserialize<T>(note, format); }
        catch (JsonException) { Delete(mode); return null; }
    }
}
