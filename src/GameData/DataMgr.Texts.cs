namespace Brightmere.GameData;

/// <summary>The languages of devices. Settings and server know them by name.</summary>
public enum DeviceLanguage
{
    Afrikaans, Arabic, Basque, Belarusian, Bulgarian, Catalan, Chinese, Czech, Danish, Dutch, English, Estonian,
    Faroese, Finnish, French, German, Greek, Hebrew, Hungarian, Icelandic, Indonesian, Italian, Japanese, Korean,
    Latvian, Lithuanian, Norwegian, Polish, Portuguese, Romanian, Russian, SerboCroatian,
    Slovak, Slovenian, Spanish, Swedish, Thai, Turkish, Ukrainian, Vietnamese,
    ChineseSimplified, ChineseTraditional, Unknown
}

/// <summary>A language of the chat's filter.</summary>
public sealed class MultiLanguage
{
    public DeviceLanguage Language = DeviceLanguage.Unknown;
    public bool IsOn;
}

public sealed partial class DataMgr
{
    string _countryCode = "";
    DeviceLanguage language = DeviceLanguage.Unknown;

    /// <summary>A text of the string table in the player's language; null when there is no such id.</summary>
    public string? GetStringNameData(int stringID) => _stringDataTable.ByIndex(stringID)?.Name(ColumnOf(LanguageCode));
    /// <summary>The longer text that stands beside the name.</summary>
    public string? GetStringDescData(int stringID) =>
        _stringDataTable.ByIndex(stringID)?.Description(ColumnOf(LanguageCode));

    /// <summary>The player's language, kept as a setting; Unknown until one was chosen.</summary>
    public DeviceLanguage LanguageCode
    {
        get => language != DeviceLanguage.Unknown ? language
            : language =
                Util.ParseEnum<DeviceLanguage>(GameHost.GetPreference("MyAppLanguage", nameof(DeviceLanguage.Unknown)));
        set
        {
            if (value == language) return;
            language = value;
            GameHost.SetPreference("MyAppLanguage", value.ToString());
        }
    }

    /// <summary>The player's country, kept as a setting; empty where nothing tells it.</summary>
    public string CountryCode
    {
        get => _countryCode != "" ? _countryCode : _countryCode = GameHost.GetPreference("MyCountryCode", "");
        set
        {
            if (value == _countryCode) return;
            _countryCode = value;
            GameHost.SetPreference("MyCountryCode", value);
        }
    }

    /// <summary>The column in which a language's texts stand; English serves all that have none.</summary>
    public static TextColumn ColumnOf(DeviceLanguage language) =>
        GameLanguage.Of(language)?.Column ?? TextColumn.US;
}
