using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Who speaks about a quest: the picture, the name, and the words, in which {0} is the player's name.</summary>
static class QuestTeller
{
    /// <summary>Leaves picture and name as they are when nobody is known by this id.</summary>
    public static void Show(int npc, Picture picture, Label name)
    {
        if (DataMgr.Inst.GetCityNPCData(npc) is not { } who) return;
        if (ContentPackMgr.LoadAssetUI<Image>("UI/texture/npc/npc_" + who.ImageIndex, ".png") is { } image) picture.Image = image;
        name.Text = Words.Of(who.StringIndex);
    }

    public static string Say(int text) => Text.Format(DataMgr.Inst.GetStringDescData(text) ?? "", GameMgr.Inst.UserInfo.BaseInfo?.mName);
}
