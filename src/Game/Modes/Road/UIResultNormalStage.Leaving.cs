using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

// Where the player goes from here: once more, on to the next stage, or back to the map.
public sealed partial class UIResultNormalStage
{
    const int ToFieldMap = 105016, QuestDone = 105999, NoFeathers = 104001, BagFull = 111212;

    Node _goRetryStage = null!, _goNextStage = null!;
    Label _lblExit = null!;
    /// <summary>The feathers that the same battle takes.</summary>
    Label? priceAgain;
    Button? exit;
    Grid? buttons;
    int _nextSpotIndex, _nextStageIndex;
    QuestInfo_Client? _nextQuestInfo;

    void checkBtnExit(Res_Stage_EndGame result) =>
        _lblExit.Text = Words.Of(result.mListClearQuest.Count == 0 ? ToFieldMap : QuestDone);

    void checkBtnRetryStage(Res_Stage_EndGame result)
    {
        var spot = Player.GetCurrSpot();
        _goRetryStage.SetActive(spot is not null && Player.IsMainSpot(spot.Data.SpotType)
            && result.mListClearQuest.Count == 0);
        if (spot is not null && Data.GetStageData(spot.StageID) is { } row)
            priceAgain.Write($"{BattleOffer.Cost(row)}");
    }

    void chackBtnNextStage(Res_Stage_EndGame result)
    {
        _goNextStage.SetActive(false);
        if (Player.GetCurrSpot() is not { } spot) return;
        var type = spot.Data.SpotType;
        if (type == SPOTTYPE.BOSS
            && Util.GetDigitVaule(spot.Data.Index, 1000000, 100) == (int)Data.GetFormulaValue(FORMULA.ENDZONENO))
            return;
        if (!Player.IsMainSpot(type) && type != SPOTTYPE.SUB) return;
        var next = Data.GetNextSpotDataByIndex(spot.Data.Index);
        if (next is not null && Player.IsMainSpot(next.SpotType)
            && Player.FindSpot(next.Index) is not { Info: not null })
            return;
        if (getMyQuestDataByStageID(spot.StageID) is not { } quest)
        {
            if (next is not null) setNextStagePopupInfo(next.Index, null, next.MainStageIndex);
            return;
        }
        foreach (var goal in quest.Data!.StructOBJECTIVE)
        {
            if (goal.ObjectiveStageIndex == 0) return;
            if (goal.ObjectiveStageIndex == spot.StageID
                || quest.Info!.mClearStageID.Contains(goal.ObjectiveStageIndex))
                continue;
            if (Data.GetSpotData(goal.ObjectiveSpotIndex) is not { } place) continue;
            // what lies further down the road can't be fought for yet
            if (next is not null && Player.IsMainSpot(place.SpotType)
                && Player.FindSpot(place.Index) is not { Info: not null })
                setNextStagePopupInfo(next.Index, null, next.MainStageIndex);
            else setNextStagePopupInfo(place.Index, quest, goal.ObjectiveStageIndex);
            return;
        }
    }

    static QuestInfo_Client? getMyQuestDataByStageID(int stage) =>
        Player.GetQuestListIng()
            .Find(quest => quest.Data is { } row && row.StructOBJECTIVE.Any(goal => goal.ObjectiveStageIndex == stage));

    void setNextStagePopupInfo(int spotIndex, QuestInfo_Client? quest, int stageIndex)
    {
        (_nextSpotIndex, _nextQuestInfo, _nextStageIndex) = (spotIndex, quest, stageIndex);
        _goNextStage.SetActive(true);
    }

    /// <summary>One button leads on: to the next stage, or else back to the map.</summary>
    void ArrangeButtons()
    {
        if (exit != null && !_goNextStage.ActiveSelf) exit.Art = "btn_y";
        if (buttons != null) buttons.Reposition();
    }

    /// <summary>True while a button must wait: for the hammer, for notices, or for a level that is to be celebrated
    /// first and then calls it again. What the running bar holds back comes at once.</summary>
    bool MustWait(DefaultDelegate next)
    {
        if (IsGambling || telling) return true;
        if (!_isLevelUp && _listOpenContentDetailInfo.Count == 0) return false;
        _isLevelUp = false;
        _uiControlExpGrowth.skipExpGrowth(next);
        return true;
    }

    void OnClick_RetryGame()
    {
        if (MustWait(OnClick_RetryGame)) return;
        Log.Info("##[Info]## retry button");
        var spot = Player.GetCurrSpot();
        if (_res_ResultStage.mListClearQuest.Count > 0)
        {
            goToFieldMap(nameof(UIPopupStartStage), [spot!, null!, spot!.StageID]);
            return;
        }
        if (spot is not { Info: not null } || Data.GetStageData(spot.StageID) is not { } row) return;
        if (Player.Stamina < BattleOffer.Cost(row))
            GameUIMgr.Inst.ShowMessageBox(NoFeathers, MODAL_TYPE.OK, onConfirmStaminaInSufficient, false);
        else if (Player.GetItemMgr().IsInventoryFull())
            GameUIMgr.Inst.ShowMessageBox(BagFull, MODAL_TYPE.YESNO, onConfirmInventoryFull, false);
        else StageAgain.Start(spot);
    }

    void onConfirmStaminaInSufficient(MSGBOX_RESULT result)
    {
        if (result == MSGBOX_RESULT.YES) goToFieldMap(nameof(UIPopupShopSpecialPackage), [0]);
    }

    void onConfirmInventoryFull(MSGBOX_RESULT result)
    {
        if (result == MSGBOX_RESULT.YES) goToFieldMap(nameof(UIPopupInventory), []);
    }

    static void goToFieldMap(string popup, object[] parameters) => StageAgain.GoToFieldMap(popup, parameters);

    void OnClick_NextStage()
    {
        if (MustWait(OnClick_NextStage)) return;
        Log.Info("##[Info]## next-stage button");
        Player.SetCurrSpot(_nextSpotIndex);
        Player.UpdateMyQuestList();
        var (popup, parameters) = UISpot.WayInto(Player.GetCurrSpot()!, _nextQuestInfo, _nextStageIndex);
        goToFieldMap(popup, parameters);
    }

    /// <summary>Back to the map, from the button or the back key. The stars play to their end first.</summary>
    void OnClick_ToFieldmap()
    {
        if (!_goMainRewardInfo.ActiveSelf || MustWait(OnClick_ToFieldmap)) return;
        Game.IsShowInspectByStageFailed = false;
        base.Leave();
    }

    public override void Leave() => OnClick_ToFieldmap();
}
