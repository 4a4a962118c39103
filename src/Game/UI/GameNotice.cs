using System.Text.Json;
using System.Text.Json.Serialization;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>What the notice server has to say before anybody signs in.</summary>
public sealed class GameNotice
{
    /// <summary>The version of the one build that signs in at the trial server.</summary>
    public float TryVer;
    public string TryServerAddr = "";
    /// <summary>The lowest version that may play.</summary>
    public float Ver;
    /// <summary>There is an event to tell about.</summary>
    public bool EventAlert;
    /// <summary>What else it has: its words, by the countries' columns.</summary>
    [JsonExtensionData] public Dictionary<string, JsonElement> Others { get; set; } = [];

    /// <summary>The notice in a language, or in English where the operator has left that out.</summary>
    public string Words(DeviceLanguage language) =>
        GameLanguage.Of(language) is { HasCountry: true } own && Written(own.Column) is { Length: > 0 } words
            ? words : Written(TextColumn.US) ?? "";

    string? Written(TextColumn column) =>
        Others.GetValueOrDefault(column.ToString()) is { ValueKind: JsonValueKind.String } words
            ? words.GetString() : null;
}
