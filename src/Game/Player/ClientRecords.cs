using Brightmere.GameData;
using Brightmere.Rules;
using quorvane_netmodule;

namespace Brightmere.Game;

// What the server knows of a thing, joined with its row of the tables.

/// <summary>A quest that is offered (without Info) or taken.</summary>
public sealed class QuestInfo_Client
{
    /// <summary>Taken, and not looked at since.</summary>
    public bool IsNew;
    /// <summary>The seconds for which it stays open, and the real time at which they were counted.</summary>
    public float CloseTime;
    public double SaveRealTime;
    public QuestInfo? Info;
    public QuestData? Data;
}

public sealed class MissionInfo_Client
{
    public required Mission_Info Info;
    public required MissionData Data;
}

public sealed class AchievementInfo_Client
{
    public required Mission_Info Info;
    public required AchievementData Data;
}

/// <summary>A place of the field map; without Info it isn't open.</summary>
public sealed class SpotInfo_Client
{
    /// <summary>The stage to play there.</summary>
    public int StageID;
    public required SpotData Data;
    public SpotInfo? Info;
    /// <summary>A battle there gives nothing, and the server doesn't hear of it.</summary>
    public bool IsPractice;
    /// <summary>The stage is the place's own, and not one that a quest brings there: it counts for the place.</summary>
    public bool IsOwnStage => StageID == Data.MainStageIndex;
}

public sealed class ActiveSkill_Client
{
    public SkillInfo Info = new();
    public required ActiveSkillData Data;
}

public sealed class PassiveSkill_Client
{
    public SkillInfo Info = new();
    public required PassiveSkillData Data;
}

/// <summary>One of the player's characters.</summary>
public sealed class CharacterSlot
{
    /// <summary>Absent for a class that the tables don't know; such a character has no statistics either.</summary>
    public PCData? Data;
    public required CharacterInfo Info;
    public CharacterProperty? CharProp;
}

/// <summary>A costume; without info it isn't owned.</summary>
public sealed class Costume_Client
{
    public required CostumeData data;
    public CostumeInfo? info;
}
