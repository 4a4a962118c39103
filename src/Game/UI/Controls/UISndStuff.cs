using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A sound of an effect's step; without a clip it is silent.</summary>
public sealed class UISndStuff : Component
{
    public AudioClip? AudioClip;
    /// <summary>A share of the volume that the player has chosen.</summary>
    public float Volume = 1;
}
