namespace Brightmere.Server.State;

/// <summary>What the world remembers about its made-up players.</summary>
public sealed class Town
{
    /// <summary>The last day on which they gained something.</summary>
    public int Day;
    /// <summary>How often the server has come up.</summary>
    public int Starts;
}
