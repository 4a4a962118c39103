using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

public delegate void DelegatePopupListChange(SORT_TYPE sortType);

/// <summary>A drop-down of ways to sort.</summary>
public class ExSortPopupList : DropDown
{
    protected SORT_TYPE _curSortType;
    /// <summary>The one that was chosen last.</summary>
    public SORT_TYPE CurSortType => _curSortType;

    public virtual void Init(int startIndex, DelegatePopupListChange? fnChange) { }

    /// <summary>Offers these ways, named by the texts from an id on.</summary>
    private protected void Offer(int firstText, ReadOnlySpan<SORT_TYPE> types)
    {
        Clear();
        for (int i = 0; i < types.Length; i++) AddItem(DataMgr.Inst.GetStringNameData(firstText + i) ?? "", types[i]);
    }
}
