using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Takes the place of the battle camera for short moves of its own: a special skill, the start of a stage, the last blow.</summary>
public sealed partial class CinematicCamera : Component
{
    public int CinematicCameraLayer = Layers.Number("CinematicCamera");
    bool _isPlaying;
    public bool IsPlaying => _isPlaying;

    public float Show(bool active, int cinematicIndex, DefaultDelegate? onFinished, Node? target, bool showUI, bool showScene) => 0;
}
