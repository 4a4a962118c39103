/*
 * Fills three sets of list rows with players handed in by the caller. Row i shows player i in each
 * set, so the list must be at least as long as the longest array; the other values are fixed or
 * worked out from i, to show the rows in different states.
 */
using Brightmere.Engine;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The rows in which players stand in lists.</summary>
sealed class PeopleGallery : Component
{
    UIScrollCorpsBattlePartyUser[] fighters = [];
    UIScrollMineUserInfo[] friends = [], plunderers = [];

    public void Show(List<OtherUserPresetInfo> players)
    {
        for (int i = 0; i < fighters.Length; i++)
        {
            var player = players[i];
            // Row 0 carries the guest's own UserIdx with another player's name and badge. It is
            // handled apart, so the divisions by i below start at 1: kill counts run 40, 20, 13.
            if (i == 0) fighters[i].InitAsWorldBoss(i, 0, player.mBadgeID, player.mCharID,
                GameMgr.Inst.UserInfo.UserIdx, player.mUserName);
            else if (i == 4) fighters[i].InitAsWorldBoss(128, 1_234_567, player.mBadgeID, player.mCharID,
                player.mUserIdx, player.mUserName);
            else fighters[i].Init(i, new()
            {
                mNickname = player.mUserName, mUsingCharID = player.mCharID,
                mBadgeID = player.mBadgeID, mKillCount = 40 / i
            }, .4f / i);
        }
        // Row 1 alone gets true, row 2 the byte 3 and row 3 the byte 1.
        for (int i = 0; i < friends.Length; i++)
            friends[i].InitAsFriend(null, ClassOf(players[i]), players[i].mBadgeID, players[i].mUserName,
                players[i].mLevel, 12_345, 678, (byte)(i == 2 ? 3 : i == 3 ? 1 : 0), i == 1, 3725);
        // Row 0 gets 1 and 3700, row 1 gets 0 and 700; a third row would take both below zero.
        for (int i = 0; i < plunderers.Length; i++)
            plunderers[i].InitAsPlunder(null, ClassOf(players[i]), players[i].mBadgeID, players[i].mUserName,
                players[i].mLevel, (byte)(1 - i), 3700 - i * 3000);
    }

    static GameData.CHARACTERCLASS ClassOf(OtherUserPresetInfo player) =>
        GameData.DataMgr.Inst.GetPCData(player.mCharID)!.CharacterClass;
}
