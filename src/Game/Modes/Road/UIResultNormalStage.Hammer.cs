using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

// The lucky hammer: the loot is staked for something else, once after each battle.
public sealed partial class UIResultNormalStage
{
    const int GoldItem = 700000000, AskRubies = 116012, NoRubies = 108073;
    /// <summary>The advertisement was seen to its end.</summary>
    const short Rewarded = 2;

    Node _goGambleHammerBtn = null!;
    Node? _goGambleAds, _goGambleHammerBtnLock, _goGambleHammerBtnOpenEffect;
    Label? _lblGambleHammerCount;
    ExUIEffect? _goEffHammering;
    /// <summary>Seconds from the blow to the new rewards.</summary>
    readonly float _changeTimingGamebleRewardIcon = 0.8f;
    UISortBehavior[]? _sortBehaviors;
    Res_GambleHammer_Use? _resGambleHammer;
    /// <summary>From the request until the hammer has come down.</summary>
    bool _isOnClick_GambleHammer;
    /// <summary>The loot is being staked, or the advertisement for it is on the screen: nobody goes on meanwhile.</summary>
    public override bool IsGambling => _isOnClick_GambleHammer || RewardedAds.Inst.ResultReward == 0;

    void checkGambleHammerButton()
    {
        var result = _res_ResultStage;
        bool onlyGold = result is { mListAddItem.Count: > 0, mListAddItem_Jewel.Count: 0, mListAddItem_Equip.Count: 0 }
            && result.mListAddItem.TrueForAll(item => item.mID == GoldItem);
        _goGambleHammerBtn.SetActive(_stageData.EnableGH && !onlyGold);
        if (!_goGambleHammerBtn.ActiveSelf) return;
        bool locked = Data.GetFormulaValue(FORMULA.OPEN_GAMBLEHAMMER) > 0 && !Player.GetSpotClearStateByIndex(GetSpotIDByFormula(FORMULA.OPEN_GAMBLEHAMMER));
        _goGambleHammerBtnLock.Show(locked);
        if (!locked) refreshGambleCount();
    }

    void refreshGambleCount()
    {
        if (NetModule.GambleHammer_GetInfo() is { mResult: ERR_ID.ERR_OK } left) Player.RemainGambleCount = left.mRemainGambleCnt;
        if (_lblGambleHammerCount != null) _lblGambleHammerCount.Enabled = false; // every strike costs an advertisement: there is nothing to count
        _lblGambleHammerCount.Write(Words.Format(116011, Words.Amount(Player.RemainGambleCount), Words.Amount(Player.GambleHammer_DailyLimit)));
        _goGambleAds.Show(true);
    }

    void OnClick_GambleHammerBtnLock() => GameUIMgr.Inst.ShowMessageBox(106046, MODAL_TYPE.OK, null, false);

    void OnClick_GambleHammer()
    {
        if (_isOnClick_GambleHammer) return;
        if (Player.RemainGambleCount < 1 && Player.Ruby < _stageData.CostOfGH) GameUIMgr.Inst.ShowMessageBox(NoRubies, MODAL_TYPE.OK, null, false);
        else if (Player.RemainGambleCount < 1)
            GameUIMgr.Inst.ShowMsgBoxRuby(AskRubies, Player.Ruby, _stageData.CostOfGH, GameUIMgr.OnYes(requestGambleHammer));
        else if (!RewardedAds.Inst.ShowRewardedAd(showResultRewardedAd)) Log.Info("##[Info] No rewarded ad can be shown.");
    }

    void showResultRewardedAd(short result) { if (result == Rewarded) requestGambleHammer(); }

    void requestGambleHammer()
    {
        if (_isOnClick_GambleHammer) return;
        var request = new Req_GambleHammer_Use { mStageID = Player.GetCurrSpot()!.StageID, mUseRuby = Player.RemainGambleCount < 1 ? _stageData.CostOfGH : 0 };
        foreach (var item in ListAddItem)
            if (Data.GetItemData(item.mID) is { ItemType: not (ITEMTYPE.NONE or ITEMTYPE.GOLD), Index: not GoldItem })
                request.mlistMaterial.Add(new() { mItemIdx = item.mIdx, mItemCnt = item.mCnt });
        foreach (var piece in _res_ResultStage.mListAddItem_Equip) request.mlistMaterial.Add(new() { mItemIdx = piece.mIdx, mItemCnt = piece.mCnt });
        _isOnClick_GambleHammer = true;
        var reply = NetModule.GambleHammer_Use(request);
        // without an answer nobody knows who has the loot now; the title loads what there is
        if (reply is null) { Restart(); return; }
        if (!NetModule.CheckResult(reply)) { _isOnClick_GambleHammer = false; return; }
        _resGambleHammer = reply;
        _goGambleHammerBtn.SetActive(false);
        (Player.RemainGambleCount, Player.Ruby, Player.Gold) = (reply!.mRemainFreeGambleCnt, reply.mRemainRuby, reply.mRemainGold);
        foreach (var item in reply.mListRemoveItem) Player.GetItemMgr().ConsumeMaterial(item.mIdx, item.mCnt, false);
        CallLater(nameof(refreshGamblingInfo), _changeTimingGamebleRewardIcon);
        if (_goEffHammering == null) { onFinishEffect(); return; }
        if (_sortBehaviors is null)
        {
            _sortBehaviors = [.. _goEffHammering.Node.GetComponentsInChildren<UISortBehavior>(includeInactive: true)];
            foreach (var effect in _sortBehaviors) effect.SetTargetWidgetWithPanel(Node.GetComponent<Panel>());
        }
        _goEffHammering.Play(onFinishEffect);
    }

    void onFinishEffect() => _isOnClick_GambleHammer = false;

    void refreshGamblingInfo()
    {
        var won = _resGambleHammer!;
        int shown = _listRewardItem!.Count(icon => icon.Node.ActiveSelf);
        foreach (var icon in _listRewardItem!) if (icon.Node.GetComponent<Sprite>() is { } staked) staked.Alpha = .3f;
        List<int> items = [.. won.mListAddItem_Equip.Select(piece => piece.mID), .. won.mListAddItem.Select(item => item.mID)];
        GlobalFunction.ShowRewardItemList(MostIcons, _gridRewardItemIcon.Node, ref _listRewardItem, shown,
            Player.GetItemMgr().ItemVersion, won.mListAddItem_Equip, won.mListAddItem, won.mListNewMask, 0, 0);
        _gridRewardItemIcon.Reposition();
        StartRoutine(DropLoot(shown, items));
    }
}
