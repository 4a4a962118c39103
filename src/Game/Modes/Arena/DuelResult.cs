using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The result of a battle between two players.</summary>
public abstract class DuelResult<TAnswer> : StageResult<TAnswer> where TAnswer : ResBase
{
    const int Victory = 112429, Defeat = 112430;

    Label _lblTitle = null!;

    protected void SetTitle(bool won) => _lblTitle.Text = Words.Of(won ? Victory : Defeat);

    void OnButtonToOutgame() => Leave();
}
