namespace Brightmere.Engine;

/// <summary>A weapon as a figure carries it.</summary>
public readonly record struct Armament(int Part, Blade Blade, float Reach, uint Trail);

/// <summary>A figure that is put together from what it wears, in any combination. Names don't care for case.</summary>
public sealed class Wardrobe
{
    /// <summary>The bare skeleton with its clips.</summary>
    public required FigureModel Body { get; init; }
    /// <summary>Meshes that fit onto the skeleton.</summary>
    public required FigureMesh[] Parts { get; init; }
    /// <summary>The parts for each pair of costume and mask: "Royal Fox".</summary>
    public required Dictionary<string, int[]> Outfits { get; init; }
    public required Dictionary<string, Armament> Weapons { get; init; }

    /// <summary>Dresses by words in any order; what isn't named is the first of its kind, and the weapon of grade 3.
    /// "0" leaves the hand empty.</summary>
    public FigureModel Dress(ReadOnlySpan<string> words)
    {
        string[] first = Outfits.Keys.First().Split(' ');
        string costume = first[0], mask = first[1], weapon = "3";
        foreach (string word in words)
            if (word == "0") weapon = "";
            else if (Weapons.ContainsKey(word)) weapon = word;
            else if (Outfits.ContainsKey($"{word} {first[1]}")) costume = word;
            else if (Outfits.ContainsKey($"{first[0]} {word}")) mask = word;
            else
            {
                var known = Outfits.Keys.SelectMany(o => o.Split(' ')).Concat(Weapons.Keys).Distinct();
                throw new KeyNotFoundException(
                    $"{Body.Name} knows no \"{word}\". There are: {string.Join(", ", known)}.");
            }
        return Dress(costume, mask, weapon);
    }

    readonly Dictionary<(string, string, string), FigureModel> dressed = [];

    /// <summary>A weapon of "" leaves the hand empty. What was put together once is kept.</summary>
    public FigureModel Dress(string costume, string mask, string weapon)
    {
        var key = (costume.ToLowerInvariant(), mask.ToLowerInvariant(), weapon.ToLowerInvariant());
        lock (dressed) if (dressed.TryGetValue(key, out var known)) return known;
        if (!Outfits.TryGetValue($"{costume} {mask}", out var outfit))
            throw new KeyNotFoundException($"{Body.Name} has no costume \"{costume}\" with mask \"{mask}\". " +
                $"There are: {string.Join(", ", Outfits.Keys)}.");
        Armament arms = default;
        if (weapon != "" && !Weapons.TryGetValue(weapon, out arms))
            throw new KeyNotFoundException(
                $"{Body.Name} has no weapon \"{weapon}\". There are: {string.Join(", ", Weapons.Keys)}.");
        var parts = outfit.Select(i => Parts[i]).ToList();
        if (weapon != "") parts.Add(Parts[arms.Part]);
        var model = Body with
        {
            Mesh = FigureMesh.Join(parts),
            Blade = arms.Blade,
            Reach = arms.Reach,
            Trail = arms.Trail
        };
        lock (dressed) dressed[key] = model;
        return model;
    }
}
