/*
 * Describes the stages of the field map to the StageMode base and reports victories to the server.
 * Report builds a request only for a won stage that is no lesson and whose spot has Info;
 * otherwise it returns null. Send passes the request on, while Practice makes an answer out of the
 * player's present figures.
 */
using Brightmere.GameData;
using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The stages of the field map.</summary>
sealed class RoadMode : StageMode<Req_Stage_EndGame, Res_Stage_EndGame>
{
    public override STAGE_TYPE Type => STAGE_TYPE.Normal;
    public override bool IsLesson => Player.GetCurrSpot() is { Data.SpotType: SPOTTYPE.TUTORIAL };
    /// <summary>
    /// Needs both an own stage and a main spot; without a current spot there are no stars.
    /// </summary>
    public override bool HasStars =>
        Player.GetCurrSpot() is { IsOwnStage: true } spot && Player.IsMainSpot(spot.Data.SpotType);
    public override int RoomCount(StageRoomMgr scene) => DataMgr.Inst.GetStageData(StageID)?.HowManyRoom ?? 0;
    public override string Result => nameof(UIResultNormalStage);
    public override int Counted => ERR_ID.ERR_STAGE_END_GAME_NO_START_STAGE;

    public override void OnDefeat() => (Game.IsShowInspectByStageFailed, Game.LostWithoutSkills) =
        (true, InGameUIHandler.IsAutoWithoutSkills);
    public override void LeadBack() => LeadTo(nameof(UIFieldMapMenu), "");

    /// <summary>Only victories count. The server closes a lost stage when the next one begins.</summary>
    protected override Req_Stage_EndGame? Report(bool won) =>
        won && !IsLesson && Player.GetCurrSpot() is { Info: not null } ? createReqStageEndGame() : null;

    protected override Res_Stage_EndGame? Send(Req_Stage_EndGame report) => NetModule.Stage_EndGame(report);

    static Req_Stage_EndGame createReqStageEndGame()
    {
        // The spot can't be null here: Report, the only caller, has just checked it.
        int played = Player.GetCurrSpot()!.StageID;
        var request = new Req_Stage_EndGame
        {
            mStageID = played, mListGainItem = Game.ListDropItemInfo, mClearTime = ClearTime,
            mComboCount = BestCombo, mKillNPCCount = Kills, mComboClear = Stage.StageComboClear
        };
        // A quest is listed for each goal set in the stage played: after stage 12 a goal for 12
        // adds its quest and a goal for 13 doesn't. Quests without data add nothing.
        foreach (var quest in Player.GetQuestListIng())
            foreach (var goal in quest.Data?.StructOBJECTIVE ?? [])
                if (goal.ObjectiveStageIndex == played) request.mListQuest.Add(quest.Data!.Index);
        return request;
    }

    /// <summary>Practice changes nothing.</summary>
    protected override Res_Stage_EndGame Practice() => new()
    {
        mStamina = (short)Player.Stamina, mExp = Player.GetExp(), mGameMoney = Player.Gold, mRuby = Player.Ruby,
        mEventMoney = Player.EventMoney, mItemVersion = Player.GetItemMgr().ItemVersion
    };
}
