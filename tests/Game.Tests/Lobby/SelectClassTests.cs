/*
 * Follows the choice of a hero: by a new player, by one who already has a hero, and by one who
 * changes city before answering. Each test enters the lobby, ends the opening film if one is
 * running, and presses the chooser's buttons by name. What counts afterwards is which pages show
 * and, for the new player, where he is sent.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;

namespace Brightmere.Game.Tests;

public sealed class SelectClassTests : LobbyTest
{
    static Node Chooser => Page<UIPageSelectClass>().Node;
    // without the built content the film is over already
    static void SkipFilm() { if (Chooser.Parent!.GetComponentInChildren<MoviePlayer>() is { } film) film.Stop(); }

    [Fact]
    public void A_new_player_chooses_a_hero_and_goes_to_his_first_lesson()
    {
        // The spot leads to its stage by MainStageIndex, and both rows must be there before the
        // lobby is entered.
        var beach = new SpotData
        {
            Index = 1_300_000_000, SpotType = SPOTTYPE.TUTORIAL, MainStageIndex = 1_200_000_000
        };
        DataMgr.Inst.Add(beach);
        DataMgr.Inst.Add(new StageData
        {
            Index = beach.MainStageIndex, StageType = STAGETYPE.TUTORIAL, BackGroundScene_Name = "Lobby_desert"
        });
        // Zero stands for no hero, so the chooser comes up and the lobby isn't complete yet.
        Enter(0);
        Assert.True(Shows<UIPageSelectClass>());
        Assert.False(Lobby.IsComplete);
        SkipFilm();
        Assert.False(Chooser.FindDeep("block")!.ActiveSelf);
        Chooser.Send("OnClickReaper");
        Chooser.Send("OnClick_SelectClass");
        Assert.Equal((SmallWorld.Scythehand, false), (Player.ActiveCharacterID, PrefsMgr.Inst.IsFirstSelectClass()));
        Assert.Equal((MYSPACE.InGame, beach.Index, true),
            (Player.MySpace, Player.GetCurrSpot()?.Data.Index, GameUIMgr.IsLoading));
    }

    [Fact]
    public void Who_has_a_hero_may_change_his_mind()
    {
        Enter(SmallWorld.Lancehand);
        Lobby.ShowSelectClass(false);
        SkipFilm();
        Assert.Equal("UIPageSelectClass", LobbyInfo.CurrLobbyPage);
        // With a hero to return to, the way back is offered.
        Assert.True(Chooser.FindDeep("back")!.ActiveSelf && Chooser.FindDeep("Ilka")!.ActiveSelf);
        Chooser.Send("OnClick_Back");
        Assert.True(Shows<UICity>() && Shows<UICityMenu>() && Shows<UICityTopMenu>());
        Assert.False(Shows<UIPageSelectClass>());
    }

    [Fact]
    public void Who_is_in_another_city_when_he_answers_chooses_there_and_finds_back()
    {
        Enter(SmallWorld.Lancehand);
        // The question is asked in one city and answered in the next, so its box has to outlive
        // the change of scene.
        Lobby.AskSelectClass();
        GameUIMgr.Inst.UpdateRootParentNull(); // as between scenes
        LobbyInfo.NextLobbyPage = nameof(UICity);
        ComeTo("Lobby_forest");
        Answer("OnButtonYes");
        SkipFilm();
        Assert.Equal((true, false), (Shows<UIPageSelectClass>(), Shows<UICityMenu>()));
        Chooser.Send("OnClick_Back");
        // Going back leads to the menus of the new city.
        Assert.Equal((false, true), (Shows<UIPageSelectClass>(), Shows<UICityMenu>()));
    }
}
