using System.Security.Cryptography;
using System.Text;
using Brightmere.GameData;

namespace Brightmere.ContentBuilder.Tests;

/// <summary>Who waits where, also after another kind of monster has been added.</summary>
[Collection("authored tables")]
public sealed class StagePlanTests : IDisposable
{
    const string Monsters = "content/tables/monsters.txt";

    /// <summary>What all battles of a kind had when they were last dealt.</summary>
    static readonly Dictionary<string, string> dealt = new()
    {
        ["tutorial"] = "7FC0ECF4", ["forest"] = "21DE8E52", ["stone"] = "7DE50660", ["ruined"] = "18F0833A",
        ["lava"] = "E6455C8E", ["desert"] = "52B8F9E0", ["haul"] = "0A78B4F5", ["tower"] = "593FD948",
        ["cave"] = "B89FCD38", ["warband"] = "51C3576F", ["dream"] = "D8909273", ["arena"] = "F231A6DA",
        ["mine"] = "4720424D"
    };

    readonly string project = Directory.CreateTempSubdirectory("monsters").FullName;
    readonly DataMgr data;

    public StagePlanTests(AuthoredTables tables)
    {
        data = tables.Data;
        foreach (string file in Directory.GetFiles(Path.Combine(tables.Project, "content/tables"))
            .Append(Path.Combine(tables.Project, "content/texts/names.txt")))
        {
            string copy = Path.Combine(project, Path.GetRelativePath(tables.Project, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    public void Dispose() => Directory.Delete(project, recursive: true);

    [Fact]
    public void Another_kind_of_monster_comes_only_where_its_line_says()
    {
        // those who take no turns have come later
        string file = Path.Combine(project, Monsters);
        File.WriteAllLines(file, File.ReadAllLines(file).Where(line => line.Split('|', StringSplitOptions.TrimEntries)
            is not [_, _, _, var role, _, _, var joins, ..] || role.EndsWith("Boss") || joins.Contains('+')
            || joins == "joins"));
        var before = Rooms();
        Assert.Equal(dealt, before.GroupBy(room => room.Key.Split('-')[0]).ToDictionary(kind => kind.Key, Digest));

        AddMonster("Healer", "NONE", "3 dusk, 22", "16");
        var changed = Rooms().Except(before).ToDictionary();
        Assert.Equal(["forest-22-day", "forest-22-dusk", "forest-22-night", "forest-3-dusk"], changed.Keys.Order());
        Assert.All(changed.Values, room => Assert.Contains($"1 {Ids.Npc(1, 9)}", room));
    }

    [Theory]
    [InlineData("Baker", "NONE", "3", "16", "role must be one of Pack, Charger, ")]
    [InlineData("Healer", "WATER", "3", "16", "element must be one of NONE, FIRE, ")]
    [InlineData("Healer", "NONE", "3", "99", "skills must be one of 10, 11, ")]
    [InlineData("Healer", "NONE", "11", "16", "joins names no spots: 11")]
    [InlineData("Healer", "NONE", "5 day", "16", "Hornet waits at 5 already")]
    public void A_wrong_cell_is_named_with_its_line(string role, string element, string joins, string skills,
        string fault)
    {
        int line = AddMonster(role, element, joins, skills);
        Assert.StartsWith($"{Monsters}:{line}: {fault}", Assert.Throws<InvalidDataException>(Rooms).Message);
    }

    /// <summary>Nutslingers in the text, Bellthieves in the text, and Nutslingers whom the spot before lacks.</summary>
    [Theory]
    [InlineData(1, 8, "forest_road_4")]
    [InlineData(2, 2, "stone_road_2")]
    [InlineData(1, 6, "forest_road_4")]
    public void The_start_window_shows_who_is_special_there(int region, int spot, string picture) =>
        Assert.Equal(picture, data.GetStageData(Ids.Stage(region, spot))!.ResourceName);

    /// <summary>Writes a ninth kind for the first region, and answers its line.</summary>
    int AddMonster(string role, string element, string joins, string skills)
    {
        string file = Path.Combine(project, Monsters);
        File.AppendAllText(file, $"1 | 9 | Lantern | {role} | NORMAL | {element} | {joins} | {skills}\n");
        return File.ReadLines(file).Count();
    }

    Dictionary<string, string> Rooms() => StagePlan.All(new TableBook(data, project)).ToDictionary(
        plan => plan.Template, plan => string.Join(" / ", plan.Rooms.Select(room => string.Join(", ",
            room.Select(wave => string.Join(" + ", wave.Select(band => $"{band.Count} {band.Kind}")))))));

    static string Digest(IEnumerable<KeyValuePair<string, string>> rooms) => Convert.ToHexString(SHA256.HashData(
        Encoding.UTF8.GetBytes(string.Join("\n", rooms.Select(room => room.Key + ": " + room.Value)))))[..8];
}
