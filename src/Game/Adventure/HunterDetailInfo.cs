using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>What a hero or friend does at the moment. Only who is free can be sent out or asked to guard.</summary>
public enum HUNTERSTATUS : byte { FREE, SEARCHING, BUSY, REST, DONE }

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
}
