using System.Numerics;

namespace Brightmere.Engine;

/// <summary>A place ready to be drawn: near scenery in chunks, painted ground, one wide far picture before the sky,
/// and things that move.</summary>
public sealed class DrawnPlace
{
    /// <summary>The far picture stands at this depth and is so wide to either side;
    /// its lower and upper edge are slopes from the eye. Bosses are seen from below as they arrive.</summary>
    public const float FarAt = -12, FarHalf = 31, FarLow = -.15f, FarTop = .3625f;

    public readonly Light Light;
    /// <summary>What the hour lets through of that light.</summary>
    public readonly Vector3 Hour;
    public readonly uint GroundMap, SkyPicture, FarPicture;
    /// <summary>Fine brush strokes that repeat over all grounds.</summary>
    public uint Detail => detail;
    public const int DetailSize = 512;
    public readonly GpuMesh Ground, Backdrop;
    public readonly Drift Drift;
    /// <summary>Doors and breakable props: drawn like figures, outlined.</summary>
    public readonly List<Thing> Things;
    /// <summary>Where its middle stands along the world.</summary>
    public readonly float X;
    readonly PlaceData data;
    readonly GpuMesh[] thingMeshes;
    readonly GpuMesh?[] chunks = new GpuMesh?[PlaceData.Chunks];

    static uint detail;

    /// <summary>Takes what was loaded in the background into video memory.</summary>
    public DrawnPlace(PlaceData data, List<Thing> things, float middle, Vector3 hour)
    {
        (Hour, this.data, X) = (hour, data, middle);
        // the sun goes, the lamps come: they warm who fights, so that he stands out from the dark
        float dim = 1 - hour.Y;
        Light = data.Light with
        {
            FigureSun = Lit(data.Light.FigureSun, new(3.6f, 3.2f, 2.6f)),
            FigureShade = Lit(data.Light.FigureShade, new(4.1f, 3.7f, 3.1f)),
            Rim = data.Light.Rim + MathF.Max(dim, 0) * new Vector3(.6f, .5f, .3f),
            Shafts = data.Light.Shafts * hour.Y * hour.Y,
            Lamps = MathF.Max(data.Light.Lamps, 1.8f * (1 - hour.X))
        };
        Things = things;
        thingMeshes = [.. data.ThingMeshes.Select(m => new GpuMesh(m, outlined: true))];
        while (PlaceTextures.Prepare(data)) { }
        (GroundMap, SkyPicture, FarPicture) =
            (PlaceTextures.Take(data.GroundPixels), PlaceTextures.Take(data.SkyPixels),
                PlaceTextures.Take(data.FarPixels));
        if (detail == 0)
            detail = Gpu.LoadTexture(Painting.Load("Effects/strokes"), DetailSize,
                DetailSize, repeat: true, mips: true);
        Ground = new(data.Ground);
        var plane = new MeshData(); // large enough for any view of the place
        foreach (var (x, y) in new[] { (-90f, -30f), (90f, -30f), (90f, 60f), (-90f, 60f) })
            plane.AddRaw(new(x, y, FarAt), default, 0);
        plane.Indices.AddRange([0, 1, 2, 0, 2, 3]);
        Backdrop = new(plane);
        for (int i = 0; i < chunks.Length; i++)
            if (data.Parts[i].Mesh.Vertices.Count > 0) chunks[i] = new(data.Parts[i].Mesh);
        Drift = new(data, Light);

        // lamps add only what the place's own light doesn't give already
        Vector3 Lit(Vector3 own, Vector3 lamps) => own * Vector3.Max(Vector3.One,
            (Vector3.One + lamps * dim * dim) / MathF.Max(1, MathF.Max(own.X, MathF.Max(own.Y, own.Z))));
    }

    public GpuMesh MeshOf(Thing thing) => thingMeshes[thing.Mesh];
    /// <summary>Some of the ground is water or fire.</summary>
    public bool Flows => data.Flows;

    /// <summary>Draws the chunks in view: of each only the faces that such a view can see.</summary>
    /// <param name="toPicture">Takes the place to the picture.</param>
    public void Draw(in Viewpoint view, in Matrix4x4 toPicture)
    {
        int like = 0;
        while (like < data.Views.Length && !view.Like(data.Views[like])) like++;
        for (int i = 0; i < chunks.Length; i++)
        {
            if (chunks[i] is not { } chunk || !data.Parts[i].Box.InView(toPicture)) continue;
            if (like < data.Views.Length) chunk.Draw(data.Parts[i].Seen[like]); else chunk.Draw();
        }
    }

    /// <summary>The tone of a figure that stands there: it cools in the shade of leaves, towers and clouds.</summary>
    public Vector3 ToneAt(Vector3 figure) => Vector3.Lerp(Light.PoolShade, Vector3.One, .6f + .4f * Sunlight(figure));

    float Sunlight(Vector3 at)
    {
        float x = Math.Clamp((at.X - X - PlaceData.Left) * 4 - .5f, 0, PlaceData.SunWide - 1.01f),
            z = Math.Clamp((at.Z - PlaceData.SunBack) * 4 - .5f, 0, PlaceData.SunHigh - 1.01f);
        int i = (int)z * PlaceData.SunWide + (int)x; x %= 1; z %= 1;
        var sun = data.Sunlight;
        return ((sun[i] * (1 - x) + sun[i + 1] * x) * (1 - z)
            + (sun[i + PlaceData.SunWide] * (1 - x) + sun[i + PlaceData.SunWide + 1] * x) * z) / 255;
    }

    /// <summary>Gives the video memory back when the room is left.</summary>
    public void Unload()
    {
        foreach (byte[] pixels in (byte[][])[data.GroundPixels, data.SkyPixels, data.FarPixels])
            PlaceTextures.Give(pixels);
        Drift.Unload(); Ground.Unload(); Backdrop.Unload();
        foreach (var c in chunks) c?.Unload();
        foreach (var mesh in thingMeshes) mesh.Unload();
    }
}
