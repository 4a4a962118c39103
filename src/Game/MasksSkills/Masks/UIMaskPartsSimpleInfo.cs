using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A tooltip with the shards of a mask. A tap beside it closes it.</summary>
public sealed class UIMaskPartsSimpleInfo : Component
{
    const int ShardsOf = 103106;

    Label title = null!;
    UIBaseItemIconInfo[] icons = [];
    /// <summary>The icon that was tapped; it is marked as long as the tooltip is open.</summary>
    UIBaseItemIconInfo? tapped;

    /// <summary>Shows as many icons as there are shards; whoever opens it fills them.</summary>
    public void Show(BasePopup? parent, int maskStringIndex, List<int> itemIdList, UIBaseItemIconInfo? maskItemIcon)
    {
        Node.SetActive(true);
        tapped = maskItemIcon;
        if (tapped != null) tapped.SetItemSelected(true);
        title.Text = Words.Format(ShardsOf, Words.Of(maskStringIndex));
        for (int i = 0; i < icons.Length; i++) icons[i].Show(i < itemIdList.Count);
    }

    public void OnClick_Background()
    {
        if (tapped != null) tapped.SetItemSelected(false);
        Node.SetActive(false);
    }
}
