using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>A pooled effect. It ends with the character or the skill that brought it, or after its time,
/// and goes back to the pool.</summary>
public sealed class EffectObject : Component
{
    /// <summary>Seconds of game time until it ends, once that is counted.</summary>
    public float _DestroyAfterTime;
    /// <summary>Solid parts: hidden while the rest fades out.</summary>
    readonly Node[] _meshRenderers = [];
    /// <summary>What must not fade out.</summary>
    readonly List<ParticleSystem> _ForceDestroyParticleSystems = [];
    /// <summary>Its owner's death lets it fade out in place of ending it at once.</summary>
    readonly bool _CancelWaitParticleAnim;

    List<ParticleSystem>? _particleSystems;
    bool _isDestructing;
    CommonChar? _owner;
    SkillComp? _skill;
    readonly DefaultDelegate cancel;

    public EffectObject() => cancel = Cancel;

    /// <summary>Its particles are gathered once, before its first frame: a new instance plays as it was made.</summary>
    protected override void OnStart() =>
        _particleSystems ??= Node.GetComponentsInChildren<ParticleSystem>(includeInactive: true);

    public void Init(CommonChar? owner, SkillComp? skill)
    {
        try
        {
            Leave();
            ShowMeshes(true);
            (_owner, _skill, _isDestructing) = (owner, skill, false);
            if (owner != null) owner.CancelEffectEvent += cancel;
            if (skill != null) skill.CancelEffectEvent += cancel;
            if (_particleSystems is null) return;
            foreach (var particles in _particleSystems)
            {
                if (particles == null) continue;
                particles.Size = 1;
                particles.Node.SetActive(true);
                particles.Emission = true;
                particles.Play();
            }
        }
        catch (Exception e) { CrashReportToolWrapper.LogHandledException(e); }
    }

    /// <summary>Makes it larger for this time.</summary>
    public void Grow(float size)
    {
        if (size == 1) return;
        _particleSystems ??= Node.GetComponentsInChildren<ParticleSystem>(includeInactive: true);
        foreach (var particles in _particleSystems) if (particles != null) particles.Size = size;
    }

    /// <summary>Turns it round for an owner who looks to the left.</summary>
    public void CheckRotation()
    {
        if (Node.Parent is null && _owner != null && !_owner.IsRight) Node.Rotate(Vector3.UnitY, 180);
    }

    /// <summary>Ends it after its time; one above 0 is its time from now on.</summary>
    public void StartCountAutoDestroy(float customDuration)
    {
        if (customDuration > 0) _DestroyAfterTime = customDuration;
        CancelCalls(nameof(DestructParticle));
        CallLater(nameof(DestructParticle), _DestroyAfterTime);
    }

    /// <summary>Ends it gracefully: nothing new comes out, what flies fades out.</summary>
    public void DestructParticle()
    {
        if (!Node.ActiveInHierarchy || _isDestructing) return;
        _isDestructing = true;
        ShowMeshes(false);
        if (StopParticles() is > 0 and var wait) { CallLater(nameof(Park), wait); return; }
        // what has come out flies on without this object
        foreach (var particles in _particleSystems ?? [])
            if (particles != null && !_ForceDestroyParticleSystems.Contains(particles)) particles.LetGo();
        Park();
    }

    /// <summary>Seconds until the last particle is gone.</summary>
    float StopParticles()
    {
        float wait = 0;
        foreach (var particles in _particleSystems ?? [])
        {
            if (particles == null) continue;
            bool plays = !particles.IsStopped;
            particles.Stop();
            if (_ForceDestroyParticleSystems.Contains(particles)) particles.Node.SetActive(false);
            else if (plays) wait = MathF.Max(wait, particles.StartLifetime);
        }
        return wait;
    }

    /// <summary>The character has died, or the skill was broken off.</summary>
    public void Cancel()
    {
        if (IsDestroyed || !Node.ActiveInHierarchy) return;
        if (_CancelWaitParticleAnim) DestructParticle();
        else
        {
            StopParticles();
            Park();
        }
    }

    void Park()
    {
        CancelCalls();
        Leave();
        Node.Recycle();
    }

    void Leave()
    {
        if (_owner != null) _owner.CancelEffectEvent -= cancel;
        if (_skill != null) _skill.CancelEffectEvent -= cancel;
        (_owner, _skill) = (null, null);
    }

    void ShowMeshes(bool show) { foreach (var mesh in _meshRenderers) if (mesh != null) mesh.SetActive(show); }

    protected override void OnDestroy() => Leave();
}
