using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A small card that tells what an item is, over any screen.</summary>
public sealed class UIPopupItemSimpleInfo : BasePopup
{
    UIBaseItemIconInfo _equipItemIconInfo = null!;
    /// <summary>The name, and what it is good for.</summary>
    Label _desc = null!, _use = null!;

    /// <summary>Takes the item's id; false leaves the card as it was.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        if (DataMgr.Inst.GetItemData((int)paramList[0]) is not { } row) return false;
        _equipItemIconInfo.InitByDataID(row.Index, false, true);
        _desc.Text = Words.Of(row.StringIndex);
        _use.Text = DataMgr.Inst.GetStringDescData(row.StringIndex) ?? "";
        return true;
    }

    public void OnClick_Confirm() => Node.SetActive(false);
}
