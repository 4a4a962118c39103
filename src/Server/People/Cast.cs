using static Brightmere.GameData.CHARACTERCLASS;

namespace Brightmere.Server;

/// <summary>A made-up player: name, home, language and hero. His mastery goes from 0 to 1: at 0.2 he is as strong as
/// an average player on day 20, at 0.6 as on day 30, and at 0.9 as on day 40.</summary>
sealed record Role(string Name, string Country, string Language, CHARACTERCLASS Class, int Level, float Mastery = 0);

/// <summary>The players who are always there: someone to befriend, to beat and to talk to,
/// for newcomers and for veterans.</summary>
static class Cast
{
    public static Role? Find(Player player) => Array.Find(All, role => role.Name == player.Identity.Name);

    public static readonly Role[] All =
    [
        new("Takumi88", "JP", "Japanese", LAMBAST, 3), new("Zuzka", "CZ", "English", PHAEDRA, 2),
        new("Minseo", "KR", "Korean", REAPER, 5), new("OleOle", "ES", "Spanish", LAMBAST, 6),
        new("Amaru", "PE", "Spanish", PHAEDRA, 4), new("Brigid9", "IE", "English", REAPER, 8),
        new("Chidi", "NG", "English", LAMBAST, 9), new("Dilara", "TR", "English", PHAEDRA, 7),
        new("Eskil", "SE", "English", REAPER, 11), new("Farida", "EG", "English", LAMBAST, 12),
        new("Gaspard", "FR", "French", PHAEDRA, 14), new("Hyejin", "KR", "Korean", REAPER, 3),
        new("Ioana", "RO", "English", LAMBAST, 16), new("Jabari", "KE", "English", PHAEDRA, 17),
        new("Kaimana", "US", "English", REAPER, 18), new("Lucija", "HR", "English", LAMBAST, 20),
        new("MateoGG", "MX", "Spanish", PHAEDRA, 21), new("Nhung", "VN", "Vietnamese", REAPER, 22),
        new("Otieno", "KE", "English", LAMBAST, 5), new("PaniKot", "PL", "English", PHAEDRA, 24),
        new("Quim", "BR", "Portuguese", REAPER, 26), new("Rukmini", "IN", "English", LAMBAST, 27),
        new("Sinta", "ID", "Indonesian", PHAEDRA, 6), new("Tevita", "TO", "English", REAPER, 48, 0.05f),
        new("Uxue", "ES", "Spanish", LAMBAST, 30), new("Vikram", "IN", "English", PHAEDRA, 32),
        new("Wiremu", "NZ", "English", REAPER, 50, 0.1f), new("Xochitl", "MX", "Spanish", LAMBAST, 34),
        new("Yaroslav", "RU", "Russian", PHAEDRA, 50, 0.2f), new("ZiggyZ", "US", "English", REAPER, 4),
        new("Anneke", "DE", "German", LAMBAST, 38), new("Bao2nd", "TW", "ChineseTraditional", PHAEDRA, 40),
        new("Ciro", "IT", "English", REAPER, 43), new("Duangjai", "TH", "Thai", LAMBAST, 46),
        new("Emre", "TR", "English", PHAEDRA, 50, 0.45f), new("Freyja7", "DE", "German", REAPER, 50, 0.55f),
        new("Goran", "RS", "English", LAMBAST, 50, 0.7f), new("Haruka", "JP", "Japanese", PHAEDRA, 50, 0.85f),
        new("Ines", "PT", "Portuguese", REAPER, 50, 0.9f), new("Joaquim", "BR", "Portuguese", LAMBAST, 50, 1)
    ];
}
