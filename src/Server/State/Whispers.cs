namespace Brightmere.Server.State;

/// <summary>What was whispered to a player, and by him, until he has seen it.</summary>
public sealed class Whispers
{
    public List<ChatInfo> Waiting = [];
}
