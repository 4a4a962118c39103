using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>A floor of the tower was won: how the fight went, and what it held.</summary>
public sealed class UIResultSpecialStage : StageResult<Res_InfiniteTop_EndStage>
{
    const float ShowsExperience = 1;

    Label _killCount = null!, _multiKillCount = null!, _comboCount = null!, _clearTime = null!;
    UIControlExpGrowth _uiControlExpGrowth = null!;
    ResultLoot _loot = null!;
    /// <summary>Leads to the next floor, if there is one.</summary>
    Button btnRestart = null!;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    protected override void Show(Res_InfiniteTop_EndStage answer)
    {
        var fight = StageMgr.Inst;
        _killCount.Text = $"{fight.TotalMonsterKillCount}";
        _multiKillCount.Text = $"{fight.MaxMultiKillCount}";
        _comboCount.Text = $"{fight.MaxComboCount}";
        _clearTime.Text = GameUIMgr.Inst.GetStringRemainTime(fight.TotalClearTimeOfStage);
        _uiControlExpGrowth.ShowExp(Player.GetLevel(), Player.GetLevel(), Player.GetExp(), 0,
            ShowsExperience, null, null, null);
        Player.TakeMoney(answer);
        _loot.Take(answer);
        btnRestart.Show(
            DataMgr.Inst.GetInfiniteTowerData(Player.InfiniteTowerPositionSpotID) is { Next_Stage_Index: > 0 });
    }

    /// <summary>To the tower, where the next floor waits.</summary>
    void OnClick_Restart() => Leave();

    void OnClick_Exit()
    {
        Leave();
        LobbyInfo.NextLobbyPopup = "";
    }
}
