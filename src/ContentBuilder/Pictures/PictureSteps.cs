namespace Brightmere.ContentBuilder;

using Pictures;

/// <summary>Makes the sprites, icons, maps and painted pictures.</summary>
public static class PictureSteps
{
    const string Folder = "src/ContentBuilder/Pictures/", Drawing = Folder + "Drawing", Items = Folder + "Items", Signs = Folder + "Signs", Figures = "src/ContentBuilder/Figures";

    public static readonly ContentStep[] All =
    [
        Atlas("skin", 3, [Folder + "Skin", Items], Panels.Make, Buttons.Make, Frames.Make, Bars.Make, Marks.Make, Controls.Make, Words.Make),
        Atlas("skill_lambast", 3, [Folder + "Skills", Items, Signs], b => SkillIcons.Make(b, 0)),
        Atlas("skill_phaedra", 3, [Folder + "Skills", Items, Signs], b => SkillIcons.Make(b, 1)),
        Atlas("skill_reaper", 3, [Folder + "Skills", Items, Signs], b => SkillIcons.Make(b, 2)),
        Atlas("main", 3, [Folder + "Skin", Items, Signs], MenuIcons.Make, StatusIcons.Make, SpotMarks.Make),
        Atlas("icon", 3, [Folder + "Skin", Items, Signs], Valuables.Make, Ranks.Make, Vip.Make),
        Atlas("flag", 2, [Signs], Flags.Make),
        Atlas("equip", 5, [Items], Gear.Make),
        Atlas("face", 9, [Figures, Folder + "Portraits", Folder + "Skin", Items, Signs], Faces.Heroes, Faces.Masks),
        Atlas("monster", 9, [Figures, Folder + "Portraits", Folder + "Skin", Items, Signs], Faces.Monsters),
        Map("forest", Regions.Forest), Map("stone", Regions.City), Map("ruined", Regions.Ruins), Map("lava", Regions.Lava), Map("desert", Regions.Desert), Map("world", Regions.World),
    ];

    /// <summary>A region's map at its three hours, "forest_1" to "forest_3", the clouds over each, and where its spots lie.</summary>
    static ContentStep Map(string name, Func<Recipe> recipe) =>
        new("map " + name, [Folder + "Maps", Drawing, Items], output => MapFiles.Write(output, name, recipe())) { Weight = 9 };

    /// <summary>An atlas of sprites; its inputs are the folders of its painters.</summary>
    static ContentStep Atlas(string name, double weight, string[] painters, params Action<SpriteBook>[] families) =>
        new("pictures " + name, [Folder + "SpriteBook.cs", Drawing, .. painters], output =>
        {
            var book = new SpriteBook();
            foreach (var make in families) make(book);
            output.Write($"UI/atlas/{name}.sprites", book.Write);
        }) { Weight = weight };
}
