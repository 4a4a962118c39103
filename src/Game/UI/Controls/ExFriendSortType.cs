using static Brightmere.Game.SORT_TYPE;

namespace Brightmere.Game;

/// <summary>Offers the ways to sort friends.</summary>
public sealed class ExFriendSortType : ExSortPopupList
{
    const int WeakestFirst = 120004;

    public SORT_TYPE DefaultSortType = MetaInfo_Ascending;

    /// <summary>The start is kept within the entries.</summary>
    public void Init(int startIndex, SORT_TYPE defaultSortType)
    {
        Offer(WeakestFirst,
            [Attack_Ascending, Attack_Descending, Armor_Ascending, Armor_Descending, Level_Ascending, Level_Descending,
                Connection_Ascending, Connection_Descending]);
        Index = Math.Clamp(startIndex, 0, Count - 1);
        DefaultSortType = defaultSortType;
    }

    public SORT_TYPE GetCurSortType() => Data is SORT_TYPE chosen ? chosen : DefaultSortType;
}
