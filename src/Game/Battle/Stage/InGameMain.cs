using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Runs a battle: builds its fighters, starts it, and holds what stops it for a while.</summary>
public sealed partial class InGameMain : ComponentSingleton<InGameMain>
{
    /// <summary>The fight runs: from the end of the opening until its outcome.</summary>
    public bool IsGameStart;
    /// <summary>Where the player steers: x to the right, z into the picture.</summary>
    public Vector3 InputStickDir;
    public TimeScaleMgr TimeScaleMgr = new();
    /// <summary>The sides that a skill can mean. All is every one of them.</summary>
    public int PCLayerNumber = 8, NPCLayerNumber = 9, EnemyPCLayerNumber = 10, SkillLayerNumber = 11, AllLayerNumber = -1;

    PC? _pc;
    bool _isLull = true, _isPaused;
    Node? _frontEnvProps;

    /// <summary>The player's own character; null before it is built.</summary>
    public PC? GamePlayer => _pc;
    public bool IsInputStick() => InputStickDir != Vector3.Zero;

    /// <summary>Nobody acts: a cinematic or a lesson is shown.</summary>
    public bool IsLull
    {
        get => _isLull;
        set
        {
            _isLull = value;
            if (value) StageMgr.Inst.OnLull();
        }
    }

    public bool IsPaused
    {
        get => _isPaused;
        set
        {
            _isPaused = value;
            if (value) TimeScaleMgr.AddRequestRestore(TIMESCALE_TYPE.Pause, 0); else TimeScaleMgr.RestoreRequestRestore(TIMESCALE_TYPE.Pause);
        }
    }

    public void ShowFrontEnvProps(bool show) { if (_frontEnvProps != null) _frontEnvProps.SetActive(show); }

    public void PlayFXStuff(FXStuff fxStuff, Vector3 position, CommonChar? owner, float customDuration) { }
    public void PlayFXStuff(FXStuffSingle fxStuff, Vector3 position, CommonChar? owner, float customDuration) { }
}
