using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The whole island: its hours, and its regions as far as the road is open.</summary>
public sealed class UIPopupWorldMap : BasePopup
{
    const int Title = 102022;

    UIAreaButton[] _areaList = [];
    ExLabel _name = null!;
    /// <summary>In the order of the road.</summary>
    Button[] _regionList = [];

    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        _name.ChangeStringID(Title);
        for (int hour = 0; hour < _areaList.Length; hour++) _areaList[hour].SetUp((byte)hour);
        for (int region = 0; region < _regionList.Length; region++)
            _regionList[region].Color = Furthest(region) is null ? Button.DisabledColor : Color.White;
        return true;
    }

    /// <summary>The last open battle of a region at the hour at which the player is; when it hasn't come there
    /// yet, by day.</summary>
    static SpotData? Furthest(int region)
    {
        var player = GameMgr.Inst.UserInfo;
        var open = player.FindSpotAllByMainSpot()
            .FindAll(spot => spot.Info is not null && spot.Data.StageNo1 == region + 1);
        int hour = Ids.Hour(player.GetCurrSpot()?.Data.Index ?? 0);
        return (open.FindLast(spot => Ids.Hour(spot.Data.Index) == hour)
            ?? open.FindLast(spot => Ids.Hour(spot.Data.Index) == 0))?.Data;
    }

    /// <summary>Says that an hour begins when the whole road is won at the one before.</summary>
    public static void TellHourClosed(int hour) =>
        TellClosed((int)DataMgr.Inst.GetFormulaValue(FORMULA.ENDZONENO), Math.Max(0, hour - 1));

    /// <summary>Names the last battle of a region, behind which the road goes on.</summary>
    static void TellClosed(int region, int hour)
    {
        if (DataMgr.Inst.GetListSpotDataBySpotType(SPOTTYPE.BOSS)
            .Find(row => row.StageNo1 == region && Ids.Hour(row.Index) == hour) is { } last)
            UISpot.TellToWin(last);
    }

    void OnClick_Region(int region)
    {
        if (Furthest(region) is not { } row) { TellClosed(region, 0); return; }
        OnClick_Exit();
        LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "changeMap", row);
    }
}
