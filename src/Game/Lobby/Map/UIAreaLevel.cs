/*
 * Marks three buttons by hour and passes a tapped hour on to the field map page. Both SetUp and a
 * tap redraw the buttons through setUpAreaButton.
 */
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Chooses the hour at which the map is shown: day, dusk or night.
/// Each is a harder walk along the same road.</summary>
public sealed class UIAreaLevel : Component
{
    UIAreaLevelButton _lowLevelButton = null!, _midLevelButton = null!, _highLevelButton = null!;
    CONTINENTTYPE _continentType;
    THEME _selectTheme = THEME.EASTERNLERAD;

    public void SetUp(CONTINENTTYPE ContinentType, byte selectAreaLevel, THEME selectTheme)
    {
        (_continentType, _selectTheme) = (ContinentType, selectTheme);
        setUpAreaButton(selectAreaLevel);
    }

    public void setUpAreaButton(byte selectAreaLevel)
    {
        // A level above 2 has no button, so the marks stay as they were.
        if (selectAreaLevel > 2) return;
        UIAreaLevelButton[] buttons = [_lowLevelButton, _midLevelButton, _highLevelButton];
        // The chosen hour gets 2 before its progress is asked for: with level 1 chosen and only
        // hour 0 open, the states are 1, 2, 0.
        for (byte level = 0; level < buttons.Length; level++)
            buttons[level].SetState(this, (byte)(level == selectAreaLevel ? 2
                : GameMgr.Inst.UserInfo.GetFirstSpotStateByTheme(THEME.EASTERNLERAD, level) ? 1 : 0));
    }

    public void OnClickAreaButton(byte level)
    {
        setUpAreaButton(level);
        LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "changeMapByLevel", level);
    }
}
