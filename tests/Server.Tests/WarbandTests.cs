namespace Brightmere.Server.Tests;

/// <summary>Warbands, with a clock that is turned.</summary>
public sealed class WarbandTests : ServerTest
{
    const int Hour = 3600;

    static int Gold(TestClient player) => player.Do<Res_General_GetMoneyInfo>(CS_GENERAL_GET_MONEY_INFO).mGameMoney;

    static long Call(TestClient player) =>
        player.Do<Res_CorpsBattle_Open>(CS_CORPS_BATTLE_OPEN,
            new Req_CorpsBattle_Open { mOpenRank_CorpsBattle = 1 }).mCorpsBattleIdx;

    static List<CorpBattleInfo> Look(TestClient player) =>
        player.Do<Res_CorpsBattle_GetList>(CS_CORPS_BATTLE_GET_LIST).mListCorpBattleInfo;

    static List<CorpBattleUser> Company(TestClient player, long band) =>
        player.Do<Res_CorpsBattle_GetJoinUserList>(CS_CORPS_BATTLE_GET_JOIN_USER_LIST,
        new Req_CorpsBattle_GetJoinUserList { mCorpsBattleIdx = band }).mlistAttendUser;

    static Req_CorpsBattle_RewardGame Claim(long band) => new() { mCorpBattleIdx = band };

    /// <summary>Goes there, and comes back with the report of so many kills.</summary>
    Req_CorpsBattle_EndGame Raid(TestClient player, long band, int kills, int seconds = 60)
    {
        string key = player.Do<Res_CorpsBattle_StartGame>(CS_CORPS_BATTLE_START_GAME,
            new Req_CorpsBattle_StartGame { mCorpBattleIdx = band }).mCorpPlaySessionKey;
        Pass(seconds);
        return new() { mCorpBattleIdx = band, mCorpPlaySessionKey = key, mDefeatNPCCount = kills };
    }

    [Fact]
    public void A_warband_falls_to_many_and_its_boss_to_each()
    {
        using var player = Begin();
        player.Refused(ERR_CORPS_BATTLE_OPEN_NOT_ENOUGH_LEVEL, CS_CORPS_BATTLE_OPEN,
            new Req_CorpsBattle_Open { mOpenRank_CorpsBattle = 2 });
        long band = Call(player);
        player.Refused(ERR_CORPS_BATTLE_OPEN_ALREADY_OPEN, CS_CORPS_BATTLE_OPEN,
            new Req_CorpsBattle_Open { mOpenRank_CorpsBattle = 1 });
        player.Refused(ERR_CORPS_BATTLE_START_BOSS_GAME_REMAIN_NPC, CS_CORPS_BATTLE_START_BOSS_GAME,
            new Req_CorpsBattle_StartBossGame { mCorpBattleIdx = band });
        var report = Raid(player, band, 30);
        player.Refused(ERR_CORPS_BATTLE_END_GAME_NOT_MATCH_PLAY_SESSION, CS_CORPS_BATTLE_END_GAME,
            new Req_CorpsBattle_EndGame { mCorpPlaySessionKey = "guess" });
        // and a friend's help
        Assert.InRange(player.Do<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME, report).mRemainNPCCnt, 5, 20);
        player.Refused(ERR_CORPS_BATTLE_END_GAME_NOT_MATCH_PLAY_SESSION, CS_CORPS_BATTLE_END_GAME, report);
        Assert.Equal(0, player.Do<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME,
            Raid(player, band, 30)).mRemainNPCCnt);
        Assert.Equal(2, Look(player).Single(info => info.mCorpBattleIdx == band).mStatus);
        player.Refused(ERR_CORPS_BATTLE_START_BOSS_GAME_NO_REWARD, CS_CORPS_BATTLE_START_BOSS_GAME,
            new Req_CorpsBattle_StartBossGame { mCorpBattleIdx = band });
        player.Do<Res_CorpsBattle_RewardGame>(CS_CORPS_BATTLE_REWARD_GAME, Claim(band));
        // topaz, for coming
        Assert.Equal(5, player.Do<Res_Post_GetListSystem>(CS_POST_GET_LIST_SYSTEM,
            new Req_Post_GetListSystem { mType = 1 }).mListPost.Single().mAmount);
        player.Refused(ERR_CORPS_BATTLE_REWARD_GAME_ALREADY_TAKE_REWARD, CS_CORPS_BATTLE_REWARD_GAME, Claim(band));
        var boss = player.Do<Res_CorpsBattle_StartBossGame>(CS_CORPS_BATTLE_START_BOSS_GAME,
            new Req_CorpsBattle_StartBossGame { mCorpBattleIdx = band });
        Assert.Equal(0, player.Do<Res_Stage_Continue>(CS_STAGE_CONTINUE_GAME,
            new Req_Stage_Continue { mStageID = 302 }).mRemainContinueCount);
        Pass(3 * Hour); // the warband has left, but whoever fights its boss gets what he has won
        Assert.NotEmpty(player.Do<Res_CorpsBattle_EndBossGame>(CS_CORPS_BATTLE_END_BOSS_GAME,
            new Req_CorpsBattle_EndBossGame
            {
                mCorpBattleIdx = band, mCorpPlaySessionKey = boss.mCorpPlaySessionKey,
                mKillBoss = 1, mClearTime = 60_000
            }).mListAddItem);
        player.Do<Res_CorpsBattle_RewardGame>(CS_CORPS_BATTLE_REWARD_GAME, Claim(band));
        player.Refused(ERR_CORPS_BATTLE_REWARD_GAME_ALREADY_TAKE_REWARD, CS_CORPS_BATTLE_REWARD_GAME, Claim(band));
    }

    [Fact]
    public void A_warband_goes_on_without_the_player_but_leaves_him_some()
    {
        using var player = Begin();
        var others = Look(player);
        Assert.Equal((2, 2), (others.Count, others.Select(band => band.mOwnerUserIdx).Distinct().Count()));
        long own = Call(player);
        Assert.Equal(50, Look(player).Single(band => band.mCorpBattleIdx == own).mRemainNPCCnt);
        Pass(3 * Hour);
        int later = Look(player).Single(band => band.mCorpBattleIdx == own).mRemainNPCCnt;
        Assert.InRange(later, 25, 45);
        Assert.InRange(Company(player, own).Count, 3, 8);
        Pass(2 * Hour + Hour / 2);
        Assert.InRange(Look(player).Single(band => band.mCorpBattleIdx == own).mRemainNPCCnt, 15, later - 1);

        // who has beaten one isn't left alone with the last
        Assert.Equal(0, player.Do<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME, Raid(player, own, 0)).mResult);
        Assert.Equal(1, Look(player).Single(band => band.mCorpBattleIdx == own).mStatus);
        player.Do<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME, Raid(player, own, 1));
        Assert.Equal(2, Look(player).Single(band => band.mCorpBattleIdx == own).mStatus);
    }

    /// <summary>The small world with warbands of a second rank, whose raiders leave a lancehand the second pocket.
    /// </summary>
    static DataMgr WithSecondRank()
    {
        var data = SmallWorld.Build();
        data.Add(new CorpsBattleData
        {
            Index = 2, Rank = CORPSBATTLERANK.RANK_D, Probability = 1, MonsterNumber = 50,
            StageIndex_Corps = 301, StageIndex_Boss = 302, CorpsRw_4Ph = 2
        });
        return data;
    }

    [Fact]
    public void Nobody_joins_the_town_s_warbands_of_another_rank()
    {
        var data = WithSecondRank();
        using var trial = new Trial(data, SmallWorld.Swordhand, seed: 3);
        int Level(int level) => trial.Player.Hero.Experience = data.GetExpData(level)!.Accumulate_EXP;
        Level(30);
        long band = trial.Ask<Res_CorpsBattle_GetList>(CS_CORPS_BATTLE_GET_LIST)!.mListCorpBattleInfo
            .First(info => info.mCorpBattleID == 2).mCorpBattleIdx;
        var request = new Req_CorpsBattle_StartGame { mCorpBattleIdx = band };
        Level(1);
        trial.Keep();
        Assert.Null(trial.Ask<Res_CorpsBattle_StartGame>(CS_CORPS_BATTLE_START_GAME, request));
        Level(30);
        trial.Keep();
        Assert.NotNull(trial.Ask<Res_CorpsBattle_StartGame>(CS_CORPS_BATTLE_START_GAME, request));
    }

    [Fact]
    public void Spoils_suit_the_hero_who_fought()
    {
        const int topazOfOwnRank = 5;
        var data = WithSecondRank();
        using var trial = new Trial(data, SmallWorld.Swordhand, seed: 3);
        long friend = trial.World.Create("strong").Account;
        trial.World.Player(friend).As(SmallWorld.Swordhand).Hero.Experience = data.GetExpData(30)!.Accumulate_EXP;
        trial.World.Common<State.Warbands>().All.Add(new()
        {
            Index = 77, Row = 2, Left = 5, Owner = friend, Ends = trial.Now.AddHours(5), Parts = { [friend] = new() }
        });
        trial.Keep();
        string key = trial.Ask<Res_CorpsBattle_StartGame>(CS_CORPS_BATTLE_START_GAME,
            new Req_CorpsBattle_StartGame { mCorpBattleIdx = 77 })!.mCorpPlaySessionKey;
        trial.Now = trial.Now.AddMinutes(3);
        trial.Ask<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME,
            new Req_CorpsBattle_EndGame { mCorpPlaySessionKey = key, mDefeatNPCCount = 5 });
        Assert.NotEmpty(trial.Ask<Res_CorpsBattle_RewardGame>(CS_CORPS_BATTLE_REWARD_GAME, Claim(77))!.mListAddItem);
        Assert.Equal(topazOfOwnRank, trial.Ask<Res_Post_GetListSystem>(CS_POST_GET_LIST_SYSTEM,
            new Req_Post_GetListSystem { mType = 1 })!.mListPost.Single().mAmount);
    }

    [Fact]
    public void A_beginner_who_fetches_it_gets_what_the_strong_one_has_earned()
    {
        const int topazOfOwnRank = 10;
        var data = WithSecondRank();
        var finds = new ItemPocketData { Index = 2, NumberOfItem_Min = 1, NumberOfItem_Max = 1 };
        int lance = SmallWorld.Equipment(SmallWorld.Lancehand, MINORPARTS.WEAPON, 7);
        finds.StructITEMGROUP[0] =
            new() { Rate = 1, ItemType = ITEMTYPE.EQUIPMENT, ItemIndex = lance, Amount_Min = 1, Amount_Max = 1 };
        data.Add(finds);
        using var trial = new Trial(data, SmallWorld.Swordhand, seed: 3);
        var (beginner, strong) = (trial.Player, trial.Player.As(SmallWorld.Lancehand));
        strong.Hero.Experience = data.GetExpData(30)!.Accumulate_EXP;
        trial.World.Common<State.Warbands>().All.Add(new()
        {
            Index = 77, Row = 2, Owner = beginner.Account, Ends = trial.Now.AddHours(5),
            Parts = { [beginner.Account] = new() { Kills = 5, Character = strong.Character } }
        });
        trial.Keep();
        var reward = trial.Ask<Res_CorpsBattle_RewardGame>(CS_CORPS_BATTLE_REWARD_GAME, Claim(77))!;
        // the strong one has the piece, and the window shows it
        Assert.Equal((0, lance), (reward.mListAddItem_Equip.Count, reward.mListAddItem.Single().mID));
        Assert.Contains(strong.Gear.Pieces, piece => piece.mIdx == reward.mListAddItem[0].mIdx);
        Assert.Equal(topazOfOwnRank, beginner.Mailbox.Letters.Single().Amount);
    }

    [Fact]
    public void What_nobody_fetched_comes_by_mail()
    {
        using var player = Begin();
        long band = Call(player);
        player.Do<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME, Raid(player, band, 20));
        Pass(10 * Hour);
        for (int look = 0; look < 2; look++)
        {
            Assert.DoesNotContain(Look(player), info => info.mCorpBattleIdx == band);
            var letters = player.Do<Res_Post_GetListSystem>(CS_POST_GET_LIST_SYSTEM,
                new Req_Post_GetListSystem { mType = 1 }).mListPost;
            Assert.Equal([2, 2, 2, 5], letters.Select(letter => letter.mAmount)); // the finds, and topaz
        }
    }

    [Fact]
    public void Nobody_beats_more_raiders_than_his_strength_allows()
    {
        using var player = Begin();
        int gold = Gold(player);
        long band = Call(player);
        player.Refused(ERR_CORPS_BATTLE_END_GAME_INPUTDATA, CS_CORPS_BATTLE_END_GAME, Raid(player, band, -1));
        var report = player.Do<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME, Raid(player, band, 1000, seconds: 2));
        Assert.InRange((report.mChangeGold - gold) / 2, 5, 20);
    }

    static List<int> Letters(TestClient player) => [.. player.Do<Res_Post_GetListSystem>(CS_POST_GET_LIST_SYSTEM,
        new Req_Post_GetListSystem { mType = 1 }).mListPost.Select(letter => letter.mAmount)];

    [Fact]
    public void A_battle_counts_however_late_it_is_told_and_whatever_others_have_done_since()
    {
        using var player = Begin();
        using var other = Begin("other");
        long band = Call(player);
        int gold = Gold(player);
        var raid = Raid(player, band, 20);
        Pass(30 * Hour);
        Call(other);
        Assert.Equal(gold + 40, player.Do<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME, raid).mChangeGold);
        Assert.Equal([2, 2, 2, 5], Letters(player)); // the finds, and topaz

        long second = Call(player);
        player.Do<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME, Raid(player, second, 50));
        player.Do<Res_CorpsBattle_RewardGame>(CS_CORPS_BATTLE_REWARD_GAME, Claim(second));
        string key = player.Do<Res_CorpsBattle_StartBossGame>(CS_CORPS_BATTLE_START_BOSS_GAME,
            new Req_CorpsBattle_StartBossGame { mCorpBattleIdx = second }).mCorpPlaySessionKey;
        Pass(30 * Hour);
        Look(other);
        int before = Letters(player).Count;
        Assert.NotEmpty(player.Do<Res_CorpsBattle_EndBossGame>(CS_CORPS_BATTLE_END_BOSS_GAME,
            new Req_CorpsBattle_EndBossGame { mCorpPlaySessionKey = key, mKillBoss = 1, mClearTime = 60_000 })
            .mListAddItem);
        Assert.Equal(before + 3, Letters(player).Count); // the boss's finds
    }

    [Fact]
    public void The_call_alone_earns_a_share_in_the_end()
    {
        using var player = Begin();
        Call(player);
        Pass(10 * Hour);
        Look(player);
        Assert.Equal([2, 2, 2, 5], Letters(player)); // the finds, and topaz
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_made_up_friend_leaves_raiders_for_a_real_one_who_is_there(bool isThere)
    {
        const int left = 15;
        using var caller = Begin();
        using var friend = Begin("friend");
        friend.Refused(ERR_OK, CS_FRIEND_REQUEST_LINK,
            new Req_Friend_RequestLink { mRequestFriendUserIdx = caller.UserIdx });
        caller.Refused(ERR_OK, CS_FRIEND_ACCEPT_LINK,
            new Req_Friend_AcceptLink { mAcceptFriendUserIdx = friend.UserIdx });
        long band = Call(caller);
        if (!isThere) Pass(Hour / 2);
        var report = Raid(caller, band, 34);
        if (isThere) Look(friend);
        Assert.Equal(isThere ? left : 0,
            caller.Do<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME, report).mRemainNPCCnt);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_boss_waits_as_long_whether_somebody_looks_or_not(bool looks)
    {
        using var player = Begin();
        using var other = Begin("other");
        long band = Call(player);
        player.Do<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME, Raid(player, band, 5));
        for (int half = 0; half < 15; half++)
        {
            Pass(Hour / 2);
            if (looks) Look(other);
        }
        Assert.Equal(2, Look(player).Single(info => info.mCorpBattleIdx == band).mStatus);
        Pass(Hour / 2);
        Assert.DoesNotContain(Look(player), info => info.mCorpBattleIdx == band);
    }

    [Fact]
    public void Who_called_a_warband_has_his_share_when_others_were_quicker()
    {
        using var caller = Begin();
        using var guest = Begin("guest");
        long band = Call(caller);
        guest.Do<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME, Raid(guest, band, 50));
        caller.Do<Res_CorpsBattle_RewardGame>(CS_CORPS_BATTLE_REWARD_GAME, Claim(band));
        caller.Do<Res_CorpsBattle_StartBossGame>(CS_CORPS_BATTLE_START_BOSS_GAME,
            new Req_CorpsBattle_StartBossGame { mCorpBattleIdx = band });
    }

    [Fact]
    public void Who_fought_is_shown_whoever_plays_since()
    {
        using var player = Begin();
        long band = Call(player);
        player.Do<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME, Raid(player, band, 5));
        string dream = player.Do<Res_Worldboss_StartGame>(CS_WORLDBOSS_START_GAME).mBattleSession;
        Pass(10);
        player.Do<Res_Worldboss_EndGame>(CS_WORLDBOSS_END_GAME,
            new Req_Worldboss_EndGame { mBattleSession = dream, mAddDamage = 500 });
        player.Refused(ERR_OK, CS_GENERAL_SELECT_CHARACTER,
            new Req_General_SelectCharacter { mCharID = player.Character = SmallWorld.Lancehand });
        var ranking = player.Do<Res_Worldboss_GetRanking>(CS_WORLDBOSS_GET_RANKING,
            new Req_Worldboss_GetRanking { mEndRank = 99 }).mUserList;
        Assert.Equal([SmallWorld.Swordhand, SmallWorld.Swordhand, SmallWorld.Swordhand],
        [
            Company(player, band).Single(fighter => fighter.mUserIdx == player.UserIdx).mUsingCharID,
            Look(player).Single(info => info.mCorpBattleIdx == band).mOwnerCharID,
            ranking.Single(row => row.mUserIdx == player.UserIdx).mCharID
        ]);
    }

    [Fact]
    public void Two_players_fight_the_same_warband()
    {
        using var caller = Begin();
        using var guest = Begin("guest");
        long band = Call(caller);
        Assert.Equal(caller.UserIdx, Look(guest).Single(info => info.mCorpBattleIdx == band).mOwnerUserIdx);
        var (first, second) = (Raid(caller, band, 10), Raid(guest, band, 15));
        caller.Do<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME, first);
        var after = guest.Do<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME, second);
        int Left(TestClient who) => Look(who).Single(info => info.mCorpBattleIdx == band).mRemainNPCCnt;
        Assert.Equal((after.mRemainNPCCnt, after.mRemainNPCCnt), (Left(caller), Left(guest)));
        static (long, int) Place(CorpBattleUser fighter) => (fighter.mUserIdx, fighter.mKillCount);
        Assert.Equal(Company(caller, band).Select(Place), Company(guest, band).Select(Place));
        // a friend who came along with both may stand between them
        Assert.Equal([(guest.UserIdx, 15), (caller.UserIdx, 10)],
            Company(caller, band).Select(Place)
                .Where(place => place.Item1 == guest.UserIdx || place.Item1 == caller.UserIdx));
        // not before the last has fallen
        caller.Refused(ERR_CORPS_BATTLE_REWARD_GAME_ALREADY_TAKE_REWARD, CS_CORPS_BATTLE_REWARD_GAME, Claim(band));
    }
}
