namespace Brightmere.GameData;

/// <summary>A lasting effect on its owner, in one level.</summary>
public sealed class PassiveSkillData : DataRecord
{
    public int StringIndex; // name and description
    public int OnHeadTagIndex; // tag shown over the head
    public bool DisplayUI; // listed in the skill screens
    public SKILLTYPE SkillType;
    public int SkillGroup; // skill group (0: none)
    public bool IsGuildSkill;
    public CHARACTERCLASS CharacterClass; // owning class (COMMON for all)
    public int UpgradeLevel; // level of this row
    public int UpgradeMaxLv; // highest level
    public int SpiritIndex; // spirit item spent on an upgrade
    public int AmountSpiritForUpgrade, GoldForUpgrade, GuildPointForUpgrade;
    public ABILITYGROUP[] StructABILITYGROUP = new ABILITYGROUP[2]; // granted abilities and their arguments
    public string AtlasName = ""; // icon atlas
    public string ResourceName = ""; // icon sprite
    public string ContentPackName = ""; // effect resource
    public string CodeName = "";

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref OnHeadTagIndex).Field(ref DisplayUI)
            .Field(ref SkillType).Field(ref SkillGroup).Field(ref IsGuildSkill).Field(ref CharacterClass)
            .Field(ref UpgradeLevel).Field(ref UpgradeMaxLv).Field(ref SpiritIndex).Field(ref AmountSpiritForUpgrade)
            .Field(ref GoldForUpgrade).Field(ref GuildPointForUpgrade).Groups(ref StructABILITYGROUP, 2)
            .Field(ref AtlasName).Field(ref ResourceName).Field(ref ContentPackName).Field(ref CodeName);

    public struct ABILITYGROUP : IDataGroup
    {
        public ABILITY Ability_Type;
        public float[] Ability_Arg;

        public void Fields(DataCodec row) => row.Field(ref Ability_Type).Field(ref Ability_Arg, 4);
    }
}
