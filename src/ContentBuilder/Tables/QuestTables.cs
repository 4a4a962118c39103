using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>The story's quests and those beside the road, with what they pay.</summary>
static class QuestTables
{
    /// <summary>The last one by day has a battle of its own.</summary>
    public const int TheHaul = 507;

    public static void Add(TableBook book)
    {
        var people = book.Sheet("tables/people").ToDictionary(row => row["name"], row => row.Int("no"));
        var road = RoadSpot.Read(book);
        var told = new List<(int Id, int Hour, int LastSpot)>();
        var aside = new Dictionary<int, int>(); // by their places
        foreach (var (line, text) in book.Blocks("texts/quests", 5))
        {
            string[] head = text[0].Split(';', StringSplitOptions.TrimEntries);
            string[] start = head[0].Split(' ', 2);
            int id = int.Parse(start[0]), region = id / 100;
            if (!people.TryGetValue(start[1], out int giver))
                throw new InvalidDataException($"texts/quests:{line}: nobody is called {start[1]}");
            int hour = head.Length > 3 ? Array.IndexOf(Ids.Hours, head[3]) : 0;
            if (hour < 0) throw new InvalidDataException($"texts/quests:{line}: {head[3]} is no hour");
            int[] spots = [.. head[1].Split(',').Select(int.Parse)];
            bool story = id % 100 < 50, scouted = id % 100 > 70;
            // the story goes on one by one; a side quest waits until the story has come to where its path branches off
            int branch = road.Find(spot => spot.Region == region && spot.Number == spots[0])!.From;
            int previous = scouted ? 0 : story ? told.LastOrDefault().Id
                : told.LastOrDefault(
                    quest => quest.Id / 100 == region && quest.Hour == hour && quest.LastSpot <= branch).Id;
            // and for the one whose story it goes on with, at the same place in the hour before
            int place = Ids.Spot(region, spots[0], hour),
                sequelTo = story || scouted || hour == 0 ? 0 : aside.GetValueOrDefault(place - 1);
            if (!story && !scouted) aside[place] = id;
            var (title, task, offer, thanks) = (Pair(text[1]), Pair(text[2]), Pair(text[3]), Pair(text[4]));
            book.Add(new QuestData
            {
                Index = id, StringIndex = book.Text(Ids.QuestText(id), title.English, title.Korean,
                    task.English, task.Korean), LevelLimit = 1,
                StructPREVQUEST = [previous, sequelTo, 0], WhoisNPCOfferer = giver, WhoisNPCRewarder = giver,
                WhereisSpotIndex = place,
                NpcOfferer_StringIndex = book.Text(801_000_001 + id * 10, title.English,
                    title.Korean, offer.English, offer.Korean),
                NPCRewarder_StringIndex = book.Text(801_000_002 + id * 10, title.English, title.Korean,
                    thanks.English, thanks.Korean),
                QuestGrade = story ? QUESTGRADE.MAIN : scouted ? QUESTGRADE.SEARCH : QUESTGRADE.SUB,
                Repeatable = scouted,
                QuestType = scouted ? QUESTTYPE.SEARCH : spots.Length > 1 ? QUESTTYPE.SERIES : QUESTTYPE.NORMAL,
                Region = RoadTables.Theme(region),
                StructOBJECTIVE = [.. spots.Select(
                    spot => new QuestData.OBJECTIVE { ObjectiveSpotIndex = Ids.Spot(region, spot, hour),
                        ObjectiveStageIndex = id == TheHaul ? RoadTables.Haul : Ids.Stage(region, spot, hour) }),
                    .. new QuestData.OBJECTIVE[9 - spots.Length]],
                QuestRewardIndex = id
            });
            int level = StagePlan.LevelOf(region, spots[^1], hour);
            var items = head[2].Split(',', StringSplitOptions.TrimEntries).Select(gift =>
            {
                int space = gift.LastIndexOf(' ');
                return new QuestRewardData.REWARDITEM
                {
                    Reward_ItemIndex = ItemTables.Item(gift[..space])
                        ?? throw new InvalidDataException($"texts/quests:{line}: there is no {gift[..space]}"),
                    Reward_Amount_Item = int.Parse(gift[space..])
                };
            }).ToArray();
            // a quest of the story is worth a good part of a level, so that the road itself lifts the hero who walks it
            book.Add(new QuestRewardData
            {
                Index = id, Reward_Money = 4 * Growth.Gold(level), Reward_Ruby = story ? 10 : 5,
                Reward_Exp = Growth.ToNextLevel(Math.Min(level, Growth.TopLevel - 1)) * (story ? 2 : 1) / 10,
                StructREWARDITEM = [.. items, .. new QuestRewardData.REWARDITEM[5 - items.Length]]
            });
            if (story) told.Add((id, hour, spots[^1]));
        }
    }

    static (string English, string Korean) Pair(string line) =>
        line.Split(" | ") is [var english, var korean] ? (english, korean)
            : throw new InvalidDataException($"texts/quests: this line needs one bar: {line}");
}
