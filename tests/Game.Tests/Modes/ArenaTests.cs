/*
 * Tests the arena from its window through the search for an opponent to the start of a duel,
 * including the ways these can fail. Open shows a popup by its type's name and returns it, and
 * longer waits are run as frames. The cases with no opponent, a lost connection or an ending
 * season are set up through data rows, the network settings and the clock. In the failing cases
 * the player must be able to get out of the window.
 */
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Server.Tests;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

/// <summary>The arena's window, the search for an opponent, and the moment before a duel.</summary>
public sealed class ArenaTests : LobbyTest
{
    /// <summary>
    /// Frames enough for a search to end, whether it succeeds or fails.
    /// </summary>
    const int LongEnough = 400;

    public ArenaTests() => Enter(SmallWorld.Swordhand);

    static T Open<T>(params object[] parameters) where T : BasePopup
    {
        Lobby.OpenUIPopup(typeof(T).Name, parameters);
        return (T)Lobby.GetUIPopupBy(typeof(T).Name)!;
    }

    /// <summary>
    /// Equal scores give 16; 400 points of difference give 30 or 3, and even the weakest opponent
    /// is worth 1. The bonuses apply in this order: 16 and half of it are 24, and 5 more make 29.
    /// Adding the 5 first would give 31.5.
    /// </summary>
    [Theory]
    [InlineData(1000, 1000, 0, 0, 16)]
    [InlineData(1000, 1400, 0, 0, 30)]
    [InlineData(1000, 600, 0, 0, 3)]
    [InlineData(1000, 1000, 5, 0.5f, 29)]
    [InlineData(3000, 0, 0, 0, 1)]
    public void Beating_the_stronger_is_worth_more(int mine, int theirs, int plus, float multiply, int points) =>
        Assert.Equal(points, ArenaScore.OfVictory(mine, theirs, DataMgr.Inst, plus, multiply));

    [Fact]
    public void A_search_takes_a_ticket_and_leads_before_the_opponent_whom_the_server_knows()
    {
        var arena = Open<UIArenaSingle>();
        Assert.Equal("5/5", Text(arena, "tickets").Text);
        arena.Node.Send("OnClick_Searching");
        // The back key must not break off a search that is under way.
        Lobby.OnClick_ExitByFirstPopup();
        Assert.True(Lobby.IsShowUIPopupBy(nameof(UIArenaSearching)));
        Frames(LongEnough);
        Assert.Equal("4/5", Text(arena, "tickets").Text);
        // The opponent is a real player, and the name shown is the one the server gave.
        Assert.Equal((false, GameMgr.Inst.PVPEnemyCharInfo!.mUserName), (GameMgr.Inst.IsPVPEnemyBOT,
            Text(Lobby.GetUIPopupBy(nameof(UIArenaSingleReady))!, "enemyName").Text));
        Assert.NotEqual("", GameMgr.Inst.BattleSesssionKey);
    }

    [Fact]
    public void Where_the_server_finds_nobody_one_is_made_up_who_never_has_the_player_s_place()
    {
        // The made-up opponent would fall on rank 7, which the player holds himself, so rank 6 is
        // expected. The score is expected to be exactly 1000, with 1001 not reached.
        DataMgr.Inst.Add(new BOTData
        {
            Index = 1, CharacterClass = CHARACTERCLASS.REAPER, BotLv = 4, RankingMin = 7, RankingMax = 8,
            PVPScoreMin = 1000, PVPScoreMax = 1001
        });
        var ready = Open<UIArenaSingleReady>(new RankingInfo { mRanking = 7, mPVPPoint = 1000 }, null!, 0, 0f);
        Assert.Equal((true, 4), (GameMgr.Inst.IsPVPEnemyBOT, GameMgr.Inst.PVPBotCharInfo!.Level));
        Assert.Equal(Words.Format(102172, 6, 1000), Text(ready, "enemyLine").Text);
    }

    [Fact]
    public void Whoever_can_t_start_a_duel_may_leave()
    {
        var ready = Open<UIArenaSingleReady>(new RankingInfo(), new PVPPresetInfo
        {
            mPVPUserInfo = { mUserIdx = 1,
            mCharID = SmallWorld.Lancehand }
        }, 0, 0f);
        // Before the duel the back key does nothing; only after the failed start has been
        // confirmed does the window close.
        Lobby.OnClick_ExitByFirstPopup();
        Assert.False(ready.IsClosed);
        ready.Node.Send("OnClick_StartFight");
        Assert.NotEqual("", Box);
        Answer("OnButtonConfirm");
        Assert.True(ready.IsClosed);
    }

    [Fact]
    public void A_lost_connection_holds_nobody()
    {
        var searching = Open<UIArenaSearching>(PVPTYPE.PERSONAL, false);
        NetModule.NET().Disconnect();
        // Changing the port as well keeps the client from simply connecting again.
        NetModule.NET().mServer_port = 1;
        Frames(LongEnough);
        Assert.True(searching.IsClosed);
        Answer("OnButtonConfirm");
        var ready = Open<UIArenaSingleReady>(new RankingInfo(), new PVPPresetInfo(), 0, 0f);
        ready.Node.Send("OnClick_StartFight");
        Answer("OnButtonConfirm");
        Lobby.OnClick_ExitByFirstPopup();
        Assert.True(ready.IsClosed);
    }

    [Fact]
    public void A_season_may_end_while_one_looks()
    {
        const int lastSeconds = 3, aDay = 86_400;
        // Sets the clock so that three seconds of the season remain when the window opens.
        Later = TimeSpan.FromSeconds(NetModule.PVP_GetUserInfo()!.mRemainSeasonTime - lastSeconds);
        Open<UIArenaSingle>();
        Assert.InRange(Player.PVPUserInfo!.mRemainSeasonTime, 1, lastSeconds);
        Later += TimeSpan.FromSeconds(lastSeconds);
        Frames(LongEnough);
        // Over a day remaining can only come from a new season, so the window must have fetched
        // the info again by itself.
        Assert.True(Player.PVPUserInfo.mRemainSeasonTime > aDay);
    }

    [Fact]
    public void Scores_of_friends_are_a_list_of_their_own()
    {
        var arena = Open<UIArenaSingle>();
        int all = Rows();
        arena.Node.Send("OnClick_FriendRank");
        // The friends' list is shorter than the full one, and changing back must bring all the
        // rows again.
        Assert.True(Rows() < all);
        arena.Node.Send("OnClick_SeasonRank");
        Assert.Equal(all, Rows());

        int Rows() => arena.Node.GetComponentsInChildren<UIScrollArenaRanker>().Count;
    }
}
