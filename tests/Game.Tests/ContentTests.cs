using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game.Tests;

/// <summary>Reads all authored and built content and names whatever in it leads nowhere.</summary>
public sealed class ContentTests : GameTest
{
    internal static readonly string Root = FindRoot();

    static string FindRoot()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "Brightmere.slnx")))
            folder = folder.Parent
                ?? throw new DirectoryNotFoundException("The tests don't lie in the project's folder.");
        return folder.FullName;
    }

    readonly string styles = Directory.CreateTempSubdirectory("styles").FullName;
    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(styles, recursive: true);
        GC.SuppressFinalize(this);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    public void The_gallery_has_room_for_all_its_words(int width, int height)
    {
        Resources.Mount(Path.Combine(Root, "content/resources"));
        Screen.Resize(width, height);
        var ui = Preview.Open("UI/Gallery/Widgets").Node.GetComponent<UIRoot>()!;
        var faults = new List<string>();
        foreach (var tab in ui.Node.GetComponentsInChildren<Toggle>().Where(t => t.Group == "page"))
        {
            tab.Value = true;
            Frames(2);
            faults.AddRange(LayoutCheck.Faults(ui).Select(f => $"{tab.Text}: {f}"));
        }
        Screen.Resize(1280, 720);
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [Fact]
    public void Every_name_in_a_template_leads_somewhere()
    {
        OpenContent(draws: true);
        // a screen that wears every style, so that these are looked through too
        string all = string.Concat(Styles.All.Select(s => $"\n<{s.Class} style=\"{s.Style}\"/>"));
        File.WriteAllText(Path.Combine(styles, "every-style.xml"), $"<Node>{all}</Node>");
        Resources.Mount(styles);
        var data = new DataMgr();
        var faults = new List<string>();
        int mentions = 0, templates = 0;
        foreach (string path in Resources.List(""))
        {
            if (!Resources.Has<Template>(path) || path == "UI/styles") continue;
            if (Resources.Load<Template>(path) is not XmlTemplate template)
            {
                faults.Add($"{path} can't be read");
                continue;
            }
            templates++;
            faults.AddRange(template.Problems);
            foreach (var mention in template.Mentions)
            {
                mentions++;
                bool known = mention.Kind switch
                {
                    "sprite" => Interface.Sprites.FindIfAny(mention.Name) is not null,
                    "text" => (data._stringDataTable.Count > 0 || data.LoadStringDataFromResources(null))
                        && data.GetStringNameData(int.Parse(mention.Name)) is not null,
                    "effect" => EffectBook.All.Names.Contains(mention.Name),
                    "resource" => Resources.Has(mention.Name),
                    "figure" => Resources.Has("Figures/" + mention.Name) || mention.Name.Split('-') is [var body,
                        .. var worn] && Figures.Wardrobe("Figures/" + body) is { } wardrobe
                        && worn.All(
                            word => word == "0" || wardrobe.Weapons.ContainsKey(word) || wardrobe.Outfits.Keys.Any(
                                outfit => outfit.Split(' ').Contains(word, StringComparer.OrdinalIgnoreCase))),
                    _ => throw new InvalidOperationException($"Nobody knows where to look for a {mention.Kind}."),
                };
                if (!known) faults.Add($"{mention.Place}: there is no {mention.Kind} \"{mention.Name}\"");
            }
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults.Select(f => f.Replace(Root + "/", "")).Distinct()));
        Assert.True(templates > 0 && mentions > 0);
    }

    /// <summary>The tables that client and server share carry a new player of any class from the login to the
    /// first city.</summary>
    [Fact]
    public void Every_class_can_begin()
    {
        OpenContent();
        var tables = new DataMgr();
        Assert.True(DataMgr.Inst.DataLoad() && tables.DataLoad());
        using var server = Server.GameServer.Start(new() { Data = tables, Seed = 1 });
        (NetModule.ServerIP, NetModule.ServerPort) = ("127.0.0.1", server.Port);
        foreach (var type in DataMgr.Inst._pcDataTable)
        {
            var player = GameMgr.Inst.UserInfo = new();
            Assert.Equal(0,
                NetModule.General_Login_Pravok($"guest_{type.Index}", "", "", 1, "", "KR_Korean", 0)!.mResult);
            Assert.Equal(0, NetModule.SetSelectCharacter(type.Index)!.mResult);
            player.BaseInfo = NetModule.General_GetUserInfo();
            Assert.True(NetModule.GetCharacterList());
            player.RequestData(result => Assert.Equal(0, result));
            Assert.Equal((type.StartSpotIndex, true),
                (player.GetCurrSpot()?.Data.Index, player.GetCurrSpot()?.Info is not null));
            Assert.NotNull(player.GetItemMgr().GetEquippedItemClientBy(MINORPARTS.WEAPON));
            Assert.NotEqual(0, player.GetSelectedActiveSkill(0));
            Assert.NotEmpty(player.GetItemMgr().GetMaskItemList());
        }
    }
}
