using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

// The places of all who fight, and of the player's friends among them.
public sealed partial class UIArenaSingle
{
    public enum RankListType { Season, Friends, Max }

    const int Division = 102222, Points = 102223, Place = 102224, Top = 102330, NoPlace = 5665;

    UIDraggableRecyclePanel ranking = null!;
    Toggle seasonTab = null!, friendsTab = null!;
    Label nothingHere = null!;
    UICharFace ownFace = null!;
    Sprite ownSign = null!, ownFlag = null!;
    Label ownRank = null!, ownScore = null!;
    RankListType _rankListType;
    List<RankingInfo> _listSeasonRanking = [], _listFriendsRanking = [];
    int _groupTotalUserCount;

    List<RankingInfo> Rows => _rankListType == RankListType.Season ? _listSeasonRanking : _listFriendsRanking;

    void OnClick_SeasonRank()
    {
        if (_rankListType == RankListType.Season) return;
        refreshSeasonRanking();
        ShowTab(_rankListType);
    }

    void OnClick_FriendRank()
    {
        if (_rankListType == RankListType.Friends) return;
        refreshFriendsRanking();
        ShowTab(_rankListType);
    }

    /// <summary>Marks the list that is shown, also after one that couldn't be had.</summary>
    void ShowTab(RankListType type)
    {
        _rankListType = type;
        seasonTab.SetQuietly(type == RankListType.Season);
        friendsTab.SetQuietly(type == RankListType.Friends);
    }

    bool refreshSeasonRanking()
    {
        var reply = NetModule.PVP_GetSeasonRanking();
        if (!CheckResult(reply)) return false;
        var own = _myRankingInfo;
        (own.mUserIdx, own.mRanking, own.mRankingMove) = (reply!.mUserIdx, reply.mRanking, reply.mRankingMove);
        (own.mCharID, own.mBadgeID) = (Player.ActiveCharacterID, Player.ActiveCharacterSlot?.Info.mBadgeID ?? 0);
        (own.mNickname, own.mCountryCode) = (Player.GetName(), Player.BaseInfo?.mCountryCode ?? "");
        ShowPoints(reply.mPVPPoint);
        division.Text = Words.Format(Division, reply.mGroupID);
        _groupTotalUserCount = reply.mGroupTotalUserCount;
        setMyCharInfo(own);
        refreshRanking();
        ShowRows(RankListType.Season, _listSeasonRanking = reply.mListRank);
        return true;
    }

    void refreshRanking()
    {
        int rank = _myRankingInfo.mRanking, all = _groupTotalUserCount;
        place.Text = rank < 1 ? Words.Of(NoPlace) : Words.Format(Place, rank > 3 && all > 0
            ? $"{rank} ({ArenaScore.Share(rank, all)}%)" : $"{rank} ( {Words.Of(Top)} )");
    }

    bool refreshFriendsRanking()
    {
        var reply = NetModule.PVP_GetFriendRanking();
        if (!CheckResult(reply)) return false;
        var rows = reply!.mListRank;
        rows.RemoveAll(row => row.mRanking < 1);
        if (rows.Find(row => row.mUserIdx == _myRankingInfo.mUserIdx) is { } own) setMyCharInfo(own);
        ShowRows(RankListType.Friends, _listFriendsRanking = rows);
        return true;
    }

    void ShowRows(RankListType type, List<RankingInfo> rows)
    {
        _rankListType = type;
        ranking.RemoveAll();
        if (rows.Count > 0)
            ranking.Init(rows.Count,
                type == RankListType.Season ? delegate_SeasonRanking : delegate_FriendsRanking, null);
        nothingHere.Show(rows.Count == 0);
    }

    void setMyCharInfo(RankingInfo own)
    {
        GameUIMgr.SetRank(own.mRanking, ownSign, ownRank);
        ownFace.Init(_myRankingInfo.mBadgeID, own.mCharID, Player.GetName(), "");
        ownScore.Text = Words.Format(Points, own.mPVPPoint);
        GameUIMgr.SetFlag(own.mCountryCode, ownFlag);
    }

    void delegate_SeasonRanking(UIListItem cell, int index) => setRankerInfo(cell, index, _listSeasonRanking);
    void delegate_FriendsRanking(UIListItem cell, int index) => setRankerInfo(cell, index, _listFriendsRanking);

    void setRankerInfo(UIListItem cell, int index, List<RankingInfo> rows)
    {
        if (cell.Target == null || index < 0 || index >= rows.Count) return;
        cell.Target.SetActive(true);
        var who = rows[index];
        if (DataMgr.Inst.GetPCData(who.mCharID) is { } hero)
            cell.Target.GetComponent<UIScrollArenaRanker>()!.Init(this, index, who.mRanking, who.mRankingMove,
                who.mBadgeID, hero.CharacterClass, who.mNickname, who.mPVPPoint, who.mCountryCode);
    }

    /// <summary>Opens the profile of somebody in the list.</summary>
    public void ShowPlayerDetailInfo(int index)
    {
        if ((uint)index < Rows.Count) UIPopupUserDetailInfo.ShowPlayer(Rows[index].mUserIdx);
    }
}
