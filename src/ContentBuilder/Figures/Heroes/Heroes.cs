using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>The heroes as others ask for them, each class built once.</summary>
public static class Heroes
{
    static readonly Lazy<Wardrobe>[] wardrobes =
        [.. Enum.GetValues<HeroClass>().Select(c => new Lazy<Wardrobe>(() => HeroBuilder.Build(c)))];

    /// <summary>All that a class can wear, made when first asked for.</summary>
    public static Wardrobe Wardrobe(HeroClass who) => wardrobes[(int)who].Value;

    /// <summary>A mask alone, as the first class wears it.</summary>
    public static FigureModel Bare(Mask mask)
    {
        var wardrobe = Wardrobe(HeroClass.Fighter);
        return wardrobe.Body with { Mesh = wardrobe.Parts[wardrobe.Outfits[$"{Costume.Classic} {mask}"][^1]] };
    }

    /// <summary>A hero in words: class, then costume, mask and weapon's grade (0 for none).
    /// "Reaper-Night-Fox-5".</summary>
    public static FigureModel Build(string words)
    {
        string[] all = words.Split('-', ' ');
        return Enum.TryParse<HeroClass>(all[0], true, out var who) ? Wardrobe(who).Dress(all.AsSpan(1))
            : throw new KeyNotFoundException($"\"{words}\" is no monster and no hero's class.");
    }
}
