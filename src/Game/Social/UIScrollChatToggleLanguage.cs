using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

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
    static string getSpriteNameFlag(DeviceLanguage language) =>
        "lang_" + (GameLanguage.Of(language)?.Country ?? "us");
}
