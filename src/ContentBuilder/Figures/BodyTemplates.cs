using Brightmere.GameData;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>
/// The templates of heroes for the city, previews and battles, one for each costume alone and with each mask:
/// "Player/lambast/Royal Fox". A loose mask is "Player/mask/mask_fox". Effects and masks hang at the points
/// effectdummy2 (the chest), effectdummy3 (the free hand) and effectdummy4 (the head).
/// </summary>
static class BodyTemplates
{
    /// <summary>The points of every body, also of monsters.</summary>
    public static readonly string[] Anchors =
    [
        """<BoneAnchor name="effectdummy2" bone="Chest"/>""",
        """<BoneAnchor name="effectdummy3" bone="HandL" turns="false"/>""",
        """<BoneAnchor name="effectdummy4" bone="Head"/>"""
    ];

    public static void Write(ContentOutput output)
    {
        foreach (var who in Enum.GetValues<HeroClass>())
            foreach (var costume in Enum.GetValues<Costume>())
                foreach (var mask in Enum.GetValues<Mask>())
                {
                    string folder = GlobalFunction.MakeSkinResourcePath(CHARACTERCLASS.LAMBAST + (int)who);
                    output.Write($"{folder}/{costume}{(mask == Mask.None ? "" : $" {mask}")}.xml", $"""
                        <Figure add="Animation" model="Heroes/{who}-{costume}-{mask}">
                          {string.Join("\n  ", Anchors)}
                        </Figure>
                        """);
                }
        foreach (var mask in Enum.GetValues<Mask>().Skip(1))
            output.Write($"Player/mask/mask_{mask.ToString().ToLowerInvariant()}.xml",
                $"""<Figure model="Masks/{mask}"/>""");
    }
}
