namespace Brightmere.GameData;

/// <summary>Who a row is for: one of the three classes, a monster, or everyone (COMMON).</summary>
public enum CHARACTERCLASS
{
    NONE, NPC, LAMBAST, PHAEDRA, REAPER, COMMON, Max
}

public static class CharacterClasses
{
    /// <summary>The place of a hero's class in rows that list something for each: 0 to 2; -1 for all others.</summary>
    public static int Place(this CHARACTERCLASS who) =>
        who is >= CHARACTERCLASS.LAMBAST and <= CHARACTERCLASS.REAPER ? who - CHARACTERCLASS.LAMBAST : -1;

    /// <summary>What a class gets of a list that begins with the gift for all: its own, where it has one.</summary>
    public static int ForClass(this int[] gifts, CHARACTERCLASS who) =>
        who.Place() is >= 0 and var place && gifts[1 + place] is not 0 and var own ? own : gifts[0];
}

/// <summary>Who plays a character.</summary>
public enum CHARACTERTYPE
{
    NONE, PC, NPC, BOT, Max
}

/// <summary>How strong a character is among its kind.</summary>
public enum CHARACTERGRADE
{
    NAMED, NORMAL, VETERAN, ELITE, ACE, BOSS, Max
}

/// <summary>The kinds of monsters against which equipment and skills do more or less damage.</summary>
public enum MONSTERTYPE
{
    NORMAL, GIANT, HUMAN, CORPS, Max
}

/// <summary>A character's side.</summary>
public enum FACTIONTYPE
{
    NONE, FRIEND, ENEMY, Max
}

/// <summary>How a monster behaves in battle.</summary>
public enum BATTLETYPE
{
    NONE, AGGRESSIVE, DEFENSIVE, AGGRESSIVEPARTY, DEFENSIVEPART, NONBATTLE, Max
}

/// <summary>Where a monster moves.</summary>
public enum MOVETYPE
{
    NONE, GROUND, FIXTURE, SKY, ALL, Max
}

/// <summary>When a monster drops items.</summary>
public enum ITEMDROPCONDITION
{
    NONE, DEATH, HIT, Max
}

/// <summary>Where a made-up opponent appears.</summary>
public enum BOTTYPE
{
    NONE, ARENA, MINE, Max
}

/// <summary>A profile picture or its frame.</summary>
public enum FACECATEGORY
{
    NONE, FACE, FRAME, Max
}

/// <summary>How a face is come by.</summary>
public enum FACEREWARDTYPE
{
    NONE, NORMAL, EVENT, Max
}

/// <summary>A skill's kind.</summary>
public enum SKILLTYPE
{
    BASE, SPECIAL, SUPPORT, BUFF, MOUNT, SWIPEUP, SWIPEDOWN, Max
}

/// <summary>A skill's reach.</summary>
public enum RANGETYPE
{
    NONE, LONG, MIDDLE, SHORT, MELEE, RANGE, Max
}

/// <summary>Whom a skill aims at.</summary>
public enum TARGETTYPE
{
    NONE, ENEMY, ALL, SELF, FRIEND, Max
}

/// <summary>When a skill sends out its object.</summary>
public enum ATTACKSTARTTYPE
{
    NONE, ATTACKSTART, ATTACKEVENT, Max
}

/// <summary>The elements of damage.</summary>
public enum ELEMENTTYPE
{
    NONE = 108083, FIRE = 108084, ICE = 108085, POISON = 108086, ELECTRICITY = 108087,
    LIGHT = 108088, DARK = 108089, Max = 108090
}

/// <summary>The behaviours of skill objects.</summary>
public enum SKILLOBJECTTYPE
{
    NONE, BULLETPROJECTILE, DEFAULTPROJECTILE, GUIDEDPROJECTILE, DAMAGEZONE, DEATHBOMB, ICESHIELD, SHIELDRUSH,
    CHANGESTATUS, DEADMARKBOMB, CANNONADE, RUSH, FURY, MOONSLASH, DARKQUELM, CHAINLIGHTNING, SHIELD, POISONEFFECT,
    FREEZINGAREA, SUMMON, DROPDELAYEDBOMB, DELAYEDRANGE, LEAP, Max
}

/// <summary>How an ability's value is written.</summary>
public enum NUMBERTYPE
{
    INT, PERCENT, Max
}
