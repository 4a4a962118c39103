using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A step of an effect: what starts, and how long after the effect's own start.
/// Sound and particles may stand on the same object.</summary>
public sealed class UIFXStuff : Component
{
    /// <summary>Seconds.</summary>
    public float DelayTime;
    public UISndStuff? Snd;
    public ParticleControlComp? Fx;

    protected override void OnCreate()
    {
        if (Snd == null) Snd = Node.GetComponent<UISndStuff>();
        if (Fx == null) Fx = Node.GetComponent<ParticleControlComp>();
    }
}
