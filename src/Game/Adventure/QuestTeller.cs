using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Who speaks to the player about a quest, as large as life.</summary>
public sealed class QuestTeller : Component
{
    Picture _texNPC = null!;
    Label _lblNPCName = null!;

    /// <summary>Leaves picture and name as they are when nobody is known by this id.</summary>
    public void Show(int npc)
    {
        if (DataMgr.Inst.GetCityNPCData(npc) is not { } who) return;
        if (ContentPackMgr.LoadAssetUI<Image>("UI/texture/npc/npc_" + who.ImageIndex, ".png") is { } image)
            _texNPC.Image = image;
        _lblNPCName.Text = Words.Of(who.StringIndex);
    }

    /// <summary>What is said, in which {0} is the player's name.</summary>
    public static string Say(int text) =>
        Text.Format(DataMgr.Inst.GetStringDescData(text) ?? "", GameMgr.Inst.UserInfo.BaseInfo?.mName);
}
