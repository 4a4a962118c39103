using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Stored settings that belong to one player of a server, or to one player's character.
/// Without an active character there are none.</summary>
public sealed class PrefsMgr : Singleton<PrefsMgr>
{
    const string FirstSelectClass = "FirstSelectClass";

    static UserInfo? Player => GameMgr.Inst == null ? null : GameMgr.Inst.UserInfo;

    public bool isPossibleSave() => Player is { ActiveCharacterID: not 0 };
    /// <summary>The key of a player's setting; empty when there can't be one.</summary>
    public string getUserName(string contentName) =>
        isPossibleSave() ? Servers.Key(Text.Str(Player!.GetName(), contentName)) : "";
    public string getUserName_Class(string contentName) => isPossibleSave()
        ? Servers.Key(Text.Str(Player!.GetName(), Player.ActiveCharacterClass, contentName)) : "";

    public bool getPrefsBool(string? key, bool defaultValue) => GlobalFunction.GetPrefsBool(key, defaultValue);
    public void setPrefsBool(string? key, bool value) => GlobalFunction.SetPrefsBool(key, value);

    /// <summary>The character has neither played nor passed its first selection.</summary>
    public bool IsFirstSelectClass() =>
        isPossibleSave() && Player!.GetExp() == 0 && getPrefsBool(getUserName_Class(FirstSelectClass), true);
    public void WriteFirstSelectClass() => setPrefsBool(getUserName_Class(FirstSelectClass), false);
}
