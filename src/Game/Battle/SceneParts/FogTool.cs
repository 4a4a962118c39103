/*
 * Writes its two fields to the shared Fog state on creation. Later changes to the fields take
 * effect only when applyFog is called again.
 */
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Sets the strength of the air in its place.</summary>
public sealed class FogTool : Component
{
    public bool FogEnable = true;
    public float Density = 1;

    protected override void OnCreate() => applyFog();

    public void applyFog()
    {
        Log.Info("##[info] Apply Fog");
        (Fog.Enabled, Fog.Strength) = (FogEnable, Density);
    }

    public void printCurrentFog() => Log.Info($"Fog: {Fog.Enabled}\nDensity: {Fog.Strength}");
}
