using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

public static class Heroes
{
    /// <summary>A hero from words in any order: class, costume, mask, weapon's grade. "Reaper-Night-Fox-5".</summary>
    public static Model Build(string words)
    {
        HeroClass who = default; var look = new Look();
        foreach (var word in words.Split('-', ' '))
        {
            if (Enum.TryParse<HeroClass>(word, true, out var c) && !char.IsDigit(word[0])) who = c;
            else if (int.TryParse(word, out int grade)) look = look with { Weapon = grade };
            else if (Enum.TryParse<Costume>(word, true, out var costume)) look = look with { Costume = costume };
            else if (Enum.TryParse<Mask>(word, true, out var mask)) look = look with { Mask = mask };
            else throw new KeyNotFoundException($"\"{word}\" is no class, costume, mask or weapon's grade.");
        }
        return HeroBuilder.Build(who, look);
    }
}
