namespace Brightmere.GameData;

/// <summary>A costume in the shop and on the character.</summary>
public sealed class CostumeData : DataRecord
{
    public string Name4Dev = "";
    public int StringIndex; // name and description
    public COSTUMETYPE Type; // costume kind
    public SHOPBADGE ShopBadge;
    public PRICEGROUP[] StructPRICEGROUP = new PRICEGROUP[2];
    public int ProductRank; // order in the shop
    public string DiscountRate = ""; // discount text
    public bool RewardCostume;
    public CHARACTERCLASS Limit_CharacterClass; // class that may wear it
    public int EnhanceLV_Max; // highest enhancement level
    public int MaterialIndex; // material spent on an upgrade
    public int NoOfMaterial; // amount of it
    public int CostOfMaskUp; // cost of an upgrade
    public MAINABILITYGROUP[] StructMAINABILITYGROUP = new MAINABILITYGROUP[3]; // main abilities
    public SUBABILITYGROUP[] StructSUBABILITYGROUP = new SUBABILITYGROUP[2]; // sub abilities
    public string ResourceName = ""; // resource of the costume

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Name4Dev).Field(ref StringIndex).Field(ref Type).Field(ref ShopBadge)
            .Groups(ref StructPRICEGROUP, 2).Field(ref ProductRank).Field(ref DiscountRate).Field(ref RewardCostume)
            .Field(ref Limit_CharacterClass).Field(ref EnhanceLV_Max).Field(ref MaterialIndex).Field(ref NoOfMaterial)
            .Field(ref CostOfMaskUp).Groups(ref StructMAINABILITYGROUP, 3)
            .Groups(ref StructSUBABILITYGROUP, 2).Field(ref ResourceName);

    public struct PRICEGROUP : IDataGroup
    {
        public CURRENCY Currency;
        public int PriceValue;

        public void Fields(DataCodec row) => row.Field(ref Currency).Field(ref PriceValue);
    }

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
