using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>A piece of music for an occasion.</summary>
public sealed class BGAudioClip : Component
{
    public float volume = 1;
    [Names("resource")] public string AudioClipName = "";
    public string AudioClipExtension = ".ogg";
    /// <summary>The region where it is played; NONE for everywhere.</summary>
    public THEME Region;
    /// <summary>It is never the first one, and takes its turn when that has been heard.</summary>
    public bool Later;
    /// <summary>It belongs to fights with a region's last boss, which have no other.</summary>
    public bool Lair;
    /// <summary>The battles that have it; all others, and what is no battle, count as the road.</summary>
    public STAGE_TYPE Stage;
}

/// <summary>Where music is heard.</summary>
/// <param name="Lair">A region's last boss waits here.</param>
public readonly record struct MusicPlace(THEME Region, STAGE_TYPE Stage, bool Lair)
{
    public bool Has(BGAudioClip piece) => (piece.Stage, piece.Lair) == (Stage, Lair)
        && (piece.Region == THEME.NONE || piece.Region == Region);
}
