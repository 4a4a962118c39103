namespace Brightmere.GameData;

/// <summary>A player class: its start, its model and the skills behind its moves.</summary>
public sealed class PCData : DataRecord
{
    public int StringIndex;
    public CHARACTERTYPE CharacterType;
    public CHARACTERCLASS CharacterClass;
    public CHARACTERGRADE CharacterGrade;
    public int StartSpotIndex; // spot where a new character starts
    public int StartGold;
    public int StartRuby; // starting rubies
    public int StartActionPoint; // starting stamina
    public int ColliderGrade; // collision pass grade
    public DEFAULTEQUIP[] StructDEFAULTEQUIP = new DEFAULTEQUIP[8]; // starting equipment, one per slot
    public int[] DefaultActiveSkillIndex = new int[2]; // starting active skills
    public int[] DefaultPassiveSkill_Index = new int[3]; // starting passive skills
    public int Dash_Skill_Index, BackDash_Skill_Index;
    public int[] GroundCombo_Skill_Index = new int[10]; // ground combo chain
    public int[] AirborneCombo_Skill_Index = new int[2]; // combo on an airborne target
    public int[] MountCombo_Skill_Index = new int[5]; // mount combo chain
    public int[] RangeCombo_Skill_Index = new int[4]; // ranged combo chain
    public int[] AirCombo_Skill_Index = new int[3]; // air combo chain
    public int SwipeUpGround_Skill_Index;
    public int SwipeUpAirborne_Skill_Index; // swipe-up skill on an airborne target
    public int SwipeUpAir_Skill_Index, SwipeDownGround_Skill_Index;
    public int SwipeDownAirborne_Skill_Index; // swipe-down skill on an airborne target
    public int SwipeDownAir_Skill_Index;
    public float AirCombo_Gravity_Rate; // gravity factor during the air combo
    public int RushAttack_Skill_Index;
    public string ContentPackName = ""; // model resource
    public string ResourceName = "", DefaultSkinName = "";

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref CharacterType).Field(ref CharacterClass)
            .Field(ref CharacterGrade).Field(ref StartSpotIndex).Field(ref StartGold).Field(ref StartRuby)
            .Field(ref StartActionPoint).Field(ref ColliderGrade).Groups(ref StructDEFAULTEQUIP, 8)
            .Field(ref DefaultActiveSkillIndex, 2).Field(ref DefaultPassiveSkill_Index, 3).Field(ref Dash_Skill_Index)
            .Field(ref BackDash_Skill_Index).Field(ref GroundCombo_Skill_Index, 10)
            .Field(ref AirborneCombo_Skill_Index, 2).Field(ref MountCombo_Skill_Index, 5)
            .Field(ref RangeCombo_Skill_Index, 4).Field(ref AirCombo_Skill_Index, 3)
            .Field(ref SwipeUpGround_Skill_Index).Field(ref SwipeUpAirborne_Skill_Index)
            .Field(ref SwipeUpAir_Skill_Index).Field(ref SwipeDownGround_Skill_Index)
            .Field(ref SwipeDownAirborne_Skill_Index).Field(ref SwipeDownAir_Skill_Index)
            .Field(ref AirCombo_Gravity_Rate).Field(ref RushAttack_Skill_Index)
            .Field(ref ContentPackName).Field(ref ResourceName).Field(ref DefaultSkinName);

    public struct DEFAULTEQUIP : IDataGroup
    {
        public int DefaultEquipIndex;

        public static implicit operator DEFAULTEQUIP(int value) => new() { DefaultEquipIndex = value };

        public void Fields(DataCodec row) => row.Field(ref DefaultEquipIndex);
    }
}
