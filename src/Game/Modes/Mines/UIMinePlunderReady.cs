using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>One mine alone, ready to be plundered.</summary>
public sealed class UIMinePlunderReady : BasePopup
{
    UIMinePlunderTargetInfo TargetInfo = null!;
    PlunderMineInfo plunderMineInfo = null!;
    long mineIdx;

    public override bool Init(object[] paramList)
    {
        (plunderMineInfo, mineIdx) = ((PlunderMineInfo)paramList[0], (long)paramList[1]);
        TargetInfo.Init(plunderMineInfo, mineIdx);
        return true;
    }

    void OnClick_Plunder() => LobbyMgr.Inst.Enter(nameof(UIPopupMinePlunderStart), [plunderMineInfo, mineIdx]);
}
