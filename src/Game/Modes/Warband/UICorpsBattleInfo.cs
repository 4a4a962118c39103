using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The time of a warband's battle, and how many of its raiders have fallen.</summary>
public sealed partial class UICorpsBattleInfo : StagePanel
{
    Label _lblKillCount = null!;
    UIInGameCountTime _uiRemainTime = null!;
    CorpsBattleData? _corpsBattleData;

    /// <summary>The gold that the fallen have brought.</summary>
    public int GoldCount { get; private set; }

    public override void Init()
    {
        GoldCount = 0;
        _uiRemainTime.Init(GameMgr.Inst.Mode.TimeLimit);
        _corpsBattleData = DataMgr.Inst.GetCorpsBattleData(GameMgr.Inst.CorpsBattleIndex);
        if (_corpsBattleData is null) Log.Info($"##[Info][Error] Not Find CorpsBattleData : {GameMgr.Inst.CorpsBattleIndex}"); else ShowKills();
    }

    public override void StartGame(DefaultDelegate? onTimeUp) => _uiRemainTime.StartCount(GameMgr.Inst.Mode.TimeLimit, onTimeUp);

    public override void OnNPCKill()
    {
        if (_corpsBattleData is not { } battle) return;
        GoldCount += battle.Reward_Gold;
        ShowKills();
    }

    void ShowKills() => _lblKillCount.Text = Words.Format(112125, StageMgr.Inst.TotalMonsterKillCount);
}
