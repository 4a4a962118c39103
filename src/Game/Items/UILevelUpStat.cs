using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A value that has grown: its name, what it was and what it is.</summary>
public sealed class UILevelUpStat : Component
{
    Label _lblName = null!, _lblBeforeValue = null!, _lblAfterValue = null!;

    public void Init(string name, string before, string after) =>
        (_lblName.Text, _lblBeforeValue.Text, _lblAfterValue.Text) = (name, before, after);
}
