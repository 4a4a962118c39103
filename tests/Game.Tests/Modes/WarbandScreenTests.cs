/*
 * Checks the warband screens: the order and ranks of their lists, calling a warband and its end,
 * the warning of a boss, scrolling, and the faces on the track during a battle. Sorting and
 * ranking are called directly on made-up data. The other tests open windows through the lobby or
 * instantiate a template, send messages by name and read the widgets, some after playing a battle
 * through NetModule. The constructor enters the world first, since Player and Lobby are used
 * throughout.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

/// <summary>The list of warbands, the places of those who fight along, and the track of their faces.</summary>
public sealed class WarbandScreenTests : LobbyTest
{
    /// <summary>
    /// Local X positions of the marks on the track; the middle is (115 + 404) / 2 = 259.5.
    /// </summary>
    const float Left = 115, Right = 404, Middle = (Left + Right) / 2;

    public WarbandScreenTests()
    {
        Enter(SmallWorld.Swordhand);
    }

    [Fact]
    public void One_s_own_warband_stands_first_then_what_waits_to_be_taken()
    {
        static CorpBattleInfo Battle(long owner, CORPSBATTLESTATUS status, int left) =>
            new() { mOwnerUserIdx = owner, mStatus = (byte)status, mRemainTime = left };
        // The expected order: one's own, then the boss's reward, the warband's reward, a boss, and
        // the rest with the least time left first. The remaining times of the first four fall from
        // 900 to 600, so sorting by time alone would turn them round.
        CorpBattleInfo[] sorted =
        [
            Battle(Player.UserIdx, CORPSBATTLESTATUS.CORPS, 900), Battle(7, CORPSBATTLESTATUS.BOSS_REWARD, 800),
            Battle(7, CORPSBATTLESTATUS.CORPS_REWARD, 700), Battle(7, CORPSBATTLESTATUS.BOSS, 600),
            Battle(7, CORPSBATTLESTATUS.CORPS, 100), Battle(7, CORPSBATTLESTATUS.CORPS, 200)
        ];
        // Starts from the reverse order, so a comparison that does nothing can't pass. List.Sort
        // doesn't keep equals in order, so Compare has to tell all six apart.
        var list = sorted.Reverse().ToList();
        list.Sort(UICorpsBattle.Compare);
        Assert.Equal(sorted, list);
    }

    [Fact]
    public void Equals_share_their_place()
    {
        // The list is already ordered by kills. A rank is one more than the number of users with
        // more kills: the three with 5 stand behind two and are all third, and the last stands
        // behind five and is sixth.
        List<CorpBattleUser> company =
            [.. new[] { 10, 10, 5, 5, 5, 1 }.Select(kills => new CorpBattleUser { mKillCount = kills })];
        int Rank(int place) => UIScrollCorpsBattlePartyUser.RankOf(company, place);
        Assert.Equal([1, 1, 3, 3, 3, 6], Enumerable.Range(0, 6).Select(Rank));
    }

    [Fact]
    public void A_warband_is_called_once_and_leaves_the_list_when_its_time_is_over()
    {
        Lobby.OpenUIPopup(nameof(UICorpsBattle), []);
        var list = (UICorpsBattle)Lobby.GetUIPopupBy(nameof(UICorpsBattle))!;
        list.Node.Send("onSummonCorpsBattle", 0);
        Assert.Equal((true, 4), (UICorpsBattle.HasOwn, Player.TicketCropsBattle));
        // A second call while one's own warband is there. The count is taken after it, so the last
        // check asks that the end of the time takes away exactly one entry and leaves none of
        // one's own.
        list.Node.FindDeep("btnSummon")!.Parent!.Send("OnClick_Summon");
        int battles = Lobby.ListCorpsBattle!.Count;
        list.Node.Send("onTimeEndCorpBattleInfo", 0);
        Assert.Equal((false, battles - 1), (UICorpsBattle.HasOwn, Lobby.ListCorpsBattle.Count));
    }

    [Fact]
    public void A_boss_is_announced_while_he_is_still_to_come()
    {
        // The battle has to go through its stages in order: open, raid, spoils, boss, spoils. Each
        // end is told with the session key that its start gave, and the clock moves two minutes in
        // between.
        long band = NetModule.CorpsBattle_Open((byte)CORPSBATTLERANK.RANK_E)!.mCorpsBattleIdx;
        string raid = NetModule.CorpsBattle_StartGame(band, 0)!.mCorpPlaySessionKey;
        Later += TimeSpan.FromMinutes(2);
        NetModule.CorpsBattle_EndGame(
            new() { mCorpBattleIdx = band, mCorpPlaySessionKey = raid, mDefeatNPCCount = 60 });
        Assert.True(TakeSpoils());
        string fight = NetModule.CorpsBattle_StartBossGame(band, 0)!.mCorpPlaySessionKey;
        Later += TimeSpan.FromMinutes(2);
        NetModule.CorpsBattle_EndBossGame(new()
        {
            mCorpBattleIdx = band, mCorpPlaySessionKey = fight, mKillBoss = 1, mClearTime = 100_000
        });
        // With the boss beaten there is nobody left to announce, so the same reward window must
        // close without the warning.
        Assert.False(TakeSpoils());

        bool TakeSpoils()
        {
            Lobby.OpenUIPopup(nameof(UICorpsBattleReward), [1, band]);
            ((UICorpsBattleReward)Lobby.GetUIPopupBy(nameof(UICorpsBattleReward))!).OnClick_Exit();
            // The warning is looked for right after the exit. The 300 frames then let it go, or
            // the second call would count the first one's.
            bool warns = GameUIMgr.Inst.Node.GetComponentsInChildren<UITooltipBoss>().Count > 0;
            Frames(300);
            return warns;
        }
    }

    [Fact]
    public void A_strong_hero_sees_the_highest_rank_that_he_can_beat()
    {
        const int Highest = 11;
        // Fills the table up to one rank beyond the highest. Entries up to 11 ask for no attack,
        // and entry 12 asks for int.MaxValue, which the hero can't reach. The data's Index counts
        // from 1, so entry 11 has Index 12.
        for (int i = DataMgr.Inst._corpsBattleRankDataTable.Count; i <= Highest + 1; i++)
            DataMgr.Inst.Add(new CorpsBattleRankData { Index = i + 1, Attack_min = i > Highest ? int.MaxValue : 0 });
        Lobby.OpenUIPopup(nameof(UICorpsBattle), []);
        var list = Lobby.GetUIPopupBy(nameof(UICorpsBattle))!.Node;
        bool Shows(int rank) => list.GetComponentsInChildren<UIScrollCorpsBattleSummon>()
            .Exists(row => row.ListItem?.Index == rank);
        Assert.True(Shows(Highest));
        // what others do meanwhile leaves the list where the player has moved it
        list.GetComponentsInChildren<UIDraggableRecyclePanel>().Single().SetDragAmount(0, 0, false);
        Lobby.LookAgain();
        // After the drag to the top, rank 0 is in view and rank 11 isn't. A refresh that scrolled
        // to the best rank again would turn both round.
        Assert.Equal((true, false), (Shows(0), Shows(Highest)));
    }

    [Fact]
    public void Whoever_turns_to_the_warbands_again_sees_the_first()
    {
        Lobby.OpenUIPopup(nameof(UICorpsBattle), [UICorpsBattle.TabType.TAB_Playing]);
        var window = (UICorpsBattle)Lobby.GetUIPopupBy(nameof(UICorpsBattle))!;
        // Twelve more entries make the list longer than its panel, so that it can be dragged;
        // ShowList then has to be sent for the panel to take them in.
        for (int i = 0; i < 12; i++) Lobby.ListCorpsBattle!.Add(Lobby.ListCorpsBattle[0]);
        window.Node.Send("ShowList");
        var list = window.Node.GetComponentsInChildren<UIDraggableRecyclePanel>().Single();
        var start = list.Node.LocalPosition;
        list.SetDragAmount(0, 1, false);
        // Proves that the drag moved the list, without which the last comparison would hold for
        // nothing.
        Assert.NotEqual(start, list.Node.LocalPosition);
        window.Node.Send("OnClick_TabCorpsBattleSummon");
        window.Node.Send("OnClick_TabCorpsBattlePlaying");
        Assert.Equal(start, list.Node.LocalPosition);
    }

    /// <summary>
    /// The place follows the order, not the proportion: with 15 kills between 10 and 30 the player
    /// stands in the middle, where a proportional track would put him at 187.25. Alone or level
    /// with the others he is in the middle too. With 10 against 30 he is the lowest, since somebody
    /// without kills has no mark.
    /// </summary>
    [Theory]
    // kills of the others, the player's own, and how many more he beats; then his place on the track
    [InlineData(new int[0], 0, 25, Middle)]
    [InlineData(new[] { 30, 10 }, 0, 15, Middle)]
    [InlineData(new[] { 30, 10 }, 0, 40, Right)]
    [InlineData(new[] { 30, 0 }, 10, 0, Left)]
    [InlineData(new[] { 8, 8 }, 8, 0, Middle)]
    public void A_face_stands_on_the_track_by_what_its_player_has_done(int[] others, int own, int more, float place)
    {
        // The panel gets its company from GameMgr, so the index and the users are set before Init.
        GameMgr.Inst.CorpsBattleIndex = 1;
        GameMgr.Inst.CorpsBattleUserList = [new() { mUserIdx = Player.UserIdx, mKillCount = own }];
        for (int i = 0; i < others.Length; i++)
            GameMgr.Inst.CorpsBattleUserList.Add(new() { mUserIdx = i + 1000, mKillCount = others[i] });
        var template = Resources.Load<Template>("UI/Ingame/UICorpsBattleInfo")!;
        var panel = template.Instantiate().GetComponent<UICorpsBattleInfo>()!;
        panel.Init();
        for (int i = 0; i < more; i++) panel.OnNPCKill();
        var marks = panel.Node.GetComponentsInChildren<UICorpsBattleUserMark>();
        // The player has a mark even with no kills, the others only once they have some: 30 and 0
        // beside him make two marks.
        Assert.Equal(1 + others.Count(kills => kills > 0), marks.Count);
        Assert.Equal(place, marks.Single(mark => mark.UserIdx == Player.UserIdx).Node.LocalPosition.X, .01f);
        // Each kill brings two gold, so 25 kills show 50.
        Assert.Equal(2 * more, panel.GoldCount);
    }
}
