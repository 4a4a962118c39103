using System.Numerics;

namespace Brightmere.GameData;

/// <summary>Small helpers that data, rules and battle share. The ground is the plane of x and z.</summary>
public static class Util
{
    public static float GetDistance2D(Vector3 src, Vector3 dest) =>
        Vector2.Distance(new(src.X, src.Z), new(dest.X, dest.Z));

    /// <summary>The direction on the ground, of length 1; zero when the points coincide there.</summary>
    public static Vector3 GetDirection2D(Vector3 src, Vector3 dest)
    {
        var way = new Vector3(dest.X - src.X, 0, dest.Z - src.Z);
        float length = way.Length();
        return length > 1e-5f ? way / length : Vector3.Zero;
    }

    public static Vector3 GetCirclePosXZ(Vector3 orig, float range, float radian) =>
        orig + new Vector3(MathF.Cos(radian) * range, 0, MathF.Sin(radian) * range);
    public static Vector3 GetCirclePosXY(Vector3 orig, float range, float radian) =>
        orig + new Vector3(MathF.Cos(radian) * range, MathF.Sin(radian) * range, 0);

    public static Vector3 Bezier3(Vector3 p1, Vector3 p2, Vector3 p3, float mu)
    {
        float rest = 1 - mu;
        return rest * rest * p1 + 2 * mu * rest * p2 + mu * mu * p3;
    }

    public static Vector3 Bezier4(Vector3 p1, Vector3 p2, Vector3 p3, Vector3 p4, float mu)
    {
        float rest = 1 - mu;
        return rest * rest * rest * p1 + 3 * mu * rest * rest * p2 + 3 * mu * mu * rest * p3 + mu * mu * mu * p4;
    }

    /// <summary>The point of a curve of degree n over the first n + 1 control points.</summary>
    public static Vector3 Bezier(ReadOnlySpan<Vector3> p, int n, float mu)
    {
        var sum = Vector3.Zero;
        double choose = 1;
        for (int k = 0; k <= n; k++)
        {
            sum += (float)(choose * Math.Pow(mu, k) * Math.Pow(1 - mu, n - k)) * p[k];
            choose = choose * (n - k) / (k + 1);
        }
        return sum;
    }

    /// <summary>Replaces the tags in square brackets that the pairs (tag, replacement, ...) name; other brackets,
    /// such as colours, stay.</summary>
    public static string? ConvertTag(string? content, string[] strs)
    {
        if (string.IsNullOrEmpty(content)) return null;
        var result = new System.Text.StringBuilder();
        int from = 0;
        while (content.IndexOf('[', from) is >= 0 and var open && content.IndexOf(']', open) is >= 0 and var close)
        {
            result.Append(content, from, open - from).Append(convertTag(content[open..(close + 1)], strs));
            from = close + 1;
        }
        return result.Append(content, from, content.Length - from).ToString();
    }

    public static string convertTag(string tag, string[] strs)
    {
        for (int i = 0; i + 1 < strs.Length; i += 2) if (strs[i] == tag) return strs[i + 1];
        return tag;
    }

    /// <summary>Cuts a decimal field out of an id: the first power of ten drops digits on the right,
    /// the second keeps as many of the rest.</summary>
    public static int GetDigitVaule(int value, int cutEnd, int cutFront)
    {
        if (cutEnd > 0) value /= cutEnd;
        return cutFront >= 1 ? value % cutFront : value;
    }

    /// <summary>The seconds left of a time that was known at a moment of the real time;
    /// below zero once it is over.</summary>
    public static float GetRemainTimeByRealTime(float remainTime, double saveRealTime) =>
        remainTime - (float)(GameHost.RealTime() - saveRealTime);

    /// <summary>The member of that name in any letter case; the member 0, with a line in the log,
    /// when there is none.</summary>
    public static T ParseEnum<T>(string value) where T : struct, Enum
    {
        if (Enum.TryParse(value, ignoreCase: true, out T result) && Enum.IsDefined(result)) return result;
        GameHost.Info($"{typeof(T).Name} has no such member : {value}");
        return default;
    }
}
