/*
 * Shows how the fight against the world boss ended: his life, the time, the damage and the
 * player's neighbours in the ranking. The life comes from GameMgr, as stored at the start, and the
 * damage and time from StageMgr, while the player's place and total for the day come from the
 * server's answer. refreshCharList then asks for the ranking around that place and fills the rows.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>What the player has taken from the day's great boss, and the place that it has brought him.</summary>
public sealed class UIResultWorldBoss : StageResult<Res_Worldboss_EndGame>
{
    UIDraggableRecyclePanel _dragPanel_CharList = null!;
    Picture _textureBoss = null!;
    Label _lblBossName = null!, _lblBossHPRate = null!, _lblBattleTime = null!, _lblDamage = null!;
    ProgressBar _progressBossHP = null!;

    protected override void Show(Res_Worldboss_EndGame answer)
    {
        var (game, fight) = (GameMgr.Inst, StageMgr.Inst);
        if (DataMgr.Inst.GetWorldBossData(game.WorldBossID) is { } boss)
        {
            _textureBoss.Image =
                ContentPackMgr.LoadAssetUI<Image>("UI/texture/npc/" + boss.BossResourceName_main, ".png");
            _lblBossName.Text = DataMgr.Inst.GetNPCData(boss.NPCIndex) is { } npc ? Words.Of(npc.StringIndex) : "";
        }
        // The life at the start less the damage of this fight: 1,000,000 less 250,000 out of
        // 2,000,000 shows 37.5 percent. What others struck meanwhile is not in it. The lower bound
        // of 1 keeps the division from meeting zero.
        UIPopupWorldBoss.ShowLife(_progressBossHP, _lblBossHPRate, game.WorldBossHP - fight.TotalDamageToWorldBoss,
            Math.Max(1, game.WorldBossFullHP));
        _lblBattleTime.Text = GameUIMgr.Inst.GetStringRemainTime(fight.TotalClearTimeOfStage);
        _lblDamage.Text = Words.Amount(fight.TotalDamageToWorldBoss);
        refreshCharList(answer);
    }

    /// <summary>Lists who stands just above and below the player. When a new day has begun meanwhile, its list tells
    /// nothing of this boss: then he stands there alone.</summary>
    void refreshCharList(Res_Worldboss_EndGame answer)
    {
        int myRank = answer.mDailyRank;
        const int above = 4, below = 3, fewest = 7;
        // In practice no ranking is asked for, and the list stays unfilled.
        if (StageMode.IsPractice) return;
        // Place 20 asks for 16 to 23. Near the top the bounds hold: place 2 asks for 0 to 7, not
        // -2 to 5.
        var ranking = NetModule.Worldboss_GetRanking(0, Math.Max(myRank - above, 0), Math.Max(myRank + below, fewest));
        if (!NetModule.CheckResult(ranking)) return;
        var self = GameMgr.Inst.UserInfo;
        // A place above 0 shows that the ranking knows the player. Otherwise one row is built from
        // the answer and the player's own data.
        var users = ranking!.mMyRank > 0 ? ranking.mUserList :
        [
            new()
            {
                mUserIdx = self.UserIdx, mCharID = self.ActiveCharacterSlot?.Data?.Index ?? 0, mRank = myRank,
                mTotalDamage = answer.mDailyTotalDamage, mLevel = (short)self.GetLevel(), mUserName = self.GetName(),
                mBadgeID = self.ActiveCharacterSlot?.Info.mBadgeID ?? 0
            }
        ];
        _dragPanel_CharList.Init(users.Count, (cell, index) =>
        {
            // The cell stays hidden unless InitAsWorldBoss reports that it could fill the row.
            cell.Target!.SetActive(false);
            if (index >= users.Count || cell.Target.GetComponent<UIScrollCorpsBattlePartyUser>() is not { } row) return;
            var user = users[index];
            cell.Target.SetActive(row.InitAsWorldBoss(user.mRank, user.mTotalDamage,
                user.mBadgeID, user.mCharID, user.mUserIdx,
                $"{Words.Level(user.mLevel)} {user.mUserName}"));
        }, null);
    }

    void OnClick_End() => Leave();
}
