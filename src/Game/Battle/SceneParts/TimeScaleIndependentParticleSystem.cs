/*
 * Runs the base update first, then moves the particle system on by the inherited DeltaTime.
 * Without a particle system only the base update runs.
 */
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Lets an effect run on in real time.</summary>
public sealed class TimeScaleIndependentParticleSystem : TimeScaleIndependentUpdate
{
    ParticleSystem? _particleSystem;

    protected override void OnStart() => _particleSystem = Node.GetComponent<ParticleSystem>();

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (_particleSystem != null) _particleSystem.Simulate(DeltaTime);
    }
}
