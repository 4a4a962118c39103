using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>A person in the lists of scouts, guards and plunderers.</summary>
public sealed class HunterDetailInfo
{
    public quorvane_netmodule.UserInfo Info = null!;
    public CHARACTERCLASS CharClass;
    /// <summary>Nobody asks for money.</summary>
    public int CostHunting;
    public bool IsSelect;
    public byte UserStatus;
    /// <summary>How a plunderer fared: 1 for a victory.</summary>
    public byte BattleResult;
    /// <summary>Seconds since he came.</summary>
    public int PastTime;
    /// <summary>Seconds that a resting one still needs.</summary>
    public float mRemainRestTime;

    /// <summary>What stands on somebody who can't be asked now; of one who rests, for how long.</summary>
    public static string StatusText(HUNTERSTATUS status, float rest)
    {
        const int scouting = 111011, done = 112050, busy = 112051, resting = 112054;
        if (status != HUNTERSTATUS.REST)
            return Words.Of(status switch { HUNTERSTATUS.BUSY => busy, HUNTERSTATUS.DONE => done, _ => scouting });
        int left = (int)rest;
        string time = rest > 0 ? $"{left / 3600:00}:{left % 3600 / 60:00}:{left % 60:00}" : "";
        return Words.Format(resting, time).Trim();
    }
}
