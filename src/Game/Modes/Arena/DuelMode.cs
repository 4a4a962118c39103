using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>A battle between two players, of whom one isn't there.</summary>
abstract class DuelMode<TReport, TAnswer> : StageMode<TReport, TAnswer>
    where TReport : class where TAnswer : ResBase, new()
{
    protected abstract PVPTYPE Kind { get; }

    public override bool IsDuel => true;
    public override bool ShowsDefeat => true;
    public override int Revivals => 0;
    public override float TimeLimit => DataMgr.Inst.GetArenaData(Kind)?.PlayLimitTime ?? 0;

    public override string? Rehearse(string stage)
    {
        var row = DataMgr.Inst.GetStageData(DataMgr.Inst.GetArenaData(Kind)?.StageIndex ?? 0);
        return row?.Template_Name == stage ? row.BackGroundScene_Name : null;
    }
}
