using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Warns of a boss and goes by itself.</summary>
public sealed class UITooltipBoss : Component
{
    ExUIEffect? _goFX;
    bool _isFinishEffect;

    public bool IsFinishEffect => _isFinishEffect;

    protected override void OnEnable()
    {
        _isFinishEffect = false;
        if (_goFX != null) _goFX.Play(OnFinishEffect); else OnFinishEffect();
    }

    public void OnFinishEffect()
    {
        _isFinishEffect = true;
        Node.SetActive(false);
    }
}
