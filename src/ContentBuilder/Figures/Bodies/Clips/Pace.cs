using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Finds how fast a monster must travel, in units a second, so that its standing feet hold
/// the ground.</summary>
public static class Pace
{
    /// <summary>Bodies without steps get the given speed.</summary>
    public static float Of(Model model, float gliding = 2.2f)
    {
        var body = model.Plan.Raise();
        var walk = model.Clips["move"];
        if (body is Floater or Serpent or Winged or Stalk || model.Plan is CreaturePlan { Hover: > 0 }) return gliding;
        const int n = 128;
        var way = new Vector3[n];
        for (int i = 0; i < n; i++)
        {
            body.Solve(walk.Sample(walk.Length * i / n));
            // a stiff leg's foot is where its turn takes the far end
            way[i] = body is ManyLegs
                ? Vector3.Transform(new Vector3(.5f, -.3f, 0), body.Turn[(int)Bone.ShinL]) + body.At[(int)Bone.ShinL]
                : body.At[(int)Bone.FootL];
        }
        float low = way.Min(p => p.Y), step = walk.Length / n;
        var speeds = Enumerable.Range(0, n).Where(i => way[i].Y < low + .012f && way[(i + 1) % n].Y < low + .012f)
            .Select(i => (way[i].Z - way[(i + 1) % n].Z) / step * model.Size).Where(v => v > 0).Order().ToArray();
        if (speeds.Length == 0) return gliding;
        return speeds[speeds.Length / 2]; // the foot rolls off at the end of its step, so not the mean
    }
}
