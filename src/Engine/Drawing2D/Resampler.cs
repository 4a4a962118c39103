using System.Buffers;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brightmere.Engine;

/// <summary>Makes premultiplied pictures smaller without losing fine lines or letting them flicker.</summary>
static class Resampler
{
    /// <summary>Puts the smaller picture at the start of the old one.</summary>
    // Runs in bursts when a screen opens: it must be fast the first time.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Shrink(Span<byte> pixels, int width, int height, int newWidth, int newHeight)
    {
        var source = MemoryMarshal.Cast<byte, uint>(pixels);
        var line = ArrayPool<Vector4>.Shared.Rent(width);
        var rows = ArrayPool<Vector4>.Shared.Rent(newWidth * height);
        var (places, weights, taps) = Weights(width, newWidth);
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                uint p = source[y * width + x];
                line[x] = p == 0 ? default : new Vector4(p & 255, p >> 8 & 255, p >> 16 & 255, p >> 24);
            }
            for (int x = 0, at = 0; x < newWidth; x++)
            {
                var sum = Vector4.Zero;
                for (int t = 0; t < taps; t++, at++) sum += line[places[at]] * weights[at];
                rows[y * newWidth + x] = sum;
            }
        }
        (places, weights, taps) = Weights(height, newHeight);
        for (int y = 0; y < newHeight; y++)
            for (int x = 0; x < newWidth; x++)
            {
                var sum = new Vector4(0.5f);
                for (int t = y * taps; t < (y + 1) * taps; t++) sum += rows[places[t] * newWidth + x] * weights[t];
                float alpha = Math.Clamp(sum.W, 0, 255);
                int at = (y * newWidth + x) * 4;
                pixels[at] = (byte)Math.Clamp(sum.X, 0, alpha);
                pixels[at + 1] = (byte)Math.Clamp(sum.Y, 0, alpha);
                pixels[at + 2] = (byte)Math.Clamp(sum.Z, 0, alpha);
                pixels[at + 3] = (byte)alpha;
            }
        ArrayPool<Vector4>.Shared.Return(line);
        ArrayPool<Vector4>.Shared.Return(rows);
    }

    /// <summary>For each new pixel the old ones that it is made of and their shares (a cubic curve as wide as the
    /// ratio asks).</summary>
    static (int[] Places, float[] Weights, int Taps) Weights(int size, int newSize)
    {
        float ratio = (float)size / newSize, reach = 2 * MathF.Max(1, ratio);
        int taps = (int)MathF.Ceiling(reach * 2);
        var places = new int[newSize * taps];
        var weights = new float[newSize * taps];
        for (int i = 0; i < newSize; i++)
        {
            float centre = (i + 0.5f) * ratio - 0.5f, sum = 0;
            int start = (int)MathF.Ceiling(centre - reach);
            for (int t = 0; t < taps; t++)
            {
                places[i * taps + t] = Math.Clamp(start + t, 0, size - 1);
                sum += weights[i * taps + t] = Cubic(MathF.Abs(start + t - centre) * 2 / reach);
            }
            for (int t = 0; t < taps; t++) weights[i * taps + t] /= sum;
        }
        return (places, weights, taps);
    }

    static float Cubic(float x) =>
        x < 1 ? (1.5f * x - 2.5f) * x * x + 1 : x < 2 ? ((-0.5f * x + 2.5f) * x - 4) * x + 2 : 0;
}
