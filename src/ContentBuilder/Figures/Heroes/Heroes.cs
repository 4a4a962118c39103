using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

public static class Heroes
{
    static readonly Lazy<Wardrobe>[] wardrobes = [.. Enum.GetValues<HeroClass>().Select(c => new Lazy<Wardrobe>(() => HeroBuilder.Build(c)))];

    /// <summary>A hero from words in any order: class, costume, mask, weapon's grade (0 for none). "Reaper-Night-Fox-5".</summary>
    public static FigureModel Build(string words)
    {
        HeroClass who = default; Costume costume = default; Mask mask = default; int weapon = 3;
        foreach (string word in words.Split('-', ' '))
        {
            if (int.TryParse(word, out int grade)) weapon = grade;
            else if (Enum.TryParse<HeroClass>(word, true, out var c)) who = c;
            else if (Enum.TryParse<Costume>(word, true, out var k)) costume = k;
            else if (Enum.TryParse<Mask>(word, true, out var m)) mask = m;
            else throw new KeyNotFoundException($"\"{word}\" is no class, costume, mask or weapon's grade.");
        }
        return wardrobes[(int)who].Value.Dress($"{costume}", $"{mask}", weapon > 0 ? $"{weapon}" : "");
    }
}
