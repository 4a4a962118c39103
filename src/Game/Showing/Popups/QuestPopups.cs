/*
 * Registers popups around quests, using GuestRoad to accept, fight and walk until the wanted quest
 * can be shown.
 */
using static Brightmere.Game.GuestRoad;

namespace Brightmere.Game;

/// <summary>What people ask for, and their thanks.</summary>
sealed class QuestPopups : PopupShows
{
    const int FirstQuest = 101, HerRiddle = 506;

    protected override void Register()
    {
        foreach (int quest in (int[])[107, 111, 121, 154]) Add($"quest-{quest}", () => Follow(quest));
        // Registered with Showcase itself, because Add drops the show object that is needed here
        // to set choices. The city opens only after the first choice is made.
        Showcase.Add("popups/queen-noon", show =>
        {
            show.Choices = ["her riddle", "game closed and opened"];
            show.Choose = moment =>
            {
                if (moment == show.Choices[0]) LobbyShow.City("Lobby_forest", () => Follow(HerRiddle));
                else LobbyShow.Reopen();
            };
        });
        Add("quest-offer", () => Open(nameof(UIPopupQuestAccept), Offer(FirstQuest), 0));
        Add("quest-list", () => { Accept(FirstQuest); Open(nameof(UIPopupQuestList)); });
        Add("quest-reward", () =>
        {
            Accept(FirstQuest);
            // Eight wins at the first place come before the clear popup; a refused start is simply
            // passed over.
            for (int i = 0; i < 8; i++) Win(Place());
            Player.SetExp(0);
            Open(nameof(UIPopupQuestClear), FirstQuest);
        });
    }
}
