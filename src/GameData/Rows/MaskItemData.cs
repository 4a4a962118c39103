namespace Brightmere.GameData;

/// <summary>A mask in one enhancement level.</summary>
public sealed class MaskItemData : ItemBaseData
{
    public string Name4Dev = "";
    public CHARACTERCLASS Limit_CharacterClass; // class that may wear it
    public int EnhanceLV_Max; // highest enhancement level
    public int MaterialIndex; // material spent on a mask-up
    public int NoOfMaterial; // amount of it
    public int CostOfMaskUp;
    public MAINABILITYGROUP[] StructMAINABILITYGROUP = new MAINABILITYGROUP[3]; // main abilities
    public SUBABILITYGROUP StructSUBABILITYGROUP; // sub ability
    public string ContentPackName = ""; // model resource
    public int CostumeIndex; // costume whose resource shows the mask on the character
    public int[] GetCostumeIndex = new int[5]; // costume ids

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Name4Dev).Field(ref StringIndex).Field(ref Limit_CharacterClass)
            .Field(ref EnhanceLV_Max).Field(ref MaterialIndex).Field(ref NoOfMaterial).Field(ref CostOfMaskUp)
            .Groups(ref StructMAINABILITYGROUP, 3).Group(ref StructSUBABILITYGROUP).Field(ref ContentPackName)
            .Field(ref AtlasName).Field(ref ResourceName).Field(ref CostumeIndex)
            .Field(ref GetCostumeIndex, 5);

    public struct MAINABILITYGROUP : IDataGroup
    {
        public ABILITY MainAbility_Type;
        public float MainAbility_Value;

        public void Fields(DataCodec row) => row.Field(ref MainAbility_Type).Field(ref MainAbility_Value);
    }

    public struct SUBABILITYGROUP : IDataGroup
    {
        public ABILITY SubAbility_Type;
        public float SubAbility_Value;

        public void Fields(DataCodec row) => row.Field(ref SubAbility_Type).Field(ref SubAbility_Value);
    }
}
