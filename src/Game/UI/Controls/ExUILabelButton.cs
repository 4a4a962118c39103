using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A button with a label of its own, which turns grey with it.</summary>
public sealed class ExUILabelButton : Button
{
    public Label ButtonText = null!;

    public string Str { get => ButtonText.Text; set => ButtonText.Text = value; }

    /// <summary>Whether it can be pressed; it is shown in either case.</summary>
    public new bool Enabled
    {
        get => Interactive;
        set => (Interactive, ButtonText.Color) = (value, value ? Color.White : DisabledColor);
    }
}
