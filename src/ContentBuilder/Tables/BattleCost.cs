using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>What battles cost, by their lines in costs.txt.</summary>
static class BattleCost
{
    public static StageData Priced(this StageData stage, TableBook book, string battle)
    {
        var row = book.Sheet("tables/costs").Single(row => row["battle"] == battle);
        (stage.TryAP, stage.ClearAP) = (row.Int("begin"), row.Int("win"));
        (stage.Revival_Ruby, stage.CostOfGH) = (row.Int("revival"), row.Int("hammer"));
        return stage;
    }
}
