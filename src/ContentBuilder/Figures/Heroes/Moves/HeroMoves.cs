namespace Brightmere.ContentBuilder.Figures;

/// <summary>Bakes a class's clips for its body.</summary>
public static class HeroMoves
{
    public static Dictionary<string, Clip> Bake(Dictionary<string, Take> takes, BodyPlan plan, Style style)
    {
        // in their own order: the figure's file depends on it
        var baked = takes.AsParallel().AsOrdered().WithDegreeOfParallelism(2)
            .Select(t => (t.Key, Clip: t.Value.Bake(new Skeleton(plan), style.Temper)));
        return baked.AsEnumerable().ToDictionary(c => c.Key, c => c.Clip);
    }
}
