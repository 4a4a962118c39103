using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Who waits for an event. Unlike a delegate's own list it needs no new memory when somebody comes or
/// goes.</summary>
sealed class Listeners
{
    readonly List<DefaultDelegate> all = [];

    public void Add(DefaultDelegate? call) { if (call is not null) all.Add(call); }
    public void Remove(DefaultDelegate? call) { if (call is not null) all.Remove(call); }
    public void Clear() => all.Clear();

    /// <summary>Calls each in turn; they may leave meanwhile.</summary>
    public void Invoke()
    {
        for (int i = 0; i < all.Count;)
        {
            var call = all[i];
            call();
            if (i < all.Count && all[i] == call) i++;
        }
    }
}
