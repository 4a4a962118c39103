namespace Brightmere.GameData;

/// <summary>A skill that a character performs, in one level.</summary>
public sealed class ActiveSkillData : DataRecord
{
    public int StringIndex; // name and description
    public bool DisplayUI; // listed in the skill screens
    public SKILLTYPE SkillType;
    public CHARACTERCLASS CharacterClass; // owning class
    public RANGETYPE RangeType; // reach
    public int UpgradeLevel; // level of this row
    public int UpgradeMaxLv; // highest level
    public int SpiritIndex; // spirit item spent on an upgrade
    public int AmountSpiritForUpgrade, GoldForUpgrade;
    public int StackAcquire; // spirits needed for one stack
    public int SkillPriority; // priority against other skills
    public TARGETTYPE Skill_TargetType; // whom it targets
    public int NumberOfTarget;
    public float CoolTime; // cool-down in seconds
    public float Arg; // skill argument
    public int SkillObjectIndex; // skill object spawned
    public ATTACKSTARTTYPE SkillObjectStartType;
    public float[] SkillDmgRate = new float[10]; // damage rate of each hit
    public float CriticalHitChance, CriticalDamage;
    public float[] DmgRateToMobType = new float[4]; // damage rate against each MONSTERTYPE by number
    public int NextSkill_Index; // next skill of a chain
    public int AlternativeSkillInFury; // skill used instead in fury
    public ELEMENTTYPE Element_Type = ELEMENTTYPE.NONE;
    // element 0: super armour, element 1: invincibility, each for the skill's firing time
    public bool[] SelfStatus = new bool[2];
    public int PassiveSkill_Index; // passive skill applied
    public bool TargetImpossibleDamaged; // flag copied into every damage of the skill
    public ENHANCEINFO[] StructENHANCEINFO = new ENHANCEINFO[5]; // enhancement texts
    public int AlternativeSkillInPVP; // skill used instead in player battles
    public ABILITY SkillDmgRateAbility; // ability that raises the damage rate
    public ABILITY CriticalHitChanceAbility; // ability that raises the critical chance
    public ABILITY CriticalDamageAbility; // ability that raises the critical damage
    public string AtlasName = ""; // icon atlas
    public string ResourceName = ""; // icon sprite
    public string ContentPackName = ""; // effect resource
    public string CodeName = "";

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref DisplayUI).Field(ref SkillType)
            .Field(ref CharacterClass).Field(ref RangeType).Field(ref UpgradeLevel)
            .Field(ref UpgradeMaxLv).Field(ref SpiritIndex).Field(ref AmountSpiritForUpgrade).Field(ref GoldForUpgrade)
            .Field(ref StackAcquire).Field(ref SkillPriority).Field(ref Skill_TargetType).Field(ref NumberOfTarget)
            .Field(ref CoolTime).Field(ref Arg).Field(ref SkillObjectIndex).Field(ref SkillObjectStartType)
            .Field(ref SkillDmgRate, 10).Field(ref CriticalHitChance).Field(ref CriticalDamage)
            .Field(ref DmgRateToMobType, 4).Field(ref NextSkill_Index).Field(ref AlternativeSkillInFury)
            .Field(ref Element_Type).Field(ref SelfStatus, 2).Field(ref PassiveSkill_Index)
            .Field(ref TargetImpossibleDamaged).Groups(ref StructENHANCEINFO, 5).Field(ref AlternativeSkillInPVP)
            .Field(ref SkillDmgRateAbility).Field(ref CriticalHitChanceAbility).Field(ref CriticalDamageAbility)
            .Field(ref AtlasName).Field(ref ResourceName).Field(ref ContentPackName)
            .Field(ref CodeName);

    public struct ENHANCEINFO : IDataGroup
    {
        public int EnhanceInfoStringIndex;
        public string EnhanceInfoValue;

        public void Fields(DataCodec row) => row.Field(ref EnhanceInfoStringIndex).Field(ref EnhanceInfoValue);
    }
}
