using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

// The languages whose lines the player wants to read.
public sealed partial class UIChat
{
    public const string KEY_MULTI_LANGUAGE = "Key_Multi_Language";

    sealed class MultiLanguage(DeviceLanguage language)
    {
        public DeviceLanguage Language => language;
        public bool IsOn;
    }

    readonly Req_Chat_GetMessage _reqChatGetMessage = new();
    readonly List<MultiLanguage> _listMultiLanguage =
    [
        .. new[]
        {
            DeviceLanguage.Korean, DeviceLanguage.ChineseSimplified,
            DeviceLanguage.ChineseTraditional, DeviceLanguage.Japanese, DeviceLanguage.English, DeviceLanguage.Spanish,
            DeviceLanguage.German, DeviceLanguage.French, DeviceLanguage.Russian,
            DeviceLanguage.Portuguese, DeviceLanguage.Vietnamese, DeviceLanguage.Thai, DeviceLanguage.Indonesian
        }.Select(language => new MultiLanguage(language))
    ];
    Node _goMultiLanguage = null!;
    UIDraggableRecyclePanel _draggableMultiLanguage = null!;

    /// <summary>What the chat asks the server for.</summary>
    public Req_Chat_GetMessage GetReq_Chat_GetMessage() => _reqChatGetMessage;

    /// <summary>Reads the game's own language alone.</summary>
    public void SetMainChatLanguage()
    {
        var own = DataMgr.Inst.LanguageCode;
        _reqChatGetMessage.mLanguage = [$"{own}"];
        foreach (var entry in _listMultiLanguage) entry.IsOn = entry.Language == own;
    }

    /// <summary>Reads what the player chose the last time.</summary>
    public void deviceLoadMultiLanguage()
    {
        string[] chosen = Preferences.GetString(KEY_MULTI_LANGUAGE).Split(',', StringSplitOptions.RemoveEmptyEntries);
        if (chosen.Length == 0) return;
        foreach (var entry in _listMultiLanguage) entry.IsOn = chosen.Contains($"{entry.Language}");
        _reqChatGetMessage.mLanguage = Chosen();
    }

    List<string> Chosen() => [.. _listMultiLanguage.Where(entry => entry.IsOn).Select(entry => $"{entry.Language}")];

    void OnClick_MultiLanguage()
    {
        _goMultiLanguage.SetActive(true);
        _draggableMultiLanguage.Init(_listMultiLanguage.Count, (cell, index) =>
        {
            if (cell.Target == null) return;
            cell.Target.SetActive(index < _listMultiLanguage.Count);
            if (index < _listMultiLanguage.Count)
                cell.Target.GetComponent<UIScrollChatToggleLanguage>()!
                    .Init(this, _listMultiLanguage[index].Language, _listMultiLanguage[index].IsOn);
        }, null);
    }

    public void OnClickMultiLanguageInfo(int index, bool isOn) => _listMultiLanguage[index].IsOn = isOn;

    void OnClick_ExitMultiLanguage()
    {
        _reqChatGetMessage.mLanguage = Chosen();
        Preferences.SetString(KEY_MULTI_LANGUAGE, string.Concat(Chosen().Select(name => name + ",")));
        _goMultiLanguage.SetActive(false);
    }
}

/// <summary>A language that can be read in the chat.</summary>
public sealed class UIScrollChatToggleLanguage : UIScrollListBase
{
    Sprite _sprLanguage = null!;
    Node _goOnEffect = null!, _goOffEffect = null!;
    UIChat? _parentUI;

    public void Init(UIChat parent, DeviceLanguage language, bool isOn)
    {
        _parentUI = parent;
        _sprLanguage.Art = getSpriteName(language);
        setOnButton(isOn);
    }

    void OnClick_On() => Choose(true);
    void OnClick_Off() => Choose(false);

    void Choose(bool isOn)
    {
        if (_parentUI == null || ListItem is not { } place) return;
        setOnButton(isOn);
        _parentUI.OnClickMultiLanguageInfo(place.Index, isOn);
    }

    void setOnButton(bool isOn) { _goOnEffect.SetActive(isOn); _goOffEffect.SetActive(!isOn); }

    static string getSpriteName(DeviceLanguage language) => getSpriteNameFlag(language) + "_t";
    static string getSpriteNameFlag(DeviceLanguage language) => language switch
    {
        DeviceLanguage.Korean => "lang_kr", DeviceLanguage.ChineseSimplified => "lang_cn",
        DeviceLanguage.ChineseTraditional => "lang_tw",
        DeviceLanguage.Japanese => "lang_jp", DeviceLanguage.Spanish => "lang_es", DeviceLanguage.German => "lang_de",
        DeviceLanguage.French => "lang_fr", DeviceLanguage.Russian => "lang_ru", DeviceLanguage.Portuguese => "lang_pt",
        DeviceLanguage.Vietnamese => "lang_vn", DeviceLanguage.Thai => "lang_th",
        DeviceLanguage.Indonesian => "lang_id", _ => "lang_us"
    };
}
