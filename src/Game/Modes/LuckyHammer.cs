using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Rules;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The lucky hammer: the loot is staked for something else, once after each battle.</summary>
public sealed class LuckyHammer : Component
{
    const int AskStake = 116012, AskFilm = 116013, NoRubies = 108073, FreeStrikes = 116011, FurtherOn = 106046;
    /// <summary>Seconds from the blow to the new rewards.</summary>
    const float ChangeTiming = 0.8f;

    Node _goGambleHammerBtn = null!;
    Node? _goGambleAds, _goGambleHammerBtnLock;
    Label? _lblGambleHammerCount;
    ExUIEffect? _goEffHammering;
    ResultLoot _loot = null!;
    StageData _stageData = null!;
    bool _adForFree;
    Res_GambleHammer_Use? _resGambleHammer;
    /// <summary>From the request until the hammer has come down.</summary>
    bool _isOnClick_GambleHammer;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    static bool IsFree => Player.RemainGambleCount > 0;
    bool NeedsFilm => IsFree == _adForFree;

    /// <summary>The loot is staked, or the advertisement for it is on the screen: nobody goes on meanwhile.</summary>
    public bool IsGambling => _isOnClick_GambleHammer || RewardedAds.Inst.ResultReward == 0;
    public bool IsOffered => _goGambleHammerBtn.ActiveSelf;

    /// <summary>
    /// Offers a strike where the stage has one and there is anything to stake. An advertisement comes either before the
    /// day's free strikes or before those that cost rubies.
    /// </summary>
    internal void Offer(StageData stage, ResultLoot loot, bool adForFree)
    {
        (_stageData, _loot, _adForFree) = (stage, loot, adForFree);
        bool hasStake = loot.Pieces.Count > 0 || loot.ListAddItem.Exists(item => item.mID != Ids.Gold);
        _goGambleHammerBtn.SetActive(stage.EnableGH && hasStake);
        if (!IsOffered) return;
        bool locked = GlobalFunction.IsLockContent(FORMULA.OPEN_GAMBLEHAMMER);
        _goGambleHammerBtnLock.Show(locked);
        if (!locked) refreshGambleCount();
    }

    void refreshGambleCount()
    {
        if (NetModule.GambleHammer_GetInfo() is { mResult: ERR_ID.ERR_OK } info)
            Player.RemainGambleCount = info.mRemainGambleCnt;
        // nobody counts what costs an advertisement
        if (_lblGambleHammerCount != null) _lblGambleHammerCount.Enabled = IsFree && !_adForFree;
        var (left, most) = (Words.Amount(Player.RemainGambleCount), Words.Amount(Player.GambleHammer_DailyLimit));
        _lblGambleHammerCount.Write(Words.Format(FreeStrikes, left, most));
        _goGambleAds.Show(NeedsFilm);
    }

    void OnClick_GambleHammerBtnLock() => GameUIMgr.Inst.Refuse(FurtherOn);

    void OnClick_GambleHammer()
    {
        if (_isOnClick_GambleHammer) return;
        string question = Losses.Ask(Words.Of(AskStake), Stake);
        if (IsFree && NeedsFilm) GameUIMgr.Inst.ShowMsgBoxAds(question, GameUIMgr.OnYes(Watch));
        else if (IsFree)
            GameUIMgr.Inst.ShowMessageBox(question, MODAL_TYPE.YESNO, GameUIMgr.OnYes(requestGambleHammer), false);
        else if (Player.Ruby < _stageData.CostOfGH) GameUIMgr.Inst.Refuse(NoRubies);
        else GameUIMgr.Inst.ShowMsgBoxRuby(question, Player.Ruby, _stageData.CostOfGH, GameUIMgr.OnYes(Pay));
    }

    void Pay()
    {
        if (NeedsFilm) GameUIMgr.Inst.ShowMsgBoxAds(AskFilm, GameUIMgr.OnYes(Watch)); else requestGambleHammer();
    }

    void Watch() => RewardedAds.Inst.Watch(requestGambleHammer);

    /// <summary>All that the battle has left in the bag, with the amounts gained.</summary>
    IEnumerable<(BaseItem_Client Item, int Count)> Stake =>
        from found in _loot.ListAddItem.Concat(_loot.Pieces)
        let item = Player.GetItemMgr().GetBaseItemClientByItemIdx(found.mIdx)
        where item is not null
        select (item, (int)found.mCnt);

    void requestGambleHammer()
    {
        if (_isOnClick_GambleHammer) return;
        int price = IsFree ? 0 : _stageData.CostOfGH;
        var request = new Req_GambleHammer_Use { mStageID = _stageData.Index, mUseRuby = price };
        foreach (var (item, count) in Stake)
            request.mlistMaterial.Add(new() { mItemIdx = item.ItemIdx, mItemCnt = (short)count });
        _isOnClick_GambleHammer = true;
        var reply = NetModule.GambleHammer_Use(request);
        // without an answer nobody knows who has the loot now
        if (reply is null) { StageResult.Restart(); return; }
        if (!NetModule.CheckResult(reply)) { _isOnClick_GambleHammer = false; return; }
        _resGambleHammer = reply;
        _goGambleHammerBtn.SetActive(false);
        Player.RemainGambleCount = reply!.mRemainFreeGambleCnt;
        (Player.Ruby, Player.Gold) = (reply.mRemainRuby, reply.mRemainGold);
        foreach (var item in reply.mListRemoveItem) Player.GetItemMgr().ConsumeMaterial(item.mIdx, item.mCnt, false);
        CallLater(nameof(refreshGamblingInfo), ChangeTiming);
        if (_goEffHammering == null) onFinishEffect(); else _goEffHammering.Play(onFinishEffect);
    }

    void onFinishEffect() => _isOnClick_GambleHammer = false;
    void refreshGamblingInfo() => _loot.Replace(_resGambleHammer!);
}
