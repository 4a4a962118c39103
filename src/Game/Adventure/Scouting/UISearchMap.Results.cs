/*
 * Takes in scouts who are back and shows their finds one at a time. GetSearchResultByNetModule
 * checks for room, netModuleBySearchResult confirms the trips with the server, books gold, rubies
 * and items, and lets the hunters rest. ShowRewardPanel then takes finds off the list until
 * Prepare can show one. Either button of the panel moves on to the next find, and when none is
 * left the regions are asked for anew.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;
using static Brightmere.Game.UISearchMapAreaBoard;

namespace Brightmere.Game;

// Who comes home is welcomed, and shows what he has found. Some finds lead on to another window.
public sealed partial class UISearchMap
{
    const int AWarband = 112065, AQuest = 112082, AChest = 112063, APearlChest = 112062, AMerchant = 112064;
    const int AMine = 112066, AGuardedMine = 112067;
    const int SomeGold = 112071, SomeRubies = 112070, AnItem = 112068, OnlyAWalk = 112077;
    const int ToWarband = 112074, ToQuest = 112083, ToChests = 112072, ToMerchant = 112073;
    const int ToMine = 112075, ToPlunder = 112076;

    /// <summary>
    /// The trips to be confirmed, kept here while the player is asked about goods that are full.
    /// </summary>
    List<SearchMap_Dispatch_Result> _listDispatchResult = [];
    /// <summary>What the player hasn't been shown yet.</summary>
    List<SearchMap_Result> _listSearchResult = [];
    int _questID;
    bool _isCorpsBattle;
    string _popupClassName = "";
    UIGameItemSimpleIconInfo? _rewardIcon;

    Node _goReward = null!, _goOneButton = null!, _goTwoButtons = null!;
    Node _goRewardCorpsBattle = null!, _goRewardContent = null!, _goRewardMine = null!, _goRewardItem = null!;
    Label? _lblContentsDetailInfo, _lblBtnOpenPopup;
    Sprite _sprRewardContent = null!, _sprRewardContentBG = null!, _sprRewardMine = null!;

    /// <summary>
    /// A board is COMPLETE only while it holds a trip, so none of these is null.
    /// </summary>
    void OnClick_AllComplete() =>
        GetSearchResultByNetModule([.. from board in _areaBoards
            where board.GetSearchStatus() == STATUS_TYPE.COMPLETE select board.GetDisPatchInfo()!]);

    /// <summary>Welcomes scouts, as long as there is room for what they carry.</summary>
    public void GetSearchResultByNetModule(List<SearchMap_Dispatch_Result> listDispatch)
    {
        if (listDispatch.Count == 0 || Player.GetItemMgr().CheckInventoryFullByAddCount(listDispatch.Count - 1)) return;
        _listDispatchResult = listDispatch;
        // When this returns true the request isn't sent now; it goes out from deleCheckFullGoods
        // if the player answers YES.
        if (!GlobalFunction.CheckFullGoodsByContentAction(deleCheckFullGoods, REWARDTYPE.GOLD, REWARDTYPE.RUBY))
            netModuleBySearchResult();
    }

    void deleCheckFullGoods(MSGBOX_RESULT result) { if (result == MSGBOX_RESULT.YES) netModuleBySearchResult(); }

    void netModuleBySearchResult()
    {
        var reply = NetModule.SearchMap_ConfirmResult(_listDispatchResult.ConvertAll(trip => trip.mSearchMapIdx));
        if (!NetModule.CheckResult(reply)) { Close(); return; }
        (Player.Gold, Player.Ruby) = (reply!.mRemainGold, reply.mRemainRuby);
        var bag = Player.GetItemMgr();
        // the reply doesn't tell the bag's version
        bag.AddListItem(bag.ItemVersion, reply.mListAddItem_Equip, reply.mListAddItem, reply.mNewMask);
        // Everybody is moved back before the list is sorted and drawn, so that is done once for
        // all trips.
        foreach (var trip in _listDispatchResult) LetRest(trip);
        sortFriendList();
        ShowHunters();
        ShowRewardPanel(reply.mListSearchResult);
    }

    void LetRest(SearchMap_Dispatch_Result trip)
    {
        // own heroes come back under the player's number
        var own = DataMgr.Inst.GetPCData(trip.mCharID)?.CharacterClass ?? CHARACTERCLASS.NONE;
        // The player's number would fit none of the own heroes in the list. It is turned into the
        // number by class that createUserInfo gave them.
        long key = trip.mSearchUserIdx != Player.UserIdx ? trip.mSearchUserIdx
            : GlobalFunction.GetMyUserIndexBySecondClass(own);
        // If he isn't among those who are out, there is nobody to lay to rest.
        if (_listHuntersBySearching.Find(hunter => hunter.Info.mUserIdx == key) is not { } hunter) return;
        (hunter.UserStatus, hunter.IsSelect) = ((byte)HUNTERSTATUS.REST, false);
        // The table's value times 60: 30 gives 1800, which OnUpdate then counts down by the clock.
        hunter.mRemainRestTime = (int)(DataMgr.Inst.GetFormulaValue(FORMULA.SEARCH_BREAKTIME) * 60);
        // He has to change lists, because OnUpdate counts rests only in _listHunters.
        _listHuntersBySearching.Remove(hunter);
        _listHunters.Add(hunter);
    }

    /// <summary>
    /// Shows the first find of the list that it knows how to show; after the last one the regions are laid out again.
    /// </summary>
    void ShowRewardPanel(List<SearchMap_Result> list)
    {
        // The list itself is kept, not a copy, so what is removed below is gone for the next call,
        // which goes on where this one stopped.
        _listSearchResult = list;
        while (list.Count > 0)
        {
            var find = list[0];
            // Taken off before Prepare, so a find that can't be shown is skipped and the loop
            // still comes to its end.
            list.RemoveAt(0);
            if (!Prepare(find)) continue;
            _goReward.SetActive(true);
            if ((ScoutFind)find.mSearchResultType is ScoutFind.Chest or ScoutFind.PearlChest)
                AudioMgr.Inst.PlayOnScreen("chest");
            else AudioMgr.Inst.PlayFind(2);
            return;
        }
        RefreshOrClose();
    }

    bool Prepare(SearchMap_Result find)
    {
        // All finds share one panel, so what the last one switched on is switched off before the
        // next is laid out.
        foreach (var part in (Node[])[_goRewardCorpsBattle, _goRewardContent, _goRewardMine, _goRewardItem])
            part.SetActive(false);
        _sprRewardContentBG.Node.SetActive(false);
        (_questID, _isCorpsBattle, _popupClassName) = (0, false, "");
        // The text for the button that leads on. If it stays 0 there is nowhere to go, and the
        // panel has the single button.
        int leadsTo = 0;
        string detail;
        switch ((ScoutFind)find.mSearchResultType)
        {
            case ScoutFind.Warband:
                (Player.TicketCropsBattle, _isCorpsBattle) = (find.mAddCorpsBattleTicket, true);
                _goRewardCorpsBattle.SetActive(true);
                (detail, leadsTo, _popupClassName) = (Words.Of(AWarband), ToWarband, nameof(UICorpsBattle));
                break;
            case ScoutFind.Quest:
                // A quest without objectives is refused, since OnClick_RewardOpenPopup reads the
                // first one.
                if (DataMgr.Inst.GetQuestData(find.mItemID) is not { StructOBJECTIVE.Length: > 0 } quest) return false;
                _questID = quest.Index;
                ShowContent("npc", DataMgr.Inst.GetCityNPCData(quest.WhoisNPCOfferer) is { } who
                    ? "face_" + who.ImageIndex : "");
                _sprRewardContentBG.Node.SetActive(true);
                (detail, leadsTo, _popupClassName) = (Words.Of(AQuest), ToQuest, nameof(UIPopupQuestAccept));
                break;
            case ScoutFind.Chest or ScoutFind.PearlChest:
                bool pearl = find.mSearchResultType == (byte)ScoutFind.PearlChest;
                // The state of the chests that LobbyMgr holds dates from before this find, so it
                // is dropped.
                LobbyMgr.Inst.Res_Chestbox_ViewStatusInfo = null;
                ShowContent("main", pearl ? "chest_good" : "chest_bad");
                (detail, leadsTo, _popupClassName) =
                    (Words.Of(pearl ? APearlChest : AChest), ToChests, nameof(UIChestbox));
                break;
            case ScoutFind.Merchant:
                ShowContent("main", "icon_lobby_wandershop");
                (detail, leadsTo, _popupClassName) = (Words.Of(AMerchant), ToMerchant, nameof(UIPopupWanderMerchant));
                break;
            case ScoutFind.Mine or ScoutFind.Plunder:
                bool guarded = find.mSearchResultType == (byte)ScoutFind.Plunder;
                // Dropped for the same reason as the state of the chests.
                LobbyMgr.Inst.Res_Mine_GetList = null;
                _goRewardMine.SetActive(true);
                _sprRewardMine.Art = guarded ? "mine_attack" : "mine_empty";
                (detail, leadsTo, _popupClassName) =
                    (Words.Of(guarded ? AGuardedMine : AMine), guarded ? ToPlunder : ToMine, nameof(UIPopupMine));
                break;
            case ScoutFind.Nothing or ScoutFind.NothingAtAll: detail = Words.Of(OnlyAWalk); break;
            case ScoutFind.Gold:
                // The icon gets a count of 0, because the amount stands in the text below it; an
                // item gets its amount on the icon.
                ShowIcon(REWARDTYPE.GOLD, 0, 0);
                detail = Words.Format(SomeGold, Words.Amount(find.mAmount));
                break;
            case ScoutFind.Ruby:
                ShowIcon(REWARDTYPE.RUBY, 0, 0);
                detail = Words.Format(SomeRubies, Words.Amount(find.mAmount));
                break;
            case ScoutFind.Item:
                ShowIcon(REWARDTYPE.ITEM, find.mAmount, find.mItemID);
                detail = Words.Format(AnItem, Words.Of(DataMgr.Inst.GetItemData(find.mItemID)?.StringIndex ?? 0));
                break;
            default:
                Log.Warning($"##[Warning] Unknown find of a scout : {find.mSearchResultType}");
                // ShowRewardPanel goes on to the next find.
                return false;
        }
        _lblContentsDetailInfo.Write(detail);
        _lblBtnOpenPopup.Write(Words.Of(leadsTo));
        _goTwoButtons.SetActive(leadsTo != 0);
        _goOneButton.SetActive(leadsTo == 0);
        return true;
    }

    void ShowContent(string atlas, string sprite)
    {
        _goRewardContent.SetActive(true);
        GameUIMgr.Inst.SetItemIcon(atlas, sprite, _sprRewardContent);
    }

    void ShowIcon(REWARDTYPE type, int count, int item)
    {
        _goRewardItem.SetActive(true);
        // Handed over by ref, so an icon made in one call can be kept for the next.
        GlobalFunction.ShowRewardItem(_goRewardItem, ref _rewardIcon, type, count, 0, item);
    }

    /// <summary>
    /// Leaving the screen while the panel is open comes here too, so no find is passed over unseen.
    /// </summary>
    void OnClick_RewardConfirm()
    {
        _goReward.SetActive(false);
        ShowRewardPanel(_listSearchResult);
    }

    /// <summary>Leads to what was found. The next find waits here meanwhile.</summary>
    void OnClick_RewardOpenPopup()
    {
        _goReward.SetActive(false);
        // Copied first, because ShowRewardPanel prepares the next find and overwrites these
        // fields. With a quest followed by a chest, the button would otherwise open the chests.
        var (popup, quest, warband) = (_popupClassName, DataMgr.Inst.GetQuestData(_questID), _isCorpsBattle);
        ShowRewardPanel(_listSearchResult);
        // Only a quest sets _questID. Its window needs the offer and the spot of the first
        // objective, a warband's the tab to open, the others nothing.
        if (quest is not null)
        {
            var offer = new QuestInfo_Client { Info = new() { mQuestID = quest.Index }, Data = quest };
            LobbyMgr.Inst.Enter(popup, [offer, quest.StructOBJECTIVE[0].ObjectiveSpotIndex]);
        }
        else LobbyMgr.Inst.Enter(popup, warband ? [UICorpsBattle.TabType.TAB_Summon] : []);
    }
}
