using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>What the skill screen shows of a skill, whichever kind it is.</summary>
sealed record SkillView(int Id, SKILLTYPE Kind)
{
    public int Name { get; init; }
    public int Level { get; init; }
    public int Highest { get; init; }
    /// <summary>The spirits and the gold that the next level costs.</summary>
    public int Spirit { get; init; }
    public int Spirits { get; init; }
    public int Gold { get; init; }
    public string Atlas { get; init; } = "";
    public string Picture { get; init; } = "";
    /// <summary>Passive skills have none.</summary>
    public ELEMENTTYPE? Element { get; init; }

    public bool IsActive => Kind == SKILLTYPE.SPECIAL;
    public bool IsAtTop => Level >= Highest;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    /// <summary>The player knows it, at just this level.</summary>
    public bool IsOwned => IsActive ? Player.IsObtainActiveSkill(Id) : Player.IsObtainPassiveSkill(Id);
    /// <summary>The slots of its kind in the loadout that is worn: writing to them changes it.</summary>
    public int[] Slots => SlotsOf(Kind);
    public bool IsPlaced => Slots.Contains(Id);

    public static int[] SlotsOf(SKILLTYPE kind) =>
        kind == SKILLTYPE.SPECIAL ? Player.GetSelectedActiveSkillArray() : Player.GetSelectedSupportSkillArray();

    public static SkillView Of(ActiveSkillData row) => new(row.Index, SKILLTYPE.SPECIAL)
    {
        Name = row.StringIndex, Level = row.UpgradeLevel, Highest = row.UpgradeMaxLv, Spirit = row.Spirit,
        Spirits = row.AmountSpiritForUpgrade, Gold = row.GoldForUpgrade,
        Atlas = row.AtlasName, Picture = row.ResourceName,
        Element = row.Element_Type
    };

    public static SkillView Of(PassiveSkillData row) => new(row.Index, SKILLTYPE.SUPPORT)
    {
        Name = row.StringIndex, Level = row.UpgradeLevel, Highest = row.UpgradeMaxLv, Spirit = row.Spirit,
        Spirits = row.AmountSpiritForUpgrade, Gold = row.GoldForUpgrade,
        Atlas = row.AtlasName, Picture = row.ResourceName
    };
}
