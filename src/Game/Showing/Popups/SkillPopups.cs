namespace Brightmere.Game;

/// <summary>The skill screen, for a hero who has learnt a good part of his skills.</summary>
sealed class SkillPopups : PopupShows
{
    const int Road = 9;

    protected override void Register() => Add("skills", () =>
    {
        GuestRoad.Travel(Road);
        ForgePopups.Buy(ForgePopups.Spirits);
        Open(nameof(UIPopupSkill));
    });
}
