/*
 * Checks how the lobby stacks popups: their depths, the callbacks they receive, and what happens
 * to menus, music and currency meanwhile. The constructor writes a one-panel layout for each of
 * three test popups into a temporary folder, mounts it and only then enters the lobby. The popups
 * note each callback in the static list Told, which the helper of the same name reads and empties,
 * so every check sees only what came since the last one. Parameters given to Open reach Init and
 * decide how a popup behaves.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;
using Brightmere.Widgets;

namespace Brightmere.Game.Tests;

/// <summary>Tells what the lobby does with it.</summary>
public class StackPopup : BasePopup
{
    /// <summary>
    /// Static and so shared by the three popups and by successive tests; the constructor empties it
    /// after entering the lobby.
    /// </summary>
    public static readonly List<string> Told = [];
    public override bool Init(object[] paramList)
    {
        // Only a first parameter "window" makes this false; an empty list gives true. The single
        // parameter "refuse" makes Init return false.
        _isFakePage = paramList is not ["window", ..];
        return paramList is not ["refuse"];
    }
    public override void OnTop() => Told.Add($"{GetType().Name} top");
    public override void OnBackFromTop() => Told.Add($"{GetType().Name} covered");
    public override void OnClosePopup()
    {
        Told.Add($"{GetType().Name} closed");
        base.OnClosePopup();
        // Runs after the base class has closed the popup, so a test can open another one in the
        // middle of the lobby's closing.
        Closing?.Invoke();
    }
    public static Action? Closing;
}
public sealed class StackPopupA : StackPopup;
public sealed class StackPopupB : StackPopup
{
    public override BGM_TYPE Music => BGM_TYPE.PopupArana;
    public override CURRENCY MenuCurrency => CURRENCY.TOPAZ;
}
public sealed class StackPopupC : StackPopup;

public sealed class PopupStackTests : LobbyTest
{
    const string A = nameof(StackPopupA), B = nameof(StackPopupB), C = nameof(StackPopupC);
    readonly string folder = Directory.CreateTempSubdirectory("popups").FullName;

    public PopupStackTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "UI/Lobby/Popup"));
        // The panel's own depth is 7, so a popup's place in the stack can be read from what is
        // added: 107 is 100 + 7.
        foreach (string name in new[] { A, B, C })
            File.WriteAllText(Path.Combine(folder, $"UI/Lobby/Popup/{name}.xml"),
                $"<{name} add=\"Panel\" Panel.depth=\"7\"/>");
        Resources.Mount(folder);
        Enter(SmallWorld.Swordhand);
        StackPopup.Told.Clear();
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    static int Depth(string popup) => Lobby.GetUIPopupBy(popup)!.CachedChildUIPanels[0].Depth;
    static void Open(string popup, params object[] parameters) => Lobby.OpenUIPopup(popup, parameters);
    static string Told()
    {
        // Cuts the common prefix, so "StackPopupA top" becomes "A top".
        string all = string.Join(", ", StackPopup.Told.Select(line => line["StackPopup".Length..]));
        StackPopup.Told.Clear();
        return all;
    }

    [Fact]
    public void Each_popup_has_a_band_of_its_own_and_lifts_the_top_menu_when_it_fills_the_screen()
    {
        Open(A);
        Open(B);
        Open(C, "window");
        // Each popup gets a band of 100. The top menu lies 50 above the band of the highest popup
        // that isn't a window: B has 200, hence 250, which stays below C at 300.
        Assert.Equal((107, 207, 307, 250), (Depth(A), Depth(B), Depth(C), Lobby.GetDepthByPageCityTopMenu()));
        // A popup being opened isn't told that it is on top; only the one it covers hears of it.
        Assert.Equal("A covered, B covered", Told());
        // Index 0 is the top of the stack, and an index past the bottom gives an empty string.
        Assert.Equal((C, A, ""), (Lobby.GetPopupTypeByStackPopupIndex(0), Lobby.GetPopupTypeByStackPopupIndex(2),
            Lobby.GetPopupTypeByStackPopupIndex(3)));

        Lobby.CloseUIPopup(A);
        // Closing A takes down all that lies above it, from the top. B and A are each told that
        // they are on top before they close in their turn.
        Assert.Equal("C closed, B top, B closed, A top, A closed", Told());
        Assert.Equal((7, 50, false), (Depth(A), Lobby.GetDepthByPageCityTopMenu(), Lobby.IsExistOpenPopup()));

        Open(C, "window");
        Open(A);
        Lobby.CloseUIPopup(A);
        Assert.Equal((107, 50), (Depth(C), Lobby.GetDepthByPageCityTopMenu()));
    }

    [Fact]
    public void The_menus_make_room_for_windows_and_come_back()
    {
        static (bool, bool) Seen()
        {
            Frames(30);
            return (Shows<UICityMenu>(), Shows<UICityTopMenu>());
        }
        static bool Shows<T>() where T : BasePage =>
            Scenes.FindFirst<T>()!.Node.GetComponent<Panel>()!.FinalAlpha > .5f;
        Assert.Equal((true, true), Seen());
        Open(A, "window");
        Open(B);
        Assert.Equal((false, true), Seen());
        Lobby.CloseUIPopup(B);
        Assert.Equal((false, true), Seen());
        Lobby.CloseUIPopup(A);
        Assert.Equal((true, true), Seen());
    }

    [Fact]
    public void The_back_key_closes_children_then_popups()
    {
        Open(A);
        var a = Lobby.GetUIPopupBy(A)!;
        // A child isn't given a band of its own: it lies 50 above its parent's, so 100 + 50 + 7 =
        // 157.
        Lobby.OpenUIPopupAsChild(a, B, []);
        var child = a.Node.Parent!.GetComponentInChildren<StackPopupB>()!;
        Assert.Equal((157, false), (child.CachedChildUIPanels[0].Depth, child.IsClosed));
        Lobby.OnClick_ExitByFirstPopup();
        Assert.Equal((true, false), (child.IsClosed, a.IsClosed));
        Lobby.OnClick_ExitByFirstPopup();
        Assert.True(a.IsClosed);
    }

    [Fact]
    public void A_popup_that_is_open_already_comes_to_the_top()
    {
        Open(A);
        Open(B, "window");
        Open(A);
        // A moves up instead of being stacked twice: B sinks into the first band, and one press of
        // the back key leaves B on top.
        Assert.Equal((107, 207, 250), (Depth(B), Depth(A), Lobby.GetDepthByPageCityTopMenu()));
        Lobby.OnClick_ExitByFirstPopup();
        Assert.Equal(B, Lobby.GetPopupTypeByStackPopupIndex(0));
        Lobby.CloseAllPopup();
        Assert.False(Lobby.IsExistOpenPopup());
    }

    [Fact]
    public void What_opens_while_another_closes_lies_above_its_own_background_and_below_the_top_menu()
    {
        Open(A);
        // The callback clears itself before opening B; being static, it would otherwise run again
        // at the next closing.
        StackPopup.Closing = () => { StackPopup.Closing = null; Open(B); };
        Lobby.CloseUIPopup(A);
        var open = Lobby.GetUIPopupBy(B)!.Node.Parent!.GetComponentsInChildren<Panel>().Select(panel => panel.Depth);
        // Depths under 100 belong to what lies beneath the popups. B gets the first band although
        // A was still closing: background 100, panel 107, top menu 150.
        Assert.Equal([100, 107, 150], open.Where(depth => depth >= 100).Order());
    }

    [Fact]
    public void Its_music_and_currency_last_until_it_closes_however_that_comes()
    {
        Player.Topaz = 4321;
        // The topaz count is recognised by its text on any label, 4321 being shown as "4,321".
        static (string?, bool) Own() => (AudioMgr.Inst.CurrBGAudioClip?.AudioClipName,
            UIRoot.Current!.Node.GetComponentsInChildren<Label>().Any(label => label.Text == "4,321"));
        Open(A);
        var city = Own();
        Assert.False(city.Item2);
        Open(B);
        Open(C, "window");
        Assert.Equal(("Sound/BGM/arena", true), Own());
        // B is never closed by name here; it goes because A beneath it does, and its music and
        // currency must go as well.
        Lobby.CloseUIPopup(A);
        Assert.Equal(city, Own());
    }

    [Fact]
    public void Popups_that_refuse_or_do_not_exist_leave_nothing_behind()
    {
        Open(A, "refuse");
        Open("UIPopupOfAnotherYear");
        // The refused popup still exists, but its node is inactive and it isn't in the stack.
        Assert.False(Lobby.IsExistOpenPopup() || Lobby.GetUIPopupBy(A)!.Node.ActiveSelf);
        LobbyInfo.NextLobbyPopup = A;
        Open(B);
        // The popup that was waiting in NextLobbyPopup comes to lie beneath the one that was asked
        // for.
        Assert.Equal((B, A), (Lobby.GetPopupTypeByStackPopupIndex(0), Lobby.GetPopupTypeByStackPopupIndex(1)));
    }
}
