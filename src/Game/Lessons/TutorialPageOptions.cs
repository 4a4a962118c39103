namespace Brightmere.Game;

/// <summary>What counts as doing what a page asks for: a tap anywhere, or one on the thing that it points at.</summary>
public enum ClickAreaType { Background, FocusArea }

/// <summary>What a page points at: a control of a screen, or a button by which the player fights.</summary>
public enum ActionTargetType { UI, PC }

/// <summary>What happens when a page appears.</summary>
public enum CreateOptionType
{
    ShowAutoButton = 0, LullOn = 10, ShowSpecialSkillUI = 20, OpenPopup_UIPopupStartStage = 1000
}

/// <summary>What a tap on a page does, or how it is meant.</summary>
public enum ClickOptionType
{
    /// <summary>The next page waits until the blow is over.</summary>
    CallBack_FireTimeEnd = 10,
    /// <summary>Closes the screen on top.</summary>
    ExitByFirstPopup = 20,
    /// <summary>The page hears no taps: it goes when something happens.</summary>
    NoneClick = 30,
    LullOff = 40,
    /// <summary>A drag upwards from its start does for the page's button.</summary>
    SwipeUp = 50,
    /// <summary>Leaves the field map for the city.</summary>
    ForceMoveLobby = 60
}
