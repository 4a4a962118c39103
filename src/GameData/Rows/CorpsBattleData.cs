namespace Brightmere.GameData;

/// <summary>A corps to fight: its monsters, its boss and its rewards.</summary>
public sealed class CorpsBattleData : DataRecord
{
    public string Name4Dev = "";
    public CORPSBATTLERANK Rank; // rank of the corps
    public int Armor_Min; // armour range, low
    public int Armor_Max; // armour range, high
    public int Probability; // chance of appearing
    public int MonsterNumber;
    public int BossIndex; // boss character
    public int StageIndex_Corps; // stage of the corps fight
    public int StageIndex_Boss; // stage of the boss fight
    public int Reward_Gold, CorpsRw_4La, CorpsRw_4Ph, CorpsRw_4Re, BossRw_4La, BossRw_4Ph, BossRw_4Re;
    public string AtlasName = ""; // icon atlas
    public string ResourceName = ""; // icon sprite

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Name4Dev).Field(ref Rank).Field(ref Armor_Min).Field(ref Armor_Max)
            .Field(ref Probability).Field(ref MonsterNumber).Field(ref BossIndex).Field(ref StageIndex_Corps)
            .Field(ref StageIndex_Boss).Field(ref Reward_Gold).Field(ref CorpsRw_4La).Field(ref CorpsRw_4Ph)
            .Field(ref CorpsRw_4Re).Field(ref BossRw_4La).Field(ref BossRw_4Ph).Field(ref BossRw_4Re)
            .Field(ref AtlasName).Field(ref ResourceName);
}
