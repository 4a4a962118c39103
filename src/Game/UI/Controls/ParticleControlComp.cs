using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Starts and stops all particles on and below its object together. They never play by themselves.</summary>
public sealed class ParticleControlComp : Component
{
    UISortBehavior? _sortBehaviour;
    EffectView[] _particleSystems = [];

    protected override void OnCreate()
    {
        _sortBehaviour = Node.GetComponent<UISortBehavior>();
        _particleSystems = [.. Node.GetComponentsInChildren<EffectView>(includeInactive: true)];
        foreach (var particles in _particleSystems) particles.PlayOnEnable = false;
        Stop();
    }

    public void Play()
    {
        if (_sortBehaviour != null) _sortBehaviour.SetDirty();
        foreach (var particles in _particleSystems) particles.Play();
    }

    public void Stop() { foreach (var particles in _particleSystems) particles.Stop(); }

    /// <summary>Seconds until the last of them ends.</summary>
    public float GetDuration()
    {
        float longest = 0;
        foreach (var particles in _particleSystems) longest = MathF.Max(longest, particles.Length);
        return longest;
    }
}
