using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Bakes a class's clips for its body.</summary>
public static class HeroMoves
{
    public static Dictionary<string, Clip> Bake(Dictionary<string, Take> takes, BodyPlan plan, Style style)
    {
        var clips = new Dictionary<string, Clip>(takes.Count);
        foreach (var (name, clip) in takes.AsParallel().WithDegreeOfParallelism(2).Select(t => (t.Key, t.Value.Bake(new Skeleton(plan), style.Temper))))
            clips[name] = clip;
        return clips;
    }
}
