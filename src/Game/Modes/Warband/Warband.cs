/*
 * Gives the warband windows their shared names, rank icons and list of fighters, and starts a
 * battle. Start chooses the raid or the boss request by the battle's status. When the server
 * accepts, the session key, the balances and the battle's ids go into GameMgr and the player's
 * UserInfo, where the battle modes read them for the stage and the report. A refused request
 * leaves those values as they were.
 */
using Brightmere.GameData;
using Brightmere.Engine;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>What all windows of the warbands say alike.</summary>
static class Warband
{
    const int Leader = 112103;

    static GameMgr Game => GameMgr.Inst;
    static UserInfo Player => GameMgr.Inst.UserInfo;

    /// <summary>
    /// A rank without a data row is shown by its enum name, so titles can still be built.
    /// </summary>
    public static string RankName(CORPSBATTLERANK rank) =>
        DataMgr.Inst.GetCorpsBattleRankData(rank) is { } row ? Words.Of(row.StringIndex) : $"{rank}";

    public static string BossName(CorpsBattleData band) => DataMgr.Inst.GetNPCData(band.BossIndex) is { } boss
        ? Words.Of(boss.StringIndex) : "";
    public static string Title(CorpsBattleData band) => Words.Format(Leader, BossName(band), RankName(band.Rank));

    public static void ShowRank(CORPSBATTLERANK rank, Sprite sign)
    {
        if (DataMgr.Inst.GetCorpsBattleRankData(rank) is { } row)
            GameUIMgr.Inst.SetItemIcon(row.AtlasName, row.ResourceName, sign);
        else Log.Warning($"##[Warning] Not Find CorpsBattleRankData {rank}");
    }

    /// <summary>Lists who fights along, most kills first, with the player in sight.</summary>
    public static void ShowCompany(UIDraggableRecyclePanel list, List<CorpBattleUser> company, CorpsBattleData band)
    {
        const int above = 4;
        // This reorders the caller's own list. The cells and the search for the player below use
        // indexes into that order.
        company.Sort((a, b) => b.mKillCount.CompareTo(a.mKillCount));
        // who fights at the same time may fell more than there were
        float beaten = Math.Max(band.MonsterNumber, company.Sum(user => user.mKillCount));
        list.Init(company.Count, (cell, index) =>
        {
            // Hidden first, so that a cell beyond the list or without the row component stays out
            // of sight.
            cell.Target!.SetActive(false);
            if (index >= company.Count
                || cell.Target.GetComponent<UIScrollCorpsBattlePartyUser>() is not { } row) return;
            // The share is the kills divided by the larger of band size and kill total. With 100
            // raiders and kills of 70 and 50, the divisor is 120 and the shares are about 0.58 and
            // 0.42, so none passes 1.
            cell.Target.SetActive(row.Init(UIScrollCorpsBattlePartyUser.RankOf(company, index), company[index],
                company[index].mKillCount / beaten));
        }, null);
        int own = company.FindIndex(user => user.mUserIdx == Player.UserIdx);
        // A player at index 10 scrolls the list to item 6, which leaves four rows above. Indexes 0
        // to 4, and -1 for a player who isn't listed, don't scroll.
        if (own > above) list.ViewItemByIndex(own - above);
    }

    /// <summary>Begins the battle with the raiders, or with their boss when they are gone. A refusal is told.</summary>
    public static bool Start(CorpBattleInfo battle, byte ads)
    {
        bool boss = battle.mStatus == (byte)CORPSBATTLESTATUS.BOSS;
        if (!(boss ? StartBoss(battle, ads) : StartRaid(battle, ads))) return false;
        // Set only after the server has agreed, since the stage type decides which battle follows.
        Game.StageType = boss ? STAGE_TYPE.CorpsBattleBoss : STAGE_TYPE.CorpsBattle;
        (Game.CorpsBattleIndex, Game.CorpsBattleServerIdx) = (battle.mCorpBattleID, battle.mCorpBattleIdx);
        return true;
    }

    static bool StartRaid(CorpBattleInfo battle, byte ads)
    {
        var reply = NetModule.CorpsBattle_StartGame(battle.mCorpBattleIdx, ads);
        if (!NetModule.CheckResult(reply)) return false;
        (Game.BattleSesssionKey, Player.Ruby, Player.Stamina) =
            (reply!.mCorpPlaySessionKey, reply.mRemainRuby, reply.mRemainStamina);
        // This becomes the number of kills that WarbandMode asks for in Enough.
        Game.CorpsBattleLeft = reply.mRemainNCPCnt;
        return true;
    }

    static bool StartBoss(CorpBattleInfo battle, byte ads)
    {
        var reply = NetModule.CorpsBattle_StartBossGame(battle.mCorpBattleIdx, ads);
        if (!NetModule.CheckResult(reply)) return false;
        (Game.BattleSesssionKey, Player.Stamina) = (reply!.mCorpPlaySessionKey, reply.mRemainStamina);
        // The boss's stage row gives the ruby price of a revival, 0 if there is no such row, while
        // the number of revivals left comes from the server.
        var stage = DataMgr.Inst.GetStageData(DataMgr.Inst.GetCorpsBattleData(battle.mCorpBattleID)!.StageIndex_Boss);
        (Game.SpecialStageNextContinueNeedRuby, Game.SpecialStageRevivalCount) =
            (stage?.Revival_Ruby ?? 0, reply.mRemainContinueCnt);
        return true;
    }
}
