using Brightmere.Engine;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>What a player sees of others: who they are, what they wear, and how they compare.</summary>
static class PlayerShows
{
    public static void Register()
    {
        Add("profile", () => Open(nameof(UIPopupUserDetailInfo), Others()[0]));
        Add("profile-own", () => Open(nameof(UIPopupUserDetailInfo)));
        Add("compare-players", () => { Open(nameof(UIPopupUserDetailInfo), Others()[0]); Open(nameof(UIPopupUserCompare), Others()[0]); });
        Add("figures", () => Resources.Load<Template>("UI/Gallery/Figures")!.Instantiate(UIRoot.All[^1].Node).GetComponent<FiguresGallery>()!.Show(Others()));
    }

    static void Add(string name, Action open) => Showcase.Add("popups/" + name, _ => LobbyShow.City("Lobby_forest", open));

    static void Open(string popup, params object?[] parameters) => LobbyMgr.Inst.OpenUIPopup(popup, parameters!);

    /// <summary>Those whom the server proposes as friends.</summary>
    static List<OtherUserPresetInfo> Others() =>
        NetModule.Friend_GetRecommandList()!.mListUserInfo.ConvertAll(who => NetModule.General_GetOtherUserInfo(who.mUserIdx)!.mOtherUserInfo);
}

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
