using System.Security.Cryptography;

namespace Brightmere.Server;

public sealed partial class Player
{
    public Scouts Scouts => World.Get<Scouts>(Account);

    /// <summary>Opens a battle with a key that its end must bring back.</summary>
    public string OpenBout(BoutKind kind, long about = 0, double quickest = 0)
    {
        var bout = World.Get<Bout>(Account);
        bout.Kind = kind;
        bout.About = about;
        bout.Quickest = quickest;
        bout.Revivals = 0;
        bout.Key = RandomNumberGenerator.GetHexString(24);
        (bout.Started, bout.Uptime) = (Now, World.Uptime);
        return bout.Key;
    }

    /// <summary>The running battle of that kind, or a refusal.</summary>
    public Bout BoutWith(BoutKind kind, string key, int refusal)
    {
        var bout = World.Get<Bout>(Account);
        return bout.Kind == kind && bout.Key == key ? bout : throw new Refusal(refusal);
    }

    /// <summary>Ends the battle: its key is good for one report only.</summary>
    public Bout CloseBout(BoutKind kind, string key, int refusal)
    {
        var bout = BoutWith(kind, key, refusal);
        (bout.Kind, bout.Key) = (BoutKind.None, "");
        return bout;
    }

    /// <summary>How long a battle with a key has gone on.</summary>
    public TimeSpan Since(Bout bout) => World.Since(bout.Started, bout.Uptime);

    /// <summary>Stands up again in a battle with a key. Watching an advertisement pays for it. The battle's limit is
    /// enough: the day's would break what the player was promised.</summary>
    public int Revive(Bout bout, int refusal)
    {
        if (bout.Revivals >= Value(FORMULA.STAGE_REVIVAL_LIMIT)) throw new Refusal(refusal);
        Did(OBJECTTYPE.REVIVAL);
        return Value(FORMULA.STAGE_REVIVAL_LIMIT) - ++bout.Revivals;
    }

    /// <summary>Whether the spot that opens a part of the game was won by any of the heroes.
    /// A part without such a spot is open.</summary>
    public bool HasOpened(FORMULA part)
    {
        int spot = Ids.SpotOf(Data.GetFormulaValue(part));
        return spot <= 0 || Heroes.Any(hero => hero.Journey.Spot(spot)?.mClearLevel > 0);
    }
}
