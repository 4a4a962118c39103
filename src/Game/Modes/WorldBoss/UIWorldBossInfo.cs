using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The time of the fight against the day's great boss, and the damage that he has taken in it.</summary>
public sealed partial class UIWorldBossInfo : StagePanel
{
    Label _lblDamage = null!;
    UIInGameCountTime _uiRemainTime = null!;
    CommonChar? _bossChar;
    DefaultDelegate? _deleBattleTime;

    public override void Init()
    {
        Node.SetActive(false);
        _uiRemainTime.Init(GameMgr.Inst.Mode.TimeLimit);
        StageMgr.Inst.TotalDamageToWorldBoss = 0;
        ShowDamage();
    }

    public override void StartGame(DefaultDelegate? onTimeUp) => _deleBattleTime = onTimeUp;

    /// <summary>The boss comes with the life that all players have left him. His time runs as soon as somebody hears of its end.</summary>
    public override bool OnSpawnBoss(CommonChar boss)
    {
        Node.SetActive(true);
        _bossChar = boss;
        if (boss is NPC monster) monster.EnterWith(GameMgr.Inst.WorldBossHP);
        StartRoutine(StartTime());
        return true;
    }

    IEnumerator<Wait> StartTime()
    {
        while (_deleBattleTime is null) yield return Wait.Frame;
        _uiRemainTime.StartCount(GameMgr.Inst.Mode.TimeLimit, _deleBattleTime);
    }

    public override void OnDamage(CommonChar victim, float damage)
    {
        if (victim != _bossChar) return;
        StageMgr.Inst.TotalDamageToWorldBoss += (long)damage;
        ShowDamage();
    }

    void ShowDamage() => _lblDamage.Text = Words.Amount(StageMgr.Inst.TotalDamageToWorldBoss);
}
