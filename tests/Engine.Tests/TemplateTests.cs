namespace Brightmere.Engine.Tests;

public class Shop : Component
{
    Node? _door;
    Lamp[] _lamps = [];
    Template? _cell;
    public float Rent { get; set; }
    public string State => $"{_door?.Name} {string.Join("+", _lamps.Select(l => l.Name))} {_cell?.Name} {Rent}";
    public string Rung = "";
    void Ring(int times) => Rung += times;
    protected override void OnCreate() => Rung = State + ":";
}

public class Lamp : Component
{
    public enum Light { Dim, Bright }
    public Light Glow;
    public Lamp? Next;
    [Names("sprite")] public string Picture { get; set; } = "";
    public Callbacks OnTap { get; } = new();
}

public class Bell : Component
{
    public Callbacks Ringing { get; } = new();
    void OnRing() => Ringing.Invoke();
}

public sealed class TemplateTests : EngineTest
{
    readonly string folder = Directory.CreateTempSubdirectory("templates").FullName;
    public override void Dispose() { base.Dispose(); Directory.Delete(folder, recursive: true); }

    XmlTemplate Read(string name, string xml)
    {
        File.WriteAllText(Path.Combine(folder, name + ".xml"), xml);
        Resources.Mount(folder);
        Resources.Forget<Template>(name);
        return Assert.IsType<XmlTemplate>(Resources.Load<Template>(name.ToUpperInvariant()));
    }

    [Fact]
    public void References_handlers_and_values_reach_the_nearest_component_before_it_is_created()
    {
        Read("lantern", """<Lamp name="lantern" glow="bright"><Node name="wick"/></Lamp>""");
        var template = Read("shop", """
            <Shop rent="2.5" x="3">
              <Node name="door" ref="_door" active="false">
                <Lamp name="one" ref="_lamps" on-tap="Ring(7)" next="#two" picture="lamp"/>
              </Node>
              <Use template="lantern" name="two" ref="_lamps" on-tap="Shop.Ring" y="4"/>
              <Template ref="_cell"><Lamp name="cell"/></Template>
            </Shop>
            """);
        Assert.Empty(template.Problems);
        Assert.Equal(("sprite", "lamp"), (template.Mentions[0].Kind, template.Mentions[0].Name));
        var shop = template.Instantiate().GetComponent<Shop>()!;
        Assert.Equal("door one+two cell 2.5:", shop.Rung);
        var one = shop.Node.FindDeep("one")!.GetComponent<Lamp>()!;
        Assert.Equal((Lamp.Light.Bright, 3f, 4f), (one.Next!.Glow, one.Next.Node.Position.X, one.Next.Node.Position.Y));
        one.OnTap.Invoke(); one.Next.OnTap.Invoke(8);
        Assert.EndsWith(":78", shop.Rung);
        Assert.Equal("one", one.Node.Template!.Instantiate(shop.Node).Name);
    }

    [Fact]
    public void Each_mistake_of_an_author_is_named_with_its_line()
    {
        var template = Read("wrong", """
            <Shop rent="much">
              <Lammp/>
              <Lamp ref="_door _nothing" on-tap="Sing" next="#nobody" glow="blue" size="3"/>
              <Use template="none"/>
              <Bell on-ring="OnRing"/>
            </Shop>
            """);
        string all = string.Join("\n", template.Problems);
        foreach (string part in new[]
        {
            "wrong.xml(1)", "much", "wrong.xml(2)", "Lammp", "_nothing", "Sing", "#nobody", "Dim, Bright", "\"size\"",
            "wrong.xml(4)", "\"none\"", "wrong.xml(5)", "without end"
        }) Assert.Contains(part, all);
        Assert.NotNull(template.Instantiate());
    }

    [Fact]
    public void A_folder_mounted_later_answers_for_what_was_read_before()
    {
        Read("sign", "<Node name='old'/>");
        var other = Directory.CreateDirectory(Path.Combine(folder, "..", Path.GetRandomFileName()));
        try
        {
            File.WriteAllText(Path.Combine(other.FullName, "sign.xml"), "<Node name='new'/>");
            Resources.Mount(other.FullName);
            Assert.Equal("new", Resources.Load<Template>("sign")!.Name);
            Resources.Mount(folder);
            Assert.Equal("old", Resources.Load<Template>("sign")!.Name);
        }
        finally { other.Delete(recursive: true); }
    }
}
