using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>What the lobby shows now and next. It outlives every change of scene.</summary>
public static class LobbyInfo
{
    /// <summary>The first entry after the login, which loads all of the player's data.</summary>
    public static bool FromFirst;
    /// <summary>The class of the page on show.</summary>
    public static string CurrLobbyPage = "";
    /// <summary>The page that the next entry opens: nameof(UICity), or else the field map.</summary>
    public static string NextLobbyPage = "";
    /// <summary>The popup that the next entry opens, and what it is opened with.</summary>
    public static string? NextLobbyPopup = "";
    public static object[]? NextLobbyPopupParamList;
    /// <summary>The latest word from the city, absent when the last question failed,
    /// and the game time at which it came.</summary>
    public static Res_General_GetCityInfo? General_CityInfo;
    public static float UpdateTime_CityInfo;
    public static readonly List<MonthlyItemRemainInfo> ListMonthlyRemainInfo = [];
    public static bool IsShowBanner;
    /// <summary>A battle was played since the lobby was left.</summary>
    public static bool IsIngamePlay;
}

/// <summary>The seconds until a monthly package can be collected again.</summary>
public sealed class MonthlyItemRemainInfo
{
    public int ShopID;
    public float RemainNextRecvTime;
}
