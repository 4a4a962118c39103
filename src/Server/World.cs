using System.Collections.Concurrent;
using System.Globalization;
using System.Net.Security;
using Brightmere.Server.Network;
using Brightmere.Server.Storage;

namespace Brightmere.Server;

/// <summary>All that rules work on: accounts and their sections, who is online, tables, time and dice.</summary>
public sealed class World
{
    /// <summary>Smaller numbers are senders of system mail and stand-ins in lists.</summary>
    const long FirstAccount = 1001;
    /// <summary>Rubies for the fright of a damaged record.</summary>
    const int Consolation = 100;

    /// <summary>Room for centuries of milliseconds.</summary>
    internal const int UptimeBits = 43;
    static readonly long machineStart = ReadMachineStart();
    static readonly TimeSpan restart = TimeSpan.FromHours(1);

    readonly ServerOptions options;
    readonly Store store;
    readonly Dictionary<string, long> byLogin = new(StringComparer.Ordinal),
        byName = new(StringComparer.OrdinalIgnoreCase);
    readonly List<long> bots = [];
    /// <summary>Whose support codes are which; operators ask from threads of their own.</summary>
    readonly ConcurrentDictionary<string, string> owners = new(StringComparer.OrdinalIgnoreCase);
    /// <summary>How those are as before, should the request fail that has changed them.</summary>
    readonly Stack<Action> changes = [];
    long lastAccount = FirstAccount - 1;
    Lazy<SslStreamCertificateContext> certificate = null!;

    public World(ServerOptions options, Store store)
    {
        (this.options, this.store) = (options, store);
        Dice = options.Seed is { } seed ? new(seed) : new();
        Goals = new(options.Data);
        Chat = new(this);
        Newcomers = new(options.MostNewcomers);
    }

    public Store Store => store;
    public DataMgr Data => options.Data;
    public DateTime Now => options.Clock?.Invoke() ?? DateTime.UtcNow;
    /// <summary>What durations are measured by: milliseconds, and above them which start of the machine they count
    /// from.</summary>
    public long Uptime => options.Uptime?.Invoke() ?? options.Clock?.Invoke().Ticks / TimeSpan.TicksPerMillisecond
        ?? machineStart + SinceMachineStart();
    public Calendar Calendar => new(options.Data, Now, options.Zone);
    /// <summary>The date on the players' own calendars, whose days begin at midnight.</summary>
    public DateTime Date => TimeZoneInfo.ConvertTimeFromUtc(Now, options.Zone).Date;
    public Random Dice { get; }
    public Sessions Sessions { get; } = new();
    public Goals Goals { get; }
    public Chat Chat { get; }
    public Newcomers Newcomers { get; }
    /// <summary>Proves to games that come from elsewhere which server this is.</summary>
    internal SslStreamCertificateContext Certificate => certificate.Value;
    /// <summary>The players whom the server has made up.</summary>
    public IReadOnlyList<long> Bots => bots;

    /// <summary>Reads who there is; on the first start it peoples the world.</summary>
    internal void Prepare()
    {
        Recall();
        if (bots.Count == 0) Residents.Settle(this);
        else Residents.Renew(this);
        Common<Town>().Starts++;
        string seal = Common<Town>().Seal = Seal.Keep(options.DataFolder, Common<Town>().Seal);
        certificate = new(() => SslStreamCertificateContext.Create(Seal.Certificate(seal), null, offline: true));
        if (Common<Repair>().IsDue) store.Mended.UnionWith(store.Owners<Identity>());
        Common<Repair>().IsDue = false;
        TellMended();
        Accept();
        if (!store.Commit(options.Log)) throw new IOException("the store can't be written.");
    }

    /// <summary>Whose record was damaged gets back what a hero can't do without, and a letter that says so.</summary>
    internal void TellMended()
    {
        if (store.Mended.Count == 0) return;
        var accounts = store.Mended.Select(owner => owner > Server.Player.HeroSections * FirstAccount
            ? owner / Server.Player.HeroSections : owner)
            .Distinct().Where(Exists).ToList();
        store.Mended.Clear();
        foreach (var player in accounts.Select(Player))
        {
            player.Mend();
            player.SendReward(MailText.Mended, REWARDTYPE.RUBY, 0, Consolation);
        }
        Accept();
    }

    /// <summary>The request succeeded.</summary>
    internal void Accept()
    {
        store.Accept();
        changes.Clear();
    }

    /// <summary>The request was refused or failed: all is as it was before it.</summary>
    internal void Undo()
    {
        store.Undo();
        while (changes.TryPop(out var undo)) undo();
    }

    /// <summary>Learns anew who there is, from what is on the disk.</summary>
    internal void Recall()
    {
        var all = store.All<Identity>().ToList();
        byLogin.Clear();
        byName.Clear();
        owners.Clear();
        bots.Clear();
        lastAccount = FirstAccount - 1;
        foreach (var (owner, identity) in all) Remember(owner, identity);
        // whoever has a purse has an account, even if nobody knows his name any more
        foreach (long owner in store.Owners<Identity>().Concat(store.Owners<Purse>()))
            lastAccount = Math.Max(lastAccount, owner);
        store.Release();
        changes.Clear();
    }

    public T Get<T>(long account) where T : class, new() => store.Get<T>(account);

    /// <summary>
    /// How long ago something began. Only after a restart of the machine does the clock on the wall decide: it may have
    /// stood still or gone back meanwhile, so that counts as an hour at least.
    /// </summary>
    public TimeSpan Since(DateTime started, long uptime)
    {
        long now = Uptime;
        if (uptime > 0 && uptime >> UptimeBits == now >> UptimeBits && now >= uptime)
            return TimeSpan.FromMilliseconds(now - uptime);
        return Now - started is var since && since > restart ? since : restart;
    }

    /// <summary>A number for this start of the machine; 0 when it has no names for them.</summary>
    static long ReadMachineStart()
    {
        try
        {
            var name = Guid.Parse(File.ReadAllText("/proc/sys/kernel/random/boot_id"));
            return (name.GetHashCode() & 0xfffffL) << UptimeBits;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException) { return 0; }
    }

    /// <summary>Milliseconds, with those in which the machine slept. Only some systems count them by themselves.
    /// </summary>
    static long SinceMachineStart()
    {
        try
        {
            string seconds = File.ReadAllText("/proc/uptime").Split(' ')[0];
            return (long)(1000 * double.Parse(seconds, CultureInfo.InvariantCulture));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException)
        {
            return Environment.TickCount64;
        }
    }

    /// <summary>What the world shares: it belongs to nobody.</summary>
    public T Common<T>() where T : class, new() => store.Get<T>(0);

    /// <summary>
    /// A text in a player's own language, with the longer one beside it; both are empty when there is none.
    /// </summary>
    public (string Name, string More) Text(int id, string language)
    {
        var column = DataMgr.ColumnOf(Enum.TryParse<DeviceLanguage>(language, out var known) ? known
            : DeviceLanguage.English);
        return Data._stringDataTable.ByIndex(id) is { } text ? (text.Name(column), text.Description(column)) : ("", "");
    }

    /// <summary>Another account as others see it: with its active character.</summary>
    public Player Player(long account) =>
        new(this, account, Get<Identity>(account).ActiveCharacter is not 0 and var active ? active
            : Data._pcDataTable.FirstOrDefault()?.Index ?? 0);

    public long FindByLogin(string login) => byLogin.GetValueOrDefault(login);
    public long FindByName(string name) => byName.GetValueOrDefault(name);
    public IEnumerable<KeyValuePair<string, long>> Names => byName;
    public bool Exists(long account) => account >= FirstAccount && account <= lastAccount;

    /// <summary>A new account with its three heroes, and with an empty name until its player chooses one.</summary>
    public Player Create(string login)
    {
        long account = ++lastAccount;
        changes.Push(() => lastAccount--);
        var identity = Get<Identity>(account);
        if (login != "") identity.Logins.Add(login);
        (identity.Created, identity.LastSeen) = (Now, Now);
        Remember(account, identity);
        var player = Player(account);
        player.Begin();
        return player;
    }

    /// <summary>Lets an account be found by its logins and its name. Call it after each change of them.</summary>
    public void Remember(long account, Identity identity)
    {
        foreach (string login in identity.Logins)
        {
            Set(byLogin, login, account);
            Set(owners, GamesAccount.SupportCode(login), $"{identity.Name} (account {account})");
        }
        if (identity.Name.Length > 0) Set(byName, identity.Name, account);
        if (identity.IsBot && !bots.Contains(account)) bots.Add(account);
    }

    /// <summary>The name and number of the account that a support code stands for, or null.</summary>
    public string? OwnerOf(string supportCode) => owners.GetValueOrDefault(supportCode.Trim());

    public void ForgetName(string name)
    {
        if (byName.Remove(name, out long account)) changes.Push(() => byName[name] = account);
    }

    void Set<T>(IDictionary<string, T> index, string key, T value)
    {
        changes.Push(index.TryGetValue(key, out var before) ? () => index[key] = before : () => index.Remove(key));
        index[key] = value;
    }
}
