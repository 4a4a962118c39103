namespace Brightmere.Server.State;

/// <summary>Who an account is and how its player signs in.</summary>
public sealed class Identity
{
    /// <summary>The device's own login id.</summary>
    public string Login = "";
    /// <summary>The linked account of the games service.</summary>
    public string Service = "";
    public string Name = "";
    public string Country = "";
    public int Badge;
    public int ActiveCharacter;
    /// <summary>Made by the server to people the world.</summary>
    public bool IsBot;
    public DateTime Created, LastSeen;
}
