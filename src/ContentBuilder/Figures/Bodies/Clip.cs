using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>How a clip moves towards a key: In gathers speed, Out loses it, Snap is nearly there at once.</summary>
public enum Ease { Smooth, In, Out, Snap, Linear }

/// <summary>Keyed poses with easing and named events. A loop runs a spline through its keys.</summary>
public sealed class Clip(float length, bool loop = false)
{
    public readonly float Length = length;
    public readonly bool Loop = loop;
    readonly List<(float at, Pose pose, Ease ease)> keys = [];
    readonly List<(float at, string name)> events = [];

    public Clip Key(float at, Pose pose, Ease ease = Ease.Smooth) { keys.Add((at, pose, ease)); return this; }
    public Clip On(float at, string name) { events.Add((at, name)); return this; }

    /// <summary>What has left the hand: its bones are not to be seen from one moment to another,
    /// when a new one grows.</summary>
    public Clip Away(float from, float to, params Bone[] bones)
    {
        foreach (var b in bones) away.Add((b, from, to));
        return this;
    }
    readonly List<(Bone bone, float from, float to)> away = [];
    public IReadOnlyList<(Bone bone, float from, float to)> Gone => away;

    public IReadOnlyList<(float at, string name)> Events => events;
    /// <summary>Moves a call to another moment.</summary>
    public void Shift(int call, float at) => events[call] = events[call] with { at = at };

    int Last(float t) { int i = keys.Count - 1; while (i >= 0 && keys[i].at > t) i--; return i; }

    public Pose Sample(float t)
    {
        int n = keys.Count;
        if (Loop)
        {
            t %= Length;
            int i = Last(t);
            float end = i + 1 < n ? keys[i + 1].at : Length;
            return Pose.Spline(keys[(i + n - 1) % n].pose, keys[i].pose, keys[(i + 1) % n].pose, keys[(i + 2) % n].pose,
                (t - keys[i].at) / (end - keys[i].at));
        }
        int k = Last(t);
        if (k < 0) return keys[0].pose;
        if (k + 1 >= n) return keys[^1].pose;
        float u = (t - keys[k].at) / (keys[k + 1].at - keys[k].at);
        u = keys[k + 1].ease switch
        {
            Ease.In => u * u,
            Ease.Out => 1 - (1 - u) * (1 - u),
            Ease.Snap => 1 - MathF.Pow(1 - u, 4),
            Ease.Linear => u,
            _ => u * u * (3 - 2 * u),
        };
        return Pose.Mix(keys[k].pose, keys[k + 1].pose, u);
    }
}
