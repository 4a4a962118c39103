using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The result of a raid, won or lost: what is left of the warband, and who has beaten most of it.</summary>
public sealed class UIResultCorpsBattle : StageResult<Res_CorpsBattle_EndGame>
{
    const int SentHome = 112121, RaidersRemain = 112122;
    const float ShowsExperience = 2;

    UIDraggableRecyclePanel _dragPanel_CharList = null!;
    UIControlExpGrowth _uiControlExpGrowth = null!;
    Label _resultTitle = null!, _lblCorpsName = null!, _lblProgressRate = null!, _lblClearTime = null!,
        _lblMonsterKillCount = null!, _lblGainGold = null!;
    ProgressBar _progressRate = null!;
    Sprite AlonClear = null!;
    CorpsBattleData _corpsBattleData = null!;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    static StageMgr Stage => StageMgr.Inst;

    protected override bool Prepare()
    {
        _corpsBattleData = DataMgr.Inst.GetCorpsBattleData(GameMgr.Inst.CorpsBattleIndex)!;
        if (_corpsBattleData is not null) return true;
        Log.Info($"##[Info][Error] Not Find CorpsBattleData : {GameMgr.Inst.CorpsBattleIndex}");
        return false;
    }

    protected override void Show(Res_CorpsBattle_EndGame answer)
    {
        var band = _corpsBattleData;
        int gold = answer.mChangeGold - Player.Gold;
        Player.Gold = answer.mChangeGold;
        int left = Math.Max(0, answer.mRemainNPCCnt);
        _resultTitle.Text = Words.Of(left == 0 ? SentHome : RaidersRemain);
        _lblCorpsName.Text = Warband.Title(band);
        _progressRate.Value = Math.Min(1, (float)left / band.MonsterNumber);
        _lblProgressRate.Text = $"{left}/{band.MonsterNumber}";
        _lblClearTime.Text = GameUIMgr.Inst.GetStringRemainTime(Stage.TotalClearTimeOfStage);
        _lblMonsterKillCount.Text = $"{Stage.TotalMonsterKillCount}";
        _lblGainGold.Text = Words.Amount(gold);
        AlonClear.Show(false);
        Warband.ShowCompany(_dragPanel_CharList, answer.mlistAttendUser, band);
        _uiControlExpGrowth.ShowExp(Player.GetLevel(), Player.GetLevel(), Player.GetExp(), 0, ShowsExperience, null,
            null, null);
    }

    void OnClick_OK() => Leave();
}
