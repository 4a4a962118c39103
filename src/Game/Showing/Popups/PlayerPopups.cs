using Brightmere.Engine;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>What a player sees of others: who they are, what they wear, and how they compare.</summary>
sealed class PlayerPopups : PopupShows
{
    protected override void Register()
    {
        Add("profile", () => Open(nameof(UIPopupUserDetailInfo), Others()[0]));
        Add("profile-own", () => Open(nameof(UIPopupUserDetailInfo)));
        Add("compare-players", () =>
        {
            Open(nameof(UIPopupUserDetailInfo), Others()[0]);
            Open(nameof(UIPopupUserCompare), Others()[0]);
        });
        Add("figures", () => Gallery<FiguresGallery>("Figures").Show(Others()));
        Add("people", () => Gallery<PeopleGallery>("People").Show(Others()));
    }

    static T Gallery<T>(string name) where T : Component =>
        Resources.Load<Template>("UI/Gallery/" + name)!.Instantiate(UIRoot.All[^1].Node).GetComponent<T>()!;

    /// <summary>Those whom the server proposes as friends.</summary>
    static List<OtherUserPresetInfo> Others() =>
        NetModule.Friend_GetRecommandList()!.mListUserInfo.ConvertAll(who =>
            NetModule.General_GetOtherUserInfo(who.mUserIdx)!.mOtherUserInfo);
}
