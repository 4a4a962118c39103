using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;

namespace Brightmere.Game.Tests;

public sealed class SceneLoadingTests : PlayerTest
{
    readonly string folder = Directory.CreateTempSubdirectory("scenes").FullName;
    readonly List<string> scenes = [];

    public SceneLoadingTests()
    {
        foreach (string scene in new[]
        {
            "Scenes/loading", "Scenes/Start", "Scenes/Lobby_stone", "Scenes/Lobby_forest",
            "Scenes/Cave", "StageRoom/First"
        })
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, scene))!);
            File.WriteAllText(Path.Combine(folder, scene + ".xml"), $"<Node name=\"{scene}\"/>");
        }
        File.WriteAllText(Path.Combine(folder, "Scenes/Ruin.xml"), "<Node");
        Resources.Mount(folder);
        Scenes.Changed += scenes.Add;
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    void RunTo(params string[] expected)
    {
        RunUntil(() => scenes.Count >= expected.Length);
        Frames(30);
        Assert.Equal(expected, scenes);
    }

    [Fact]
    public void A_city_comes_after_the_old_scene_is_gone_and_speaks_the_new_language()
    {
        var player = Player;
        DataMgr.Inst._spotDataTable.Clear();
        Loading.Inst.LoadLobby(MYSPACE.Lobby, THEME.SCUTUM, false, OPERATIONPOINT.Max, 0, false, changeLanguage: true);
        Assert.Equal((MYSPACE.Lobby, THEME.SCUTUM), (Player.MySpace, Player.MyCity));
        RunTo("loading", "Lobby_stone");
        Assert.NotNull(DataMgr.Inst.GetSpotData(SmallWorld.FirstSpot));
        Assert.Same(player, Player);
    }

    [Fact]
    public void A_battle_begins_in_its_first_room()
    {
        Loading.Inst.LoadStage("Cave", "First", false, OPERATIONPOINT.Max, 0, 0);
        Assert.Equal(MYSPACE.InGame, Player.MySpace);
        RunTo("loading", "Cave");
        Assert.True(Node.Find("StageRoom/First") != null);
    }

    [Fact]
    public void A_restart_forgets_the_player_and_shows_the_first_scene()
    {
        var old = Player;
        old.BaseInfo = new() { mName = "Rosa" };
        Clock.Scale = 0;
        GameMgr.Inst.RestartGame(false);
        RunTo("loading", "Start");
        Assert.NotSame(old, Player);
        Assert.True(GameMgr.IsExist);
    }

    [Theory]
    [InlineData("Cave", "Nowhere", new[] { "loading", "Cave", "loading", "Lobby_forest" })]
    [InlineData("Nowhere", "First", new[] { "loading", "loading", "Lobby_forest" })]
    [InlineData("Ruin", "First", new[] { "loading", "loading", "Lobby_forest" })]
    public void A_battle_that_can_t_be_loaded_ends_in_the_city(string scene, string room, string[] way)
    {
        LobbyInfo.NextLobbyPopup = "UIPopupStartStage";
        Loading.Inst.LoadStage(scene, room, false, OPERATIONPOINT.Max, 0, 0);
        RunTo(way);
        Assert.Equal((MYSPACE.Lobby, "UICity", ""),
            (Player.MySpace, LobbyInfo.NextLobbyPage, LobbyInfo.NextLobbyPopup));
    }
}
