/*
 * Carries one tutorial step as plain fields, which Fields passes to the codec in a fixed order.
 */
namespace Brightmere.GameData;

/// <summary>A step of the tutorial.</summary>
public sealed class TutorialData : DataRecord
{
    public int Tutorial_Type, Scene_Type, Level_Limit;
    public TUTORIALSTARTTYPE Start_Condition_Type;
    public string Start_Condition_Argu = "";
    public int Save_Type;
    public CHARACTERCLASS Class_Limit;
    public int Tutorial_String_Index, Next_Tutorial_Index, Time_Scale;
    public REWARDTYPE Reward_Type;
    /// <summary>
    /// One Reward_Type stands for the whole row, while index and amount have five slots each.
    /// </summary>
    public int[] Reward_Item_Index = new int[5];
    public int[] Reward_Item_Amount = new int[5];

    /// <summary>
    /// All five indexes come before the five amounts, not in pairs. The counts must agree with the
    /// array lengths above.
    /// </summary>
    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Tutorial_Type).Field(ref Scene_Type).Field(ref Level_Limit)
            .Field(ref Start_Condition_Type).Field(ref Start_Condition_Argu).Field(ref Save_Type).Field(ref Class_Limit)
            .Field(ref Tutorial_String_Index).Field(ref Next_Tutorial_Index).Field(ref Time_Scale)
            .Field(ref Reward_Type).Field(ref Reward_Item_Index, 5).Field(ref Reward_Item_Amount, 5);
}
