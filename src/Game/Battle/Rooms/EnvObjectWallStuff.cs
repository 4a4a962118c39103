using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>What a gate shows and sounds like when it closes and opens.</summary>
public sealed class EnvObjectWallStuff : Component
{
    public Template? CreateParticleObj, DestroyParticleObj;
    /// <summary>Where its effects stand below the gate, how they are turned in degrees,
    /// and how large they are.</summary>
    public Vector3 Position, Rotation, Scale = Vector3.One;
    public AudioClip? CreateAudioClip, DestroyAudioClip;
    public float AudioClipVolume = 1;
    public EffectObject? GoWallCreate, GoWallDestroy;
}
