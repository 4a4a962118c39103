using Brightmere.Engine;
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The result of a stage that was won: it reports the victory, shows what it brought, and leads on.</summary>
public sealed partial class UIResultNormalStage : StageResult<Res_Stage_EndGame>
{
    UIStarGroup _starGroup = null!;
    /// <summary>Everything but the stars; it comes when they have played.</summary>
    Node _goMainRewardInfo = null!;
    UIControlExpGrowth _uiControlExpGrowth = null!;
    StageData _stageData = null!;
    Res_Stage_EndGame _res_ResultStage = null!;

    public override bool IsGambling => _loot.Hammer.IsGambling;

    static GameMgr Game => GameMgr.Inst;
    static UserInfo Player => GameMgr.Inst.UserInfo;
    static DataMgr Data => DataMgr.Inst;

    protected override bool Prepare()
    {
        if (Player.GetCurrSpot() is not { Info: not null } spot)
        {
            Log.Error("##[Info][Error] CurrSpotData Is Null !!");
            return false;
        }
        if (Data.GetStageData(spot.StageID) is not { } stage)
        {
            Log.Error($"##[Info][Error] Not Find StageData : {spot.StageID}");
            return false;
        }
        _stageData = stage;
        return true;
    }

    protected override void Show(Res_Stage_EndGame answer)
    {
        _res_ResultStage = answer;
        bool stars = _stageData.StageType == STAGETYPE.MAIN;
        _goMainRewardInfo.SetActive(false);
        _starGroup.Node.SetActive(stars);
        if (stars)
        {
            _starGroup.SetClearTime(_stageData.ClearTime_2Star, _stageData.ClearTime_3Star);
            _starGroup.PlayStar(answer.mClearLevel, processStageResult);
        }
        else processStageResult();
    }
}
