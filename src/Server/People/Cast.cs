using static Brightmere.GameData.CHARACTERCLASS;

namespace Brightmere.Server;

/// <summary>A made-up player: name, home, language and hero.</summary>
sealed record Role(string Name, string Country, string Language, CHARACTERCLASS Class, int Level);

/// <summary>The players who are always there: someone to befriend, to beat and to talk to,
/// for newcomers and for veterans.</summary>
static class Cast
{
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
        new("Sinta", "ID", "Indonesian", PHAEDRA, 6), new("Tevita", "TO", "English", REAPER, 29),
        new("Uxue", "ES", "Spanish", LAMBAST, 30), new("Vikram", "IN", "English", PHAEDRA, 32),
        new("Wiremu", "NZ", "English", REAPER, 33), new("Xochitl", "MX", "Spanish", LAMBAST, 34),
        new("Yaroslav", "RU", "Russian", PHAEDRA, 35), new("ZiggyZ", "US", "English", REAPER, 4),
        new("Anneke", "DE", "German", LAMBAST, 38), new("Bao2nd", "TW", "ChineseTraditional", PHAEDRA, 39),
        new("Ciro", "IT", "English", REAPER, 40), new("Duangjai", "TH", "Thai", LAMBAST, 41),
        new("Emre", "TR", "English", PHAEDRA, 42), new("Freyja7", "DE", "German", REAPER, 43),
        new("Goran", "RS", "English", LAMBAST, 44), new("Haruka", "JP", "Japanese", PHAEDRA, 46),
        new("Ines", "PT", "Portuguese", REAPER, 47),
        new("Joaquim", "BR", "Portuguese", LAMBAST, 49)
    ];
}
