using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Places;

/// <summary>Paints all that stands far behind the stage into one wide picture,
/// smoothed and see-through where the sky is.</summary>
public static class FarPicture
{
    const int Fine = 2, Width = PlaceData.FarWide * Fine, Height = PlaceData.FarHigh * Fine;
    static readonly Vector3 eye = new(0, 2.5f, 10.3f);

    /// <summary>X stays as it is; height is as the stage camera sees it.</summary>
    static Vector3 Place(Vector3 p)
    {
        float depth = eye.Z - p.Z;
        return new((p.X / DrawnPlace.FarHalf * .5f + .5f) * Width,
            (1 - ((p.Y - eye.Y) / depth - DrawnPlace.FarLow) / (DrawnPlace.FarTop - DrawnPlace.FarLow)) * Height,
            80 - depth);
    }

    public static byte[] Paint(MeshData far, Light light)
    {
        var raster = new Raster(Width, Height);
        raster.Draw(far, 0, Place);
        var placed = far.Vertices.Select(v => Place(v.Pos)).ToArray();
        var fog = Picture.Rgb(light.Fog);
        var colors = far.Vertices.Select(
            v => Vector3.Lerp(new Vector3(v.Color & 255, v.Color >> 8 & 255, v.Color >> 16 & 255) / 255,
                fog, MathF.Min(Fog(v.Pos) * light.FogStrength, 1))).ToArray();
        var pixels = new byte[PlaceData.FarWide * PlaceData.FarHigh * 4];
        for (int y = 0; y < PlaceData.FarHigh; y++)
            for (int x = 0; x < PlaceData.FarWide; x++)
            {
                var sum = Vector4.Zero;
                for (int k = 0; k < Fine * Fine; k++)
                {
                    int px = x * Fine + k % Fine, py = y * Fine + k / Fine, face = raster.Faces[py * Width + px];
                    if (face > 0)
                        sum += new Vector4(Raster.Blend(far, face - 1, placed, colors, px + .5f, py + .5f), 1);
                }
                if (sum.W == 0) continue;
                sum = Vector4.Clamp(new(sum.AsVector3() / sum.W, sum.W / (Fine * Fine)),
                    Vector4.Zero, Vector4.One) * 255;
                int i = (y * PlaceData.FarWide + x) * 4;
                for (int part = 0; part < 4; part++) pixels[i + part] = (byte)sum[part];
            }
        return pixels;
    }

    /// <summary>The same mist as in the shaders.</summary>
    static float Fog(Vector3 p)
    {
        float d = MathF.Max(Vector3.Distance(p with { X = eye.X }, eye) - 12, 0);
        return (1 - MathF.Exp(-d * .055f)) * Math.Clamp(1.10f - p.Y * .045f, .55f, 1);
    }
}
