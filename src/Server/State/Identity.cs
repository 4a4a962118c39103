using System.Text.RegularExpressions;

namespace Brightmere.Server.State;

/// <summary>Who an account is and how its player signs in.</summary>
public sealed class Identity
{
    /// <summary>All ids by which its player has signed in: the device's own and those of games accounts.</summary>
    public List<string> Logins = [];
    /// <summary>The linked games account.</summary>
    public string Linked = "";
    public string Name = "";
    /// <summary>The language's name, as the game's settings have it.</summary>
    public string Language = "English";
    /// <summary>Two letters, or empty.</summary>
    public string Country = "";
    /// <summary>Frame number plus face number.</summary>
    public int Badge;
    public int ActiveCharacter;
    /// <summary>Made by the server to people the world.</summary>
    public bool IsBot;
    public DateTime Created, LastSeen;
    /// <summary>All, news, scouting, warbands, at night.</summary>
    public byte[] Notifications = [1, 1, 1, 1, 0];
    /// <summary>Was asked for a review: on the first system, on the second.</summary>
    public byte[] Reviewed = [0, 0];

    static readonly Regex logins = new(@"Logins"":\[(""(?<login>[^""\\]+)"",?)+\]"),
        name = new(@"""Name"":""(?<name>[^""\\]+)""");

    /// <summary>Finds in a damaged record what its player can't do without: how he signs in, and his name.</summary>
    public void Recall(string record)
    {
        Logins.AddRange(logins.Match(record).Groups["login"].Captures.Select(login => login.Value));
        Name = name.Match(record).Groups["name"].Value;
        IsBot = record.Contains("\"IsBot\":true");
    }
}
