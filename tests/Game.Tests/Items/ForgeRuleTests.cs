using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game.Tests;

/// <summary>What the real tables make of a star more.</summary>
public sealed class ForgeRuleTests : GameTest
{
    [Fact]
    public void No_star_weakens_a_piece()
    {
        OpenContent();
        Assert.True(DataMgr.Inst.DataLoad());
        var data = DataMgr.Inst;
        int tried = 0;
        foreach (var row in data._equipItemDataTable.Where(row => row.StarGrade < row.StarGrade_Max))
            foreach (float value in (ReadOnlySpan<float>)[row.MainAbility_Value_Min, row.MainAbility_Value_Max])
                for (int reforged = 0; reforged <= (data.GetReforgeData(row.ReforgeIndex)?.Max_Level ?? 0); reforged++)
                    for (int level = 1; level <= row.EnhanceLV_Max; level++)
                    {
                        var piece = new EquipItem_Client
                        {
                            ItemData = row,
                            ItemInfo = new()
                            {
                                mID = row.Index, mMainAbilityValue = value, mReforgeID = row.ReforgeIndex + reforged,
                                mExp = GlobalFunction.GetItemEnhanceExpByLevel(row.StarGrade, level, data)
                            }
                        };
                        float before = piece.MainAbilityValue;
                        GearGrowth.AddStar(piece, data.GetEquipItemData(row.Index + 1000)!, data);
                        Assert.True(piece.MainAbilityValue >= before,
                            $"{row.Index}, level {level}, reforged {reforged} times: {before} becomes " +
                            $"{piece.MainAbilityValue}");
                        Assert.Equal(reforged, data.GetReforgeData(piece.ItemInfo.mReforgeID)?.Level ?? 0);
                        tried++;
                    }
        Assert.True(tried > 1000);
    }
}
