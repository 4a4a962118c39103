using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

// Mines, shared battles and friends, whose state changes without the player.
public sealed partial class UIBadgeMgr
{
    public bool CheckMine() => LobbyMgr.Inst.Res_Mine_GetList is { } all && all.mlistMineInfo.Exists(IsNewMineIdx);

    /// <summary>A mine is news when it is another one than at the last look, and isn't just being dug.</summary>
    public bool IsNewMineIdx(MineInfo mine) =>
        mine.mMineType != (byte)MINETYPE.DIGGING && (Seen(mine) is not { } seen || seen.mMineType != mine.mMineType);

    BadgeMine? Seen(MineInfo mine) =>
        _listOldMine.Entries.FirstOrDefault(seen => seen.mMineIdx == mine.mMineIdx);

    /// <summary>The player has seen the mines as they are.</summary>
    public void AddMineList()
    {
        if (LobbyMgr.Inst.Res_Mine_GetList is { } all)
            _listOldMine.Replace(all.mlistMineInfo.ConvertAll(
                mine => new BadgeMine { mMineIdx = mine.mMineIdx, mMineType = mine.mMineType }));
    }

    public bool CheckCorpsBattlePlaying(List<CorpBattleInfo>? battles) =>
        battles is not null && battles.Exists(IsNewCorpsBattlePlayingIdx);

    public bool IsNewCorpsBattlePlayingIdx(CorpBattleInfo battle) =>
        _listOldCorpsBattlePlaying.Entries.FirstOrDefault(
            seen => seen.mCorpBattleIdx == battle.mCorpBattleIdx) is { } seen ? seen.mStatus != battle.mStatus
            : battle.mStatus is (byte)CORPSBATTLESTATUS.CORPS or (byte)CORPSBATTLESTATUS.CORPS_REWARD;

    /// <summary>The player has seen the battles as they are.</summary>
    public void AddCorpsBattlePlayingList(List<CorpBattleInfo>? battles)
    {
        if (battles is not null)
            _listOldCorpsBattlePlaying.Replace(battles.ConvertAll(
                battle => new BadgeCorpsBattle { mCorpBattleIdx = battle.mCorpBattleIdx, mStatus = battle.mStatus }));
    }

    public bool CheckCorpsBattle(List<CorpBattleInfo>? battles) =>
        CheckCorpsBattlePlaying(battles) || GetCountCorpsBattleRank() > 0;

    /// <summary>A level may open a rank of shared battles.</summary>
    public void CheckLevelUp(int level)
    {
        if (DataMgr.Inst.GetCorpsBattleRankDataByLevel(level) is { } row) AddCorpsBattleRank(row.Rank);
    }
    public void AddCorpsBattleRank(CORPSBATTLERANK rank) => _listRankByCoprsBattleRank.Add(rank);
    public bool IsCorpsBattleRank(CORPSBATTLERANK rank) => _listRankByCoprsBattleRank.Contains(rank);
    public int GetCountCorpsBattleRank() => _listRankByCoprsBattleRank.Entries.Count;
    public void ClearCorpsBattleRankList() => _listRankByCoprsBattleRank.Clear();

    public bool IsBadgeGameFriend(long userIdx) => !_listOldGameFriendID.Contains(userIdx);
    public void AddGameFriends(List<FriendDetailInfo> friends) => AddSeen(_listOldGameFriendID, friends);
    public void DeleteGameFriend(long userIdx) => _listOldGameFriendID.Remove(userIdx);
    public bool IsBadgeInviteFriend(long userIdx) => !_listOldInviteFriendID.Contains(userIdx);
    public void AddInviteFriend(List<FriendDetailInfo> friends) => AddSeen(_listOldInviteFriendID, friends);
    public void DeleteInviteFriend(long userIdx) => _listOldInviteFriendID.Remove(userIdx);

    static void AddSeen(Stored<long> seen, List<FriendDetailInfo> friends)
    {
        foreach (var friend in friends) seen.Add(friend.Info.mUserIdx);
    }
}
