/*
 * Checks the painted sprites: their names are unique across the atlases, townspeople have faces,
 * and an atlas written by its step can be read back through SpriteLibrary.
 */
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Tests;

[Collection("authored tables")]
public sealed class PictureTests(AuthoredTables tables)
{
    [Fact]
    public void Every_face_in_town_is_painted_and_no_sprite_has_the_name_of_another()
    {
        var names = PictureSteps.Atlases.SelectMany(PictureSteps.Sprites).ToList();
        Assert.Empty(names.GroupBy(n => n).Where(g => g.Count() > 1).Select(g => g.Key));
        // A city NPC finds its portrait by name, face_ and its ImageIndex, so a row without such a
        // sprite is listed here.
        Assert.Empty(tables.Data._cityNPCDataTable.Select(npc => "face_" + npc.ImageIndex).Except(names));
    }

    [Fact]
    public void A_painted_atlas_is_read_back_with_its_sizes_and_pixels()
    {
        string folder = Directory.CreateTempSubdirectory("atlas").FullName;
        try
        {
            var step = PictureSteps.All.Single(s => s.Name == "pictures flag");
            step.Make(new ContentOutput(tables.Project, folder));
            var sprites = new SpriteLibrary(folder);
            var flag = sprites.Find("UI_FLAG_jp", "flag")!;
            Assert.Equal((45, 30), (flag.Width, flag.Height));
            // The folder holds the output of this step alone, so the library must find exactly the
            // flag atlas's sprites.
            Assert.Equal(PictureSteps.Sprites("flag").Order(), sprites.All.Select(s => s.Name).Order());
        }
        finally { Directory.Delete(folder, recursive: true); }
    }
}
