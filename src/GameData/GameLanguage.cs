namespace Brightmere.GameData;

/// <summary>A language that the game speaks, with its names in standards, files and its own words.</summary>
/// <param name="Column">Where its texts stand, and the country whose flag is its sign.</param>
/// <param name="Code">Its two letters.</param>
/// <param name="LongCode">Its three letters.</param>
/// <param name="BannedWords">Its list of words that players may not use.</param>
public sealed record GameLanguage(DeviceLanguage Language, TextColumn Column, string Code, string LongCode,
    string BannedWords, string OwnName)
{
    /// <summary>In the order in which players choose among them.</summary>
    public static readonly GameLanguage[] All =
    [
        new(DeviceLanguage.Korean, TextColumn.KR, "ko", "kor", "ban_kor", "한국어"),
        new(DeviceLanguage.ChineseSimplified, TextColumn.CN, "zh", "zho", "ban_cn", "简体中文"),
        new(DeviceLanguage.ChineseTraditional, TextColumn.TW, "zh", "zho", "ban_ct", "繁體中文"),
        new(DeviceLanguage.Japanese, TextColumn.JP, "ja", "jpn", "ban_jp", "日本語"),
        new(DeviceLanguage.English, TextColumn.US, "en", "eng", "ban_eng", "English"),
        new(DeviceLanguage.Spanish, TextColumn.ES, "es", "spa", "ban_es", "Español"),
        new(DeviceLanguage.German, TextColumn.DE, "de", "deu", "ban_de", "Deutsch"),
        new(DeviceLanguage.French, TextColumn.FR, "fr", "fra", "ban_fr", "Français"),
        new(DeviceLanguage.Russian, TextColumn.RU, "ru", "rus", "ban_ru", "Русский"),
        new(DeviceLanguage.Portuguese, TextColumn.PT, "pt", "por", "ban_pt", "Português"),
        new(DeviceLanguage.Vietnamese, TextColumn.VN, "vi", "vie", "ban_vn", "Tiếng Việt"),
        new(DeviceLanguage.Thai, TextColumn.TH, "th", "tha", "ban_th", "ภาษาไทย"),
        new(DeviceLanguage.Indonesian, TextColumn.ID, "id", "ind", "ban_id", "Bahasa")
    ];

    static readonly Dictionary<DeviceLanguage, GameLanguage> byDevice = All.ToDictionary(known => known.Language);

    /// <summary>Its country in lower case.</summary>
    public string Country { get; } = Column.ToString().ToLowerInvariant();

    /// <summary>Null for a language that the game doesn't speak.</summary>
    public static GameLanguage? Of(DeviceLanguage language) => byDevice.GetValueOrDefault(language);
}
