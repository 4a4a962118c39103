namespace Brightmere.Engine.Tests;

public sealed class InputTests : EngineTest
{
    static string Step(float x, bool down)
    {
        Input.Point(0, new(x, 5), down);
        GameLoop.Step(.05f);
        return Input.Touches.Length == 0 ? "-" : $"{Input.Touches[0].Phase}{Input.Touches[0].TapCount}";
    }

    [Fact]
    public void A_press_goes_through_its_phases()
    {
        Assert.Equal("- Began1 Stationary1 Moved1 Ended1 - Began2 Ended2 -",
            string.Join(" ", Step(1, false), Step(1, true), Step(1, true), Step(9, true), Step(9, false),
                Step(9, false), Step(9, true), Step(9, false), Step(9, false)));
    }

    [Fact]
    public void A_tap_shorter_than_a_frame_is_seen()
    {
        Input.Point(0, new(1, 1), true);
        Assert.Equal("Began1 Ended1 -", string.Join(" ", Step(1, false), Step(1, false), Step(1, false)));
        Input.Press(Key.A, true); Input.Press(Key.A, false);
        GameLoop.Step(.05f); Assert.True(Input.WentDown(Key.A) && Input.IsHeld(Key.A));
        GameLoop.Step(.05f); Assert.True(!Input.WentDown(Key.A) && !Input.IsHeld(Key.A));
    }

    [Fact]
    public void A_held_key_repeats_only_for_those_who_write()
    {
        string Step(params bool[] reports)
        {
            foreach (bool down in reports) Input.Press(Key.Enter, down);
            GameLoop.Step(.05f);
            return $"{(Input.WentDown(Key.Enter) ? "down" : "")}{(Input.Strikes(Key.Enter) ? " strikes" : "")}";
        }
        Assert.Equal(["down strikes", "", " strikes", "down strikes", ""],
            [Step(true), Step(), Step(true), Step(false, true), Step(false)]);
    }

    [Fact]
    public void Enter_with_Alt_is_for_the_window_and_answers_nothing()
    {
        Input.Press(Key.Alt, true);
        Input.Press(Key.Enter, true);
        GameLoop.Step(.05f);
        Assert.Equal((false, true), (Input.WentDown(Key.Enter), Input.WentDown(Key.F11)));
    }
}
