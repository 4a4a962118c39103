using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game.Tests;

public class ScriptedPlayTests : GameTest
{
    /// <summary>A screen that answers after a while.</summary>
    sealed class Shop : Component
    {
        public Button _btnBuy = null!;
        public Label sign = null!;
        public float Slid;
        void OnClick_Buy() => CallLater(nameof(Thank), 2);
        void Thank() => sign.Text = "Thank [FFE7A6]you[-]!";
        protected override void OnUpdate() { foreach (var touch in Input.Touches) Slid += touch.Delta.X; }
    }

    readonly Shop shop;
    readonly string file = Path.GetTempFileName();

    public ScriptedPlayTests()
    {
        shop = new Node("Shop").AddComponent<UIRoot>().Node.AddComponent<Shop>();
        shop._btnBuy = new Node("buy", shop.Node).AddComponent<Button>();
        shop._btnBuy.Clicked.Add(shop, "OnClick_Buy");
        shop.sign = new Node("sign", shop.Node) { LocalPosition = new(0, 200, 0) }.AddComponent<Label>();
    }

    public override void Dispose() { File.Delete(file); base.Dispose(); }

    bool Play(string script)
    {
        File.WriteAllText(file, script.Replace("; ", "\n"));
        return new ScriptedPlay(file).Run(() => { });
    }

    [Theory]
    [InlineData("tap buy; expect thank you")]
    [InlineData("wait sign 1; tap Shop._btnBuy; expect Thank you!")]
    [InlineData("# by its method; ; tap Shop.OnClick_Buy; wait 2.1; expect thank")]
    [InlineData("hold buy 0.5; expect thank you")]
    public void Things_are_found_by_name_field_or_method(string script) => Assert.True(Play(script));

    [Theory]
    [InlineData("expect thank you")]
    [InlineData("tap sell")]
    [InlineData("wait Shop.nothing 1")]
    [InlineData("tap")]
    [InlineData("jump buy")]
    [InlineData("drag buy 4")]
    [InlineData("key Anykey")]
    public void A_line_that_fails_ends_the_play(string script) => Assert.False(Play(script));

    [Fact]
    public void What_lies_behind_something_else_cant_be_tapped()
    {
        var lid = new Node("lid", shop.Node).AddComponent<Button>();
        lid.Depth = 5;
        Assert.False(Play("tap buy"));
        lid.Node.SetActive(false);
        Assert.True(Play("tap buy"));
    }

    [Fact]
    public void Bodies_in_the_world_are_touched_through_the_camera()
    {
        var camera = new Node("Camera") { Tag = "MainCamera", LocalPosition = new(0, 0, -10) }.AddComponent<Camera>();
        var baker = new Node("baker") { LocalPosition = new(2, 1, 0) }.AddComponent<BoxCollider>();
        var touched = new List<string>();
        GameLoop.FrameEnded += Look;
        try { Assert.True(Play("tap baker")); }
        finally { GameLoop.FrameEnded -= Look; }
        Assert.Contains("baker", touched);
        baker.Node.Position = new(0, 0, -20);
        Assert.False(Play("tap baker"));

        void Look()
        {
            foreach (var touch in Input.Touches)
                if (camera.ScreenToRay(touch.Position) is var ray
                    && Physics.Raycast(ray.Origin, ray.Direction, 50) is { } hit)
                    touched.Add(hit.Node.Name);
        }
    }

    [Fact]
    public void A_drag_moves_the_finger_by_units()
    {
        Assert.True(Play("drag buy 60 0"));
        Assert.Equal(60, shop.Slid, 1e-3);
    }
}
