/*
 * Runs two kinds of mine that share one list per account. Discover creates both: a mine to dig, or
 * a chance to plunder with up to three targets. Dig sets a friend as guard and rolls the raids of
 * the whole dig in advance; Yield then counts those whose time has come, for Look to show and
 * Collect to pay. A plunder goes from ListTargets to Attack, which uses up the chance and opens a
 * bout, and then to Plunder, which closes the bout and pays. Between these two the target is kept
 * in Mines.Attacked.
 */
using Brightmere.Rules;

namespace Brightmere.Server.Rules;

/// <summary>Mines of moon silver: a friend guards while they are dug, and those of others can be plundered
/// for a share.</summary>
static class MineRules
{
    /// <summary>
    /// How long a dig takes. Gold in the mine table is per hour, so this also scales yields and
    /// plunder.
    /// </summary>
    public const int Hours = 12;
    /// <summary>What nobody has begun to dig or to plunder by then is gone.</summary>
    public const int HoursOpen = 24;
    /// <summary>
    /// Targets is the most mines that one chance offers, and MostRaids the most raids on one dig.
    /// Both also set how many candidates are looked at, three times as many.
    /// </summary>
    const int Targets = 3, MostRaids = 3;
    /// <summary>A plunderer takes a tenth, never all.</summary>
    const int Share = 10;

    public static void Add(RuleBook book)
    {
        book.Ask<Res_Mine_GetList>(CS_MINE_GET_LIST,
            (visit, reply) => reply.mlistMineInfo.AddRange(Open(visit.Player).Select(mine => Describe(visit, mine))));
        book.On<Req_Mine_DigStart, Res_Mine_DigStart>(CS_MINE_DIG_START, Dig);
        book.On<Req_Mine_DigEnd, Res_Mine_DigEnd>(CS_MINE_DIG_END, Collect);
        book.Ask<Req_Mine_ViewStatusInfo, Res_Mine_ViewStatusInfo>(CS_MINE_VIEW_STATUS_INFO, Look);
        book.Ask<Req_Mine_GetPlunderList, Res_Mine_GetPlunderList>(CS_MINE_GET_PLUNDER_LIST, ListTargets);
        book.On<Req_Mine_PlunderStart, Res_Mine_PlunderStart>(CS_MINE_PLUNDER_START, Attack);
        book.On<Req_Mine_PlunderEnd, Res_Mine_PlunderEnd>(CS_MINE_PLUNDER_END, Plunder);
    }

    static Mines MinesOf(Visit visit) => visit.World.Get<Mines>(visit.Account);
    /// <summary>
    /// The plunder test has to come first: a chance has no guard of its own, only its targets have,
    /// and would otherwise count as EMPTY.
    /// </summary>
    static MINETYPE StateOf(Visit visit, Mines.Mine mine) =>
        mine.IsPlunder ? MINETYPE.PLUNDER : mine.Defender == 0 ? MINETYPE.EMPTY
            : mine.Ends > visit.Now ? MINETYPE.DIGGING : MINETYPE.COMPLETE;
    /// <summary>Rounded up, so that the player's clock is never ahead.</summary>
    static int SecondsLeft(Visit visit, Mines.Mine mine) =>
        Math.Max(0, (int)Math.Ceiling((mine.Ends - visit.Now).TotalSeconds));

    /// <summary>All that haven't closed. Those found long ago have no end.</summary>
    public static IEnumerable<Mines.Mine> Open(Player player) =>
        player.World.Get<Mines>(player.Account).All.Where(mine => !HasClosed(mine, player.Now));
    /// <summary>
    /// Only what has no guard can close, which includes chances to plunder. A mine that was dug
    /// waits for Collect however long that takes.
    /// </summary>
    static bool HasClosed(Mines.Mine mine, DateTime now) =>
        mine.Defender == 0 && mine.Ends != default && mine.Ends <= now;
    /// <summary>
    /// Searches the open ones only, so a closed mine is answered like an unknown index even while
    /// it is still stored.
    /// </summary>
    static Mines.Mine? Find(Visit visit, long index) => Open(visit.Player).FirstOrDefault(mine => mine.Index == index);

    /// <summary>A mine suits the account's best hero. A chance to plunder names three of other players, and suits who
    /// plays: he has to fight for it.</summary>
    public static Mines.Mine Discover(Player player, int area, bool plunder)
    {
        var (mines, world) = (player.World.Get<Mines>(player.Account), player.World);
        int level = plunder ? player.Level : player.HighestLevel;
        // Each step of the table covers five levels: at level 23 a row of Level 4 fits (20) and
        // one of Level 5 doesn't (25). FindLast gives the best fit only while the rows ascend by
        // level. Below the first step the first row serves.
        var row = player.Data._mineDataTable.FindLast(mine => mine.Level * 5 <= level)
            ?? player.Data._mineDataTable.First();
        // Ends is the deadline for starting here; Dig overwrites it with the end of the digging.
        // The extra find is rolled now and doesn't change later.
        var found = new Mines.Mine
        {
            Index = ++mines.LastIndex, Row = row.Index, Area = area, IsPlunder = plunder,
            Extra = world.Dice.Between(row.Amount_Min, row.Amount_Max), Ends = player.Now.AddHours(HoursOpen)
        };
        // Closed mines are only hidden elsewhere; here they leave the list.
        mines.All.RemoveAll(mine => HasClosed(mine, player.Now));
        if (plunder)
        {
            // friends only where strangers are too few
            bool IsFriend(long bot) => player.Circle.Find(bot) is not null;
            // False sorts before true, so strangers come first, then the nearest levels. Up to
            // nine are kept, more than the six needed, so that the choice varies.
            long[] near = [.. world.Bots.OrderBy(IsFriend)
                .ThenBy(bot => Math.Abs(world.Player(bot).Level - level)).Take(3 * Targets)];
            // Shuffling mixes friends and strangers, so they are sorted again below; that sort is
            // stable and keeps the random order within each group. Each two in a row become owner
            // and guard, and one left over is dropped: five candidates give two targets.
            world.Dice.Shuffle(near);
            // the stronger the guard, the more there is to guard
            var pairs = near.OrderBy(IsFriend).Chunk(2).Where(pair => pair.Length == 2).Take(Targets)
                .OrderBy(pair => Power.Of(world.Player(pair[1]).Fighter)).ToList();
            // The pairs are sorted by the guard's power, weakest first, and i raises the gold.
            // With 100 gold an hour the three targets offer 120, 240 and 360. Rubies don't grow,
            // but are at least 1. Target indexes come from the same counter as mines, so they
            // don't collide.
            for (int i = 0; i < pairs.Count; i++)
                found.Targets.Add(new()
                {
                    Index = ++mines.LastIndex, Row = row.Index, Owner = pairs[i][0], Defender = pairs[i][1],
                    Gold = row.Gold * Hours / Share * (1 + i), Ruby = Math.Max(1, row.Ruby / Share)
                });
        }
        mines.All.Add(found);
        return found;
    }

    /// <summary>
    /// Serves for owners and raiders as well as guards.
    /// </summary>
    static MineUserInfo Guard(Visit visit, long account)
    {
        var guard = visit.World.Player(account);
        return new()
        {
            mUserIdx = account, mUsingCharacterID = guard.Character,
            mBadgeID = guard.Identity.Badge, mLevel = (short)guard.Level,
            mNickname = guard.Identity.Name
        };
    }

    static MineInfo Describe(Visit visit, Mines.Mine mine) => new()
    {
        mMineIdx = mine.Index, mMineID = mine.Row, mMineType = (byte)StateOf(visit, mine),
        mRemainTime = SecondsLeft(visit, mine), mSearchMapID = mine.Area,
        mineDefenserInfo = mine.Defender == 0 ? null : Guard(visit, mine.Defender)
    };

    static int Dig(Visit visit, Req_Mine_DigStart request, Res_Mine_DigStart reply)
    {
        // The pattern refuses both a missing mine and a chance to plunder.
        if (Find(visit, request.mMineIdx) is not { IsPlunder: false } mine) return ERR_MINE_DIG_START_NOT_EXIST_MINE;
        if (mine.Defender != 0) return ERR_MINE_DIG_START_ALREADY_DIG;
        if (visit.Player.Circle.Find(request.mUserIdx) is null) return ERR_MINE_DIG_START_NO_FRIEND;
        // A friend has one job at a time, which is why ScoutRules is asked; Collect tells it when
        // the guard is done.
        if (!ScoutRules.IsFree(visit, request.mUserIdx)) return ERR_MINE_DIG_START_WORKING_FRIEND;
        (mine.Defender, mine.Ends) = (request.mUserIdx, visit.Now.AddHours(Hours));
        // Needs the guard already set, as it weighs the raiders against his strength.
        Attract(visit, mine);
        FriendRules.SendPoints(visit.World, visit.Account, visit.World.Player(mine.Defender),
            (int)visit.Data.GetFormulaValue(FORMULA.MINE_SEND_FRIENDSHIPPOINT), MailText.Guarding);
        reply.mMineInfo = Describe(visit, mine);
        return ERR_OK;
    }

    /// <summary>Townsfolk of the player's level try their luck in the meantime. The stronger the guard,
    /// the fewer get past him.</summary>
    static void Attract(Visit visit, Mines.Mine mine)
    {
        var (world, dice, row) = (visit.World, visit.World.Dice, visit.Data.GetMineData(mine.Row)!);
        // Friends never raid. The nine strangers nearest in level are candidates, shuffled so that
        // it isn't always the very nearest who come.
        long[] near = [.. world.Bots.Where(bot => visit.Player.Circle.Find(bot) is null)
            .OrderBy(bot => Math.Abs(world.Player(bot).Level - visit.Player.Level)).Take(3 * MostRaids)];
        dice.Shuffle(near);
        double guard = world.Player(mine.Defender).Strength.Attack;
        // The + 1 allows for an upper bound that is left out, as in Random.Next: none to three
        // raiders.
        foreach (long raider in near.Take(dice.Next(MostRaids + 1)))
        {
            double attack = world.Player(raider).Strength.Attack;
            // The chance to win is 0.7 * attack / (guard + attack). Equal strength gives 35%, and
            // a guard three times as strong leaves 17.5%.
            bool won = dice.NextDouble() * (guard + attack) < attack * .7;
            // Raids are stored at once with times that lie ahead, so whoever reads them has to
            // leave out those with At after now. A lost raid is kept too, with nothing taken.
            // Rubies are divided as whole numbers, so fewer than ten give none.
            mine.Raids.Add(new()
            {
                Raider = raider, At = visit.Now.AddHours(dice.NextDouble() * Hours), IsWon = won,
                Gold = won ? row.Gold * Hours / Share : 0, Ruby = won ? row.Ruby / Share : 0
            });
        }
        // Latest first, which is the order in which Look lists them.
        mine.Raids.Sort((a, b) => b.At.CompareTo(a.At));
    }

    /// <summary>What was dug so far and not carried off: gold by the hour, rubies and the extra
    /// find at the end.</summary>
    static (int Gold, int Ruby) Yield(Visit visit, Mines.Mine mine)
    {
        var row = visit.Data.GetMineData(mine.Row)!;
        // Hours dug are the full time less what remains, held between 0 and 12. With 9 hours left,
        // 3 are dug: 100 gold an hour make 300, and one won raid takes 120 of it. Ruby is the
        // amount for the whole dig, so 6 rubies make 1.5 by then, cut to 1.
        double hours = Math.Clamp(Hours - (mine.Ends - visit.Now).TotalHours, 0, Hours);
        // An early raid can take more than has been dug by then, hence the floor of 0 below.
        var lost = mine.Raids.Where(raid => raid.At <= visit.Now).ToList();
        return (Math.Max(0, (int)(row.Gold * hours) - lost.Sum(raid => raid.Gold)),
            Math.Max(0, (int)(row.Ruby * hours / Hours) - lost.Sum(raid => raid.Ruby)));
    }

    static int Look(Visit visit, Req_Mine_ViewStatusInfo request, Res_Mine_ViewStatusInfo reply)
    {
        // Without a guard there is nothing to look at, which rules out chances to plunder as well.
        if (Find(visit, request.mMineIdx) is not { Defender: not 0 } mine)
            return ERR_MINE_VIEW_STATUS_INFO_NOT_EXIST_MINE;
        reply.mMineIdx = mine.Index;
        reply.mMineID = mine.Row;
        reply.mRemainTime = SecondsLeft(visit, mine);
        reply.mDefenceUserInfo = Guard(visit, mine.Defender);
        (reply.mDiggingGold, reply.mDiggingRuby) = Yield(visit, mine);
        foreach (var raid in mine.Raids.Where(raid => raid.At <= visit.Now))
        {
            var raider = Guard(visit, raid.Raider);
            reply.mlistPlunderMineUser.Add(new()
            {
                mUserIdx = raid.Raider, mUsingCharacterID = raider.mUsingCharacterID, mBadgeID = raider.mBadgeID,
                mLevel = raider.mLevel, mNickname = raider.mNickname,
                mPastTime = (int)(visit.Now - raid.At).TotalSeconds,
                mPlunderGamemoney = raid.Gold, mPlunderRuby = raid.Ruby, mWinLose = (byte)(raid.IsWon ? 1 : 0)
            });
        }
        if (mine.Extra > 0)
            (reply.mAddItemID, reply.mAddItemCount) =
                (visit.Data.GetMineData(mine.Row)!.Material_Index, (short)mine.Extra);
        return ERR_OK;
    }

    static int Collect(Visit visit, Req_Mine_DigEnd request, Res_Mine_DigEnd reply)
    {
        var (player, mines) = (visit.Player, MinesOf(visit));
        if (Find(visit, request.mMineIdx) is not { IsPlunder: false } mine) return ERR_MINE_DIG_END_NOT_EXIST_MINE;
        if (mine.Defender == 0) return ERR_MINE_DIG_END_NOT_START_DIG;
        // SecondsLeft rounds up, so even 0.4 seconds count as 1, and 0 means that the end has
        // truly been reached.
        if (SecondsLeft(visit, mine) > 0) return ERR_MINE_DIG_END_NOT_FINISH_DIG;
        // Tested before anything is paid, so the mine stays and can be collected later.
        if (player.IsBagFull) return ERR_MINE_DIG_END_FULL_INVEN;
        // The digging is over, so each raid has happened and counts.
        var (gold, ruby) = Yield(visit, mine);
        player.Earn(CURRENCY.GOLD, gold);
        player.Earn(CURRENCY.RUBY, ruby);
        var gains = new Gains(player);
        gains.Item(visit.Data.GetMineData(mine.Row)!.Material_Index, mine.Extra);
        gains.Fill(reply);
        // Removal keeps the mine from being paid twice. The object itself lives on for the reply
        // below.
        mines.All.Remove(mine);
        ScoutRules.Rest(player, mine.Defender);
        reply.mMineIdx = mine.Index;
        reply.mUserIdx = mine.Defender;
        reply.mRemainGold = player.Purse.Gold;
        reply.mRemainRuby = player.Purse.Ruby;
        return ERR_OK;
    }

    static int ListTargets(Visit visit, Req_Mine_GetPlunderList request, Res_Mine_GetPlunderList reply)
    {
        if (Find(visit, request.mMineIdx) is not { } chance) return ERR_MINE_GET_PLUNDER_LIST_NOT_EXIST_MINE;
        if (!chance.IsPlunder) return ERR_MINE_GET_PLUNDER_LIST_NOT_PLUNDER_MINE;
        foreach (var target in chance.Targets)
        {
            var (owner, guard) = (Guard(visit, target.Owner), Guard(visit, target.Defender));
            reply.mlistPlunderMineInfo.Add(new()
            {
                mMineIdx = target.Index, mMineID = target.Row, mOwnerUserIdx = owner.mUserIdx,
                mOwnerCharID = owner.mUsingCharacterID,
                mOwnerNickname = owner.mNickname, mOwnerBadgeID = owner.mBadgeID,
                mDefenseUserIdx = guard.mUserIdx, mDefenseCharID = guard.mUsingCharacterID,
                mDefenseLevel = guard.mLevel, mDefenseNickname = guard.mNickname,
                mDefenseBadgeID = guard.mBadgeID,
                mPlunderGold = target.Gold, mPlunderRuby = target.Ruby
            });
        }
        return ERR_OK;
    }

    /// <summary>One chance is good for one battle, however that ends.</summary>
    static int Attack(Visit visit, Req_Mine_PlunderStart request, Res_Mine_PlunderStart reply)
    {
        var mines = MinesOf(visit);
        if (Find(visit, request.mMineIdx) is not { IsPlunder: true } chance)
            return ERR_MINE_PLUNDER_START_NOT_EXIST_MINE;
        // The target has to belong to this very chance.
        if (chance.Targets.Find(other => other.Index == request.mPlunderMineIdx) is not { } target)
            return ERR_MINE_PLUNDER_START_NO_PLUNDER;
        // The chance is gone before the battle begins, so breaking off doesn't bring it back.
        mines.All.Remove(chance);
        // There is room for one target, so a later attack replaces one that was never reported.
        // The bout carries the same index, along with the shortest believable duration, for
        // Plunder to check.
        mines.Attacked = target;
        (reply.mPlunderIdx, reply.mPlunderSessionKey) =
            (target.Index, visit.Player.OpenBout(BoutKind.Plunder, target.Index,
                FairFight.QuickestDuel(visit.Player, target.Defender, PVPTYPE.PLUNDER)));
        reply.mDefenseUserInfo = visit.World.Player(target.Defender).Profile;
        visit.Player.Did(OBJECTTYPE.JOIN_PLUNDER);
        return ERR_OK;
    }

    static int Plunder(Visit visit, Req_Mine_PlunderEnd request, Res_Mine_PlunderEnd reply)
    {
        var (player, mines) = (visit.Player, MinesOf(visit));
        var bout = player.CloseBout(BoutKind.Plunder, request.mPlunderSessionKey,
            ERR_MINE_PLUNDER_END_WRONG_SESSION_KEY);
        // The bout has to be about the stored target, so the key of an earlier battle can't claim
        // a later one.
        if (mines.Attacked is not { } target || target.Index != bout.About) return ERR_MINE_PLUNDER_END_NOT_EXIST_MINE;
        // Cleared before the outcome is judged: won or lost, the target is used up.
        mines.Attacked = null;
        // The client's word for a win counts only if its clear time fits the time since the bout
        // opened and the quickest duel worked out then. Otherwise the answer is still ERR_OK, but
        // nothing is earned and mWinLose isn't set.
        if (request.mPlunderSuccess == 1
            && FairFight.Fits(player.Since(bout), request.mClearTime, bout.Quickest))
        {
            player.Earn(CURRENCY.GOLD, target.Gold);
            player.Earn(CURRENCY.RUBY, target.Ruby);
            player.Did(OBJECTTYPE.PLUNDER_GOLD, target.Gold);
            reply.mWinLose = 1;
        }
        (reply.mRemainGold, reply.mRemainRuby) = (player.Purse.Gold, player.Purse.Ruby);
        return ERR_OK;
    }
}
