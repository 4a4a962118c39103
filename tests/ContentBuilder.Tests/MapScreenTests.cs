using System.Xml.Linq;
using Brightmere.ContentBuilder.Screens;
using Brightmere.GameData;

namespace Brightmere.ContentBuilder.Tests;

[Collection("authored tables")]
public sealed class MapScreenTests(AuthoredTables tables)
{
    [Fact]
    public void Each_place_of_the_tables_lies_on_the_map_of_its_region()
    {
        string folder = Directory.CreateTempSubdirectory("maps").FullName;
        try
        {
            MapScreens.Build.Make(new ContentOutput(tables.Project, folder));
            foreach (var region in tables.Data._spotDataTable.Where(row => row.Index % 10 == 0 && row.SpotType != SPOTTYPE.CITY).GroupBy(row => row.Theme))
            {
                var map = XDocument.Load($"{folder}/UI/Lobby/Popup/UImap{region.Key}.xml");
                var placed = map.Descendants("Use").Where(use => (string?)use.Attribute("ref") == "_spotList").Select(use => $"{(string?)use.Attribute("_index")} {(string?)use.Attribute("_type")}");
                Assert.Equal(region.Select(row => $"{row.Index} {row.SpotType}").Order(), placed.Order());
            }
        }
        finally { Directory.Delete(folder, recursive: true); }
    }
}
