using System.Numerics;

namespace Brightmere.Engine;

/// <summary>Moves a figure's bones. Keys lie close together in a blow and far apart in a rest;
/// what a bone never does is stored once.</summary>
public sealed class FigureClip(string name, float length) : AnimationClip(name, length)
{
    public required float[] Times { get; init; }
    /// <summary>For each bone one value, or one for each time.</summary>
    public required Vector3[][] Places { get; init; }
    public required Vector3[][] Sizes { get; init; }
    public required Quaternion[][] Turns { get; init; }
    public required float[] Tall { get; init; }

    public void Sample(float time, BodyPose pose)
    {
        int next = Array.BinarySearch(Times, time);
        next = Math.Clamp(next < 0 ? ~next : next, 1, Math.Max(Times.Length - 1, 1));
        int last = next - 1;
        float share = Times.Length < 2 ? 0 : Math.Clamp((time - Times[last]) / (Times[next] - Times[last]), 0, 1);
        for (int i = 0; i < (int)Bone.Count; i++)
        {
            pose.Place[i] = Places[i] is [var place] ? place : Vector3.Lerp(Places[i][last], Places[i][next], share);
            pose.Size[i] = Sizes[i] is [var size] ? size : Vector3.Lerp(Sizes[i][last], Sizes[i][next], share);
            pose.Turn[i] = Turns[i] is [var turn] ? turn : Quaternion.Lerp(Turns[i][last], Turns[i][next], share);
        }
        pose.Tall = Tall is [var tall] ? tall : Tall[last] + (Tall[next] - Tall[last]) * share;
    }
}
