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
    public string KR = "", CN = "", DE = "", FR = "", ID = "", JP = "", PT = "", RU = "",
        TH = "", TW = "", US = "", VN = "";

    /// <summary>The notice in a language, or in English where the operator has left that out.</summary>
    public string Words(DeviceLanguage language) => Written(language) is { Length: > 0 } own ? own : US;

    string Written(DeviceLanguage language) => language switch
    {
        DeviceLanguage.French => FR,
        DeviceLanguage.German => DE,
        DeviceLanguage.Indonesian => ID,
        DeviceLanguage.Japanese => JP,
        DeviceLanguage.Korean => KR,
        DeviceLanguage.Portuguese => PT,
        DeviceLanguage.Russian => RU,
        DeviceLanguage.Thai => TH,
        DeviceLanguage.Vietnamese => VN,
        DeviceLanguage.ChineseSimplified => CN,
        DeviceLanguage.ChineseTraditional => TW,
        _ => US
    };
}
