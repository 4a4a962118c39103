namespace Brightmere.ContentBuilder.Figures;

/// <summary>Tells when the attacks of all figures strike: a skill's data has one rate for each blow.</summary>
static class BlowList
{
    public static void Print()
    {
        foreach (var model in Enum.GetNames<HeroClass>().Select(Heroes.Build).Concat(Monsters.All.Select(m => m.Model)))
            foreach (var clip in model.Clips.Values.OrderBy(clip => clip.Name))
                if (clip.Events.Where(e => e.Name == "AnimEvent").Select(e => $"{e.Time:0.00}")
                    .ToArray() is { Length: > 0 } blows)
                    Console.WriteLine($"{model.Name} {clip.Name}, {clip.Length:0.00} s: {string.Join(" ", blows)}");
    }
}
