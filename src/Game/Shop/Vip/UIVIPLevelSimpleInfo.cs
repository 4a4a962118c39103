/*
 * Shows one VIP rank in four widgets, or hides them together when there is none.
 */
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A VIP rank with its emblem and what it grants.</summary>
public sealed class UIVIPLevelSimpleInfo : UIScrollListBase
{
    Sprite _sprEmblem = null!, _sprEmblemNum = null!;
    Label _lblVIPName = null!, _lblVIPDesc = null!;

    /// <summary>Without a rank nothing shows.</summary>
    public void Init(VIPData? vipData)
    {
        foreach (var part in (ReadOnlySpan<Widget>)[_sprEmblem, _sprEmblemNum, _lblVIPName, _lblVIPDesc])
            part.Node.SetActive(vipData is not null);
        if (vipData is null) return;
        (_sprEmblem.Art, _sprEmblemNum.Art) = (vipData.ResourceName1, vipData.ResourceName2);
        _lblVIPName.TextId = vipData.StringIndex;
        // The text holds a line break as two characters, a backslash and an n, which become a real
        // one here. A missing description gives an empty label.
        _lblVIPDesc.Text = (DataMgr.Inst.GetStringDescData(vipData.StringIndex) ?? "").Replace("\\n", "\n");
    }
}
