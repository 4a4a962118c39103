using Brightmere.GameData;
using Brightmere.Server.Network;
using Brightmere.Server.State;
using Brightmere.Server.Storage;

namespace Brightmere.Server;

/// <summary>All that rules work on: accounts and their sections, who is online, tables, time and dice.</summary>
public sealed class World(ServerOptions options, Store store)
{
    /// <summary>Smaller numbers are senders of system mail and stand-ins in lists.</summary>
    const long FirstAccount = 1001;

    readonly Dictionary<string, long> byLogin = new(StringComparer.Ordinal), byService = new(StringComparer.Ordinal), byName = new(StringComparer.OrdinalIgnoreCase);
    long lastAccount = FirstAccount - 1;

    public Store Store => store;
    public DataMgr Data => options.Data;
    public DateTime Now => options.Clock();
    public Random Dice { get; } = options.Seed is { } seed ? new(seed) : new();
    public Sessions Sessions { get; } = new();

    /// <summary>Reads who there is; on the first start it peoples the world.</summary>
    internal void Prepare()
    {
        foreach (var (owner, identity) in store.All<Identity>()) { Remember(owner, identity); lastAccount = Math.Max(lastAccount, owner); }
        store.Accept();
    }

    public T Get<T>(long account) where T : class, new() => store.Get<T>(account);

    public long FindByLogin(string login) => byLogin.GetValueOrDefault(login);
    public long FindByService(string service) => byService.GetValueOrDefault(service);
    public long FindByName(string name) => byName.GetValueOrDefault(name);
    public bool Exists(long account) => account is >= FirstAccount && account <= lastAccount;

    /// <summary>A new account, with an empty name until its player chooses one.</summary>
    public long Create(string login)
    {
        long account = ++lastAccount;
        var identity = Get<Identity>(account);
        (identity.Login, identity.Created) = (login, Now);
        Remember(account, identity);
        return account;
    }

    /// <summary>Lets an account be found by its logins and its name. Call it after each change of them.</summary>
    public void Remember(long account, Identity identity)
    {
        if (identity.Login.Length > 0) byLogin[identity.Login] = account;
        if (identity.Service.Length > 0) byService[identity.Service] = account;
        if (identity.Name.Length > 0) byName[identity.Name] = account;
    }
}
