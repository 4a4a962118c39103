using System.Numerics;
using Brightmere.ContentBuilder.Places;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder;

/// <summary>Builds the stages and cities. Grounds and skies are painted by themselves,
/// since several stages share them.</summary>
public static class PlaceSteps
{
    public static readonly ContentStep[] All = [.. Regions.All.SelectMany(Of)];

    static IEnumerable<ContentStep> Of(Region region)
    {
        string name = region.Name;
        var skies = region.Spots.Select(SkyOf).Append(region.Sky).Distinct().ToArray();
        for (int i = 0; i < skies.Length; i++)
        {
            int number = i;
            yield return new($"{name}-sky{i + 1}", o => o.Write($"Places/{name}-sky{number + 1}.painting",
                Pack(Paint(skies[number], region), PlaceData.SkyWide, PlaceData.SkyHigh)));
        }
        var grounds = region.Spots.Select(GroundOf).Append(region.City?.Ground ?? region.Ground).Distinct().ToArray();
        for (int i = 0; i < grounds.Length; i++)
        {
            int number = i;
            yield return new($"{name}-ground{i + 1}", o => o.Write($"Places/{name}-ground{number + 1}.painting",
                Pack(Paint(grounds[number], region), PlaceData.GroundWide, PlaceData.GroundHigh)))
            { Weight = 4 };
        }
        for (int i = 0; i < region.Spots.Length; i++)
        {
            int spot = i;
            yield return Place($"{name}-{spot + 1}", () => Site.Battle(region, spot), SkyOf(region.Spots[i]));
        }
        if (region.City is { } city) yield return Place(city.Name, () => Site.City(region), region.Sky);

        Sky SkyOf(BattlePlace place) => place.Sky ?? region.Sky;
        Ground GroundOf(BattlePlace place) => place.Ground ?? region.Layouts[place.Layout].Ground ?? region.Ground;
        ContentStep Place(string place, Func<Site> build, Sky sky) => new(place, output =>
        {
            var site = build();
            var stage = site.Finish();
            (stage.SkyPicture, stage.GroundPicture) =
                ($"{name}-sky{Array.IndexOf(skies, sky) + 1}",
                    $"{name}-ground{Array.IndexOf(grounds, site.Ground) + 1}");
            output.Write($"Places/{place}.place", to => PlaceFile.Write(to, stage,
                Painting.Encode(FarPicture.Paint(site.Far, region.Light), PlaceData.FarWide, PlaceData.FarHigh, 84)));
        })
        { Weight = 5 };
    }

    static byte[] Paint(Sky sky, Region region) =>
        Picture.Paint(PlaceData.SkyWide, PlaceData.SkyHigh, (u, v) => new(sky.Color(u, v, region.Light), 1));
    static byte[] Paint(Ground ground, Region region) =>
        Picture.Paint(PlaceData.GroundWide, PlaceData.GroundHigh, (u, v) =>
        {
            float z = PlaceData.Back + v * PlaceData.Deep;
            var c = ground.Color(PlaceData.Left + u * PlaceData.Wide, z, region.Light);
            return ground == region.City?.Ground ? c : new(region.Veiled(c.AsVector3(), z, 0, c.W), c.W);
        });

    static byte[] Pack(byte[] pixels, int width, int height)
    {
        // what alpha hides loses its colour, but fire lies below it
        for (int i = 3; i < pixels.Length; i += 4) if (pixels[i] == 0) pixels[i] = 1;
        return Painting.Encode(pixels, width, height, 84);
    }
}
