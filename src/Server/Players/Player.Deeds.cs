using Brightmere.Rules;

namespace Brightmere.Server;

/// <summary>What narrows a deed down: the class, the stage, the stars ...</summary>
public readonly record struct About(OBJARGUMENT Kind, int Value);

public sealed partial class Player
{
    public Progress Progress => World.Get<Progress>(Account);

    /// <summary>Counts a deed for every mission and achievement that asks for it.</summary>
    public void Did(OBJECTTYPE deed, int times = 1, params ReadOnlySpan<About> about)
    {
        foreach (var goal in World.Goals.For(deed))
            if (goal.Asks(about))
                // costumes count as a mask of bits
                Advance(goal, points => goal.Deed == OBJECTTYPE.GET_COSTUME ? points * 2L + 1 : (long)points + times);
    }

    /// <summary>Notes a height for goals that ask for the best one: a level, a row of blows.</summary>
    public void Reached(OBJECTTYPE deed, int height, params ReadOnlySpan<About> about)
    {
        foreach (var goal in World.Goals.For(deed))
            if (goal.Asks(about)) Advance(goal, points => Math.Max(points, height));
    }

    /// <summary>Notes the longest row of blows of a won battle. The client counts them: there are bounds.</summary>
    public void NoteCombo(int blows)
    {
        const int longest = 9999;
        blows = Math.Clamp(blows, 0, longest);
        Reached(OBJECTTYPE.ATTAIN_COMBO, blows, new About(OBJARGUMENT.AMOUNT, blows));
    }

    /// <summary>Notes a level that the hero has, for goals that ask for it.</summary>
    public void NoteLevel(int level) =>
        Reached(OBJECTTYPE.LEVELUP_CLASS, level, new(OBJARGUMENT.CHARACTERCLASS, (int)Class),
            new(OBJARGUMENT.TARGETLEVEL, level));

    void Advance(Goal goal, Func<int, long> next)
    {
        var entry = EntryOf(goal);
        if (entry.Points >= goal.Count) return;
        entry.Points = (int)Math.Min(goal.Count, next(entry.Points));
        if (entry.Points < goal.Count) return;
        Progress.News.Add(goal.Id);
        Did(goal.Type == MISSIONTYPE.ACHIEVEMENT ? OBJECTTYPE.CLEAR_ACHIEVEMENT : OBJECTTYPE.CLEAR_MISSION, 1,
            new About(OBJARGUMENT.MISSIONTYPE, (int)goal.Type));
    }

    /// <summary>The entry to change: a new one when the old one's day, week or month is over.</summary>
    public Progress.Entry EntryOf(Goal goal)
    {
        var entries = Progress.Entries;
        int period = World.Calendar.Period(goal.Type);
        var entry = entries.GetValueOrDefault(goal.Id);
        if (entry?.Period == period) return entry;
        SendUnclaimed();
        return entries[goal.Id] = entry is null ? new() { Period = period } : entry.Next(period, goal.Count);
    }

    /// <summary>What a goal pays. Missions pay the account, so its best hero says how much.</summary>
    public IEnumerable<(REWARDTYPE Type, int Item, int Amount)> PrizesOf(Goal goal) =>
        goal.Type == MISSIONTYPE.ACHIEVEMENT ? goal.Rewards
            : goal.Rewards.Select(prize => Gifts.For(HighestLevel, prize.Type, prize.Index, prize.Amount));

    /// <summary>Sends what missions pay that were done in time and never claimed, a letter for each kind of prize.
    /// </summary>
    public void SendUnclaimed()
    {
        var prizes = new Dictionary<(REWARDTYPE Type, int Item), int>();
        var calendar = World.Calendar;
        foreach (var (id, entry) in Progress.Entries)
        {
            if (entry.Rewarded || World.Goals.Find(id) is not { } goal || entry.Points < goal.Count
                || entry.Period == calendar.Period(goal.Type))
                continue;
            entry.Rewarded = true;
            foreach (var (type, item, amount) in PrizesOf(goal))
                prizes[(type, item)] = prizes.GetValueOrDefault((type, item)) + amount;
        }
        foreach (var ((type, item), amount) in prizes) SendReward(MailText.Unclaimed, type, item, amount);
    }

    /// <summary>The state of a goal, only to look at.</summary>
    public (int Points, MISSIONREWARDSTATE Reward) StateOf(Goal goal)
    {
        int period = World.Calendar.Period(goal.Type);
        if (!Progress.Entries.TryGetValue(goal.Id, out var entry)) return (0, MISSIONREWARDSTATE.ING);
        if (entry.IsPaid(period)) return (goal.Count, MISSIONREWARDSTATE.COMPLETE);
        if (entry.Period != period) return (0, MISSIONREWARDSTATE.ING);
        return (entry.Points, entry.Points >= goal.Count ? MISSIONREWARDSTATE.ENABLE : MISSIONREWARDSTATE.ING);
    }
}
