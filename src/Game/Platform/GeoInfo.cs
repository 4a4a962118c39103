using System.Text.Json;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Asks once which country the player is in, and so which language he reads.</summary>
public sealed class GeoInfo
{
    /// <summary>The service that knows it, "https://HOST", and the key to it.</summary>
    public static string Server = "", ApiKey = "";

    static readonly JsonSerializerOptions format = new() { IncludeFields = true };

    GeoIP? _geoIP;

    /// <summary>The service's answer; the names are those that it uses.</summary>
    public sealed class GeoIP
    {
        public string ip = "";
        public Location location = new();

        public sealed class Location
        {
            public string country = "", region = "", city = "";
            public float lat, lng;
            public string postalCode = "", timezone = "";
            public int geonameId;
        }

        public override string ToString() =>
            $"IP:{ip}\ncountry:{location.country}\nregion:{location.region}\ncity:{location.city}\n"
                + $"lat:{location.lat}\nlng:{location.lng}\n"
                + $"postalCode:{location.postalCode}\ntimezone:{location.timezone}\ngeonameId:{location.geonameId}\n";
    }

    public IEnumerator<Wait> RequestGeoInfo()
    {
        var request = new WebRequest($"{Server}/api/v1?apiKey={Uri.EscapeDataString(ApiKey)}&ipAddress=");
        while (!request.IsDone) yield return Wait.Frame;
        if (request.Error is { } error) Log.Info(error);
        else Read(request.Text);
    }

    /// <summary>Where somebody is belongs to him: the log hears of the country only.</summary>
    internal void Read(string answer)
    {
        try
        {
            _geoIP = JsonSerializer.Deserialize<GeoIP>(answer, format);
            Log.Info($"country:{GetCountryCode()}");
        }
        catch (JsonException e) { Log.Info(e.Message); }
    }

    public string GetCountryCode() => _geoIP?.location?.country ?? "";

    /// <summary>The country's language. A service that sees nothing but this machine knows no country;
    /// then the system's own language counts.</summary>
    public DeviceLanguage GetSystemLanguageCodeByCountryCode() => GetCountryCode() switch
    {
        "" when _geoIP is not null => LanguageOf(Device.Current.Locale),
        var country => Array.Find(GameLanguage.All,
            known => known.HasCountry && known.Column.ToString() == country)?.Language ?? DeviceLanguage.English
    };

    /// <summary>KR for "ko_KR.UTF-8"; empty when the system names none.</summary>
    public static string CountryOf(string locale) =>
        locale.Split('_', '.', '-', '@') is [_, { Length: 2 } country, ..] ? country.ToUpperInvariant() : "";

    static DeviceLanguage LanguageOf(string locale) =>
        locale.StartsWith("zh") && (locale.Contains("TW") || locale.Contains("HK")) ? DeviceLanguage.ChineseTraditional
            : GameLanguage.All.FirstOrDefault(known => known.Code == locale.Split('_', '.', '-')[0])?.Language
                ?? DeviceLanguage.English;

    public string GetContinentCode() => GetContinentCodeByCountryCode(GetCountryCode());

    /// <summary>The countries of each continent; Asia is what remains.</summary>
    static readonly (string Continent, string Countries)[] continents =
    [
        ("AF", "AO BF BI BJ BW CD CF CG CI CM CV DJ DZ EG ER ET GA GH GM GN GQ GW KE KM LR LS LY MA "
            + "MG ML MR MU MW MZ NA NE NG RE RW SC SD SH SL SN SO SS ST SZ TD TG TN TZ UG YT ZA ZM ZW"),
        ("AN", "AQ"),
        ("EU", "AD AL AT BA BE BG BY CH CY CZ DE DK EE ES FI FO FR GB GI GR HR HU IE IM IS IT "
            + "LI LT LU LV MC MD ME MK MT NL NO PL PT RO RS RU SE SI SK SM UA VA"),
        ("NA", "AG AI AW BB BM BQ BS BZ CA CR CU CW DM DO GD GL GP GT HN HT JM KN "
            + "KY LC MQ MS MX NI PA PM PR SV SX TC TT US VC VG VI"),
        ("OC", "AS AU CK FJ FM GU KI MH MP NC NF NR NU NZ PF PG PW SB TK TL TO TV UM VU WF WS"),
        ("SA", "AR BO BR CL CO EC FK GF GY PE PY SR UY VE")
    ];

    public string GetContinentCodeByCountryCode(string countryCode) =>
        countryCode is { Length: 2 }
            ? continents.FirstOrDefault(c => c.Countries.Split(' ').Contains(countryCode)).Continent ?? "AS" : "AS";
}
