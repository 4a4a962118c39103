using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>A sprite that knows in which language the game was when it appeared.</summary>
public class ExSprite : Sprite
{
    protected DeviceLanguage _localizeLanguage = DeviceLanguage.Korean;
    protected override void OnStart() => _localizeLanguage = DataMgr.Inst.LanguageCode;
}
