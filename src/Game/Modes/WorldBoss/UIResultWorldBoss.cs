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
        UIPopupWorldBoss.ShowLife(_progressBossHP, _lblBossHPRate, game.WorldBossHP - fight.TotalDamageToWorldBoss,
            Math.Max(1, game.WorldBossFullHP));
        _lblBattleTime.Text = GameUIMgr.Inst.GetStringRemainTime(fight.TotalClearTimeOfStage);
        _lblDamage.Text = Words.Amount(fight.TotalDamageToWorldBoss);
        refreshCharList(answer.mDailyRank);
    }

    /// <summary>Lists who stands just above and below a place.</summary>
    void refreshCharList(int myRank)
    {
        const int above = 4, below = 3, fewest = 7;
        if (StageMode.IsPractice) return;
        var ranking = NetModule.Worldboss_GetRanking(0, Math.Max(myRank - above, 0), Math.Max(myRank + below, fewest));
        if (!NetModule.CheckResult(ranking)) return;
        var users = ranking!.mUserList;
        _dragPanel_CharList.Init(users.Count, (cell, index) =>
        {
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
