namespace Brightmere.ContentBuilder;

using Pictures;

/// <summary>Makes the sprites, icons, maps and painted pictures.</summary>
public static class PictureSteps
{
    const string Folder = "src/ContentBuilder/Pictures/", Drawing = Folder + "Drawing",
        Items = Folder + "Items", Signs = Folder + "Signs", Figures = "src/ContentBuilder/Figures";

    /// <summary>The painters of each atlas.</summary>
    static readonly Dictionary<string, Action<SpriteBook>[]> atlases = [];

    public static readonly ContentStep[] All =
    [
        Atlas("skin", 3, [Folder + "Skin", Items], Panels.Make, Buttons.Make, Frames.Make, Bars.Make, Marks.Make, Controls.Make, Words.Make),
        Atlas("skill_lambast", 3, [Folder + "Skills", Items, Signs], b => SkillIcons.Make(b, 0)),
        Atlas("skill_phaedra", 3, [Folder + "Skills", Items, Signs], b => SkillIcons.Make(b, 1)),
        Atlas("skill_reaper", 3, [Folder + "Skills", Items, Signs], b => SkillIcons.Make(b, 2)),
        Atlas("main", 3, [Folder + "Skin", Items, Signs], MenuIcons.Make, StatusIcons.Make, SpotMarks.Make, Forge.Make),
        Atlas("icon", 3, [Folder + "Skin", Items, Signs], Valuables.Make, Ranks.Make, Vip.Make),
        Atlas("flag", 2, [Signs], Flags.Make),
        Atlas("equip", 5, [Items], Gear.Make),
        Atlas("face", 9, [Figures, Folder + "Portraits", Folder + "Skin", Items, Signs], Faces.Heroes, Faces.Masks),
        Atlas("npc", 6, [Figures, Folder + "Portraits", Folder + "Scenes", Folder + "Maps", Folder + "Skin", Items, Signs], People.Make),
        Atlas("Shop", 4, [Items, Signs, Folder + "Maps"], ShopArt.Make),
        Atlas("cave", 3, [Items, Signs, Folder + "Maps"], Caves.Make),
        new("pictures figures", Scenery, People.Write) { Weight = 9 },
        new("pictures smith", [Folder + "Portraits", Figures], Smith.Write) { Weight = 2 },
        Atlas("monster", 9, [Figures, Folder + "Portraits", Folder + "Skin", Items, Signs], Faces.Monsters),
        Scene("title/title", Scenes.Title),
        Scene("title/mere", Scenes.Mere),
        new("scene title shore", Scenery, output => Files.Paint(output,
            "UI/texture/title/shore.webp", 1280, 720, SpriteBook.PixelsPerUnit, Scenes.Shore)) { Weight = 2 },
        new("scene popups", [Folder + "Scenes", Drawing, Items, Signs, Folder + "Maps"], output =>
        {
            // With room for their shadows: 40 on each side.
            Files.Paint(output, "UI/texture/popup/parchment.webp", 960, 620, SpriteBook.PixelsPerUnit, c => Sheets.Parchment(c, 40, 40, 880, 540));
            Files.Paint(output, "UI/texture/popup/glass.webp", 1060, 640, SpriteBook.PixelsPerUnit, c => Sheets.Glass(c, 40, 40, 980, 560));
        }),
        .. Travels.All.Select(shot => Travel(shot, Scenery)), .. Roads.All.Select(shot => Travel(shot, [Folder + "Roads", Figures])),
        Tale(1), Tale(2), Tale(3, "Nettlewick", "Lowgate", "Candlerest", "Sootwell", "Halfpast"), Tale(4), Tale(5, "Lowgate"), Tale(6),
        Map("forest", Regions.Forest), Map("stone", Regions.City), Map("ruined", Regions.Ruins),
        Map("lava", Regions.Lava), Map("desert", Regions.Desert), Map("world", Regions.World),
    ];

    static string[] Scenery => [Folder + "Scenes", Folder + "Maps", Folder + "Portraits", Folder + "Skin", Drawing, Items, Signs, Figures];

    static ContentStep Scene(string name, Action<SkiaSharp.SKCanvas> paint) =>
        new("scene " + name.Replace('/', ' '), Scenery, output => Files.Paint(output,
            $"UI/texture/{name}.jpg", 1280, 720, SpriteBook.PixelsPerUnit, paint)) { Weight = 6 };

    static ContentStep Travel(Travels.Shot shot, string[] inputs) =>
        new("scene " + shot.Name, inputs, output => Travels.Paint(output, shot)) { Weight = 6, After = Built(shot.Place) };

    /// <summary>A picture of the prologue, "story_1" to "story_6".</summary>
    static ContentStep Tale(int number, params string[] places) => new($"scene story_{number}", Scenery, output =>
            Files.Paint(output, $"UI/texture/story/story_{number}.jpg", 1280, 720, SpriteBook.PixelsPerUnit,
                c => Scenes.Story[number - 1](c, place => PlacePicture.Load(output, place))))
        { Weight = 5, After = [.. places.SelectMany(Built).Distinct()] };

    /// <summary>The steps that make a place and the pictures it shares with others.</summary>
    static string[] Built(string place)
    {
        string region = Places.Regions.All.First(r => r.City?.Name == place || place.StartsWith(r.Name.Replace(" ", ""), StringComparison.Ordinal))
            .Name.Replace(" ", "");
        return [
            place,
            .. PlaceSteps.All.Select(s => s.Name).Where(
                n => n.StartsWith(region + "-sky", StringComparison.Ordinal) || n.StartsWith(region + "-ground", StringComparison.Ordinal))
        ];
    }

    /// <summary>A region's map at its three hours, "forest_1" to "forest_3" and the clouds over each.</summary>
    static ContentStep Map(string name, Func<Recipe> recipe) =>
        new("map " + name, [Folder + "Maps", Drawing, Items], output => MapFiles.Write(output, name, recipe())) { Weight = 9 };

    /// <summary>An atlas of sprites; its inputs are the folders of its painters.</summary>
    static ContentStep Atlas(string name, double weight, string[] painters, params Action<SpriteBook>[] families)
    {
        atlases.Add(name, families);
        return new("pictures " + name,
            [Folder + "SpriteBook.cs", "src/Engine/Drawing2D/SpriteFile.cs", Drawing, .. painters],
            output => output.Write($"UI/atlas/{name}.sprites", Book(name).Write)) { Weight = weight };
    }

    static SpriteBook Book(string atlas)
    {
        var book = new SpriteBook();
        foreach (var make in atlases[atlas]) make(book);
        return book;
    }

    public static IEnumerable<string> Atlases => atlases.Keys;

    /// <summary>The names of an atlas's sprites; nothing is painted. Empty when there is no such atlas.</summary>
    public static HashSet<string> Sprites(string atlas) => atlases.ContainsKey(atlas) ? [.. Book(atlas).Names] : [];
}
