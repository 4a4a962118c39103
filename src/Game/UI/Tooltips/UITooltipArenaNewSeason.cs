using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Announces a new season of the arena.</summary>
public sealed class UITooltipArenaNewSeason : SharedWindow
{
    ExUIEffect? _goFX;

    protected override void OnEnable() { if (_goFX != null) _goFX.Play(null); }
    public void OnClick_Confirm() => Node.SetActive(false);
}
