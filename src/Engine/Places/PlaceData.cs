using System.Numerics;
using System.Text.Json.Serialization;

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

/// <summary>The shine about a lamp or an ember.</summary>
public readonly record struct Halo(Vector3 At, float Size, uint Color);

/// <summary>The shade that something standing on the ground leaves about its foot.</summary>
public readonly record struct Contact(float X, float Z, float Radius)
{
    /// <summary>1 in the open, .5 under the middle.</summary>
    public float Light(float x, float z)
    {
        float dz = (z - Z) / (Radius * .75f), dx = (x - X - Radius * .35f) / Radius, d = dx * dx + dz * dz;
        return d < 1 ? .50f + .5f * d : 1;
    }

    /// <summary>A ground colour (its W below 1: it glows and takes no shade) under so much light.</summary>
    public static Vector4 Shade(Vector4 ground, float light)
    {
        light = 1 - (1 - light) * ground.W;
        return new(ground.AsVector3() * Vector3.Lerp(new(.72f, .78f, 1), Vector3.One, light) * light, ground.W);
    }
}

/// <summary>Where a door or a breakable prop stands; Mesh is its number among the place's meshes.</summary>
public readonly record struct ThingPlace(int Mesh, Vector3 At, float Degrees, bool Breaks);

/// <summary>The near scenery between two places along the place. Its faces are sorted by the cameras that see them:
/// the first Seen[0] are all that the first of the place's views needs, and so on;
/// the last ones show only from elsewhere.</summary>
public sealed record SceneryPart(MeshData Mesh, int[] Seen)
{
    public Bounds Box { get; } = Mesh.Around();
}

/// <summary>All that a place is drawn from. It needs no video memory, so a thread in the background
/// may load it.</summary>
public sealed class PlaceData
{
    public const int Chunks = 24, GroundWide = 4096, GroundHigh = 1024, SkyWide = 2048, SkyHigh = 512,
        FarWide = 4096, FarHigh = 640;
    /// <summary>The part of the plane that the ground's picture covers.</summary>
    public const float Left = -24, Wide = 48, Back = -9, Deep = 16, ChunkWidth = Wide / Chunks;
    /// <summary>Half the length of a room: its gates stand here.</summary>
    public const float GateAt = 16;
    /// <summary>Squares of sunlight, four to a unit, in the strip where figures walk.</summary>
    public const int SunWide = 192, SunHigh = 32;
    public const float SunBack = -4;

    public Light Light = new();
    /// <summary>The cameras that see most of the game; they may stand anywhere along the place.</summary>
    public Viewpoint[] Views = [];
    public Air[] Air = [];
    public Halo[] Halos = [];
    public Contact[] Contacts = [];
    public ThingPlace[] Things = [];
    /// <summary>Names of the painted ground and sky, which places share.</summary>
    public string GroundPicture = "", SkyPicture = "";
    /// <summary>How much sun falls through leaves, towers and clouds, 0 to 255.</summary>
    public byte[] Sunlight = [];

    [JsonIgnore] public MeshData Ground = new();
    [JsonIgnore] public MeshData[] ThingMeshes = [];
    [JsonIgnore] public SceneryPart[] Parts = [];
    /// <summary>Red, green, blue and alpha from the top. The far picture is premultiplied:
    /// the sky shows through it.</summary>
    [JsonIgnore] public byte[] GroundPixels = [], SkyPixels = [], FarPixels = [];

    /// <summary>Some of the ground is water or fire.</summary>
    [JsonIgnore] public bool Flows;

    /// <summary>Whether something comes to rest there; else it sinks into water, mist or fire.</summary>
    public bool Bears(float x, float z)
    {
        const int solid = 250; // water so calm that it only mirrors has 242
        int column = (int)((x - Left) / Wide * GroundWide), line = (int)((z - Back) / Deep * GroundHigh),
            alpha = (line * GroundWide + column) * 4 + 3;
        return (uint)column >= GroundWide || (uint)alpha >= GroundPixels.Length || GroundPixels[alpha] > solid;
    }

    /// <summary>Darkens the painted ground about everything that stands on it,
    /// and looks whether some of it flows.</summary>
    public void FinishGround()
    {
        const float across = GroundWide / Wide, along = GroundHigh / Deep;
        var shade = new byte[GroundWide * GroundHigh];
        foreach (var c in Contacts)
        {
            int left = Math.Max(0, (int)((c.X - c.Radius * .65f - Left) * across)),
                right = Math.Min(GroundWide - 1, (int)((c.X + c.Radius * 1.35f - Left) * across));
            int top = Math.Max(0, (int)((c.Z - c.Radius * .75f - Back) * along)),
                bottom = Math.Min(GroundHigh - 1, (int)((c.Z + c.Radius * .75f - Back) * along));
            for (int y = top; y <= bottom; y++)
                for (int x = left; x <= right; x++)
                {
                    byte dark = (byte)(255 * (1 - c.Light(Left + (x + .5f) / across, Back + (y + .5f) / along)));
                    ref byte before = ref shade[y * GroundWide + x];
                    if (dark > before) before = dark;
                }
        }
        for (int i = 0; i < shade.Length; i++)
        {
            var p = GroundPixels.AsSpan(i * 4, 4);
            Flows |= p[3] < 230;
            if (shade[i] == 0) continue;
            var c = Contact.Shade(new Vector4(p[0], p[1], p[2], p[3]) / 255, 1 - shade[i] / 255f) * 255;
            (p[0], p[1], p[2]) = ((byte)c.X, (byte)c.Y, (byte)c.Z);
        }
    }
}
