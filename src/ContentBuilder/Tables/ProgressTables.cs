/*
 * Fills the tables for missions, achievements, tutorial steps, timed events, push messages and
 * invitation rewards. Add goes through them one after another and hands each finished record to
 * the TableBook, which is the state the methods share. Most rows come from sheets, while the
 * attendance days and the invitation rewards are worked out in code. Texts lie in ranges 100,000
 * apart, from 2,000,000 for missions to 2,500,000 for invitations, with the row's number added to
 * the base. Attendance days and festivals both become EventData, so they draw on one set of
 * indexes.
 */
using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>Missions, achievements, attendance, festivals, lessons and notifications.</summary>
static class ProgressTables
{
    public static void Add(TableBook book)
    {
        foreach (var row in book.Sheet("tables/missions"))
        {
            // The same number serves as the mission's index and as the number of its text: row 7
            // becomes 2,000,007. Row numbers must stay below 100,000, since the achievements begin
            // at 2,100,000.
            int id = 2_000_000 + row.Int("no");
            var (type, item) = ItemTables.Reward(row);
            var (one, two) = Only(row);
            // Both argument groups are written even if the row narrows nothing; Only fills the
            // gaps with NONE and an empty value.
            book.Add(new MissionData
            {
                Index = id, StringIndex = book.Text(id, row["English"], row["Korean"]),
                MissionType = row.Member<MISSIONTYPE>("type"), ObjectType = row.Member<OBJECTTYPE>("deed"),
                StructARGU1GROUP = [new() { Argu1_Type = one.Kind, Argu1_Value = one.Value },
                    new() { Argu1_Type = two.Kind, Argu1_Value = two.Value }],
                GoalCount = row.Int("goal"),
                StructREWARDGROUP = new() { Reward_Type = type, Reward_Index = item, Reward_Amount = row.Int("amount") }
            });
        }
        foreach (var row in book.Sheet("tables/achievements"))
        {
            int id = 2_100_000 + row.Int("no");
            var (type, item) = ItemTables.Reward(row);
            var (one, two) = Only(row);
            // An achievement has two rewards: the one its row names, and VIP experience from the
            // vip column. An empty vip cell reads as 0, but the second group is still written.
            book.Add(new AchievementData
            {
                Index = id, StringIndex = book.Text(id, row["English"], row["Korean"],
                    row["English text"], row["Korean text"]),
                MissionType = MISSIONTYPE.ACHIEVEMENT, Category = row.Member<CATEGORY>("tab"),
                ObjectType = row.Member<OBJECTTYPE>("deed"),
                GoalCount = row.Int("goal"),
                StructARGU1GROUP = [new() { Argu1_Type = one.Kind, Argu1_Value = one.Value },
                    new() { Argu1_Type = two.Kind, Argu1_Value = two.Value }],
                StructREWARDGROUP = [new()
                {
                    Reward_Type = type, Reward_Index = item, Reward_Amount = row.Int("amount")
                },
                    new() { Reward_Type = REWARDTYPE.VIPEXP, Reward_Amount = row.Int("vip") }]
            });
        }
        AddAttendance(book);
        AddFestivals(book);
        // A step pays only if its start is REWARDITEM. Items and amounts are matched by position,
        // one necklace and three whetstones, in arrays of five with zeros in the free places, so a
        // new item needs its amount at the same place in the other array.
        foreach (var row in book.Sheet("tables/tutorial"))
            book.Add(new TutorialData
            {
                Index = row.Int("no"), Tutorial_Type = row.Int("type"), Scene_Type = row.Int("scene"),
                Level_Limit = row.Int("level"), Start_Condition_Type = row.Member<TUTORIALSTARTTYPE>("start"),
                Start_Condition_Argu = row["argument"], Save_Type = row.Int("save"),
                Class_Limit = CHARACTERCLASS.COMMON,
                Tutorial_String_Index = book.Text(2_200_000 + row.Int("no"), row["English"], row["Korean"]),
                Next_Tutorial_Index = row.Int("next"), Time_Scale = row.Int("scale"),
                Reward_Type = row["start"] == "REWARDITEM" ? REWARDTYPE.ITEM : REWARDTYPE.NONE,
                // whoever gets it gets the one for his class
                Reward_Item_Index = row["start"] == "REWARDITEM"
                    ? [Ids.Equipment(CHARACTERCLASS.LAMBAST, 6, MINORPARTS.NECKLACE, 2), Ids.Whetstone(2), 0, 0, 0]
                    : new int[5],
                Reward_Item_Amount = row["start"] == "REWARDITEM" ? [1, 3, 0, 0, 0] : new int[5]
            });
        AddNotifications(book);
    }

    /// <summary>What narrows a deed down, "CHARACTERCLASS 2, TARGETLEVEL 20".</summary>
    static ((OBJARGUMENT Kind, string Value) One, (OBJARGUMENT Kind, string Value) Two) Only(SheetRow row)
    {
        // Each part must split at single spaces into exactly two pieces, so a doubled space or a
        // missing value stops the build with the sheet's file and line. An empty cell gives no
        // parts, which is allowed.
        var parts = row.List("only")
            .Select(part => part.Split(' ') is [var kind, var value] && Enum.TryParse<OBJARGUMENT>(kind, out var known)
                ? (known, value)
                : throw row.Wrong($"what narrows a deed down is a kind and a value, not {part}")).ToList();
        // A missing part comes back as a default tuple whose value is null, which no parsed part
        // can have; the pattern uses that to tell the two apart and puts NONE in its place.
        return parts.Count > 2 ? throw row.Wrong("two things at most can narrow a deed down")
            : (parts.ElementAtOrDefault(0) is { value: not null } one ? one : (OBJARGUMENT.NONE, ""),
                parts.ElementAtOrDefault(1) is { value: not null } two ? two : (OBJARGUMENT.NONE, ""));
    }

    /// <summary>What the days of two months bring, and the first days of newcomers and of those who return.
    /// After the second month it comes again.</summary>
    static void AddAttendance(TableBook book)
    {
        int text = book.Text(2_300_000, "Attendance", "출석");
        const int month = 28;
        // These are days 2001 to 2056. The last one points to 2029, the first day of the second
        // month, so from then on days 29 to 56 go round and the first month is not seen again. The
        // other three runs end with 0 as their next index.
        Days(2001, 2 * month, EVENTPATTERN.CHECKIN, USERTYPE.NORMAL, 2001 + month);
        Days(3001, 7, EVENTPATTERN.CONTINUOUSCHECKIN, USERTYPE.NEWIE, 0);
        Days(4001, 7, EVENTPATTERN.CONTINUOUSCHECKIN, USERTYPE.DORMANT, 0);
        Days(5001, 14, EVENTPATTERN.CHECKIN, USERTYPE.DORMANT, 0);

        void Days(int first, int days, EVENTPATTERN pattern, USERTYPE user, int next)
        {
            for (int day = 1; day <= days; day++)
            {
                // Newcomers and those who return get three times the amount: day 1 brings 5,000
                // gold to a normal player and 15,000 to them.
                int rich = user == USERTYPE.NORMAL ? 1 : 3;
                // The day's place in its week picks the kind, and the running day raises some
                // amounts. For a normal player day 5 brings 30 powder and day 12 brings 44. Wonder
                // tickets grow from 1 on day 7 to 4 on day 28 and start again at 1 on day 35,
                // because the week is counted within the month. Whetstones begin at grade 5 and go
                // up one each week until the highest grade.
                var (type, item, amount, icon) = (day % 7) switch
                {
                    0 => (REWARDTYPE.ITEM, Ids.WonderTicket, ((day - 1) % month / 7 + 1) * rich, ""),
                    3 => (REWARDTYPE.RUBY, Ids.Ruby, 10 * rich, "icon_ruby"),
                    5 => (REWARDTYPE.ITEM, Ids.MeteorPowder, (20 + 2 * day) * rich, ""),
                    6 => (REWARDTYPE.ACTIONPOINT, Ids.Stamina, 30 * rich, "icon_wing"),
                    2 => (REWARDTYPE.ITEM,
                        Ids.Whetstone(user == USERTYPE.NEWIE ? 3 : Math.Min(5 + day / 7, GlobalConst.MaxStarGrade)),
                        2 * rich, ""),
                    _ => (REWARDTYPE.GOLD, Ids.Gold, (4000 + 1000 * day) * rich, "icon_gold")
                };
                // Each day points to the next by index, so the days of a run must stay without
                // gaps: day 3 of the first run is 2003 and leads to 2004.
                book.Add(new EventData
                {
                    Index = first + day - 1, StringIndex = text, EventPattern = pattern,
                    UserType = user, Max_Count = days,
                    NextIndex = day < days ? first + day : next, AtlasName = "icon", ResourceName = icon,
                    StructREWARDGROUP = [new() { RewardType = type, RewardIndex = [item, 0, 0, 0], Amount = amount },
                        new() { RewardIndex = new int[4] }]
                });
            }
        }
    }

    /// <summary>Days on which battles pay more; the amount is the percentage on top.</summary>
    static void AddFestivals(TableBook book)
    {
        // The sheet's numbers are used as they are, so they must keep clear of the attendance
        // days, such as 2001 to 2056. Number 0 would also take the text number of the attendance
        // itself.
        foreach (var row in book.Sheet("tables/festivals"))
            book.Add(new EventData
            {
                Index = row.Int("no"),
                StringIndex = book.Text(2_300_000 + row.Int("no"), row["English"], row["Korean"]),
                EventPattern = row.Member<EVENTPATTERN>("pattern"),
                UserType = USERTYPE.ALL, Max_Count = 1, AtlasName = "main",
                StructREWARDGROUP = [new() { RewardIndex = new int[4], Amount = row.Int("percent") },
                    new() { RewardIndex = new int[4] }]
            });
    }

    static void AddNotifications(TableBook book)
    {
        int title = book.Text(2_400_000, "Brightmere", "브라이트미어");
        var news = book.Sheet("tables/notifications");
        for (int i = 0; i < news.Count; i++)
        {
            // Text and index come from the row's position, not from a number in the sheet, so a
            // row put in the middle shifts those after it. The first text is 2,400,001, next to
            // the title at 2,400,000.
            int text = book.Text(2_400_001 + i, news[i]["English"], news[i]["Korean"]);
            book.Add(new PushData
            {
                Index = i + 1, PushType = news[i].Member<PUSHTYPE>("news"), PushReceiverType = PUSHRECEIVERTYPE.ME,
                AfterTime = news[i].Int("hours") * 3600,
                TitleStringIndex = title, MsgShortStringIndex = text,
                MsgShortiosStringIndex = text, messagelongStringIndex = text, TickerStringIndex = text
            });
        }
        const int manyOfIt = 310917;
        int invited = book.Text(2_500_000, "A Friend Came Along", "친구가 왔어요");
        // The number of friends is index and goal at once, and the reward follows from it: 10, 50
        // and 100 rubies.
        foreach (int friends in (int[])[1, 5, 10])
            book.Add(new InviteRewardData
            {
                Index = friends, StringIndex = invited,
                SNSType = SNSTYPE.SOCIAL, Accumulate_count = friends,
                Reward_Type = REWARDTYPE.RUBY, Reward_Index = Ids.Ruby, Reward_Amount = 10 * friends,
                Reward_StringIndex = manyOfIt,
                PostTitle_StringIndex = invited
            });
    }
}
