using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

// Mines, shared battles and friends, whose state changes without the player.
public sealed partial class UIBadgeMgr
{
    List<BadgeMine> Mines { get { if (_listOldMine.Entries is null) LoadMines(); return _listOldMine.Entries!; } }

    public bool CheckMine() => LobbyMgr.Inst.Res_Mine_GetList is { } all && all.mlistMineInfo.Exists(IsNewMineIdx);

    /// <summary>A mine is news when it is another one than at the last look, and isn't just being dug.</summary>
    public bool IsNewMineIdx(MineInfo mine) =>
        mine.mMineType != (byte)MINETYPE.DIGGING && (Seen(mine) is not { } seen || seen.mMineType != mine.mMineType);

    BadgeMine? Seen(MineInfo mine) => Mines.Find(seen => seen.mMineIdx == mine.mMineIdx);

    /// <summary>The player has seen the mines as they are.</summary>
    public void AddMineList()
    {
        if (LobbyMgr.Inst.Res_Mine_GetList is { } all)
            _listOldMine.Entries = all.mlistMineInfo.ConvertAll(
                mine => new BadgeMine { mMineIdx = mine.mMineIdx, mMineType = mine.mMineType });
    }

    public bool CheckCorpsBattlePlaying(List<CorpBattleInfo>? battles) =>
        battles is not null && battles.Exists(IsNewCorpsBattlePlayingIdx);

    public bool IsNewCorpsBattlePlayingIdx(CorpBattleInfo battle)
    {
        if (_listOldCorpsBattlePlaying.Entries is null) LoadCorpsBattles();
        return _listOldCorpsBattlePlaying.Entries!.Find(
            seen => seen.mCorpBattleIdx == battle.mCorpBattleIdx) is { } seen ? seen.mStatus != battle.mStatus
            : battle.mStatus is (byte)CORPSBATTLESTATUS.CORPS or (byte)CORPSBATTLESTATUS.CORPS_REWARD;
    }

    /// <summary>The player has seen the battles as they are.</summary>
    public void AddCorpsBattlePlayingList(List<CorpBattleInfo>? battles)
    {
        if (battles is not null)
            _listOldCorpsBattlePlaying.Entries =
                battles.ConvertAll(battle => new BadgeCorpsBattle
                {
                    mCorpBattleIdx = battle.mCorpBattleIdx, mStatus = battle.mStatus
                });
    }

    public bool CheckCorpsBattle(List<CorpBattleInfo>? battles) =>
        CheckCorpsBattlePlaying(battles) || GetCountCorpsBattleRank() > 0;

    List<CORPSBATTLERANK> Ranks
    {
        get { if (_listRankByCoprsBattleRank.Entries is null) LoadRanks(); return _listRankByCoprsBattleRank.Entries!; }
    }

    /// <summary>A level may open a rank of shared battles.</summary>
    public void CheckLevelUp(int level)
    {
        if (DataMgr.Inst.GetCorpsBattleRankDataByLevel(level) is { } row) AddCorpsBattleRank(row.Rank);
    }
    public void AddCorpsBattleRank(CORPSBATTLERANK rank) { if (!Ranks.Contains(rank)) Ranks.Add(rank); }
    public bool IsCorpsBattleRank(CORPSBATTLERANK rank) => Ranks.Contains(rank);
    public int GetCountCorpsBattleRank() => Ranks.Count;
    public void ClearCorpsBattleRankList() => _listRankByCoprsBattleRank.Entries?.Clear();

    public bool IsBadgeGameFriend(long userIdx) => IsUnseen(_listOldGameFriendID, userIdx);
    public void AddGameFriends(List<FriendDetailInfo> friends) => AddSeen(_listOldGameFriendID, friends);
    public void DeleteGameFriend(long userIdx) => _listOldGameFriendID.Entries?.Remove(userIdx);
    public bool IsBadgeInviteFriend(long userIdx) => IsUnseen(_listOldInviteFriendID, userIdx);
    public void AddInviteFriend(List<FriendDetailInfo> friends) => AddSeen(_listOldInviteFriendID, friends);
    public void DeleteInviteFriend(long userIdx) => _listOldInviteFriendID.Entries?.Remove(userIdx);

    static bool IsUnseen(Stored<long> seen, long userIdx)
    {
        if (seen.Entries is null) LoadFriends(seen);
        return !seen.Entries!.Contains(userIdx);
    }

    static void AddSeen(Stored<long> seen, List<FriendDetailInfo> friends)
    {
        seen.Entries ??= [];
        foreach (var friend in friends) seen.Add(friend.Info.mUserIdx);
    }
}
