using Brightmere.GameData;

namespace Brightmere.Rules;

/// <summary>Everybody may fight in a friend's warband, but its spoils suit the hero who gets them.</summary>
public static class WarbandSpoils
{
    /// <summary>The highest rank that a hero of a level can call; null for a beginner.</summary>
    public static CorpsBattleRankData? RankAt(int level, DataMgr data) =>
        data._corpsBattleRankDataTable.FindLast(rank => rank.Level <= level);

    /// <summary>The warband itself, or for a weaker hero the one of his own rank.</summary>
    public static CorpsBattleData Of(CorpsBattleData band, int level, DataMgr data)
    {
        var rank = RankAt(level, data)?.Rank ?? CORPSBATTLERANK.RANK_E;
        return rank >= band.Rank ? band : data._corpsBattleDataTable.Find(row => row.Rank == rank) ?? band;
    }

    /// <summary>The stage whose finds a hero gets when he has won this one.</summary>
    public static StageData Of(StageData stage, int level, DataMgr data) =>
        data._corpsBattleDataTable.Find(row => row.StageIndex_Boss == stage.Index) is { } band
            ? data.GetStageData(Of(band, level, data).StageIndex_Boss) ?? stage : stage;
}
