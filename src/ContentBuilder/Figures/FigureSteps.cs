/*
 * Lists the steps that write the heroes' wardrobes, the masks, the body templates and the
 * monsters' figures. Listing builds no wardrobe: that waits until a step's lambda runs and asks
 * Heroes for it. Monsters with the same Home share one step.
 */
using Brightmere.ContentBuilder.Figures;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder;

/// <summary>Makes the heroes and monsters: "Figures/Heroes/Reaper.wardrobe", "Figures/Monsters/Bone Hound.figure",
/// "Figures/Masks/Fox.figure".</summary>
public static class FigureSteps
{
    public static readonly ContentStep[] All =
    [
        .. Enum.GetValues<HeroClass>().Select(who => new ContentStep($"figure {who}", output =>
            output.Write($"Figures/Heroes/{who}.wardrobe",
                stream => FigureFile.WriteWardrobe(stream, Heroes.Wardrobe(who)))) { Weight = 8 }),
        new("masks", output =>
        {
            // GetValues sorts by value, so Skip(1) leaves out Mask.None only as long as None is
            // the lowest.
            foreach (var mask in Enum.GetValues<Mask>().Skip(1))
                output.Write($"Figures/Masks/{mask}.figure",
                    stream => FigureFile.Write(stream, HeroBuilder.LooseMask(mask)));
        }),
        new("bodies", BodyTemplates.Write),
        .. Monsters.All.GroupBy(m => m.Home).Select(region => new ContentStep($"figures of {region.Key}", output =>
        {
            foreach (var kind in region)
                output.Write($"Figures/Monsters/{kind.Name}.figure", stream => FigureFile.Write(stream, kind.Model));
        }) { Weight = 6 }),
    ];
}
