using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Says in the player's own language what cast letters beside it say. In English they need none.</summary>
public sealed class Gloss : Label
{
    protected override void OnStart() => Enabled = DataMgr.Inst.LanguageCode != DeviceLanguage.English;
}
