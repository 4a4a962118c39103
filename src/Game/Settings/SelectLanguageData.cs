using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A button of the language popup and the language that it stands for.</summary>
public sealed class SelectLanguageData : Component
{
    public DeviceLanguage Language = DeviceLanguage.Unknown;
    public Button BtnLanguage => Node.GetComponent<Button>()!;
}
