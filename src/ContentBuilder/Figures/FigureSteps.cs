using Brightmere.ContentBuilder.Figures;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder;

/// <summary>Makes the heroes and monsters: "Figures/Heroes/Reaper.wardrobe", "Figures/Monsters/Bone Hound.figure", "Figures/Masks/Fox.figure".</summary>
public static class FigureSteps
{
    const string Source = "src/ContentBuilder/Figures/";
    static readonly string[] shared =
    [
        Source + "Bodies", Source + "Modelling", "src/Engine/Figures", "src/Engine/Animation",
        "src/Engine/Drawing/MeshData.cs", "src/Engine/Drawing/Noise.cs"
    ];

    public static readonly ContentStep[] All =
    [
        .. Enum.GetValues<HeroClass>().Select(who => new ContentStep($"figure {who}", [.. shared, Source + "Heroes"], output =>
            output.Write($"Figures/Heroes/{who}.wardrobe", stream => FigureFile.WriteWardrobe(stream, Heroes.Wardrobe(who)))) { Weight = 8 }),
        new("masks", [.. shared, Source + "Heroes/Looks"], output =>
        {
            foreach (var mask in Enum.GetValues<Mask>().Skip(1))
                output.Write($"Figures/Masks/{mask}.figure", stream => FigureFile.Write(stream, HeroBuilder.LooseMask(mask)));
        }),
        new("bodies", [Source + "BodyTemplates.cs", Source + "Heroes/Looks"], BodyTemplates.Write),
        .. Monsters.All.GroupBy(m => m.Home).Select(region => new ContentStep($"figures of {region.Key}", [
            .. shared, Source + "Monsters/" + Folder(region.Key)
        ], output =>
        {
            foreach (var kind in region) output.Write($"Figures/Monsters/{kind.Name}.figure", stream => FigureFile.Write(stream, kind.Model));
        }) { Weight = 6 }),
    ];

    /// <summary>"stone city" lies in StoneCity.</summary>
    static string Folder(string region) => string.Concat(region.Split(' ').Select(w => char.ToUpperInvariant(w[0]) + w[1..]));
}
