using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The lucky hammer: the loot is staked for something else, once after each battle.</summary>
public sealed class LuckyHammer : Component
{
    const int AskRubies = 116012, AskFilm = 116013, NoRubies = 108073, FreeStrikes = 116011, FurtherOn = 106046;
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
        if (IsFree) Strike();
        else if (Player.Ruby < _stageData.CostOfGH) GameUIMgr.Inst.Refuse(NoRubies);
        else GameUIMgr.Inst.ShowMsgBoxRuby(AskRubies, Player.Ruby, _stageData.CostOfGH, GameUIMgr.OnYes(Strike));
    }

    void Strike()
    {
        if (!NeedsFilm) requestGambleHammer();
        else GameUIMgr.Inst.ShowMsgBoxAds(AskFilm,
            GameUIMgr.OnYes(() => RewardedAds.Inst.Watch(requestGambleHammer)));
    }

    void requestGambleHammer()
    {
        if (_isOnClick_GambleHammer) return;
        int price = IsFree ? 0 : _stageData.CostOfGH;
        var request = new Req_GambleHammer_Use { mStageID = _stageData.Index, mUseRuby = price };
        foreach (var item in _loot.ListAddItem)
            if (item.mID != Ids.Gold
                && DataMgr.Inst.GetItemData(item.mID) is { ItemType: not (ITEMTYPE.NONE or ITEMTYPE.GOLD) })
                request.mlistMaterial.Add(new() { mItemIdx = item.mIdx, mItemCnt = item.mCnt });
        foreach (var piece in _loot.Pieces)
            request.mlistMaterial.Add(new() { mItemIdx = piece.mIdx, mItemCnt = piece.mCnt });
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
