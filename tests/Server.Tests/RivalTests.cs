using Brightmere.Rules;
using Brightmere.Server.State;

namespace Brightmere.Server.Tests;

/// <summary>What others do, and a season's or a warband's end, takes nothing from who is still fighting.</summary>
public sealed class RivalTests : ServerTest
{
    const int Hour = 3600, JoinGift = 20, First = 820;

    static string Duel(TestClient who) => who.Do<Res_PVP_StartBattle>(CS_PVP_START_BATTLE, new Req_PVP_StartBattle
    { mBrowsingUserIdx = who.Do<Res_PVP_BrowsingUser>(CS_PVP_BROWSING_USER).mPVPUserInfo!.mPVPUserInfo.mUserIdx })
        .mPVPSessionKey;

    static Res_PVP_EndBattle Win(TestClient who, string key) => who.Do<Res_PVP_EndBattle>(CS_PVP_END_BATTLE,
        new Req_PVP_EndBattle { mPVPSessionKey = key, mPVPResult = 1, mClearTime = 60_000 });

    static Res_PVP_GetUserInfo Arena(TestClient who) => who.Do<Res_PVP_GetUserInfo>(CS_PVP_GET_USERINFO);

    static List<int> Letters(TestClient who) => [.. who.Do<Res_Post_GetListSystem>(CS_POST_GET_LIST_SYSTEM,
        new Req_Post_GetListSystem { mType = 1 }).mListPost.Select(letter => letter.mAmount)];

    [Fact]
    public void Two_players_fight_on_over_the_end_of_a_season_and_of_a_warband()
    {
        using var rosa = Begin("Rosa");
        using var otto = Begin("Otto");
        Pass(Arena(rosa).mRemainSeasonTime - 6 * Hour + 120);
        long band = rosa.Do<Res_CorpsBattle_Open>(CS_CORPS_BATTLE_OPEN,
            new Req_CorpsBattle_Open { mOpenRank_CorpsBattle = 1 }).mCorpsBattleIdx;
        Pass(5 * Hour);
        string key = Duel(otto);
        Pass(60);
        int score = Win(otto, key).mTotalPVPpoint; // and doesn't take the gift for it

        Pass(Arena(rosa).mRemainSeasonTime - 30);
        string duel = Duel(otto), raid = rosa.Do<Res_CorpsBattle_StartGame>(CS_CORPS_BATTLE_START_GAME,
            new Req_CorpsBattle_StartGame { mCorpBattleIdx = band }).mCorpPlaySessionKey;
        Pass(60);
        Assert.Equal(1, Arena(rosa).mIsFirstPlay); // the new season has begun
        var won = Win(otto, duel);
        Assert.Equal(First + won.mAddPVPPoint + won.mAddRowWinPoint, won.mTotalPVPpoint);
        Assert.Equal(1, Arena(otto).mTakeRewardItem);
        Assert.Contains(JoinGift, Letters(otto));

        Pass(120); // the warband's time is over
        otto.Do<Res_CorpsBattle_GetList>(CS_CORPS_BATTLE_GET_LIST);
        rosa.Do<Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME,
            new Req_CorpsBattle_EndGame { mCorpPlaySessionKey = raid, mDefeatNPCCount = 9 });
        Assert.NotEmpty(rosa.Do<Res_CorpsBattle_RewardGame>(CS_CORPS_BATTLE_REWARD_GAME,
            new Req_CorpsBattle_RewardGame { mCorpBattleIdx = band }).mListAddItem);

        // his one victory counts for the new season
        Assert.Equal(score, otto.Do<Res_PVP_ConfirmReward>(CS_PVP_CONFIRM_REWARD).mPoint);
        Pass(Arena(otto).mRemainSeasonTime);
        Assert.Equal((1, 0), (Arena(otto).mTakeRewardItem, Arena(rosa).mTakeRewardItem));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_rival_who_grows_meanwhile_takes_no_victory_away(bool hasBegun)
    {
        var data = SmallWorld.Build();
        using var trial = new Trial(data, SmallWorld.Swordhand, seed: 3);
        long rival = trial.Ask<Res_PVP_BrowsingUser>(CS_PVP_BROWSING_USER)!.mPVPUserInfo!.mPVPUserInfo.mUserIdx;
        string key = hasBegun ? Start() : "";
        trial.World.Player(rival).Hero.Experience = data.GetExpData(50)!.Accumulate_EXP;
        trial.Keep();
        if (!hasBegun) key = Start();
        trial.Now = trial.Now.AddMinutes(1);
        Assert.NotNull(trial.Ask<Res_PVP_EndBattle>(CS_PVP_END_BATTLE,
            new Req_PVP_EndBattle { mPVPSessionKey = key, mPVPResult = 1, mClearTime = 60_000 }));

        string Start() => trial.Ask<Res_PVP_StartBattle>(CS_PVP_START_BATTLE,
            new Req_PVP_StartBattle { mBrowsingUserIdx = rival })!.mPVPSessionKey;
    }

    [Fact]
    public void A_season_starts_with_the_best_hero_whoever_plays()
    {
        const int best = 1800;
        var data = SmallWorld.Build();
        using var trial = new Trial(data, SmallWorld.Swordhand, seed: 3);
        trial.Player.As(SmallWorld.Lancehand).Hero.Experience = data.GetExpData(50)!.Accumulate_EXP;
        trial.Keep();
        Assert.Equal(best, trial.Ask<Res_PVP_BrowsingUser>(CS_PVP_BROWSING_USER)!.mPVPPoint);
        trial.Now = trial.Now.AddDays(7);
        Assert.Equal(best, trial.Ask<Res_PVP_GetSeasonRanking>(CS_PVP_GET_SEASON_RANKING)!.mPVPPoint);
    }

    [Fact]
    public void A_dream_s_blows_count_days_later()
    {
        using var rosa = Begin("Rosa");
        using var otto = Begin("Otto");
        string key = rosa.Do<Res_Worldboss_StartGame>(CS_WORLDBOSS_START_GAME).mBattleSession;
        for (int day = 0; day < 3; day++)
        {
            Pass(86_400);
            otto.Do<Res_Worldboss_GetInfo>(CS_WORLDBOSS_GET_INFO);
        }
        var told = rosa.Do<Res_Worldboss_EndGame>(CS_WORLDBOSS_END_GAME,
            new Req_Worldboss_EndGame { mBattleSession = key, mAddDamage = 500 });
        Assert.Equal((1, 500L), (told.mFirstJoinReward, told.mDailyTotalDamage));
        Assert.Equal(2, Letters(rosa).Count); // for coming, and for her place
    }

    /// <summary>An older store has them as they were made then.</summary>
    [Fact]
    public void The_strongest_have_trained_their_skills_once_and_in_older_stores_too()
    {
        string folder = Directory.CreateTempSubdirectory("brightmere-").FullName;
        try
        {
            var data = SmallWorld.Build();
            double power;
            using (var old = new Trial(data, SmallWorld.Swordhand, seed: 3, folder))
            {
                var best = Best(old);
                power = Power.Of(best.Fighter);
                best.Hero.Skills = [SmallWorld.Skill, SmallWorld.LearntSkill];
                foreach (var piece in best.Gear.Pieces) (piece.mExp, piece.mMainAbilityValue) = (0, 1);
                Assert.InRange(Power.Of(best.Fighter), 0, power * 0.7);
                old.World.Common<Town>().Schooling = 0;
                old.Keep();
                old.Save();
            }
            using var trial = new Trial(data, SmallWorld.Swordhand, seed: 4, folder);
            var now = Best(trial);
            Assert.InRange(Power.Of(now.Fighter), power * 0.85, power * 1.15);
            Assert.Equal([SmallWorld.Skill + 2, SmallWorld.LearntSkill + 2],
                now.Hero.Skills.Where(data.IsActiveSkillData));
        }
        finally { Directory.Delete(folder, recursive: true); }

        static Player Best(Trial trial) => trial.World.Player(trial.World.FindByName("Joaquim"));
    }
}
