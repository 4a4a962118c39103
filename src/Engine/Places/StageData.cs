using System.Numerics;

namespace Brightmere.Engine;

/// <summary>The hour: what light does to things (multipliers) and what the air adds.</summary>
public sealed record Light
{
    public Vector3 Sun = new(1.14f, 1.08f, .90f), ShadeLow = new(.36f, .42f, .62f), ShadeHigh = new(.60f, .70f, .84f);
    /// <summary>Light from the ground, felt up to a man's height.</summary>
    public Vector3 Under;
    /// <summary>Pools of light and shade on the ground, and how much of it lies in the shade.</summary>
    public Vector3 PoolSun = new(1.06f, 1.03f, .92f), PoolShade = new(.58f, .68f, .90f);
    public float Shade = .50f;
    public uint Fog = 0xa9d6d0;
    public float FogStrength = 1;
    /// <summary>Tints of the figures' lit and shaded sides, and of their rim.</summary>
    public Vector3 FigureSun = Vector3.One, FigureShade = Vector3.One, Rim = new(.20f, .19f, .13f);
    /// <summary>How far lamps shine: little at noon.</summary>
    public float Lamps = 1;
    public Vector4 Shafts = new(.20f, .18f, .124f, 0);
}

public enum Mote { Glow, Leaf, Wisp, Shaft, Firefly }

/// <summary>Something that drifts through a region's air: how many at once, how big, which way.</summary>
public sealed record Air(Mote Kind, int Count, float Size, uint Color, Vector3 Wind)
{
    public uint Other;
    public float Cover, Sway = .3f;
    /// <summary>The layer of air it keeps to.</summary>
    public float Low = 0, High = 4.6f;
}

/// <summary>A door or a prop that breaks, as a stage's file holds it.</summary>
public sealed record ThingData(MeshData Mesh, Vector3[] Middles, Vector3 At, float Degrees, bool Breaks);

/// <summary>All that a stage is drawn from. It needs no video memory, so a thread in the background may make or load it.</summary>
public sealed class StageData
{
    public const int Chunks = 12, GroundWide = 4096, GroundHigh = 1536, SkyWide = 2048, SkyHigh = 512;
    public const float Left = -24, ChunkWidth = 4;

    public required Light Light;
    public required Air[] Air;
    public required byte[] GroundPixels, SkyPixels;
    public required MeshData Ground, Far;
    /// <summary>The near scenery by its place along the stage. The first so many faces are all that the usual cameras see.</summary>
    public required (MeshData mesh, int usual)[] Parts;
    /// <summary>Halos of lamps and embers.</summary>
    public required List<(Vector3 at, float size, uint color)> Halos;
    public required List<ThingData> Things;

    /// <summary>True when a chunk may be seen by a camera that looks at x.</summary>
    public static bool InView(int chunk, float x) => MathF.Abs(Left + (chunk + .5f) * ChunkWidth - x) < 11.5f;
}
