using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Runs a battle: it holds what stops the fight for a while, counts its time,
/// and lets the world's effects sound and strike.</summary>
public sealed partial class InGameMain : ComponentSingleton<InGameMain>
{
    /// <summary>The fight runs for so many times the length of a held moment before the next one.</summary>
    const float Breather = 10;

    PC? _pc;
    double _freeFrom;
    /// <summary>The fight runs: from the end of the opening until its outcome.</summary>
    public bool IsGameStart;
    bool _isLull = true;
    /// <summary>Where the player steers: x to the right, z into the picture.</summary>
    public Vector3 InputStickDir;
    public TimeScaleMgr TimeScaleMgr = new();
    bool _isPaused;
    /// <summary>The sides that a skill can mean; All is every one of them.</summary>
    public int PCLayerNumber = 8, NPCLayerNumber = 9, EnemyPCLayerNumber = 10,
        SkillLayerNumber = 11, AllLayerNumber = -1;
    DamageTextMgr? _instDamageTextMgr;
    Node? _frontEnvProps;

    /// <summary>The player's own character; null before it is built.</summary>
    public PC? GamePlayer => _pc != null ? _pc : null;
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
            if (value) TimeScaleMgr.AddRequestRestore(TIMESCALE_TYPE.Pause, 0);
            else TimeScaleMgr.RestoreRequestRestore(TIMESCALE_TYPE.Pause);
        }
    }

    /// <summary>Things before the fight, which would hide a result.</summary>
    public void ShowFrontEnvProps(bool show) { if (_frontEnvProps != null) _frontEnvProps.SetActive(show); }

    protected override void InitOnCreate() => _initialized = true;

    /// <summary>Lets effects be heard and blows hold the time. While the battle is built,
    /// effects are only tried out.</summary>
    void ListenToEffects()
    {
        World.Effects.Heard = BattleSounds.Play;
        World.Effects.Impact.Held = seconds => { if (Clock.RealTime >= _freeFrom) Hold(seconds); };
    }

    /// <summary>Holds the time for a blow. The sparks of that blow and of those soon after don't hold it again,
    /// or the fight would stutter.</summary>
    public void Hold(float seconds)
    {
        _freeFrom = Clock.RealTime + seconds * Breather;
        TimeScaleMgr.AddDurationRestore(0, seconds, null);
    }

    protected override void DestroyInSingleton()
    {
        TimeScaleMgr.InitTimeScale(); // whoever leaves in a slow moment doesn't take it along
        (World.Effects.Heard, World.Effects.Impact.Held) = (null, null);
        (_pc, _instDamageTextMgr, _frontEnvProps) = (null, null, null);
    }

    protected override void OnStart() => StartRoutine(Build());

    protected override void OnUpdate()
    {
        TimeScaleMgr.Tick();
        if (IsGameStart) StageMgr.Inst.TotalClearTimeOfStage += Clock.Delta;
    }

    /// <summary>Plays effects and sounds at a place, for as long as their records say,
    /// or all for the same time.</summary>
    public void PlayFXStuff(FXStuff? fxStuff, Vector3 position, CommonChar? owner, float customDuration, float size = 1)
    {
        if (fxStuff is null) return;
        try
        {
            foreach (var particle in fxStuff.Fx)
                if (particle.ParticleObj != null)
                    StartRoutine(PlayParticle(particle, position, owner,
                        customDuration != 0 ? customDuration : particle.DestroyAfterTime, size));
            foreach (var sound in fxStuff.Snd)
                if (sound.SoundName is not null) StartRoutine(PlaySound(sound, position));
        }
        catch (Exception e) { CrashReportToolWrapper.LogHandledException(e); }
    }

    public void PlayFXStuff(FXStuffSingle? fxStuff, Vector3 position, CommonChar? owner, float customDuration)
    {
        if (fxStuff?.Fx is { } particle && particle.ParticleObj != null)
            StartRoutine(PlayParticle(particle, position, owner, customDuration));
        if (fxStuff?.Snd is { } sound) StartRoutine(PlaySound(sound, position));
    }

    static IEnumerator<Wait> PlayParticle(ParticleStuff particle, Vector3 position, CommonChar? owner,
        float duration, float size = 1)
    {
        if (particle.DelayTime > 0) yield return Wait.Seconds(particle.DelayTime);
        if (ResourceMgr.Inst.LoadParticle(particle.ParticleObj, position, Quaternion.Identity, owner, null,
            true) is not { } effect)
            yield break;
        effect.CheckRotation();
        effect.Grow(size);
        yield return Wait.Seconds(duration == 0 ? effect._DestroyAfterTime : duration);
        if (effect != null) effect.DestructParticle();
    }

    static IEnumerator<Wait> PlaySound(SoundStuff sound, Vector3 position)
    {
        if (sound.DelayTime > 0) yield return Wait.Seconds(sound.DelayTime);
        BattleSounds.Play(sound.SoundName, sound.Volume, position);
    }
}
