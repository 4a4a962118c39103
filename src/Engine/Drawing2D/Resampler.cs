using System.Numerics;
using System.Runtime.InteropServices;

namespace Brightmere.Engine;

/// <summary>Makes premultiplied pictures smaller without losing fine lines or letting them flicker.</summary>
static class Resampler
{
    public static byte[] Shrink(ReadOnlySpan<byte> pixels, int width, int height, int newWidth, int newHeight)
    {
        var source = MemoryMarshal.Cast<byte, uint>(pixels);
        var rows = new Vector4[newWidth * height];
        var (starts, weights, taps) = Weights(width, newWidth);
        for (int y = 0; y < height; y++)
        {
            var line = source.Slice(y * width, width);
            for (int x = 0; x < newWidth; x++)
            {
                var sum = Vector4.Zero;
                for (int t = 0; t < taps; t++)
                {
                    uint p = line[Math.Clamp(starts[x] + t, 0, width - 1)];
                    if (p != 0) sum += new Vector4(p & 255, p >> 8 & 255, p >> 16 & 255, p >> 24) * weights[x * taps + t];
                }
                rows[y * newWidth + x] = sum;
            }
        }
        var result = new byte[newWidth * newHeight * 4];
        (starts, weights, taps) = Weights(height, newHeight);
        for (int y = 0; y < newHeight; y++)
            for (int x = 0; x < newWidth; x++)
            {
                var sum = new Vector4(0.5f);
                for (int t = 0; t < taps; t++) sum += rows[Math.Clamp(starts[y] + t, 0, height - 1) * newWidth + x] * weights[y * taps + t];
                float alpha = Math.Clamp(sum.W, 0, 255);
                int at = (y * newWidth + x) * 4;
                result[at] = (byte)Math.Clamp(sum.X, 0, alpha);
                result[at + 1] = (byte)Math.Clamp(sum.Y, 0, alpha);
                result[at + 2] = (byte)Math.Clamp(sum.Z, 0, alpha);
                result[at + 3] = (byte)alpha;
            }
        return result;
    }

    /// <summary>For each new pixel the first old one and the shares of those from there on (a cubic curve as wide as the ratio asks).</summary>
    static (int[] Starts, float[] Weights, int Taps) Weights(int size, int newSize)
    {
        float ratio = (float)size / newSize, reach = 2 * MathF.Max(1, ratio);
        int taps = (int)MathF.Ceiling(reach * 2) + 1;
        var starts = new int[newSize];
        var weights = new float[newSize * taps];
        for (int i = 0; i < newSize; i++)
        {
            float centre = (i + 0.5f) * ratio - 0.5f, sum = 0;
            starts[i] = (int)MathF.Ceiling(centre - reach);
            for (int t = 0; t < taps; t++) sum += weights[i * taps + t] = Cubic(MathF.Abs(starts[i] + t - centre) * 2 / reach);
            for (int t = 0; t < taps; t++) weights[i * taps + t] /= sum;
        }
        return (starts, weights, taps);
    }

    static float Cubic(float x) => x < 1 ? (1.5f * x - 2.5f) * x * x + 1 : x < 2 ? ((-0.5f * x + 2.5f) * x - 4) * x + 2 : 0;
}
