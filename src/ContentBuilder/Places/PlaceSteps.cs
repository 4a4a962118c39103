using Brightmere.ContentBuilder.Places;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder;

/// <summary>Builds the stages and cities. Grounds and skies are painted by themselves, since several stages share them.</summary>
public static class PlaceSteps
{
    const string Folder = "src/ContentBuilder/Places/";

    static readonly string[] painting =
    [
        Folder + "Ground.cs", Folder + "Sky.cs", Folder + "PlaceSteps.cs",
        "src/Engine/Drawing/Noise.cs", "src/Engine/Drawing/Picture.cs", "src/Engine/Places/PlaceData.cs"
    ],
        building =
        [
            .. painting, Folder + "Site.cs", Folder + "Region.cs", Folder + "Visibility.cs", Folder + "Raster.cs",
            Folder + "FarPicture.cs", Folder + "Props", "src/ContentBuilder/Figures/Modelling", "src/Engine/Drawing/MeshData.cs",
            "src/Engine/Drawing/Viewpoint.cs", "src/Engine/Places/PlaceFile.cs", "src/Engine/Places/DrawnPlace.cs"
        ];

    public static readonly ContentStep[] All = [.. Regions.All.SelectMany(Of)];

    static IEnumerable<ContentStep> Of(Region region)
    {
        string file = $"{Folder}Regions/{string.Concat(region.Name.Split(' ').Select(w => char.ToUpperInvariant(w[0]) + w[1..]))}.cs",
            name = region.Name.Replace(" ", "");
        yield return new($"{name}-sky", [.. painting, file], o => o.Write(
            $"Places/{name}-sky.painting", Pack(Sky(region), PlaceData.SkyWide, PlaceData.SkyHigh)));
        var grounds = region.Layouts.Append(region.City).OfType<Layout>().Select(l => l.Ground ?? region.Ground).Distinct().ToArray();
        for (int i = 0; i < grounds.Length; i++)
        {
            int number = i;
            yield return new($"{name}-ground{i + 1}", [.. painting, file], o => o.Write($"Places/{name}-ground{number + 1}.painting",
                Pack(Paint(grounds[number], region), PlaceData.GroundWide, PlaceData.GroundHigh))) { Weight = 4 };
        }
        for (int i = 0; i < region.Spots; i++)
        {
            int spot = i;
            yield return Place($"{name}-{spot + 1}", () => Site.Battle(region, spot));
        }
        if (region.City is { } city) yield return Place(city.Name, () => Site.City(region));

        ContentStep Place(string place, Func<Site> build) => new(place, [.. building, file], output =>
        {
            var site = build();
            var stage = site.Finish();
            (stage.SkyPicture, stage.GroundPicture) = ($"{name}-sky", $"{name}-ground{Array.IndexOf(grounds, site.Ground) + 1}");
            output.Write($"Places/{place}.place", to => PlaceFile.Write(to, stage,
                Painting.Encode(FarPicture.Paint(site.Far, region.Light), PlaceData.FarWide, PlaceData.FarHigh, 84)));
        })
        { Weight = 5 };
    }

    static byte[] Sky(Region region) => Picture.Paint(PlaceData.SkyWide, PlaceData.SkyHigh, (u, v) => new(region.Sky.Color(u, v, region.Light), 1));
    static byte[] Paint(Ground ground, Region region) =>
        Picture.Paint(PlaceData.GroundWide, PlaceData.GroundHigh, (u, v) => ground.Color(
            PlaceData.Left + u * PlaceData.Wide, PlaceData.Back + v * PlaceData.Deep, region.Light));

    static byte[] Pack(byte[] pixels, int width, int height)
    {
        // what alpha hides loses its colour, but fire lies below it
        for (int i = 3; i < pixels.Length; i += 4) if (pixels[i] == 0) pixels[i] = 1;
        return Painting.Encode(pixels, width, height, 84);
    }
}
