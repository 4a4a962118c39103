using System.Net;
using Brightmere.Server.Rules;
using Brightmere.Server.Storage;

namespace Brightmere.Server;

/// <summary>A world of its own with one player, whose requests are carried out at once and without a connection: for
/// tests and simulations. It lives in memory, and in a folder when one is given.</summary>
public sealed class Trial : IDisposable
{
    readonly RuleBook rules = new();
    readonly Store store;
    /// <summary>The guest's id.</summary>
    public const string Guest = "guest";

    public Trial(DataMgr data, int hero, int seed, string? folder = null)
    {
        store = new(folder);
        World = new(new() { Data = data, Clock = () => Now, Zone = TimeZoneInfo.Utc, Seed = seed }, store);
        World.Prepare();
        Player = new(World, 0, hero);
        LogIn();
        Player = new(World, World.FindByLogin(Guest), hero);
        Ask<ResBase>(CS_GENERAL_SELECT_CHARACTER, new Req_General_SelectCharacter { mCharID = hero });
    }

    public DateTime Now { get; set; } = new(2026, 5, 4, 12, 0, 0, DateTimeKind.Utc);
    public World World { get; }
    public Player Player { get; }

    public void LogIn() => Ask<ResBase>(CS_GENERAL_LOGIN_PRAVOK_FAKE, new Req_General_Login_Pravok { mVID = Guest });

    /// <summary>Carries a request out as the server does, and answers null when it is refused.</summary>
    public T? Ask<T>(short id, IWire? request = null) where T : ResBase
    {
        var message = Messages.Find(id)!;
        var (reply, rule) = ((T)message.NewReply(), rules.Find(id)!.Value);
        try
        {
            reply.mResult = rule.Carry(
                new Visit(World, message, World.Sessions.Find(Player.Account), Player.Character, 1,
                    new(IPAddress.None, new(0, 0))),
                request ?? message.NewRequest(), reply);
        }
        catch (Refusal refusal) { reply.mResult = refusal.CodeFor(message); }
        if (reply.mResult != ERR_OK) World.Undo();
        else if (rule.IsQuestion) store.Release();
        else World.Accept();
        return reply.mResult == ERR_OK ? reply : null;
    }

    /// <summary>Keeps what was changed without a request.</summary>
    public void Keep() => World.Accept();

    /// <summary>Writes all into the folder.</summary>
    public void Save() => store.Commit(fault => throw new IOException(fault));

    public void Dispose() => store.Dispose();
}
