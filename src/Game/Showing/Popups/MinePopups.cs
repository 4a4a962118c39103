/*
 * Registers the mine popups, each after a mine has been brought into the state it shows. Find
 * sends scouts through GuestScouts until a mine of the wanted type is listed, Dig sets a friend to
 * work there, and LobbyShow.Pass lets the digging run on. Mines asks for the list again at each
 * call, so popups get the state after that time.
 */
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Mines in all their states, found by scouts who went again and again.</summary>
sealed class MinePopups : PopupShows
{
    const int Hour = 3_600_000, DigTime = 12 * Hour;

    protected override void Register()
    {
        Add("mines-none", () => Open(nameof(UIPopupMine)));
        Add("mines", () =>
        {
            Find(MINETYPE.PLUNDER);
            var found = Find(MINETYPE.EMPTY);
            Dig(found[0]);
            Open(nameof(UIPopupMine));
        });
        Add("mine-start", () => Open(nameof(UIPopupMineDefense), Find(MINETYPE.EMPTY)[0]));
        Add("mine-digging", () =>
        {
            Dig(Find(MINETYPE.EMPTY)[0]);
            // Seven of the twelve hours pass, so five are left and the mine is still listed as
            // digging.
            LobbyShow.Pass(7 * Hour);
            Open(nameof(UIPopupMineProgress), Mines(MINETYPE.DIGGING)[0]);
        });
        Add("mine-finished", () =>
        {
            Dig(Find(MINETYPE.EMPTY)[0]);
            LobbyShow.Pass(DigTime);
            Open(nameof(UIPopupMineProgress), Mines(MINETYPE.COMPLETE)[0]);
        });
        Add("mine-plunder", () => Open(nameof(UIPopupMinePlunderTarget), Find(MINETYPE.PLUNDER)[0]));
        Add("mine-plunder-one", () =>
        {
            long chance = Find(MINETYPE.PLUNDER)[0].mMineIdx;
            Open(nameof(UIMinePlunderReady), NetModule.Mine_GetPlunderList(chance)!.mlistPlunderMineInfo[0], chance);
        });
    }

    static List<MineInfo> Mines(MINETYPE type) =>
        NetModule.Mine_GetList()!.mlistMineInfo.FindAll(mine => mine.mMineType == (byte)type);
    /// <summary>
    /// Needs at least one linked friend, the last of whom digs; SetOut, called by Find, asks for
    /// those links beforehand.
    /// </summary>
    static void Dig(MineInfo mine) =>
        NetModule.Mine_DigStart(mine.mMineIdx, NetModule.Friend_GetLinkList()!.mListUserInfo[^1].mUserIdx);

    /// <summary>
    /// An empty list becomes null, which Until takes as a sign to send the scouts again.
    /// </summary>
    static List<MineInfo> Find(MINETYPE type)
    {
        GuestScouts.SetOut();
        return GuestScouts.Until(() => Mines(type) is { Count: > 0 } found ? found : null);
    }
}
