using Brightmere.Engine;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The result of a duel in the arena: the points that it has brought or cost.</summary>
public sealed class UIResultArena : DuelResult<Res_PVP_EndBattle>
{
    const byte Victory = 1;

    Node _goWin = null!, _goLose = null!;
    Label _lblArenaPoint = null!, _lblPoint = null!, _lblWinBonus = null!, _lblEventBonus = null!;

    protected override bool Prepare()
    {
        SetTitle(Won);
        _goWin.SetActive(Won);
        _goLose.SetActive(!Won);
        return true;
    }

    protected override void Show(Res_PVP_EndBattle answer)
    {
        SetTitle(answer.mWinLose == Victory);
        _lblArenaPoint.Text = $"{answer.mTotalPVPpoint}";
        _lblPoint.Text = $"{answer.mAddPVPPoint}";
        _lblWinBonus.Text = $"{answer.mAddRowWinPoint}";
        _lblEventBonus.Text = $"{answer.mAddEventPoint}";
    }
}
