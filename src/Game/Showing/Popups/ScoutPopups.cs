/*
 * Registers the scouting and chest popups at different moments of a trip. SetOut prepares road and
 * friends, Send starts the trips, and the time passed afterwards decides what the popup shows;
 * SendAndBringHome also confirms the results. FindChests repeats trips until there are chests to
 * show.
 */
using Brightmere.GameData;
using quorvane_netmodule;
using static Brightmere.Game.GuestScouts;

namespace Brightmere.Game;

/// <summary>Scouts before, on and after their way, each kind of find, and the chests.</summary>
sealed class ScoutPopups : PopupShows
{
    protected override void Register()
    {
        Add("search", () => { FindChests(); Open(nameof(UIPopupSearch)); });
        Add("scouting-early", () => Open(nameof(UISearchMap)));
        Add("scouting", () => { SetOut(); Open(nameof(UISearchMap)); });
        Add("scouting-out", () => { SetOut(); Send(); LobbyShow.Pass(HalfAnHour); Open(nameof(UISearchMap)); });
        // Three hours pass, but the results aren't confirmed, so they still wait when the popup
        // opens.
        Add("scouting-back", () => { SetOut(); Send(); LobbyShow.Pass(6 * HalfAnHour); Open(nameof(UISearchMap)); });
        Add("scouting-rest", () => { SetOut(); SendAndBringHome(); Open(nameof(UISearchMap)); });
        // The popup must be open before ShowFinds, which sends it a message.
        Add("scouting-finds", () => { SetOut(); Open(nameof(UISearchMap)); ShowFinds(); });
        Add("chests-none", () => Open(nameof(UIChestbox)));
        Add("chests", () => { FindChests(); Open(nameof(UIChestbox)); });
        Add("chests-opening", () =>
        {
            FindChests();
            Assign(0, Ids.PearlChest);
            // Four and a half hours lie between the two assignments, so the chests are at
            // different points of their opening.
            LobbyShow.Pass(9 * HalfAnHour);
            Assign(1, Ids.DriftwoodChest);
            Open(nameof(UIChestbox));
        });
    }

    static void Assign(byte slot, int chest) => NetModule.Chestbox_Assign(slot, chest);

    static void FindChests()
    {
        SetOut();
        // One chest isn't enough, since "chests-opening" fills two slots; the list itself is
        // thrown away and only the wait matters.
        Until(() => NetModule.Chestbox_ViewStatusInfo()!.mChestItemList is { Count: > 1 } both ? both : null);
    }

    /// <summary>One find of each kind, as if all had come home at once.</summary>
    static void ShowFinds()
    {
        // A find of the kind Quest needs the index of a search quest as its item, while the other
        // kinds share the first material.
        int quest = DataMgr.Inst.GetQuestData().First(row => row.QuestGrade == QUESTGRADE.SEARCH).Index;
        int item = DataMgr.Inst._materialItemDataTable[0].Index;
        List<SearchMap_Result> finds =
        [
            .. Enum.GetValues<ScoutFind>().Select(kind => new SearchMap_Result
            {
                mSearchResultType = (byte)kind, mItemID = kind == ScoutFind.Quest ? quest : item,
                mAmount = 12_345, mAddCorpsBattleTicket = 3
            })
        ];
        // The finds are made up here and handed straight to the popup, with no trip behind them.
        LobbyMgr.Inst.SendMessageToPopup(nameof(UISearchMap), "ShowRewardPanel", finds);
    }
}
