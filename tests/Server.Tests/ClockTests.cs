/*
 * Checks that victories, daily gifts, seasons and waiting times come out right when the clock of
 * the machine jumps. Most tests talk to a running server: Pass lets time go by, while Back sets
 * the clock behind, or ahead when it is negative, and stays in force until it is set again. The
 * others use a Trial, whose Now is set directly and whose LogIn and Keep stand for coming back and
 * saving. Each test does something under one time, moves the clock and checks that nothing is
 * lost, paid twice or kept waiting.
 */
using Brightmere.Server.State;
using static Brightmere.Server.Tests.SmallWorld;

namespace Brightmere.Server.Tests;

/// <summary>A machine whose clock is wrong for a while, by accident or on purpose.</summary>
public sealed class ClockTests : ServerTest
{
    [Fact]
    public void A_clock_that_is_set_back_takes_no_victory_and_nobody_wins_in_no_time()
    {
        using var player = Begin();
        var victory = new Req_Stage_EndGame { mStageID = FirstStage, mClearTime = 9000 };
        player.Do<Res_Stage_StartGame>(CS_STAGE_START_GAME,
            new Req_Stage_StartGame { mSpotID = FirstSpot, mStageID = FirstStage });
        // Half a second cannot hold a victory of 5000 milliseconds. The refusal must leave the
        // stage begun, because the same start is ended with success below.
        Pass(0.5);
        player.Refused(ERR_STAGE_END_GAME_INPUT_DATA, CS_STAGE_END_GAME,
            new Req_Stage_EndGame { mStageID = FirstStage, mClearTime = 5000 });
        Pass(9);
        // 9.5 seconds have really passed, but the clock shows only 1.5. The victory of 9 seconds
        // counts, so the time cannot be taken from the clock alone.
        Back = TimeSpan.FromSeconds(8);
        player.Do<Res_Stage_EndGame>(CS_STAGE_END_GAME, victory);

        var tower = player.Do<Res_InfiniteTop_StartStage>(CS_INFINITE_TOP_START_STAGE);
        // The tower was begun a moment ago, so 5 seconds of play are refused here as well.
        player.Refused(ERR_INFINITE_TOP_END_STAGE_FAST_END, CS_INFINITE_TOP_END_STAGE, new Req_InfiniteTop_EndStage
        {
            mPlaySessionKey = tower.mPlaySessionKey,
            mPlayStageID = player.Do<Res_InfiniteTop_GetMyInfo>(CS_INFINITE_TOP_GET_MY_INFO).mPositionStageID,
            mWin = 1, mClearTime = 5000
        });
    }

    [Theory]
    [InlineData(0)]
    [InlineData(59)] // it stood still meanwhile
    [InlineData(900)]
    public void A_victory_counts_after_the_machine_was_started_anew(int secondsBehind)
    {
        using var player = Begin();
        // The band is opened while the request is being built, so its number exists before the
        // raid starts.
        string raid = player.Do<Res_CorpsBattle_StartGame>(CS_CORPS_BATTLE_START_GAME, new Req_CorpsBattle_StartGame
        {
            mCorpBattleIdx = player.Do<Res_CorpsBattle_Open>(CS_CORPS_BATTLE_OPEN,
                new Req_CorpsBattle_Open { mOpenRank_CorpsBattle = 1 }).mCorpsBattleIdx
        }).mCorpPlaySessionKey;
        player.Do<Res_Stage_StartGame>(CS_STAGE_START_GAME,
            new Req_Stage_StartGame { mSpotID = FirstSpot, mStageID = FirstStage });
        // Of these 60 seconds the clock shows all, one or none, depending on the case: 59 behind
        // leaves a single second, and 900 puts the start into the future. The 50 seconds claimed
        // must count each time.
        Pass(60);
        // it runs a second longer than the other time
        (MachineStart, Back) = ((1L << World.UptimeBits) - 59_000, TimeSpan.FromSeconds(secondsBehind));
        player.Do<Res_Stage_EndGame>(CS_STAGE_END_GAME,
            new Req_Stage_EndGame { mStageID = FirstStage, mClearTime = 50_000 });
        Assert.Equal(9, player.Do<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME,
            new Req_CorpsBattle_EndGame { mCorpPlaySessionKey = raid, mDefeatNPCCount = 9 })
            .mlistAttendUser.Single(user => user.mUserIdx == player.UserIdx).mKillCount);
    }

    [Fact]
    public void What_began_in_a_year_to_come_ends_as_soon_as_if_it_began_today()
    {
        using var trial = new Trial(Data, Swordhand, 3);
        var (player, today) = (trial.Player, trial.Now);
        // Everything down to Keep happens a year ahead: the merchant's visit, the empty stamina,
        // the subscription and the open band all carry times from then.
        trial.Now = today.AddYears(1);
        trial.World.Get<Merchant>(player.Account).Leaves = trial.Now.AddHours(2);
        player.Spend(Pool.Stamina, player.Stamina, ERR_OK);
        trial.Keep();
        Assert.NotNull(trial.Ask<Res_Shop_BuyPackageItem>(CS_SHOP_BUY_PACKAGE_ITEM,
            new Req_Shop_BuyPackageItem { mBuyItemID = Subscription, mPrice = 90, mMoneyType = (byte)CURRENCY.RUBY }));
        Assert.NotNull(trial.Ask<Res_CorpsBattle_Open>(CS_CORPS_BATTLE_OPEN,
            new Req_CorpsBattle_Open { mOpenRank_CorpsBattle = 1 }));
        trial.Now = today;
        trial.LogIn();
        // Taken as it was stored, the remaining time would be about a year; it has to be cut to
        // six hours at most.
        Assert.All(trial.Ask<Res_CorpsBattle_GetList>(CS_CORPS_BATTLE_GET_LIST)!.mListCorpBattleInfo,
            band => Assert.InRange(band.mRemainTime, 1, 6 * 3600));
        trial.Now = today.AddHours(2);
        // Two hours after the return stamina has grown from 0 to 24 and the merchant has left,
        // instead of both waiting for the year to pass.
        Assert.Equal((24, false), (player.Stamina, trial.World.Get<Merchant>(player.Account).Leaves > trial.Now));
        var goods = new Req_Shop_RecvMonthlyItem { mShopID = Subscription };
        Assert.NotNull(trial.Ask<Res_Shop_RecvMonthlyItem>(CS_SHOP_RECV_MONTHLY_ITEM, goods));
        // The subscription ends within 30 days of the return, though it was bought a year later by
        // the clock; Ask gives null for the refusal.
        trial.Now = today.AddDays(30);
        Assert.Null(trial.Ask<Res_Shop_RecvMonthlyItem>(CS_SHOP_RECV_MONTHLY_ITEM, goods));
    }

    [Fact]
    public void No_day_pays_twice_a_moment_ahead_stops_no_day_and_deletes_no_gift()
    {
        using var player = Begin();
        int Gifts() => player.Do<Res_Post_GetListSystem>(CS_POST_GET_LIST_SYSTEM,
            new Req_Post_GetListSystem { mType = 1 }).mListPost.Count;
        void Attend(int day, int code)
        {
            // A negative Back puts the clock that many days ahead. Refused with ERR_OK expects
            // success.
            Back = TimeSpan.FromDays(-day);
            player.Refused(code, CS_EVENT_ATTEND_GAME);
        }
        foreach (int day in new[] { 0, 40, 41 }) Attend(day, ERR_OK);
        // Going back and forth among days already paid must pay none again, so remembering only
        // the latest day would not be enough.
        foreach (int day in new[] { 0, 40, 0, 41 }) Attend(day, ERR_EVENT_ATTEND_GAME_ALREADY_ATTEND);
        foreach (var (day, gifts) in new[] { (0, 1), (1, 1), (0, 0) })
        {
            Back = TimeSpan.FromDays(-day);
            var fight = player.Do<Res_Worldboss_StartGame>(CS_WORLDBOSS_START_GAME);
            Assert.Equal(gifts, player.Do<Res_Worldboss_EndGame>(CS_WORLDBOSS_END_GAME,
                new Req_Worldboss_EndGame { mBattleSession = fight.mBattleSession }).mFirstJoinReward);
        }
        // These days lie before day 40, which is already paid, and still count because nobody has
        // attended on them.
        foreach (int day in new[] { 1, 2 }) Attend(day, ERR_OK);
        // five days, two first blows and the place on the first of those days
        Assert.Equal(8, Gifts());

        // what is over at two starts is gone
        Pass(40 * 86_400);
        // Back still stands at two days ahead, so after the forty days the two starts fall on days
        // 42 and 43, both of them new.
        for (int start = 0; start < 2; start++)
        {
            Restart();
            player.Reconnect(Server.Port);
            player.LogIn("guest_Rosa");
            player.Refused(ERR_OK, CS_EVENT_ATTEND_GAME);
            Pass(86_400);
        }
        // 42 days have passed, so the clock now stands three days before the test began. The gifts
        // that are left all lie ahead of it and must stay.
        Back = TimeSpan.FromDays(45);
        // four days that lay ahead or came since, and the place on the second of the boss's days
        Assert.Equal(5, Gifts());
    }

    [Fact]
    public void A_login_by_a_clock_behind_ends_no_week_of_the_arena()
    {
        using var player = Begin();
        long rival = player.Do<Res_PVP_BrowsingUser>(CS_PVP_BROWSING_USER).mPVPUserInfo!.mPVPUserInfo.mUserIdx;
        player.Do<Res_PVP_StartBattle>(CS_PVP_START_BATTLE, new Req_PVP_StartBattle { mBrowsingUserIdx = rival });
        int Points() => player.Do<Res_PVP_GetSeasonRanking>(CS_PVP_GET_SEASON_RANKING).mPVPPoint;
        int Prize() => player.Do<Res_PVP_GetUserInfo>(CS_PVP_GET_USERINFO).mTakeRewardItem;
        void LogIn(int daysBehind)
        {
            Back = TimeSpan.FromDays(daysBehind);
            player.LogIn("guest_Rosa");
        }
        int points = Points();
        // The last login with the right clock matters most: after 3000 days behind, the return
        // looks like many weeks gone by and must not end the current one.
        foreach (int behind in new[] { 1, 3000, 0 }) LogIn(behind);
        Assert.Equal(points, Points());
        // A real week does end the season and brings one prize, which the same jumps must neither
        // take away nor repeat.
        Pass(7 * 86_400);
        Assert.Equal(1, Prize());
        foreach (int behind in new[] { 3000, 0 }) LogIn(behind);
        Assert.Equal(1, Prize());
    }

    [Fact]
    public void A_free_box_of_a_day_to_come_comes_with_the_new_day()
    {
        using var player = Begin();
        Back = TimeSpan.FromDays(-40);
        player.Do<Res_Shop_BuyGachaItem>(CS_SHOP_BUY_GACHA_ITEM,
            new Req_Shop_BuyGachaItem { mBuyItemID = FreeBox, mBuyCount = 1, mMoneyType = (byte)CURRENCY.NONE });
        // Counted from the day on which the box was taken, the wait would be forty days longer. It
        // must be 17 hours: 12 to midnight and 5 more.
        Back = default;
        player.LogIn("guest_Rosa");
        // at noon; the next day begins at five
        Assert.Equal(17 * 3600, player.Do<Res_Shop_GetGachaItemInfo>(CS_SHOP_GET_GACHA_ITEM_INFO).mGachaList.Find(
            box => box.mGachaItemID == FreeBox)!.mRemainFreeTime);
    }

    [Fact]
    public void Missions_that_nobody_claimed_come_by_mail_once_wherever_the_clock_goes()
    {
        var data = Build();
        for (int mission = 611; mission <= 612; mission++)
            data.Add(new MissionData
            {
                Index = mission, MissionType = MISSIONTYPE.DAILY, ObjectType = OBJECTTYPE.CLEAR_STAGE, GoalCount = 1,
                StructREWARDGROUP = new() { Reward_Type = REWARDTYPE.GOLD, Reward_Amount = 1000 }
            });
        using var trial = new Trial(data, Swordhand, 3);
        var (player, today) = (trial.Player, trial.Now);
        List<Letter> Gold() => player.Mailbox.Letters.FindAll(letter => letter.Gift == GiftKind.Gold);
        // Each visit first checks what earlier days have brought, then fulfils the missions and
        // leaves them unclaimed. The numbers given are therefore totals before the work of that
        // day.
        void Come(int day, int letters, int experience)
        {
            trial.Now = today.AddDays(day);
            trial.LogIn();
            Assert.Equal((letters, experience), (Gold().Count, player.Purse.VipExperience));
            player.Did(OBJECTTYPE.CLEAR_STAGE);
            trial.Keep();
        }
        Come(0, letters: 0, experience: 0);
        Come(1, letters: 1, experience: 100);
        // One letter holds the gold of both missions, 2 * 1000.
        Assert.Equal(2000, Gold().Single().Amount);
        // The first step back pays for the work of day 1, which makes two letters. The work done
        // again on days 0 and 1 brings nothing more, and neither does the visit on day 2.
        foreach (int day in new[] { 0, 1, 0, 1 }) Come(day, letters: 2, experience: 200);

        // the account has worked for it: its best hero says how much it is
        player.As(Lancehand).Hero.Experience = data.GetExpData(50)!.Accumulate_EXP;
        Come(2, letters: 2, experience: 200);
        Come(3, letters: 3, experience: 300);
        Assert.Equal(2 * 5100, Gold()[^1].Amount);
    }
}
