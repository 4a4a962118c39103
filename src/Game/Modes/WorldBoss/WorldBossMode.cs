using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Rules;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The day's dreaming monster, whose life all players wear down. Every battle counts,
/// however it ends.</summary>
sealed class WorldBossMode : StageMode<Req_Worldboss_EndGame, Res_Worldboss_EndGame>
{
    public override STAGE_TYPE Type => STAGE_TYPE.WorldBoss;
    protected override bool TakesTicket => true;
    public override BattleMode DamageRules => new(false, false, IsWorldBoss: true);
    public override long? BossLife => Game.WorldBossFullHP;
    public override int? MonsterLevel => Player.GetLevel();
    public override bool HasMonsterBars => false;
    /// <summary>Less over bosses that fill the picture.</summary>
    public override float NumberReach =>
        Game.WorldBossID switch { 100002 or 100004 => .6f, >= 100001 and <= 100007 => .2f, _ => 1 };
    public override float? MusicFrom => 0;
    /// <summary>That of the monster that dreams.</summary>
    public override THEME MusicRegion => THEME.LERAD + Array.IndexOf(Ids.Regions,
        DataMgr.Inst.GetWorldBossData(Game.WorldBossID)?.BackGroundScene_Name.Split('-')[0]);
    public override string Panel => "UI/Ingame/UIWorldBossInfo";
    public override float TimeLimit => (float)DataMgr.Inst.GetFormulaValue(FORMULA.WB_INGAME_TIMELIMIT);
    public override (string Title, int Text) Defeat => ("text_die", 0);
    public override string Result => nameof(UIResultWorldBoss);
    public override bool ShowsDefeat => true;
    public override int Revivals => 0;
    public override int Counted => ERR_ID.ERR_WORLDBOSS_END_GAME_WRONG_SESSION;

    public override void LeadBack() => LeadTo(nameof(UICity), nameof(UIPopupWorldBoss));

    /// <summary>Nobody takes more than the boss had.</summary>
    protected override Req_Worldboss_EndGame Report(bool won) =>
        new()
        {
            mBattleSession = Game.BattleSesssionKey,
            mAddDamage = Math.Min(Stage.TotalDamageToWorldBoss, Game.WorldBossHP)
        };

    /// <summary>The boss's window tells of the gifts, also of those for a battle that was handed in later.</summary>
    protected override Res_Worldboss_EndGame? Send(Req_Worldboss_EndGame report)
    {
        var answer = NetModule.Worldboss_EndGame(report.mBattleSession, report.mAddDamage);
        Game.IsWorldBossFirstJoinReward |= answer is { mFirstJoinReward: 1 };
        Game.IsWorldBossWinGift |= answer is { mWinGift: 1 };
        return answer;
    }

    public override string? Rehearse(string stage)
    {
        if (DataMgr.Inst._worldBossDataTable.Find(dream => dream.Template_Name == stage) is not { } row) return null;
        (Game.WorldBossID, Game.WorldBossFullHP, Game.WorldBossHP) = (row.Index, row.BossHP, row.BossHP);
        return row.BackGroundScene_Name;
    }
}
