/*
 * Turns the mission and achievement tables into one kind of goal and finds the goals that a deed
 * may advance. The constructor reads both tables by Id, then groups the goals by deed, and neither
 * index changes afterwards. A player's deed fetches its goals through For and puts its facts
 * through Asks before any points are added; those points are kept with the player, under the
 * goal's Id.
 */
namespace Brightmere.Server;

/// <summary>A mission or an achievement: which deeds it counts, how many, and what it pays.</summary>
public sealed record Goal(int Id, MISSIONTYPE Type, OBJECTTYPE Deed, int Count,
    IReadOnlyList<(OBJARGUMENT Kind, int[] Values)> Arguments,
    IReadOnlyList<(REWARDTYPE Type, int Index, int Amount)> Rewards)
{
    /// <summary>Whether a deed with these particulars counts. Levels, stars and floors are asked
    /// for at least.</summary>
    public bool Asks(ReadOnlySpan<About> about)
    {
        // Every argument needs a fact of its own kind: a goal without arguments takes any deed,
        // and one whose kind the caller left out takes none.
        foreach (var (kind, values) in Arguments)
        {
            bool fits = false;
            // For a height only the first value matters: with TARGETLEVEL 10, level 12 fits and 9
            // does not. An empty list lets any height fit, but no fact of another kind.
            foreach (var fact in about)
                fits |= fact.Kind == kind
                    && (IsHeight(kind) ? values.Length == 0 || fact.Value >= values[0] : values.Contains(fact.Value));
            if (!fits) return false;
        }
        return true;
    }

    static bool IsHeight(OBJARGUMENT kind) =>
        kind is OBJARGUMENT.STARGRADE or OBJARGUMENT.STARSCORE or OBJARGUMENT.FLOOR
            or OBJARGUMENT.TARGETLEVEL or OBJARGUMENT.UPGRADELEVEL or OBJARGUMENT.AMOUNT;
}

/// <summary>All missions and achievements, by what they count.</summary>
public sealed class Goals
{
    readonly Dictionary<int, Goal> byId = [];
    readonly ILookup<OBJECTTYPE, Goal> byDeed;

    public Goals(DataMgr data)
    {
        foreach (var row in data._missionDataTable)
            Add(new(row.Index, row.MissionType, row.ObjectType, row.GoalCount,
                [.. row.StructARGU1GROUP.Where(a => a.Argu1_Type != OBJARGUMENT.NONE)
                    .Select(a => (a.Argu1_Type, Read(a.Argu1_Type, a.Argu1_Value)))],
                [(row.StructREWARDGROUP.Reward_Type, row.StructREWARDGROUP.Reward_Index,
                    row.StructREWARDGROUP.Reward_Amount)]));
        foreach (var row in data._achievementDataTable)
        {
            var arguments = row.StructARGU1GROUP.Where(a => a.Argu1_Type != OBJARGUMENT.NONE)
                .Select(a => (a.Argu1_Type, Read(a.Argu1_Type, a.Argu1_Value))).ToList();
            // Zeros are dropped here, so they never count as a value to match.
            if (row.Argu2_Type != OBJARGUMENT.NONE)
                arguments.Add((row.Argu2_Type, [.. row.Argu2_Value.Where(value => value != 0)]));
            Add(new(row.Index, row.MissionType, row.ObjectType, row.GoalCount, arguments,
                [.. row.StructREWARDGROUP.Select(r => (r.Reward_Type, r.Reward_Index, r.Reward_Amount))]));
        }
        // The lookup is a snapshot, so it must come after both tables are read.
        byDeed = byId.Values.ToLookup(goal => goal.Deed);
    }

    /// <summary>
    /// The first goal with an Id stays, missions before achievements; a later one is dropped
    /// silently.
    /// </summary>
    void Add(Goal goal) => byId.TryAdd(goal.Id, goal);

    /// <summary>A value is a number or a name of its kind; several stand between commas.</summary>
    static int[] Read(OBJARGUMENT kind, string text) =>
        [.. text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(value => ReadOne(kind, value))];

    /// <summary>
    /// Numbers are taken as they are, even for named kinds. An unknown name throws, which stops the
    /// constructor.
    /// </summary>
    static int ReadOne(OBJARGUMENT kind, string value) => int.TryParse(value, out int number) ? number : kind switch
    {
        OBJARGUMENT.CHARACTERCLASS => (int)Enum.Parse<CHARACTERCLASS>(value),
        OBJARGUMENT.MISSIONTYPE => (int)Enum.Parse<MISSIONTYPE>(value),
        OBJARGUMENT.STAGETYPE => (int)Enum.Parse<STAGETYPE>(value),
        OBJARGUMENT.QUESTGRADE => (int)Enum.Parse<QUESTGRADE>(value),
        OBJARGUMENT.DAYTYPE => (int)Enum.Parse<DAYTYPE>(value),
        OBJARGUMENT.MAJORPARTS => (int)Enum.Parse<MAJORPARTS>(value),
        _ => throw new InvalidDataException($"a goal asks for {kind} {value}, which is no number")
    };

    public IEnumerable<Goal> All => byId.Values;
    /// <summary>
    /// A deed that no goal counts gives an empty sequence.
    /// </summary>
    public IEnumerable<Goal> For(OBJECTTYPE deed) => byDeed[deed];
    public Goal? Find(int id) => byId.GetValueOrDefault(id);
}
