using Brightmere.Engine;
using Brightmere.Server.Tests;

namespace Brightmere.Game.Tests;

public sealed class SelectClassTests : LobbyTest
{
    static Node Chooser => Page<UIPageSelectClass>().Node;
    // without the built content the film is over already
    static void SkipFilm() { if (Chooser.Parent!.GetComponentInChildren<MoviePlayer>() is { } film) film.Stop(); }

    [Fact]
    public void A_new_player_chooses_a_hero_and_comes_to_the_city()
    {
        Enter(0);
        Assert.True(Shows<UIPageSelectClass>());
        Assert.False(Lobby.IsComplete);
        SkipFilm();
        Assert.False(Chooser.FindDeep("block")!.ActiveSelf);
        Chooser.Send("OnClickReaper");
        Chooser.Send("OnClick_SelectClass");
        Assert.Equal((SmallWorld.Scythehand, false), (Player.ActiveCharacterID, PrefsMgr.Inst.IsFirstSelectClass()));
        for (int i = 0; i < 600 && !(LobbyMgr.Inst.IsComplete && Shows<UICity>()); i++) { Frames(1); Thread.Sleep(1); }
        Assert.True(LobbyMgr.Inst.IsComplete);
        Assert.Equal("UICity", LobbyInfo.CurrLobbyPage);
    }

    [Fact]
    public void Who_has_a_hero_may_change_his_mind()
    {
        Enter(SmallWorld.Lancehand);
        Lobby.ShowSelectClass(false);
        SkipFilm();
        Assert.Equal("UIPageSelectClass", LobbyInfo.CurrLobbyPage);
        Assert.True(Chooser.FindDeep("back")!.ActiveSelf && Chooser.FindDeep("Ilka")!.ActiveSelf);
        Chooser.Send("OnClick_Back");
        Assert.True(Shows<UICity>() && Shows<UICityMenu>() && Shows<UICityTopMenu>());
        Assert.False(Shows<UIPageSelectClass>());
    }
}
