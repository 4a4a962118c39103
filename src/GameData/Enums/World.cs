namespace Brightmere.GameData;

/// <summary>The cities, each with a lobby of its own, and the regions around them.</summary>
public enum THEME
{
    NONE = 0, LERAD = 800001, SCUTUM = 800002, OERWOUD = 800003, MELN = 800004, DIVINTAS = 800005,
    REKLUSE = 800006, EASTERNLERAD = 1300010000, NORTHERNSCUTUM = 1300020000, WESTERNOERWOUD = 1300030000,
    WESTERNMELN = 1300040000, WESTERNDIVINTAS = 1300050000, SOUTHERNLERAD = 1300060000,
    SOUTHERNSCUTUM = 1300070000, SOUTHERNMELN = 1300080000, EASTERNDIVINTAS = 1300090000
}

/// <summary>The continents.</summary>
public enum CONTINENTTYPE
{
    NONE = 0, GRADUALO = 900016, Max = 900017
}

/// <summary>The kinds of places on the field map.</summary>
public enum SPOTTYPE
{
    CITY, MAIN, ELITE, BOSS, SUB, TUTORIAL, MAIN_GOLD, MAIN_EXP, Max
}

/// <summary>The kinds of stages.</summary>
public enum STAGETYPE
{
    MAIN, SUB, CORPS, PVP, TUTORIAL, WORLDBOSS, Max
}

/// <summary>The grades of a combo.</summary>
public enum STAGECOMBO
{
    NONE, GOOD, GREAT, AMAZING, PERFECT, Max
}

/// <summary>The moments at which a loading tip may show.</summary>
public enum OPERATIONPOINT
{
    BEFORE_PVE, AFTER_PVE, BEFORE_ARENA, AFTER_ARENA, BEFORE_CORPS, AFTER_CORPS, BEFORE_BOSS, AFTER_BOSS,
    BEFORE_DUNGEON, AFTER_DUNGEON,
    BEFORE_INFINITE, AFTER_INFINITE, BEFORE_GUILDWAR, AFTER_GUILDWAR, LOBBY, COMMON, Max
}

/// <summary>The battles against players.</summary>
public enum PVPTYPE
{
    PERSONAL, GUILD, PLUNDER, Max
}

/// <summary>What ranking points are paid in.</summary>
public enum POINTTYPE
{
    NONE, TOPAZ, GUILDPOINT, Max
}

/// <summary>Weekdays.</summary>
public enum DAYTYPE
{
    MON, TUE, WED, THU, FRI, SAT, SUN, Max
}

/// <summary>The ranks of the corps battle.</summary>
public enum CORPSBATTLERANK
{
    RANK_E = 1, RANK_D = 2, RANK_C = 3, RANK_B = 4, RANK_A = 5, RANK_S = 6, RANK_SS = 7, RANK_SSS = 8, Max = 9
}

/// <summary>What a world-boss reward is for.</summary>
public enum REWARDCATEGORY
{
    NONE, DAILYJOINREWARD, DAILYRANKINGREWARD, DAILYVICTORYREWARD, Max
}

/// <summary>What a search region is known for.</summary>
public enum SPREWARD
{
    NONE, CORPSBATTLE, RARECHEST, MERCHANT, MINE, Max
}
