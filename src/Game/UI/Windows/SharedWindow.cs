using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A box or tooltip that all screens share. GameUIMgr makes it on first use, keeps it, and closes it on the
/// way to the title. Cards that are also popups carry this beside themselves.</summary>
public class SharedWindow : Component
{
    /// <summary>What the back key does. A window with a question says no.</summary>
    public virtual void GoBack() => Node.SetActive(false);

    /// <summary>A repeated battle doesn't start the next one before the player has closed it.</summary>
    public virtual bool HoldsCount => true;
}
