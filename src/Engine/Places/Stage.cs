using System.Numerics;
using static Brightmere.Engine.Noise;

namespace Brightmere.Engine;

/// <summary>A stage ready to be drawn: near scenery in chunks, painted ground, one wide far picture, and things that move.</summary>
public sealed class Stage
{
    public readonly Light Light;
    public readonly uint GroundMap;
    public uint Detail => detail;
    public readonly GpuMesh Ground, Backdrop;
    public readonly Drift Drift;
    /// <summary>Doors and breakable props: drawn like figures, outlined.</summary>
    public readonly List<Thing> Things = [];
    readonly PictureTarget strip = new(4096, 512);
    readonly GpuMesh?[] chunks = new GpuMesh?[StageData.Chunks];
    readonly int[] usual = new int[StageData.Chunks];
    StageData? fresh;

    static uint detail;

    /// <summary>Takes what was made or loaded in the background into video memory.</summary>
    public Stage(StageData data)
    {
        (Light, fresh) = (data.Light, data);
        var meshes = data.Things.Select(t => t.Mesh).Distinct().ToDictionary(m => m, m => new GpuMesh(m, outlined: true));
        foreach (var t in data.Things) Things.Add(new(meshes[t.Mesh], t.Middles, t.At, t.Degrees) { Breaks = t.Breaks });
        GroundMap = Gpu.LoadTexture(data.GroundPixels, StageData.GroundWide, StageData.GroundHigh);
        if (detail == 0) detail = Gpu.LoadTexture(Picture.Paint(512, 512, (u, v) => new(new Vector3(Strokes(u, v)), 1)), 512, 512, repeat: true, mips: true);
        Ground = new(data.Ground);
        var plane = new MeshData(); // the far picture stands at z -12; its colour holds the texture's place
        foreach (var (x, y, c) in new[] { (-31f, 2.5f - .15f * 22.3f, 0x000000u), (31f, 2.5f - .15f * 22.3f, 0xff0000u), (31f, 2.5f + .26f * 22.3f, 0xffff00u), (-31f, 2.5f + .26f * 22.3f, 0x00ff00u) })
            plane.AddRaw(new(x, y, -12), default, c);
        plane.Indices.AddRange([0, 1, 2, 0, 2, 3]);
        Backdrop = new(plane);
        for (int i = 0; i < StageData.Chunks; i++) if (data.Parts[i].mesh.Vertices.Count > 0) (chunks[i], usual[i]) = (new(data.Parts[i].mesh), data.Parts[i].usual);
        Drift = new(data);
    }

    public int VertexCount => chunks.Sum(c => c?.VertexCount ?? 0);
    public uint BackdropPicture => strip.Texture;

    /// <summary>The chunks about a place.</summary>
    public void Draw(float x, bool wide)
    {
        for (int i = 0; i < StageData.Chunks; i++)
            if (StageData.InView(i, x)) { if (wide) chunks[i]?.Draw(); else chunks[i]?.Draw(usual[i]); }
    }

    /// <summary>Draws everything far away once, into one wide picture.</summary>
    public void PaintBackdrop(ShaderProgram copy, ShaderProgram layout, GpuMesh screen)
    {
        if (fresh == null) return;
        uint picture = Gpu.LoadTexture(fresh.SkyPixels, StageData.SkyWide, StageData.SkyHigh);
        Gpu.Begin(); strip.Begin(); Gpu.Depth(true); Gpu.Clear();
        Gpu.Depth(false); Gpu.Hide(Hidden.None);
        copy.Use().Set("uDepth", 0).Texture("uMap", 0, picture); screen.Draw();
        Gpu.Depth(true);
        layout.Use().Set("uEye", new Vector4(0, 2.5f, 10.3f, 1)).Set("uFog", new Vector4(Picture.Rgb(Light.Fog), Light.FogStrength));
        foreach (var part in fresh.Far.Split()) { var mesh = new GpuMesh(part); mesh.Draw(); mesh.Unload(); }
        Gpu.UnloadTexture(picture);
        fresh = null;
    }

    /// <summary>Gives the video memory back when the room is left.</summary>
    public void Unload()
    {
        Gpu.UnloadTexture(GroundMap); strip.Unload(); Drift.Unload();
        Ground.Unload(); Backdrop.Unload();
        foreach (var c in chunks) c?.Unload();
        foreach (var mesh in Things.Select(t => t.Mesh).Distinct()) mesh.Unload();
    }

    static float Strokes(float u, float v)
    {
        // tileable: noise blended with itself across the border
        static float N(float x, float y) => Fractal(x * 26, y * 44, 3);
        float n = N(u, v) * (1 - u) * (1 - v) + N(u - 1, v) * u * (1 - v) + N(u, v - 1) * (1 - u) * v + N(u - 1, v - 1) * u * v;
        return .5f + (n - .5f) * .62f;
    }
}
