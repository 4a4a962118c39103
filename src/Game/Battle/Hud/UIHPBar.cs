using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A life bar with a shadow behind it, which shows for a moment how much was lost.</summary>
public sealed class UIHPBar : Component
{
    public delegate void delegateFinishiedShadowBar();

    const float Delay = .3f, Speed = .5f;

    /// <summary>The shadow has reached the bar.</summary>
    public delegateFinishiedShadowBar? OnFinishedShadowBarAnim;
    public ProgressBar Bar = null!, Shadow = null!;

    Label? _lblHp;
    bool _fininshed = true, _waitProcessShadowBar;

    public bool Finished { set => _fininshed = value; }

    /// <summary>Shows a share of the whole. With wait the shadow stands still until Go.</summary>
    public void SetHP(float value, bool wait)
    {
        Bar.Value = value;
        if (Bar.Value >= Shadow.Value) { Shadow.Value = Bar.Value; return; }
        if (!_fininshed) return;
        (_waitProcessShadowBar, _fininshed) = (wait, false);
        if (Node.ActiveInHierarchy) { StartRoutine(processShadowBar()); return; }
        Shadow.Value = Bar.Value;
        Finish();
    }

    public void SetHP(float HP, float maxHP)
    {
        SetHP(HP / maxHP, false);
        if (_lblHp != null) _lblHp.SetText($"{Shown(HP)}/{Shown(maxHP)}");
    }

    // rounded as in the bag, and nobody who lives has none
    static int Shown(float life) => life is > 0 and < 1 ? 1 : (int)MathF.Round(life, MidpointRounding.AwayFromZero);

    public void Go() => _waitProcessShadowBar = false;

    IEnumerator<Wait> processShadowBar()
    {
        yield return Wait.Seconds(Delay);
        while (Bar.Value < Shadow.Value)
        {
            if (!_waitProcessShadowBar) Shadow.Value -= Speed * Clock.Delta;
            yield return Wait.Frame;
        }
        Finish();
    }

    void Finish()
    {
        _fininshed = true;
        OnFinishedShadowBarAnim?.Invoke();
    }

    // a run that was broken off by hiding the bar would never end
    protected override void OnDisable() => _fininshed = true;
}
