namespace Brightmere.GameData;

/// <summary>A day's world boss.</summary>
public sealed class WorldBossData : DataRecord
{
    public int StringIndex;
    public DAYTYPE Day_Type;
    public string BackGroundScene_Name = "", Template_Name = "";
    public int NPCIndex; // the boss character, table NPC
    public long BossHP; // the boss's life
    public int rewardindex;
    public string BossResourceName_title = "", BossResourceName_main = "";
    public string BossResourceName_tooltip = ""; // the boss's images for the title, the main view and the tooltip

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref Day_Type).Field(ref BackGroundScene_Name)
            .Field(ref Template_Name).Field(ref NPCIndex).Field(ref BossHP).Field(ref rewardindex)
            .Field(ref BossResourceName_title)
            .Field(ref BossResourceName_main).Field(ref BossResourceName_tooltip);
}
