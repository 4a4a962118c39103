using Brightmere.Engine;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Several players side by side, each in a picture of his own.</summary>
sealed class FiguresGallery : Component
{
    ManneguinChar[] figures = [];
    Label[] names = [];

    public void Show(List<OtherUserPresetInfo> players)
    {
        for (int i = 0; i < figures.Length; i++)
        {
            var player = i == 0 ? GameMgr.Inst.UserInfo.Loadout : players[i - 1];
            figures[i].InitByPreset(player);
            names[i].Text = player.mUserName;
        }
    }
}
