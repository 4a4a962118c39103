namespace Brightmere.Game;

/// <summary>
/// Popups over the city, with a guest to whom it happens right now. Each family of popups registers its own:
/// a class that derives from this one is found by itself.
/// </summary>
abstract class PopupShows
{
    protected static UserInfo Player => GameMgr.Inst.UserInfo;

    protected abstract void Register();

    public static void RegisterAll()
    {
        foreach (var family in typeof(PopupShows).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(PopupShows))))
            ((PopupShows)Activator.CreateInstance(family)!).Register();
    }

    /// <summary>Shown as "popups/NAME".</summary>
    protected static void Add(string name, Action open) =>
        Showcase.Add("popups/" + name, _ => LobbyShow.City("Lobby_forest", open));

    protected static void Open(string popup, params object?[] parameters)
    {
        // nobody offers better equipment meanwhile
        GameMgr.Inst.ClearAquiredNewEquipItemList();
        LobbyMgr.Inst.OpenUIPopup(popup, parameters!);
    }
}
