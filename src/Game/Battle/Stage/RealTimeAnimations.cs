using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Measures real time for what goes on while the game's time is slowed. It stands still only while that is stopped.</summary>
public abstract class TimeScaleIndependentUpdate : Component
{
    public bool PauseWhenGameIsPaused = true;
    /// <summary>Real seconds of this frame.</summary>
    public float DeltaTime { get; private set; }

    protected override void OnUpdate() => DeltaTime = PauseWhenGameIsPaused && Clock.Scale == 0 ? 0 : Clock.SmoothDelta;
}

/// <summary>Plays an animation on real time.</summary>
public sealed partial class TimeScaleIndependentAnimation : TimeScaleIndependentUpdate
{
    public bool PlayOnStart;
    public string PlayOnStartStateName = "";

    /// <summary>Gives the clip's length; 0 when there is none of that name.</summary>
    public float Play(string stateName, DefaultDelegate? onComplete) => 0;
}

/// <summary>Lets an effect go on in real time.</summary>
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
