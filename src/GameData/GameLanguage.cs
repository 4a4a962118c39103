using System.Globalization;

namespace Brightmere.GameData;

/// <summary>A language that the game speaks, with its names in standards, files and its own words.</summary>
/// <param name="Column">Where its texts stand, and the country whose flag is its sign.</param>
/// <param name="Code">Its two letters.</param>
/// <param name="LongCode">Its three letters.</param>
/// <param name="BannedWords">Its list of words that players may not use.</param>
public sealed record GameLanguage(DeviceLanguage Language, TextColumn Column, string Code, string LongCode,
    string BannedWords, string OwnName)
{
    static readonly NumberFormatInfo points = new() { NumberGroupSeparator = ".", NumberDecimalSeparator = "," };
    static readonly NumberFormatInfo spaces = new() { NumberGroupSeparator = "\u00A0", NumberDecimalSeparator = "," };

    /// <summary>In the order in which players choose among them.</summary>
    public static readonly GameLanguage[] All =
    [
        new(DeviceLanguage.Korean, TextColumn.KR, "ko", "kor", "ban_kor", "한국어") { Font = "ko" },
        new(DeviceLanguage.ChineseSimplified, TextColumn.CN, "zh", "zho", "ban_cn", "简体中文") { Font = "zh-CN" },
        new(DeviceLanguage.ChineseTraditional, TextColumn.TW, "zh", "zho", "ban_ct", "繁體中文") { Font = "zh-TW" },
        new(DeviceLanguage.Japanese, TextColumn.JP, "ja", "jpn", "ban_jp", "日本語") { Font = "ja" },
        new(DeviceLanguage.English, TextColumn.US, "en", "eng", "ban_eng", "English"),
        new(DeviceLanguage.Spanish, TextColumn.ES, "es", "spa", "ban_es", "Español")
            { Numbers = points, HasCountry = false },
        new(DeviceLanguage.German, TextColumn.DE, "de", "deu", "ban_de", "Deutsch") { Numbers = points },
        new(DeviceLanguage.French, TextColumn.FR, "fr", "fra", "ban_fr", "Français") { Numbers = spaces },
        new(DeviceLanguage.Russian, TextColumn.RU, "ru", "rus", "ban_ru", "Русский") { Numbers = spaces },
        new(DeviceLanguage.Portuguese, TextColumn.PT, "pt", "por", "ban_pt", "Português") { Numbers = points },
        new(DeviceLanguage.Vietnamese, TextColumn.VN, "vi", "vie", "ban_vn", "Tiếng Việt") { Numbers = points },
        new(DeviceLanguage.Thai, TextColumn.TH, "th", "tha", "ban_th", "ภาษาไทย"),
        new(DeviceLanguage.Indonesian, TextColumn.ID, "id", "ind", "ban_id", "Bahasa") { Numbers = points }
    ];

    public static readonly TextColumn[] Columns = [.. All.Select(known => known.Column)];

    static readonly Dictionary<DeviceLanguage, GameLanguage> byDevice = All.ToDictionary(known => known.Language);

    /// <summary>How it parts thousands and tenths.</summary>
    public NumberFormatInfo Numbers { get; init; } = NumberFormatInfo.InvariantInfo;
    /// <summary>By which its letters are chosen, as Fonts.Language has it.</summary>
    public string Font { get; init; } = "en";
    /// <summary>Players of its country begin with it, and notices have words for them. The others choose it, and read
    /// notices in English.</summary>
    public bool HasCountry { get; init; } = true;

    /// <summary>Its country in lower case.</summary>
    public string Country { get; } = Column.ToString().ToLowerInvariant();

    /// <summary>Null for a language that the game doesn't speak.</summary>
    public static GameLanguage? Of(DeviceLanguage language) => byDevice.GetValueOrDefault(language);
}
