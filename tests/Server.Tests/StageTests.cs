/*
 * Plays stages, quests and missions against a game server and checks the replies and the refusal
 * codes. Start and End build the two reports that frame a battle. A test sends the first, moves
 * the test clock with Pass, and then claims a clear time in milliseconds that fits or contradicts
 * the time gone by. Most tests talk to the server through a player from Begin, while the first
 * asks a Trial directly. Requests build on each other: a win needs a start before it, and it uses
 * that start up, so their order within a test matters.
 */
using static Brightmere.Server.Tests.SmallWorld;

namespace Brightmere.Server.Tests;

public sealed class StageTests : ServerTest
{
    /// <summary>
    /// A start without arguments is for the first stage, paid with stamina. With ads at 1 an
    /// advertisement pays instead.
    /// </summary>
    static Req_Stage_StartGame Start(int spot = FirstSpot, int stage = FirstStage, byte ads = 0) =>
        new() { mSpotID = spot, mStageID = stage, mAds = ads };
    static Req_Stage_EndGame End(int milliseconds, int stage = FirstStage) =>
        new() { mStageID = stage, mClearTime = milliseconds, mComboCount = 12, mKillNPCCount = 9 };

    /// <summary>
    /// Giving up and starting again must not be a way to roll for better loot: the roll outlives
    /// the surrender and is replaced after a win.
    /// </summary>
    [Fact]
    public void Who_begins_again_finds_what_lay_there_until_he_has_won()
    {
        var data = Build();
        // With up to 10,000 pieces in the first group, two separate rolls hardly ever agree, so
        // equal counts mean the same roll and different counts a new one.
        data.GetItemPocketData(1)!.StructITEMGROUP[0].Amount_Max = 10_000;
        using var trial = new Trial(data, Swordhand, 3);
        int Found() => trial.Ask<Res_Stage_StartGame>(CS_STAGE_START_GAME, Start())!.mlistDropItem[0].mDropItemCount;
        int first = Found();
        trial.Ask<ResBase>(CS_STAGE_GIVEUP_GAME, new Req_Stage_GiveupGame { mStageID = FirstStage });
        Assert.Equal(first, Found());
        // The report claims 100 seconds, so the clock has to move at least that far before it.
        trial.Now = trial.Now.AddMinutes(2);
        Assert.NotNull(trial.Ask<Res_Stage_EndGame>(CS_STAGE_END_GAME, End(100_000)));
        Assert.NotEqual(first, Found());
    }

    /// <summary>
    /// Wins the same stage twice, with two stars and then with three, to tell what is paid for each
    /// win from what is paid once.
    /// </summary>
    [Fact]
    public void A_stage_pays_for_what_was_picked_up_and_for_each_star_once()
    {
        using var player = Begin();
        var start = player.Do<Res_Stage_StartGame>(CS_STAGE_START_GAME, Start());
        // Full stamina is 60 and a start takes 1 of it. The win below takes another 4, which
        // leaves 55.
        Assert.Equal((59, 2, 3), (start.mStamina, start.mRemainContinueCount, start.mlistDropItem.Count));
        Pass(100);
        var end = End(100_000);
        // Two of the three drops are reported. Each holds 2 whetstones, and the reply joins them
        // into one entry of 4.
        end.mListGainItem = start.mlistDropItem[..2];
        end.mComboClear = 1;
        var first = player.Do<Res_Stage_EndGame>(CS_STAGE_END_GAME, end);
        Assert.Equal((2, 55, 60, 100_600, 1000),
            (first.mClearLevel, first.mStamina, first.mExp, first.mGameMoney, first.mRuby));
        Assert.Equal([SecondSpot], first.mListOpenSpotID);
        Assert.Equal((Whetstone, 4), (first.mListAddItem.Single().mID, first.mListAddItem.Single().mCnt));
        Assert.Equal((Powder, 4), (first.mListAddItem_Extra.Single().mID, first.mListAddItem_Extra.Single().mCnt));
        // The win has used up the start, so sending the same report again earns nothing.
        player.Refused(ERR_STAGE_END_GAME_NO_START_STAGE, CS_STAGE_END_GAME, end);

        // the second clear is quicker and reaches level 2, whose gifts come after the totals of the reply
        player.Do<Res_Stage_StartGame>(CS_STAGE_START_GAME, Start());
        Pass(50);
        end = End(50_000);
        end.mComboClear = 1;
        var second = player.Do<Res_Stage_EndGame>(CS_STAGE_END_GAME, end);
        // Against the first win this adds 60 experience, 100 gold and 5 rubies. The first two
        // stars aren't paid again, and the star total is 3, not 2 + 3.
        Assert.Equal((3, 120, 100_700, 1005, 3),
            (second.mClearLevel, second.mExp, second.mGameMoney, second.mRuby, second.mTotalClearStarPoint));
        Assert.Equal((LearntSkill, 2), (second.mNewSkill.Single().mNewSkillID, second.mNewSkill.Single().mGetPos));
        // Both reports set mComboClear, but the extra item and the opened spot came with the first
        // win and don't come again.
        Assert.Empty(second.mListAddItem_Extra);
        Assert.Empty(second.mListOpenSpotID);
        // The level's gifts show when asked for afterwards: 1005 rubies have become 1015, and
        // stamina has grown by 20.
        Assert.Equal(1015, player.Do<Res_General_GetMoneyInfo>(CS_GENERAL_GET_MONEY_INFO).mRuby);
        Assert.Equal(second.mStamina + 20, player.Do<Res_Stage_GetStamina>(CS_STAGE_GET_STAMINA).mStamnia);

        // The three stars are enough for one reward. Taking it spends the points, so the next
        // request is refused.
        Assert.Equal(Powder, player.Do<Res_Stage_Reward_TotalClearStar>(
            CS_STAGE_REWARD_TOTAL_CLEAR_STAR).mListGacha_Result.Single().mItemID);
        player.Refused(ERR_STAGE_REWARD_TOTAL_CLEAR_STAR_NOT_ENOUGH_POINT, CS_STAGE_REWARD_TOTAL_CLEAR_STAR);
    }

    /// <summary>
    /// The refused reports share one start, and the honest one at the end still wins with it. That
    /// shows that a refusal doesn't use the start up.
    /// </summary>
    [Fact]
    public void Reports_that_don_t_fit_the_start_are_refused_and_change_nothing()
    {
        using var player = Begin();
        // In turn: a spot that isn't open yet, a stage that belongs to another spot, and a quest
        // that was never accepted.
        player.Refused(ERR_STAGE_START_GAME_NO_OPEN_SPOT, CS_STAGE_START_GAME, Start(SecondSpot, SecondStage));
        player.Refused(ERR_STAGE_START_GAME_NOT_MATCH_SPOT_STAGE, CS_STAGE_START_GAME, Start(FirstSpot, SecondStage));
        player.Refused(ERR_STAGE_START_GAME_NO_OPEN_QUEST, CS_STAGE_START_GAME,
            new Req_Stage_StartGame { mSpotID = FirstSpot, mStageID = FirstStage, mQuestID = Quest });
        var start = player.Do<Res_Stage_StartGame>(CS_STAGE_START_GAME, Start());
        Pass(30);
        player.Refused(ERR_STAGE_END_GAME_NOT_MATCH_STAGEID, CS_STAGE_END_GAME, End(30_000, SecondStage));
        // One millisecond is no believable clear time, although 30 seconds have really passed.
        player.Refused(ERR_STAGE_END_GAME_INPUT_DATA, CS_STAGE_END_GAME, End(1));
        // Loot has to come from this start's list, each drop once: first the same drop is named
        // twice, then one is made up with an index that wasn't handed out.
        foreach (var loot in new List<DropItemInfo>[] { [start.mlistDropItem[0], start.mlistDropItem[0]],
            [new()
            {
                mDropIdx = 9, mDropItemID = Powder, mDropItemCount = 999, mDropItemType = (int)ITEMTYPE.MATERIAL
            }] })
        {
            var end = End(30_000);
            end.mListGainItem = loot;
            player.Refused(ERR_STAGE_END_GAME_NOT_MATCH_DROPITEM, CS_STAGE_END_GAME, end);
        }
        // what a drop is, the server knows better than the report
        start.mlistDropItem[0].mDropItemCount = 30_000;
        // Sixty seconds are claimed after thirty. A claim that is longer than the time on the
        // server is accepted here.
        var honest = End(60_000); // the server's own clock may have stood still
        honest.mListGainItem = [start.mlistDropItem[0]];
        // The report said 30,000 pieces, but the server pays the 2 that it rolled itself.
        Assert.Equal(2, player.Do<Res_Stage_EndGame>(CS_STAGE_END_GAME, honest).mListAddItem.Single().mCnt);
    }

    [Fact]
    public void Nobody_runs_through_a_place_that_is_far_too_hard_for_him()
    {
        var data = Build();
        data.GetStageData(FirstStage)!.RecommendedAttack_Min = 1000;
        Server.Dispose();
        // The changed data needs a server of its own. Its clock reads Now at each call instead of
        // keeping a value, so Pass still moves the time.
        Server = GameServer.Start(new() { Data = data, Clock = () => Now, Zone = TimeZoneInfo.Utc, Log = Faults.Add });
        using var player = Begin();
        player.Do<Res_Stage_StartGame>(CS_STAGE_START_GAME, Start());
        Pass(10);
        player.Refused(ERR_STAGE_END_GAME_INPUT_DATA, CS_STAGE_END_GAME, End(10_000));
        // Now 610 seconds have gone by, and a claim of 10 seconds is still refused: waiting
        // doesn't make a quick win believable.
        Pass(600);
        player.Refused(ERR_STAGE_END_GAME_INPUT_DATA, CS_STAGE_END_GAME, End(10_000)); // would earn three stars
        // Refused compares the result code, so with ERR_OK it expects success. The same start is
        // still good for a slow win.
        player.Refused(ERR_OK, CS_STAGE_END_GAME, End(600_000));
    }

    [Fact]
    public void Stamina_runs_out_grows_back_and_can_be_replaced_by_an_advertisement()
    {
        using var player = Begin();
        // The clock stands still here, so nothing grows back: 60 - 56 leaves 4. That would pay for
        // a start but not for the whole battle, which costs 5, so the next one is refused.
        for (int i = 0; i < 56; i++) player.Do<Res_Stage_StartGame>(CS_STAGE_START_GAME, Start());
        player.Refused(ERR_STAGE_START_GAME_NOT_ENOUGH_STAMINA, CS_STAGE_START_GAME, Start());
        // The film replaces the stamina, so the 4 stay as they were.
        Assert.Equal(4, player.Do<Res_Stage_StartGame>(CS_STAGE_START_GAME, Start(ads: 1)).mStamina);
        // A point takes 300 seconds to grow. After 299 there are still 4, and 1000 milliseconds
        // remain.
        Pass(299);
        var stamina = player.Do<Res_Stage_GetStamina>(CS_STAGE_GET_STAMINA);
        Assert.Equal((4, 1000), (stamina.mStamnia, stamina.mRemainTime));
        Pass(1);
        Assert.Equal(5, player.Do<Res_Stage_StartGame>(CS_STAGE_START_GAME, Start()).mStamina + 1);
        // A day would bring 288 points, but growth stops at 60, and then no time remains.
        Pass(86400);
        stamina = player.Do<Res_Stage_GetStamina>(CS_STAGE_GET_STAMINA);
        Assert.Equal((60, 0), (stamina.mStamnia, stamina.mRemainTime));

        // somebody sets this machine's clock ahead and back again
        Now = Now.AddYears(1);
        // This spends stamina while the clock is a year ahead. If growth were counted from that
        // moment after the clock is set back, the next point would take a year.
        player.Do<Res_Stage_StartGame>(CS_STAGE_START_GAME, Start());
        Now = Now.AddYears(-1);
        int left = player.Do<Res_Stage_StartGame>(CS_STAGE_START_GAME, Start()).mStamina;
        Pass(300);
        Assert.Equal(left + 1, player.Do<Res_Stage_GetStamina>(CS_STAGE_GET_STAMINA).mStamnia);
    }

    [Fact]
    public void A_days_last_film_ends_no_battle()
    {
        using var player = Begin();
        var stage = new Req_Stage_Continue { mStageID = FirstStage };
        // Each round leaves one of its two revivals unused, so the last battle still has one when
        // the films run out.
        for (int film = 0; film < 60; film++)
        {
            player.Do<Res_Stage_StartGame>(CS_STAGE_START_GAME, Start(ads: 1));
            player.Do<Res_Stage_Continue>(CS_STAGE_CONTINUE_GAME, stage);
        }
        player.Refused(ERR_AD_VIEW_VIDEOADS_OVERVIEW, CS_STAGE_START_GAME, Start(ads: 1));
        // The refused start didn't replace the running battle, whose second revival still works.
        Assert.Equal(0, player.Do<Res_Stage_Continue>(CS_STAGE_CONTINUE_GAME, stage).mRemainContinueCount);
        Pass(86400);
        player.Do<Res_Stage_StartGame>(CS_STAGE_START_GAME, Start(ads: 1));
    }

    [Fact]
    public void Two_revivals_are_given_and_loot_can_be_staked_once()
    {
        using var player = Begin();
        var stage = new Req_Stage_Continue { mStageID = FirstStage };
        player.Refused(ERR_STAGE_CONTINUE_GAME_NO_START_STAGE, CS_STAGE_CONTINUE_GAME, stage);
        var start = player.Do<Res_Stage_StartGame>(CS_STAGE_START_GAME, Start());
        Assert.Equal(1, player.Do<Res_Stage_Continue>(CS_STAGE_CONTINUE_GAME, stage).mRemainContinueCount);
        player.Do<Res_Stage_Continue>(CS_STAGE_CONTINUE_GAME, stage);
        player.Refused(ERR_STAGE_CONTINUE_GAME_NO_CONTINUE, CS_STAGE_CONTINUE_GAME, stage);

        Pass(30);
        var end = End(30_000);
        end.mListGainItem = start.mlistDropItem;
        // All three drops were picked up, 2 pieces each, and lie in the bag as one entry of 6.
        var won = player.Do<Res_Stage_EndGame>(CS_STAGE_END_GAME, end).mListAddItem.Single();
        Assert.Equal(6, won.mCnt);
        Req_GambleHammer_Use Stake(long item, short count) =>
            new() { mStageID = FirstStage, mlistMaterial = [new() { mItemIdx = item, mItemCnt = count }] };
        // The stake must be exactly what the stage gave: 6 pieces, neither fewer nor more.
        foreach (short count in (short[])[1, 5, 7])
            player.Refused(ERR_GAMBLE_HAMMER_USE_NOT_ENOUGH_MATERIAL_ITEM, CS_GAMBLE_HAMMER_USE,
                Stake(won.mIdx, count));
        player.Refused(ERR_GAMBLE_HAMMER_USE_NOT_MATERIAL_ITEM, CS_GAMBLE_HAMMER_USE, Stake(1, 1));
        var struck = player.Do<Res_GambleHammer_Use>(CS_GAMBLE_HAMMER_USE, Stake(won.mIdx, 6));
        Assert.Equal((0, 6, 6),
            (struck.mRemainFreeGambleCnt, struck.mListRemoveItem.Single().mCnt, struck.mListAddItem.Single().mCnt));
        // The first strike has used up the win. The refusal names the missing win, not the missing
        // pieces.
        player.Refused(ERR_GAMBLE_HAMMER_USE_NO_STAGE_CLEAR, CS_GAMBLE_HAMMER_USE, Stake(won.mIdx, 1));
    }

    [Fact]
    public void Quests_follow_each_other_and_count_the_stages_that_were_won()
    {
        using var player = Begin();
        player.Refused(ERR_QUEST_ACCEPT_NO_CLEAR_PREVIOUS_QUEST, CS_QUEST_ACCEPT,
            new Req_Quest_Accept { mQuestID = NextQuest });
        player.Refused(ERR_QUEST_ACCEPT_NOT_EXIST_SEARCHMAP_QUEST, CS_QUEST_ACCEPT,
            new Req_Quest_Accept { mQuestID = SearchQuest });
        // its giver stands further on
        player.Refused(ERR_QUEST_ACCEPT_NO_CLEAR_PREVIOUS_QUEST, CS_QUEST_ACCEPT,
            new Req_Quest_Accept { mQuestID = SideQuest });
        // Accepting the quest opens the second spot, so the second stage can be played without
        // relying on the first win.
        Assert.Equal([SecondSpot],
            player.Do<Res_Quest_Accept>(CS_QUEST_ACCEPT, new Req_Quest_Accept { mQuestID = Quest }).mListOpenSpotID);
        player.Refused(ERR_QUEST_ACCEPT_ALREADY_ACCEPT_QUEST, CS_QUEST_ACCEPT,
            new Req_Quest_Accept { mQuestID = Quest });
        // A win in the first stage doesn't finish this quest, and its reward stays closed until
        // the second stage is won.
        Assert.Empty(Win(FirstSpot, FirstStage).mListClearQuest);
        player.Refused(ERR_QUEST_REWARD_NO_CLEAR, CS_QUEST_REWARD, new Req_Quest_Reward { mQuestID = Quest });
        Assert.Equal([Quest], Win(SecondSpot, SecondStage).mListClearQuest);

        // The wins have paid gold too, so the quest's 300 are measured from here.
        int gold = player.Do<Res_General_GetMoneyInfo>(CS_GENERAL_GET_MONEY_INFO).mGameMoney;
        var reward = player.Do<Res_Quest_Reward>(CS_QUEST_REWARD, new Req_Quest_Reward { mQuestID = Quest });
        Assert.Equal((gold + 300, 220, Spirit, 5),
            (reward.mGameMoney, reward.mExp, reward.mListAddItem.Single().mID, reward.mListAddItem.Single().mCnt));
        player.Refused(ERR_QUEST_REWARD_ALREADY_REWARD, CS_QUEST_REWARD, new Req_Quest_Reward { mQuestID = Quest });
        player.Do<Res_Quest_Accept>(CS_QUEST_ACCEPT, new Req_Quest_Accept { mQuestID = NextQuest });
        // Quest states must come back from the store: 3 for the quest whose reward was taken, 1
        // for the one just accepted.
        Restart();
        using var later = LogIn("guest_Rosa");
        later.Character = Swordhand;
        Assert.Equal([(Quest, 3), (NextQuest, 1)],
            later.Do<Res_Quest_GetList>(CS_QUEST_GET_LIST).mListQuest.Select(
                quest => (quest.mQuestID, (int)quest.mStatus)));

        Res_Stage_EndGame Win(int spot, int stage)
        {
            player.Do<Res_Stage_StartGame>(CS_STAGE_START_GAME, Start(spot, stage));
            Pass(30);
            return player.Do<Res_Stage_EndGame>(CS_STAGE_END_GAME, End(30_000, stage));
        }
    }

    [Fact]
    public void Missions_end_with_their_day_and_pay_once()
    {
        using var player = Begin();
        var claim = new Req_Mission_Reward { mListMissionID = [DailyMission] };
        player.Refused(ERR_MISSION_REWARD_NO_GOAL_MISSION, CS_MISSION_REWARD, claim);
        player.Do<Res_Stage_StartGame>(CS_STAGE_START_GAME, Start());
        Pass(90);
        player.Do<Res_Stage_EndGame>(CS_STAGE_END_GAME, End(90_000)); // two stars: not what the achievement asks for
        // A finished mission is announced once, and the second question gets an empty list. The
        // reward still waits, as the city's count shows.
        Assert.Equal([DailyMission],
            player.Do<Res_Mission_CheckComplete>(CS_MISSION_CHECK_COMPLETE).mCompleteMissionList);
        Assert.Empty(player.Do<Res_Mission_CheckComplete>(CS_MISSION_CHECK_COMPLETE).mCompleteMissionList);
        Assert.Equal(1, player.Do<Res_General_GetCityInfo>(CS_GENERAL_GET_CITY_INFO).mMissionRewardCount);
        var reward = player.Do<Res_Mission_Reward>(CS_MISSION_REWARD, claim);
        Assert.Equal((100, 1), (reward.mChangeVIPExp, reward.mVIPLevel));
        player.Refused(ERR_MISSION_REWARD_ALREADY_REWARD, CS_MISSION_REWARD, claim);
        var achievement = player.Do<Res_Mission_GetList>(CS_MISSION_GET_LIST,
            new Req_Mission_GetList { mType = 1 }).mMissionList.Single();
        Assert.Equal((Achievement, 0), (achievement.mMissionID, achievement.mPoint));
        // Waits for just as many seconds as the server says are left, so the clock lands on the
        // reset itself.
        void EndDay() =>
            Pass(player.Do<Res_Mission_GetList>(CS_MISSION_GET_LIST, new Req_Mission_GetList()).mRemainDailyReset);
        EndDay();
        Assert.Equal((0, 0), player.Do<Res_Mission_GetList>(CS_MISSION_GET_LIST,
            new Req_Mission_GetList()).mMissionList.Select(mission => (mission.mPoint, (int)mission.mReward)).Single());
        // This time nobody asks before the day ends. The finished mission goes with its day and
        // isn't announced later.
        player.Do<Res_Stage_StartGame>(CS_STAGE_START_GAME, Start());
        Pass(90);
        player.Do<Res_Stage_EndGame>(CS_STAGE_END_GAME, End(90_000));
        EndDay();
        Assert.Empty(player.Do<Res_Mission_CheckComplete>(CS_MISSION_CHECK_COMPLETE).mCompleteMissionList);
    }
}
