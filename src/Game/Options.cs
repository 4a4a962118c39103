using System.Diagnostics.CodeAnalysis;
using System.Net;
using Brightmere.GameData;
using Brightmere.Server;

namespace Brightmere.Game;

/// <summary>What the player or developer asked for on the command line.</summary>
public sealed record Options
{
    /// <summary>The folder of the built content, then those of the authored one.</summary>
    public List<string> Content { get; } = [];
    /// <summary>The player's own files: settings and the local server's store.</summary>
    public string Data { get; private set; } = GameHost.WritableFolder;
    public string? Script { get; private set; }
    /// <summary>The thing to show alone; empty for the list of all.</summary>
    public string? Show { get; private set; }
    /// <summary>The hero of a stage that is shown.</summary>
    public CHARACTERCLASS Class { get; private set; } = CHARACTERCLASS.LAMBAST;
    public int Level { get; private set; }
    /// <summary>The benchmark to run; empty for the list of all.</summary>
    public string? Bench { get; private set; }
    /// <summary>HOST:PORT of another server than the one inside the game.</summary>
    public string? Server { get; private set; }
    public bool Serve { get; private set; }
    /// <summary>Where the server alone listens; port 0 takes a free one.</summary>
    public int Port { get; private set; }
    public IPAddress Listen { get; private set; } = IPAddress.Loopback;

    /// <summary>Reads the arguments; a mistake comes back as one line for the player.</summary>
    public static bool TryRead(string[] args, [NotNullWhen(true)] out Options? options,
        [NotNullWhen(false)] out string? fault)
    {
        options = null;
        var read = new Options();
        for (int i = 0; i < args.Length; i++)
        {
            string name = args[i];
            string? value = i + 1 < args.Length && !args[i + 1].StartsWith("--") ? args[i + 1] : null;
            // "--show stage forest-1-day" means the same as "--show stage/forest-1-day"
            if (name == "--show" && value == "stage" && i + 2 < args.Length && !args[i + 2].StartsWith("--"))
                value = "stage/" + args[++i + 1];
            fault = name switch
            {
                "--content" =>
                    value is not null && Directory.Exists(value) ? null : $"{name} needs a folder that exists.",
                "--data" => value is not null && !File.Exists(value) ? null : $"{name} needs a folder.",
                "--script" => value is null ? $"{name} needs a file." : File.Exists(value) ? null
                    : $"There is no script {value}.",
                "--server" => value is not null && IsAddress(value) ? null : $"{name} needs HOST:PORT.",
                "--port" => int.TryParse(value, out int port) && port is >= 0 and <= GameServer.LastPort
                    ? null : $"{name} needs a number from 0 to {GameServer.LastPort}.",
                "--listen" => IPAddress.TryParse(value, out _) ? null
                    : $"{name} needs an address of this machine, or 0.0.0.0 for all.",
                "--class" => Enum.TryParse(value, true, out CHARACTERCLASS who) && who is >= CHARACTERCLASS.LAMBAST
                    and <= CHARACTERCLASS.REAPER ? null : $"{name} needs Lambast, Phaedra or Reaper.",
                "--level" => int.TryParse(value, out int level) && level is > 0 and <= Recruit.Finest
                    ? null : $"{name} needs a number from 1 to {Recruit.Finest}.",
                "--show" or "--bench" or "--serve" => null,
                _ => $"Unknown option {name}. There are: --script FILE, --show [NAME] [--class C --level N], " +
                    $"--bench [NAME], --data DIR, --server HOST:PORT, --serve [--port N] [--listen ADDRESS], --build.",
            };
            if (fault is not null) return false;
            switch (name)
            {
                case "--content": read.Content.Add(value!); break;
                case "--data": read.Data = value!; break;
                case "--script": read.Script = value; break;
                case "--server": read.Server = value; break;
                case "--port": read.Port = int.Parse(value!); break;
                case "--listen": read.Listen = IPAddress.Parse(value!); break;
                case "--show": read.Show = value ?? ""; break;
                case "--class": read.Class = Enum.Parse<CHARACTERCLASS>(value!, true); break;
                case "--level": read.Level = int.Parse(value!); break;
                case "--bench": read.Bench = value ?? ""; break;
                case "--serve": read.Serve = true; continue;
            }
            if (value is not null) i++;
        }
        // a script may begin at one thing alone
        const string begins = "# show: ";
        if (read.Script is { } script && File.ReadLines(script).FirstOrDefault() is { } first
            && first.StartsWith(begins, StringComparison.Ordinal))
            read.Show ??= first[begins.Length..].Trim();
        fault = read.Content.Count == 0 ? "--content is missing: start the game with ./play."
            : !read.Serve && Array.Find(args, name => name is "--port" or "--listen") is { } alone
                ? $"{alone} needs --serve: it says where the server alone can be reached." : null;
        if (fault is not null) return false;
        options = read;
        return true;
    }

    static bool IsAddress(string text) =>
        text.LastIndexOf(':') is > 0 and var colon && int.TryParse(text[(colon + 1)..], out int port)
            && port is > 0 and <= 65535 && Uri.CheckHostName(text[..colon].Trim('[', ']')) != UriHostNameType.Unknown;
}
