using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A dot that stands alone, with a number.</summary>
public class UIBadge : Component
{
    Label? _lblBadge;

    public void SetCount(int count)
    {
        if (_lblBadge == null) _lblBadge = Node.GetComponent<Label>();
        if (_lblBadge == null) { Log.Error("##[Error][UIBadge] the label component doesn't exist"); return; }
        _lblBadge.Text = count switch { 0 => "N", >= 100 => "!", _ => $"{count}" };
        // its motion starts anew
        Node.SetActive(false);
        Node.SetActive(true);
    }
}
