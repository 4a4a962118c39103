using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Measures real time for what goes on while the game's time is slowed.
/// As a rule it stands still while that is stopped.</summary>
public abstract class TimeScaleIndependentUpdate : Component
{
    public bool PauseWhenGameIsPaused = true;
    /// <summary>Real seconds of this frame.</summary>
    public float DeltaTime { get; private set; }

    protected override void OnUpdate() => DeltaTime = PauseWhenGameIsPaused && Clock.Scale == 0 ? 0 : Clock.SmoothDelta;
}
