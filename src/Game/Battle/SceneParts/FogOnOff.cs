using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Clears the air, or fills it, while the camera beside it films.</summary>
public sealed class FogOnOff : Component
{
    readonly bool _enableFog = true;
    bool _saved, _films;

    protected override void OnLateUpdate() => Set(Node.GetComponent<Camera>() is { Enabled: true });
    protected override void OnDisable() => Set(false);

    void Set(bool films)
    {
        if (films == _films) return;
        _films = films;
        if (films) (_saved, Fog.Enabled) = (Fog.Enabled, _enableFog); else Fog.Enabled = _saved;
    }
}
