using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Beat;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>What bodies with other than two legs share: steps, tails, legs that hold the ground.</summary>
public abstract class BeastBody(BodyPlan plan) : Skeleton(plan)
{
    /// <summary>A tail: lifted and turned at the root, curled at every joint, with a wave running to its tip.</summary>
    protected void Tail(Bone holder, float pitch, float yaw, float curl, Vector2 sway, float side, float up = 0)
    {
        for (int i = 0; i < 4; i++)
            Child(Bone.Tail0 + i, i == 0 ? holder : Bone.Tail0 + i - 1,
                Euler((i == 0 ? pitch : curl) + up * Wave(sway, i * .9f),
                    (i == 0 ? yaw : yaw * .3f) + side * Wave(sway, i * .9f), 0));
    }

    /// <summary>A jointed leg; loose legs follow the holder, others stay where they stand.</summary>
    protected void Stand(Bone thigh, Bone holder, Vector3 offset, float upper, float lower,
        float pitch, float loose, float knee)
    {
        var from = ChildAt(thigh, holder);
        var ground = this[thigh + 2] + offset * leg;
        var along = Vector3.Lerp(from, ChildAt(thigh + 2, holder), .86f)
            + Vector3.Transform(offset * leg, Turn[(int)holder]);
        Limb(thigh, from, Vector3.Lerp(ground, along, loose), upper, lower,
            Vector3.Transform(new(0, .15f, knee), Turn[(int)holder]), knee);
        Turn[(int)thigh + 2] = Quaternion.Slerp(Euler(pitch, 0, 0), Turn[(int)thigh + 1], loose);
    }

    /// <summary>Keeps bones that a body has no use for at another bone, where their shadow does no harm.</summary>
    protected void Park(Bone b, Bone at) => Put(b, At[(int)at], Turn[(int)at]);
}
