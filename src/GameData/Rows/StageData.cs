namespace Brightmere.GameData;

/// <summary>A stage: its rooms, its price and its rewards.</summary>
public sealed class StageData : DataRecord
{
    public string Name4Dev = "";
    public int StringIndex;
    public string BackGroundScene_Name = ""; // scene of the stage
    public string Template_Name = ""; // template of the stage's rooms
    public int HowManyRoom; // number of rooms
    public STAGETYPE StageType;
    public int RecommendedAttack_Min, RecommendedAttack_Max, RecommendedArmor_Min, RecommendedArmor_Max;
    public int TryAP; // stamina spent on entering
    public int ClearAP; // stamina spent on clearing
    public int Revival_Ruby; // rubies for a revival
    public string ResourceName = ""; // resource name of the stage
    public int ClearTime_2Star; // clear time for two stars
    public int ClearTime_3Star; // clear time for three stars
    public int[] FirstClearReward_1Star_SpotIndex = new int[5]; // spots opened by the first clear
    public int FirstClearReward_2Star_Gold; // gold of the first two-star clear
    public int FirstClearReward_3Star_Ruby; // rubies of the first three-star clear
    public int AlwaysClearReward_EXP; // experience of every clear
    public int AlwaysClearReward_Gold; // gold of every clear
    public int Open_SearchRegion_Index; // search region opened by the stage
    public DROP[] StructDROP = new DROP[3]; // item pockets of the drops
    public bool EnableGH; // the gamble hammer is offered after the stage
    public int CostOfGH; // cost of a gamble-hammer try
    public FREEGH[] StructFREEGH = new FREEGH[3]; // item pockets of the free gamble hammer
    public RUBYGH[] StructRUBYGH = new RUBYGH[3]; // item pockets of the ruby gamble hammer
    public STAGECOMBO[] ComboGoal = new STAGECOMBO[4]; // combo grades to reach
    public REWARDTYPE RewardType; // kind of the combo reward
    public int ComboReward_ItemIndex, ComboReward_Amount;

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Name4Dev).Field(ref StringIndex).Field(ref BackGroundScene_Name)
            .Field(ref Template_Name).Field(ref HowManyRoom).Field(ref StageType).Field(ref RecommendedAttack_Min)
            .Field(ref RecommendedAttack_Max).Field(ref RecommendedArmor_Min).Field(ref RecommendedArmor_Max)
            .Field(ref TryAP).Field(ref ClearAP).Field(ref Revival_Ruby).Field(ref ResourceName)
            .Field(ref ClearTime_2Star).Field(ref ClearTime_3Star).Field(ref FirstClearReward_1Star_SpotIndex, 5)
            .Field(ref FirstClearReward_2Star_Gold).Field(ref FirstClearReward_3Star_Ruby)
            .Field(ref AlwaysClearReward_EXP).Field(ref AlwaysClearReward_Gold).Field(ref Open_SearchRegion_Index)
            .Groups(ref StructDROP, 3).Field(ref EnableGH).Field(ref CostOfGH).Groups(ref StructFREEGH, 3)
            .Groups(ref StructRUBYGH, 3).Field(ref ComboGoal, 4).Field(ref RewardType).Field(ref ComboReward_ItemIndex)
            .Field(ref ComboReward_Amount);

    public struct DROP : IDataGroup
    {
        public int Drop_PocketIndex;

        public static implicit operator DROP(int value) => new() { Drop_PocketIndex = value };

        public void Fields(DataCodec row) => row.Field(ref Drop_PocketIndex);
    }

    public struct FREEGH : IDataGroup
    {
        public int FreeGH_PocketIndex;

        public static implicit operator FREEGH(int value) => new() { FreeGH_PocketIndex = value };

        public void Fields(DataCodec row) => row.Field(ref FreeGH_PocketIndex);
    }

    public struct RUBYGH : IDataGroup
    {
        public int RubyGH_PocketIndex;

        public static implicit operator RUBYGH(int value) => new() { RubyGH_PocketIndex = value };

        public void Fields(DataCodec row) => row.Field(ref RubyGH_PocketIndex);
    }
}
