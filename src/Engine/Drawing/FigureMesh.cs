namespace Brightmere.Engine;

/// <summary>An outlined figure and its coarser copy for battle distance, where nobody sees the difference.
/// Goes to video memory when first drawn.</summary>
public sealed class FigureMesh(MeshData near, MeshData distant)
{
    GpuMesh? nearMesh, distantMesh;

    ~FigureMesh()
    {
        if (nearMesh is { } first) Gpu.UnloadLater(first.Unload);
        if (distantMesh is { } second) Gpu.UnloadLater(second.Unload);
    }
    public MeshData NearData => near;
    public MeshData DistantData => distant;
    public GpuMesh Near => nearMesh ??= new(near, outlined: true);
    public GpuMesh Distant => distantMesh ??= new(distant, outlined: true);

    public static FigureMesh Join(IReadOnlyCollection<FigureMesh> parts) =>
        new(MeshData.Join(parts.Select(p => p.NearData)), MeshData.Join(parts.Select(p => p.DistantData)));
}
