using Brightmere.Engine;
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

// The places of the field map, how far the player is at each, and where he is. An id is made of the area,
// the place in it and, last, the level.
public sealed partial class UserInfo
{
    readonly List<SpotInfo_Client> _spotList = [];
    SpotInfo_Client? _currSpot;

    public SpotInfo_Client? FindSpot(int spotIndex) => _spotList.Find(spot => spot.Data.Index == spotIndex);
    public List<SpotInfo_Client> FindSpotAllBySpotType(SPOTTYPE spotType) =>
        _spotList.FindAll(spot => spot.Data.SpotType == spotType);
    public List<SpotInfo_Client> FindSpotAllByMainSpot() => _spotList.FindAll(spot => IsMainSpot(spot.Data.SpotType));
    public bool IsMainSpot(SPOTTYPE spotType) =>
        spotType is SPOTTYPE.MAIN or SPOTTYPE.ELITE or SPOTTYPE.BOSS or SPOTTYPE.MAIN_GOLD or SPOTTYPE.MAIN_EXP;
    public bool GetSpotClearStateByIndex(int index) => FindSpot(index)?.Info is { mClearLevel: > 0 };

    /// <summary>Notes how well a place was cleared; level 0 opens it.</summary>
    public void SetSpotClearLevel(int spotID, byte clearLevel, byte stageComboComplete)
    {
        if (FindSpot(spotID) is not { } spot) Log.Warning($"##[Warning] Spot is null : {spotID}");
        else if (spot.Info is { } info)
            (info.mClearLevel, info.mComboClear) = (Math.Max(info.mClearLevel, clearLevel), stageComboComplete);
        else if (clearLevel == 0) spot.Info = new() { mSpotID = spotID };
        else Log.Warning($"## spot[{spotID}] is not open !!!!");
    }

    /// <summary>The places of the tutorial are always open.</summary>
    public void checkTutorialSpot(Res_Stage_GetSpotList resBase)
    {
        foreach (var spot in FindSpotAllBySpotType(SPOTTYPE.TUTORIAL))
            spot.Info = resBase.mListSpot.Find(info => info.mSpotID == spot.Data.Index)
                ?? new() { mSpotID = spot.Data.Index };
    }

    /// <summary>Under this the device keeps where the player was with this class;
    /// null before a character is active.</summary>
    string? CurrSpotKey => CurrSpotKeyAt(Servers.Name);
    string? CurrSpotKeyAt(string server) => ActiveCharacterSlot?.Data is { } row
        ? Servers.Key($"{GetName()}{row.CharacterClass}_CurrSpotIndex", server) : null;

    /// <summary>The device once kept one place for all servers, and then one for all without a name: on the first visit
    /// since, the hero stands there. What isn't open to him was another's.</summary>
    public void RecallSpot()
    {
        if (Servers.Name == "" || CurrSpotKey is not { } key || Preferences.Has(key) || requestOpenSpotList() != 0)
            return;
        var before = new[] { Servers.Nameless, "" }.Select(server =>
            FindSpot(Preferences.GetInt(CurrSpotKeyAt(server)!)));
        if (before.FirstOrDefault(spot => spot?.Info is not null) is { } last)
            Preferences.SetInt(key, last.Data.Index);
    }

    /// <summary>The place at which the player was last, or where his class starts.</summary>
    public int GetCurMySpotID()
    {
        if (CurrSpotKey is not { } key) return GlobalConst.LeradSpotID;
        int stored = Preferences.GetInt(key);
        return stored != 0 && DataMgr.Inst.GetSpotData(stored) is not null ? stored
            : ActiveCharacterSlot!.Data!.StartSpotIndex;
    }

    public SpotInfo_Client? GetCurrSpot() => _currSpot;
    public void SetCurrSpot(int spotIndex) => SetCurrSpot(FindSpot(spotIndex));

    public void SetCurrSpot(SpotInfo_Client? newSpot)
    {
        _currSpot = newSpot;
        if (newSpot is null) return;
        if (CurrSpotKey is { } key) Preferences.SetInt(key, newSpot.Data.Index);
        else Log.Error("##[Error] The player's place can't be kept: no character is active.");
    }

    public byte GetCurrSpotByComboClear() => _currSpot?.Info?.mComboClear ?? 0;
    public bool IsCurrSpotByStageNo(int stageNo1, int stageNo2) =>
        _currSpot is { Data.Index: var id } && Ids.SpotRegion(id) == stageNo1 && Ids.SpotNumber(id) == stageNo2;

    /// <summary>The furthest open place of a level on a continent.</summary>
    public SpotInfo_Client? GetLastSpotByContinentType(CONTINENTTYPE type, byte AreaLevel) =>
        _spotList.FindLast(
            spot => spot.Info is not null && Ids.Hour(spot.Data.Index) == AreaLevel && spot.Data.ContinentType == type);

    /// <summary>The first place of a region is open at a level.</summary>
    public bool GetFirstSpotStateByTheme(THEME AreaTheme, byte AreaLevel) =>
        _spotList.Find(spot => spot.Data.Theme == AreaTheme
            && Ids.SpotNumber(spot.Data.Index) == 1 && Ids.Hour(spot.Data.Index) == AreaLevel)
            ?.Info is not null;

    public bool GetNextAreaFirstSpotState(int Spotindex) =>
        FindSpot(Spotindex + Ids.NextRegion) is { Data: var next }
            && GetFirstSpotStateByTheme(next.Theme, (byte)Ids.Hour(next.Index));

    /// <summary>The city to which a region belongs.</summary>
    public THEME GetCityTheme(THEME spotTheme) => spotTheme switch
    {
        THEME.SCUTUM or THEME.NORTHERNSCUTUM or THEME.SOUTHERNSCUTUM => THEME.SCUTUM,
        THEME.OERWOUD or THEME.WESTERNOERWOUD => THEME.OERWOUD,
        THEME.MELN or THEME.WESTERNMELN or THEME.SOUTHERNMELN => THEME.MELN,
        THEME.DIVINTAS or THEME.WESTERNDIVINTAS or THEME.EASTERNDIVINTAS => THEME.DIVINTAS,
        _ => THEME.LERAD
    };

    public THEME GetCityThemeBy(int spotIndex) =>
        GetCityTheme(DataMgr.Inst.GetSpotData(spotIndex)?.Theme ?? THEME.NONE);
    /// <summary>The city of the player's place; without one, the city that he is in.</summary>
    public THEME GetCurrentCityTheme() => _currSpot is null ? MyCity : GetCityTheme(_currSpot.Data.Theme);
    public string GetCurrentCityThemeToString() => GetCurrentCityTheme().ToString();
    public string GetThemeName(THEME theme) => DataMgr.Inst.GetStringNameData((int)GetCityTheme(theme)) ?? "";
}
