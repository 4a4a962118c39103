using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game.Tests;

public sealed class BattleControlTests : HudTest
{
    /// <summary>Writes down what it hears.</summary>
    public sealed class Ear : Component
    {
        public static readonly List<string> Heard = [];
        void Hear(string what)
        {
            if (Heard.Count == 0 || Heard[^1] != $"{Node.Name} {what}") Heard.Add($"{Node.Name} {what}");
        }
        void OnTouch(int taps) => Hear($"touch {taps}");
        void OnHold() => Hear("hold");
        void OnHoldRelease() => Hear("let go");
        void OnRelease() => Hear("release");
        void OnSwipeUp() => Hear("up");
        void OnSwipeDown() => Hear("down");
    }

    void AddEar(string name, float x)
    {
        var node = new Node(name, Hud.Node) { LocalPosition = new(x, 0, 0) };
        node.AddComponent<Panel>().Depth = 99;
        node.AddComponent<TouchArea>().Size = new(100, 100, 0);
        node.AddComponent<Ear>();
    }

    /// <summary>A way is points from the middle of the screen, a frame each; "x5" repeats the last one and "-" lifts
    /// the finger.</summary>
    static void Finger(string way, int id = 0)
    {
        var at = Middle;
        foreach (string step in way.Split(' '))
        {
            int frames = step[0] == 'x' ? int.Parse(step[1..]) : 1;
            if (step.Contains(','))
                at = Middle + new Vector2(float.Parse(step.Split(',')[0]), float.Parse(step.Split(',')[1]));
            for (int i = 0; i < frames; i++)
            {
                Input.Point(id, at, step != "-");
                Frames(1);
            }
        }
    }

    [Theory]
    [InlineData("0,0 x2 -", "A touch 1, A release")]
    [InlineData("0,0 - 3,0 -", "A touch 1, A release, A touch 2, A release")]
    [InlineData("0,0 x12 5,0 x2 -", "A touch 1, A hold, A let go")]
    [InlineData("0,0 10,40 x2 -", "A touch 1, A up")]
    [InlineData("0,0 -10,-40 x2 -", "A touch 1, A down")]
    [InlineData("0,0 -70,10 x2 -", "A touch 1")]
    [InlineData("0,0 70,10 x2 -", "A touch 1")]
    [InlineData("0,0 70,50 -", "A touch 1, A release")] // across is no swipe
    [InlineData("0,0 x75 10,40 -", "A touch 1, A hold, A let go")]
    [InlineData("0,0 200,0 -", "A touch 1, A release, B touch 0, B release")]
    [InlineData("0,0 x14 200,0 -", "A touch 1, A hold, A let go, B touch 0, B release")]
    [InlineData("0,200 x2 0,20 x14 -", "A hold, A let go")] // came from outside
    public void Buttons_hear_what_fingers_do(string way, string expected)
    {
        AddEar("A", 0);
        AddEar("B", 200);
        Ear.Heard.Clear();
        Finger(way);
        Assert.Equal(expected, string.Join(", ", Ear.Heard));
    }

    [Fact]
    public void Nobody_acts_while_the_battle_rests()
    {
        AddEar("A", 0);
        foreach (Action<bool> stop in (Action<bool>[])[on => InGameMain.Inst.IsPaused = on,
            on => InGameMain.Inst.IsGameStart = !on, on => Hero.CurStatus = on ? STATUS.DOWNED : STATUS.IDLE,
            on => Hero.CurLife = on ? 0 : 1])
        {
            stop(true);
            Ear.Heard.Clear();
            Finger("0,0 x12 -");
            Input.Press(Key.D, true);
            Frames(2);
            Input.Press(Key.D, false);
            Assert.Empty(Ear.Heard);
            Assert.Equal(Vector3.Zero, InGameMain.Inst.InputStickDir);
            stop(false);
            Frames(30);
        }
        Finger("0,0 -");
        Assert.NotEmpty(Ear.Heard);
    }

    [Theory]
    [InlineData(50, 45, .707f, .707f)]
    [InlineData(200, 10, 0, 0)] // outside
    [InlineData(30, -80, 0, -1)]
    [InlineData(-60, 5, -1, 0)]
    public void The_stick_knows_eight_directions(float x, float y, float right, float up)
    {
        var stick = Find<UIStick>();
        stick.Radius = 100;
        var center = Hud.Node.GetComponent<UIRoot>()!.ToPixel(stick.Node.Position);
        Input.Point(1, center + new Vector2(x, y), true);
        Frames(1);
        Assert.Equal(Vector3.Zero, InGameMain.Inst.InputStickDir);
        Frames(1);
        Assert.Equal((right, up),
            (MathF.Round(InGameMain.Inst.InputStickDir.X, 3), MathF.Round(InGameMain.Inst.InputStickDir.Z, 3)));
        if (right == 0 && up == 0) return;

        // the knob follows beyond the rim, another finger changes nothing, and a lost finger lets go
        Input.Point(1, center + new Vector2(300, 0), true);
        Input.Point(2, center, true);
        Frames(2);
        Assert.Equal(Vector3.UnitX, InGameMain.Inst.InputStickDir);
        Assert.Equal(100, stick.SpriteStick.Node.LocalPosition.X, .01f);
        Input.Cancel(1);
        Input.Point(2, center, false);
        Frames(2);
        Assert.Equal(Vector3.Zero, InGameMain.Inst.InputStickDir);
        Input.Point(3, center + new Vector2(0, 60), true);
        Frames(2);
        Assert.Equal(Vector3.UnitZ, InGameMain.Inst.InputStickDir);
    }

    [Fact]
    public void Keys_steer_and_fight()
    {
        Input.Press(Key.A, true);
        Input.Press(Key.W, true);
        Frames(3);
        Assert.Equal(new Vector3(-1, 0, 1), InGameMain.Inst.InputStickDir);
        Input.Press(Key.A, false);
        Input.Press(Key.W, false);
        Frames(1);
        Assert.Equal(Vector3.Zero, InGameMain.Inst.InputStickDir);

        var attack = Find<UIActionButtonMgr>().ButtonStrongAttack!;
        Hero.CurStatus = STATUS.IDLE;
        Input.Press(Key.J, true);
        Frames(15);
        Assert.Equal(1, attack.SprDownImg!.Alpha);
    }

    [Fact]
    public void A_window_over_the_battle_has_its_keys_and_fingers_for_itself()
    {
        var stick = Find<UIStick>();
        var window = new Node("chat", Hud.Node);
        window.AddComponent<Panel>().Depth = 99;
        var input = window.AddComponent<TextInput>();
        (input.Width, input.Height) = (4000, 4000);
        Frames(2);
        input.Focus();
        Frames(2);
        Hero.CurStatus = STATUS.IDLE;
        Input.Press(Key.D, true);
        Input.Press(Key.J, true);
        Input.Point(1, Hud.Node.GetComponent<UIRoot>()!.ToPixel(stick.Node.Position) + new Vector2(40, 0), true);
        Frames(15);
        Assert.Equal((Vector3.Zero, 0f), (InGameMain.Inst.InputStickDir,
            Find<UIActionButtonMgr>().ButtonStrongAttack!.SprDownImg!.Alpha));
    }

    [Fact]
    public void A_resting_battle_leaves_no_garbage()
    {
        var stick = Find<UIStick>();
        Input.Point(1, Hud.Node.GetComponent<UIRoot>()!.ToPixel(stick.Node.Position) + new Vector2(40, 0), true);
        Frames(120);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Frames(120);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
