/*
 * Keeps the stats, behaviour settings and model names of one non-player character in a flat row.
 * Fields names the members for the codec one after another, starting with the inherited Index. The
 * two arrays travel with an explicit count, while the other members go singly.
 */
namespace Brightmere.GameData;

/// <summary>A monster or another character that the game plays.</summary>
public sealed class NPCData : DataRecord
{
    public int StringIndex;
    public CHARACTERTYPE CharacterType;
    public MONSTERTYPE MonsterType;
    public int Level;
    public CHARACTERGRADE CharacterGrade;
    public bool IsBossHP; // shown with the boss life bar
    public FACTIONTYPE Faction;
    /// <summary>
    /// The attack values cover six elements plus All; the resistances cover the same six and have
    /// no All member.
    /// </summary>
    public float Life, AttackMin, AttackMax, Armor, Resist_CC, Activate_CC, ElementAttack_Fire,
        ElementAttack_Ice, ElementAttack_Poison;
    public float ElementAttack_Electricity, ElementAttack_Dark, ElementAttack_Light,
        ElementAttack_All, ElementResistance_Fire;
    public float ElementResistance_Ice, ElementResistance_Poison, ElementResistance_Electricity,
        ElementResistance_Dark, ElementResistance_Light;
    public float ChanceToBlock, CriticalHitChance, CiriticalDamage;
    /// <summary>
    /// The length of 2 is repeated as the count in Fields, so the two must stay equal.
    /// </summary>
    public int[] PassiveSkillIndex = new int[2];
    public float MoveSpeed, AttackSpeed;
    public BATTLETYPE BattleType; // combat behaviour
    public MOVETYPE MoveType; // where it moves
    public int ColliderPassGrade;
    /// <summary>
    /// An array even for its single entry, so it takes the counted form of Field with 1.
    /// </summary>
    public int[] MonsterParts = new int[1];
    public ITEMDROPCONDITION ItemDrop_Condition;
    /// <summary>
    /// These texts start empty rather than null, so a row that has not been filled can be read
    /// without a null check.
    /// </summary>
    public string ContentPackName = ""; // model resource
    public string CodeName = "", MaterialName = "";
    public float LifePerSecond; // life regained per second
    public float LifePerHit; // life regained per hit

    /// <summary>
    /// Each call works on the result of the one before, so the chain fixes the order in which the
    /// codec meets the members. From Life to CiriticalDamage there are 22 floats in a row, and
    /// swapping two of them would still compile.
    /// </summary>
    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref CharacterType).Field(ref MonsterType)
            .Field(ref Level).Field(ref CharacterGrade).Field(ref IsBossHP).Field(ref Faction).Field(ref Life)
            .Field(ref AttackMin).Field(ref AttackMax).Field(ref Armor).Field(ref Resist_CC).Field(ref Activate_CC)
            .Field(ref ElementAttack_Fire).Field(ref ElementAttack_Ice).Field(ref ElementAttack_Poison)
            .Field(ref ElementAttack_Electricity).Field(ref ElementAttack_Dark).Field(ref ElementAttack_Light)
            .Field(ref ElementAttack_All).Field(ref ElementResistance_Fire).Field(ref ElementResistance_Ice)
            .Field(ref ElementResistance_Poison).Field(ref ElementResistance_Electricity)
            .Field(ref ElementResistance_Dark).Field(ref ElementResistance_Light).Field(ref ChanceToBlock)
            .Field(ref CriticalHitChance).Field(ref CiriticalDamage).Field(ref PassiveSkillIndex, 2)
            .Field(ref MoveSpeed).Field(ref AttackSpeed).Field(ref BattleType).Field(ref MoveType)
            .Field(ref ColliderPassGrade).Field(ref MonsterParts, 1).Field(ref ItemDrop_Condition)
            .Field(ref ContentPackName).Field(ref CodeName).Field(ref MaterialName)
            .Field(ref LifePerSecond).Field(ref LifePerHit);
}
