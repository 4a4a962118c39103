using System.Text;
using Brightmere.GameData;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>
/// The templates of heroes for the city, previews and battles, one for each costume alone and with each mask: "Player/lambast/Royal Fox".
/// A loose mask is "Player/mask/mask_fox". Effects and masks hang at the points effectdummy2
/// (the chest), effectdummy3 (the free hand) and effectdummy4 (the head).
/// </summary>
static class BodyTemplates
{
    public static void Write(ContentOutput output)
    {
        foreach (var who in Enum.GetValues<HeroClass>())
            foreach (var costume in Enum.GetValues<Costume>())
                foreach (var mask in Enum.GetValues<Mask>())
                    Write(output, $"{GlobalFunction.MakeSkinResourcePath(CHARACTERCLASS.LAMBAST + (int)who)}/{costume}{(mask == Mask.None ? "" : $" {mask}")}", $"""
                        <Figure add="Animation" model="Heroes/{who}-{costume}-{mask}">
                          <BoneAnchor name="effectdummy2" bone="Chest"/>
                          <BoneAnchor name="effectdummy3" bone="HandL" turns="false"/>
                          <BoneAnchor name="effectdummy4" bone="Head"/>
                        </Figure>
                        """);
        foreach (var mask in Enum.GetValues<Mask>().Skip(1)) Write(output, $"Player/mask/mask_{mask.ToString().ToLowerInvariant()}", $"""<Figure model="Masks/{mask}"/>""");
    }

    static void Write(ContentOutput output, string path, string template) => output.Write(path + ".xml", Encoding.UTF8.GetBytes(template));
}
