/*
 * Builds the map screens into a temporary folder and reads them back as XML. Each region's map
 * must hold the same places, with the same types, as the spot table. CanStandClear then tries out
 * positions of the map until a place and its name fit on the screen between the menus.
 */
using System.Xml.Linq;
using Brightmere.ContentBuilder.Screens;
using Brightmere.GameData;

namespace Brightmere.ContentBuilder.Tests;

[Collection("authored tables")]
public sealed class MapScreenTests(AuthoredTables tables)
{
    [Fact]
    public void Each_place_of_the_tables_lies_on_its_map_and_can_stand_clear_of_the_menus()
    {
        string folder = Directory.CreateTempSubdirectory("maps").FullName;
        try
        {
            MapScreens.Build.Make(new ContentOutput(tables.Project, folder));
            // Expects only spots whose index ends in 0, grouped by theme, as there is one map file
            // for each theme. The city is left out because its button has another ref.
            foreach (var region in tables.Data._spotDataTable.Where(
                row => row.Index % 10 == 0 && row.SpotType != SPOTTYPE.CITY).GroupBy(row => row.Theme))
            {
                var map = XDocument.Load($"{folder}/UI/Lobby/Popup/UImap{region.Key}.xml");
                var placed = map.Descendants("Use").Where(use => (string?)use.Attribute("ref") == "_spotList")
                    .Select(use => $"{(string?)use.Attribute("_index")} {(string?)use.Attribute("_type")}");
                CanStandClear(map);
                // Both sides are sorted, so the order in the file doesn't matter, but a missing,
                // surplus or doubled place does.
                Assert.Equal(region.Select(row => $"{row.Index} {row.SpotType}").Order(), placed.Order());
            }
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    /// <summary>What lies over the map at 1280 x 720: left, top, right and bottom.</summary>
    static readonly (float Left, float Top, float Right, float Bottom)[] menus =
    [
        (0, 0, 1280, 62), (0, 165, 118, 580), (1178, 85, 1280, 292), (1055, 190, 1165, 292), (975, 608, 1280, 720),
        (400, 75, 820, 120), (118, 62, 302, 118)
    ];

    /// <summary>The map can be moved so that nothing covers a place or its name.</summary>
    static void CanStandClear(XDocument map)
    {
        const float wide = 1280, tall = 720, name = 80, icon = 46, foot = 62;
        string[] land = ((string)map.Descendants("MapView").Single().Attribute("Land")!).Split(' ');
        // The furthest the map can move either way before its edge shows: land 2000 wide gives
        // (2000 - 1280) / 2 = 360. Land smaller than the screen gives a negative range, so no
        // position is tried and the check fails.
        float x = (Number(land[0]) - wide) / 2, y = (Number(land[1]) - tall) / 2;
        var places = map.Descendants("Use").Where(use => (string?)use.Attribute("ref") is "_spotList" or "_btnCity");
        foreach (var place in places)
        {
            bool clear = false;
            // Tries shifts in steps of 8. Places are measured from the middle of the map with y
            // upwards, the screen from its top left corner with y downwards, hence the minus
            // signs: an unshifted place at (100, 50) stands at (740, 310).
            for (float right = -x; right <= x; right += 8)
                for (float up = -y; up <= y; up += 8)
                    clear |= Stands(wide / 2 + At(place, "x") + right, tall / 2 - At(place, "y") - up);
            Assert.True(clear, $"{map.Root!.Attribute("_theme")}: something covers {place.Attribute("name")}");
        }

        // Two boxes must be free: the icon, 46 to each side, and the name below it, 80 to each
        // side and from 34 to 62 under the centre.
        bool Stands(float at, float down) => Free(at - icon, down - icon, at + icon, down + icon)
            && Free(at - name, down + icon - 12, at + name, down + foot);
        // Touching a menu or the screen's edge still counts as free.
        bool Free(float left, float top, float right, float bottom) =>
            left >= 0 && top >= 0 && right <= wide && bottom <= tall
            && menus.All(menu => left >= menu.Right || right <= menu.Left || top >= menu.Bottom || bottom <= menu.Top);
        static float At(XElement place, string axis) => Number((string)place.Attribute(axis)!);
        static float Number(string text) => float.Parse(text, System.Globalization.CultureInfo.InvariantCulture);
    }
}
