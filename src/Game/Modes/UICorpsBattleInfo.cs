using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The time of a warband's battle, and how many of its raiders have fallen.</summary>
public sealed partial class UICorpsBattleInfo : Component
{
    Label _lblKillCount = null!;
    UIInGameCountTime _uiRemainTime = null!;
    CorpsBattleData? _corpsBattleData;

    /// <summary>The gold that the fallen have brought.</summary>
    public int GoldCount { get; private set; }

    static float TimeLimit => (float)DataMgr.Inst.GetFormulaValueByLevel(FORMULA.BATTLECORPS_TIMELIMIT_INGAME, GameMgr.Inst.UserInfo.GetLevel());

    public void Init()
    {
        GoldCount = 0;
        _uiRemainTime.Init(TimeLimit);
        _corpsBattleData = DataMgr.Inst.GetCorpsBattleData(GameMgr.Inst.CorpsBattleIndex);
        if (_corpsBattleData is null) Log.Info($"##[Info][Error] Not Find CorpsBattleData : {GameMgr.Inst.CorpsBattleIndex}"); else ShowKills();
    }

    public void StartGame(DefaultDelegate? onTimeUp) => _uiRemainTime.StartCount(TimeLimit, onTimeUp);

    public void OnNPCKill()
    {
        if (_corpsBattleData is not { } battle) return;
        GoldCount += battle.Reward_Gold;
        ShowKills();
    }

    void ShowKills() => _lblKillCount.Text = Words.Format(112125, StageMgr.Inst.TotalMonsterKillCount);
}
