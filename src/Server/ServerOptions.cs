using System.Net;

namespace Brightmere.Server;

/// <summary>How a server runs: alone for several players, or inside the game for one.</summary>
public sealed class ServerOptions
{
    /// <summary>Where its store lies; null keeps everything in memory, for tests.</summary>
    public string? DataFolder { get; init; }
    /// <summary>The disk takes nothing: what is stored is read, and what is played lives in memory.</summary>
    public bool OnlyReads { get; init; }
    public IPAddress Address { get; init; } = IPAddress.Loopback;
    /// <summary>0 takes the first free port from 15001 on. The notice file and the country lookup answer on
    /// the next one.</summary>
    public int Port { get; init; }
    /// <summary>How many lines may be open at once; strangers of one address get a quarter of them.</summary>
    public int MostLines { get; init; } = Network.Gate.Room;
    /// <summary>How many accounts one address may make at once.</summary>
    public int MostNewcomers { get; init; } = 20;
    /// <summary>The tables that decide everything, and the texts in which the server writes; its own copy.</summary>
    public required DataMgr Data { get; init; }
    /// <summary>Scripts and tests bring their own time and dice.</summary>
    public Func<DateTime>? Clock { get; init; }
    /// <summary>Milliseconds that only go forward, whatever somebody does to the machine's clock;
    /// a time of one's own is that too.</summary>
    public Func<long>? Uptime { get; init; }
    /// <summary>Where the game's days begin.</summary>
    public TimeZoneInfo Zone { get; init; } = TimeZoneInfo.Local;
    public int? Seed { get; init; }
    public Action<string> Log { get; init; } = Console.Error.WriteLine;
}
