/*
 * Answers the warband requests of the client. The handlers that Add registers work on the
 * Warbands.Band objects that the whole world shares, and a player's own progress lies in his entry
 * of band.Parts. StatusFor turns both into the next step: raid while Left is above 0, then the
 * raid's reward, the boss, and the boss's reward. A battle is a pair of requests: the start takes
 * the cost and opens a bout that remembers the band's index, and the end closes that bout, limits
 * or checks what was reported, and writes it into the part. Settle moves the bands on to the
 * present and mails rewards that nobody fetched.
 */
using Brightmere.Rules;

namespace Brightmere.Server.Rules;

/// <summary>
/// Warbands: somebody calls one, everybody fights its raiders, and when the last has fallen the boss waits for each
/// who came.
/// </summary>
static partial class WarbandRules
{
    /// <summary>How long a warband stays, and how much longer its boss, whenever the last raider fell.</summary>
    static readonly TimeSpan stay = TimeSpan.FromHours(6), bossWaits = TimeSpan.FromHours(2);

    public static void Add(RuleBook book)
    {
        book.On<Res_CorpsBattle_GetList>(CS_CORPS_BATTLE_GET_LIST, (visit, reply) =>
        {
            // Settle goes first because Left decides both the end and the status of a band, and
            // Listed filters by both.
            Settle(visit.World);
            CallOthers(visit);
            reply.mListCorpBattleInfo.AddRange(Listed(visit).Select(band => Describe(visit, band)));
            reply.mCorpsBattleTicket = visit.Player.Held(Pool.Warband);
            return ERR_OK;
        });
        book.On<Req_CorpsBattle_Open, Res_CorpsBattle_Open>(CS_CORPS_BATTLE_OPEN, Call);
        book.On<Req_CorpsBattle_StartGame, Res_CorpsBattle_StartGame>(CS_CORPS_BATTLE_START_GAME, StartRaid);
        book.On<Req_CorpsBattle_EndGame, Res_CorpsBattle_EndGame>(CS_CORPS_BATTLE_END_GAME, EndRaid);
        book.On<Req_CorpsBattle_StartBossGame, Res_CorpsBattle_StartBossGame>(CS_CORPS_BATTLE_START_BOSS_GAME,
            StartBoss);
        book.On<Req_CorpsBattle_EndBossGame, Res_CorpsBattle_EndBossGame>(CS_CORPS_BATTLE_END_BOSS_GAME, EndBoss);
        book.On<Req_CorpsBattle_RewardGame, Res_CorpsBattle_RewardGame>(CS_CORPS_BATTLE_REWARD_GAME, Reward);
        book.Ask<Req_CorpsBattle_GetJoinUserList, Res_CorpsBattle_GetJoinUserList>(CS_CORPS_BATTLE_GET_JOIN_USER_LIST,
            (visit, request, reply) =>
        {
            // Going through Band means that the company of an ended warband, or of one that
            // doesn't concern the player, is refused and not answered with an empty list.
            var band = Band(visit, request.mCorpsBattleIdx, ERR_CORPS_BATTLE_GET_JOIN_USER_LIST_NOT_EXIST_CORPS);
            reply.mlistAttendUser = Company(visit, band);
            return ERR_OK;
        });
    }

    /// <summary>When the last who came have to leave.</summary>
    static DateTime End(Warbands.Band band) => band.Left > 0 ? band.Ends : band.Ends + bossWaits;

    /// <summary>
    /// Throws the given refusal unless the band exists, hasn't ended and concerns the player, so
    /// callers can use the result unchecked. EndRaid and EndBoss look the band up with Find
    /// instead, because a battle may be reported after the end.
    /// </summary>
    static Warbands.Band Band(Visit visit, long index, int refusal) =>
        visit.World.Common<Warbands>().Find(index) is { } band && End(band) > visit.Now
            && Concerns(visit, band) ? band : throw new Refusal(refusal);

    /// <summary>0 when the band has nothing more for this player.</summary>
    static CORPSBATTLESTATUS StatusFor(Visit visit, Warbands.Band band)
    {
        // While raiders are left the answer is the same for who has joined and who hasn't. The
        // tests below depend on their order: the part may be read only once Includes has said yes,
        // and an unpaid raid hides the boss until its reward is fetched.
        if (band.Left > 0) return CORPSBATTLESTATUS.CORPS;
        if (!band.Includes(visit.Account)) return 0;
        var part = band.Parts[visit.Account];
        if (!part.IsRaidPaid) return CORPSBATTLESTATUS.CORPS_REWARD;
        // With the raid paid, a player whose boss still stands gets BOSS; once he has beaten it he
        // gets BOSS_REWARD, and 0 after PayBoss has set IsBossPaid.
        return !part.HasBeatenBoss ? CORPSBATTLESTATUS.BOSS : part.IsBossPaid ? 0 : CORPSBATTLESTATUS.BOSS_REWARD;
    }

    /// <summary>
    /// A lazy query that runs over the shared list anew at each use. A band drops out for one
    /// player as soon as his status is 0, though others may still see it.
    /// </summary>
    static IEnumerable<Warbands.Band> Listed(Visit visit) =>
        visit.World.Common<Warbands>().All.Where(band => End(band) > visit.Now && StatusFor(visit, band) != 0
            && Concerns(visit, band));

    /// <summary>A player sees the warbands of other people, and of the made-up players those of his own rank.</summary>
    static bool Concerns(Visit visit, Warbands.Band band) =>
        band.Parts.ContainsKey(visit.Account) || !IsMadeUp(visit.World, band.Owner)
        || visit.Data.GetCorpsBattleData(band.Row)!.Rank
            == WarbandSpoils.RankAt(visit.Player.Level, visit.Data)?.Rank;

    static bool IsMadeUp(World world, long account) => world.Bots.Contains(account);

    /// <summary>In how many steps those hear of a warband's end who don't fight, so that not every blow is news.
    /// </summary>
    public const int Steps = 5;

    /// <summary>0 only when the last has fallen.</summary>
    public static int StepsLeft(DataMgr data, Warbands.Band band) =>
        data.GetCorpsBattleData(band.Row) is { MonsterNumber: > 0 and var all }
            ? (int)Math.Ceiling((double)band.Left * Steps / all) : 0;

    /// <summary>Whether the city shows a warband to go to.</summary>
    public static bool IsOpen(Visit visit) => Listed(visit).Any();

    static CorpBattleInfo Describe(Visit visit, Warbands.Band band)
    {
        // The caller is shown as the hero noted in his part; without a part, 0 is handed to
        // Fought.
        var owner = visit.World.Player(band.Owner).Fought(band.Parts.GetValueOrDefault(band.Owner)?.Character ?? 0);
        // The time left jumps up when the last raider falls, as End then adds the boss's two
        // hours: one hour left, 3600 seconds, becomes 10800. The count of those attending is at
        // least 1, also before Includes accepts anybody. Whoever has begun a raid but felled
        // nobody still counts as joining for the first time.
        return new()
        {
            mOwnerUserIdx = band.Owner, mOwnerCharID = owner.Character, mOwnerNickname = owner.Identity.Name,
            mOwnerBadgeID = owner.Identity.Badge,
            mCorpBattleIdx = band.Index, mCorpBattleID = band.Row,
            mRemainNPCCnt = band.Left, mRemainTime = (int)(End(band) - visit.Now).TotalSeconds,
            mAttendUserCnt = Math.Max(1, band.Parts.Keys.Count(band.Includes)),
            mStatus = (byte)StatusFor(visit, band),
            mFirstJoin = (byte)(band.Parts.GetValueOrDefault(visit.Account) is { Kills: > 0 } ? 0 : 1)
        };
    }

    /// <summary>
    /// Parts that Includes turns down are left out, and each player appears as the hero noted in
    /// his part, not the one he uses at the moment.
    /// </summary>
    static List<CorpBattleUser> Company(Visit visit, Warbands.Band band) =>
        [.. from part in band.Parts
            where band.Includes(part.Key)
            orderby part.Value.Kills descending
            let player = visit.World.Player(part.Key).Fought(part.Value.Character)
            select new CorpBattleUser
            {
                mUserIdx = part.Key, mUsingCharID = player.Character, mNickname = player.Identity.Name,
                mBadgeID = player.Identity.Badge, mKillCount = part.Value.Kills
            }];

    static int Call(Visit visit, Req_CorpsBattle_Open request, Res_CorpsBattle_Open reply)
    {
        // The rank is a plain number from the request; one without a row in the data is refused on
        // the next line.
        var (player, rank) = (visit.Player, (CORPSBATTLERANK)request.mOpenRank_CorpsBattle);
        if (visit.Data.GetCorpsBattleRankData(rank) is not { } row) return ERR_CORPS_BATTLE_OPEN_NO_FIND_RANK;
        if (player.Level < row.Level) return ERR_CORPS_BATTLE_OPEN_NOT_ENOUGH_LEVEL;
        // Listed leaves out bands that have nothing more for the player, so an owner who has
        // fetched both rewards may call another while his companions are still busy with the old
        // one. The test stands before Spend so that this refusal costs no ticket.
        if (Listed(visit).Any(other => other.Owner == visit.Account)) return ERR_CORPS_BATTLE_OPEN_ALREADY_OPEN;
        player.Spend(Pool.Warband, 1, ERR_CORPS_BATTLE_OPEN_NOT_ENOUGH_TICKET);
        if (Create(visit.World, visit.Account, rank, TimeSpan.Zero) is not { } band)
            return ERR_CORPS_BATTLE_OPEN_NO_CORPS_BATTLE;
        // The caller has a part from the start, which lets Describe show his hero before he has
        // fought. StartRaid's TryAdd leaves this entry as it is.
        band.Parts[visit.Account] = new() { Character = player.Character };
        player.Did(OBJECTTYPE.OPEN_CORPSBATTLE);
        (reply.mCorpsBattleIdx, reply.mCorpsBattleID, reply.mRemainCorpsBattleTicketCnt) =
            (band.Index, band.Row, player.Held(Pool.Warband));
        return ERR_OK;
    }

    /// <summary>
    /// The whole price is taken at the start, and neither EndRaid nor EndBoss gives any back, so a
    /// lost battle costs as much as a won one: TryAP 2 and ClearAP 6 take 8. An advert replaces the
    /// stamina entirely.
    /// </summary>
    static void PayStamina(Player player, StageData stage, bool advert, int refusal)
    {
        if (advert) player.WatchAdvert(ERR_AD_VIEW_VIDEOADS_OVERVIEW);
        else player.Spend(Pool.Stamina, stage.TryAP + stage.ClearAP, refusal);
    }

    static int StartRaid(Visit visit, Req_CorpsBattle_StartGame request, Res_CorpsBattle_StartGame reply)
    {
        var player = visit.Player;
        var band = Band(visit, request.mCorpBattleIdx, ERR_CORPS_BATTLE_START_GAME_NOT_EXIST_CORP_BATTLE);
        if (band.Left == 0) return ERR_CORPS_BATTLE_START_GAME_BOSS_BATTLE;
        if (visit.Data.GetStageData(visit.Data.GetCorpsBattleData(band.Row)!.StageIndex_Corps) is not { } stage)
            return ERR_CORPS_BATTLE_START_GAME_NO_STAGE_INFO;
        PayStamina(player, stage, request.mAds != 0, ERR_CORPS_BATTLE_START_GAME_NOT_ENOUGH_STAMINA);
        player.Did(OBJECTTYPE.JOIN_CORPSBATTLE);
        // EndRaid reads this entry by index and would throw without it. TryAdd keeps the kills and
        // the hero of a player who comes again.
        band.Parts.TryAdd(visit.Account, new());
        // The bout carries the band's index, and EndRaid finds the band by that, not by anything
        // in the report.
        reply.mCorpPlaySessionKey = player.OpenBout(BoutKind.Warband, band.Index);
        reply.mRemainNCPCnt = band.Left;
        reply.mRemainRuby = player.Purse.Ruby;
        reply.mRemainStamina = player.Stamina;
        return ERR_OK;
    }

    static int EndRaid(Visit visit, Req_CorpsBattle_EndGame request, Res_CorpsBattle_EndGame reply)
    {
        var player = visit.Player;
        var bout = player.CloseBout(BoutKind.Warband, request.mCorpPlaySessionKey,
            ERR_CORPS_BATTLE_END_GAME_NOT_MATCH_PLAY_SESSION);
        // who fought when the time ran out, or when somebody else felled the last one, has taken part all the same
        if (visit.World.Common<Warbands>().Find(bout.About) is not { } band)
            return ERR_CORPS_BATTLE_END_GAME_NOT_EXIST_CORP_BATTLE;
        var row = visit.Data.GetCorpsBattleData(band.Row)!;
        if (request.mDefeatNPCCount < 0) return ERR_CORPS_BATTLE_END_GAME_INPUTDATA;
        // The time that counts is what has passed since the bout was opened, but no more than the
        // battle's limit, however late the report comes.
        double seconds = Math.Min(player.Since(bout).TotalSeconds,
            visit.Data.GetFormulaValue(FORMULA.BATTLECORPS_TIMELIMIT_INGAME));
        // The smallest of three numbers counts: with 50 reported, 40 in the row and 12 possible in
        // the time, kills is 12. The cap is the row's full number and not band.Left, so a player
        // whose raiders others have felled meanwhile still gets his kills and gold.
        int kills = Math.Min(Math.Min(request.mDefeatNPCCount, row.MonsterNumber),
            FairFight.MostBeaten(player.Fighter, visit.Data.GetStageData(row.StageIndex_Corps)!, seconds));
        // Has to be worked out before Strike, while Left is still what this report found. Of 30
        // raiders, 30 kills against a full band give true; 29 kills, or a band that had already
        // lost one, give false.
        bool alone = band.Left == row.MonsterNumber && kills == band.Left;
        if (kills > 0)
        {
            var part = band.Parts[visit.Account];
            // the best of those who fought
            if (part.Kills == 0 || player.Level >= player.Fought(part.Character).Level)
                part.Character = player.Character;
            Strike(band, visit.Account, kills);
            // friends come along
            var friends = player.Circle.Friends.Where(friend => IsMadeUp(visit.World, friend.Account)).ToList();
            // Left is read after the player's own blow. With 12 left, 10 to be kept and 7 kills,
            // the friend fells the smaller of 2 and 3, so 2. A single kill halves to 0, and a band
            // already below the kept number gives a negative one; the next line passes over both.
            int theirs = Math.Min(band.Left - LeftForFriends(visit, band, row.MonsterNumber), kills / 2);
            if (friends.Count > 0 && theirs > 0)
                Strike(band, friends[visit.World.Dice.Next(friends.Count)].Account, theirs);
        }
        player.Earn(CURRENCY.GOLD, kills * row.Reward_Gold);
        player.Did(OBJECTTYPE.KILL_MONSTER, kills);
        if (kills > 0) player.NoteCombo(request.mComboCount);
        reply.mChangeGold = player.Purse.Gold;
        reply.mRemainNPCCnt = band.Left;
        reply.mOneTryClear = alone ? 1 : 0;
        reply.mlistAttendUser = Company(visit, band);
        reply.mRemainStamina = player.Stamina;
        Settle(visit.World); // a late report is paid at once
        return ERR_OK;
    }

    static int StartBoss(Visit visit, Req_CorpsBattle_StartBossGame request, Res_CorpsBattle_StartBossGame reply)
    {
        var player = visit.Player;
        var band = Band(visit, request.mCorpBattleIdx, ERR_CORPS_BATTLE_START_BOSS_GAME_NOT_EXIST_CORP_BATTLE);
        // The default takes in two cases: a player whom the band doesn't include, and one who has
        // already beaten the boss.
        switch (StatusFor(visit, band))
        {
            case CORPSBATTLESTATUS.CORPS: return ERR_CORPS_BATTLE_START_BOSS_GAME_REMAIN_NPC;
            case CORPSBATTLESTATUS.CORPS_REWARD: return ERR_CORPS_BATTLE_START_BOSS_GAME_NO_REWARD;
            case CORPSBATTLESTATUS.BOSS: break;
            default: return ERR_CORPS_BATTLE_START_BOSS_GAME_NOT_JOIN_CORP_BATTLE;
        }
        if (visit.Data.GetStageData(visit.Data.GetCorpsBattleData(band.Row)!.StageIndex_Boss) is not { } stage)
            return ERR_CORPS_BATTLE_START_BOSS_NOT_EXIST_STAGE_EXCEL;
        // Asked before PayStamina, so that a full bag costs neither stamina nor an advert.
        if (player.IsBagFull) return ERR_CORPS_BATTLE_START_BOSS_GAME_FULL_INVEN;
        PayStamina(player, stage, request.mAds != 0, ERR_CORPS_BATTLE_START_BOSS_NOT_ENOUGH_STAMINA);
        player.Did(OBJECTTYPE.JOIN_CORPSBATTLE);
        // standing up again and the lucky hammer work as in the story
        StageRules.Begin(player, stage);
        (reply.mCorpPlaySessionKey, reply.mRemainStamina) = (player.OpenBout(BoutKind.WarbandBoss, band.Index),
            player.Stamina);
        reply.mRemainContinueCnt = (byte)visit.Data.GetFormulaValue(FORMULA.CORPSBATTLE_BOSS_REVIVAL_LIMIT);
        return ERR_OK;
    }

    static int EndBoss(Visit visit, Req_CorpsBattle_EndBossGame request, Res_CorpsBattle_EndBossGame reply)
    {
        var (player, battle) = (visit.Player, visit.Player.Battle);
        var bout = player.CloseBout(BoutKind.WarbandBoss, request.mCorpPlaySessionKey,
            ERR_CORPS_BATTLE_END_BOSS_GAME_NO_MATCH_SESSION_KEY);
        if (visit.World.Common<Warbands>().Find(bout.About) is not { } band)
            return ERR_CORPS_BATTLE_END_BOSS_GAME_NOT_EXIST_CORP_BATTLE;
        // whoever has begun another battle since then has left this one
        if (battle.Stage != visit.Data.GetCorpsBattleData(band.Row)!.StageIndex_Boss
            || visit.Data.GetStageData(battle.Stage) is not { } stage)
            return ERR_CORPS_BATTLE_END_BOSS_GAME_NOT_EXIST_STAGE;
        var gains = new Gains(player);
        // A lost battle skips this block and leaves HasBeatenBoss as it was, so the status stays
        // BOSS and the player may try again while the band lasts.
        if (request.mKillBoss == 1)
        {
            var boss = visit.Data.GetNPCData(visit.Data.GetCorpsBattleData(band.Row)!.BossIndex);
            // The claimed time is held against the time since the bout began and the quickest win
            // this fighter could have; without data for the boss that quickest time is 0. It comes
            // before the part is touched, so a refused win earns nothing.
            if (!FairFight.Fits(player.Since(bout), request.mClearTime, boss is null ? 0
                : FairFight.Quickest(visit.Data, player.Fighter, new(boss, visit.Data), FairFight.Warband)))
                return ERR_CORPS_BATTLE_END_BOSS_GAME_NO_START_BATTLE;
            // The hero who won replaces the one from the raid, and PayBoss later picks the spoils
            // by his level and class. The raid's reward isn't affected, since StartBoss lets
            // nobody in before it is paid.
            var part = band.Parts[visit.Account];
            (part.HasBeatenBoss, part.Character) = (true, player.Character);
            var spoils = WarbandSpoils.Of(stage, player.Level, visit.Data);
            gains.Pocket(spoils.StructDROP[player.Class.Place()].Drop_PocketIndex);
            gains.Experience(spoils.AlwaysClearReward_EXP);
            player.Earn(CURRENCY.GOLD, spoils.AlwaysClearReward_Gold);
            player.Did(OBJECTTYPE.CLEAR_CORPSBATTLE, 1, new About(OBJARGUMENT.CORPSBATTLEINDEX, band.Row));
            player.NoteCombo(request.mComboCount);
            (battle.Won, battle.Loot) = (stage.Index, gains.Amounts);
        }
        // Cleared after a win and a loss alike, so the stage check above no longer matches this
        // battle.
        battle.Stage = 0;
        gains.Fill(reply);
        (reply.mCorpBattleIdx, reply.mNewSkill, reply.mRemainStamina) = (band.Index, gains.Skills, player.Stamina);
        (reply.mExp, reply.mRemainGold, reply.mRemainRuby) =
            (player.Hero.Experience, player.Purse.Gold, player.Purse.Ruby);
        gains.CelebrateLevels();
        Settle(visit.World); // a late report is paid at once
        return ERR_OK;
    }

    /// <summary>One reward for the raiders, and one for the boss.</summary>
    static int Reward(Visit visit, Req_CorpsBattle_RewardGame request, Res_CorpsBattle_RewardGame reply)
    {
        var player = visit.Player;
        var band = Band(visit, request.mCorpBattleIdx, ERR_CORPS_BATTLE_REWARD_GAME_NOT_EXIST_CORP_BATTLE);
        if (!band.Includes(visit.Account)) return ERR_CORPS_BATTLE_REWARD_GAME_NOT_JOIN_CORP_BATTLE;
        int pocket;
        // The spoils go by the hero noted in the part, not by the one who comes to fetch them: who
        // raided at level 40 and asks at level 12 gets those for level 40.
        var fighter = player.Fought(band.Parts[visit.Account].Character);
        // PayRaid and PayBoss set their flag as they pick the pocket, which moves the status on,
        // so asking again can't pay the same reward twice.
        switch (StatusFor(visit, band))
        {
            case CORPSBATTLESTATUS.CORPS_REWARD: pocket = PayRaid(fighter, band); break;
            case CORPSBATTLESTATUS.BOSS_REWARD: pocket = PayBoss(fighter, band); break;
            default: return ERR_CORPS_BATTLE_REWARD_GAME_ALREADY_TAKE_REWARD;
        }
        if (player.IsBagFull) return ERR_CORPS_BATTLE_REWARD_FULL_INVEN;
        var gains = new Gains(player);
        gains.Pocket(pocket);
        gains.Fill(reply);
        (reply.mCorpBattleIdx, reply.mlistAttendUser, reply.mRemainGold) =
            (band.Index, Company(visit, band), player.Purse.Gold);
        return ERR_OK;
    }

    /// <summary>Whose spoils a hero gets.</summary>
    static CorpsBattleData SpoilsOf(Player player, Warbands.Band band) =>
        WarbandSpoils.Of(player.Data.GetCorpsBattleData(band.Row)!, player.Level, player.Data);

    /// <summary>Notes that the raid is paid for, sends its topaz, and gives the pocket of its spoils.</summary>
    static int PayRaid(Player player, Warbands.Band band)
    {
        // The row is chosen by the hero's level and may be another than the band's own, so the
        // topaz follows the rank of that row: a rank of value 3 brings three times the constant.
        var row = SpoilsOf(player, band);
        band.Parts[player.Account].IsRaidPaid = true;
        player.SendReward(MailText.Warband, REWARDTYPE.TOPAZ, 0, GlobalConst.TopazPerWarbandRank * (int)row.Rank);
        // The order of the array has to agree with what Place gives for each class. The pocket is
        // only returned; the caller must hand it out, as the raid already counts as paid.
        return new[] { row.CorpsRw_4La, row.CorpsRw_4Ph, row.CorpsRw_4Re }[player.Class.Place()];
    }

    /// <summary>
    /// Works like PayRaid with the boss's flag and pockets, but sends no topaz.
    /// </summary>
    static int PayBoss(Player player, Warbands.Band band)
    {
        var row = SpoilsOf(player, band);
        band.Parts[player.Account].IsBossPaid = true;
        return new[] { row.BossRw_4La, row.BossRw_4Ph, row.BossRw_4Re }[player.Class.Place()];
    }

    /// <summary>
    /// Lets all warbands come to where they are by now. What nobody has fetched from those that are gone is sent by
    /// mail.
    /// </summary>
    public static void Settle(World world)
    {
        var bands = world.Common<Warbands>().All;
        // Bands whose row is gone from the data must leave before the loop, because SpoilsOf
        // relies on finding the row. Nothing called inside the loop may add or remove bands, or
        // the enumeration would throw.
        bands.RemoveAll(band => world.Data.GetCorpsBattleData(band.Row) is null);
        foreach (var band in bands)
        {
            FightOn(world, band);
            // Only a band whose raiders have all fallen and whose boss time is over pays by mail;
            // one that ran out with raiders left pays nothing. FightOn comes before this test
            // because it depends on Left.
            if (End(band) > world.Now || band.Left > 0) continue;
            foreach (var (account, part) in band.Parts)
            {
                // Nothing is due when the raid is paid and the boss is either unbeaten and unpaid
                // or beaten and paid. The bands stay in the list after paying, so these flags are
                // what keeps the next Settle from sending the mail again.
                if (part.IsRaidPaid && part.HasBeatenBoss == part.IsBossPaid
                    || !band.Includes(account) || IsMadeUp(world, account)) continue;
                var player = world.Player(account).Fought(part.Character);
                if (!part.IsRaidPaid) Send(player, PayRaid(player, band));
                if (part.HasBeatenBoss && !part.IsBossPaid) Send(player, PayBoss(player, band));
            }
        }

        static void Send(Player player, int pocket)
        {
            // Each find drawn from the pocket is sent as a reward of its own, with its Amount_Min
            // as the amount.
            foreach (var find in Gains.Draw(player.World, pocket))
                player.SendReward(MailText.Warband, Gains.RewardOf(find.ItemType), find.ItemIndex, find.Amount_Min);
        }
    }

    /// <summary>Whether somebody may still report a battle there.</summary>
    static bool IsFighting(World world, long account, Warbands.Band band) => !IsMadeUp(world, account)
        && world.Get<Bout>(account) is { Kind: BoutKind.Warband or BoutKind.WarbandBoss } bout
            && bout.About == band.Index && world.Since(bout.Started, bout.Uptime) < Bout.Patience;
}
