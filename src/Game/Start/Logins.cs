using Brightmere.Engine;
using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// How the player signs in, kept for each server by itself, and only once that server has let him in. What opens an
/// account is never thrown away.
/// </summary>
static class Logins
{
    internal const string PlatformKey = "platform_uid", GuestKey = "guest_id", GamesKey = "games_id";
    /// <summary>Ids that opened an account here before others took their places.</summary>
    const string EarlierKey = "earlier_ids";

    /// <summary>
    /// Asks the server who the player is there. The id is a guest's, or the token of a games account; empty when he is
    /// new. The answer is 0, or why there is none.
    /// </summary>
    public static int Find(out string id)
    {
        id = "";
        NoteShared();
        if (Servers.Recognise() is not 0 and var noName) return noName;
        string server = IsUsed(Servers.Name) ? Servers.Name : Servers.Nameless;
        List<string> ids = [.. Ids(server).Union(Ids(Servers.Name)).Union(Ids(Servers.Nameless))];
        if (ids.Count == 0) return 0;
        var reply = NetModule.NET().AskBeforeLogin(ids);
        if (reply is not { mResult: 0 }) return reply?.mResult ?? NetModule.NoReply;
        var known = reply.mVIDIfnoList.Select(info => info.mVID).Where(ids.Contains).ToList();
        string last = IsUsed(server) ? ids[0] : "";
        // a games account may hide an older hero: the one who has come furthest goes first
        id = known.Contains(last) && !IsSignedIn(server) ? last
            : known.Count > 0 ? known[0] : server == Servers.Name ? last : "";
        return 0;
    }

    static string Read(string key, string server) => Preferences.GetString(Servers.Key(key, server));
    static bool IsSignedIn(string server) => Read(PlatformKey, server) == "1";
    static bool IsUsed(string server) =>
        IsSignedIn(server) || Read(GuestKey, server) != "" || Read(GamesKey, server) != "";

    /// <summary>All that may open an account on a server, the latest way first.</summary>
    static IEnumerable<string> Ids(string server)
    {
        string token = Read(LocalGamesService.TokenKey, server);
        string[] guests = [Read(GuestKey, server), Read(GamesKey, server), .. Read(EarlierKey, server).Split(',')];
        return (IsSignedIn(server) ? guests.Prepend(token) : guests.Append(token))
            .Where(id => id != "" && !GamesAccount.NeedsToken(id));
    }

    /// <summary>Once all servers were told the same ids. These are still tried everywhere; later ones aren't.</summary>
    static void NoteShared()
    {
        if (Preferences.Has(Servers.Key(GuestKey, Servers.Nameless))) return;
        foreach (string key in (string[])[PlatformKey, GuestKey, GamesKey, LocalGamesService.TokenKey])
            Preferences.SetString(Servers.Key(key, Servers.Nameless), Preferences.GetString(key));
    }

    /// <summary>Notes an id by which the server has let the player in.</summary>
    public static void Keep(string key, string id)
    {
        string old = Read(key, Servers.Name), earlier = Read(EarlierKey, Servers.Name);
        if (old == id) return;
        if (old != "" && !GamesAccount.NeedsToken(old) && !earlier.Split(',').Contains(old))
            Preferences.SetString(Servers.Key(EarlierKey), earlier == "" ? old : $"{old},{earlier}");
        Preferences.SetString(Servers.Key(key), id);
    }

    /// <summary>Links the player's account to his games account. One that opens another hero here is set aside for a
    /// new one.</summary>
    public static Res_General_Change_Platform_UID? Link(string vid)
    {
        var link = NetModule.General_Change_Platform_UID(vid, SocialInfo.Inst.LoginToken);
        if (link is not { mResult: ERR_ID.ERR_GENERAL_LOGIN_PRAVOK_CREATE_ERROR }) return link;
        Keep(LocalGamesService.TokenKey, GamesAccount.NewToken());
        return NetModule.General_Change_Platform_UID(vid, SocialInfo.Inst.LoginToken);
    }

    /// <summary>The player comes in by his games account from now on, or no longer.</summary>
    public static void KeepSignedIn(bool signedIn)
    {
        if (signedIn) Preferences.SetInt(Servers.Key(PlatformKey), 1);
        else Preferences.Delete(Servers.Key(PlatformKey));
    }
}
