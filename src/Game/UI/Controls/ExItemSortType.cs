using static Brightmere.Game.SORT_TYPE;

namespace Brightmere.Game;

/// <summary>Offers the ways to sort items and tells of each choice.</summary>
public sealed class ExItemSortType : ExSortPopupList
{
    const int WeakestFirst = 120004;

    DelegatePopupListChange? _fnChange;

    public override void Init(int startIndex, DelegatePopupListChange? fnChange)
    {
        _fnChange = fnChange;
        Offer(WeakestFirst, [StarGrade_Ascending, StarGrade_Descending, Level_Ascending, Level_Descending,
            MetaInfo_Ascending, MetaInfo_Descending]);
        Index = startIndex;
    }

    /// <summary>Bound to the drop-down's change.</summary>
    public void OnChangeSortType()
    {
        if (_fnChange is null || Current is not { Data: SORT_TYPE chosen }) return;
        _curSortType = chosen;
        _fnChange(chosen);
    }
}
