namespace Brightmere.GameData;

/// <summary>How the ids of the tables are put together, and what they say. Regions, classes and places count from 1,
/// hours from 0.</summary>
public static class Ids
{
    /// <summary>What all that belongs to a region is called by, in the order of the road: "forest-4",
    /// "Lobby_forest".</summary>
    public static readonly string[] Regions = ["forest", "stone", "ruined", "lava", "desert"];
    public static readonly string[] Hours = ["day", "dusk", "night"];

    /// <summary>A world boss is the dream of one that everybody knows.</summary>
    public static int DreamName(int weekday) => 800_010_000 + weekday;

    /// <summary>Main spots have the numbers 1 to 10 of their road, side spots 21 to 24, the city 90;
    /// 0 is the tutorial.</summary>
    public static int Spot(int region, int number, int hour = 0) =>
        1_300_000_000 + region * NextRegion + number * 10_000 + hour;
    public static int Stage(int region, int number, int hour = 0) => Spot(region, number, hour) - 100_000_000;
    public const int NextRegion = 1_000_000;
    public static int SpotRegion(int spot) => spot / NextRegion % 100;
    public static int SpotNumber(int spot) => spot / 10_000 % 100;
    public static int Hour(int spot) => spot % 10;
    /// <summary>The spot that a tuning value names, without its last four digits.</summary>
    public static int SpotOf(double tuningValue) => (int)Math.Min(int.MaxValue, (long)tuningValue * 10_000);

    public static int QuestText(int quest) => 801_000_000 + quest * 10;

    /// <summary>A monster's levels are consecutive ids: the base of its kind + the level.</summary>
    public static int Npc(int region, int kind, int level = 0) => region * 100_000 + kind * 1000 + level;
    public static int NpcRegion(int npc) => npc / 100_000;
    public static int NpcKind(int npc) => npc / 1000 % 100;
    public static int MonsterName(int region, int kind) => 800_000_000 + Npc(region, kind);

    /// <summary>What skills share in all their grades and levels, and pieces of equipment in all their stars
    /// and levels.</summary>
    public static int Family(int id) => id / 10_000;
    /// <summary>The stars of an item, or how far a skill is charged.</summary>
    public static int Grade(int id) => id % 10_000 / 1000;
    public static int Level(int id) => id % 1000;
    public static int WithGrade(int id, int grade) => id + (grade - Grade(id)) * 1000;
    public static int WithNextStar(int item) => WithGrade(item, Grade(item) + 1);
    public static int WithLevel(int id, int level) => id - Level(id) + level;

    public static int Equipment(CHARACTERCLASS who, int set, MINORPARTS part, int star) =>
        100_000_000 + ClassDigit(who) * 10_000_000 + set * 100_000 + ((int)part + 1) * 10_000 + star * 1000 + 1;
    /// <summary>The same piece as another class wears it.</summary>
    public static int ForClass(int equipment, CHARACTERCLASS who) =>
        equipment + (ClassDigit(who) - equipment / 10_000_000 % 10) * 10_000_000;
    public static int Mask(CHARACTERCLASS who, int mask, int level) =>
        200_000_000 + ClassDigit(who) * 10_000_000 + mask * 100_000 + level;
    public static int Material(int kind, int number, int star) =>
        600_000_000 + kind * 1_000_000 + number * 10_000 + star * 1000;
    public static int Shard(int mask) => Material(1, mask, 1);
    public static int Whetstone(int star) => Material(3, 1, star);
    public static int MeteorPowder => Material(4, 1, 1);
    public static int SecondThought(int star) => Material(5, 1, star);

    // money and tickets; the first five are paid out at once and never lie in the bag
    public const int Gold = 700_000_000, Ruby = 700_000_001, Stamina = 700_000_002, Topaz = 700_000_003,
        EventMoney = 700_000_004, WonderTicket = 701_001_000, HammerTicket = 702_001_000,
        DriftwoodChest = 900_011_000, PearlChest = 900_012_000;

    public static int Active(CHARACTERCLASS who, int number, int variant = 0, int grade = 0, int level = 1) =>
        (140_000 + ClassDigit(who) * 1000 + number * 10 + variant) * 10_000 + grade * 1000 + level;
    /// <summary>The number that a skill has among those of its class.</summary>
    public static int SkillNumber(int skill) => skill / 100_000 % 100;
    public static int Passive(CHARACTERCLASS who, int number, int level = 1) =>
        (150_000 + ClassDigit(who) * 1000 + number * 10) * 10_000 + level;
    public static int SkillObject(CHARACTERCLASS who, int number, int variant = 0, int grade = 0, int level = 1) =>
        Active(who, number, variant, grade, level) + 200_000_000;
    public static int Spirit(CHARACTERCLASS who, bool active, int number) =>
        400_000_000 + ClassDigit(who) * 10_000_000 + (active ? 1 : 2) * 1_000_000 + number * 10_000;

    /// <summary>A player's badge is the id of a frame and that of a face in one.</summary>
    public static int Frame(int badge) => badge - Face(badge);
    public static int Face(int badge) => badge % 1000;
    public static int VipFrame(int rank) => (rank + 1) * 1000;

    static int ClassDigit(CHARACTERCLASS who) => who == CHARACTERCLASS.NPC ? 6 : (int)who;
}
