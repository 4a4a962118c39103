namespace Brightmere.Server.State;

/// <summary>What the world remembers about those who live in it.</summary>
public sealed class Town
{
    /// <summary>The last day on which they gained something.</summary>
    public int Day;
    /// <summary>How they were trained when that was done last.</summary>
    public int Schooling;
    /// <summary>How often the server has come up.</summary>
    public int Starts;
    /// <summary>By this games know the server again.</summary>
    public string Seal = "";
    /// <summary>Who has drawn from the event box lately, the last one first.</summary>
    public List<long> Winners = [];
}
