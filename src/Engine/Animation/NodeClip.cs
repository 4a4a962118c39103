using System.Numerics;
using System.Text.Json;

namespace Brightmere.Engine;

/// <summary>Something that fades: widgets and panels.</summary>
public interface IFades { float Alpha { get; set; } }

/// <summary>A value of an object that a curve drives: a path below the animated object ("" is itself),
/// and what of it.</summary>
public sealed record NodeTrack(string Path, NodeValue Value, AnimationCurve Curve);

/// <summary>Rotations are in degrees. Alpha goes to the component that fades. Active, 1 or 0,
/// holds until the next key.</summary>
public enum NodeValue { X, Y, Z, RotationX, RotationY, RotationZ, ScaleX, ScaleY, ScaleZ, Scale, Alpha, Active }

/// <summary>Moves plain objects and widgets by curves. The file is JSON:
/// { "length": 1.5, "wrap": "Loop", "tracks": { "_icon": { "Scale": [0,0, .2,1.2, .3,1] } }, "events": [[0.5,
/// "AnimEvent", 2]] } where a track's numbers are time and value by turns and are joined softly; "linear":
/// true joins them straight.</summary>
public sealed class NodeClip(string name, float length) : AnimationClip(name, length)
{
    public NodeTrack[] Tracks { get; init; } = [];

    /// <summary>Sets the values of a moment, mixed by weight with those that the objects have.</summary>
    public void Apply(Node root, float time, float weight = 1)
    {
        foreach (var track in Tracks)
        {
            var node = track.Path == "" ? root : root.FindDeep(track.Path);
            if (node is null) continue;
            float value = track.Curve.Evaluate(time);
            switch (track.Value)
            {
                case <= NodeValue.Z: node.LocalPosition = Set(node.LocalPosition, (int)track.Value); break;
                case <= NodeValue.RotationZ:
                    node.LocalEuler = Set(node.LocalEuler, track.Value - NodeValue.RotationX);
                    break;
                case <= NodeValue.ScaleZ: node.LocalScale = Set(node.LocalScale, track.Value - NodeValue.ScaleX); break;
                case NodeValue.Scale: node.LocalScale = Vector3.Lerp(node.LocalScale, new(value), weight); break;
                case NodeValue.Alpha:
                    if (node.GetComponent<IFades>() is { } faded) faded.Alpha += (value - faded.Alpha) * weight; break;
                case NodeValue.Active: node.SetActive(value >= .5f); break;
            }
            Vector3 Set(Vector3 v, int axis) { v[axis] += (value - v[axis]) * weight; return v; }
        }
    }

    internal static NodeClip Read(ResourceFile file)
    {
        using var document = JsonDocument.Parse(file.ReadAllText(),
            new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        var root = document.RootElement;
        bool linear = root.TryGetProperty("linear", out var straight) && straight.GetBoolean();
        var tracks = new List<NodeTrack>();
        if (root.TryGetProperty("tracks", out var nodes))
            foreach (var node in nodes.EnumerateObject())
                foreach (var value in node.Value.EnumerateObject())
                {
                    float[] n = [.. value.Value.EnumerateArray().Select(v => v.GetSingle())];
                    if (n.Length == 0 || n.Length % 2 != 0)
                        throw new InvalidDataException($"{node.Name}.{value.Name} needs times and values by turns");
                    if (!Enum.TryParse<NodeValue>(value.Name, true, out var what))
                        throw new InvalidDataException($"{node.Name} has no {value.Name}: there are " +
                            $"{string.Join(", ", Enum.GetNames<NodeValue>())}");
                    (float, float)[] points =
                        [.. Enumerable.Range(0, n.Length / 2).Select(i => (n[i * 2], n[i * 2 + 1]))];
                    // what is switched on stays on until the next key
                    float slope = what == NodeValue.Active ? float.PositiveInfinity : 0;
                    tracks.Add(new(node.Name, what,
                        linear && slope == 0 ? AnimationCurve.Through(points)
                            : new([.. points.Select(p => new Keyframe(p.Item1, p.Item2, 0, slope))])));
                }
        var events = new List<AnimationEvent>();
        if (root.TryGetProperty("events", out var calls))
            foreach (var e in calls.EnumerateArray())
                events.Add(new(e[0].GetSingle(), e[1].GetString()!,
                    [.. e.EnumerateArray().Skip(2)
                        .Select(a => a.ValueKind == JsonValueKind.String ? (object)a.GetString()! : a.GetSingle())]));
        float length = root.TryGetProperty("length", out var l) ? l.GetSingle()
            : tracks.Select(t => t.Curve.EndTime).DefaultIfEmpty().Max();
        return new(Path.GetFileName(file.Path), length)
        {
            Tracks = [.. tracks], Events = [.. events.OrderBy(e => e.Time)],
            WrapMode = root.TryGetProperty("wrap", out var wrap) ? Enum.Parse<WrapMode>(wrap.GetString()!, true)
                : WrapMode.Once,
        };
    }
}
