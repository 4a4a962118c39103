/*
 * Plays the modes beside the road for one simulated player: tower, caves, arena, world boss and
 * warbands through VisitModes, scouts and mines through Scout. Each mode asks the server for its
 * state, weighs the odds, asks to start, settles the battle with a roll or an estimate and reports
 * the result under the session key from the start. Ask gives null on refusal, and that is what
 * ends most loops here. Before its requests each method sets the shared field doing, because Ask
 * books changes of the purse under it. Battles also move trial.Now, which the server's rules and
 * the sitting share.
 */
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Server.State;
using quorvane_netmodule;
using static Brightmere.Protocol.MSG_ID;

namespace Brightmere.Game;

sealed partial class AveragePlayer
{
    /// <summary>
    /// Goes into the byte fields that report a victory; a defeat is sent as 0.
    /// </summary>
    const byte Won = 1;
    /// <summary>How much of the time he strikes in battles with a time limit.</summary>
    const float Busy = 0.6f;
    /// <summary>The part of his life that he would pay in the tower, where a defeat costs him but a ticket.</summary>
    const float Daring = 1.4f;
    /// <summary>How many of a warband's raiders fall in such a second.</summary>
    const float Felled = 1.3f;

    /// <summary>All that lies beside the road and needs no stamina comes first.</summary>
    void VisitModes()
    {
        // Time spent in these modes counts towards the sitting, but only the road's loop in Live
        // checks the limit. Long visits here therefore leave fewer battles for the road.
        ClimbTower();
        VisitCave();
        FightEchoes();
        StrikeDream();
        JoinWarband();
    }

    /// <summary>Climbs while there is hope, and turns the other tickets into gold.</summary>
    void ClimbTower()
    {
        doing = "tower";
        // The position is asked anew each round, so a victory leads on to whatever floor the
        // server names next. The start comes last in the condition, so it isn't requested for a
        // floor that is too costly or has already beaten him twice. Defeats are counted by floor
        // and forgotten at the next login.
        while (data.GetInfiniteTowerData(
            Ask<Res_InfiniteTop_GetMyInfo>(CS_INFINITE_TOP_GET_MY_INFO)!.mPositionStageID) is { } floor
            && odds.Of(player.Fighter, floor.Template_Name) is { Cost: < Daring } chance
            && defeats.GetValueOrDefault(floor.Index) < Patience
            && Ask<Res_InfiniteTop_StartStage>(CS_INFINITE_TOP_START_STAGE) is { } start)
        {
            // Wins moves the clock by the battle's seconds and ten more, but the report holds the
            // battle alone: 42.5 s become 42,500 ms while the clock gains 52.5 s.
            bool won = Wins(chance);
            Ask<Res_InfiniteTop_EndStage>(CS_INFINITE_TOP_END_STAGE, new Req_InfiniteTop_EndStage
            {
                mPlayStageID = floor.Index, mPlaySessionKey = start.mPlaySessionKey,
                mWin = won ? Won : default, mClearTime = Milliseconds(chance)
            });
            if (won)
            {
                Floor = floor.Floor;
                // Note counts a kind and index once in this player's life, so winning the same
                // place again adds nothing to the news.
                Note(Rewards, floor.Index);
            }
            else defeats[floor.Index] = defeats.GetValueOrDefault(floor.Index) + 1;
        }
        // The body is empty because the request does the work; the loop runs until the server
        // refuses.
        while (player.HasOpened(FORMULA.OPEN_TOWER)
            && Ask<Res_InfiniteTop_UseGoldbox>(CS_INFINITE_TOP_USE_GOLDBOX) is not null) { }
    }

    /// <summary>The deepest of today's caves that he can win.</summary>
    void VisitCave()
    {
        doing = "caves";
        int today = Ask<Res_WeekDungeon_GetMyInfo>(CS_WEEK_DUNGEON_GET_MY_INFO)!.mOpenDungeonType;
        var self = player.Fighter;
        // The server's day number is shifted to match the table's: 1 gives 6, and 2 gives 0. Odds
        // are worked out lazily from the deepest cave upwards, and the search stops at the first
        // that costs less than Safe.
        var best = data._dungeonDataTable.Where(cave => (int)cave.Day_Type == (today + 5) % 7)
            .OrderByDescending(cave => cave.Level)
            .Select(cave => (cave.Index, cave.Level, Odds: odds.Of(self, cave.Template_Name)))
            .FirstOrDefault(cave => cave.Odds.Cost < Safe);
        // When no cave fits, best is an empty tuple with level 0, and nothing is started.
        // Otherwise he repeats the same cave, even after defeats, until a start is refused.
        while (best.Level > 0 && Ask<Res_WeekDungeon_StartStage>(CS_WEEK_DUNGEON_START_STAGE,
            new Req_WeekDungeon_StartStage { mLevel = (byte)best.Level }) is { } start)
        {
            bool won = Wins(best.Odds);
            Ask<Res_WeekDungeon_EndStage>(CS_WEEK_DUNGEON_END_STAGE, new Req_WeekDungeon_EndStage
            {
                mPlaySessionKey = start.mPlaySessionKey, mClear = won ? Won : default,
                mClearTime = Milliseconds(best.Odds)
            });
            if (won) Note(Rewards, best.Index);
        }
    }

    /// <summary>Whoever is as strong as the other wins two times of three, whoever is half as strong
    /// every fifth.</summary>
    double ChanceAgainst(long other)
    {
        // The cubes make small differences in power tell: someone twice as strong as the other
        // wins 16 of 17 times.
        double mine = 2 * Math.Pow(Power.Of(player.Fighter), 3),
            theirs = Math.Pow(Power.Of(trial.World.Player(other).Fighter), 3);
        return mine / (mine + theirs);
    }

    /// <summary>
    /// Settles battles against other players by comparing power, where Wins uses the odds of a
    /// stage. Each takes a minute of the clock.
    /// </summary>
    bool Beats(long other)
    {
        Battles++;
        trial.Now = trial.Now.AddSeconds(60);
        bool won = trial.World.Dice.NextDouble() < ChanceAgainst(other);
        if (!won) Lost++;
        return won;
    }

    void FightEchoes()
    {
        doing = "arena";
        Ask<Res_PVP_ConfirmReward>(CS_PVP_CONFIRM_REWARD);
        // Beats runs while the closing request is being built, so the clock has moved on before
        // the server sees the result. The loop ends when no opponent is offered or a start is
        // refused.
        while (Ask<Res_PVP_BrowsingUser>(CS_PVP_BROWSING_USER) is { mPVPUserInfo.mPVPUserInfo.mUserIdx: var other }
            && Ask<Res_PVP_StartBattle>(CS_PVP_START_BATTLE,
                new Req_PVP_StartBattle { mBrowsingUserIdx = other }) is { } start)
            Ask<Res_PVP_EndBattle>(CS_PVP_END_BATTLE,
                new Req_PVP_EndBattle
                {
                    mPVPSessionKey = start.mPVPSessionKey,
                    mPVPResult = (byte)(Beats(other) ? Won : 0), mClearTime = 50_000
                });
        Ask<ResBase>(CS_PVP_JOIN_REWARD);
        // The lead is his points less the best of the other rows: 1200 against 1150 gives 50, and
        // it turns negative when he is behind.
        if (player.HasOpened(FORMULA.OPEN_ARENA)
            && Ask<Res_PVP_GetSeasonRanking>(CS_PVP_GET_SEASON_RANKING) is { } ranking)
            Ring = (ranking.mRanking, ranking.mPVPPoint
                - ranking.mListRank.Where(row => row.mUserIdx != player.Account).Max(row => row.mPVPPoint));
    }

    /// <summary>Once a sitting is enough.</summary>
    void StrikeDream()
    {
        doing = "world boss";
        if (player.Level < data.GetFormulaValue(FORMULA.WB_DISPLAYBADGE_LEVEL)) return;
        // A rank of 0 leaves the last known place as it was.
        if (Ask<Res_Worldboss_GetInfo>(CS_WORLDBOSS_GET_INFO) is { mRewardRank: > 0 } yesterday)
            DreamPlace = yesterday.mRewardRank;
        if (Ask<Res_Worldboss_StartGame>(CS_WORLDBOSS_START_GAME) is not { } start) return;
        float seconds = (float)data.GetFormulaValue(FORMULA.WB_INGAME_TIMELIMIT);
        trial.Now = trial.Now.AddSeconds(seconds);
        Battles++;
        // The battle always lasts the full limit, and the damage is reckoned for those same
        // seconds. It has no victory or defeat, so Lost stays unchanged.
        Ask<Res_Worldboss_EndGame>(CS_WORLDBOSS_END_GAME, new Req_Worldboss_EndGame
        {
            mBattleSession = start.mBattleSession,
            mAddDamage = odds.Damage(player.Fighter, data.GetWorldBossData(start.mBossID)!.NPCIndex, seconds)
        });
    }

    /// <summary>Blows the horn, or goes on with a warband that somebody has called, until its boss
    /// has fallen.</summary>
    void JoinWarband()
    {
        doing = "warbands";
        if (WarbandSpoils.RankAt(player.Level, data) is not { } rank) return;
        // The reply is ignored, since the list asked for next shows whether there is a warband to
        // join.
        Ask<Res_CorpsBattle_Open>(CS_CORPS_BATTLE_OPEN,
            new Req_CorpsBattle_Open { mOpenRank_CorpsBattle = (byte)rank.Rank });
        var self = player.Fighter;
        foreach (var band in Ask<Res_CorpsBattle_GetList>(CS_CORPS_BATTLE_GET_LIST)!.mListCorpBattleInfo.Take(1))
        {
            long index = band.mCorpBattleIdx;
            var row = data.GetCorpsBattleData(band.mCorpBattleID)!;
            float limit = (float)data.GetFormulaValue(FORMULA.BATTLECORPS_TIMELIMIT_INGAME);
            while (Ask<Res_CorpsBattle_StartGame>(CS_CORPS_BATTLE_START_GAME,
                new Req_CorpsBattle_StartGame { mCorpBattleIdx = index }) is { } raid)
            {
                trial.Now = trial.Now.AddSeconds(limit);
                Battles++;
                // The count comes from the time limit alone and is cut to a whole number: 90 s ×
                // 0.6 × 1.3 = 70.2, reported as 70.
                Ask<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME, new Req_CorpsBattle_EndGame
                {
                    mCorpBattleIdx = index, mCorpPlaySessionKey = raid.mCorpPlaySessionKey,
                    mDefeatNPCCount = (int)(limit * Busy * Felled)
                });
            }
            Ask<Res_CorpsBattle_RewardGame>(CS_CORPS_BATTLE_REWARD_GAME,
                new Req_CorpsBattle_RewardGame { mCorpBattleIdx = index });
            var chance = odds.Of(self, data.GetStageData(row.StageIndex_Boss)!.Template_Name);
            // The raids' reward has already been requested, so leaving here gives up only the
            // boss. The boss is tried once per visit, and the reward is requested again
            // afterwards, whether he won or lost.
            if (chance.Cost > Safe || Ask<Res_CorpsBattle_StartBossGame>(CS_CORPS_BATTLE_START_BOSS_GAME,
                new Req_CorpsBattle_StartBossGame { mCorpBattleIdx = index }) is not { } boss) return;
            bool won = Wins(chance);
            Ask<Res_CorpsBattle_EndBossGame>(CS_CORPS_BATTLE_END_BOSS_GAME, new Req_CorpsBattle_EndBossGame
            {
                mCorpBattleIdx = index, mCorpPlaySessionKey = boss.mCorpPlaySessionKey,
                mKillBoss = won ? Won : default, mClearTime = Milliseconds(chance)
            });
            if (won) Note(Rewards, row.Index);
            Ask<Res_CorpsBattle_RewardGame>(CS_CORPS_BATTLE_REWARD_GAME,
                new Req_CorpsBattle_RewardGame { mCorpBattleIdx = index });
        }
    }

    /// <summary>Welcomes the scouts, sends out who is free, and lets friends dig the mines that were found.</summary>
    void Scout()
    {
        doing = "friends";
        foreach (long asking in player.Circle.Asking.ToList()) Ask<Res_Friend_AcceptLink>(CS_FRIEND_ACCEPT_LINK,
            new Req_Friend_AcceptLink { mAcceptFriendUserIdx = asking });
        Ask<Res_Friend_GiveGift>(CS_FRIEND_GIVE_GIFT,
            new Req_Friend_GiveGift
            {
                mGiveGiftUserList = [.. player.Circle.Friends.Select(friend => friend.Account)]
            });

        doing = "scouts";
        // The list is copied first, because confirming a trip may change the collection being
        // walked.
        foreach (var trip in player.Scouts.Trips.Where(trip => trip.Ends <= trial.Now).ToList())
            Ask<Res_SearchMap_ConfirmResult>(CS_SEARCH_MAP_CONFIRM_RESULT,
                new Req_SearchMap_ConfirmResult { mConfirmSearchMapList = [trip.Index] });
        long[] hunters = [.. player.Circle.Friends.Select(friend => friend.Account),
            .. player.Heroes.Select(hero => GlobalFunction.GetMyUserIndexBySecondClass(hero.Class))];
        // Areas are tried from the highest number down, and for each the hunters in order, friends
        // before his own heroes. A refusal moves on to the next hunter; the first one accepted
        // ends the search for that area only.
        if (player.HasOpened(FORMULA.OPEN_SEARCH))
            foreach (int area in Ask<Res_SearchMap_GetListEnableMap>(
                CS_SEARCH_MAP_GET_LIST_ENABLE_MAP)!.mlistSearchableMap.OrderDescending())
                foreach (long hunter in hunters)
                    if (Ask<Res_SearchMap_Dispatch>(CS_SEARCH_MAP_DISPATCH, new Req_SearchMap_Dispatch
                    { mSearchMapList = [new() { mSearchMapID = area, mSearchMapUserIdx = hunter }] }) is not null)
                        break;

        doing = "mines";
        foreach (var mine in trial.World.Get<Mines>(player.Account).All.ToList())
        {
            // Plundering comes before the request to end the dig, and a new digger is sought only
            // after both.
            if (mine.IsPlunder) Plunder(mine);
            Ask<Res_Mine_DigEnd>(CS_MINE_DIG_END, new Req_Mine_DigEnd { mMineIdx = mine.Index });
            foreach (long friend in hunters)
                if (Ask<Res_Mine_DigStart>(CS_MINE_DIG_START,
                    new Req_Mine_DigStart { mMineIdx = mine.Index, mUserIdx = friend }) is not null)
                    break;
        }
    }

    void Plunder(Mines.Mine chance)
    {
        // Weighs gold by the chance to win it: 400 at two in three is worth about 267 and beats
        // 1000 at one in five, worth 200. There must be at least one target.
        var target = chance.Targets.MaxBy(target => target.Gold * ChanceAgainst(target.Defender))!;
        if (Ask<Res_Mine_PlunderStart>(CS_MINE_PLUNDER_START,
            new Req_Mine_PlunderStart { mMineIdx = chance.Index, mPlunderMineIdx = target.Index }) is { } start)
            Ask<Res_Mine_PlunderEnd>(CS_MINE_PLUNDER_END, new Req_Mine_PlunderEnd
            {
                mPlunderMineIdx = target.Index, mPlunderSessionKey = start.mPlunderSessionKey,
                mPlunderSuccess = (byte)(Beats(target.Defender) ? Won : 0), mClearTime = 50_000
            });
    }
}
