/*
 * Opens the lobby's popups in turn, lays another one on top while purse, bag and mail change, and
 * compares what the popup beneath shows afterwards with what it shows when opened anew. Open
 * brings up a show, Check makes the comparison with Choose, GoShopping and Read, and differences
 * are gathered in faults, so that one run reports them together. Popups without a show come from
 * Others, and at the end the template directory is searched for names that neither path has met.
 * The lobby and the player are shared, so what GoShopping buys is still there for the popups
 * checked later.
 */
using System.Runtime.CompilerServices;
using Brightmere.Engine;
using Brightmere.GameData;
using quorvane_netmodule;
using Brightmere.Widgets;

namespace Brightmere.Game.Tests;

/// <summary>Every window of the lobby, in the situations in which it is shown to developers, and the others one by one:
/// what another one above it has changed is there when that closes.</summary>
public sealed class ComingBackTests : GameTest
{
    /// <summary>They tell what has happened, or do something when they open.</summary>
    static readonly HashSet<string> passing =
    [
        nameof(UIArenaSearching), nameof(UIArenaSingleReady), nameof(UICorpsBattleReward), nameof(UIPopupAutoEquip),
        nameof(UIPopupEquipItemSuccess), nameof(UIPopupEventAttend), nameof(UIPopupEventAttendReturn),
        nameof(UIPopupEventAttendWeekly), nameof(UIPopupItemAutoChange), nameof(UIPopupMinePlunderStart),
        nameof(UIPopupQuestClear), nameof(UIPopupShopGachaItemOpen), nameof(UIPopupVIPLevelUp)
    ];

    /// <summary>A sword of four stars, and what grows equipment, skills and masks.</summary>
    static readonly int[] wares = [4, 8, 9, 10, ForgePopups.Spirits, ForgePopups.Shards];

    /// <summary>
    /// GoShopping swaps the purse between these two amounts, so the money on show differs from one
    /// visit to the next.
    /// </summary>
    const int Little = 3, Plenty = 99_000;

    /// <summary>
    /// Check, Read and the search through the templates add to it; the tests assert on it only at
    /// their end.
    /// </summary>
    readonly List<string> faults = [];
    /// <summary>
    /// Node names of popups met so far. A popup that appears in several shows is checked only at
    /// the first.
    /// </summary>
    readonly HashSet<string> seen = [];

    static LobbyMgr Lobby => LobbyMgr.Inst;
    static UserInfo Player => GameMgr.Inst.UserInfo;
    static ItemMgr Bag => Player.GetItemMgr();

    /// <summary>
    /// Closed popups and those inside another popup don't count; of the rest the one whose first
    /// panel lies highest wins. It is null when nothing is open.
    /// </summary>
    static BasePopup? Top => UIRoot.All[^1].Node.GetComponentsInChildren<BasePopup>()
        .FindAll(popup => !popup.IsClosed && popup.ParentPopup == null)
        .MaxBy(popup => popup.CachedChildUIPanels[0].Depth);

    public ComingBackTests()
    {
        OpenContent(draws: true);
        Assert.True(DataMgr.Inst.DataLoad());
        (StageShow.Class, StageShow.Level) = (CHARACTERCLASS.LAMBAST, 0); // whoever fought in another test
        PopupShows.RegisterAll();
    }

    /// <summary>
    /// A month without a picture or text leaves Read's result empty and fails at once, while a
    /// sprite that doesn't exist is only noted in faults, which is why that is asserted too.
    /// </summary>
    [Fact]
    public void The_month_s_offer_has_its_picture_in_every_month()
    {
        const string offer = nameof(UIPopupShopLimitedMonthly);
        Open("popups/offer-month");
        for (int month = 1; month <= 12; month++)
        {
            Lobby.CloseAllPopup();
            // The popup's name is also the key that remembers it was shown; without deleting it
            // the offer could stay away in the next round.
            Preferences.Delete(offer);
            Clock.Begin(new(2026, month, 5, 12, 0, 0, DateTimeKind.Local));
            Lobby.OpenUIPopup(offer, []);
            Frames(2);
            Assert.NotEmpty(Read(Top!));
        }
        Assert.Empty(faults);
    }

    [Fact]
    public void A_window_shows_what_is_true_when_it_comes_back_on_top()
    {
        foreach (string show in Showcase.Names.Where(name => name.StartsWith("popups/")).ToArray())
        {
            Open(show);
            // The name goes into seen before passing is asked, so a popup that only passes is
            // recorded as well, but not checked.
            if (Top is { } popup && seen.Add(popup.Node.Name) && !passing.Contains(popup.Node.Name)) Check(popup);
        }
        // Others reads the bag and the hero of the player who is loaded now, so a show is opened
        // first and its popups are cleared away.
        Open("popups/bag");
        Lobby.CloseAllPopup();
        foreach (var (name, parameters) in Others())
        {
            seen.Add(name);
            Lobby.OpenUIPopup(name, parameters);
            Frames(90);
            // A popup that opens but has another one above it is reported as not opening, since
            // Top then has a different name.
            if (Top is { } popup && popup.Node.Name == name) Check(popup);
            else faults.Add($"{name} doesn't open");
            Lobby.CloseAllPopup();
        }
        // A new template fails here until a show opens it, Others lists it or passing names it.
        string templates = Path.Combine(ContentTests.Root, "content/resources/UI/Lobby/Popup");
        faults.AddRange(Directory.GetFiles(templates, "*.xml").Select(path => Path.GetFileNameWithoutExtension(path))
            .Where(name => !seen.Contains(name) && !passing.Contains(name))
            .Select(name => $"{name} was never opened here"));
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>
    /// Parameters are matched by position and taken from the player's present belongings: at least
    /// one stone, two masks, a weapon in hand and two costumes for the class are needed, or this
    /// throws.
    /// </summary>
    static (string, object[])[] Others()
    {
        var stones = Bag.GetMaterialItemList(ITEMTYPE.ENHANCESTONE, 0, GlobalConst.MaxStarGrade)[0];
        var (mask, other) = (Bag.GetMaskItemList()[0], Bag.GetMaskItemList()[1]);
        var costumes = DataMgr.Inst.GetCostumeDataListSelectClass(Player.ActiveCharacterClass);
        return
        [
            (nameof(UIPopupAdventure), []), (nameof(UIPopupAlbum), []), (nameof(UIPopupSet), []),
            (nameof(UIPopupSelectLanguage), []), (nameof(UIPopupWorldMap), []), (nameof(UIPopupInspect), []),
            (nameof(UIPopupStarPointReward), []),
            (nameof(UIPopupCharDetailInfo), [Player.ActiveCharacterSlot!, Player.GetName()]),
            (nameof(UIPopupItemSell), [stones]), (nameof(UIPopupItemDetailInfo), [stones]),
            (nameof(UIPopupItemSellReward), [5]),
            (nameof(UIPopupItemAutoSell), [InventoryTabType.Weapon, ITEMTYPE.Max, 0L, null!]),
            (nameof(UIPopupMaterialAutoSelect), [InventoryTabType.Weapon, ITEMTYPE.EQUIPMENT, 0L, null!]),
            (nameof(UIPopupEquipItemSimpleInfo), [Bag.GetEquippedItemClientBy(MINORPARTS.WEAPON)!]),
            (nameof(UIPopupMaskItemInfo), [mask, true, true]), (nameof(UIPopupMaskItemInfoEquip), [mask, true, true]),
            (nameof(UIPopupMaskItemCompare), [mask, other]),
            (nameof(UIPopupCostumeCompare), [costumes[0], costumes[1]])
        ];
    }

    static void Open(string show)
    {
        Showcase.Open(show);
        RunUntil(() => LobbyMgr.Current is { IsComplete: true }, show);
        GameUIMgr.Inst.FinishAllLessons();
        Frames(90);
    }

    /// <summary>
    /// Goes through twice, first as the popup opens and then with other tabs and scroll places
    /// chosen. The same reference is read after closing and reopening, so the comparison rests on
    /// the lobby using that object again.
    /// </summary>
    void Check(BasePopup popup)
    {
        var (name, parameters) = (popup.Node.Name, popup.OpenedWith);
        foreach (bool chosen in (bool[])[false, true])
        {
            if (chosen) Choose(popup);
            // The shop can't be laid over itself, so the post takes its place there.
            GoShopping(popup is UIPopupShop ? nameof(UIPopupPost) : nameof(UIPopupShop));
            var back = Read(popup);
            Lobby.CloseAllPopup();
            // an offer shows only once a day
            foreach (string gate in (string[])[name, $"{name}-0", $"{name}-1"]) Preferences.Delete(gate);
            Lobby.OpenUIPopup(name, parameters);
            Frames(90);
            // The choice is repeated so that both readings are of the same tab and the same place
            // in the list.
            if (chosen) Choose(popup);
            var anew = Read(popup);
            // A third reading tells stale values from those that run by themselves, such as a
            // countdown.
            Frames(120);
            var running = Read(popup);
            // With '3' on coming back and '99000' both anew and later, a fault is noted. With
            // '0:59' anew and '0:57' later the place is skipped. A place found on one side only
            // counts as null on the other.
            foreach (string place in back.Keys.Union(anew.Keys))
            {
                string? then = back.GetValueOrDefault(place), now = anew.GetValueOrDefault(place);
                if (then != now && now == running.GetValueOrDefault(place))
                    faults.Add($"{name}{(chosen ? ", chosen" : "")}: '{then}' in place of '{now}' at {place}");
            }
        }
    }

    /// <summary>The last tab of each choice, and a place further down in each list.</summary>
    static void Choose(BasePopup popup)
    {
        foreach (var tabs in popup.Node.GetComponentsInChildren<Toggle>().Where(tab => tab.Group != "")
            .GroupBy(tab => tab.Group).ToArray())
        {
            var last = tabs.Last();
            last.Value = true;
            last.Clicked.Invoke();
        }
        if (popup is UIPopupMask) popup.Node.Send("selectedMaskItem", 2);
        Frames(30);
        foreach (var list in popup.Node.GetComponentsInChildren<ScrollView>())
        {
            // A list shorter than the step is pulled back within its bounds at once.
            list.MoveRelative(new(0, 150, 0));
            list.RestrictWithinBounds(instant: true);
        }
        Frames(30);
    }

    /// <summary>Purse, bag, shards, spirits, mail and goals are others afterwards.</summary>
    static void GoShopping(string above)
    {
        Lobby.OpenUIPopup(above, []);
        Frames(10);
        foreach (int box in wares) ForgePopups.Buy(box);
        // Takes the first letter whose gift is still waiting; without one, or when the server
        // refuses, the bag stays as it is.
        if (NetModule.GetListSystemByPost(1)?.mListPost.Find(letter => letter.mTakeItem == 0) is { } letter
            && NetModule.ReceiveGiftByPost([letter.mPostIdx]) is { mResult: 0 } gift)
        {
            Player.TakeMoney(gift);
            Player.Take(gift);
        }
        // One finished goal of kind 0 and one of kind 1 are cashed in, if there are any.
        for (byte kind = 0; kind < 2; kind++)
            if (NetModule.GetMission_GetList(new() { mType = kind })?.mMissionList
                .Find(goal => goal.mReward == (byte)MISSIONREWARDSTATE.ENABLE) is { } goal)
                Player.Take(NetModule.GetMission_Reward(goal.mMissionID)!);
        // rich and poor by turns
        int purse = Player.FriendPoint == Little ? Plenty : Little;
        (Player.Gold, Player.Ruby, Player.Topaz) = (purse, purse, purse);
        (Player.FriendPoint, Player.Stamina) = (purse, purse);
        // whoever closes the bag has seen what was new
        UIBadgeMgr.Inst.ClearNewItemAll();
        GameMgr.Inst.ClearAquiredNewEquipItemList();
        Lobby.CloseUIPopup(above);
        // The popup beneath has this single frame to catch up before Check reads it.
        Frames(1);
    }

    /// <summary>All texts and pictures on show, by where they stand.</summary>
    Dictionary<string, string> Read(BasePopup popup)
    {
        var shown = new Dictionary<string, string>();
        foreach (var widget in popup.Node.GetComponentsInChildren<Widget>())
        {
            // A picture is known by the identity of its image object, so the same image loaded a
            // second time counts as a change.
            string? content = widget switch
            {
                Label label => label.Text,
                Picture { Image: { } image } => $"{RuntimeHelpers.GetHashCode(image)}",
                Sprite sprite => sprite.Art,
                _ => null
            };
            if (string.IsNullOrEmpty(content)) continue;
            if (widget is Sprite && Interface.Sprites.FindIfAny(content) is null)
                faults.Add($"{popup.Node.Name}: there is no sprite {content}");
            string place = widget.Node.Name;
            // Climbs up to and including the popup's own node, which gives paths like
            // 'UIPopupShop/list/price'.
            for (var node = widget.Node.Parent; node != null && node != popup.Node.Parent; node = node.Parent)
                place = $"{node.Name}/{place}";
            string first = place;
            // Widgets with the same path get '#2', '#3' and so on in tree order, so one more entry
            // in front shifts the contents of those behind it.
            for (int twin = 2; !shown.TryAdd(place, content); twin++) place = $"{first}#{twin}";
        }
        return shown;
    }
}
