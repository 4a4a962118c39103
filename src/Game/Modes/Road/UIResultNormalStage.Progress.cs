using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>A notice about something that the player may do from now on.</summary>
public sealed class OpenContentDetailInfo
{
    public string Title = "", Content = "";
    /// <summary>Which part of the game has opened; Max for a region to scout.</summary>
    public FORMULA Formula = FORMULA.Max;
}

// What the victory has changed, taken over into the player's model. The order matters:
// what is shown compares with what was before.
public sealed partial class UIResultNormalStage
{
    const byte QuestCompleted = 2;
    /// <summary>At this place the player has seen enough to say how he likes the game.</summary>
    static readonly int reviewSpot = Ids.Spot(1, 10);
    const int CanBeScouted = 106022, Scouting = 106021;

    ResultLoot _loot = null!;
    readonly List<OpenContentDetailInfo> _listOpenContentDetailInfo = [];

    void processStageResult()
    {
        var (result, spot) = (_res_ResultStage, Player.GetCurrSpot()!);
        _goMainRewardInfo.SetActive(true);
        _isFirstClear = spot.Info!.mClearLevel == 0 && result.mClearLevel > 0;
        updateSpotList(result.mListOpenSpotID);
        checkBtnExit(result);
        checkBtnRetryStage(result);
        chackBtnNextStage(result);
        ArrangeButtons();
        updateQuestList(result.mListClearQuest);
        updateStageClearList();
        Player.UpdateSubQuestProgress(Game.QuestID, _stageData.Index);
        Learn(result.mExp, result.mNewSkill);
        checkOpenContent();
        showClearInfo(result.mExp, _stageData, result.mListBuff);
        showClearExtendInfo(result.mClearLevel);
        Player.SetSpotClearLevel(spot.Data.Index, result.mClearLevel, Player.GetCurrSpotByComboClear());
        showExpBar(result.mExp, result.mNewSkill);
        Player.TakeMoney(result);
        _loot.Take(result);
        _loot.OfferHammer(_stageData, adForFree: true);
        if (Game.Mode.IsLesson) ShowGift();
        updateStageCombo(result.mListAddItem_Extra, result.mListAddItem_Equip_Extra);
        ArrangeLoot();
        ArrangeExtras();
        if (Game.IsRepeatBattle)
        {
            GameUIMgr.Inst.StartRepeatBattle(_stageData);
            GameUIMgr.Inst.RepeatBattleEnableBoxCollider(true);
        }
        GameUIMgr.Inst.SendMessageTutorialByStartType(TUTORIALSTARTTYPE.FORCEDSTAGECLEAR, null);
    }

    static void updateSpotList(List<int> opened)
    {
        foreach (int spot in opened) if (spot != 0) Player.SetSpotClearLevel(spot, 0, 0);
    }
    static void updateQuestList(List<int> completed)
    {
        foreach (int quest in completed) if (quest != 0) Player.UpdateQuestStatus(quest, QuestCompleted);
    }

    static void updateStageClearList()
    {
        int played = Player.GetCurrSpot()!.StageID;
        foreach (var quest in Player.GetQuestListIng())
            if (quest.Data is { } row && row.StructOBJECTIVE.Any(goal => goal.ObjectiveStageIndex == played))
                quest.Info!.mClearStageID.Add(played);
    }

    /// <summary>The place whose first clear opens a part of the game.</summary>
    static int GetSpotIDByFormula(FORMULA formula) => Ids.SpotOf(Data.GetFormulaValue(formula));

    void checkOpenContent()
    {
        if (!_isFirstClear) return;
        var spot = Player.GetCurrSpot()!;
        ReadOnlySpan<FORMULA> parts =
        [
            FORMULA.OPEN_GAMBLEHAMMER, FORMULA.OPEN_SEARCH, FORMULA.OPEN_DUNGEON, FORMULA.OPEN_TOWER, FORMULA.OPEN_ARENA
        ];
        foreach (var formula in parts)
            if (spot.Data.Index == GetSpotIDByFormula(formula)) setOpenContents(formula);
        UIBadgeMgr.Inst.SaveOpenContentList();
        if (Data.GetSearchData(_stageData.Open_SearchRegion_Index) is { } region)
        {
            string scouted = Words.Format(CanBeScouted, Words.Of(region.Index));
            // the first region comes with scouting itself, in one notice
            if (_listOpenContentDetailInfo.Find(told => told.Formula == FORMULA.OPEN_SEARCH) is { } scouting)
                scouting.Content += "\n" + scouted;
            else addOpenContentDetailInfo(Words.Of(Scouting), scouted, FORMULA.Max);
        }
        Game.ShowNewAreaEffect = spot.Data.SpotType == SPOTTYPE.BOSS;
        if (Game.ShowNewAreaEffect && spot.Data.StageNo1 == (int)Data.GetFormulaValue(FORMULA.ENDZONENO))
        {
            int level = Ids.Hour(spot.Info!.mSpotID);
            if (level == 1) Game.HighLevelOpen = true;
            else if (level == 0) Game.MidLevelOpen = true;
        }
        if (spot.Data.Index == reviewSpot && LobbyInfo.General_CityInfo is { mAndroidStarWatch: 0 }
            && Device.Current.CanOpen(GameUIMgr.StorePage))
            Game.ShowReivewPopUp = true;
    }

    void setOpenContents(FORMULA formula)
    {
        UIBadgeMgr.Inst.AddNewOpenContentID(formula);
        const int firstTitle = 106032, toContent = 5;
        int title = firstTitle + (formula - FORMULA.OPEN_SEARCH);
        const int inTown = 106050, challenge = 5614, adventure = 5201;
        // the hammer lies beside the loot, and has a lesson of its own
        int menu = formula is FORMULA.OPEN_TOWER or FORMULA.OPEN_ARENA ? challenge : adventure;
        string where = formula == FORMULA.OPEN_GAMBLEHAMMER ? "" : "\n" + Words.Format(inTown, Words.Of(menu));
        addOpenContentDetailInfo(Words.Of(title), Words.Of(title + toContent) + where, formula);
        if (formula == FORMULA.OPEN_SEARCH) UIBadgeMgr.Inst.AddNewOpenContentID(FORMULA.Max);
    }

    void addOpenContentDetailInfo(string title, string content, FORMULA formula) =>
        _listOpenContentDetailInfo.Add(new() { Title = title, Content = content, Formula = formula });

    void updateStageCombo(List<ItemInfo> extra, List<ItemInfo_Equip> extraEquipment)
    {
        var bag = Player.GetItemMgr();
        foreach (var piece in extraEquipment) if (bag.AddItem_Equip(piece)) UIBadgeMgr.Inst.AddNewItemIdx(piece.mIdx);
        foreach (var item in extra)
        {
            if (ItemMgr.IsMoney(item.mID)) continue; // it is in the balances already
            if (bag.GetBaseItemClientByItemIdx(item.mIdx) is { } held) held.ItemCnt += item.mCnt;
            else bag.AddItem_Etc(item);
            UIBadgeMgr.Inst.AddNewItemIdx(item.mIdx);
        }
        Player.GetCurrSpot()!.Info!.mComboClear = StageMgr.Inst.StageComboClear;
        showStageCombo(_stageData, extra.Count > 0 || extraEquipment.Count > 0);
    }
}
