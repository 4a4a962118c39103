namespace Brightmere.GameData;

/// <summary>A piece of equipment in one star grade.</summary>
public sealed class EquipItemData : ItemBaseData
{
    public string Description4Dev = "";
    public CHARACTERCLASS CharacterClass; // class that wears it
    public bool IsSell; // can be sold
    public int SellingGold; // sale price in gold
    public ITEMGRADE ItemGrade;
    public MAJORPARTS MajorParts; // weapon, armour or accessory
    public MINORPARTS MinorParts; // equipment slot
    public int ReforgeIndex; // Reforge row of a new item
    public int Compose_Probability, StarGrade, StarGrade_Max;
    public int SetIndex; // Set row the item belongs to
    public int MeteorPowderIndex; // material id of the meteor powder spent on reforging
    public int NeedMeteorPowder; // amount of it
    public int NoOfSocket_Max;
    public int[] NeedToolForAddSocket = new int[3];
    public int[] NeedGoldForAddSocket = new int[3];
    // damage rate against each MONSTERTYPE (NORMAL, GIANT, HUMAN, CORPS, by number)
    public float[] DmgRateToMobType = new float[4];
    public int EnhanceLV_Max; // highest enhancement level
    public ABILITY MainAbility_Type;
    public float MainAbility_Value_Min, MainAbility_Value_Max;
    public float Enhance_Growth; // growth of the main ability per enhancement level
    public SUBABILITY[] StructSUBABILITY = new SUBABILITY[3]; // sub abilities
    public int NoOfRandomOption;

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Description4Dev).Field(ref StringIndex).Field(ref CharacterClass)
            .Field(ref IsSell).Field(ref SellingGold).Field(ref ItemType).Field(ref ItemGrade)
            .Field(ref MajorParts).Field(ref MinorParts).Field(ref ReforgeIndex).Field(ref Compose_Probability)
            .Field(ref StarGrade).Field(ref StarGrade_Max).Field(ref SetIndex).Field(ref MeteorPowderIndex)
            .Field(ref NeedMeteorPowder).Field(ref NoOfSocket_Max).Field(ref NeedToolForAddSocket, 3)
            .Field(ref NeedGoldForAddSocket, 3).Field(ref DmgRateToMobType, 4)
            .Field(ref EnhanceLV_Max).Field(ref MainAbility_Type).Field(ref MainAbility_Value_Min)
            .Field(ref MainAbility_Value_Max).Field(ref Enhance_Growth).Groups(ref StructSUBABILITY, 3)
            .Field(ref NoOfRandomOption).Field(ref AtlasName).Field(ref ResourceName);

    public struct SUBABILITY : IDataGroup
    {
        public ABILITY SubAbility_Type;
        public float SubAbility_Value_Min, SubAbility_Value_Max;

        public void Fields(DataCodec row) =>
            row.Field(ref SubAbility_Type).Field(ref SubAbility_Value_Min).Field(ref SubAbility_Value_Max);
    }
}
