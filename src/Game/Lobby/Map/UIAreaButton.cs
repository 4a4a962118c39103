/*
 * SetUp picks one of four states for a land at a given hour, and SetState shows the markers that
 * belong to it. A tap looks the furthest place up afresh, closes the world map and sends that
 * place to the field map page.
 */
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>A land on the world map, at one hour. A tap shows the furthest place there that the player
/// has reached.</summary>
public sealed class UIAreaButton : Component
{
    const byte Locked = 0, Open = 1, Current = 2, NotYet = 3;

    CONTINENTTYPE _continentType;
    Node? _now, _lock, _on, _update;
    byte _state, _areaLevel;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    SpotData? Furthest => Player.GetLastSpotByContinentType(_continentType, _areaLevel)?.Data;

    public void SetUp(byte Arealevel)
    {
        _areaLevel = Arealevel;
        // The order matters: the land and hour where the player stands are Current, even if a
        // furthest place would make them Open.
        SetState(_continentType == CONTINENTTYPE.NONE ? NotYet
            : Player.GetCurrSpot()?.Data is { } here && here.ContinentType == _continentType
            && Ids.Hour(here.Index) == Arealevel ? Current
            : Furthest is not null ? Open : Locked);
    }

    public void SetState(byte state)
    {
        _state = state;
        _lock.Show(state is Locked or NotYet);
        _on.Show(state == Open);
        _now.Show(state == Current);
        _update.Show(state == NotYet);
    }

    void OnClickButton()
    {
        // A land without a reached place ends here too, with the same notice as NotYet.
        if (_state == NotYet || Furthest is not { } row) { UIPopupWorldMap.TellHourClosed(_areaLevel); return; }
        LobbyMgr.Inst.CloseUIPopup(nameof(UIPopupWorldMap));
        LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "changeMap", row);
    }
}
