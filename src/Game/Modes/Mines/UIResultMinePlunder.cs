/*
 * Shows how a plunder ended and books its spoils. Prepare sets the look from Won and hides the
 * gold and ruby widgets after a defeat; Show fills in the counts from the server's answer.
 */
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The result of a plunder: the gold and the rubies that the player carries home.</summary>
public sealed class UIResultMinePlunder : DuelResult<Res_Mine_PlunderEnd>
{
    const int Taken = 112426, Repelled = 112431;

    Sprite _sprGoldIcon = null!, _sprRubyIcon = null!, _sprWin = null!, _sprLose = null!;
    Label _lblGoldCount = null!, _lblRubyCount = null!, _lblResult = null!;

    protected override bool Prepare()
    {
        foreach (var widget in new Widget[] { _sprGoldIcon, _lblGoldCount, _sprRubyIcon, _lblRubyCount, _sprWin })
            widget.Show(Won);
        _sprLose.Show(!Won);
        SetTitle(Won);
        _lblResult.Text = Words.Of(Won ? Taken : Repelled);
        return true;
    }

    protected override void Show(Res_Mine_PlunderEnd answer)
    {
        var player = GameMgr.Inst.UserInfo;
        // The answer holds new totals, so the gain is the difference from what the player had:
        // 1500 against 1200 gives 300. It must be worked out before the totals are overwritten
        // below.
        _lblGoldCount.Text = Words.Amount(answer.mRemainGold - player.Gold);
        _lblRubyCount.Text = Words.Amount(answer.mRemainRuby - player.Ruby);
        (player.Gold, player.Ruby) = (answer.mRemainGold, answer.mRemainRuby);
    }
}
